namespace Vantor.Engine;

/// <summary>
/// Leads a long body through the air as a snake goes: its head ahead, and every bone on the way that the head took. What else hangs on
/// the object goes along, as far behind the head as it was put behind the object. Before and afterwards all of it is hidden.
/// </summary>
public sealed class SwimAlong : Apparition
{
    /// <summary>Where the head is at each moment. Beyond both ends its way goes straight on.</summary>
    public ClipKeys Way = ClipKeys.None;

    /// <summary>Seconds of its course after which the body breaks apart, from its tail to its head; 0 for never.</summary>
    public float Breaks;

    /// <summary>How far waves that run along the body lift it; so it floats where it stays.</summary>
    public float Sway;

    /// <summary>The height below which the body is not there: in a photograph no ground hides it.</summary>
    public float Ground = float.NegativeInfinity;

    /// <summary>Whether left and right of its way are exchanged.</summary>
    public bool IsMirrored { get; set; }

    /// <summary>Metres of the body that are gone after each second, and over how many it grows thin.</summary>
    const float BreakingPace = 32, Thinning = 2.4f;

    /// <summary>Metres below the ground at which the body ends.</summary>
    const float Buried = 0.4f;

    /// <summary>One place of the way.</summary>
    /// <param name="Passed">Metres from where the way begins.</param>
    /// <param name="Back">Where the back points, which rolls upright as soon as it can.</param>
    readonly record struct Place(float Passed, Vector3 At, Vector3 Ahead, Vector3 Back);

    /// <summary>Places from one key to the next.</summary>
    const int Fineness = 12;

    /// <summary>How far the back rolls upright from one place to the next.</summary>
    const float Righting = 0.22f;

    readonly List<(SceneObject Follower, float Behind, bool IsBody)> followers = [];
    Place[] places = [];
    float length;

    protected override void Enabled()
    {
        if (places.Length == 0 && Way.Times.Length > 1)
        {
            places = Places();
            foreach (var child in Object.Children) Follow(child);
            foreach (var (_, behind, _) in followers) length = Math.Max(length, behind);
        }
        base.Enabled();
    }

    void Follow(SceneObject child)
    {
        if (child.GetBelow<SkinnedRenderer>() is not { } body)
        {
            followers.Add((child, -child.LocalPosition.Z, false));
            return;
        }
        var (behind, last) = (0f, default(SceneObject));
        foreach (var bone in body.Bones)
        {
            if (bone is null) continue;
            if (last is not null) behind += Vector3.Distance(last.LocalPosition, bone.LocalPosition);
            followers.Add((bone, behind, true));
            last = bone;
        }
    }

    Place[] Places()
    {
        var (way, places) = (Way.Values, new Place[(Way.Values.Length - 1) * Fineness + 1]);
        // To whoever sees the body from the side, it shows its profile from the beginning: its belly shows where its way will lead.
        var (passed, back) = (0f, ((way[0].AsVector3() - way[^1].AsVector3()) with { Y = 0 }).Normalized());
        for (var i = 0; i < places.Length; i++)
        {
            var at = At((float)i / Fineness);
            var ahead = (At((i + 0.5f) / Fineness) - At((i - 0.5f) / Fineness)).Normalized();
            if (i > 0) passed += Vector3.Distance(places[i - 1].At, at);
            back += Vector3.UnitY * Righting;
            back = (back - ahead * Vector3.Dot(back, ahead)).Normalized();
            places[i] = new(passed, at, ahead, back);
        }
        return places;

        // The place on the smooth curve through the keys.
        Vector3 At(float key)
        {
            var from = Math.Clamp((int)key, 0, way.Length - 2);
            var (b, c) = (way[from].AsVector3(), way[from + 1].AsVector3());
            var (a, d) = (from > 0 ? way[from - 1].AsVector3() : 2 * b - c, from + 2 < way.Length ? way[from + 2].AsVector3() : 2 * c - b);
            return SmoothCurve.Through(a, b, c, d, key - from);
        }
    }

    protected override void Move(float passed)
    {
        var head = places.Length > 0 ? HeadAt(passed) : 0;
        var isThere = passed > 0 && places.Length > 0 && head - length < places[^1].Passed;
        for (var i = 0; i < Object.Children.Count; i++) Object.Children[i].IsActive = isThere;
        if (!isThere) return;

        var (next, broken) = (places.Length - 1, Breaks > 0 ? (passed - Breaks) * BreakingPace : 0);
        foreach (var (follower, behind, isBody) in followers)
        {
            var (at, turn) = On(head - behind, ref next);
            at.Y += Sway * MathF.Sin(1.5f * passed - 0.5f * behind);
            (follower.LocalPosition, follower.LocalRotation) = (at, turn);
            var size = Math.Min((length + Thinning - broken - behind) / Thinning, 1 + (at.Y - Ground) / Buried);
            if (isBody) follower.LocalScale = Vector3.One * Math.Clamp(size, 0.001f, 1);
        }
    }

    /// <summary>Where the head is after so many seconds of the course, and how it is turned, seen from the object.</summary>
    public (Vector3 At, Quaternion Turn) HeadAfter(float seconds)
    {
        var next = 1;
        return places.Length == 0 ? (default, Quaternion.Identity) : On(HeadAt(seconds), ref next);
    }

    /// <param name="passed">Metres of the way.</param>
    /// <param name="next">The place that comes next there; looked for from the last one on, as many ask who follow each other.</param>
    (Vector3 At, Quaternion Turn) On(float passed, ref int next)
    {
        while (next > 1 && places[next - 1].Passed > passed) next--;
        while (next < places.Length - 1 && places[next].Passed < passed) next++;
        var (from, to) = (places[next - 1], places[next]);
        var share = (passed - from.Passed) / (to.Passed - from.Passed);
        var turned = Math.Clamp(share, 0, 1);
        var at = from.At + (to.At - from.At) * share;
        var turn = Geometry.Look(Vector3.Lerp(from.Ahead, to.Ahead, turned), Vector3.Lerp(from.Back, to.Back, turned));
        return IsMirrored ? (at with { X = -at.X }, new(turn.X, -turn.Y, -turn.Z, turn.W)) : (at, turn);
    }

    /// <summary>How far the head has come: it speeds up and slows down without a jerk.</summary>
    float HeadAt(float time)
    {
        var times = Way.Times;
        var from = 0;
        while (from < times.Length - 2 && times[from + 1] <= time) from++;
        var (span, t) = (times[from + 1] - times[from], (time - times[from]) / (times[from + 1] - times[from]));
        if (t > 1) return Passed(from + 1) + Speed(from + 1) * (time - times[from + 1]);
        return Passed(from) * (1 + 2 * t) * (1 - t) * (1 - t) + Speed(from) * span * t * (1 - t) * (1 - t)
            + Passed(from + 1) * t * t * (3 - 2 * t) - Speed(from + 1) * span * t * t * (1 - t);

        float Passed(int key) => places[key * Fineness].Passed;

        float Speed(int key)
        {
            var (before, after) = (Math.Max(key - 1, 0), Math.Min(key + 1, times.Length - 1));
            return (Passed(after) - Passed(before)) / (times[after] - times[before]);
        }
    }
}
