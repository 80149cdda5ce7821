namespace Vantor.Engine;

/// <summary>The label of a text input: caret, selection, and a long line that moves so that the caret stays in view.</summary>
public partial class Label
{
    const float CaretWidth = 1.5f, SelectionOpacity = 0.35f;

    /// <summary>Keeps the caret off the letter before it: right beside "한" it would make that look like "핸".</summary>
    const float CaretDistance = 1;

    readonly record struct PlacedMark(Vector4 Area, float Opacity);

    readonly List<PlacedMark> placedMarks = [];
    TypingMarks? marks;
    float hiddenWidth;                                         // of a long line, to the left of what is seen

    /// <summary>What a text input shows beside the letters; null while nobody types here.</summary>
    internal TypingMarks? Marks
    {
        get => marks;
        set
        {
            if (marks == value) return;
            marks = value;
            Redraw();
        }
    }

    /// <summary>The gap between letters that is nearest to a point.</summary>
    /// <param name="point">In widget units from the object's position.</param>
    internal int GapAt(Vector2 point)
    {
        var lines = Lines;
        var pen = PenAt(0).X;
        for (var i = 0; i < lines.Letters.Count; i++)
        {
            if (point.X < pen + WidthOf(i) / 2) return lines.Letters[i].Index;
            pen += WidthOf(i);
        }
        return content.Plain.Length;
    }

    /// <summary>The foot of a gap between letters, in widget units from the object's position.</summary>
    internal Vector2 FootOf(int gap)
    {
        var size = Lines.FontSize;                             // lays out the line, if it is new
        var pen = PenAt(0);
        return new(pen.X + DistanceOf(gap), pen.Y - 0.25f * size);
    }

    float WidthOf(int letter) => layout.Letters[letter].Advance * layout.FontSize + letterSpacing;

    /// <summary>How far a gap is from the line's beginning.</summary>
    float DistanceOf(int gap)
    {
        var distance = 0f;
        for (var i = 0; i < layout.Letters.Count && layout.Letters[i].Index < gap; i++) distance += WidthOf(i);
        return distance;
    }

    void KeepCaretInView()
    {
        var caret = marks is { } typing ? DistanceOf(typing.Caret) : 0;
        var end = DistanceOf(int.MaxValue);
        const float room = CaretDistance + CaretWidth;
        hiddenWidth = Math.Max(hiddenWidth, caret + room - Width);
        hiddenWidth = Math.Max(Math.Min(hiddenWidth, Math.Min(caret, end + room - Width)), 0);
    }

    void PlaceMarks()
    {
        placedMarks.Clear();
        if (marks is not { } typing) return;
        PlaceMark(typing.Selected, foot: -0.25f, top: 0.97f, SelectionOpacity);
        PlaceMark(typing.Composed, foot: -0.25f, top: -0.2f, 1);
        if (typing.IsCaretLit) PlaceMark((typing.Caret, typing.Caret), foot: -0.2f, top: 0.92f, 1, CaretDistance, CaretWidth);
    }

    /// <param name="foot">Its lower end above the line that letters stand on, as a share of the font size.</param>
    /// <param name="distance">How far to the right of the first gap it begins.</param>
    /// <param name="width">What is added to the width of the letters between the gaps.</param>
    void PlaceMark((int From, int To) gaps, float foot, float top, float opacity, float distance = 0, float width = 0)
    {
        var (pen, scale) = (PenAt(0), Glyphs.Scale);
        width += DistanceOf(gaps.To) - DistanceOf(gaps.From);
        if (width <= 0) return;

        var left = MathF.Round((pen.X + DistanceOf(gaps.From) + distance) * scale);
        var bottom = MathF.Round((pen.Y + foot * layout.FontSize) * scale);
        var area = new Vector4(left, bottom, left + MathF.Ceiling(width * scale), bottom + MathF.Ceiling((top - foot) * layout.FontSize * scale));
        placedMarks.Add(new(area / scale, opacity));
    }

    void FillMarks(WidgetGeometry geometry, Color color)
    {
        var solid = new Vector4(Glyphs.Solid, Glyphs.Solid.X, Glyphs.Solid.Y);
        foreach (var mark in placedMarks) geometry.AddRectangle(mark.Area, solid, color.WithAlpha(color.A * mark.Opacity));
    }

    /// <summary>Cuts off what of a long line is beyond the sides of the label.</summary>
    /// <returns>Whether anything is left.</returns>
    bool Clip(ref Vector4 area, ref Vector4 texture)
    {
        var (left, right) = (Area.X, Area.Z);
        if (area.X >= left && area.Z <= right) return true;
        if (area.Z <= left || area.X >= right) return false;

        var scale = (texture.Z - texture.X) / (area.Z - area.X);
        if (area.X < left) (texture.X, area.X) = (texture.X + (left - area.X) * scale, left);
        if (area.Z > right) (texture.Z, area.Z) = (texture.Z - (area.Z - right) * scale, right);
        return true;
    }
}
