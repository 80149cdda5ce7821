/*
 * Tests UIController and the parts around it on small scenes built by hand, without a server or
 * real screens. Screen and Page are the least that the base classes accept, and Register puts a
 * hidden Screen into the controller that the constructor made. The later tests do without the
 * controller: they check the page history of a single screen, widget depths, resource paths, the
 * corners of the safe area and the chat of a kicked player.
 */
namespace Vantor.Game.Tests;

/// <summary>Registers screens, finds them again, and turns their pages.</summary>
public sealed class ScreenTests : IDisposable
{
    sealed class Page : UIObjContents;

    sealed class Screen : UIObj
    {
        /// <summary>
        /// Sets the scene type and the object before the base class initialises. A screen that has
        /// not been through here is expected not to be found, as UIMail shows below.
        /// </summary>
        public override void Initialize(int depth)
        {
            setData(UtilitySetting.E_SCENE_TYPE.PLAY, Object);
            base.Initialize(depth);
        }

        public override void ActivateUI() => setactivate(true);
        public override void DeActivateUI() => setactivate(false);
    }

    readonly TestGame game = new();
    readonly UIController controller;

    public ScreenTests()
    {
        game.Step();
        controller = new SceneObject("Interface").Add<UIController>();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Initialises first, since a screen must have been initialised to be found, and hides it
    /// before the controller gets it, so that a test begins with nothing open.
    /// </summary>
    Screen Register(string name)
    {
        var screen = new SceneObject(name).Add<Screen>();
        screen.Initialize(3);
        screen.DeActivateUI();
        controller.AddCurrentSceneUIPrefabs(screen);
        return screen;
    }

    /// <summary>
    /// Asks with TITLE although the screens were set to PLAY; the test expects them to be found all
    /// the same.
    /// </summary>
    UIObj? Find(string name) => controller.FindCurrentSceneActivatUIObjByName(UtilitySetting.E_SCENE_TYPE.TITLE, name);

    [Fact]
    public void A_screen_is_found_by_a_part_of_its_name_and_the_first_one_wins()
    {
        var (shop, shopping) = (Register("UIShop"), Register("UIShopping"));
        Register("Shop");                                            // a part of a name that is there already
        controller.AddCurrentSceneUIPrefabs(new SceneObject("UIMail").Add<Screen>());       // was not initialised
        Assert.Equal((shop, shopping, null, null), (Find("Shop"), Find("Shopping"), Find("Mail"), Find("")));
        // After place 0 comes 1, and after 1 nothing, so two screens were taken: neither the
        // second "Shop" nor the uninitialised UIMail has a place.
        Assert.Equal(1, controller.FindCurrentSceneActivatNextUIObjIndexByIndex(0));
        Assert.Equal(-1, controller.FindCurrentSceneActivatNextUIObjIndexByIndex(1));
        controller.RemoveCurrentSceneUIPrefabs(shop);
        Assert.Same(shopping, Find("Shop"));
    }

    /// <summary>
    /// Asking for screen 3 opens 3 in step 1 but 6 in steps 2 and 3. Another number is left alone:
    /// in step 2, asking for 4 opens 4.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 3)]
    [InlineData(2, 3, 6)]
    [InlineData(3, 3, 6)]
    [InlineData(2, 4, 4)]
    public void A_change_of_character_has_a_screen_of_its_own(int step, int asked, int opened)
    {
        var screens = Enumerable.Range(0, 7).Select(i => Register($"Step{i}")).ToList();
        S01_GLOBAL_OBJECT.Instance.changeCharacterStep = step;
        controller.ActiveSceneUI(asked);
        Assert.Equal(opened, screens.FindIndex(static screen => screen.Object.IsActive));
        // The index given is not that of the open screen, and the open one must go nevertheless.
        // When 6 is open this passes 7, which lies beyond the seven screens.
        controller.DeActiveSceneUI(opened + 1);
        Assert.DoesNotContain(screens, static screen => screen.Object.IsActive);
        // There is no screen 9; the call has to pass without throwing.
        controller.ActiveSceneUI(9);
    }

    [Fact]
    public void Only_windows_count_as_open_and_the_map_stays_when_all_are_closed()
    {
        var (bag, map, life) = (Register("UIBag"), Register("UIMap"), Register("UILife"));
        // Marked as part of the HUD, this screen may be active while IsOpenUI still answers false.
        life.IsHUDUI = true;
        life.ActivateUI();
        Assert.False(controller.IsOpenUI());
        bag.ActivateUI();
        map.ActivateUI();
        Assert.True(controller.IsOpenUI());
        controller.closeAllUI();
        Assert.Equal((false, true), (bag.Object.IsActive, map.Object.IsActive));
    }

    [Fact]
    public void Going_back_returns_to_pages_in_the_order_of_their_first_opening()
    {
        var screen = new SceneObject("UIBook").Add<Screen>();
        screen.uiObjContents = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"Page{i}").Add<Page>())];
        screen.Initialize(0);
        Assert.Equal("", Shown());
        // The first openings are in the order 0, 2, 1; the second 2 gets no new place, and -1 and
        // 7 change nothing. Page 2 is left showing. Going back from it leaves 0 and 1, so 1 shows
        // next, then 0, then none.
        foreach (var page in new[] { 0, 2, 1, 2, -1, 7 }) screen.ActiveUIObjContentsOnlyOne(page);
        Assert.Equal("2", Shown());
        screen.BackActiveUIObjContents();
        Assert.Equal("1", Shown());
        screen.BackActiveUIObjContents();
        Assert.Equal("0", Shown());
        screen.BackActiveUIObjContents();
        Assert.Equal("", Shown());

        // Joins the indices of the active pages, so two pages open at once would give two digits
        // and fail the comparison.
        string Shown() => string.Concat(screen.uiObjContents.Where(static page => page!.IsActiveContents())
            .Select(static page => page!.CurrContentsIndex));
    }

    [Fact]
    public void A_branch_of_widgets_is_lifted_over_another_one_as_often_as_that_one_moves()
    {
        var below = new SceneObject("Below").Add<Sprite>();
        var branch = new SceneObject("Branch");
        branch.SetParent(below.Object);
        var widgets = new[] { 0, 1, 3 }.Select(depth =>
        {
            var part = new SceneObject($"{depth}");
            part.SetParent(branch);
            var sprite = part.Add<Sprite>();
            sprite.Depth = depth;
            return sprite;
        }).ToList();
        below.Depth = 10;
        var lift = branch.Add<VuiRelativeDepth>();
        Assert.Equal([10, 11, 13], widgets.ConvertAll(static sprite => sprite.Depth));
        // The depths must come out as 20 + 0, 20 + 1 and 20 + 3. Adding 20 to the depths already
        // lifted would give 30, 31 and 33 instead. No frame is stepped, so the new depths have to
        // be there once IsEnabled has been set.
        below.Depth = 20;
        lift.IsEnabled = true;
        Assert.Equal([20, 21, 23], widgets.ConvertAll(static sprite => sprite.Depth));
    }

    [Theory]
    [InlineData("Main", "Prefab/UI/Main/")]
    [InlineData("UI", "Prefab/UI/")]
    [InlineData("Bag", null)]
    public void Parts_of_screens_lie_in_the_first_place_of_that_name(string words, string? place) =>
        Assert.Equal(place, UI_Utils.ResourcePathCheck(words));

    [Fact]
    public void All_of_the_screen_is_safe()
    {
        var camera = new SceneObject("Eye").Add<Camera>();
        // A camera that has not been set up yet gives four zero corners.
        Assert.Equal(new Vector3[4], VuiSafeAreaTools.SafeAreaConers(camera));
        (camera.IsOrthographic, camera.Size, camera.Near, camera.Far, camera.Object.Position) = (true, 9, 0, 20, new(1, 0, 0));
        // The corners lie at depth 10, midway between near 0 and far 20. Size 9 is half the
        // height, hence y from -9 to 9. Half the width is 16, a screen of 16 to 9, and the camera
        // stands at x = 1, hence 17 and -15.
        Assert.Equal([new(17, -9, 10), new(17, 9, 10), new(-15, 9, 10), new(-15, -9, 10)], VuiSafeAreaTools.SafeAreaConers(camera));
    }

    [Fact]
    public void What_a_player_said_who_was_sent_away_is_taken_back()
    {
        VynStringTable.Set(11218, "gone");
        var list = new SceneObject("Chat").Add<TextList>();
        // The bracket in the name has to survive the escaping, "xBa[m" ends in the kicked name but
        // is somebody else, and the ">" within the words must not be taken for the one behind the
        // name.
        foreach (var name in new[] { "Ba[m", "xBa[m", "Nari" }) list.Add(Line(name, "hi > all"));
        list.RemoveChat_UserKick("Ba[m");
        list.RemoveChat_UserKick("");
        // Line with empty words ends in " [-]". Cutting these four characters leaves the name and
        // its ">  ", after which the replacement text stands without a closing mark. The empty
        // name has changed no line.
        Assert.Equal([Line("Ba[m", "")[..^4] + "gone", Line("xBa[m", "hi > all"), Line("Nari", "hi > all")],
            list.Paragraphs.Select(static line => line.Text));

        static string Line(string name, string words) => $"[FFD080][url={Label.Escape(name)}]{Label.Escape(name)}[/url]>  {words} [-]";
    }
}
