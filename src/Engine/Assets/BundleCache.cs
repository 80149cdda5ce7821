using System.Collections.Concurrent;
using System.Globalization;

namespace Vantor.Engine;

/// <summary>
/// The bundles that were downloaded earlier. Each is a file with the hash of its content as name: a new version is
/// another file, and what was damaged shows.
/// </summary>
public sealed class BundleCache
{
    const string Unfinished = ".part";
    const long LargestBundle = int.MaxValue;

    readonly string folder, lastCheck;

    /// <summary>
    /// Files that stay where they are: on another disk, or another user's. The game opens them right after the check and keeps them open, so whoever
    /// replaces or deletes them later takes nothing from it.
    /// </summary>
    readonly ConcurrentDictionary<UInt128, string> lent = [];

    List<(string File, UInt128 Hash)> near = [];

    internal BundleCache(DataFolder files) => (folder, lastCheck) = (files.PathOf("bundles"), files.PathOf("bundles.checked"));

    /// <summary>
    /// Bundles that lie in a folder of this machine by their names. Those that are missing here need no download then, and hardly any room.
    /// </summary>
    public void Offer(string folder, BundleManifest bundles) =>
        near = [.. bundles.Bundles.Select(bundle => (Path.Combine(folder, bundle.Name), bundle.Hash)).DistinctBy(static bundle => bundle.Hash)];

    /// <summary>
    /// Reads through everything that was written since the last time and tells which bundles are whole. The others are deleted, and
    /// so is what broken downloads left. To be asked before anything is loaded.
    /// </summary>
    public Pending<HashSet<UInt128>> Check() => new(released =>
    {
        Directory.CreateDirectory(folder);
        lent.Clear();
        var (last, now) = (File.GetLastWriteTimeUtc(lastCheck), DateTime.UtcNow);
        var whole = Directory.GetFiles(folder).AsParallel().WithCancellation(released)
            .Where(file => HashIn(file) != 0 && File.GetLastWriteTimeUtc(file) < last || IsWhole(file)).Select(HashIn).ToHashSet();
        var missing = near.Where(bundle => !whole.Contains(bundle.Hash)).ToList();
        whole.UnionWith(missing.AsParallel().WithCancellation(released).Where(Take).Select(static bundle => bundle.Hash).ToList());
        Remember(now);
        return Task.FromResult(whole);
    });

    void Remember(DateTime check)
    {
        const int coarsest = 2;                                  // seconds that some file systems round times to
        try
        {
            File.WriteAllBytes(lastCheck, []);
            File.SetLastWriteTimeUtc(lastCheck, check.AddSeconds(-coarsest));
        }
        catch (Exception e) when (IsRefusal(e)) { Log.Failure(e, "Noting that the bundles are whole"); }
    }

    /// <summary>Takes a bundle that lies near without a copy of it, for which the player may have no room.</summary>
    bool Take((string File, UInt128 Hash) bundle)
    {
        if (FileLink.TryMake(bundle.File, FileOf(bundle.Hash))) return IsWhole(FileOf(bundle.Hash));
        try { return HashOf(bundle.File) == bundle.Hash && lent.TryAdd(bundle.Hash, bundle.File); }
        catch (Exception e) when (IsRefusal(e)) { return false; }
    }

    /// <summary>Opens the bundle within this call when the cache holds it, else fetches it first.</summary>
    public Pending<Bundle> Load(string address, UInt128 hash) =>
        OpenIfHeld(address, hash) is { } bundle ? new(bundle) : new(released => Fetch(address, hash, released));

    Bundle? OpenIfHeld(string address, UInt128 hash)
    {
        var file = lent.GetValueOrDefault(hash, FileOf(hash));
        if (!File.Exists(file)) return null;
        try { return Bundle.Open(file, Web.FileName(address)); }
        catch (Exception e) when (IsRefusal(e) || e is InvalidDataException)
        {
            Log.Failure(e, $"Opening {address} from the cache; it is fetched again");
            return null;
        }
    }

    /// <summary>Deletes the versions that are no longer of use.</summary>
    public void Keep(IReadOnlySet<UInt128> hashes)
    {
        var kept = hashes.Select(FileOf).ToHashSet();
        try
        {
            foreach (var file in Directory.EnumerateFiles(folder))
                if (!kept.Contains(file)) File.Delete(file);
        }
        catch (Exception e) when (IsRefusal(e)) { Log.Failure(e, "Deleting old bundles"); }
    }

    static bool IsWhole(string file)
    {
        try
        {
            if (HashOf(file) == HashIn(file)) return true;
            if (!file.EndsWith(Unfinished, StringComparison.Ordinal))
                Log.Warning($"The bundle {Path.GetFileName(file)} is damaged and will be fetched again");
            File.Delete(file);
        }
        catch (Exception e) when (IsRefusal(e)) { Log.Failure(e, "Checking a bundle"); }
        return false;
    }

    /// <summary>The hash that a file's name promises; 0 for one that is no bundle.</summary>
    static UInt128 HashIn(string file) =>
        UInt128.TryParse(Path.GetFileName(file), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var hash) ? hash : 0;

    async Task<Bundle> Fetch(string address, UInt128 hash, CancellationToken released)
    {
        Directory.CreateDirectory(folder);
        var file = FileOf(hash);
        var unfinished = Path.Combine(folder, Path.GetRandomFileName() + Unfinished);
        try
        {
            using (var stream = File.Create(unfinished)) await Web.Copy(address, stream, LargestBundle, released);
            if (HashOf(unfinished) != hash) throw new InvalidDataException($"{address} is not what the manifest promised");
            File.Move(unfinished, file, overwrite: true);
        }
        finally { File.Delete(unfinished); }
        return Bundle.Open(file, Web.FileName(address));
    }

    static bool IsRefusal(Exception e) => e is IOException or UnauthorizedAccessException;

    string FileOf(UInt128 hash) => Path.Combine(folder, $"{hash:x32}");

    static UInt128 HashOf(string file)
    {
        const int much = 1 << 17;                                // bytes at once; small pieces take longer than their hash
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read, much);
        return BundleManifest.HashOf(stream);
    }
}
