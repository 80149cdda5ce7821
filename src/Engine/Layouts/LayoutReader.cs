using System.Globalization;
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
    /// <summary>The element of an object without a main component.</summary>
    public const string PlainObject = "Object";

    readonly List<LayoutMistake> mistakes = [];
    readonly List<(XElement Element, SceneObject Object)> made = [];       // parents before children

    public IReadOnlyList<LayoutMistake> Mistakes => mistakes;

    /// <summary>Reads a layout from a bundle and logs its mistakes.</summary>
    public static SceneObject ReadTemplate(AssetFile file)
    {
        var reader = Of(file);
        var template = reader.ReadObject(Parse(file), file.ObjectName);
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
        if (root.Name.LocalName != asset.GetType().Name) Mistake(root, $"{root.Name.LocalName} is no {asset.GetType().Name}");
        else Fill(asset, root, from: null);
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
        for (var i = made.Count - 1; i >= 0; i--) FillComponents(made[i].Element, made[i].Object);       // a setter may look at what is below
        BindNames();
        return template;
    }

    /// <summary>Makes the objects with all their components; their values follow when everything is there to refer to.</summary>
    SceneObject Make(XElement element, SceneObject? parent)
    {
        var target = Start(element, parent);
        made.Add((element, target));
        target.Name = (string?)element.Attribute("Name") ?? element.Name.LocalName;
        Furnish(target, element);

        foreach (var child in element.Elements())
            if (Split(NameOf(child)) is null) Make(child, target);
        return target;
    }

    /// <summary>Gives an object its place and its components.</summary>
    void Furnish(SceneObject target, XElement element)
    {
        foreach (var attribute in element.Attributes()) Place(target, attribute);
        if (element.Name.LocalName is not PlainObject and var main) Add(target, main, element);
        foreach (var name in Words((string?)element.Attribute("With"))) Add(target, name, element);
        foreach (var part in element.Attributes().Concat<XObject>(element.Elements()))
            if (Split(NameOf(part)) is var (owner, _) && ComponentOf(target, owner) is null) Add(target, owner, part);
    }

    /// <summary>An empty object on its parent's layer, or the copy of a template that the element builds on.</summary>
    SceneObject Start(XElement element, SceneObject? parent)
    {
        var target = element.Attribute("Copy") is { } copied && FindTemplate(copied.Value, copied) is { } template
            ? template.CopyTemplate()
            : SceneObject.NewTemplate("");
        if (parent is null) return target;
        if (element.Attribute("Copy") is null) target.Layer = parent.Layer;
        target.SetParent(parent, keepWorldPlacement: false);
        return target;
    }

    /// <summary>What belongs to the object itself and to none of its components.</summary>
    void Place(SceneObject target, XAttribute attribute)
    {
        var text = attribute.Value;
        switch (attribute.Name.LocalName)
        {
            case "At": target.LocalPosition = Read(attribute, Vector3.Zero); break;
            case "Turn": target.LocalAngles = Read(attribute, Vector3.Zero); break;
            case "Scale" when float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var all): target.LocalScale = new(all); break;
            case "Scale": target.LocalScale = Read(attribute, Vector3.One); break;
            case "Layer": target.SetLayer(LayerOf(text) ?? Read(attribute, 0)); break;
            case "Active": target.IsActive = Read(attribute, true); break;
        }
    }

    static int? LayerOf(string name)
    {
        for (var layer = 0; layer < 32; layer++)
            if (name != "" && SceneLayer.Name(layer) == name) return layer;
        return null;
    }

    static bool IsOfObject(string attribute) =>
        attribute is "Name" or "At" or "Turn" or "Scale" or "Layer" or "Active" or "With" or "Copy";

    T Read<T>(XAttribute attribute, T fallback) => (T)(ReadValue(typeof(T), attribute.Value, from: null, attribute) ?? fallback!);

    void Add(SceneObject target, string name, XObject place)
    {
        if (classes.Find(name, typeof(Component)) is { } type) target.Add(type);
        else Mistake(place, $"there is no component or template {name}{Closest(name, classes.Names)}");
    }

    /// <summary>The component of a class, or of one derived from it, by the class's name.</summary>
    static Component? ComponentOf(SceneObject target, string name)
    {
        foreach (var component in target.Components)
            for (var type = component.GetType(); type != typeof(object); type = type!.BaseType)
                if (type!.Name == name) return component;
        return null;
    }

    static string NameOf(XObject part) => part is XAttribute attribute ? attribute.Name.LocalName : ((XElement)part).Name.LocalName;

    /// <summary>"BoxCollider.Size" names a component and its field.</summary>
    static (string Owner, string Member)? Split(string name) =>
        name.IndexOf('.') is > 0 and var dot ? (name[..dot], name[(dot + 1)..]) : null;

    static string[] Words(string? text) => text?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    void Mistake(XObject place, string text)
    {
        var (origin, line) = OriginOf(place);
        mistakes.Add(new(origin, line, text));
    }

    LayoutOrigin OriginOf(XObject place) =>
        place.Annotation<LayoutOrigin>() ?? place.Parent?.Annotation<LayoutOrigin>() ?? new(file, ((IXmlLineInfo)place).LineNumber);

    /// <summary>Helps with a misspelt name.</summary>
    static string Closest(string name, IEnumerable<string> known) =>
        known.Select(other => (Name: other, Distance: Distance(name, other))).Where(static other => other.Distance <= 2)
            .OrderBy(static other => other.Distance).Select(static other => $"; did you mean {other.Name}?").FirstOrDefault("");

    /// <summary>How many letters must be changed, added or left out to turn one name into the other.</summary>
    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0]++;
            for (var j = 1; j <= b.Length; j++)
            {
                var replaced = diagonal + (char.ToUpperInvariant(a[i - 1]) == char.ToUpperInvariant(b[j - 1]) ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(replaced, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
