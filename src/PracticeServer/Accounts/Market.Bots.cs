namespace Vantor.PracticeServer;

/// <summary>
/// Those who live by themselves trade, too: there is something of everything, a little dearer than in a shop, and what players offer at
/// a fair price finds a buyer within minutes.
/// </summary>
sealed partial class Market
{
    /// <summary>The worth of a piece of gold, in silver.</summary>
    internal const int SilverOfGold = 100;

    /// <summary>The lowest price of an offer, in gold.</summary>
    internal const int LeastGold = 10;

    const int FewPieces = 20, MostPieces = 200, SecondsOfStock = 2 * 60 * 60, SecondsBetweenBuyers = 20;

    /// <summary>
    /// The most of its worth that those who live by themselves pay for a thing, and the least that they ask: who is a little cheaper than they are
    /// finds a buyer. Together with the market's share it is less than shops ask, so nobody lives on carrying things from there to here.
    /// </summary>
    const double FairShare = 1.1;

    /// <summary>The name of those who sell, which no player can have, so that nobody finds their offers among his own.</summary>
    internal const string Trader = "Caravan Trader";

    readonly SortedDictionary<int, MARKET_ITEMINFO> stock = [];      // not kept: each start brings another
    readonly Random chance = new(7);
    int[][]? shelves;
    float sinceBuyer;

    internal IReadOnlyDictionary<int, MARKET_ITEMINFO> Stock => stock;

    /// <summary>Fills the shelves again: one for each kind of thing, of each grade and for each people.</summary>
    void Restock(int now)
    {
        foreach (var old in stock.Values.Where(offer => offer.mPeriod <= now).ToList()) stock.Remove(old.mMarketInfoIndex);
        var offered = stock.Values.Select(static offer => offer.mItemFactor.mIndex).ToList();
        foreach (var shelf in Shelves)
            for (var missing = PlacesOn(shelf) - offered.Count(shelf.Contains); missing > 0; missing--) Offer(shelf[chance.Next(shelf.Length)], now);
    }

    /// <summary>Kinds of things that are brought to the market. What is worth less than the lowest price is none.</summary>
    int[][] Shelves => shelves ??=
    [
        .. Tables.mMARKET_INFO.Rows.ToArray().DistinctBy(static entry => entry.mItemIconIndex)
            .SelectMany(static entry => Goods.Like(entry.mItemIconIndex).Where(IsWorthIt)
            .GroupBy(static item => (GradeOf(item), Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(item))), static (_, shelf) => shelf.ToArray()),
    ];

    static bool IsWorthIt(int item) => PiecesFor(item) <= (Items.IsStacked(item) ? MostPieces : 1);

    /// <summary>How many pieces are worth the lowest price.</summary>
    static int PiecesFor(int item) => (int)(LeastGold * SilverOfGold / Math.Max(1, Worth(Items.New(item)))) + 1;

    /// <summary>How many offers of a kind there are. Everybody looks for weapons, most of all those who begin.</summary>
    static int PlacesOn(int[] shelf)
    {
        const int weapon = 9;                                                // a part of the equipment
        return Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(shelf[0]) == weapon ? Math.Max(1, 5 - GradeOf(shelf[0])) : 1;
    }

    void Offer(int index, int now)
    {
        const int mostImprovements = 6;
        var item = Items.New(index, chance.Next(PiecesFor(index), Math.Max(PiecesFor(index), FewPieces) + 1));
        if (UtilitySetting.CHECK_IS_EQUIP_ITEM(index) && Tables.GET_CHECK_IMPROVE_WITH_ITEM_DATA(index) == 0 && chance.Next(3) == 0)
            item.mImprove = chance.Next(1, mostImprovements + 1);
        var worth = Math.Max(Worth(item), PromiseOf(index) * Items.CountOf(item));
        var price = (long)(worth * (FairShare + 0.5 * chance.NextDouble()));
        var isForGold = chance.Next(4) > 0;
        var gold = (int)Math.Clamp(isForGold ? price / SilverOfGold : LeastGold, LeastGold, UtilitySetting.LIMIT_SILVER_AMOUNT);
        var silver = isForGold ? 0 : (int)Math.Clamp(price - gold * SilverOfGold, 0, UtilitySetting.LIMIT_SILVER_AMOUNT);
        LastNumber++;
        stock[LastNumber] = NewOffer(Trader, item, gold, silver, now) with { mPeriod = now + chance.Next(SecondsOfStock / 4, SecondsOfStock) };
    }

    /// <summary>
    /// The worth of a thing in silver, for all pieces together. Nobody pays more for it than it costs where gold is taken, nor for improvements than
    /// the smith takes.
    /// </summary>
    internal static long Worth(in ITEM_FACTOR item)
    {
        const int shopsTake = 5;                                             // how many times what they pay themselves
        const double forImprovement = 0.15;
        var cost = Math.Max(Tables.GET_BUY_COST_WITH_ITEM_DATA(item.mIndex), shopsTake * Tables.GET_SELL_COST_WITH_ITEM_DATA(item.mIndex));
        var piece = (long)Math.Min(cost, Shops.LeastPriceOf(item.mIndex));
        return (piece + Math.Min((long)(piece * forImprovement * item.mImprove), Player.CostOfImprovements(item))) * Items.CountOf(item);
    }

    /// <summary>
    /// The worth in silver of what can come of a thing: nobody gives away unseen what is in a box, or what a set of seals is exchanged for.
    /// </summary>
    static long PromiseOf(int item) => Math.Max(Boxes.WorthOf(item), sharesInSets.Value.GetValueOrDefault(item));

    /// <summary>The worth of what a set is exchanged for, in silver, shared among its pieces.</summary>
    static readonly Lazy<Dictionary<int, long>> sharesInSets = new(static () =>
    {
        var shares = new Dictionary<int, long>();
        foreach (var (seal, set) in Player.SealSets) Share(Boxes.WorthOf(Player.BoxFor(seal)), set, set.Length);
        foreach (var exchange in Tables.mEXCHANGE_DATA.Rows)
        {
            var materials = exchange.mMaterialInfo[..exchange.mReadMaterialCount];
            Share(Boxes.WorthOf(exchange.mResultItemIndex) * exchange.mResultAmount,
                materials.SelectMany(static material => material.mMaterial_Duplicate_Index),
                    materials.Sum(static material => material.mMaterialNeedAmount));
        }
        return shares;

        void Share(long worth, IEnumerable<int> kinds, int pieces)
        {
            foreach (var kind in kinds) shares[kind] = Math.Max(shares.GetValueOrDefault(kind), worth / pieces);
        }
    });

    static bool IsFair(in MARKET_ITEMINFO offer) =>
        (long)offer.mGoldMoney * SilverOfGold + offer.mSilverMoney <= FairShare * Worth(offer.mItemFactor);

    /// <summary>Lets somebody come by now and then, who takes one of the fair offers.</summary>
    public void Step(float seconds, int now)
    {
        sinceBuyer += seconds;
        if (sinceBuyer < SecondsBetweenBuyers) return;
        sinceBuyer = 0;
        var fair = Offers.Values.Where(offer => offer.mState == Open && offer.mPeriod > now && IsFair(offer)).ToList();
        if (fair.Count > 0) Sell(fair[chance.Next(fair.Count)].mMarketInfoIndex, Trader);
    }

    /// <summary>Finds buyers for everything that somebody offers at a fair price.</summary>
    /// <returns>How much stays because it is too dear.</returns>
    public int SellAll(string seller)
    {
        var open = Of(seller).Where(static offer => offer.mState == Open).ToList();
        foreach (var offer in open)
            if (IsFair(offer)) Sell(offer.mMarketInfoIndex, Trader);
        return open.Count(static offer => !IsFair(offer));
    }
}
