/*
 * Works the crowd scene through its overlay buttons and keys, as a person at the screen would. The
 * constructor loads the data before the scene and lets two frames pass before it looks for the
 * scene's root. Tests set the wanted number of people first and then press a button, because the
 * scene fills itself up to that number.
 */
namespace Vantor.Game.Tests.Dev;

public sealed class PerformanceSceneTests : IDisposable
{
    const int Dressed = 8, FirstForRiders = 102, LastForRiders = 108;

    readonly TestGame game = new();
    readonly PerformanceSceneRoot scene;

    public PerformanceSceneTests()
    {
        Assert.True(S05_PATCH_LOGIC.LoadData());
        Scenes.Load("PERFORMANCE");
        game.Step(2);
        scene = Scenes.Find<PerformanceSceneRoot>()!;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Everyone_finds_all_clothes_and_keeps_moving_until_a_reset_takes_them_away()
    {
        scene.loadCharacterMaxCnt = 60;
        game.PressOverlay("LOAD CHAR");
        game.Step(75);
        Assert.Equal(60, scene.Characters.Count);
        Assert.All(scene.Characters.Values, static person => Assert.Equal(Dressed, person._loadingState));

        // The motions of riders have no clips for people on foot.
        for (var second = 0; second < 60; second++)
        {
            game.Step(FrameClock.FramesPerSecond);
            // Someone may stand still for a moment between two motions, so those found still are
            // looked at again one frame later.
            var betweenMotions = scene.Characters.Values.Where(IsStill).ToList();
            game.Step();
            Assert.DoesNotContain(betweenMotions, IsStill);
            Assert.All(scene.Characters.Values, static person => Assert.NotInRange(person._currPlayedAniIndex, FirstForRiders, LastForRiders));
        }

        // A reset brings new people up to this number, so it must be 0 for the scene to stay
        // empty.
        scene.loadCharacterMaxCnt = 0;
        game.PressOverlay("RESET CHAR");
        game.Step();
        Assert.Empty(scene.Characters);
        Assert.Empty(scene.charModelRootTransform!.Children);
        Assert.Empty(game.Complaints);
    }

    static bool IsStill(CHAR person) => !person._skeleton!.Get<ClipPlayer>()!.IsPlaying();

    [Fact]
    public void A_reset_while_people_dress_leaves_nobody_half_dressed()
    {
        scene.loadCharacterMaxCnt = 30;
        game.PressOverlay("LOAD CHAR");
        game.Step(10);
        var first = scene.Characters[9];

        game.PressOverlay("RESET CHAR");
        game.Step(45);
        // This person was taken away while dressing and must not have gone on to the last state.
        // The 30 children below are then the new people alone.
        Assert.NotEqual(Dressed, first._loadingState);
        Assert.Equal(30, scene.charModelRootTransform!.Children.Count);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Keys_fly_the_camera_over_the_people()
    {
        game.Step(30);
        var camera = scene.mainCam!.Object;
        var before = camera.Position;
        Input.SetKey(Key.W, isDown: true);
        game.Step(30);
        var way = camera.Position - before;
        Assert.True(Vector3.Dot(way, camera.Forward with { Y = 0 }) > 2, $"it moved by {way}");
    }
}
