using Vantor.Game;
using Vantor.PracticeServer;

namespace Vantor.Bench;

/// <summary>
/// How long the picture stands still when a full zone comes into view at once: soon after the start of the program,
/// and later. Without drawing.
/// </summary>
public sealed class ParadeBenchmark : Benchmark
{
    const int People = S01_GLOBAL_OBJECT.MAX_AVATAR_OBJECT_NUM - 1, CalmFrames = 60;

    public override void Run()
    {
        Arrive("in the first minute");
        Arrive("later");                                          // all code is compiled, but what people wear is read again
    }

    static void Arrive(string when)
    {
        using var runtime = StartRuntime();
        S05_PATCH_LOGIC.LoadData();
        using var server = new GameServer(new PracticeSettings(), Directory.CreateTempSubdirectory("vantor-bench-").FullName);
        S02_NETWORK_OBJECT.Instance.Inside = server.Connect;
        QuickStart.Begin("Baram", "", (GameServer.Address, GameServer.LoginPort));
        while (InGameManager.Instance?.Players[0] is not { mValidState: true }) Frame();
        Rest();

        S02_NETWORK_OBJECT.Instance.T_CHAT(1, $"//parade {People}", "");
        var frames = new List<double>();
        while (PCLoadManager.Instance.Waiting > 0 || InGameManager.Instance.Players.Any(static player => !player!.mValidState)) frames.Add(Frame());
        Print($"{when}: all are dressed after", frames.Count, "frames");
        Print($"{when}: the longest takes", frames.Max(), $"ms, the median {Median(frames):0.0}, one at rest {Rest():0.0}");

        double Rest() => Median([.. Enumerable.Range(0, CalmFrames).Select(_ => Frame())]);

        double Frame()
        {
            const double length = 1.0 / FrameClock.FramesPerSecond;
            var time = Time(() => runtime.Frame());
            server.Step(length);
            if (time < length * 1000) Thread.Sleep(TimeSpan.FromMilliseconds(length * 1000 - time));         // meanwhile other threads read
            return time;
        }
    }
}
