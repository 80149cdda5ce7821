/*
 * Declares what the program asks about the market, the shop lists and gold, grouped by lock. The
 * market, coupons and daily gold share General, the shop lists use Item, purchases use Purchase,
 * and the order for a card payment uses Card. A purchase that is under way thus does not lock the
 * market, but it does refuse a second purchase, whichever way that is paid. CardCancelRequest
 * neither waits for a lock nor sets one.
 */
namespace Vantor.Game;

// The market of the players, the shops' lists and buying gold.

[Request(50, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct MarketRegisterRequest
{
    public int InventorySlot, Count;
    /// <summary>
    /// The price of the whole lot, not of one piece: 10 pieces at 5 each go as 50.
    /// </summary>
    public int Gold;                             // for all together
    public int Silver;
}

[Request(51, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct MarketSearchRequest
{
    /// <summary>
    /// The filters are sent for kind 2 as well, since the form is fixed: 4 + 8 × 4 = 36 bytes with
    /// the number.
    /// </summary>
    public int Kind;                             // 1: what fits the rest, 2: the player's own offers
    public int Tribe, Grade, Category1, Category2, Category3, LowLevel, HighLevel;
}

[Request(52, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct MarketBuyRequest { public int Offer, InventorySlot; }

[Request(53, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct MarketCollectRequest
{
    public int Offer;
    public int InventorySlot;                    // -1: what it was sold for
}

[Request(29, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)] public partial struct ShopGoldRequest;
[Request(30, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)] public partial struct ShopSilverRequest;

[Request(77, WaitsFor = Locks.Purchase, Locks = Locks.Purchase, ShowsWait = true)]
public partial struct BuyGoldRequest
{
    public int Gold;
    [Text(101)] public string Product;
    /// <summary>
    /// The writer cuts a longer text at 1001 bytes without an error, so the width must hold the
    /// longest token.
    /// </summary>
    [Text(1001)] public string Token;
}

[Request(78, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct CouponRequest { [Text(24)] public string Code; }
[Request(83, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct DayGoldRequest;

[Request(110, WaitsFor = Locks.Purchase, Locks = Locks.Purchase, ShowsWait = true)]
public partial struct BuyGoldOneStoreRequest
{
    public int Gold;
    [Text(101)] public string Product;
    /// <summary>
    /// The same form as BuyGoldRequest; only the number, 110 and not 77, tells the server which one
    /// it is.
    /// </summary>
    [Text(1001)] public string Token;
}

[Request(111, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct WeekGoldRequest;

[Request(113, WaitsFor = Locks.Purchase, Locks = Locks.Purchase, ShowsWait = true)]
public partial struct BuyGoldAppStoreRequest
{
    public int Gold;
    [Text(101)] public string Product;
    /// <summary>
    /// Fills 9217 bytes however short it is, padded with zeros, which makes the request 4 + 4 + 101
    /// + 9217 = 9326 bytes long.
    /// </summary>
    [Text(9217)] public string Receipt;
}

/// <summary>Asks for an order, to pay it by card.</summary>
[Request(115, WaitsFor = Locks.Card, Locks = Locks.Card, ShowsWait = true)]
public partial struct CardInfoRequest
{
    [Text(257)] public string AuthCode;
    [Text(31)] public string ServiceID;
    [Text(51)] public string ServiceTrade;
    [Text(2)] public string TradeType;
    [Text(51)] public string Trade;
    [Text(31)] public string Customer;
    [Text(101)] public string Product;
    [Text(51)] public string Amount;
    /// <summary>
    /// Four bytes hold a code of three letters, such as USD, and a closing zero.
    /// </summary>
    [Text(4)] public string Currency;
    [Text(6)] public string SandboxMode;
    [Text(65)] public string Hash;
}

[Request(116, WaitsFor = Locks.Purchase, Locks = Locks.Purchase, ShowsWait = true)]
public partial struct BuyGoldCardRequest
{
    public int Gold;
    [Text(101)] public string Product;
    /// <summary>
    /// As wide as in CardInfoRequest and CardCancelRequest, so a code that fits one of them is not
    /// cut in another. Trade and ServiceTrade match CardInfoRequest in the same way.
    /// </summary>
    [Text(257)] public string AuthCode;
    [Text(257)] public string CardTrade;
    [Text(51)] public string ServiceTrade;
    [Text(51)] public string Trade;
    [Text(51)] public string PaymentType;
    [Text(51)] public string Amount;
    [Text(4)] public string Currency;
}

[Request(117)] public partial struct CardCancelRequest { [Text(257)] public string AuthCode; }

/// <summary>Are there purchases by card that were paid and not delivered?</summary>
[Request(120, WaitsFor = Locks.Purchase, Locks = Locks.Purchase, ShowsWait = true)] public partial struct CardUnpaidRequest;
