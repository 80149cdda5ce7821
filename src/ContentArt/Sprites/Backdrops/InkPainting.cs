using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// A painting in washes of ink. Its colours are kept in single precision until the end, so that many thin layers of
/// mist leave no steps.
/// </summary>
sealed class InkPainting(int width, int height)
{
    readonly Vector3[] colors = new Vector3[width * height];

    public int Width => width;
    public int Height => height;

    /// <summary>Lays a wash over a part of the painting.</summary>
    /// <param name="wash">The colour of a point, and how much of it covers the painting.</param>
    public void Wash(int left, int top, int right, int bottom, Func<int, int, (Vector3 Color, float Opacity)> wash)
    {
        Tiles.ForEach(Math.Max(0, left), Math.Max(0, top), Math.Min(width, right), Math.Min(height, bottom), (x, y) =>
        {
            var (color, opacity) = wash(x, y);
            if (opacity <= 0) return;
            ref var here = ref colors[y * width + x];
            here = Vector3.Lerp(here, color, Math.Min(1, opacity));
        });
    }

    /// <summary>Draws with brushes instead of washes. Lengths are pixels.</summary>
    public void Draw(Action<Sketch> draw)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var surface = SKSurface.Create(info.WithAlphaType(SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        draw(new(surface.Canvas, width, height));
        using var drawn = new SKBitmap(info);
        surface.ReadPixels(info, drawn.GetPixels(), drawn.RowBytes, 0, 0);
        var pixels = drawn.Bytes;
        Wash(0, 0, width, height, (x, y) =>
        {
            var i = (y * width + x) * 4;
            return (new Vector3(pixels[i], pixels[i + 1], pixels[i + 2]) / 255, pixels[i + 3] / 255f);
        });
    }

    /// <param name="grain">How strongly the fibres of the paper show, from 0 to 1.</param>
    public byte[] Png(float grain)
    {
        using var picture = new SKBitmap(width, height, SKColorType.Rgb888x, SKAlphaType.Opaque);
        var memory = picture.GetPixels();
        var fibres = new Noise(5);
        Parallel.For(0, height, y =>
        {
            var row = new byte[width * 4];
            var dust = new Random(y);
            for (var x = 0; x < width; x++)
            {
                var paper = 1 + grain * (fibres.At(x / 2.5f, y / 2.5f) * 0.5f + fibres.At(x / 60f, y / 3f) * 0.5f);
                var color = colors[y * width + x] * paper * 255 + new Vector3(dust.NextSingle());
                row[x * 4] = (byte)Math.Clamp(color.X, 0, 255);
                row[x * 4 + 1] = (byte)Math.Clamp(color.Y, 0, 255);
                row[x * 4 + 2] = (byte)Math.Clamp(color.Z, 0, 255);
                row[x * 4 + 3] = 255;
            }
            Marshal.Copy(row, 0, memory + y * width * 4, row.Length);
        });
        return picture.ToPng();
    }
}
