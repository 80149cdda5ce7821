namespace Vantor.Game;

/// <summary>Sets jewels into things.</summary>
public sealed partial class UIJewelManager : UIObj
{
    public void Initialize() { }
    public void SelectItem(bool isEquip, int slotIndex) { }
    public void OnClick_Jewel(int inventorySlot, int itemIndex, int listIndex) { }
    public void OnClose() { }
}
