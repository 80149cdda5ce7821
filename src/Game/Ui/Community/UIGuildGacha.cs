namespace Vantor.Game;

/// <summary>Lists what was in a box of the guild.</summary>
public sealed partial class UIGuildGacha : UISubPopupBase
{
    public void SetResultInfo(List<ITEM_FACTOR> itemList, int slotIndex, int prevUseItem) { }
    public void OnClose() { }
}
