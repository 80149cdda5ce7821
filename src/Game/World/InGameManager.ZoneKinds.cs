/*
 * Answers questions about a zone from its number alone, by fixed ranges with no table or state
 * behind them. The kinds overlap, so one number can pass several tests: 41 has one channel, counts
 * as type 086 and is open to each people. The last two methods bring in a character's people: one
 * says whether a zone admits it, the other gives its home.
 */
namespace Vantor.Game;

/// <summary>What kind of zone a number means.</summary>
public sealed partial class InGameManager
{
    public static bool CHECK_ONE_CHANNEL_ZONE(int tZoneNumber) => tZoneNumber is >= 1 and <= 3 or 22 or 41 or 45 or >= 86 and <= 99;

    public static bool CHECK_LOW_LEVEL_ZONE(int tZoneNumber) => tZoneNumber is >= 1 and <= 21 or 50 or 51 or 55 or 56 or 60 or 61 or >= 80 and <= 82;

    public static bool CHECK_PREMIUM_DUNGEON_ZONE(int tZoneNumber) => tZoneNumber is >= 50 and <= 64;

    public static bool CHECK_ZONE_165_TYPE(int tZoneNumber) => tZoneNumber is >= 165 and <= 172;

    public static bool CHECK_ZONE_086_TYPE(int tZoneNumber) => tZoneNumber is 41 or >= 86 and <= 99;

    public static bool CHECK_RAID_ZONE(int tZoneNumber) => tZoneNumber is >= 70 and <= 78;

    public static bool CHECK_ZONE_045_TYPE(int tZoneNumber) => tZoneNumber is 45 or 46 or 77;

    /// <summary>Whether a people may go there. The second number is other than 0 for vagabonds.</summary>
    public static bool CHECK_TRIBE_ZONE(int tTribe_1, int tTribe_2, int tZoneNumber)
    {
        var owner = tZoneNumber switch
        {
            1 or >= 4 and <= 6 or >= 13 and <= 15 or >= 23 and <= 28 or >= 50 and <= 54 or 70 or 73 => 1,
            2 or >= 7 and <= 9 or >= 16 and <= 18 or >= 29 and <= 34 or >= 55 and <= 59 or 71 or 74 => 2,
            3 or >= 10 and <= 12 or >= 19 and <= 21 or >= 35 and <= 40 or >= 60 and <= 64 or 72 or 75 => 3,
            _ => 0,
        };
        // Zone 5 has owner 1 and admits only people 1 with a second number of 0. Zone 85 has no
        // owner and admits everybody; zone 46 is in neither list and admits nobody.
        return owner == 0 ? tZoneNumber is 22 or 41 or 45 or 76 or >= 80 and <= 99 : tTribe_2 == 0 && tTribe_1 == owner;
    }

    /// <summary>The home of a people; -1 when there is none such.</summary>
    public static int GET_TRIBE_ZONE(int[] nTribe)
    {
        // Tested before the people itself, so {2, 1} gives 100, but {2, 0} gives 2.
        if (nTribe[1] == 1) return 100;
        if (nTribe[0] is >= 1 and <= 3) return nTribe[0];
        Log.Detail($"nTribe:{nTribe[0]}");
        return -1;
    }
}
