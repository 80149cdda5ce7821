using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// A picture while it is drawn. Lengths are widget units, light falls from the top left. Paths, paints and filters are
/// left to the garbage collector: a drawing reads better without their disposal, and the build ends soon.
/// </summary>
partial class Sketch(SKCanvas canvas, float width, float height)
{
    public SKCanvas Canvas => canvas;
    public float Width => width;
    public float Height => height;
    public SKRect Area => new(0, 0, width, height);

    public void Fill(SKPath shape, SKColor color) =>
        canvas.DrawPath(shape, new SKPaint { IsAntialias = true, Color = color });

    public void Fill(string notation, SKColor color) => Fill(Shapes.Path(notation), color);

    /// <summary>Fills with colours that follow each other from the top down.</summary>
    public void FillDown(SKPath shape, params SKColor[] colors) => FillAlong(shape, new(0, 1), colors);

    /// <summary>Fills with colours that follow each other from the lit corner to the shaded one.</summary>
    public void FillLit(SKPath shape, params SKColor[] colors) => FillAlong(shape, new(1, 1), colors);

    /// <param name="way">The shares of the shape's width and height that the colours cross; (1, 0) is left to right.</param>
    public void FillAlong(SKPath shape, SKPoint way, params SKColor[] colors)
    {
        var bounds = shape.TightBounds;
        var end = new SKPoint(bounds.Left + bounds.Width * way.X, bounds.Top + bounds.Height * way.Y);
        var start = new SKPoint(bounds.Left, bounds.Top);
        Fill(shape, SKShader.CreateLinearGradient(start, end, colors, null, SKShaderTileMode.Clamp));
    }

    /// <summary>Fills with colours that follow each other from a point outwards.</summary>
    public void FillAround(SKPath shape, SKPoint center, float radius, params SKColor[] colors) =>
        Fill(shape, SKShader.CreateRadialGradient(center, radius, colors, null, SKShaderTileMode.Clamp));

    void Fill(SKPath shape, SKShader colors) =>
        canvas.DrawPath(shape, new SKPaint { IsAntialias = true, IsDither = true, Shader = colors });

    public void Line(SKPath path, float thickness, SKColor color, SKStrokeCap cap = SKStrokeCap.Round) =>
        canvas.DrawPath(path, Pen(thickness, color, cap));

    public void Line(string notation, float thickness, SKColor color) => Line(Shapes.Path(notation), thickness, color);

    /// <summary>
    /// One stroke of a brush that swells from its first to its middle thickness and thins out to the last.
    /// </summary>
    public void Stroke(SKColor color, float first, float middle, float last, params SKPoint[] way) =>
        Fill(Shapes.Brush(way, first, middle, last), color);

    /// <summary>A line with a lit and a shaded side, as if laid into the ground.</summary>
    public void BrassLine(SKPath path, float thickness)
    {
        Line(path, thickness + 1, Palette.Ink.Faded(0.55f));
        var bounds = path.TightBounds;
        var pen = Pen(thickness, SKColors.White);
        pen.IsDither = true;
        pen.Shader = SKShader.CreateLinearGradient(
            new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Bottom),
            [Palette.LightBrass, Palette.Brass, Palette.DarkBrass, Palette.Brass], [0, 0.35f, 0.8f, 1],
            SKShaderTileMode.Clamp);
        canvas.DrawPath(path, pen);
    }

    /// <summary>Draws the shadow of the shape on the ground below it.</summary>
    public void Shadow(SKPath shape, float softness, float x, float y, SKColor color) =>
        canvas.DrawPath(shape.Moved(x, y), Soft(softness, color));

    /// <summary>Light around the shape.</summary>
    public void Glow(SKPath shape, float softness, SKColor color) => canvas.DrawPath(shape, Soft(softness, color));

    /// <summary>Draws the shadow of the shape's edge on its inside, as in a hollow.</summary>
    public void Hollow(SKPath shape, float softness, float x, float y, SKColor color) => Inside(shape, () =>
    {
        var around = shape.TightBounds.Inset(-4 * softness - 8);
        canvas.DrawPath(Shapes.Box(around).Without(shape).Moved(x, y), Soft(softness, color));
    });

    /// <summary>A body whose surface curves down to its edges, with a thin dark outline.</summary>
    /// <param name="depth">The distance from the edge over which the surface curves.</param>
    /// <param name="steepness">The edge's steepness: 0 is flat, 1 half round.</param>
    public void Body(SKPath shape, Material material, float depth = 3, float steepness = 1, float outline = 0.6f)
    {
        if (outline > 0) Line(shape, outline * 2, material.Color.Darker(0.8f));
        var matrix = canvas.TotalMatrix;
        var relief = new Relief(shape.With(matrix), matrix.MapRadius(depth));
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawImage(relief.Shade(material, steepness), relief.Corner, SKSamplingOptions.Default);
        canvas.Restore();
    }

    public void Body(string notation, Material material, float depth = 3, float steepness = 1, float outline = 0.6f) =>
        Body(Shapes.Path(notation), material, depth, steepness, outline);

    /// <summary>Draws something that is cut off at the shape's edge.</summary>
    public void Inside(SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, antialias: true);
        draw();
        canvas.Restore();
    }

    public static SKPaint Pen(float thickness, SKColor color, SKStrokeCap cap = SKStrokeCap.Round) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = thickness,
        StrokeCap = cap,
        StrokeJoin = SKStrokeJoin.Round,
        Color = color,
    };

    static SKPaint Soft(float softness, SKColor color) => new()
    {
        IsAntialias = true,
        Color = color,
        MaskFilter = softness > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness) : null,
    };
}
