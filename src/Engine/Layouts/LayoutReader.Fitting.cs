using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>What a layout's author would see only in another language, or feel only under the finger.</summary>
sealed partial class LayoutReader
{
    /// <summary>The share of its font size below which a text that shrinks looks like a mistake.</summary>
    const float SmallestShare = 0.85f;

    /// <summary>Share of the smaller of two touch areas that may lie under the other: frames and shadows meet.</summary>
    const float LargestOverlap = 0.15f;

    /// <summary>A text in every language that is to be checked. Without it, none is.</summary>
    public Func<int, IEnumerable<(string Language, string Text)>> Translations { get; init; } = static _ => [];

    void CheckTexts()
    {
        foreach (var (element, target) in made)
        {
            if (target.Get<Label>() is not { FixedText: > 0 } label) continue;
            var faults = Translations(label.FixedText).Select(text => (text.Language, Fault: FaultOf(label, text.Text)))
                .Where(static text => text.Fault != "").ToList();
            if (faults.Count > 0)
                Mistake(set.GetValueOrDefault((label, nameof(Label.Text)), element),
                    $"the text {label.FixedText} needs more room: {string.Join(", ", faults.Select(static text => $"{text.Fault} in {text.Language}"))}");
        }
    }

    static string FaultOf(Label label, string text)
    {
        if (label.Overflow is TextOverflow.Grow or TextOverflow.Scroll) return "";
        var (content, lines) = (new MarkedText(), new TextLayout());
        content.Add(text);
        lines.Measure(content.Plain, FontFamily.Of(label.Font));
        lines.Fit(new(label.Width, label.Height, label.FontSize, label.Wraps, label.Overflow, label.LetterSpacing, label.LineSpacing));
        if (lines.Lines.Exists(static line => line.HasDots)) return "cut";
        return lines.FontSize < label.FontSize * SmallestShare ? $"{lines.FontSize:0} high" : "";
    }

    void CheckTouches()
    {
        var areas = new List<(XElement Element, SceneObject Object, Vector4 Area)>();
        foreach (var (element, target) in made)
            if (target.Get<BoxCollider>() is { } collider && IsClicked(target) && AreaOf(collider) is { } area) areas.Add((element, target, area));
        for (var i = 0; i < areas.Count; i++)
            for (var j = 0; j < i; j++)
                if (Overlap(areas[i].Area, areas[j].Area) > LargestOverlap && AreSeenTogether(areas[i].Object, areas[j].Object))
                    mistakes.Add(new(file, 1, $"the touch areas of {areas[i].Object} and {areas[j].Object} lie on each other"));
    }

    static bool IsClicked(SceneObject target)
    {
        foreach (var component in target.Components)
            if (component is Button or Toggle or Slider or TextInput) return true;
        return false;
    }

    /// <summary>Left, bottom, right and top of a touch area on the usual screen; none if it is hidden.</summary>
    static Vector4? AreaOf(BoxCollider collider)
    {
        if (PlaceOf(collider.Object) is not { } place) return null;
        var box = new Bounds(collider.Center - collider.Size / 2, collider.Center + collider.Size / 2).Transformed(place.Matrix);
        return new(box.Min.X, box.Min.Y, box.Max.X, box.Max.Y);
    }

    static Placement? PlaceOf(SceneObject target)
    {
        if (!target.IsActive) return null;
        if (target.Parent is not { } parent) return Placement.Origin;
        if (PlaceOf(parent) is not { } place) return null;
        return target.Get<Anchor>() is { Beside: null } anchor
            ? Placement.Origin.Child(new(anchor.OnUsualScreen, 0), target.LocalRotation, target.LocalScale)
            : place.Child(target.LocalPosition, target.LocalRotation, target.LocalScale);
    }

    static float Overlap(Vector4 a, Vector4 b)
    {
        var (width, height) = (Math.Min(a.Z, b.Z) - Math.Max(a.X, b.X), Math.Min(a.W, b.W) - Math.Max(a.Y, b.Y));
        return width <= 0 || height <= 0 ? 0 : width * height / Math.Min((a.Z - a.X) * (a.W - a.Y), (b.Z - b.X) * (b.W - b.Y));
    }

    /// <summary>
    /// Whether two touch areas can be on the screen at once: what stands in different groups may be seen one at a time, and lists put their rows
    /// elsewhere.
    /// </summary>
    static bool AreSeenTogether(SceneObject a, SceneObject b) =>
        a.Parent == b.Parent && a.Parent is { } group && group.Get<Grid>() is null && group.Get<WrapList>() is null;
}
