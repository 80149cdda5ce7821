/*
 * Checks the session object behind Global: the resolution it picks, its safe regions and character
 * slots, and what outlives a scene, a restart or a program left running. A test works on a fresh
 * host and puts what it needs into Global or the data tables before it asks. It also makes the
 * components with no program running.
 */
namespace Vantor.Game.Tests;

public sealed class GlobalObjectTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("", 1280, 720)]
    [InlineData("800x600 1280x800 1366x720", 1366, 720)]
    [InlineData("1920x1080 1280x800 1280x768", 1280, 800)]
    public void A_phone_shows_the_nearest_resolution_that_it_has(string offered, int width, int height)
    {
        // Attributes cannot hold tuples, so sizes come as text. Dropping empty entries turns ""
        // into an empty list, which yields 1280x720. The last row takes 1280x800 although 1280x768
        // is closer to that, so the choice is no plain distance from it.
        var resolutions = offered.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(size => size.Split('x')).Select(size => (int.Parse(size[0]), int.Parse(size[1]))).ToList();
        Assert.Equal((width, height), S01_GLOBAL_OBJECT.NearestResolution(resolutions));
    }

    [Theory]
    [InlineData(1, 190, 150, true)]                                  // edges are safe
    [InlineData(1, 225.1f, 65, false)]
    [InlineData(2, 200, 95, true)]
    [InlineData(3, 0, 170, true)]
    [InlineData(66, -75.3f, -423, false)]                            // exactly on the circle
    [InlineData(66, -75.3f, -422.9f, true)]
    [InlineData(67, -16, -322, true)]
    [InlineData(4, 0, 0, false)]
    public void Safe_regions(int zone, float x, float z, bool isSafe)
    {
        S03_DATA_OBJECT.Instance.mCONTENTS_ACTIVE_INFO.Add(25, new() { mIndex = 25, mActive = true });
        Global.mZONE_NUMBER = zone;
        Assert.Equal(isSafe, Global.CHECK_SAFE_REGION(x, z));

        S03_DATA_OBJECT.Instance.mCONTENTS_ACTIVE_INFO.Clear();
        // Without record 25, zones 1 to 3 lose their safe regions, while zones 66 and 67 keep
        // theirs.
        Assert.Equal(isSafe && zone > 3, Global.CHECK_SAFE_REGION(x, z));
    }

    [Fact]
    public void The_table_of_contents_says_how_many_characters_there_are()
    {
        Assert.Equal((6, 6, 6), Slots());
        // The 9 in mScales raises only the middle number. The avatar array and the shown slots
        // stay at six.
        S03_DATA_OBJECT.Instance.mCONTENTS_ACTIVE_INFO.Add(24, new() { mIndex = 24, mScales = [9], mOptions = [0] });
        Assert.Equal((6, 9, 6), Slots());

        static (int, int, int) Slots() =>
            (Global.mG_AVATAR_INFO.Length, Global.MAX_CHARACTER_SLOT_SIZE, Global.MAX_SHOW_CHARACTER_SLOT_SIZE);
    }

    /// <summary>Layouts are read on several threads at once, and what all share would be made more than once.</summary>
    [Fact]
    public void Components_are_made_without_the_running_program()
    {
        // Ended first, so that a component whose construction reaches for the program fails here.
        // Dispose runs again after the test and must bear it.
        host.Dispose();
        foreach (var type in typeof(Component).Assembly.GetTypes().Concat(typeof(S01_GLOBAL_OBJECT).Assembly.GetTypes()))
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract) ComponentKind.Of(type).Make();
    }

    [Fact]
    public void The_session_and_its_sounds_outlive_a_scene_and_the_view_a_restart()
    {
        Global.mCHANNEL_NUMBER = 4;
        Global.SaveInGameCameraInfo(6, new(200, 45));
        Scenes.Define(SceneObject.NewTemplate("NEXT"));
        Scenes.Load("NEXT");
        // Loading takes effect in a later frame, not within the call.
        host.Step(2);
        Assert.Equal((4, 5), (Global.mCHANNEL_NUMBER, Global.mUI_SOUND.Length));
        Assert.Equal("3D_SOUND_010", Global.m3D_SOUND[9].Name);
        Assert.NotNull(Global.mBGM_SOUND.Get<SoundSource>());

        // Only the runtime ends here, because the next host needs the data folder. The distance 6
        // and the 45 come back, but the 200 is read as 180.
        host.Runtime.Dispose();
        using var next = new TestHost(dataFolder: host.DataFolder);
        Assert.Equal((0, new Vector2(180, 45), 6), (Global.mCHANNEL_NUMBER, Global.InGameCameraAngle, Global.InGameCameraDist));
    }

    /// <summary>A test that fails before it has got hold of its program cannot end it.</summary>
    [Fact]
    public void A_program_that_nobody_ended_leaves_nothing_to_the_next()
    {
        var left = Global;
        using var next = new TestHost();
        Assert.NotSame(left, Global);
    }
}
