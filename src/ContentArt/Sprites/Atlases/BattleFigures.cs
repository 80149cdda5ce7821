using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// The figures that leap off those who are struck, written with a brush: ten side by side, and below each the ink that surrounds it.
/// </summary>
sealed class BattleFigures : Recipe
{
    const int Width = 80, Height = 112;              // of a cell, in pixels
    const float Margin = 12;

    /// <summary>The filter that makes a figure's rim: all that its blurred strokes still reach, up to their faintest edge, becomes opaque.</summary>
    static readonly SKImageFilter rim = SKImageFilter.CreateColorFilter(
        SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 9, -0.6f]), SKImageFilter.CreateBlur(3.2f, 3.2f));

    public override IEnumerable<string> Sources => ["src/ContentArt/Sprites/Atlases/BattleFigures.cs", .. SpriteSheet.Code];

    public override void Make(ContentOutput output)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width * 10, Height * 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        var sketch = new Sketch(surface.Canvas, Width * 10, Height * 2);
        Write(sketch, 0);
        sketch.Canvas.SaveLayer(new SKPaint { ImageFilter = rim });
        Write(sketch, Height);
        sketch.Canvas.Restore();
        using var picture = SKBitmap.FromImage(surface.Snapshot());
        output.Add("uiprefab", "BattleFigures.png", picture.ToPng());
    }

    static void Write(Sketch sketch, float top)
    {
        for (var figure = 0; figure < 10; figure++)
            Calligraphy.Write(sketch, $"{figure}", SKRect.Create(figure * Width, top, Width, Height).Inset(Margin), SKColors.White);
    }
}
