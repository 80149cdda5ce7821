namespace Vantor.Game;

/// <summary>Where one of the character's items is: a place that it is worn at, or a slot of the inventory.</summary>
public struct SELECT_ITEM_DATA(int slotIndex, bool equip)
{
    public bool isEquip = equip;
    public int itemSlotIndex = slotIndex;
}
