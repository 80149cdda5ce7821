using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Offers the skills with which the character could hunt by itself. Its rows are <see cref="UISkillItem_New"/>.</summary>
public sealed class UIOptionSkillList : Component
{
    const int None = -1, AnyWeapon = 1, Attack = 2;

    public UIOptionSkillScrollView? ScrollView;
    public Label? skillChangeListLabel;

    /// <summary>The text in the place of an empty list.</summary>
    public Label? NothingLabel;

    readonly List<int> attackSkillList = [];

    /// <summary>The place for which a skill is chosen: 0 one target, 1 many.</summary>
    int currSelectAutoHuntingSkillSlotIndex = None;

    AutoHuntingOptionSetting? Page => Object.GetAbove<AutoHuntingOptionSetting>();

    public void Initialize()
    {
        currSelectAutoHuntingSkillSlotIndex = None;
        SET_LABEL_FIXCOLOR(skillChangeListLabel, VynStringTable.Get(100340));
        Fill(static _ => true);
        SetActivate(false);
    }

    public void SetChangeOptionAutoHungingReservationSlill(int skillSlot, bool isActivate)
    {
        currSelectAutoHuntingSkillSlotIndex = skillSlot;
        SetActivate(isActivate);                                         // a hidden list has no place for rows
        Fill(skill => IsFor(skillSlot, skill));
        ScrollView?.Reset();
    }

    void Fill(Func<int, bool> isOffered)
    {
        attackSkillList.Clear();
        var known = CurrentAvatar.mSkillInfo;
        for (var row = 0; row < known.GetLength(0); row++)
            if (known[row, 0] is > 0 and var skill && Tables.GET_TYPE_INFO_1_WITH_SKILL_DATA(skill) == Attack
                && !attackSkillList.Contains(skill) && isOffered(skill))
                attackSkillList.Add(skill);
        ScrollView?.Initialize(0, attackSkillList.Count);
        SET_ACTIVE_GAMEOBJECT(attackSkillList.Count == 0, NothingLabel);
    }

    /// <summary>Whether a skill is of a kind. Also holding an enemy with the eyes is an attack, but no hunter strikes with that.</summary>
    static bool IsFor(int kind, int skill) =>
        Tables.GetSkillGradeBySkillIndex(CurrentAvatar.mTribe[0], CurrentAvatar.mWeapon, skill) > 0
        && Tables.GET_TRIBE_INFO_2_WITH_SKILL_DATA(skill) is var weapon
        && (weapon == AnyWeapon || weapon == FindCurrCharacterSkillTribeCondition(1, 0))
        && Tables.GET_TYPE_INFO_2_WITH_SKILL_DATA(skill) is var reach && (kind == 0 ? reach is 2 or 3 : reach is 4 or 5);

    public void SetSkillInfo(int currSelectSkillIndex, int currSelectItemIndex)
    {
        if (currSelectSkillIndex > 0) ScrollView?.OnCurrSelectItem(currSelectItemIndex);
    }

    /// <summary>Asks for a skill. The answer closes the list.</summary>
    public void SetRegistrationCurrSkill(int skillIndex)
    {
        var kind = currSelectAutoHuntingSkillSlotIndex;
        if (AutoHuntingOptionSetting.getSkillIndex(kind, CurrentAvatar.mWeapon) == skillIndex)
            S01_GLOBAL_OBJECT.Instance.Refuse(100339);      // chosen already
        else Page?.SendNetworkOptionChangeData(kind, skillIndex);
    }

    public void OnClickClose()
    {
        Page?.Reset(0);
        Reset();
    }

    public void Reset()
    {
        currSelectAutoHuntingSkillSlotIndex = None;
        ScrollView?.Reset();
        SetActivate(false);
    }

    public int GetSkillDataIndex(int currSkillIndex) =>
        currSkillIndex >= 0 && currSkillIndex < attackSkillList.Count ? attackSkillList[currSkillIndex] : None;

    public void SetActivate(bool isActivate) => Object.IsActive = isActivate;
}
