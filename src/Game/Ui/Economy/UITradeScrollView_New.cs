using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;
using INVEN_TYPE = Vantor.Game.UICharacterItemScrollView_new.INVEN_TYPE;
using TempInvenItemData = Vantor.Game.UICharacterItemScrollView_new.TempInvenItemData;

namespace Vantor.Game;

/// <summary>What the character may give away, one of four sorts at a time. The best comes first.</summary>
public sealed class UITradeScrollView_New : Component
{
    public UIListView ListView = new();

    /// <summary>Says who hears of a touch on a thing: the trade window, or the bag's page for what is put aside.</summary>
    public int CellType = UIInvenItem.GRID_TYPE_TRADE;

    List<TempInvenItemData> sortItemList = [];
    INVEN_TYPE currInvenType = INVEN_TYPE.ETC;
    bool isStale;

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    public void Initialize()
    {
        sortItemList = [];
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.Init(0);
    }

    public int OnGetItemCount() => sortItemList.Count;

    public void OnUpdateItem(int index, SceneObject go)
    {
        if (go.Get<UIInvenItem>() is not { } cell) return;
        var row = sortItemList[index];
        var (item, slot) = (row.inventoryInfoItemIndex, row.inventoryInfoIndex);
        var count = GET_SELECT_ITEM_FACTOR(slot, isEquip: false).mDuplication;
        cell.SetItemData(index, CellType, item, slot, count, Get_EquipIcon_Atals(item), false, row.isSelectItem, false, null);
    }

    public Atlas? Get_EquipIcon_Atals(int itemIndex) => Tables.GetItemAtlas(itemIndex);

    /// <summary>Lists everything of a sort that is not bound to the character.</summary>
    /// <param name="invenType">A number of <see cref="INVEN_TYPE"/>.</param>
    public void SetCurrSelectItemTypeSort(int invenType)
    {
        currInvenType = (INVEN_TYPE)invenType;
        sortItemList.Clear();
        var slots = OpenSlots;
        for (var slot = 0; slot < slots.Length; slot++)
            if (SortOf(slots[slot].mIndex) == currInvenType) sortItemList.Add(new(slot, PartOf(slots[slot].mIndex), slots[slot]));
        sortItemList = [.. sortItemList.OrderByDescending(static row => Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(row.inventoryInfoItemIndex))
            .ThenByDescending(row => currInvenType == INVEN_TYPE.ETC ? (int)KindOf(row.inventoryInfoItemIndex) : row.inventoryInfoItemIndex)];
        isStale = false;
        ListView.Reset();
    }

    public void Reset_ScrollView() => SetCurrSelectItemTypeSort((int)currInvenType);

    /// <returns>Null for what cannot be given away.</returns>
    static INVEN_TYPE? SortOf(int item) => Tables.GET_ITEM_CHECK_LOCK(item) != 0 ? null : (PartOf(item), KindOf(item)) switch
    {
        (1, E_ITEM_TYPE.E_45_JEWEL_PET) => INVEN_TYPE.JEWELRY,
        (3 or 4 or 5 or 7, _) or (_, (E_ITEM_TYPE)40 or (E_ITEM_TYPE)41 or (E_ITEM_TYPE)42) => INVEN_TYPE.ARMOR,      // also what an animal wears
        (2 or 6 or 8 or >= 10 and <= 15, _) => INVEN_TYPE.JEWELRY,
        (0, _) => null,
        (9, _) => INVEN_TYPE.WEAPON,
        _ => INVEN_TYPE.ETC,
    };

    /// <summary>A slot of the inventory changed. What is new stands at the end until the list is made anew.</summary>
    public void Update_ScrollView(ITEM_FACTOR item, int invenIndex)
    {
        isStale = true;
        var place = sortItemList.FindIndex(row => row.inventoryInfoIndex == invenIndex);
        var row = new TempInvenItemData(invenIndex, PartOf(item.mIndex), item);
        if (item.mDuplication == 0 || SortOf(item.mIndex) != currInvenType)
        {
            if (place >= 0) sortItemList.RemoveAt(place);
        }
        else if (place < 0) sortItemList.Add(row);
        else
        {
            row.isSelectItem = sortItemList[place].isSelectItem && sortItemList[place].inventoryInfoItemIndex == item.mIndex;
            sortItemList[place] = row;
        }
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
        OnDeactive_AllCheckerItem();
        foreach (var cell in Cells()) cell.SetActiveCheckerSpr(false);
        ListView.Refresh(0);
    }

    public void OnCurrSelectItem(int index, int invenIndex)
    {
        foreach (var cell in Cells()) cell.SetActiveSelectSpr(cell.GetCurrIndex == index);
        if (!sortItemList.Exists(row => row.inventoryInfoIndex == invenIndex)) return;
        foreach (var row in sortItemList) row.isSelectItem = row.inventoryInfoIndex == invenIndex;
    }

    public void OnDeactive_AllCheckerItem()
    {
        foreach (var cell in Cells()) cell.SetActiveSelectSpr(false);
    }

    public bool OnCurrSwitchCheckerItem(int index) => CellOf(index)?.CheckerIcon is { Object.IsActive: true };

    public void OnCurrCheckerItem(int index, bool isActive, int invenIndex) => CellOf(index)?.SetActiveCheckerSpr(isActive);

    UIInvenItem? CellOf(int index) => ListView.GetItem(index)?.Get<UIInvenItem>();

    IEnumerable<UIInvenItem> Cells()
    {
        foreach (var row in ListView.GetList())
            if (row.m_GameObject?.Get<UIInvenItem>() is { } cell) yield return cell;
    }
}
