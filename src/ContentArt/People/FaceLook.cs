using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The sign that is painted on a face: stripes on the cheeks, all others on the forehead.</summary>
enum Mark { None, Blossom, Moon, Flame, Stripes }

enum Beard { None, Stubble, Moustache, Goatee, Full, Long }

/// <summary>The features by which faces differ, in millimetres where nothing else is said. The tables hold all of them.</summary>
sealed partial record FaceLook
{
    public bool IsWoman { get; init; }

    /// <summary>How much wider the lower half of the face is, as a share; at the chin, <see cref="ChinWidth"/> says it.</summary>
    public float Jaw { get; init; }
    public float ChinWidth { get; init; }

    /// <summary>How late the jaw turns up towards the ears: low for a pointed face, high for a square one.</summary>
    public float Roundness { get; init; } = 1.5f;

    /// <summary>Millimetres by which the bone over the eyes stands out farther.</summary>
    public float Ridge { get; init; }

    /// <summary>Millimetres by which chin, nose and cheeks come forward farther.</summary>
    public float Chin { get; init; }
    public float Nose { get; init; }
    public float Cheeks { get; init; }

    /// <summary>How much wider the nose is, as a share, and how far its bridge is bent out.</summary>
    public float NoseWidth { get; init; }
    public float Hook { get; init; }

    /// <summary>Degrees by which the eyes' outer corners rise.</summary>
    public float Slant { get; init; } = 6;

    /// <summary>The height of the open eye, and its width as a share of the usual one.</summary>
    public float Openness { get; init; } = 12;
    public float EyeWidth { get; init; } = 1;

    /// <summary>Thickness of the brows at the nose, how much lower they stand there than outside, and how high they arch.</summary>
    public float Brow { get; init; } = 6;
    public float Frown { get; init; } = 2;
    public float Arch { get; init; } = 5;

    /// <summary>How much higher the brows end than others do: seen from below, their tails would sink and look sad.</summary>
    public float Sweep { get; init; }

    /// <summary>How much higher the left brow is drawn: no face is the same on both sides.</summary>
    public float Raised { get; init; } = 0.7f;

    /// <summary>How much wider and fuller the mouth is, as shares, and how far its corners rise.</summary>
    public float MouthWidth { get; init; }
    public float Fullness { get; init; }
    public float Smile { get; init; }

    /// <summary>How much higher the left corner is drawn: a smile that is about to come.</summary>
    public float Smirk { get; init; }

    /// <summary>The face's age: 0 is smooth, 1 has seen eighty winters.</summary>
    public float Age { get; init; }

    /// <summary>How far the sun has darkened the skin, as a share; below 0 it never saw the sun.</summary>
    public float Tan { get; init; }

    /// <summary>How strongly the face is freckled, from 0 to 1.</summary>
    public float Freckles { get; init; }

    /// <summary>A cut over the left brow and cheek that healed long ago.</summary>
    public bool HasScar { get; init; }

    /// <summary>A small dark spot below the right eye.</summary>
    public bool HasMole { get; init; }

    public SKColor Lips { get; init; } = new(0xFFB46C5C);
    public SKColor Iris { get; init; } = new(0xFF4A3020);
    public SKColor Hair { get; init; } = new(0xFF261A18);

    /// <summary>The colour on the eyelids.</summary>
    public SKColor Shadow { get; init; } = new(0xFF8A4838);

    public Beard Beard { get; init; }
    public Mark Mark { get; init; }

    /// <summary>The colour of a skin that has seen as much sun as this face.</summary>
    public Color Tanned(Color skin) => Tan == 0 ? skin : Color.Lerp(skin, Dyes.Hex(Tan > 0 ? "8C5434" : "F8DCCB"), MathF.Abs(Tan)).WithAlpha(skin.A);

    /// <summary>The middle of the left eye, from the nose and the chin.</summary>
    public static readonly Vector2 EyePlace = new(29, 88);

    /// <summary>How far the eye reaches from its middle to the nose, and to the temple.</summary>
    const float Inner = 14.0f, Outer = 16.2f;

    /// <summary>The edges of the left eye's lids at a share of the way from the nose outwards.</summary>
    public (Vector2 Upper, Vector2 Lower) Eye(float share)
    {
        // The upper lid is highest near the nose, the lower one lowest outside. Where they meet beside the nose, the eye ends in a point.
        var corner = 0.5f * MathF.Pow(1 - share, 7);
        var upper = MathF.Pow(Math.Max(MathF.Sin(MathF.PI * MathF.Pow(share, 0.88f)), 0), 0.68f + corner) * (IsWoman ? 0.99f : 0.88f) * Openness;
        var lower = -MathF.Pow(Math.Max(MathF.Sin(MathF.PI * MathF.Pow(share, 1.20f)), 0), 0.85f) * (IsWoman ? 0.46f : 0.40f) * Openness
            * (1 - 0.05f * Math.Max(Smile, 0));                                             // smiling cheeks lift the lower lid
        var x = (share * (Inner + Outer) - Inner) * (IsWoman ? 1.17f : 1.12f) * EyeWidth;
        return (Turned(x, upper), Turned(x, lower));
    }

    /// <summary>How far the nose ends above the usual place; a woman's is short.</summary>
    public float NoseRise => IsWoman ? 5.4f : 1.6f;

    /// <summary>How broad the nose is, as a share of the modelled one.</summary>
    public float NoseBreadth => (IsWoman ? 0.57f : 0.68f) + NoseWidth;

    /// <summary>Half the width of the mouth.</summary>
    public float MouthHalf => (IsWoman ? 17.6f : 19.4f) * (1 + 0.6f * MouthWidth);

    /// <summary>The height of the line between the lips; a woman's mouth rises a little towards its corners, a man's is straight.</summary>
    public float MouthLine(float x)
    {
        var aside = x / MouthHalf;
        return (IsWoman ? 36.4f : 34.2f) + ((IsWoman ? 1.8f : 0.3f) + 0.70f * Smile) * MathF.Pow(MathF.Abs(aside), 2.1f)
            + Smirk * MathF.Pow(Math.Clamp(aside, 0, 1), 2) - 0.6f * MathF.Exp(-x * x / 16);
    }

    /// <summary>The height of each lip at a place beside its middle. The upper one is a bow.</summary>
    public (float Upper, float Lower) LipHeights(float x)
    {
        var (aside, full) = (Math.Min(MathF.Abs(x) / MouthHalf, 1), (IsWoman ? 1.0f : 0.98f) + 0.5f * Fullness);
        return (6.2f * full * (1 - MathF.Pow(aside, 1.15f)) * (1 - 0.24f * MathF.Exp(-x * x / 7)), 7.0f * full * MathF.Pow(1 - aside * aside, 0.62f));
    }

    Vector2 Turned(float x, float y)
    {
        var (sin, cos) = MathF.SinCos((IsWoman ? Slant + 4.5f : 0.7f * Slant + 4) * MathF.PI / 180);
        return EyePlace + new Vector2(x * cos - y * sin, x * sin + y * cos);
    }
}
