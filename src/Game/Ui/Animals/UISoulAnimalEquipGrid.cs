using static Vantor.Game.GlobalEnumList.E_UI_DETAIL_TYPE;
using static Vantor.Game.UISoulAnimalEquipPanel;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The pieces in the bag that a soul animal could wear; or the awls with which they are made better, if the list is of that kind.</summary>
public sealed class UISoulAnimalEquipGrid : Component
{
    public delegate void OnSelectItemDelegate(ANIMAL_EQUIP_TYPE tab, SLOT_TYPE slot, int itemID, int invenIndex, Atlas? atlas);

    /// <summary>A slot of the bag as it was when the list was made.</summary>
    public sealed record TempItemData(int inventoryIndex, ITEM_FACTOR info)
    {
        public bool isSelected { get; set; }
    }

    const int GRID_TYPE = 14;

    public UIListView ListView = new();

    /// <summary>Whether touches mean nothing, as the server is asked.</summary>
    public bool SelectDisable;

    int CurSlotIndex;
    List<TempItemData> SortedList = [];
    OnSelectItemDelegate? OnSelectItemEvent;

    protected override void Enabled() => Listen(BCMsgID.UI_SOUL_ANIMAL_EQUIP_SELECT, OnSelectItem);

    public void Initialize(OnSelectItemDelegate onSelectItem)
    {
        OnSelectItemEvent = onSelectItem;
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.Init(0);
    }

    public int OnGetItemCount() => SortedList.Count;

    public void OnChangeTab(ANIMAL_EQUIP_TYPE tab)
    {
        CurSlotIndex = 0;
        SetCurrSelectItemTypeSort(tab);
    }

    /// <summary>Lists the things of a kind, the best first.</summary>
    public void SetCurrSelectItemTypeSort(ANIMAL_EQUIP_TYPE tab)
    {
        SortedList.Clear();
        var slots = OpenSlots;
        for (var i = 0; i < slots.Length; i++)
            if (KindOf(slots[i].mIndex) == tab && (!isDuplication(slots[i].mIndex) || slots[i].mDuplication > 0))
                SortedList.Add(new(i, slots[i].Kept()));
        SortedList = [.. SortedList.OrderByDescending(static row => Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(row.info.mIndex))
            .ThenByDescending(static row => row.info.mIndex).ThenByDescending(static row => row.inventoryIndex)];
        ListView.Refresh(0);
        ListView.SetFocusLeft(CurSlotIndex);
    }

    ANIMAL_EQUIP_TYPE KindOf(int item) => ListView.E_UI_DetilType switch
    {
        E_SOUL_ANIMAL_EQUIP => GetEquipType(item),
        E_SOUL_ANIMAL_EQUIP_ENHANCE => GetEquipTypeFromItemID(item),
        _ => ANIMAL_EQUIP_TYPE.None,
    };

    public static ANIMAL_EQUIP_TYPE GetEquipType(int itemIndex) =>
        IsValidSoulAnimalEquip(itemIndex)
            ? (ANIMAL_EQUIP_TYPE)(Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex) - UISoulAnimalEquipPanel.FirstKind) : ANIMAL_EQUIP_TYPE.None;

    /// <summary>The tab of an awl that makes gear better; none for any other item.</summary>
    public static ANIMAL_EQUIP_TYPE GetEquipTypeFromItemID(int itemIndex) =>
        ItemNumber.IsAwl(itemIndex) ? ANIMAL_EQUIP_TYPE.ENHANCE : ANIMAL_EQUIP_TYPE.None;

    public void OnUpdateItem(int index, SceneObject cell)
    {
        if (cell.Get<UIInvenItem>() is not { } shown || index >= SortedList.Count) return;
        var row = SortedList[index];
        shown.SetItemData(index, GRID_TYPE, row.info.mIndex, row.inventoryIndex, row.info.mDuplication, Tables.GetItemAtlas(row.info.mIndex),
            false, row.isSelected, false, null);
    }

    /// <summary>Called when a cell was touched, here or in the other list of animals' things.</summary>
    public void OnSelectItem(int iconIndex, int invenIndex)
    {
        if (SelectDisable) return;
        Frame(iconIndex);
        var place = SortedList.FindIndex(row => row.inventoryIndex == invenIndex);
        if (place < 0) return;
        foreach (var row in SortedList) row.isSelected = false;
        SortedList[place].isSelected = true;
        CurSlotIndex = place;
        var item = SortedList[place].info.mIndex;
        OnSelectItemEvent?.Invoke(KindOf(item), SLOT_TYPE.INVENTORY, item, invenIndex, Tables.GetItemAtlas(item));
    }

    public void DeselectAllItems()
    {
        foreach (var row in SortedList) row.isSelected = false;
        Frame(-1);
        CurSlotIndex = 0;
    }

    void Frame(int selected)
    {
        foreach (var row in ListView.GetList()) row.m_GameObject?.Get<UIInvenItem>()?.SetActiveSelectSpr(row.m_Index == selected);
    }

    public void Reset()
    {
        SortedList.Clear();
        Frame(-1);
        ListView.Refresh(0);
        SelectDisable = false;
    }
}
