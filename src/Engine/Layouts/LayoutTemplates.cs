using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>
/// Pieces of layouts with parameters. An element that is named like a template is replaced by what stands in that one;
/// what comes out in the end consists of classes only. Several threads may expand layouts at once.
/// </summary>
/// <remarks>
/// A template is a file <c>&lt;Template Title="" Width="400"&gt;…&lt;/Template&gt;</c>: its attributes are the
/// parameters with their defaults, and the one element in it takes the place of the element that uses it.
/// </remarks>
sealed partial class LayoutTemplates
{
    const string Template = "Template";

    /// <summary>The element that marks where children go that the user of a template writes.</summary>
    const string Slot = "Slot";

    /// <summary>The attribute that names an element of a template for its users: "Title.FontSize" then sets the font size of "Title".</summary>
    const string Handle = "As";

    const int DeepestUse = 20;

    readonly Dictionary<string, XElement> templates = [];
    readonly ConcurrentDictionary<LayoutMistake, bool> mistakes = [];             // one in a template shows wherever it is used

    public IEnumerable<LayoutMistake> Mistakes => mistakes.Keys;

    public IEnumerable<string> Names => templates.Keys;

    public void Add(string name, string file, string text)
    {
        if (Parse(file, text) is not { } root) return;
        if (root.Name.LocalName == Template && root.Elements().Count() == 1) templates[name] = root;
        else Mistake(root, $"a template is an element {Template} with one element in it");
    }

    /// <summary>Reads a layout and puts the templates' content into it.</summary>
    /// <returns>Null when the file cannot be read.</returns>
    public XElement? Expand(string file, string text)
    {
        if (Parse(file, text) is not { } root) return null;
        return Fill(root, new Use([], [])).FirstOrDefault() is { } layout ? Expand(layout, 0) : null;
    }

    /// <summary>Whether a text is that of a template: one that a single layout uses lies beside that layout.</summary>
    public static bool IsTemplate(string text)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(text));
            return reader.MoveToContent() == XmlNodeType.Element && reader.LocalName == Template;
        }
        catch (XmlException) { return false; }                       // whoever reads it as a layout says what is wrong
    }

    XElement? Parse(string file, string text)
    {
        try
        {
            var root = XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
            foreach (var element in root.DescendantsAndSelf())
            {
                element.AddAnnotation(new LayoutOrigin(file, ((IXmlLineInfo)element).LineNumber));
                foreach (var attribute in element.Attributes())
                    attribute.AddAnnotation(new LayoutOrigin(file, ((IXmlLineInfo)attribute).LineNumber));
                if (element.Nodes().OfType<XText>().FirstOrDefault() is { } stray)
                    Mistake(element, $"\"{stray.Value.Trim()}\" is no element");
            }
            return root;
        }
        catch (XmlException e)
        {
            mistakes.TryAdd(new(file, e.LineNumber, e.Message), true);
            return null;
        }
    }

    /// <summary>Replaces the element, and those in it, as long as they name templates.</summary>
    XElement Expand(XElement element, int depth)
    {
        for (; templates.TryGetValue(element.Name.LocalName, out var template); depth++)
        {
            if (depth == DeepestUse)
            {
                Mistake(element, $"the template {element.Name} uses itself");
                return new(LayoutReader.PlainObject);
            }
            element = Replace(element, template);
        }
        var children = element.Elements().Select(child => Expand(child, depth)).ToList();
        element.RemoveNodes();
        element.Add(children);
        return element;
    }

    XElement Replace(XElement user, XElement template)
    {
        var name = user.Name.LocalName;
        var parameters = template.Attributes().ToDictionary(static parameter => parameter.Name.LocalName);
        var passedOn = new List<XAttribute>();
        foreach (var attribute in user.Attributes())
            if (parameters.ContainsKey(attribute.Name.LocalName)) parameters[attribute.Name.LocalName] = attribute;
            else passedOn.Add(attribute);

        var content = TakeContent(user);
        var data = user.Elements().ToList();
        user.RemoveNodes();
        if (Fill(template.Elements().Single(), new Use(parameters, content)).FirstOrDefault() is not { } root)
        {
            Mistake(user, $"the template {name} is empty here");
            return new(LayoutReader.PlainObject);
        }
        foreach (var (slot, lost) in content)
            if (lost.Count > 0) Mistake(lost[0], $"the template {name} has no {Slot} {slot}".TrimEnd());

        foreach (var attribute in passedOn) PassOn(attribute, root);
        root.Add(data);
        foreach (var element in root.DescendantsAndSelf()) element.Attribute(Handle)?.Remove();
        return root;
    }

    /// <summary>
    /// Takes the children for a template's slots out of the element: those of "Window.Foot" for the slot "Foot", plain
    /// ones for the slot without a name. What remains describes components.
    /// </summary>
    static Dictionary<string, List<XElement>> TakeContent(XElement user)
    {
        var own = user.Name.LocalName + ".";
        var content = new Dictionary<string, List<XElement>> { [""] = Take(user, static name => !name.Contains('.')) };
        foreach (var part in Take(user, name => name.StartsWith(own, StringComparison.Ordinal)))
            content[part.Name.LocalName[own.Length..]] = Take(part, static _ => true);
        return content;

        // An element that stands nowhere keeps its origin when it is added somewhere.
        static List<XElement> Take(XElement parent, Func<string, bool> isWanted)
        {
            var taken = parent.Elements().Where(child => isWanted(child.Name.LocalName)).ToList();
            foreach (var element in taken) element.Remove();
            return taken;
        }
    }

    /// <summary>Gives an attribute to the element whose handle stands before its dot, else to the root.</summary>
    static void PassOn(XAttribute attribute, XElement root)
    {
        var name = attribute.Name.LocalName;
        var dot = name.IndexOf('.');
        var handle = dot < 0 ? null : name[..dot];
        var target = root.DescendantsAndSelf()
            .FirstOrDefault(element => handle is not null && (string?)element.Attribute(Handle) == handle);
        if (target is null) target = root;
        else name = name[(dot + 1)..];

        var own = target.Attribute(name);
        var value = name == "With" && own is not null ? $"{own.Value} {attribute.Value}" : attribute.Value;
        own?.Remove();
        target.Add(Written(name, value, attribute));
    }

    static XAttribute Written(string name, string value, XObject place)
    {
        var attribute = new XAttribute(name, value);
        if (place.Annotation<LayoutOrigin>() is { } origin) attribute.AddAnnotation(origin);
        return attribute;
    }

    void Mistake(XObject place, string text)
    {
        var (file, line) = place.Annotation<LayoutOrigin>()!;
        mistakes.TryAdd(new(file, line, text), true);
    }
}
