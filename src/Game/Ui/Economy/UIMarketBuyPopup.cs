/*
 * Shows one offer with its prices and sends the request that buys it. The buy tab calls SetBuyInfo
 * for the touched offer, which keeps its market index, item and amount, and whether the money is
 * enough. OnclickBuy works from these kept values, so SetBuyInfo has to come first. The answer
 * reaches the tab, which closes the popup through OnClickClose.
 */
using System.Globalization;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Everything about an offer, and the button that buys it.</summary>
public sealed class UIMarketBuyPopup : Component
{
    public UIEquipmentInfo_new? Equipment;
    public SceneObject? Obj_BuyButton, Obj_EquipImpossible;
    public Label? Lb_ImpossibleBuy, Lb_Silver, Lb_Gold, Lb_Amount;
    public Sprite? CostumeCombineIcon;

    int marketInfoIndex = -1, itemIndex = -1, itemAmount = -1;
    bool isPossibleBuy;

    public void Init(UIMarketBuyTab owner) => Equipment?.Initialize();

    public void SetBuyInfo(MARKET_ITEMINFO item, MARKET_OPENTYPE openType)
    {
        var thing = item.mItemFactor;
        (marketInfoIndex, itemIndex, itemAmount) = (item.mMarketInfoIndex, thing.mIndex, thing.mDuplication);
        // Both prices must be covered, so an offer that asks for silver and gold fails if either
        // is short. OnclickBuy reads this result and does not count the money again.
        isPossibleBuy = CurrentAvatar.mInventorySilverMoney >= item.mSilverMoney && CurrentAvatar.Check_EnoughGold(item.mGoldMoney);
        Equipment?.SetItemData_Market(true, thing, S03_DATA_OBJECT.Instance.GetItemAtlas(itemIndex));
        SET_LABEL_FIXCOLOR(Lb_Amount, itemAmount.ToString(CultureInfo.InvariantCulture));
        SET_LABEL_FIXCOLOR(Lb_Silver, Format.Text("{0:n0}", item.mSilverMoney));
        SET_LABEL_FIXCOLOR(Lb_Gold, Format.Text("{0:n0}", item.mGoldMoney));
        SET_ACTIVE_GAMEOBJECT(IsAvailableItem(itemIndex), Obj_EquipImpossible);
        ItemLook.ShowMark(CostumeCombineIcon, thing);
        // Buying needs a market opened at an NPC; otherwise the label is shown and the button is
        // not.
        Obj_BuyButton?.IsActive = openType == MARKET_OPENTYPE.NPC;
        SET_ACTIVE_GAMEOBJECT(openType != MARKET_OPENTYPE.NPC, Lb_ImpossibleBuy);
    }

    /// <summary>Buys the offer. The tab closes the popup when the server has answered.</summary>
    public void OnclickBuy()
    {
        if (!isPossibleBuy)
        {
            Global.SHOW_MESSAGE_2(VynStringTable.Get(10829), Color.White);                           // too little money
            return;
        }
        var slot = Get_InventoryEmptySlotIndex(itemIndex, itemAmount);
        // A slot number at or beyond the size of the character's bag counts as no slot.
        if (slot == -1 || slot >= CurrentAvatar.mInventoryInfoSize) Global.SHOW_MESSAGE_1(10830);    // the bag is full
        else S02_NETWORK_OBJECT.Instance.T_MARKET_BUY(marketInfoIndex, slot);
    }

    public void OnClickClose() => Object.Hide();
}
