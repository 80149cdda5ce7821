/*
 * Fills a runtime with 1,000 components that move their object in each step, lets every fifth of
 * them also run an endless routine and a repeating call, and measures whole frames without
 * drawing.
 */
namespace Vantor.Bench;

/// <summary>What an ordinary frame costs: 1,000 stepping components, 200 routines and 200 repeating calls.</summary>
public sealed class FrameBenchmark : Benchmark
{
    sealed class Walker : Component
    {
        float way;

        protected override void Step()
        {
            way += Clock.FrameTime;
            Object.LocalPosition = new(way, 0, 0);
        }

        public IEnumerator<Wait> Blink()
        {
            while (true) yield return Wait.Frame;
        }

        /// <summary>
        /// Sets the walker back to the start, so those with a repeating call stay near it.
        /// </summary>
        public void Tick() => way = 0;
    }

    public override void Run()
    {
        using var runtime = StartRuntime();
        for (var i = 0; i < 1000; i++)
        {
            var walker = new SceneObject("walker").Add<Walker>();
            // Numbers 0, 5, 10 and so on pass, which makes 200 of 1,000.
            if (i % 5 != 0) continue;
            walker.StartRoutine(walker.Blink());
            walker.CallAfter(0.01f, walker.Tick, every: 0.01f);
        }

        var (time, bytes) = Measure(() => runtime.Frame());
        Print("time of a frame", time, "µs");
        Print("bytes allocated in a frame", bytes, "B");
    }
}
