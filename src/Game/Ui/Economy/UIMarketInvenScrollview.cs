using static Vantor.Game.BagList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Things of one sort in the bag that the market takes. The rows change only when the list is made anew.</summary>
public sealed class UIMarketInvenScrollview : Component
{
    /// <summary>A thing as it was when the list was made.</summary>
    public readonly record struct TempInvenItemData(int slotIndex, int itemIndex, ITEM_FACTOR itemInfo);

    public UIListView ListView = new();

    /// <summary>The text that says that there is nothing to sell.</summary>
    public Label? Lb_Empty;

    List<TempInvenItemData> listSortItem = [];

    public INVEN_TYPE InvenType { get; private set; }

    public void Initialize()
    {
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.Init(0);
    }

    public int OnGetItemCount() => listSortItem.Count;

    /// <summary>Lists the things of a sort, the best first, what is alike in the order of the bag.</summary>
    public void SetCurrSelectItemTypeSort(int invenType)
    {
        InvenType = (INVEN_TYPE)invenType;
        listSortItem.Clear();
        var slots = OpenSlots;
        for (var slot = 0; slot < slots.Length; slot++)
            if (SortOf(slots[slot].mIndex) == InvenType) listSortItem.Add(new(slot, slots[slot].mIndex, slots[slot].Kept()));
        listSortItem = [.. listSortItem.OrderByDescending(static row => Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(row.itemIndex))
            .ThenByDescending(row => InvenType == INVEN_TYPE.ETC ? (int)KindOf(row.itemIndex) : row.itemIndex)];
        ListView.Reset();
        SET_ACTIVE_GAMEOBJECT(listSortItem.Count == 0, Lb_Empty);
    }

    /// <returns>Null for what nobody may sell.</returns>
    static INVEN_TYPE? SortOf(int item) =>
        Tables.GET_ITEM_CHECK_LOCK(item) != 0 || Tables.GET_MARKET_USED_WITH_ITEM_DATA(item) == 0 ? null : (PartOf(item), (int)KindOf(item)) switch
        {
            (3 or 4 or 5 or 7, _) or (_, 40 or 41 or 42) => INVEN_TYPE.ARMOR,                        // also what an animal wears
            (2 or 6 or 8 or >= 10 and <= 15, _) or (_, 45) => INVEN_TYPE.JEWELRY,                    // also its orb
            (0, _) => null,
            (9, _) => INVEN_TYPE.WEAPON,
            _ => INVEN_TYPE.ETC,
        };

    public void Reset_ScrollView() => SetCurrSelectItemTypeSort((int)InvenType);

    public void Reset()
    {
        listSortItem.Clear();
        foreach (var cell in ListView.Cells<UIInvenItem>())
        {
            cell.SetActiveSelectSpr(false);
            cell.SetActiveCheckerSpr(false);
        }
        ListView.Refresh(0);
    }

    public void OnUpdateItem(int index, SceneObject cell)
    {
        if (ListView.E_UI_DetilType != GlobalEnumList.E_UI_DETAIL_TYPE.E_MARKET_INVEN || cell.Get<UIInvenItem>() is not { } shown) return;
        if (index >= listSortItem.Count)
        {
            shown.SetItemData(index, UIInvenItem.GRID_TYPE_MARKET, 0, -1, 0, null, false, false, false, null);
            return;
        }
        var row = listSortItem[index];
        shown.SetItemData_New(index, row.slotIndex, UIInvenItem.GRID_TYPE_MARKET, row.itemInfo, Tables.GetItemAtlas(row.itemIndex),
            isequip: false, isSelectCheck: false, isSellCheck: false, amount: -1, socketList: null);
    }
}
