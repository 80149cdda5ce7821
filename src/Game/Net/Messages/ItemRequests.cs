/*
 * Declares the requests that move, use and improve items and set hot keys, as plain data without
 * methods. The attribute over each struct gives its number and its locks, and the code that writes
 * it is made from the fields, so their order and types are the wire format. Each one is refused
 * while General or Item is set and sets Item itself, so a second one has to wait until a reply has
 * freed the first.
 */
namespace Vantor.Game;

// Hot keys, settings, items and their improvement.

[Request(16, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct UseItemHotkeyRequest
{
    /// <summary>
    /// ShowsWait is left out here, so the player is not stopped while the answer is due, but Item
    /// is held all the same.
    /// </summary>
    public int Slot;                             // from 1
}

[Request(17, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct SetItemHotkeyRequest
{
    public int Slot;                             // from 1
    public int Item;                             // 0: none
}

[Request(18, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct SetSkillHotkeyRequest
{
    /// <summary>
    /// The number alone names no hot key: it counts within the weapon in hand, so the same 2 means
    /// another place after a change of weapon.
    /// </summary>
    public int Slot;                             // 1 to 4 among those of the weapon in hand
    public int Skill;
}

[Request(19, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct SetCommunityOptionRequest { public int Option, Value; }

[Request(20, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct SetAutoHuntRequest { public int Option, Value; }

/// <summary>Uses an item, perhaps on another one.</summary>
[Request(21, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct UseInventoryItemRequest
{
    public int InventorySlot;                    // below 0: a command without an item
    /// <summary>
    /// A new struct holds 0 here, which does not mean none, so -1 has to be set in both fields that
    /// are not needed.
    /// </summary>
    public int OtherSlot;                        // -1: none
    public int EquipSlot;                        // -1: none
}

[Request(23, WaitsFor = Locks.General | Locks.Action | Locks.Item, Locks = Locks.Action | Locks.Item, ShowsWait = true)]
public partial struct InventoryToEquipRequest
{
    /// <summary>
    /// Moving gear also waits for Action and sets it, so it cannot overlap an unanswered action of
    /// the character. Both locks have to be freed before the next move.
    /// </summary>
    public int InventorySlot;
    public int EquipSlot;                        // 12: the second weapon
}

[Request(24, WaitsFor = Locks.General | Locks.Action | Locks.Item, Locks = Locks.Action | Locks.Item, ShowsWait = true)]
public partial struct EquipToInventoryRequest
{
    public int EquipSlot;
    /// <summary>
    /// 300 is a command and no place, so a range check on inventory slots must let it through.
    /// </summary>
    public int InventorySlot;                    // 300: the weapons change places
}

[Request(25, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct InventoryToTradeRequest
{
    /// <summary>
    /// The mark for silver stands on the side that gives: here in InventorySlot, on the way back in
    /// TradeSlot.
    /// </summary>
    public int InventorySlot;                    // -1: silver
    public int Count, TradeSlot;
}

[Request(26, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct TradeToInventoryRequest
{
    public int TradeSlot;                        // -1: silver
    public int Count, InventorySlot;
}

[Request(27, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct InventoryToShopRequest
{
    public int InventorySlot, Count;
}

[Request(28, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct ShopToInventoryRequest
{
    public int Shop;                             // 1 silver, 2 gold, 3 guild, 4 achievements, 5 castle
    /// <summary>
    /// Means something only together with Shop: goods 5 of shop 1 and goods 5 of shop 2 are
    /// different entries.
    /// </summary>
    public int Goods;                            // as the shop numbers them
    public int Count, InventorySlot;
}

[Request(32, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct ItemImproveRequest
{
    /// <summary>
    /// One of the two places is -1: a worn item goes as 3 and -1, one in the inventory as -1 and
    /// 17.
    /// </summary>
    public int EquipSlot;                        // -1: it lies in the inventory
    public int InventorySlot;                    // -1: it is worn
    /// <summary>
    /// All ten numbers are sent, so the request is 4 + 4 + 4 + 40 = 52 bytes long with its number.
    /// </summary>
    [Length(10)] public int[] Materials;
}

[Request(33, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct ItemLevelUpRequest
{
    public int EquipSlot, InventorySlot;
    [Length(4)] public int[] Materials;
}

/// <summary>Melts an item with a stone, or sets a jewel into it.</summary>
[Request(34, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct ItemMeltRequest { public int EquipSlot, InventorySlot, Material; }

[Request(35, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct SocketExtractRequest { public int EquipSlot, InventorySlot, Socket; }

[Request(84, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct CostumeViewStateRequest
{
    public int State;                            // 1: to be seen
}

[Request(85, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct ItemLevelDownRequest
{
    /// <summary>
    /// The same fields as in ItemLevelUpRequest, so only the number, 85 and not 33, tells the two
    /// apart.
    /// </summary>
    public int EquipSlot, InventorySlot;
    [Length(4)] public int[] Materials;
}

[Request(86, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct CapeViewStateRequest
{
    /// <summary>
    /// Counts the other way round than CostumeViewStateRequest: 1 shows the costume there, but 0
    /// shows the cape here.
    /// </summary>
    public int State;                            // 0: to be seen
}
