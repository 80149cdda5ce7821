namespace Vantor.Game;

/// <summary>Potions in the inventory.</summary>
public sealed class tempPotionItemData
{
    public int InvenItemSlotIndex;
    public int InvenItemSlotItemIndex;
    public int Amount;
}
