namespace Vantor.Game;

/// <summary>Scenes, pages and marks by name.</summary>
public static partial class UtilitySetting
{
    /// <summary>The scene that a screen belongs to.</summary>
    public enum E_SCENE_TYPE { NONE, CI, PATCH, TITLE, PLAY, MAX }

    /// <summary>The panels of the title scene, in the order of its steps.</summary>
    public enum E_TITLESCENE_UI_TYPE
    {
        NONE, BG, LOGIN, TITLE, CHAR_SELECT, CHAR_CREATE, COMMON, CHAR_RENAME, CHAR_LOOKCHANGE, MAX,
    }

    public enum E_PLAYSCENE_STATE { NONE, PLAY, RESUME, MAX }

    /// <summary>The pages of the main menu.</summary>
    public enum eMainMenu_TYPE
    {
        eNONE, eCharacter, eInven, eSkill, eFriends, eParty, eRanking, eGuild, eShop, eMarket, eSystemOption, eQuestList,
        eMiniMap, eTradeInven, eCombat, eEventPage, eMailBox, eRaidCombine, eRaidAuction, eCombineCostume,
        eSoulAnimalTrainer, eLevelAchieveEvent, eGuildRaidSummoner, eCastleShop, eSiegeInfoPopup, eSiegeResultPopup,
        eBlackSmithPopup, eSoulAnimalEquip, _MAX,
    }

    /// <summary>The mark on an item's icon.</summary>
    public enum ITEM_MARK { NONE, COMBINED, CAP_CHANGED }
}
