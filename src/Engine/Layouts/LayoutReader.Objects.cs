using System.Globalization;
using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>From elements to objects with their place and their components.</summary>
sealed partial class LayoutReader
{
    /// <summary>The element of an object without a main component.</summary>
    public const string PlainObject = "Object";

    /// <summary>Makes an object and all below it. Values follow when everything is there to refer to.</summary>
    SceneObject Make(XElement element, SceneObject? parent)
    {
        var target = Start(element, parent);
        made.Add(new(element, target));
        target.Name = (string?)element.Attribute("Name") ?? element.Name.LocalName;
        Furnish(target, element);

        foreach (var child in element.Elements())
            if (Split(NameOf(child)) is null) Make(child, target);
        return target;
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

    /// <summary>Gives an object its place and its components.</summary>
    void Furnish(SceneObject target, XElement element)
    {
        foreach (var attribute in element.Attributes()) Place(target, attribute);
        if (element.Name.LocalName is not PlainObject and var main) Add(target, main, element);
        foreach (var name in Words((string?)element.Attribute("With"))) Add(target, name, element);
        foreach (var part in element.Attributes().Concat<XObject>(element.Elements()))
            if (Split(NameOf(part)) is var (owner, _) && ComponentOf(target, owner) is null) Add(target, owner, part);
    }

    /// <summary>Sets a value that belongs to the object itself and to none of its components.</summary>
    void Place(SceneObject target, XAttribute attribute)
    {
        switch (attribute.Name.LocalName)
        {
            case "At": target.LocalPosition = Read(attribute, Vector3.Zero); break;
            case "Turn": target.LocalAngles = Read(attribute, Vector3.Zero); break;
            case "Scale": target.LocalScale = OneScale(attribute.Value) ?? Read(attribute, Vector3.One); break;
            case "Layer": target.SetLayer(LayerOf(attribute.Value) ?? Read(attribute, 0)); break;
            case "Active": target.IsActive = Read(attribute, true); break;
            case "Static": target.IsStatic = Read(attribute, true); break;
        }
    }

    static bool IsOfObject(string attribute) =>
        attribute is "Name" or "At" or "Turn" or "Scale" or "Layer" or "Active" or "Static" or "With" or "Copy";

    /// <summary>Reads a scale; a single number is for all axes.</summary>
    static Vector3? OneScale(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var scale) ? new(scale) : null;

    static int? LayerOf(string name)
    {
        for (var layer = 0; layer < 32; layer++)
            if (name != "" && SceneLayer.Name(layer) == name) return layer;
        return null;
    }

    T Read<T>(XAttribute attribute, T fallback) =>
        (T)(ReadValue(typeof(T), attribute.Value, from: null, attribute) ?? fallback!);

    void Add(SceneObject target, string name, XObject place)
    {
        if (classes.Find(name, typeof(Component)) is { } type) target.Add(type);
        else Mistake(place, $"there is no component or template {name}{Spelling.Hint(name, classes.Names)}");
    }

    /// <summary>The component of a class, or of one derived from it, by the class's name.</summary>
    static Component? ComponentOf(SceneObject target, string name)
    {
        foreach (var component in target.Components)
            for (var type = component.GetType(); type != typeof(object); type = type!.BaseType)
                if (type!.Name == name) return component;
        return null;
    }

    static string NameOf(XObject part) => (part as XAttribute)?.Name.LocalName ?? ((XElement)part).Name.LocalName;

    /// <summary>Splits the name of a component's field in two: "BoxCollider.Size".</summary>
    static (string Owner, string Member)? Split(string name) =>
        name.IndexOf('.') is > 0 and var dot ? (name[..dot], name[(dot + 1)..]) : null;

    static string[] Words(string? text) => text?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
}
