using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Three shops behind one door: for silver, for gold and real money, and for what is sold during an event. The first is a page of this
/// window; the others are panels of their own, made when the player first enters them.
/// </summary>
public sealed partial class UIShop : UIObj
{
    const int Click = 3;

    /// <summary>The page with the doors, and the one that sells for silver.</summary>
    public SceneObject? Obj_ShopTitle, Obj_SilverShop;

    public UIShopSilverBuyPopup? BuyInfo;
    public UIShop_SellInfo? uiShopSellInfo;
    public UIShop_BuyInfo? UIBuyInfo;
    public UIEquipmentInfo_new? EquipInfo;
    public UIInven_Calculater? CalculaterInfo;

    /// <summary>The sprite of the shop's name, in brushwork.</summary>
    public Sprite? localSprite;

    /// <summary>The objects that guests do not see, and those that look pale to them.</summary>
    public SceneObject?[] guestObj = [];

    public Widget?[] guestAlphaSpr = [];

    UIShop_Gold? gold_shop;
    UIShop_Event? event_shop;

    /// <summary>Whether gold and event shop are closed for everybody.</summary>
    static bool IsGoldShopClosed => Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_21) && !S16_APP_CONFIG.Check_APP_INSPECTION();

    public override void Initialize(int depth)
    {
        const int korean = 23;
        SelectItemSubData ??= silverItemSubData;
        SelectItemSubData?.Initialize();
        uiShopSellInfo?.Initialize();
        UIBuyInfo?.Init(this);
        EquipInfo?.Initialize();
        CalculaterInfo?.Initialize();
        Mark(SelectMenuTabSpr, -1);
        NameMenus();
        setactivate(false);
        base.Initialize(depth);
        localSprite?.Atlas = Tables.GetTextAtlas(korean);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_SHOP_SILVERINFO_SUCCESS, Server_SilverInfo);
        Listen(BCMsgID.SERVER_R_SHOP_GOLDINFO_SUCCESS, Server_GoldInfo);
    }

    public override void ActivateUI()
    {
        Preferences.Set(SHOPNEW_PLAYERPREFS_NAME, 1);
        ShowPage(Obj_ShopTitle);
        setactivate(true);
        SelectItemSubData?.Reset();
        silverShopItemLists.Clear();
        BuyInfo?.Init();
        Ask(Network.T_DEMAND_SHOP_SILVER_INFO);
        currShopActiveType = SilverGoods;
        Refresh_Guest();
    }

    public override void DeActivateUI()
    {
        question = null;
        setactivate(false);
        base.DeActivateUI();
    }

    /// <summary>Shows what guests can buy: things for silver alone.</summary>
    void Refresh_Guest()
    {
        var isOpen = !IsGoldShopClosed && !Global.mGuest;
        foreach (var widget in guestAlphaSpr) widget?.Alpha = isOpen ? 1 : 0.5f;
        foreach (var part in guestObj) part?.IsActive = isOpen;
    }

    // ---- pages ----

    void ShowPage(SceneObject? page)
    {
        foreach (var other in (ReadOnlySpan<SceneObject?>)[Obj_ShopTitle, Obj_SilverShop, gold_shop?.Object, event_shop?.Object])
            other?.IsActive = other == page;
    }

    public void OnClickBackButton() => ShowPage(Obj_ShopTitle);

    public void OnClickSilverShop()
    {
        ShowPage(Obj_SilverShop);
        SelectItemSubData = silverItemSubData;
        SelectItemSubData?.Initialize();
        ShowFirstMenu();
    }

    public void OnClickGoldShop()
    {
        if (IsRefused()) return;
        if (gold_shop is null)
        {
            gold_shop = LoadPanel<UIShop_Gold>("ui_gold_shop");
            gold_shop?.Init(this);
        }
        ShowPage(gold_shop?.Object ?? Obj_ShopTitle);
        gold_shop?.ActivateUI();
    }

    /// <summary>Opens the shop of the event. Its list is asked for and comes later; the panel shows it then.</summary>
    public void OnClickEventShop()
    {
        if (IsRefused()) return;
        Network.T_DEMAND_SHOP_GOLD_INFO();
        if (ListEventShopItem.Count == 0) Global.SHOW_MESSAGE_1(12168);          // nothing is sold now
        if (event_shop is null)
        {
            event_shop = LoadPanel<UIShop_Event>("ui_event_shop");
            event_shop?.Init(this);
        }
        ShowPage(event_shop?.Object ?? Obj_ShopTitle);
        event_shop?.ActivateUI();
    }

    static bool IsRefused()
    {
        if (IsGoldShopClosed) Global.SHOW_MESSAGE_1(12092);                      // closed for now
        else if (Global.mGuest) Global.SHOW_MESSAGE_1(12006);                    // link your account first
        else return false;
        return true;
    }

    T? LoadPanel<T>(string layout) where T : Component
    {
        if (AssetLoad.CreateUIPrefabLoad(layout) is not { } root) return null;
        VynGlue.AttachChild(root, Object);
        return root.Get<T>();
    }

    /// <summary>Opens the shop for gold again, after something was bought for real money.</summary>
    public void RefreshPAYItemState() => OnClickGoldShop();

    public void OnClickProbabilityInfo() => WebPage.Open(S00_APP_DEF.Settings.ChancesPage);

    /// <summary>Opens the window anew.</summary>
    public void UpdataShopLists()
    {
        ActivateUI();
        Reset();
    }

    public void Reset() => uiShopSellInfo?.SetAcivateBoxColliderEnable(true);
}
