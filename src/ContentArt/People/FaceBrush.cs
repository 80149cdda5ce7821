using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>The strokes that faces are painted with; a blur is given in millimetres.</summary>
static class FaceBrush
{
    /// <summary>Paints a soft round touch that fades outwards; below 1, <paramref name="flat"/> makes it low.</summary>
    public static void Glow(this SKCanvas canvas, float x, float y, float radius, SKColor color, float flat = 1)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(default, radius, [color, color.WithAlpha((byte)(color.Alpha * 0.45f)), color.WithAlpha(0)],
            [0, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, flat);
        canvas.DrawCircle(0, 0, radius, paint);
        canvas.Restore();
    }

    public static void Fill(this SKCanvas canvas, SKColor color, Action<SKPathBuilder> draw, float blur = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        Draw(canvas, paint, draw, blur);
    }

    public static void Stroke(this SKCanvas canvas, SKColor color, float width, Action<SKPathBuilder> draw, float blur = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round };
        Draw(canvas, paint, draw, blur);
    }

    /// <summary>Paints one bent stroke from a point to another.</summary>
    public static void Line(this SKCanvas canvas, SKColor color, float width, Vector2 from, Vector2 over, Vector2 to, float blur = 0) =>
        canvas.Stroke(color, width, path =>
        {
            path.MoveTo(from.X, from.Y);
            path.QuadTo(over.X, over.Y, to.X, to.Y);
        }, blur);

    /// <summary>Paints a shape between two lines, which are asked for at shares of the way from one end to the other.</summary>
    public static void Between(this SKCanvas canvas, SKColor color, Func<float, (Vector2 Low, Vector2 High)> edges, float blur = 0, int steps = 24) =>
        canvas.Fill(color, path => path.AddBetween(edges, steps), blur);

    public static void AddBetween(this SKPathBuilder path, Func<float, (Vector2 Low, Vector2 High)> edges, int steps = 24)
    {
        var (first, _) = edges(0);
        path.MoveTo(first.X, first.Y);
        for (var step = 1; step <= steps; step++) Go(edges((float)step / steps).Low);
        for (var step = steps; step >= 0; step--) Go(edges((float)step / steps).High);
        path.Close();

        void Go(Vector2 point) => path.LineTo(point.X, point.Y);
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
