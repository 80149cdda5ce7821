/*
 * Computes square pictures of rock, bone and falling water and returns them as PNG bytes. Most
 * painters hand a colour function to the private Paint, which calls it for each pixel with x and y
 * from 0 up to, but not including, 1. PaintSandstone instead goes through a StoneRelief of twice
 * the size, which gives its colour function the light as well. Noise comes from RepeatingNoise
 * with fixed seeds, and its counts are whole numbers, so that opposite edges can meet when the
 * picture is tiled.
 */
using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Paints rock, in grey ink or red, bone, and water that falls.</summary>
static class RockPainter
{
    const int Size = 512;

    public static byte[] Paint()
    {
        var (noise, faces) = (new RepeatingNoise(21), new Facets(6));
        return Paint((x, y) =>
        {
            var wash = noise.Cloud(x, y, 3);
            var tone = 0.76f + 0.20f * faces.At(x, y) + 0.07f * wash;
            // The wash tints as well as lightens: at 0.5 red is multiplied by 1 and blue by 0.975,
            // so lighter patches are warmer.
            return new(tone * (0.985f + 0.03f * wash), tone, tone * (0.99f - 0.03f * wash));
        });
    }

    /// <summary>Red stone in beds of many shades, worn back, broken and stained.</summary>
    public static byte[] PaintSandstone()
    {
        var noise = new RepeatingNoise(33);
        Color[] shades = [new(0.94f, 0.78f, 0.62f), new(0.82f, 0.56f, 0.42f), new(0.70f, 0.43f, 0.34f), new(0.90f, 0.68f, 0.50f),
            new(0.60f, 0.39f, 0.35f)];
        var relief = new StoneRelief(Size * 2, Size * 2, (x, y) =>
            Bed(x, y, 7, 5).Out + 0.50f * Bed(x, y, 23, 7).Out + 0.12f * Bed(x, y, 71, 8).Out
            + 0.50f * noise.Cloud(x, y, 13) + 0.20f * noise.Stretched(x, y, 29, 5) + 0.10f * noise.At(x, y, 90));
        using var picture = relief.Paint((x, y, lit) =>
        {
            // The arguments must equal those of the first two beds in the relief, or the shades
            // would not follow the ledges.
            var (wide, thin) = (Bed(x, y, 7, 5).Number, Bed(x, y, 23, 7).Number);
            var stone = Color.Lerp(shades[wide % shades.Length], shades[thin % shades.Length], 0.42f);
            var streaks = noise.Stretched(x + 0.02f * noise.At(x, y, 7), y, 17, 4) + 0.5f * noise.Stretched(x, y, 71, 7);
            var stain = Ease.Step(0.15f, 0.8f, streaks);
            var tone = (0.38f + 1.08f * lit) * (1 - 0.22f * stain);
            // Powers above 1 make shadows redder: a tone of 0.5 leaves red at 0.5, but takes green
            // to 0.48 and blue to 0.47.
            return new(stone.R * tone, stone.G * MathF.Pow(tone, 1.06f), stone.B * MathF.Pow(tone, 1.08f));
        });
        return picture.ToPng();

        // The bed at a place, by its number, and how far it stands out; each is broken into some blocks.
        (float Out, int Number) Bed(float x, float y, int beds, int blocks)
        {
            var bent = y + 0.012f * noise.At(x, y, 3);
            var at = bent * beds + 0.7f * noise.Stretched(0, y, 1, beds / 2) + 0.16f * noise.Stretched(x, y, 17, beds);
            var number = (int)MathF.Floor(at);
            // From y = 0 to 1 the number rises by the count of beds, so the remainder gives both
            // edges the same bed. Adding beds first handles negatives: of 7 beds, -1 becomes 6.
            var (top, bed) = (at - number, (number % beds + beds) % beds);
            var along = (x + 0.5f * noise.Chance(bed, beds) + 0.012f * noise.At(x, y, 11)) * blocks;
            var across = along - MathF.Floor(along);
            var isSplit = noise.Chance(bed, 7 + (int)MathF.Floor(along)) > -0.2f;
            // The limits run from high to low, so the cleft is deepest at the block's edge and
            // ends at 0.09 of its width.
            var cleft = isSplit ? Ease.Step(0.09f, 0, Math.Min(across, 1 - across)) : 0;
            var hard = 0.5f + 0.5f * noise.Chance(bed, beds + 1);
            // This is 0 at 0.4 of the bed, 0.3 at its upper edge and 1 at its lower one.
            var worn = MathF.Pow(MathF.Abs(2 * top - 0.8f) / 1.2f, 3);                     // round edges, the lower one more
            return (hard * (1 - 0.8f * worn) - 0.75f * cleft + 0.3f * noise.Chance(bed + 9, (int)MathF.Floor(along) + beds), bed);
        }
    }

    /// <summary>Old bone: fibres with pores between them, cracks, and dirt in them.</summary>
    public static byte[] PaintBone()
    {
        var noise = new RepeatingNoise(41);
        return Paint((x, y) =>
        {
            var (fibres, wash) = (noise.Stretched(x, y, 61, 9), noise.Cloud(x, y, 4));
            var bent = x + 0.03f * noise.At(x, y, 7);
            // The absolute value is near 0 only where the noise changes sign, which draws thin
            // winding lines: the cracks.
            var along = MathF.Abs(noise.Stretched(bent, y, 9, 3) + 0.25f * noise.At(x, y, 17));
            var across = MathF.Abs(noise.Stretched(x, y, 4, 11) + 0.35f * noise.At(x, y, 13));
            var crack = Math.Max(Ease.Step(0.045f, 0.012f, along) * Ease.Step(-0.15f, 0.1f, wash),
                Ease.Step(0.040f, 0.012f, across) * Ease.Step(0, 0.2f, noise.Cloud(x, y, 3)));
            // Reads the same lines as the lengthwise cracks but with wider limits, so dirt lies
            // around them.
            var dirt = Math.Clamp(0.75f * Ease.Step(0.22f, 0.03f, along) * Ease.Step(-0.2f, 0.2f, wash)
                + 0.6f * Ease.Step(0.05f, -0.35f, wash), 0, 1);
            var tone = (0.93f + 0.16f * fibres + 0.12f * wash) * (1 - 0.30f * Ease.Step(0.25f, 0.6f, noise.At(x, y, 83)));
            var bone = Color.Lerp(new(tone, 0.97f * tone, 0.92f * tone), new(0.70f * tone, 0.60f * tone, 0.52f * tone), 0.6f * dirt);
            return Color.Lerp(bone, new(0.13f, 0.09f, 0.09f), 0.9f * crack);
        });
    }

    /// <summary>Falling water: the opacity holds its fine threads, and the red the gushes in which it comes down.</summary>
    public static byte[] PaintFall()
    {
        var noise = new RepeatingNoise(5);
        return Paint((x, y) =>
        {
            var bent = x + 0.014f * noise.At(x, y, 4);
            var white = Math.Clamp(0.52f + noise.Stretched(bent, y, 8, 2) * 0.42f + noise.Stretched(bent, y, 31, 4) * 0.42f
                + noise.Stretched(bent, y, 97, 9) * 0.26f, 0, 1);
            var gush = Math.Clamp(0.5f + 0.8f * noise.Stretched(bent, y, 5, 3) + 0.3f * noise.Stretched(bent, y, 13, 7), 0, 1);
            // Red and opacity carry separate data, so neither may be multiplied by the other.
            return new(gush, 0.9f, 1, white);
        });
    }

    /// <summary>
    /// Rows run in parallel, so the colour function is called from several threads at once and must
    /// not change anything shared.
    /// </summary>
    static byte[] Paint(Func<float, float, Color> color)
    {
        // Unpremultiplied, so that red keeps its value where the opacity is low, as PaintFall
        // needs.
        using var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var memory = picture.GetPixels();
        Parallel.For(0, Size, y =>
        {
            var row = new int[Size];
            for (var x = 0; x < Size; x++) row[x] = (int)color(x / (float)Size, y / (float)Size).Packed;
            // Each row starts 512 * 4 = 2048 bytes after the last, which holds only while pixels
            // take four bytes and rows have no padding.
            Marshal.Copy(row, 0, memory + y * Size * 4, row.Length);
        });
        return picture.ToPng();
    }
}
