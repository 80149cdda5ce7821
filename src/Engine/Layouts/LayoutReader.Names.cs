/*
 * Gives named objects to the fields that want them. BindNames runs when the written values are in,
 * and offers an object with a Name to the objects around it, nearest first, until one takes it. A
 * single field is set at once, while numbered objects gather in numbered until the last is known.
 * Fields recorded in set are passed over, so a written value wins over a name.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>
/// A named object fills the field of its name in the nearest component above that has one. Arrays and lists are filled
/// by numbers from 0: "Slot0", "Slot1" and so on fill "Slot".
/// </summary>
sealed partial class LayoutReader
{
    const string Digits = "0123456789";

    readonly Dictionary<(object Owner, string Member), XElement> bound = [];
    readonly Dictionary<(object Owner, string Member), SortedList<int, Made>> numbered = [];

    /// <summary>Named objects that fill no field.</summary>
    readonly List<Made> unused = [];

    void BindNames()
    {
        // Make names an object after its element when no Name is written; such a name fills no
        // field.
        var named = made.Where(static part => part.Element.Attribute("Name") is not null);
        unused.AddRange(named.Where(part => !Above(part.Object).Any(around => Bind(around, part.Object, part.Element))));
        foreach (var ((owner, name), items) in numbered) BindList(owner, LayoutMember.Of(owner.GetType())[name], items);
    }

    static IEnumerable<SceneObject> Above(SceneObject target)
    {
        for (var above = target.Parent; above is not null; above = above.Parent) yield return above;
    }

    bool Bind(SceneObject around, SceneObject target, XElement element)
    {
        var isBound = false;
        // The |= does not stop at a match, so one object can fill fields of several owners here.
        foreach (var owner in around.Components.SelectMany(FieldOwners))
            isBound |= BindField(owner, target, element) || BindNumber(owner, target, element);
        return isBound;
    }

    /// <summary>
    /// True ends the search upwards, even after a duplicate or when Pick finds nothing that fits;
    /// false lets the next object above try.
    /// </summary>
    bool BindField(object owner, SceneObject target, XElement element)
    {
        if (!LayoutMember.Of(owner.GetType()).TryGetValue(target.Name, out var member)) return false;
        if (!member.IsReference || set.ContainsKey((owner, member.Name))) return false;
        if (!bound.TryAdd((owner, member.Name), element))
        {
            var line = OriginOf(bound[(owner, member.Name)]).Line;
            Mistake(element, $"{owner.GetType().Name}.{member.Name} is filled by the object in line {line} already");
        }
        else if (Pick(member.Type, target, element) is { } found) member.Set(owner, found);
        return true;
    }

    bool BindNumber(object owner, SceneObject target, XElement element)
    {
        // "Slot12" splits into "Slot" and 12; a name without digits at its end fails to parse.
        var name = target.Name.TrimEnd([.. Digits]);
        if (!int.TryParse(target.Name.AsSpan(name.Length), CultureInfo.InvariantCulture, out var number)) return false;
        if (!LayoutMember.Of(owner.GetType()).TryGetValue(name, out var member)) return false;
        if (!member.ListsReferences || set.ContainsKey((owner, name))) return false;

        if (!numbered.TryGetValue((owner, name), out var items)) numbered[(owner, name)] = items = [];
        if (!items.TryAdd(number, new(element, target))) Mistake(element, $"two objects are called {target.Name}");
        return true;
    }

    void BindList(object owner, LayoutMember member, SortedList<int, Made> items)
    {
        // Keys are distinct and not negative, so the last equals the count less one only without a
        // gap. With 0, 1 and 3 it is 3 instead of 2, and 2 is reported missing.
        if (items.Keys[^1] == items.Count - 1)
        {
            member.Set(owner, ListOf(member, items.Values.Select(item => Pick(member.Element!, item.Object, item.Element))));
            return;
        }
        var missing = Enumerable.Range(0, items.Count).First(number => !items.ContainsKey(number));
        Mistake(items.Values[0].Element, $"{owner.GetType().Name}.{member.Name} lacks an object {member.Name}{missing}");
    }
}
