using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.Engine;

/// <summary>How a letter is to be painted. All lengths are in pixels.</summary>
/// <param name="Shift">Where within a pixel the pen stands, from 0 up to 1.</param>
/// <param name="Reach">Width of the outline, or softness of the shadow.</param>
readonly record struct GlyphLook(Glyph Glyph, float Size, float Shift, TextEffect Effect, float Reach);

/// <summary>Paints single letters: only how much of each pixel they cover, the colour is a matter of drawing.</summary>
sealed class GlyphPainter
{
    /// <summary>Share of an outline's width that its edge fades over: letters lie in a shade rather than in a rim.</summary>
    const float OutlineSoftness = 0.5f;

    SKBitmap canvasPixels = new();

    /// <summary>The painted pixels, row by row, and where they stand relative to the pen, y down.</summary>
    public ReadOnlySpan<byte> Paint(in GlyphLook look, out SKRectI area, out int rowBytes)
    {
        using var font = new SKFont(look.Glyph.Face.Typeface, look.Size * look.Glyph.Face.Scale)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.Slight,
            Edging = SKFontEdging.Antialias,
        };
        using var paint = PaintOf(look);
        area = AreaOf(look, font);
        rowBytes = 0;
        if (area.IsEmpty) return [];

        if (canvasPixels.Width < area.Width || canvasPixels.Height < area.Height)
        {
            canvasPixels.Dispose();
            canvasPixels = new(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8));
        }
        using var canvas = new SKCanvas(canvasPixels);
        using var letter = SKTextBlob.Create(MemoryMarshal.AsBytes([look.Glyph.Index]), SKTextEncoding.GlyphId, font);
        canvas.Clear();
        canvas.DrawText(letter, look.Shift - area.Left, -area.Top, paint);
        rowBytes = canvasPixels.RowBytes;
        return canvasPixels.GetPixelSpan();
    }

    static SKPaint PaintOf(in GlyphLook look)
    {
        var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (look.Effect == TextEffect.Outline)
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, look.Reach * 2, SKStrokeJoin.Round);
        if (look.Effect != TextEffect.None)
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, look.Reach * (look.Effect == TextEffect.Outline ? OutlineSoftness : 1));
        return paint;
    }

    static SKRectI AreaOf(in GlyphLook look, SKFont font)
    {
        font.MeasureText([look.Glyph.Index], out var bounds);
        if (bounds.IsEmpty) return default;
        var margin = 1 + look.Reach * (look.Effect == TextEffect.Outline ? 1 + 3 * OutlineSoftness : 3);
        return new(
            (int)MathF.Floor(bounds.Left - margin), (int)MathF.Floor(bounds.Top - margin),
            (int)MathF.Ceiling(bounds.Right + margin) + 1, (int)MathF.Ceiling(bounds.Bottom + margin));
    }
}
