using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>How the page follows what the server says.</summary>
public sealed partial class UIEquiment_new
{
    bool isCountStale;

    public void UpdateEquipmentData() => UpdateEquipmentItem();

    public void RefreshBottomStatUpdate() => StatMinimum?.Reset();

    /// <summary>To be called when something was put on or off.</summary>
    public void UpdateEquipmentItem()
    {
        ResetEquipSlot();
        CloseDetails();
        HideButtons();
        SetInvenTypeScrollList(currInvenTypeButtonIndex);
        BroadCastMessenger.Broadcast(BCMsgID.UI_REFRESH_ANIMALINFO);
    }

    public void ResetEquipSlot()
    {
        for (var i = 0; i < Slots.Length; i++) Slots[i]?.UpdateEquipmentSet(i);
        grp_Siege?._Update();
        StatMinimum?.Reset();
        SetActiveSuperBuff();
    }

    void ResetSlots()
    {
        for (var i = 0; i < Slots.Length; i++) Slots[i]?.Reset(i);
    }

    /// <summary>To be called when something was improved: it is chosen again, and then everything shown anew.</summary>
    public void OnEquipSlotInfoRefresh()
    {
        ResetSlots();
        if (isEquipItem) OnSelectSlotItem(currSelectItemEquipInfoSlotIndex);
        else UnSelectSelectdItem();
        UpdateEquipmentItem();
    }

    /// <summary>
    /// To be called when something was used up. As long as some of it are left, the list stays as it is; what came out of a box is always new.
    /// </summary>
    public void OnInvenUseItem(int result)
    {
        const int package = 30, box = 31;
        UpdateCommonUI();
        if (result != 0 || ImproveCountInfo is { Object.IsActive: true }) return;                    // the stone was for the selected thing
        var used = GET_SELECT_ITEM_FACTOR(currSelectItemInvenSlotIndex, isEquip: false);
        var isOpened = Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(used.mIndex) is package or box;
        if (used.mDuplication < 1 || isOpened) SetInvenTypeScrollList(currInvenTypeButtonIndex);
    }

    public void ServerCombineComplete(int workSort, int inventorySlotIndex)
    {
        SetInvenTypeScrollList(currInvenTypeButtonIndex);
        UpdateCommonUI();
    }

    public void ServerJewelryLevelResult(int result) => ItemScrollView?.Reset_ScrollView();

    public void OnAniamlEuqipEnhanceEnd() => ItemScrollView?.Reset_ScrollView();

    /// <summary>Has the things counted at the end of the frame, in which many slots may change.</summary>
    public void UpdateCommonUI() => isCountStale = true;

    protected override void LateStep()
    {
        if (!isCountStale) return;
        isCountStale = false;
        SET_LABEL_FIXCOLOR(InventoryCountLabel, $"{GetCurrInventoryCount()} / {OpenSlots.Length}");
        if (IsSelling) ItemThrowAwayInfo!.ForgetWhatIsGone();
    }

    public void OnExit_ItemInfoPopup() => equipmentItemInfo?.OnClickExit();

    void OnClick_Inven_Item_ExitBtn(int currType)
    {
        SetBottomBtnBlockActive(false);
        HideButtons();
        ActiveSiege(Check_EquipedSiegeCostume());
    }

    void CloseDetails() => equipmentItemInfo?.Reset();

    void HideButtons()
    {
        foreach (var button in (ReadOnlySpan<SceneObject?>)[UnEquipMentButton, NormalEquipButton, MainEquipButton,
            SubEquipButton, jewelBtn, SellButton])
            SET_ACTIVE_GAMEOBJECT(false, button);
    }
}
