using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>Paints the parts of a <see cref="Spruce"/>: a whole tree for those far away, a bough from above, and hanging twigs.</summary>
static class SprucePainter
{
    /// <summary>Pixels along a side of the picture. The tree is in its left half, and the bough over the twigs in its right half.</summary>
    const int Size = 2048;

    /// <summary>The thickness of needles on boughs that hang over a road.</summary>
    const float Fine = 0.19f;

    static readonly SKColor deep = new(0xFF18332E), mid = new(0xFF426F61), light = new(0xFFC4E6D4), bark = new(0xFF2A2622);

    public static byte[] Paint()
    {
        var info = new SKImageInfo(Size, Size, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var surface = SKSurface.Create(info.WithAlphaType(SKAlphaType.Premul));
        Field(0, 0, 50, 100, Tree);
        Field(50, 0, 50, 50, Bough);
        Field(50, 50, 50, 50, Twigs);
        using var picture = new SKBitmap(info);
        surface.ReadPixels(info, picture.GetPixels(), picture.RowBytes, 0, 0);
        foreach (ref var here in picture.Colors())               // clear pixels have the needles' colour, or the needles would have pale edges
            if (here.Alpha < 255) here = mid.Mixed(here, here.Alpha / 255f).WithAlpha(here.Alpha);
        return picture.ToPng();

        void Field(float x, float y, float wide, float high, Action<Sketch, Random> paint)
        {
            surface.Canvas.Save();
            surface.Canvas.Scale(Size / 100f);
            surface.Canvas.Translate(x, y);
            surface.Canvas.ClipRect(new(0.6f, 0.6f, wide - 0.6f, high - 0.6f));
            paint(new Sketch(surface.Canvas, wide, high), new Random(7));
            surface.Canvas.Restore();
        }
    }

    /// <param name="lit">The light, from 0 in the dark inside of the tree to 1 at the tips.</param>
    static SKColor Tone(float lit) => lit < 0.5f ? deep.Mixed(mid, Math.Max(lit, 0) * 2) : mid.Mixed(light, Math.Min(lit, 1) * 2 - 1);

    /// <summary>A twig with needles on both sides.</summary>
    /// <param name="thick">The thickness of a needle. Near ones are single; far ones must be thicker, or they would vanish.</param>
    static void Twig(Sketch sketch, Random chance, SKPoint from, float turn, float length, float needle, float dark, float bright,
        float thick = 0.30f)
    {
        for (var away = 0f; away < length; away += 1.15f * thick)
        {
            var share = away / length;
            var (x, y) = (from.X + MathF.Cos(turn) * away, from.Y + MathF.Sin(turn) * away);
            var lit = dark + (bright - dark) * share * share;
            foreach (var aside in new[] { -1, 1 })
            {
                var color = Tone(lit + 0.26f * (chance.NextSingle() - 0.5f));
                var (sin, cos) = MathF.SinCos(turn + aside * (0.85f - 0.4f * share) + 0.3f * (chance.NextSingle() - 0.5f));
                var long_ = needle * (1 - 0.45f * share);
                sketch.Line(Shapes.Line(x, y, x + cos * long_, y + sin * long_), thick, color);
            }
        }
    }

    /// <summary>The whole tree: boughs over one another, dark towards the stem, with gaps on either side.</summary>
    static void Tree(Sketch sketch, Random chance)
    {
        const int Tiers = 25;
        sketch.Line(Shapes.Line(25, 8, 25, 99.5f), 1.1f, bark);
        for (var tier = 0; tier < Tiers; tier++)
        {
            var up = tier / (Tiers - 1f);
            var (y, reach) = (85 - 81 * MathF.Pow(up, 0.92f), 1.2f + 21 * MathF.Pow(1 - up, 0.86f));
            var boughs = 6 + (int)(9 * (1 - up));
            float[] grown = [Grown(tier, 1.7f), Grown(tier, 4.1f)];              // left and right
            for (var bough = 0; bough < boughs; bough++)
            {
                var side = (bough * 0.618034f % 1 * 2 - 1) * (0.50f + 0.72f * MathF.Sqrt(chance.NextSingle()));        // how far it turns aside
                side *= grown[side < 0 ? 0 : 1];
                var (length, own) = (reach * MathF.Abs(side), 0.44f * (chance.NextSingle() - 0.5f));
                var root = y + (0.6f + 0.13f * reach) * (2 * chance.NextSingle() - 1);                        // no two hang alike
                var sags = 0.22f + 0.50f * chance.NextSingle() + 0.16f * (1 - up);
                for (var along = 0f; along < 1; along += 0.9f / (length + 1.5f))
                {
                    var at = new SKPoint(25 + reach * side * along, root
                        + reach * (sags * along * along + 0.10f * along) - 0.09f * reach * Ease.Step(0.65f, 1, along));
                    var hang = (1.1f + 0.15f * reach) * (0.35f + 1.1f * chance.NextSingle()) * (1.15f - 0.6f * along);
                    var lit = 0.02f + own + 0.74f * along * along * (0.5f + 0.5f * MathF.Abs(side));
                    var down = MathF.PI / 2 - 0.5f * MathF.Sign(side);
                    Twig(sketch, chance, at, down, hang, 0.75f, 0.55f * lit, 0.55f * lit + 0.10f, 0.24f);
                    var above = down - 0.45f * MathF.Sign(side);                                 // the lit side
                    Twig(sketch, chance, at, above, 0.55f * hang, 0.65f, lit + 0.04f, lit + 0.26f, 0.22f);
                }
            }
            for (var front = -1; front <= 1; front++)                            // boughs that point at whoever looks hide the stem
                Twig(sketch, chance, new(25 + 0.11f * reach * front, y + 0.04f * reach),
                    MathF.PI / 2 - 0.35f * front + 0.2f * (chance.NextSingle() - 0.5f),
                    0.24f * reach + 1.8f * chance.NextSingle() + 1, 0.85f, 0.10f, 0.56f, 0.24f);
        }
        Twig(sketch, chance, new(25, 7), -MathF.PI / 2, 5.5f, 0.8f, 0.3f, 0.8f);

        // The reach of a tier on one side, as a share of the full one: wind and snow have broken some.
        static float Grown(int tier, float side) => 0.74f + 0.20f * MathF.Sin(tier * 1.45f + side) + 0.13f * MathF.Sin(tier * 0.62f + 2.3f * side);
    }

    /// <summary>The bough from its root below to its tip, with gaps between its twigs.</summary>
    static void Bough(Sketch sketch, Random chance)
    {
        const int Sides = 9;
        for (var side = 0; side < 2 * Sides; side++)
        {
            var (along, aside) = ((side + 0.5f) / (2 * Sides), side % 2 * 2 - 1);
            var from = new SKPoint(25 + 0.8f * MathF.Sin(along * 9), 49.5f - 45 * along);
            var widest = MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(along * 0.95f + 0.05f, 0.72f)), 0.8f);
            var length = (3 + 21 * widest) * (0.58f + 0.50f * chance.NextSingle());
            var turn = -MathF.PI / 2 + aside * (1.04f - 0.5f * along) + 0.26f * (chance.NextSingle() - 0.5f);
            var (sin, cos) = MathF.SinCos(turn);
            Spray(new(from.X + 0.5f, from.Y + 1.1f), 0.82f, 0, 0.16f);                          // its shade on what grows below
            Spray(from, 1, 0.20f, 1);

            void Spray(SKPoint root, float size, float dark, float bright)
            {
                for (var away = 0.16f; away < 0.94f; away += 1.9f / length)
                    foreach (var lesser in new[] { -1, 1 })
                        Twig(sketch, chance, new(root.X + cos * length * away, root.Y + sin * length * away),
                            turn + lesser * (0.62f + 0.3f * chance.NextSingle()),
                            size * ((1 - away) * 3.4f + 0.8f), 0.8f, dark + 0.30f * bright * away, (0.46f + 0.54f * away) * bright, Fine);
                Twig(sketch, chance, root, turn, length, 0.95f, dark, 1.08f * bright, Fine);
            }
        }
        sketch.Line(Shapes.Line(25, 50, 25, 8), 0.6f, bark);
        Twig(sketch, chance, new(25, 34), -MathF.PI / 2, 32, 1.1f, 0.1f, 1.1f, Fine);
    }

    /// <summary>The hanging twigs of a bough, from its root on the left to its tip on the right.</summary>
    static void Twigs(Sketch sketch, Random chance)
    {
        for (var row = 0; row < 2; row++)
            for (var x = 1.6f; x < 48.4f; x += 1 + 0.9f * chance.NextSingle())
            {
                var length = (14 + 33 * MathF.Sin(MathF.PI * MathF.Pow(x / 50, 0.8f))) * (0.34f + 0.66f * chance.NextSingle());
                var turn = MathF.PI / 2 + 0.34f * (chance.NextSingle() - 0.4f);
                var (dark, bright) = row == 0 ? (0.02f, 0.34f) : (0.10f, 0.62f + 0.40f * x / 50);
                for (var away = 0.15f; away < 0.85f; away += 0.16f)
                    Twig(sketch, chance, new(x + MathF.Cos(turn) * length * away, MathF.Sin(turn) * length * away), turn
                        + 0.55f * (chance.Next(2) * 2 - 1), 0.26f * length, 0.85f, dark + 0.25f * away, bright * (0.4f + 0.6f * away), Fine);
                Twig(sketch, chance, new(x, 0), turn, length, 1, dark, bright, Fine);
            }
    }
}
