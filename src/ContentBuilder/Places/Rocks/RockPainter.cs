/*
 * Computes a square grey picture from repeating noise and returns it as PNG bytes. Paint works on
 * the rows in parallel, and Tone gives each pixel its brightness from its place between 0 and 1.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentBuilder.Places;

/// <summary>Paints rock in grey ink: long strokes that run down, darker where two of them meet.</summary>
static class RockPainter
{
    const int Size = 512;

    public static byte[] Paint()
    {
        var noise = new RepeatingNoise(21);
        using var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgb888x, SKAlphaType.Opaque));
        var memory = picture.GetPixels();
        Parallel.For(0, Size, y =>
        {
            var row = new byte[Size * 4];
            for (var x = 0; x < Size; x++)
            {
                var tone = Tone(x / (float)Size, y / (float)Size, noise) * 255;
                // Green stays strongest: a tone of 200 becomes 197, 200, 198. The clamp keeps sums
                // outside the range from wrapping in the cast.
                row[x * 4] = (byte)Math.Clamp(tone * 0.985f, 0, 255);
                row[x * 4 + 1] = (byte)Math.Clamp(tone, 0, 255);
                row[x * 4 + 2] = (byte)Math.Clamp(tone * 0.99f, 0, 255);
            }
            // Rows never overlap in memory, so they need no lock.
            Marshal.Copy(row, 0, memory + y * Size * 4, row.Length);
        });
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    static float Tone(float x, float y, RepeatingNoise noise)
    {
        var bent = x + 0.03f * noise.At(x, y, 4) + 0.01f * noise.At(x, y, 11);
        var folds = noise.Stretched(bent, y, 9, 2);
        var strokes = noise.Stretched(bent, y, 31, 4) * 0.6f + noise.Stretched(bent, y, 83, 9) * 0.4f;
        // Cracks follow the zero line of the noise: 0 gives 1, 0.05 gives 0.55, beyond 0.11
        // nothing.
        var cracks = Math.Clamp(1 - MathF.Abs(noise.Stretched(bent, y, 13, 3)) * 9, 0, 1) * Math.Clamp(0.5f + noise.At(x, y, 6), 0, 1);
        return 0.74f + 0.12f * folds + 0.14f * strokes - 0.28f * cracks + 0.02f * noise.At(x, y, 128);
    }
}
