using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The signs of the home towns' peoples, let into the floors of their squares: cut pieces of marble, each figure with a light and a
/// dark side and a line of brass around it.
/// </summary>
static class Inlay
{
    /// <summary>How high the lowest figures lie, and how much higher each that covers others.</summary>
    const float Floor = 0.026f, Layer = 0.005f;

    const float Line = 0.024f, Joint = 0.05f;

    static readonly Color brass = new(0.76f, 0.56f, 0.31f), marble = new(0.95f, 0.91f, 0.85f), dull = new(0.58f, 0.53f, 0.49f);

    /// <summary>A lotus in blossom, with its leaves on the pond.</summary>
    public static MeshSketch Lotus(float radius, Color border, Color pond)
    {
        Color rose = new(0.86f, 0.44f, 0.48f), jade = new(0.30f, 0.50f, 0.44f);
        return Mosaic.Plain(radius, border, pond)
            .Add(Flower(8, 0.5f, 0.78f * radius, 0.17f * radius, 22.5f, 0, 0, jade, new(0.44f, 0.62f, 0.50f)))
            .Add(Flower(8, 0.5f, 0.74f * radius, 0.14f * radius, 0, 0, 1, rose, marble))
            .Add(Flower(8, 0.3f, 0.52f * radius, 0.11f * radius, 22.5f, 0, 2, new(0.78f, 0.32f, 0.40f), new(0.97f, 0.74f, 0.72f)))
            .Add(Flower(8, 0.1f, 0.30f * radius, 0.07f * radius, 0, 0, 3, brass, new(1, 0.90f, 0.66f)))
            .Add(Disc(0.045f * radius, brass))
            .Add(Border(radius, marble, new(0.26f, 0.42f, 0.58f)));
    }

    /// <summary>A fire whose tongues all turn one way.</summary>
    public static MeshSketch Fire(float radius, Color flame, Color field)
    {
        Color amber = new(0.96f, 0.62f, 0.24f);
        return Mosaic.Plain(radius, flame, field)
            .Add(Flower(9, 0.5f, 0.80f * radius, 0.13f * radius, 0, 0.24f * radius, 0, new(0.42f, 0.10f, 0.08f), flame))
            .Add(Flower(9, 0.4f, 0.62f * radius, 0.10f * radius, 14, 0.18f * radius, 1, flame, amber))
            .Add(Flower(9, 0.2f, 0.40f * radius, 0.07f * radius, 30, 0.12f * radius, 2, amber, new(1, 0.88f, 0.58f)))
            .Add(Disc(0.055f * radius, amber))
            .Add(Border(radius, amber, new(0.30f, 0.16f, 0.16f)));
    }

    /// <summary>A crescent among rays and stars, for a floor of boards.</summary>
    public static MeshSketch Moon(float radius, Color night)
    {
        const int Pieces = 22;
        Color silver = new(0.98f, 0.92f, 0.78f), violet = new(0.56f, 0.42f, 0.74f);
        var (large, small, away) = (0.40f * radius, 0.32f * radius, 0.12f * radius);
        var tip = new Vector2((large * large - small * small + away * away) / (2 * away), 0);
        tip.Y = MathF.Sqrt(large * large - tip.X * tip.X);
        var (outer, inner) = (MathF.Atan2(tip.Y, tip.X), MathF.Atan2(tip.Y, tip.X - away));
        var crescent = Strip(Pieces, share => (new Vector2(away, 0) + Around(inner, share) * small, Around(outer, share) * large), 2, new(0.90f, 0.68f, 0.42f), silver);
        var sign = Flower(16, 0.52f * radius, 0.82f * radius, 0.055f * radius, 0, 0, 0, night, violet)
            .Add(Flower(16, 0.52f * radius, 0.70f * radius, 0.035f * radius, 11.25f, 0, 1, violet, silver))
            .Add(Hoop(0.50f * radius, 1)).Add(crescent.Turn(Vector3.UnitY, 24));
        foreach (var (x, z, size) in new[] { (0.13f, 0.02f, 0.11f), (0.25f, -0.17f, 0.06f), (0.30f, 0.05f, 0.045f) })
            sign.Add(Flower(5, 0.01f, size * radius, 0.2f * size * radius, 0, 0, 2, brass, silver).Move(x * radius, 0, z * radius));
        return sign.Add(Border(radius, silver, new(0.36f, 0.26f, 0.50f)));

        static Vector2 Around(float from, float share) =>
            MathF.SinCos(Ease.Mix(from, MathF.Tau - from, share)) is var (sin, cos) ? new(cos, sin) : default;
    }

    /// <summary>Petals around a middle.</summary>
    /// <param name="bend">How far their tips lie aside.</param>
    static MeshSketch Flower(int petals, float from, float to, float wide, float turn, float bend, int layer, Color root, Color tip)
    {
        var flower = new MeshSketch();
        var pieces = Math.Clamp((int)((to - from) / 0.24f), 3, 12);
        for (var petal = 0; petal < petals; petal++)
            flower.Add(Strip(pieces, Sides, layer, root, tip).Turn(Vector3.UnitY, turn + petal * 360f / petals));
        return flower;

        (Vector2, Vector2) Sides(float share)
        {
            var middle = new Vector2(bend * share * share, Ease.Mix(from, to, share));
            var half = new Vector2(wide * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(share, 0.85f))), 0.8f), 0);
            return (middle - half, middle + half);
        }
    }

    /// <summary>Diamonds of two colours between hoops of brass, along the edge.</summary>
    static MeshSketch Border(float radius, Color light, Color dark)
    {
        var count = (int)(radius * 11);
        var (border, middle, half) = (Hoop(0.86f * radius, 1).Add(Hoop(0.975f * radius, 1)), 0.918f * radius, 0.045f * radius);
        for (var i = 0; i < count; i++)
        {
            var size = i % 2 == 0 ? 1 : 0.55f;
            border.Add(Laid([new(0, middle + half * size), new(half * size, middle), new(0, middle - half * size), new(-half * size, middle)], 1, i % 2 == 0 ? light : dark)
                .Turn(Vector3.UnitY, i * 360f / count));
        }
        return border;
    }

    /// <summary>What all petals grow from.</summary>
    static MeshSketch Disc(float radius, Color color) => Flat(MeshSketch.Cap(MeshSketch.Ring(new(0, Floor + 4 * Layer, 0), radius, radius, 14)).Of(Stuff.Plain, color));

    static MeshSketch Hoop(float radius, int layer)
    {
        var height = Floor + layer * Layer;
        return Flat(MeshSketch.Loft([MeshSketch.Ring(new(0, height, 0), radius + Line, radius + Line, 56), MeshSketch.Ring(new(0, height, 0), radius - Line, radius - Line, 56)],
            startCap: false, endCap: false).Of(Stuff.Plain, brass));
    }

    /// <summary>Pieces in a row, cut in half along their middle.</summary>
    /// <param name="sides">Its left and its right edge, from 0 to 1 along the row.</param>
    static MeshSketch Strip(int pieces, Func<float, (Vector2 Left, Vector2 Right)> sides, int layer, Color root, Color tip)
    {
        var (strip, chance) = (new MeshSketch(), new Random(pieces));
        for (var piece = 0; piece < pieces; piece++)
        {
            var (from, to) = (sides((float)piece / pieces), sides((piece + 1f) / pieces));
            var cut = (Left: Vector2.Lerp(to.Left, from.Left, Joint), Right: Vector2.Lerp(to.Right, from.Right, Joint));
            var (near, far) = ((from.Left + from.Right) / 2, (cut.Left + cut.Right) / 2);
            var color = Color.Lerp(root, tip, (piece + 0.5f) / pieces);
            strip.Add(Laid([cut.Left, far, near, from.Left], layer, Shade(color, 1)))
                .Add(Laid([far, cut.Right, from.Right, near], layer, Shade(color, 0.80f)))
                .Add(Laid([Beside(to, -1), to.Left, from.Left, Beside(from, -1)], layer, brass))
                .Add(Laid([to.Right, Beside(to, 1), Beside(from, 1), from.Right], layer, brass));
        }
        return strip;

        // No two pieces are from the same block, and many feet have dulled all of them.
        Color Shade(Color color, float light)
        {
            var shade = light * (0.70f + 0.24f * chance.NextSingle());
            return Color.Lerp(color, dull, 0.30f + 0.22f * chance.NextSingle()) * new Color(shade, shade, shade);
        }

        static Vector2 Beside((Vector2 Left, Vector2 Right) sides, int side)
        {
            var way = sides.Right - sides.Left;
            way = way.LengthSquared() > 1e-6f ? Vector2.Normalize(way) : Vector2.UnitX;
            return (side < 0 ? sides.Left : sides.Right) + way * side * Line;
        }
    }

    static MeshSketch Laid(Vector2[] corners, int layer, Color color)
    {
        var height = Floor + layer * Layer;
        Vector3 At(int corner) => new(corners[corner].X, height, corners[corner].Y);
        return Flat(new MeshSketch().Quad(At(0), At(1), At(2), At(3)).Of(Stuff.Plain, color));
    }

    static MeshSketch Flat(MeshSketch sketch)
    {
        foreach (ref var corner in sketch.Corners) corner.Normal = Vector3.UnitY;
        return sketch;
    }
}
