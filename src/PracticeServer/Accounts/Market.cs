namespace Vantor.PracticeServer;

/// <summary>The offers of all players.</summary>
sealed class Market : Kept
{
    public const int Open = 1, Sold = 3;

    const int SecondsOfOffer = 3 * 24 * 60 * 60;

    /// <summary>The offers by their numbers.</summary>
    public SortedDictionary<int, MARKET_ITEMINFO> Offers = [];

    /// <summary>The last number that an offer got. None gets it again: who wants to buy one must not pay for another.</summary>
    public int LastNumber;

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    public void Add(string seller, in ITEM_FACTOR item, int gold, int silver, int now)
    {
        Offers[++LastNumber] = new()
        {
            mMarketInfoIndex = LastNumber, mState = Open, mSeller = seller, mBuyer = "", mItemFactor = item, mGoldMoney = gold, mSilverMoney = silver,
            mPeriod = now + SecondsOfOffer,
        };
    }

    public MARKET_ITEMINFO? Find(int number) => Offers.TryGetValue(number, out var offer) ? offer : null;

    public IEnumerable<MARKET_ITEMINFO> Of(string seller) => Offers.Values.Where(offer => offer.mSeller == seller);

    public void Sell(int number, string buyer) => Offers[number] = Offers[number] with { mState = Sold, mBuyer = buyer };

    public void Remove(int number) => Offers.Remove(number);

    /// <summary>A seller is called otherwise from now on.</summary>
    public void Rename(string before, string after)
    {
        foreach (var offer in Of(before).ToList()) Offers[offer.mMarketInfoIndex] = offer with { mSeller = after };
    }

    /// <summary>Open offers of the kind that an entry of the market's table stands for.</summary>
    public IEnumerable<MARKET_ITEMINFO> Search(MarketSearchRequest wish, int now)
    {
        const int material = (int)MARKET_CLASS_TYPE.MAKE_MATERIAL, recipe = (int)MARKET_CLASS_TYPE.RECIPE;
        var search = wish.Category1 is material or recipe ? wish.Category3 : wish.Category2;
        var entry = Array.Find(Tables.mMARKET_INFO.Rows.ToArray(), row => row.mMarketSearchIndex == search);
        return Offers.Values.Where(offer => offer.mState == Open && offer.mPeriod > now && IsAlike(entry.mItemIconIndex, offer.mItemFactor.mIndex)
            && Tables.GET_LEVEL_WITH_ITEM_DATA(offer.mItemFactor.mIndex) is var level && (level == 0 || level >= wish.LowLevel && level <= wish.HighLevel));
    }

    /// <summary>Equipment is alike by part, tribe and grade, everything else only when it is the same.</summary>
    static bool IsAlike(int shown, int item)
    {
        if (shown == item) return true;
        if (!Tables.CHECK_EQUIP_ITEM_INDEX(shown)) return false;
        ref readonly var one = ref Tables.mITEM_INFO[shown];
        ref readonly var other = ref Tables.mITEM_INFO[item];
        return one.mTypeInfo.AsSpan().SequenceEqual(other.mTypeInfo) && one.mEquipInfo[0] == other.mEquipInfo[0];
    }
}
