namespace Vantor.Engine;

/// <summary>One file of a bundle, as the reader of its format gets it.</summary>
/// <param name="Path">Its place in the bundle with all endings, such as "TITLE/GPGS.prefab.xml".</param>
public sealed record AssetFile(string Path, byte[] Content, Bundle Bundle)
{
    /// <summary>What an object made from the file is called: the path without folder and endings.</summary>
    public string ObjectName => NameOf(Path);

    internal static string NameOf(string path) => WithoutEnding(WithoutEnding(System.IO.Path.GetFileName(path)));

    /// <summary>
    /// Another asset that the file refers to: from its own folder, else from its bundle, else from the resource folder.
    /// </summary>
    public T? Load<T>(string name) where T : class => Find(typeof(T), name, out var asset) ? (T?)asset : null;

    internal bool Find(Type kind, string name, out object? asset)
    {
        asset = Bundle.Load(kind, Path[..(Path.LastIndexOf('/') + 1)] + name)
            ?? Bundle.Load(kind, name)
            ?? Resources.Load(kind, name);
        return asset is not null;
    }

    internal static string WithoutEnding(string path) =>
        path.LastIndexOf('.') is var dot && dot > path.LastIndexOf('/') + 1 ? path[..dot] : path;
}
