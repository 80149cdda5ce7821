using System.Diagnostics;
using System.Globalization;
using Vantor.Desktop;
using Vantor.Game;
using Vantor.PracticeServer;

namespace Vantor.Bench;

/// <summary>
/// What a frame costs in a town, in a field and in a fight, with people and interface, as whoever plays there sees it. Where a processor draws, the
/// thread that draws prepares triangles, and others then fill them with pixels.
/// </summary>
public sealed class PlayBenchmark : Benchmark
{
    const int Frames = 200;
    const double Due = 1.0 / FrameClock.FramesPerSecond;

    /// <summary>What leads to each place. The pause is as long as it takes until all is there, and the canvas as large as it stays.</summary>
    static readonly (string Place, string Presses)[] places =
    [
        ("town", "Wait 12"),
        ("field", "Say //level 30, Say //travel 5, Wait 10"),
        ("fight", "Say //monsters 6, NextTarget, Rising Crane"),
    ];

    public override void Run()
    {
        if (!HasDisplay()) return;
        var content = Path.GetFullPath(Environment.GetEnvironmentVariable("VANTOR_CONTENT") ?? "artifacts/content/bundles");
        var options = new StartOptions { As = "Baram", Content = content, Data = Directory.CreateTempSubdirectory("vantor-bench-").FullName };
        using var game = new GameWindow(options);
        using var practice = new PracticeServers(options.Practice, content, options.Data);
        S00_APP_DEF.Settings = practice.Redirect(options);
        using var players = practice.Run();
        game.Begin();
        var watch = Stopwatch.StartNew();
        foreach (var (place, presses) in places)
        {
            Presses.Begin(presses);
            do Frame();
            while (Scenes.Find<Presses>() is not null);
            Report(place, Frame);
        }

        double Frame()
        {
            if (Due - watch.Elapsed.TotalSeconds is > 0 and var rest) Thread.Sleep(TimeSpan.FromSeconds(rest));
            var passed = watch.Elapsed.TotalSeconds;
            watch.Restart();
            return Time(() => game.Frame(passed));
        }
    }

    static void Report(string place, Func<double> frame)
    {
        var (drawing, pixels) = (WorkOf(IsDrawing), WorkOf(FillsPixels));
        var times = Enumerable.Range(0, Frames).Select(_ => frame()).ToList();
        Print($"{place}: thread that draws", (WorkOf(IsDrawing) - drawing) / Frames, "ms");
        Print($"{place}: all threads for pixels", (WorkOf(FillsPixels) - pixels) / Frames, "ms");
        Print($"{place}: a frame takes", Median(times), "ms");
    }

    static bool IsDrawing(string thread) => Path.GetFileName(thread) == $"{Environment.ProcessId}";

    static bool FillsPixels(string thread) => Read(thread, "comm").StartsWith("llvmpipe", StringComparison.Ordinal);

    /// <summary>Milliseconds that a processor has worked for some of the program's threads. Only Linux tells.</summary>
    static double WorkOf(Func<string, bool> isMeant) => !OperatingSystem.IsLinux() ? double.NaN
        : Directory.GetDirectories("/proc/self/task").Where(isMeant)
            .Sum(static thread => double.Parse(Read(thread, "schedstat").Split(' ')[0], CultureInfo.InvariantCulture) / 1e6);

    static string Read(string thread, string file)
    {
        try { return File.ReadAllText(Path.Combine(thread, file)); }
        catch (IOException) { return "0"; }                      // it has ended meanwhile
    }
}
