using SkiaSharp;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// What distinguishes the clothes of those who live in a town from heroes' ones: they are plain, a little darker towards hem and cuffs, and only
/// there a row of figures is printed: blossoms on the river, moons at the harbour, tongues of fire before the forge. Else a crowd would flicker.
/// </summary>
sealed class Prints(int tribe)
{
    /// <param name="Cover">How much of the cloth's own colour it hides.</param>
    readonly record struct Ink(float Cover, SKColor Color);

    /// <summary>A cloth, and the plain one that is laid there instead.</summary>
    /// <param name="Figures">To each breadth of the cloth; 0 for one that has no hem.</param>
    /// <param name="Darker">How much its lower end is darker than the upper one.</param>
    readonly record struct Cloth(Pattern Pattern, Pattern Plain, int Figures, float Darker);

    static readonly Ink none = new(0, default);

    /// <summary>How much of the cloth figures hide.</summary>
    const float Strength = 0.55f;

    /// <summary>The share of a skirt's height, or a sleeve's length, that is printed.</summary>
    const float Border = 0.15f;

    /// <summary>Those that others are copied from come last.</summary>
    static readonly Cloth[] cloths =
    [
        new(Pattern.RichBodice, Pattern.Bodice, 0, 0), new(Pattern.RichSleeve, Pattern.Sleeve, 8, 0.14f),
        new(Pattern.RichSkirt, Pattern.Skirt, 5, 0.24f), new(Pattern.Train, Pattern.Skirt, 10, 0.24f), new(Pattern.Panel, Pattern.Skirt, 2, 0.24f),
        new(Pattern.Sleeve, Pattern.Sleeve, 0, 0.14f), new(Pattern.Skirt, Pattern.Skirt, 0, 0.24f),
    ];

    static readonly SKColor cream = new(0xFFFFF4E2), pink = new(0xFFE8A0AC), gold = new(0xFFE0BC70), silver = new(0xFFEFE6C8),
        ember = new(0xFFD8783C), flame = new(0xFFEEC060);

    /// <summary>The picture of a people with the cloth that is worn in its towns.</summary>
    public static SKBitmap Paint(int tribe)
    {
        var picture = Embroidered(tribe);
        new Prints(tribe).Over(picture);
        return picture;
    }

    /// <summary>The same as heroes and soldiers wear it. Clear pixels keep their colour: what is clear there takes no dye.</summary>
    public static SKBitmap Embroidered(int tribe) => SKBitmap.Decode(PeopleModels.Paint(Figure.Man, tribe),
        new SKImageInfo(PatternExtensions.PictureWidth, PatternExtensions.PictureHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));

    /// <summary>Lays plain cloth over what is embroidered, and prints its borders.</summary>
    void Over(SKBitmap picture)
    {
        foreach (var cloth in cloths)
        {
            var (left, top, width, height) = cloth.Pattern.Field();
            var plain = cloth.Plain.Field();
            for (var y = 0; y < height; y++)
                for (var x = 0; x < width; x++)
                {
                    var (across, down) = ((x + 0.5f) / width, (y + 0.5f) / height);
                    if (cloth.Pattern == Pattern.Train) (across, down) = (down, across);                // lies on its side
                    var before = picture.GetPixel(plain.X + (int)(across * plain.Width), plain.Y + (int)(down * plain.Height));
                    var fromHem = cloth.Plain == Pattern.Sleeve ? 1 - down : down;
                    var ink = cloth.Figures == 0 || fromHem > Border ? none : Row(new(across * cloth.Figures, fromHem / Border));
                    picture.SetPixel(left + x, top + y, Mix(before, 1 - cloth.Darker * (1 - fromHem), ink));
                }
        }
    }

    /// <summary>The folds of the cloth stay visible. Clear pixels take no dye.</summary>
    static SKColor Mix(SKColor cloth, float light, Ink ink)
    {
        var shade = light * cloth.Green / 255f;
        return new(Blend(cloth.Red, ink.Color.Red), Blend(cloth.Green, ink.Color.Green), Blend(cloth.Blue, ink.Color.Blue),
            (byte)(255 * (1 - ink.Cover)));

        byte Blend(byte own, byte printed) => (byte)(own * light * (1 - ink.Cover) + printed * shade * ink.Cover);
    }

    /// <summary>One figure to each square, below a line.</summary>
    Ink Row(Vector2 at)
    {
        if (at.Y > 0.92f) return new(Strength, gold);
        var cell = new Vector2(at.X - MathF.Floor(at.X) - 0.5f, at.Y - 0.5f);
        return tribe switch { 1 => Blossom(cell), 2 => Moon(cell), _ => Fire(cell) };
    }

    static Ink Blossom(Vector2 at)
    {
        var (away, petals) = (at.Length(), 0.30f + 0.085f * MathF.Cos(5 * MathF.Atan2(at.X, at.Y)));
        if (away < 0.085f) return new(Strength, gold);
        return away < petals ? new(Strength * Edge(petals - away), away < 0.17f ? pink : cream) : none;
    }

    static Ink Moon(Vector2 at)
    {
        var moon = Math.Min(0.33f - at.Length(), (at - new Vector2(0.13f, 0.05f)).Length() - 0.255f);
        return moon > 0 ? new(Strength * Edge(moon), silver) : none;
    }

    static Ink Fire(Vector2 at)
    {
        // A drop whose tip leans over.
        var up = 0.5f + at.Y;
        float Tongue(float size) =>
            size * MathF.Sqrt(Math.Max(0, up - 0.12f)) * Math.Max(0, 0.86f - up) - MathF.Abs(at.X - 0.10f * MathF.Sin(up * 6));
        return Tongue(0.52f) is > 0 and var inside ? new(Strength * Edge(inside), Tongue(0.24f) > 0 ? flame : ember) : none;
    }

    static float Edge(float inside) => Math.Clamp(inside * 26, 0, 1);
}
