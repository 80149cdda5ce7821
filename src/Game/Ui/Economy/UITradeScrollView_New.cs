using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;

namespace Vantor.Game;

/// <summary>What the character may give away, one of four sorts at a time.</summary>
public sealed class UITradeScrollView_New : BagList
{
    /// <summary>Says who hears of a touch on a thing: the trade window, or the bag's page for what is put aside.</summary>
    public int CellType = UIInvenItem.GRID_TYPE_TRADE;

    protected override int TypeOfCells => CellType;

    public Atlas? Get_EquipIcon_Atals(int itemIndex) => Tables.GetItemAtlas(itemIndex);

    /// <summary>Lists everything of a sort that is not bound to the character.</summary>
    /// <param name="invenType">A number of <see cref="BagList.INVEN_TYPE"/>.</param>
    public void SetCurrSelectItemTypeSort(int invenType) => List((INVEN_TYPE)invenType);

    public void Reset_ScrollView() => List(currInvenType);

    protected override bool Belongs(int item) => SortOf(item) == currInvenType;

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

    public void OnDeactive_AllCheckerItem() => OnDeselectAll();

    public void OnCurrCheckerItem(int index, bool isActive, int invenIndex) => OnCurrCheckerItem(index, isActive);
}
