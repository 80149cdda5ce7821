using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the character carries that fits one place of its equipment, or all that cannot be worn. The best comes first.</summary>
public sealed class UICharacterItemScrollView_new : Component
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

    const int Cells = 0;                         // how they react to a touch

    public UIListView ListView = new();

    /// <summary>Whether the thing in a slot is to be sold. It stays so when its row moves.</summary>
    public Predicate<int> IsForSale = static _ => false;

    List<TempInvenItemData> sortItemList = [];
    int currEquipSlotIndex;
    bool isStale;
    INVEN_TYPE currInvenType = INVEN_TYPE.ETC;

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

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
        var count = GET_SELECT_ITEM_FACTOR(row.inventoryInfoIndex, isEquip: false).mDuplication;
        shown.SetItemData(index, Cells, row.inventoryInfoItemIndex, row.inventoryInfoIndex, count, Tables.GetItemAtlas(row.inventoryInfoItemIndex),
            false, row.isSelectItem, row.isSelectSellItem || IsForSale(row.inventoryInfoIndex), null);
    }

    /// <summary>Lists what fits a place of the equipment. Place 15 is for all that cannot be worn.</summary>
    public void SetCurrSelectItemTypeSort(int currSlotIndex)
    {
        currEquipSlotIndex = currSlotIndex;
        currInvenType = ConvertTo_EquipType(currSlotIndex) switch
        {
            2 or 6 or 8 or 10 or >= 13 and <= 15 => INVEN_TYPE.JEWELRY,
            3 or 4 or 5 or 7 => INVEN_TYPE.ARMOR,
            9 => INVEN_TYPE.WEAPON,
            _ => INVEN_TYPE.ETC,
        };
        sortItemList.Clear();
        var slots = OpenSlots;
        for (var i = 0; i < slots.Length; i++)
        {
            var (part, kind) = (PartOf(slots[i].mIndex), Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(slots[i].mIndex));
            if (Belongs(part, kind)) sortItemList.Add(new(i, part, slots[i]));
        }
        sortItemList = [.. sortItemList.Order(Comparer<TempInvenItemData>.Create(CompareItems))];
        isStale = false;
        ListView.Reset();
    }

    bool Belongs(int part, int kind) => currInvenType switch
    {
        INVEN_TYPE.JEWELRY => part is 2 or 6 or 8 or >= 10 and <= 15 || kind == 45,
        INVEN_TYPE.ARMOR => part is 3 or 4 or 5 or 7 || kind is >= 40 and <= 42,
        INVEN_TYPE.WEAPON => part == 9,
        _ => kind is >= 2 and <= 5 or >= 23 and <= 26 or >= 30 and <= 39 or 46,
    };

    /// <summary>The part of the equipment that is worn at a place.</summary>
    public static int ConvertTo_EquipType(int currSlotIndex)
    {
        ReadOnlySpan<int> parts = [10, 3, 4, 2, 5, 9, 7, 8, 6, 15, 6, 6, 9, 6, 6];
        return currSlotIndex >= 0 && currSlotIndex < parts.Length ? parts[currSlotIndex] : 0;
    }

    /// <summary>By grade, then by kind or number, the highest first.</summary>
    public int CompareItems(TempInvenItemData d1, TempInvenItemData d2)
    {
        var (first, second) = (d1.inventoryInfoItemIndex, d2.inventoryInfoItemIndex);
        var byGrade = Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(second) - Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(first);
        if (byGrade != 0) return byGrade;
        return currInvenType == INVEN_TYPE.ETC
            ? Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(second) - Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(first)
            : second - first;
    }

    public void Reset_ScrollView() => SetCurrSelectItemTypeSort(currEquipSlotIndex);

    /// <summary>
    /// A slot of the inventory changed. What is new in the list stands at its end until the list is made anew. While the character hunts,
    /// many slots change at once, so the rows are filled at the end of the frame.
    /// </summary>
    public void Update_ScrollView(ITEM_FACTOR item, int invenIndex)
    {
        isStale = true;
        var place = sortItemList.FindIndex(row => row.inventoryInfoIndex == invenIndex);
        var part = PartOf(item.mIndex);
        if (item.mDuplication == 0 || !Belongs(part, Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item.mIndex)))
        {
            if (place >= 0) sortItemList.RemoveAt(place);
        }
        else if (place < 0) sortItemList.Add(new(invenIndex, part, item));
        else if (sortItemList[place].inventoryInfoItemIndex == item.mIndex) sortItemList[place].itemInfo = item.Kept();             // it keeps its marks
        else sortItemList[place] = new(invenIndex, part, item);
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

    public void OnCurrSelectItem(int index, int invenIndex)
    {
        foreach (var cell in Living()) cell.SetActiveSelectSpr(cell.GetCurrIndex == index);
        if (!sortItemList.Exists(row => row.inventoryInfoIndex == invenIndex)) return;
        foreach (var row in sortItemList) row.isSelectItem = row.inventoryInfoIndex == invenIndex;
        if (index < 0) isStale = true;                           // whoever chose it did not know its row
    }

    public void OnDeselectAll()
    {
        foreach (var cell in Living()) cell.SetActiveSelectSpr(false);
    }

    public bool OnCurrSwitchCheckerItem(int index) => CellOf(index)?.CheckerIcon is { Object.IsActive: true };

    public void Uncheck(int slot) => OnCurrCheckerItem(sortItemList.FindIndex(row => row.inventoryInfoIndex == slot), false);

    public void OnCurrCheckerItem(int index, bool isActive)
    {
        if (index < 0 || index >= sortItemList.Count) return;
        sortItemList[index].isSelectSellItem = isActive;
        CellOf(index)?.SetActiveCheckerSpr(isActive);
    }

    UIInvenItem? CellOf(int index) => ListView.GetItem(index)?.Get<UIInvenItem>();

    IEnumerable<UIInvenItem> Living()
    {
        foreach (var row in ListView.GetList())
            if (row.m_GameObject?.Get<UIInvenItem>() is { } cell) yield return cell;
    }
}
