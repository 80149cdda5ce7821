/*
 * Maps an item index to the market's class and to its place within that class. GetMarketInvenType
 * and GetMarketSubClass each go from the item's kind to its potion type, then to the manual test
 * and single indexes, and keep no state. Weapons and manuals get their place by calculation: the
 * weapon three steps after E_JUNG_SWORD has remainder 0 and so shares the first place, and manual
 * 5107 has remainder 7, one place after SKILL_6. Both sums depend on the order of the enums.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;

namespace Vantor.Game;

/// <summary>Where a thing stands among the market's classes.</summary>
public sealed partial class UIMarketPage
{
    /// <summary>
    /// Both methods below act only on the values 2, placed with health potions, and 4, placed with
    /// mana potions; other values fall through to the tests by index.
    /// </summary>
    static int PotionOf(int item) => Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(item);

    /// <summary>Whether an item is a manual that is traded. The nine weapons have ten each, of which that holds for the last five.</summary>
    static bool IsManual(int item) => item is >= 5000 and < 5900 && item % 100 is >= 6 and <= 10;

    /// <summary>
    /// The arms are tried from the top, so the kind outranks the potion type, and that outranks the
    /// index. The weapon range holds only while the weapon kinds stay together in E_ITEM_TYPE. The
    /// last arm takes whatever is left, such as 5103, which lies among the manuals but has
    /// remainder 3, if no earlier arm claims it. A result of STATPOTION therefore does not prove
    /// that the item has a place there; GetMarketSubClass gives 0 for one that has none.
    /// </summary>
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

    /// <summary>The place of a thing within its class, from 1; 0 for a thing that has none.</summary>
    public int GetMarketSubClass(int itemIndex) => KindOf(itemIndex) switch
    {
        E_ITEM_TYPE.E_CLOAK => (int)ARMOR_MARKET_SUBCLASS.CLOAK,
        E_ITEM_TYPE.E_CLOTH => (int)ARMOR_MARKET_SUBCLASS.ARMOR,
        E_ITEM_TYPE.E_GLOVES => (int)ARMOR_MARKET_SUBCLASS.GLOVES,
        E_ITEM_TYPE.E_BOOTS => (int)ARMOR_MARKET_SUBCLASS.SHOES,
        E_ITEM_TYPE.E_NECKLACE => (int)JEWEL_MARKET_SUBCLASS.NECKLACE,
        E_ITEM_TYPE.E_RING => (int)JEWEL_MARKET_SUBCLASS.RING,
        E_ITEM_TYPE.E_MYSTIC => (int)JEWEL_MARKET_SUBCLASS.PET,
        >= E_ITEM_TYPE.E_JUNG_SWORD and <= E_ITEM_TYPE.E_MAKYO_MANDOLIN and var weapon =>
            (int)WEAPON_MARKET_SUBCLASS.GUM_TAEDO_BAKDO + (weapon - E_ITEM_TYPE.E_JUNG_SWORD) % 3,       // each people has three
        _ when PotionOf(itemIndex) == 2 => (int)CONSUMABLE_MARKET_SUBCLASS.HEALTHPOTION,
        _ when PotionOf(itemIndex) == 4 => (int)CONSUMABLE_MARKET_SUBCLASS.MANAPOTION,
        _ when IsManual(itemIndex) => (int)SKILL_MARKET_SUBCLASS.SKILL_6 + itemIndex % 100 - 6,
        _ => itemIndex switch
        {
            506 => (int)STAT_MARKET_SUBCLASS.HEALTH_STAT,
            507 => (int)STAT_MARKET_SUBCLASS.MANA_STAT,
            508 => (int)STAT_MARKET_SUBCLASS.WISDOM_STAT,
            509 => (int)STAT_MARKET_SUBCLASS.STRENGTH_STAT,
            600 or 601 => (int)CONSUMABLE_MARKET_SUBCLASS.BAIT,
            1019 => (int)MATERIAL_MARKET_SUBCLASS.OCHEOL,
            1020 => (int)MATERIAL_MARKET_SUBCLASS.HYUNCHEOL,
            1021 => (int)MATERIAL_MARKET_SUBCLASS.BACKLYONJEONGKANG,
            1025 => (int)MATERIAL_MARKET_SUBCLASS.JEOKMYONGOKSUK,
            1029 => (int)CONSUMABLE_MARKET_SUBCLASS.RETURN,
            1030 => (int)CONSUMABLE_MARKET_SUBCLASS.TELEPORT,
            1104 => (int)CONSUMABLE_MARKET_SUBCLASS.SKILLRESET,
            1106 => (int)CONSUMABLE_MARKET_SUBCLASS.REVIVAL,
            1107 => (int)CONSUMABLE_MARKET_SUBCLASS.FIXREVIVAL,
            1118 => (int)CONSUMABLE_MARKET_SUBCLASS.PETEXPBOOST,
            >= 1134 and <= 1136 => (int)CONSUMABLE_MARKET_SUBCLASS.STATRESET,
            _ => 0,
        },
    };
}
