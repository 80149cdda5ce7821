/*
 * Builds the rows of materials from the bag and feeds them to ListView. Initialize creates the
 * lists for one type and hooks up the callbacks; Reset then reads OpenSlots again and redraws.
 * Stones are kept twice, once per slot and once summed per item, and laying stones aside changes
 * the sums alone. Meltable things have a single list, sorted by rank. ListView gets its rows by
 * OnGetItemCount and OnUpdateItem, which go through Shown to find the list for the current type.
 */
using static Vantor.Game.GlobalEnumList.E_UI_DETAIL_TYPE;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What the character carries that the smith can use. It lists what there was when it was made; what the player has laid beside the
/// anvil counts as gone until then.
/// </summary>
public sealed class UICharacterEnhanceScrollView : Component
{
    public const int Enhance = 0, Upward = 1, Melt = 2, EnhanceHigh = 3, EnhanceLow = 4;        // what is listed

    const int Material = 3;                      // a kind of thing
    const int PureSalt = 1051, Salt = 1048;

    public UIListView ListView = new();

    /// <summary>
    /// The first list of a pair has a row for each slot, the second a row for each item. A stone in
    /// slots 2 and 5 with 10 and 15 pieces gives two rows in the first and one row of 25 in the
    /// second.
    /// </summary>
    List<TempInvenItemFactor_Material>? invenItemList_Enhance_Material, displayMaterialList_Enhance;
    List<TempInvenItemFactor_Material>? invenItemList_Upward_Material, displayMaterialList_Upward;
    List<TempInvenItemFactor_Material>? invenItemList_Melt_Material;

    /// <summary>The stacks of stones, one for each slot, in their order.</summary>
    public List<TempInvenItemFactor_Material> RealEhanceMaterialList => invenItemList_Enhance_Material ?? [];

    public List<TempInvenItemFactor_Material> RealUpwardMaterialList => invenItemList_Upward_Material ?? [];

    /// <summary>The list that is seen, and what a touch on it begins.</summary>
    (List<TempInvenItemFactor_Material>? Rows, int Touch) Shown => ListView.E_UI_DetilType switch
    {
        E_INVEN_ENHANCE_MATERIAL => (displayMaterialList_Enhance, 5),
        E_INVEN_UP_DOWN_MATERIAL => (displayMaterialList_Upward, 7),
        E_INVEN_MELT_MATERIAL => (invenItemList_Melt_Material, 9),
        _ => (null, 0),
    };

    public void Initialize(int type)
    {
        // Lists and callbacks are in place before Init, in case it asks for rows. Only Enhance,
        // Upward and Melt create lists; EnhanceHigh and EnhanceLow share those of Enhance.
        initData(type);
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.Init(0);
    }

    public void initData(int type)
    {
        if (type == Enhance)
            (invenItemList_Enhance_Material, displayMaterialList_Enhance) =
                (invenItemList_Enhance_Material ?? [], displayMaterialList_Enhance ?? []);
        if (type == Upward)
            (invenItemList_Upward_Material, displayMaterialList_Upward) =
                (invenItemList_Upward_Material ?? [], displayMaterialList_Upward ?? []);
        if (type == Melt) invenItemList_Melt_Material ??= [];
    }

    /// <summary>Lists anew the things that can be laid on the anvil.</summary>
    /// <param name="invenIndex">The slot of the thing that is to be melted into, which is no material for itself; or -1.</param>
    public void Reset(int type, int invenIndex)
    {
        resetInvenItemDatas(type, invenIndex);
        foreach (var cell in ListView.Cells<UIInvenItem>())
        {
            cell.SetActiveSelectSpr(false);
            cell.SetActiveCheckerSpr(false);
        }
        ListView.Refresh(0);
        ListView.Reset();
    }

    public void ReFreshScrollView() => ListView.Refresh(0);

    public void resetInvenItemDatas(int type, int invenIndex)
    {
        // EnhanceHigh can be listed without an earlier Initialize for Enhance, as this creates
        // missing lists; those already there are kept.
        if (type == EnhanceHigh) initData(Enhance);
        if (type == Melt) ListMeltable(invenIndex);
        else if (type == Upward) ListStones(invenItemList_Upward_Material, displayMaterialList_Upward, Smith.IsUpgradeStone);
        else ListStones(invenItemList_Enhance_Material, displayMaterialList_Enhance, item => IsWhetstone(item, type));
    }

    static bool IsWhetstone(int item, int type)
    {
        // Kinds 2 and 3 count as high, 0 and 1 as low. A stone of kind 1 alone is therefore
        // offered for Enhance and EnhanceLow, but not for EnhanceHigh.
        var (first, last) = type switch { EnhanceHigh => (2, 3), EnhanceLow => (0, 1), _ => (0, 3) };
        for (var kind = first; kind <= last; kind++)
            if (Check_EnhanceStoneType(item, kind)) return true;
        return false;
    }

    static void ListStones(List<TempInvenItemFactor_Material>? slots, List<TempInvenItemFactor_Material>? sums, Predicate<int> isWanted)
    {
        if (slots is null || sums is null) return;
        slots.Clear();
        sums.Clear();
        var bag = OpenSlots;
        for (var i = 0; i < bag.Length; i++)
        {
            var (item, count) = (bag[i].mIndex, bag[i].mDuplication);
            if (item <= 0 || Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item) != Material || !isWanted(item)) continue;
            // Row is called anew for each list: with one shared object, adding to the sum would
            // also change the slot's own amount.
            slots.Add(Row(i, item, count));
            if (Find(sums, item) is { } sum) sum.Amount += count;
            else sums.Add(Row(i, item, count));
        }
    }

    /// <summary>
    /// The target is left out by slot, so an equal item in another slot is still offered; -1
    /// matches no slot and leaves out nothing.
    /// </summary>
    void ListMeltable(int target)
    {
        if (invenItemList_Melt_Material is null) return;
        List<TempInvenItemFactor_Material> rows = [];
        var bag = OpenSlots;
        for (var i = 0; i < bag.Length; i++)
            if (i != target && CanBeMelted(bag[i]))
                rows.Add(Row(i, bag[i].mIndex, bag[i].mDuplication, Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(bag[i].mIndex)));
        // The sort is stable, so equal rows stay in slot order. Within one rank 1051 comes before
        // 1048, and other items follow.
        invenItemList_Melt_Material =
            [.. rows.OrderByDescending(static row => row.rank)
                .ThenBy(static row => row.InvenItemSlotItemIndex_Material switch { PureSalt => 0, Salt => 1, _ => 2 })];
    }

    static TempInvenItemFactor_Material Row(int slot, int item, int count, int rank = 0) =>
        new() { invenItemSlotIndex_Material = slot, InvenItemSlotItemIndex_Material = item, Amount = count, rank = rank };

    static TempInvenItemFactor_Material? Find(List<TempInvenItemFactor_Material>? rows, int item) =>
        rows?.Find(row => row.InvenItemSlotItemIndex_Material == item);

    // ---- how much is left ----

    /// <summary>How many of a material there are; -1 when there is none in the list.</summary>
    public int GetEhanceMaterialAmount(int itemIndex) => Find(displayMaterialList_Enhance, itemIndex)?.Amount ?? -1;

    /// <summary>
    /// 0 and -1 differ: an item whose stones are all laid aside keeps its row, with 0.
    /// </summary>
    public int GetUpwardMaterialAmount(int itemIndex) => Find(displayMaterialList_Upward, itemIndex)?.Amount ?? -1;

    /// <param name="amount">Below 0 to lay stones aside, above 0 to give them back.</param>
    public void TempChange_Enhance_Material_Amount(int itemIndex, int amount) => Find(displayMaterialList_Enhance, itemIndex)?.Amount += amount;

    /// <summary>
    /// An item without a row is passed over. No lower bound is applied, so the caller must not lay
    /// aside more than the sum holds.
    /// </summary>
    public void TempChange_UpDown_Material_Amount(int itemIndex, int amount) => Find(displayMaterialList_Upward, itemIndex)?.Amount += amount;

    public int GetCurrInvenItemCnt_Enhance_Material() => displayMaterialList_Enhance?.Count ?? 0;

    public int GetCurrInvenItemCnt_UP_Down_Material() => displayMaterialList_Upward?.Count ?? 0;

    public int GetCurrInvenItemCnt_Melt_Material() => invenItemList_Melt_Material?.Count ?? 0;

    public TempInvenItemFactor_Material? GetCurrInvenItemData_Enhance_Material(int index) => At(displayMaterialList_Enhance, index);

    public TempInvenItemFactor_Material? GetCurrInvenItemData_UP_Down_Material(int index) => At(displayMaterialList_Upward, index);

    public TempInvenItemFactor_Material? GetCurrInvenItemData_Melt_Material(int index) => At(invenItemList_Melt_Material, index);

    /// <summary>
    /// An index beyond either end gives null, which OnUpdateItem draws as an empty cell.
    /// </summary>
    static TempInvenItemFactor_Material? At(List<TempInvenItemFactor_Material>? rows, int index) =>
        index < 0 ? null : rows?.ElementAtOrDefault(index);

    // ---- cells ----

    public int OnGetItemCount() => Shown.Rows?.Count ?? 0;

    public void OnUpdateItem(int index, SceneObject cell)
    {
        if (cell.Get<UIInvenItem>() is not { } shown) return;
        var (rows, touch) = Shown;
        // A cell without a row is written too, with -1 and no atlas, so that nothing remains from
        // an earlier row.
        if (index < CurrentAvatar.mInventoryInfoSize && At(rows, index) is { } row)
        {
            var item = row.InvenItemSlotItemIndex_Material;
            shown.SetItemData(index, touch, item, row.invenItemSlotIndex_Material, row.Amount, Tables.GetItemAtlas(item), false,
                index == selected, false, null);
        }
        else shown.SetItemData(index, touch, -1, -1, -1, null, false, false, false, null);
    }

    /// <summary>
    /// A row number in the shown list, not an item or a slot; -1 marks nothing.
    /// </summary>
    int selected = -1;

    /// <summary>Marks what is chosen. The mark stays when the list is scrolled.</summary>
    public void OnCurrSelectItem(int index)
    {
        // Stored for OnUpdateItem, which marks cells drawn later; the loop below reaches only
        // those that exist now.
        selected = index;
        foreach (var cell in ListView.Cells<UIInvenItem>()) cell.SetActiveSelectSpr(cell.GetCurrIndex == index);
    }

    /// <summary>The row that shows a thing; -1 when none does.</summary>
    public int RowOf(int itemIndex) => Shown.Rows?.FindIndex(row => row.InvenItemSlotItemIndex_Material == itemIndex) ?? -1;

    public void OnCurrCheckerItem(int index, bool isActive) => ListView.Cell<UIInvenItem>(index)?.SetActiveCheckerSpr(isActive);

    /// <summary>
    /// Only reads the mark and switches nothing. Without a cell or a checker icon the answer is
    /// false.
    /// </summary>
    public bool OnCurrSwitchCheckerItem(int index) => ListView.Cell<UIInvenItem>(index)?.CheckerIcon is { Object.IsActive: true };
}
