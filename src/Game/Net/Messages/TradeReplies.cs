/*
 * Declares the answers about shop lists, the market and bought gold, each with its handler and the
 * lock it frees, which is the one that the matching request has set. A market search is answered
 * in pieces: a start, a message for each offer and an end. Only the end frees General, so other
 * requests that wait for it are refused until the list is complete.
 */
namespace Vantor.Game;

// The market of the players, the shops' lists and buying gold.

[Reply(55, "R_SHOP_GOLD_INFO_OK", Frees = Locks.Item)]
public partial struct ShopGoldAnswer
{
    public int Result;
    /// <summary>
    /// Shares its arrays with the one record that the next list is read into, so a handler that
    /// keeps it needs a record of its own.
    /// </summary>
    [Scratch] public G_SHOP_GOLD_INFO Shop;
}

[Reply(56, "R_SHOP_SILVER_INFO_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct ShopSilverAnswer
{
    public int Result;
    /// <summary>
    /// This answer ends the wait that ShopSilverRequest shows; ShopGoldRequest shows none, so its
    /// answer has none to end.
    /// </summary>
    [Scratch] public G_SHOP_SILVER_INFO Shop;
}

[Reply(85, "R_MARKET_REGISTER_OK", Frees = Locks.General)] public partial struct MarketRegisterAnswer { public int Result; }
[Reply(86, "R_MARKET_SEARCH_START")] public partial struct MarketSearchStartMessage;
[Reply(87, "R_MARKET_SEARCH_ITEM")] public partial struct MarketSearchItemMessage { public MARKET_ITEMINFO Offer; }
[Reply(88, "R_MARKET_SEARCH_END", Frees = Locks.General)] public partial struct MarketSearchEndAnswer;
[Reply(89, "R_MARKET_BUY_OK", Frees = Locks.General)] public partial struct MarketBuyAnswer { public int Result; }

[Reply(90, "R_MARKET_COLLECT_OK", Frees = Locks.General)]
public partial struct MarketCollectAnswer
{
    public int Result;
    /// <summary>
    /// Can be the -1 of the request, so it must be checked before it serves as an index.
    /// </summary>
    public int InventorySlot;                    // as asked for
}

[Reply(122, "R_BUY_GOLD_MONEY_OK", Frees = Locks.Purchase, EndsWait = true)]
public partial struct BuyGoldAnswer
{
    public int Sort, ResultType, Value;
    [Text(101)] public string DailyKind;
}

/// <summary>How often something was bought that can be had so many times.</summary>
[Reply(124, "R_BUY_CASH_ITEM_INFO")] public partial struct BuyCashItemMessage { public int Row, ShopIndex, Value, Count; }

[Reply(125, "R_COUPON_OK", Frees = Locks.General)] public partial struct CouponAnswer { public int Result; }

[Reply(134, "R_DAY_GOLD_OK", Frees = Locks.General)]
public partial struct DayGoldAnswer
{
    public int Result;
    /// <summary>
    /// The first day is 0, so the number to show is Day + 1.
    /// </summary>
    public int Day;                              // from 0
    public int Value;
}

[Reply(180, "R_DAY_GOLD_7DAYS_OK", Frees = Locks.General)]
public partial struct WeekGoldAnswer
{
    public int Result;
    public int Day;                              // from 0
    public int Value;
}

[Reply(183, "R_BUY_GOLD_MONEY_FOR_MYCARDINFO_OK", Frees = Locks.Card, EndsWait = true)]
public partial struct CardInfoAnswer { public int Result; }
