/*
 * Paints plants straight onto a sketch, in pixels, with y growing downwards. The methods take
 * their chance from the caller's Random, so one draw more or less changes whatever is painted
 * afterwards. Branch draws the twigs and remembers places on them, paints the bark over their
 * roots, and at last hands those places to the caller's bloom, which may call Needles or Blossom
 * there. Nothing is kept between calls, and what is painted later covers what came before.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Trees and branches, drawn with a fine brush. Lengths are pixels.</summary>
static class InkPlants
{
    /// <summary>A pine on a far cliff: a bent trunk, and needles as flat clouds.</summary>
    public static void FarPine(Sketch sketch, SKPoint foot, float size, SKColor ink, SKColor needles, Random chance)
    {
        var lean = size * 0.35f * (2 * chance.NextSingle() - 1);
        // Half-way up it has gone a fifth of the lean, so the trunk bends mostly in its upper
        // half. The lean is at most 0.35 of the size to either side.
        SKPoint[] trunk = [foot, new(foot.X + lean * 0.2f, foot.Y - size * 0.5f), new(foot.X + lean, foot.Y - size)];
        sketch.Stroke(ink, size * 0.07f, size * 0.05f, size * 0.02f, trunk);
        for (var tier = 0; tier < 5; tier++)
        {
            // Tiers climb from 0.42 of the trunk to 0.42 + 0.145 * 4 = 1, its very tip, and narrow
            // from 0.44 to 0.16 of the size before chance changes that by up to 30%.
            var middle = Shapes.Along(trunk, 0.42f + 0.145f * tier);
            var wide = size * (0.44f - 0.07f * tier) * (0.7f + 0.6f * chance.NextSingle());
            middle.X += wide * 0.5f * (2 * chance.NextSingle() - 1);
            for (var dab = 0; dab < 9; dab++)
            {
                var at = new SKPoint(middle.X + wide * (2 * chance.NextSingle() - 1),
                    middle.Y + size * 0.05f * (2 * chance.NextSingle() - 1));
                var half = size * (0.05f + 0.07f * chance.NextSingle());
                sketch.Stroke(ink.Mixed(needles, 0.7f * chance.NextSingle()).Faded(0.85f), size * 0.01f, size * 0.06f, size * 0.01f,
                    new(at.X - half, at.Y + half * 0.25f), new(at.X, at.Y - half * 0.3f), new(at.X + half, at.Y + half * 0.2f));
            }
        }
    }

    /// <summary>A branch close to the painter, with twigs on both sides.</summary>
    /// <param name="way">From where it grows to its tip.</param>
    /// <param name="bloom">Draws what grows at a twig's end.</param>
    public static void Branch(
        Sketch sketch, SKPoint[] way, float thick, int twigs, SKColor ink, Random chance, Action<SKPoint, Random> bloom)
    {
        var ends = new List<SKPoint>();
        for (var twig = 0; twig < twigs; twig++)
        {
            // With 9 twigs the shares run from 0.18 to 0.91. The point 0.02 further on gives the
            // direction of the branch there; it stays within the way for up to 41 twigs.
            var share = 0.18f + 0.82f * twig / twigs;
            var (from, ahead) = (Shapes.Along(way, share), Shapes.Along(way, share + 0.02f));
            // Even twigs turn to one side and odd ones to the other, by 0.45 to 1.05 radians.
            var angle = MathF.Atan2(ahead.Y - from.Y, ahead.X - from.X) + (twig % 2 * 2 - 1) * (0.45f + 0.6f * chance.NextSingle());
            var length = thick * (4 + 7 * chance.NextSingle()) * (1.25f - share * 0.5f);
            var bend = new SKPoint(from.X + MathF.Cos(angle) * length * 0.5f, from.Y + MathF.Sin(angle) * length * 0.5f + thick * 0.3f);
            var tip = new SKPoint(from.X + MathF.Cos(angle - 0.15f) * length, from.Y + MathF.Sin(angle - 0.15f) * length);
            sketch.Stroke(ink, thick * 0.55f * (1.25f - share), thick * 0.34f * (1.25f - share), thick * 0.06f, from, bend, tip);
            ends.Add(tip);
            ends.Add(bend);
            // Nine twigs give 9 tips, 9 bends and 5 places between them, so bloom is called 23
            // times.
            if (twig % 2 == 0) ends.Add(new((bend.X + tip.X) / 2, (bend.Y + tip.Y) / 2));
        }
        for (var layer = 0; layer < 3; layer++)                     // bark: the brush goes over it again, a little aside
        {
            var aside = thick * 0.12f * (layer - 1);
            SKPoint[] moved =
                [.. way.Select(point => new SKPoint(point.X, point.Y + aside + thick * 0.12f * (chance.NextSingle() - 0.5f)))];
            Calligraphy.Draw(sketch, moved, [thick, thick * 1.1f, thick * 0.7f, thick * 0.45f, thick * 0.05f], 0.5f,
                layer == 2 ? ink.Lighter(0.16f) : ink, 3 + layer);
        }
        foreach (var end in ends) bloom(end, chance);
    }

    /// <summary>Needles of a pine: a fan of fine lines over a wash.</summary>
    public static void Needles(Sketch sketch, SKPoint root, float size, SKColor ink, SKColor wash, Random chance)
    {
        var cloud = Shapes.Oval(new(root.X - size * 0.95f, root.Y - size * 0.62f, root.X + size * 0.95f, root.Y + size * 0.18f));
        sketch.Glow(cloud, size * 0.16f, wash.Faded(0.6f));
        const int Count = 34;
        for (var needle = 0; needle < Count; needle++)
        {
            // Runs from 0.19 radians below the horizontal on the right, over the top, to as far
            // below it on the left, give or take 0.05. Dividing by Count - 1 lets the last needle
            // reach that end.
            var angle = -MathF.PI * (-0.06f + 1.12f * needle / (Count - 1)) + 0.10f * (chance.NextSingle() - 0.5f);
            var length = size * (0.72f + 0.30f * chance.NextSingle());
            var tip = new SKPoint(root.X + MathF.Cos(angle) * length, root.Y + MathF.Sin(angle) * length * 0.72f);
            sketch.Stroke(ink.Mixed(wash, 0.45f * chance.NextSingle()), size * 0.028f, size * 0.020f, size * 0.004f,
                root, new((root.X + tip.X) / 2, (root.Y + tip.Y) / 2 - size * 0.03f), tip);
        }
    }

    /// <summary>A blossom of the plum, which opens in the snow.</summary>
    public static void Blossom(Sketch sketch, SKPoint middle, float size, SKColor color, SKColor ink, Random chance)
    {
        // The petals stand 72 degrees apart, so a turn below 72 already covers every position of
        // the flower.
        var turn = chance.NextSingle() * 72;
        for (var petal = 0; petal < 5; petal++)
        {
            var (sin, cos) = MathF.SinCos((turn + petal * 72) * MathF.PI / 180);
            var at = new SKPoint(middle.X + cos * size * 0.5f, middle.Y + sin * size * 0.45f);
            var round = Shapes.Circle(at.X, at.Y, size * 0.40f);
            sketch.FillAround(round, middle, size, color.Darker(0.25f), color, color.Lighter(0.35f));
            sketch.Line(round, size * 0.03f, color.Darker(0.45f).Faded(0.6f));
        }
        for (var thread = 0; thread < 9; thread++)
        {
            // Nine steps of 0.7 radians make 6.3, about one full turn.
            var (sin, cos) = MathF.SinCos(thread * 0.7f + turn);
            var tip = new SKPoint(middle.X + cos * size * 0.38f, middle.Y + sin * size * 0.34f);
            sketch.Line(Shapes.Line(middle.X, middle.Y, tip.X, tip.Y), size * 0.025f, ink.Faded(0.8f));
            sketch.Fill(Shapes.Circle(tip.X, tip.Y, size * 0.045f), new SKColor(0xFFF2C84A));
        }
    }
}
