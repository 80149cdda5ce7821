namespace Vantor.Game;

/// <summary>A slot of the inventory and the item in it.</summary>
public sealed class tempInvenItemFactor
{
    public int invenItemSlotIndex;
    public ITEM_FACTOR invenItemFactor;
}
