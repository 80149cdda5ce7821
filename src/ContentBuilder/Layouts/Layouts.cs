using System.Xml.Linq;
using Vantor.Engine;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>
/// Puts the templates into all layouts and scenes and reads each as the game will. What names a class, field, method,
/// sprite or asset that does not exist fails the build, all mistakes at once.
/// </summary>
sealed class Layouts : Recipe
{
    const string Templates = "content/templates";

    /// <summary>Files that hold many small templates each, in groups for the bundles that they name.</summary>
    const string Collections = "content/effects", Group = "Effects", Plays = "Plays";

    /// <param name="AssetName">From a file's path in the folder to the name that the game asks for.</param>
    /// <param name="IsInterface">The interface's camera draws its objects unless they say otherwise.</param>
    sealed record Place(string Folder, string Bundle, Func<string, string> AssetName, bool IsInterface);

    static readonly Place[] places =
    [
        new("content/layouts", "uiprefab", static path => WithKind(Path.GetFileName(path)), true),
        new("content/resources", ContentOutput.Resources, WithKind, true),
        new("content/scenes", ContentOutput.Resources, static path => "Scenes/" + Path.GetFileName(path), false),
        new("content/dev", ContentOutput.Resources, static path => "Scenes/" + Path.GetFileName(path), false),
    ];

    /// <summary>The name with its kind. "UIMail" is the template "UIMail.prefab"; "Blink.anim" says itself what it is.</summary>
    static string WithKind(string name) => Path.HasExtension(name) ? name : name + Prefab;

    const string Prefab = ".prefab";

    public override IEnumerable<string> Sources =>
        ["content", typeof(Component).Assembly.Location, typeof(ITEM_FACTOR).Assembly.Location, typeof(Layouts).Assembly.Location];

    public override bool IsLast => true;

    public override void Make(ContentOutput output)
    {
        var templates = TemplatesIn(output.Repository);
        var layouts = places.SelectMany(place => Expand(output, place, templates)).Concat(Effects(output.Repository, templates))
            .Concat(Drafts(output, templates)).ToList();
        using var check = new LayoutCheck(layouts, output.MadeByOthers(), output.Memory);
        Parallel.ForEach(layouts.Concat(Samples(output.Repository, templates)), check.Check);

        var taken = templates.Names.Where(check.IsClass)
            .Select(static name => new LayoutMistake($"{Templates}/{name}.xml", 1, "a component has this name"));
        var mistakes = templates.Mistakes.Concat(check.Mistakes).Concat(taken).Concat(Doubles(layouts))
            .OrderBy(static mistake => mistake.File, StringComparer.Ordinal).ThenBy(static mistake => mistake.Line).ToList();
        if (mistakes.Count > 0) throw new ContentError(string.Join('\n', mistakes));
        foreach (var layout in layouts) output.Add(layout.Bundle, layout.File, layout.Text);
    }

    static LayoutTemplates TemplatesIn(string repository)
    {
        var templates = new LayoutTemplates();
        var pieces = places.SelectMany(place => FilesIn(repository, place.Folder)).Where(static file => LayoutTemplates.IsTemplate(file.Text));
        foreach (var (name, file, text) in FilesIn(repository, Templates).Concat(pieces)) templates.Add(Path.GetFileName(name), file, text);
        return templates;
    }

    /// <summary>Everything that the collections hold.</summary>
    internal static IEnumerable<Layout> Effects(string repository) => Effects(repository, TemplatesIn(repository));

    static IEnumerable<Layout> Effects(string repository, LayoutTemplates templates) =>
        FilesIn(repository, Collections).SelectMany(file => Members(file.File, templates.Expand(file.File, file.Text)));

    static IEnumerable<Layout> Drafts(ContentOutput output, LayoutTemplates templates) =>
        from draft in output.MadeDrafts(".xml").AsParallel().AsOrdered()
        let root = templates.Expand(draft.File, File.ReadAllText(draft.Path))
        where root is not null
        select new Layout(draft.File, draft.Bundle, draft.File, root);

    /// <summary>
    /// Each template as it is without any parameter: its mistakes show before a layout uses it. Pieces of a layout make sense in
    /// that one only.
    /// </summary>
    static List<Layout> Samples(string repository, LayoutTemplates templates) =>
    [
        .. from template in FilesIn(repository, Templates)
           let name = Path.GetFileName(template.Path)
           let file = template.File
           let root = templates.Expand(file, $"<{name}/>")
           where root is not null
           from sample in root.Name.LocalName == Group
               ? Members(file, root) : [new(file, "uiprefab", name + ".xml", root)]
           select sample
    ];

    static IEnumerable<LayoutMistake> Doubles(List<Layout> layouts) =>
        from same in layouts.GroupBy(static layout => (layout.Bundle, layout.File))
        from other in same.Skip(1)
        select new LayoutMistake(other.Source, 1, $"{same.First().Source} has the same name");

    static IEnumerable<Layout> Expand(ContentOutput output, Place place, LayoutTemplates templates)
    {
        foreach (var (path, file, text) in FilesIn(output.Repository, place.Folder))
        {
            if (LayoutTemplates.IsTemplate(text) || templates.Expand(file, text) is not { } root) continue;
            var name = place.AssetName(path);
            if (place.IsInterface && name.EndsWith(Prefab, StringComparison.Ordinal) && root.Attribute("Layer") is null)
                root.SetAttributeValue("Layer", SceneLayer.Interface);
            yield return new(file, place.Bundle, name + ".xml", root);
        }
    }

    /// <summary>
    /// What a group holds: a template for each element, in the bundle that the group or one around it names. Braces in a
    /// name make many of it.
    /// </summary>
    static IEnumerable<Layout> Members(string file, XElement? group, string bundle = ContentOutput.Resources)
    {
        bundle = (string?)group?.Attribute("Bundle") ?? bundle;
        foreach (var element in group?.Elements().ToList() ?? [])
        {
            element.Remove();
            var members = element.Name.LocalName == Group ? Members(file, element, bundle) : Named(file, element, bundle);
            foreach (var member in members) yield return member;
        }
    }

    static IEnumerable<Layout> Named(string file, XElement element, string bundle)
    {
        var (names, plays) = (Choices.Expand((string?)element.Attribute("Name") ?? "").ToList(), element.Attribute(Plays));
        plays?.Remove();
        if (names.Count > 1) element.Attribute("Name")!.Remove();                     // each is called by its file then
        return names.Select(name => new Layout(file, bundle, $"{WithKind(name)}.xml", element) { Plays = plays?.Value });
    }

    /// <returns>For each file its path in the folder without the ending, its path in the repository, and its text.</returns>
    static IEnumerable<(string Path, string File, string Text)> FilesIn(string repository, string folder)
    {
        var full = Path.Combine(repository, folder);
        if (!Directory.Exists(full)) yield break;
        var files = Directory.EnumerateFiles(full, "*.xml", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(full, file).Replace('\\', '/'));
        foreach (var path in files.Order(StringComparer.Ordinal))
            yield return (Path.ChangeExtension(path, null), $"{folder}/{path}", File.ReadAllText(Path.Combine(full, path)));
    }
}
