namespace Vantor.Game;

/// <summary>The chosen thing, how many of it, and what they cost together.</summary>
public sealed partial class UIShop_SellInfo : Component
{
    public void SetPriceLabel(int amount) { }
    public void SetCurrSelectedItemAmounPrice(int itemIndex, int amount, int inventorySlot, long total) { }
    public void Reset() { }
}
