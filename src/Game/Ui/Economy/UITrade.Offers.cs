using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the player lays on the table: he picks it from his things, then offers it.</summary>
public sealed partial class UITrade
{
    const int Others = 3;

    public UITradeScrollView_New? scrollView;
    public UIEquipmentInfo_new? uiEquipmentInfo;
    public UIInven_Calculater? calculater;
    public Label?[] LB_InvenTypeButton = [];
    public Sprite?[] Img_InvenTypeButton = [];

    /// <summary>The buttons that offer things and silver, until the offer is settled.</summary>
    public SceneObject? RegistButtonRoot;

    int CurrSelectItemIndex = None, CurrSelectItemInventorySlotIndex = None;

    void Pick(int item, int inventorySlot) => (CurrSelectItemIndex, CurrSelectItemInventorySlotIndex) = (item, inventorySlot);

    /// <param name="button">One whose name has the tab's number in it, from 1.</param>
    public void OnClickInvenTypeButton(SceneObject button)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        TurnToTab(InventoryTabs.TabOf(button));
    }

    void TurnToTab(int tab)
    {
        InventoryTabs.Light(tab, Img_InvenTypeButton, LB_InvenTypeButton);
        scrollView?.SetCurrSelectItemTypeSort(tab);
    }

    public void OnTradeItemClick() => scrollView?.OnDeactive_AllCheckerItem();

    /// <summary>Picks something. What still holds another thing stays with its owner.</summary>
    public void Show_TradeItemInfo(int currentItemIndex, int currentIndex, int currentItemInvenSlotIndex)
    {
        var item = CurrentAvatar.mInventoryInfo[currentItemInvenSlotIndex];
        var kind = ItemLook.KindOf(currentItemIndex);
        if (kind == E_ITEM_TYPE.E_MYSTIC && item.mSocketInfo[0] != 0) Global.SHOW_MESSAGE_1(12177);                  // it wears an orb
        else if (kind == E_ITEM_TYPE.E_SOUL_ANIMAL && IsSoulAnimalHasEquipment(item)) Global.SHOW_MESSAGE_1(12091);  // it wears gear
        else
        {
            scrollView?.OnCurrSelectItem(currentIndex, currentItemInvenSlotIndex);
            uiEquipmentInfo?.SetActivate(true, UIEquipmentInfo_new.Traded, None, currentItemInvenSlotIndex,
                Tables.GetItemAtlas(currentItemIndex), false);
            Pick(currentItemIndex, currentItemInvenSlotIndex);
        }
    }

    /// <summary>Offers what was picked. Of a pile, the player says how much.</summary>
    public void OnClickRegister()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        var (item, slot) = (CurrSelectItemIndex, CurrSelectItemInventorySlotIndex);
        if (item < 0 || CurrentAvatar.mInventoryInfo[slot].mIndex != item) Global.Refuse(100368);    // nothing was picked, or it is used up
        else if (myTradeCartInfo?.CheckTradeInfoFull() == true) Global.Refuse(11205);
        else if (myTradeCartInfo?.Offers(item) == true) Global.Refuse(11206);                        // the same, perhaps from another pile
        else
        {
            if (CurrentAvatar.mInventoryInfo[slot].mDuplication > 1) calculater?.SetActivate(UIInven_Calculater.ToTrade, true, item, slot, None);
            else
            {
                SetRegisterItem(item, slot, 1);
                Pick(None, None);
            }
            UIController.Instance?.ClearPopup();
        }
    }

    public void SetRegisterItem(int currentItemIndex, int currentItemInventorySlotIndex, int amount)
    {
        myTradeCartInfo?.SetRegisteredItem(currentItemIndex, currentItemInventorySlotIndex, Tables.GetItemAtlas(currentItemIndex), amount);
        uiEquipmentInfo?.Reset();
        UpdateTradeInventory();
    }

    public void OnClickSilverRegister()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        SetActiveCalculater();
        Pick(None, None);
        UIController.Instance?.ClearPopup();
    }

    public void SetActiveCalculater() => calculater?.SetActivate(UIInven_Calculater.SilverToTrade, true, None, None, 0);

    public void SetRegisterSilverItem(int silverAmount)
    {
        if (silverAmount < 1) Global.Refuse(100483);                     // at least 1
        else Network.T_INVENTORY_TO_TRADE(None, silverAmount, None);
        calculater?.Reset();
    }

    // ---- the server's word ----

    public void UpdataTradeCartItem()
    {
        for (var place = 0; place < CurrentAvatar.mTradeInfo.Length; place++)
            myTradeCartInfo?.SetOnCompleteRegisterTradeItem(place, CurrentAvatar.mTradeInfo[place]);
        UpdateTradeInventory();
    }

    public void UpdateTradeInventory() => scrollView?.Reset_ScrollView();

    public void UpdataSilverMoney() => myTradeCartInfo?.SetRegisterSilverAmount(CurrentAvatar.mTradeSilverMoney);

    public void UpdateTargetTradeCartItem(int tTradeInfoIndex, ITEM_FACTOR itemFactor) =>
        targetTradeCartInfo?.SetOnCompleteRegisterTradeItem(tTradeInfoIndex, itemFactor);

    /// <param name="tTradeInfoIndex">Does not matter: silver has one place.</param>
    public void UpdateTargetSilverMoney(int tTradeInfoIndex, int amount) => targetTradeCartInfo?.setRegisterSilverAmount(amount);
}
