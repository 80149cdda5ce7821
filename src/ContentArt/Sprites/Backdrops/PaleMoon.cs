/*
 * Computes each pixel of the moon from its distance to the centre, where 1 is the middle of an
 * edge of the picture, and blends a shaded, spotted disc into haze that runs out to transparency.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The full moon with haze around it.</summary>
static class PaleMoon
{
    /// <summary>The disc's share of the picture's width; the rest is haze.</summary>
    const float Disc = 0.62f;

    static readonly Vector3 light = new(1, 0.96f, 0.92f), sea = new(0.70f, 0.62f, 0.86f), haze = new(0.66f, 0.52f, 1);

    public static byte[] Paint(int size)
    {
        var noise = new Noise(41);
        using var picture = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                var (right, down) = ((x + 0.5f) / size * 2 - 1, (y + 0.5f) / size * 2 - 1);
                var away = MathF.Sqrt(right * right + down * down);
                var seas = Ease.Step(0.42f, 0.66f, 0.5f + 0.5f * noise.Cloud(right * 2.6f + 7, down * 2.6f + 3, 5));
                var craters = 0.06f * noise.Cloud(right * 17, down * 17, 3);
                // One pixel changes this by 0.6, so the rim is smoothed over less than two pixels
                // at any size.
                var inside = Math.Clamp((Disc - away) * size * 0.3f, 0, 1);
                // The haze is 0.55 at the rim and 0 at distance 1, so the corners stay empty.
                var glow = MathF.Pow(Math.Clamp((1 - away) / (1 - Disc), 0, 1), 2.4f) * 0.55f;
                var ground = Vector3.Lerp(light, sea, 0.62f * seas) * (1 + craters - 0.10f * MathF.Pow(away / Disc, 4));
                // Craters can lift a channel above 1, which must not reach the cast to a byte.
                var color = Vector3.Clamp(Vector3.Lerp(haze, ground, inside), Vector3.Zero, Vector3.One) * 255;
                picture.SetPixel(x, y, new((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)(Math.Max(inside, glow) * 255)));
            }
        return picture.ToPng();
    }
}
