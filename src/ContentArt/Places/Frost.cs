using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>Lays snow and rime over a picture.</summary>
static class Frost
{
    static readonly SKColor snow = new(0xFFEFF4FB);

    /// <param name="cover">
    /// How much of the light and of the dark places of a pixel row lies under snow, from 0 to 1; above that, what is half bright is white as well.
    /// </param>
    public static byte[] Cover(byte[] picture, Func<int, (float Light, float Dark)> cover)
    {
        using var painted = SKBitmap.Decode(picture, SKBitmap.DecodeBounds(picture) with { AlphaType = SKAlphaType.Unpremul });
        for (var y = 0; y < painted.Height; y++)
        {
            var (light, dark) = cover(y);
            for (var x = 0; x < painted.Width; x++)                              // one by one: that keeps the colour of what is see-through, or leaves would have dark edges
            {
                var color = painted.GetPixel(x, y);
                var bright = Ease.Step(0.2f, 0.62f, (color.Red + color.Green * 2 + color.Blue) / 1020f);
                painted.SetPixel(x, y, color.Mixed(snow, Math.Min(Ease.Mix(dark, light, bright), 1)).WithAlpha(color.Alpha));
            }
        }
        return painted.ToPng();
    }
}
