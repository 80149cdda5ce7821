/*
 * Picks the row pattern m_Item from the list's kind: a switch turns the kind into a layout name,
 * and the loaded layout replaces the pattern that was there.
 */
using static Vantor.Game.GlobalEnumList.E_UI_DETAIL_TYPE;

namespace Vantor.Game;

/// <summary>The layouts of rows that lists of several screens share, by what they show.</summary>
public sealed partial class UIListView
{
    /// <summary>Takes the pattern of the list's own kind. For every other kind, the screen's layout has one.</summary>
    public void SetListViewItem()
    {
        // The pattern already in m_Item stays in two cases: the kind has no name here, or its
        // layout cannot be loaded.
        if (PatternOf(E_UI_DetilType) is { } name) m_Item = AssetLoad.CreateUIPrefabLoad_NEW(name) ?? m_Item;
    }

    /// <summary>
    /// Several kinds may share a layout: E_INVEN_TRADE and E_MARKET_SELL both give "InvenItem". The
    /// chat arm compares enum values, so a kind numbered between E_CHAT_SYSTEM and E_CHAT_SHOUT
    /// gets "ChatItem" too. A kind without an arm gives null.
    /// </summary>
    static string? PatternOf(GlobalEnumList.E_UI_DETAIL_TYPE kind) => kind switch
    {
        E_CHARACTER_EQUIPMENT or E_INVEN_ENHANCE_EQUIP or E_INVEN_ENHANCE_MATERIAL or E_INVEN_UP_DOWN_EQUIP
            or E_INVEN_UP_DOWN_MATERIAL or E_INVEN_SIN_UPGRADE or E_COSTUME_COMBINE_LIST => "InvenItem_new",
        E_INVEN_USE_ITEM or E_INVEN_USE_ITEM_REGISTRATION or E_INVEN_TRADE or E_MARKET_SELL => "InvenItem",
        E_INVEN_JEWEL => "InvenItem_Jewel",
        E_SKILL_COMMON or E_SKILL_BUFF or E_SKILL_PASSIVE => "SkillItem",
        E_SKILL_ATK => "WeaponSkillItem",
        E_SKILL_OPTION => "SkillItem_new",
        E_FRIENDS => "FriendsItem",
        E_PARTY => "PartyItem",
        E_GUILD_MANAGERMENT => "MemberItem",
        E_GUILD_JOIN => "GuildJoinItem",
        E_GUILD_RANKING => "RankingItem",
        E_SHOP_EQUIPMENT or E_SHOP_WEAPON or E_SHOP_RESTORE_DRUG or E_SHOP_ETC => "ShopSilverItem_New",
        E_SHOP_GOLD => "ShopCashItem",
        E_MARKET_PURCHASE => "PurChaseItem",
        E_MARKET_REGISTRATION or E_MARKET_REJECT => "ShopregistrationItem",
        >= E_CHAT_SYSTEM and <= E_CHAT_SHOUT => "ChatItem",
        E_MAP_PARTY => "MapSignItem",
        E_QUEST_DAILY or E_QUEST_REQUEST => "QuestItem",
        E_ATTENDANCE_TAB => "AttendanceTab",
        E_LEVEL_ACHIEVE_EVENT => "Prefab_LevelAchieveExchangeItem",
        _ => null,
    };
}
