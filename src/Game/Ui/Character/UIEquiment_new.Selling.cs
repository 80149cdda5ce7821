using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Choosing what is to be sold: while the panel for that is open, a touch marks a thing instead of showing it.</summary>
public sealed partial class UIEquiment_new
{
    const int OfSilver = 5, OfStack = 6;         // what the keypad is asked

    public UIItemThrowAway? ItemThrowAwayInfo;
    public UIInven_Calculater? CalculaterInfo;

    /// <summary>The button that sells, and what covers it for a thing that has no place in the list.</summary>
    public SceneObject? SellButton, SellBlock;

    /// <summary>The objects that cover the buttons for a selected thing while others are sold.</summary>
    public SceneObject?[] BtnBottomBlock = [];

    bool IsSelling => ItemThrowAwayInfo.Exists() && ItemThrowAwayInfo!.GetIsActiveObj;

    void OfferSale(int row)
    {
        SET_ACTIVE_GAMEOBJECT(ItemThrowAwayInfo.Exists(), SellButton);
        SET_ACTIVE_GAMEOBJECT(row == -1, SellBlock);
    }

    public void OnClickSellButton()
    {
        Click();
        SetBottomBtnBlockActive(true);
        SET_ACTIVE_GAMEOBJECT(false, SellButton);
        SET_ACTIVE_GAMEOBJECT(false, equipmentItemInfo);
        ItemThrowAwayInfo?.SetActivate(true);
        RefreshBottomStatUpdate();                                       // they still told what the thing would do
        ItemScrollView?.OnDeselectAll();                                 // only marks count now
        UnSelectSelectdItem();
    }

    /// <summary>Takes all marks away: whoever comes back sells nothing that he does not see marked. What the shop has begun to buy goes on.</summary>
    public void ForgetMarks()
    {
        if (ItemThrowAwayInfo is { IsSelling: true }) return;
        ItemThrowAwayInfo?.Reset();
        ItemThrowAwayInfo?.SetActivate(false);
        CalculaterInfo?.Reset();
        SetBottomBtnBlockActive(false);
    }

    /// <summary>Marks the selected thing, or takes its mark away.</summary>
    public void UnSelectSelectdItem() => OnSelectInvenItem(currSelectInvenIndex, currSelectItemSlotIndex, currSelectItemInvenSlotIndex);

    public void SetBottomBtnBlockActive(bool bActive)
    {
        foreach (var cover in BtnBottomBlock) SET_ACTIVE_GAMEOBJECT(bActive, cover);
    }

    /// <summary>
    /// Marks a thing for sale, or takes its mark away. The list may have moved since it was touched, so its slot tells where it is.
    /// </summary>
    void MarkForSale(int slot)
    {
        if (ItemScrollView is not { } list || ItemThrowAwayInfo is not { IsSelling: false } sale) return;
        if (list.RowOf(slot) is not (>= 0 and var row)) return;
        ref readonly var item = ref CurrentAvatar.mInventoryInfo[slot];
        var isMarked = !list.OnCurrSwitchCheckerItem(row) && (!sale.selectAllEqualItems || IsSelectAvailableEqualItem(item));
        list.OnCurrCheckerItem(row, isMarked);
        if (!isMarked) sale.RemoveData(item.mDuplication, item.mIndex, slot);
        else if (item.mDuplication >= 2)
        {
            CalculaterInfo?.SetActivate(OfStack, isMarked, item.mIndex, slot, 0);
            CalculaterInfo?.SetCloseInfo(row);
        }
        else if (sale.selectAllEqualItems) SelectAllEqualItems(item);
        else sale.AddData(item.mDuplication, item.mIndex, slot);
    }

    /// <summary>Takes from the keypad how many of a stack are to be sold.</summary>
    public void SetItemThrowAwayInfoData(int itemAmount, int itemIndex, int invenInfoSlotIndex)
    {
        if (!IsSelling) return;
        ItemThrowAwayInfo!.AddData(itemAmount, itemIndex, invenInfoSlotIndex);
        ItemScrollView?.ListView.Refresh(0);
    }

    public void SetThrowAwaySilver() => CalculaterInfo?.SetActivate(OfSilver, true, -1, -1, 0);

    /// <summary>Marks everything that is the same, as long as nothing was put into it.</summary>
    public void SelectAllEqualItems(ITEM_FACTOR selectedItemInfo)
    {
        if (ItemScrollView is not { } list || ItemThrowAwayInfo is not { } sale) return;
        for (var i = 0; i < list.SortItemList.Count; i++)
        {
            var row = list.SortItemList[i];
            if (row.itemInfo.mIndex != selectedItemInfo.mIndex || !IsSelectAvailableEqualItem(row.itemInfo)) continue;
            if (sale.FindTempThrowAwayItemData(row.inventoryInfoIndex) is not null) continue;
            list.OnCurrCheckerItem(i, true);
            sale.AddData(row.itemInfo.mDuplication, row.itemInfo.mIndex, row.inventoryInfoIndex);
        }
    }
}
