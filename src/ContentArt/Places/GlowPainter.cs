using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>Paints light itself: a soft round spot, whose middle row is the section of a beam.</summary>
static class GlowPainter
{
    public static byte[] Paint() => Paint(128, 128, static (x, y) =>
    {
        var left = Math.Max(0, 1 - new Vector2(x * 2 - 1, y * 2 - 1).Length());
        return new(1, 1, 1, left * left * (3 - 2 * left));
    });

    /// <summary>A paper lantern that rises by its own flame, with its glow around it.</summary>
    public static byte[] PaintLantern() => Paint(64, 64, static (x, y) =>
    {
        var (across, up) = (MathF.Abs(x * 2 - 1), 1 - y);
        var wide = 0.30f + 0.10f * MathF.Sin(Math.Clamp((up - 0.2f) / 0.6f, 0, 1) * MathF.PI * 0.8f);
        var paper = Ease.Step(wide + 0.05f, wide - 0.03f, across) * Ease.Step(0.22f, 0.28f, up) * Ease.Step(0.80f, 0.70f, up);
        var glow = Math.Max(0, 1 - new Vector2(x * 2 - 1, y * 2 - 1.05f).Length());
        var color = Vector3.Lerp(new(1, 0.86f, 0.56f), new(0.94f, 0.47f, 0.22f), Ease.Step(0.25f, 0.8f, up));
        return new(color, Math.Max(paper, 0.45f * glow * glow));
    });

    /// <summary>
    /// The paper of lanterns, lit from within: white where the flame is, deep in colour at its rings, with a rib every few centimetres
    /// and a crescent that somebody painted. Beside each other stand amber, red, violet and white ones.
    /// </summary>
    public static byte[] PaintPaper() => Paint(128 * PaperLanterns.Hues, 256, static (x, y) =>
    {
        (Vector3 Core, Vector3 Edge)[] hues =
        [
            (new(1, 0.95f, 0.70f), new(0.96f, 0.50f, 0.14f)), (new(1, 0.80f, 0.52f), new(0.86f, 0.20f, 0.10f)),
            (new(0.98f, 0.86f, 1), new(0.50f, 0.26f, 0.78f)), (new(1, 0.97f, 0.86f), new(0.90f, 0.66f, 0.38f)),
        ];
        var column = x * PaperLanterns.Hues;
        var (hue, across) = (hues[(int)column], column % 1);
        var fromCore = new Vector2((across - 0.5f) * 0.5f, (y - 0.56f) * 1.7f).Length();
        var color = Vector3.Lerp(hue.Core, hue.Edge, Ease.Step(0.10f, 0.92f, fromCore));
        color *= 1 - 0.24f * Ease.Step(0.30f, 0.05f, MathF.Abs(y * 9 % 1 - 0.5f));
        var moon = Ease.Step(0.175f, 0.165f, Vector2.Distance(new(across, y), new(0.5f, 0.5f))) * Ease.Step(0.135f, 0.145f, Vector2.Distance(new(across, y), new(0.57f, 0.46f)));
        color = Vector3.Lerp(color, hue.Edge * 0.55f, 0.75f * moon);
        if (MathF.Abs(y - 0.5f) > 0.455f) color = MathF.Abs(y - 0.5f) > 0.475f ? new(0.22f, 0.12f, 0.10f) : new(0.86f, 0.62f, 0.30f);
        return new(color, 1);
    });

    /// <summary>Three banks of mist, one above the other: dense and level below, drawn out into wisps above and at both ends.</summary>
    public static byte[] PaintMist()
    {
        const int Banks = 3;
        var noise = new RepeatingNoise(29);
        return Paint(512, 170 * Banks, (x, y) =>
        {
            var (bank, up) = ((int)(y * Banks), 1 - y * Banks % 1);
            var bent = x + 0.05f * noise.Stretched(x, y, 5, 9);
            var wisps = 0.55f * noise.Stretched(bent, y, 5, 17) + 0.30f * noise.Stretched(bent, y, 11, 37)
                + 0.15f * noise.Stretched(bent, y, 29, 71);
            var heap = 0.62f + 0.30f * noise.Stretched(x, bank / 7f, 4, 7) + 0.10f * noise.Stretched(x, bank / 7f, 13, 7);
            var ends = Ease.Step(0, 0.30f, x) * Ease.Step(1, 0.70f, x);
            var cover = Ease.Step(heap + 0.12f, heap - 0.42f, up + 0.35f * wisps) * Ease.Step(0.02f, 0.30f, up + 0.10f * wisps)
                * Ease.Step(0, 0.75f, ends + 0.5f * wisps * (1 - ends));
            return new(1, 1, 1, Math.Clamp(cover * ends, 0, 1) * Ease.Step(0, 0.05f, up) * Ease.Step(1, 0.92f, up));
        });
    }

    /// <summary>What water mirrors under the ground: darkness, a little less of it overhead.</summary>
    public static byte[] PaintDark() => Paint(16, 64, static (_, y) =>
        new Vector4(Vector3.Lerp(new(0.13f, 0.19f, 0.21f), new(0.30f, 0.38f, 0.39f), y), 1));

    static byte[] Paint(int width, int height, Func<float, float, Vector4> color)
    {
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var painted = color((x + 0.5f) / width, (y + 0.5f) / height) * 255;
                var first = (y * width + x) * 4;
                for (var channel = 0; channel < 4; channel++) pixels[first + channel] = (byte)painted[channel];
            }
        Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
