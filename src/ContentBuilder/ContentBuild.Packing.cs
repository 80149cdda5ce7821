using System.Globalization;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Vantor.Engine;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>From what the recipes made to bundles, and to the lists by which a content server offers them.</summary>
public sealed partial class ContentBuild
{
    const string Manifest = "Android", ManifestFile = "AssetBundleManifest.csv", Sizes = "BundleSize", Configuration = "app_cfg";

    static readonly string[] lists = [Manifest, Sizes, Configuration];

    void Pack()
    {
        var bundles = Gather();
        Share(bundles);
        var packed = bundles.AsParallel().Select(bundle => (bundle.Key, PackBundle(bundle.Key, bundle.Value)))
            .OrderBy(static bundle => bundle.Key, StringComparer.Ordinal).ToList();
        Offer([.. packed.Where(static bundle => bundle.Key != ContentOutput.Resources)]);

        var known = bundles.Keys.Concat(lists).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(bundleFolder))
            if (!known.Contains(Path.GetFileNameWithoutExtension(file))) File.Delete(file);
    }

    /// <summary>Writes what a content server tells about the bundles that it has.</summary>
    void Offer(IReadOnlyList<(string Name, UInt128 Hash)> bundles)
    {
        var manifest = Path.Combine(output, ManifestFile);
        File.WriteAllText(manifest, new BundleManifest(bundles).Write());
        PackBundle(Manifest, new() { [ManifestFile] = manifest });

        var sizes = bundles.Select(bundle => $"{bundle.Name},{new FileInfo(Path.Combine(bundleFolder, bundle.Name)).Length}\n");
        File.WriteAllText(Path.Combine(bundleFolder, Sizes), string.Concat(sizes.Prepend("name,size\n")));
        File.WriteAllText(Path.Combine(bundleFolder, Configuration + ".txt"), $"[app_info]\nver = {S00_APP_DEF.mVERSION_VALUE}\n");
    }

    /// <summary>All bundles, each with its files by name in a fixed order.</summary>
    Dictionary<string, SortedDictionary<string, string>> Gather()
    {
        var bundles = new Dictionary<string, SortedDictionary<string, string>>();
        foreach (var recipe in recipes)
            foreach (var (bundle, file, path) in ContentOutput.FilesIn(Path.Combine(madeFolder, recipe.Name)))
                if (!FilesOf(bundle).TryAdd(file, path))
                    throw new ContentError($"{bundle}/{file} is made twice, the second time by {recipe.Name}");

        if (Directory.Exists(handMade))
            foreach (var (bundle, file, path) in ContentOutput.FilesIn(handMade)) FilesOf(bundle)[file] = path;
        return bundles;

        SortedDictionary<string, string> FilesOf(string bundle) =>
            bundles.TryGetValue(bundle, out var files) ? files : bundles[bundle] = new(StringComparer.Ordinal);
    }

    /// <summary>
    /// Keeps a picture that several bundles have once, in the program's own: whoever misses one beside himself looks there. Where some
    /// have another picture of that name, they keep theirs.
    /// </summary>
    static void Share(Dictionary<string, SortedDictionary<string, string>> bundles)
    {
        if (!bundles.TryGetValue(ContentOutput.Resources, out var common)) return;
        var pictures = from bundle in bundles.Values
                       where bundle != common
                       from file in bundle
                       where Path.GetExtension(file.Key) == ".png" && !common.ContainsKey(file.Key)
                       select (Bundle: bundle, Name: file.Key, Path: file.Value);
        foreach (var sameName in pictures.ToLookup(static picture => picture.Name).Where(static pictures => pictures.Skip(1).Any()))
        {
            var shared = sameName.GroupBy(static picture => BundleManifest.HashOf(File.ReadAllBytes(picture.Path))).MaxBy(static same => same.Count())!.ToList();
            if (shared.Count == 1) continue;
            common[sameName.Key] = shared[0].Path;
            foreach (var (bundle, name, _) in shared) bundle.Remove(name);
        }
    }

    /// <returns>The hash of the bundle.</returns>
    UInt128 PackBundle(string name, SortedDictionary<string, string> files)
    {
        var ages = files.Select(file => new FileInfo(file.Value) is var made
            ? $"{file.Key} {file.Value} {made.Length} {made.LastWriteTimeUtc.Ticks}\n" : "");
        var fingerprint = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(ages))));

        var target = Path.Combine(bundleFolder, name);
        var stamp = target + ".stamp";
        var isWhole = File.Exists(target) && File.Exists(stamp) && File.GetLastWriteTimeUtc(target) <= File.GetLastWriteTimeUtc(stamp);
        var (packed, known) = isWhole && File.ReadAllText(stamp).Split(' ') is [var last, var hash]
            ? (last, UInt128.Parse(hash, NumberStyles.HexNumber)) : ("", default);
        if (packed == fingerprint) return known;

        var temporary = target + ".new";
        using (var zip = new ZipArchive(File.Create(temporary), ZipArchiveMode.Create))
        {
            foreach (var (file, path) in files)
            {
                var entry = zip.CreateEntry(file + PackedFile.EndingOf(path), IsCompressed(path) ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
                entry.LastWriteTime = new DateTimeOffset(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);   // equal content, equal hash
                using var stream = entry.Open();
                stream.Write(File.ReadAllBytes(path));
            }
        }
        var result = BundleManifest.HashOf(File.ReadAllBytes(temporary));
        if (result == known) File.Delete(temporary);             // a game may have a link to the old one
        else File.Move(temporary, target, overwrite: true);
        File.WriteAllText(stamp, $"{fingerprint} {result:x32}");
        return result;
    }

    static bool IsCompressed(string path) => PackedFile.EndingOf(path) != "" || Path.GetExtension(path) is ".png" or ".ogg";
}
