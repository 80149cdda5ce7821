/*
 * Checks how items are found, counted and placed in the avatar's inventory. Hold lays out the
 * slots from a short text and sets how many are open, then UtilitySetting is asked for slots,
 * stacks or room. The open size and the slot array are separate: an item may lie behind the open
 * part, and the size may be larger than the 300 slots there are.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class InventoryTests : IDisposable
{
    /// <summary>
    /// Plain item indexes. What they are comes from the table rows a test adds: Bound is bound only
    /// with mCheckLock 2, and Potion stacks only with its type row.
    /// </summary>
    const int Potion = 7, Bound = 8, Scroll = 9;

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>Fills slots from the first on: an item and how many, or "-" for an empty slot.</summary>
    static void Hold(int openSlots, string items)
    {
        ref var hero = ref UtilitySetting.CurrentAvatar;
        hero.mInventoryInfoSize = openSlots;
        // The position in the text is the slot. A "-" does not split into two parts, so the
        // pattern skips it and the slot stays as it was.
        foreach (var (slot, item) in items.Split(' ').Index())
            if (item.Split('*') is [var index, var count])
                (hero.mInventoryInfo[slot].mIndex, hero.mInventoryInfo[slot].mDuplication) = (int.Parse(index), int.Parse(count));
    }

    [Fact]
    public void What_lies_in_a_closed_slot_is_held_but_cannot_be_used()
    {
        // Two slots are open, 0 and 1, so the five potions in slot 2 are closed off. Some lookups
        // still find them and others do not, and callers have to choose accordingly.
        Hold(2, "- - 7*5");
        Assert.True(UtilitySetting.Check_HaveItem(1, Potion));
        Assert.False(UtilitySetting.Check_HaveItemInInventory(Potion));
        Assert.Equal((-1, 0, 5),
            (UtilitySetting.Get_InventoryInfoSlotIndex(Potion), UtilitySetting.Get_inventoryItemTotalAmount(Potion),
                UtilitySetting.Get_Item(Potion)?.mDuplication));
        Assert.Equal([2], UtilitySetting.Get_SelectItemDataList([Potion]).Select(static found => found.itemSlotIndex));
    }

    /// <summary>
    /// Among equal stacks the first wins: 5, 3, 3 gives slot 1. A bound item goes before smaller
    /// stacks, so 8*3 beats 7*1. A stack of 1000 is not picked at all.
    /// </summary>
    [Theory]
    [InlineData("7*5 7*3 7*3", "7 9", 1, "7 9")]
    [InlineData("7*5 9*1 7*3", "7 8 9", 2, "7 0 9")]           // behind the bound item nothing counts
    [InlineData("7*1 9*1 8*3", "7 8 9", 2, "7 0 9")]
    [InlineData("- 7*1000", "7", -1, "7")]
    public void The_smallest_stack_is_used_up_first_but_bound_items_before_all(string items, string wanted, int slot, string left)
    {
        Data.mITEM_INFO.Add(Bound, (ref row) => row.mCheckLock = 2);
        Hold(5, items);
        var list = wanted.Split(' ').Select(int.Parse).ToArray();
        // The call changes the list, setting the bound item's entry to 0, so it must stand before
        // the Join, which reads the result.
        Assert.Equal((slot, left), (UtilitySetting.Get_InventoryInfoSlotIndex(list), string.Join(' ', list)));
    }

    /// <summary>
    /// A stack holds up to 999: 990 + 9 still fits into slot 0, while 990 + 10 goes to the empty
    /// slot 1.
    /// </summary>
    [Theory]
    [InlineData(Potion, 9, 0)]
    [InlineData(Potion, 10, 1)]
    [InlineData(Scroll, 1, 1)]                                 // does not stack
    public void Bought_things_land_on_a_stack_that_has_room_or_in_an_empty_slot(int item, int amount, int slot)
    {
        Data.mITEM_INFO.Add(Potion, (ref row) => row.mTypeInfo = [1, 2]);
        Hold(3, "7*990 - 9*1");
        Assert.Equal(slot, UtilitySetting.Get_InventoryEmptySlotIndex(item, amount));
    }

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(3, 2, 1)]
    [InlineData(100_000, 2, 298)]                              // the server names more than there are
    [InlineData(-5, 0, 0)]
    public void Only_open_slots_have_room(int size, int taken, int empty)
    {
        Hold(size, "7*1 - 9*1");
        // True for exactly the free slots and false for one more pins the number down, although
        // the method only answers yes or no.
        Assert.Equal((taken, true, false),
            (UtilitySetting.GetCurrInventoryCount(), UtilitySetting.CheckEmptyInventorySlot(empty),
                UtilitySetting.CheckEmptyInventorySlot(empty + 1)));
    }

    /// <summary>
    /// At equal distance the lower slot wins: from 5, slots 3 and 7 are both two away and 3 is
    /// returned. Starting places outside 0 to 299 give -1.
    /// </summary>
    [Theory]
    [InlineData("- - - 7*1 - - - 7*1", 5, 3)]
    [InlineData("- - - - 7*1 7*1 7*1", 5, 4)]
    [InlineData("- - - - - 7*1", 5, -1)]                       // the place itself does not count
    [InlineData("7*1", 299, 0)]
    [InlineData("7*1", 300, -1)]
    [InlineData("7*1", -1, -1)]
    public void The_nearest_slot_is_looked_for_on_both_sides(string items, int from, int slot)
    {
        Hold(10, items);
        Assert.Equal(slot, UtilitySetting.FindNearestInventorySlotIndex(from, Potion));
    }

    [Fact]
    public void Places_that_do_not_exist_hold_an_empty_item()
    {
        UtilitySetting.CurrentAvatar.mWeaponInfo.mIndex = 44;
        // Equipment place 12 is the weapon, which lives in its own field.
        Assert.Equal(44, UtilitySetting.GET_SELECT_ITEM_FACTOR(12, isEquip: true).mIndex);
        // Outside the ranges a usable empty item comes back, with index 0 and five sockets, so
        // callers can read it without a null check.
        foreach (var (slot, isEquip) in new[] { (15, true), (-1, true), (300, false), (-1, false) })
            Assert.Equal((0, 5), (UtilitySetting.GET_SELECT_ITEM_FACTOR(slot, isEquip).mIndex,
                UtilitySetting.GET_SELECT_ITEM_FACTOR(slot, isEquip).mSocketInfo.Length));
        Assert.Equal((-1, -1, 299),
            (UtilitySetting.FindEmptyInventorySlotIndex(-1), UtilitySetting.FindEmptyInventorySlotIndex(300),
                UtilitySetting.FindEmptyInventorySlotIndex(299)));
    }
}
