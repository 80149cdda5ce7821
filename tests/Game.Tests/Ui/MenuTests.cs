/*
 * Opens the menu's windows and the shortcuts of the fight screen, and checks where the player is
 * led when he closes them, falls or wants to quit. The tests press buttons or call the menu's
 * methods, then read two things: CurrActiveMenuType, and which screens UIController shows. In
 * CurrActiveMenuType, eNONE means that the menu is open without a page, and _MAX that the player
 * is back at the fight screen. Deaths are caused on the practice server or broadcast directly in
 * the client.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game.Tests;

/// <summary>The player opens windows from the menu, and finds back.</summary>
public sealed class MenuTests : IDisposable
{
    readonly TestGame game = TestGame.InTown(says: "//gold 1234567");

    public void Dispose() => game.Dispose();

    static UIInGame Hud => UIInGame.Instance!;
    static UIMainMenu Menu => Hud.Mainmenu!;

    [Fact]
    public void Every_window_is_two_touches_away_and_one_leads_back()
    {
        game.PressHud("MainMenu");
        game.Step();
        // Copied to a list first, because pressing the buttons changes which objects are active
        // while the loop runs.
        var buttons = Menu.Grid!.Object.Children.Where(static button => button.IsActive).ToList();
        // Two buttons at the same position would hide one another, so the positions must be as
        // many as the buttons.
        Assert.Equal(buttons.Count, buttons.DistinctBy(static button => button.LocalPosition).Count());
        foreach (var button in buttons.Where(static button => button.Name is not ("WorldMap" or "Mail")))          // which lie over the page
        {
            game.Press(button);
            game.Step();
            // Letters do not count as a page of the menu, so they are closed with their own button
            // and the checks on the page are left out.
            if (UIController.ShownScreen<UIMail>() is { } letters)                           // which lie over the menu
            {
                letters.OnClickCloseButton();
                continue;
            }
            Assert.True(Menu.CurrActiveMenuType is not (eMainMenu_TYPE.eNONE or eMainMenu_TYPE._MAX), button.Name);
            game.Press(Menu.TopMenuUI!.backBtn);
            Assert.Equal(eMainMenu_TYPE.eNONE, Menu.CurrActiveMenuType);
        }
        game.Press(Menu.Object.Find("Close"));
        Assert.True(Hud.Object.IsActive && !Menu.Object.IsActive);

        game.PressHud("MainMenu");
        game.Press(Menu.Object.Find("WorldMap"));
        game.Step();
        game.Press(UIController.ShownScreen<UIMap>()!.Object.Find("CloseMap"));          // it lies over the fight and leads back there
        Assert.Equal(UtilitySetting.eMainMenu_TYPE._MAX, Menu.CurrActiveMenuType);
    }

    [Fact]
    public void A_shortcut_leads_back_to_the_world_and_the_bar_tells_what_the_character_has()
    {
        game.PressHud("Bag");
        game.Reads(VynStringTable.Get(100113));                                                                  // "Bag"
        game.Reads("1,234,567");
        // A page opened by a shortcut has no menu behind it, so there is no way back to offer,
        // only the exit.
        Assert.False(Hud.Object.IsActive || Menu.TopMenuUI!.backBtn!.IsActive);
        game.Press(Menu.TopMenuUI.exitBtn);
        Assert.True(Hud.Object.IsActive && !Menu.TopMenuUI.Object.IsActive);
    }

    /// <summary>Under an open map the fight screen's buttons stay in reach, so they must close it.</summary>
    [Fact]
    public void A_page_takes_the_place_of_the_one_before_it()
    {
        Hud.OpenMenuOnly();
        game.PressHud("Bag");
        game.Step();
        Assert.NotNull(UIController.ShownScreen<UIInven>());
        Assert.Null(UIController.ShownScreen<UIMap>());
    }

    [Fact]
    public void The_first_touch_opens_the_menu_over_the_score_of_a_battle()
    {
        // The score is shown by a direct call, without a battle. The press must bring up the bare
        // menu and leave the score standing below it.
        Menu.OpenCombat(0);
        game.PressHud("MainMenu");
        Assert.Equal(eMainMenu_TYPE.eNONE, Menu.CurrActiveMenuType);
        Assert.NotNull(UIController.ShownScreen<UICombat>());
    }

    [Fact]
    public void Who_falls_while_he_reads_of_a_castle_still_learns_who_holds_it_in_the_end()
    {
        // Both numbers select a page of the same window. The broadcast closes it on the first
        // page, and opening it again must show the second one.
        const int gone = 1, lord = 5;
        Menu.OpenSiegePopup(gone, 0, 0);
        game.Step();
        BroadCastMessenger.Broadcast(BCMsgID.UI_DEAD);
        Assert.Null(UIController.ShownScreen<UISiegePopup>());
        Menu.OpenSiegePopup(lord, 0, 0);
        Assert.True(UIController.ShownScreen<UISiegePopup>()!.pages[lord]!.IsActive);
    }

    [Fact]
    public void Whoever_wants_to_leave_while_he_is_dead_is_asked_until_he_answers()
    {
        // The damage is far beyond any need, so that one blow kills.
        game.Server.Player.Self.Suffer(game.Server.Player.Self, 5, default, damage: 1_000_000);
        game.StepUntil(static () => UIController.Instance!.IsDeadPopupOpen);
        game.Press(Key.Escape);
        // Two seconds of frames pass while the window about his death keeps running; the question
        // must outlast them.
        game.Step(2 * FrameClock.FramesPerSecond);                                                               // the time to his revival runs
        Assert.NotNull(Scenes.Find<UIPopupQuit>());
    }

    [Theory]
    [InlineData("MainMenu")]
    [InlineData("Bag")]
    [InlineData("Land")]                                                                                         // the map
    public void Whoever_falls_sees_at_once_how_to_rise(string opened)
    {
        game.PressHud(opened);
        game.Step();
        game.Server.Player.Self.Suffer(game.Server.Player.Self, 5, default, damage: 1_000_000);
        game.Reads(VynStringTable.Get(100508));                                                                  // he has fallen
        // Whatever was opened has to give way to the news of his death, so the menu is back at
        // _MAX in all three cases.
        Assert.Equal(eMainMenu_TYPE._MAX, Menu.CurrActiveMenuType);
        // Asking for the fight screen again must not bring the map back, even where the map was
        // what he had opened.
        Hud.OpenMenuOnly();
        Assert.True(Hud.Object.IsActive);
        Assert.Null(UIController.ShownScreen<UIMap>());
    }
}
