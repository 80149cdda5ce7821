namespace Vantor.Game;

/// <summary>Improves a thing with stones.</summary>
public sealed partial class UIChar_Enhance : Component
{
    public void OnSelectInvenItem_Material(int itemIndex, int cellIndex, int inventorySlot, Atlas? atlas) { }
}
