using System.Diagnostics;
using Vantor.ContentArt;
using Vantor.ContentBuilder;

namespace Vantor.Bench;

/// <summary>
/// What the dearest content adds to the first start: seconds of one core's work, and megabytes of the download. Everything is made anew,
/// one recipe after the other, which takes some minutes. The figures belong into <see cref="RecipeCosts"/>.
/// </summary>
public sealed class RecipesBenchmark : Benchmark
{
    const int Shown = 10;

    public override void Run()
    {
        var made = Directory.CreateTempSubdirectory("vantor-recipes-").FullName;
        try
        {
            var costs = Recipes.InOrder(Recipes.All).Select(recipe => (recipe.Name, Seconds: SecondsOf(recipe, made),
                Megabytes: SizeOf(Path.Combine(made, recipe.Name)) / 1e6)).ToList();
            foreach (var (name, seconds, megabytes) in costs.OrderByDescending(static cost => cost.Seconds).Take(Shown))
            {
                Print(name, seconds, "s of work");
                Print("", megabytes, "MB");
            }
            Print("everything", costs.Sum(static cost => cost.Seconds), "s of work");
            Print("", costs.Sum(static cost => cost.Megabytes), "MB");
        }
        finally { Directory.Delete(made, recursive: true); }
    }

    static double SecondsOf(Recipe recipe, string made)
    {
        var start = Environment.CpuUsage.TotalTime;
        recipe.Make(new ContentOutput(Directory.GetCurrentDirectory(), made, Directory.CreateDirectory(Path.Combine(made, recipe.Name)).FullName));
        return (Environment.CpuUsage.TotalTime - start).TotalSeconds;
    }

    /// <summary>The bytes of a folder's files. Equal ones count once.</summary>
    static long SizeOf(string folder) => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        .Select(static file => (File: file, Hash: BundleManifest.HashOf(File.ReadAllBytes(file)))).DistinctBy(static file => file.Hash)
        .Sum(static file => new FileInfo(file.File).Length);
}
