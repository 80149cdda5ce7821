/*
 * Runs the gold shop page: tabs choose which part of the owner's goods is listed, a click on a row
 * opens the buy popup, and a successful purchase refreshes the lists. A tab press goes through
 * OnSelect_Tab, which stores selectTabType, closes the popup and lights the tab's mark, and then
 * through List, which fills a scroll view by that stored type. The goods stay with ownerPage, so
 * Init has to run before the page can list or sell anything.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Sells gold for real money, and for gold what helps and what adorns.</summary>
public sealed class UIShop_Gold : Component
{
    /// <summary>The tabs, by the types of what they list.</summary>
    public enum GOLD_TAB_TYPE
    {
        PAY_TYPE = 0, PACKAGE_TYPE = 1, RANDOMBOX_TYPE = 2, JEONGPACOSTUME_TYPE = 5, SAPACOSTUME_TYPE = 6, MAGYOCOSTUME_TYPE = 7,
        TICKET_TYPE = 8, GUILD_SIEGE_TYPE = 10,
    }

    /// <summary>
    /// Positions in Arr_ObjTabSelect, not tab types; OnSelect_Tab translates between the two.
    /// </summary>
    const int CostumeMark = 3, SiegeMark = 4;

    /// <summary>The object with the usual list, and that with the one for costumes.</summary>
    public SceneObject? Obj_ListBig, Obj_ListSmall;

    /// <summary>
    /// Costumes go to the big view, and the tabs that pass through Open go to the small one.
    /// </summary>
    public UIShopScrollView_New? Scrollview_Big, Scrollview_Small;

    /// <summary>The marks of the chosen tab: money, packages, tickets, costumes, sieges.</summary>
    public List<SceneObject?> Arr_ObjTabSelect = [];

    public SceneObject? costumeBtn;
    public SceneObject?[] costumeSaleBanner = [];
    public UIShopGoldBuyPopup? BuyPopup;

    UIShop? ownerPage;
    /// <summary>
    /// Written by OnSelect_Tab and read by List, so it has to be set before a list is filled.
    /// </summary>
    GOLD_TAB_TYPE selectTabType;

    public GOLD_TAB_TYPE GoldTabType => selectTabType;

    public void Init(UIShop owner)
    {
        ownerPage = owner;
        Scrollview_Big?.Initialize();
        Scrollview_Small?.Initialize();
        BuyPopup?.Init();
        // ElementAtOrDefault lets the page work with fewer marks than SiegeMark needs. Hiding the
        // parent of the mark takes away more than the mark, which OnSelect_Tab could otherwise
        // switch on again.
        if (!Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_304)) Arr_ObjTabSelect.ElementAtOrDefault(SiegeMark)?.Parent?.Hide();
        costumeBtn?.IsActive = Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_309);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_GOLD_SHOP_CLICK_ITEM, OnClick_ShopItem);
        Listen(BCMsgID.SERVER_R_SHOP_GOLD_ITEM_BUY_SUCCESS, Server_BuySuccess);
        Listen(BCMsgID.SERVER_R_SHOP_DAYGOLD_BUY_SUCCESS, Server_BuySuccess);
        Listen(BCMsgID.SERVER_R_SHOP_DAYGOLD_7_BUY_SUCCESS, Server_BuySuccess);
    }

    public void ActivateUI()
    {
        Object.Show();
        refresh_SaleBanner();
        Onclick_Tab_Pay();
    }

    public void DeactivateUI() { }

    /// <summary>Shows the banner of a sale. Any people's costume that has become cheaper is worth a look.</summary>
    public void refresh_SaleBanner()
    {
        var isOnSale = false;
        // One discounted costume of any of the three types is enough: type 6 with a rate of 10
        // turns the banners on, while type 8 with the same rate does not.
        foreach (ref readonly var entry in Tables.mGOLDSHOP_DATA.Rows) isOnSale |= entry is { mShopType: >= 5 and <= 7, mDiscountRate: >= 1 };
        foreach (var banner in costumeSaleBanner) banner?.IsActive = isOnSale;
    }

    public void Onclick_Tab_Pay() => Open(GOLD_TAB_TYPE.PAY_TYPE);
    public void Onclick_Tab_Package() => Open(GOLD_TAB_TYPE.PACKAGE_TYPE);
    public void OnClick_Tab_Ticket() => Open(GOLD_TAB_TYPE.TICKET_TYPE);
    public void Onclick_Tab_SiegeItem() => Open(GOLD_TAB_TYPE.GUILD_SIEGE_TYPE);

    public void Onclick_Tab_RandomBox() { }

    public void Onclick_Tab_Costume()
    {
        // The costume tab follows the character's tribe, since the three costume types are
        // numbered in a row: tribe 2 gives 5 + 2 - 1 = 6, SAPACOSTUME_TYPE.
        if (CurrentAvatar.mTribe[0] is >= 1 and <= 3 and var tribe) OnSelect_Tab((int)GOLD_TAB_TYPE.JEONGPACOSTUME_TYPE + tribe - 1);
        List(Scrollview_Big, isBig: true);
    }

    void Open(GOLD_TAB_TYPE tab)
    {
        // Must come before List, which would otherwise fill the view with the goods of the
        // previous tab.
        OnSelect_Tab((int)tab);
        List(Scrollview_Small, isBig: false);
    }

    void List(UIShopScrollView_New? list, bool isBig)
    {
        Obj_ListBig?.IsActive = isBig;
        Obj_ListSmall?.IsActive = !isBig;
        // The whole list is handed over together with the tab type; without an owner the view gets
        // an empty one.
        list?.Add_ListShopItemInfo_Gold(ownerPage?.ListGoldShopItem ?? [], (int)selectTabType);
    }

    public void OnSelect_Tab(int type)
    {
        selectTabType = (GOLD_TAB_TYPE)type;
        BuyPopup?.Onclick_Close();                                                         // it is about a thing of another tab
        // Types have gaps but marks do not, so types 5 to 7 share mark 3, type 10 becomes 4 and
        // type 8 becomes 2. Pay and package, 0 and 1, already equal their positions. A new tab
        // type needs a case here unless its number is also its position.
        var mark = selectTabType switch
        {
            GOLD_TAB_TYPE.JEONGPACOSTUME_TYPE or GOLD_TAB_TYPE.SAPACOSTUME_TYPE or GOLD_TAB_TYPE.MAGYOCOSTUME_TYPE => CostumeMark,
            GOLD_TAB_TYPE.GUILD_SIEGE_TYPE => SiegeMark,
            GOLD_TAB_TYPE.TICKET_TYPE => 2,
            _ => type,
        };
        for (var i = 0; i < Arr_ObjTabSelect.Count; i++) Arr_ObjTabSelect[i]?.IsActive = i == mark;
    }

    public void OnClick_BackButton() => ownerPage?.OnClickBackButton();
    public void Onclick_SilverShop() => ownerPage?.OnClickSilverShop();
    public void Onclick_EventShop() => ownerPage?.OnClickEventShop();

    public void OnClick_ShopItem(int shopTableindex, int amount, bool isImpossibleBuy)
    {
        if (isImpossibleBuy || ownerPage is null) return;
        // A failed search yields a default entry with mShopIndex 0, so no popup opens for goods
        // that have left the list.
        var goods = ownerPage.ListGoldShopItem.Find(entry => entry.mShopIndex == shopTableindex && entry.mItemDuplication == amount);
        if (goods.mShopIndex != 0) BuyPopup?.OpenBuyPopup(goods, (int)SHOP_CLASS_TYPE.GOLD_SHOP);
    }

    /// <summary>
    /// Three different purchase messages end here, and none says which view is concerned, so both
    /// are reset.
    /// </summary>
    public void Server_BuySuccess()
    {
        Scrollview_Big?.Reset();
        Scrollview_Small?.Reset();
    }
}
