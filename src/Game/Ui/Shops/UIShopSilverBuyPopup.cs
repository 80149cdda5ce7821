using System.Globalization;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Buys a thing for silver: all about it, how many, and what they cost together. It can do so for the shop of a castle, too.</summary>
public sealed class UIShopSilverBuyPopup : Component
{
    const int Click = 3, SilverShop = 1, CastleShop = 5;
    const int InShop = 9;                        // how the details show a thing

    public UIEquipmentInfo_new? equip;
    public Label? LbBuyAmount, LbBuySilverMoney, LbBuyTotalSilverMoney;
    public Sprite? SpGradeBg, SpSmoke;
    public Slider? SliderAmount;
    public SceneObject? ObjLackMoney, ObjNoLackMoney, ObjAmountGuage;

    int itemIndex, itemPrice, maxAmount, buyItemAmount, castleShopItemIndex;
    SHOP_CASTLE_DATA mShopItem;
    bool isSliderMoving;

    public void Init() => equip?.Initialize();

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_SHOP_ITEM_BUY_SUCCESS, buySuccess);

    public void ActivatePopup(int itemIdx) => Open(itemIdx, Tables.GET_BUY_COST_WITH_ITEM_DATA(itemIdx), LIMIT_ITEM_MAX_DUPLICATION_AMOUNT);

    /// <summary>Opens the popup for an entry of the shop in a castle.</summary>
    public void ActivatePopup(int index, SHOP_CASTLE_DATA shopItem)
    {
        (mShopItem, castleShopItemIndex) = (shopItem, shopItem.mIndex);
        Open(shopItem.mItemIndex, shopItem.mBuyCost, LeftInPeriod(shopItem));
    }

    static int LeftInPeriod(in SHOP_CASTLE_DATA entry)
    {
        if (entry.mBuyDateCount == 0) return LIMIT_ITEM_MAX_DUPLICATION_AMOUNT;
        return Math.Max(0, entry.mBuyDateCount - (PurchasesOf(entry.mIndex)?.Count ?? 0));
    }

    void Open(int item, int price, int most)
    {
        Object.Show();
        (itemIndex, itemPrice) = (item, price);
        equip?.SetShopItemData(true, item, Tables.GetItemAtlas(item), 0, InShop, -1, null);
        SpGradeBg?.Color = GetShopItemGradeColor_New(item, SpSmoke);

        var silver = CurrentAvatar.mInventorySilverMoney;
        var affordable = price > 0 ? silver / price : LIMIT_ITEM_MAX_DUPLICATION_AMOUNT;
        maxAmount = Math.Min(affordable, isDuplication(item) ? Math.Min(most, LIMIT_ITEM_MAX_DUPLICATION_AMOUNT) : 1);
        SET_ACTIVE_GAMEOBJECT(affordable < 1, ObjLackMoney);
        SET_ACTIVE_GAMEOBJECT(affordable >= 1, ObjNoLackMoney);
        SET_ACTIVE_GAMEOBJECT(isDuplication(item), ObjAmountGuage);
        SET_LABEL_FIXCOLOR(LbBuySilverMoney, Format.Text("{0:n0}", price));
        Choose(Math.Min(1, maxAmount));
        MoveSlider();
    }

    void Choose(int amount)
    {
        buyItemAmount = amount;
        SET_LABEL_FIXCOLOR(LbBuyAmount, amount.ToString(CultureInfo.InvariantCulture));
        SET_LABEL_FIXCOLOR(LbBuyTotalSilverMoney, Format.Text("{0:n0}", (long)itemPrice * amount));
    }

    /// <summary>Moves the slider to the amount. Only the player's hand chooses by it: 13 of 22 comes back as a little less than 13.</summary>
    void MoveSlider()
    {
        isSliderMoving = true;
        SliderAmount?.Value = maxAmount > 0 ? (float)buyItemAmount / maxAmount : 0;
        isSliderMoving = false;
    }

    public void ValueChange_ProgressAmount()
    {
        if (isSliderMoving || SliderAmount is null) return;
        var amount = (int)(SliderAmount.Value * maxAmount);
        Choose(Math.Clamp(amount, Math.Min(1, maxAmount), maxAmount));
        if (amount < 1) MoveSlider();                                    // nobody buys none
    }

    public void Onclick_MaxButton()
    {
        Choose(maxAmount);
        MoveSlider();
    }

    /// <summary>Enters the amount by its digits.</summary>
    public void Onclick_AmountKeys() => UIController.Screen<UIShop>()?.uiShopSellInfo?.EnterAmount(itemIndex);

    public void Onclick_BuyButton()
    {
        if (buyItemAmount < 1) return;
        if (Get_InventoryEmptySlotIndex(itemIndex, buyItemAmount) is not (>= 0 and var slot)) Global.SHOW_MESSAGE_1(10301);      // the bag is full
        else Buy(SilverShop, itemIndex, buyItemAmount, slot);
    }

    /// <summary>Buys in a castle's shop, where an entry is bought once, however many it holds.</summary>
    public void Onclick_BuyCastleItem()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        var count = Tables.GET_SHOP_CASTLE_DATA(castleShopItemIndex).mBuyCount * buyItemAmount;
        if (Get_InventoryEmptySlotIndex(itemIndex, count) is not (>= 0 and var slot)) Global.SHOW_MESSAGE_1(10301);              // the bag is full
        else if (MayWear(mShopItem.mShopType)) Buy(CastleShop, mShopItem.mIndex, 1, slot);
    }

    static void Buy(int shop, int goods, int count, int slot)
    {
        if (!S02_NETWORK_OBJECT.Instance.T_SHOP_TO_INVENTORY(shop, goods, count, slot)) Global.Refuse(10807);                    // one moment
    }

    static bool MayWear(int shopType)
    {
        if (!IsCastleShopClothes(shopType)) return true;
        var isForMaster = IsCastleShopClothesMaster(shopType, CurrentAvatar.mTribe[0]);
        if (IsBlockClothes(ref CurrentAvatar)) Global.SHOW_MESSAGE_1(11142);                                         // it has one
        else if (Check_IsGuildMaster(CurrentAvatar.mAvatarName) && !isForMaster) Global.SHOW_MESSAGE_1(11143);       // the master's is another
        else if (!Check_IsGuildMaster(CurrentAvatar.mAvatarName) && isForMaster) Global.SHOW_MESSAGE_1(11144);       // that is the master's
        else return true;
        return false;
    }

    void buySuccess(int result, int itemIdx)
    {
        Global.SHOW_MESSAGE_1(result == 0 ? 10339 : 10340);
        if (result == 0) Onclick_ClosePopup();
    }

    public void Onclick_ClosePopup() => Object.Hide();
}
