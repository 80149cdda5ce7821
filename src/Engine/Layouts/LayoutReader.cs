using System.Xml;
using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>Looks for another asset that a layout refers to.</summary>
/// <param name="asset">May stay empty when the asset exists but is not wanted now, as while content is checked.</param>
/// <returns>Whether it exists.</returns>
delegate bool AssetFinder(Type kind, string name, out object? asset);

/// <summary>
/// Makes a template from a layout: each element is an object, named by the class of its main component. What is wrong
/// is noted and left out, so that one mistake never hides another.
/// </summary>
sealed partial class LayoutReader(string file, LayoutClasses classes, AssetFinder findAsset)
{
    /// <summary>An object and the element that it was made from.</summary>
    readonly record struct Made(XElement Element, SceneObject Object);

    readonly List<LayoutMistake> mistakes = [];
    readonly List<Made> made = [];       // parents before children

    public IReadOnlyList<LayoutMistake> Mistakes => mistakes;

    /// <summary>Reads a layout from a bundle and logs its mistakes.</summary>
    public static SceneObject ReadTemplate(AssetFile file)
    {
        var reader = Of(file);
        var template = reader.ReadObject(Parse(file), file.ObjectName);
        reader.LogMistakes();
        return template;
    }

    /// <summary>Reads a layout that comes from no bundle, and logs its mistakes.</summary>
    public static SceneObject ReadTemplate(string file, XElement root, string name, AssetFinder findAsset)
    {
        var reader = new LayoutReader(file, Runtime.Current.LayoutClasses, findAsset);
        var template = reader.ReadObject(root, name);
        reader.Check();
        reader.LogMistakes();
        return template;
    }

    /// <summary>Reads any other asset that is written as one element: a material, a clip.</summary>
    public static T ReadAsset<T>(AssetFile file) where T : Asset, new()
    {
        var reader = Of(file);
        var asset = new T { Name = file.ObjectName };
        reader.ReadAsset(asset, Parse(file));
        reader.LogMistakes();
        return asset;
    }

    public void ReadAsset(Asset asset, XElement root)
    {
        var kind = asset.GetType().Name;
        if (root.Name.LocalName == kind) Fill(asset, root, from: null);
        else Mistake(root, $"{root.Name.LocalName} is no {kind}");
    }

    static LayoutReader Of(AssetFile file) => new(file.Path, Runtime.Current.LayoutClasses, file.Find);

    static XElement Parse(AssetFile file) => XDocument.Load(new MemoryStream(file.Content), LoadOptions.SetLineInfo).Root!;

    void LogMistakes()
    {
        foreach (var mistake in mistakes) Log.Warning(mistake.ToString());
    }

    public SceneObject ReadObject(XElement root, string name)
    {
        var template = Make(root, parent: null);
        if (root.Attribute("Name") is null) template.Name = name;
        // From below, as a setter may look at what its object contains.
        for (var i = made.Count - 1; i >= 0; i--) FillComponents(made[i].Element, made[i].Object);
        BindNames();
        return template;
    }

    void Mistake(XObject place, string text)
    {
        var (origin, line) = OriginOf(place);
        mistakes.Add(new(origin, line, text));
    }

    LayoutOrigin OriginOf(XObject place) =>
        place.Annotation<LayoutOrigin>()
        ?? place.Parent?.Annotation<LayoutOrigin>()
        ?? new(file, ((IXmlLineInfo)place).LineNumber);
}
