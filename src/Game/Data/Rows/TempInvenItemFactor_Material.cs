namespace Vantor.Game;

/// <summary>Material in the inventory for improving, upgrading or melting.</summary>
public sealed class TempInvenItemFactor_Material
{
    public int invenItemSlotIndex_Material;
    public int InvenItemSlotItemIndex_Material;
    public int Amount;
    public int rank;                             // its place in the list
}
