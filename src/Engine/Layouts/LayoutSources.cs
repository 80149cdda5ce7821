namespace Vantor.Engine;

/// <summary>Layouts as their authors save them, to be read without a content build.</summary>
/// <param name="folder">The sources of all content.</param>
sealed class LayoutSources(string folder)
{
    IEnumerable<string> Templates => Directory.EnumerateFiles(Path.Combine(folder, "templates"), "*.xml", SearchOption.AllDirectories);

    IEnumerable<string> Layouts => Directory.EnumerateFiles(Path.Combine(folder, "layouts"), "*.xml", SearchOption.AllDirectories);

    /// <summary>
    /// The file of a layout: a screen, which may stand in any folder, or one of the resources, whose name tells theirs. A piece of a screen is
    /// neither.
    /// </summary>
    string? FileOf(string name) =>
        Layouts.Where(file => Path.GetFileNameWithoutExtension(file) == Path.GetFileName(name) && !IsPiece(file))
            .Append(Path.Combine(folder, "resources", name + ".xml")).FirstOrDefault(File.Exists);

    static bool IsPiece(string file) => LayoutTemplates.IsTemplate(File.ReadAllText(file));

    /// <summary>When the layout or any template was saved last.</summary>
    public DateTime LastSaved(string name) =>
        Templates.Concat(Layouts).Concat(FileOf(name) is { } file ? [file] : []).Max(File.GetLastWriteTimeUtc);

    /// <summary>Reads a layout and logs its mistakes.</summary>
    /// <returns>Null when there is none, or none that could be read.</returns>
    public SceneObject? Read(string name)
    {
        if (FileOf(name) is not { } file) return null;
        var templates = new LayoutTemplates();
        foreach (var template in Templates.Concat(Layouts.Where(IsPiece)))
            templates.Add(Path.GetFileNameWithoutExtension(template), template, File.ReadAllText(template));
        var root = templates.Expand(file, File.ReadAllText(file));
        foreach (var mistake in templates.Mistakes) Log.Warning(mistake.ToString());
        if (root is null) return null;

        if (root.Attribute("Layer") is null) root.SetAttributeValue("Layer", SceneLayer.Interface);
        return LayoutReader.ReadTemplate(file, root, name, Find);

        static bool Find(Type kind, string name, out object? asset) =>
            (asset = Resources.Load(kind, "uiprefab/" + name) ?? Resources.Load(kind, name)) is not null;
    }
}
