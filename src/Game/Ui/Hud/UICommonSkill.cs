/*
 * Fills the common skill buttons from the avatar's skill table and turns clicks into skill
 * requests, while the way home uses a scroll from the inventory. Initialize must run before the
 * first three buttons do anything, as it maps each button to its skill. The long jump's overlay
 * follows a message and is also set whenever the component is enabled.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The buttons of the skills that everybody has: recovery, running fast, the long jump, and the way home.</summary>
public sealed partial class UICommonSkill : Component
{
    static readonly int[] recallScrolls = [1050, 1030, 1041];        // the first that there is

    public Sprite?[] CommonSkills = [];
    public SceneObject?[] CommonSkillBlocks = [];
    public UIPartySkillManager? partySkillManager;

    /// <summary>The sprite over the long jump, while the character catches his breath.</summary>
    public Sprite? SpLJumpCoolTime;

    /// <summary>
    /// The skill of each button, by its number; -1 where there is none.
    /// </summary>
    int[] commonSkillIndex = [];

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_ONOFF_LJUMPCOOLTIME, OnOffLJumpCoolTime);
        Init();
    }

    public void Initialize()
    {
        commonSkillIndex = new int[CommonSkills.Length];
        Array.Fill(commonSkillIndex, -1);
        var skills = CurrentAvatar.mSkillInfo;
        // A row of the table is also the number of a button, so the shorter of the two ends the
        // loop. Rows without a skill, or with one of another type, keep -1 and their old picture.
        for (var row = 0; row < skills.GetLength(0) && row < commonSkillIndex.Length; row++)
            if (skills[row, 0] is > 0 and var skill && Tables.GET_TYPE_INFO_1_WITH_SKILL_DATA(skill) == 1)
            {
                commonSkillIndex[row] = skill;
                CommonSkills[row]?.SpriteName = IconOfSkill(skill);
            }
        Reset();
        ResetCommonSkillBlocks();
    }

    public void Init()
    {
        // Fetches the present state, since the overlay may be out of date when the component is
        // enabled.
        if (InGameManager.Instance is { } world) OnOffLJumpCoolTime(world.isCoolTimeLJump, world.LJumpCoolTime);
    }

    public void Reset() => partySkillManager?.Initialize();

    public void ResetCommonSkillBlocks()
    {
        // Riding is looked up only at this call, so it has to be called again when the character
        // mounts or dismounts.
        foreach (var block in CommonSkillBlocks) SET_ACTIVE_GAMEOBJECT(IsRidingAnimal(), block);
    }

    public void OnOffLJumpCoolTime(bool isCooltime, float cooltime)
    {
        SET_ACTIVE_GAMEOBJECT(isCooltime, SpLJumpCoolTime);
        // The overlay is filled by the share of the full time: half of LJUMP_COOLTIME gives 0.5.
        SpLJumpCoolTime?.FillAmount = cooltime / LJUMP_COOLTIME;
    }

    public void OnClick_COMMONSKILL_0() => Use(0);

    /// <summary>Lets the character run fast.</summary>
    public void OnClick_COMMONSKILL_1() => Use(1);

    public void OnClick_COMMONSKILL_2() => Use(2);

    void Use(int button)
    {
        // A number beyond the array yields 0 and an empty button holds -1; neither is above 0, so
        // the click does nothing.
        if (commonSkillIndex.ElementAtOrDefault(button) is > 0 and var skill) InputManager.Instance?.ACT_SKILL(skill);
    }

    /// <summary>Uses a scroll that leads home.</summary>
    public void OnClick_COMMONSKILL_3()
    {
        InGameManager.Instance?.ForgetPostponed();
        var (zone, tribe) = (Global.mZONE_NUMBER, TribeByZoneNumber(Global.mZONE_NUMBER));
        // The first condition that holds decides which message is shown, so the bans of a place
        // come before the question whether there is a scroll.
        if (Check_SiegeZone()) Global.SHOW_MESSAGE_1(10707);
        else if (Global.CheckTribeWarZone()) Global.SHOW_MESSAGE_1(12003);
        else if (tribe is not (0 or 5) && tribe != CurrentAvatar.GetTribe_Look()) Global.SHOW_MESSAGE_1(10708);      // in a foreign land
        else if (zone is 23 or 29 or 35 && Global.mG_WORLD_INFO.mMonsterStoneWarState == 1) Global.SHOW_MESSAGE_1(10709);
        else if (zone is >= 4 and <= 12 && Global.mG_WORLD_INFO.mTribeStoneWarState == 2) Global.SHOW_MESSAGE_1(10710);
        else if (FindScroll() is null) Global.Refuse(10711);                  // there is none
        else if (InGameManager.Instance?.Players[0] is { IsHeld: true }) Global.Refuse(10712);
        else InGameManager.Instance?.DoWhenFree<UseInventoryItemRequest>(static () =>
        {
            // The slot is looked up again here, because this may run later than the click and the
            // inventory may have changed by then.
            if (FindScroll() is { } slot) S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(slot, -1, -1);
        });
    }

    static int? FindScroll()
    {
        // Goes by the order of the list, not of the inventory: 1030 is used only when there is no
        // 1050.
        foreach (var scroll in recallScrolls)
            if (Get_InventoryInfoSlotIndex(scroll) is >= 0 and var slot) return slot;
        return null;
    }

    /// <summary>How many scrolls there are that lead home.</summary>
    internal static int CountScrolls() => recallScrolls.Sum(Get_inventoryItemTotalAmount);
}
