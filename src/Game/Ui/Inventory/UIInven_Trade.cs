namespace Vantor.Game;

/// <summary>What the character has put aside for trades.</summary>
public sealed partial class UIInven_Trade : UIObjContents
{
    public void UpdateTradeItem() { }
    public void SetTradeSilverInfoData(int silverAmount) { }
    public void OnSelectInvenItem(int itemIndex, int cellIndex, int inventorySlot, Atlas? atlas) { }
}
