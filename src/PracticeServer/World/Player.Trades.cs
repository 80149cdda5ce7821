namespace Vantor.PracticeServer;

/// <summary>The trade bag, with or without somebody to trade with.</summary>
sealed partial class Player
{
    public bool IsTrading { get => avatar!.IsTrading; set => avatar!.IsTrading = value; }

    /// <summary>Gives back what a trade left there. What the player put aside himself stays.</summary>
    void EndLostTrade()
    {
        if (!IsTrading) return;
        IsTrading = false;
        TradeBag.Empty(Self);
    }

    public void Handle(in InventoryToTradeRequest request)
    {
        if (!TradeBag.PutIn(Self, request.InventorySlot, request.Count, request.TradeSlot)) return;
        Tell(new InventoryToTradeAnswer { InventorySlot = request.InventorySlot, Count = request.Count, TradeSlot = request.TradeSlot });
    }

    public void Handle(in TradeToInventoryRequest request)
    {
        if (!TradeBag.TakeOut(Self, request.TradeSlot, request.Count, request.InventorySlot)) return;
        Tell(new TradeToInventoryAnswer { InventorySlot = request.InventorySlot, Count = request.Count, TradeSlot = request.TradeSlot });
    }
}
