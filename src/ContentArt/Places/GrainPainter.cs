using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Paints the grain that ground shows from near: grass and earth in red, slabs in green, rock in blue, cobbles in the
/// opacity. Half bright changes nothing. The picture continues in itself on all sides.
/// </summary>
static class GrainPainter
{
    const int Size = 512;

    /// <param name="hasBeds">Whether the rock lies in beds; else it is broken into upright faces.</param>
    public static byte[] Paint(bool hasBeds = false)
    {
        var soft = Blades();
        var (beds, faces) = (new Strata(8), new Facets(3));
        var (slabs, cobbles) = (hasBeds ? new Pavement(6, 14, 2.3f) : new Pavement(5, 8, 1.7f), new Pavement(9, 22, 1.25f));
        var pixels = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var i = (y * Size + x) * 4;
                var (across, down) = ((float)x / Size, (float)y / Size);
                pixels[i] = soft[y * Size + x];
                pixels[i + 1] = Byte(slabs.At(across, down));
                pixels[i + 2] = Byte(hasBeds ? 0.55f + 0.30f * beds.At(across, down) : 0.54f + 0.26f * faces.At(across, down));
                pixels[i + 3] = Byte(cobbles.At(across, down));
            }
        });
        using var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        return picture.ToPng();
    }

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);

    /// <summary>Thousands of short strokes in all directions, drawn again beyond every edge they cross.</summary>
    static byte[] Blades()
    {
        var info = new SKImageInfo(Size, Size, SKColorType.Gray8, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Clear(new(126, 126, 126));
        var chance = new Random(1);
        for (var i = 0; i < 9000; i++)
        {
            var (x, y) = (chance.NextSingle() * Size, chance.NextSingle() * Size);
            var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
            var length = 5 + 9 * chance.NextSingle();
            var shade = (byte)(126 + (chance.NextSingle() - 0.5f) * 150);
            var pen = Sketch.Pen(1.2f + 1.4f * chance.NextSingle(), new(shade, shade, shade, 150));
            foreach (var left in new[] { 0, -Size, Size })
                foreach (var top in new[] { 0, -Size, Size })
                    if (x + left is > -20 and < Size + 20 && y + top is > -20 and < Size + 20)
                        surface.Canvas.DrawLine(
                            x + left, y + top, x + left + cos * length, y + top + sin * length, pen);
        }
        using var picture = new SKBitmap(info);
        surface.ReadPixels(info, picture.GetPixels(), picture.RowBytes, 0, 0);
        return picture.Bytes;
    }
}
