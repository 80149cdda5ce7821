namespace Vantor.PracticeServer;

/// <summary>What players sell to each other.</summary>
sealed partial class Player
{
    // Why an offer cannot be bought, as the client knows it
    const int Gone = 1, TooDear = 2, NoRoom = 3;

    const int MostOffers = 10;

    Market Market => Server.Market;

    public void Handle(in MarketRegisterRequest request)
    {
        var slot = request.InventorySlot;
        if (!IsInBag(slot) || request is not { Gold: >= 0, Silver: >= 0 } || request.Gold + (long)request.Silver is < 1 or > S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER) return;
        ref var item = ref Info.mInventoryInfo[slot];
        if (item.mIndex == 0 || Tables.GET_MARKET_USED_WITH_ITEM_DATA(item.mIndex) == 0) return;
        if (request.Count < 1 || request.Count > Math.Max(1, item.mDuplication) || Market.Of(Self.Name).Count() >= MostOffers) return;
        Market.Add(Self.Name, item with { mDuplication = request.Count, mSocketInfo = [.. item.mSocketInfo] }, request.Gold, request.Silver, Server.Now);
        Take(ItemChange.Moved, slot, request.Count);
        Tell(new MarketRegisterAnswer());
    }

    public void Handle(in MarketSearchRequest request)
    {
        const int others = 1;
        Tell(new MarketSearchStartMessage());
        foreach (var offer in request.Kind == others ? Market.Search(request, Server.Now) : Market.Of(Self.Name)) Tell(new MarketSearchItemMessage { Offer = offer });
        Tell(new MarketSearchEndAnswer());
    }

    public void Handle(in MarketBuyRequest request)
    {
        var number = request.Offer;
        if (Market.Find(number) is not { mState: Market.Open } offer || offer.mSeller == Self.Name) Tell(new MarketBuyAnswer { Result = Gone });
        else if (offer.mSilverMoney > Info.mInventorySilverMoney || offer.mGoldMoney > Info.mGoldMoney) Tell(new MarketBuyAnswer { Result = TooDear });
        else if (Items.Put(ref Info, offer.mItemFactor) is not (>= 0 and var slot)) Tell(new MarketBuyAnswer { Result = NoRoom });
        else
        {
            Market.Sell(number, Self.Name);
            if (offer.mSilverMoney > 0) Pay(offer.mSilverMoney);
            if (offer.mGoldMoney > 0) PayGold(offer.mGoldMoney);
            TellSlot(ItemChange.Moved, slot);
            Tell(new MarketBuyAnswer());
        }
    }

    /// <summary>The seller takes back what nobody wanted, or what it was sold for.</summary>
    public void Handle(in MarketCollectRequest request)
    {
        if (Market.Find(request.Offer) is not { } offer || offer.mSeller != Self.Name) return;
        if (offer.mState == Market.Sold != (request.InventorySlot < 0)) return;
        if (offer.mState == Market.Sold)
        {
            if (offer.mSilverMoney > 0) AddSilver(offer.mSilverMoney);
            if (offer.mGoldMoney > 0) AddGold(offer.mGoldMoney);
        }
        else if (!Give(offer.mItemFactor)) return;
        Market.Remove(request.Offer);
        Tell(new MarketCollectAnswer { InventorySlot = request.InventorySlot });
    }

    public void Refuse(in MarketCollectRequest request) => Tell(new MarketCollectAnswer { Result = 1, InventorySlot = request.InventorySlot });
}
