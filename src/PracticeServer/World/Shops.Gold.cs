namespace Vantor.PracticeServer;

/// <summary>What is sold for gold. The table of prices does not say which thing an entry is, and how many there are.</summary>
static partial class Shops
{
    const int PaidWithGold = 2, OncePerDay = 1;

    /// <param name="Limit">Purchases that a character may make in a day; 0: as many as it likes.</param>
    /// <param name="Stock">How many there are in a day, for everybody; 0: no end of them.</param>
    readonly record struct Goods(int Item, int Count = 1, int Limit = 0, int Stock = 0);

    static readonly Dictionary<int, Goods> goods = new()
    {
        [101] = new(2001), [102] = new(2002), [103] = new(2028),                                                             // bundles
        [201] = new(2021), [202] = new(2022), [203] = new(2023), [204] = new(2024), [205] = new(2025), [206] = new(2026),    // chests
        [301] = new(2031, Stock: 60), [302] = new(2038, Stock: 60), [303] = new(2039, Stock: 60), [304] = new(2040, Stock: 60),
        [305] = new(2027, Stock: 12), [306] = new(2030, Stock: 3),
        [801] = new(1514, Limit: 5), [802] = new(1518, Limit: 3), [803] = new(1547, Limit: 3), [804] = new(1548, Limit: 1),  // tickets
        [1001] = new(1533), [1002] = new(1534), [1003] = new(1535), [1004] = new(1556), [1005] = new(1536), [1006] = new(1537),
    };

    const int FirstDress = 6181, DressesOfTribe = 8;

    static Shops()
    {
        for (var dress = 0; dress < 3 * DressesOfTribe; dress++)
            goods[500 + 100 * (dress / DressesOfTribe) + dress % DressesOfTribe + 1] = new(FirstDress + dress);
    }

    /// <param name="sold">How many of the entries that end were sold today.</param>
    public static G_SHOP_GOLD_INFO Gold(IReadOnlyDictionary<int, int> sold)
    {
        var shop = new G_SHOP_GOLD_INFO();
        shop.Initialize();
        var entries = shop.mShopGoldInfo!;
        var place = 0;
        foreach (ref readonly var entry in Tables.mGOLDSHOP_DATA.Rows)
        {
            if (!goods.TryGetValue(entry.mShopItemIndex, out var thing)) continue;
            ref var shown = ref entries[place++];
            (shown.mShopIndex, shown.mShopType, shown.mPointType, shown.mDiscountRate) =
                (entry.mShopItemIndex, entry.mShopType, PaidWithGold, entry.mDiscountRate);
            (shown.mName, shown.m2DDataNumber) = (Tables.mITEM_INFO[thing.Item].mName, Tables.mITEM_INFO[thing.Item].m2DDataNumber);
            (shown.mItemIndex, shown.mItemDuplication, shown.mGoldMoney) = (thing.Item, thing.Count, entry.mBuyCost);
            (shown.mDateLimitType, shown.mDateLimitCount) = (thing.Limit > 0 ? OncePerDay : 0, thing.Limit);
            (shown.mRemainNum, shown.mNewSymbol) = (thing.Stock > 0 ? LeftOf(entry.mShopItemIndex, sold) : Items.LargestStack, entry.mNewSymbol);
        }
        ShowPaidGoods(entries.AsSpan(place), sold);
        return shop;
    }

    public static int LeftOf(int entry, IReadOnlyDictionary<int, int> sold) => Math.Max(0, goods[entry].Stock - sold.GetValueOrDefault(entry));

    /// <param name="ofStones">What the stones of the buyer's people take off the price.</param>
    public static Offer ForGold(int entry, float ofStones)
    {
        if (!goods.TryGetValue(entry, out var thing)) return default;
        ref readonly var price = ref Tables.mGOLDSHOP_DATA[entry];
        return new(thing.Item, thing.Count,
            UtilitySetting.GetDisCountGoldShopItemPrice(price.mShopType, price.mBuyCost, PaidWithGold, price.mDiscountRate, ofStones), Purse.Gold)
        {
            Limit = thing.Limit, IsLimitedForAll = thing.Stock > 0,
        };
    }

    /// <summary>What a thing costs at least where gold is taken, in silver; without end for what is not sold so.</summary>
    public static double LeastPriceOf(int item) => leastPrices.Value.GetValueOrDefault(item, double.PositiveInfinity);

    /// <summary>The lowest prices of things, in silver, for a people that holds all stones. Who warms an egg pays for the animal.</summary>
    static readonly Lazy<Dictionary<int, double>> leastPrices = new(static () => goods.Keys
        .Select(static entry => ForGold(entry, UtilitySetting.DiscountOfAllStones))
        .Concat(Enumerable.Range(Player.FirstAnimal, Player.Breeds)
            .Select(static animal => new Offer(animal, 1, UtilitySetting.SOUL_ANIMAL_HATCHING_COST, Purse.Gold)))
        .Concat(Tables.mGUILDSHOP_DATA.Rows.ToArray().Where(static entry => entry.mBuyCostType == GUILD_SHOP_DATA.Gold)
            .Select(static entry => new Offer(entry.mItemIndex, entry.mBuyCount, entry.mBuyCost, Purse.Gold)))
        .GroupBy(static offer => offer.Item, static offer => (double)Market.SilverOfGold * offer.Price / offer.Count)
        .ToDictionary(static prices => prices.Key, static prices => prices.Min()));

    /// <summary>The thing that comes with a purchase while an event lasts.</summary>
    public static ITEM_FACTOR? GiftFor(int entry)
    {
        var gifts = Tables.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_230);
        var place = gifts.mActive ? gifts.mScales.IndexOf(entry) : -1;
        return place >= 0 && place < gifts.mOptions.Count && int.TryParse(gifts.mDetailType, out var gift)
            ? Items.New(gift, gifts.mOptions[place]) : null;
    }
}
