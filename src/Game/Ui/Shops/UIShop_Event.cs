/*
 * Runs the shop page for goods in limited supply: it lists them, opens the buy popup for a clicked
 * one and reacts to the server's answer to a purchase. Goods come from ownerPage, so until Init
 * has set it the page lists nothing and ignores clicks. While the page is enabled a timer sends
 * requests through RemandItemList, and RefreshEventShopItem carries the owner's current list into
 * the scroll view.
 */
namespace Vantor.Game;

/// <summary>The page of goods of which there is a limited number for everybody together. So what is left is asked for again and again.</summary>
public sealed class UIShop_Event : Component
{
    const float SecondsBetweenQuestions = 3;

    public UIShopScrollView_New? EventList;
    public UIShopGoldBuyPopup? BuyPopup;

    UIShop? ownerPage;

    public void Init(UIShop owner)
    {
        ownerPage = owner;
        EventList?.Initialize();
        BuyPopup?.Init();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_GOLD_SHOP_CLICK_ITEM, OnClick_ShopItem);
        Listen(BCMsgID.SERVER_R_SHOP_ITEM_BUY_SUCCESS, OnServer_Buy_Result);
        // The first request goes out three seconds after enabling, not at once; Disabled cancels
        // the repetition.
        CallAfter(SecondsBetweenQuestions, RemandItemList, every: SecondsBetweenQuestions);
    }

    protected override void Disabled() => CancelCalls();

    public void ActivateUI()
    {
        Object.Show();
        BuyPopup?.Onclick_Close();
        EventList?.Add_ListShopItemInfo_Event(ownerPage?.ListEventShopItem ?? []);
    }

    /// <summary>Shows the list to whoever came in before it did.</summary>
    public void RefreshEventShopItem()
    {
        if (EventList is null || ownerPage is null) return;
        // An empty view gets whole rows, while a filled one just takes over the new remaining
        // counts.
        if (EventList.OnGetItemCount() == 0) EventList.Add_ListShopItemInfo_Event(ownerPage.ListEventShopItem);
        else EventList.Reset_Event_RemainCount(ownerPage.ListEventShopItem);
        EventList.Reset();
    }

    public void RemandItemList() => S02_NETWORK_OBJECT.Instance.T_DEMAND_SHOP_GOLD_INFO();

    public void OnClick_BackButton() => ownerPage?.OnClickBackButton();
    public void Onclick_SilverShop() => ownerPage?.OnClickSilverShop();
    public void Onclick_GoldShop() => ownerPage?.OnClickGoldShop();

    public void OnClick_ShopItem(int shopTableIndex, int amount, bool isImpossibleBuy)
    {
        if (isImpossibleBuy || ownerPage is null) return;
        // Index and amount must both match. Without a match Find returns a default entry, whose
        // mShopIndex is 0, and the next check drops the click.
        var goods = ownerPage.ListEventShopItem.Find(entry => entry.mShopIndex == shopTableIndex && entry.mItemDuplication == amount);
        if (goods.mShopIndex == 0) return;
        if (goods.mRemainNum < 1) Global.SHOW_MESSAGE_1(11133);                  // sold out
        else BuyPopup?.OpenBuyPopup(goods, (int)SHOP_CLASS_TYPE.EVENT_SHOP);
    }

    public void OnServer_Buy_Result(int result, int itemIndex)
    {
        const int bought = 0, soldOut = 2;
        if (result == soldOut)
        {
            Global.SHOW_MESSAGE_1(11134);                                        // somebody was faster
            BuyPopup?.Onclick_Close();
        }
        if (result != bought) return;
        // Counts the purchase off on the spot, before the next periodic request is answered.
        EventList?.MinusEventItemCount(itemIndex);
        EventList?.Reset();
    }
}
