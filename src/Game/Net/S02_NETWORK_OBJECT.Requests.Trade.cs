/*
 * Sends the requests of the players' market, of the shops' lists and of buying gold. Those of the
 * market do more than send: once Send has succeeded, they lock the market's screens or note whose
 * offers the next answer will hold. The && keeps that order, so a refused or failed request
 * changes neither. The purchases have one method for each way of paying, as each has its own type
 * of request.
 */
namespace Vantor.Game;

/// <summary>The market of the players, the shops' lists and buying gold.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// Gold and silver are two parts of the price and are sent side by side. LockMarket runs only
    /// after a successful Send; otherwise the screens would be locked for an answer that nobody was
    /// asked for.
    /// </summary>
    public bool T_MARKET_REGISTER(int tInventoryInfoIndex, int tDuplication, int tGoldMoney, int tSilverMoney) =>
        Send(new MarketRegisterRequest
        {
            InventorySlot = tInventoryInfoIndex, Count = tDuplication, Gold = tGoldMoney, Silver = tSilverMoney,
        }) && LockMarket();

    /// <summary>
    /// Search type 2 asks for the player's own offers: 2 sets expectsOwnOffers to true, any other
    /// type to false. When Send refuses, the note of the last search that was sent stays.
    /// </summary>
    public bool T_MARKET_SEARCH(
        int tSearchType, int tItemTribe, int tItemType, int tItemCategory_1, int tItemCategory_2,
        int tItemCategory_3, int tItemLowLevel, int tItemHighLevel) =>
        Send(new MarketSearchRequest
        {
            Kind = tSearchType, Tribe = tItemTribe, Grade = tItemType, Category1 = tItemCategory_1,
            Category2 = tItemCategory_2, Category3 = tItemCategory_3, LowLevel = tItemLowLevel,
            HighLevel = tItemHighLevel,
        }) && ExpectOffers(areOwn: tSearchType == 2);

    public bool T_MARKET_BUY(int tMarketInfoIndex, int tInventoryInfoIndex) =>
        Send(new MarketBuyRequest { Offer = tMarketInfoIndex, InventorySlot = tInventoryInfoIndex }) && LockMarket();

    /// <summary>
    /// Takes the same two numbers as T_MARKET_BUY; only the type of the request differs.
    /// </summary>
    public bool T_MARKET_COLLECT(int tMarketInfoIndex, int tInventoryInfoIndex) =>
        Send(new MarketCollectRequest { Offer = tMarketInfoIndex, InventorySlot = tInventoryInfoIndex }) && LockMarket();

    /// <summary>
    /// Returns true so that it can stand behind &amp;&amp; without changing what Send has reported.
    /// LockMarket does the same.
    /// </summary>
    bool ExpectOffers(bool areOwn)
    {
        expectsOwnOffers = areOwn;
        return true;
    }

    /// <summary>Keeps the market's screens from taking touches until the answer is there.</summary>
    static bool LockMarket()
    {
        Announce(BCMsgID.UI_MARKET_LOCK, true);
        return true;
    }

    public bool T_DEMAND_SHOP_GOLD_INFO() => Send(new ShopGoldRequest());
    public bool T_DEMAND_SHOP_SILVER_INFO() => Send(new ShopSilverRequest());

    /// <summary>
    /// The product and its token go out together with the amount of gold, which the caller has to
    /// match to the product.
    /// </summary>
    public bool T_BUY_GOLD_MONEY(int tGoldMoneySize, string tProductID, string tPurchaseToken) =>
        Send(new BuyGoldRequest { Gold = tGoldMoneySize, Product = tProductID, Token = tPurchaseToken });

    public bool T_COUPON(string tCoupon) => Send(new CouponRequest { Code = tCoupon });
    public bool T_DAY_GOLD() => Send(new DayGoldRequest());

    public bool T_BUY_GOLD_MONEY_FOR_ONESTORE(int tGoldMoneySize, string tProductID, string tPurchaseToken) =>
        Send(new BuyGoldOneStoreRequest { Gold = tGoldMoneySize, Product = tProductID, Token = tPurchaseToken });

    public bool T_DAY_GOLD_7DAYS() => Send(new WeekGoldRequest());

    /// <summary>
    /// What the other stores send as Token goes into the field Receipt here.
    /// </summary>
    public bool T_BUY_GOLD_MONEY_FOR_APPSTORE(int tGoldMoneySize, string tProductID, string tPurchaseToken) =>
        Send(new BuyGoldAppStoreRequest { Gold = tGoldMoneySize, Product = tProductID, Receipt = tPurchaseToken });

    /// <summary>
    /// All eleven values are text, the amount included, so the compiler cannot notice exchanged
    /// arguments. The names in the initializer are the place to check the order.
    /// </summary>
    public bool T_BUY_GOLD_MONEY_FOR_MYCARDINFO(
        string tAuthCode, string tFacServiceId, string tFacTradeSeq, string tTradeType, string tTradeSeq,
        string tCustomerID, string tProductID, string tAmount, string tCurrency, string tSendBoxMode, string tHash) =>
        Send(new CardInfoRequest
        {
            AuthCode = tAuthCode, ServiceID = tFacServiceId, ServiceTrade = tFacTradeSeq, TradeType = tTradeType,
            Trade = tTradeSeq, Customer = tCustomerID, Product = tProductID, Amount = tAmount, Currency = tCurrency,
            SandboxMode = tSendBoxMode, Hash = tHash,
        });

    /// <summary>
    /// Three different trade numbers are sent: tMyCardTradeNo as CardTrade, tFacTradeSeq as
    /// ServiceTrade and tTradeSeq as Trade.
    /// </summary>
    public bool T_BUY_GOLD_MONEY_FOR_MYCARD(
        int tGoldMoneySize, string tProductID, string tAuthCode, string tMyCardTradeNo, string tFacTradeSeq,
        string tTradeSeq, string tPaymentType, string tAmount, string tCurrency) =>
        Send(new BuyGoldCardRequest
        {
            Gold = tGoldMoneySize, Product = tProductID, AuthCode = tAuthCode, CardTrade = tMyCardTradeNo,
            ServiceTrade = tFacTradeSeq, Trade = tTradeSeq, PaymentType = tPaymentType, Amount = tAmount,
            Currency = tCurrency,
        });

    /// <summary>
    /// The authorisation code alone names the purchase to cancel.
    /// </summary>
    public bool T_BUY_GOLD_MONEY_FOR_MYCARD_CANCEL(string tAuthCode) =>
        Send(new CardCancelRequest { AuthCode = tAuthCode });

    public bool T_BUY_GOLD_MONEY_FOR_MYCARD_UNPAID() => Send(new CardUnpaidRequest());
}
