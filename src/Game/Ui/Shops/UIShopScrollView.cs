/*
 * Holds the entries of the silver shop's list and feeds them to a ListView, which asks for their
 * number and for the content of a row through two callbacks. Initialize must bind these before
 * rows are wanted. To change the list, callers clear it, add entries in the order they should
 * appear, and then call Rewind or SortOrderRefresh, as adding alone redraws nothing.
 */
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>The list of the shop for silver.</summary>
public sealed class UIShopScrollView : Component
{
    public UIListView ListView = new() { E_UI_DetilType = E_UI_DETAIL_TYPE.E_SHOP };

    readonly List<shopItemData> sortingOrderShopItemList = [];

    static S03_DATA_OBJECT dataObj => S03_DATA_OBJECT.Instance;

    /// <summary>Makes the rows, once.</summary>
    public void Initialize()
    {
        (ListView.OnGetItemCount, ListView.OnUpdateItem) = (OnGetItemCount, OnUpdateItem);
        // Initialize runs again whenever a menu is opened, so rows are made only while there are
        // none.
        if (ListView.GetList().Count == 0) ListView.Init(1);
        ListView.Reset();
    }

    public int OnGetItemCount() => sortingOrderShopItemList.Count;

    public void OnUpdateItem(int index, SceneObject row)
    {
        // A row without a UIShopSilverItem is left untouched. Past the last entry, SetData gets -1
        // and no atlas, which it shows as a row without goods or price.
        if (ListView.E_UI_DetilType != E_UI_DETAIL_TYPE.E_SHOP || row.Get<UIShopSilverItem>() is not { } shown) return;
        if (index < sortingOrderShopItemList.Count && sortingOrderShopItemList[index] is var entry)
            shown.SetData(index, entry.itemIndex, entry.shopType, dataObj.GetItemAtlas(entry.itemIndex));
        else shown.SetData(index, -1, -1, null);
    }

    public void ClearSortOrderShopItemList() => sortingOrderShopItemList.Clear();

    public void AddSortOrderShopSilverItemList(int itemIndex) =>
        sortingOrderShopItemList.Add(new() { shopType = UIShop.SilverGoods, itemIndex = itemIndex });

    /// <summary>
    /// Packs share one item index, so a row's place tells them apart: UIShopSilverItem looks up the
    /// price by that place and passes it on when clicked. The order of adding therefore matters.
    /// </summary>
    public void AddSortOrderShopGoldItemList(int itemIndex) =>
        sortingOrderShopItemList.Add(new() { shopType = UIShop.PacksOfGold, itemIndex = itemIndex });

    public void SortOrderRefresh() => ListView.Refresh(0);

    /// <summary>Shows the list from its beginning.</summary>
    public void Rewind() => ListView.Reset();

    public void OnCurrSelectItem(int index)
    {
        foreach (var row in ListView.GetList())
            if (row.m_GameObject?.Get<UIShopSilverItem>() is { } shown) shown.SetActiveSelectSpr(row.m_Index == index);
    }

    /// <summary>
    /// Touches only the selection; the entries stay until ClearSortOrderShopItemList.
    /// </summary>
    public void Reset() => OnCurrSelectItem(-1);
}
