using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>Lays snow and rime over a picture.</summary>
static class Frost
{
    static readonly SKColor snow = new(0xFFEFF4FB);

    /// <param name="cover">
    /// The shares of a pixel row's light and dark places that lie under snow, from 0 to 1; above 1, half bright places are white as well.
    /// </param>
    public static byte[] Cover(byte[] picture, Func<int, (float Light, float Dark)> cover)
    {
        using var painted = SKBitmap.Decode(picture,
            SKBitmap.DecodeBounds(picture).WithColorType(SKColorType.Bgra8888).WithAlphaType(SKAlphaType.Unpremul));
        Parallel.For(0, painted.Height, y =>
        {
            var (light, dark) = cover(y);
            foreach (ref var color in MemoryMarshal.Cast<byte, SKColor>(painted.GetPixelSpan()).Slice(y * painted.Width, painted.Width))
            {
                var bright = Ease.Step(0.2f, 0.62f, (color.Red + color.Green * 2 + color.Blue) / 1020f);
                // see-through leaves keep a colour, or they would have dark edges
                color = color.Mixed(snow, Math.Min(Ease.Mix(dark, light, bright), 1)).WithAlpha(color.Alpha);
            }
        });
        return painted.ToPng();
    }
}
