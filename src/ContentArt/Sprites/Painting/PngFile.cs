using SkiaSharp;

namespace Vantor.ContentArt;

static class PngFile
{
    public static byte[] ToPng(this SKBitmap picture)
    {
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    public static byte[] ToPng(this SKImage picture)
    {
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
