using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A picture of a whole place from above, north at the top.</summary>
static class GroundPicture
{
    public static byte[] Paint(Land land, int size, Func<Vector2, Color> color)
    {
        using var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var memory = picture.GetPixels();
        Parallel.For(0, size, y =>
        {
            var row = new int[size];
            for (var x = 0; x < size; x++)
            {
                var share = new Vector2(x + 0.5f, size - y - 0.5f) / size;
                row[x] = (int)color(land.Min + (land.Max - land.Min) * share).Packed;
            }
            Marshal.Copy(row, 0, memory + y * size * 4, size);
        });
        using var pixmap = picture.PeekPixels();
        using var data = pixmap.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 4));
        return data!.ToArray();
    }
}
