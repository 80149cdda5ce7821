namespace Vantor.Game;

/// <summary>What two players offer each other.</summary>
public partial class UITrade : UIObj
{
    public void Reset() { }
    public void SetRegisterItem(int currentItemIndex, int currentItemInventorySlotIndex, int amount) { }
    public void SetRegisterSilverItem(int silverAmount) { }
    public void Show_TradeItemInfo(int itemIndex, int cellIndex, int inventorySlot) { }
    public void SetRegisterItemsComplete(int targetObjectIndex, int targetObjectUniqNumber) { }
    public void SetAcceptingTrade(int targetObjectIndex, int targetObjectUniqNumber) { }
    public void UpdateTradeState(int playerIndex) { }
    public void UpdataSilverMoney() { }
    public void UpdataTradeCartItem() { }
    public void UpdateTargetSilverMoney(int slot, int amount) { }
    public void UpdateTargetTradeCartItem(int slot, ITEM_FACTOR item) { }
}
