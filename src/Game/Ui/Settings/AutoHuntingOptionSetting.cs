using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// How the character hunts by itself: with which skills of the weapon in hand, from where, and what it picks up. The server
/// keeps it with the character: its answer changes the page, not the click.
/// </summary>
public sealed class AutoHuntingOptionSetting : OptionPage
{
    // The server's slots for these options. The first six hold a skill for one target and one for many, for each weapon.
    const int Plan = 6, Targets = 7, Grades = 8;

    const int PicksUp = 1, LeavesLying = 2;

    /// <summary>The skills' icons: for one target, and for many.</summary>
    public Sprite?[] ReservationSkillSprs = [];

    /// <summary>The buttons that take the skills away.</summary>
    public SceneObject?[] RemoveBtns = [];

    /// <summary>The sprites that mark the skill which is being chosen.</summary>
    public Sprite?[] SkillSelectedSprs = [];

    // Backgrounds of the choices, lit for the chosen one: holding the place or moving, one to five targets, the grades that are picked up.
    public Sprite?[] AutoAttackPlanToggleBGSprs = [], MultiTargetSkillActiveConditionToggleBGSprs = [], ItemLootingConditionBGSprs = [];

    /// <summary>The atlases for an empty place, and for the icon of a skill.</summary>
    public Atlas?[] atlasDatas = [];

    public UIOptionSkillList? UiOptionSkillList;

    static int Weapon => CurrentAvatar.mWeapon;

    protected override void Build()
    {
        setReservationSkillSpr();
        ShowPlan(Options.GetAttackPlaneIdx());
        ShowTargets(Options.GetMultiTargetSkillActiveConditionIndex());
        for (var i = 0; i < ItemLootingConditionBGSprs.Length; i++)
            SET_ACTIVE_GAMEOBJECT(Options.GetItemLootingCondition(i) != LeavesLying, ItemLootingConditionBGSprs[i]);
        HideMarks();
        UiOptionSkillList?.Initialize();
    }

    public override void Reset(int type)
    {
        HideMarks();
        base.Reset(type);
    }

    void HideMarks()
    {
        foreach (var mark in SkillSelectedSprs) SET_ACTIVE_GAMEOBJECT(false, mark);
    }

    // ---- what the player touches ----

    public void OnClickOneTargetSkillSet() => Choose(0);
    public void OnClickMultiTargetSkillSet() => Choose(1);

    void Choose(int kind)
    {
        Click();
        if (SkillSelectedSprs.ElementAtOrDefault(kind)?.Object is { } mark) mark.IsActive = !mark.IsActive;
        UiOptionSkillList?.SetChangeOptionAutoHungingReservationSlill(kind, true);
    }

    public void OnClickRemoveAttackSkillSlot_0() => Remove(0);
    public void OnClickRemoveAttackSkillSlot_1() => Remove(1);

    void Remove(int kind)
    {
        Click();
        if (Weapon is >= 1 and <= 3) sendNetworkOptionChangeData(SlotOf(kind), 0);
    }

    public void OnClickHoldHuntingEnable() => Ask(Plan, 1);
    public void OnClickMoveHuntingEnable() => Ask(Plan, 2);
    public void OnClickTargetMonsterCNT_1() => Ask(Targets, 1);
    public void OnClickTargetMonsterCNT_2() => Ask(Targets, 2);
    public void OnClickTargetMonsterCNT_3() => Ask(Targets, 3);
    public void OnClickTargetMonsterCNT_4() => Ask(Targets, 4);
    public void OnClickTargetMonsterCNT_5() => Ask(Targets, 5);
    public void OnClickItemLootingCondition_1() => AskForGrade(0);
    public void OnClickItemLootingCondition_2() => AskForGrade(1);
    public void OnClickItemLootingCondition_3() => AskForGrade(2);
    public void OnClickItemLootingCondition_4() => AskForGrade(3);

    void AskForGrade(int grade) => Ask(Grades + grade, Options.GetItemLootingCondition(grade) == PicksUp ? LeavesLying : PicksUp);

    void Ask(int slot, int value)
    {
        Click();
        sendNetworkOptionChangeData(slot, value);
    }

    public void sendNetworkOptionChangeData(int optionSlotIndex, int optionSlotValue)
    {
        if (optionSlotIndex != -1 && optionSlotValue != -1) S02_NETWORK_OBJECT.Instance.T_SET_AUTO_HUNT_INFO(optionSlotIndex, optionSlotValue);
    }

    /// <summary>Lays down a skill of the weapon in hand.</summary>
    /// <param name="optionSlotIndex">0 for one target, 1 for many.</param>
    public void SendNetworkOptionChangeData(int optionSlotIndex, int optionSlotValue) =>
        sendNetworkOptionChangeData(SlotOf(optionSlotIndex), optionSlotValue);

    static int SlotOf(int kind) => kind + (Weapon is 2 or 3 ? 2 * (Weapon - 1) : 0);

    // ---- what the server says ----

    public void UpdataOptionData(int optionSlotIndex, int optionSlotValue)
    {
        if (optionSlotIndex < Plan) ShowSkill(optionSlotIndex % 2, optionSlotValue);
        else if (optionSlotIndex == Plan) ShowPlan(optionSlotValue);
        else if (optionSlotIndex == Targets) ShowTargets(optionSlotValue);
        else ShowGrade(optionSlotIndex - Grades, Math.Max(optionSlotValue, PicksUp));
    }

    void ShowSkill(int kind, int skill)
    {
        if (kind == 0) Options.SetOneTargetSkillIndex(skill);
        else Options.SetMultiTargetSkillIndex(skill);
        Save();
        setReservationSkillSpr();
        HideMarks();
        UiOptionSkillList?.Reset();
    }

    void ShowPlan(int plan)
    {
        Options.SetAttackPlaneIdx(Light(AutoAttackPlanToggleBGSprs, plan));
        Save();
    }

    void ShowTargets(int count)
    {
        Options.SetMultiTargetSkillActiveConditionIndex(Light(MultiTargetSkillActiveConditionToggleBGSprs, count));
        Save();
    }

    /// <summary>Lights one choice, counted from 1. What was never chosen is the first.</summary>
    static int Light(Sprite?[] choices, int choice)
    {
        choice = Math.Max(choice, 1);
        for (var i = 0; i < choices.Length; i++) SET_ACTIVE_GAMEOBJECT(i == choice - 1, choices[i]);
        return choice;
    }

    void ShowGrade(int grade, int choice)
    {
        if (ItemLootingConditionBGSprs.ElementAtOrDefault(grade) is not { } light) return;
        light.Object.IsActive = choice == PicksUp;
        Options.SetItemLootingConditionIndex(grade, choice);
        Save();
    }

    /// <summary>Shows the skills of the weapon in hand, which is another one.</summary>
    public void UpdateAutoSKills()
    {
        if (Weapon is >= 1 and <= 3)
        {
            Options.SetOneTargetSkillIndex(getSkillIndex(0, Weapon));
            Options.SetMultiTargetSkillIndex(getSkillIndex(1, Weapon));
        }
        setReservationSkillSpr();
    }

    void setReservationSkillSpr()
    {
        for (var i = 0; i < ReservationSkillSprs.Length; i++)
        {
            var skill = getSkillIndex(i % 2, Weapon);
            var isChosen = skill >= 1;
            ReservationSkillSprs[i]?.Atlas = atlasDatas.ElementAtOrDefault(isChosen ? 1 : 0);
            ReservationSkillSprs[i]?.SpriteName = isChosen ? IconOfSkill(skill) : "";
            RemoveBtns.ElementAtOrDefault(i)?.IsActive = isChosen;
        }
    }

    /// <param name="slotType">0 for one target, 1 for many.</param>
    public static int getSkillIndex(int slotType, int weapon) =>
        weapon is >= 1 and <= 3 ? CurrentAvatar.mAutoHuntInfo[2 * (weapon - 1) + slotType] : -1;
}
