using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>A broad stroke of ink on which a line of text stands before any picture, full where the brush came down and dry where it left.</summary>
static class InkBand
{
    public static byte[] Paint(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        var sketch = new Sketch(surface.Canvas, width, height);
        var (ink, broad) = (new SKColor(0xFF14171F).Faded(0.86f), height * 0.80f);
        SKPoint[] way = [new(width * 0.03f, height * 0.54f), new(width * 0.50f, height * 0.49f), new(width * 0.99f, height * 0.50f)];
        Calligraphy.Draw(sketch, way, [broad * 0.9f, broad, broad * 0.96f, broad * 0.86f], 0.6f, ink, seed: 3);
        using var image = surface.Snapshot();
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
