/*
 * Runs the game and a practice server in one process and times both while a castle is stormed. The
 * local function Frame moves both on by one step, the game first, and is used for waiting as well
 * as for measuring. Once the fight has been timed, the game's world is switched off, and frames
 * with the map of the gates hidden and shown are timed in turns.
 */
using Vantor.Game;
using Vantor.PracticeServer;

namespace Vantor.Bench;

/// <summary>
/// What a castle's storm with a hundred soldiers costs where they fight for the great gate: a frame of the game without drawing, and a step of
/// the server. And what the map of the gates costs while no gate moves.
/// </summary>
public sealed class StormBenchmark : Benchmark
{
    const int Soldiers = 100, Castle = 66, FightFrames = 600;

    public override void Run()
    {
        using var runtime = StartRuntime();
        S05_PATCH_LOGIC.LoadData();
        using var server = new GameServer(new PracticeSettings(), Directory.CreateTempSubdirectory("vantor-bench-").FullName);
        // Has to be set before QuickStart.Begin, so that the game finds this server when it
        // connects.
        S02_NETWORK_OBJECT.Instance.Inside = server.Connect;
        Preferences.Set(UIGuide.WasRead, 1);
        // Three waits follow, so that arriving is not measured: for the castle's zone with one's
        // own character in it, for at least 50 valid players, oneself included, and for the last
        // waiting load.
        QuickStart.Begin("Baram", $"//siege attack {Soldiers}; //castles 9; //travel {Castle}", (GameServer.Address, GameServer.LoginPort));
        while (!(S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == Castle && InGameManager.Instance?.Players[0] is { mValidState: true })) Frame();
        while (InGameManager.Instance!.Players.Count(static player => player is { mValidState: true }) < Soldiers / 2) Frame();
        while (PCLoadManager.Instance.Waiting > 0) Frame();

        var (frames, steps) = (new List<double>(), new List<double>());
        for (var i = 0; i < FightFrames; i++)
        {
            var (frame, step) = Frame();
            frames.Add(frame);
            steps.Add(step);
        }
        Print("people in view", InGameManager.Instance.Players.Count(static player => player is { mValidState: true }), "");
        Print("frame in the storm", Median(frames), $"ms, the longest {frames.Max():0.0}");
        Print("step of the server", Median(steps), $"ms, the longest {steps.Max():0.0}");

        var popup = UIController.Load<UISiegePopup>("UISiegPopup") ?? throw new FileNotFoundException("Build the content first");
        var world = InGameManager.Instance.Object;
        world.IsActive = false;                                              // the gates stay as they are
        new Vector3(0, 0, -80).CopyTo(InGameManager.Instance.Players[0]!.ActionInfo.mCoord_1);
        popup.ActivateUI(2, 0, 0);
        popup.Setactivate(true);
        // Both names hold the same frame with empty drawing; the turns below differ only in what
        // they do to the popup.
        Action open = () => runtime.Frame(draw: static () => { }), closed = open;
        var costs = MeasureInTurns(300, () => { popup.Setactivate(false); open(); }, () => { popup.Setactivate(true); closed(); });
        // The first cost is that of a frame with the map hidden, the second with it shown: 500 and
        // 540 µs would make it 40 µs.
        Print("map of the gates, nothing moves", costs[1].Microseconds - costs[0].Microseconds, "µs");

        (double Frame, double Step) Frame()
        {
            const double length = 1.0 / FrameClock.FramesPerSecond;
            var times = (Time(() => runtime.Frame()), Time(() => server.Step(length)));
            // Fills the frame up to its length: with 20 ms due and 5 ms used, it sleeps 15 ms. A
            // frame that took longer gets no pause, so the time to sleep is never negative.
            if (times.Item1 < length * 1000) Thread.Sleep(TimeSpan.FromMilliseconds(length * 1000 - times.Item1));
            return times;
        }
    }
}
