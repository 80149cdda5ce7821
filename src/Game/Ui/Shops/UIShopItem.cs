/*
 * Fills one row of a shop from a ShopItem_Info record and reports clicks on it. SetShopItem is the
 * way in: it stores the row's indices first, because the later steps look up the icon's atlas, the
 * last day and the event's gift by them, then writes price, goods, discount and time limit in
 * turn. UIShopScrollView_New reuses its rows, so a call must also undo what the previous goods
 * left behind. A click broadcasts the stored values and leaves the buying to whoever listens.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Something that is sold for gold, for real money or during an event: its price, how many are left, and whether it can be bought now.
/// </summary>
public sealed partial class UIShopItem : Component
{
    public Label? Lb_ItemName, Lb_ItemType, Lb_ItemPrice, Lb_PayCostType, Lb_DiscountRate;
    public Sprite? Sp_ItemIcon, Sp_CostIcon, Sp_Grade, Sp_Smoke;
    public SceneObject? Obj_Discount, Obj_New, _eventGoldRoot;

    /// <summary>Texts that say until when the thing is sold.</summary>
    public Label? Lb_BuyLimitTime, Lb_BuyLimit;

    public Sprite? Sp_BuyLimitIcon;

    /// <summary>The object that shows what comes with the thing.</summary>
    public SceneObject? EventObj;

    public Sprite? EventGoldSubObj;
    public Label? EventGoldSubLabel;

    /// <summary>
    /// Set by SetShopItem and kept when the row is hidden, since a null info returns before they
    /// are written. mIndex is the key into the gold shop's table and the event's list, while
    /// itemIndex only finds the atlas.
    /// </summary>
    int mIndex = -1, itemIndex = -1, itemAmount = -1;

    /// <param name="atlas">Does not matter: the thing's own is taken.</param>
    public void SetShopItem(UIShopScrollView_New.ShopItem_Info? info, Atlas? atlas)
    {
        // A null info is how the list hides a surplus row: with five rows made and three goods to
        // show, the last two receive null.
        Object.IsActive = info is not null;
        if (info is null) return;
        (mIndex, itemIndex, itemAmount) = (info.ShopIndex, info.ItemIndex, info.ItemDuplication);
        _eventGoldRoot?.IsActive = info is { ShopType: 0, PointType: RealMoney, NewSymbol: 2 };
        ShowPrice(info);
        // Rows of the silver shop keep their name, type text and icon; only the other two shops
        // have them written here.
        if (info.ShopClassType != SHOP_CLASS_TYPE.SILVER_SHOP) ShowGoods(info);
        if (info.ShopClassType == SHOP_CLASS_TYPE.GOLD_SHOP)
        {
            Obj_Discount?.IsActive = info.DiscountRate > 0;
            SET_LABEL_FIXCOLOR(Lb_DiscountRate, $"{info.DiscountRate}%");
            Obj_New?.IsActive = info.NewSymbol == 1;
        }
        ShowLastDay(info.ShopType);
        ShowWhetherItIsSold(info);
        if (EventGoldSubObj.Exists()) SetExtraItemEventInfo();
    }

    public void Onclick_ShopItem() =>
        BroadCastMessenger<int, int, bool>.Broadcast(BCMsgID.UI_GOLD_SHOP_CLICK_ITEM, mIndex, itemAmount, isImpossibleBuy);

    void ShowPrice(UIShopScrollView_New.ShopItem_Info info)
    {
        // The discount goes into the amount first, and only the result is turned into text, so the
        // label shows what is left to pay.
        var price = GetDisCountGoldShopItemPrice(info.ShopType, info.Money, info.PointType, info.DiscountRate);
        SET_LABEL_FIXCOLOR(Lb_ItemPrice, GetDisCountGoldShopItemPriceName(info.ShopType, price, info.CostType));
        var isRealMoney = info.CostType == SHOP_ITEM_TYPE.PAY_ITEM;
        // The currency's name and the coin icon exclude each other. Both are switched on every
        // fill, because a reused row may have shown the other kind before.
        SET_ACTIVE_GAMEOBJECT(isRealMoney, Lb_PayCostType);
        SET_ACTIVE_GAMEOBJECT(!isRealMoney, Sp_CostIcon);
        if (isRealMoney) SET_LABEL_FIXCOLOR(Lb_PayCostType, VynStringTable.Get(GetCostType()));
        else Sp_CostIcon?.SpriteName = info.CostType == SHOP_ITEM_TYPE.GOLD_ITEM ? GoldCoin : SilverCoin;
    }

    void ShowGoods(UIShopScrollView_New.ShopItem_Info info)
    {
        SET_LABEL_FIXCOLOR(Lb_ItemName, S03_DATA_OBJECT.Named(info.ItemName));
        SET_LABEL_FIXCOLOR(Lb_ItemType, "");
        // A layout may lack the icon. Atlas and sprite name are set as a pair, as a sprite name
        // means something only within its atlas.
        if (!Sp_ItemIcon.Exists()) return;
        (Sp_ItemIcon.Atlas, Sp_ItemIcon.SpriteName) = (Tables.GetItemAtlas(itemIndex), info.Sprite2D);
    }

    /// <summary>Shows the ribbon of what is sold for a while only.</summary>
    void ShowLastDay(int shopType)
    {
        const int limited = 3;
        // This label decides for the whole ribbon: without it the second text and the icon are not
        // touched either.
        if (!Lb_BuyLimitTime.Exists()) return;
        var day = Tables.GET_GOLD_SHOP_DATA(mIndex).mBuyLimitTime;
        SET_ACTIVE_GAMEOBJECT(shopType == limited, Lb_BuyLimitTime);
        // The day is one decimal number, split by division: 12340506 gives 1234, then 123405 % 100
        // = 5, then 6. Anything below 1 means no last day, which empties this label and picks the
        // other text and ribbon below.
        SET_LABEL_FIXCOLOR(Lb_BuyLimitTime, day < 1 ? "" : VynStringTable.Get(11146, day / 10_000, day / 100 % 100, day % 100));
        SET_LABEL_FIXCOLOR(Lb_BuyLimit, VynStringTable.Get(day < 1 ? 12031 : 12066));
        if (!Sp_BuyLimitIcon.Exists()) return;
        Sp_BuyLimitIcon.Atlas = AssetLoad.GetAtlasPrefab(day < 1 ? "Norn_UI2_Atlas" : "Norn_UI3_Atlas");
        Sp_BuyLimitIcon.SpriteName = day < 1 ? "UI_IMG_LIMITED_RIBBON" : "UI_IMG_LIMITED_RIBBON_BLUE";
    }

    /// <summary>Shows what some goods bring besides while an event lasts.</summary>
    public void SetExtraItemEventInfo()
    {
        var gifts = Tables.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_230);
        // mScales and mOptions run side by side: the place of this row's shop index in the first
        // is the place of its amount in the second. With mScales 7, 9 and mOptions 10, 20, index 9
        // gives place 1 and the label "+ 20". An inactive event counts as not found.
        var place = gifts.mActive ? gifts.mScales.IndexOf(mIndex) : -1;
        // Checked against mOptions too, since that list may be shorter than mScales and is indexed
        // below.
        var isGiven = place >= 0 && place < gifts.mOptions.Count;
        EventObj?.IsActive = isGiven;
        if (!isGiven || !int.TryParse(gifts.mDetailType, out var gift)) return;
        if (EventGoldSubObj.Exists()) (EventGoldSubObj.Atlas, EventGoldSubObj.SpriteName) = (Tables.GetItemAtlas(gift), GET_ITEM_2DSPR_NAME(gift));
        SET_LABEL_FIXCOLOR(EventGoldSubLabel, $"+ {gifts.mOptions[place]}");
    }
}
