namespace Vantor.Engine;

/// <summary>
/// The bundles that were downloaded earlier. Each is a file with the hash of its content as name: a new version is
/// another file, and what was damaged shows.
/// </summary>
public sealed class BundleCache
{
    const string Unfinished = ".part";

    readonly string folder;
    readonly Lazy<Task> cleaning;

    internal BundleCache(DataFolder files)
    {
        folder = files.PathOf("bundles");
        cleaning = new(() => Task.Run(DeleteUnfinished));
    }

    /// <summary>False for a moment when first asked, while leftovers of broken downloads are cleared away.</summary>
    public bool IsReady => cleaning.Value.IsCompleted;

    /// <summary>Reads through those of the bundles that are here, and tells which are whole. The others are deleted.</summary>
    public Request<HashSet<UInt128>> Check(IReadOnlyCollection<UInt128> hashes) =>
        new(released => Task.FromResult(hashes.AsParallel().WithCancellation(released).Where(IsWhole).ToHashSet()));

    /// <summary>Opens the bundle within this call when the cache holds it, else fetches it first.</summary>
    public Request<Bundle> Load(string address, UInt128 hash) =>
        OpenIfHeld(address, hash) is { } bundle ? new(bundle) : new(released => Fetch(address, hash, released));

    Bundle? OpenIfHeld(string address, UInt128 hash)
    {
        var file = FileOf(hash);
        if (!File.Exists(file)) return null;
        try { return Bundle.Open(file, Web.FileName(address)); }
        catch (Exception e) when (e is IOException or InvalidDataException)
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

    bool IsWhole(UInt128 hash)
    {
        var file = FileOf(hash);
        if (!File.Exists(file)) return false;
        try
        {
            if (HashOf(file) == hash) return true;
            Log.Warning($"The bundle {Path.GetFileName(file)} is damaged and will be fetched again");
            File.Delete(file);
        }
        catch (Exception e) when (IsRefusal(e)) { Log.Failure(e, "Checking a bundle"); }
        return false;
    }

    async Task<Bundle> Fetch(string address, UInt128 hash, CancellationToken released)
    {
        await cleaning.Value;
        var file = FileOf(hash);
        var unfinished = Path.Combine(folder, Path.GetRandomFileName() + Unfinished);
        try
        {
            using (var stream = File.Create(unfinished)) await Web.Copy(address, stream, released);
            if (HashOf(unfinished) != hash) throw new InvalidDataException($"{address} is not what the manifest promised");
            File.Move(unfinished, file, overwrite: true);
        }
        finally { File.Delete(unfinished); }
        return Bundle.Open(file, Web.FileName(address));
    }

    void DeleteUnfinished()
    {
        Directory.CreateDirectory(folder);
        foreach (var file in Directory.EnumerateFiles(folder, "*" + Unfinished)) File.Delete(file);
    }

    static bool IsRefusal(Exception e) => e is IOException or UnauthorizedAccessException;

    string FileOf(UInt128 hash) => Path.Combine(folder, $"{hash:x32}");

    static UInt128 HashOf(string file)
    {
        using var stream = File.OpenRead(file);
        return BundleManifest.HashOf(stream);
    }
}
