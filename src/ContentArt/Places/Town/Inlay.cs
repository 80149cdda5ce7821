using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The signs of peoples, let into the floors of their squares: cut pieces of marble, each figure with a light and a
/// dark side and a line of brass around it, on a floor of dark stones.
/// </summary>
static class Inlay
{
    /// <summary>How high the lowest figures lie, and how much higher each that covers others.</summary>
    const float Floor = 0.026f, Layer = 0.005f;

    const float Line = 0.022f, Joint = 0.05f;

    static readonly Color brass = new(0.80f, 0.62f, 0.34f), ember = new(0.66f, 0.30f, 0.12f), marble = new(0.95f, 0.91f, 0.85f), dull = new(0.58f, 0.53f, 0.49f);

    /// <summary>A way along z on which the moon grows from step to step until it is full.</summary>
    public static MeshSketch Phases(float length, float width)
    {
        const int Moons = 6;
        Color pearl = new(0.62f, 0.58f, 0.70f), night = new(0.15f, 0.13f, 0.20f);
        var (way, half) = (new MeshSketch(), width / 2);
        var slabs = (int)(length / 1.1f);
        for (var slab = 0; slab < slabs; slab++)
        {
            var (near, far, shade) = (length * slab / slabs + 0.03f, length * (slab + 1) / slabs, 0.72f + 0.07f * (slab * 7 % 5));
            way.Add(Laid([new(-half, far), new(half, far), new(half, near), new(-half, near)], -2, night * new Color(shade, shade, shade)));
        }
        foreach (var x in new[] { -half, -half + 0.34f, half - 0.34f, half })
            way.Add(Laid([new(x - Line, length), new(x + Line, length), new(x + Line, 0), new(x - Line, 0)], 1, brass));
        for (var moon = 0; moon < Moons; moon++)
        {
            var (size, z) = (0.27f * width, length * (moon + 0.5f) / Moons);
            way.Add(Disc(size, Color.Lerp(pearl, brass, 0.2f), sides: 20, layer: 2).Move(0, 0, z));
            if (moon < Moons - 1) way.Add(Disc(size * 1.04f, night * new Color(0.9f, 0.9f, 0.9f), sides: 20, layer: 3).Move(size * (0.3f + 0.36f * moon), 0, z));
        }
        return way;
    }

    /// <summary>A fire whose tongues all turn one way. Embers glow in its seams.</summary>
    public static MeshSketch Fire(float radius, Color border, Color field)
    {
        Color flame = new(0.44f, 0.25f, 0.21f), amber = new(0.62f, 0.44f, 0.32f);
        var size = 0.5f * radius;
        return Mosaic.Plain(radius, border, field)
            .Add(Flower(9, 0.4f, 0.88f * size, 0.13f * size, 0, 0.24f * size, 0, new(0.20f, 0.13f, 0.14f), flame, glows: true))
            .Add(Flower(9, 0.3f, 0.66f * size, 0.10f * size, 14, 0.18f * size, 1, flame, amber, glows: true))
            .Add(Flower(9, 0.15f, 0.42f * size, 0.07f * size, 30, 0.12f * size, 2, amber, new(0.74f, 0.62f, 0.48f), glows: true))
            .Add(Hoop(0.985f * radius, 1));
    }

    /// <summary>Petals around a middle.</summary>
    /// <param name="bend">How far their tips lie aside.</param>
    static MeshSketch Flower(int petals, float from, float to, float wide, float turn, float bend, int layer, Color root, Color tip, bool glows = false)
    {
        var flower = new MeshSketch();
        var pieces = Math.Clamp((int)((to - from) / 0.24f), 3, 12);
        for (var petal = 0; petal < petals; petal++)
            flower.Add(Strip(pieces, Sides, layer, root, tip, glows).Turn(Vector3.UnitY, turn + petal * 360f / petals));
        return flower;

        (Vector2, Vector2) Sides(float share)
        {
            var middle = new Vector2(bend * share * share, Ease.Mix(from, to, share));
            var half = new Vector2(wide * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(share, 0.85f))), 0.8f), 0);
            return (middle - half, middle + half);
        }
    }

    /// <summary>What all petals grow from.</summary>
    static MeshSketch Disc(float radius, Color color, int sides = 14, int layer = 4) => Flat(MeshSketch.Cap(MeshSketch.Ring(new(0, Floor + layer * Layer, 0), radius, radius, sides)).Of(Stuff.Plain, color));

    static MeshSketch Hoop(float radius, int layer)
    {
        var height = Floor + layer * Layer;
        return Flat(MeshSketch.Loft([MeshSketch.Ring(new(0, height, 0), radius + Line, radius + Line, 56), MeshSketch.Ring(new(0, height, 0), radius - Line, radius - Line, 56)],
            startCap: false, endCap: false).Of(Stuff.Plain, brass));
    }

    /// <summary>Pieces in a row, cut in half along their middle.</summary>
    /// <param name="sides">Its left and its right edge, from 0 to 1 along the row.</param>
    /// <param name="glows">Whether embers lie in the line around it, not brass.</param>
    static MeshSketch Strip(int pieces, Func<float, (Vector2 Left, Vector2 Right)> sides, int layer, Color root, Color tip, bool glows = false)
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
                .Add(Seam([Beside(to, -1), to.Left, from.Left, Beside(from, -1)]))
                .Add(Seam([to.Right, Beside(to, 1), Beside(from, 1), from.Right]));
        }
        return strip;

        MeshSketch Seam(Vector2[] corners) => glows ? Laid(corners, layer, ember).Cover(Grotto.Shining) : Laid(corners, layer, brass);

        // No two pieces are from the same block, and feet have dulled some of them.
        Color Shade(Color color, float light)
        {
            var shade = light * (0.70f + 0.24f * chance.NextSingle());
            return Color.Lerp(color, dull, 0.12f + 0.2f * chance.NextSingle()) * new Color(shade, shade, shade);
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
