/*
 * Splits the time of a frame with 300 people into logic, poses and drawing. Run sets up the scene,
 * lets it run until everything has been used once, and moves the camera back so that all fit in.
 * ReportFrame then takes the times, ReportQuietFrames counts allocated bytes, and at last the zone
 * is hidden for CrowdPicture's own comparison. All steps share one runtime and one scene, so each
 * starts from what the one before left behind.
 */
using Vantor.Desktop;
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>
/// The performance scene with 300 people in the picture: what a frame takes for its logic, for their poses and for
/// drawing, and what drawing the people takes next to bare library calls.
/// </summary>
public sealed class StageBenchmark : Benchmark
{
    const int People = 300, Frames = 60, FramesUntilAllMotionsWereSeen = 900, FramesUntilAllAreJoined = 300;

    /// <summary>Metres from the camera to the middle of the people.</summary>
    const float FarEnoughForAll = 34;

    public override void Run()
    {
        if (!HasDisplay()) return;
        using var runtime = StartRuntime();
        S05_PATCH_LOGIC.LoadData();
        Scenes.Load("PERFORMANCE");
        runtime.Frame();
        var stage = Scenes.Find<PerformanceSceneRoot>()!;
        stage.loadCharacterMaxCnt = People;
        stage.CreateCharacters();
        // 360 frames pass before the next line, which relies on each person having a skeleton with
        // a ClipPlayer.
        for (var i = 0; i < People + Frames; i++) runtime.Frame();
        var players = stage.Characters.Values.Select(static person => person._skeleton!.Get<ClipPlayer>()!).ToList();
        // For these 900 frames people out of the picture are posed too, so that motions do not
        // turn up for the first time while frames are measured. Afterwards the usual saving is on
        // again.
        foreach (var player in players) player.PosesOnlyWhenSeen = false;
        for (var i = 0; i < FramesUntilAllMotionsWereSeen; i++) runtime.Frame();
        foreach (var player in players) player.PosesOnlyWhenSeen = true;

        var view = stage.mainCam!.Object.Get<S12_CAMERA_OBJECT>()!;
        view.maxDistance = view.CurrentDistance = FarEnoughForAll;
        using var picture = new CrowdPicture(stage.mainCam!);
        ReportFrame(runtime, picture, players);
        ReportQuietFrames(runtime, picture);

        // Must be made before the zone is hidden, as it copies the direction of the zone's light.
        new SceneObject("sun") { Rotation = Stage.Sun!.Object.Rotation }.Add<DirectionalLight>();          // the zone takes its own along
        Scenes.Find<S13_MAP_OBJECT>()!.Object.Hide();
        runtime.Frame(draw: picture.Draw);
        picture.Compare();
    }

    /// <summary>Tells what frames allocate once nothing new comes: then it must be nothing.</summary>
    static void ReportQuietFrames(Runtime runtime, CrowdPicture picture)
    {
        // One delegate serves all frames: to pass picture.Draw itself would create a new one at
        // each call, and those bytes would show in the count.
        Action draw = picture.Draw;
        for (var i = 0; i < FramesUntilAllAreJoined; i++) runtime.Frame(draw: draw);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++) runtime.Frame(draw: draw);
        Print($"{Frames} frames in which nothing new comes", GC.GetAllocatedBytesForCurrentThread() - allocated, "B allocated");
    }

    static void ReportFrame(Runtime runtime, CrowdPicture picture, List<ClipPlayer> players)
    {
        var (frames, drawing, logic, bytes) = (new List<double>(), new List<double>(), new List<double>(), new List<double>());
        for (var i = 0; i < Frames; i++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            frames.Add(Time(Draw));
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - allocated);

            // Without its players and without drawing, a frame is left with its logic. They are
            // switched on again at once, because the next round's full frame needs the poses.
            foreach (var player in players) player.IsEnabled = false;
            logic.Add(Time(() => runtime.Frame()));
            foreach (var player in players) player.IsEnabled = true;
        }
        var (frame, draw, step) = (Median(frames), Median(drawing), Median(logic));
        Print("a frame with 300 people", frame, $"ms, {Median(bytes)} B allocated");
        Print("  logic", step, $"ms, {step / frame:P0}");
        // Poses are not timed but are what remains: a frame of 10 ms with 4 ms of drawing and 3 ms
        // of logic leaves 3 ms, or 30 %.
        Print("  poses", frame - draw - step, $"ms, {(frame - draw - step) / frame:P0}");
        Print("  drawing", draw, $"ms, {draw / frame:P0}");

        // Two clocks are nested here: the caller times the whole frame, and the callback inside it
        // times only the drawing.
        void Draw() => runtime.Frame(draw: () => drawing.Add(Time(picture.Draw)));
    }
}
