using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>What a face bears on its forehead.</summary>
enum Mark { None, Blossom, Moon, Flame }

/// <summary>What makes one face differ from the others, in millimetres where nothing else is said. The tables hold all of them.</summary>
/// <param name="Jaw">How much wider the lower half of the face is, as a share.</param>
/// <param name="Chin">How much farther the chin comes forward; <paramref name="Nose"/> and <paramref name="Cheeks"/> alike.</param>
/// <param name="Slant">Degrees by which the eyes' outer corners rise.</param>
/// <param name="Openness">Height of the open eye.</param>
/// <param name="Brow">Thickness of the brows at the nose.</param>
/// <param name="Frown">How much lower the brows stand at the nose than outside.</param>
/// <param name="Beard">0 none, 1 a shadow, 2 a moustache and a pointed beard.</param>
sealed record FaceLook(float Jaw, float Chin, float Nose, float Cheeks, float Slant, float Openness, float Brow, float Frown, SKColor Lips, SKColor Iris,
    int Beard = 0, Mark Mark = Mark.None)
{
    /// <summary>Three for each people.</summary>
    static readonly FaceLook[] men =
    [
        new(0.00f, 0, 0, 0, 5, 10.4f, 5.8f, 1.5f, new(0xFFB87A68), new(0xFF4A3222)),
        new(0.05f, 2, 2, 1, 7, 9.0f, 6.8f, 3.5f, new(0xFFA87062), new(0xFF3A2A20), Beard: 1),
        new(-0.02f, 1, 1, -1, 3, 9.4f, 6.0f, 0.5f, new(0xFFA87060), new(0xFF4C3A28), Beard: 2),

        new(-0.05f, -1, 1, 1, 9, 10.0f, 4.8f, 1.0f, new(0xFFB87270), new(0xFF4A3848)),
        new(0.01f, 1, 3, 2, 10, 8.2f, 5.6f, 4.0f, new(0xFFA06464), new(0xFF352C3A), Mark: Mark.Moon),
        new(0.00f, 2, 2, -1, 6, 8.8f, 5.4f, 2.0f, new(0xFF9C6860), new(0xFF40383C), Beard: 2),

        new(0.03f, 1, 0, 2, 4, 10.6f, 7.0f, 1.0f, new(0xFFBC7660), new(0xFF5A3418)),
        new(0.08f, 3, 3, 2, 6, 8.8f, 8.0f, 4.0f, new(0xFFA46A58), new(0xFF4A2A16), Beard: 1, Mark: Mark.Flame),
        new(0.05f, 3, 2, 0, 3, 9.2f, 7.4f, 2.5f, new(0xFF9E6858), new(0xFF503820), Beard: 2),
    ];

    static readonly FaceLook[] women =
    [
        new(0.00f, 0, -2, 0.5f, 5, 12.4f, 3.4f, -0.5f, new(0xFFC4605A), new(0xFF55382A)),
        new(-0.02f, 0, -1, -0.5f, 8, 11.2f, 3.0f, 0.8f, new(0xFFB43C40), new(0xFF3E2C28), Mark: Mark.Blossom),
        new(0.04f, -1, -3, 2, 2, 13.2f, 3.8f, -1.5f, new(0xFFCF7A70), new(0xFF4F4030)),

        new(-0.04f, 0, -1, 1, 10, 11.6f, 2.8f, 0.5f, new(0xFFA84A60), new(0xFF50405C)),
        new(-0.01f, 1, 0, 0, 12, 10.4f, 3.2f, 1.4f, new(0xFF8E3048), new(0xFF3A3044), Mark: Mark.Moon),
        new(0.02f, -1, -2, 2, 6, 13.0f, 3.2f, -1.0f, new(0xFFC87482), new(0xFF5A4858)),

        new(0.03f, 0, -1, 1, 6, 12.2f, 4.2f, 0, new(0xFFC85A44), new(0xFF6A3E1E)),
        new(0.00f, 1, 0, 1, 9, 11.0f, 4.0f, 1.2f, new(0xFFB83A2A), new(0xFF4E2C18), Mark: Mark.Flame),
        new(0.06f, -1, -3, 3, 3, 13.4f, 4.4f, -1.2f, new(0xFFD07E66), new(0xFF60422A)),
    ];

    public static FaceLook Of(int tribe, bool isWoman, int face) => (isWoman ? women : men)[(tribe - 1) * 3 + face - 1];

    /// <summary>The middle of the left eye, from the nose and the chin.</summary>
    public static readonly Vector2 EyePlace = new(31.5f, 118);

    /// <summary>How wide an eye is on either side of its middle: to the nose, and to the temple.</summary>
    const float Inner = 16.5f, Outer = 18.5f;

    /// <summary>The edges of the left eye's lids at a share of the way from the nose outwards.</summary>
    public (Vector2 Upper, Vector2 Lower) Eye(float share)
    {
        // The upper lid is highest near the nose, the lower one lowest outside.
        var bow = 4 * share * (1 - share);
        var upper = MathF.Pow(Math.Max(MathF.Sin(MathF.PI * MathF.Pow(share, 0.85f)), 0), 0.75f) * 0.72f * Openness;
        var lower = -MathF.Pow(bow, 0.8f) * (0.85f + 0.3f * share) * 0.46f * Openness;
        var x = share * (Inner + Outer) - Inner;
        return (Turned(x, upper), Turned(x, lower));
    }

    Vector2 Turned(float x, float y)
    {
        var (sin, cos) = MathF.SinCos(Slant * MathF.PI / 180);
        return EyePlace + new Vector2(x * cos - y * sin, x * sin + y * cos);
    }
}
