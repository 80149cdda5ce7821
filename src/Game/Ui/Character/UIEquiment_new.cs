using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What the character wears, and what it carries that could be worn instead. A touch on either opens all about it, with the buttons
/// to put it on or off. Nothing changes here before the server has said so.
/// </summary>
public sealed partial class UIEquiment_new : UIObjContents
{
    const int Weapons = 0, Armour = 1, Jewellery = 2, Others = 3;    // the tabs
    const int WeaponPart = 9;

    public ItemSlot?[] Slots = [];               // in the order of the equipment's places
    public UICharacterItemScrollView_new? ItemScrollView;
    public UIStatMinimum? StatMinimum;
    public UIEquipmentInfo_new? equipmentItemInfo;
    public Label?[] LB_InvenTypeButton = [];
    public Sprite?[] Img_InvenTypeButton = [];
    public SceneObject? UnEquipMentButton, NormalEquipButton, MainEquipButton, SubEquipButton, jewelBtn;
    public Label? InventoryCountLabel;

    /// <summary>The switch that shows or hides the costume of a castle's masters.</summary>
    public UICastleCostumeToggle? grp_Siege;

    // The selected thing: something worn, by its place, or something carried, by its slot. For the latter, the place is where it would go.
    int currSelectItemEquipInfoSlotIndex, currSelectInvenIndex, currSelectItemSlotIndex, currSelectItemInvenSlotIndex, currInvenSlotIndex;
    bool isEquipItem;
    int currInvenTypeButtonIndex = Others;

    public int GetCurrSelectItemEquipInfoSlotIndex() => currSelectItemEquipInfoSlotIndex;

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_INVEN_ITEM_EXIT, OnClick_Inven_Item_ExitBtn);
        Listen(BCMsgID.UI_INVEN_EQUIP_SLOT_INFO_REFRESH, OnEquipSlotInfoRefresh);
        Listen(BCMsgID.UI_USE_INVEN_ITEM, OnInvenUseItem);
        Listen(BCMsgID.UI_INVENTORY_UPDATE, UpdateCommonUI);
        Listen(BCMsgID.UI_ALL_SELECT_MODE_FIRST, SelectAllEqualItems);
        Listen(BCMsgID.UI_EQUIPMENT_UPDATE, ResetEquipSlot);
        Listen(BCMsgID.UI_UPDOWN_ITEM, ServerJewelryLevelResult);
        Listen(BCMsgID.SERVER_R_RECIPE_COMBINE, ServerCombineComplete);
        ListenToSmith();
        UpdateCommonUI();
    }

    public override void InitializeContents()
    {
        ResetSlots();
        equipmentItemInfo?.Initialize();
        ItemScrollView?.Initialize();
        ItemScrollView?.IsForSale = slot => ItemThrowAwayInfo?.FindTempThrowAwayItemData(slot) is not null;
        StatMinimum?.Initialize();
        ItemThrowAwayInfo?.Initialize();
        CalculaterInfo?.Initialize();
        InitializeSmith();
        InventoryTabs.Light(-1, Img_InvenTypeButton, LB_InvenTypeButton);
        HideButtons();
        SetActiveSuperBuff();
        base.InitializeContents();
    }

    /// <param name="type">0 begins anew, others keep the chosen tab.</param>
    public override void Reset(int type)
    {
        if (type == 0) ForgetMarks();
        ResetSlots();
        grp_Siege?._Update();
        ItemScrollView?.Reset();
        StatMinimum?.Reset();
        var tab = type == 0 ? Others : currInvenTypeButtonIndex;
        SetInvenTypeButton(tab);
        SetInvenTypeScrollList(tab);
        HideButtons();
        UpdateCommonUI();
        if (type == 0) CloseDetails();
        HideSmith(isAll: type == 0);
    }

    /// <summary>Chooses a place of the equipment: shows what is worn there and what else would fit.</summary>
    public void OnSelectSlotItem(int selectEquipInfoSlotIndex)
    {
        var place = selectEquipInfoSlotIndex;
        if (place < 0 || place >= Slots.Length) return;
        ForgetMarks();                                                   // the list will show other things
        currSelectItemEquipInfoSlotIndex = place;
        for (var i = 0; i < Slots.Length; i++) Slots[i]?.SetSelectSlot(i == place);
        ItemScrollView?.SetCurrSelectItemTypeSort(place);
        var item = GET_SELECT_ITEM_FACTOR(place, isEquip: true).mIndex;
        equipmentItemInfo?.SetActivate(item > 0, 0, item > 0 ? place : -1, -1, item > 0 ? Slots[place]?.GetSlectSlotAtlas() : null, false);
        if (item > 0) ActiveSiege(Check_EquipedSiegeCostume());
        SetInvenTypeButton(TabOf(place));
        HideButtons();
        SET_ACTIVE_GAMEOBJECT(item > 0 && equipmentItemInfo is { Object.IsActive: true }, UnEquipMentButton);
        OfferJewels(item);
        StatMinimum?.Reset();
        isEquipItem = true;
    }

    /// <summary>Chooses something that the character carries. While things are sold, that marks it instead.</summary>
    /// <param name="currSelectInvenIdx">Its place in the list, or -1.</param>
    /// <param name="currSelectItemSlotIdx">-1.</param>
    /// <param name="currSelectItemInvenInfoIdx">Its slot in the inventory.</param>
    public void OnSelectInvenItem(int currSelectInvenIdx, int currSelectItemSlotIdx, int currSelectItemInvenInfoIdx)
    {
        var slot = currSelectItemInvenInfoIdx;
        if (slot < 0 || slot >= CurrentAvatar.mInventoryInfo.Length) return;
        (currSelectInvenIndex, currSelectItemSlotIndex, currSelectItemInvenSlotIndex) = (currSelectInvenIdx, currSelectItemSlotIdx, slot);
        var isFromElsewhere = currSelectInvenIdx == -1 && currSelectItemSlotIdx == -1;
        if (IsSelling && !isFromElsewhere) MarkForSale(slot);
        else ShowCarried(currSelectInvenIdx, slot);
    }

    /// <summary>Chooses something that the player touched in his bag, which has all tabs in one.</summary>
    public void ShowFromBag(int slot)
    {
        var tab = TabOf(GetItemEquipmentSlotIndex(GET_SELECT_ITEM_FACTOR(slot, isEquip: false).mIndex));
        SetInvenTypeButton(tab);
        SetInvenTypeScrollList(tab);
        var row = ItemScrollView?.RowOf(slot) ?? -1;
        OnSelectInvenItem(row, -1, slot);
        BroadCastMessenger<int, int, int>.Broadcast(BCMsgID.UI_INVEN_ITEM_CLICK, row, currSelectItemEquipInfoSlotIndex, slot);
    }

    void ShowCarried(int row, int slot)
    {
        var item = CurrentAvatar.mInventoryInfo[slot].mIndex;
        equipmentItemInfo?.SetActivate(true, 1, currSelectItemSlotIndex, slot, Tables.GetItemAtlas(item), false);
        (currSelectItemEquipInfoSlotIndex, currInvenSlotIndex) = (GetItemEquipmentSlotIndex(item), slot);
        HideButtons();
        if (PartOf(item) is >= 2 and <= 15 and var part)
        {
            var canWear = !getIsItemEquip(item);
            SET_ACTIVE_GAMEOBJECT(canWear && part != WeaponPart, NormalEquipButton);
            SET_ACTIVE_GAMEOBJECT(canWear && part == WeaponPart, MainEquipButton);
            SET_ACTIVE_GAMEOBJECT(canWear && part == WeaponPart, SubEquipButton);
            OfferJewels(item);
        }
        OfferSale(row);
        ItemScrollView?.OnCurrSelectItem(row, slot);
        ActiveSiege(false);
        isEquipItem = false;
    }

    void OfferJewels(int item) =>
        SET_ACTIVE_GAMEOBJECT(UICharacterPanel.CanSetJewels && CHECK_CAN_JEWEL_INSTALL(item, enabledAnimal: false), jewelBtn);

    public int Get_SlotIndex() => isEquipItem ? currSelectItemEquipInfoSlotIndex : currSelectItemInvenSlotIndex;

    public int getCurrentSelectItemIndex() => GET_SELECT_ITEM_FACTOR(Get_SlotIndex(), isEquipItem).mIndex;

    public void OnClick_JewelBtn()
    {
        Click();
        UIController.Screen<UICharacterPanel>()?.OnClick_Jewel(isEquipItem, Get_SlotIndex());
    }
}
