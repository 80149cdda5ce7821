using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Paints the walls of a tower of white stone, its top above: rain has cut them into pillars, these broke at joints, and on each ledge
/// that is left grow trees.
/// </summary>
static class KarstPainter
{
    const int Wide = 512, High = 1024;

    static readonly Color
        bright = new(0.90f, 0.88f, 0.82f), grey = new(0.60f, 0.62f, 0.63f), deep = new(0.25f, 0.30f, 0.34f),
        rust = new(0.78f, 0.68f, 0.55f), moss = new(0.50f, 0.68f, 0.42f);

    static readonly SKColor shade = new(0xFF1D3A33), leaves = new(0xFF46704A), sunny = new(0xFFA3BC72);

    public static byte[] Paint()
    {
        var noise = new RepeatingNoise(17);
        var relief = new StoneRelief(Wide, High, (x, y) => Stands(noise, x, y));
        using var picture = relief.Paint((x, y, lit) => Stone(noise, x, y, lit));
        using var canvas = new SKCanvas(picture);
        Grow(canvas, relief, noise);
        return picture.ToPng();
    }

    /// <summary>How far the wall stands out at a place, about 0 to 2.</summary>
    static float Stands(RepeatingNoise noise, float x, float y)
    {
        var bent = x + 0.020f * noise.Stretched(x, y, 3, 5) + 0.006f * noise.Stretched(x, y, 11, 19);
        return 1.10f * Pillars(noise, bent, y, columns: 5, joints: 6, number: 1)
            + 0.42f * Pillars(noise, bent, y, columns: 13, joints: 15, number: 2)
            + 0.10f * Pillars(noise, bent, y, columns: 31, joints: 23, number: 3)
            + 0.42f * noise.Cloud(x, y, 7) + 0.10f * noise.Cloud(x, y, 23) + 0.10f * noise.Stretched(x, y, 29, 9);
    }

    /// <summary>Round pillars side by side, each broken into blocks of which some stand back.</summary>
    static float Pillars(RepeatingNoise noise, float x, float y, int columns, int joints, int number)
    {
        var at = x * columns;
        var column = (int)MathF.Floor(at);
        var low = column + 0.28f * noise.Chance(Turn(column), number);
        var high = column + 1 + 0.28f * noise.Chance(Turn(column + 1), number);
        if (at < low) (column, low, high) = (column - 1, column - 1 + 0.28f * noise.Chance(Turn(column - 1), number), low);
        else if (at > high) (column, low, high) = (column + 1, high, column + 2 + 0.28f * noise.Chance(Turn(column + 2), number));
        var across = 2 * (at - low) / (high - low) - 1;
        var round = MathF.Sqrt(Math.Max(1 - across * across, 0));

        var up = (1 - y) * joints + 3 * noise.Chance(Turn(column), number + 20) + 0.5f * noise.At(x, y, 5);
        var block = (int)MathF.Floor(up);
        var share = up - block;
        var back = noise.Chance(Turn(column) + 40, block + 100 * number);
        var next = noise.Chance(Turn(column) + 40, block + 1 + 100 * number);
        var steps = Ease.Mix(back, next, Ease.Step(0.93f, 1, share));
        return round * (0.7f + 0.3f * noise.Chance(Turn(column), number + 9)) + 0.42f * steps - 0.08f * share;

        int Turn(int index) => (index % columns + columns) % columns;
    }

    static Color Stone(RepeatingNoise noise, float x, float y, float lit)
    {
        var stain = noise.Stretched(x + 0.01f * noise.At(x, y, 9), y, 31, 4) + 0.6f * noise.Stretched(x, y, 83, 9);
        lit *= 1 + 0.17f * stain + 0.09f * noise.At(x, y, 140);
        var stone = Color.Lerp(Color.Lerp(deep, grey, Ease.Step(0, 0.42f, lit)), bright, Ease.Step(0.36f, 0.85f, lit));
        stone = Color.Lerp(stone, moss * stone, 0.8f * Wooded(noise, x, y));
        return Color.Lerp(stone, rust * stone, 0.55f * Ease.Step(-0.2f, 0.9f, noise.Stretched(x, y, 7, 5) + 0.4f * stain));
    }

    /// <summary>How green a wall is, from 0 to 1: woods climb it in patches, with bare stone between them.</summary>
    static float Wooded(RepeatingNoise noise, float x, float y) =>
        Ease.Step(0.02f, 0.26f, noise.Cloud(x, y, 4) + 0.12f * noise.At(x, y, 13));

    /// <summary>Trees take hold wherever rock steps out below them, and cover the top.</summary>
    static void Grow(SKCanvas canvas, StoneRelief relief, RepeatingNoise noise)
    {
        var chance = new Random(4);
        for (var y = -10; y < High; y += 3)                                   // the lower ones stand before the others
            for (var tree = 0; tree < 26; tree++)
            {
                var x = chance.Next(Wide);
                var ledge = relief.At(x, y + 7) - relief.At(x, y - 3);
                var isTop = y < 6 + 40 * relief.At(x, Math.Max(y, 0));
                var isWooded = Wooded(noise, (float)x / Wide, Math.Max(y, 0f) / High) > 0.35f + 0.5f * chance.NextSingle();
                if (!isTop && !isWooded && ledge < 0.05f + 0.30f * chance.NextSingle()) continue;
                var size = (isTop ? 13 : 17) * (0.7f + 0.6f * chance.NextSingle());
                foreach (var turn in new[] { -Wide, 0, Wide }) Tree(canvas, x + turn, y, size,
                    0.5f * Ease.Step(0.1f, -0.25f, noise.Cloud((float)x / Wide, (float)y / High, 11)), new Random(x + y * Wide));
            }
    }

    /// <param name="dark">How much of it lies in the shade of the wood above it, from 0 to 1.</param>
    static void Tree(SKCanvas canvas, float x, float y, float size, float dark, Random chance)
    {
        if (x < -40 || x > Wide + 40) return;
        for (var bough = 0; bough < 9; bough++)
        {
            var up = bough / 8f;
            var (aside, wide) = ((chance.NextSingle() - 0.5f) * 1.5f * size * (1 - 0.5f * up), size * (0.55f - 0.25f * up));
            var color = up < 0.4f ? shade.Mixed(leaves, up * 2) : leaves.Mixed(sunny, (up - 0.4f) * (0.7f + 0.6f * chance.NextSingle()));
            canvas.DrawOval(x + aside, y + 0.4f * size - 1.1f * size * up, wide, wide * 0.55f,
                new() { IsAntialias = true, Color = color.Mixed(shade, dark) });
        }
    }
}
