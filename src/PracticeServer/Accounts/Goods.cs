using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemNumber;

namespace Vantor.PracticeServer;

/// <summary>The things that are of one kind for those who look for it at the market.</summary>
static class Goods
{
    const int Values = 4;                                            // that elixirs raise, in turn

    /// <summary>Kinds of supplies, of which the tables know no more than that. Those that are not named here are sought together.</summary>
    static readonly int[][] supplies =
    [
        [1030, 1041, 1050],                                                                              // home
        [1036, 1037, 1043, 1045, 1106, 1107],                                                            // back to life
        [101, 1038, 1039],                                                                               // talismans
        [1028, 1029, 1044, 1046, 1047, 1104, 1119, 1120, 1121, 1123, 1124, 1125, 1126, 1130, 1131, 1148, 1149, 1150, 1151, 1152, 1153],
        [1052, 1053, 1116, 1117, 1118, 1145, 1146, 1702],                                                    // tools and food
        [1114, 1129, 1514, 1518, 1519, 1525, 1547, 1548, 3026, 3030, 3031],                              // tickets and tallies
        [1054, 1524, 1801, 1802],                                                                        // summons
        [1501, 1505, 1509, 1526, 1527, 1528, 1529, 1530, 1531, 1532, 1533, 1534, 1535, 1536, 1537, 1556], // for castles
        [1048, 1051], [1115, 1122, 1127, 1147], [2060, 2061, 2066, 2067], [1515, 1516],
    ];

    /// <summary>Everything that can be sold and is of the same kind as a thing.</summary>
    public static List<int> Like(int shown)
    {
        List<int> kind = [];
        var wanted = KindOf(Tables.mITEM_INFO[shown]);
        foreach (ref readonly var item in Tables.mITEM_INFO.Rows)
            if (item.mMarketUsed != 0 && item.mCheckLock == 0 && KindOf(item) == wanted) kind.Add(item.mIndex);
        return kind;
    }

    static (E_ITEM_TYPE, int) KindOf(in ITEM_DATA item)
    {
        const int supply = 3;
        var kind = (E_ITEM_TYPE)item.mTypeInfo[1];
        if (item.mPotionType[0] != 0) return (kind, (item.mPotionType[0] + 1) / 2);                      // for life, for mana, for both
        if (kind == E_ITEM_TYPE.E_SKILL_BOOK) return (kind, Tables.mSKILL_INFO[item.mGainSkillNumber].mTribeInfo[1]);   // for one weapon, or any
        if (kind == E_ITEM_TYPE.E_GACHA) return (kind, ItemNumber.IsEgg(item.mIndex) ? 1 : 0);      // eggs are no boxes
        return (kind, (int)kind == supply ? SupplyOf(item.mIndex) : 0);
    }

    static int SupplyOf(int item)
    {
        if (item is >= FirstElixir and <= LastElixir) return -2 - (item - FirstElixir) % Values;
        if (Smith.KindOfWhetstone(item) >= 0) return supplies.Length;
        if (Smith.IsUpgradeStone(item)) return supplies.Length + 1;
        return Tables.mRECIPE_INFO.Has(item) ? supplies.Length + 2 : Array.FindIndex(supplies, kind => kind.Contains(item));
    }
}
