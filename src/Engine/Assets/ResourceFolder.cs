namespace Vantor.Engine;

/// <summary>
/// What the program can load before anything was downloaded. A path may leave out the extension, and letter case does
/// not matter: "TITLE/GPGS" finds the file "Title/GPGS.prefab.xml". The slash of an empty folder name is passed over.
/// </summary>
public sealed class ResourceFolder(string? file) : IDisposable
{
    readonly Lazy<Bundle?> bundle = new(() => Open(file));

    public T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    public object? Load(Type kind, string path) => bundle.Value?.Load(kind, path.TrimStart('/'));

    public void Dispose()
    {
        if (bundle.IsValueCreated) bundle.Value?.Dispose();
    }

    static Bundle? Open(string? file)
    {
        if (file is null) return null;
        try { return Bundle.Open(file, "resources", isForgiving: true); }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Failure(e, "Opening the content that comes with the program");
            return null;
        }
    }
}
