using System.Diagnostics;
using System.Globalization;
using Vantor.Desktop;
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>
/// One question about speed. Its name on the command line is the class's without "Benchmark". It prints a line for each
/// figure; these machines are noisy, so what counts are ratios of figures from one run.
/// </summary>
public abstract class Benchmark
{
    public abstract void Run();

    protected internal static void Print(string name, double number, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name,-40} {number,12:0.###} {unit}"));

    /// <summary>A runtime without a window, as the game has it. The data folder is thrown away by the system.</summary>
    protected static Runtime StartRuntime()
    {
        var resources = Path.Combine(Environment.GetEnvironmentVariable("VANTOR_CONTENT") ?? "artifacts/content/bundles", "resources");
        return new(new RuntimeOptions
        {
            DataFolder = Directory.CreateTempSubdirectory("vantor-bench-").FullName,
            LayoutAssemblies = [typeof(ITEM_FACTOR).Assembly],
            ResourceFile = File.Exists(resources) ? resources : null,
            RandomSeed = 1,
        });
    }

    protected static bool HasDisplay()
    {
        if (!Display.IsReachable) Console.WriteLine("without a display nothing is drawn");
        return Display.IsReachable;
    }

    /// <summary>Median time of a run and the bytes that it allocates, after the compiler had its time to warm up.</summary>
    protected static (double Microseconds, double Bytes) Measure(Action run, int runs = 300) => MeasureInTurns(runs, run)[0];

    /// <summary>Times and bytes of several runs that are to be compared. They take turns, so that the machine's noise meets all.</summary>
    protected static (double Microseconds, double Bytes)[] MeasureInTurns(int runs, params Action[] all)
    {
        foreach (var run in all)
            for (var i = 0; i < runs; i++) run();
        Thread.Sleep(200);                          // optimised code arrives from another thread
        foreach (var run in all)
            for (var i = 0; i < 50; i++) run();

        var times = all.Select(_ => new double[runs]).ToArray();
        var bytes = new long[all.Length];
        for (var i = 0; i < runs; i++)
            for (var j = 0; j < all.Length; j++)
            {
                var allocated = GC.GetAllocatedBytesForCurrentThread();
                var start = Stopwatch.GetTimestamp();
                all[j]();
                times[j][i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
                bytes[j] += GC.GetAllocatedBytesForCurrentThread() - allocated;
            }
        foreach (var list in times) Array.Sort(list);
        return [.. times.Select((list, j) => (list[runs / 2], (double)bytes[j] / runs))];
    }

    internal static double Time(Action run)
    {
        var start = Stopwatch.GetTimestamp();
        run();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    internal static double Median(List<double> numbers) => numbers.Order().ElementAt(numbers.Count / 2);
}
