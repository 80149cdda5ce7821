using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>From names to the objects, components and assets that fields refer to.</summary>
sealed partial class LayoutReader
{
    /// <summary>An object of the layout or a component on it; else a template of that name, such as an atlas.</summary>
    object? FindReference(Type type, string name, SceneObject? from, XObject place)
    {
        if (FindObject(name, from, place, out var isAmbiguous) is { } found) return Pick(type, found, place);
        if (isAmbiguous) return null;
        return FindTemplate(name, place) is { } template ? Pick(type, template, place) : null;
    }

    /// <summary>All objects by their names, made when first needed: most references are to assets, and ask in vain.</summary>
    ILookup<string, SceneObject>? names;

    /// <summary>
    /// The object nearest to where it is named: below it, else below the objects around it. "." is the object itself,
    /// "../Bar" one beside it.
    /// </summary>
    SceneObject? FindObject(string path, SceneObject? from, XObject place, out bool isAmbiguous)
    {
        isAmbiguous = false;
        if (from is null || path == ".") return from;
        if (path.StartsWith("../", StringComparison.Ordinal)) return from.Parent?.Child(path.AsSpan(3));

        names ??= AllIn(from.Root, []).ToLookup(static named => named.Name);
        var name = path.Split('/')[0];
        if (!names.Contains(name)) return null;
        var around = from;
        while (!names[name].Any(found => IsIn(around, found))) around = around.Parent!;
        var nearest = names[name].Where(found => IsIn(around, found)).ToList();
        isAmbiguous = nearest.Count > 1;
        if (isAmbiguous) Mistake(place, $"{nearest.Count} objects are called {name}");
        return isAmbiguous ? null : name == path ? nearest[0] : nearest[0].Child(path.AsSpan(name.Length + 1));
    }

    static List<SceneObject> AllIn(SceneObject branch, List<SceneObject> found)
    {
        found.Add(branch);
        foreach (var child in branch.Children) AllIn(child, found);
        return found;
    }

    static bool IsIn(SceneObject around, SceneObject found) => found == around || Above(found).Contains(around);

    /// <summary>The object itself or the component on it that a field of this type wants.</summary>
    object? Pick(Type type, SceneObject found, XObject place)
    {
        if (type.IsInstanceOfType(found)) return found;
        var component = found.Components.FirstOrDefault(type.IsInstanceOfType);
        if (component is null) Mistake(place, $"the object {found.Name} has no {type.Name}");
        return component;
    }

    const string TemplateEnding = ".prefab";

    SceneObject? FindTemplate(string name, XObject place)
    {
        var isThere = findAsset(typeof(SceneObject), name, out var template)
            || findAsset(typeof(SceneObject), name + TemplateEnding, out template);
        if (isThere) return (SceneObject?)template;
        Mistake(place, $"there is no object or template {name}");
        return null;
    }

    object? FindAsset(Type type, string name, XObject place)
    {
        if (!findAsset(type, name, out var asset)) Mistake(place, $"there is no {type.Name} {name}");
        return asset;
    }

    /// <summary>A component and the plain data objects in its fields.</summary>
    static IEnumerable<object> FieldOwners(Component component)
    {
        yield return component;
        foreach (var member in LayoutMember.Of(component.GetType()).Values)
            if (member.IsData && member.Get(component) is { } data) yield return data;
    }
}
