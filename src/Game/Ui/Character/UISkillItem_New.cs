/*
 * Fills one row of a skill list and passes on its clicks. SetSkillDataType stores the skill, its
 * place in the list and the kind of list, and SetSkillData then writes the texts and derives a
 * status from the grade. ShowStatus turns that status into shown, hidden and covered buttons. On
 * the page of skills, choosing and laying at hand go out as messages that UISkill listens to; in
 * the options they call the UIOptionSkillList above. Learning goes straight to UISkill.Learn. A
 * row is filled again for other skills, so each fill sets what is hidden as well as what is shown.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// A skill in a list. The page of skills has it learnt and laid at hand there; the options of automatic hunting show what it does instead.
/// </summary>
public sealed partial class UISkillItem_New : Component
{
    /// <summary>
    /// The order counts: ShowStatus gives the registration button to REGIST_SKILL and whatever
    /// follows it, so a status without that button must stand before it.
    /// </summary>
    public enum SkillItemStatus { None, NOT_LEARN_SKILL, IMPOSSIBLE_REGIST_SKILL, REGIST_SKILL, NOT_REGIST_SKILL, OPTION_AUTO_HUNTING }

    const int OfOptions = 1;                     // one of the two places where it stands

    public Label? SkillName, SkillLevel, SkillDesc_1, SkillDesc_2, SkillDesc_3, SkillDesc_4;
    public Sprite? SkilIcon;
    public SceneObject? SelectObj, NotLearn_Status_Obj;

    /// <summary>The lines that say what the skill does, for the options.</summary>
    public SceneObject? OptionObj;

    public SceneObject? RegistrationBtn;
    public Button? LearnButton;
    public Label? LearnBtnLabel, RegistBtnLabel;

    /// <summary>Objects that lie over the buttons and take their touches.</summary>
    public SceneObject? LearnBtn_Block_Obj, RegistBtn_Block_Obj;

    public Label? SelectedSkillManaCostLabel, CurrSkillManaCost, SkillLearnCost;
    public Label?[] SelectedSkillOptionLabels = [], SelectedSkillOptionValueLabels = [];

    /// <summary>The cover of a skill that a rider cannot use.</summary>
    public SceneObject? BlockObj;

    public Label? BlockText;

    /// <summary>The text of the grades that jewels add.</summary>
    public Label? SpecialOptionLabel;

    /// <summary>
    /// The outcome of the last fill. None only stands here until the first one, for StatusOf
    /// doesn't return it.
    /// </summary>
    public SkillItemStatus SkillStatus;

    /// <summary>
    /// The kind of list, as SetSkillDataType got it: UISkillScrollView passes 0, and OfOptions
    /// marks the options.
    /// </summary>
    int currSkillVisibletype;

    public int CurrSkillIndex { get; set; }

    /// <summary>
    /// The place in the list, sent along with clicks so that the page can mark this row.
    /// </summary>
    public int CurrItemIndex { get; set; }

    bool IsOfOptions => currSkillVisibletype == OfOptions;

    /// <summary>
    /// The three values must be stored before SetSkillData runs: the status, the lines for the
    /// options and the jewel grades are read from them, not from its parameters.
    /// </summary>
    public void SetSkillDataType(int currSkillIndex, int curritemIndex, int type)
    {
        (CurrSkillIndex, CurrItemIndex, currSkillVisibletype) = (currSkillIndex, curritemIndex, type);
        SetSkillData(currSkillIndex, GetCurrSkillLv(currSkillIndex));
    }

    /// <summary>
    /// A level below 0 means that the skill is not learnt. StatusOf needs that raw value, while the
    /// label shows such a skill as grade 0.
    /// </summary>
    public void SetSkillData(int skill, int level)
    {
        // For an index that the table lacks, the row keeps its former texts and buttons.
        if (!Tables.mSKILL_INFO.Has(skill)) return;
        SET_LABEL_FIXCOLOR(SkillName, Tables.GET_NAME_WITH_SKILL_DATA(skill));
        SkilIcon?.SpriteName = IconOfSkill(skill);
        SET_LABEL_FIXCOLOR(SkillLearnCost, $"{UISkill.CostOf(skill)}");
        SET_LABEL_FIXCOLOR(SkillLevel, WriteGrade(Math.Max(level, 0), Tables.GetMaxUpgradePoint(skill)));
        SET_LABEL_FIXCOLOR(SkillDesc_1, Tables.GET_DESCRIPTION_WITH_SKILL_DATA(skill, 1));
        SET_LABEL_FIXCOLOR(SkillDesc_2, Tables.GET_DESCRIPTION_WITH_SKILL_DATA(skill, 2));
        SET_LABEL_FIXCOLOR(SkillDesc_3, Tables.GET_DESCRIPTION_WITH_SKILL_DATA(skill, 3));
        SET_LABEL_FIXCOLOR(SkillDesc_4, Tables.GET_DESCRIPTION_WITH_SKILL_DATA(skill, 4));
        ShowStatus(StatusOf(skill, level));
        // With 2 points, a new skill that costs 3 is covered; a learnt one costs 1 and stays open
        // until its highest grade. In the options the button itself is hidden, so no cover is
        // needed.
        SET_ACTIVE_GAMEOBJECT(!IsOfOptions && !UISkill.CanLearn(skill), LearnBtn_Block_Obj);

        var isBlocked = IsRidingAnimal() && IsOnlyOnFoot(skill);
        SET_LABEL_FIXCOLOR(BlockText, VynStringTable.Get(11171));
        SET_ACTIVE_GAMEOBJECT(isBlocked, BlockObj);
        SetSkillOptionData_FixColor(SpecialOptionLabel, $"[FFFF00]+{GetSpecialSkillLevel()}[-]", isActive: !isBlocked && GetSpecialSkillLevel() > 0);
    }

    /// <summary>
    /// The highest grade is tested first and shows a text instead of a number. With a highest grade
    /// of 10, grade 10 gives that text, 0 a grey number and 4 a blue one.
    /// </summary>
    static string WriteGrade(int grade, int highest) =>
        grade >= highest ? $"[ffa264]{VynStringTable.Get(100353)}[-]"
        : grade == 0 ? $"[999999]{VynStringTable.Get(100169)} {grade}[-]"
        : $"{VynStringTable.Get(100169)} [84d8fe]{grade}[-]";

    /// <summary>
    /// The &amp;&amp; binds before the ||, so type0 matters only when type1 is 1: the pair 2 and 1
    /// is blocked for a rider, while 3 and 1 is blocked only if it is a party skill.
    /// </summary>
    static bool IsOnlyOnFoot(int skill)
    {
        Tables.GET_TYPE_INFO_WITH_SKILL_DATA(skill, out var type0, out var type1);
        return type1 == 1 && type0 < 3 || type1 is 4 or 5 || Tables.CheckPartySkillIndex(skill);
    }

    /// <summary>
    /// The first match wins: the options ignore the grade, and a skill not learnt counts as such
    /// whether or not it is an attack. Only learnt attacks get as far as the question of a hotkey.
    /// </summary>
    SkillItemStatus StatusOf(int skill, int level) =>
        IsOfOptions ? SkillItemStatus.OPTION_AUTO_HUNTING
        : level < 0 ? SkillItemStatus.NOT_LEARN_SKILL
        : !IsCurrSkillTypeAttack(skill) ? SkillItemStatus.IMPOSSIBLE_REGIST_SKILL
        : IsContainHotkeySkillInfo(skill) ? SkillItemStatus.REGIST_SKILL : SkillItemStatus.NOT_REGIST_SKILL;

    void ShowStatus(SkillItemStatus status)
    {
        const string blue = "UI_BTN_BLUE2_H56", red = "UI_BTN_RED2_H56";
        SkillStatus = status;
        var (isNew, isAtHand) = (status == SkillItemStatus.NOT_LEARN_SKILL, status == SkillItemStatus.REGIST_SKILL);
        SET_ACTIVE_GAMEOBJECT(isNew, NotLearn_Status_Obj);
        SET_ACTIVE_GAMEOBJECT(status >= SkillItemStatus.REGIST_SKILL, RegistrationBtn);
        // A skill already at hand keeps its button in sight, but the cover takes the touch.
        SET_ACTIVE_GAMEOBJECT(isAtHand, RegistBtn_Block_Obj);
        SET_LABEL_FIXCOLOR(RegistBtnLabel, VynStringTable.Get(IsOfOptions ? 603211 : isAtHand ? 11900 : 11904));
        SET_ACTIVE_GAMEOBJECT(!IsOfOptions, LearnButton);
        LearnButton?.NormalSprite = isNew ? blue : red;
        SET_LABEL_FIXCOLOR(LearnBtnLabel, VynStringTable.Get(isNew ? 11172 : 10497));
        SET_ACTIVE_GAMEOBJECT(IsOfOptions, OptionObj);
        if (IsOfOptions) ShowOptions();
    }

    /// <summary>Writes mana, power and reach. A skill without power has no line for it: the row may have shown another one before.</summary>
    void ShowOptions()
    {
        var grade = GetCurrSkillLv(CurrSkillIndex);
        var power = Tables.GetApplyAttackPower(CurrSkillIndex, grade);
        SET_LABEL_FIXCOLOR(SelectedSkillManaCostLabel, VynStringTable.Get(100170));
        SET_LABEL_FIXCOLOR(CurrSkillManaCost, $"{Tables.GetManaSize(CurrSkillIndex, grade)}");
        ShowOption(0, 100412, $"{power:0.0}(%)", isShown: power > 0);
        // The middle line stays empty, so that reach stands in the third place, as it does in
        // UISkillInfo.
        ShowOption(1, 100412, "", isShown: false);
        ShowOption(2, 100343, UISkillInfo.WriteReach(CurrSkillIndex), isShown: true);
    }

    void ShowOption(int row, [TextId] int caption, string value, bool isShown)
    {
        SetSkillOptionData_FixColor(SelectedSkillOptionLabels.ElementAtOrDefault(row), VynStringTable.Get(caption), isShown);
        SetSkillOptionData_FixColor(SelectedSkillOptionValueLabels.ElementAtOrDefault(row), value, isShown);
    }

    public void SetOnSelectSkillSpr(bool isSelect) => SET_ACTIVE_GAMEOBJECT(isSelect, SelectObj);

    /// <summary>
    /// The class name is needed: the plain name would find this method, which takes no skill.
    /// </summary>
    public int GetSpecialSkillLevel() => UtilitySetting.GetSpecialSkillLevel(CurrSkillIndex);

    public void OnClickSelectSkillItem()
    {
        Global.Click();
        if (IsOfOptions) Object.GetAbove<UIOptionSkillList>()?.SetSkillInfo(CurrSkillIndex, CurrItemIndex);
        else BroadCastMessenger<int, int>.Broadcast(BCMsgID.UI_CLICK_SKILL_INFO, CurrSkillIndex, CurrItemIndex);
    }

    /// <summary>
    /// Both refusals come before anything is sent, so the list above or the page is only asked
    /// about learnt attacks.
    /// </summary>
    public void OnClickRegistrationSelectedSkillItem()
    {
        if (GetCurrSkillLv(CurrSkillIndex) < 0) Global.Refuse(100337);                   // not known yet
        else if (!IsCurrSkillTypeAttack(CurrSkillIndex)) Global.Refuse(100338);          // no attack
        else
        {
            Global.Click();
            if (IsOfOptions) Object.GetAbove<UIOptionSkillList>()?.SetRegistrationCurrSkill(CurrSkillIndex);
            else BroadCastMessenger<int, int>.Broadcast(BCMsgID.UI_SET_REGISTRAT_SKILL, CurrSkillIndex, CurrItemIndex);
        }
    }

    /// <summary>
    /// Points and highest grade are checked again in Learn, which also chooses this row before it
    /// asks the server.
    /// </summary>
    public void OnClickLearnCurrSelectSkill() => Object.GetAbove<UISkill>()?.Learn(CurrSkillIndex, CurrItemIndex);
}
