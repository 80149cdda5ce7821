/*
 * Paints a round picture of a bird, measured in metres with y growing downwards, and lays the mesh
 * that shows it. Paint works from back to front: inside a clip the ground, wings, tail and body,
 * then the band over the clip's edge, and the wear on top. Wings, tail and crest share Feather,
 * and Around places what stands in a circle. Lay takes the same Radius as Paint, so picture and
 * mesh agree in size.
 */
using SkiaSharp;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>The sign of Cinderhold's people in its square, on whose heart players arrive: a bird of fire on black glass.</summary>
static class FirebirdFloor
{
    public const string Picture = "FirebirdFloor.png";

    /// <summary>Metres from the middle to the pavement, and to the band.</summary>
    public const float Radius = 4.7f;

    const float Inner = 3.9f;

    static readonly Surface surface = new("Firebird floor") { Shader = "Inlaid", Texture = Picture, Color = new(0.74f, 0.68f, 0.74f) };

    static readonly SKColor gold = new(0xFFE0A444), paleGold = new(0xFFFFDF92), amber = new(0xFFF29A2C), vermilion = new(0xFFDE4A1A),
        crimson = new(0xFF9C1A1C),
        wine = new(0xFF4E1020), glass = new(0xFF121420), teal = new(0xFF12454C), lacquer = new(0xFF2A0E14);

    /// <summary>
    /// The one generator goes from Night to Band and then to Wear, so a draw added early changes
    /// what is painted later.
    /// </summary>
    public static byte[] Paint() => RoundFloor.Paint(Radius, static (sketch, chance) =>
    {
        sketch.Fill(Shapes.Circle(0, 0, Radius), gold.Darker(0.3f));
        sketch.Inside(Shapes.Circle(0, 0, Inner), () =>
        {
            Night(sketch, chance);
            foreach (var side in new[] { -1, 1 }) Wing(sketch, side);
            Tail(sketch);
            Body(sketch);
        });
        Band(sketch, chance);
        RoundFloor.Wear(sketch, chance, Radius, glass, paleGold);
    });

    /// <summary>Paints the ground of black glass, with fire along its edge.</summary>
    static void Night(Sketch sketch, Random chance)
    {
        const int Tongues = 44;
        sketch.Fill(Shapes.Circle(0, 0, Inner), glass.Darker(0.4f));
        RoundFloor.Rings(sketch, Inner, 7, () => glass.Mixed(teal, 0.15f + 0.75f * chance.NextSingle()).Mixed(wine, 0.25f * chance.NextSingle()));
        // The three layers share their angles and their pattern of lengths, so each shorter tongue
        // lies within the longer one below it.
        foreach (var (length, wide, color) in new[] { (0.95f, 0.36f, wine), (0.66f, 0.28f, crimson), (0.38f, 0.18f, vermilion) })
            for (var tongue = 0; tongue < Tongues; tongue++)
            {
                // The sine varies the length from 0.44 to 1 of its full size without using the
                // generator.
                var (turn, reach) = (tongue * MathF.Tau / Tongues, length * (0.72f + 0.28f * MathF.Sin(tongue * 2.4f)));
                // The root lies 0.1 m outside the clip, so the fire reaches the edge without a
                // gap.
                sketch.Fill(Shapes.Brush([Around(turn, Inner + 0.1f), Around(turn + 0.07f, Inner - 0.4f * reach),
                    Around(turn + 0.02f, Inner - reach)], wide * 1.3f, wide, 0.01f), color);
            }
        for (var spark = 0; spark < 90; spark++)
        {
            // A step of 2.4 radians and the root of the share spread the sparks evenly, from 0.29
            // m to 3.89 m. The cube keeps most of them near the smallest size, 0.03.
            var (at, size) = (Around(spark * 2.4f, Inner * MathF.Sqrt((spark + 0.5f) / 90)), 0.03f + 0.07f * MathF.Pow(chance.NextSingle(), 3));
            sketch.Fill(Shapes.Star(at.X, at.Y, 4, size, 0.28f * size), spark % 3 == 0 ? paleGold : amber);
        }
    }

    /// <summary>
    /// Turn is in radians clockwise from the top: 0 gives (0, -away), a quarter turn gives (away,
    /// 0). The var pattern matches whatever it gets and only serves to name the sine and cosine.
    /// </summary>
    static SKPoint Around(float turn, float away) => MathF.SinCos(turn) is var (sin, cos) ? new(sin * away, -cos * away) : default;

    /// <summary>Paints a wing of three rows of feathers.</summary>
    static void Wing(Sketch sketch, int side)
    {
        // The arm runs from the shoulder to the wing's end, and side mirrors it in x.
        SKPoint[] arm = [new(side * 0.2f, -0.35f), new(side * 1.1f, -1.15f), new(side * 2.05f, -1.6f), new(side * 2.9f, -1.5f)];
        foreach (var (feathers, near, far, wide) in new[] { (13, 1.35f, 2.15f, 0.44f), (12, 0.85f, 1.35f, 0.38f), (11, 0.42f, 0.72f, 0.32f) })
            for (var feather = 0; feather < feathers; feather++)
            {
                var share = 1 - feather / (feathers - 1f);                               // the outermost lies below all others
                // The sine is 0.45 at the shoulder, 1 a little past the middle and 0.71 at the
                // wing's end, so the longest feathers stand between the two.
                var (root, length) = (Shapes.Along(arm, share), Ease.Mix(near, far, MathF.Sin(MathF.PI * (0.15f + 0.6f * share))));
                // The angle is measured from straight down: feathers hang at 0.12 at the shoulder
                // and point outwards, slightly up, at 1.75. The square holds the inner ones down
                // longer: a share of 0.5 gives 0.53.
                var (sin, cos) = MathF.SinCos(Ease.Mix(0.12f, 1.75f, share * share));
                // Bow shifts the middle point at a right angle to the feather, by 12% of its
                // length, to curve it.
                var (tip, bow) = (root + new SKPoint(side * sin * length, cos * length), 0.12f * length);
                Feather(sketch, [root, root + new SKPoint(side * (0.5f * sin * length + bow * cos), 0.5f * cos * length - bow * sin), tip], wide);
            }
        // The arm is painted after the feathers to cover their roots.
        sketch.Line(Shapes.Brush(arm, 0.34f, 0.30f, 0.10f), 0.05f, gold);
        sketch.FillAround(Shapes.Brush(arm, 0.34f, 0.30f, 0.10f), new(0, -0.4f), 3, paleGold, amber, vermilion);
        for (var bead = 1; bead < 12; bead++) sketch.Fill(Shapes.Along(arm, bead / 12f) is var at ? Shapes.Circle(at.X, at.Y, 0.06f) : new(), wine);
    }

    /// <summary>Paints a feather, gold at its root and red at its tip.</summary>
    static void Feather(Sketch sketch, SKPoint[] way, float wide)
    {
        var shape = Shapes.Brush(way, 0.5f * wide, wide, 0.06f);
        // The straight distance from root to tip sets the shading's radius, so short and long
        // feathers run through the same colours.
        var length = SKPoint.Distance(way[0], way[^1]);
        sketch.Line(shape, 0.07f, lacquer);
        sketch.FillAround(shape, way[0], length, amber, amber.Mixed(vermilion, 0.5f), vermilion, crimson, wine);
        sketch.Inside(shape, () =>
        {
            for (var cut = 1; cut < 6; cut++)
            {
                // The last cut looks ahead to 5 / 6 + 0.14 = 0.97, still on the feather.
                var (at, tip) = (Shapes.Along(way, cut / 6f), Shapes.Along(way, cut / 6f + 0.14f));
                // This is the step from at to tip, turned by a right angle and doubled. The two
                // lines from its ends meet at tip as a V, and the clip cuts off what passes the
                // feather's edge.
                var aside = new SKPoint((tip.Y - at.Y) * 2, (at.X - tip.X) * 2);
                foreach (var barb in new[] { at + aside, at - aside }) sketch.Line(Shapes.Line(tip.X, tip.Y, barb.X, barb.Y), 0.014f,
                    lacquer.Faded(0.7f));
            }
        });
        sketch.Line(shape, 0.034f, gold);
        sketch.Fill(Shapes.Brush(way, 0.05f, 0.035f, 0.005f), paleGold);
    }

    /// <summary>Paints the tail's long plumes.</summary>
    static void Tail(Sketch sketch)
    {
        // The outer plumes come first and the middle one last, on top. Bow has the sign opposite
        // to x, so a plume first hangs near the middle and then swings out.
        foreach (var (x, y, bow) in new[] { (-2.15f, 2.1f, 0.35f), (2.15f, 2.1f, -0.35f), (-1.2f, 2.65f, 0.2f),
            (1.2f, 2.65f, -0.2f), (0, 2.85f, 0f) })
        {
            SKPoint[] way = [new(0, 0.5f), new(0.3f * x + bow, 0.55f * y), new(0.7f * x + bow, 0.85f * y), new(x, y)];
            // Counting down paints from the tip to the root, so the upper tongues overlap the
            // lower. At 10 the look ahead ends at 0.99, which leaves a direction to measure.
            for (var tongue = 10; tongue > 2; tongue--)
                foreach (var side in new[] { -1, 1 })
                {
                    var (at, next) = (Shapes.Along(way, tongue / 10.5f), Shapes.Along(way, tongue / 10.5f + 0.04f));
                    var (along, aside) = (Towards(at, next), new SKPoint(at.Y - next.Y, next.X - at.X));
                    // The tongues grow towards the tip, from a reach of 0.24 to 0.44.
                    var (outwards, reach) = (Towards(default, aside), 0.16f + 0.028f * tongue);
                    Tongue(sketch, [at, at + Times(along, 0.45f * reach) + Times(outwards, side * 0.75f * reach),
                        at + Times(along, 1.5f * reach) + Times(outwards, side * 0.9f * reach)], 0.18f);
                }
            Feather(sketch, way, 0.26f);
            var ahead = Towards(way[2], way[3]);
            // The eye's layers shrink in length and width around the plume's end, so each leaves a
            // rim of the one below.
            foreach (var (size, color) in new[] { (1f, gold), (0.9f, crimson), (0.68f, gold), (0.61f, amber), (0.36f, teal), (0.17f, paleGold) })
                sketch.Fill(Shapes.Brush([way[3] - Times(ahead, 0.42f * size), way[3] + Times(ahead, 0.1f * size),
                    way[3] + Times(ahead, 0.8f * size)], 0.2f * size, 0.72f * size, 0.01f), color);
        }
    }

    static void Tongue(Sketch sketch, SKPoint[] way, float wide)
    {
        var shape = Shapes.Brush(way, 0.7f * wide, wide, 0.01f);
        sketch.FillAround(shape, way[0], SKPoint.Distance(way[0], way[^1]), amber, vermilion, crimson);
        sketch.Line(shape, 0.022f, gold);
    }

    static SKPoint Times(SKPoint way, float by) => new(way.X * by, way.Y * by);

    /// <summary>
    /// Gives a step of length 1. The lower limit avoids a division by zero: two equal points give
    /// (0, 0), and points closer than a millimetre give a shorter step.
    /// </summary>
    static SKPoint Towards(SKPoint from, SKPoint to) => Times(to - from, 1 / Math.Max(SKPoint.Distance(from, to), 0.001f));

    static void Body(Sketch sketch)
    {
        // The crest comes before the head, which hides where its feathers start.
        foreach (var (x, y) in new[] { (-1.05f, -2.75f), (-0.75f, -3.15f), (-0.3f, -3.3f) })
            Feather(sketch, [new(0, -2.15f), new(0.5f * x - 0.05f, 0.5f * (y - 2.4f)), new(x, y)], 0.2f);
        // Trunk, neck and head are joined into one shape, so the outline, shading and scales run
        // over them without seams.
        var body = Shapes.Brush([new(0, 1.2f), new(0, 0.2f), new(0, -0.95f)], 0.1f, 1.12f, 0.5f)
            .And(Shapes.Brush([new(0, -0.5f), new(-0.12f, -1.1f), new(0.1f, -1.65f), new(-0.02f, -2.12f)], 0.72f, 0.38f,
                0.26f)).And(Shapes.Circle(0.02f, -2.16f, 0.2f));
        var beak = Shapes.Brush([new(0.1f, -2.22f), new(0.36f, -2.24f), new(0.6f, -2.06f)], 0.2f, 0.12f, 0.01f);
        sketch.Fill(beak, paleGold);
        sketch.Line(beak, 0.03f, lacquer);
        sketch.Line(body, 0.1f, lacquer);
        sketch.FillAround(body, new(0, -0.2f), 2.2f, paleGold, amber, vermilion);
        sketch.Inside(body, () =>
        {
            // Odd rows move by half a scale, as tiles do. The clip trims the rows to the body, and
            // the gold outline then covers the trimmed ends.
            for (var row = 0; row < 22; row++)
                for (var scale = -4; scale <= 4; scale++)
                    sketch.Line(Shapes.Circle((scale + 0.5f * (row % 2)) * 0.19f, -1.85f + 0.14f * row, 0.11f), 0.018f, crimson.Faded(0.75f));
        });
        sketch.Line(body, 0.045f, gold);
        sketch.Fill(Shapes.Circle(0.07f, -2.2f, 0.055f), lacquer);
        sketch.Fill(Shapes.Circle(0.08f, -2.21f, 0.022f), paleGold);
    }

    static void Band(Sketch sketch, Random chance)
    {
        const int Signs = 24;
        const float Middle = 4.28f, Size = 0.25f;
        // There are two stones to a sign. The half step centres stone 2s on s / 24 of the circle,
        // the share at which sign s stands.
        for (var stone = 0; stone < 2 * Signs; stone++)
            sketch.Fill(RoundFloor.Stone(Inner, Radius - 0.08f, (stone - 0.5f) / (2 * Signs), (stone + 0.5f) / (2 * Signs), 0.006f),
                lacquer.Mixed(crimson, 0.45f * chance.NextSingle()));
        foreach (var (radius, wide) in new[] { (Inner, 0.07f), (Inner + 0.1f, 0.018f), (Radius - 0.15f, 0.018f), (Radius - 0.05f, 0.09f) })
            sketch.Line(Shapes.Circle(0, 0, radius), wide, gold);
        for (var sign = 0; sign < Signs; sign++)
        {
            var at = Around(sign * MathF.Tau / Signs, Middle);
            sketch.Canvas.Save();
            // The shift must come before the rotation, or it would go along turned axes. After
            // both, the sign is drawn around (0, 0) with its top pointing away from the floor's
            // middle; Restore undoes them for the next one.
            sketch.Canvas.Translate(at.X, at.Y);
            sketch.Canvas.RotateDegrees(sign * 360f / Signs);
            // Hammers and flames take turns, and as Signs is even the pattern closes without two
            // alike side by side.
            if (sign % 2 == 0) Hammer(sketch);
            else
                foreach (var (size, color) in new[] { (1f, gold), (0.86f, vermilion), (0.5f, paleGold) })
                    sketch.Fill(Shapes.Brush([new(0, Size * size), new(0.11f * size, 0.2f * Size), new(-0.05f * size, -1.1f * Size * size)],
                        0.18f * size, 0.30f * size, 0.005f)
                        .And(Shapes.Circle(0, 0.6f * Size * size, 0.13f * size)), color);
            sketch.Canvas.Restore();
        }
    }

    static void Hammer(Sketch sketch)
    {
        // At 0.27 m the disc reaches from 4.01 to 4.55 m, just between the two thin gold rings of
        // the band.
        sketch.Fill(Shapes.Circle(0, 0, 0.27f), gold);
        sketch.Fill(Shapes.Circle(0, 0, 0.24f), glass);
        sketch.Fill(Shapes.Box(new(-0.024f, -0.1f, 0.024f, 0.18f), 0.01f), paleGold);
        sketch.Fill(Shapes.Box(new(-0.13f, -0.16f, 0.13f, -0.05f), 0.02f), paleGold);
    }

    public static MeshSketch Lay() => RoundFloor.Lay(Radius, surface);
}
