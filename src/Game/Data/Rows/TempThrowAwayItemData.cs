namespace Vantor.Game;

/// <summary>Something in the inventory that is to be sold or thrown away.</summary>
public sealed class TempThrowAwayItemData
{
    public int itemInventoryInfoSlotIndex;
    public int itemInventoryInfoSlotItemIndex;
    public int itemInventoryInfoSlotAmount;
}
