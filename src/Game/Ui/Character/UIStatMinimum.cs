using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Ten values of the character at a glance. For a thing that the player touches they tell what it would make of them: green what rises,
/// red what falls.
/// </summary>
public sealed class UIStatMinimum : Component
{
    delegate int Formula(ref G_AVATAR_INFO avatar, ref G_OBJECT_FOR_AVATAR seen);

    const int Critical = 8;                      // the only value in per cent

    static readonly Color better = Color.FromBytes(86, 255, 126), worse = Color.FromBytes(255, 73, 73);

    public Label? LBAttackSuccessText, LBAttackDodgeText, LBElementAtkPowerText, LBElementDefenceText, LBCriticalText;
    public Label? LBStaminaValue, LBEffortValue, LBAttackValue, LBDefenceValue, LBAttackSuccessValue, LBAttackDodgeValue;
    public Label? LBElementAtkPowerValue, LBElementDefenceValue, LBCriticalValue, LB_FightPower;

    readonly int[] values = new int[10];         // as the character is now
    G_AVATAR_INFO candidate;                     // as it would be
    bool isStale;

    static Formula[] Formulas { get; } =
    [
        Tables.GET_LIFE_WITH_MY_CHARACTER, Tables.GET_MANA_WITH_MY_CHARACTER,
        Tables.GET_ATTACK_POWER_WITH_MY_CHARACTER, Tables.GET_DEFENSE_POWER_WITH_MY_CHARACTER,
        Tables.GET_ATTACK_SUCCESS_WITH_MY_CHARACTER, Tables.GET_ATTACK_BLOCK_WITH_MY_CHARACTER,
        Tables.GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER, Tables.GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER,
        Tables.GET_CRITICAL_WITH_MY_CHARACTER, Tables.GET_CHARACTER_FIGHTING_POWER,
    ];

    /// <summary>The texts in the order of the formulas.</summary>
    Label?[] Labels => [LBStaminaValue, LBEffortValue, LBAttackValue, LBDefenceValue, LBAttackSuccessValue, LBAttackDodgeValue,
        LBElementAtkPowerValue, LBElementDefenceValue, LBCriticalValue, LB_FightPower];

    /// <summary>The character as the zone shows it, with its buffs.</summary>
    static ref G_OBJECT_FOR_AVATAR Seen
    {
        get
        {
            if (InGameManager.Instance?.Players is [{ } own, ..]) return ref own.AvatarInfo;
            return ref S01_GLOBAL_OBJECT.Instance.mG_OBJECT_FOR_AVATAR;
        }
    }

    protected override void Created() => candidate.Initialize();

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_INVEN_ITEM_CLICK, OnClick_Inven_Item);
        Listen(BCMsgID.UI_INVEN_ITEM_EXIT, OnClick_Inven_Item_ExitBtn);
        Listen(BCMsgID.UI_USE_INVEN_ITEM, initialize);
        Reset();
    }

    public void Initialize()
    {
        ReadOnlySpan<(Label?, int)> captions =
        [
            (LBAttackSuccessText, 100124), (LBAttackDodgeText, 100152), (LBElementAtkPowerText, 100153), (LBElementDefenceText, 100154),
            (LBCriticalText, 100155),
        ];
        foreach (var (label, text) in captions) SET_LABEL(label, VynStringTable.Get(text), Color.White);
        InitStatInfo(ref CurrentAvatar);
    }

    /// <param name="result">Of using a thing: 0 when it worked.</param>
    public void initialize(int result)
    {
        if (result == 0) Reset();
    }

    /// <summary>To be called when the character changed. However often it does so in a frame, its values are worked out once.</summary>
    public void Reset() => isStale = true;

    protected override void LateStep()
    {
        if (isStale) InitStatInfo(ref CurrentAvatar);
    }

    /// <summary>Shows a character's values as what others are compared with.</summary>
    public void InitStatInfo(ref G_AVATAR_INFO avatarInfo)
    {
        isStale = false;
        for (var i = 0; i < values.Length; i++)
        {
            values[i] = Formulas[i](ref avatarInfo, ref Seen);
            Paint(i, values[i]);
        }
    }

    /// <param name="currIndex">Does not matter.</param>
    /// <param name="equipSlotIndex">Where the thing would be worn.</param>
    /// <param name="invenInfoIndex">Where it lies.</param>
    public void OnClick_Inven_Item(int currIndex, int equipSlotIndex, int invenInfoIndex)
    {
        ref var avatar = ref CurrentAvatar;
        if (equipSlotIndex < 0 || equipSlotIndex >= avatar.mEquipInfo.Length || invenInfoIndex < 0
            || invenInfoIndex >= avatar.mInventoryInfo.Length) return;
        ref readonly var item = ref avatar.mInventoryInfo[invenInfoIndex];
        const int nobodyWearsIt = 1;
        if (ItemLook.PartOf(item.mIndex) == nobodyWearsIt || IsValidSoulAnimalEquip(item.mIndex)) return;

        InitStatInfo(ref avatar);                                            // a buff may have ended since
        candidate.Assign(avatar);
        candidate.Wear(equipSlotIndex, item);
        var needed = ItemLook.LevelOf(item.mIndex);
        if (Seen.mLevel < needed) candidate.mLevel = needed;                 // by the time it can be worn
        for (var i = 0; i < values.Length; i++) Paint(i, Formulas[i](ref candidate, ref Seen));
    }

    public void OnClick_Inven_Item_ExitBtn(int isEquip) => Reset();

    void Paint(int value, int next)
    {
        if (value == Critical) setStatValuePercent(Labels[value], values[value], next);
        else setStatValue(Labels[value], values[value], next);
    }

    public static void setStatValue(Label? label, int currValue, int nextValue) =>
        Compare(label, Format.Text("{0:n0}", nextValue), nextValue - currValue);

    /// <summary>Shows a value in tenths of a per cent, and how it would change.</summary>
    public static void setStatValuePercent(Label? label, int currValue, int nextValue) =>
        Compare(label, GetPercentStat(nextValue), nextValue - currValue);

    static void Compare(Label? label, string next, int gain)
    {
        var (mark, color) = gain switch { > 0 => ("▲", better), < 0 => ("▼", worse), _ => ("", Color.White) };
        SET_LABEL(label, next + mark, color);
    }
}
