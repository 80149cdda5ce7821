/*
 * Computes each pixel of the sun from its distance and angle to the centre: noise roughens the
 * rim, and bristle marks thin the ink towards it.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The sun as one round brush stroke of vermilion.</summary>
static class RedSun
{
    public static byte[] Paint(int size)
    {
        var noise = new Noise(23);
        using var picture = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                var (right, down) = ((x + 0.5f) / size * 2 - 1, (y + 0.5f) / size * 2 - 1);
                var (away, way) = (MathF.Sqrt(right * right + down * down), MathF.Atan2(down, right));
                // Sampling noise on a circle, by cosine and sine, closes the rim without a seam
                // where the angle jumps from π to -π.
                var rim = 0.93f + 0.025f * noise.Cloud(MathF.Cos(way) * 2.2f + 4, MathF.Sin(way) * 2.2f + 4, 3);
                var hairs = noise.Cloud(away * 46, MathF.Cos(way) * 1.3f + 9, 2);                 // along the stroke they are long
                var dry = Math.Clamp((away - 0.76f) * 4, 0, 1);
                // Ink starts to dry at 0.76 of the way out, yet keeps at least 0.12 of its
                // strength inside the rim.
                var ink = Math.Clamp((rim - away) * size * 0.22f, 0, 1) * Math.Clamp(1.05f - dry * (0.35f + 1.5f * hairs), 0.12f, 1);
                var wet = 0.5f + 0.5f * noise.Cloud(right * 2 + 20, down * 2 + 20, 4);
                var color = Vector3.Lerp(new(0.80f, 0.17f, 0.10f), new(0.90f, 0.30f, 0.18f), wet) * 255;
                picture.SetPixel(x, y, new((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)(ink * 255)));
            }
        return picture.ToPng();
    }
}
