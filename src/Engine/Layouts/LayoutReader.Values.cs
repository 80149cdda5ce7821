/*
 * Turns the text of a layout into field values. FillComponents shares out an object's attributes
 * and dotted children among its components, which Furnish must have added before; assets enter at
 * Fill instead. Set handles an attribute and FillOn an element, and FillOn, Item and Fill call
 * each other for nested data. ReadValue converts text by the type of the field. Set and FillOn
 * record in set what they touch, which BindNames later relies on.
 */
using System.Collections;
using System.Globalization;
using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>From attributes and dotted elements to the fields of components and plain data objects.</summary>
sealed partial class LayoutReader
{
    /// <summary>Fields that the layout sets itself, and where: the names of objects no longer count for them.</summary>
    readonly Dictionary<(object Owner, string Member), XObject> set = [];

    void FillComponents(XElement element, SceneObject target)
    {
        // Undotted attributes belong to the main component, found by the element's name; a plain
        // object has none.
        var main = element.Name.LocalName == PlainObject ? null : ComponentOf(target, element.Name.LocalName);
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            // Start, Make and Furnish have used these already; as fields of a component they would
            // be noted as mistakes.
            if (IsOfObject(name)) continue;
            if (Split(name) is var (owner, member)) SetOn(ComponentOf(target, owner), member, attribute);
            else if (element.Name.LocalName != PlainObject) SetOn(main, name, attribute);
            else Mistake(attribute, $"an {PlainObject} has no component that could have {name}");
        }
        // Children without a dot are objects of their own, which Make has put into made, so they
        // get their own call.
        foreach (var child in element.Elements())
            if (Split(child.Name.LocalName) is var (owner, member))
                FillOn(ComponentOf(target, owner), member, child, target);

        // A missing component was noted where it should have been made.
        void SetOn(Component? component, string member, XAttribute attribute)
        {
            if (component is not null) Set(component, member, attribute, target);
        }
    }

    /// <summary>
    /// An owner of null is passed over in silence, an unknown field is noted by MemberOf.
    /// </summary>
    void FillOn(object? owner, string name, XElement element, SceneObject? from)
    {
        if (owner is null || MemberOf(owner, name, element) is not { } member) return;
        // Recorded before the content is read, so that even a faulty element keeps named objects
        // away from this field.
        set[(owner, name)] = element;
        if (member.IsData)
        {
            // Data that is there already is filled further, so fields the element leaves out keep
            // their values. A newly created object reaches its owner only through the Set below.
            var data = member.Get(owner) ?? Activator.CreateInstance(member.Type)!;
            Fill(data, element, from);
            member.Set(owner, data);
        }
        else if (member.Element is { } kind && LayoutMember.IsDataType(kind))
            member.Set(owner, ListOf(member, element.Elements().Select(item => Item(kind, item, from))));
        else Mistake(element, $"{name} is written as an attribute");
    }

    /// <summary>
    /// The element's name chooses the class, which has to fit the kind of the list. Null stands for
    /// an item that was noted as wrong, and ListOf decides whether it keeps a place.
    /// </summary>
    object? Item(Type kind, XElement element, SceneObject? from)
    {
        if (classes.Find(element.Name.LocalName, kind) is not { } type)
        {
            Mistake(element, $"{element.Name.LocalName} is no {kind.Name}");
            return null;
        }
        var item = Activator.CreateInstance(type)!;
        Fill(item, element, from);
        return item;
    }

    /// <summary>
    /// Sets what the attributes and children of an element say. Outside of objects no child can be one: so items stand
    /// directly in their owner, and each goes to the list of its class.
    /// </summary>
    void Fill(object owner, XElement element, SceneObject? from)
    {
        // Here names such as "Scale" or "Name" are ordinary fields, unlike in FillComponents.
        foreach (var attribute in element.Attributes()) Set(owner, attribute.Name.LocalName, attribute, from);
        foreach (var child in element.Elements())
            if (Split(child.Name.LocalName) is var (_, member)) FillOn(owner, member, child, from);
        // Items of one name are set together, because member.Set gives the field a whole new list
        // and adding them singly would leave just the last.
        foreach (var items in element.Elements().GroupBy(static child => child.Name.LocalName))
            if (Split(items.Key) is null) FillList(owner, items, from);
    }

    void FillList(object owner, IGrouping<string, XElement> items, SceneObject? from)
    {
        var lists = LayoutMember.Of(owner.GetType()).Values.Where(static member => member.Element is not null);
        // The first list whose element type suits the class gets the items, so the order of the
        // members decides when several would do.
        if (lists.FirstOrDefault(list => classes.Find(items.Key, list.Element!) is not null) is { } member)
            member.Set(owner, ListOf(member, items.Select(item => Item(member.Element!, item, from))));
        else Mistake(items.First(), $"{owner.GetType().Name} has no list of {items.Key}");
    }

    void Set(object owner, string name, XAttribute attribute, SceneObject? from)
    {
        if (MemberOf(owner, name, attribute) is not { } member) return;
        set[(owner, name)] = attribute;
        // "#600001" sets FixedText to 600001 and leaves Text alone. "#12a" or "# 5" gives 0 and is
        // read as ordinary text.
        if (owner is Label label && name == nameof(Label.Text) && FixedText(attribute.Value) is > 0 and var number)
            label.FixedText = number;
        else if (ReadValue(member.Type, attribute.Value, from, attribute) is { } value) member.Set(owner, value);
    }

    /// <summary>The number of a text that stands in the table of texts: a layout writes it as "#600001".</summary>
    static int FixedText(string text) =>
        text.StartsWith('#') && int.TryParse(text.AsSpan(1), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : 0;

    LayoutMember? MemberOf(object owner, string name, XObject place)
    {
        var members = LayoutMember.Of(owner.GetType());
        if (members.TryGetValue(name, out var member)) return member;
        Mistake(place, $"{owner.GetType().Name} has no field {name}{Spelling.Hint(name, members.Keys)}");
        return null;
    }

    /// <returns>Null when it was wrong and noted.</returns>
    object? ReadValue(Type type, string text, SceneObject? from, XObject place)
    {
        // Callbacks, references and assets are resolved by name first. Lists are split and their
        // items come back through this method, and what is left goes to LayoutValue.Read.
        if (type == typeof(CallbackList)) return ReadCallbacks(text, from!, place);
        if (LayoutMember.IsReferenceType(type)) return FindReference(type, text, from, place);
        if (type.IsSubclassOf(typeof(Asset))) return FindAsset(type, text, place);
        if (LayoutMember.ElementOf(type) is { } kind)
        {
            var items = text.Split(',', StringSplitOptions.TrimEntries);
            var isReference = LayoutMember.IsReferenceType(kind);
            // For references "A,,B" gives three places with null in the middle, without a mistake.
            // The items are read only while ListOf runs through them.
            return ListOf(type, kind, items.Select(item => isReference && item == "" ? null : ReadValue(kind, item, from, place)));
        }
        var value = LayoutValue.Read(type, text);
        if (value is null) Mistake(place, $"{NameOf(place)}: \"{text}\" is not {LayoutValue.FormOf(type)}");
        return value;
    }

    static object ListOf(LayoutMember member, IEnumerable<object?> items) => ListOf(member.Type, member.Element!, items);

    /// <summary>
    /// Builds a List of the element type by reflection, as the type is known only at run time, and
    /// copies it when the field is an array.
    /// </summary>
    static object ListOf(Type type, Type kind, IEnumerable<object?> items)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(kind))!;
        // Null cannot be added to a list of a value type, so a wrong number drops out and later
        // ones move up; in a list of references null holds its position.
        foreach (var item in items)
            if (item is not null || !kind.IsValueType) list.Add(item);
        if (!type.IsArray) return list;

        var array = Array.CreateInstance(kind, list.Count);
        list.CopyTo(array, 0);
        return array;
    }
}
