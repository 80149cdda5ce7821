namespace Vantor.Game;

/// <summary>Which finds everybody hears of.</summary>
public static partial class UtilitySetting
{
    const int QuietBox = 2079;

    /// <summary>Has the server tell everybody about an item that the character got, if it is worth it.</summary>
    /// <param name="kind">How the item was got: 2 or 3 for what lay in a box.</param>
    public static void Check_T_NEWS(int kind, in ITEM_FACTOR item)
    {
        if (NewsKind(kind, item.mIndex) is { } news)
            S02_NETWORK_OBJECT.Instance.T_NEWS(news, item.mIndex, item.mImprove, item.mMelt, item.mExperience);
    }

    /// <summary>Whether everybody hears at once what lay in the box.</summary>
    public static bool Check_InstantBroadCast(int itemIndex) =>
        itemIndex is BoxNumber.Scales or 2070 or 2081 || BoxNumber.IsOfEvent(itemIndex)
        || Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_1000000) && News.mScales.Contains(itemIndex);

    public static bool CheckInstantNewsItem() => PREV_USE_ITEM_INDEX != QuietBox;

    public static bool CheckShowItemUseLabel() => PREV_USE_ITEM_INDEX != QuietBox;

    /// <summary>The row of more items and boxes that are news.</summary>
    static CONTENTS_DATA News => Tables.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_1000000);

    static int? NewsKind(int kind, int itemIndex)
    {
        if (Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(itemIndex) != 4) return null;
        if (News.mOptions.Contains(itemIndex)) return 3;
        return itemIndex switch
        {
            5008 or 5108 or 5208 or 5308 or 5408 or 5508 or 5608 or 5708 or 5808 => 3,
            3516 or 3616 or 3716 or 40208 or 40308 or 40408 or 40508 or 40680 or 40708 or 40808 => kind,
            1501 or 1505 or 1509 => null,
            _ => kind is 2 or 3 && Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(itemIndex) != 1 ? kind : null,
        };
    }
}
