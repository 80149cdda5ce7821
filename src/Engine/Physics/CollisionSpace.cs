namespace Vantor.Engine;

/// <summary>
/// Answers what is in the way: rays, lines and moving balls against the colliders of the scene. Each query sees the
/// scene as it is at that moment; before anything is loaded, nothing is hit. Lengths are metres and may be infinite, and
/// layers are masks. A question without a direction, a length or real numbers hits nothing.
/// </summary>
public sealed partial class CollisionSpace
{
    const int EveryLayer = -1;

    /// <summary>Finds what a ray meets first. What it starts in does not count; a surface that it starts on does.</summary>
    public bool CastRay(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int layers = EveryLayer)
    {
        hit = default;
        if (!Prepare(ray, length, 0, out var course)) return false;
        var search = new NearestSearch(members, course, layers);
        index.Visit(course, length, ref search);
        if (search.Found is null) return false;
        hit = new(search.Found, course.Origin + course.Direction * search.Distance, search.Distance);
        return true;
    }

    /// <summary>Finds all colliders that a ray meets and puts the nearest ones into a buffer, in their order.</summary>
    /// <returns>How many hits the buffer holds.</returns>
    public int CastRay(Ray ray, Span<RayHit> hits, float length = float.PositiveInfinity, int layers = EveryLayer)
    {
        if (hits.IsEmpty || !Prepare(ray, length, 0, out var course)) return 0;
        var search = new AllSearch(members, course, layers, hits);
        index.Visit(course, length, ref search);
        return search.Count;
    }

    /// <summary>Finds what stands between two points.</summary>
    public bool CastLine(Vector3 from, Vector3 to, out RayHit hit, int layers = EveryLayer) =>
        CastRay(new(from, to - from), out hit, Vector3.Distance(from, to), layers);

    /// <summary>
    /// Whether a ball runs into something on its way. What it only brushes does not count: a ball that rolls over the ground is free.
    /// One that starts in something gets along it and out of it, but no deeper.
    /// </summary>
    public bool SweepBall(Ray ray, float radius, float length = float.PositiveInfinity, int layers = EveryLayer)
    {
        if (!(radius >= 0) || !float.IsFinite(radius)) return false;
        if (!Prepare(ray, Math.Min(length, LongestSweep), Math.Max(radius - Course.Skin, 0), out var course)) return false;
        var search = new StopSearch(members, course, layers);
        index.Visit(course, course.Length, ref search);
        return search.IsStopped;
    }

    /// <summary>Metres of the longest way of a ball, longer than any zone is wide: an endless way has no end to measure distances from.</summary>
    const float LongestSweep = 10_000;

    bool Prepare(Ray ray, float length, float radius, out Course course)
    {
        course = default;
        var direction = ray.Direction.Normalized();
        if (!(length > 0) || !IsReal(ray.Origin) || !IsReal(direction) || direction == Vector3.Zero) return false;
        Settle();
        course = new(ray.Origin, direction, length, radius);
        return true;
    }

    static bool IsReal(Vector3 vector) => float.IsFinite(vector.X + vector.Y + vector.Z);

    ref struct NearestSearch(Collider?[] members, in Course course, int layers) : ITreeVisitor
    {
        readonly ref readonly Course course = ref course;
        public Collider? Found;
        public float Distance;

        public float Visit(int leaf, float limit)
        {
            if (members[leaf] is not { } collider || !SceneLayer.IsIn(layers, collider.Object.Layer)) return limit;
            var distance = collider.Meet(course, limit);
            if (distance > limit || float.IsPositiveInfinity(distance)) return limit;
            (Found, Distance) = (collider, distance);
            return distance;
        }
    }

    ref struct AllSearch(Collider?[] members, in Course course, int layers, Span<RayHit> hits) : ITreeVisitor
    {
        readonly ref readonly Course course = ref course;
        readonly Span<RayHit> hits = hits;
        public int Count;

        public float Visit(int leaf, float limit)
        {
            if (members[leaf] is not { } collider || !SceneLayer.IsIn(layers, collider.Object.Layer)) return limit;
            var distance = collider.Meet(course, limit);
            if (distance > limit || float.IsPositiveInfinity(distance)) return limit;

            var place = Count < hits.Length ? Count++ : Count - 1;
            for (; place > 0 && hits[place - 1].Distance > distance; place--) hits[place] = hits[place - 1];
            hits[place] = new(collider, course.Origin + course.Direction * distance, distance);
            return Count < hits.Length ? limit : hits[^1].Distance;
        }
    }

    ref struct StopSearch(Collider?[] members, in Course course, int layers) : ITreeVisitor
    {
        readonly ref readonly Course course = ref course;
        public bool IsStopped;

        public float Visit(int leaf, float limit)
        {
            if (members[leaf] is not { } collider || !SceneLayer.IsIn(layers, collider.Object.Layer)) return limit;
            IsStopped = collider.Stops(course) && collider.Stops(course.Within(collider.DistanceTo(course.Origin, course.Radius)));
            return IsStopped ? -1 : limit;
        }
    }
}
