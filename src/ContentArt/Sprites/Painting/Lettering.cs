using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>Outlines of words, for texts that are part of a picture.</summary>
static class Lettering
{
    static readonly Lock fonts = new();

    /// <summary>A line of text that fills an area as far as its shape allows, in its middle.</summary>
    public static SKPath Fit(string text, SKRect area, FontStyle style = FontStyle.Title)
    {
        var line = Line(text, 100, style);
        var bounds = line.TightBounds;
        var scale = Math.Min(area.Width / bounds.Width, area.Height / bounds.Height);
        return line.Moved(-bounds.MidX, -bounds.MidY).Scaled(scale, scale).Moved(area.MidX, area.MidY);
    }

    static SKPath Line(string text, float size, FontStyle style) => Shapes.Build(path =>
    {
        var x = 0f;
        foreach (var letter in text.EnumerateRunes())
        {
            var glyph = Find(letter.Value, style);
            using var font = new SKFont(glyph.Face.Typeface, size);
            if (font.GetGlyphPath(glyph.Index) is { } outline) path.AddPath(outline, x, 0);
            x += font.GetGlyphWidths([glyph.Index])[0];
        }
    });

    /// <summary>The glyph of a letter. The game's fonts are made for a single thread, but many draw at once here: they take turns.</summary>
    static Glyph Find(int letter, FontStyle style)
    {
        lock (fonts) return FontFamily.Of(style).Get(letter);
    }
}
