/*
 * Compares the full loading of the tables with merely reading the same files as texts, in turns,
 * so that both meet like conditions. Both actions open the bundle anew each time, so opening is
 * part of both figures; the list of files is made once beforehand and is part of neither.
 */
using System.IO.Compression;
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>Loading all tables when the patch step ends, next to merely reading their files as texts.</summary>
public sealed class TablesBenchmark : Benchmark
{
    public override void Run()
    {
        using var runtime = StartRuntime();
        VynStringTable.RESetup();
        var path = Path.Combine(Environment.GetEnvironmentVariable("VANTOR_CONTENT") ?? "artifacts/content/bundles", "data_csv");
        using var archive = ZipFile.OpenRead(path);
        var files = archive.Entries.Select(static file => file.FullName).ToList();
        // Length is the size after unpacking, not that in the archive.
        var length = archive.Entries.Sum(static file => file.Length);

        var measured = MeasureInTurns(100,
            () =>
            {
                using var bundle = Bundle.Open(path);
                // Set before Setup is called, and anew in each turn, as the bundle of the turn
                // before is closed by then.
                S01_GLOBAL_OBJECT.Instance.New_AssetBundles["data_csv"] = bundle;
                if (!S03_DATA_OBJECT.Instance.Setup()) throw new InvalidDataException("The tables cannot be loaded");
            },
            () =>
            {
                using var bundle = Bundle.Open(path);
                foreach (var file in files) bundle.Load<TextFile>(file);
            });

        Print("size of the tables", length / 1024.0, "KB");
        Print("loading all tables", measured[0].Microseconds / 1000, "ms");
        Print("bytes allocated for them", measured[0].Bytes / 1024, "KB");
        Print("reading their files as texts", measured[1].Microseconds / 1000, "ms");
        Print("loading to reading", measured[0].Microseconds / measured[1].Microseconds, "times");
    }
}
