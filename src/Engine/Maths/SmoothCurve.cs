namespace Vantor.Engine;

/// <summary>
/// The smooth way through points: it goes through the two in the middle, and heads there as their neighbours say. What is
/// asked for lies at a share of the way from the second to the third.
/// </summary>
public static class SmoothCurve
{
    public static float Through(float before, float from, float to, float after, float share) =>
        Vector4.Dot(new(before, from, to, after), Weights(share));

    public static Vector2 Through(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float share)
    {
        var weights = Weights(share);
        return before * weights.X + from * weights.Y + to * weights.Z + after * weights.W;
    }

    public static Vector3 Through(Vector3 before, Vector3 from, Vector3 to, Vector3 after, float share)
    {
        var weights = Weights(share);
        return before * weights.X + from * weights.Y + to * weights.Z + after * weights.W;
    }

    /// <summary>How much each of the four points counts.</summary>
    static Vector4 Weights(float share)
    {
        var (square, cube) = (share * share, share * share * share);
        return 0.5f * new Vector4(2 * square - share - cube, 2 - 5 * square + 3 * cube, share + 4 * square - 3 * cube, cube - square);
    }
}
