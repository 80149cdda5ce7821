namespace Vantor.Game;

/// <summary>A pet or soul animal that can be fed to another. It keeps the item as it was when it was listed.</summary>
public sealed class ConsumeItemInfo
{
    public int ItemIndex;
    public int InventoryIndex;
    public ITEM_FACTOR Item;

    public ConsumeItemInfo(int itemIndex, int inventoryIndex, ITEM_FACTOR item)
    {
        (ItemIndex, InventoryIndex) = (itemIndex, inventoryIndex);
        Item.Initialize();
        Item.Assign(item);
    }
}
