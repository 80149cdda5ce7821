/*
 * Lists the bag's jewels of one kind, or of several, and feeds them to a list view.
 * SetSelectJewelType copies the matching slots into sortJewelList, sorts them and resets the view,
 * which gets its count and cells through the callbacks set in Initialize. A row's place in the
 * list and its slot in the bag are different numbers, and selection uses both. The rows are a
 * copy, so Reset_ScrollView must run again after the bag changes.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The jewels in the bag that fit a socket. The best comes first.</summary>
public sealed class UIJewelScrollView : Component
{
    /// <summary>A stack of jewels.</summary>
    public sealed class TempInvenJewelData
    {
        public int itemInvenSlotIndex, itemTableIndex, itemAmount;
        public bool isSelect;
    }

    public UIListView ListView = new();

    List<TempInvenJewelData> sortJewelList = [];
    int currentJewelType;

    /// <summary>
    /// The callbacks read the sortJewelList field when called, so SetSelectJewelType may put a new
    /// list there without setting them again.
    /// </summary>
    public void Initialize()
    {
        sortJewelList = [];
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.Init(0);
    }

    public int GetListCount() => sortJewelList.Count;

    public int OnGetItemCount() => sortJewelList.Count;

    /// <param name="requestType">A kind of jewel; 0 for all but orbs, -1 for none.</param>
    public void SetSelectJewelType(int requestType)
    {
        // Kept so that Reset_ScrollView can repeat the same choice.
        currentJewelType = requestType;
        sortJewelList.Clear();
        var slots = CurrentAvatar.mInventoryInfo;
        for (var i = 0; i < slots.Length; i++)
        {
            var kind = Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(slots[i].mIndex);
            if (requestType == 0 ? Check_JewelType(kind) : kind == requestType)
                sortJewelList.Add(new() { itemInvenSlotIndex = i, itemTableIndex = slots[i].mIndex, itemAmount = slots[i].mDuplication });
        }
        // Of two rows equal in the first key, step 7 comes before step 5; at the same step, kind
        // 32 comes before 33. Full ties keep the order of the bag, as the sort is stable.
        sortJewelList = [.. sortJewelList.OrderByDescending(static row => Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(row.itemTableIndex))
            .ThenByDescending(static row => Tables.GET_STEP_WITH_ITEM_DATA(row.itemTableIndex))
            .ThenBy(static row => Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(row.itemTableIndex))];
        ListView.Reset();
    }

    public void OnUpdateItem(int index, SceneObject cell)
    {
        // An index past the end of the list, or a cell without the jewel component, is left as it
        // is.
        if (index >= sortJewelList.Count || cell.Get<UIInvenItem_Jewel>() is not { } shown) return;
        var row = sortJewelList[index];
        shown.SetItemData(index, row.itemInvenSlotIndex, row.itemTableIndex, row.itemAmount, false);
    }

    public void Reset_ScrollView() => SetSelectJewelType(currentJewelType);

    /// <summary>
    /// Empties the list but keeps currentJewelType, so Reset_ScrollView can fill it again.
    /// </summary>
    public void Reset()
    {
        sortJewelList.Clear();
        MarkCell(-1);
        ListView.Refresh(0);
    }

    /// <summary>
    /// Takes the row's place for the mark and the bag slot for the flag. If the slot is not listed,
    /// the mark still moves but the flags stay; otherwise one row is flagged, since a slot gives at
    /// most one row.
    /// </summary>
    public void OnCurrSelectItem(int index, int invenIndex)
    {
        MarkCell(index);
        if (!sortJewelList.Exists(row => row.itemInvenSlotIndex == invenIndex)) return;
        foreach (var row in sortJewelList) row.isSelect = row.itemInvenSlotIndex == invenIndex;
    }

    /// <summary>
    /// Sets the mark on one cell and clears it on the others. Passing -1, which is no place in the
    /// list, clears the marks.
    /// </summary>
    void MarkCell(int index)
    {
        foreach (var row in ListView.GetList()) row.m_GameObject?.Get<UIInvenItem_Jewel>()?.SetActiveSelectSpr(row.m_Index == index);
    }
}
