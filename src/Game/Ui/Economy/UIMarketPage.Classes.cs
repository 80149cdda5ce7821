using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;

namespace Vantor.Game;

/// <summary>Where a thing stands among the market's classes.</summary>
public sealed partial class UIMarketPage
{
    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    static int PotionOf(int item) => Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(item);

    /// <summary>The nine weapons have ten manuals each; the last five are traded.</summary>
    static bool IsManual(int item) => item is >= 5000 and < 5900 && item % 100 is >= 6 and <= 10;

    public MARKET_CLASS_TYPE GetMarketInvenType(int itemIndex) => KindOf(itemIndex) switch
    {
        >= E_ITEM_TYPE.E_JUNG_SWORD and <= E_ITEM_TYPE.E_MAKYO_MANDOLIN => MARKET_CLASS_TYPE.WEAPON,
        E_ITEM_TYPE.E_CLOAK or E_ITEM_TYPE.E_CLOTH or E_ITEM_TYPE.E_GLOVES or E_ITEM_TYPE.E_BOOTS => MARKET_CLASS_TYPE.ARMOR,
        E_ITEM_TYPE.E_NECKLACE or E_ITEM_TYPE.E_RING or E_ITEM_TYPE.E_MYSTIC => MARKET_CLASS_TYPE.JEWELRY,
        _ when PotionOf(itemIndex) is 2 or 4 => MARKET_CLASS_TYPE.CONSUMABLE,
        _ when itemIndex is 600 or 601 or 1029 or 1030 or 1104 or 1106 or 1107 or >= 1134 and <= 1136 => MARKET_CLASS_TYPE.CONSUMABLE,
        _ when IsManual(itemIndex) => MARKET_CLASS_TYPE.SKILL,
        _ when itemIndex is >= 1019 and <= 1021 or 1025 => MARKET_CLASS_TYPE.MATERIAL,
        _ => MARKET_CLASS_TYPE.STATPOTION,
    };

    /// <summary>The place within the class, from 1; 0 for a thing that has none.</summary>
    public int GetMarketSubClass(int itemIndex) => KindOf(itemIndex) switch
    {
        >= E_ITEM_TYPE.E_JUNG_SWORD and <= E_ITEM_TYPE.E_MAKYO_MANDOLIN and var weapon => (weapon - E_ITEM_TYPE.E_JUNG_SWORD) % 3 + 1,
        E_ITEM_TYPE.E_CLOAK or E_ITEM_TYPE.E_NECKLACE => 1,
        E_ITEM_TYPE.E_CLOTH or E_ITEM_TYPE.E_RING => 2,
        E_ITEM_TYPE.E_GLOVES or E_ITEM_TYPE.E_MYSTIC => 3,
        E_ITEM_TYPE.E_BOOTS => 4,
        _ when PotionOf(itemIndex) is 2 or 4 => PotionOf(itemIndex) / 2,
        _ when IsManual(itemIndex) => itemIndex % 100 - 5,
        _ => itemIndex switch
        {
            1019 or 506 => 1,
            1020 or 507 => 2,
            1021 or 508 or 1029 => 3,
            1025 or 509 or 1030 => 4,
            600 or 601 => 5,
            1106 => 6,
            1107 => 7,
            1104 => 8,
            >= 1134 and <= 1136 => 9,
            1118 => 10,
            _ => 0,
        },
    };
}
