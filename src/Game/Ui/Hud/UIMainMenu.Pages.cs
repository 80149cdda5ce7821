using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What stands on the menu's pages. A new page is a row here.</summary>
public sealed partial class UIMainMenu
{
    /// <summary>What is seen beside a page.</summary>
    enum Surroundings { OfTheWorld, BarAndHud, HudAlone, BarAlone }

    readonly record struct PageOptions(int First, int Second, int Third);

    /// <param name="Layout">Empty for the menu itself, and for none.</param>
    /// <param name="Screen">The page's screen, as soon as it was made.</param>
    /// <param name="Open">Shows the screen, and says whether it can.</param>
    sealed record MenuPage(string Layout, Surroundings Around, Func<UIObj?> Screen, Func<UIMainMenu, PageOptions, bool> Open)
    {
        /// <summary>Whether closing the menu closes the page. Some windows close themselves, when what they are about is over.</summary>
        public bool ClosesWithMenu { get; init; } = true;

        /// <summary>Whether no way leads from the page to what was open before.</summary>
        public bool ClosesOthers { get; init; }

        /// <summary>
        /// Whether the page is about what goes on in the world, and so is seen there with the menu closed. The menu and its pages open over it.
        /// </summary>
        public bool IsOfTheWorld { get; init; }
    }

    static readonly Dictionary<eMainMenu_TYPE, MenuPage> Pages = new()
    {
        [eMainMenu_TYPE.eNONE] = new("", Surroundings.OfTheWorld, None, Nothing) { ClosesOthers = true },
        [eMainMenu_TYPE.eCharacter] = Page<UICharacterPanel>("UICharacter", Surroundings.BarAlone),
        [eMainMenu_TYPE.eInven] = Page<UIInven>("UIInven", Surroundings.BarAlone),
        [eMainMenu_TYPE.eSkill] = new("", Surroundings.BarAlone, None, Nothing),
        [eMainMenu_TYPE.eFriends] = Page<UIFriends>("UIFriends", Surroundings.BarAndHud),
        [eMainMenu_TYPE.eParty] = Page<UIParty>("UIParty", Surroundings.BarAlone),
        [eMainMenu_TYPE.eRanking] = Page<UIRank_New>("UI_Rank", Surroundings.BarAlone),
        [eMainMenu_TYPE.eGuild] = Page<UIGuild_New>("UI_Guild_New", Surroundings.BarAlone),
        [eMainMenu_TYPE.eShop] = Page<UIShop>("UIShop", Surroundings.BarAlone),
        [eMainMenu_TYPE.eMarket] = new("UIMarket_New", Surroundings.BarAlone, static () => Hud?.Mainmenu?.uiMarketPage, static (menu, _) =>
        {
            menu.uiMarketPage?.OpenPage(menu.marketType);
            return menu.uiMarketPage is not null;
        }),
        [eMainMenu_TYPE.eSystemOption] = Page<UIOption>("UIOption", Surroundings.BarAlone),
        [eMainMenu_TYPE.eQuestList] = Page<UIQuest>("UIQuest", Surroundings.BarAlone),
        [eMainMenu_TYPE.eMiniMap] = Page<UIMap>("UIMap", Surroundings.BarAndHud),
        [eMainMenu_TYPE.eTradeInven] = Page<UITrade>("UITrade", Surroundings.BarAndHud) with { ClosesOthers = true },
        [eMainMenu_TYPE.eCombat] = Popup<UICombat>("UICombat", static (menu, screen, _) =>
        {
            screen.SetType(menu.combatType);
            screen.ActivateUI();
        }) with { IsOfTheWorld = true },
        [eMainMenu_TYPE.eEventPage] = Page<UIEventPage>("UIEvent_Text", Surroundings.BarAlone),
        [eMainMenu_TYPE.eRaidCombine] = Page<UIItemExchange>("UIItemExchange", Surroundings.BarAlone),
        [eMainMenu_TYPE.eRaidAuction] = Popup<UI_Popup_Raid_Auction>("UI_Popup_Raid_Auction") with { IsOfTheWorld = true },
        [eMainMenu_TYPE.eCombineCostume] = Page<UICostumeCombine>("Costume_recipe", Surroundings.BarAlone),
        [eMainMenu_TYPE.eSoulAnimalTrainer] = Page<UISoulAnimalTrainer>("UISoulAnimalTrainer", Surroundings.BarAlone),
        [eMainMenu_TYPE.eLevelAchieveEvent] = Popup<UILevelAchieveEvent>("UILevelAchieveEvent") with { ClosesWithMenu = true },
        [eMainMenu_TYPE.eGuildRaidSummoner] = Popup<UIGuildRaidSummoner>("UIGuildRaid") with { ClosesWithMenu = true },
        [eMainMenu_TYPE.eCastleShop] = Page<UICastle>("UICastle", Surroundings.BarAlone),
        [eMainMenu_TYPE.eSiegeInfoPopup] =
            Popup<UISiegePopup>("UISiegPopup", static (_, screen, options) => screen.ActivateUI(options.First, options.Second, options.Third)),
        [eMainMenu_TYPE.eSiegeResultPopup] = Page<UISiegeResultPopup>("UISiegeResultPopup", Surroundings.BarAlone),
        [eMainMenu_TYPE.eBlackSmithPopup] = Popup<UISinItemUpgrade>("UISinItemUpgrade", static (_, screen, _) =>
        {
            screen.Reset();
            screen.ActivateUI();
        }) with { ClosesWithMenu = true },
        [eMainMenu_TYPE._MAX] = new("", Surroundings.OfTheWorld, None, static (menu, _) =>
        {
            Hud?.SetOpenInGameMainUI();
            menu.TopMenuUI?.Setactivate(false);
            Hud?.ResetInGameMainUI();
            return true;
        }) { ClosesOthers = true },
    };

    static MenuPage Page<T>(string layout, Surroundings around, Action<UIMainMenu, T, PageOptions>? show = null) where T : UIObj =>
        new(layout, around, static () => UIController.Screen<T>(), (menu, options) =>
        {
            if (UIController.Load<T>(layout) is not { } screen) return false;
            if (show is null) screen.ActivateUI();
            else show(menu, screen, options);
            return true;
        });

    /// <summary>A window over the fight, which goes on.</summary>
    static MenuPage Popup<T>(string layout, Action<UIMainMenu, T, PageOptions>? show = null) where T : UIObj =>
        Page(layout, Surroundings.HudAlone, show) with { ClosesWithMenu = false };

    static UIObj? None() => null;

    static bool Nothing(UIMainMenu menu, PageOptions options) => true;

    /// <summary>The market. It is no registered screen: whoever opens it makes it before its page is turned to.</summary>
    UIMarketPage? uiMarketPage { get; set; }

    /// <summary>Whether there is a window for the page.</summary>
    public static bool Has(eMainMenu_TYPE page) => Pages.TryGetValue(page, out var row) && row.Layout != "" && AssetLoad.HasUIPrefab(row.Layout);

    // ---- what buttons, townspeople and news open ----

    void Turn(eMainMenu_TYPE page) => SetMenuPage((int)page, 0, 0, 0, 0);

    public void OpenCharacterPage() => Turn(eMainMenu_TYPE.eCharacter);
    public void OpenInvenPage() => Turn(eMainMenu_TYPE.eInven);
    public void OpenSkillPage() => Turn(eMainMenu_TYPE.eSkill);
    public void OpenFriendListPage() => Turn(eMainMenu_TYPE.eFriends);
    public void OpenPartyPage() => Turn(eMainMenu_TYPE.eParty);
    public void OpenSystemOptionPage() => Turn(eMainMenu_TYPE.eSystemOption);
    public void OpenTradeInven() => Turn(eMainMenu_TYPE.eTradeInven);
    public void OpenCombat(int type) => Turn(eMainMenu_TYPE.eCombat);
    public void OpenEventTextPage() => Turn(eMainMenu_TYPE.eEventPage);
    public void OpenRaidCombine() => Turn(eMainMenu_TYPE.eRaidCombine);
    public void OpenRaidAuction() => Turn(eMainMenu_TYPE.eRaidAuction);
    public void OpenCombineCostumeUI() => Turn(eMainMenu_TYPE.eCombineCostume);
    public void OpenSoulAnimalTrainerUI() => Turn(eMainMenu_TYPE.eSoulAnimalTrainer);
    public void OpenLevelAchieveEventPanelUI() => Turn(eMainMenu_TYPE.eLevelAchieveEvent);
    public void OpenGuildRaidSummoner() => Turn(eMainMenu_TYPE.eGuildRaidSummoner);
    public void OpenSiegeResultPopup() => Turn(eMainMenu_TYPE.eSiegeResultPopup);
    public void OpenBlackSmithUIPopup() => Turn(eMainMenu_TYPE.eBlackSmithPopup);

    /// <summary>Opens the popup of a siege, also when it shows another of its pages, or was hidden by what happened meanwhile.</summary>
    public void OpenSiegePopup(int page, int npc, int objectIndex)
    {
        if (CurrActiveMenuType == eMainMenu_TYPE.eSiegeInfoPopup) SetMenuClose();
        SetMenuPage((int)eMainMenu_TYPE.eSiegeInfoPopup, 0, page, npc, objectIndex);
    }

    public void SetShortCutCharacterMenuOpen() => TurnFromWorld(eMainMenu_TYPE.eCharacter);
    public void SetShortCutInventoryMenuOpen() => TurnFromWorld(eMainMenu_TYPE.eInven);
    public void SetShortCutSkillMenuOpen() => TurnFromWorld(eMainMenu_TYPE.eSkill);
    public void SetShortCutShopMenuOpen() => TurnFromWorld(eMainMenu_TYPE.eShop);
    public void SetShortCutQuestListMenuOpen() => Turn(eMainMenu_TYPE.eQuestList);

    void TurnFromWorld(eMainMenu_TYPE page) => SetMenuPage((int)page, isShortcut: 1, 0, 0, 0);

    public void SetMinimapOpen()
    {
        Turn(eMainMenu_TYPE.eMiniMap);
        TopMenuUI?.Setactivate(false);
    }

    public UIMap? GetUIMap() => UIController.Screen<UIMap>();

    /// <summary>The options, once they were opened.</summary>
    public UIOption? UiOptionPanel => UIController.Screen<UIOption>();
}
