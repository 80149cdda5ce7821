using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace Vantor.ContentBuilder;

/// <summary>
/// Makes every recipe whose sources changed and packs the results into bundles. What did not change is left alone,
/// so a build without changes only compares fingerprints.
/// </summary>
/// <param name="only">Names of the recipes that may run, for a quick look at one's work; the others keep what they made. None: all.</param>
public sealed partial class ContentBuild(
    string repository, string output, IReadOnlyList<Recipe> recipes, ContentCache? cache = null, IReadOnlyList<string>? only = null)
{
    static readonly TimeSpan worthTelling = TimeSpan.FromSeconds(0.5);

    /// <summary>Code that all recipes calculate with.</summary>
    internal static readonly string[] CommonSources = ["src/Engine/Maths", "src/ContentArt/Choices.cs", "src/ContentArt/Ease.cs"];

    readonly string madeFolder = Path.Combine(output, "made");
    readonly string handMade = Path.Combine(repository, ContentOutput.HandMade);
    readonly string before = Path.Combine(output, "before");
    readonly string bundleFolder = Path.Combine(output, "bundles");
    readonly Dictionary<Type, string> fingerprints = [];

    public void Run()
    {
        using var turn = new Turn(output);
        Directory.CreateDirectory(madeFolder);
        Directory.CreateDirectory(bundleFolder);

        foreach (var folder in Directory.EnumerateDirectories(madeFolder))
            if (!recipes.Any(recipe => recipe.Name == Path.GetFileName(folder))) Directory.Delete(folder, recursive: true);

        var waiting = recipes.ToList();
        while (waiting.Count > 0)
        {
            var ready = waiting.Where(recipe => NeedsOf(recipe).All(fingerprints.ContainsKey)).ToList();
            if (ready.Count == 0)
                throw new ContentError($"Recipes wait for each other: {string.Join(", ", waiting.Select(r => r.Name))}");

            foreach (var recipe in ready)                    // one at a time: each keeps all cores busy by itself
            {
                fingerprints[recipe.GetType()] = Fingerprint(recipe);
                MakeIfChanged(recipe);
            }
            waiting.RemoveAll(ready.Contains);
        }
        Pack();
    }

    IEnumerable<Type> NeedsOf(Recipe recipe) => recipe.IsLast
        ? recipes.Where(static other => !other.IsLast).Select(static other => other.GetType())
        : recipe.Needs;

    void MakeIfChanged(Recipe recipe)
    {
        var folder = Path.Combine(madeFolder, recipe.Name);
        var stamp = folder + ".stamp";
        var fingerprint = fingerprints[recipe.GetType()];
        if (File.Exists(stamp) && (only?.Contains(recipe.Name) == false || File.ReadAllText(stamp) == fingerprint)) return;

        File.Delete(stamp);
        if (Directory.Exists(before)) Directory.Delete(before, recursive: true);
        if (Directory.Exists(folder)) Directory.Move(folder, before);
        Directory.CreateDirectory(folder);

        var watch = Stopwatch.StartNew();
        var isMade = cache is null || recipe.IsLast;
        if (isMade) Make();
        else isMade = cache!.Fill(folder, $"{recipe.Name}-{fingerprint}", Make);
        KeepAges(folder);
        File.WriteAllText(stamp, fingerprint);
        if (watch.Elapsed >= worthTelling) Console.WriteLine($"{(isMade ? "made" : "took")} {recipe.Name} in {watch.Elapsed.TotalSeconds:0.0} s");

        void Make() => recipe.Make(new ContentOutput(repository, madeFolder, folder));
    }

    /// <summary>What came out as before stays as old as it was, so that nothing is done again because of it.</summary>
    void KeepAges(string folder)
    {
        if (!Directory.Exists(before)) return;
        Parallel.ForEach(Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories), file =>
        {
            var old = new FileInfo(Path.Combine(before, Path.GetRelativePath(folder, file)));
            if (old.Exists && old.Length == new FileInfo(file).Length
                && File.ReadAllBytes(old.FullName).AsSpan().SequenceEqual(File.ReadAllBytes(file)))
                File.SetLastWriteTimeUtc(file, old.LastWriteTimeUtc);
        });
        Directory.Delete(before, recursive: true);
    }

    string Fingerprint(Recipe recipe)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var needed in NeedsOf(recipe)) hash.AppendData(Encoding.UTF8.GetBytes(fingerprints[needed]));
        var common = CommonSources.Where(source => Path.Exists(Path.Combine(repository, source)));
        var own = recipe.IsLast && Directory.Exists(handMade) ? recipe.Sources.Append(ContentOutput.HandMade) : recipe.Sources;
        foreach (var source in own.Concat(common))
        {
            var files = FilesAt(Path.Combine(repository, source)) ?? throw new ContentError($"{recipe.Name}: the source {source} does not exist");
            foreach (var file in files) AppendFile(hash, repository, file);
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    /// <returns>None if there is nothing with this name.</returns>
    static IEnumerable<string>? FilesAt(string path)
    {
        var (folder, isWhole) = Path.GetFileName(path) == Recipe.Alone ? (Path.GetDirectoryName(path), false) : (path, true);
        if (Directory.Exists(folder))
            return Directory.EnumerateFiles(folder, "*", isWhole ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly)
                .Order(StringComparer.Ordinal);
        return File.Exists(path) ? [path] : null;
    }

    static void AppendFile(IncrementalHash hash, string root, string file)
    {
        hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(root, file)));
        hash.AppendData(SHA256.HashData(File.ReadAllBytes(file)));
    }
}
