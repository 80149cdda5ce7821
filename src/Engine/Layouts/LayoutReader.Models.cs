using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>A model's objects get their components and values by the attributes that a layout's elements have.</summary>
sealed partial class LayoutReader
{
    /// <param name="parts">Objects of one template with the attributes that belong to them, parents before children.</param>
    public static void Complete(AssetFile file, IEnumerable<(SceneObject Object, XAttribute[] Attributes)> parts)
    {
        var reader = Of(file);
        foreach (var (target, attributes) in parts)
        {
            var element = new XElement(PlainObject, attributes.AsEnumerable());
            reader.made.Add(new(element, target));
            reader.Furnish(target, element);
        }
        foreach (var (element, target) in reader.made) reader.FillComponents(element, target);
        reader.LogMistakes();
    }
}
