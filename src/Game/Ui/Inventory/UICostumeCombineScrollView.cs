/*
 * Lists the costumes of the bag in the order of their slots and marks the rows for the combining
 * window. ListCostumes copies slot and item of each costume into sortItemList, and the list view
 * fills its cells from there through OnUpdateItem. The copy does not follow the bag by itself, so
 * Reset or ResetSortItemListData has to be called after a change. Marks are set straight on the
 * cells that the view holds.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The costumes in the character's bag.</summary>
public sealed class UICostumeCombineScrollView : Component
{
    const int Costumes = 11;

    public UIListView ListView = new();

    readonly List<tempInvenItemData> sortItemList = [];

    /// <summary>
    /// Gives only rows that have a cell at present, so marks and searches do not reach the others.
    /// </summary>
    IEnumerable<(int Index, UIInvenItem Cell)> Rows =>
        from row in ListView.GetList()
        let cell = row.m_GameObject?.Get<UIInvenItem>()
        where cell is not null
        select (row.m_Index, cell);

    public void Initialize()
    {
        ListCostumes();
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.Init(0);
    }

    void ListCostumes()
    {
        sortItemList.Clear();
        var slots = CurrentAvatar.mInventoryInfo;
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].mIndex > 0 && slots[i].Check_IsCostume())
                sortItemList.Add(new() { inventoryInfoIndex = i, inventoryInfoItemIndex = slots[i].mIndex });
    }

    public int OnGetItemCount() => sortItemList.Count;

    public void OnUpdateItem(int index, SceneObject cell)
    {
        // An index past the end is passed over, as the list may have become shorter than the
        // view's rows.
        if (cell.Get<UIInvenItem>() is not { } shown || index >= sortItemList.Count) return;
        var (slot, item) = (sortItemList[index].inventoryInfoIndex, sortItemList[index].inventoryInfoItemIndex);
        shown.SetItemData(index, Costumes, item, slot, GET_SELECT_ITEM_FACTOR(slot, isEquip: false).mDuplication,
            S03_DATA_OBJECT.Instance.GetItemAtlas(item), false, false, false, null);
    }

    public void ResetSortItemListData()
    {
        ListCostumes();
        ListView.Refresh(0);
    }

    public void Reset()
    {
        ResetSortItemListData();
        // The cells stay in use for the new list, so marks of the former choice have to be taken
        // off by hand.
        foreach (var (_, cell) in Rows)
        {
            cell.SetActiveSelectSpr(false);
            cell.SetActiveCheckerSpr(false);
        }
    }

    public void OnCurrSelectItem(int index)
    {
        // Choosing one row unmarks the others in view. The check mark below changes a single row
        // instead, so main costume and material can both keep theirs.
        foreach (var (row, cell) in Rows) cell.SetActiveSelectSpr(row == index);
    }

    public void OnCurrCheckItem(bool isActive, int index)
    {
        foreach (var (row, cell) in Rows)
            if (row == index) cell.SetActiveCheckerSpr(isActive);
    }

    /// <summary>The row of a costume, or -1 while it is not in view.</summary>
    public int FindCurrSelectedItemIndex(int itemIndex, int invenInfoSlotIndex)
    {
        // An emptied entry holds -1 twice and ends here without a search.
        if (itemIndex < 0 || invenInfoSlotIndex < 0) return -1;
        foreach (var (_, cell) in Rows)
            if (cell.GetCurrItemIndex == itemIndex && cell.GetCurrInvenInventoryInfoIndex == invenInfoSlotIndex) return cell.GetCurrIndex;
        return -1;
    }
}
