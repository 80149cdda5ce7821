namespace Vantor.Game;

/// <summary>The purchase that the player is making.</summary>
public sealed partial class IAPManager
{
    /// <summary>Its entry in the gold shop; -1 for none.</summary>
    public int CurrBuyItemShopIndex { get; private set; } = -1;

    public void Reset() => CurrBuyItemShopIndex = -1;
}
