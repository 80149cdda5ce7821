/*
 * Accepts a chosen material from an inventory slot with an empty handler.
 */
namespace Vantor.Game;

/// <summary>Refines a thing.</summary>
public sealed partial class UIChar_Melt : Component
{
    public void OnSelectInvenItem_Material(int itemIndex, int cellIndex, int inventorySlot, Atlas? atlas) { }
}
