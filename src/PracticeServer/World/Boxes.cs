namespace Vantor.PracticeServer;

/// <summary>What packages and boxes hold.</summary>
static class Boxes
{
    // What a box may hold besides equipment, by its grade.
    static readonly (int Item, int Count)[][] finds =
    [
        [(22, 10), (26, 10), (1019, 5), (1030, 3)],
        [(23, 10), (27, 10), (1020, 5), (1036, 2)],
        [(24, 15), (28, 15), (1021, 5), (1048, 2), (506, 1)],
        [(25, 20), (29, 20), (1551, 5), (1051, 2), (1515, 1)],
    ];

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    /// <summary>A package may need a slot for everything that it holds.</summary>
    public static bool HasRoom(ref G_AVATAR_INFO info)
    {
        const int most = 10;
        return Items.FreeSlots(ref info) >= most;
    }

    /// <summary>A package is always the same. Other boxes hold a thing to wear or something useful.</summary>
    public static IEnumerable<ITEM_FACTOR> Open(int box, int level, int tribe, Random chance)
    {
        ref readonly var package = ref Tables.mPACKAGE_DATA[box];
        if (package.mIndex == box) return [.. package.itemIndexArr.Zip(package.itemAmountArr).Where(static pair => pair.First != 0).Select(static pair => Items.New(pair.First, pair.Second))];
        var grade = Math.Clamp(Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(box), 1, finds.Length);
        if (chance.Next(3) == 0 && Equipment(grade, level, tribe, chance) is not 0 and var found) return [Items.New(found)];
        var (item, count) = chance.GetItems(finds[grade - 1], 1)[0];
        return [Items.New(item, count)];
    }

    static int Equipment(int grade, int level, int tribe, Random chance)
    {
        var fitting = Tables.mITEM_INFO.Rows.ToArray().Where(item => item.mTypeInfo is [_, >= 7 and <= 21] && item.mTypeInfo[0] == grade
            && item.mLevel <= level && item.mLevel > level - 25 && (item.mEquipInfo[0] == 1 || item.mEquipInfo[0] == tribe + 1)).ToArray();
        return fitting.Length == 0 ? 0 : chance.GetItems(fitting, 1)[0].mIndex;
    }
}
