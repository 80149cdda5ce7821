using System.Text;

namespace Vantor.Engine;

/// <summary>
/// The bundles that were downloaded earlier. Each is kept under its address and the hash of its content; a new version
/// replaces the old one.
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

    public bool Holds(string address, UInt128 hash) => File.Exists(FileOf(address, hash));

    /// <summary>Opens the bundle within this call when the cache holds it, else fetches it first.</summary>
    public Request<Bundle> Load(string address, UInt128 hash) =>
        OpenIfHeld(address, hash) is { } bundle ? new(bundle) : new(released => Fetch(address, hash, released));

    Bundle? OpenIfHeld(string address, UInt128 hash)
    {
        var file = FileOf(address, hash);
        if (!File.Exists(file)) return null;
        try { return Bundle.Open(file, Web.FileName(address)); }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Failure(e, $"Opening {address} from the cache; it is fetched again");
            return null;
        }
    }

    async Task<Bundle> Fetch(string address, UInt128 hash, CancellationToken released)
    {
        await cleaning.Value;
        var file = FileOf(address, hash);
        var unfinished = Path.Combine(folder, Path.GetRandomFileName() + Unfinished);
        try
        {
            using (var stream = File.Create(unfinished)) await Web.Copy(address, stream, released);
            Bundle.Open(unfinished).Dispose();                       // refuses what is no bundle
            File.Move(unfinished, file, overwrite: true);
        }
        finally { File.Delete(unfinished); }

        foreach (var other in Directory.EnumerateFiles(folder, KeyOf(address) + "-*"))
            if (other != file) File.Delete(other);
        return Bundle.Open(file, Web.FileName(address));
    }

    void DeleteUnfinished()
    {
        Directory.CreateDirectory(folder);
        foreach (var file in Directory.EnumerateFiles(folder, "*" + Unfinished)) File.Delete(file);
    }

    string FileOf(string address, UInt128 hash) => Path.Combine(folder, $"{KeyOf(address)}-{hash:x32}");

    static string KeyOf(string address) => $"{BundleManifest.HashOf(Encoding.UTF8.GetBytes(address)):x32}";
}
