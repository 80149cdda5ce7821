/*
 * Scatters glowing sparks and maple leaves over a sketch. Each scattering method starts its own
 * Random from a fixed seed, so equal sizes and counts give equal pictures, and adding or
 * reordering a draw from it changes everything after. Leaf takes the caller's Random and can also
 * paint a single leaf.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>What the wind carries past the painter.</summary>
static class Drifting
{
    public static void Sparks(Sketch sketch, int count)
    {
        var chance = new Random(6);
        for (var i = 0; i < count; i++)
        {
            // The power keeps most sparks small: a draw of 0.5 gives only 0.0625.
            var near = MathF.Pow(chance.NextSingle(), 4);
            // The root crowds sparks towards the bottom; a draw of 0.5 lands at 0.71 of the
            // height.
            var (x, y) = (sketch.Width * chance.NextSingle(), sketch.Height * MathF.Sqrt(chance.NextSingle()));
            var size = sketch.Height * (0.0008f + 0.0030f * near);
            var way = new SKPoint(size * (3 + 5 * chance.NextSingle()), -size * (1 + 3 * chance.NextSingle()));
            sketch.Glow(Shapes.Circle(x, y, size * 5), size * 4, new SKColor(0xFFFF7A30).Faded(0.30f));
            sketch.Stroke(new(0xFFFFD890), size * 0.4f, size * 1.6f, size * 0.3f,
                new(x - way.X, y - way.Y), new(x, y), new(x + way.X, y + way.Y));
        }
    }

    /// <summary>Of maples, in autumn.</summary>
    public static void Leaves(Sketch sketch, int count)
    {
        var chance = new Random(3);
        for (var i = 0; i < count; i++)
        {
            var near = MathF.Pow(chance.NextSingle(), 3);
            Leaf(sketch, new(sketch.Width * chance.NextSingle(), sketch.Height * chance.NextSingle()), 
                sketch.Height * (0.0022f + 0.011f * near), chance, 4 * near * near);
        }
    }

    /// <param name="blur">How far it is out of the painter's sight, in pixels.</param>
    public static void Leaf(Sketch sketch, SKPoint at, float size, Random chance, float blur = 0)
    {
        // The leaf is narrowed before it is turned, so it seems tilted; the other order would skew
        // it.
        var leaf = Shapes.Path("M0 -10Q2 -4 9 -6Q5 -1 10 3Q4 3 3 8Q1 5 0 11Q-1 5 -3 8Q-4 3 -10 3Q-5 -1 -9 -6Q-2 -4 0 -10Z")
            .Scaled(size / 10 * (0.35f + 0.65f * chance.NextSingle()), size / 10).Turned(360 * chance.NextSingle(), 0, 0).Moved(at.X, at.Y);
        var color = Palette.Vermilion.Mixed(new(0xFFE8A040), chance.NextSingle()).Darker(0.25f * chance.NextSingle());
        sketch.Glow(leaf, 0.5f + blur, color.Faded(0.92f));
    }
}
