using System.Collections.Concurrent;

namespace Vantor.PracticeServer;

/// <summary>What packages and boxes hold.</summary>
static class Boxes
{
    const int Great = 4;                             // the best grade

    // Things that a box may hold besides equipment, by the grade of the find.
    static readonly (int Item, int Count)[][] finds =
    [
        [(22, 10), (26, 10), (1019, 5), (1030, 3), (2, 10), (1118, 5)],
        [(23, 10), (27, 10), (1020, 5), (1036, 2), (101, 1), (2501, 1)],
        [(24, 15), (28, 15), (1021, 5), (1048, 2), (1025, 2), (506, 1), (2502, 1)],
        [(1551, 5), (1035, 2), (1515, 1), (2080, 1), (2082, 1), (2084, 1), (2503, 1)],
    ];

    /// <summary>How many finds there are in a box that is no package.</summary>
    public static int CountOf(int box) => box switch
    {
        BoxNumber.Bamboo or BoxNumber.Lacquered or BoxNumber.GuildRaid => 3,
        BoxNumber.GreatGuildRaid => 4,
        BoxNumber.GuildMaster => 6,
        _ => BoxNumber.IsCabinet(box) ? 6 : 1,
    };

    /// <summary>Whether everything that may be in the box would find a free slot.</summary>
    public static bool HasRoom(ref G_AVATAR_INFO info, int box)
    {
        ref readonly var package = ref Tables.mPACKAGE_DATA[box];
        var most = package.mIndex == box ? package.itemIndexArr.Count(static item => item != 0) : CountOf(box);
        return Items.FreeSlots(ref info) >= most;
    }

    /// <summary>What a box holds. A package is always the same. Other boxes hold things to wear and useful ones, each another one.</summary>
    /// <param name="isLucky">Whether there is a great find; null leaves it to chance.</param>
    public static IEnumerable<ITEM_FACTOR> Open(int box, int level, int tribe, Random chance, bool? isLucky = null)
    {
        ref readonly var package = ref Tables.mPACKAGE_DATA[box];
        if (package.mIndex == box)
            return [.. package.itemIndexArr.Zip(package.itemAmountArr).Where(static pair => pair.First != 0)
                .Select(static pair => Items.New(pair.First, pair.Second))];
        var found = new List<ITEM_FACTOR>();
        while (found.Count < CountOf(box))
        {
            var grade = isLucky switch { true when found.Count == 0 => Great, false => 1, _ => GradeOf(box, chance.Next(100)) };
            var find = Find(grade, level, tribe, LimitOf(box), chance);
            if (!found.Exists(other => other.mIndex == find.mIndex)) found.Add(find);
        }
        return found;
    }

    static readonly ConcurrentDictionary<int, double> limits = [];

    /// <summary>
    /// The dearest find in a box, in silver. What is sold for gold holds on average no more than it costs, or gold would grow on its way through
    /// chests, shops and the market.
    /// </summary>
    static double LimitOf(int box) => limits.GetOrAdd(box, static box =>
    {
        const double most = 100, step = 1.1;         // times its price
        var price = Shops.LeastPriceOf(box);
        var limit = most * price;
        while (limit > 1 && AverageIn(box, limit) > price) limit /= step;
        return limit;
    });

    static readonly ConcurrentDictionary<int, long> worths = [];

    /// <summary>The worth of what is in a box on average, in silver, for whoever finds the most; 0 for what is none.</summary>
    public static long WorthOf(int box) => worths.GetOrAdd(box, static box =>
    {
        if (!Player.IsBox((GlobalEnumList.E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(box)) || ItemNumber.IsEgg(box)) return 0;
        if (Tables.mPACKAGE_DATA[box].mIndex == box) return Open(box, level: 1, tribe: 1, Random.Shared).Sum(static find => Market.Worth(find));
        return (long)AverageIn(box, LimitOf(box));
    });

    /// <summary>The average worth of the finds in a box, in silver, at the level at which one finds the most. All peoples find the like.</summary>
    static double AverageIn(int box, double limit)
    {
        const double rarer = 0.04;                   // each find is another one, so with each the rare ones are likelier
        var finds = CountOf(box);
        return finds * (1 + rarer * (finds - 1)) * Enumerable.Range(0, 15).Max(step =>
        {
            var worths = Enumerable.Range(1, Great).Select(grade => WorthOfFind(grade, level: 1 + 12 * step, limit)).ToArray();
            return Enumerable.Range(0, 100).Average(chance => worths[GradeOf(box, chance) - 1]);
        });
    }

    static double WorthOfFind(int grade, int level, double limit)
    {
        var useful = Useful(grade, limit).Average(WorthOf);
        var equipment = Equipment(grade, level, tribe: 1, limit);
        return equipment.Length == 0 ? useful : (2 * useful + equipment.Average(static item => item.Worth)) / 3;
    }

    static long WorthOf((int Item, int Count) find) => Market.Worth(Items.New(find.Item, find.Count));

    /// <summary>The grade of a find in a box. Now and then it is finer than the box.</summary>
    /// <param name="chance">Out of a hundred.</param>
    static int GradeOf(int box, int chance)
    {
        var grade = Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(box) + chance switch { < 3 => 3, < 12 => 2, < 35 => 1, _ => 0 };
        return Math.Clamp(grade, 1, Great);
    }

    static ITEM_FACTOR Find(int grade, int level, int tribe, double limit, Random chance)
    {
        if (chance.Next(3) == 0 && Equipment(grade, level, tribe, limit) is { Length: > 0 } pieces)
            return Items.New(chance.GetItems(pieces, 1)[0].Item);
        var (item, count) = chance.GetItems(Useful(grade, limit), 1)[0];
        return Items.New(item, count);
    }

    /// <summary>Useful things of a grade. Where everything of it is too dear, there is something of a lower one.</summary>
    static (int Item, int Count)[] Useful(int grade, double limit)
    {
        var fitting = Array.FindAll(finds[grade - 1], find => WorthOf(find) <= limit);
        return fitting.Length > 0 ? fitting : grade == 1 ? finds[0] : Useful(grade - 1, limit);
    }

    readonly record struct Piece(int Item, int Grade, int Level, int Tribe, long Worth);

    static readonly Lazy<Piece[]> equipment = new(static () =>
    [
        .. Tables.mITEM_INFO.Rows.ToArray().Where(static item => item.mTypeInfo is [_, >= 7 and <= 21])
            .Select(static item => new Piece(item.mIndex, item.mTypeInfo[0], item.mLevel, item.mEquipInfo[0], Market.Worth(Items.New(item.mIndex)))),
    ]);

    static Piece[] Equipment(int grade, int level, int tribe, double limit) =>
        Array.FindAll(equipment.Value, item => item.Grade == grade && item.Level <= level && item.Level > level - 25
            && (item.Tribe == 1 || item.Tribe == tribe + 1) && item.Worth <= limit);
}
