using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The round signs of peoples in the floors of their squares: painted from above, in metres around their middle.</summary>
static class RoundFloor
{
    const int PixelsPerMetre = 174;

    public static byte[] Paint(float radius, Action<Sketch, Random> draw)
    {
        var size = (int)(2 * radius * PixelsPerMetre);
        using var drawn = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        drawn.Canvas.Scale(PixelsPerMetre);
        drawn.Canvas.Translate(radius, radius);
        draw(new Sketch(drawn.Canvas, 2 * radius, 2 * radius), new Random(7));
        using var picture = drawn.Snapshot();
        return picture.ToPng();
    }

    /// <summary>A stone of a ring around the middle.</summary>
    /// <param name="from">Where the stone begins, in turns, as the end is.</param>
    public static SKPath Stone(float near, float far, float from, float to, float joint = 0.012f) => Shapes.Build(path =>
    {
        const int Pieces = 6;
        for (var i = 0; i <= 2 * Pieces + 1; i++)
        {
            var (isBack, step) = (i > Pieces, i > Pieces ? 2 * Pieces + 1 - i : i);
            var away = isBack ? near + joint : far - joint;
            var margin = joint / Math.Max(away, 0.1f) / MathF.Tau;
            var (sin, cos) = MathF.SinCos(MathF.Tau * Ease.Mix(from + margin, to - margin, step / (float)Pieces));
            if (i == 0) path.MoveTo(new(sin * away, cos * away));
            else path.LineTo(new(sin * away, cos * away));
        }
        path.Close();
    });

    /// <summary>Paints a ground of rings around the middle, each with more stones than the one within it.</summary>
    public static void Rings(Sketch sketch, float radius, int rings, Func<SKColor> color)
    {
        for (var ring = 0; ring < rings; ring++)
        {
            var (stones, turn) = (7 + 6 * ring, 0.5f * (ring % 2));
            for (var stone = 0; stone < stones; stone++)
                sketch.Fill(Stone(radius * ring / rings, radius * (ring + 1) / rings, (stone + turn) / stones, (stone + 1 + turn) / stones), color());
        }
    }

    /// <summary>Paints scratches, and dulls the sign where most people cross it.</summary>
    public static void Wear(Sketch sketch, Random chance, float radius, SKColor dark, SKColor light)
    {
        for (var i = 0; i < 46; i++)
        {
            var (x, y) = (2.2f * (chance.NextSingle() + chance.NextSingle() - 1), radius * (2 * chance.NextSingle() - 1));
            sketch.Glow(Shapes.Circle(x, y, 0.2f + 0.4f * chance.NextSingle()), 0.25f, (i % 2 == 0 ? new SKColor(0xFF9A8C88) : dark).Faded(0.14f));
        }
        for (var i = 0; i < 260; i++)
        {
            var (x, y, turn) = (radius * (2 * chance.NextSingle() - 1), radius * (2 * chance.NextSingle() - 1), MathF.PI * chance.NextSingle());
            var (sin, cos) = MathF.SinCos(turn);
            var length = 0.1f + 0.5f * chance.NextSingle();
            sketch.Line(Shapes.Line(x, y, x + sin * length, y + cos * length), 0.007f, (i % 3 == 0 ? dark : light).Faded(0.22f));
        }
    }

    /// <summary>The sign as a flat mesh around the middle, with the top of its picture towards -z.</summary>
    public static MeshSketch Lay(float radius, Surface surface)
    {
        const float Above = 0.03f;
        var floor = MeshSketch.Cap(MeshSketch.Ring(new(0, Above, 0), radius, radius, 64)).Cover(surface)
            .Texture(corner => new(0.5f + 0.5f * corner.Position.X / radius, 0.5f + 0.5f * corner.Position.Z / radius));
        foreach (ref var corner in floor.Corners) corner.Normal = Vector3.UnitY;
        return floor;
    }
}
