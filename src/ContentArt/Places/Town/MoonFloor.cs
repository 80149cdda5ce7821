/*
 * Paints the picture of a round floor and makes the mesh that shows it. Paint lays one layer over
 * another: a gold ground, sky, sea, crescent, band and at last the wear, so the order of the calls
 * decides what covers what. The layers draw from one Random in turn, so an added or dropped draw
 * changes the shades of the stones painted after it. Paint and Lay are bound by Radius and by the
 * name in Picture, through which the surface finds its texture.
 */
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The sign of Lanternfall's people in its square: a moon of mother-of-pearl over a sea of lapis, within a band of lacquer.</summary>
static class MoonFloor
{
    public const string Picture = "MoonFloor.png";

    /// <summary>Metres from the middle to the boards, to the band, and to the outer edge of the moon.</summary>
    const float Radius = 4.4f, Inner = 3.52f, Moon = 2.95f;

    static readonly Surface surface = new("Moon floor") { Shader = "Inlaid", Texture = Picture };

    /// <summary>
    /// Alpha comes first in these numbers, and 0xFF makes the colours opaque.
    /// </summary>
    static readonly SKColor gold = new(0xFFD9A24A), paleGold = new(0xFFF2CF86), night = new(0xFF15132E),
        lapis = new(0xFF263C86), teal = new(0xFF1E6A80),
        lacquer = new(0xFF47162E), pearl = new(0xFFD9D2E2);

    static readonly SKColor[] shells = [pearl, new(0xFFC8DCDC), new(0xFFE4C8D2), new(0xFFC2C2E0), new(0xFFEADFCC)];

    public static byte[] Paint() => RoundFloor.Paint(Radius, static (sketch, chance) =>
    {
        sketch.Fill(Shapes.Circle(0, 0, Radius), gold.Darker(0.3f));
        // Without this clip the waves would run far over the band and beyond the floor, as their
        // middles reach x = 8.74.
        sketch.Inside(Shapes.Circle(0, 0, Inner), () =>
        {
            Sky(sketch, chance);
            Sea(sketch, chance);
        });
        Crescent(sketch, chance);
        Band(sketch, chance);
        RoundFloor.Wear(sketch, chance, Radius, night, pearl);
    });

    /// <summary>Paints the sky of dark stones with stars.</summary>
    static void Sky(Sketch sketch, Random chance)
    {
        sketch.Fill(Shapes.Circle(0, 0, Inner), night.Darker(0.5f));
        RoundFloor.Rings(sketch, Inner, 6, () => night.Mixed(lapis, 0.10f + 0.55f * chance.NextSingle()).Mixed(lacquer, 0.3f * chance.NextSingle()));
        for (var star = 0; star < 70; star++)
        {
            var (sin, cos) = MathF.SinCos(star * MeshSketch.GoldenAngle);
            // The square root spreads the stars evenly over the area: the first lies 0.30 from the
            // middle, the last 3.51. The third power keeps most of them small: a draw of 0.5 adds
            // just 0.009 to the 0.035.
            var (away, size) = (Inner * MathF.Sqrt((star + 0.5f) / 70), 0.035f + 0.075f * MathF.Pow(chance.NextSingle(), 3));
            sketch.Fill(Shapes.Star(sin * away, cos * away, star % 3 == 0 ? 8 : 4, size, 0.28f * size), star % 4 == 0 ? pearl : gold);
        }
    }

    /// <summary>Paints the sea, whose waves lie like scales.</summary>
    static void Sea(Sketch sketch, Random chance)
    {
        const float Wave = 0.46f;
        for (var row = 0; row < 13; row++)
            for (var i = -9; i <= 9; i++)
            {
                // Waves in a row touch, being two radii apart. Rows are half a radius apart and
                // odd ones shift by one radius, so a later row covers part of the one before and
                // leaves scales.
                var (x, y) = ((i + 0.5f * (row % 2)) * 2 * Wave, 1.15f + row * 0.5f * Wave);
                // The sea goes from teal to lapis as the rows advance. Row 4 mixes 0.5 to 0.85;
                // from row 8 on the clamp holds it at pure lapis.
                var stone = teal.Mixed(lapis, Math.Clamp(row / 8f + 0.35f * chance.NextSingle(), 0, 1)).Darker(0.25f * chance.NextSingle());
                // Runs from the largest circle to the smallest, because each covers the middle of
                // the one before. What stays of the gold are thin rings, the outer one 0.07 of the
                // radius wide.
                foreach (var (size, color) in new[] { (1f, gold), (0.93f, stone), (0.70f, gold), (0.645f, stone.Lighter(0.18f)),
                    (0.42f, gold), (0.37f, stone), (0.16f, paleGold) })
                    sketch.Fill(Shapes.Circle(x, y, Wave * size), color);
            }
    }

    static void Crescent(Sketch sketch, Random chance)
    {
        // The circle taken away lies 0.69 off the middle and reaches 3.11, past the moon's edge at
        // 2.95, so the crescent is open on that side. Opposite, it is 1.22 wide.
        var moon = Shapes.Circle(0, 0, Moon).Without(Shapes.Circle(0.62f, 0.30f, 2.42f));
        sketch.Fill(moon, gold.Darker(0.2f));
        sketch.Inside(moon, () =>
        {
            // Four rings of 0.36 reach 1.44 inwards and so cover the crescent's widest part of
            // 1.22. A wider crescent may need another ring.
            for (var ring = 0; ring < 4; ring++)
                for (var stone = 0; stone < 46; stone++)
                {
                    // Each ring is shifted by 0.37 of a stone against the last, so that the joints
                    // don't line up.
                    var (near, from) = (Moon - 0.36f * (ring + 1), (stone + 0.37f * ring) / 46);
                    sketch.Fill(RoundFloor.Stone(near, near + 0.36f, from, from + 1 / 46f), shells[chance.Next(shells.Length)]
                        .Darker(0.05f + 0.30f * chance.NextSingle()));
                }
        });
        // The outlines come after the stones, whose clipped edges they cover. The narrow pale line
        // leaves gold on both sides.
        sketch.Line(moon, 0.055f, gold);
        sketch.Line(moon, 0.018f, paleGold);
    }

    /// <summary>Paints the band, on which the moon wanes.</summary>
    static void Band(Sketch sketch, Random chance)
    {
        const int Moons = 16;
        const float Middle = 3.97f, Size = 0.235f;
        // The half step centres stone 0 on the turn's start. Moons then sit on the even stones and
        // blossoms on the odd ones.
        for (var stone = 0; stone < 2 * Moons; stone++)
            sketch.Fill(RoundFloor.Stone(Inner, Radius - 0.08f, (stone - 0.5f) / (2 * Moons), (stone + 0.5f) / (2 * Moons), 0.006f),
                lacquer.Darker(0.15f + 0.35f * chance.NextSingle()));
        foreach (var (radius, wide) in new[] { (Inner, 0.05f), (Inner + 0.11f, 0.016f), (Radius - 0.17f, 0.016f), (Radius - 0.05f, 0.07f) })
            sketch.Line(Shapes.Circle(0, 0, radius), wide, gold);
        for (var i = 0; i < Moons; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Moons);
            var (x, y) = (sin * Middle, cos * Middle);
            sketch.Fill(Shapes.Circle(x, y, Size + 0.03f), gold);
            sketch.Fill(Shapes.Circle(x, y, Size), night);
            var full = Shapes.Circle(x, y, Size);
            // Moves the shadow across the disc along the band, from 2 * Size at i = 0 through 0 at
            // i = 8 to the other side. The light thus shrinks up to i = 8 and grows again from the
            // opposite edge.
            var shade = Size * (2 - 4f * i / Moons);
            // The shadow is 1.03 times as large as the moon, so that no sliver is left at i = 8.
            // At i = 0 it would still bite into the edge, hence the full disc there.
            sketch.Fill(i == 0 ? full : full.Without(Shapes.Circle(x + cos * shade, y - sin * shade, Size * 1.03f)), shells[i % shells.Length]);
            (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Moons);
            Carpet.Blossom(sketch, new(sin * Middle, cos * Middle), 0.20f, gold, lacquer, turn: i * 22.5f);
        }
        // The beads run between the two inner gold lines, at Inner and Inner + 0.11.
        for (var bead = 0; bead < 150; bead++)
        {
            var (sin, cos) = MathF.SinCos(bead * MathF.Tau / 150);
            sketch.Fill(Shapes.Circle(sin * (Inner + 0.06f), cos * (Inner + 0.06f), 0.02f), pearl);
        }
    }

    public static MeshSketch Lay() => RoundFloor.Lay(Radius, surface);
}
