namespace Vantor.Game;

/// <summary>
/// The market of the players. A search is answered by its offers, one by one between a start and an end. Until an answer is there, the
/// market's screens take no touches.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    const int MostOffers = 10_000;               // no server sends as many; a broken one must not fill the memory

    /// <summary>The numbers of the offers found so far.</summary>
    readonly HashSet<int> foundOffers = [];

    /// <summary>
    /// Whether the search whose answer is awaited was for the player's own offers. Until it begins, the list holds what the one before has found.
    /// </summary>
    bool expectsOwnOffers;

    partial void R_MARKET_SEARCH_START(in MarketSearchStartMessage message)
    {
        ListMarketItemInfo.Clear();
        foundOffers.Clear();
        HoldsOwnOffers = expectsOwnOffers;
        SetMarketLock(true);
    }

    /// <summary>Takes an offer that a search has found. Of two with one number, the first counts.</summary>
    partial void R_MARKET_SEARCH_ITEM(in MarketSearchItemMessage message)
    {
        if (ListMarketItemInfo.Count < MostOffers && foundOffers.Add(message.Offer.mMarketInfoIndex)) ListMarketItemInfo.Add(message.Offer);
    }

    partial void R_MARKET_SEARCH_END(in MarketSearchEndAnswer message)
    {
        Announce(BCMsgID.SERVER_R_MARKET_SEARCHRESULT);
        SetMarketLock(false);
    }

    partial void R_MARKET_REGISTER_OK(in MarketRegisterAnswer message)
    {
        if (message.Result == 0) Announce(BCMsgID.SERVER_R_MARKET_REGIST);
        SetMarketLock(false);
    }

    partial void R_MARKET_BUY_OK(in MarketBuyAnswer message)
    {
        const int textBeforeRefusals = 10250;
        if (message.Result == 0) Announce(BCMsgID.SERVER_R_MARKET_BUY, 0);
        else if (message.Result is >= 1 and <= 4) ShowInWhite(textBeforeRefusals + message.Result);
        SetMarketLock(false);
    }

    partial void R_MARKET_COLLECT_OK(in MarketCollectAnswer message)
    {
        const int proceeds = -1;                                             // what was asked for, in place of a slot
        if (message.Result == 0) Announce(BCMsgID.SERVER_R_MARKETCOLLECT_COMPLETE, message.InventorySlot);
        else
        {
            Announce(BCMsgID.SERVER_R_MARKETCOLLECT_FAIL);
            ShowInWhite(message.InventorySlot == proceeds ? 10255 : 10256);
        }
        SetMarketLock(false);
    }

    static void SetMarketLock(bool isLocked) => Announce(BCMsgID.UI_MARKET_LOCK, isLocked);

    static void ShowInWhite([TextId] int text) => S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(text), Color.White);
}
