namespace Vantor.PracticeServer;

/// <summary>What is sold between players, and what those who live by themselves offer them.</summary>
sealed partial class Market : Kept
{
    public const int Open = 1, Sold = 3;

    const int SecondsOfOffer = 3 * 24 * 60 * 60;

    /// <summary>The players' offers by their numbers.</summary>
    public SortedDictionary<int, MARKET_ITEMINFO> Offers = [];

    /// <summary>The last number that an offer got. None gets it again: who wants to buy one must not pay for another.</summary>
    public int LastNumber;

    public void Add(string seller, in ITEM_FACTOR item, int gold, int silver, int now) =>
        Offers[++LastNumber] = NewOffer(seller, item, gold, silver, now);

    MARKET_ITEMINFO NewOffer(string seller, in ITEM_FACTOR item, int gold, int silver, int now) => new()
    {
        mMarketInfoIndex = LastNumber, mState = Open, mSeller = seller, mBuyer = "", mItemFactor = item, mGoldMoney = gold, mSilverMoney = silver,
        mPeriod = now + SecondsOfOffer,
    };

    public MARKET_ITEMINFO? Find(int number) => Offers.TryGetValue(number, out var offer) || stock.TryGetValue(number, out offer) ? offer : null;

    public IEnumerable<MARKET_ITEMINFO> Of(string seller) => Offers.Values.Where(offer => offer.mSeller == seller);

    /// <summary>Marks a player's offer as sold. It stays until he has fetched the money.</summary>
    public void Sell(int number, string buyer)
    {
        if (!stock.Remove(number)) Offers[number] = Offers[number] with { mState = Sold, mBuyer = buyer };
    }

    public void Remove(int number) => Offers.Remove(number);

    /// <summary>Gives the offers of a seller his new name.</summary>
    public void Rename(string before, string after)
    {
        foreach (var offer in Of(before).ToList()) Offers[offer.mMarketInfoIndex] = offer with { mSeller = after };
    }

    /// <summary>What the seller gets of a price. A tenth stays with the market.</summary>
    public static int Proceeds(int price) => price - (int)(price * 0.1f);

    // ---- searching ----

    /// <summary>Open offers of the kind that an entry of the market's table stands for.</summary>
    public IEnumerable<MARKET_ITEMINFO> Search(MarketSearchRequest wish, int now)
    {
        const int material = (int)MARKET_CLASS_TYPE.MAKE_MATERIAL, recipe = (int)MARKET_CLASS_TYPE.RECIPE;
        Restock(now);
        var number = wish.Category1 is material or recipe ? wish.Category3 : wish.Category2;
        var entry = Array.Find(Tables.mMARKET_INFO.Rows.ToArray(), row => row.mMarketSearchIndex == number);
        var fitting = Fitting(entry.mItemIconIndex, wish).ToHashSet();
        return Offers.Values.Concat(stock.Values)
            .Where(offer => offer.mState == Open && offer.mPeriod > now && fitting.Contains(offer.mItemFactor.mIndex));
    }

    /// <summary>
    /// All things of a kind that the wish lets through. A kind that has but one grade or level is found with any: nobody who looks for tea
    /// thinks of the grade of the swords that he looked at before.
    /// </summary>
    static IEnumerable<int> Fitting(int shown, MarketSearchRequest wish)
    {
        const int anyTribe = 1;
        var kind = Goods.Like(shown);
        var (hasGrades, hasLevels) = (Differ(kind, GradeOf), Differ(kind, Tables.GET_LEVEL_WITH_ITEM_DATA));
        return kind.Where(item => (!hasGrades || wish.Grade == 0 || GradeOf(item) == wish.Grade)
            && (!hasLevels || Tables.GET_LEVEL_WITH_ITEM_DATA(item) is var level && level >= wish.LowLevel && level <= wish.HighLevel)
            && (wish.Tribe == 0 || Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(item) is var tribe && (tribe == anyTribe || tribe == wish.Tribe)));
    }

    static int GradeOf(int item) => Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item);

    static bool Differ(List<int> items, Func<int, int> value) => items.Select(value).Distinct().Count() > 1;
}
