using SkiaSharp;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Creatures;

/// <summary>The kinds of animals' skin.</summary>
enum Hide { Fur, Sleek, Satin, Bristles, Scales }

/// <summary>
/// Paints hides in greys that the colours of a coat dye. Hair and scales point down the picture, and it goes on beyond its edges.
/// </summary>
static class HidePainter
{
    const int Size = 256;

    /// <summary>The middle of a speck that is left white, for eyes, teeth and horn.</summary>
    public static readonly Vector2 Bare = new(1f / Size, 1f / Size);

    /// <summary>One lock of hair in pixels, how many there are, and how much it stands out against the others.</summary>
    /// <param name="Finest">The least width of a hair.</param>
    readonly record struct Locks(int Across, int Down, float Long, float Wide, int Hairs, float Contrast, float Finest = 1.1f);

    static readonly Dictionary<Hide, Lazy<byte[]>> pictures = Enum.GetValues<Hide>()
        .ToDictionary(static hide => hide, static hide => new Lazy<byte[]>(() => Paint(hide)));

    public static string FileOf(Hide hide) => $"{hide}.tile.png";

    public static Surface SurfaceOf(Hide hide) => new(hide.ToString()) { Texture = FileOf(hide) };

    /// <summary>
    /// Sets how much skin gleams: scales are wet, short hair is smooth, a pelt is matt. The game knows a groomed coat by its gleam.
    /// </summary>
    public static MeshSketch Gleam(MeshSketch skin, Hide hide)
    {
        var opacity = hide switch { Hide.Scales => 0.55f, Hide.Sleek => 0.75f, Hide.Satin => 0.84f, _ => 0.88f };
        return skin.Paint(corner => corner.Color.WithAlpha(opacity));
    }

    /// <summary>Writes the pictures that an animal is painted with.</summary>
    public static void Add(ContentOutput output, string bundle, Breed breed)
    {
        Add(output, bundle, breed.Coat.Hide);
        if (breed.IsHorse) TressPainter.Add(output, bundle);
    }

    public static void Add(ContentOutput output, string bundle, Hide hide) => output.Add(bundle, FileOf(hide), pictures[hide].Value);

    /// <summary>Lays a hide over a body whose parts point anywhere: each triangle takes it from the side on which it lies.</summary>
    public static MeshSketch Lay(MeshSketch body, float perMetre = 2.6f)
    {
        var corners = body.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var way = Vector3.Abs(corners[i].Normal + corners[i + 1].Normal + corners[i + 2].Normal);
            foreach (ref var corner in corners.Slice(i, 3))
            {
                var at = corner.Position * perMetre;
                corner.TexCoord = way.Y > way.X && way.Y > way.Z ? new(at.X, at.Z) : way.X > way.Z ? new(at.Z, -at.Y) : new(at.X, -at.Y);
            }
        }
        return body;
    }

    static byte[] Paint(Hide hide)
    {
        var fineness = hide == Hide.Satin ? 4 : 1;                               // short hair is seen only if each hair is painted
        using var surface = SKSurface.Create(new SKImageInfo(Size * fineness, Size * fineness, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var canvas = surface.Canvas;
        canvas.Scale(fineness);
        canvas.Clear(Grey(0.80f));
        switch (hide)
        {
            case Hide.Fur: Comb(canvas, new(13, 9, 62, 15, 9, 0.8f)); break;
            case Hide.Sleek: Comb(canvas, new(24, 20, 24, 9, 4, 0.38f)); break;
            case Hide.Satin: Comb(canvas, new(46, 30, 17, 5, 4, 0.45f, Finest: 0.4f)); break;
            case Hide.Bristles: Comb(canvas, new(17, 7, 84, 9, 6, 1.25f)); break;
            case Hide.Scales: Scales(canvas); break;
        }
        using var white = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(0, 0, 2, 2, white);
        using var picture = surface.Snapshot();
        return picture.ToPng();
    }

    static SKColor Grey(float light, float alpha = 1)
    {
        var shade = (byte)(Math.Clamp(light, 0, 1) * 255);
        return new(shade, shade, shade, (byte)(Math.Clamp(alpha, 0, 1) * 255));
    }

    /// <summary>Paints rows of locks, which lie on each other like tiles: those farther up cover the roots of those below.</summary>
    static void Comb(SKCanvas canvas, Locks locks)
    {
        var chance = new Random(7);
        var (wide, high) = ((float)Size / locks.Across, (float)Size / locks.Down);
        var places = new List<(float X, float Y, int Seed)>();
        for (var row = 0; row < locks.Down; row++)
            for (var column = 0; column < locks.Across; column++)
            {
                var (x, y, seed) = ((column + row % 2 * 0.5f + chance.NextSingle() * 0.7f) * wide,
                    (row + chance.NextSingle() * 0.9f) * high, chance.Next());
                foreach (var right in new[] { -Size, 0, Size })
                    foreach (var down in new[] { -Size, 0, Size }) places.Add((x + right, y + down, seed));
            }
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        foreach (var (x, y, seed) in places.OrderByDescending(static place => place.Y)) Lock(canvas, paint, x, y, locks, new Random(seed));
    }

    static void Lock(SKCanvas canvas, SKPaint paint, float x, float y, in Locks locks, Random chance)
    {
        var (lean, length) = ((chance.NextSingle() - 0.5f) * locks.Wide, locks.Long * (0.75f + 0.5f * chance.NextSingle()));
        var light = 0.83f + 0.11f * (chance.NextSingle() * 2 - 1) * locks.Contrast;

        // The lock's shade on the hair below.
        (paint.Color, paint.StrokeWidth) = (Grey(0.30f, 0.20f * locks.Contrast), locks.Wide * 0.55f);
        canvas.DrawLine(x, y, x + lean, y + length * 1.02f, paint);
        for (var hair = 0; hair < locks.Hairs; hair++)
        {
            var side = locks.Hairs == 1 ? 0 : hair * 2f / (locks.Hairs - 1) - 1;
            var (from, tip) = (x + side * locks.Wide * 0.5f, x + lean + side * locks.Wide * 0.10f);
            var end = y + length * (1 - 0.22f * MathF.Abs(side) * chance.NextSingle());
            using var way = new SKPathBuilder();
            way.MoveTo(from, y);
            way.QuadTo(from + side * locks.Wide * 0.18f, (y + end) / 2, tip, end);
            using var path = way.Detach();
            var shade = light + (chance.NextSingle() - 0.5f) * 0.22f * locks.Contrast - 0.08f * MathF.Max(side, 0) * locks.Contrast;
            paint.StrokeWidth = Math.Max(locks.Wide / locks.Hairs * 0.95f, locks.Finest);
            using var shader = SKShader.CreateLinearGradient(new(0, y), new(0, end),
                [Grey(shade - 0.16f * locks.Contrast), Grey(shade + 0.10f * locks.Contrast)],
                [0, 1], SKShaderTileMode.Clamp);
            (paint.Shader, paint.Color) = (shader, SKColors.White);
            canvas.DrawPath(path, paint);
            paint.Shader = null;
        }
    }

    /// <summary>Paints rounded scales with a bright rim and a keel.</summary>
    static void Scales(SKCanvas canvas)
    {
        const int Across = 8, Down = 12;
        var (wide, high) = ((float)Size / Across, (float)Size / Down);
        using var paint = new SKPaint { IsAntialias = true };
        for (var row = Down + 1; row >= -3; row--)
            for (var column = -1; column <= Across; column++)
            {
                var chance = new Random((row + Down * 2) % Down * 31 + (column + Across) % Across);
                var (x, y) = ((column + (row & 1) * 0.5f + 0.5f) * wide, row * high);
                var light = 0.86f + 0.14f * (chance.NextSingle() - 0.5f);
                using var outline = new SKPathBuilder();
                outline.MoveTo(x - wide * 0.53f, y - high * 0.3f);
                outline.CubicTo(x - wide * 0.56f, y + high * 0.9f, x - wide * 0.20f, y + high * 1.35f, x, y + high * 1.62f);
                outline.CubicTo(x + wide * 0.20f, y + high * 1.35f, x + wide * 0.56f, y + high * 0.9f, x + wide * 0.53f, y - high * 0.3f);
                outline.Close();
                using var scale = outline.Detach();
                (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, Grey(0.30f, 0.55f), 3.5f);
                canvas.DrawPath(scale, paint);
                using (var shader = SKShader.CreateLinearGradient(new(0, y), new(0, y + high * 1.6f),
                    [Grey(light - 0.22f), Grey(light), Grey(light + 0.16f)], [0, 0.7f, 1], SKShaderTileMode.Clamp))
                {
                    (paint.Style, paint.Shader, paint.Color) = (SKPaintStyle.Fill, shader, SKColors.White);
                    canvas.DrawPath(scale, paint);
                }
                (paint.Shader, paint.Style, paint.Color, paint.StrokeWidth) = (null, SKPaintStyle.Stroke, Grey(1, 0.40f), 1.6f);
                canvas.DrawLine(x, y + high * 0.5f, x, y + high * 1.45f, paint);
            }
    }
}
