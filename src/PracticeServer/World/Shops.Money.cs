namespace Vantor.PracticeServer;

/// <summary>What is sold for real money. The store takes the payment; here is what the shop shows of it, and what it brings.</summary>
static partial class Shops
{
    const int PaidWithMoney = 1, PackOfGold = 3;

    /// <summary>How many of a thing there are in a day, for everybody, while it is sold in an event.</summary>
    const int PaidStock = 100;

    // Icons of what is no thing.
    const int SmallestPile = 51, Minutes = 61, Days = 62, TicketOfDays = 1114, TicketOfWeeks = 1129;

    static readonly int[] packs = [10001, 10002, 10003, 10004, 10005, 10019];

    /// <summary>Things that lie in the bag after a purchase, by the shop's entries.</summary>
    static readonly Dictionary<int, Goods> paidThings = new()
    {
        [10022] = new(1117),                                                         // a new name
        [30012] = new(1515), [30013] = new(1551, 5), [30014] = new(1021, 50),        // dragon ball, whetstones
        [30016] = new(2074), [30017] = new(2073),                                    // boxes of smith and jeweller
        [30018] = new(6188), [30019] = new(6196), [30020] = new(6203),               // dresses, three for each people
        [30021] = new(6181), [30022] = new(6187), [30023] = new(6189), [30024] = new(6190), [30025] = new(6197), [30026] = new(6204),
    };

    /// <summary>The number of the first name of whatever is no single thing. They stand in the order of the goods.</summary>
    const int FirstName = 605700;

    static void ShowPaidGoods(Span<SHOP_GOLD_FACTOR> entries, IReadOnlyDictionary<int, int> sold)
    {
        const int inEvent = 4;
        for (var i = 0; i < PaidGoods.Articles.Count; i++)
        {
            var article = PaidGoods.Articles[i];
            ref readonly var entry = ref Tables.mGOLDSHOP_DATA[article.ShopIndex];
            ref var shown = ref entries[i];
            (shown.mShopIndex, shown.mShopType, shown.mPointType, shown.mNewSymbol) =
                (article.ShopIndex, entry.mShopType, PaidWithMoney, entry.mNewSymbol);
            (shown.mItemIndex, shown.m2DDataNumber) = LookOf(article);
            var thing = paidThings.GetValueOrDefault(article.ShopIndex);
            (shown.mName, shown.mItemDuplication) = thing.Count == 1 ? (Tables.mITEM_INFO[thing.Item].mName, 1)
                : ($"{FirstName + i}", Math.Max(1, thing.Count));
            shown.mGoldMoney = entry.mBuyCost;
            shown.mRemainNum = entry.mShopType == inEvent ? Math.Max(0, PaidStock - sold.GetValueOrDefault(article.ShopIndex)) : Items.LargestStack;
        }
    }

    static (int Item, int Icon) LookOf(PaidGoods.Article article) => article.ShopIndex switch
    {
        10012 => (TicketOfDays, TicketOfDays),
        10021 => (TicketOfWeeks, TicketOfWeeks),
        >= 10006 and <= 10008 => (PackOfGold, Minutes),
        >= 10009 and <= 10011 => (PackOfGold, Days),
        var index when paidThings.TryGetValue(index, out var thing) => (thing.Item, Tables.mITEM_INFO[thing.Item].m2DDataNumber),
        var index => (PackOfGold, SmallestPile + Math.Max(Array.IndexOf(packs, index), PaidGoods.FirstPurchases.IndexOf(index))),
    };

    /// <returns>Null for what is no thing.</returns>
    public static ITEM_FACTOR? PaidThing(int entry) => paidThings.TryGetValue(entry, out var thing) ? Items.New(thing.Item, thing.Count) : null;
}
