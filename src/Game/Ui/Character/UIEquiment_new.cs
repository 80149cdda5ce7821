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
    public UIEquipmentInfo_new? equipmentItemInfo;
    public UIChar_Enhance? EnhanceInfo;
    public UIChar_Upward? UpwardInfo;
    public UIChar_Melt? MeltInfo;
    public UIItemThrowAway? ItemThrowAwayInfo;
    public Label?[] LB_InvenTypeButton = [];
    public Sprite?[] Img_InvenTypeButton = [];
    public SceneObject? UnEquipMentButton, NormalEquipButton, MainEquipButton, SubEquipButton, jewelBtn;
    public Label? InventoryCountLabel;

    // What is selected: something worn, by its place, or something carried, by its slot. For the latter, the place is where it would go.
    int currSelectItemEquipInfoSlotIndex, currSelectInvenIndex, currSelectItemSlotIndex, currSelectItemInvenSlotIndex, currInvenSlotIndex;
    bool isEquipItem;
    int currInvenTypeButtonIndex = Others;

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    public int GetCurrSelectItemEquipInfoSlotIndex() => currSelectItemEquipInfoSlotIndex;

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_INVEN_ITEM_EXIT, OnClick_Inven_Item_ExitBtn);
        Listen(BCMsgID.UI_INVEN_EQUIP_SLOT_INFO_REFRESH, OnEquipSlotInfoRefresh);
        Listen(BCMsgID.UI_USE_INVEN_ITEM, OnInvenUseItem);
        Listen(BCMsgID.UI_INVENTORY_UPDATE, UpdateCommonUI);
        Listen(BCMsgID.UI_EQUIPMENT_UPDATE, ResetEquipSlot);
        Listen(BCMsgID.UI_UPDOWN_ITEM, ServerJewelryLevelResult);
        Listen(BCMsgID.SERVER_R_RECIPE_COMBINE, ServerCombineComplete);
        UpdateCommonUI();
    }

    public override void InitializeContents()
    {
        ResetSlots();
        equipmentItemInfo?.Initialize();
        ItemScrollView?.Initialize();
        InitInvenTypeButton();
        HideButtons();
        base.InitializeContents();
    }

    /// <param name="type">0 begins anew, others keep the chosen tab.</param>
    public override void Reset(int type)
    {
        ResetSlots();
        ItemScrollView?.Reset();
        var tab = type == 0 ? Others : currInvenTypeButtonIndex;
        SetInvenTypeButton(tab);
        SetInvenTypeScrollList(tab);
        if (type == 0) CloseDetails();
        HideButtons();
        UpdateCommonUI();
        foreach (var improvement in (ReadOnlySpan<Component?>)[EnhanceInfo, UpwardInfo, MeltInfo]) SET_ACTIVE_GAMEOBJECT(false, improvement);
    }

    /// <summary>Chooses a place of the equipment: shows what is worn there and what else would fit.</summary>
    public void OnSelectSlotItem(int selectEquipInfoSlotIndex)
    {
        var place = selectEquipInfoSlotIndex;
        if (place < 0 || place >= Slots.Length) return;
        currSelectItemEquipInfoSlotIndex = place;
        for (var i = 0; i < Slots.Length; i++) Slots[i]?.SetSelectSlot(i == place);
        ItemScrollView?.SetCurrSelectItemTypeSort(place);
        var item = GET_SELECT_ITEM_FACTOR(place, isEquip: true).mIndex;
        equipmentItemInfo?.SetActivate(item > 0, 0, item > 0 ? place : -1, -1, item > 0 ? Slots[place]?.GetSlectSlotAtlas() : null, false);
        SetInvenTypeButton(TabOf(place));
        HideButtons();
        SET_ACTIVE_GAMEOBJECT(item > 0 && equipmentItemInfo is { Object.IsActive: true }, UnEquipMentButton);
        SET_ACTIVE_GAMEOBJECT(CHECK_CAN_JEWEL_INSTALL(item, enabledAnimal: false), jewelBtn);
        isEquipItem = true;
    }

    /// <summary>Chooses something that the character carries.</summary>
    /// <param name="currSelectInvenIdx">Its place in the list.</param>
    /// <param name="currSelectItemSlotIdx">-1.</param>
    /// <param name="currSelectItemInvenInfoIdx">Its slot in the inventory.</param>
    public void OnSelectInvenItem(int currSelectInvenIdx, int currSelectItemSlotIdx, int currSelectItemInvenInfoIdx)
    {
        var slot = currSelectItemInvenInfoIdx;
        if (slot < 0 || slot >= CurrentAvatar.mInventoryInfo.Length) return;
        (currSelectInvenIndex, currSelectItemSlotIndex, currSelectItemInvenSlotIndex, currInvenSlotIndex) = (currSelectInvenIdx, currSelectItemSlotIdx, slot, slot);
        var item = CurrentAvatar.mInventoryInfo[slot].mIndex;
        equipmentItemInfo?.SetActivate(true, 1, currSelectItemSlotIdx, slot, Tables.GetItemAtlas(item), false);
        currSelectItemEquipInfoSlotIndex = GetItemEquipmentSlotIndex(item);
        HideButtons();
        if (PartOf(item) is >= 2 and <= 15 and var part)
        {
            var canWear = !getIsItemEquip(item);
            SET_ACTIVE_GAMEOBJECT(canWear && part != WeaponPart, NormalEquipButton);
            SET_ACTIVE_GAMEOBJECT(canWear && part == WeaponPart, MainEquipButton);
            SET_ACTIVE_GAMEOBJECT(canWear && part == WeaponPart, SubEquipButton);
            SET_ACTIVE_GAMEOBJECT(CHECK_CAN_JEWEL_INSTALL(item, enabledAnimal: false), jewelBtn);
        }
        ItemScrollView?.OnCurrSelectItem(currSelectInvenIdx, slot);
        isEquipItem = false;
    }

    /// <summary>Despite its name: whether the character can <b>not</b> wear the thing.</summary>
    static bool getIsItemEquip(int ItemIndex) => PartOf(ItemIndex) != 1
        && (CurrentAvatar.mLevel < LevelOf(ItemIndex) || !UIEquipmentInfo_new.IsForTribe(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(ItemIndex)));

    // ---- wearing ----

    public void possibleToEquipItemAction()
    {
        var item = GET_SELECT_ITEM_FACTOR(currInvenSlotIndex, isEquip: false).mIndex;
        if (UIEquipmentInfo_new.CanWear(item)) S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(currInvenSlotIndex, currSelectItemEquipInfoSlotIndex);
    }

    public void OnClickEquipMainWeapon() => possibleToEquipItemAction();

    public void OnClickEquipSubWeapon()
    {
        if (currInvenSlotIndex < 0) return;
        var item = GET_SELECT_ITEM_FACTOR(currInvenSlotIndex, isEquip: false).mIndex;
        if (CurrentAvatar.mLevel < LevelOf(item)) Refuse(100389);            // too low a level
        else S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(currInvenSlotIndex, EquipSlot.SecondWeapon);
    }

    public void OnClickUnEqupmentItem()
    {
        var place = currSelectItemEquipInfoSlotIndex;
        var free = GetEmptyInventoryIndex(0);
        if (!isCheckAnimationIdle()) Refuse(100391);                                                 // not while acting
        else if (UIEquipmentInfo_new.StaysOn(place)) Refuse(100540);                                 // only another one can take its place
        else if (free < 0) Refuse(100541);                                                           // the bag is full
        else if (place != -1) S02_NETWORK_OBJECT.Instance.T_EQUIP_TO_INVENTORY(place, free);
    }

    static void Refuse([TextId] int reason) => S01_GLOBAL_OBJECT.Instance.Refuse(reason);

    public void OnClick_JewelBtn() => UIController.Screen<UICharacterPanel>()?.OnClick_Jewel(isEquipItem, Get_SlotIndex());

    public int Get_SlotIndex() => isEquipItem ? currSelectItemEquipInfoSlotIndex : currSelectItemInvenSlotIndex;

    public int getCurrentSelectItemIndex() => GET_SELECT_ITEM_FACTOR(Get_SlotIndex(), isEquipItem).mIndex;

    // ---- tabs ----

    static int TabOf(int place) => place switch
    {
        5 or 12 => Weapons,
        1 or 2 or 4 or 6 => Armour,
        >= 0 and <= 14 => Jewellery,
        _ => Others,
    };

    /// <param name="button">One whose name has the tab's number in it, from 1.</param>
    public void OnClickInvenTypeButton(SceneObject button)
    {
        var tab = 0;
        for (var i = 3; i >= 0; i--)
            if (button.Name.Contains((char)('1' + i))) tab = i;
        if (tab == currInvenTypeButtonIndex) return;
        SetInvenTypeButton(tab);
        SetInvenTypeScrollList(tab);
        equipmentItemInfo?.OnClickExit();
    }

    void InitInvenTypeButton()
    {
        foreach (var picture in Img_InvenTypeButton) picture?.SpriteName = "UI_IMG_TAP_BG_OFF";
        foreach (var label in LB_InvenTypeButton) label?.Color = Color.FromBytes(128, 121, 141, 255);
    }

    void SetInvenTypeButton(int index)
    {
        InitInvenTypeButton();
        currInvenTypeButtonIndex = index;
        Img_InvenTypeButton.ElementAtOrDefault(index)?.SpriteName = "UI_IMG_TAP_BG_ON";
        LB_InvenTypeButton.ElementAtOrDefault(index)?.Color = Color.White;
    }

    void SetInvenTypeScrollList(int index)
    {
        ItemScrollView?.SetCurrSelectItemTypeSort(index switch { Weapons => 5, Armour => 2, Jewellery => 8, _ => 15 });
        if (equipmentItemInfo is { Object.IsActive: true }) equipmentItemInfo.OnInvenUseItem(0);
        SET_ACTIVE_GAMEOBJECT(false, UnEquipMentButton);
    }
}
