using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Sells several things at once. While it is shown, the list beside it marks what the player touches; each mark is an entry here. The
/// shop takes one thing after the other, and only what was marked when the player said so.
/// </summary>
public sealed partial class UIItemThrowAway : Component
{
    const int Locked = 2;
    const float SecondsBetweenTries = 0.2f;

    public Label? UpperDescLabel, LowerDescLabel, ItemThrowAwayBtnLabel, SilverThrowAwayBtnLabel;
    public Label? ItemSellTotalSilverLabel, TotalSilverLabel, SellBtnLabel;

    /// <summary>The button that has one touch mark everything that is the same, and its tick.</summary>
    public SceneObject? EqualItemCheckObj, EqualItemCheck;

    /// <summary>The object that covers the button while the shop is busy.</summary>
    public SceneObject? SellingCover;

    public bool selectAllEqualItems;

    bool selectedAllEqualItems, isAsked;
    int currSelectedInvenInfoSlotIndex = -1, currSelectedInvenInfoSlotItemIndex, currSelectedItemAmount = -1;

    /// <summary>The things that are being sold, until the last of them is gone; null while the player chooses.</summary>
    Queue<TempThrowAwayItemData>? sale;

    /// <summary>Things that are ticked, but the player is still asked about them. Of equal ones he is asked once.</summary>
    readonly List<TempThrowAwayItemData> doubtful = [];

    static UIEquiment_new? Equipment => UIController.Screen<UICharacterPanel>()?.Equipment;

    /// <summary>The marked things, in the order in which they were marked.</summary>
    public List<TempThrowAwayItemData> ThrowAwayItemList { get; } = [];

    public bool GetIsActiveObj => Object.IsActive;

    /// <summary>Whether the shop is busy, so that no marks change.</summary>
    public bool IsSelling => sale is not null;

    /// <summary>The silver that all marked things bring.</summary>
    public long currTotalSilverCost { get; private set; }

    public void Initialize()
    {
        SET_LABEL(ItemThrowAwayBtnLabel, VynStringTable.Get(100367), Color.White);
        SET_LABEL(SilverThrowAwayBtnLabel, VynStringTable.Get(100366), Color.White);
        SET_LABEL(SellBtnLabel, VynStringTable.Get(100364), Color.White);                            // sell
        SET_LABEL(ItemSellTotalSilverLabel, VynStringTable.Get(100365), Color.FromBytes(197, 186, 168));      // altogether
        Reset();
        Object.Hide();
    }

    public void Reset()
    {
        (currSelectedInvenInfoSlotIndex, currSelectedItemAmount) = (-1, -1);
        selectAllEqualItems = selectedAllEqualItems = isAsked = false;
        sale = null;
        ThrowAwayItemList.Clear();
        doubtful.Clear();
        EqualItemCheck?.Hide();
        SellingCover?.Hide();
        reSetData();
    }

    public void SetActivate(bool isActive) => Object.IsActive = isActive;

    void reSetData()
    {
        currTotalSilverCost = 0;
        foreach (var entry in ThrowAwayItemList)
            currTotalSilverCost +=
                (long)Tables.GET_SELL_COST_WITH_ITEM_DATA(entry.itemInventoryInfoSlotItemIndex) * entry.itemInventoryInfoSlotAmount;
        SET_LABEL(TotalSilverLabel, Format.Text("{0:n0}", currTotalSilverCost), Color.FromBytes(255, 198, 2));
    }

    // ---- marking ----

    /// <summary>Takes a thing that was marked. What is precious is asked about first, what holds something else is not sold at all.</summary>
    public void AddData(int amount, int itemIndex, int invenInfoSlotIndex)
    {
        (currSelectedItemAmount, currSelectedInvenInfoSlotItemIndex, currSelectedInvenInfoSlotIndex) = (amount, itemIndex, invenInfoSlotIndex);
        ref readonly var item = ref CurrentAvatar.mInventoryInfo[invenInfoSlotIndex];
        var isAnimal = item.Check_ITEM_IS_SOUL_ANIMAL();
        var takesJewel = CHECK_CAN_PET_JEWEL_INSTALL(item.mIndex);
        if (isAnimal && IsSoulAnimalHasEquipment(item)) RefuseSale(12097);                           // it wears gear
        else if (takesJewel && item.mSocketInfo[0] != 0) RefuseSale(12178);                          // it has an orb
        else if (isAnimal && item is { mImprove: >= 2, mExperience: >= 1 }
            || !isAnimal && !takesJewel && item.mImprove >= 1
            || IsValidSoulAnimalEquip(item.mIndex) && GetSoulAnimalEquipImprove(item.mIndex) >= 1) Ask(QA_POPUP_TYPE.SELL_IMPROVE_ITEM);
        else if (GetItemGrade(item.mIndex) == 4) Ask(QA_POPUP_TYPE.SELL_ITEM);
        else
        {
            ThrowAwayItemList.Add(Marked);
            reSetData();
        }
    }

    TempThrowAwayItemData Marked => new()
    {
        itemInventoryInfoSlotIndex = currSelectedInvenInfoSlotIndex,
        itemInventoryInfoSlotItemIndex = currSelectedInvenInfoSlotItemIndex,
        itemInventoryInfoSlotAmount = currSelectedItemAmount,
    };

    void Doubt()
    {
        doubtful.RemoveAll(entry => entry.itemInventoryInfoSlotIndex == currSelectedInvenInfoSlotIndex);
        doubtful.Add(Marked);
    }

    void Ask(QA_POPUP_TYPE question)
    {
        Doubt();
        UIController.Instance?.SetActiveQAPopup(question, Tables.GET_NAME_WITH_ITEM_DATA(currSelectedInvenInfoSlotItemIndex),
            onCallbackSellOk, onCallbackSellCancel);
    }

    void RefuseSale([TextId] int reason)
    {
        Doubt();
        UIController.Instance?.OpenCommonPopup(11374, reason, Color.White, onCallbackSellCancel, null);
    }

    public void onCallbackSellOk()
    {
        UIController.Instance?.ClearPopup();
        if (Object.IsActive) ThrowAwayItemList.AddRange(doubtful);
        doubtful.Clear();
        reSetData();
    }

    public void onCallbackSellCancel()
    {
        UIController.Instance?.ClearPopup();
        foreach (var entry in doubtful) Equipment?.ItemScrollView?.Uncheck(entry.itemInventoryInfoSlotIndex);
        doubtful.Clear();
        if (!isCheckRemainSellItem()) OnClickClose();
    }

    public void RemoveData(int amount, int itemIndex, int invenInfoSlotIndex)
    {
        ThrowAwayItemList.RemoveAll(entry => entry.itemInventoryInfoSlotIndex == invenInfoSlotIndex);
        doubtful.RemoveAll(entry => entry.itemInventoryInfoSlotIndex == invenInfoSlotIndex);
        reSetData();
    }

    public TempThrowAwayItemData? FindTempThrowAwayItemData(int inventoryInfoSlotIndex) =>
        ThrowAwayItemList.Find(entry => entry.itemInventoryInfoSlotIndex == inventoryInfoSlotIndex);

    /// <summary>Takes the marks of what is not there any more, and brings nothing: while the player chooses, a potion may be drunk.</summary>
    public void ForgetWhatIsGone()
    {
        if (IsSelling || ThrowAwayItemList.TrueForAll(IsStillThere)) return;
        foreach (var entry in ThrowAwayItemList.FindAll(static entry => !IsStillThere(entry)))
        {
            ThrowAwayItemList.Remove(entry);
            Equipment?.ItemScrollView?.Uncheck(entry.itemInventoryInfoSlotIndex);
        }
        reSetData();
    }

    static bool IsStillThere(TempThrowAwayItemData entry) =>
        CurrentAvatar.mInventoryInfo[entry.itemInventoryInfoSlotIndex] is var item
        && item.mIndex == entry.itemInventoryInfoSlotItemIndex && item.mDuplication >= entry.itemInventoryInfoSlotAmount;

    /// <summary>The entry at a place of the list, or null.</summary>
    public TempThrowAwayItemData? FindTempThrowAwayItemDataByArrayIndex(int index) => ThrowAwayItemList.ElementAtOrDefault(index);

    public bool isCheckRemainSellItem() => ThrowAwayItemList.Count > 0;

    public void OnClickEqualItemSelectCheck()
    {
        if (IsSelling) return;
        Global.Click();
        selectAllEqualItems = !selectAllEqualItems;
        EqualItemCheck?.IsActive = selectAllEqualItems;
        if (selectedAllEqualItems || currSelectedInvenInfoSlotIndex == -1) return;
        selectedAllEqualItems = true;
        BroadCastMessenger<ITEM_FACTOR>.Broadcast(BCMsgID.UI_ALL_SELECT_MODE_FIRST,
            CurrentAvatar.mInventoryInfo[currSelectedInvenInfoSlotIndex].Kept());
    }

    // ---- selling ----

    public void OnClickSellItem()
    {
        if (IsSelling) return;
        if (CurrentAvatar.mInventorySilverMoney + currTotalSilverCost > LIMIT_SILVER_AMOUNT) Global.Refuse(10500); // the purse cannot hold so much
        else if (!isCheckRemainSellItem()) Global.Refuse(100368);                                                    // nothing is marked
        else if (ThrowAwayItemList.Exists(static entry => Tables.GET_ITEM_CHECK_LOCK(entry.itemInventoryInfoSlotItemIndex) == Locked))
            Global.Refuse(10501);
        else
        {
            Global.Click();
            sale = new(ThrowAwayItemList);
            SellingCover?.Show();
            SellNext();
        }
    }

    /// <summary>Offers the next thing that still lies where it was marked. While something else holds the shop up, it tries again.</summary>
    void SellNext()
    {
        if (sale is null) return;
        while (sale.TryPeek(out var entry))
        {
            if (!IsForSale(entry)) Leave(entry);
            else if (S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_SHOP(entry.itemInventoryInfoSlotIndex, entry.itemInventoryInfoSlotAmount))
            {
                isAsked = true;
                Leave(entry);
                return;
            }
            else
            {
                CallAfter(SecondsBetweenTries, SellNext);
                return;
            }
        }
        Equipment?.ItemScrollView?.Reset_ScrollView();
        Equipment?.RefreshBottomStatUpdate();            // they still told what the last thing would do
        Reset();
        if (!Object.IsActiveInTree) Equipment?.ForgetMarks();                                        // nobody waits for the panel any more
    }

    static bool IsForSale(TempThrowAwayItemData entry)
    {
        var item = CurrentAvatar.mInventoryInfo[entry.itemInventoryInfoSlotIndex].mIndex;
        if (Tables.GET_ITEM_CHECK_LOCK(item) == Locked) Global.SHOW_MESSAGE_1(10503);                // what lies there now is bound
        return IsStillThere(entry);
    }

    void Leave(TempThrowAwayItemData entry)
    {
        sale!.Dequeue();
        ThrowAwayItemList.Remove(entry);
    }

    /// <summary>Called when the shop has answered, whatever it said.</summary>
    public void UpdateSellItem()
    {
        if (!isAsked) return;                                                                        // that was somebody else's question
        isAsked = false;
        SellNext();
    }

    // ---- throwing away ----

    /// <summary>Says what cannot be thrown away. Servers take back nothing but what they buy, so all else stays, too.</summary>
    public void OnClickThrowAwayItem()
    {
        if (FindTempThrowAwayItemDataByArrayIndex(0) is not { } first) Global.Refuse(100368);
        else if (ThrowAwayItemList.Exists(static entry => Tables.GET_ITEM_CHECK_LOCK(entry.itemInventoryInfoSlotItemIndex) > 0))
            Global.Refuse(10499);
        else if (CurrentAvatar.mInventoryInfo[first.itemInventoryInfoSlotIndex].mIndex is > 0 and var item && Tables.GET_ITEM_CHECK_LOCK(item) != 0)
            Global.SHOW_MESSAGE_1(10502);                                                            // something else lies there now
    }

    public void OnClickThrowAwaySilver()
    {
        if (CurrentAvatar.mInventorySilverMoney < 1) Global.Refuse(100369);                          // there is none
        else Equipment?.SetThrowAwaySilver();
    }

    public void OnClickClose()
    {
        Global.Click();
        Equipment?.UpdateEquipmentItem();
        UIController.Screen<UICharacterPanel>()?.CharModel?.SetActiveCharacterCamera1(true);
        Object.Hide();
        Reset();
        BroadCastMessenger<int>.Broadcast(BCMsgID.UI_INVEN_ITEM_EXIT, 0);
    }
}
