using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Shows one thing that is sold for gold, for real money or in a castle, and buys it.</summary>
public sealed class UIShopGoldBuyPopup : Component
{
    public enum eMode { Shop, CastleShop }

    const int GoldShop = 2, CastleShop = 5;      // as the server numbers the shops
    const int PaidWithGold = 1, PaidWithSilver = 2;

    public Sprite? Sp_ItemIcon, Sp_CostTypeIcon;
    public Label? Lb_ItemName, Lb_Price, Lb_CostTypeIcon, Lb_Description;
    public SceneObject? Obj_ShopItem;
    public UIMCBuillingPopup? mycardBuillingSelectPopup;

    SHOP_GOLD_FACTOR shopfactor;
    SHOP_CASTLE_DATA mShopItem;
    eMode mode;

    /// <summary>A purchase that could not be sent yet, because the server still answers another question.</summary>
    Func<bool>? purchase;

    public void Init() { }

    /// <param name="type">A number of <see cref="SHOP_CLASS_TYPE"/>.</param>
    public void OpenBuyPopup(SHOP_GOLD_FACTOR shopItem, int type)
    {
        shopItem.mGoldMoney = GetDisCountGoldShopItemPrice(shopItem);
        (mode, shopfactor) = (eMode.Shop, shopItem);
        Open();
        var isRealMoney = shopItem.mPointType == RealMoney;
        if ((SHOP_CLASS_TYPE)type is SHOP_CLASS_TYPE.GOLD_SHOP or SHOP_CLASS_TYPE.EVENT_SHOP)
            Show(shopItem.mItemIndex, shopItem.m2DDataNumber, shopItem.mName, Tables.GET_GOLD_SHOP_DATA(shopItem.mShopIndex).mDescription,
                GetDisCountGoldShopItemPriceName(shopItem.mShopType, shopItem.mGoldMoney, isRealMoney ? RealMoney : 0));
        SET_LABEL_FIXCOLOR(Lb_CostTypeIcon, VynStringTable.Get(GetCostType()));
        ShowCurrency(isRealMoney ? null : GoldCoin);
    }

    /// <summary>Opens the popup for an entry of the shop in a castle.</summary>
    public void ActivatePopup(int index, SHOP_CASTLE_DATA shopItem, Atlas? atlas)
    {
        (mode, mShopItem) = (eMode.CastleShop, shopItem);
        Open();
        Show(shopItem.mItemIndex, shopItem.m2DDataNumber, shopItem.mName, shopItem.mRef, Format.Text("{0:n0}", shopItem.mBuyCost));
        ShowCurrency(shopItem.mPointType == PaidWithSilver ? SilverCoin : GoldCoin);
    }

    void Open()
    {
        purchase = null;
        Object.Show();
    }

    /// <summary>Closes the popup: whoever leaves the window thinks better of it, and finds the goods when he comes back.</summary>
    protected override void Disabled() => Onclick_Close();

    void Show(int item, int icon, string name, string description, string price)
    {
        ItemLook.ShowIcon(Sp_ItemIcon, Tables.GetItemAtlas(item), icon);
        SET_LABEL_FIXCOLOR(Lb_ItemName, S03_DATA_OBJECT.Named(name));
        SET_LABEL_FIXCOLOR(Lb_Description, S03_DATA_OBJECT.Named(description));
        SET_LABEL_FIXCOLOR(Lb_Price, price);
    }

    /// <param name="coin">None for real money, which has a word instead.</param>
    void ShowCurrency(string? coin)
    {
        SET_ACTIVE_GAMEOBJECT(coin is null, Lb_CostTypeIcon);
        SET_ACTIVE_GAMEOBJECT(coin is not null, Sp_CostTypeIcon);
        if (coin is not null) Sp_CostTypeIcon?.SpriteName = coin;
    }

    // ---- buying ----

    public void Onclick_Buy()
    {
        ref readonly var goods = ref shopfactor;
        if (goods.mPointType == RealMoney) BuyForRealMoney(goods);
        else if (!CurrentAvatar.Check_EnoughGold(goods.mGoldMoney)) AskGoldBuyPopup();
        else if (FindSlot(goods.mItemIndex, goods.mItemDuplication) is not { } slot) Refuse(10830);                  // no room
        else if (goods is { mShopType: 3 or 4, mRemainNum: < 1 }) Refuse(11140);                                     // sold out
        else Send(GoldShop, goods.mShopIndex, 0, slot);
    }

    /// <summary>Buys for real money. Gold and tickets need no room.</summary>
    void BuyForRealMoney(SHOP_GOLD_FACTOR goods)
    {
        if (goods.mShopType is not (0 or 8) && FindSlot(goods.mItemIndex, goods.mItemDuplication) is null) Refuse(10830);
        else
        {
            Onclick_Close();
            IAPManager.Instance.BuyIAPItem(goods);
        }
    }

    public void Onclick_BuyCastleItem()
    {
        ref readonly var goods = ref mShopItem;
        if (mode != eMode.CastleShop && goods.mBuyDateCount < 1) Refuse(11140);
        else if (goods.mPointType == PaidWithGold && !CurrentAvatar.Check_EnoughGold(goods.mBuyCost)) AskGoldBuyPopup();
        else if (goods.mPointType == PaidWithSilver && !Check_HaveSilverCoin(goods.mBuyCost)) Refuse(11141);         // too little silver
        else if (FindSlot(goods.mItemIndex, goods.mBuyCount) is not { } slot) Refuse(10830);
        else if (IsCastleShopClothes(goods.mShopType) && IsBlockClothes(ref CurrentAvatar)) Refuse(11142);           // has one
        else Send(CastleShop, goods.mIndex, 1, slot);
    }

    static int? FindSlot(int item, int count) =>
        Get_InventoryEmptySlotIndex(item, count) is >= 0 and var slot && slot < CurrentAvatar.mInventoryInfoSize ? slot : null;

    void Refuse([TextId] int reason)
    {
        Onclick_Close();
        Global.SHOW_MESSAGE_1(reason);
    }

    /// <summary>
    /// Sends a purchase, and closes the popup when the request is out. An event's goods are counted all the time, so it may have to wait for a
    /// moment.
    /// </summary>
    void Send(int shop, int goods, int count, int slot)
    {
        purchase = () => Network.T_SHOP_TO_INVENTORY(shop, goods, count, slot);
        Step();
    }

    protected override void Step()
    {
        if (purchase?.Invoke() == true) Onclick_Close();
    }

    public void Onclick_Close()
    {
        purchase = null;
        Object.Hide();
    }

    public void AskGoldBuyPopup()
    {
        Onclick_Close();
        UIController.Instance?.SetActive_ConfirmPopup("", VynStringTable.Get(12111), "", onClikc_AskConfirm, onClick_AskCancel);
    }

    public void onClikc_AskConfirm()
    {
        UIController.ShownScreen<UIShop>()?.OnClickGoldShop();
        UIController.Instance?.ClearPopup();
    }

    public void onClick_AskCancel() => UIController.Instance?.ClearPopup();
}
