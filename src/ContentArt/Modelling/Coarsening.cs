using System.Runtime.InteropServices;
using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// Makes a finished sketch simpler for those who see it from afar. Points only ever move onto their neighbours and take
/// over what these have, so colours, pictures and bones stay right.
/// </summary>
sealed class Coarsening
{
    /// <summary>How far cloth strays, as a share of an edge's length, when one of its ends follows other bones.</summary>
    public const float Cloth = 0.2f;

    /// <summary>How far a face strays in the same case, as a share of an edge's length: its lips and lids part.</summary>
    public const float Face = 0.8f;

    /// <summary>The cost of an edge by its square metre, so that near points merge first.</summary>
    const float Slimness = 1e-3f;

    readonly MeshSketch sketch;
    readonly float give;
    float tolerance;                                 // metres by which the surface may stray
    readonly Corner[] corners;                       // three for each face
    readonly int[] places;                           // the point of each corner
    readonly List<Vector3> points = [];
    readonly List<int>[] facesAt;                    // by point; only those that are left
    readonly Planes[] planes;
    readonly int[] changes;                          // how often a point merged: older plans no longer count
    readonly bool?[] hasBorder;                      // by point: whether an edge of the cloth ends there, once that is known
    bool[] isTried;                                  // by point: whether its surroundings are as they were when its merges failed
    readonly int[] origins;                          // the sketch's corner whose looks each corner has now; the first of those that look alike
    readonly List<int>[] covered;                    // by face: the sketch's corners that are gone and lie nearest to it
    readonly PriorityQueue<(int From, int To, int Changes), float> plans = new();

    // These lists are kept, since merging is tried a million times for each people and must not ask for memory.
    readonly List<int> around = [], beyond = [], opposite = [], gone = [], left = [], moved = [], heirs = [], former = [], nearest = [];
    readonly List<Patch> patches = [];
    readonly List<(Corner Corner, int Origin, Vector3 Normal)> before = [];

    /// <param name="give">How far the sketch strays where bones part: <see cref="Cloth"/> or <see cref="Face"/>.</param>
    public Coarsening(MeshSketch sketch, float give = Cloth)
    {
        (this.sketch, this.give) = (sketch, give);
        corners = [.. sketch.Corners];
        (origins, places) = (new int[corners.Length], new int[corners.Length]);
        var (known, looks) = (new Dictionary<(int, int, int), int>(), new Dictionary<(int, Vector2, Engine.Color), int>());
        for (var i = 0; i < corners.Length; i++)
        {
            var key = MeshSketch.Place(corners[i].Position);
            if (!known.TryGetValue(key, out places[i]))
            {
                known[key] = places[i] = points.Count;
                points.Add(corners[i].Position);
            }
            var look = (places[i], corners[i].TexCoord, corners[i].Color);
            if (!looks.TryGetValue(look, out origins[i])) looks[look] = origins[i] = i;
        }
        facesAt = [.. points.Select(static _ => new List<int>())];
        covered = [.. sketch.Surfaces.Select(static _ => new List<int>())];
        (planes, changes, hasBorder, isTried) =
            (new Planes[points.Count], new int[points.Count], new bool?[points.Count], new bool[points.Count]);
        for (var corner = 0; corner < places.Length; corner++) facesAt[places[corner]].Add(corner / 3);
        for (var corner = 0; corner < places.Length; corner++) AddPlanes(corner);
    }

    /// <summary>
    /// The sketch with as few triangles as stray by no more than so many metres. Asked again with a greater tolerance, it goes on from there,
    /// and still measures from the sketch.
    /// </summary>
    public MeshSketch Within(float tolerance)
    {
        this.tolerance = tolerance;
        LeaveOutSpecks();
        Array.Clear(isTried);

        // A merge that would fold the surface may work later, when its surroundings have changed.
        for (var hasMerged = true; hasMerged;)
        {
            hasMerged = false;
            for (var point = 0; point < points.Count; point++)
                foreach (var neighbour in Neighbours(point, around))
                    if (!isTried[point] || !isTried[neighbour]) Plan(point, neighbour);
            Array.Fill(isTried, true);
            while (plans.TryDequeue(out var plan, out _))
                if (changes[plan.From] + changes[plan.To] == plan.Changes) hasMerged |= Merge(plan.From, plan.To);
        }
        var result = new MeshSketch { Tolerance = tolerance };
        foreach (var face in facesAt.SelectMany(static faces => faces).Distinct().Order())
            result.Triangle(corners[face * 3], corners[face * 3 + 1], corners[face * 3 + 2], sketch.Surfaces[face]);
        return result;
    }

    /// <summary>Leaves out pearls and studs that lie alone and are smaller than the tolerance.</summary>
    void LeaveOutSpecks()
    {
        var (isKnown, piece) = (new bool[points.Count], new List<int>());
        for (var first = 0; first < points.Count; first++)
        {
            if (isKnown[first]) continue;
            var bounds = Bounds.Empty;
            piece.Clear();
            Take(first);
            for (var i = 0; i < piece.Count; i++)
            {
                bounds = bounds.With(points[piece[i]]);
                foreach (var next in Neighbours(piece[i], around))
                    if (!isKnown[next]) Take(next);
            }
            if (bounds.Size.Length() > tolerance) continue;
            foreach (var point in piece) facesAt[point].Clear();
        }

        void Take(int point)
        {
            isKnown[point] = true;
            piece.Add(point);
        }
    }

    /// <summary>Adds the planes of a corner's face, and of the cloth's edge there: leaving them costs.</summary>
    void AddPlanes(int corner)
    {
        var (a, b) = (places[corner], places[corner / 3 * 3 + (corner + 1) % 3]);
        var normal = Normal(corner / 3).Normalized();
        planes[a] += Planes.Of(normal, points[a]);
        if (!IsBorder(a, b)) return;
        var border = Planes.Of(Vector3.Cross(points[b] - points[a], normal).Normalized(), points[a]);
        planes[a] += border;
        planes[b] += border;
    }

    Vector3 Normal(int face)
    {
        var (a, b, c) = (corners[face * 3].Position, corners[face * 3 + 1].Position, corners[face * 3 + 2].Position);
        return Vector3.Cross(b - a, c - a);
    }

    /// <summary>The corner of a face that stands on a point, or -1.</summary>
    int CornerAt(int face, int point)
    {
        for (var corner = face * 3; corner < face * 3 + 3; corner++)
            if (places[corner] == point) return corner;
        return -1;
    }

    bool Has(int face, int point) => CornerAt(face, point) >= 0;

    /// <summary>Fills a list with the points that share a face with this one.</summary>
    List<int> Neighbours(int point, List<int> found)
    {
        found.Clear();
        foreach (var face in facesAt[point])
            for (var corner = face * 3; corner < face * 3 + 3; corner++)
                if (places[corner] != point && !found.Contains(places[corner])) found.Add(places[corner]);
        return found;
    }

    /// <summary>How many points stand opposite an edge. Cloth that is seen from both sides has two faces for each.</summary>
    int CountAcross(int a, int b)
    {
        opposite.Clear();
        foreach (var face in facesAt[a])
        {
            if (!Has(face, b)) continue;
            for (var corner = face * 3; corner < face * 3 + 3; corner++)
                if (places[corner] != a && places[corner] != b && !opposite.Contains(places[corner])) opposite.Add(places[corner]);
        }
        return opposite.Count;
    }

    bool IsBorder(int a, int b) => CountAcross(a, b) == 1;

    void Plan(int from, int to) => plans.Enqueue((from, to, changes[from] + changes[to]),
        (float)(planes[from] + planes[to]).At(points[to]) + Vector3.DistanceSquared(points[from], points[to]) * Slimness);

    /// <summary>Moves a point onto a neighbour, unless that would be seen.</summary>
    bool Merge(int from, int to)
    {
        if (facesAt[from].Count == 0 || facesAt[to].Count == 0 || Sag(from, to) > tolerance || !IsFree(from, to) || !FindHeirs(from, to))
            return false;
        FindSurroundings(from, to);
        MoveCorners();
        if (IsAnyFolded() || !IsFormerSurfaceNear())
        {
            for (var i = 0; i < moved.Count; i++) (corners[moved[i]], origins[moved[i]], _) = before[i];
            return false;
        }

        foreach (var face in gone)
            for (var corner = face * 3; corner < face * 3 + 3; corner++) facesAt[places[corner]].Remove(face);
        foreach (var face in gone) Forget(face);
        foreach (var corner in moved) places[corner] = to;
        foreach (var face in left) Forget(face);
        facesAt[to].AddRange(facesAt[from]);
        facesAt[from].Clear();
        foreach (var face in gone) covered[face].Clear();
        foreach (var face in left) covered[face].Clear();
        for (var i = 0; i < former.Count; i++) covered[nearest[i]].Add(former[i]);
        planes[to] += planes[from];
        changes[from]++;
        changes[to]++;
        foreach (var neighbour in Neighbours(to, around))
        {
            Plan(to, neighbour);
            Plan(neighbour, to);
        }
        return true;
    }

    /// <summary>Forgets what was found out about a face's points, because one has moved.</summary>
    void Forget(int face)
    {
        for (var corner = face * 3; corner < face * 3 + 3; corner++)
            (hasBorder[places[corner]], isTried[places[corner]]) = (null, false);
    }

    /// <summary>Whether two points can become one without tearing the surface or moving its border inwards.</summary>
    bool IsFree(int from, int to)
    {
        var across = CountAcross(from, to);
        if (across == 0) return false;
        Neighbours(from, around);
        Neighbours(to, beyond);
        var common = 0;
        foreach (var point in around)
            if (beyond.Contains(point)) common++;
        if (common != across) return false;
        return across == 1 || !(hasBorder[from] ??= HasBorder(from));
    }

    bool HasBorder(int point)
    {
        foreach (var neighbour in around)
            if (IsBorder(point, neighbour)) return true;
        return false;
    }

    /// <summary>
    /// Sorts the faces at a point into those that vanish with the edge and those whose corner moves, and finds the looks of each moved corner.
    /// </summary>
    bool FindHeirs(int from, int to)
    {
        gone.Clear();
        moved.Clear();
        heirs.Clear();
        foreach (var face in facesAt[from])
        {
            if (Has(face, to)) gone.Add(face);
            else moved.Add(CornerAt(face, from));
        }
        foreach (var corner in moved)
        {
            var heir = HeirOf(corner, gone, to);
            if (heir < 0) return false;
            heirs.Add(heir);
        }
        return true;
    }

    /// <summary>Finds the faces that stay around two points, and the sketch's corners that these must stand for.</summary>
    void FindSurroundings(int from, int to)
    {
        left.Clear();
        former.Clear();
        foreach (var face in facesAt[from])
            if (!gone.Contains(face) && !left.Contains(face)) left.Add(face);
        foreach (var face in facesAt[to])
            if (!gone.Contains(face) && !left.Contains(face)) left.Add(face);
        foreach (var face in gone) former.AddRange(covered[face]);
        foreach (var face in left) former.AddRange(covered[face]);
        var known = former.Count;
        foreach (var face in facesAt[from])
            if (origins[CornerAt(face, from)] is var origin && former.IndexOf(origin, known) < 0) former.Add(origin);
        former.Reverse();                                // first the point that would move, for which most merges fail
    }

    void MoveCorners()
    {
        before.Clear();
        foreach (var corner in moved) before.Add((corners[corner], origins[corner], Normal(corner / 3)));
        for (var i = 0; i < moved.Count; i++) (corners[moved[i]], origins[moved[i]]) = (corners[heirs[i]], origins[heirs[i]]);
    }

    bool IsAnyFolded()
    {
        for (var i = 0; i < moved.Count; i++)
            if (IsFolded(before[i].Normal, Normal(moved[i] / 3))) return true;
        return false;
    }

    /// <summary>Whether each former corner still has a face near it; the nearest ones are remembered.</summary>
    bool IsFormerSurfaceNear()
    {
        nearest.Clear();
        patches.Clear();
        foreach (var face in left) patches.Add(new(corners[face * 3], corners[face * 3 + 1], corners[face * 3 + 2]));
        var sketched = sketch.Corners;
        var faces = CollectionsMarshal.AsSpan(patches);
        foreach (var corner in former)
        {
            var (best, least) = (-1, float.PositiveInfinity);
            for (var i = 0; i < faces.Length; i++)
                if (faces[i].Stray(sketched[corner], least, tolerance) is var stray && stray < least) (best, least) = (left[i], stray);
            if (best < 0 || least > tolerance) return false;
            nearest.Add(best);
        }
        return true;
    }

    /// <summary>
    /// The corner at the new point whose looks a moved corner takes over: on the same piece of cloth, and there the one
    /// that is shaded most alike. -1 when there is none.
    /// </summary>
    int HeirOf(int corner, List<int> gone, int to)
    {
        var (heir, likeness) = (-1, float.NegativeInfinity);
        foreach (var face in gone)
        {
            ref readonly var beside = ref corners[CornerAt(face, places[corner])];
            if (Vector2.DistanceSquared(beside.TexCoord, corners[corner].TexCoord) > 1e-6f) continue;
            var alike = Vector3.Dot(beside.Normal, corners[corner].Normal);
            if (alike > likeness) (heir, likeness) = (CornerAt(face, to), alike);
        }
        return heir;
    }

    /// <summary>How far the cloth between two points goes astray in a bent pose once one of them is missing.</summary>
    float Sag(int from, int to)
    {
        var common = BonesAt(from).InCommon(BonesAt(to));
        return (1 - common) * Vector3.Distance(points[from], points[to]) * give;
    }

    BoneShares BonesAt(int point) => corners[CornerAt(facesAt[point][0], point)].Bones;

    static bool IsFolded(Vector3 before, Vector3 after) => Vector3.Dot(before, after) < 0.3f * before.Length() * after.Length();
}
