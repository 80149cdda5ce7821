/*
 * Packs 200 zip archives of 60 assets each, then times opening them all, opening one to load an
 * asset, and asking for an absent one. The measurements share the list of open bundles: the first
 * leaves its last run's bundles open and the last one asks the first of these, so their order
 * matters.
 */
using System.IO.Compression;

namespace Vantor.Bench;

/// <summary>How long it takes to open everything that was downloaded earlier. It must fit into one frame, which lasts 33 ms.</summary>
public sealed class BundlesBenchmark : Benchmark
{
    const int Bundles = 200, AssetsInEach = 60;

    public override void Run()
    {
        using var runtime = StartRuntime();
        var files = Enumerable.Range(0, Bundles).Select(number => Pack($"m{number:d3}")).ToList();

        var opened = new List<Bundle>();
        var (open, _) = Measure(() =>
        {
            // Closing the previous run's bundles is part of the timed run, so the figure covers
            // closing and opening all 200.
            foreach (var bundle in opened) bundle.Dispose();
            opened.Clear();
            foreach (var file in files) opened.Add(Bundle.Open(file));
        }, runs: 30);
        var (first, _) = Measure(() => Bundle.Open(files[0]).Load<TextFile>("A_030.anim"));
        var (missing, bytes) = Measure(() => opened[0].Load<TextFile>("A_999.anim"));

        Print($"opening {Bundles} bundles", open / 1000, "ms");
        Print("opening one and loading an asset", first, "µs");
        Print("asking again for a missing asset", missing * 1000, "ns");
        Print("bytes allocated for a missing asset", bytes, "B");
    }

    static string Pack(string name)
    {
        var file = Files.PathOf(name);
        // Create mode throws if the file exists already, so a name can be packed only once in a
        // data folder.
        using var archive = ZipFile.Open(file, ZipArchiveMode.Create);
        for (var i = 0; i < AssetsInEach; i++)
        {
            using var stream = archive.CreateEntry($"A_{i:d3}.anim.txt", CompressionLevel.Fastest).Open();
            stream.Write(new byte[20_000]);
        }
        return file;
    }
}
