namespace Vantor.Game.Tests;

/// <summary>The player opens windows from the menu, and finds back.</summary>
public sealed class MenuTests : IDisposable
{
    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    static UIInGame Hud => UIInGame.Instance!;
    static UIMainMenu Menu => Hud.Mainmenu!;

    [Fact]
    public void Every_window_is_two_touches_away_and_one_leads_back()
    {
        game.PressHud("MainMenu");
        Assert.True(Menu.Object.IsActive);
        foreach (var button in Menu.Grid!.Object.Children.Where(static button => button.IsActive && button.Name != "WorldMap").ToList())
        {
            game.Press(button);
            Assert.True(Menu.CurrActiveMenuType is not (UtilitySetting.eMainMenu_TYPE.eNONE or UtilitySetting.eMainMenu_TYPE._MAX), button.Name);
            game.Step();
            game.Press(Menu.TopMenuUI!.backBtn);
            Assert.Equal(UtilitySetting.eMainMenu_TYPE.eNONE, Menu.CurrActiveMenuType);
        }
        game.Press(Menu.Object.Find("Close"));
        Assert.True(Hud.Object.IsActive && !Menu.Object.IsActive);

        game.PressHud("MainMenu");
        game.Press(Menu.Object.Find("WorldMap"));
        game.Step();
        game.Press(UIController.ShownScreen<UIMap>()!.Object.Find("CloseMap"));          // it lies over the fight and leads back there
        Assert.Equal(UtilitySetting.eMainMenu_TYPE._MAX, Menu.CurrActiveMenuType);
    }
}
