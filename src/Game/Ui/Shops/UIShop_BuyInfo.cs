/*
 * Shows the grade, amount and total price of one thing, and whether silver and bag space allow
 * buying it. OpenBuyInfo checks both, lets SetBuyInfo write the details, and then switches the
 * blocks that depend on the checks. The chosen amount is stored by setCurrAmountLabel and enters
 * the total at the next SetBuyInfo. Init must supply the shop first, because sendTargetOnjInfo
 * passes the purchase on to that shop's uiShopSellInfo.
 */
using System.Globalization;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A short account of a thing that is sold, and why it cannot be bought.</summary>
public sealed class UIShop_BuyInfo : Component
{
    public SceneObject? Obj_Amount, Obj_NoLackMoney, Obj_LackMoney;
    public Label? Lb_ItemAmount, Lb_ItemTotalPrice, Lb_DisableComment;
    public Sprite? Sp_ItemGradeBg, Sp_ItemGradeSmoke;

    UIShop? ownerShop;
    /// <summary>
    /// currSelectShopItemIndex remembers the thing last described, to notice a change;
    /// currSelectItemIndex is the one opened or activated, and getCurrItemType reads it.
    /// </summary>
    int currSelectItemIndex = -1, currSelectedItemAmount, currSelectShopItemIndex = -1, itemPrice;

    static bool IsCounted(int item) => Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item) == 1;

    /// <summary>
    /// The first shop given stays; later calls change nothing.
    /// </summary>
    public void Init(UIShop shop) => ownerShop ??= shop;

    public void OpenBuyInfo(int _itemIndex)
    {
        // Measured against the price of a single piece; silver equal to the price is enough.
        var isTooDear = CurrentAvatar.mInventorySilverMoney < Tables.GET_BUY_COST_WITH_ITEM_DATA(_itemIndex);
        var hasRoom = Get_InventoryEmptySlotIndex(_itemIndex, 1) >= 0;
        // Must precede the lines below: for a new thing it sets currSelectItemIndex to -1, and it
        // shows Obj_Amount without regard to the silver.
        SetBuyInfo(_itemIndex);
        currSelectItemIndex = _itemIndex;
        SET_ACTIVE_GAMEOBJECT(!isTooDear && IsCounted(_itemIndex), Obj_Amount);
        SET_ACTIVE_GAMEOBJECT(!isTooDear && hasRoom, Obj_NoLackMoney);
        SET_ACTIVE_GAMEOBJECT(isTooDear || !hasRoom, Obj_LackMoney);
        // A full bag takes precedence: if silver is short as well, only the text about room
        // appears.
        if (!hasRoom) SET_LABEL_FIXCOLOR(Lb_DisableComment, VynStringTable.Get(11132));
        else if (isTooDear) SET_LABEL_FIXCOLOR(Lb_DisableComment, VynStringTable.Get(10829));
    }

    public void SetBuyInfo(int itemIndex)
    {
        if (itemIndex != currSelectShopItemIndex)
        {
            (currSelectItemIndex, currSelectShopItemIndex) = (-1, itemIndex);
            SET_LABEL_FIXCOLOR(Lb_ItemAmount, "0");
        }
        itemPrice = Tables.GET_BUY_COST_WITH_ITEM_DATA(itemIndex);
        Sp_ItemGradeBg?.Color = GetShopItemGradeColor_New(itemIndex, Sp_ItemGradeSmoke);
        SET_ACTIVE_GAMEOBJECT(IsCounted(itemIndex), Obj_Amount);
        // What is not counted is sold singly, so the amount is forced to 1 and the total equals
        // the price.
        if (IsCounted(itemIndex)) SET_LABEL_FIXCOLOR(Lb_ItemAmount, currSelectedItemAmount.ToString(CultureInfo.InvariantCulture));
        else currSelectedItemAmount = 1;
        // Widened before multiplying, as 2,000,000 times 2,000 is 4,000,000,000, more than an int
        // holds.
        SET_LABEL_FIXCOLOR(Lb_ItemTotalPrice, ((long)itemPrice * currSelectedItemAmount).ToString(CultureInfo.InvariantCulture));
    }

    public void SetActivate(int type, bool isActive, int itemIndex, int inventoryInfoIndex, int tradeSlotIndex)
    {
        currSelectItemIndex = itemIndex;
        Object.Show();
    }

    public void setCurrAmountLabel(int amount)
    {
        currSelectedItemAmount = amount;
        SET_LABEL_FIXCOLOR(Lb_ItemAmount, Format.Text("{0:n0}", amount));
    }

    /// <summary>Buys so many.</summary>
    public void sendTargetOnjInfo(int currActivateType, int currItemAmount, int currItemIndex, int currItemInvenslotIndex)
    {
        // Without a shop nothing is passed on, yet the window still closes.
        ownerShop?.uiShopSellInfo?.SetCurrSelectedItemAmounPrice(currItemIndex, currItemAmount, currItemInvenslotIndex, 0);
        OnclickClose();
    }

    public string setShopSelectItemNeedTribeLabel(int itemIndex) =>
        UIEquipmentInfo_new.GetTribeString(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(itemIndex));

    public int getCurrItemType() => Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(currSelectItemIndex);

    public string getItemName(int itemIndex) => Tables.GET_NAME_WITH_ITEM_DATA(itemIndex);

    /// <summary>
    /// Only hides the window; the selection and the amount survive until the next opening.
    /// </summary>
    public void OnclickClose() => Object.Hide();
}
