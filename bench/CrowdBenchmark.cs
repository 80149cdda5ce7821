using System.Diagnostics;
using Vantor.Desktop;

namespace Vantor.Bench;

/// <summary>What a crowd costs: to move it, and to draw it next to drawing the same triangles with bare library calls.</summary>
public sealed class CrowdBenchmark : Benchmark
{
    public override void Run()
    {
        using var runtime = StartRuntime();
        var crowd = new Crowd();
        foreach (var player in crowd.Players) player.PosesOnlyWhenSeen = false;
        for (var i = 0; i < 500; i++) runtime.Frame();                // until everyone has used each motion
        Print("bones that move", crowd.Bones.Count, "");

        if (Display.IsReachable) ReportPicture(runtime, crowd);
        else Console.WriteLine("without a display nothing is drawn");

        Report("step and pose everyone", () => runtime.Frame());
        Report("the same, with every bone's matrix", () =>
        {
            runtime.Frame();
            foreach (var bone in crowd.Bones) _ = bone.WorldMatrix;
        });

        foreach (var player in crowd.Players) player.PosesOnlyWhenSeen = true;
        Report("the same behind the camera's back", () => runtime.Frame());

        void Report(string name, Action run)
        {
            var (time, bytes) = Measure(run, runs: 200);
            Print(name, time / 1000, $"ms, {bytes} B a frame");
        }
    }

    static void ReportPicture(Runtime runtime, Crowd crowd)
    {
        using var picture = new CrowdPicture(crowd);
        runtime.Frame(draw: picture.Draw);
        picture.Prepare();
        Print("triangles", picture.Triangles, "");

        var (ours, bare) = (new List<double>(), new List<double>());
        for (var i = 0; i < 40; i++)                                 // in turns, so that a busy machine slows down both
        {
            ours.Add(Time(picture.Draw));
            bare.Add(Time(picture.DrawPrepared));
        }
        Print("draw everyone", Median(ours), "ms");
        Print("the same triangles with bare calls", Median(bare), "ms");
        Print("ratio", Median(ours) / Median(bare), "");
    }

    static double Time(Action run)
    {
        var start = Stopwatch.GetTimestamp();
        run();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static double Median(List<double> numbers) => numbers.Order().ElementAt(numbers.Count / 2);
}
