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
}
