namespace Vantor.ContentArt.Places;

/// <summary>
/// Stones in courses, as masons lay them: each course has its own height and its stones their own lengths, edges are
/// worn and a few are cracked. The pattern goes on beyond the edges of its picture.
/// </summary>
sealed class Pavement
{
    /// <summary>The picture's width in hands: a joint is about one wide.</summary>
    const float Hands = 100;

    readonly RepeatingNoise noise;

    /// <summary>The shares of the picture's height at which courses begin, and those of its width at which their stones do.</summary>
    readonly float[] courses;
    readonly float[][] stones;

    /// <param name="count">The number of courses.</param>
    /// <param name="length">The mean length of a stone against the height of its course.</param>
    public Pavement(int seed, int count, float length)
    {
        noise = new(seed);
        var chance = new Random(seed);
        courses = Cut(chance, count, 0);
        stones = [.. courses.Select(_ => Cut(chance, (int)MathF.Round(count / length), chance.NextSingle()))];
    }

    /// <summary>Cuts a ring of length 1 into uneven pieces.</summary>
    static float[] Cut(Random chance, int count, float start)
    {
        var cuts = new float[count];
        for (var i = 0; i < count; i++) cuts[i] = (start + i + 0.42f * (chance.NextSingle() - 0.5f)) / count;
        return cuts;
    }

    /// <summary>The brightness at a place; both numbers run from 0 to 1.</summary>
    public float At(float across, float down)
    {
        // Edges are not quite straight.
        var (x, y) = (across + 0.0022f * noise.At(across, down, 17), down + 0.0022f * noise.At(down, across, 19));
        var (course, above, below) = Find(courses, y);
        var (stone, left, right) = Find(stones[course], x);
        var corner = MathF.Max(0, 2.2f - left * Hands) + MathF.Max(0, 2.2f - right * Hands);
        var toEdge = MathF.Min(MathF.Min(left, right), MathF.Min(above, below)) * Hands - 0.12f * corner;

        var (tone, isCracked) = (noise.Chance(course + 3, stone), noise.Chance(stone, course + 40) > 0.72f);
        var wear = noise.Cloud(across, down, 11);
        var face = 0.52f + 0.11f * tone + 0.05f * wear + 0.03f * noise.At(across, down, 90)
            + 0.07f * Ease.Step(1.7f, 0.7f, toEdge) * Ease.Step(-0.3f, 0.4f, wear);               // a worn edge is bright
        if (isCracked)
        {
            var along = (left - right) * 0.8f + (above - below) * tone + 0.018f * noise.At(across, down, 31);
            face -= 0.16f * Ease.Step(0.0035f, 0.0012f, MathF.Abs(along));
        }
        return Ease.Mix(0.30f + 0.07f * noise.At(across, down, 70), face, Ease.Step(0.12f, 0.46f, toEdge + 0.12f * wear));
    }

    /// <summary>The piece between two cuts in which a place lies, and its distance to each cut.</summary>
    static (int Piece, float Before, float After) Find(float[] cuts, float place)
    {
        place -= MathF.Floor(place - cuts[0]);                                    // at or after the first one
        var piece = cuts.Length - 1;
        while (cuts[piece] > place) piece--;
        var next = piece + 1 < cuts.Length ? cuts[piece + 1] : cuts[0] + 1;
        return (piece, place - cuts[piece], next - place);
    }
}
