using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>A band of mist that goes on beyond its left and right edge, so that it can drift past for ever.</summary>
static class DriftingMist
{
    public static byte[] Paint(int width, int height)
    {
        var noise = new Noise(11);
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (var y = 0; y < height; y++)
        {
            var off = (y - height / 2f) / (height * 0.24f);
            for (var x = 0; x < width; x++)
            {
                var share = x / (float)width;
                var clouds = Clouds(x, y) * (1 - share) + Clouds(x - width, y) * share;      // so both edges show the same
                var density = MathF.Exp(-off * off) * Math.Clamp(0.35f + clouds * 1.1f, 0, 1);
                picture.SetPixel(x, y, new SKColor(0xF4, 0xEC, 0xDC, (byte)(density * 255)));
            }
        }
        return picture.ToPng();

        float Clouds(int x, int y) => noise.Cloud(x / 210f, y / 42f, 4);
    }
}
