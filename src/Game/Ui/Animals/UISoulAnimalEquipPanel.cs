using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Dresses a soul animal, which the character wears or carries: a helmet, a saddle and gloves. It shows what the server has answered, and
/// brings the character's window back when it closes.
/// </summary>
public sealed partial class UISoulAnimalEquipPanel : UIObj
{
    /// <summary>The tabs, which are also the animal's sockets; the last is the list of awls where gear is made better.</summary>
    public enum ANIMAL_EQUIP_TYPE { None = -1, HELMET, SADDLE, GLOVE, ENHANCE }

    /// <summary>The place of a piece that the player has touched.</summary>
    public enum SLOT_TYPE { NONE = -1, EQUIPMENT = TYPE_EQUIPMENT, INVENTORY = TYPE_INVENTORY }

    public const int EQUIP_SLOT_ANIMAL = 7;

    /// <summary>How the detail panel shows a piece: worn by the animal, or in the bag.</summary>
    public const int TYPE_EQUIPMENT = 200, TYPE_INVENTORY = 201;

    /// <summary>The item kind of the first piece of gear; the others follow.</summary>
    internal const int FirstKind = 40;

    const int Worn = -1, Click = 3;

    public Label? AnimalName;
    public OptionLabelSet?[] OptionLabels = [], EquipLabels = [];

    /// <summary>The objects that light up the tab which is open.</summary>
    public SceneObject?[] TabObjects = [];

    public SceneObject? SetOption;
    public UIToolTipSub? Tooltip;
    public UISoulAnimalEquipGrid? EquipGrid;
    public AnimalCam? AnimalCam;
    public AnimalEquipSlot?[] EquipSlots = [];
    public UIEquipmentInfo_new? EquipInfoPopup;

    /// <summary>The animal's place in the bag; -1 for the one that the character wears.</summary>
    int AnimalInvenIndex = Worn;

    ANIMAL_EQUIP_TYPE CurrentTab;

    public SLOT_TYPE PopupOpenedFrom { get; private set; } = SLOT_TYPE.NONE;

    static UICharacterPanel? Window => UIController.Screen<UICharacterPanel>();

    public ITEM_FACTOR CurrentAnimal => AnimalAt(AnimalInvenIndex);

    static ITEM_FACTOR AnimalAt(int slot) => GET_SELECT_ITEM_FACTOR(slot == Worn ? EQUIP_SLOT_ANIMAL : slot, isEquip: slot == Worn);

    public UISoulAnimalEquipGrid? Grid() => EquipGrid;

    public override void Initialize(int depth)
    {
        base.Initialize(depth);
        EquipInfoPopup?.Initialize();
        AnimalCam?.Initialize();
        EquipGrid?.Initialize(OnSelectItem);
        EquipInfoPopup?.Reset();
        Object.Hide();
        foreach (var slot in EquipSlots) slot?.Initialize(OnSelectItemForSlot);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_CLICK_EHANCE_BUTTON, OnClickEnhance);
        Listen(BCMsgID.UI_CLICK_UPDOWN_BUTTON, OnClickEquipButton);
        Listen(BCMsgID.UI_INVENTORY_UPDATE, OnItemInfoUpdate);
        Listen(BCMsgID.UI_INVEN_ITEM_EXIT, OnCloseEquipInfo);
    }

    // ---- opening and closing ----

    /// <param name="slotIndex">Where the animal is in the bag, or -1 for the one that the character wears.</param>
    public void ActivateUI(int slotIndex, int itemIndex)
    {
        AnimalCam?.SetActive(true, slotIndex);
        ActivateUI();
        if (AnimalAt(slotIndex).mIndex != itemIndex) return;
        AnimalInvenIndex = slotIndex;
        Refreash();
        SelectSlot(null);
        InternalChangeTab(ANIMAL_EQUIP_TYPE.HELMET);
    }

    public override void ActivateUI()
    {
        const int ownWayOut = -1;
        ShowWindow(isShown: false, (int)eMainMenu_TYPE.eSoulAnimalEquip, ownWayOut);
        setactivate(true);
        Global.PLAY_UI_EFFECT_SOUND(Click);
    }

    public override void DeActivateUI()
    {
        ShowWindow(isShown: true, (int)eMainMenu_TYPE.eCharacter, shortcut: 0);
        setactivate(false);
        EquipInfoPopup?.Reset();
    }

    /// <summary>Shows or hides the character's window. It is only out of sight: closing it would close this screen, too.</summary>
    static void ShowWindow(bool isShown, int page, int shortcut)
    {
        if (Window is not { } window || window.Object.IsActive == isShown) return;
        window.Object.IsActive = isShown;
        UIController.Screen<UITopMenu>()?.SetMenuNameLabel(page, shortcut);
    }

    public void OnClickClose()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        DeActivateUI();
    }

    // ---- tabs ----

    public void OnClickTab_Helmet() => ChangeTab(ANIMAL_EQUIP_TYPE.HELMET);
    public void OnClickTab_Saddle() => ChangeTab(ANIMAL_EQUIP_TYPE.SADDLE);
    public void OnClickTab_Glove() => ChangeTab(ANIMAL_EQUIP_TYPE.GLOVE);

    void ChangeTab(ANIMAL_EQUIP_TYPE tab)
    {
        if (tab != CurrentTab) InternalChangeTab(tab);
    }

    void InternalChangeTab(ANIMAL_EQUIP_TYPE tab)
    {
        CurrentTab = tab;
        EquipGrid?.OnChangeTab(tab);
        for (var i = 0; i < TabObjects.Length; i++) SET_ACTIVE_GAMEOBJECT(i == (int)tab, TabObjects[i]);
    }

    // ---- choosing a piece ----

    void OnSelectItem(ANIMAL_EQUIP_TYPE tab, SLOT_TYPE slot, int itemID, int invenIndex, Atlas? atlas)
    {
        if (EquipInfoPopup is { Object.IsActiveInTree: true }) EquipInfoPopup.OnClickExit();
        if (slot == SLOT_TYPE.INVENTORY) itemID = GET_SELECT_ITEM_FACTOR(invenIndex, isEquip: false).mIndex;
        else invenIndex = -1;
        PopupOpenedFrom = slot;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        EquipInfoPopup?.SetActivateForAnimalEquip(true, (int)slot, itemID, GetSoulAnimalEquipImprove(FirstKind + (int)tab, itemID), atlas,
            invenIndex);
    }

    void OnSelectItemForSlot(ANIMAL_EQUIP_TYPE equipType, AnimalEquipSlot slot)
    {
        ChangeTab(equipType);
        if (EquipInfoPopup is { Object.IsActiveInTree: true }) EquipInfoPopup.OnClickExit();
        EquipGrid?.DeselectAllItems();
        if (!slot.IsEquiped)
        {
            Global.PLAY_UI_EFFECT_SOUND(Click);
            return;
        }
        OnSelectItem(equipType, SLOT_TYPE.EQUIPMENT, slot.ItemIndex, 0, slot.Atlas);
        SelectSlot(slot);
    }

    void SelectSlot(AnimalEquipSlot? selected)
    {
        foreach (var slot in EquipSlots) slot?.SetSelectBox(slot == selected);
    }

    void OnCloseEquipInfo(int type)
    {
        SelectSlot(null);
        PopupOpenedFrom = SLOT_TYPE.NONE;
    }

    // ---- what the detail panel's buttons do ----

    void OnClickEquipButton(int slotType, int invenIndex, int equipIndex)
    {
        if (CurrentAvatar.mLevel < Tables.GET_LEVEL_WITH_ITEM_DATA(equipIndex)
            || UISoulAnimalEquipGrid.GetEquipType(equipIndex) is not (>= 0 and var socket)) return;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        var (isPutOn, animal) = (slotType == TYPE_INVENTORY, CurrentAnimal);
        if (animal.mIndex == 0) return;
        if (animal.mSocketInfo[(int)socket] > 0 && !CheckEmptyInventorySlot(1))
        {
            Global.SHOW_MESSAGE_2(VynStringTable.Get(10477), Color.White);           // no room for what it wears
            return;
        }
        S02_NETWORK_OBJECT.Instance.T_ANIMAL_ITEM_EQUIP(AnimalInvenIndex, isPutOn ? invenIndex : GetEmptyInventoryIndex(equipIndex),
            (int)socket, isPutOn);
    }

    void OnClickEnhance(int slotType, int invenIndex, int itemID)
    {
        const int wornByNone = -2;
        if (!IsCanEnhancedSoulAnimalEquip(itemID)) return;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        UIController.Load<UISoulAnimalEquipEnhance>("UISoulAnimalEquipEnhance")?
            .ActivateUI(slotType == TYPE_INVENTORY ? wornByNone : AnimalInvenIndex, invenIndex, itemID);
        AnimalCam?.SetActive(false, 0);
    }

    // ---- answers ----

    public void OnEquipEnd(int result)
    {
        EquipInfoPopup?.OnClickExit();
        InternalChangeTab(CurrentTab);
        AnimalCam?.LoadModel(CurrentAnimal);
        Refreash();
    }

    void OnItemInfoUpdate(int itemIndex)
    {
        InternalChangeTab(UISoulAnimalEquipGrid.GetEquipType(itemIndex) is >= 0 and var tab ? tab : CurrentTab);
        Refreash();
        AnimalCam?.LoadModel(CurrentAnimal);
    }

    public void OnCloseEnhancePopup()
    {
        InternalChangeTab(CurrentTab);
        AnimalCam?.SetActive(true, CurrentAnimal);
        PopupOpenedFrom = SLOT_TYPE.NONE;
    }

    public void Refreash()
    {
        var animal = CurrentAnimal;
        SetDatas(animal);
        SetTooltip(animal);
        SetEquipmetns(animal);
    }

    void SetEquipmetns(in ITEM_FACTOR animal)
    {
        var least = GetSoulAnimalMinimumEquipImprove(animal);
        for (var i = 0; i < EquipSlots.Length; i++)
        {
            EquipSlots[i]?.SetActive(animal.mSocketInfo[i]);
            EquipSlots[i]?.SetImproveEffect(least);
        }
    }
}
