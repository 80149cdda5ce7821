using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>
/// The form of a face as seen from the front: how far each place of it stands out, in millimetres, x from the nose and y up
/// from the chin. Nose, lids and lips are bodies of their own that grow out of the skull; flesh rounds the seams.
/// </summary>
sealed class FaceRelief(FaceLook look)
{
    /// <summary>A soft rise of the flesh, or a hollow if it is below 0.</summary>
    readonly record struct Swell(float X, float Y, float Wide, float High, float Out);

    public const float EyeRadius = 22.5f;

    /// <summary>Millimetres that the eyes stand out, and the thickness of the lids on them.</summary>
    const float EyeFront = 76.8f, LidThickness = 1.6f;

    /// <summary>The middle of the eyeball. It is turned a little aside, as the face is round.</summary>
    public static readonly Vector2 EyeMiddle = FaceLook.EyePlace - new Vector2(2.5f, 0);

    /// <summary>The ridge of the nose from the lip up to the brows: height, and how far it stands out.</summary>
    static readonly Vector2[] womansNose =
    [
        new(52.2f, 66), new(55.6f, 79), new(57.8f, 88.0f), new(60.8f, 93.6f), new(65.0f, 95.4f), new(70.4f, 94.2f),
        new(76.0f, 91.6f), new(83, 89.2f), new(91, 87.2f), new(101, 85.4f), new(112, 80),
    ];
    static readonly Vector2[] mansNose =
    [
        new(45.6f, 65), new(49.8f, 77), new(52.8f, 85.6f), new(56.6f, 92.0f), new(61.4f, 95.2f), new(66.0f, 95.2f),
        new(73.5f, 93.6f), new(82, 91.5f), new(91, 89.6f), new(101, 88.2f), new(112, 82),
    ];

    readonly Swell[] swells = Swells(look);

    static Swell[] Swells(FaceLook look)
    {
        var (isWoman, hollow) = (look.IsWoman, look.Age * 2.2f);
        return
        [
            // chin, hollow below the lips, teeth, channel below the nose
            isWoman ? new(0, 11, 15, 10, 5.6f + look.Chin) : new(0, 10, 17, 10, 5.0f + look.Chin), new(0, 20.5f, 15, 4.5f, isWoman ? -1.6f : -2),
            new(0, 38, 25, 16, isWoman ? 0.8f : 1.6f), new(0, 43, 2.8f, 4.5f, -0.9f),
            // cheeks, hollow below their bones, fold beside the mouth
            isWoman ? new(35, 69, 17, 13, 3.4f + 0.6f * look.Cheeks) : new(40, 71, 17, 11, 3.4f + 0.5f * look.Cheeks),
            new(43, 43, 14, 14, (isWoman ? -0.8f : -0.9f) - (isWoman ? 0.4f : 0.3f) * look.Cheeks - hollow), new(21, 47, 6, 11, -0.4f - hollow),
            new(34, 64, 12, 9, 0.36f * Math.Max(look.Smile, 0)),                                 // a smile lifts the cheeks
            // the socket, deepest beside the nose, and the brow over it
            new(30, 97, 19, 9, -3.4f), new(15, 92, 8, 9, isWoman ? -1.2f : -3.2f),
            new(29, isWoman ? 107 : 105, 22, 6, (isWoman ? 0.6f : 4.4f) + look.Ridge),
            new(0, 105, 11, 7, (isWoman ? 0.4f : 2.4f) + 0.5f * look.Ridge),
        ];
    }

    /// <param name="skull">Millimetres that the bare skull stands out there.</param>
    public float Skin(float x, float y, float skull)
    {
        var aside = x;
        x = MathF.Abs(x);
        var place = skull;
        foreach (var (left, middle, wide, high, rise) in swells)
        {
            var (across, up) = ((x - left) / wide, (y - middle) / high);
            place += rise * MathF.Exp(-0.7f * (across * across + up * up));
        }
        // Lids lie on the eyeball. The skin around them rises from there, and runs out into the cheek below them.
        var (lid, beside) = (Ball(x, y) + LidThickness, BesideEye(x, y));
        place = -Join(-place, -Math.Max(lid, EyeFront - 8) - 2 * beside, 6);
        place = Join(place, y < FaceLook.EyePlace.Y ? lid - 0.8f * beside : lid, 5);
        place += Lips(aside, y);
        place = Join(place, Ridge(x, y), look.IsWoman ? 9 : 8.5f);
        return Join(place, Wing(x, y), 7);
    }

    /// <summary>Millimetres that the eyeball stands out at a place.</summary>
    public static float Ball(float x, float y)
    {
        var away = new Vector2(MathF.Abs(x), y) - EyeMiddle;
        return EyeFront - EyeRadius + MathF.Sqrt(Math.Max(EyeRadius * EyeRadius - away.LengthSquared(), 0))
            - Math.Max(away.Length() - EyeRadius, 0) * 3;
    }

    /// <summary>About how many millimetres a place lies beside the opening of an eye.</summary>
    static float BesideEye(float x, float y)
    {
        var (across, up) = ((x - FaceLook.EyePlace.X) / 17.5f, (y - FaceLook.EyePlace.Y - 1) / 9);
        return Math.Max(MathF.Sqrt(across * across + up * up) - 1, 0) * 10;
    }

    float Ridge(float x, float y)
    {
        var nose = look.IsWoman ? womansNose : mansNose;
        var tip = Math.Clamp((90 - y) / 30, 0, 1);
        var wide = (look.IsWoman ? 5 : 4.6f) * look.NoseBreadth * (1 + (look.IsWoman ? 0.9f : 0.6f) * tip * tip);
        var hook = look.Hook * 0.7f * MathF.Exp(-MathF.Pow((y - 76) / 9, 2));
        return Along(nose, y) + look.Nose * 0.6f * tip + hook - 1.7f * (MathF.Sqrt(x * x + wide * wide) - wide);
    }

    float Wing(float x, float y)
    {
        var size = look.NoseBreadth;
        var (across, up) = ((x - 8.8f * size) / (5.8f * size), (y - 54.6f - look.NoseRise) / 5.2f);
        var away = across * across + up * up;
        return 82.5f + (look.IsWoman ? 4.2f : 4.6f) * MathF.Sqrt(Math.Max(1 - away, 0)) - 8 * Math.Max(away - 1, 0);
    }

    float Lips(float x, float y)
    {
        var aside = MathF.Abs(x) / look.MouthHalf;
        if (aside >= 1) return 0;
        var (fade, above) = (MathF.Pow(1 - aside * aside, 1.4f), y - look.MouthLine(x));
        var (upper, lower) = look.LipHeights(x);
        var (share, rise) = above > 0 ? (above / Math.Max(upper, 0.1f), 1.6f) : (-above / Math.Max(lower, 0.1f), 2.1f);
        // A lip bulges at once from the line where both meet, and runs out softly.
        const float Crest = 0.32f, End = 1.42f;
        var bulge = share < Crest ? MathF.Sin(MathF.PI / 2 * share / Crest)
            : MathF.Pow(MathF.Cos(MathF.PI / 2 * Math.Min((share - Crest) / (End - Crest), 1)), 2);
        return fade * (0.85f * rise * (1 + 0.4f * look.Fullness) * bulge - 0.3f * MathF.Exp(-above * above));
    }

    /// <summary>The farther out of two surfaces, with a seam rounded over so many millimetres.</summary>
    static float Join(float a, float b, float soft)
    {
        var near = Math.Max(soft - MathF.Abs(a - b), 0) / soft;
        return Math.Max(a, b) + near * near * soft / 4;
    }

    static float Along(Vector2[] line, float y)
    {
        if (y > line[^1].X) return line[^1].Y - y + line[^1].X;
        var next = Math.Clamp(Array.FindIndex(line, point => point.X >= y), 1, line.Length - 1);
        var share = Math.Clamp((y - line[next - 1].X) / (line[next].X - line[next - 1].X), 0, 1);
        return SmoothCurve.Through(At(next - 2), At(next - 1), At(next), At(next + 1), share).Y;

        Vector3 At(int point) => new(line[Math.Clamp(point, 0, line.Length - 1)], 0);
    }
}
