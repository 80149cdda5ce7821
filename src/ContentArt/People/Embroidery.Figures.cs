/*
 * Draws the animals from brushed shapes around the origin, about 1 in reach and with positive y
 * upwards. Emblem and Flying pick one by tribe and pass it to Place, which moves, turns and scales
 * the canvas around the drawing. Emblem sews its rings first, in its caller's units. Within an
 * animal the order of calls is the order of layers, so later threads cover earlier ones.
 */
using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>The animals that its people are known by, each in a circle of 1.</summary>
sealed partial class Embroidery
{
    /// <summary>
    /// For tribe 1 this shows the plain Bird, where Flying takes the Crane; only tribe 3 makes the
    /// bird a phoenix.
    /// </summary>
    void Emblem(Sketch sketch, float x, float y, float radius)
    {
        sketch.Fill(Shapes.Circle(x, y, radius * 1.02f), night);
        sketch.Line(Shapes.Circle(x, y, radius), radius * 0.075f, gold);
        sketch.Line(Shapes.Circle(x, y, radius * 0.89f), radius * 0.03f, lightGold);
        Place(sketch, x, y, radius, lean: 0, sketch =>
        {
            if (tribe == 2) Moth(sketch, hasMoon: true);
            else Bird(sketch, isPhoenix: tribe == 3);
        });
    }

    /// <summary>Places a drawing that was made in a circle of 1, leaning to the left by some degrees.</summary>
    static void Place(Sketch sketch, float x, float y, float size, float lean, Action<Sketch> draw, bool isTurned = false)
    {
        // A point goes through these calls from the last to the first: scaled and perhaps
        // mirrored, then turned, then moved. As the flip comes before the lean, a mirrored twin
        // needs the opposite lean.
        sketch.Canvas.Save();
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.RotateDegrees(lean);
        sketch.Canvas.Scale(isTurned ? -size : size, size);
        draw(sketch);
        sketch.Canvas.Restore();
    }

    /// <summary>A bird with raised wings, in a circle of 1.</summary>
    void Bird(Sketch sketch, bool isPhoenix)
    {
        const int Feathers = 9;
        foreach (var side in new[] { -1f, 1f })
        {
            for (var feather = 0; feather < Feathers; feather++)
            {
                // The nine feathers fan from -28 degrees, below level, to -28 + 8 * 11.5 = 64, and
                // grow from 0.66 to about 0.80. Side changes only the sign of x, so the wings
                // mirror each other.
                var (sin, cos) = MathF.SinCos((-28 + feather * 11.5f) * MathF.PI / 180);
                var length = 0.66f + 0.16f * feather / Feathers;
                var thread = isPhoenix ? feather % 2 == 0 ? gold : silk : feather < 3 ? silk : silver;
                sketch.Fill(Shapes.Brush([new(side * 0.05f, 0), new(side * (cos * 0.45f + 0.06f), sin * 0.45f - 0.06f),
                    new(side * cos * length, sin * length)],
                    0.05f, 0.12f, 0.03f), thread);
            }
            sketch.Fill(Shapes.Brush([new(side * 0.02f, 0.02f), new(side * 0.24f, 0.16f), new(side * 0.30f, 0.36f)], 0.10f, 0.16f, 0.03f),
                isPhoenix ? lightGold : gold);
            if (isPhoenix)
                foreach (var (aside, thread) in new[] { (0.62f, gold), (0.30f, silk) })
                    sketch.Fill(Shapes.Brush([new(side * 0.03f, -0.14f), new(side * aside * 0.5f, -0.46f),
                        new(side * aside * 0.95f, -0.62f), new(side * aside * 0.72f, -0.80f)], 0.05f, 0.10f, 0.12f), thread);
            else
                sketch.Fill(Shapes.Brush([new(side * 0.03f, -0.20f), new(side * 0.07f, -0.50f), new(side * 0.05f, -0.82f)],
                    0.03f, 0.035f, 0.03f), gold);
        }
        // Comes after the wings and tail, to cover their roots near x = 0.
        sketch.Fill(Shapes.Oval(new(-0.11f, -0.30f, 0.11f, 0.16f)), isPhoenix ? lightGold : silver);
        sketch.Fill(Shapes.Brush([new(0, 0.05f), new(0.05f, 0.28f), new(-0.02f, 0.48f), new(0, 0.62f)], 0.12f, 0.07f, 0.08f),
            isPhoenix ? lightGold : silver);
        sketch.Fill(Shapes.Circle(0, 0.64f, 0.065f), isPhoenix ? gold : new(0xFFD8402C));
        sketch.Fill(Shapes.Brush([new(0, 0.68f), new(0, 0.84f)], 0.06f, 0.03f, 0), gold);
    }

    /// <summary>The people's animal in flight, large enough to be known from some metres.</summary>
    void Flying(Sketch sketch, float x, float y, float radius, float lean, bool isTurned = false) => Place(sketch, x, y, radius, lean, sketch =>
    {
        if (tribe == 1) Crane(sketch);
        else if (tribe == 2) Moth(sketch, hasMoon: false);
        else Bird(sketch, isPhoenix: true);
    }, isTurned);

    /// <summary>A crane that flies to the left and up.</summary>
    void Crane(Sketch sketch)
    {
        // From back to front: legs, far wing, body, near wing, neck. The beak ends at -1.06 and
        // the near wing's feathers are up to 1.16 long, so a crane takes more room than its
        // radius.
        foreach (var up in new[] { 0.03f, -0.04f })
            sketch.Fill(Shapes.Brush([new(0.30f, -0.16f + up), new(0.66f, -0.26f + up), new(1.02f, -0.30f + up)], 0.05f, 0.035f, 0.03f), night);
        Wing(new(0.10f, -0.14f), from: -112, to: -38, longest: 0.80f);
        Outlined(Shapes.Brush([new(0.46f, -0.22f), new(0.10f, -0.10f), new(-0.24f, 0.02f)], 0.05f, 0.30f, 0.13f), silver);
        Wing(new(0.02f, 0.00f), from: 124, to: 30, longest: 1.16f);
        Outlined(Shapes.Brush([new(-0.16f, -0.02f), new(-0.44f, 0.02f), new(-0.58f, 0.18f), new(-0.80f, 0.26f)], 0.14f, 0.075f, 0.085f), silver);
        sketch.Fill(Shapes.Brush([new(-0.42f, 0.01f), new(-0.56f, 0.15f), new(-0.70f, 0.23f)], 0.02f, 0.06f, 0.02f), night);
        sketch.Fill(Shapes.Circle(-0.82f, 0.30f, 0.055f), new(0xFFD8402C));
        sketch.Fill(Shapes.Brush([new(-0.84f, 0.26f), new(-1.06f, 0.27f)], 0.05f, 0.03f, 0.01f), gold);

        // The first feathers are the longest, so that it is pointed; short white ones lie over the roots of the dark ones.
        void Wing(SKPoint root, float from, float to, float longest)
        {
            const int Feathers = 10;
            foreach (var (reaches, thread) in new[] { (1f, night), (0.74f, silk), (0.50f, silver) })
                for (var feather = Feathers - 1; feather >= 0; feather--)
                {
                    // Goes from 0 to 1, hence the divisor of one less than the count. Its square
                    // keeps the first feathers nearly whole: the near wing's dark layer falls from
                    // 1.16 to 0.52 * 1.16, about 0.60.
                    var share = feather / (Feathers - 1f);
                    var (sin, cos) = MathF.SinCos((from + (to - from) * share) * MathF.PI / 180);
                    var reach = reaches * longest * (1 - 0.48f * share * share);
                    // Bent is a share of the whole wing, not of this feather, and moves x alone,
                    // so tips trail away from the head equally far in long and short layers.
                    SKPoint At(float along, float bent) => new(root.X + cos * reach * along + bent * longest, root.Y + sin * reach * along);
                    Outlined(Shapes.Brush([At(0.05f, 0), At(0.55f, 0), At(1, 0.10f)], 0.05f, 0.13f * longest, 0.04f), thread);
                }
        }

        // The fill hides the inner part of the line and leaves a rim. Night shapes get a gold one,
        // as a dark rim would not show on them.
        void Outlined(SKPath shape, SKColor thread)
        {
            sketch.Line(shape, 0.035f, thread == night ? gold : night);
            sketch.Fill(shape, thread);
        }
    }

    /// <summary>A moth with long tails and eyes on its wings. Emblems show it before the crescent moon.</summary>
    void Moth(Sketch sketch, bool hasMoon)
    {
        // Leaves a crescent open at the top: the large circle spans y from -0.80 to 1.00 and the
        // cut from -0.46 to 1.14, so it is thickest, 0.34, at the bottom.
        if (hasMoon) sketch.Fill(Shapes.Circle(0, 0.10f, 0.90f).Without(Shapes.Circle(0, 0.34f, 0.80f)), lightGold);
        foreach (var side in new[] { -1f, 1f })
        {
            SKPoint At(float aside, float up) => new(side * aside, up);
            Wing([At(0.06f, -0.02f), At(0.30f, -0.30f), At(0.34f, -0.62f), At(0.50f, -0.96f)], 0.16f, 0.30f, 0.08f, silk);
            Wing([At(0.04f, 0.10f), At(0.40f, 0.30f), At(0.86f, 0.58f)], 0.12f, 0.46f, 0.10f, silver);
            Wing([At(0.06f, 0.06f), At(0.40f, 0.14f), At(0.72f, 0.24f)], 0.10f, 0.22f, 0.04f, silk);
            foreach (var (radius, thread) in new[] { (0.115f, gold), (0.080f, night), (0.035f, silver) })
            {
                sketch.Fill(Shapes.Circle(side * 0.50f, 0.36f, radius), thread);
                sketch.Fill(Shapes.Circle(side * 0.28f, -0.34f, radius * 0.7f), thread);
            }
            sketch.Fill(Shapes.Brush([At(0.02f, 0.24f), At(0.12f, 0.44f), At(0.28f, 0.54f)], 0.03f, 0.07f, 0.02f), gold);
        }
        // Sewn after both sides, so that it covers the wing roots, which start within 0.06 of the
        // middle.
        sketch.Fill(Shapes.Brush([new(0, 0.28f), new(0, 0), new(0, -0.34f)], 0.10f, 0.15f, 0.05f), gold);

        // The rim can be night each time, since the callers pass silk or silver.
        void Wing(SKPoint[] way, float first, float middle, float last, SKColor thread)
        {
            var wing = Shapes.Brush(way, first, middle, last);
            sketch.Line(wing, 0.06f, night);
            sketch.Fill(wing, thread);
        }
    }
}
