namespace Vantor.Game;

/// <summary>Makes a thing the next better one.</summary>
public sealed partial class UIChar_Upward : Component
{
    public void OnSelectInvenItem_Material(int itemIndex, int cellIndex, int inventorySlot, Atlas? atlas) { }
}
