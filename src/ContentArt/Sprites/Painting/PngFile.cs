using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt;

static class PngFile
{
    /// <summary>The options for packing quickly: content is packed as WebP later, so a small file is no use.</summary>
    static readonly SKPngEncoderOptions quick = new(SKPngEncoderFilterFlags.NoFilters, 0);

    public static byte[] ToPng(this SKBitmap picture)
    {
        using var pixels = picture.PeekPixels();
        return pixels.ToPng();
    }

    public static byte[] ToPng(this SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        return pixels.ToPng();
    }

    /// <summary>The pixels of a BGRA picture, to read and to write: one by one, Skia takes a hundred times as long.</summary>
    public static Span<SKColor> Colors(this SKBitmap picture) => MemoryMarshal.Cast<byte, SKColor>(picture.GetPixelSpan());

    static byte[] ToPng(this SKPixmap pixels)
    {
        using var file = pixels.Encode(quick);
        return file!.ToArray();
    }
}
