/*
 * Names the numbers by which stats, item kinds, zones and lists are told apart. CharacterStats and
 * Feeding cast numbers from the item tables straight to these enums, and a number without a name
 * raises no error but falls to the default branch. A member without its own number is one more
 * than the member before it, so a name inserted in a run shifts those after it.
 */
namespace Vantor.Game;

/// <summary>Enumerations that tables, packets and layouts share. Their numbers are fixed.</summary>
public static class GlobalEnumList
{
    /// <summary>How the player signed in.</summary>
    public enum E_LOGIN_TYPE { E_EDITOR, E_GOOGLE, E_GUEST, E_APPLE, E_FACEBOOK }

    public enum E_TRIBE_TYPE { Common, JeongPa, Sapa, MaGyo, NangIn, End }

    /// <summary>
    /// Journey.PriceOf takes the fare to a field from the kind of zone that is left: Paid_Dungeon
    /// is free, Gyu_Hwan_Noe_Og and Hyeol_Geom_Ma_Og cost a flat 10,000, others 1,500 per border.
    /// </summary>
    public enum E_ZONT_TYPE
    {
        None, Field, Dungeon, Paid_Dungeon, Raid, Yong_Pog_Jin, Gyu_Hwan_Noe_Og, Hyeol_Geom_Ma_Og, Yeong_Lim_Bi_Su,
        Forces_War, Siege_Warfare, Event,
    }

    /// <summary>
    /// Starts at 1, so a field left at its default of 0 matches no grade.
    /// </summary>
    public enum E_EQUIP_GRADE { E_GRADE_1 = 1, E_GRADE_2, E_GRADE_3, E_GRADE_4 }

    /// <summary>The kind of an item.</summary>
    public enum E_ITEM_TYPE
    {
        E_NONE, E_GAME_MONEY, E_POTION, E_SUB_ITEM, E_QUEST, E_SKILL_BOOK, E_DECORATION, E_NECKLACE, E_CLOAK, E_CLOTH,
        E_GLOVES, E_RING, E_BOOTS,
        E_JUNG_SWORD, E_JUNG_KNIFE, E_JUNG_MANDOLIN,
        E_SAPA_SABER, E_SAPA_KNIFE, E_SAPA_MANDOLIN,
        E_MAKYO_SABER, E_MAKYO_KNIFE, E_MAKYO_MANDOLIN,
        E_MYSTIC,                                        // a pet
        E_PASSIVE_CREATE_ITEM, E_BUFF_CREATE_ITEM, E_UNIQUE_SKILL_ITEM, E_DRINK_ITEM,
        E_SOUL_ANIMAL, E_DECO_BOTTOM, E_COSTUME, E_PACKAGE, E_GACHA,
        /// <summary>
        /// Exactly 32 names stand before this one, which makes it 32 without saying so; one more
        /// above would break the match between name and value up to 42.
        /// </summary>
        E_32_JEWEL_RED, E_33_JEWEL_PERPLE, E_34_JEWEL_GREEN, E_35_JEWEL_TOPAZ, E_36_JEWEL_JASPER, E_37_JEWEL_ONYX,
        E_38_JEWEL_LAZURITE, E_39_JEWEL_AMETHYST,
        E_40_SOUL_ANIMAL_HELMET, E_41_SOUL_ANIMAL_SADDLE, E_42_SOUL_ANIMAL_GLOVE,
        E_45_JEWEL_PET = 45, E_46_JEWEL_DARKSTONE,
    }

    /// <summary>What an ability or option of an item changes. A is for soul animals, C for costumes, J for jewels.</summary>
    public enum E_STAT_TYPE
    {
        /// <summary>
        /// StatOfJewel answers this for kinds it doesn't know, so AddJewels skips them for any real
        /// stat.
        /// </summary>
        E_None = -1,
        E1_Stat_Helth = 1, E2_Stat_Ki, E3_Stat_Power, E4_Stat_Agility,
        E5_AttackPower, E6_Defense, E7_AttackSuccess, E8_Evasion, E9_ElementalPower, E10_ElementalDefense, E11_Critical,
        E12_A_C_Stamina, E13_A_C_Mana, E14_A_C_AttackSuccess, E15_A_C_Evasion, E16_A_C_ElementalPower, E17_A_C_ElementalDefense,
        E18_C_Critical, E19_C_ExtraDefense, E20_C_StunResist, E21_C_Stamina, E22_C_Mana, E23_C_MoveSpeed,
        E24_J_ExtraAttackPower,
        E35_Pass_AttackPower = 35,
        E41_Pass_Stamina = 41,
    }

    /// <summary>What a list shows; it decides which row template the list takes.</summary>
    public enum E_UI_DETAIL_TYPE
    {
        E_CHARACTER_EQUIPMENT = 1,
        E_INVEN_ITEM = 9, E_INVEN_USE_ITEM, E_INVEN_USE_ITEM_REGISTRATION, E_INVEN_TRADE, E_INVEN_ENHANCE_EQUIP,
        E_INVEN_ENHANCE_MATERIAL, E_INVEN_UP_DOWN_EQUIP, E_INVEN_UP_DOWN_MATERIAL, E_INVEN_MELT_MATERIAL, E_INVEN_JEWEL,
        E_INVEN_SIN_UPGRADE,
        E_SKILL_COMMON, E_SKILL_ATK, E_SKILL_BUFF, E_SKILL_PASSIVE,
        E_MARKET_SELL,
        E_FRIENDS = 30,
        E_PARTY = 40,
        E_GUILD_MANAGERMENT = 51, E_GUILD_JOIN, E_GUILD_ALLIANCE, E_GUILD_ENEMY, E_GUILD_RANKING,
        E_SHOP = 59, E_SHOP_EQUIPMENT, E_SHOP_WEAPON, E_SHOP_RESTORE_DRUG, E_SHOP_ETC, E_SHOP_GOLD,
        E_MARKET_PURCHASE = 70, E_MARKET_REGISTRATION, E_MARKET_REJECT, E_MARKET_INVEN,
        E_CHAT_SYSTEM = 90, E_CHAT_SHOUT = 95,
        E_MAP_PARTY = 100, E_MAP_GUILD,
        E_QUEST_DAILY = 110, E_QUEST_REQUEST,
        E_ATTENDANCE_TAB = 130,
        /// <summary>
        /// E_GUILD_DECLARE_LIST is 143 as well, so the two can't be told apart, and a switch
        /// statement with a case for each doesn't compile.
        /// </summary>
        E_GUILD_CREATE_ICON = 140, E_GUILD_SEARCH, E_GUILD_PERMIT_PLAYER, E_GUILD_MEMBER, E_GUILD_DECLARE_LIST = E_GUILD_MEMBER,
        E_COSTUME_COMBINE_LIST = 150, E_LEVEL_ACHIEVE_EVENT,
        E_SOUL_ANIMAL_EQUIP = 201, E_SOUL_ANIMAL_EQUIP_ENHANCE,
        E_CASTLE_SHOP_ITEM = 1000, E_SKILL_OPTION,
    }
}
