using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// Turns a photograph into a painting: broad strokes in full colour on the right, a drawing in ink beyond them, and mist on the left that leaves room
/// for texts.
/// </summary>
static class InkWash
{
    static readonly Vector3 paper = new(0.957f, 0.933f, 0.886f), ink = new(0.13f, 0.17f, 0.21f);

    public static byte[] Develop(SKBitmap photo)
    {
        var (width, height) = (photo.Width, photo.Height);
        var (colors, lines, tones, strokes) = (photo.Pixels, Soft(photo, 1.1f), Soft(photo, 9), Strokes(width, height));
        var clouds = new Noise(31);
        var painting = new InkPainting(width, height);
        painting.Wash(0, 0, width, height, (x, y) =>
        {
            var (u, v, i) = ((float)x / width, (float)y / height, y * width + x);
            var (color, tone) = (ColorOf(colors[i]), Light(tones[i]));
            var line = Math.Clamp((tone - Light(lines[i]) - 0.012f) * 7, 0, 1);
            var drift = 0.12f * clouds.Cloud(u * 3.2f, v * 2.6f, 4);
            var clear = Ease.Step(0.02f, 0.26f, u + drift) * (1 - 0.9f * Ease.Step(0.62f, 0.96f, v + drift));     // mist lies low
            var wash = Math.Clamp((0.86f - tone) * 1.15f, 0, 0.75f) * (0.8f + 0.5f * clouds.Cloud(u * 9, v * 14, 3));
            // Free for the fields in which the player signs in.
            clear *= 1 - 0.9f * MathF.Exp(-Square((u - 0.265f) / 0.16f) - Square((v - 0.65f) / 0.20f));
            clear *= 1 - 0.85f * MathF.Exp(-Square((u - 0.27f) / 0.24f) - Square((v - 0.20f) / 0.17f));         // free for the game's name
            // beyond its edges a photograph is dark
            clear *= Ease.Step(0, 0.05f, v) * Ease.Step(1, 0.95f, v);
            var drawn = Vector3.Lerp(paper, Vector3.Lerp(ink, color, 0.3f), Math.Clamp(0.72f * (1.3f * line + wash) * clear, 0, 0.95f));
            var whole = 0.50f - 0.07f * Ease.Step(0.60f, 0.74f, v);              // no gap runs through the woman in the picture, nor through her hand
            return (Vector3.Lerp(drawn, color, Math.Max(strokes[i].Alpha / 255f, Ease.Step(whole, whole + 0.09f, u))), 1);
        });
        painting.Draw(Splash);
        return painting.Png(0.006f);
    }

    /// <summary>The brush's strokes, from the right edge to the left, each time with less colour.</summary>
    static SKColor[] Strokes(int width, int height)
    {
        const float units = 270;                                           // of the height: a hair of the brush is as broad as one
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Scale(height / units);
        var sketch = new Sketch(canvas, units * width / height, units);
        var (right, chance) = (sketch.Width + 30, new Random(4));
        sketch.Fill(Shapes.Box(new(sketch.Width * 0.66f, -5, right, units + 5)), SKColors.White);
        for (var stroke = 0; stroke < 12; stroke++)
        {
            var (y, slant) = (units * (0.01f + stroke * 0.09f), 26 * (chance.NextSingle() - 0.5f));
            var end = sketch.Width * (0.36f + 0.018f * MathF.Abs(stroke - 9) + 0.07f * chance.NextSingle());
            Calligraphy.Draw(sketch,
                [new(right, y + slant), new(sketch.Width * 0.72f, y - slant * 0.3f), new(end + 40, y - slant * 0.2f), new(end, y + slant * 0.3f)],
                [40, 44, 42, 40, 34], 0.85f, SKColors.White, stroke);
        }
        return picture.Pixels;
    }

    static void Splash(Sketch sketch)
    {
        var chance = new Random(12);
        for (var drop = 0; drop < 46; drop++)
        {
            var way = chance.NextSingle();
            var (x, y) = (sketch.Width * (0.30f + 0.26f * way), sketch.Height * (0.04f + 0.92f * chance.NextSingle()));
            var size = sketch.Height * 0.0045f * (0.25f + MathF.Pow(chance.NextSingle(), 4) * 1.6f);
            sketch.Fill(Shapes.Circle(x, y, size), new SKColor(0xFF20282F).Faded(0.2f + 0.45f * way));
        }
    }

    static SKColor[] Soft(SKBitmap photo, float radius)
    {
        using var picture = new SKBitmap(photo.Info);
        using var canvas = new SKCanvas(picture);
        canvas.SaveLayer(new SKPaint { ImageFilter = SKImageFilter.CreateBlur(radius, radius, SKShaderTileMode.Clamp) });
        canvas.DrawBitmap(photo, 0, 0, SKSamplingOptions.Default);
        canvas.Restore();
        return picture.Pixels;
    }

    static float Square(float length) => length * length;

    static Vector3 ColorOf(SKColor color) => new Vector3(color.Red, color.Green, color.Blue) / 255;

    static float Light(SKColor color) => Vector3.Dot(ColorOf(color), new(0.30f, 0.59f, 0.11f));
}
