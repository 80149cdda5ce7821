/*
 * Shows price, amount and total for the item chosen in the silver shop and sends the purchase once
 * an amount is confirmed. SetActivateItemData chooses the item, OpenKeys opens the keypad for it,
 * and SetCurrSelectedItemAmounPrice takes the confirmed amount and passes it to onConfirm, which
 * checks the slot and sends the request. Two sets of fields must be kept apart: the current
 * choice, which Deselect clears, and the last confirmed purchase, which outlives it.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Beside the keypad: the chosen thing's price, how many of it, and what they cost together. Whoever confirms has bought.</summary>
public sealed class UIShop_SellInfo : Component
{
    const int Click = 3, SilverShop = 1, NoSlot = -1;

    public Label? EachItemPriceLbel, EachItemAmountLabel, TotalItemPriceLabel, ShopItemDescLabel;
    public Label? EachItemPriceValueLabel, EachItemAmountValueLabel, TotalItemPriceValueLabel;
    public SceneObject? InCreaseBtnObj, DeCreaseBtnObj;
    public BoxCollider? BtnCollider;

    /// <summary>
    /// The current choice; -1 means that nothing is chosen or no price is known.
    /// </summary>
    int buyItemAmount, eachItemPrice = -1, currSelectShopItemIndex = -1;
    /// <summary>
    /// The last confirmed purchase. Deselect leaves these as they are, and the labels and
    /// OnClickBuyItem_New read them afterwards.
    /// </summary>
    int currSelectItemIndex, currSelectItemAmount, currSelectItemNewInventorySlotIndex = NoSlot;

    static UIShop? Shop => UIController.Screen<UIShop>();

    static bool IsCounted(int item) => Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item) == 1;

    static int PriceOf(int item) => Tables.GET_BUY_COST_WITH_ITEM_DATA(item);

    public void Initialize()
    {
        SET_LABEL_FIXCOLOR(EachItemPriceLbel, VynStringTable.Get(100375));
        SET_LABEL_FIXCOLOR(EachItemAmountLabel, VynStringTable.Get(100376));
        SET_LABEL_FIXCOLOR(TotalItemPriceLabel, VynStringTable.Get(100377));
        SET_LABEL_FIXCOLOR(ShopItemDescLabel, VynStringTable.Get(100378));
        Deselect();
        Object.Hide();
    }

    /// <summary>
    /// Drops the choice but not the confirmed purchase, whose price and amount the call for the
    /// collider then writes into the labels.
    /// </summary>
    void Deselect()
    {
        Write(0, 0, 0);
        (buyItemAmount, eachItemPrice, currSelectShopItemIndex) = (0, -1, -1);
        setActivateBtnBoxCollider(true);
    }

    void Write(int price, int amount, long total)
    {
        SET_LABEL_FIXCOLOR(EachItemPriceValueLabel, Format.Text("{0:n0}", price));
        SET_LABEL_FIXCOLOR(EachItemAmountValueLabel, Format.Text("{0:n0}", amount));
        WriteTotal(total);
    }

    /// <summary>
    /// Takes a long because a product of price and amount can exceed an int: 1,000 pieces at
    /// 3,000,000 make 3,000,000,000. Callers therefore widen one factor before they multiply.
    /// </summary>
    void WriteTotal(long total) => SET_LABEL_FIXCOLOR(TotalItemPriceValueLabel, Format.Text("{0:n0}", total));

    public void SetAcivateBoxColliderEnable(bool isActivate) => setActivateBtnBoxCollider(isActivate);

    /// <summary>Shows what was confirmed last.</summary>
    void setActivateBtnBoxCollider(bool isActive)
    {
        // Switching the collider also rewrites the three value labels, so a caller that wants
        // other numbers there must write them afterwards.
        Write(PriceOf(currSelectItemIndex), currSelectItemAmount, (long)currSelectItemAmount * PriceOf(currSelectShopItemIndex));
        SET_ENABLE_BOXCOLLIDER(isActive, BtnCollider);
    }

    /// <summary>Chooses a thing and opens the keypad for it.</summary>
    public void EnterAmount(int itemIndex)
    {
        SetActivateItemData(itemIndex);
        OnClickBuyItem_New();
    }

    public void SetActivateItemData(int itemIndex)
    {
        // Choosing the same item again keeps the amount meant so far. For another one Deselect
        // must run before the index is stored, because it sets the index to -1.
        if (itemIndex != currSelectShopItemIndex)
        {
            Deselect();
            currSelectShopItemIndex = itemIndex;
        }
        eachItemPrice = PriceOf(itemIndex);
        // What is not counted is bought singly, so its amount starts at 1 instead of 0.
        if (!IsCounted(itemIndex)) buyItemAmount = 1;
        var isPack = Shop?.GetCurrActiveShopType() == UIShop.PacksOfGold;
        // For packs of gold the total is the price of the pack itself, not amount times price.
        Write(eachItemPrice, buyItemAmount, isPack ? UIShop.PriceOfPack(itemIndex) : (long)buyItemAmount * eachItemPrice);
        Object.Show();
    }

    public void OnClickBuyItem()
    {
        if (CurrentAvatar.mInventorySilverMoney <= PriceOf(currSelectShopItemIndex)) Global.Refuse(100388);          // too little silver
        else OpenKeys(LIMIT_ITEM_MAX_DUPLICATION_AMOUNT);
    }

    public void OnClickBuyItem_New() => OpenKeys(currSelectItemAmount);

    void OpenKeys(int amount)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        var (item, price) = (currSelectShopItemIndex, PriceOf(currSelectShopItemIndex));
        // Looks for room for a single piece, as the amount is not known yet. Items that are not
        // counted pass here, and a missing slot stops them in onConfirm.
        if (IsCounted(item) && GetEmptyInventoryIndex_StackItem(item, 1) < 0)
        {
            Global.Refuse(100379);                                                                                   // no room
            Object.Hide();
            return;
        }
        Write(price, amount, (long)amount * price);
        Shop?.CalculaterInfo?.SetActivate(UIInven_Calculater.ToBuy, true, item, GetEmptyInventoryIndex(item), -1);
    }

    /// <summary>
    /// Kinds 3 to 9 stay at one piece: from 1, Math.Min(2, 1) gives 1 again. Others stop at
    /// LIMIT_ITEM_MAX_DUPLICATION_AMOUNT.
    /// </summary>
    public void OnClickInCreaseAmount() =>
        Change(Math.Min(buyItemAmount + 1,
            Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(currSelectShopItemIndex) is >= 3 and <= 9 ? 1 : LIMIT_ITEM_MAX_DUPLICATION_AMOUNT));

    public void OnClickDeCreaseAmount() => Change(Math.Max(0, buyItemAmount - 1));

    void Change(int amount)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        SetPriceLabel(amount);
    }

    /// <summary>Shows what an amount costs that the player means now.</summary>
    public void SetPriceLabel(int amount)
    {
        // Relies on eachItemPrice from SetActivateItemData: at a price of 250, an amount of 3
        // shows 750. Nothing is sent from here, so the amount can change freely.
        buyItemAmount = amount;
        SET_LABEL_FIXCOLOR(EachItemAmountValueLabel, Format.Text("{0:n0}", amount));
        WriteTotal((long)amount * eachItemPrice);
    }

    /// <summary>Buys an amount that was confirmed.</summary>
    /// <param name="totalPrice">Does not matter: the price is known here.</param>
    public void SetCurrSelectedItemAmounPrice(int itemIndex, int itemAmount, int currNewInventoryIndex, long totalPrice)
    {
        (currSelectItemIndex, currSelectItemAmount, currSelectItemNewInventorySlotIndex) = (itemIndex, itemAmount, currNewInventoryIndex);
        // For these types the slot passed in is replaced by one searched for with the full amount,
        // since OpenKeys tested for one piece.
        if (Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex) is 2 or 3 or 5)
            currSelectItemNewInventorySlotIndex = GetEmptyInventoryIndex_StackItem(itemIndex, itemAmount);
        Write(PriceOf(itemIndex), itemAmount, (long)itemAmount * PriceOf(currSelectShopItemIndex));
        onConfirm();
    }

    void onConfirm()
    {
        var slot = currSelectItemNewInventorySlotIndex;
        // Valid slots end one below mInventoryInfoSize, so with a size of 40 slot 39 passes and 40
        // does not. A refusal returns before Deselect, so the item stays chosen.
        if (slot == NoSlot || slot >= CurrentAvatar.mInventoryInfoSize)
        {
            Global.SHOW_MESSAGE_1(10830);                                                                            // no room
            return;
        }
        Global.PLAY_UI_EFFECT_SOUND(Click);
        // An item or amount of 0 or less sends no request, yet the choice is still dropped below.
        if (currSelectItemIndex > 0 && currSelectItemAmount > 0)
            S02_NETWORK_OBJECT.Instance.T_SHOP_TO_INVENTORY(SilverShop, currSelectItemIndex, currSelectItemAmount, slot);
        Deselect();
    }

    /// <summary>Called when the keypad was closed.</summary>
    public void Reset()
    {
        Deselect();
        Object.Hide();
    }
}
