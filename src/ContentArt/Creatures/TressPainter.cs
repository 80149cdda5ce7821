using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// Paints long hair strand by strand, in greys that the colour of a mane dyes. Four locks lie side by side and fall down the picture; each
/// parts into points of its own, between which there is nothing.
/// </summary>
static class TressPainter
{
    /// <summary>How many locks the picture has; the later ones are thinner and more torn.</summary>
    public const int Kinds = 4;

    const int Wide = 256, High = 1024;
    const string File = "Mane.png";

    public static readonly Surface Surface = new("Mane") { Texture = File, HasHoles = true, IsTwoSided = true };

    static readonly Lazy<byte[]> picture = new(Paint);

    public static void Add(ContentOutput output, string bundle) => output.Add(bundle, File, picture.Value);

    static byte[] Paint()
    {
        var info = new SKImageInfo(Wide * Kinds, High, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        for (var kind = 0; kind < Kinds; kind++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(kind * Wide, 0);
            surface.Canvas.ClipRect(new(2, 0, Wide - 2, High));
            Lock(surface.Canvas, kind, new Random(kind + 3));
            surface.Canvas.Restore();
        }
        using var tresses = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        surface.ReadPixels(tresses.Info, tresses.GetPixels(), tresses.RowBytes, 0, 0);
        // Places between the strands have the colour of hair, too, or its edges would be dark from afar.
        tresses.Pixels = [.. tresses.Pixels.Select(static pixel => pixel.Alpha == 0 ? new SKColor(206, 206, 206, 0) : pixel)];
        return tresses.ToPng();
    }

    /// <summary>Paints one lock, whose strands run towards one point; the darker ones lie below.</summary>
    static void Lock(SKCanvas canvas, int kind, Random chance)
    {
        var (points, strands, half) = (7 + 2 * kind, 420 - 80 * kind, Wide * (0.46f - 0.05f * kind));
        var ends = Enumerable.Range(0, points)
            .Select(point => (At: (2 * (point + 0.5f) / points - 1) * half * 0.82f + 7 * Either(chance),
                Down: High * (0.80f + 0.17f * Either(chance) - 0.10f * MathF.Abs(2f * point / (points - 1) - 1)))).ToArray();
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Fill };
        for (var strand = 0; strand < strands; strand++)
        {
            var (above, from) = ((float)strand / strands, Either(chance));
            var (at, down) = ends[Math.Clamp((int)((from + 1) / 2 * points + 0.35f * Either(chance)), 0, points - 1)];
            var isStray = chance.Next(9) == 0;
            var end = new SKPoint(Wide / 2f + at + (isStray ? 26 : 7) * Either(chance),
                down * (isStray ? 0.94f : 0.93f + 0.07f * Either(chance)));
            var (root, bent) = (Wide / 2f + from * half * 0.92f, Wide / 2f + Geometry.Lerp(from * half, at, 0.42f) + 9 * Either(chance));
            var thick = 1 + 1.7f * chance.NextSingle() + (1 - above) * 2.2f;
            using var way = new SKPathBuilder();
            way.MoveTo(root - thick * 0.7f, 0);
            way.CubicTo(bent - thick, end.Y * 0.36f, end.X - thick * 0.5f, end.Y * 0.72f, end.X, end.Y);
            way.CubicTo(end.X + thick * 0.5f, end.Y * 0.72f, bent + thick, end.Y * 0.36f, root + thick * 0.7f, 0);
            way.Close();
            using var path = way.Detach();
            var light = 0.78f + 0.17f * above + 0.06f * Either(chance);
            using var shader = SKShader.CreateLinearGradient(default, new(0, end.Y),
                [Grey(light - 0.15f), Grey(light), Grey(light + 0.06f)], [0, 0.3f, 1],
                SKShaderTileMode.Clamp);
            paint.Shader = shader;
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>A random number from -1 to 1.</summary>
    static float Either(Random chance) => chance.NextSingle() * 2 - 1;

    static SKColor Grey(float light)
    {
        var shade = (byte)(Math.Clamp(light, 0, 1) * 255);
        return new(shade, shade, shade);
    }
}
