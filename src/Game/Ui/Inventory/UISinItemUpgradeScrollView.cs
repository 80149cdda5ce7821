/*
 * Lists the pieces in the bag that CanBeUpgraded accepts, and marks the chosen one.
 * FindCanUpgradeItem makes the rows from the current avatar's inventory; the ListView then asks
 * for them through OnGetItemCount and OnUpdateItem, which Initialize has to connect first. A row
 * is known by its inventory slot, a visible cell by its place in the sorted list, so a choice
 * needs both numbers.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What dragon balls can raise. The best comes first.</summary>
public sealed class UISinItemUpgradeScrollView : Component
{
    public sealed class TempInvenItemData
    {
        public int itemInvenSlotIndex, itemTableIndex, itemEnhanceLevel;
        public bool isSelect;
    }

    const int Upgradable = 6;

    public UIListView ListView = new();

    List<TempInvenItemData> sortItemList = [];

    public void Initialize()
    {
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.Init(0);
    }

    public int OnGetItemCount() => sortItemList.Count;

    public void FindCanUpgradeItem()
    {
        sortItemList.Clear();
        var slots = CurrentAvatar.mInventoryInfo;
        for (var i = 0; i < slots.Length; i++)
            if (UtilitySetting.CanBeUpgraded(ref slots[i]))
                sortItemList.Add(new() { itemInvenSlotIndex = i, itemTableIndex = slots[i].mIndex, itemEnhanceLevel = slots[i].mImprove });
        // The sort is stable: pieces that are equal in all three keys stay in the order of their
        // slots.
        sortItemList = [.. sortItemList.OrderByDescending(static row => Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(row.itemTableIndex))
            .ThenByDescending(static row => Tables.GET_STEP_WITH_ITEM_DATA(row.itemTableIndex))
            .ThenBy(static row => Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(row.itemTableIndex))];
        ListView.Reset();
    }

    public void OnUpdateItem(int index, SceneObject cell)
    {
        if (cell.Get<UIInvenItem>() is not { } shown || index >= sortItemList.Count) return;
        var row = sortItemList[index];
        shown.SetItemData(index, Upgradable, row.itemTableIndex, row.itemInvenSlotIndex, 1, Tables.GetItemAtlas(row.itemTableIndex), false,
            row.isSelect, false, null);
    }

    public void refresh_ListView()
    {
        foreach (var row in sortItemList) row.isSelect = false;
        ListView.Refresh(0);
    }

    public void OnCurrSelectItem(int index, int inventorySlot)
    {
        // The mark goes to the data and to the cells. Cells filled later take it from isSelect in
        // OnUpdateItem; those already in view are changed directly by the second loop.
        foreach (var row in sortItemList) row.isSelect = row.itemInvenSlotIndex == inventorySlot;
        foreach (var row in ListView.GetList()) row.m_GameObject?.Get<UIInvenItem>()?.SetActiveSelectSpr(row.m_Index == index);
    }
}
