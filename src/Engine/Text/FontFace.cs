using System.Collections.Concurrent;
using HarfBuzzSharp;
using SkiaSharp;

namespace Vantor.Engine;

/// <summary>
/// One face of a font: which letters it has, how wide they are and which pairs stand closer. Faces are scaled to the
/// same height of capitals, so that letters of several can stand in one word.
/// </summary>
sealed class FontFace
{
    /// <summary>Height of the capital letters as a share of the font size.</summary>
    public const float CapHeight = 0.733f;

    readonly SKFont ruler;
    readonly Lazy<Font> pairs;
    readonly ConcurrentDictionary<int, float> kerning = [];

    /// <param name="open">Opens the same font for measuring pairs; most faces never need it.</param>
    FontFace(SKTypeface typeface, int index, Func<Blob> open)
    {
        Typeface = typeface;
        ruler = new(typeface, typeface.UnitsPerEm) { LinearMetrics = true, Hinting = SKFontHinting.None };
        Scale = ruler.Metrics.CapHeight > 0 ? CapHeight * ruler.Size / ruler.Metrics.CapHeight : 1;
        pairs = new(() =>
        {
            using var file = open();
            using var face = new Face(file, index);
            return new(face);
        });
    }

    public SKTypeface Typeface { get; }

    /// <summary>What the font size is multiplied with.</summary>
    public float Scale { get; }

    /// <summary>Opens the face whose family name ends so, or else the file's first; null for a file that is no font.</summary>
    public static FontFace? Open(string path, string familyEnd)
    {
        for (var index = 0; SKTypeface.FromFile(path, index) is { } typeface; index++)
        {
            if (typeface.FamilyName.EndsWith(familyEnd)) return new(typeface, index, () => Blob.FromFile(path));
            typeface.Dispose();
        }
        return SKTypeface.FromFile(path) is { } first ? new(first, 0, () => Blob.FromFile(path)) : null;
    }

    /// <summary>Opens a font that is part of the program.</summary>
    public static FontFace OpenOwn(string name)
    {
        Stream Open() => typeof(FontFace).Assembly.GetManifestResourceStream(name)!;
        return new(SKTypeface.FromStream(Open()), 0, () => CopyOf(Open()));
    }

    /// <summary>Copies a font into the library's own memory: its way to read a stream keeps a pointer into memory that may move.</summary>
    static unsafe Blob CopyOf(Stream stream)
    {
        var content = new byte[stream.Length];
        stream.ReadExactly(content);
        fixed (byte* start = content) return new((nint)start, content.Length, MemoryMode.Duplicate);
    }

    public bool Has(int letter) => ruler.ContainsGlyph(letter);

    /// <summary>The picture of a letter, or the sign for a missing one.</summary>
    public Glyph Get(int letter)
    {
        var index = ruler.GetGlyph(letter);
        Span<float> advance = [0];
        ruler.GetGlyphWidths([index], advance, []);
        return new(this, letter, index, advance[0] / ruler.Size * Scale);
    }

    /// <summary>How much closer (below 0) a letter stands to the one before it, as a share of the font size.</summary>
    public float Kerning(Glyph left, Glyph right)
    {
        var pair = left.Index << 16 | right.Index;
        if (kerning.TryGetValue(pair, out var known)) return known;
        lock (kerning) return kerning[pair] = Measure(left, right);
    }

    float Measure(Glyph left, Glyph right)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddCodepoints([left.Letter, right.Letter]);
        buffer.GuessSegmentProperties();
        pairs.Value.Shape(buffer, Feature.Parse("-liga"));
        pairs.Value.GetScale(out var unitsPerEm, out _);
        return (float)buffer.GlyphPositions[0].XAdvance / unitsPerEm * Scale - left.Advance;
    }
}
