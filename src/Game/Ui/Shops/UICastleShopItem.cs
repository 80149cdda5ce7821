/*
 * Draws one row of the castle shop and passes its click on. SetData comes first: it keeps the
 * goods, decides whether the row is seen, and for a seen row with a shop type of at most 8 calls
 * UpdateUI. That fills marks, name, icon and price, and ends with what is left to buy or that the
 * dress is barred. A click broadcasts the kept goods, so the row needs no reference to the shop
 * that opens the popup.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Something that a castle's shop sells, and how often it can still be had. Dresses of other peoples are not seen.</summary>
public sealed class UICastleShopItem : Component
{
    const int PaidWithGold = 1, PaidWithSilver = 2;

    /// <summary>The cover of the row, and its marks.</summary>
    public SceneObject? Block, New, Discount, Obj_ImpossibleBuy;

    public Sprite? ItemIcon, Sp_CostIcon;
    public Label? ItemNameLabel, PriceLabel, BuyRemainTime, RemainCount, LimitTimeItem;

    int Index;
    SHOP_CASTLE_DATA mItemInfo;
    Atlas? uiAtlas;

    public void SetData(int index, SHOP_CASTLE_DATA itemInfo, Atlas? atlas)
    {
        const int lastDress = 8;
        (Index, mItemInfo, uiAtlas) = (index, itemInfo, atlas);
        // Each tribe has two shop types in a row: tribe 0 has 1 and 2, tribe 1 has 3 and 4, tribe
        // 3 has 7 and 8. Goods that are not clothes are seen by every tribe.
        var firstOfTribe = 2 * CurrentAvatar.mTribe[0] + 1;
        Object.IsActive = !IsCastleShopClothes(itemInfo.mShopType) || itemInfo.mShopType == firstOfTribe || itemInfo.mShopType == firstOfTribe + 1;
        if (Object.IsActive && itemInfo.mShopType <= lastDress) UpdateUI();
    }

    public void UpdateUI()
    {
        New?.IsActive = mItemInfo.mNewSymbol == 1;
        Discount?.IsActive = mItemInfo.mDiscountRate > 0;
        SET_ACTIVE_GAMEOBJECT(mItemInfo.mBuyDateType > 0, LimitTimeItem);
        // Any other point type leaves the coin sprite untouched.
        if (mItemInfo.mPointType is PaidWithGold or PaidWithSilver)
            Sp_CostIcon?.SpriteName = mItemInfo.mPointType == PaidWithSilver ? SilverCoin : GoldCoin;
        SET_LABEL_FIXCOLOR(ItemNameLabel, VynStringTable.Get(10341, S03_DATA_OBJECT.Named(mItemInfo.mName), mItemInfo.mBuyCount));
        if (ItemIcon.Exists()) (ItemIcon.Atlas, ItemIcon.SpriteName) = (uiAtlas, GET_ITEM_2DSPR_NAME(mItemInfo.m2DDataNumber));
        SET_LABEL_FIXCOLOR(PriceLabel, Format.Text("{0:n0}", mItemInfo.mBuyCost));
        ShowWhatIsLeft(PurchasesOf(mItemInfo.mIndex)?.Count);
    }

    /// <param name="bought">Null for what the character never bought.</param>
    void ShowWhatIsLeft(int? bought)
    {
        // Needs a purchase record, a dress and a character for whom IsBlockClothes holds. A record
        // with a count of 0 is enough, but no record at all never bars.
        var isBarred = bought is not null && IsCastleShopClothes(mItemInfo.mShopType) && IsBlockClothes(ref CurrentAvatar);
        Block?.IsActive = isBarred;
        // A limit of 0 hides the count, unless the row is barred and the label has to say so.
        SET_ACTIVE_GAMEOBJECT(isBarred || mItemInfo.mBuyDateCount != 0, RemainCount);
        // With a limit of 5 and 2 bought it shows 3; goods never bought count as 0 and show 5.
        SET_LABEL_FIXCOLOR(RemainCount, isBarred ? VynStringTable.Get(10342) : VynStringTable.Get(10343, mItemInfo.mBuyDateCount - (bought ?? 0)));
        SET_LABEL_FIXCOLOR(BuyRemainTime, isBarred ? VynStringTable.Get(100651) : "");
    }

    /// <summary>
    /// The false stands for isImpossibleBuy, and UICastleShop opens its popup only when that is
    /// false.
    /// </summary>
    public void OnClickShopItem_New() =>
        BroadCastMessenger<int, SHOP_CASTLE_DATA, bool, Atlas>.Broadcast(BCMsgID.UI_CASTLE_SHOP_CLICK_ITEM, Index, mItemInfo, false, uiAtlas!);
}
