using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Round marks of ink that a brush leaves.</summary>
static partial class Drawings
{
    /// <summary>A round dab of ink, as a ground for signs.</summary>
    public static void InkBlot(Sketch sketch, SpriteRow row)
    {
        var (middle, ink) = (sketch.Width / 2, (row.Color ?? new(0xFF14171F)).Faded(0.88f));
        sketch.Fill(Shapes.Circle(middle, middle, middle * 0.60f), ink);
        Round(sketch, middle * 0.66f, middle * 0.46f, ink, 0.75f, turn: 200);
    }

    public static void InkRing(Sketch sketch, SpriteRow row) =>
        Round(sketch, sketch.Width * 0.43f, sketch.Width * 0.065f, row.Color ?? SKColors.White, 0.8f, turn: 120);

    /// <param name="turn">The degrees at which the brush is set down.</param>
    static void Round(Sketch sketch, float radius, float broad, SKColor ink, float dryness, float turn)
    {
        var middle = sketch.Width / 2;
        SKPoint[] way = [.. Enumerable.Range(0, 13).Select(step =>
        {
            var (sin, cos) = MathF.SinCos((turn + step * 29) * MathF.PI / 180);
            return new SKPoint(middle + cos * radius, middle + sin * radius * 0.98f);
        })];
        Calligraphy.Draw(sketch, way, [broad * 0.7f, broad, broad * 0.9f, broad * 0.7f, broad * 0.3f], dryness, ink, 4);
    }
}
