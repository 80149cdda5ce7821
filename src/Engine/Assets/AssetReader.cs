using System.Text;

namespace Vantor.Engine;

/// <summary>Makes one kind of asset from the files of one format.</summary>
/// <param name="Format">The last ending of such files, in lower case.</param>
public sealed record AssetReader(string Format, Type Kind, Func<AssetFile, object> Read)
{
    /// <summary>Everything that bundles can hold. A new format or kind is a line here.</summary>
    static readonly AssetReader[] all =
    [
        Of<TextFile>(".csv", ReadText),
        Of<TextFile>(".txt", ReadText),
        Of<TextFile>(".json", ReadText),
        Of<BundleManifest>(".csv", static file => BundleManifest.Read(Encoding.UTF8.GetString(file.Content))),
        Of<SoundClip>(".ogg", static file => new(file.Content) { Name = file.ObjectName }),
        Of<SceneObject>(".xml", LayoutReader.ReadTemplate),
        Of<Material>(".xml", LayoutReader.ReadAsset<Material>),
        Of<SceneObject>(".glb", GltfModel.Read),
        Of<MotionClip>(".xml", LayoutReader.ReadAsset<MotionClip>),
        Of<MotionClip>(".glb", GltfClips.Read),
        Of<Texture>(".png", ReadPicture),
    ];

    static AssetReader Of<T>(string format, Func<AssetFile, T> read) where T : class => new(format, typeof(T), read);

    /// <summary>The reader that makes this kind from that file, if there is one.</summary>
    public static AssetReader? For(string path, Type kind)
    {
        foreach (var reader in all)
            if (kind.IsAssignableFrom(reader.Kind) && path.EndsWith(reader.Format, StringComparison.OrdinalIgnoreCase))
                return reader;
        return null;
    }

    static Texture ReadPicture(AssetFile file)
    {
        var (bundle, path) = (file.Bundle, file.Path);           // the picture must not hold on to the file's content
        return new(file.Content, () => bundle.ContentOf(path)) { Name = file.ObjectName,
            Repeats = path.EndsWith(".tile.png", StringComparison.Ordinal) };
    }

    static TextFile ReadText(AssetFile file)
    {
        using var reader = new StreamReader(new MemoryStream(file.Content), Encoding.UTF8);
        return new(reader.ReadToEnd()) { Name = file.ObjectName };
    }
}
