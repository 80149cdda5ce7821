using System.Globalization;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Keys with which the player says how many of a thing he means, or how much silver. What it is opened for decides the most, and who
/// hears the answer.
/// </summary>
public sealed partial class UIInven_Calculater : Component
{
    /// <summary>What the keypad is opened for.</summary>
    public const int ToPutAside = 0, SilverToPutAside = 3, ToBuy = 4, SilverToDiscard = 5, ToSell = 6, SilverToTrade = 7, ToTrade = 8;

    const int Click = 3;

    public Label? CalculaterDescLabel, CurrAmountLabel, MaxBtnLabel, ConfirmBtnLabel;
    public Slider? Progress_Value;

    int currActivatedType = -1, currSelectItemIndex = -1, currSelectItemInvenSlotIndex = -1, currSelectedTradeSlotIndex = -1;
    int currSelectedItemAmount, currSelectInvenIndex = -1;
    string typed = "";
    bool isClickConfirm, isSliderMoving;

    static UIShop? Shop => UIController.Screen<UIShop>();

    bool IsForSilver => currActivatedType is 2 or SilverToPutAside or SilverToDiscard or SilverToTrade;

    public bool IsActivateCalculater => Object.IsActive;

    public void Initialize()
    {
        SET_LABEL(MaxBtnLabel, "MAX", Color.White);
        SET_LABEL(ConfirmBtnLabel, VynStringTable.Get(100086), Color.White);
        SET_LABEL(CalculaterDescLabel, VynStringTable.Get(100346), Color.White);                     // how many?
        Reset();
    }

    /// <summary>Clears the number, as nobody comes back to one that he had begun on another page.</summary>
    protected override void Disabled() => Reset();

    public void Reset()
    {
        if (currActivatedType == ToBuy) Shop?.uiShopSellInfo?.Reset();
        currActivatedType = currSelectItemIndex = currSelectItemInvenSlotIndex = currSelectedTradeSlotIndex = currSelectInvenIndex = -1;
        isClickConfirm = false;
        typed = "";
        setCurrAmountLabel(0);
        Object.Hide();
    }

    /// <param name="type">What for.</param>
    /// <param name="inventoryInfoIndex">Where the thing lies; -1 for silver.</param>
    /// <param name="tradeSlotIndex">Where it goes, for things that are put aside.</param>
    public void SetActivate(int type, bool isActive, int itemIndex, int inventoryInfoIndex, int tradeSlotIndex)
    {
        (currActivatedType, currSelectItemIndex, currSelectItemInvenSlotIndex, currSelectedTradeSlotIndex) =
            (type, itemIndex, inventoryInfoIndex, tradeSlotIndex);
        isClickConfirm = false;
        typed = "";                                                      // not the digits of the last time
        if (type == ToBuy) OpenForShop(isActive);
        else if (inventoryInfoIndex < CurrentAvatar.mInventoryInfoSize && (type > ToPutAside || tradeSlotIndex >= 0))
        {
            MoveSlider(0);
            setCurrAmountLabel(0);
            Object.IsActive = isActive;
        }
        else Global.SHOW_MESSAGE_2($"{VynStringTable.Get(10744)}{itemIndex} , {inventoryInfoIndex} , {tradeSlotIndex}", Color.Red);
    }

    /// <summary>The most that can be confirmed now: while the player types, things are used up and others take their place.</summary>
    int currSelectedItemMaxAmount => currActivatedType == ToBuy ? MostToBuy()
        : IsForSilver ? Math.Min(CurrentAvatar.mInventorySilverMoney, LIMIT_SILVER_AMOUNT) : Stack;

    /// <summary>How many of the thing lie in the slot.</summary>
    int Stack => CurrentAvatar.mInventoryInfo.ElementAtOrDefault(currSelectItemInvenSlotIndex) is var item && item.mIndex == currSelectItemIndex
        ? item.mDuplication : 0;

    void OpenForShop(bool isActive)
    {
        if (Shop is { } shop)
        {
            setCurrAmountLabel(1);
            if (shop.GetCurrActiveShopType() == 1)
            {
                if (UIShop.PriceOfPack(currSelectItemIndex) is > 0 and var gold) shop.uiShopSellInfo?.SetPriceLabel(gold);
                return;
            }
            MoveSlider(currSelectedItemMaxAmount > 0 ? 1f / currSelectedItemMaxAmount : 0);
            shop.uiShopSellInfo?.SetPriceLabel(currSelectedItemAmount);
        }
        Object.IsActive = isActive;
    }

    /// <summary>How many pieces can be bought. Equipment is bought one by one, everything else as far as the silver goes.</summary>
    int MostToBuy()
    {
        if (S03_DATA_OBJECT.Instance.GET_EQUIP_INFO_2_WITH_ITEM_DATA(currSelectItemIndex) != 1) return LIMIT_ITEM_MINIMUM_DUPLICATION_AMOUNT;
        return Price > 0 ? Math.Min(LIMIT_ITEM_MAX_DUPLICATION_AMOUNT, CurrentAvatar.mInventorySilverMoney / Price) : 0;
    }

    int Price => S03_DATA_OBJECT.Instance.GET_BUY_COST_WITH_ITEM_DATA(currSelectItemIndex);

    /// <param name="selectInvenIndex">The row of the character's list that loses its mark if nothing is chosen.</param>
    public void SetCloseInfo(int selectInvenIndex) => currSelectInvenIndex = selectInvenIndex;

    // ---- entering ----

    public void OnClick_No0() => Type('0');
    public void OnClick_No1() => Type('1');
    public void OnClick_No2() => Type('2');
    public void OnClick_No3() => Type('3');
    public void OnClick_No4() => Type('4');
    public void OnClick_No5() => Type('5');
    public void OnClick_No6() => Type('6');
    public void OnClick_No7() => Type('7');
    public void OnClick_No8() => Type('8');
    public void OnClick_No9() => Type('9');

    void Type(char digit) => setCurrAmountLabelStr(typed + digit);

    public void OnClickBackSpace() => setCurrAmountLabelStr(typed.Length < 2 ? "0" : typed[..^1]);

    public void OnClickClear() => setCurrAmountLabelStr("");

    public void OnClickMax() =>
        setCurrAmountLabelStr((IsForSilver ? CurrentAvatar.mInventorySilverMoney : Stack).ToString(CultureInfo.InvariantCulture));

    void setCurrAmountLabelStr(string digits)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        var isNumber = int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var amount);
        if (!isNumber && digits != "") amount = int.MaxValue;
        typed = digits == "" ? "" : amount.ToString(CultureInfo.InvariantCulture);
        setCurrAmountLabel(amount);
        if (currActivatedType == ToBuy) Shop?.uiShopSellInfo?.SetPriceLabel(amount);
    }

    void setCurrAmountLabel(int amount)
    {
        currSelectedItemAmount = amount;
        SET_LABEL(CurrAmountLabel, Format.Text("{0:n0}", amount), Color.Yellow);
    }

    public void OnClickMax_New()
    {
        MoveSlider(1);
        Choose(currSelectedItemMaxAmount);
    }

    /// <summary>
    /// Takes a number from the slider, which only the player's hand chooses by: a share of the most is not always that number again.
    /// </summary>
    void MoveSlider(float share)
    {
        isSliderMoving = true;
        Progress_Value?.Value = share;
        isSliderMoving = false;
    }

    public void OnValueChange_Slider()
    {
        if (!isSliderMoving) Choose(Math.Max(1, (int)MathF.Ceiling(currSelectedItemMaxAmount * (Progress_Value?.Value ?? 0))));
    }

    void Choose(int amount)
    {
        currSelectedItemAmount = amount;
        CurrAmountLabel?.Text = amount.ToString(CultureInfo.InvariantCulture);
        Shop?.uiShopSellInfo?.SetPriceLabel(amount);
    }

    // ---- answering ----

    public void OnClickConfirm()
    {
        if (currSelectedItemAmount < 1) Global.Refuse(100347);                                       // at least one
        else if (currSelectedItemAmount > currSelectedItemMaxAmount) Global.Refuse(100370);          // not so many
        else if (!Answer()) Global.Refuse(10807);                                                    // one moment
        else
        {
            isClickConfirm = true;
            if (currActivatedType > ToPutAside) OnClickClose();
            else Global.PLAY_UI_EFFECT_SOUND(Click);                                                 // the answer closes it
        }
    }

    /// <summary>Answers the shop's own button: where gold is sold, there is nothing to count.</summary>
    public void OnClickConfirm_New()
    {
        if (Shop is { } shop && shop.GetCurrActiveShopType() != 1) OnClickConfirm();
    }

    /// <returns>False when the server is busy with something else. The player may press again then.</returns>
    bool Answer()
    {
        var (item, slot, amount) = (currSelectItemIndex, currSelectItemInvenSlotIndex, currSelectedItemAmount);
        if (currActivatedType is ToBuy or SilverToTrade or ToTrade && S02_NETWORK_OBJECT.Instance.CHECK_NETWORK_LOCK_FOR_ITEM()) return false;
        switch (currActivatedType)
        {
            case <= ToPutAside: return S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_TRADE(slot, amount, currSelectedTradeSlotIndex);
            case SilverToPutAside: return UIController.Screen<UIInven>()?.tradeContents?.SetTradeSilverInfoData(amount) == true;
            case ToBuy: Shop?.uiShopSellInfo?.SetCurrSelectedItemAmounPrice(item, amount, slot, (long)amount * Price); break;
            case ToSell: UIController.Screen<UICharacterPanel>()?.Equipment?.SetItemThrowAwayInfoData(amount, item, slot); break;
            case SilverToTrade: UIController.Screen<UITrade>()?.SetRegisterSilverItem(amount); break;
            case ToTrade: UIController.Screen<UITrade>()?.SetRegisterItem(item, slot, amount); break;
        }
        return true;
    }

    public void OnClickClose()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (currSelectInvenIndex >= 0 && !isClickConfirm)
            UIController.Screen<UICharacterPanel>()?.Equipment?.ItemScrollView?.Uncheck(currSelectItemInvenSlotIndex);
        Reset();
    }
}
