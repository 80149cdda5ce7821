namespace Vantor.Engine;

/// <summary>
/// What the program can load before anything was downloaded. A path may leave out the extension, and letter case does
/// not matter: "TITLE/GPGS" finds the file "Title/GPGS.prefab.xml". The slash of an empty folder name is passed over.
/// </summary>
public sealed class ResourceFolder(string? file) : IDisposable
{
    Bundle? bundle;

    public T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    public object? Load(Type kind, string path)
    {
        if (bundle is null && File.Exists(file)) bundle = Bundle.Open(file, "resources", isForgiving: true);
        return bundle?.Load(kind, path.TrimStart('/'));
    }

    public void Dispose() => bundle?.Dispose();
}
