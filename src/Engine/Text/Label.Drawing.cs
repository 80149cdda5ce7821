using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>From the lines to rectangles of the letters' texture. A change of colour only colours them anew.</summary>
public partial class Label
{
    /// <param name="Area">Left, bottom, right, top in widget units.</param>
    /// <param name="Foot">The height at which the line's gradient begins.</param>
    /// <param name="Color">The change of colour that it follows; -1 for the label's own.</param>
    readonly record struct PlacedLetter(Vector4 Area, Vector4 Texture, float Foot, int Color);

    readonly List<PlacedLetter> behind = [], letters = [];
    Texture? drawnTexture;
    Vector4 placedIn;
    bool isPlaced;

    public override Texture? Texture
    {
        get
        {
            PlaceIfDue();
            return drawnTexture;
        }
    }

    /// <summary>Called when the letters' texture began anew.</summary>
    internal void Redraw()
    {
        isPlaced = false;
        Invalidate();
    }

    void PlaceIfDue()
    {
        var lines = Lines;
        if (isPlaced && placedIn == Area) return;
        placedIn = Area;
        do
        {
            drawnTexture = Glyphs.Texture;
            Place(lines);
        }
        while (drawnTexture != Glyphs.Texture);                // it was full and began anew with these letters
        isPlaced = true;
    }

    void Place(TextLayout lines)
    {
        behind.Clear();
        letters.Clear();
        if (IsLongLine) KeepCaretInView();
        PlaceMarks();
        var color = -1;
        for (var i = FirstLine; i < EndLine; i++)
        {
            var line = lines.Lines[i];
            var pen = PenAt(i);
            for (var j = line.Start; j < line.End; j++)
            {
                var letter = lines.Letters[j];
                while (color + 1 < content.Colors.Count && content.Colors[color + 1].Start <= letter.Index) color++;
                Place(letter.Glyph!, pen, color);
                pen.X += letter.Advance * lines.FontSize + letterSpacing;
            }
            for (var j = 0; line.HasDots && j < TextLayout.Dots; j++)
            {
                Place(lines.Dot, pen, color);
                pen.X += lines.Dot.Advance * lines.FontSize + letterSpacing;
            }
        }
    }

    void Place(Glyph glyph, Vector2 pen, int color)
    {
        Place(letters, glyph, pen, color, TextEffect.None, 0);
        if (effect == TextEffect.Outline) Place(behind, glyph, pen, color, effect, effectSize);
        if (effect == TextEffect.Shadow)
            Place(behind, glyph, pen + new Vector2(effectSize, -effectSize), color, effect, effectSize * ShadowSoftness);
    }

    const float ShadowSoftness = 0.6f;

    /// <summary>Puts a letter on whole pixels, but for the part of one that it was painted for.</summary>
    void Place(List<PlacedLetter> placed, Glyph glyph, Vector2 pen, int color, TextEffect look, float reach)
    {
        var scale = Glyphs.Scale;
        var pixels = layout.FontSize * scale;
        var shifts = GlyphAtlas.Shifts(glyph, pixels);
        var steps = (int)MathF.Round(pen.X * scale * shifts);
        var x = (int)MathF.Floor((float)steps / shifts);
        var y = (int)MathF.Round(pen.Y * scale);

        var picture = Glyphs.Get(new(glyph, pixels, (float)steps / shifts - x, look, reach * scale));
        var area = picture.Area;
        if (area.IsEmpty) return;
        var place = new Vector4(x + area.Left, y - area.Bottom, x + area.Right, y - area.Top) / scale;
        var texture = picture.Texture;
        if (IsLongLine && !Clip(ref place, ref texture)) return;
        placed.Add(new(place, texture, pen.Y - TailShare * layout.FontSize, color));
    }

    /// <summary>How far letters such as "g" reach below the line, as a share of the font size.</summary>
    const float TailShare = 0.12f;

    protected internal override void Fill(WidgetGeometry geometry, Color color)
    {
        PlaceIfDue();
        FillMarks(geometry, color);
        foreach (ref readonly var letter in CollectionsMarshal.AsSpan(behind))
        {
            var shade = effectColor.WithAlpha(effectColor.A * ColorOf(letter, color).A);
            geometry.AddRectangle(letter.Area, letter.Texture, shade);
        }
        var hasGradient = topColor != Color.White || bottomColor != Color.White;
        foreach (ref readonly var letter in CollectionsMarshal.AsSpan(letters))
        {
            if (hasGradient) AddGradient(geometry, letter, ColorOf(letter, color));
            else geometry.AddRectangle(letter.Area, letter.Texture, ColorOf(letter, color));
        }
    }

    /// <summary>The colour of a letter. A code's colour replaces the label's, but a faded label fades whole.</summary>
    Color ColorOf(in PlacedLetter letter, Color color)
    {
        var own = letter.Color >= 0 && content.Colors[letter.Color].Color is { } code ? code.WithAlpha(code.A * color.A) : color;
        return isOnDark ? own.Brightened(ReadableOnDark) : own;
    }

    const float ReadableOnDark = 0.6f;

    void AddGradient(WidgetGeometry geometry, in PlacedLetter letter, Color color)
    {
        var (area, texture) = (letter.Area, letter.Texture);
        var bottom = color * Color.Lerp(bottomColor, topColor, (area.Y - letter.Foot) / layout.FontSize);
        var top = color * Color.Lerp(bottomColor, topColor, (area.W - letter.Foot) / layout.FontSize);
        geometry.Add(new(area.X, area.Y), new(texture.X, texture.Y), bottom);
        geometry.Add(new(area.X, area.W), new(texture.X, texture.W), top);
        geometry.Add(new(area.Z, area.W), new(texture.Z, texture.W), top);
        geometry.Add(new(area.Z, area.Y), new(texture.Z, texture.Y), bottom);
    }
}
