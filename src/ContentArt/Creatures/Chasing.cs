using SkiaSharp;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Creatures;

/// <summary>The patterns that are chased into plates.</summary>
enum Ornament { Clouds, Scales }

/// <summary>
/// Paints beaten metal: what stands out is bright, and soot lies in what is deep, so that the picture is its own relief. It shows a metre
/// across and goes on there; each ornament fills a band of it, from a plate's lower edge up, and a cord runs along the edges of plates.
/// </summary>
static class Chasing
{
    const int Size = 1024, Band = 490, Cord = 24;

    public static readonly Surface Surface = new("Chased") { Texture = "Chased.tile.png" };

    static readonly Noise chance = new(23);

    /// <summary>The place of a plate's point in the picture, by metres across the plate and the share of its height from the lower edge up.</summary>
    public static Vector2 Place(Ornament ornament, float across, float up) =>
        new(across, ((int)ornament * Band + Math.Clamp(up * Size, 2, Band - 2)) / Size);

    /// <param name="along">Metres along the edge.</param>
    /// <param name="inwards">The share of its width.</param>
    public static Vector2 PlaceOnEdge(float along, float inwards) => new(along, (Size - Cord + 4 + (Cord - 8) * inwards) / Size);

    public static byte[] Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var canvas = surface.Canvas;
        canvas.Clear(Grey(0.54f));
        Clouds(canvas);
        Scales(canvas);
        foreach (var band in Enum.GetValues<Ornament>()) Border(canvas, (int)band * Band);
        Scratch(canvas);
        Wind(canvas);
        using var image = surface.Snapshot();
        using var relief = SKBitmap.FromImage(image);
        using var lit = Light(relief);
        using var data = lit.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    static SKColor Grey(float light, float alpha = 1)
    {
        var shade = (byte)(Math.Clamp(light, 0, 1) * 255);
        return new(shade, shade, shade, (byte)(alpha * 255));
    }

    /// <summary>Paints a band of clouds: few and large, each as wide as a giant's hand, so that a plate is one calm shape from afar.</summary>
    static void Clouds(SKCanvas canvas)
    {
        const int Wide = 256, High = 168;
        using var paint = new SKPaint { IsAntialias = true, Color = Grey(0.40f) };
        for (var y = 4; y < Band; y += 8)
            for (var x = 0; x < Size; x += 8) canvas.DrawCircle(x + y / 8 % 2 * 4, y, 2.4f, paint);
        for (var row = 0; row < 3; row++)
            for (var column = -1; column <= Size / Wide; column++)
            {
                var (x, y) = ((column + row % 2 * 0.5f) * Wide, 120 + row * High);
                Ridge(canvas, [.. Scroll(x - 44, y, 44, 1), .. Scroll(x + 44, y, 44, -1).Reverse()], 13);
                Ridge(canvas, [.. Enumerable.Range(0, 25)
                    .Select(step => new SKPoint(x - 108 + step * 10, y + 62 + 12 * MathF.Sin(step * 0.62f)))], 9);
            }
    }

    /// <summary>The points of a scroll's spiral from its middle outwards.</summary>
    static IEnumerable<SKPoint> Scroll(float x, float y, float radius, int side)
    {
        const int Steps = 26;
        for (var step = 0; step <= Steps; step++)
        {
            var share = (float)step / Steps;
            var (sin, cos) = MathF.SinCos((share - 1) * 3.1f * MathF.PI);
            yield return new(x + side * cos * radius * (0.16f + 0.84f * share), y + sin * radius * (0.16f + 0.84f * share));
        }
    }

    /// <summary>Paints a round ridge; the ground is deepest beside it.</summary>
    static void Ridge(SKCanvas canvas, SKPoint[] way, float width)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(way[0].X, way[0].Y);
        foreach (var point in way.Skip(1)) outline.LineTo(point.X, point.Y);
        using var path = outline.Detach();
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke };
        (paint.StrokeCap, paint.StrokeJoin) = (SKStrokeCap.Round, SKStrokeJoin.Round);
        foreach (var (share, light) in new[] { (1.6f, 0.16f), (1, 0.50f), (0.74f, 0.72f), (0.46f, 0.90f), (0.2f, 1) })
        {
            (paint.Color, paint.StrokeWidth) = (Grey(light), width * share);
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>Paints rows of vaulted scales with rivets.</summary>
    static void Scales(SKCanvas canvas)
    {
        const int Wide = 64, High = 48;
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        canvas.ClipRect(new(0, Band, Size, 2 * Band));
        for (var row = -1; row < 11; row++)
            for (var column = -1; column <= Size / Wide; column++)
            {
                var (x, y) = ((column + (row + 1) % 2 * 0.5f) * Wide + Wide / 2, Band + 60 + row * High);
                foreach (var (inset, light) in new[] { (-2f, 0.14f), (0, 0.95f), (4, 0.48f), (8, 0.56f), (13, 0.64f), (18, 0.70f) })
                {
                    paint.Color = Grey(light);
                    var scale = new SKRect(x - Wide / 2 + inset, y - 34 + inset, x + Wide / 2 - inset, y + High + 6);
                    canvas.DrawRoundRect(scale, 30 - inset, 30 - inset, paint);
                }
                Rivet(canvas, x, y + 3, 5);
            }
        canvas.Restore();
    }

    static void Rivet(SKCanvas canvas, float x, float y, float radius)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (share, light) in new[] { (1.5f, 0.16f), (1, 0.55f), (0.72f, 0.80f), (0.4f, 1) })
        {
            paint.Color = Grey(light);
            canvas.DrawCircle(x, y, radius * share, paint);
        }
    }

    /// <summary>Paints a row of rivets and a raised line above a plate's lower edge.</summary>
    static void Border(SKCanvas canvas, int top)
    {
        using var paint = new SKPaint { Color = Grey(0.50f) };
        canvas.DrawRect(0, top, Size, 40, paint);
        for (var x = 16; x < Size; x += 32) Rivet(canvas, x, top + 25, 6.5f);
        Ridge(canvas, [new(-20, top + 42), new(Size + 20, top + 42)], 7);
    }

    /// <summary>Paints bright cuts with a dark side, as blades leave them.</summary>
    static void Scratch(SKCanvas canvas)
    {
        var dice = new Random(11);
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        for (var cut = 0; cut < 110; cut++)
        {
            var (x, y, turn) = (dice.Next(Size), dice.Next(2 * Band), -0.9f + 1.1f * dice.NextSingle());
            var length = 14 + 90 * dice.NextSingle() * dice.NextSingle();
            var (sin, cos) = MathF.SinCos(turn);
            foreach (var (aside, light, width) in new[] { (1.6f, 0.10f, 2.6f), (0, 1, 1.5f) })
                foreach (var wrap in new[] { 0, -Size })
                {
                    (paint.Color, paint.StrokeWidth) = (Grey(light, 0.75f), width);
                    canvas.DrawLine(x + wrap, y + aside, x + wrap + cos * length, y + aside + sin * length, paint);
                }
        }
    }

    /// <summary>Paints the cord that runs along the rolled edges of plates.</summary>
    static void Wind(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Grey(0.48f) };
        canvas.DrawRect(0, Size - Cord - 20, Size, Cord + 20, paint);
        (paint.Color, paint.StrokeWidth) = (Grey(0.72f), 9);
        for (var x = -32; x < Size + 32; x += 16) canvas.DrawLine(x, Size + 6, x + 22, Size - Cord - 26, paint);
    }

    /// <summary>Turns a relief into colours: lit from above, with dents as wide as a hand, and soot in what is deep.</summary>
    static SKBitmap Light(SKBitmap relief)
    {
        var heights = relief.Pixels.Select(static pixel => pixel.Red / 255f).ToArray();
        var pixels = new SKColor[heights.Length];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                // The picture is upside down on plates, so light from above comes from its lower side.
                var slope = heights[Math.Max(y - 2, 0) * Size + x] - heights[Math.Min(y + 2, Size - 1) * Size + x];
                var (sin, cos) = MathF.SinCos(x * MathF.Tau / Size);
                var dent = chance.Cloud(2.2f * sin + y * 0.012f, 2.2f * cos + y * 0.007f, 3);
                pixels[y * Size + x] = Grey(heights[y * Size + x] * (0.86f + 0.5f * dent) + 0.14f * slope + 0.06f);
            }
        });
        return new(Size, Size) { Pixels = pixels };
    }
}
