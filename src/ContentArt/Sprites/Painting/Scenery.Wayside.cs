using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>What stands or drifts close to the painter: a wanderer, bamboo, falling snow.</summary>
static partial class Scenery
{
    /// <summary>Somebody who looks into the distance, under a straw hat or an umbrella.</summary>
    public static void Wanderer(Sketch sketch, float x, float y, float size, bool hasUmbrella = false)
    {
        sketch.Canvas.Save();
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.Scale(size / 100);
        var cloth = Ink.Mixed(new(0xFF3B4650), 0.35f);
        sketch.Fill("M-8 -6L-9 7L-2 7L-1 -6ZM2 -6L3 7L10 7L8 -6Z", Ink);
        sketch.Fill("M-17 -1Q-17 -34 -10 -58Q-6 -66 0 -66Q6 -66 10 -58Q18 -32 19 -3Q10 1 1 -2Q-8 2 -17 -1Z", cloth);
        sketch.Line("M-5 -52Q-9 -28 -9 -4M4 -54Q10 -28 11 -4", 0.9f, Ink.Faded(0.8f));
        sketch.Fill("M-11 -40L12 -37L12 -33L-11 -36Z", Palette.Vermilion.Darker(0.2f));
        sketch.Fill(Shapes.Circle(0, -70, 7), Ink);
        if (hasUmbrella)
        {
            sketch.Line("M9 -46L13 -104", 1.6f, new(0xFF4A3020));
            sketch.Fill(
                "M-33 -78Q-18 -101 11 -108Q42 -102 53 -78Q44 -81 39 -78Q32 -82 25 -79Q17 -83 10 -79Q2 -83 -5 -79" +
                "Q-12 -82 -19 -79Q-26 -81 -33 -78Z", Palette.Vermilion);
            sketch.Line(
                "M11 -107Q-6 -98 -19 -79M11 -107Q4 -96 -5 -79M11 -107V-79M11 -107Q20 -96 25 -79M11 -107Q30 -98 39 -78",
                0.8f, Palette.Ink.Faded(0.45f));
            sketch.Fill("M9 -107H13V-113H9Z", Ink);
        }
        else
        {
            sketch.Stroke(Palette.Vermilion, 3, 5, 0.6f, new(4, -62), new(17, -66), new(29, -59), new(44, -67));
            sketch.Fill("M-24 -70Q-9 -78 0 -90Q9 -78 24 -70Q0 -62 -24 -70Z", new(0xFF8C7448));
            sketch.Line("M0 -89L-14 -70M0 -89L-5 -67.5M0 -89L5 -67.5M0 -89L14 -70", 0.6f, Ink.Faded(0.5f));
            sketch.Line("M-20 -66L17 -20", 2.6f, Ink);
            sketch.Line("M-20 -66L-13 -57", 3.4f, new(0xFF7E3526));
        }
        sketch.Canvas.Restore();
    }

    /// <summary>Stalks of bamboo that lean apart, with leaves like strokes of a small brush.</summary>
    public static void Bamboo(Sketch sketch, float x, float y, float size, int stalks, int seed, SKColor haze = default)
    {
        var chance = new Random(seed);
        for (var stalk = 0; stalk < stalks; stalk++)
        {
            var depth = 1 - stalk / (float)stalks;                       // the nearest comes last
            var color = Ink.Mixed(new(0xFF34504A), 0.45f).Mixed(haze, 0.5f * depth);
            var lit = new SKColor(0xFF9DB5A6).Mixed(haze, 0.3f);
            var thick = size * (0.010f + 0.008f * (1 - depth));
            var foot = x + (chance.NextSingle() - 0.5f) * size * 0.16f;
            var lean = (chance.NextSingle() - 0.5f) * size * 0.16f;
            SKPoint At(float share) => new(foot + lean * share * share, y - size * share);

            const int joints = 11;
            for (var joint = 0; joint < joints; joint++)
            {
                var (from, to) = (At(joint / (float)joints), At((joint + 1f) / joints));
                var middle = new SKPoint((from.X + to.X) / 2, (from.Y + to.Y) / 2);
                sketch.Stroke(color, thick * 1.2f, thick * 0.84f, thick * 1.2f, from, middle, to);
                var aside = new SKPoint(-thick * 0.27f, 0);
                sketch.Stroke(color.Mixed(lit, 0.5f), thick * 0.05f, thick * 0.24f, thick * 0.05f, from + aside, middle + aside, to + aside);
                sketch.Stroke(Ink.Mixed(color, 0.3f), thick * 0.05f, thick * 0.13f, thick * 0.05f, new(to.X - thick * 0.62f, to.Y), new(to.X, to.Y + thick * 0.1f), new(to.X + thick * 0.62f, to.Y));
                if (joint < 3) continue;
                var side = joint % 2 * 2 - 1;
                var twig = new SKPoint(to.X + side * size * (0.05f + 0.05f * chance.NextSingle()), to.Y - size * 0.035f);
                sketch.Stroke(color, thick * 0.3f, thick * 0.22f, thick * 0.1f, to, new((to.X + twig.X) / 2, to.Y - size * 0.026f), twig);
                for (var leaf = 0; leaf < 7; leaf++)
                {
                    var along = 0.35f + 0.65f * leaf / 6;
                    var root = new SKPoint(to.X + (twig.X - to.X) * along, to.Y + (twig.Y - to.Y) * along);
                    var angle = (90 - side * (15 + 60 * chance.NextSingle())) * MathF.PI / 180;
                    var length = size * (0.045f + 0.035f * chance.NextSingle());
                    var tip = new SKPoint(root.X + MathF.Cos(angle) * length, root.Y + MathF.Sin(angle) * length);
                    var belly = new SKPoint((root.X + tip.X) / 2 + side * length * 0.06f, (root.Y + tip.Y) / 2 - length * 0.06f);
                    sketch.Stroke(color.Mixed(new(0xFF5D7468), 0.3f * chance.NextSingle()), 0.5f, size * 0.0085f, 0.3f, root, belly, tip);
                }
            }
        }
    }

    public static void Snowfall(Sketch sketch, int flakes, int seed)
    {
        var chance = new Random(seed);
        for (var i = 0; i < flakes; i++)
        {
            var near = MathF.Pow(chance.NextSingle(), 5);
            var size = sketch.Height * (0.0011f + 0.0045f * near);
            var flake = Shapes.Circle(sketch.Width * chance.NextSingle(), sketch.Height * chance.NextSingle(), size);
            sketch.Glow(flake, 0.6f + 5 * near, SKColors.White.Faded(0.85f - 0.35f * near));
        }
    }
}
