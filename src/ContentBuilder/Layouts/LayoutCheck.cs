/*
 * Tests whether the things a layout refers to can be found and read, and collects mistakes instead
 * of stopping at the first. Check skips what the memory file knows to be right and has the rest
 * read through Read, whose Find looks up each name and goes back into Template for nested objects,
 * so one check may read a whole tree. Templates and the lists of used files are kept per thread,
 * while loaded models and mistakes are shared. Take Mistakes once the checks have ended, and
 * dispose last, which saves the memory and deletes the temporary folder.
 */
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Xml.Linq;
using Vantor.Engine;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>Reads layouts as the game does, among all the other assets that were made. Several threads may check at once.</summary>
sealed class LayoutCheck : IDisposable
{
    readonly Dictionary<string, ILookup<string, Layout>> bundles;
    readonly ThreadLocal<Dictionary<Layout, SceneObject?>> templates = new(static () => []);
    readonly ThreadLocal<Dictionary<Layout, HashSet<Layout>>> uses = new(static () => []);
    /// <summary>
    /// GetOrAdd may run its factory more than once when threads ask together; Lazy makes them share
    /// a single load of the model.
    /// </summary>
    readonly ConcurrentDictionary<Layout, Lazy<SceneObject?>> models = [];
    readonly ConcurrentDictionary<LayoutMistake, bool> mistakes = [];

    // A folder for the engine's services, which components may ask for as soon as they are made.
    readonly string data = Directory.CreateTempSubdirectory("vantor-layouts-").FullName;
    readonly Runtime runtime;
    readonly FixedTexts texts;
    readonly KnownLayouts known;

    /// <param name="memory">The file that remembers from build to build what was right.</param>
    public LayoutCheck(IEnumerable<Layout> layouts, IEnumerable<(string Bundle, string File, string Path)> others, string memory)
    {
        texts = new(others);
        runtime = new(new()
        {
            DataFolder = data,
            LayoutAssemblies = [typeof(ITEM_FACTOR).Assembly],
            TextOf = number => texts.Has(number) ? "" : null,
        });
        // What others made has no root, and that marks it from here on: Template loads it from its
        // source, Clip gives null for it and Read does not learn it as right.
        var all = layouts.Concat(others.Select(static other => new Layout(other.Path, other.Bundle, other.File, root: null))).ToList();
        known = new(memory, all, texts);
        bundles = all.GroupBy(static file => file.Bundle).ToDictionary(static bundle => bundle.Key, ByName);

        static ILookup<string, Layout> ByName(IGrouping<string, Layout> bundle) =>
            Bundle.ByName(bundle, static file => file.File, isForgiving: bundle.Key == ContentOutput.Resources);
    }

    public IEnumerable<LayoutMistake> Mistakes => mistakes.Keys;

    public bool IsClass(string name) => runtime.LayoutClasses.Find(name, typeof(Component)) is not null;

    public void Check(Layout layout)
    {
        if (known.IsRight(layout)) return;
        // The kind stands before the last ending: "Blink.anim.xml" becomes "Blink.anim" and then
        // ".anim", so it is read as a clip.
        Engine.Asset? asset = Path.GetExtension(Path.GetFileNameWithoutExtension(layout.File)) switch
        {
            ".mat" => new Engine.Material(),
            ".anim" => new MotionClip(),
            _ => null,
        };
        if (asset is not null) Read(layout, reader => reader.ReadAsset(asset, layout.Root!), static () => []);
        else Template(layout);
    }

    SceneObject? Template(Layout layout)
    {
        var read = templates.Value!;
        if (read.TryGetValue(layout, out var template)) return template;
        read[layout] = null;                                   // one that refers to itself finds that it exists
        if (layout.File.EndsWith(".xml", StringComparison.Ordinal))
            Read(layout, reader =>
            {
                var root = layout.Root ?? XElement.Load(layout.Source, LoadOptions.SetLineInfo);
                template = reader.ReadObject(root, AssetFile.NameOf(layout.File));
                reader.Check();
            }, () => template!.GetAllBelow<Component>());
        else template = models.GetOrAdd(layout, static model => new(() => Model(model))).Value;
        return read[layout] = template;
    }

    /// <summary>A clip that stands in a layout file; its own mistakes are reported where it is checked itself.</summary>
    MotionClip? Clip(Layout layout)
    {
        if (layout.Root is null) return null;
        var clip = new MotionClip { Name = AssetFile.NameOf(layout.File) };
        new LayoutReader(layout.Source, runtime.LayoutClasses, FindAnything).ReadAsset(clip, layout.Root);
        return clip;

        static bool FindAnything(Type kind, string name, out object? asset) => (asset = null) is null;
    }

    /// <summary>Reads a model by itself: what counts here are the names of its objects.</summary>
    static SceneObject? Model(Layout model)
    {
        using var packed = new MemoryStream();
        // The archive must be closed before the bytes are taken, since a zip's directory is
        // written only then.
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create, leaveOpen: true))
            archive.CreateEntryFromFile(model.Source, model.File + PackedFile.EndingOf(model.Source), CompressionLevel.NoCompression);
        return Bundle.Open(model.Bundle, packed.ToArray()).Load<SceneObject>(model.File);
    }

    /// <param name="made">All components that it has in the end.</param>
    void Read(Layout layout, Action<LayoutReader> read, Func<List<Component>> made)
    {
        var used = uses.Value![layout] = [];
        var reader = new LayoutReader(layout.Source, runtime.LayoutClasses, Find) { Translations = texts.Of };
        read(reader);
        foreach (var mistake in reader.Mistakes) mistakes.TryAdd(mistake, true);
        if (reader.Mistakes.Count == 0 && layout.Root is not null) known.Learn(layout, used, made().Select(static component => component.GetType()));

        bool Find(Type kind, string name, out object? asset)
        {
            var folder = layout.File[..(layout.File.LastIndexOf('/') + 1)];
            // Nearest first: for "Icon" in "Mail/Box.xml" it tries "Mail/Icon" and "Icon" in the
            // layout's own bundle, then "Icon" in the resources. Only after that is "a/b/c" taken
            // as "b/c" in bundle "a".
            var found = FileOf(layout.Bundle, folder + name, kind)
                ?? FileOf(layout.Bundle, name, kind)
                ?? FileOf(ContentOutput.Resources, name, kind);
            if (found is null && name.Split('/', 2) is [var bundle, var file]) found = FileOf(bundle, file, kind);
            asset = null;
            // From here on the answer is true even if the asset stays null, as for a layout that
            // refers to itself or for a kind other than the two below.
            if (found is null) return false;
            if (kind == typeof(SceneObject)) asset = Template(found);
            if (kind == typeof(MotionClip)) asset = Clip(found);
            used.Add(found);
            // Template has filled the set of a nested object by now, so files used indirectly
            // reach Learn too.
            if (uses.Value!.TryGetValue(found, out var further)) used.UnionWith(further);
            return true;
        }
    }

    Layout? FileOf(string bundle, string name, Type kind) => bundles.TryGetValue(bundle, out var files)
        ? files[name].FirstOrDefault(file => AssetReader.For(file.File, kind) is not null)
        : null;

    public void Dispose()
    {
        // The caller disposes this even when mistakes fail the build, so what was right is
        // remembered all the same.
        known.Save();
        runtime.Dispose();
        Directory.Delete(data, recursive: true);
    }
}
