using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Paints rock, in grey ink or red, and water that falls over it.</summary>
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
            return new(tone * (0.985f + 0.03f * wash), tone, tone * (0.99f - 0.03f * wash));
        });
    }

    /// <summary>Red stone in beds of many shades, with stains that run down over them.</summary>
    public static byte[] PaintSandstone()
    {
        var (noise, strata) = (new RepeatingNoise(33), new Strata(5));
        return Paint((x, y) =>
        {
            var beds = noise.Stretched(x, y + 0.012f * noise.At(x, y, 3), 1, 9);
            var stains = noise.Stretched(x + 0.01f * noise.At(x, y, 7), y, 23, 2);
            var color = Color.Lerp(new(0.72f, 0.47f, 0.36f),
                beds > 0 ? new(0.86f, 0.68f, 0.53f) : new(0.56f, 0.34f, 0.28f), Math.Min(Math.Abs(beds) * 1.3f, 1));
            var tone = 1 + 0.30f * strata.At(x, y) + 0.08f * stains;
            return new(color.R * tone, color.G * tone, color.B * tone);
        });
    }

    /// <summary>Water that falls: its opacity shows the fine threads, its red how it comes down in gushes.</summary>
    public static byte[] PaintFall()
    {
        var noise = new RepeatingNoise(5);
        return Paint((x, y) =>
        {
            var bent = x + 0.014f * noise.At(x, y, 4);
            var white = Math.Clamp(0.52f + noise.Stretched(bent, y, 8, 2) * 0.42f + noise.Stretched(bent, y, 31, 4) * 0.42f + noise.Stretched(bent, y, 97, 9) * 0.26f, 0, 1);
            return new(Math.Clamp(0.5f + 0.8f * noise.Stretched(bent, y, 5, 3) + 0.3f * noise.Stretched(bent, y, 13, 7), 0, 1), 0.9f, 1, white);
        });
    }

    static byte[] Paint(Func<float, float, Color> color)
    {
        using var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var memory = picture.GetPixels();
        Parallel.For(0, Size, y =>
        {
            var row = new int[Size];
            for (var x = 0; x < Size; x++) row[x] = (int)color(x / (float)Size, y / (float)Size).Packed;
            Marshal.Copy(row, 0, memory + y * Size * 4, row.Length);
        });
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
