using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// Takes triangles out of a surface where they matter least. Points whose x is 0 stay there, so that a half still fits
/// its mirror image.
/// </summary>
sealed class Thinning
{
    /// <summary>The cost of an edge by its square metre, which keeps triangles from growing long and thin on flat places.</summary>
    const double Slimness = 2e-3;

    readonly List<Vector3> points;
    readonly (int A, int B, int C)[] faces;
    readonly Planes[] planes;
    readonly List<int>[] facesAt;
    readonly int[] changes;                          // how often each point moved: older plans for it no longer count
    readonly bool[] isGone;
    readonly PriorityQueue<(int A, int B, int Changes), float> plans = new();

    // These lists are kept: a skin begins with a hundred thousand triangles, so taking one out must not ask for memory.
    readonly List<int> around = [], beyond = [];

    public Thinning(List<Vector3> points, List<(int A, int B, int C)> faces, Func<Vector3, float>? detail)
    {
        (this.points, this.faces) = (points, [.. faces]);
        (planes, changes, isGone) = (new Planes[points.Count], new int[points.Count], new bool[faces.Count]);
        facesAt = [.. points.Select(_ => new List<int>())];
        foreach (var (face, (a, b, c)) in faces.Index())
        {
            var normal = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
            var middle = (points[a] + points[b] + points[c]) / 3;
            var weight = MathF.Pow(detail?.Invoke(middle) ?? 1, 2);
            var plane = Planes.Of(normal.Normalized(), points[a], normal.Length() * weight);
            foreach (var corner in (ReadOnlySpan<int>)[a, b, c])
            {
                facesAt[corner].Add(face);
                planes[corner] += plane;
            }
        }
    }

    /// <summary>The triangles that remain; the points move along, and some are no longer used.</summary>
    public List<(int A, int B, int C)> Thin(int count)
    {
        // A merge that would fold the surface may work later, when its surroundings have changed.
        for (var (left, before) = (faces.Length, int.MaxValue); left > count && left < before;)
        {
            before = left;
            foreach (var (face, (a, b, c)) in faces.Index())
            {
                if (isGone[face]) continue;
                PlanOnce(a, b);
                PlanOnce(b, c);
                PlanOnce(c, a);
            }
            while (left > count && plans.TryDequeue(out var plan, out _))
                if (changes[plan.A] + changes[plan.B] == plan.Changes && Best(plan.A, plan.B).To is var to && CanMerge(plan.A, plan.B, to))
                    left -= Merge(plan.A, plan.B, to);
        }
        return [.. faces.Where((_, face) => !isGone[face])];
    }

    /// <summary>
    /// Plans the merge of an edge once, though two triangles share it and walk it in opposite ways. In the middle of the body there is only one.
    /// </summary>
    void PlanOnce(int a, int b)
    {
        if (a < b || points[a].X == 0 && points[b].X == 0) Plan(a, b);
    }

    void Plan(int a, int b)
    {
        var length = (double)Vector3.DistanceSquared(points[a], points[b]);
        plans.Enqueue((a, b, changes[a] + changes[b]), (float)(Math.Max(Best(a, b).Cost, 0) + length * length * Slimness));
    }

    /// <summary>The point on an edge where its ends meet at the least cost, and that cost.</summary>
    (Vector3 To, double Cost) Best(int a, int b)
    {
        var sum = planes[a] + planes[b];
        var (isAMiddle, isBMiddle) = (points[a].X == 0, points[b].X == 0);
        var best = (To: default(Vector3), Cost: double.PositiveInfinity);
        for (var i = 0; i <= 4; i++)
        {
            if (isAMiddle != isBMiddle && i != (isAMiddle ? 0 : 4)) continue;
            var to = Vector3.Lerp(points[a], points[b], i / 4f);
            if (sum.At(to) is var cost && cost < best.Cost) best = (to, cost);
        }
        return best;
    }

    bool CanMerge(int a, int b, Vector3 to)
    {
        FindNeighbours(a, around);
        FindNeighbours(b, beyond);
        return CountCommon(facesAt[a], facesAt[b]) is > 0 and var faces && CountCommon(around, beyond) == faces && Stays(a, b, to) && Stays(b, a, to);
    }

    static int CountCommon(List<int> some, List<int> others)
    {
        var count = 0;
        foreach (var one in some)
            if (others.Contains(one)) count++;
        return count;
    }

    void FindNeighbours(int point, List<int> found)
    {
        found.Clear();
        foreach (var face in facesAt[point])
        {
            var (a, b, c) = faces[face];
            Add(a);
            Add(b);
            Add(c);
        }

        void Add(int corner)
        {
            if (corner != point && !found.Contains(corner)) found.Add(corner);
        }
    }

    /// <summary>Whether no triangle around a point turns over when the point moves.</summary>
    bool Stays(int point, int other, Vector3 to)
    {
        foreach (var face in facesAt[point])
        {
            var (a, b, c) = faces[face];
            if (a == other || b == other || c == other) continue;
            var (p, q, r) = (points[a], points[b], points[c]);
            var before = Vector3.Cross(q - p, r - p);
            var (p2, q2, r2) = (a == point ? to : p, b == point ? to : q, c == point ? to : r);
            var after = Vector3.Cross(q2 - p2, r2 - p2);
            if (Vector3.Dot(before, after) < 0.2f * before.Length() * after.Length()) return false;
        }
        return true;
    }

    int Merge(int a, int b, Vector3 to)
    {
        var gone = 0;
        points[a] = to;
        planes[a] += planes[b];
        changes[a]++;
        changes[b]++;
        foreach (var face in facesAt[b])
        {
            ref var corners = ref faces[face];
            if (corners.A == a || corners.B == a || corners.C == a)
            {
                isGone[face] = true;
                gone++;
                foreach (var corner in (ReadOnlySpan<int>)[corners.A, corners.B, corners.C])
                    if (corner != b) facesAt[corner].Remove(face);
                continue;
            }
            corners = (corners.A == b ? a : corners.A, corners.B == b ? a : corners.B, corners.C == b ? a : corners.C);
            facesAt[a].Add(face);
        }
        facesAt[b].Clear();
        FindNeighbours(a, around);
        foreach (var neighbour in around) Plan(a, neighbour);
        return gone;
    }
}
