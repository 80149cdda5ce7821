using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>Outlines for drawings.</summary>
static class Shapes
{
    /// <summary>An outline in the notation of SVG paths.</summary>
    public static SKPath Path(string notation) => SKPath.ParseSvgPathData(notation)
        ?? throw new ArgumentException($"This is no path: {notation}");

    /// <summary>An outline and its mirror image, on a field that is 100 wide.</summary>
    public static SKPath Pair(string notation) => Path(notation).And(Path(notation).Scaled(-1, 1, 50));

    public static SKPath Box(SKRect area, float radius = 0) => Build(path => path.AddRoundRect(area, radius, radius));

    public static SKPath Circle(float x, float y, float radius) => Build(path => path.AddCircle(x, y, radius));

    public static SKPath Oval(SKRect area) => Build(path => path.AddOval(area));

    /// <summary>
    /// A star with its first point upwards; an equal inner radius gives a polygon of twice as many corners.
    /// </summary>
    public static SKPath Star(float x, float y, int points, float outer, float inner, float turn = 0) => Build(path =>
    {
        var corners = new SKPoint[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var angle = MathF.PI * i / points - MathF.PI / 2 + turn * MathF.PI / 180;
            var radius = i % 2 == 0 ? outer : inner;
            corners[i] = new(x + radius * MathF.Cos(angle), y + radius * MathF.Sin(angle));
        }
        path.AddPoly(corners, close: true);
    });

    public static SKPath Line(float x, float y, float toX, float toY) => Build(path =>
    {
        path.MoveTo(x, y);
        path.LineTo(toX, toY);
    });

    /// <summary>
    /// The trace of a brush that swells from its first to its middle thickness and thins out to the last.
    /// </summary>
    public static SKPath Brush(SKPoint[] way, float first, float middle, float last) => Build(path =>
    {
        const int Steps = 8;
        var count = (way.Length - 1) * Steps + 1;
        var outline = new SKPoint[count * 2];
        for (var i = 0; i < count; i++)
        {
            var t = i / (float)(count - 1);
            var half = (t < 0.5f ? first + (middle - first) * t * 2 : middle + (last - middle) * (t * 2 - 1)) / 2;
            var (here, next) = (Along(way, t), Along(way, t + 0.01f));
            var length = Math.Max(0.0001f, SKPoint.Distance(here, next));
            var side = new SKPoint((here.Y - next.Y) / length * half, (next.X - here.X) / length * half);
            outline[i] = here + side;
            outline[^(i + 1)] = here - side;
        }
        path.AddPoly(outline, close: true);
    });

    /// <summary>The point at a share of a smooth way through all points.</summary>
    public static SKPoint Along(SKPoint[] way, float share)
    {
        var place = share * (way.Length - 1);
        var i = Math.Clamp((int)place, 0, way.Length - 2);
        var t = place - i;
        var (a, b, c, d) = (way[Math.Max(0, i - 1)], way[i], way[i + 1], way[Math.Min(way.Length - 1, i + 2)]);
        return new(SmoothCurve.Through(a.X, b.X, c.X, d.X, t), SmoothCurve.Through(a.Y, b.Y, c.Y, d.Y, t));
    }

    public static SKPath Build(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }

    public static SKPath Moved(this SKPath path, float x, float y) => path.With(SKMatrix.CreateTranslation(x, y));

    /// <summary>The path turned clockwise about a point.</summary>
    public static SKPath Turned(this SKPath path, float degrees, float x, float y) =>
        path.With(SKMatrix.CreateRotationDegrees(degrees, x, y));

    public static SKPath Scaled(this SKPath path, float x, float y, float aboutX = 0, float aboutY = 0) =>
        path.With(SKMatrix.CreateScale(x, y, aboutX, aboutY));

    public static SKPath With(this SKPath path, SKMatrix matrix)
    {
        var result = new SKPath();
        path.Transform(in matrix, result);
        return result;
    }

    public static SKPath And(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Union);

    public static SKPath Without(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Difference);

    public static SKPath Within(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Intersect);

    /// <summary>The rectangle made smaller by an equal distance on each side.</summary>
    public static SKRect Inset(this SKRect area, float distance) =>
        new(area.Left + distance, area.Top + distance, area.Right - distance, area.Bottom - distance);
}
