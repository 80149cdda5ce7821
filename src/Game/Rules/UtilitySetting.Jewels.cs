namespace Vantor.Game;

/// <summary>Which items take jewels, and how many.</summary>
public static partial class UtilitySetting
{
    /// <summary>The sockets of an item that take jewels.</summary>
    public static int GET_JEWEL_INSTALL_LIMIT(int itemIndex)
    {
        var part = Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(itemIndex);
        if (part == 8) return 3;
        if (Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(itemIndex) is not (3 or 4)) return 0;
        return part switch
        {
            >= 2 and <= 5 or 7 => 1,
            6 or 9 => 2,
            10 when Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_403) => 1,
            _ => 0,
        };
    }

    /// <param name="enabledAnimal">Whether soul animals count.</param>
    public static bool CHECK_CAN_JEWEL_INSTALL(int itemIndex, bool enabledAnimal) => Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(itemIndex) switch
    {
        >= 2 and <= 7 or 9 =>
            Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(itemIndex) is 3 or 4 && Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_19),
        8 => enabledAnimal && Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_23),
        _ => false,
    };

    /// <summary>Whether the finer jewel that one becomes finds room: the last of a stack leaves its own place to it.</summary>
    public static bool HasRoomForFinerJewel(int slot)
    {
        ref readonly var jewel = ref AllSlots[slot];
        return jewel.mDuplication < 2 || Get_InventoryEmptySlotIndex(jewel.mIndex + 1, 1) >= 0;
    }

    /// <summary>Shows which colour of jewel a socket takes.</summary>
    public static void SET_JEWEL_SLOT_SPRITE(Sprite? spr, int slotIndex, int itemIndex)
    {
        if (!spr.Exists() || slotIndex < 0) return;
        var color = slotIndex == 2 && Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(itemIndex) == 9 ? 9 : ColorsOfSockets(itemIndex)[slotIndex % 2];
        spr.SpriteName = $"UI_SLOT_JEWELRY_{color}";
    }
}
