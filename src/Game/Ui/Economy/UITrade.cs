namespace Vantor.Game;

/// <summary>What two players offer each other.</summary>
public partial class UITrade : UIObj
{
    public void Show_TradeItemInfo(int itemIndex, int cellIndex, int inventorySlot) { }
    public void UpdataSilverMoney() { }
    public void UpdataTradeCartItem() { }
    public void UpdateTargetSilverMoney(int slot, int amount) { }
    public void UpdateTargetTradeCartItem(int slot, ITEM_FACTOR item) { }
}
