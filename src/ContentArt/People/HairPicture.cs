namespace Vantor.ContentArt.People;

/// <summary>
/// The picture on all hair, which runs down it in streaks of light and dark. It thins out into single strands at roots and tips, and along its own
/// edges.
/// </summary>
static class HairPicture
{
    /// <summary>
    /// The share of the picture's height below which a lock is open towards its tip; hair that is tied at both ends shows only the part above.
    /// </summary>
    public const float Open = 0.70f;

    /// <summary>The share of the picture's height in which roots stand apart.</summary>
    public const float Growing = 0.09f;

    /// <summary>Texture places from this x on are in the picture of single strands.</summary>
    public const float Loose = 2;

    /// <summary>The opacity between hairs, which is not 0: dark hair is seen there from afar.</summary>
    const float Bare = 0.78f;

    /// <param name="opacity">The opacity of a point in the picture.</param>
    public static bool IsThere(float opacity) => opacity > (1 + Bare) / 2;

    /// <summary>The place in the picture, as shares of it, for a place across and down a lock.</summary>
    /// <param name="across">The place across, in pictures, which are laid back and forth without their edges.</param>
    /// <param name="inside">How far a place lies from the outer edge of all locks, where the thin part of the picture is; 1 in their midst.</param>
    public static Vector2 Place(float across, float down, bool isGrowing, bool isOpen, float inside = 1)
    {
        const float Side = 0.10f, Fraying = 0.20f;
        var (from, to) = (isGrowing ? 0 : Growing, isOpen ? 1 : Open);
        return new(inside < 1 ? Fraying * inside : Side + (1 - 2 * Side) * MathF.Abs(across % 2 - 1), from + (to - from) * down);
    }

    /// <param name="across">Pixels from the left edge.</param>
    /// <param name="down">The share of the way from the roots to the tips.</param>
    public static float Light(float across, float down)
    {
        var x = across + 5 * Wave(across / 60 + 3, 2.2f * down);
        var streaks = 0.06f * Wave(x / 23, 0.9f * down) + 0.09f * Wave(x / 7.5f + 20, 1.4f * down)
            + 0.16f * Wave(x / 2.6f + 50, 2.6f * down);
        var crossing = 0.07f * Wave((x + 16 * down) / 3.4f + 90, 2 * down);
        return (0.74f + streaks + crossing) * (0.55f + 0.45f * Math.Clamp(4 * Grown(across, down), 0, 1));
    }

    public static float Opacity(float across, float down) => Bare + (1 - Bare) * Math.Clamp(0.5f + 3.2f * Grown(across, down), 0, 1);

    /// <summary>How much hair is at a point, above 0 where there is some. Tips are tufts of strands; roots stand one by one.</summary>
    static float Grown(float across, float down)
    {
        const float Edge = 15;
        var x = across + 4 * Wave(across / 40 + 7, 1.6f * down);
        var tuft = 0.5f + 0.34f * Wave(x / 19 + 11, 0.4f * down)
            + 0.24f * Wave(x / 6.5f + 31, 0.5f * down) + 0.08f * Wave(x / 2.8f + 71, 0.7f * down);
        var root = 0.5f + 0.34f * Wave(across / 2.6f + 91, 5 * down) + 0.30f * Wave(across / 8.5f + 51, 3 * down);
        var ends = Math.Clamp((down - Open) / (1 - Open), 0, 1);
        var beside = 1 - Math.Clamp(Math.Min(across, Pattern.Hair.Field().Width - across) / Edge, 0, 1);
        return Math.Min(tuft + 0.12f - Math.Max(1.30f * MathF.Pow(ends, 0.8f), 1.06f * beside),
            root + 0.05f - 1.05f * (1 - Math.Clamp(down / Growing, 0, 1)));
    }

    /// <summary>The opacity of single strands with air between them; none begins or ends where the next one does.</summary>
    public static float StrandOpacity(float across, float down) =>
        Bare + (1 - Bare) * Math.Clamp(0.5f + 0.5f * Nearest(across, down).Inside, 0, 1);

    public static float StrandLight(float across, float down)
    {
        var (inside, strand) = Nearest(across, down);
        return (0.78f + 0.20f * Wave(strand * 7.7f, 3 * down)) * (0.75f + 0.25f * Math.Clamp(inside, 0, 1));
    }

    /// <summary>The strand at a place, and how many pixels the place lies within its edge.</summary>
    static (float Inside, int Strand) Nearest(float across, float down)
    {
        const int Strands = 9;
        const float Apart = 64f / Strands;
        var nearest = (Inside: float.NegativeInfinity, Strand: 0);
        for (var strand = 0; strand < Strands; strand++)
        {
            var middle = (strand + 0.5f + 0.8f * Wave(strand * 3.1f + 5, 1.6f * down)) * Apart;
            var (begin, end) = (0.09f + 0.09f * Wave(strand * 5.3f, 2), 0.86f + 0.13f * Wave(strand * 4.1f, 7));
            var full = Math.Clamp(Math.Min((down - begin) / 0.10f, (end - down) / 0.34f), -1, 1);
            var inside = (2.6f + 0.9f * Wave(strand * 2.3f, 9)) * full - MathF.Abs(across - middle);
            if (inside > nearest.Inside) nearest = (inside, strand);
        }
        return nearest;
    }

    /// <summary>A smooth noise from -1 to 1 that differs for each strand.</summary>
    static float Wave(float across, float down) => PatternPainter.Noise(across, down);
}
