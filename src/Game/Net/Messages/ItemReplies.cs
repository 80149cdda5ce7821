/*
 * Declares what the server reports about the inventory, equipment, trades, shops, hot keys and
 * improving of items. Messages without Frees bring the new content of a slot; the answers free the
 * Item lock, and putting on or taking off equipment frees Action as well. Slots count from 0 in
 * some records and from 1 in others, and each answer has its own values for success, so both must
 * be looked up for every record.
 */
namespace Vantor.Game;

// Items, hot keys and settings of the player's character.

/// <summary>One slot of the inventory, or the money.</summary>
[Reply(34, "R_INVENTORY_INFO")]
public partial struct InventoryMessage
{
    /// <summary>
    /// One of the ItemChange values, for example 3 for a gained item or 8 for money paid.
    /// </summary>
    public int Change;                           // what happened
    /// <summary>
    /// To be checked before it is used as an index, since a negative slot stands for money and
    /// would fall outside the bag.
    /// </summary>
    public int InventorySlot;                    // below 0: money
    /// <summary>
    /// For money the count replaces the old balance: after paying 200 out of 1,000 it is 800, not
    /// -200.
    /// </summary>
    public ITEM_FACTOR Item;                     // money: its count is the new total
}

[Reply(35, "R_EQUIP_INFO")]
public partial struct EquipMessage
{
    /// <summary>
    /// Change is an EquipChange value, so 2 was taken off by hand and 10 was lost at death, though
    /// the slot changes in both cases.
    /// </summary>
    public int Change, EquipSlot;
    public ITEM_FACTOR Item;
}

[Reply(36, "R_TRADE_INFO")]
public partial struct TradeMessage
{
    public int Change, TradeSlot;
    public ITEM_FACTOR Item;
}

[Reply(37, "R_ITEM_HOTKEY_INFO")]
public partial struct ItemHotkeyMessage
{
    public int Slot;                             // from 0
    public int Item;
}

[Reply(38, "R_USE_ITEM_HOTKEY_OK", Frees = Locks.Item)]
public partial struct UseItemHotkeyAnswer
{
    public int Result;
    /// <summary>
    /// The first key is 1 here and in SetItemHotkeyAnswer, but 0 in ItemHotkeyMessage. Take one off
    /// before using it with slots from that message.
    /// </summary>
    public int Slot;                             // from 1
}

[Reply(39, "R_SET_ITEM_HOTKEY_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct SetItemHotkeyAnswer
{
    public int Result;
    public int Slot;                             // from 1
    public int Item;
}

[Reply(40, "R_SKILL_HOTKEY_INFO")]
public partial struct SkillHotkeyMessage
{
    /// <summary>
    /// Slot / 4 gives the weapon and the remainder its key: slot 5 is weapon 1, key 1, both counted
    /// from 0.
    /// </summary>
    public int Slot;                             // from 0: four for each weapon
    public int Skill;
}

[Reply(41, "R_SET_SKILL_HOTKEY_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct SetSkillHotkeyAnswer
{
    public int Result;
    /// <summary>
    /// Needs no shift against the request, unlike the slot of SetItemHotkeyAnswer, which counts
    /// from 1.
    /// </summary>
    public int Slot;                             // as asked for
    public int Skill;
}

[Reply(43, "R_SET_COMMUNITY_OPTION_INFO_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct SetCommunityOptionAnswer
{
    public int Result, Option, Value;
}

[Reply(44, "R_SET_AUTO_HUNT_INFO_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct SetAutoHuntAnswer { public int Result, Option, Value; }

[Reply(45, "R_POTION_STAT_INFO")] public partial struct PotionStatMessage { public int Sort, Value; }

[Reply(46, "R_USE_INVENTORY_ITEM_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct UseInventoryItemAnswer
{
    public int Result, InventorySlot, OtherSlot, Extra;
}

[Reply(49, "R_INVENTORY_TO_EQUIP_OK", Frees = Locks.Action | Locks.Item, EndsWait = true)]
public partial struct InventoryToEquipAnswer
{
    /// <summary>
    /// The source slot comes before the target; EquipToInventoryAnswer has the two the other way
    /// round.
    /// </summary>
    public int Result, InventorySlot, EquipSlot;
}

[Reply(50, "R_EQUIP_TO_INVENTORY_OK", Frees = Locks.Action | Locks.Item, EndsWait = true)]
public partial struct EquipToInventoryAnswer
{
    public int Result, EquipSlot, InventorySlot;
}

[Reply(51, "R_INVENTORY_TO_TRADE_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct InventoryToTradeAnswer
{
    public int Result, InventorySlot, Count, TradeSlot;
}

[Reply(52, "R_TRADE_TO_INVENTORY_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct TradeToInventoryAnswer
{
    public int Result, TradeSlot, Count, InventorySlot;
}

[Reply(53, "R_INVENTORY_TO_SHOP_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct InventoryToShopAnswer
{
    public int Result, InventorySlot, Count;
}

[Reply(54, "R_SHOP_TO_INVENTORY_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct ShopToInventoryAnswer
{
    /// <summary>
    /// Here 1 is the refusal, though it means success in many other answers, and 0 is a purchase.
    /// Test for 1 and 2 first and treat what remains as bought.
    /// </summary>
    public int Result;                           // 1: refused, 2: nothing to say, others: bought
    public int Shop, Goods, Count, InventorySlot;
}

[Reply(58, "R_ITEM_IMPROVE_OK", Frees = Locks.Item, Unused = 12)]
public partial struct ItemImproveAnswer
{
    /// <summary>
    /// Both 0 and 1 are successes, so a test for 1 alone would miss one of them.
    /// </summary>
    public int Result;                           // 0 and 1: it worked
}

[Reply(59, "R_ITEM_LEVEL_UP_OK", Frees = Locks.Item, Unused = 6)]
public partial struct ItemLevelUpAnswer
{
    /// <summary>
    /// Only 1 is a success, unlike improving and melting, where 0 is one too; 4 needs its own case
    /// for the broken jewel.
    /// </summary>
    public int Result;                           // 1: it worked, 4: a jewel broke
}

[Reply(60, "R_ITEM_MELT_OK", Frees = Locks.Item, Unused = 3)]
public partial struct ItemMeltAnswer
{
    public int Result;                           // 0 and 1: it worked
}

[Reply(61, "R_SOCKET_EXTRACT_OK", Frees = Locks.Item, Unused = 3)] public partial struct SocketExtractAnswer { public int Result; }

/// <summary>The inventory after a recipe.</summary>
[Reply(132, "R_ALL_INVENTORY_INFO")]
public partial struct AllInventoryMessage
{
    public int Work;
    /// <summary>
    /// All 300 slots come at once, so the whole inventory is replaced, not just the slots that the
    /// recipe used.
    /// </summary>
    [Length(300)] public ITEM_FACTOR[] Items;
    /// <summary>
    /// An index into Items, to be checked against 0 to 299 before use.
    /// </summary>
    public int ResultSlot;                       // where the recipe's result lies
}

[Reply(138, "R_COSTUME_VIEW_STATE_OK", Frees = Locks.Item, Unused = 2)] public partial struct CostumeViewStateAnswer;

[Reply(141, "R_ITEM_LEVEL_DOWN_OK", Frees = Locks.Item, EndsWait = true, Unused = 6)]
public partial struct ItemLevelDownAnswer
{
    public int Result;                           // 1: it worked
}

[Reply(144, "R_CAPE_VIEW_STATE_OK", Frees = Locks.Item, Unused = 2)] public partial struct CapeViewStateAnswer;
