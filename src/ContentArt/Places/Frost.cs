using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>Lays snow and rime over a picture.</summary>
static class Frost
{
    static readonly SKColor snow = new(0xFFEFF4FB);

    /// <param name="cover">How much of the light and of the dark places of a pixel row lies under snow, from 0 to 1.</param>
    public static byte[] Cover(byte[] picture, Func<int, (float Light, float Dark)> cover)
    {
        using var painted = SKBitmap.Decode(picture, SKBitmap.DecodeBounds(picture) with { AlphaType = SKAlphaType.Unpremul });
        var pixels = painted.Pixels;
        for (var i = 0; i < pixels.Length; i++)
        {
            var (color, (light, dark)) = (pixels[i], cover(i / painted.Width));
            var bright = Ease.Step(0.2f, 0.62f, (color.Red + color.Green * 2 + color.Blue) / 1020f);
            pixels[i] = color.Mixed(snow, Ease.Mix(dark, light, bright)).WithAlpha(color.Alpha);
        }
        painted.Pixels = pixels;
        using var data = painted.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
