using System.Collections.Concurrent;
using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>Takes what a recipe makes and shows it what others made. Safe to use from several threads.</summary>
public sealed class ContentOutput(string repository, string madeFolder, string recipeFolder)
{
    /// <summary>The bundle that the program can read before anything was downloaded.</summary>
    public const string Resources = "resources";

    /// <summary>Files laid here by hand, as "content/art/BUNDLE/FILE", replace made ones of the same name.</summary>
    public const string HandMade = "content/art";

    const string Drafts = "draft of ";

    readonly ConcurrentDictionary<UInt128, Lazy<byte[]?>> pictures = [];

    /// <summary>The repository's root, for reading sources.</summary>
    public string Repository => repository;

    /// <summary>A file in which the recipe may remember something until it is made again.</summary>
    public string Memory => recipeFolder + ".memory";

    /// <summary>
    /// Adds an asset. <paramref name="file"/> is the name that the game asks for plus, where that name does not tell
    /// the format, the format's own ending: "A_001.anim.glb" is the asset "A_001.anim". What takes much room is
    /// packed at once, as bundles hold it.
    /// </summary>
    public void Add(string bundle, string file, ReadOnlySpan<byte> content)
    {
        var (ending, packed) = Pack(file, content.ToArray());
        var path = Path.Combine(recipeFolder, bundle, file + ending);
        if (File.Exists(path)) throw new ContentError($"{bundle}/{file} is made twice");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var stream = new FileStream(path, FileMode.CreateNew);
        stream.Write(packed);
    }

    (string Ending, byte[] Content) Pack(string file, byte[] content) => Path.GetExtension(file) switch
    {
        // Many places have the same picture, which is packed once.
        ".png" when pictures.GetOrAdd(BundleManifest.HashOf(content), _ => new(() => PackedPicture.Of(content))).Value is { } picture =>
            (PackedFile.Picture, picture),
        ".glb" => (PackedFile.Model, PackedModel.Pack(content)),
        _ => ("", content),
    };

    public void Add(string bundle, string file, string text) =>
        Add(bundle, file, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// The files that another recipe made, by bundle and file name. Name that recipe in "Needs". Models and pictures are
    /// packed: <see cref="PackedFile.Read"/> knows how to read them.
    /// </summary>
    public IEnumerable<(string Bundle, string File, string Path)> MadeBy<T>() where T : Recipe =>
        FilesIn(Path.Combine(madeFolder, typeof(T).Name));

    /// <summary>The files that all other recipes made, and those made by hand. For recipes that come last.</summary>
    public IEnumerable<(string Bundle, string File, string Path)> MadeByOthers() =>
        Directory.EnumerateDirectories(madeFolder).Where(folder => folder != recipeFolder)
            .Append(Path.Combine(repository, HandMade)).Where(Directory.Exists).SelectMany(FilesIn);

    /// <summary>Adds what another recipe finishes, such as a layout that still names templates.</summary>
    public void AddDraft(string bundle, string file, string text) => Add(Drafts + bundle, file, text);

    /// <summary>The drafts that other recipes made.</summary>
    /// <param name="ending">The end of the files' names.</param>
    public IEnumerable<(string Bundle, string File, string Path)> MadeDrafts(string ending) =>
        Directory.EnumerateDirectories(madeFolder).SelectMany(AllFilesIn)
            .Where(file => file.Bundle.StartsWith(Drafts, StringComparison.Ordinal) && file.File.EndsWith(ending, StringComparison.Ordinal))
            .Select(static draft => draft with { Bundle = draft.Bundle[Drafts.Length..] });

    internal static IEnumerable<(string Bundle, string File, string Path)> FilesIn(string folder) =>
        AllFilesIn(folder).Where(static file => !file.Bundle.StartsWith(Drafts, StringComparison.Ordinal));

    static IEnumerable<(string Bundle, string File, string Path)> AllFilesIn(string folder)
    {
        foreach (var path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var parts = Path.GetRelativePath(folder, path).Replace('\\', '/').Split('/', 2);
            if (parts.Length == 2) yield return (parts[0], PackedFile.NameOf(parts[1]), path);
        }
    }
}
