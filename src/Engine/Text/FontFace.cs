using HarfBuzzSharp;
using SkiaSharp;

namespace Vantor.Engine;

/// <summary>One face of a font file: which letters it has, how wide they are and which pairs stand closer.</summary>
sealed class FontFace
{
    readonly SKFont ruler;
    readonly Lazy<Font> pairs;
    readonly Dictionary<int, float> kerning = [];

    FontFace(SKTypeface typeface, string path, int index)
    {
        Typeface = typeface;
        ruler = new(typeface, typeface.UnitsPerEm) { LinearMetrics = true, Hinting = SKFontHinting.None };
        pairs = new(() =>
        {
            using var file = Blob.FromFile(path);
            using var face = new Face(file, index);
            return new(face);
        });
    }

    public SKTypeface Typeface { get; }

    /// <summary>Height of the capital letters as a share of the font size.</summary>
    public float CapHeight => ruler.Metrics.CapHeight / ruler.Size;

    /// <summary>Opens the face whose family name ends so, or else the file's first; null for a file that is no font.</summary>
    public static FontFace? Open(string path, string familyEnd)
    {
        for (var index = 0; SKTypeface.FromFile(path, index) is { } typeface; index++)
        {
            if (typeface.FamilyName.EndsWith(familyEnd)) return new(typeface, path, index);
            typeface.Dispose();
        }
        return SKTypeface.FromFile(path) is { } first ? new(first, path, 0) : null;
    }

    public bool Has(int letter) => ruler.ContainsGlyph(letter);

    /// <summary>The picture of a letter, or the sign for a missing one.</summary>
    public Glyph Get(int letter)
    {
        var index = ruler.GetGlyph(letter);
        Span<float> advance = [0];
        ruler.GetGlyphWidths([index], advance, []);
        return new(this, letter, index, advance[0] / ruler.Size);
    }

    /// <summary>How much closer (below 0) a letter stands to the one before it, as a share of the font size.</summary>
    public float Kerning(Glyph left, Glyph right)
    {
        var pair = left.Index << 16 | right.Index;
        if (!kerning.TryGetValue(pair, out var known)) kerning[pair] = known = Measure(left, right);
        return known;
    }

    float Measure(Glyph left, Glyph right)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddCodepoints([left.Letter, right.Letter]);
        buffer.GuessSegmentProperties();
        pairs.Value.Shape(buffer, Feature.Parse("-liga"));
        pairs.Value.GetScale(out var unitsPerEm, out _);
        return (float)buffer.GlyphPositions[0].XAdvance / unitsPerEm - left.Advance;
    }
}
