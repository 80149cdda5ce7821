/*
 * Lets a character offer things from its bag, search the offers, buy one, and collect what became
 * of its own. Offers lie in the server's market, bag and purses in Info, and the handlers move
 * things and money between them. Registering takes the thing out of the bag, and buying marks the
 * offer as sold and charges the buyer. The seller then collects the proceeds, or the thing itself
 * if it is unsold.
 */
namespace Vantor.PracticeServer;

/// <summary>What players sell to each other.</summary>
sealed partial class Player
{
    // Why an offer cannot be bought, as the client knows it
    const int Gone = 1, TooDear = 2, NoRoom = 3, Own = 4;

    const int MostOffers = 10;

    Market Market => Server.Market;

    public void Handle(in MarketRegisterRequest request)
    {
        var slot = request.InventorySlot;
        if (!IsInBag(slot) || !IsPrice(request.Gold) || !IsPrice(request.Silver) || request.Gold < Market.LeastGold) return;
        ref var item = ref Info.mInventoryInfo[slot];
        if (item.mIndex == 0 || Tables.GET_MARKET_USED_WITH_ITEM_DATA(item.mIndex) == 0 || Tables.GET_ITEM_CHECK_LOCK(item.mIndex) != 0) return;
        // A count of 0 in the slot still allows one to be offered, while a pile of 5 allows 1 to
        // 5.
        if (request.Count < 1 || request.Count > Math.Max(1, item.mDuplication) || Market.Of(Self.Name).Count() >= MostOffers) return;
        // Copied before Take, because item refers to the slot itself. The jewels get an array of
        // their own, which a plain copy would share with the bag.
        Market.Add(Self.Name, item with { mDuplication = request.Count, mSocketInfo = [.. item.mSocketInfo] }, request.Gold, request.Silver,
            Server.Now);
        Take(ItemChange.Moved, slot, request.Count);
        Tell(new MarketRegisterAnswer());
    }

    static bool IsPrice(int money) => money is >= 0 and <= UtilitySetting.LIMIT_SILVER_AMOUNT;

    public void Handle(in MarketSearchRequest request)
    {
        const int others = 1;
        Tell(new MarketSearchStartMessage());
        // Any kind but 1 lists the character's own offers.
        foreach (var offer in request.Kind == others ? Market.Search(request, Server.Now) : Market.Of(Self.Name))
            Tell(new MarketSearchItemMessage { Offer = offer });
        Tell(new MarketSearchEndAnswer());
    }

    public void Handle(in MarketBuyRequest request)
    {
        var number = request.Offer;
        // Items.Put comes last among these checks because it already lays the thing into the bag:
        // a refusal after it would give the thing away unpaid.
        if (Market.Find(number) is not { mState: Market.Open } offer || offer.mPeriod <= Server.Now) Tell(new MarketBuyAnswer { Result = Gone });
        else if (offer.mSeller == Self.Name) Tell(new MarketBuyAnswer { Result = Own });
        else if (offer.mSilverMoney > Info.mInventorySilverMoney || offer.mGoldMoney > Info.mGoldMoney)
            Tell(new MarketBuyAnswer { Result = TooDear });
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

    /// <summary>Gives the seller back what nobody wanted, or what it was sold for.</summary>
    public void Handle(in MarketCollectRequest request)
    {
        if (Market.Find(request.Offer) is not { } offer || offer.mSeller != Self.Name) return;
        // A negative slot asks for money, any other for the thing, and this must match the state:
        // for a sold offer -1 goes on and 3 is refused.
        if (offer.mState == Market.Sold != (request.InventorySlot < 0)) return;
        if (offer.mState == Market.Sold)
        {
            var (silver, gold) = (Market.Proceeds(offer.mSilverMoney), Market.Proceeds(offer.mGoldMoney));
            // Both purses are checked before either is filled, or a refusal over gold would leave
            // the silver paid and the offer there to collect again.
            if (!HasRoomFor(Info.mInventorySilverMoney, silver) || !HasRoomFor(Info.mGoldMoney, gold)) return;
            if (silver > 0) AddSilver(silver);
            if (gold > 0) AddGold(gold);
        }
        else if (!Give(offer.mItemFactor)) return;
        Market.Remove(request.Offer);
        Tell(new MarketCollectAnswer { InventorySlot = request.InventorySlot });
    }

    /// <summary>Whether money fits into a purse: the rest would be lost.</summary>
    static bool HasRoomFor(int money, int more) => (long)money + more <= S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER;

    public void Refuse(in MarketCollectRequest request) => Tell(new MarketCollectAnswer { Result = 1, InventorySlot = request.InventorySlot });

    [Command("buyers come for all that you offer on the market at a fair price")]
    public static void Sold(Player player)
    {
        if (player.Market.SellAll(player.Self.Name) is > 0 and var left) player.Hear($"Nobody pays so much for {left} of your offers");
    }
}
