/*
 * Turns the folders that the recipes filled into one zip for each bundle. Pack leads: Gather maps
 * each bundle's name to its files, Share turns equal files into links in those same maps,
 * PackBundle writes the zips in parallel, and Offer lists them. The order matters, as PackBundle
 * must see the links, and Offer needs the hashes and the finished files' sizes. A stamp beside
 * each zip lets the next build skip it if nothing changed.
 */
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

    /// <summary>
    /// These are not among the gathered bundles, so Pack must know them to spare them when it
    /// deletes.
    /// </summary>
    static readonly string[] lists = [Manifest, Sizes, Configuration];

    /// <summary>What stands for a file in a bundle.</summary>
    /// <param name="Path">Where it was made.</param>
    /// <param name="Link">The equal one that stands for it, in the bundle or the program's own.</param>
    readonly record struct Piece(string Path, string? Link = null);

    /// <summary>A bundle's files by name, in a fixed order.</summary>
    sealed class Files() : SortedDictionary<string, Piece>(StringComparer.Ordinal);

    void Pack()
    {
        var bundles = Gather();
        Share(bundles);
        var packed = bundles.AsParallel().Select(bundle => (bundle.Key, PackBundle(bundle.Key, bundle.Value)))
            .OrderBy(static bundle => bundle.Key, StringComparer.Ordinal).ToList();
        // The program's own bundle is packed like the others but not offered by the server.
        Offer([.. packed.Where(static bundle => bundle.Key != ContentOutput.Resources)]);

        // Names are compared without their ending, so "Android.stamp" stays because "Android" is
        // known.
        var known = bundles.Keys.Concat(lists).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(bundleFolder))
            if (!known.Contains(Path.GetFileNameWithoutExtension(file))) File.Delete(file);
    }

    /// <summary>Writes what a content server tells about the bundles that it has.</summary>
    void Offer(IReadOnlyList<(string Name, UInt128 Hash)> bundles)
    {
        var manifest = Path.Combine(output, ManifestFile);
        File.WriteAllText(manifest, new BundleManifest(bundles).Write());
        // The manifest is written on each build, so its fingerprint changes by its time. With
        // equal content the hash stays equal too, and PackBundle keeps the old file.
        PackBundle(Manifest, new() { [ManifestFile] = new(manifest) });

        var sizes = bundles.Select(bundle => $"{bundle.Name},{new FileInfo(Path.Combine(bundleFolder, bundle.Name)).Length}\n");
        File.WriteAllText(Path.Combine(bundleFolder, Sizes), string.Concat(sizes.Prepend("name,size\n")));
        File.WriteAllText(Path.Combine(bundleFolder, Configuration + ".txt"), $"[app_info]\nver = {S00_APP_DEF.mVERSION_VALUE}\n");
    }

    Dictionary<string, Files> Gather()
    {
        var bundles = new Dictionary<string, Files>();
        foreach (var recipe in recipes)
            foreach (var (bundle, file, path) in ContentOutput.FilesIn(Path.Combine(madeFolder, recipe.Name)))
                if (!FilesOf(bundle).TryAdd(file, new(path)))
                    throw new ContentError($"{bundle}/{file} is made twice, the second time by {recipe.Name}");

        // Hand-made files come last and replace a made one of the same name, whereas two recipes
        // with the same file are an error.
        if (Directory.Exists(handMade))
            foreach (var (bundle, file, path) in ContentOutput.FilesIn(handMade)) FilesOf(bundle)[file] = new(path);
        return bundles;

        Files FilesOf(string bundle) => bundles.TryGetValue(bundle, out var files) ? files : bundles[bundle] = [];
    }

    /// <summary>Keeps equal files once: in their bundle, or in the program's own if several bundles have them. The others become links.</summary>
    static void Share(Dictionary<string, Files> bundles)
    {
        const int worthIt = 500;                                // bytes
        // Grouping by size first means that only files that share their size with another are read
        // and hashed. The sorting fixes which copy comes first.
        var large = from bundle in bundles.OrderBy(static bundle => bundle.Key, StringComparer.Ordinal)
                    from file in bundle.Value
                    let size = new FileInfo(file.Value.Path).Length
                    where size > worthIt && IsCompressed(file.Value.Path)
                    group (Bundle: bundle.Value, Name: file.Key, file.Value.Path) by size;
        var equal = from files in large.Where(static files => files.Skip(1).Any()).AsParallel()
                    from same in files.GroupBy(static file => BundleManifest.HashOf(File.ReadAllBytes(file.Path)))
                    where same.Skip(1).Any()
                    select same;
        // ToList ends the search before the loop changes the bundles that it reads.
        foreach (var same in equal.ToList())
        {
            var isAlone = same.DistinctBy(static file => file.Bundle).Count() == 1;
            // Without a bundle of the program's own, files shared between bundles stay as they
            // are.
            if ((isAlone ? same.First().Bundle : bundles.GetValueOrDefault(ContentOutput.Resources)) is not { } home) continue;
            // A copy that home already has is kept under its name. Otherwise it gets a new one
            // from the hash's top 32 bits: a hash that begins with 1a2b3c4d makes "icons/Bag" into
            // "1a2b3c4d/Bag".
            var kept = same.FirstOrDefault(file => file.Bundle == home,
                (Bundle: home, Name: $"{same.Key >> 96:x8}/{Path.GetFileName(same.First().Name)}", same.First().Path));
            // The kept file may be in this group and become a link to itself here, so the next
            // line, which makes it a file again, must come second.
            foreach (var (bundle, name, path) in same) bundle[name] = new(path, Link: kept.Name + PackedFile.EndingOf(kept.Path));
            home[kept.Name] = new(kept.Path);
        }
    }

    /// <returns>The hash of the bundle.</returns>
    UInt128 PackBundle(string name, Files files)
    {
        // Size and time stand for the content, which is not read. The Piece's text holds its Link
        // as well, so a new link also changes the fingerprint.
        var ages = files.Select(file => new FileInfo(file.Value.Path) is var made
            ? $"{file.Key} {file.Value} {made.Length} {made.LastWriteTimeUtc.Ticks}\n" : "");
        var fingerprint = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(ages))));

        var target = Path.Combine(bundleFolder, name);
        var stamp = target + ".stamp";
        // The stamp is written after the bundle. A bundle that is younger than its stamp was
        // changed since or left by a broken build, and is packed again.
        var isWhole = File.Exists(target) && File.Exists(stamp) && File.GetLastWriteTimeUtc(target) <= File.GetLastWriteTimeUtc(stamp);
        var (packed, known) = isWhole && File.ReadAllText(stamp).Split(' ') is [var last, var hash]
            ? (last, UInt128.Parse(hash, NumberStyles.HexNumber)) : ("", default);
        if (packed == fingerprint) return known;

        // Writing beside the target keeps a failed build from leaving half a bundle under its
        // name.
        var temporary = target + ".new";
        using (var zip = new ZipArchive(File.Create(temporary), ZipArchiveMode.Create))
        {
            foreach (var (file, (path, link)) in files)
            {
                var entry = zip.CreateEntry(file + (link is null ? PackedFile.EndingOf(path) : PackedFile.Link),
                    IsCompressed(path) ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
                entry.LastWriteTime = new DateTimeOffset(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);   // equal content, equal hash
                using var stream = entry.Open();
                // A link's entry holds just the name of the entry that stands for it.
                stream.Write(link is null ? File.ReadAllBytes(path) : Encoding.UTF8.GetBytes(link));
            }
        }
        // Files made again with the same content get here by their new times, yet give the known
        // hash. The new stamp then spares the next build this work.
        var result = BundleManifest.HashOf(File.ReadAllBytes(temporary));
        if (result == known) File.Delete(temporary);             // a game may have a link to the old one
        else File.Move(temporary, target, overwrite: true);
        File.WriteAllText(stamp, $"{fingerprint} {result:x32}");
        return result;
    }

    static bool IsCompressed(string path) => PackedFile.EndingOf(path) != "" || Path.GetExtension(path) is ".png" or ".ogg";
}
