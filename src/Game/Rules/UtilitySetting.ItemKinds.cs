namespace Vantor.Game;

/// <summary>What kind of thing an item is.</summary>
public static partial class UtilitySetting
{
    /// <summary>Whether an item is armour, jewellery or a weapon.</summary>
    public static bool Check_IsEquipmentItem(int itemIndex) => Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(itemIndex) is >= 2 and <= 7 or 9;

    public static bool CHECK_IS_EQUIP_ITEM(int itemIndex) =>
        Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex) is >= 6 and <= 21 or 28 or 29 or 43 or 45;

    public static bool CHECK_IS_DECO1_ITEM(int itemIndex) => Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex) == 6;

    /// <summary>Whether several of an item share a slot.</summary>
    public static bool isDuplication(int itemIndex) =>
        Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex) is 2 or 3 or 5 or 30 or 31 or >= 32 and <= 42 or > 45;

    public static bool Check_Jewel(int itemIndex) => Check_JewelType(Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex));

    public static bool Check_JewelType(int itemType) => itemType is >= 32 and <= 39 or > 45;

    public static bool Check_MeltStoneType(int itemIndex) => itemIndex is 1048 or 1051;

    public static bool Check_EnhanceStoneType(int itemIndex, int stoneType) => stoneType >= 0 && Smith.KindOfWhetstone(itemIndex) == stoneType;

    public static bool Check_IsPosition(int potionType) => potionType is 2 or 4 or 5;

    /// <summary>Whether an item is a box with a single thing in it.</summary>
    public static bool CheckOneGacha(int itemIndex) => itemIndex is 2065 or 2071 or 2072 or 2081;

    /// <summary>Whether a costume has headgear of its own.</summary>
    public static bool Check_RemoveDeco1(int costumeIndex) => costumeIndex is 6191 or 6202 or 6203 or 6204;

    /// <summary>The sprite behind the item's icon.</summary>
    public static string GET_ITEM_GRADE_BG(int itemIndex) => $"UI_SLOT_ITEM0{Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(itemIndex)}";

    /// <summary>The tribe that a piece of equipment is for: its number + 1, or 1 for any.</summary>
    public static int GET_EQUIPMENT_TRIBE(int itemIndex) => CHECK_IS_EQUIP_ITEM(itemIndex) ? Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(itemIndex) : 1;

    /// <summary>The colours of the jewels that go into an item's first and second socket; -1: none.</summary>
    public static int[] GET_REQUIRE_JEWEL_COLOR(int itemIndex) => ColorsOfSockets(itemIndex).ToArray();

    static ReadOnlySpan<int> ColorsOfSockets(int itemIndex) => Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(itemIndex) switch
    {
        2 => [7, 6],
        3 => [3, 2],
        4 => [2, 7],
        5 => [4, 5],
        6 => [6, 8],
        7 => [5, 3],
        9 => [1, 11],
        10 => [10, 10],
        _ => [-1, -1],
    };

    /// <summary>The kinds of the jewels that go into an item's first and second socket.</summary>
    public static int[] GET_REQUIRE_JEWEL_TYPE(int itemIndex) => Array.ConvertAll(GET_REQUIRE_JEWEL_COLOR(itemIndex), static color => color switch
    {
        -1 => -1,
        >= 10 => 35 + color,
        _ => 31 + color,
    });

    /// <summary>Whether an item may be used up to improve another of its kind: nothing was put into it yet.</summary>
    public static bool IsSelectAvailableEqualItem(ITEM_FACTOR item)
    {
        var kind = (GlobalEnumList.E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item.mIndex);
        if (kind == GlobalEnumList.E_ITEM_TYPE.E_COSTUME || Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item.mIndex) == 4) return false;
        var isFresh = kind switch
        {
            GlobalEnumList.E_ITEM_TYPE.E_SOUL_ANIMAL => item is { mImprove: <= 1, mExperience: <= 0 },
            GlobalEnumList.E_ITEM_TYPE.E_MYSTIC => item.mExperience <= 0,
            _ => item.mImprove <= 0,
        };
        return isFresh && item is { mMelt: < 1, mDuplication: < 2 };
    }

    /// <summary>The text that names what a shop is paid with.</summary>
    public static int GetCostType() => 12030;
}
