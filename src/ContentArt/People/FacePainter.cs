using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>Paints a face as seen from the front, in millimetres: x from the nose, y up from the chin.</summary>
static class FacePainter
{
    /// <param name="Slant">Degrees by which the eyes' outer corners rise.</param>
    /// <param name="Openness">Height of the open eye.</param>
    /// <param name="Brow">Thickness of the brows at the nose.</param>
    /// <param name="Frown">How much lower the brows stand at the nose than outside.</param>
    /// <param name="Beard">0 none, 1 a shadow, 2 a moustache and a pointed beard.</param>
    sealed record Look(float Slant, float Openness, float Brow, float Frown, SKColor Lips, SKColor Iris, int Beard = 0,
        bool HasMark = false);

    static readonly SKColor ink = new(0xFF241A18);

    static readonly Look[] men =
    [
        new(5, 10.0f, 5.6f, 2.5f, new(0xFFA8685A), new(0xFF4A3222)),
        new(8, 8.4f, 6.6f, 5.0f, new(0xFF9C6052), new(0xFF3A2A20), Beard: 1),
        new(3, 9.0f, 6.0f, 1.0f, new(0xFF9E6456), new(0xFF4C3A28), Beard: 2),
    ];

    static readonly Look[] women =
    [
        new(6, 12.4f, 3.4f, 0.5f, new(0xFFC4605A), new(0xFF55382A)),
        new(10, 10.8f, 3.0f, 2.2f, new(0xFFB03A3C), new(0xFF3E2C28), HasMark: true),
        new(3, 13.0f, 3.6f, -1.0f, new(0xFFCF7A70), new(0xFF4F4030)),
    ];

    /// <summary>Draws into a field of the size that the head expects, at the canvas' origin.</summary>
    public static void Paint(SKCanvas canvas, bool isWoman, int face, SKColor skin)
    {
        var look = (isWoman ? women : men)[face - 1];
        canvas.Save();
        canvas.ClipRect(SKRect.Create(PatternExtensions.FaceWidth, PatternExtensions.FaceHeight));
        canvas.Clear(skin);
        var scale = PatternExtensions.FaceWidth / (Head.PaintedWidth * 1000);
        canvas.Translate(PatternExtensions.FaceWidth / 2f, PatternExtensions.FaceHeight - Head.PaintedBelowChin * 1000 * scale);
        canvas.Scale(scale, -scale);

        Skin(canvas, isWoman);
        if (look.Beard > 0) Beard(canvas, look.Beard);
        Nose(canvas);
        Mouth(canvas, look, isWoman);
        foreach (var side in new[] { 1, -1 })
        {
            canvas.Save();
            canvas.Scale(side, 1);
            Brow(canvas, look, isWoman);
            Eye(canvas, look, isWoman, side);
            canvas.Restore();
        }
        if (look.HasMark) Blossom(canvas);
        canvas.Restore();
    }

    static void Skin(SKCanvas canvas, bool isWoman)
    {
        Glow(canvas, 0, 172, 48, new(0x38FFF0DC));
        Glow(canvas, 0, 28, 20, new(0x30FFF0DC));
        foreach (var x in new[] { -1, 1 })
        {
            Glow(canvas, x * 40, 84, 24, isWoman ? new(0x38E07A6A) : new(0x20B8604A));
            Glow(canvas, x * 33, 122, 20, new(0x38784038));
            Glow(canvas, x * 66, 62, 34, new(0x18703C30));
            Glow(canvas, x * 11, 108, 11, new(0x38784438));
        }
        Glow(canvas, 0, 4, 34, new(0x38703C30));
    }

    static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.WithAlpha(0)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(x, y, radius, paint);
    }

    static void Nose(SKCanvas canvas)
    {
        Glow(canvas, 0, 88, 12, new(0x50FFF2E0));
        Glow(canvas, 0, 112, 9, new(0x38FFF2E0));
        Glow(canvas, 0, 71, 15, new(0x60703830));
        foreach (var x in new[] { -1, 1 })
        {
            Fill(canvas, ink.WithAlpha(0xA0), path => path.AddOval(new(x * 6.5f - 2.8f, 74.2f, x * 6.5f + 2.8f, 77.2f)));
            Stroke(canvas, new(0x90804838), 1.3f, path =>
            {
                path.MoveTo(x * 11.5f, 75);
                path.QuadTo(x * 14.5f, 80, x * 11.5f, 86);
            });
        }
    }

    static void Mouth(SKCanvas canvas, Look look, bool isWoman)
    {
        var wide = isWoman ? 20f : 23f;
        var full = isWoman ? 1.25f : 0.85f;
        Glow(canvas, 0, 41, 15, new(0x50703830));
        Fill(canvas, look.Lips.Darker(0.12f), path =>
        {
            path.MoveTo(-wide, 54);
            path.CubicTo(-12, 55 + 5 * full, -5, 57 + 5 * full, 0, 56 + 3.4f * full);
            path.CubicTo(5, 57 + 5 * full, 12, 55 + 5 * full, wide, 54);
            path.QuadTo(0, 52, -wide, 54);
        });
        Fill(canvas, look.Lips, path =>
        {
            path.MoveTo(-wide + 1, 54);
            path.CubicTo(-10, 53 - 9.5f * full, 10, 53 - 9.5f * full, wide - 1, 54);
            path.QuadTo(0, 52, -wide + 1, 54);
        });
        Glow(canvas, 0, 49.5f, 7, new(0x48FFE0D0));
        Stroke(canvas, new(0xD04A2220), 1.3f, path =>
        {
            path.MoveTo(-wide - 0.5f, 54.2f);
            path.CubicTo(-8, 52.2f, -4, 54.2f, 0, 53.4f);
            path.CubicTo(4, 54.2f, 8, 52.2f, wide + 0.5f, 54.2f);
        });
    }

    static void Brow(SKCanvas canvas, Look look, bool isWoman)
    {
        var color = ink.WithAlpha(isWoman ? (byte)0xE8 : (byte)0xF8);
        Fill(canvas, color, path =>
        {
            path.MoveTo(12.5f, 141 - look.Frown);
            path.CubicTo(24, 146 - look.Frown * 0.5f, 38, 149, 53, 142 + look.Frown * 0.4f);
            path.CubicTo(38, 149 + look.Brow * 0.6f, 24, 147 + look.Brow - look.Frown * 0.5f, 13, 141 + look.Brow - look.Frown);
            path.Close();
        }, blur: 0.35f);
    }

    static void Eye(SKCanvas canvas, Look look, bool isWoman, int side)
    {
        canvas.Save();
        canvas.Translate(32, 123);
        canvas.RotateDegrees(look.Slant);
        canvas.Scale(1.12f);                                        // read from ten metres away
        var open = look.Openness;
        using var lids = new SKPathBuilder();
        lids.MoveTo(-15, -1.6f);
        lids.CubicTo(-9, open * 0.72f, 6, open * 0.86f, 16, 1.2f);
        lids.CubicTo(8, -open * 0.50f, -7, -open * 0.55f, -15, -1.6f);
        lids.Close();
        using var shape = lids.Detach();

        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, antialias: true);
        canvas.DrawColor(new(0xFFEDE6DA));
        using (var iris = new SKPaint { IsAntialias = true })
        {
            iris.Shader = SKShader.CreateRadialGradient(new(0, -1), 7.4f, [look.Iris.Lighter(0.28f), look.Iris, ink],
                [0, 0.7f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(0, 0.4f, 7.2f, iris);
        }
        Fill(canvas, new(0xFF100B0A), path => path.AddOval(new(-3.2f, -2.8f, 3.2f, 3.6f)));
        Fill(canvas, new(0xF0FFFFFF), path => path.AddOval(new(side * 2.2f - 1.7f, 1.4f, side * 2.2f + 1.7f, 4.6f)));
        Fill(canvas, new(0x60281814), path => path.AddRect(new(-20, open * 0.42f, 20, open)), blur: 1.6f);      // the lid's shade
        canvas.Restore();

        Fill(canvas, ink, path =>
        {
            path.MoveTo(-16, -2);
            path.CubicTo(-9, open * 0.70f, 6, open * 0.84f, 16, 1);
            path.LineTo(isWoman ? 21 : 18.5f, isWoman ? 5 : 2.6f);
            path.CubicTo(8, open * 0.84f + 3.2f, -8, open * 0.72f + 2.4f, -16, -2);
        });
        Stroke(canvas, new(0x90573028), 0.9f, path =>
        {
            path.MoveTo(-11, -open * 0.36f - 1);
            path.QuadTo(4, -open * 0.62f, 15, 0.4f);
        });
        Stroke(canvas, new(0x98683C30), 1.1f, path =>
        {
            path.MoveTo(-13, open * 0.5f + 1.5f);
            path.CubicTo(-7, open * 0.78f + 5, 8, open * 0.85f + 5, 18, 6);
        });
        canvas.Restore();
    }

    static void Beard(SKCanvas canvas, int kind)
    {
        if (kind == 1)
        {
            Glow(canvas, 0, 30, 42, new(0x50303038));
            Glow(canvas, 0, 64, 16, new(0x48303038));
            return;
        }
        foreach (var side in new[] { 1, -1 })
            Fill(canvas, ink.WithAlpha(0xE0), path =>
            {
                path.MoveTo(side * 1.5f, 66);
                path.CubicTo(side * 14, 70, side * 24, 62, side * 29, 44);
                path.CubicTo(side * 22, 56, side * 12, 61, side * 1.5f, 62);
                path.Close();
            }, blur: 0.6f);
        Fill(canvas, ink.WithAlpha(0xE0), path =>
        {
            path.MoveTo(-9, 36);
            path.CubicTo(-13, 20, -8, 4, 0, -12);
            path.CubicTo(8, 4, 13, 20, 9, 36);
            path.QuadTo(0, 32, -9, 36);
        }, blur: 1);
    }

    /// <summary>The little flower that ladies paint between their brows.</summary>
    static void Blossom(SKCanvas canvas)
    {
        for (var petal = 0; petal < 5; petal++)
        {
            canvas.Save();
            canvas.Translate(0, 160);
            canvas.RotateDegrees(petal * 72);
            Fill(canvas, new(0xFFB4342E), path => path.AddOval(new(-2, 1.2f, 2, 7)));
            canvas.Restore();
        }
    }

    static void Fill(SKCanvas canvas, SKColor color, Action<SKPathBuilder> draw, float blur = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        Draw(canvas, paint, draw, blur);
    }

    static void Stroke(SKCanvas canvas, SKColor color, float width, Action<SKPathBuilder> draw)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round };
        Draw(canvas, paint, draw, 0);
    }

    static void Draw(SKCanvas canvas, SKPaint paint, Action<SKPathBuilder> draw, float blur)
    {
        using var filter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        paint.MaskFilter = filter;
        using var builder = new SKPathBuilder();
        draw(builder);
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
