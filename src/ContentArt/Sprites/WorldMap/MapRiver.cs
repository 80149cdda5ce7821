using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>A river on the map, which winds from its source to the sea and grows on its way.</summary>
sealed class MapRiver
{
    /// <summary>Units between two points of its course.</summary>
    const float Step = 3;

    /// <summary>Units of half the river's width at its source, of its growth for each unit of the way, and of its greatest half width.</summary>
    const float Spring = 1.1f, Growth = 0.011f, Widest = 4.4f;

    readonly List<Vector2> course = [];

    /// <param name="bends">Places on its way. It flows on from the last one until it is in the sea.</param>
    /// <param name="isSea">Whether a place lies well off the shore.</param>
    public MapRiver(Vector2[] bends, Noise noise, Func<Vector2, bool> isSea)
    {
        for (var i = 0; i + 1 < bends.Length; i++)
        {
            var (before, from, to, after) = (bends[Math.Max(i - 1, 0)], bends[i], bends[i + 1], bends[Math.Min(i + 2, bends.Length - 1)]);
            var steps = (int)(Vector2.Distance(from, to) / Step) + 1;
            for (var step = 0; step < steps; step++) course.Add(SmoothCurve.Through(before, from, to, after, step / (float)steps));
        }
        var way = Vector2.Normalize(bends[^1] - bends[^2]) * Step;
        for (var (place, steps) = (bends[^1], 0); steps < 60; (place, steps) = (place + way, steps + 1))
        {
            course.Add(place);
            if (isSea(place)) break;
        }
        for (var i = 0; i < course.Count; i++)
        {
            var swing = 5.5f * Math.Min(1, i / 8f);
            course[i] += swing * new Vector2(noise.At(course[i].X / 24, course[i].Y / 24 + 50), noise.At(course[i].X / 24 + 50, course[i].Y / 24));
        }
    }

    /// <summary>Units to the river's bank, below 0 in its water.</summary>
    public float ToBank(Vector2 place)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i + 1 < course.Count; i++)
        {
            var way = course[i + 1] - course[i];
            var share = Math.Clamp(Vector2.Dot(place - course[i], way) / way.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, Vector2.Distance(place, course[i] + way * share) - Math.Min(Widest, Spring + Growth * Step * (i + share)));
        }
        return nearest;
    }
}
