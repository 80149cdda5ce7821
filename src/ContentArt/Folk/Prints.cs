using SkiaSharp;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// Patterns on the clothes of a town: blossoms on the river, moons at the harbour, tongues of fire before the forge. They are pale, and none lie on a
/// breast, or a crowd would flicker.
/// </summary>
sealed class Prints(int tribe)
{
    /// <param name="Cover">How much of the cloth's own colour the ink hides, from 0 to 1.</param>
    readonly record struct Ink(float Cover, SKColor Color);

    static readonly Ink none = new(0, default);

    /// <summary>How much of the cloth's colour figures hide, from 0 to 1.</summary>
    const float Strength = 0.42f;

    static readonly SKColor cream = new(0xFFFFF4E2), pink = new(0xFFF08CA4), gold = new(0xFFF0C25A), silver = new(0xFFF4E6B8),
        ember = new(0xFFF0832C), flame = new(0xFFF8C850),
        indigo = new(0xFF3C64A8), violet = new(0xFF6E3C9C), rust = new(0xFF8C3A20);

    /// <summary>Prints over dyed cloth, and leaves embroidery alone.</summary>
    public void Over(SKBitmap picture)
    {
        foreach (var (cloth, print) in new (Pattern, Func<Vector2, Ink>)[]
        {
            (Pattern.RichSkirt, at => at.Y < 0.14f ? none : Figures(at * 3.1f)), (Pattern.RichSleeve, at => Figures(at * 4)),
            (Pattern.Skirt, Weave), (Pattern.Sleeve, at => Weave(at * 0.6f)),
        })
        {
            var (left, top, width, height) = cloth.Field();
            for (var y = 0; y < height; y++)
                for (var x = 0; x < width; x++)
                {
                    var before = picture.GetPixel(left + x, top + y);
                    if (before.Alpha < 255) continue;
                    var ink = print(new((x + 0.5f) / width, (y + 0.5f) / height));
                    picture.SetPixel(left + x, top + y, Mix(before, ink));
                }
        }
    }

    /// <summary>The colour of printed cloth, on which the folds stay visible. Clear pixels take no dye.</summary>
    static SKColor Mix(SKColor cloth, Ink ink)
    {
        var shade = cloth.Green / 255f;
        return new(Blend(cloth.Red, ink.Color.Red), Blend(cloth.Green, ink.Color.Green), Blend(cloth.Blue, ink.Color.Blue),
            (byte)(255 * (1 - ink.Cover)));

        byte Blend(byte own, byte printed) => (byte)(own * (1 - ink.Cover) + printed * shade * ink.Cover);
    }

    /// <summary>The ink of figures at a place: one figure to each square, every second row shifted by half of one.</summary>
    Ink Figures(Vector2 at)
    {
        var row = MathF.Floor(at.Y);
        var cell = new Vector2(at.X + row % 2 * 0.5f, at.Y);
        cell = new(cell.X - MathF.Floor(cell.X) - 0.5f, cell.Y - row - 0.5f);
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
        if (moon > 0) return new(Strength * Edge(moon), silver);
        var star = 0.10f - MathF.Sqrt(MathF.Abs(at.X - 0.17f)) * 0.35f - MathF.Sqrt(MathF.Abs(at.Y - 0.05f)) * 0.35f + 0.06f;
        return star > 0 ? new(Strength * Edge(star), gold) : none;
    }

    static Ink Fire(Vector2 at)
    {
        // A tongue of fire: a drop whose tip leans over.
        var up = 0.5f - at.Y;
        float Tongue(float size) =>
            size * MathF.Sqrt(Math.Max(0, up - 0.12f)) * Math.Max(0, 0.86f - up) - MathF.Abs(at.X - 0.10f * MathF.Sin(up * 6));
        return Tongue(0.52f) is > 0 and var inside ? new(Strength * Edge(inside), Tongue(0.24f) > 0 ? flame : ember) : none;
    }

    /// <summary>The ink of working clothes at a place: stripes, or a hem dipped into a dye.</summary>
    Ink Weave(Vector2 at)
    {
        var inside = tribe switch
        {
            1 => 0.20f - MathF.Abs(at.X * 4 - MathF.Floor(at.X * 4) - 0.5f),
            2 => 0.27f + 0.10f * MathF.Abs(MathF.Sin(at.X * 4 * MathF.PI)) - at.Y,
            _ => 0.24f + 0.34f * MathF.Abs(at.X * 5 % 1 - 0.5f) - at.Y,
        };
        return inside > 0 ? new(Strength * Edge(inside), tribe switch { 1 => indigo, 2 => violet, _ => rust }) : none;
    }

    static float Edge(float inside) => Math.Clamp(inside * 26, 0, 1);
}
