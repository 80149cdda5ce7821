using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Everything about the skill that was chosen: what it does at its grade and at the next, and what that costs.</summary>
public sealed partial class UISkillInfo : Component
{
    const int JewelOfCriticalHits = 40908;

    static readonly Color dimmed = new(0.5f, 0.5f, 0.5f);

    public Label? SelectedSkillNameLabel;

    // Of all pairs, the first is for the present grade, the second for the next one.
    public Label?[] SelectedSkillManaCostLabel = [], CurrSkillManaCost = [], SelectedSkillLvDesc = [], SelectedSKillLvValue = [];

    public Label? SkillNeedLearnPointLabel, SkillLearnBtnLabel;

    /// <summary>The text that says why there is no present grade, or no next one. It takes the place of that block.</summary>
    public Label? SKillNeedLearnLabel;

    public SceneObject? UpperSkillOptionRoot, LowerSkillOptionRoot;

    /// <summary>
    /// The background of the button that learns: bright for whoever has the points that this takes, also when the next grade costs less.
    /// </summary>
    public Sprite? SkillUpgradeBtnBgSpr;

    public BoxCollider? UseSkillPointBtnCollider;
    public Sprite? SkillIcon;
    public Label? SpecialOptionLabel, SkillDesc;

    public int currSelectSkillIndex;

    public void SetSkillInfoData(int skillIndex)
    {
        currSelectSkillIndex = skillIndex;
        var (level, highest) = (GetCurrSkillLv(skillIndex), Tables.GetMaxUpgradePoint(skillIndex));
        SkillIcon?.SpriteName = IconOfSkill(skillIndex);
        SET_LABEL_FIXCOLOR(SelectedSkillNameLabel, Tables.GET_NAME_WITH_SKILL_DATA(skillIndex));
        SET_LABEL_FIXCOLOR(SkillDesc, Describe(skillIndex));
        ShowGrade(0, Math.Max(level, 0));
        ShowGrade(1, Math.Min(Math.Max(level, 0) + 1, highest));
        setSelectedSkillOption(skillIndex);
        SET_LABEL_FIXCOLOR(SkillNeedLearnPointLabel, $"{UISkill.CostOf(skillIndex)}");
        SET_LABEL_FIXCOLOR(SkillLearnBtnLabel, VynStringTable.Get(100173));
        ShowBlocks(isLearned: IsContainNetSkillInfo(skillIndex), isBegun: level >= 1, isMastered: level >= highest);
        SkillUpgradeBtnBgSpr?.Color = level < highest && CurrentAvatar.mSkillPoint >= Tables.GetNeedLearnPoint(skillIndex) ? Color.White : dimmed;
        SetSkillOptionData_FixColor(SpecialOptionLabel, $"[FFFF00]+{GetSpecialSkillLevel()}[-]", isActive: GetSpecialSkillLevel() > 0);
    }

    static string Describe(int skill)
    {
        var text = Tables.GET_DESCRIPTION_WITH_SKILL_DATA(skill, 1);
        for (var line = 2; line <= 4; line++)
            if (Tables.GET_DESCRIPTION_WITH_SKILL_DATA(skill, line) is not "" and var more) text += "\n" + more;
        return text;
    }

    void ShowGrade(int place, int grade)
    {
        var mana = $"{Tables.GetManaSize(currSelectSkillIndex, grade)}";
        SET_LABEL_FIXCOLOR(SelectedSkillLvDesc.ElementAtOrDefault(place), VynStringTable.Get(100169));
        SET_LABEL_FIXCOLOR(SelectedSKillLvValue.ElementAtOrDefault(place), $"{grade:n0}{GetSpecialOptionLevelStr()}");
        SET_LABEL_FIXCOLOR(SelectedSkillManaCostLabel.ElementAtOrDefault(place), VynStringTable.Get(100170));
        SET_LABEL_FIXCOLOR(CurrSkillManaCost.ElementAtOrDefault(place), place == 0 ? mana : $"[84D8FE]{mana}[-]");
    }

    void ShowBlocks(bool isLearned, bool isBegun, bool isMastered)
    {
        SET_ACTIVE_GAMEOBJECT(isLearned, UpperSkillOptionRoot);
        SET_ACTIVE_GAMEOBJECT(!isMastered, LowerSkillOptionRoot);
        SetSkillOptionData_FixColor(SKillNeedLearnLabel, VynStringTable.Get(isMastered ? 100354 : 100350), isActive: isMastered || !isBegun);
        if ((isMastered ? LowerSkillOptionRoot : UpperSkillOptionRoot) is { } missing)
            SKillNeedLearnLabel?.Object.LocalPosition = missing.LocalPosition;
    }

    public void SetActiveSkillInfo(bool isActive) => Object.IsActive = isActive;

    public void Reset() => SetSkillInfoData(currSelectSkillIndex);

    public void OnClickExitBtn()
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        SetActiveSkillInfo(false);
    }

    public void OnClickLearn() => Object.GetAbove<UISkill>()?.LearnChosen();

    public int GetSpecialSkillLevel() => UtilitySetting.GetSpecialSkillLevel(currSelectSkillIndex);

    public string GetSpecialOptionLevelStr() => GetSpecialSkillLevel() is > 0 and var more ? $"[FFFF00](+{more})[-]" : "";

    /// <summary>The text of the power that jewels add.</summary>
    public string GetSpecialOptionAttackStr(int skillLevel)
    {
        if (GetSpecialSkillLevel() is not (> 0 and var more)) return "";
        var gain = Tables.GetApplyAttackPower(currSelectSkillIndex, skillLevel + more) - Tables.GetApplyAttackPower(currSelectSkillIndex, skillLevel);
        return $"[FFFF00](+{gain:0.0}%)[-]";
    }

    /// <summary>The row of the character's skills that holds this one, or -1.</summary>
    public int getSlectSkillInfoIndex(int skillIndex) => skillIndex > 0 ? RowOf(skillIndex) : -1;

    /// <summary>The first row that is free for another skill, or -1.</summary>
    public int getEmptySkillInfoIndex(int skillIndex) => RowOf(0);

    static int RowOf(int skill)
    {
        var rows = CurrentAvatar.mSkillInfo;
        for (var row = 0; row < rows.GetLength(0); row++)
            if (rows[row, 0] == skill) return row;
        return -1;
    }

    /// <summary>The last jewel in the weapon, or 0.</summary>
    public int GetJewelIndex() => CurrentAvatar.mEquipInfo[EquipSlot.Weapon].mSocketInfo.LastOrDefault(static jewel => jewel != 0);

    public string GetSpecialOptionCriticalStr() =>
        GetSpecialSkillLevel() > 0 ? $"[FFFF00](+{Tables.GET_JEWEL_SKILL_LEVEL_WITH_ITEM_DATA(JewelOfCriticalHits)})[-]" : "";
}
