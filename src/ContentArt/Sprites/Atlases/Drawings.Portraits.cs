using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Heads to choose from: hair styles and faces of men and women of each tribe, as they are in the game.</summary>
static partial class Drawings
{
    /// <summary>A head with a hair style, which is the number. The detail names tribe and gender, such as "2 woman".</summary>
    public static void Hair(Sketch sketch, SpriteRow row) =>
        // a braid hangs over the left shoulder
        Head(sketch, row, face: 1, row.Number, turn: row.Number == 6 ? -34 : 34, low: -0.055f, high: 0.300f);

    /// <summary>A head with a face, which is the number. Each has a bearing and hair of its own, so that they differ at a glance.</summary>
    public static void Face(Sketch sketch, SpriteRow row)
    {
        var (hair, turn) = (row.Number, row.Detail.EndsWith("woman")) switch
        {
            (1, true) => (5, 12),
            (1, false) => (3, 12),
            (2, _) => (2, 30),
            (_, true) => (3, -22),
            _ => (6, -22),
        };
        Head(sketch, row, row.Number, hair, turn, low: -0.018f, high: 0.176f);
    }

    static void Head(Sketch sketch, SpriteRow row, int face, int hair, float turn, float low, float high)
    {
        var tribe = Math.Clamp(row.Detail[0] - '0', 1, 3);
        var color = TribeColors[tribe - 1].Tuned(0, 0.75f, 0.8f);
        using var picture = Portrait.Of(tribe, row.Detail.EndsWith("woman")).Take(face, hair, turn, low, high, size: 152);
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 100);
        var field = new Sketch(sketch.Canvas, 100, 100);

        field.Body(Shapes.Box(field.Area.Inset(3), 9), Material.Brass, 2.5f, 1, 0.8f);
        var ground = Shapes.Box(field.Area.Inset(6.5f), 6);
        field.FillAround(ground, new(50, 40), 66, color.Lighter(0.42f), color.Lighter(0.05f), color.Darker(0.55f));
        field.Inside(ground, () => field.Canvas.DrawBitmap(picture, SKRect.Create(5, 5, 90, 90), new SKSamplingOptions(SKCubicResampler.Mitchell)));
        field.Hollow(ground, 2, 0.5f, 1, Palette.Ink.Faded(0.8f));
    }
}
