/*
 * Paints a round picture, measured in metres, and lays the round mesh that shows it. Paint hands
 * its strokes to RoundFloor.Paint, where later strokes cover earlier ones: the ground, the wings,
 * the body, then the band and the wear. Lay uses the same Radius and a surface that asks for its
 * texture by the name in Picture. The floor's middle is the origin and y grows downwards, so
 * negative y lies towards the top.
 */
using SkiaSharp;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>The sign of Cranewater's people in its street, where the dragon dances: a crane of white marble around the sun.</summary>
static class CraneFloor
{
    public const string Picture = "CraneFloor.png";

    /// <summary>Metres from the middle to the pavement, and to the band.</summary>
    const float Radius = 4.4f, Inner = 3.6f;

    static readonly Surface surface = new("Crane floor") { Shader = "Inlaid", Texture = Picture, Color = new(0.58f, 0.56f, 0.58f) };

    static readonly SKColor gold = new(0xFFDCA648), paleGold = new(0xFFFFE3A0), marble = new(0xFFE6DFD2), mist = new(0xFFBFD2E2),
        ink = new(0xFF141826), lapis = new(0xFF1F4FA6), deep = new(0xFF10275C), teal = new(0xFF2A8C9C), vermilion = new(0xFFE0401E),
            rose = new(0xFFF09A9E);

    public static byte[] Paint() => RoundFloor.Paint(Radius, static (sketch, chance) =>
    {
        sketch.Fill(Shapes.Circle(0, 0, Radius), gold.Darker(0.3f));
        // The clip keeps the bird off the band, which is painted afterwards and covers the cut
        // edge with a gold ring.
        sketch.Inside(Shapes.Circle(0, 0, Inner), () =>
        {
            sketch.Fill(Shapes.Circle(0, 0, Inner), deep.Darker(0.4f));
            // These draws move on the generator that Band uses next, so one draw more or less here
            // changes the band's stones too.
            RoundFloor.Rings(sketch, Inner, 7, () => deep.Mixed(lapis, 0.25f + 0.75f * chance.NextSingle()).Mixed(teal, 0.25f * chance.NextSingle()));
            foreach (var side in new[] { -1, 1 }) Wing(sketch, side);
            Body(sketch);
        });
        Band(sketch, chance);
        RoundFloor.Wear(sketch, chance, Radius, deep, marble);
    });

    /// <param name="turn">Radians from the top.</param>
    static SKPoint Around(float turn, float away) => MathF.SinCos(turn) is var (sin, cos) ? new(sin * away, -cos * away) : default;

    /// <summary>Paints a wing of three rows of feathers.</summary>
    static void Wing(Sketch sketch, int side)
    {
        const float Top = 0.16f, Bottom = 2.45f;
        // The longest row comes first, so that the shorter ones cover its roots; it alone gets ink
        // at its tips.
        foreach (var (feathers, near, far, wide, isLong) in new[] { (17, 1.9f, 3.42f, 0.50f, true), (15, 1.5f, 2.65f, 0.46f, false),
            (13, 1.15f, 1.95f, 0.40f, false) })
            for (var feather = 0; feather < feathers; feather++)
            {
                // The share runs from 0 to 1, so the lowest feather is laid first and the higher
                // ones overlap it.
                var turn = Ease.Mix(Bottom, Top, feather / (feathers - 1f));
                var reach = far * (1 - 0.10f * Ease.Step(1.7f, Bottom, turn));
                // The root lies 0.22 radians further from the top than the tip, which bends the
                // feather upwards. Side multiplies the whole angle, so -1 gives the exact mirror
                // image.
                SKPoint[] way = [Around(side * (turn + 0.22f), near), Around(side * (turn + 0.12f), (near + reach) / 2), Around(side * turn, reach)];
                var shape = Shapes.Brush(way, 0.4f * wide, wide, 0.16f);
                // The fill hides the inner half of this line, and the rest stays as a dark rim
                // outside the narrower gold one.
                sketch.Line(shape, 0.09f, deep);
                sketch.FillAround(shape, default, reach, mist, mist, marble, marble, isLong ? ink : marble);
                sketch.Line(shape, 0.035f, gold);
                sketch.Fill(Shapes.Brush(way, 0.045f, 0.03f, 0.005f), isLong ? gold : mist.Darker(0.12f));
            }
    }

    /// <summary>Paints the body, whose head looks up into the sun between the wings' tips.</summary>
    static void Body(Sketch sketch)
    {
        // Each disc leaves a ring of the one below: 1.34 - 1.27 shows 0.07 m of gold.
        foreach (var (size, color) in new[] { (1.34f, gold), (1.27f, lapis), (1.18f, gold), (1.12f, vermilion) })
            sketch.Fill(Shapes.Circle(0, -0.25f, size), color);
        for (var ray = 0; ray < 24; ray++)
        {
            // Around turns about the floor's middle, so the sun's own -0.25 is added to y below. A
            // length of 1.1 ends just inside the red disc of 1.12.
            var tip = Around(ray * MathF.Tau / 24, 1.1f);
            sketch.Line(Shapes.Line(0, -0.25f, tip.X, tip.Y - 0.25f), 0.02f, paleGold.Faded(0.55f));
        }
        foreach (var x in new[] { -0.13f, 0.13f })
            sketch.Line(Shapes.Line(0.5f * x, 1.7f, x, 3.3f), 0.07f, ink);                    // its legs
        foreach (var x in new[] { -0.62f, 0.62f, -0.32f, 0.32f, 0 })
        {
            var plume = Shapes.Brush([new(0.3f * x, 1.2f), new(0.8f * x, 1.8f), new(x, 2.5f - 0.5f * MathF.Abs(x))], 0.2f, 0.30f, 0.02f);
            sketch.Fill(plume, ink);
            sketch.Line(plume, 0.03f, gold);
        }
        var body = Shapes.Build(static path => path.AddOval(new(-0.50f, 0.20f, 0.50f, 1.80f)));
        // One whole sine wave over 13 points makes the S of the neck: it starts at (0, 0.45),
        // swings left first, then less far right, and ends at (0, -1.08), where the head goes.
        var neck = Shapes.Brush([.. Enumerable.Range(0, 13).Select(static i => i / 12f)
            .Select(static share => new SKPoint(-0.30f * MathF.Sin(share * MathF.Tau) * (1 - 0.3f * share), 0.45f - 1.53f * share))],
            0.46f, 0.27f, 0.20f);
        // Both outlines come before either fill, so that no dark line crosses the joint of neck
        // and body.
        foreach (var part in new[] { body, neck }) sketch.Line(part, 0.10f, deep);
        sketch.FillAround(neck, new(0, 0.4f), 1.6f, marble, ink, ink);
        sketch.Line(neck, 0.03f, gold);
        sketch.FillAround(body, new(0, 0.8f), 1.1f, marble, marble, mist);
        sketch.Inside(body, () =>
        {
            for (var row = 0; row < 11; row++)
                for (var scale = -4; scale <= 4; scale++)
                    sketch.Line(Shapes.Circle((scale + 0.5f * (row % 2)) * 0.2f, 0.25f + 0.14f * row, 0.12f), 0.018f, lapis.Faded(0.4f));
        });
        sketch.Line(body, 0.035f, gold);
        // The beak goes before the head, which covers its root.
        sketch.Fill(Shapes.Brush([new(0.04f, -1.1f), new(0.16f, -1.36f), new(0.30f, -1.66f)], 0.15f, 0.10f, 0.01f), paleGold);
        sketch.Fill(Shapes.Circle(0.02f, -1.12f, 0.155f), marble);
        sketch.Fill(Shapes.Circle(-0.02f, -1.17f, 0.10f), vermilion.Darker(0.25f));
        sketch.Fill(Shapes.Circle(0.09f, -1.12f, 0.032f), ink);
    }

    /// <summary>Paints the band of waves around the crane.</summary>
    static void Band(Sketch sketch, Random chance)
    {
        const int Waves = 36;
        const float Middle = 4, Size = 0.35f;
        sketch.Fill(Shapes.Circle(0, 0, Radius - 0.08f).Without(Shapes.Circle(0, 0, Inner)), deep);
        for (var wave = 0; wave < Waves; wave++)
        {
            // At 4.13 m the 36 places are 0.72 m apart, so discs of 0.70 m across almost touch. A
            // change to Waves or Size must keep this balance.
            var at = Around(wave * MathF.Tau / Waves, Middle + 0.13f);
            var stone = teal.Mixed(lapis, 0.8f * chance.NextSingle());
            foreach (var (size, color) in new[] { (1f, gold), (0.91f, stone), (0.68f, marble), (0.60f, stone.Darker(0.15f)),
                (0.36f, gold), (0.28f, deep) })
                sketch.Fill(Shapes.Circle(at.X, at.Y, Size * size), color);
        }
        for (var blossom = 0; blossom < Waves / 3; blossom++)
        {
            // The half step sets a blossom between two waves, and the 3 skips to every third gap:
            // 5 degrees, then 35.
            var at = Around((3 * blossom + 0.5f) * MathF.Tau / Waves, Middle - 0.12f);
            Carpet.Blossom(sketch, new(at.X, at.Y), 0.27f, rose, vermilion, turn: blossom * 31);
        }
        foreach (var (radius, wide) in new[] { (Inner, 0.08f), (Inner + 0.10f, 0.02f), (Radius - 0.05f, 0.10f) })
            sketch.Line(Shapes.Circle(0, 0, radius), wide, gold);
    }

    public static MeshSketch Lay() => RoundFloor.Lay(Radius, surface);
}
