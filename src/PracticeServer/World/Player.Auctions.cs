namespace Vantor.PracticeServer;

/// <summary>Bidding for what a boss left.</summary>
sealed partial class Player
{
    public void Handle(in AuctionRequest request)
    {
        if (Zone.Objects.OfType<Raid>().FirstOrDefault()?.Auction is { } auction)
            Tell(new AuctionAnswer { Result = auction.Bid(this, request.Gold) });
    }

    /// <summary>Pays for a thing and puts it into the bag in one step.</summary>
    public void Buy(in ITEM_FACTOR thing, int gold)
    {
        var slot = Items.Put(ref Info, thing);
        PayGold(gold);
        TellSlot(ItemChange.Gained, slot);
    }
}
