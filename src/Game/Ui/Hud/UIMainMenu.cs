using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The menu that leads to all windows of the game. It is a page itself; <see cref="Pages"/> says what stands on the others, and its
/// buttons are in a file of their own.
/// </summary>
public sealed partial class UIMainMenu : UIObj
{
    const int Click = 3;

    /// <summary>The pages that were opened since the menu was closed, each once: the way back.</summary>
    readonly List<int> openMenuIndexLists = [];

    /// <summary>The page that shows; <see cref="eMainMenu_TYPE._MAX"/> while the menu is closed.</summary>
    public eMainMenu_TYPE CurrActiveMenuType { get; private set; } = eMainMenu_TYPE._MAX;

    /// <summary>The bar over the pages, made when a page first needs it.</summary>
    public UITopMenu? TopMenuUI { get; private set; }

    /// <summary>The kind of combats with which the page for them begins.</summary>
    E_COMBAT_TYPE combatType = E_COMBAT_TYPE.LEVEL_COMBAT;

    /// <summary>The one who has opened the market: only its merchants sell.</summary>
    MARKET_OPENTYPE marketType;

    static UIInGame? Hud => UIInGame.Instance;

    public override void Initialize(int depth)
    {
        openMenuIndexLists.Clear();
        CurrActiveMenuType = eMainMenu_TYPE._MAX;
        ShowButtons();
        base.Initialize(depth);
    }

    /// <summary>Takes over a window that was made before the menu.</summary>
    public void AddLoadCharacterPanel(UIObj? uiObj) => UIController.Instance?.AddCurrentSceneUIPrefabs(uiObj);

    public void SetUICombatType(E_COMBAT_TYPE type) => combatType = type;

    /// <summary>Turns to a page. One that cannot be made leaves everything as it is.</summary>
    /// <param name="isShortcut">1: opened over the world, which the bar leads back to; 0: from another page; -1: the bar has no buttons.</param>
    /// <param name="pageOption">This and the following tell the news of a siege what to show.</param>
    public void SetMenuPage(int pageIndex, int isShortcut, int pageOption, int pageOption2, int pageOption3)
    {
        var next = (eMainMenu_TYPE)pageIndex;
        if (next == CurrActiveMenuType) return;
        // it would hide the ways back to life
        if (next == eMainMenu_TYPE.eMiniMap && UIController.Instance is { IsDeadPopupOpen: true }) return;
        if (!Pages.TryGetValue(next, out var page))
        {
            Log.Warning($"The menu has no page {pageIndex}");
            return;
        }
        if (!UITrade.Leave()) return;
        if (next == eMainMenu_TYPE.eCastleShop && UIController.Screen<UIMap>() is not null) SetMenuClose();
        if (page.IsOfTheWorld)
        {
            SetMenuClose();
            Hud?.MoveControl?.Reset();
            page.Open(this, default);
            return;
        }
        ClearPage();
        if (page.ClosesOthers) ClosePages();
        if (!page.Open(this, new(pageOption, pageOption2, pageOption3)))
        {
            if (CurrActiveMenuType == eMainMenu_TYPE._MAX) Hud?.SetOpenInGameMainUI();         // a shortcut hid it already
            return;
        }

        // both would be seen
        if (!page.ClosesOthers && Pages.TryGetValue(CurrActiveMenuType, out var left) && left.ClosesWithMenu) left.Screen()?.DeActivateUI();
        Setactivate(next == eMainMenu_TYPE.eNONE);
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        if (next is not (eMainMenu_TYPE.eNONE or eMainMenu_TYPE.eMiniMap or eMainMenu_TYPE._MAX)) Hud?.MoveControl?.Reset();
        if (next != eMainMenu_TYPE._MAX)
        {
            CloseCalendars();
            UIController.ShownScreen<UIGuideWindow>()?.DeActivateUI();
            Hud?.UIIngameChat?.SetActiveUIChat(false);                   // what is half typed stays there
            Hud?.LeftTopMenu?.partyMachInfo?.ClosePopups();
            if (!openMenuIndexLists.Contains(pageIndex)) openMenuIndexLists.Add(pageIndex);
        }
        ShowAround(page.Around);
        TopMenuUI?.SetMenuNameLabel(pageIndex, next == eMainMenu_TYPE.eTradeInven ? -1 : isShortcut);
        CurrActiveMenuType = next;
    }

    /// <summary>Shows the bar over the page, and the fight screen behind it.</summary>
    void ShowAround(Surroundings around)
    {
        if (around == Surroundings.OfTheWorld && TopMenuUI is null) return;
        var hasBar = around is Surroundings.BarAndHud or Surroundings.BarAlone;
        if (hasBar) TopMenuUI ??= UIController.Load<UITopMenu>("TopMenu", -S15_GAME_DEF.TOP_MENU_POSITION.Z);
        TopMenuUI?.Setactivate(hasBar);
        Hud?.Setactivate(around != Surroundings.BarAlone);
    }

    public void SetMenuOpen()
    {
        SetMenuPage((int)eMainMenu_TYPE.eNONE, 0, 0, 0, 0);
        Refresh_GuestAlpha();
    }

    public void SetMenuClose() => SetMenuPage((int)eMainMenu_TYPE._MAX, 0, 0, 0, 0);

    /// <summary>Leaves the page for the one before it, or the menu after the first one.</summary>
    public void SetMenuBack()
    {
        if (!UITrade.Leave()) return;
        if (openMenuIndexLists.Count > 0) openMenuIndexLists.RemoveAt(openMenuIndexLists.Count - 1);
        var target = openMenuIndexLists.Count > 0 ? openMenuIndexLists[^1] : (int)eMainMenu_TYPE._MAX;
        if (target == (int)CurrActiveMenuType) return;                   // it was opened twice
        ClearPage();
        if (Pages.TryGetValue(CurrActiveMenuType, out var left)) left.Screen()?.DeActivateUI();          // it would cover the earlier one
        SetMenuPage(target, 0, 0, 0, 0);
        if (!S01_GLOBAL_OBJECT.Instance.CheckTribeWarZone()) Hud?.IsShowWarpBtnActive();
        Hud?.ResetInGameMainUI();
    }

    public void ClearMenuListIndex() => openMenuIndexLists.Clear();

    /// <summary>Ends what was begun over the page: it would lie over the next one.</summary>
    void ClearPage()
    {
        if (UIController.Instance is not { } screens) return;
        screens.DropOwnQuestion();
        UIController.ShownScreen<UIMail>()?.DeActivateUI();
        if (!Pages.TryGetValue(CurrActiveMenuType, out var left) || left.Around != Surroundings.BarAlone) return;
        foreach (var popup in screens.Object.GetAllBelow<UISubPopupBase>(includeHidden: false)) popup.Close();
        foreach (var keys in screens.Object.GetAllBelow<UICalculator>(includeHidden: false)) keys.Close();
    }

    /// <summary>Hides what stands on the pages, and forgets the way back.</summary>
    void ClosePages()
    {
        foreach (var page in Pages.Values)
            if (page.ClosesWithMenu) page.Screen()?.DeActivateUI();
        openMenuIndexLists.Clear();
    }
}
