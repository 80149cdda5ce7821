/*
 * Gathers brush marks and paints them with a single atlas call. Add appends to three lists that
 * must stay equally long, since one index across them describes one mark; Draw hands them over and
 * does not empty them. The pattern is made at first use and shared by all instances.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Short strokes of a bristle brush that runs dry: hairs that begin and end where they like.</summary>
sealed class BrushMarks
{
    /// <summary>Of one mark, in pixels of the pattern.</summary>
    const int Long = 200, Broad = 32, Kinds = 8;

    static readonly Lazy<SKImage> pattern = new(Bristles);

    readonly List<SKRect> marks = [];
    readonly List<SKRotationScaleMatrix> places = [];
    readonly List<SKColor> colors = [];

    /// <param name="angle">Of its way, in radians.</param>
    public void Add(SKPoint middle, float angle, float broad, SKColor color, int kind)
    {
        // Kind wraps around: 10 takes strip 2, whose top is at 64.
        marks.Add(SKRect.Create(0, kind % Kinds * Broad, Long, Broad));
        // A broad of 16 halves the strip, so the mark is 100 long, turned about its own centre.
        places.Add(SKRotationScaleMatrix.Create(broad / Broad, angle, middle.X, middle.Y, Long / 2f, Broad / 2f));
        colors.Add(color);
    }

    public void Draw(Sketch sketch) => sketch.Canvas.DrawAtlas(pattern.Value, [.. marks], [.. places], [.. colors], SKBlendMode.Modulate,
        new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), new SKPaint { IsAntialias = true });

    static SKImage Bristles()
    {
        var (chance, noise) = (new Random(4), new Noise(4));
        using var pattern = new SKBitmap(Long, Broad * Kinds, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (var y = 0; y < pattern.Height; y++)
        {
            var side = 2f * (y % Broad + 0.5f) / Broad - 1;
            var first = Long * (0.02f + 0.10f * chance.NextSingle() + 0.20f * side * side);
            var last = Long * (0.97f - 0.50f * chance.NextSingle() - 0.12f * side * side);
            for (var x = 0; x < Long; x++)
            {
                // A hair fades in over 8 pixels and out over 20, and strips fade at their long
                // edges.
                var ends = Math.Clamp(Math.Min(x - first, (last - x) * 0.4f) / 8, 0, 1) * Math.Clamp((1 - MathF.Abs(side)) * 4, 0, 1);
                var ink = Math.Clamp(0.95f - 0.8f * x / Long + 1.1f * noise.At(x / 50f, y * 0.45f), 0, 1);
                pattern.SetPixel(x, y, SKColors.White.Faded(ends * ink));
            }
        }
        return SKImage.FromBitmap(pattern);
    }
}
