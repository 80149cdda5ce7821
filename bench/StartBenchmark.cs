using System.Diagnostics;
using System.Globalization;
using Vantor.Desktop;
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>
/// How long a player waits from the start of the program to its title when everything was downloaded before. The logo is
/// left out, as its eight seconds are fixed. Needs a display.
/// </summary>
public sealed class StartBenchmark : Benchmark
{
    const int Runs = 5;
    const double Pauses = 1.5;                       // seconds for which the finished bar and the last words stay

    /// <summary>What the program's log says at the end of each step.</summary>
    static readonly (string Line, string Step)[] steps =
    [
        ("The window is open", "program and window"), ("The scene M01_PATCH is open", "first scene"),
            ("The list of servers is there", "list of servers"),
        ("bundles are missing", "checking what was downloaded"), ("All bundles are open", "opening all bundles"),
        ("Texts and tables are loaded", "texts and tables, after the pauses"), ("The scene M02_LOGIN is open", "title scene"),
    ];

    public override void Run()
    {
        var content = Path.GetFullPath(Environment.GetEnvironmentVariable("VANTOR_CONTENT") ?? "artifacts/content/bundles");
        var data = Prepare(content);
        var runs = Enumerable.Range(0, Runs).Select(_ => Start(content, data)).ToList();

        var last = 0.0;
        var total = Median(runs, steps.Length - 1);
        Print("from the start to the title", total, "s");
        Print("without the fixed pauses", total - Pauses, "s");
        for (var i = 0; i < steps.Length; i++)
        {
            var end = Median(runs, i);
            Print(steps[i].Step, (end - last) / total * 100, "%");
            last = end;
        }
    }

    static double Median(List<double[]> runs, int step) => runs.Select(run => run[step]).Order().ElementAt(runs.Count / 2);

    /// <summary>A data folder as after the first start.</summary>
    static string Prepare(string content)
    {
        using var runtime = StartRuntime();
        Preferences.Set(GameUseServicePanel.Accepted, 1);
        using var list = Bundle.Open(Path.Combine(content, AssetBundleManager.BUNDLE_CTRL_FILE_NAME));
        var cache = Directory.CreateDirectory(Files.PathOf("bundles")).FullName;
        foreach (var (name, hash) in list.Load<BundleManifest>("AssetBundleManifest")!.Bundles)
            File.Copy(Path.Combine(content, name), Path.Combine(cache, $"{hash:x32}"));
        return Path.GetDirectoryName(cache)!;
    }

    /// <returns>Seconds from the start to the end of each step.</returns>
    static double[] Start(string content, string data)
    {
        var log = Path.Combine(data, "log");
        if (Directory.Exists(log)) Directory.Delete(log, recursive: true);
        var start = DateTime.Now;
        using var program = Process.Start("dotnet",
            [typeof(GameWindow).Assembly.Location, "--scene=M01_PATCH", "--seconds=5", "--data=" + data, "--content=" + content]);
        program.WaitForExit();

        var lines = File.ReadAllLines(Directory.EnumerateFiles(log).Single());
        return [.. steps.Select(step => (TimeOf(lines.First(line => line.Contains(step.Line))) - start).TotalSeconds)];
    }

    static DateTime TimeOf(string line) => DateTime.ParseExact(line[..23], "yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
}
