/*
 * Fills a list with the things of a UITradeInven and keeps the selection and check marks on its
 * cells. Initialize must come first, as it stores the panel and gives the list its two callbacks;
 * the list then asks for the count and has each cell filled through them.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Shows a <see cref="UITradeInven"/>. Behind its things lie as many free places as the bag has slots.</summary>
public sealed class UIInvenScrollView : Component
{
    public UIListView ListView = new();

    UITradeInven? uiTradeInvenPanel;

    public void Initialize(UITradeInven tradeInven)
    {
        uiTradeInvenPanel = tradeInven;
        (ListView.OnUpdateItem, ListView.OnGetItemCount) = (OnUpdateItem, OnGetItemCount);
        ListView.Init(0);
    }

    /// <summary>
    /// Counts the bag's slots, not its things: with 30 slots and 12 things, the other 18 rows are
    /// drawn as free places.
    /// </summary>
    public int OnGetItemCount() => CurrentAvatar.mInventoryInfoSize;

    public void OnUpdateItem(int index, SceneObject go)
    {
        if (ListView.E_UI_DetilType != GlobalEnumList.E_UI_DETAIL_TYPE.E_INVEN_ITEM || go.Get<UIInvenItem>() is not { } cell) return;
        // When the panel is missing or has nothing for this index, the match fails and the cell is
        // blanked with -1, which also clears what a reused cell showed before.
        if (uiTradeInvenPanel?.GetItemData(index) is { invenItemFactor: var item, invenItemSlotIndex: var slot })
            cell.SetItemData(index, UIInvenItem.GRID_TYPE_TRADE, item.mIndex, slot, item.mDuplication,
                S03_DATA_OBJECT.Instance.GetItemAtlas(item.mIndex),
                false, false, false, null);
        else cell.SetItemData(index, UIInvenItem.GRID_TYPE_TRADE, -1, -1, -1, null, false, false, false, null);
    }

    public void ReFreshScrollView() => ListView.Refresh(0);

    public void Reset()
    {
        // Refreshing only refills the cells; both marks are taken off separately afterwards.
        ReFreshScrollView();
        foreach (var cell in ListView.Cells<UIInvenItem>())
        {
            cell.SetActiveSelectSpr(false);
            cell.SetActiveCheckerSpr(false);
        }
    }

    public void OnCurrSelectItem(int index)
    {
        // Marks the matching cell and unmarks the others in one pass, so at most one index stays
        // selected.
        foreach (var cell in ListView.Cells<UIInvenItem>()) cell.SetActiveSelectSpr(cell.GetCurrIndex == index);
    }

    public void OnCurrCheckerItem(int index, bool isActive) => ListView.Cell<UIInvenItem>(index)?.SetActiveCheckerSpr(isActive);

    /// <summary>
    /// Only reads the check mark and changes nothing; without a cell or icon for the index the
    /// answer is false.
    /// </summary>
    public bool OnCurrSwitchCheckerItem(int index) => ListView.Cell<UIInvenItem>(index)?.CheckerIcon is { Object.IsActive: true };
}
