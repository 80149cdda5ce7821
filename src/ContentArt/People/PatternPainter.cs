using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>
/// Paints the picture that all parts of a people share: three faces, and below them the patterns in shades of white that
/// vertex colours dye.
/// </summary>
static class PatternPainter
{
    /// <summary>One turn of the key that runs along hems: 1 is raised thread.</summary>
    static readonly string[] key =
    [
        "1111111110",
        "1000000010",
        "1011111010",
        "1010001010",
        "1010111010",
        "1010000010",
        "1011111110",
        "1000000000",
    ];

    public static byte[] Paint(int tribe, bool isWoman, SKColor skin)
    {
        using var surface = SKSurface.Create(new SKImageInfo(PatternExtensions.PictureSize,
            PatternExtensions.PictureSize, SKColorType.Rgba8888, SKAlphaType.Opaque));
        surface.Canvas.Clear(SKColors.White);
        for (var face = 1; face <= 3; face++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate((face - 1) * PatternExtensions.FaceWidth, 0);
            FacePainter.Paint(surface.Canvas, isWoman, FaceLook.Of(tribe, isWoman, face), skin);
            surface.Canvas.Restore();
        }
        foreach (var pattern in Enum.GetValues<Pattern>())
        {
            using var field = Field(pattern);
            var (x, y) = pattern.Corner();
            surface.Canvas.DrawImage(field, x, y, new SKSamplingOptions());
        }
        using var picture = surface.Snapshot();
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    static SKImage Field(Pattern pattern)
    {
        var pixels = new SKColor[PatternExtensions.Width * PatternExtensions.Height];
        for (var y = 0; y < PatternExtensions.Height; y++)
            for (var x = 0; x < PatternExtensions.Width; x++)
            {
                var shade = (byte)(Math.Clamp(Shade(pattern, x, y), 0, 1) * 255);
                pixels[y * PatternExtensions.Width + x] = new(shade, shade, shade);
            }
        using var bitmap = new SKBitmap(PatternExtensions.Width, PatternExtensions.Height) { Pixels = pixels };
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>How light a pattern is at a pixel.</summary>
    static float Shade(Pattern pattern, float x, float y) => pattern switch
    {
        Pattern.Plain => 0.99f + Noise(x / 9, y / 9) * 0.01f,
        Pattern.Weave => Weave(x, y) - 0.05f * Noise(x / 40, y / 14),
        Pattern.Brocade => Weave(x, y) * (0.80f + 0.20f * Roundel(x, y)),
        Pattern.Hem => Hem(x, y),
        Pattern.Plates => Plates(x, y),
        Pattern.Leather => 0.88f + Noise(x / 5, y / 5) * 0.10f + Noise(x / 30, y / 30) * 0.10f - 0.08f,
        Pattern.Metal => 0.80f + 0.14f * MathF.Sin(x / 256 * 12.6f + 0.8f) + 0.06f * Noise(x / 2, y / 60),
        Pattern.Hair => 0.70f + 0.22f * Noise(x / 3.2f, y / 90) + 0.10f * Noise(x / 14, y / 200),
        Pattern.Straw => 0.78f + 0.22f * MathF.Abs(MathF.Sin(x * 0.42f)) * (0.75f
            + 0.25f * Noise(x / 3, y / 25)) - (y % 25 < 2 ? 0.18f : 0),
        Pattern.Wood => 0.82f + 0.14f * Noise(x / 3 + Noise(x / 30, y / 90) * 8, y / 120),
        Pattern.Fur => 0.76f + 0.24f * Noise(x / 2.2f, y / 10),
        Pattern.Jade => 0.86f + 0.14f * Noise(x / 26, y / 18),
        _ => throw new ArgumentOutOfRangeException(nameof(pattern)),
    };

    static float Weave(float x, float y) =>
        0.95f + 0.025f * MathF.Sin(x * 1.57f) * MathF.Cos(y * 1.57f) + 0.025f * Noise(x / 2, y / 26);

    /// <summary>Flowers in rings, in rows that stand between each other.</summary>
    static float Roundel(float x, float y)
    {
        const float Cell = 64, Row = 50;
        var row = MathF.Floor(y / Row);
        var dx = (x + (row % 2) * Cell / 2) % Cell - Cell / 2;
        var dy = y % Row - Row / 2;
        var radius = MathF.Sqrt(dx * dx + dy * dy);
        var petals = 11 + 4 * MathF.Cos(MathF.Atan2(dy, dx) * 6);
        return Math.Max(Line(radius - 21, 1.6f), Math.Max(Line(radius - petals, 1.8f), radius < 4 ? 1 : 0));
    }

    static float Line(float distance, float width) => Math.Clamp(1.3f - MathF.Abs(distance) / width, 0, 1);

    /// <summary>A hem is many times as long as it is wide, so its pattern is squeezed into the field.</summary>
    static float Hem(float x, float y)
    {
        const float Across = PatternExtensions.Width / 80f, Down = PatternExtensions.Height / 14f;
        var row = (int)(y / Down) - 3;
        if (row < 0 || row >= key.Length) return row is -2 or 9 ? 1 : 0.62f;
        return key[row][(int)(x / Across) % key[row].Length] == '1' ? 0.98f : 0.58f;
    }

    /// <summary>Small plates laced in rows, each over the one below.</summary>
    static float Plates(float x, float y)
    {
        const float Wide = 16, High = 25;
        var row = MathF.Floor(y / High);
        var across = (x + row % 2 * Wide / 2) % Wide / Wide;
        var down = y % High / High;
        if (across < 0.09f || down > 0.93f) return 0.42f;
        var shade = 0.98f - 0.30f * down - 0.12f * across;
        return MathF.Abs(across - 0.55f) < 0.10f && MathF.Abs(down - 0.22f) < 0.08f ? 0.50f : shade;
    }

    /// <summary>Smooth noise from -1 to 1 that repeats nowhere near a field's size.</summary>
    static float Noise(float x, float y)
    {
        var (left, top) = (MathF.Floor(x), MathF.Floor(y));
        var (u, v) = (x - left, y - top);
        (u, v) = (u * u * (3 - 2 * u), v * v * (3 - 2 * v));
        var above = Dot(left, top) + (Dot(left + 1, top) - Dot(left, top)) * u;
        var below = Dot(left, top + 1) + (Dot(left + 1, top + 1) - Dot(left, top + 1)) * u;
        return above + (below - above) * v;

        static float Dot(float x, float y)
        {
            var hash = (uint)((int)x * 374761393 + (int)y * 668265263);
            hash = (hash ^ hash >> 13) * 1274126177;
            return ((hash ^ hash >> 16) & 0xFFFF) / 32767.5f - 1;
        }
    }
}
