using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>Paints a face as seen from the front, in millimetres: x from the nose, y up from the chin.</summary>
static class FacePainter
{
    static readonly SKColor ink = new(0xFF241A18);

    /// <summary>Draws into a field of the size that the head expects, at the canvas' origin.</summary>
    public static void Paint(SKCanvas canvas, bool isWoman, FaceLook look, SKColor skin)
    {
        canvas.Save();
        canvas.ClipRect(SKRect.Create(PatternExtensions.FaceWidth, PatternExtensions.FaceHeight));
        canvas.Clear(skin);
        var scale = PatternExtensions.FaceWidth / (Head.PaintedWidth * 1000);
        canvas.Translate(PatternExtensions.FaceWidth / 2f, PatternExtensions.FaceHeight - Head.PaintedBelowChin * 1000 * scale);
        canvas.Scale(scale, -scale);

        Skin(canvas, isWoman);
        if (look.Beard > 0) Beard(canvas, look.Beard);
        canvas.Translate(0, -2);
        Nose(canvas);
        canvas.Translate(0, -2);
        Mouth(canvas, look, isWoman);
        canvas.Translate(0, 4);
        foreach (var side in new[] { 1, -1 })
        {
            canvas.Save();
            canvas.Scale(side, 1);
            Brow(canvas, look, isWoman);
            Eye(canvas, look, isWoman, side);
            canvas.Restore();
        }
        PaintMark(canvas, look.Mark);
        canvas.Restore();
    }

    static void Skin(SKCanvas canvas, bool isWoman)
    {
        Glow(canvas, 0, 172, 48, new(0x30FFF0DC));
        Glow(canvas, 0, 18, 18, new(0x24FFF0DC));
        foreach (var x in new[] { -1, 1 })
        {
            Glow(canvas, x * 42, 84, 26, isWoman ? new(0x34E8786C) : new(0x24C06850));
            Glow(canvas, x * 33, 96, 15, new(0x28FFF0E0));
            Glow(canvas, x * 30, 124, 19, isWoman ? new(0x30A85848) : new(0x2C80483C));
        }
    }

    static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.WithAlpha(0)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>The nose is modelled; only what is too small for that is painted.</summary>
    static void Nose(SKCanvas canvas)
    {
        Glow(canvas, 0, 84, 7, new(0x40FFF2E4));
        Glow(canvas, 0, 71, 11, new(0x40804034));
        foreach (var x in new[] { -1, 1 })
        {
            Fill(canvas, new(0xA0502A24), path => path.AddOval(new(x * 6.2f - 2.9f, 72.4f, x * 6.2f + 2.9f, 75.2f)), blur: 0.7f);
            Stroke(canvas, new(0x58804838), 1.4f, path =>
            {
                path.MoveTo(x * 12.5f, 74.5f);
                path.QuadTo(x * 14.8f, 79, x * 12.5f, 84);
            }, blur: 0.6f);
        }
    }

    static void Mouth(SKCanvas canvas, FaceLook look, bool isWoman)
    {
        var wide = isWoman ? 20.5f : 22f;
        var full = isWoman ? 1.1f : 0.85f;
        Glow(canvas, 0, 39, 13, new(0x38803C34));
        Fill(canvas, look.Lips.Darker(0.10f), path =>
        {
            path.MoveTo(-wide, 55.4f);
            path.CubicTo(-12, 55 + 5 * full, -5, 57 + 4.6f * full, 0, 56 + 3.2f * full);
            path.CubicTo(5, 57 + 4.6f * full, 12, 55 + 5 * full, wide, 55.4f);
            path.QuadTo(0, 52, -wide, 55.4f);
        }, blur: 0.7f);
        Fill(canvas, look.Lips, path =>
        {
            path.MoveTo(-wide + 1.5f, 55f);
            path.CubicTo(-10, 53 - 9.5f * full, 10, 53 - 9.5f * full, wide - 1.5f, 55f);
            path.QuadTo(0, 52, -wide + 1.5f, 55f);
        }, blur: 0.7f);
        Fill(canvas, new(isWoman ? 0x60FFE4DCu : 0x30FFE4DCu), path => path.AddOval(new(-8, 46.6f, 8, 49.6f)), blur: 1.2f);
        Stroke(canvas, new(0xB8582A26), 1.2f, path =>
        {
            path.MoveTo(-wide - 0.5f, 56.4f);
            path.CubicTo(-9, 52.2f, -4, 54, 0, 53.2f);
            path.CubicTo(4, 54, 9, 52.2f, wide + 0.5f, 56.4f);
        }, blur: 0.35f);
    }

    /// <summary>A soft shape with single hairs on it that lie down outwards.</summary>
    static void Brow(SKCanvas canvas, FaceLook look, bool isWoman)
    {
        const int Hairs = 26;
        var color = new SKColor(isWoman ? 0xFF3A2722 : 0xFF2A1D1A);
        Fill(canvas, color.WithAlpha(0xB0), path =>
        {
            var (first, _) = Along(0);
            path.MoveTo(first.X, first.Y);
            for (var step = 1; step <= 8; step++) path.LineTo(Along(step / 8f).Low.X, Along(step / 8f).Low.Y);
            for (var step = 8; step >= 0; step--) path.LineTo(Along(step / 8f).High.X, Along(step / 8f).High.Y);
            path.Close();
        }, blur: 0.9f);
        for (var hair = 0; hair < Hairs; hair++)
        {
            var (low, _) = Along((float)hair / Hairs);
            var (_, high) = Along(Math.Min((hair + 2.5f) / Hairs, 1));
            Stroke(canvas, color.WithAlpha(0xA0), 0.6f, path =>
            {
                path.MoveTo(low.X, low.Y);
                path.LineTo(high.X, high.Y);
            });
        }

        (Vector2 Low, Vector2 High) Along(float share)
        {
            var low = new Vector2(13 + 39 * share, 138 - look.Frown * (1 - share) + 5.5f * MathF.Sin(MathF.PI * MathF.Pow(share, 1.3f) * 0.95f));
            return (low, low + new Vector2(0, look.Brow * (share < 0.15f ? 0.7f + share * 2 : 1.03f - 0.95f * MathF.Pow(share, 1.6f))));
        }
    }

    static void Eye(SKCanvas canvas, FaceLook look, bool isWoman, int side)
    {
        const int Steps = 20;
        var edges = Enumerable.Range(0, Steps + 1).Select(step => look.Eye((float)step / Steps)).ToArray();
        using var lids = new SKPathBuilder();
        lids.MoveTo(edges[0].Upper.X, edges[0].Upper.Y);
        foreach (var (upper, _) in edges) lids.LineTo(upper.X, upper.Y);
        foreach (var (_, lower) in edges.Reverse()) lids.LineTo(lower.X, lower.Y);
        lids.Close();
        using var shape = lids.Detach();

        var (x, y, radius) = (FaceLook.EyePlace.X - 0.3f, FaceLook.EyePlace.Y + look.Openness * 0.13f, isWoman ? 8.2f : 7.4f);
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, antialias: true);
        canvas.DrawColor(new(0xFFF2EBE2));
        Glow(canvas, x - 15, y - 2, 6, new(0x80D08878));
        using (var iris = new SKPaint { IsAntialias = true })
        {
            iris.Shader = SKShader.CreateRadialGradient(new(x, y - 2.5f), radius + 2, [look.Iris.Lighter(0.36f), look.Iris, ink],
                [0, 0.62f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(x, y, radius, iris);
        }
        Fill(canvas, new(0xFF0C0808), path => path.AddOval(new(x - 3.1f, y - 3.1f, x + 3.1f, y + 3.1f)));
        Fill(canvas, new(0xF8FFFFFF), path => path.AddOval(new(x + side * 2.4f - 1.7f, y + 0.8f, x + side * 2.4f + 1.7f, y + 4.2f)));
        Fill(canvas, new(0x70FFFFFF), path => path.AddOval(new(x - side * 2.8f - 1, y - 4.4f, x - side * 2.8f + 1, y - 2.6f)));
        Stroke(canvas, new(0x58281814), 4, path => Follow(path, 0, Steps, 0), blur: 1.2f);              // the lid's shade
        canvas.Restore();

        // Lashes grow thicker outwards and end in a wing.
        Fill(canvas, new(0xFF1E1412), path =>
        {
            Follow(path, 0, Steps, 0);
            var (tip, _) = edges[^1];
            path.LineTo(tip.X + (isWoman ? 4.5f : 2), tip.Y + (isWoman ? 3.2f : 1.2f));
            for (var step = Steps - 1; step >= 0; step--)
                path.LineTo(edges[step].Upper.X, edges[step].Upper.Y + 0.5f + (isWoman ? 2.4f : 1.6f) * MathF.Sqrt((float)step / Steps));
            path.Close();
        }, blur: 0.25f);
        Stroke(canvas, new(0x70704038), 0.9f, path =>
        {
            path.MoveTo(edges[4].Lower.X, edges[4].Lower.Y - 0.3f);
            for (var step = 5; step <= Steps; step++) path.LineTo(edges[step].Lower.X, edges[step].Lower.Y - 0.3f);
        }, blur: 0.3f);
        Stroke(canvas, new(0x907A4438), 1.1f, path => Follow(path, 2, Steps, 4.9f), blur: 0.45f);       // the fold over the lid

        void Follow(SKPathBuilder path, int from, int to, float above)
        {
            path.MoveTo(edges[from].Upper.X, edges[from].Upper.Y + above * 0.8f);
            for (var step = from + 1; step <= to; step++) path.LineTo(edges[step].Upper.X, edges[step].Upper.Y + above);
        }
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

    /// <summary>What each people's proudest paint between their brows.</summary>
    static void PaintMark(SKCanvas canvas, Mark mark)
    {
        canvas.Save();
        canvas.Translate(0, 158);
        if (mark == Mark.Blossom)
            for (var petal = 0; petal < 5; petal++)
            {
                canvas.RotateDegrees(72);
                Fill(canvas, new(0xFFB4342E), path => path.AddOval(new(-2, 1.2f, 2, 7)));
            }
        else if (mark == Mark.Moon)
            Fill(canvas, new(0xFF6A3F86), path =>
            {
                path.MoveTo(-6, 3);
                path.CubicTo(-4, -6, 4, -6, 6, 3);
                path.CubicTo(3, -2, -3, -2, -6, 3);
                path.AddOval(new(-1.3f, 2.6f, 1.3f, 5.2f));
            });
        else if (mark == Mark.Flame)
            Fill(canvas, new(0xFFBE3A20), path =>
            {
                path.MoveTo(0, 10);
                path.CubicTo(1, 5, 5, 3, 3.4f, -2);
                path.CubicTo(2.5f, -5, -2.5f, -5, -3.4f, -2);
                path.CubicTo(-4.5f, 2, -1, 4, 0, 10);
            });
        canvas.Restore();
    }

    static void Fill(SKCanvas canvas, SKColor color, Action<SKPathBuilder> draw, float blur = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        Draw(canvas, paint, draw, blur);
    }

    static void Stroke(SKCanvas canvas, SKColor color, float width, Action<SKPathBuilder> draw, float blur = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round };
        Draw(canvas, paint, draw, blur);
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
