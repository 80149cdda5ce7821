namespace Vantor.Game;

/// <summary>
/// Where the character has something, and where there is room. Only the first slots of the inventory are open; some
/// questions look into all of them nevertheless.
/// </summary>
public static partial class UtilitySetting
{
    static Span<ITEM_FACTOR> AllSlots => CurrentAvatar.mInventoryInfo;

    /// <summary>The open slots of the inventory. The server says how many are open; it cannot open more than there are.</summary>
    internal static Span<ITEM_FACTOR> OpenSlots => AllSlots[..Math.Clamp(CurrentAvatar.mInventoryInfoSize, 0, AllSlots.Length)];

    /// <summary>Whether any slot holds one of the items.</summary>
    public static bool Check_HaveItem(params ReadOnlySpan<int> itemIndexes)
    {
        foreach (ref readonly var slot in AllSlots)
            if (itemIndexes.Contains(slot.mIndex)) return true;
        return false;
    }

    public static bool Check_HaveItemInInventory(int itemIndex) => Get_InventoryInfoSlotIndex(itemIndex) >= 0;

    /// <summary>The first open slot with the item, or -1.</summary>
    public static int Get_InventoryInfoSlotIndex(int itemIndex) => SlotOf(itemIndex, OpenSlots);

    /// <summary>
    /// The open slot from which one of several items is to be used up, or -1: the one that is bound to the character, else the
    /// smallest stack. The bound one is struck from the caller's list with a 0, and nothing behind it counts any more.
    /// </summary>
    public static int Get_InventoryInfoSlotIndex(int[] itemIndexes)
    {
        var bound = Array.FindIndex(itemIndexes, static item => Tables.GET_ITEM_CHECK_LOCK(item) >= 2);
        if (bound >= 0)
        {
            var slot = Get_InventoryInfoSlotIndex(itemIndexes[bound]);
            itemIndexes[bound] = 0;
            if (slot >= 0) return slot;
        }

        var end = Array.IndexOf(itemIndexes, 0);
        var candidates = end < 0 ? itemIndexes : itemIndexes.AsSpan(0, end);
        var slots = OpenSlots;
        var (found, smallest) = (-1, LIMIT_ITEM_MAX_DUPLICATION_AMOUNT + 1);
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].mDuplication < smallest && candidates.Contains(slots[i].mIndex)) (found, smallest) = (i, slots[i].mDuplication);
        return found;
    }

    public static ITEM_FACTOR? Get_Item(int itemIndex) => SlotOf(itemIndex, AllSlots) is >= 0 and var slot ? AllSlots[slot] : null;

    /// <summary>All slots with one of the items. An item that is listed twice is found twice.</summary>
    public static List<SELECT_ITEM_DATA> Get_SelectItemDataList(int[] itemIndexes)
    {
        List<SELECT_ITEM_DATA> found = [];
        var slots = AllSlots;
        for (var i = 0; i < slots.Length; i++)
            foreach (var item in itemIndexes)
                if (slots[i].mIndex == item) found.Add(new(i, equip: false));
        return found;
    }

    /// <summary>An item that is worn or in the inventory; an empty one for a place that does not exist.</summary>
    public static ITEM_FACTOR GET_SELECT_ITEM_FACTOR(int slotIndex, bool isEquip)
    {
        if (isEquip && slotIndex == EquipSlot.SecondWeapon) return CurrentAvatar.mWeaponInfo;
        var places = isEquip ? CurrentAvatar.mEquipInfo : CurrentAvatar.mInventoryInfo;
        if (slotIndex >= 0 && slotIndex < places.Length) return places[slotIndex];
        var none = new ITEM_FACTOR();
        none.Initialize();
        return none;
    }

    public static ITEM_FACTOR GET_SELECT_ITEM_FACTOR(SELECT_ITEM_DATA selected) => GET_SELECT_ITEM_FACTOR(selected.itemSlotIndex, selected.isEquip);

    public static int Get_inventoryItemTotalAmount(int itemIndex)
    {
        var amount = 0;
        foreach (ref readonly var slot in OpenSlots)
            if (slot.mIndex > 0 && slot.mIndex == itemIndex) amount += slot.mDuplication;
        return amount;
    }

    /// <summary>How many of the open slots are taken.</summary>
    public static int GetCurrInventoryCount()
    {
        var count = OpenSlots.Length - CountEmptySlots();
        Log.Detail($"Slots of the inventory that are taken: {count}");
        return count;
    }

    public static bool CheckEmptyInventorySlot(int needCount)
    {
        if (needCount < 1) Log.Warning($"Room for {needCount} items was asked for");
        return needCount < 1 || CountEmptySlots() >= needCount;
    }

    public static int GetEmptyInventoryIndex(int itemIndex) => SlotOf(0, OpenSlots);

    /// <summary>The open slot where more of an item finds room: on a stack that does not grow too large, else an empty one.</summary>
    public static int GetEmptyInventoryIndex_StackItem(int itemIndex, int amount)
    {
        var slots = OpenSlots;
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].mIndex == itemIndex && slots[i].mDuplication + amount <= LIMIT_ITEM_MAX_DUPLICATION_AMOUNT) return i;
        return GetEmptyInventoryIndex(itemIndex);
    }

    /// <summary>The slot that a bought item comes into, or -1.</summary>
    public static int Get_InventoryEmptySlotIndex(int itemIndex, int amount) =>
        isDuplication(itemIndex) ? GetEmptyInventoryIndex_StackItem(itemIndex, amount) : GetEmptyInventoryIndex(itemIndex);

    /// <summary>Whether the open slots have room for what a mission pays.</summary>
    /// <param name="valueOf">What stands in a place, from 1, of each of its five rewards, from 0.</param>
    public static bool HasRoomForRewards(Func<int, int, int> valueOf)
    {
        const int rewards = 5, thing = 2, count = 3;
        var (needed, free) = (0, 0);
        for (var i = 0; i < rewards; i++)
            if (valueOf(thing, i) is not 0 and var item && Get_InventoryEmptySlotIndex(item, valueOf(count, i)) is var slot
                && (slot < 0 || AllSlots[slot].mIndex == 0))
                needed++;
        foreach (ref readonly var slot in OpenSlots) free += slot.mIndex == 0 ? 1 : 0;
        return needed <= free;
    }

    /// <summary>The first empty slot from a place on, also among those that are not open.</summary>
    public static int FindEmptyInventorySlotIndex(int startIndex)
    {
        if (startIndex < 0 || startIndex >= AllSlots.Length) return -1;
        var found = SlotOf(0, AllSlots[startIndex..]);
        return found < 0 ? -1 : startIndex + found;
    }

    /// <summary>The open slot with the item that is nearest to another slot, the lower one first.</summary>
    public static int FindNearestInventorySlotIndex(int slotIndex, int itemIndex)
    {
        if (slotIndex < 0 || slotIndex >= AllSlots.Length) return -1;
        var last = Math.Max(slotIndex, OpenSlots.Length);
        for (var distance = 1; distance <= last; distance++)
        {
            if (Holds(OpenSlots, slotIndex - distance)) return slotIndex - distance;
            if (Holds(OpenSlots, slotIndex + distance)) return slotIndex + distance;
        }
        return -1;

        bool Holds(ReadOnlySpan<ITEM_FACTOR> slots, int index) => index >= 0 && index < slots.Length && slots[index].mIndex == itemIndex;
    }

    public static bool Check_HaveSilverCoin(int cost) => CurrentAvatar.mInventorySilverMoney >= cost;

    public static bool Check_HaveCash(int cost) => CurrentAvatar.mGoldMoney >= cost;

    static int CountEmptySlots()
    {
        var count = 0;
        foreach (ref readonly var slot in OpenSlots)
            if (slot.mIndex < 1) count++;
        return count;
    }

    static int SlotOf(int itemIndex, ReadOnlySpan<ITEM_FACTOR> slots)
    {
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].mIndex == itemIndex) return i;
        return -1;
    }
}
