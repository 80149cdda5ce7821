namespace Vantor.Game;

/// <summary>Sets jewels into things.</summary>
public sealed partial class UIJewelManager : Component
{
    public void OnClick_Jewel(int inventorySlot, int itemIndex, int listIndex) { }
}
