namespace Vantor.Game;

/// <summary>What can be upgraded, and what for.</summary>
public static partial class UtilitySetting
{
    const int LevelOfSinUpgrade = 137;

    public static bool Check_CanPetJewelUpgradeItem(ref ITEM_FACTOR item) => item.mIndex == 2078 || Check_CanPetJewelEquipableItem(item.mIndex);

    public static bool Check_CanPetJewelEquipableItem(int itemIndex) => itemIndex is 2080 or >= 2082 and <= 2088;

    /// <summary>The dragon balls that one upgrade costs.</summary>
    public static int Get_RequireDragonBall(ITEM_FACTOR item)
    {
        if (Check_CanCapUpgradeItem(ref item) || Check_CanPetJewelUpgradeItem(ref item)) return 1;
        return Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex) switch
        {
            3 or 4 => 1,
            2 => 2,
            _ => Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item.mIndex) == 3 ? 1 : 2,
        };
    }

    /// <summary>Whether a piece of the fourth grade can be raised to the next step.</summary>
    public static bool Check_CanSinUpgradeItem(ref ITEM_FACTOR item)
    {
        if (Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item.mIndex) != SinGrade) return false;
        var step = Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex);
        var isHigh = Tables.GET_LEVEL_WITH_ITEM_DATA(item.mIndex) >= LevelOfSinUpgrade;
        return Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item.mIndex) switch
        {
            3 => isHigh && step != 3 && item.mImprove >= 40,
            2 or >= 4 and <= 7 or 9 when step == 2 => isHigh && item.mImprove >= (Tables.GET_ITEM_CHECK_LOCK(item.mIndex) >= 1 ? 50 : 40),
            2 or >= 4 and <= 7 or 9 => step is 3 or 4,
            _ => false,
        };
    }

    public static bool Get_DownGradePosibleIndex(int itemIndex) => Tables.GET_DOWNGRADE_NEXT_INDEX_WITH_ITEM_DATA(itemIndex) is not (0 or -1);

    public static bool Check_HaveDownGradeItem() => Check_HaveItem(1115, 1147);

    public static bool Check_HaveImproveResetItem() => Check_HaveItem(1122, 1127);

    /// <summary>Seconds for which the item's improvement can still be reset.</summary>
    public static int Get_ImproveResetTime(ITEM_FACTOR item) => Get_RemainTime(item.mImproveSafeDate);

    /// <summary>Seconds until a moment that counts in Korean time; below 0 when it is over.</summary>
    public static int Get_RemainTime(int serverTime) => KoreanSecondsUntil(serverTime);
}
