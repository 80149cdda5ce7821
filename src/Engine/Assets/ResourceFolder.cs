namespace Vantor.Engine;

/// <summary>
/// What the program can load before anything was downloaded. A path may leave out the extension, and letter case does
/// not matter: "TITLE/GPGS" finds the file "Title/GPGS.prefab.xml". The slash of an empty folder name is passed over.
/// </summary>
/// <remarks>
/// Other bundles may lie beside the resource file, as after a content build. Their assets are found under their name:
/// "z001/Grass.png".
/// </remarks>
public sealed class ResourceFolder(string? file) : IDisposable
{
    readonly Lazy<Bundle?> bundle = new(() => Open(file));
    readonly Dictionary<string, Bundle?> neighbours = [];

    public T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    public object? Load(Type kind, string path)
    {
        path = path.TrimStart('/');
        return bundle.Value?.Load(kind, path) ?? LoadFromNeighbour(kind, path);
    }

    public bool Has<T>(string path) where T : class =>
        bundle.Value?.Has<T>(path) == true
            || path.IndexOf('/') is var slash and >= 0 && Neighbour(path[..slash])?.Has<T>(path[(slash + 1)..]) == true;

    object? LoadFromNeighbour(Type kind, string path) =>
        path.IndexOf('/') is var slash and >= 0 ? Neighbour(path[..slash])?.Load(kind, path[(slash + 1)..]) : null;

    /// <summary>The bytes of a file that other bundles refer to.</summary>
    internal byte[] ContentOf(string path) =>
        bundle.Value?.ContentOf(path) ?? throw new FileNotFoundException($"{path} is missing in the content that comes with the program");

    /// <summary>A bundle that lies beside the resource file; it stays open.</summary>
    public Bundle? Neighbour(string name)
    {
        if (file is null || name != Path.GetFileName(name)) return null;         // it leads somewhere else
        lock (neighbours)
        {
            if (neighbours.TryGetValue(name, out var neighbour)) return neighbour;
            var beside = Path.Combine(Path.GetDirectoryName(file)!, name);
            return neighbours[name] = beside != file && File.Exists(beside) ? Open(beside, isForgiving: false) : null;
        }
    }

    /// <summary>
    /// Opens another bundle from the folder that the program's own is in. The content build puts all of them there, so
    /// developer scenes need no server; a player's folder has none.
    /// </summary>
    public Bundle? OpenBeside(string name) =>
        Path.Combine(Path.GetDirectoryName(file) ?? "", name) is var other && File.Exists(other) ? Bundle.Open(other) : null;

    /// <summary>Whether the program ends. What other threads still read then is of no use.</summary>
    internal bool IsClosed { get; private set; }

    public void Dispose()
    {
        IsClosed = true;
        if (bundle.IsValueCreated) bundle.Value?.Dispose();
        foreach (var neighbour in neighbours.Values) neighbour?.Dispose();
    }

    static Bundle? Open(string? file, bool isForgiving = true)
    {
        if (file is null) return null;
        try { return Bundle.Open(file, Path.GetFileName(file), isForgiving); }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Failure(e, "Opening the content that comes with the program");
            return null;
        }
    }
}
