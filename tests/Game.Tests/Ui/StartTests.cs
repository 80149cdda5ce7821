/*
 * Plays the logo and patch scenes frame by frame and checks what the player sees: the fading logo,
 * the failure popups and the step to the title scene. The tests that load a scene first point the
 * static S00_APP_DEF.Settings at practice servers, or at an address nobody answers, because the
 * patch scene looks there for its server list. After that they only step the game and read labels
 * and scene names.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Plays the way from the logo to the title.</summary>
public sealed class StartTests : IDisposable
{
    /// <summary>
    /// xUnit builds this class anew for each test case, so each case gets its own game, and Dispose
    /// ends it.
    /// </summary>
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    static string Text(string label) => Scenes.Find(label)!.Get<Label>()!.Text;

    [Fact]
    public void The_logo_appears_stays_and_fades_into_the_patch_scene()
    {
        using var practice = new PracticeServers(new(), TestGame.Content);
        S00_APP_DEF.Settings = practice.Redirect(new());
        Scenes.Load("M00_LOGO");
        game.Step(2);
        var logo = Scenes.Find("Image")!.Get<Picture>()!;
        Assert.Equal(0, logo.Alpha);
        // Counted from the load, the logo is fully visible at frame 92 (2 + 90), about half faded
        // at 227 and replaced by the patch scene by 247.
        game.Step(3 * 30);
        Assert.Equal((1, "Intro_Logo"), (logo.Alpha, logo.Image!.Name));
        game.Step(4 * 30 + 15);
        Assert.InRange(logo.Alpha, 0.4f, 0.6f);
        game.Step(20);
        Assert.Equal(("M01_PATCH", 1), (Scenes.Current.Name, S01_GLOBAL_OBJECT.Instance.mPRESENT_SCENE_NUMBER));

        // The missing popup means something only once the server list has arrived, so wait for
        // that first.
        game.StepUntil(() => S02_NETWORK_OBJECT.Instance.mTOTAL_LOCATE_INFO_NUM > 0);
        Assert.False(Scenes.Find("MsgPopUp")!.IsActive);
        Assert.Empty(game.Complaints);
    }

    [Theory]
    [InlineData(LocateMood.Closed, 5, 6, 9)]
    [InlineData(LocateMood.Outdated, 3, 4, 10)]
    [InlineData(LocateMood.Confused, 5, 6, 8)]
    [InlineData(LocateMood.Empty, 5, 6, 12)]
    [InlineData(null, 5, 6, 7)]
    public void A_failure_ends_in_a_popup_whose_button_leads_on(LocateMood? mood, int title, int cause, int advice)
    {
        // A null mood stands for no server at all: nothing is started, and the settings name an
        // address that leads nowhere.
        using var practice = mood is { } known ? new PracticeServers(new() { Locate = known }, TestGame.Content) : null;
        S00_APP_DEF.Settings = practice?.Redirect(new()) ?? new() { Locate = "nowhere" };
        Scenes.Load("M01_PATCH");
        game.StepUntil(() => Scenes.Find("MsgPopUp")?.IsActive == true);
        Assert.Equal((VynStringTable.Get(title), VynStringTable.Get(cause), VynStringTable.Get(advice)),
            (Text("LBTitle"), Text("LBDesc_B"), Text("LBDesc_S")));

        game.Press(Scenes.Find("button"));
        // The Outdated popup opens the store page and stays, so a second press finds the same
        // button and two pages are recorded. The other moods lead back to the logo.
        if (mood != LocateMood.Outdated)
        {
            Assert.Equal("M00_LOGO", Scenes.Current.Name);
            return;
        }
        game.Press(Scenes.Find("button"));
        Assert.Equal([new GameSettings().StorePage, new GameSettings().StorePage], game.Opened);
    }

    [Fact]
    public void The_title_follows_when_the_content_is_there()
    {
        using var practice = new PracticeServers(new(), TestGame.Content);
        S00_APP_DEF.Settings = practice.Redirect(new());
        Scenes.Load("M01_PATCH");
        game.Step(2);
        var patch = Scenes.Find<S05_PATCH_LOGIC>()!;

        patch.OnBundleDownloadComplete(-3);
        Assert.Equal(VynStringTable.Get(13), Text("LBDesc_S"));

        Scenes.Find("MsgPopUp")!.Hide();
        TestTables.Offer(("LEVEL_INFO", "1,x\r\n"));                 // a table that cannot be read
        // Zero reports a finished download, but the broken table still brings the popup back and
        // holds the scene.
        patch.OnBundleDownloadComplete(0);
        Assert.True(Scenes.Find("MsgPopUp")!.IsActive);
        game.Step(2);
        Assert.Equal("M01_PATCH", Scenes.Current.Name);

        // With New_AssetBundles emptied, the same call goes through to the login scene.
        S01_GLOBAL_OBJECT.Instance.New_AssetBundles.Clear();
        patch.OnBundleDownloadComplete(0);
        game.Step();
        Assert.Equal("M02_LOGIN", Scenes.Current.Name);
        Assert.DoesNotContain("_!S", VynStringTable.Get(13));        // now from the downloaded texts
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("no address")]
    public void The_store_page_is_a_web_page_or_stays_closed(string page)
    {
        S00_APP_DEF.Settings = new() { StorePage = page };
        new SceneObject("patch").Add<S05_PATCH_LOGIC>().OpenMarket();
        Assert.Empty(game.Opened);
    }
}
