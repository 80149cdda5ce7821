using System.Diagnostics;
using System.Globalization;

namespace Vantor.Bench;

/// <summary>
/// How long the picture stands still when a zone arrives: while other threads read it, and when it appears, for the first time and again.
/// </summary>
public sealed class ArrivalBenchmark : Benchmark
{
    const int Zones = 20, FramesUntilAllIsSeen = 10;

    /// <summary>Frames in which the loading picture fades out while the zone is there already.</summary>
    const int FramesOfFading = 10;

    public override void Run()
    {
        if (!HasDisplay()) return;
        using var runtime = StartRuntime();
        using var window = new WorldWindow("Arrival");
        var camera = new SceneObject("Eye") { LocalPosition = new(0, 40, 0), LocalRotation = Geometry.Rotation(15, 0, 0) }.Add<Camera>();
        (camera.IsMain, camera.Far) = (true, 1200);

        // Players' programs are translated beforehand. Here a small land sees to that, or the first one would pay for all.
        Appear("z013");

        for (var number = 1; number <= Zones; number++)
        {
            var name = string.Create(CultureInfo.InvariantCulture, $"z{number:D3}");
            var started = Stopwatch.GetTimestamp();
            var zone = new Preparation(() => Resources.Load<SceneObject>($"{name}/{name}"));
            var longest = 0.0;
            while (!zone.IsDone) longest = Math.Max(longest, Frame());
            for (var i = 0; i < FramesOfFading; i++) longest = Math.Max(longest, Frame());
            if (zone.HasFailed) continue;
            Print($"{name}: is read in", Stopwatch.GetElapsedTime(started).TotalMilliseconds, $"ms, the longest frame takes {longest:0}");
            Print($"{name}: appears", Appear(name), "ms for the longest frame");
            Print($"{name}: appears again", Appear(name), "ms");
        }

        double Appear(string name)
        {
            SceneObject? shown = null;
            var longest = Time(() =>
            {
                shown = Resources.Load<SceneObject>($"{name}/{name}")!.Copy();
                Physics.CastRay(new(new(0, 60, 0), -Vector3.UnitY), out _);
                Frame();
            });
            for (var i = 0; i < FramesUntilAllIsSeen; i++) longest = Math.Max(longest, Frame());
            shown!.Destroy();
            Frame();
            return longest;
        }

        double Frame() => Time(() => runtime.Frame(draw: window.Draw));
    }
}
