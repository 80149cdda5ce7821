using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A road, a stream or a wall: a smooth line over the map that passes through some points.</summary>
sealed class Way
{
    const float Step = 3;

    readonly Vector2[] points;
    readonly float[] lengths;                                    // from each point to the next
    readonly Vector2 min, max;

    /// <param name="width">Metres from edge to edge.</param>
    public Way(float width, params ReadOnlySpan<Vector2> through)
    {
        Width = width;
        var line = new List<Vector2>();
        for (var i = 0; i + 1 < through.Length; i++)
        {
            var (a, b, c, d) = (through[Math.Max(i - 1, 0)], through[i], through[i + 1],
                through[Math.Min(i + 2, through.Length - 1)]);
            var steps = (int)MathF.Ceiling(Vector2.Distance(b, c) / Step);
            for (var step = 0; step < steps; step++) line.Add(SmoothCurve.Through(a, b, c, d, (float)step / steps));
        }
        line.Add(through[^1]);
        points = [.. line];
        (min, max) = (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        lengths = [.. points.Zip(points.Skip(1), Vector2.Distance)];
        foreach (var length in lengths) Length += length;
    }

    public float Width { get; }

    public float Length { get; }

    /// <summary>The middle of the way at equal distances from its start to its end.</summary>
    public IEnumerable<Vector2> Every(float metres)
    {
        var steps = Math.Max(1, (int)MathF.Round(Length / metres));
        for (var step = 0; step <= steps; step++) yield return At(Length * step / steps);
    }

    public Vector2 At(float along)
    {
        for (var i = 1; i < points.Length; i++)
        {
            var piece = lengths[i - 1];
            if (along <= piece) return Vector2.Lerp(points[i - 1], points[i], along / piece);
            along -= piece;
        }
        return points[^1];
    }

    /// <summary>Metres from a point to the middle of the way, and from the way's start to there.</summary>
    /// <param name="reach">Metres from which on the distance does not matter.</param>
    public (float Distance, float Along) Nearest(Vector2 point, float reach)
    {
        if (Vector2.DistanceSquared(Vector2.Clamp(point, min, max), point) > reach * reach) return (reach, 0);

        var (nearest, along, start) = (float.PositiveInfinity, 0f, 0f);
        for (var i = 1; i < points.Length; i++)
        {
            var piece = points[i] - points[i - 1];
            var length = lengths[i - 1];
            var share = Math.Clamp(Vector2.Dot(point - points[i - 1], piece) / (length * length), 0, 1);
            var distance = Vector2.DistanceSquared(points[i - 1] + piece * share, point);
            if (distance < nearest) (nearest, along) = (distance, start + share * length);
            start += length;
        }
        return (Math.Min(MathF.Sqrt(nearest), reach), along);
    }

    /// <summary>Metres to the edge of the nearest way, below 0 on it; beyond 40 it is not measured.</summary>
    public static float ToEdge(Vector2 point, params ReadOnlySpan<Way> ways)
    {
        var nearest = float.PositiveInfinity;
        foreach (var way in ways) nearest = Math.Min(nearest, way.Nearest(point, 40).Distance - way.Width / 2);
        return nearest;
    }

    /// <summary>Spots on both sides of the way that face its middle.</summary>
    public IEnumerable<(Vector2 Point, float Yaw)> Beside(float every, float aside, float from, float to)
    {
        for (var along = from; along <= to; along += every)
        {
            var ahead = Vector2.Normalize(At(along + 1) - At(along - 1));
            var right = new Vector2(ahead.Y, -ahead.X);
            foreach (var side in new[] { -1, 1 })
                yield return (At(along) + right * side * aside,
                    MathF.Atan2(-right.X * side, -right.Y * side) * 180 / MathF.PI);
        }
    }

    /// <summary>Spots as <see cref="Beside"/> gives them, but one at a time, in turn on one side and on the other.</summary>
    public IEnumerable<(Vector2 Point, float Yaw)> OnEitherSide(float every, float aside, float from, float to) =>
        Beside(every, aside, from, to).Where(static (_, i) => i % 4 is 0 or 3);
}
