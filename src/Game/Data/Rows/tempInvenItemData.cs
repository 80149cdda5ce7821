namespace Vantor.Game;

/// <summary>A slot of the inventory and the number of the item in it.</summary>
public sealed class tempInvenItemData
{
    public int inventoryInfoIndex;
    public int inventoryInfoItemIndex;
}
