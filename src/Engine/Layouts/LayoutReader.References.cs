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

    /// <summary>The object nearest to where it is named: below it, else below the objects around it. "." is itself.</summary>
    SceneObject? FindObject(string path, SceneObject? from, XObject place, out bool isAmbiguous)
    {
        isAmbiguous = false;
        if (path == ".") return from;
        var name = path.Split('/')[0];
        for (var around = from; around is not null; around = around.Parent)
        {
            var found = new List<SceneObject>();
            Collect(around, name, found);
            if (found.Count == 0) continue;
            if (found.Count == 1) return name == path ? found[0] : found[0].Child(path.AsSpan(name.Length + 1));
            Mistake(place, $"{found.Count} objects are called {name}");
            isAmbiguous = true;
            return null;
        }
        return null;
    }

    static void Collect(SceneObject around, string name, List<SceneObject> found)
    {
        if (around.Name == name) found.Add(around);
        foreach (var child in around.Children) Collect(child, name, found);
    }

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
        if (findAsset(typeof(SceneObject), name, out var template) || findAsset(typeof(SceneObject), name + TemplateEnding, out template))
            return (SceneObject?)template;
        Mistake(place, $"there is no object or template {name}");
        return null;
    }

    object? FindAsset(Type type, string name, XObject place)
    {
        if (!findAsset(type, name, out var asset)) Mistake(place, $"there is no {type.Name} {name}");
        return asset;
    }

    /// <summary>
    /// An object fills the field of its name in the nearest component above it, and an array or list by its numbers
    /// from 0: "Slot0", "Slot1" and so on fill "Slot".
    /// </summary>
    void BindNames()
    {
        var bound = new Dictionary<(object Owner, string Member), XElement>();
        var lists = new Dictionary<(object Owner, string Member), SortedList<int, (SceneObject Object, XElement Element)>>();
        foreach (var (element, target) in made)
        {
            if (element.Attribute("Name") is null) continue;
            var around = target.Parent;
            while (around is not null && !Bind(around, target, element)) around = around.Parent;
        }
        foreach (var ((owner, name), items) in lists) BindList(owner, LayoutMember.Of(owner.GetType())[name], items);

        bool Bind(SceneObject around, SceneObject target, XElement element)
        {
            var isBound = false;
            foreach (var owner in around.Components.SelectMany(FieldOwners)) isBound |= BindTo(owner, target, element);
            return isBound;
        }

        bool BindTo(object owner, SceneObject target, XElement element)
        {
            var members = LayoutMember.Of(owner.GetType());
            if (members.TryGetValue(target.Name, out var member) && LayoutMember.IsReference(member.Type))
            {
                if (set.ContainsKey((owner, member.Name))) return false;
                if (!bound.TryAdd((owner, member.Name), element))
                    Mistake(element, $"{owner.GetType().Name}.{member.Name} is filled by the object in line {OriginOf(bound[(owner, member.Name)]).Line} already");
                else if (Pick(member.Type, target, element) is { } found) member.Set(owner, found);
                return true;
            }

            var name = target.Name.TrimEnd(digits);
            if (name.Length == target.Name.Length || !members.TryGetValue(name, out member) || member.Element is not { } kind) return false;
            if (!LayoutMember.IsReference(kind) || set.ContainsKey((owner, name))) return false;
            if (!lists.TryGetValue((owner, name), out var items)) lists[(owner, name)] = items = [];
            if (!items.TryAdd(int.Parse(target.Name.AsSpan(name.Length), System.Globalization.CultureInfo.InvariantCulture), (target, element)))
                Mistake(element, $"two objects are called {target.Name}");
            return true;
        }
    }

    static readonly char[] digits = [.. "0123456789"];

    void BindList(object owner, LayoutMember member, SortedList<int, (SceneObject Object, XElement Element)> items)
    {
        if (items.Keys[^1] != items.Count - 1)
        {
            var missing = Enumerable.Range(0, items.Count).First(number => !items.ContainsKey(number));
            Mistake(items.Values[0].Element, $"{owner.GetType().Name}.{member.Name} lacks an object {member.Name}{missing}");
            return;
        }
        member.Set(owner, ListOf(member, items.Values.Select(item => Pick(member.Element!, item.Object, item.Element))));
    }

    /// <summary>A component and the plain data objects in its fields.</summary>
    static IEnumerable<object> FieldOwners(Component component)
    {
        yield return component;
        foreach (var member in LayoutMember.Of(component.GetType()).Values)
            if (member.Type != typeof(CallbackList) && LayoutMember.IsData(member.Type) && member.Get(component) is { } data) yield return data;
    }

    /// <summary>Whether everything is there that a component cannot do without, and every sprite on its atlas.</summary>
    void CheckComponents()
    {
        foreach (var (element, target) in made)
            foreach (var owner in target.Components.SelectMany(FieldOwners))
                foreach (var member in LayoutMember.Of(owner.GetType()).Values)
                {
                    if (member.IsRequired && member.Get(owner) is null)
                        Mistake(element, $"{owner.GetType().Name}.{member.Name} must be filled");
                    if (member.Atlas is not null) CheckSprite(owner, member, element);
                }
    }

    void CheckSprite(object owner, LayoutMember member, XElement element)
    {
        if (member.Get(owner) is not string { Length: > 0 } name) return;
        var atlas = LayoutMember.Of(owner.GetType())[member.Atlas!].Get(owner) switch
        {
            Atlas own => own,
            Sprite sprite => sprite.Atlas,
            _ => (owner as Component)?.Object.Get<Sprite>()?.Atlas,
        };
        if (atlas is not null && !atlas.Has(name))
            Mistake(set.GetValueOrDefault((owner, member.Name), element), $"the atlas {atlas.Object.Name} has no sprite {name}{Closest(name, atlas.Sprites.Select(static sprite => sprite.Name))}");
    }
}
