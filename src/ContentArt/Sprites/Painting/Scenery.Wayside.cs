using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>What stands or drifts close to the painter: a wanderer, bamboo, falling snow.</summary>
static partial class Scenery
{
    /// <summary>Somebody who looks into the distance, under a straw hat or an umbrella. With a size below 0 the wind comes from the right.</summary>
    public static void Wanderer(Sketch sketch, float x, float y, float size, bool hasUmbrella = false)
    {
        sketch.Canvas.Save();
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.Scale(size / 100, MathF.Abs(size) / 100);
        var cloth = Ink.Mixed(new(0xFF3B4650), 0.35f);
        sketch.Line("M-8 -40L-30 -9", 2.2f, Ink);                                                                            // his sword
        sketch.Fill("M-9 -9Q-9 -2 -12 2H-3L-2 -9ZM2 -9L3 3H12Q10 -3 8 -9Z", Ink);
        sketch.FillAlong(Shapes.Path("M-10 -61Q-16 -38 -20 -11Q-14 -6 -8 -9Q-1 -3 6 -8Q15 -3 24 -9Q32 -10 41 -18Q28 -24 19 -34Q12 -46 10 -60Q0 -67 -10 -61Z"), new(1, 0), cloth.Lighter(0.16f), cloth, Ink);
        sketch.Line("M-8 -40Q-12 -24 -13 -8M-3 -40Q-4 -20 -3 -7M3 -40Q8 -20 9 -7M8 -42Q18 -22 27 -11M10 -46Q20 -30 34 -19", 0.8f, Ink.Faded(0.8f));
        sketch.Fill("M-13 -43Q0 -38 13 -43L13.5 -38.5Q0 -34 -13.8 -38.5Z", Palette.Vermilion.Darker(0.2f));
        sketch.Stroke(Palette.Vermilion.Darker(0.2f), 2.5f, 3, 0.4f, new(10, -40), new(19, -37), new(27, -41), new(38, -36));
        sketch.Fill("M6 -62Q15 -58 18 -50L12.5 -44Q7 -49 2 -54Z", cloth.Lighter(0.05f));
        sketch.Fill(Shapes.Circle(-0.5f, -70, 5.8f).And(Shapes.Circle(0.5f, -77.5f, 2.8f)), Ink);
        sketch.Fill("M-5.5 -72Q-8 -60 -5 -48Q0 -44 3 -52Q12 -50 20 -54Q10 -58 5 -69Z", Ink);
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
