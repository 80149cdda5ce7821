using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>
/// Paints the picture that all parts of a people share: three faces, and below them the patterns in shades of white that
/// vertex colours dye. The less opaque a place is, the less dye it takes: that is thread of another colour.
/// </summary>
static class PatternPainter
{
    /// <summary>One repeat of the key that runs along hems: 1 is raised thread.</summary>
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

    /// <summary>The patterns, which are the same for all peoples.</summary>
    static readonly Lazy<SKImage> fields = new(PaintFields);

    public static byte[] Paint(int tribe, bool isWoman, Engine.Color skin)
    {
        using var surface = NewPicture();
        surface.Canvas.DrawImage(fields.Value, 0, 0, new SKSamplingOptions());
        for (var face = 1; face <= PatternExtensions.Faces; face++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate((face - 1) * PatternExtensions.FaceWidth, 0);
            var look = FaceLook.Of(tribe, isWoman, face);
            FacePainter.Paint(surface.Canvas, look, look.Tanned(skin));
            surface.Canvas.Restore();
        }
        using var picture = Embroider(surface, tribe);
        return picture.ToPng();
    }

    static SKBitmap Embroider(SKSurface cloth, int tribe)
    {
        using var image = cloth.Snapshot();
        using var ground = SKBitmap.FromImage(image);
        using var threads = new SKBitmap(ground.Width, ground.Height);
        using (var canvas = new SKCanvas(threads)) new Embroidery(canvas, tribe).Sew();
        var (pixels, sewn) = (ground.Pixels, threads.Pixels);
        var picture = new SKBitmap(ground.Width, ground.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var bytes = picture.GetPixelSpan();                                  // the library's own ways forget what colour a clear pixel has
        const int Raised = 2 * PatternExtensions.PictureWidth - 1;
        int Sewn(int place) => place >= 0 && place < sewn.Length ? sewn[place].Alpha : 0;
        for (var i = 0; i < pixels.Length; i++)
        {
            // Thread stands out of the cloth: it is light above, and its shadow lies below it. Clothes are painted hem upwards.
            var relief = (Sewn(i + Raised) - Sewn(i - Raised)) / 255f;
            var stitch = 0.07f - 0.07f * MathF.Sin((i % ground.Width + i / ground.Width * 0.6f) * 1.9f);
            var thread = relief < 0 ? sewn[i].Mixed(SKColors.White, -0.45f * relief) : sewn[i].Darker(stitch + 0.42f * relief);
            var color = pixels[i].Darker(0.38f * Math.Max(relief, 0)).Mixed(thread, sewn[i].Alpha / 255f);
            var dyed = (byte)(255 - 0.76f * sewn[i].Alpha);                      // not quite all, so that folds darken thread, too
            (bytes[i * 4], bytes[i * 4 + 1], bytes[i * 4 + 2], bytes[i * 4 + 3]) = (color.Red, color.Green, color.Blue, dyed);
        }
        Thin(Pattern.Hair, HairPicture.Opacity);
        Thin(Pattern.Strands, HairPicture.StrandOpacity);
        return picture;

        void Thin(Pattern pattern, Func<float, float, float> opacity)
        {
            var (left, top, wide, high) = pattern.Field();
            var drawn = picture.GetPixelSpan();
            for (var y = 0; y < high; y++)
                for (var x = 0; x < wide; x++)
                    drawn[((top + y) * PatternExtensions.PictureWidth + left + x) * 4 + 3] = (byte)(255 * opacity(x, Down(pattern, y)));
        }
    }

    /// <summary>The share of the way down a lock for a row of its picture.</summary>
    static float Down(Pattern pattern, float row) => row / pattern.Field().Height;

    static SKSurface NewPicture() => SKSurface.Create(new SKImageInfo(PatternExtensions.PictureWidth,
        PatternExtensions.PictureHeight, SKColorType.Rgba8888, SKAlphaType.Opaque));

    static SKImage PaintFields()
    {
        using var surface = NewPicture();
        surface.Canvas.Clear(SKColors.White);
        foreach (var pattern in Enum.GetValues<Pattern>())
        {
            using var field = Field(pattern);
            var (x, y, _, _) = pattern.Field();
            surface.Canvas.DrawImage(field, x, y, new SKSamplingOptions());
        }
        return surface.Snapshot();
    }

    static SKImage Field(Pattern pattern)
    {
        var (_, _, width, height) = pattern.Field();
        var pixels = new SKColor[width * height];
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var light = Shade(pattern, x, y);
                if (pattern is >= Pattern.Bodice and <= Pattern.Sash or >= Pattern.Mantle and not Pattern.Girdle)
                    light += (pattern == Pattern.Trousers ? 1.6f : 0.45f) * Folds.At(pattern, (float)x / width, (float)y / height);
                var shade = (byte)(Math.Clamp(light, 0, 1) * 255);
                pixels[y * width + x] = new(shade, shade, shade);
            }
        });
        using var bitmap = new SKBitmap(width, height) { Pixels = pixels };
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>The brightness of a pattern at a pixel.</summary>
    static float Shade(Pattern pattern, float x, float y) => pattern switch
    {
        Pattern.Plain => 0.99f + Noise(x / 9, y / 9) * 0.01f,
        Pattern.Weave => Weave(x, y) - 0.05f * Noise(x / 40, y / 14),
        Pattern.Brocade => Weave(x, y) * (0.80f + 0.20f * Roundel(x, y)),
        Pattern.Hem => Hem(x, y),
        Pattern.Plates => Plates(x, y),
        Pattern.Leather => Stitched(x, y),
        Pattern.Metal => Gleam(x) + 0.04f * Noise(x / 2, y / 60),
        Pattern.Hair => HairPicture.Light(x, Down(pattern, y)),
        Pattern.Strands => HairPicture.StrandLight(x, Down(pattern, y)),
        Pattern.Straw => 0.78f + 0.22f * MathF.Abs(MathF.Sin(x * 0.42f)) * (0.75f
            + 0.25f * Noise(x / 3, y / 25)) - (y % 25 < 2 ? 0.18f : 0),
        Pattern.Wood => 0.82f + 0.14f * Noise(x / 3 + Noise(x / 30, y / 90) * 8, y / 120),
        Pattern.Fur => Pelt(x, y),
        Pattern.Jade => 0.86f + 0.14f * Noise(x / 26, y / 18),
        Pattern.RichBodice => Cloth(x, y) * Damask(x * 0.22f, y * 0.30f),
        Pattern.RichSleeve => Cloth(x, y) * Damask(x * 0.19f, y * 0.27f),
        Pattern.RichSkirt => Cloth(x, y) * Damask(x * 0.56f, y * 0.52f),
        Pattern.Lames => Lames(x, y),
        Pattern.Bracer => Bracer(x, y),
        Pattern.Grip => Grip(x, y),
        Pattern.Blade => Blade(x, y),
        Pattern.Vest => Vest(x, y),
        >= Pattern.Bodice => Cloth(x, y),
        _ => throw new ArgumentOutOfRangeException(nameof(pattern)),
    };

    /// <summary>The brightness of woven threads, a little thicker here and there.</summary>
    static float Weave(float x, float y) => 0.965f + 0.010f * Noise(x / 2.2f, y / 44) + 0.010f * Noise(x / 44, y / 2.2f);

    /// <summary>The brightness of plain cloth, low enough that the ridges of folds can be lighter.</summary>
    static float Cloth(float x, float y) => Weave(x, y) - 0.07f + 0.03f * Noise(x / 34, y / 34);

    /// <summary>The brightness of cloth with roundels of one size on every piece; places are metres, as shares of a field's 256 pixels.</summary>
    static float Damask(float x, float y) => 0.95f + 0.05f * Roundel(x * 2.9f + 10, y * 2.9f + 6);

    /// <summary>The brightness of polished metal around a round part: two lights beside dark ground.</summary>
    static float Gleam(float x)
    {
        var turn = MathF.Sin(x / 256 * 4 * MathF.PI + 0.8f);
        return 0.70f + 0.10f * turn + 0.20f * MathF.Pow(Math.Max(turn, 0), 5);
    }

    static float Hide(float x, float y) => 0.82f + Noise(x / 5, y / 5) * 0.08f + Noise(x / 30, y / 30) * 0.13f + Noise(x / 2, y / 2) * 0.05f;

    /// <summary>The brightness of fur: tufts that lie over one another.</summary>
    static float Pelt(float x, float y)
    {
        const float Tuft = 32;
        var lean = Noise(x / 22, y / 30);
        var place = y / Tuft + 0.8f * Noise(x / 9 + lean, 3) + 0.25f * Noise(x / 2.4f, y / 60);
        var tip = place - MathF.Floor(place);
        return 0.42f + 0.44f * tip * MathF.Min((1 - tip) * 8, 1) + 0.22f * Noise(x / 2.1f + 3 * lean, y / 24);
    }

    /// <summary>The brightness of leather with a seam along both edges.</summary>
    static float Stitched(float x, float y)
    {
        var inwards = Math.Min(y, Pattern.Leather.Field().Height - 1 - y);
        if (inwards is > 15 and < 18) return 0.55f;
        return inwards is > 20 and < 24 && x % 11 < 7 ? 1 : Hide(x, y);
    }

    /// <summary>The brightness of an armour plate with a rolled edge and a row of rivets.</summary>
    static float Lames(float x, float y)
    {
        var rivet = Vector2.Distance(new(x % 32, y), new(16, 150));
        if (rivet < 6) return 1 - rivet * 0.05f;
        if (rivet < 8) return 0.42f;
        if (y > 176) return y < 184 ? 0.40f : 0.82f + 0.18f * MathF.Sin((y - 184) / 72 * MathF.PI);
        return Gleam(x) * (0.80f + 0.20f * y / 176) + 0.03f * Noise(x / 2, y / 30);
    }

    /// <summary>The brightness of a leather bracer, with crossed laces along the inner side.</summary>
    static float Bracer(float x, float y)
    {
        if (y is < 22 or > 234) return 0.98f - 0.10f * MathF.Abs(Noise(x / 6, y / 6));
        if (y is < 28 or > 228) return 0.46f;
        if (MathF.Abs(y - 36) < 2 || MathF.Abs(y - 220) < 2) return x % 12 < 7 ? 1 : 0.62f;
        var aside = MathF.Abs(x - 128);
        if (aside > 30) return Hide(x, y);
        var lace = MathF.Abs(y % 40 - 20 - aside * 0.6f) < 4 || MathF.Abs(y % 40 - 20 + aside * 0.6f) < 4;
        return lace ? 1 : aside > 26 ? 0.45f : 0.55f;
    }

    /// <summary>The brightness of a grip of wound cord over ray skin.</summary>
    static float Grip(float x, float y)
    {
        float Ridge(float place) => MathF.Abs(place - MathF.Floor(place) - 0.5f) * 2;
        var (one, other) = (Ridge(x / 128 + y / 42), Ridge(x / 128 - y / 42));
        var cord = Math.Max(one, other);
        return cord > 0.42f ? 0.66f + 0.34f * MathF.Sin((cord - 0.42f) / 0.58f * MathF.PI) : 0.42f + 0.10f * Noise(x / 2, y / 2);
    }

    /// <summary>
    /// The brightness of a blade, from its back at 0 over one side to the edge in the middle, and back over the other side. Nothing on it is sharp:
    /// from afar lines along a blade would be ragged.
    /// </summary>
    static float Blade(float x, float y)
    {
        var across = 1 - MathF.Abs(x / 128 - 1);
        var fuller = MathF.Exp(-MathF.Pow((across - 0.30f) / 0.13f, 2));
        return 0.84f + 0.16f * Ease.Step(0.66f, 0.80f, across) - 0.20f * fuller + 0.02f * Noise(x / 30, y / 60);
    }

    /// <summary>A roundel's height at a place, in rows that stand between each other.</summary>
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

    /// <summary>The brightness of a hem with the key between two cords.</summary>
    static float Hem(float x, float y)
    {
        var row = (int)MathF.Floor((y - 12) / 6.5f) - 1;
        if (row < 0 || row >= key.Length) return row is -1 or 8 ? 0.55f : 0.92f + 0.08f * MathF.Sin(x * 0.8f + y);
        return key[row][(int)(x / 5.06f) % key[row].Length] == '1' ? 0.99f : 0.55f;
    }

    /// <summary>The brightness of quilted leather with a stud at each crossing.</summary>
    static float Vest(float x, float y)
    {
        var inwards = Math.Min(y, 255 - y);
        if (inwards < 18) return inwards < 15 ? Hide(x, y) + 0.10f : 0.45f;
        float Seam(float place) => MathF.Abs(place - MathF.Round(place));
        var (one, other) = (Seam(x / 64 + y / 64), Seam(x / 64 - y / 64));
        if (one + other < 0.10f) return one + other < 0.07f ? 1 : 0.40f;
        return Math.Min(one, other) < 0.022f ? 0.55f : Hide(x, y) * (0.80f + 0.5f * Math.Min(Math.Min(one, other), 0.3f));
    }

    /// <summary>The brightness of small plates that are laced in rows.</summary>
    static float Plates(float x, float y)
    {
        const float Wide = 12.8f, High = 30;
        if (y is < 8 or > 190) return 0.95f;
        if (y is < 12 or > 186) return 0.38f;
        var row = MathF.Floor(y / High);
        var across = (x + row % 2 * Wide / 2) % Wide / Wide;
        var down = 1 - y % High / High;
        var round = MathF.Abs(across - 0.5f) * 2;
        if (round > 0.90f || down < 0.05f + 0.10f * round * round) return 0.36f;
        if (round < 0.26f && MathF.Abs(down - 0.74f) < 0.045f) return 0.40f;
        return 0.66f + 0.34f * MathF.Exp(-MathF.Pow((across - 0.36f) * 4, 2)) - 0.22f * down * down;
    }

    /// <summary>Smooth noise from -1 to 1 that repeats nowhere near a field's size.</summary>
    public static float Noise(float x, float y)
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
