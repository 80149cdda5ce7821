using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Words that are pictures. The detail holds the word in the atlas's language.</summary>
static partial class Drawings
{
    /// <summary>
    /// The game's name in ink, with a red seal. The detail is the name and, after a space, the seal's word.
    /// </summary>
    public static void Logo(Sketch sketch, SpriteRow row)
    {
        var (w, h) = (sketch.Width, sketch.Height);
        var words = row.Detail.Split(' ');
        var area = new SKRect(w * 0.03f, h * 0.2f, w * 0.88f, h * 0.86f);
        sketch.Canvas.SaveLayer(new SKPaint { ImageFilter = SKImageFilter.CreateBlur(h * 0.04f, h * 0.04f) });
        Calligraphy.Write(sketch, words[0], area, Palette.Paper.Lighter(0.5f).Faded(0.45f));
        sketch.Canvas.Restore();
        Calligraphy.Write(sketch, words[0], area, new(0xFF10151A));

        var seal = h * 0.27f;
        Stamp(sketch, words[^1], SKRect.Create(w * 0.895f, h * 0.28f, seal * 0.72f, seal));
    }

    /// <summary>Golden letters on a stroke of the brush, for the result of a fight.</summary>
    public static void Verdict(Sketch sketch, SpriteRow row)
    {
        BrushStroke(sketch, row with { Color = row.Color ?? Palette.Vermilion.Darker(0.35f) });
        var word = Lettering.Fit(row.Detail, sketch.Area.Inset(sketch.Height * 0.24f));
        sketch.Shadow(word, 1.5f, 0.5f, 1.5f, Palette.Ink.Faded(0.8f));
        sketch.Body(word, Material.Metal(Palette.LightBrass), sketch.Height * 0.05f, 0.9f, 0.9f);
    }

    /// <summary>A small seal with one letter, for an item.</summary>
    public static void Stamp(Sketch sketch, SpriteRow row) =>
        Stamp(sketch, row.Detail, sketch.Area.Inset(1.5f), row.Color);

    static void Stamp(Sketch sketch, string word, SKRect area, SKColor? color = null)
    {
        var edge = Math.Min(area.Width, area.Height) * 0.1f;
        var seal = Inked(Shapes.Box(area, edge), edge * 0.25f, 7);
        sketch.Body(seal, new(color ?? new(0xFFB8301E), 0.15f, 8, 0.06f), edge, 0.6f, 0.4f);
        sketch.Line(Shapes.Box(area.Inset(edge * 1.2f), edge * 0.5f), edge * 0.4f, Palette.Paper.Faded(0.9f));

        // Seals are read from the top down.
        var field = area.Inset(edge * 2.2f);
        var isUpright = field.Height > field.Width * 1.2f;
        string[] letters = isUpright ? [.. word.EnumerateRunes().Select(letter => letter.ToString())] : [word];
        var height = field.Height / letters.Length;
        for (var i = 0; i < letters.Length; i++)
        {
            var place = SKRect.Create(field.Left, field.Top + height * i, field.Width, height).Inset(edge * 0.25f);
            sketch.Fill(Lettering.Fit(letters[i], place, Engine.FontStyle.Bold), Palette.Paper.Lighter(0.3f));
        }
    }

    /// <summary>The shape with the uneven edge of wet ink.</summary>
    static SKPath Inked(SKPath shape, float roughness, int seed)
    {
        var pen = new SKPaint { PathEffect = SKPathEffect.CreateDiscrete(roughness * 5, roughness, (uint)seed) };
        return pen.GetFillPath(shape) ?? shape;
    }
}
