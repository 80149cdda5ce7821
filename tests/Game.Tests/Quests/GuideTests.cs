/*
 * Checks when the guide's pages open, what they say and what closes them. A preference remembers
 * whether the pages were read; two tests clear it and initialise the HUD again to get a newcomer,
 * while the others open single pages from the menu of guides. The pages have consecutive texts,
 * from 602826 for the first to 602830 for the fifth.
 */
namespace Vantor.Game.Tests.Quests;

/// <summary>What newcomers read.</summary>
public sealed class GuideTests : IDisposable
{
    const int Next = 602831, Close = 602807;

    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    static UIInGame Hud => UIInGame.Instance!;

    [Fact]
    public void A_newcomer_reads_five_pages_and_is_never_shown_them_again()
    {
        // Cleared before Initialize, which decides by it whether the pages open.
        Preferences.Set(UIGuide.WasRead, 0);
        Hud.Initialize();
        Assert.False(Hud.Guide!.Object.IsActive);                        // the pages stand alone
        for (var page = 0; page < 5; page++)
        {
            game.Reads(VynStringTable.Get(602826 + page));
            // Still 0 on the fifth page: only the last press of Next marks the guide as read.
            Assert.Equal(0, Preferences.GetInt(UIGuide.WasRead));
            game.Press(Next);
        }
        game.Step(2);
        Assert.Null(UIController.Screen<UIGuideWindow>());
        Assert.Equal(1, Preferences.GetInt(UIGuide.WasRead));

        // The same call as above, now with the preference at 1, must open nothing.
        Hud.Initialize();
        game.Step();
        Assert.Null(UIController.Screen<UIGuideWindow>());
        Assert.False(Hud.Guide!.Object.IsActive);
    }

    [Fact]
    public void Whoever_speaks_to_a_newcomer_is_not_hidden_by_the_guide()
    {
        Preferences.Set(UIGuide.WasRead, 0);
        Hud.Initialize();
        game.Reads(VynStringTable.Get(602826));
        game.Press("Quests");
        game.Press("A Bed for the Night");
        // The speech must be up before the page's absence means anything.
        game.StepUntil(static () => Hud.LeftTopMenu!.questInfo!.SpeechInfoRoot!.IsActive);
        game.ReadsNot(VynStringTable.Get(602826));
    }

    [Fact]
    public void The_menu_of_guides_shows_single_pages_and_its_end_closes_them()
    {
        game.PressHud("OpenGuide");
        game.PressHud("GuidePotions");
        game.Reads(VynStringTable.Get(602827));
        game.Press(Close);
        game.ReadsNot(VynStringTable.Get(602827));
        game.PressHud("GuideTargets");
        game.Reads(VynStringTable.Get(602830));
        // Here the menu's own button is pressed while a page is open, and the page has to go with
        // it.
        game.PressHud("CloseGuide");
        game.Step(2);
        Assert.Null(UIController.Screen<UIGuideWindow>());
    }

    [Fact]
    public void A_page_that_is_open_closes_for_the_menu()
    {
        game.PressHud("OpenGuide");
        game.PressHud("GuidePotions");
        game.Reads(VynStringTable.Get(602827));
        game.PressHud("MainMenu");
        game.ReadsNot(VynStringTable.Get(602827));
    }
}
