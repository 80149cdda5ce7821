using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Things of one sort that the character carries. The best comes first. What belongs to a sort is up to each list.</summary>
public abstract class BagList : Component
{
    public enum INVEN_TYPE { WEAPON, ARMOR, JEWELRY, ETC }

    /// <summary>A row: the thing as it was when the row was made, and its marks.</summary>
    public sealed class TempInvenItemData
    {
        public int inventoryInfoIndex, inventoryInfoItemIndex, equipType;
        public bool isSelectItem, isSelectSellItem;
        public ITEM_FACTOR itemInfo;

        public TempInvenItemData(int slot, int part, in ITEM_FACTOR item) =>
            (inventoryInfoIndex, inventoryInfoItemIndex, equipType, itemInfo) = (slot, item.mIndex, part, item.Kept());
    }

    public UIListView ListView = new();

    List<TempInvenItemData> sortItemList = [];
    bool isStale;

    protected INVEN_TYPE currInvenType { get; private set; } = INVEN_TYPE.ETC;

    public List<TempInvenItemData> SortItemList => sortItemList;

    public void Initialize()
    {
        sortItemList = [];
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.Init(0);
    }

    public int OnGetItemCount() => sortItemList.Count;

    public void OnUpdateItem(int index, SceneObject cell)
    {
        if (cell.Get<UIInvenItem>() is not { } shown) return;
        var row = sortItemList[index];
        var (item, slot) = (row.inventoryInfoItemIndex, row.inventoryInfoIndex);
        var count = GET_SELECT_ITEM_FACTOR(slot, isEquip: false).mDuplication;
        shown.SetItemData(index, TypeOfCells, item, slot, count, Tables.GetItemAtlas(item), false, row.isSelectItem, IsChecked(row), null);
    }

    /// <summary>Says who hears of a touch on a thing.</summary>
    protected abstract int TypeOfCells { get; }

    protected virtual bool IsChecked(TempInvenItemData row) => row.isSelectSellItem;

    /// <summary>Whether a thing is of the sort that is listed.</summary>
    protected abstract bool Belongs(int item);

    /// <summary>Makes the list anew, from its beginning.</summary>
    protected void List(INVEN_TYPE sort)
    {
        currInvenType = sort;
        sortItemList.Clear();
        var slots = OpenSlots;
        for (var slot = 0; slot < slots.Length; slot++)
            if (Belongs(slots[slot].mIndex)) sortItemList.Add(new(slot, PartOf(slots[slot].mIndex), slots[slot]));
        sortItemList = [.. sortItemList.Order(Comparer<TempInvenItemData>.Create(CompareItems))];
        isStale = false;
        ListView.Reset();
    }

    /// <summary>Orders things by grade, then by kind or number, the highest first.</summary>
    public int CompareItems(TempInvenItemData d1, TempInvenItemData d2)
    {
        var (first, second) = (d1.inventoryInfoItemIndex, d2.inventoryInfoItemIndex);
        var byGrade = Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(second) - Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(first);
        if (byGrade != 0) return byGrade;
        return currInvenType == INVEN_TYPE.ETC
            ? Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(second) - Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(first)
            : second - first;
    }

    /// <summary>
    /// A slot of the inventory changed. What is new in the list stands at its end until the list is made anew. While the character hunts,
    /// many slots change at once, so the rows are filled at the end of the frame.
    /// </summary>
    public void Update_ScrollView(ITEM_FACTOR item, int invenIndex)
    {
        isStale = true;
        var place = RowOf(invenIndex);
        if (item.mDuplication == 0 || !Belongs(item.mIndex))
        {
            if (place >= 0) sortItemList.RemoveAt(place);
        }
        else if (place < 0) sortItemList.Add(new(invenIndex, PartOf(item.mIndex), item));
        else if (sortItemList[place].inventoryInfoItemIndex == item.mIndex)
            sortItemList[place].itemInfo = item.Kept();      // it keeps its marks
        else sortItemList[place] = new(invenIndex, PartOf(item.mIndex), item);
    }

    protected override void LateStep()
    {
        if (!isStale) return;
        isStale = false;
        ListView.Refresh(0);
    }

    /// <summary>Empties the list until it is made anew.</summary>
    public void Reset()
    {
        sortItemList.Clear();
        isStale = true;
    }

    // ---- marks ----

    public void OnCurrSelectItem(int index, int invenIndex)
    {
        foreach (var cell in ListView.Cells<UIInvenItem>()) cell.SetActiveSelectSpr(cell.GetCurrIndex == index);
        if (!sortItemList.Exists(row => row.inventoryInfoIndex == invenIndex)) return;
        foreach (var row in sortItemList) row.isSelectItem = row.inventoryInfoIndex == invenIndex;
        if (index < 0) isStale = true;                           // whoever chose it did not know its row
    }

    public void OnDeselectAll()
    {
        foreach (var row in sortItemList) row.isSelectItem = false;
        foreach (var cell in ListView.Cells<UIInvenItem>()) cell.SetActiveSelectSpr(false);
    }

    /// <summary>Whether a row is marked, in view or not.</summary>
    public bool OnCurrSwitchCheckerItem(int index) => index >= 0 && index < sortItemList.Count && IsChecked(sortItemList[index]);

    /// <returns>-1 when the thing in the slot is not listed.</returns>
    public int RowOf(int slot) => sortItemList.FindIndex(row => row.inventoryInfoIndex == slot);

    public void OnCurrCheckerItem(int index, bool isActive)
    {
        if (index < 0 || index >= sortItemList.Count) return;
        sortItemList[index].isSelectSellItem = isActive;
        ListView.Cell<UIInvenItem>(index)?.SetActiveCheckerSpr(isActive);
    }
}
