/*
 * Composes two alpha gradients into one wash of ink and returns it as PNG bytes, with everything
 * outside the band transparent.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>A wash of ink on which a line of text stands before any picture; it runs out on all sides.</summary>
static class InkBand
{
    public static byte[] Paint(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        // The transparent end keeps the ink's own colour, so the fade changes only the alpha, from
        // 0 to 0xE0, and not the hue.
        SKColor ink = new(0xE014171F), none = ink.WithAlpha(0);
        using var across = SKShader.CreateLinearGradient(new(0, 0), new(width, 0), [none, ink, ink, none], [0, 0.24f, 0.76f, 1], SKShaderTileMode.Clamp);
        using var down = SKShader.CreateLinearGradient(new(0, 0), new(0, height), [none, SKColors.Black, SKColors.Black, none],
            [0.04f, 0.26f, 0.74f, 0.96f], SKShaderTileMode.Clamp);
        // SrcIn keeps the colour of the gradient across and multiplies it by the alpha of the one
        // down, whose black therefore never shows.
        using var wash = new SKPaint { Shader = SKShader.CreateCompose(down, across, SKBlendMode.SrcIn) };
        surface.Canvas.DrawPaint(wash);
        using var image = surface.Snapshot();
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
