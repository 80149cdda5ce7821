using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Paints lights: a soft round spot, whose middle row is the section of a beam.</summary>
static class GlowPainter
{
    public static byte[] Paint() => Paint(128, 128, static (x, y) =>
    {
        var left = Math.Max(0, 1 - new Vector2(x * 2 - 1, y * 2 - 1).Length());
        return new(1, 1, 1, left * left * (3 - 2 * left));
    });

    /// <summary>A paper lantern in the air, with its glow around it.</summary>
    public static byte[] PaintLantern() => Paint(64, 64, static (x, y) =>
    {
        var (across, up) = (MathF.Abs(x * 2 - 1), 1 - y);
        var wide = 0.30f + 0.10f * MathF.Sin(Math.Clamp((up - 0.2f) / 0.6f, 0, 1) * MathF.PI * 0.8f);
        var paper = Ease.Step(wide + 0.05f, wide - 0.03f, across) * Ease.Step(0.22f, 0.28f, up) * Ease.Step(0.80f, 0.70f, up);
        var glow = Math.Max(0, 1 - new Vector2(x * 2 - 1, y * 2 - 1.05f).Length());
        var color = Vector3.Lerp(new(1, 0.86f, 0.56f), new(0.94f, 0.47f, 0.22f), Ease.Step(0.25f, 0.8f, up));
        return new(color, Math.Max(paper, 0.45f * glow * glow));
    });

    /// <summary>The sky that water mirrors under the ground: dark, a little less so overhead.</summary>
    public static byte[] PaintDark() => Paint(16, 64, static (_, y) =>
        new Vector4(Vector3.Lerp(new(0.13f, 0.19f, 0.21f), new(0.30f, 0.38f, 0.39f), y), 1));

    /// <param name="color">The colour of a place, by its shares across and down.</param>
    public static byte[] Paint(int width, int height, Func<float, float, Vector4> color)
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
        return picture.ToPng();
    }
}
