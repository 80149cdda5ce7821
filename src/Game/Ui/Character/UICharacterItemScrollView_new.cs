using static Vantor.Game.ItemLook;

namespace Vantor.Game;

/// <summary>What the character carries that fits one place of its equipment, or all that cannot be worn.</summary>
public sealed class UICharacterItemScrollView_new : BagList
{
    /// <summary>Tells whether the thing in a slot is to be sold. It stays so when its row moves.</summary>
    public Predicate<int> IsForSale = static _ => false;

    /// <summary>Frames in which nothing lies. A list that is longer scrolls, and would pass over them.</summary>
    public SceneObject? EmptyPlaces;

    int currEquipSlotIndex;

    protected override void LateStep()
    {
        base.LateStep();
        if (EmptyPlaces is null) return;
        EmptyPlaces.IsActive = SortItemList.Count <= EmptyPlaces.Children.Count;
        EmptyPlaces.LocalPosition = new(0, ListView.FirstLine, 0);
    }

    protected override int TypeOfCells => 0;

    protected override bool IsChecked(TempInvenItemData row) => row.isSelectSellItem || IsForSale(row.inventoryInfoIndex);

    /// <summary>Lists what fits a place of the equipment. Place 15 is for all that cannot be worn.</summary>
    public void SetCurrSelectItemTypeSort(int currSlotIndex)
    {
        currEquipSlotIndex = currSlotIndex;
        List(ConvertTo_EquipType(currSlotIndex) switch
        {
            2 or 6 or 8 or 10 or >= 13 and <= 15 => INVEN_TYPE.JEWELRY,
            3 or 4 or 5 or 7 => INVEN_TYPE.ARMOR,
            9 => INVEN_TYPE.WEAPON,
            _ => INVEN_TYPE.ETC,
        });
    }

    protected override bool Belongs(int item)
    {
        var (part, kind) = (PartOf(item), Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item));
        return currInvenType switch
        {
            INVEN_TYPE.JEWELRY => part is 2 or 6 or 8 or >= 10 and <= 15 || kind == 45,
            INVEN_TYPE.ARMOR => part is 3 or 4 or 5 or 7 || kind is >= 40 and <= 42,
            INVEN_TYPE.WEAPON => part == 9,
            _ => kind is >= 2 and <= 5 or >= 23 and <= 26 or >= 30 and <= 39 or 46,
        };
    }

    /// <summary>The part of the equipment that is worn at a place.</summary>
    public static int ConvertTo_EquipType(int currSlotIndex)
    {
        ReadOnlySpan<int> parts = [10, 3, 4, 2, 5, 9, 7, 8, 6, 15, 6, 6, 9, 6, 6];
        return currSlotIndex >= 0 && currSlotIndex < parts.Length ? parts[currSlotIndex] : 0;
    }

    public void Reset_ScrollView() => SetCurrSelectItemTypeSort(currEquipSlotIndex);

    public void Uncheck(int slot) => OnCurrCheckerItem(RowOf(slot), false);
}
