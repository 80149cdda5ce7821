using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>One side of the table: who sits there and what he offers.</summary>
public sealed class UITradeInfo : Component
{
    public Label? ownerAvatarName;
    public UITradeSlotItem?[] registerSlotItems = [];
    public Label? silverAmountLabel;

    /// <summary>The background that is shown once the offer is settled.</summary>
    public Sprite? RegistBg;

    /// <summary>The slots of the bag from which something was laid here, in that order.</summary>
    readonly List<int> currRegisterdItme_InvenNumList = [];

    protected override void Enabled() => Listen(BCMsgID.UI_INVENTORY_TO_TRADE_OK, OnServer_InventoryoTrade);

    public void OnServer_InventoryoTrade(int result, int invenIndex)
    {
        if (result == 0 && invenIndex >= 0) currRegisterdItme_InvenNumList.Add(invenIndex);
    }

    public void Reset()
    {
        foreach (var slot in registerSlotItems) slot?.Reset();
        setRegisterSilverAmount(0);
        currRegisterdItme_InvenNumList.Clear();
        SetActive_RegistBG(false);
    }

    public void SetActive(bool isActive, string ownerAvatarName)
    {
        SET_LABEL(this.ownerAvatarName, Label.Escape(ownerAvatarName), Color.White);
        Object.IsActive = isActive;
    }

    public void SetActive_RegistBG(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, RegistBg);

    public bool CheckTradeInfoFull() => registerSlotItems.All(static slot => slot is not null && slot.CheckRegisterItem());

    public bool Offers(int item) => registerSlotItems.Any(slot => slot?.currRegisteredItemIndex == item);

    /// <summary>Asks the server to lay something here, in the place behind the last one.</summary>
    public void SetRegisteredItem(int itemIndex, int itemInventorySlotIndex, Atlas? altas, int amount)
    {
        var count = currRegisterdItme_InvenNumList.Count;
        if (count >= CurrentAvatar.mTradeInfo.Length) Global.Refuse(11208);                          // the table is full
        else if (currRegisterdItme_InvenNumList.Contains(itemInventorySlotIndex)) Global.Refuse(11207);      // it lies here already
        else
        {
            var stack = CurrentAvatar.mInventoryInfo.ElementAtOrDefault(itemInventorySlotIndex).mDuplication;
            Log.Detail($"!!!!! ITEM TRADE REGISTERD !!!!! : {itemInventorySlotIndex} , {stack} , {count}");
            S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_TRADE(itemInventorySlotIndex, amount, count);
        }
    }

    /// <summary>Shows what lies in a place now, or that it is empty again.</summary>
    public void SetOnCompleteRegisterTradeItem(int tradeSlotIndex, ITEM_FACTOR factor)
    {
        if (registerSlotItems.ElementAtOrDefault(tradeSlotIndex) is not { } slot) return;
        if (factor.mIndex > 0) slot.SetRegisterItem(factor, S03_DATA_OBJECT.Instance.GetItemAtlas(factor.mIndex));
        else slot.Reset();
    }

    /// <summary>Shows the silver in the purse and on the table, after some went from one to the other.</summary>
    public void SetRegisterSilverAmount(int amount)
    {
        UIController.Screen<UITopMenu>()?.SetGameMoneyLabel(CurrentAvatar.mInventorySilverMoney);
        setRegisterSilverAmount(amount);
    }

    public void setRegisterSilverAmount(int amount) => SET_LABEL(silverAmountLabel, Format.Text("{0:n0}", amount), Color.Yellow);
}
