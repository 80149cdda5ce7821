/*
 * Packs what a player does with hot keys, options, items and their improvement into typed requests
 * for the generic Send. Nothing is moved or changed here: the methods only name slots and counts,
 * and their result says whether the request left. A refused request is not kept for later; a
 * caller that wants this has to go through SendSoon. Most parameters are plain numbers, so their
 * order at the call is what keeps an inventory slot from being sent as an equipment slot.
 */
namespace Vantor.Game;

/// <summary>Hot keys, settings, items and their improvement.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    public bool T_USE_ITEM_HOTKEY(int tItemHotkeySort) => Send(new UseItemHotkeyRequest { Slot = tItemHotkeySort });

    /// <summary>
    /// What the parameter calls a sort is sent as the slot of the key. T_USE_ITEM_HOTKEY later
    /// sends only that slot, without the item.
    /// </summary>
    public bool T_SET_ITEM_HOTKEY(int tItemHotkeySort, int tItemIndex) =>
        Send(new SetItemHotkeyRequest { Slot = tItemHotkeySort, Item = tItemIndex });

    public bool T_SET_SKILL_HOTKEY(int tSkillHotkeySort, int tSkillIndex) =>
        Send(new SetSkillHotkeyRequest { Slot = tSkillHotkeySort, Skill = tSkillIndex });

    /// <summary>
    /// Sets a single option for each call. Several changed options need several requests, and each
    /// of them can be refused on its own.
    /// </summary>
    public bool T_SET_COMMUNITY_OPTION_INFO(int tIndex, int tValue) =>
        Send(new SetCommunityOptionRequest { Option = tIndex, Value = tValue });

    public bool T_SET_AUTO_HUNT_INFO(int tIndex, int tValue) =>
        Send(new SetAutoHuntRequest { Option = tIndex, Value = tValue });

    /// <summary>
    /// All three slots are always sent, also when the item needs only the first, so a caller has to
    /// supply a value for the others too.
    /// </summary>
    public bool T_USE_INVENTORY_ITEM(int tInventoryInfoIndex_1, int tInventoryInfoIndex_2, int tEquipInfoIndex) =>
        Send(new UseInventoryItemRequest
        {
            InventorySlot = tInventoryInfoIndex_1, OtherSlot = tInventoryInfoIndex_2, EquipSlot = tEquipInfoIndex,
        });

    public bool T_INVENTORY_TO_EQUIP(int tInventoryInfoIndex, int tEquipInfoIndex) =>
        Send(new InventoryToEquipRequest { InventorySlot = tInventoryInfoIndex, EquipSlot = tEquipInfoIndex });

    /// <summary>
    /// The mirror of T_INVENTORY_TO_EQUIP: the source comes first in both, so the two slots change
    /// places.
    /// </summary>
    public bool T_EQUIP_TO_INVENTORY(int tEquipInfoIndex, int tInventoryInfoIndex) =>
        Send(new EquipToInventoryRequest { EquipSlot = tEquipInfoIndex, InventorySlot = tInventoryInfoIndex });

    /// <summary>
    /// Source, count, target. T_TRADE_TO_INVENTORY keeps this pattern, and so its first and last
    /// arguments are exchanged.
    /// </summary>
    public bool T_INVENTORY_TO_TRADE(int tInventoryInfoIndex, int tDuplication, int tTradeInfoIndex) =>
        Send(new InventoryToTradeRequest
        {
            InventorySlot = tInventoryInfoIndex, Count = tDuplication, TradeSlot = tTradeInfoIndex,
        });

    public bool T_TRADE_TO_INVENTORY(int tTradeInfoIndex, int tDuplication, int tInventoryInfoIndex) =>
        Send(new TradeToInventoryRequest
        {
            TradeSlot = tTradeInfoIndex, Count = tDuplication, InventorySlot = tInventoryInfoIndex,
        });

    /// <summary>
    /// Names neither a shop nor a price, only the slot and how many of its items go.
    /// </summary>
    public bool T_INVENTORY_TO_SHOP(int tInventoryInfoIndex, int tDuplication) =>
        Send(new InventoryToShopRequest { InventorySlot = tInventoryInfoIndex, Count = tDuplication });

    /// <summary>
    /// The item index is sent as Goods and belongs to the shop given by tShopType; the inventory
    /// slot is the target here, not the source.
    /// </summary>
    public bool T_SHOP_TO_INVENTORY(int tShopType, int tItemIndex, int tDuplication, int tInventoryInfoIndex) =>
        Send(new ShopToInventoryRequest
        {
            Shop = tShopType, Goods = tItemIndex, Count = tDuplication, InventorySlot = tInventoryInfoIndex,
        });

    /// <summary>
    /// The object is described by two slots, one in the equipment and one in the inventory, and
    /// both are sent without a choice being made here. The materials are always a list of ten in
    /// the order of the parameters, so places that are not used still need a value from the caller.
    /// </summary>
    public bool T_ITEM_IMPROVE(
        int tObjectEquipInfoIndex, int tObjectInventoryInfoIndex, int tStoneInventoryInfoIndex_1,
        int tStoneInventoryInfoIndex_2, int tStoneInventoryInfoIndex_3, int tStoneInventoryInfoIndex_4,
        int tStoneInventoryInfoIndex_5, int tStoneInventoryInfoIndex_6, int tStoneInventoryInfoIndex_7,
        int tStoneInventoryInfoIndex_8, int tStoneInventoryInfoIndex_9, int tStoneInventoryInfoIndex_10) =>
        Send(new ItemImproveRequest
        {
            EquipSlot = tObjectEquipInfoIndex, InventorySlot = tObjectInventoryInfoIndex,
            Materials =
            [
                tStoneInventoryInfoIndex_1, tStoneInventoryInfoIndex_2, tStoneInventoryInfoIndex_3,
                tStoneInventoryInfoIndex_4, tStoneInventoryInfoIndex_5, tStoneInventoryInfoIndex_6,
                tStoneInventoryInfoIndex_7, tStoneInventoryInfoIndex_8, tStoneInventoryInfoIndex_9,
                tStoneInventoryInfoIndex_10,
            ],
        });

    /// <summary>
    /// Built like T_ITEM_IMPROVE, but with exactly four materials.
    /// </summary>
    public bool T_ITEM_LEVEL_UP(
        int tObjectEquipInfoIndex, int tObjectInventoryInfoIndex, int tStoneInventoryInfoIndex_1,
        int tStoneInventoryInfoIndex_2, int tStoneInventoryInfoIndex_3, int tStoneInventoryInfoIndex_4) =>
        Send(new ItemLevelUpRequest
        {
            EquipSlot = tObjectEquipInfoIndex, InventorySlot = tObjectInventoryInfoIndex,
            Materials =
            [
                tStoneInventoryInfoIndex_1, tStoneInventoryInfoIndex_2, tStoneInventoryInfoIndex_3,
                tStoneInventoryInfoIndex_4,
            ],
        });

    /// <summary>
    /// Takes one material, sent as a single field and not as a list.
    /// </summary>
    public bool T_ITEM_MELT(int tObjectEquipInfoIndex, int tObjectInventoryInfoIndex, int tStoneInventoryInfoIndex) =>
        Send(new ItemMeltRequest
        {
            EquipSlot = tObjectEquipInfoIndex, InventorySlot = tObjectInventoryInfoIndex,
            Material = tStoneInventoryInfoIndex,
        });

    /// <summary>
    /// The socket is counted within the object that the two slots before it describe.
    /// </summary>
    public bool T_SOCKET_EXTRACT(int tObjectEquipInfoIndex, int tObjectInventoryInfoIndex, int tSocketInfoIndex) =>
        Send(new SocketExtractRequest
        {
            EquipSlot = tObjectEquipInfoIndex, InventorySlot = tObjectInventoryInfoIndex, Socket = tSocketInfoIndex,
        });

    public bool T_COSTUME_VIEW_STATE(int tState) => Send(new CostumeViewStateRequest { State = tState });

    /// <summary>
    /// Has the same parameters and fields as T_ITEM_LEVEL_UP. Only the type of the request tells
    /// the two apart, so a copied line with the wrong type would still compile.
    /// </summary>
    public bool T_ITEM_LEVEL_DOWN(
        int tObjectEquipInfoIndex, int tObjectInventoryInfoIndex, int tStoneInventoryInfoIndex_1,
        int tStoneInventoryInfoIndex_2, int tStoneInventoryInfoIndex_3, int tStoneInventoryInfoIndex_4) =>
        Send(new ItemLevelDownRequest
        {
            EquipSlot = tObjectEquipInfoIndex, InventorySlot = tObjectInventoryInfoIndex,
            Materials =
            [
                tStoneInventoryInfoIndex_1, tStoneInventoryInfoIndex_2, tStoneInventoryInfoIndex_3,
                tStoneInventoryInfoIndex_4,
            ],
        });

    /// <summary>
    /// Separate from T_COSTUME_VIEW_STATE: cape and costume each have their own request and state.
    /// </summary>
    public bool T_CAPE_VIEW_STATE(int tState) => Send(new CapeViewStateRequest { State = tState });
}
