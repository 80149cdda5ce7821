using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Everything about one thing: what it is, what it can do, and buttons for what can be done with it. Screens that list things
/// have one each and open it for what the player touches; it never opens itself.
/// </summary>
public sealed partial class UIEquipmentInfo_new : Component
{
    // How the panel was opened. From the shop on, it shows things that the character does not have.
    internal const int Closed = -1, Worn = 0, Carried = 1, Traded = 8, Shop = 9, SiegeCostume = 15, Market = 99;

    const int Reliquary = 2079, LastGrowingAnimal = 2610;

    public Label? EquipMentingLabel, ItemNameLabel, ItemGradeInfo, ItemTypeInfo;
    public Sprite? ItemIconSpr, ItemGradeBgSpr, ItemGradeSmokeSpr, ItemUpgradeIconSpr;
    public Label? ItemEnchantLvValueLabel;
    public Sprite? ItemJaeryunIconSpr;
    public Label? ItemJaeryunLvValueLabel, ItemNeedTribeLabel, ItemNeedTribeValueLabel, ItemNeedLvLabel, ItemNeedLvValueLabel, ItemDescMoreInfoLabel;
    public SceneObject? hungryInfoObj;
    public Label? hungryLabel;
    public ProgressBar? hungryProgressBar;
    public Label? ItemExpLabel;
    public ProgressBar? ItemExpProgressBar;
    public SceneObject? ExpFullAnimalUIObj;      // in place of the growth of animals that no longer grow
    public Sprite? jewelSkillSpr;
    public Label? cantEquipLabel;
    public SceneObject? suerImproveObj;
    public Label? superImproveInfoLabel;
    public UIChar_ImproveCountReset? improveReset;
    public SceneObject? ItemDataListRoot;        // nothing but the rows may lie in it
    public SceneObject? ItemDataPreset;          // what the rows are copied from
    public ScrollView? itemDataScrollView;
    public Label?[] BtnsLabel = [];              // each on its button
    public SceneObject? BtnRoot;
    public SceneObject?[] BtnLock = [];
    public Sprite? ShopIcon, CostumeCombineIcon;

    SceneObject? UI4SinItem;
    int currType, currItemType, currItemIndex, currEquipInfoSlotIndex, currItemInvenSlotIndex, currSelectBtnActionType;
    int[]? currSocketInfo;
    bool currIsSubWeapon;
    SceneObject[]? activeAbilities;              // the rows; without them the panel is not set up
    int currImprove, currImproveSafeData, currMelt;
    Action? mCallbackClosed;

    /// <summary>The character's window, whose model makes room for the details.</summary>
    static UICharacterPanel? Window => UIController.Screen<UICharacterPanel>();

    public UISoulAnimalEquipPanel? AnimalEquipPanel => field ??= Window?.AnimalEquipPanel;

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_USE_INVEN_ITEM, OnInvenUseItem);
        Listen(BCMsgID.SERVER_R_MARKET_SEARCHRESULT, Server_SearchResult);
        Listen(BCMsgID.SUPER_IMPROVE_EVENT, SuperImproveEvent);
        Listen(BCMsgID.UI_REFRESH_ANIMALINFO, refresh_Exp);
        Listen(BCMsgID.UI_MELT_ITEM, refresh_ItemPreset);
    }

    protected override void Disabled() => isAskingForName = false;

    /// <summary>Builds what the details of every thing need. Screens may call it as often as they like.</summary>
    public void Initialize()
    {
        if (activeAbilities is not null) return;
        Reset();
        loadItemDatas();
        setEquipMentingLabel();
        SET_LABEL_FIXCOLOR(ItemNeedTribeLabel, VynStringTable.Get(100305));
        SET_LABEL_FIXCOLOR(ItemNeedLvLabel, VynStringTable.Get(100196));
        setDefaultBtnSet();
    }

    public void Reset() => SetActivate(false, Closed, -1, -1, null, false);

    /// <summary>Opens the panel for something that the character has.</summary>
    /// <param name="type">0 worn, 1 carried, 8 carried while the character trades.</param>
    /// <param name="slotIndex">Where it is worn; 12 for the second weapon.</param>
    /// <param name="itemInvenSlotIndex">Where it lies in the inventory.</param>
    /// <param name="isSubWeapon">Does not matter: the slot tells.</param>
    public void SetActivate(bool isActive, int type, int slotIndex, int itemInvenSlotIndex, Atlas? currSelectAtlas, bool isSubWeapon)
    {
        currImprove = currImproveSafeData = currMelt = 0;
        currSelectBtnActionType = -1;
        currIsSubWeapon = slotIndex == EquipSlot.SecondWeapon;
        (currType, currEquipInfoSlotIndex, currItemInvenSlotIndex) = (type, slotIndex, itemInvenSlotIndex);
        UI4SinItem?.Hide();
        if (isActive) ShowSlot(Get_SlotIndex(), currSelectAtlas);
        Object.IsActive = isActive;
        if (Window is { IsSubViewActive: false } window) window.CharModel?.SetActiveCharacterCamera1(!isActive);
        refresh_ScrollView();
    }

    void ShowSlot(int slot, Atlas? atlas)
    {
        var item = GET_CURRENT_ITEMFACTOR();
        (currItemIndex, currSocketInfo) = (getCurrItemIndex(slot), item.mSocketInfo);
        currItemType = Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(currItemIndex);
        setSelectItemNameLabel(slot);
        setSelectItemGradeLabel(slot);
        setSelectItemNeedTribeLabel(slot);
        setSelectNeedLvLabel(slot);
        if (currType == Carried && currItemIndex == Reliquary) ShowReliquary();
        if (IsAnimal)
        {
            setSelectItemExp();
            if (item.Check_ITEM_IS_SOUL_ANIMAL()) (currImprove, currImproveSafeData) = (item.mImprove, item.mImproveSafeDate);
        }
        else
        {
            var isGear = IsValidSoulAnimalEquip(currItemIndex);
            setSelectItemEnchantLabel(slot, isGear ? GetSoulAnimalEquipImprove(currItemIndex) : -1);
            if (isGear) setJaeryunLabel();
            else setSelectJaeryunLabel(slot);
            setSuperImprove(slot);
            HideGrowth();
        }
        setSelectItemSpr(slot, atlas);
        setSelectItemGradeBg(slot);
        SET_ACTIVE_GAMEOBJECT(currType == Worn, EquipMentingLabel);
        refresh_CantEquipLabel();
        refresh_JewelSkillInfo(currItemIndex);
        SET_ACTIVE_GAMEOBJECT(getShopIcon(currItemIndex), ShopIcon);
        ShowMark(CostumeCombineIcon, item);
        setMoreInfoMationLabel(currItemIndex);
        setBtnEnable(currItemIndex);
        reOrganizeItemPreset();
        setSuperImproveInfo();
    }

    /// <summary>Opens the panel for a thing that lies nowhere in the character's bag. How it was opened before still counts.</summary>
    public void SetActivate(bool isActive, ITEM_FACTOR itemInfo, Atlas? currSelectAtlas)
    {
        if (isActive) ShowRecord(itemInfo, currSelectAtlas);
        Object.IsActive = isActive;
        refresh_ScrollView();
    }

    void ShowRecord(ITEM_FACTOR item, Atlas? atlas)
    {
        (currItemIndex, currSocketInfo) = (item.mIndex, item.mSocketInfo);
        (currImprove, currImproveSafeData, currMelt) = (item.mImprove, item.mImproveSafeDate, item.mMelt);
        currItemType = Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item.mIndex);
        setItemNameLabel(Tables.GET_NAME_WITH_ITEM_DATA(item.mIndex));
        setItemGradeTypeLabel(GetItemGradeLocalMessage(item.mIndex), GetItemGradeColor(item.mIndex));
        setItemTypeInfoLabel(GetItemTypeLocalMessage(item.mIndex));
        setItemTribeInfoLabel(GetTribeString(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(item.mIndex)));
        setNeedLvLabel(GET_ITEM_REQUIRE_LEVEL(item.mIndex));
        setSuperImprove(ref item);
        ShowMark(CostumeCombineIcon, item);
        SET_ACTIVE_GAMEOBJECT(getShopIcon(item.mIndex), ShopIcon);
        if (IsAnimal) setSelectItemExp(item);
        else
        {
            ShowImprovements(item);
            HideGrowth();
        }
        ShowIcon(ItemIconSpr, atlas, item);
        ShowGrade(item);
        refresh_CantEquipLabel();
        refresh_JewelSkillInfo(item.mIndex);
        setMoreInfoMationLabel(item.mIndex);
        setBtnEnable(item.mIndex);
        reOrganizeItemPreset(item);
    }

    /// <summary>Shows the panel that says where a reliquary is opened: not here, as other boxes are.</summary>
    void ShowReliquary()
    {
        UI4SinItem ??= AssetLoad.CreateUIPrefabLoad("UI4thItemOpen");
        if (UI4SinItem is null) return;
        AttachObj(UI4SinItem, Object);
        UI4SinItem.Show();
    }

    /// <summary>Whether the thing is a pet or a soul animal, which grow.</summary>
    bool IsAnimal => (E_ITEM_TYPE)currItemType is E_ITEM_TYPE.E_SOUL_ANIMAL or E_ITEM_TYPE.E_MYSTIC;

    /// <summary>The slot that is shown: of the equipment when the thing is worn, else of the inventory.</summary>
    public int Get_SlotIndex() => currType == Worn ? currEquipInfoSlotIndex : currItemInvenSlotIndex;

    /// <summary>The thing in the slot that is shown; an empty one when there is no such slot.</summary>
    public ITEM_FACTOR GET_CURRENT_ITEMFACTOR() => GET_SELECT_ITEM_FACTOR(Get_SlotIndex(), currType == Worn);

    /// <summary>What a slot holds; -1 when there is no such slot.</summary>
    public int getCurrItemIndex(int slotIndex)
    {
        if (currType == Worn && slotIndex == EquipSlot.SecondWeapon) return CurrentAvatar.mWeaponInfo.mIndex;
        var slots = currType == Worn ? CurrentAvatar.mEquipInfo : CurrentAvatar.mInventoryInfo;
        return slotIndex >= 0 && slotIndex < slots.Length ? slots[slotIndex].mIndex : -1;
    }

    public int getCurrItemType() => Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(currItemIndex);

    /// <summary>Shows or hides the panel as it is.</summary>
    public void setActivate(bool isActive)
    {
        if (currType != Traded) Window?.CharModel?.SetActiveCharacterCamera1(!isActive);
        Object.IsActive = isActive;
    }

    public void refresh_ScrollView()
    {
        if (itemDataScrollView is { IsRunning: true }) itemDataScrollView.Rewind();
    }
}
