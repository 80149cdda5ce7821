using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// A broad stroke of ink on which a line of text stands before any picture. The brush went there and back, so both ends are dry.
/// </summary>
static class InkBand
{
    public static byte[] Paint(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        var sketch = new Sketch(surface.Canvas, width, height);
        var (ink, broad) = (new SKColor(0xFF14171F).Faded(0.86f), height * 0.72f);
        Stroke([new(width * 0.06f, height * 0.50f), new(width * 0.50f, height * 0.46f), new(width * 0.995f, height * 0.47f)], 3);
        Stroke([new(width * 0.94f, height * 0.56f), new(width * 0.50f, height * 0.52f), new(width * 0.005f, height * 0.55f)], 8);
        using var image = surface.Snapshot();
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();

        void Stroke(SKPoint[] way, int seed) =>
            Calligraphy.Draw(sketch, way, [broad * 0.8f, broad, broad * 0.96f, broad * 0.9f], 0.6f, ink, seed);
    }
}
