using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the smith takes for his work, in stones and silver.</summary>
public static class Smith
{
    public const int Whetstone = 1019;

    /// <summary>The silver for making a piece of an animal's gear better by one.</summary>
    public const int PriceOfGear = 100_000;

    /// <summary>The kind of a whetstone, the plainest first; -1 for anything else. Some of a kind are bound to their owner.</summary>
    public static int KindOfWhetstone(int item) => item switch
    {
        Whetstone or 1042 => 0,
        1020 or 1031 or 1033 => 1,
        1021 or 1032 or 1034 => 2,
        1551 or 1552 => 3,
        _ => -1,
    };

    public static bool IsUpgradeStone(int item) => item is 1025 or 1035;

    /// <summary>How many whetstones the next improvement of a thing takes; -1 when they are of no use for it.</summary>
    public static int StonesForImprovement(in ITEM_FACTOR item, int whetstone)
    {
        ReadOnlySpan<int> counts = (Get_SinLevelState(item.mIndex), item.mImprove) switch
        {
            (3, _) => [1, 1, 1, 1],
            (4, <= 9) => [10, 5, -1, -1],
            (4, <= 32) => [-1, -1, 1, -1],
            (4, _) or (_, <= 37) => [1, 1, 1, 1],
            (_, <= 39) => [10, 5, 1, 1],
            (_, <= 49) => [7, 3, 1, 1],
            _ => [-1, -1, 1, 1],
        };
        return KindOfWhetstone(whetstone) is >= 0 and var kind ? counts[kind] : -1;
    }

    public static int PriceOfImprovement(in ITEM_FACTOR item)
    {
        const int high = 500_000;
        return (Get_SinLevelState(item.mIndex), item.mImprove) switch
        {
            (4, >= 1) => Tables.GET_ITEM_REINFORCE_INFO(item.mIndex, item.mImprove).mSilverCost is not 0 and var price ? price : high,
            (3 or 4, _) => high,
            (_, <= 10) => 5_000,
            (_, <= 20) => 10_000,
            (_, <= 30) => 30_000,
            (_, <= 40) => 50_000,
            (_, <= 42) => 75_000,
            (_, <= 44) => 100_000,
            (_, <= 46) => 200_000,
            (_, <= 48) => 300_000,
            _ => 400_000,
        };
    }

    /// <summary>How many stones it takes to turn a piece of equipment into the next of its line.</summary>
    public static int StonesForUpgrade(int item) => LevelOfNext(item) switch
    {
        < 122 or >= 150 and <= 153 => 1,
        < 134 => 2,
        < 145 => 3,
        _ => 4,
    };

    /// <summary>
    /// How many stones stay beside the anvil after an upgrade. They are counted by the level of the piece that came of it, so for the
    /// highest it can be more than a new choice takes.
    /// </summary>
    public static int StonesKeptForUpgrade(int item) => Tables.GET_UPGRADE_LEVEL_WITH_ITEM_DATA(item) switch
    {
        < 119 => 1,
        < 131 => 2,
        < 143 => 3,
        _ => 4,
    };

    public static int PriceOfUpgrade(int item) => LevelOfNext(item) switch
    {
        113 or 116 or 119 => 200_000,
        122 or 125 or 128 or 131 => 300_000,
        134 or 137 or 140 or 143 => 400_000,
        >= 145 => 1_000_000,
        _ => 0,
    };

    /// <summary>The level that wearing the next piece of a line takes; 0 behind the last.</summary>
    public static int LevelOfNext(int item) => Tables.GET_UPGRADE_LEVEL_WITH_ITEM_DATA(Tables.GET_UPGRADE_NEXT_INDEX_WITH_ITEM_DATA(item));

    /// <summary>The silver for melting something into a thing. The purer it is already, the more.</summary>
    public static int PriceOfMelting(in ITEM_FACTOR item) => item.mMelt switch
    {
        >= 6 and <= 11 => 100_000,
        >= 12 and <= 17 => 300_000,
        >= 18 and <= 23 => 500_000,
        _ => 50_000,
    };
}
