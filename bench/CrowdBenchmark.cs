namespace Vantor.Bench;

/// <summary>What a crowd costs before anything is drawn.</summary>
public sealed class CrowdBenchmark : Benchmark
{
    public override void Run()
    {
        using var runtime = StartRuntime();
        var crowd = new Crowd();
        foreach (var player in crowd.Players) player.PosesOnlyWhenSeen = false;
        for (var i = 0; i < 500; i++) runtime.Frame();                // until everyone has used each motion
        Print("bones that move", crowd.Bones.Count, "");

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
}
