using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// The surface of a body that is given by a depth at each point: below 0 inside, above 0 outside. Edges between flat faces stay sharp.
/// </summary>
sealed class Carving
{
    readonly Func<Vector3, float> depth;
    readonly Vector3 start;
    readonly float cell;
    readonly int wide, high, deep;
    readonly bool[] solid;

    /// <param name="cell">Metres along the sides of the cubes in which the surface is looked for: what is smaller gets lost.</param>
    public Carving(Func<Vector3, float> depth, Bounds box, float cell)
    {
        (this.depth, this.cell, start) = (depth, cell, box.Min);
        (wide, high, deep) = ((int)(box.Size.X / cell) + 2, (int)(box.Size.Y / cell) + 2, (int)(box.Size.Z / cell) + 2);
        solid = new bool[wide * high * deep];
        Parallel.For(0, deep, z =>
        {
            for (var y = 0; y < high; y++)
                for (var x = 0; x < wide; x++) solid[Knot(x, y, z)] = depth(At(x, y, z)) < 0;
        });
    }

    /// <summary>The lesser of two depths: that of two bodies which run into each other without an edge.</summary>
    /// <param name="by">Metres over which they run into each other.</param>
    public static float Joined(float one, float other, float by)
    {
        var near = Math.Max(by - MathF.Abs(one - other), 0) / by;
        return Math.Min(one, other) - 0.25f * by * near * near;
    }

    /// <summary>The greater of two depths: that of what two bodies have in common, round where their surfaces meet.</summary>
    public static float Shared(float one, float other, float by) => -Joined(-one, -other, by);

    /// <summary>Metres from a limb that is thicker at one joint than at the other, below 0 within it.</summary>
    public static float ToLimb(Vector3 point, Vector3 from, float thick, Vector3 to, float end)
    {
        var way = to - from;
        var share = Math.Clamp(Vector3.Dot(point - from, way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(point, from + way * share) - Ease.Mix(thick, end, share);
    }

    int Knot(int x, int y, int z) => (z * high + y) * wide + x;

    Vector3 At(int x, int y, int z) => start + new Vector3(x, y, z) * cell;

    /// <param name="edgeAngle">Degrees by which two faces must bend to meet in an edge.</param>
    public MeshSketch Skin(int triangles, float edgeAngle)
    {
        var cuts = FindCuts();
        var spots = new Vector3?[solid.Length];
        Parallel.For(0, deep - 1, z =>
        {
            for (var y = 0; y + 1 < high; y++)
                for (var x = 0; x + 1 < wide; x++) spots[Knot(x, y, z)] = FindCorner(x, y, z, cuts);
        });
        var (points, numbers) = (new List<Vector3>(), new int[spots.Length]);
        foreach (var (i, spot) in spots.Index())
            if (spot is { } point)
            {
                numbers[i] = points.Count;
                points.Add(point);
            }
        var sketch = new MeshSketch();
        foreach (var (a, b, c) in new Thinning(points, FindFaces(numbers), null).Thin(triangles))
            sketch.Triangle(new(points[a]), new(points[b]), new(points[c]));
        return sketch.Smooth(edgeAngle);
    }

    /// <summary>The points where the surface passes between two neighbouring knots of the grid, by the lower knot and the axis.</summary>
    Dictionary<(int Knot, int Axis), (Vector3 At, Vector3 Normal)> FindCuts()
    {
        var edges = new List<(int Knot, int Axis, Vector3 From, Vector3 To)>();
        for (var z = 0; z < deep; z++)
            for (var y = 0; y < high; y++)
                for (var x = 0; x < wide; x++)
                {
                    var (knot, from) = (Knot(x, y, z), At(x, y, z));
                    if (x + 1 < wide && solid[knot] != solid[knot + 1]) edges.Add((knot, 0, from, At(x + 1, y, z)));
                    if (y + 1 < high && solid[knot] != solid[knot + wide]) edges.Add((knot, 1, from, At(x, y + 1, z)));
                    if (z + 1 < deep && solid[knot] != solid[knot + wide * high]) edges.Add((knot, 2, from, At(x, y, z + 1)));
                }
        var cuts = new (Vector3, Vector3)[edges.Count];
        Parallel.For(0, cuts.Length, i => cuts[i] = solid[edges[i].Knot] ? Cut(edges[i].From, edges[i].To) : Cut(edges[i].To, edges[i].From));
        return edges.Zip(cuts).ToDictionary(static pair => (pair.First.Knot, pair.First.Axis), static pair => pair.Second);
    }

    (Vector3 At, Vector3 Normal) Cut(Vector3 inside, Vector3 outside)
    {
        for (var step = 0; step < 8; step++)
        {
            var middle = (inside + outside) / 2;
            if (depth(middle) < 0) inside = middle;
            else outside = middle;
        }
        return (inside, Outwards((inside + outside) / 2));
    }

    /// <summary>
    /// The corner of the surface in a cube: as near as possible to the planes in which the surface cuts the cube's edges.
    /// </summary>
    Vector3? FindCorner(int x, int y, int z, Dictionary<(int Knot, int Axis), (Vector3 At, Vector3 Normal)> found)
    {
        Span<(Vector3 At, Vector3 Normal)> cuts = stackalloc (Vector3, Vector3)[12];
        var (count, sum) = (0, Vector3.Zero);
        for (var edge = 0; edge < 12; edge++)
        {
            var (axis, first, second) = (edge / 4, edge & 1, edge >> 1 & 1);
            var (from, ahead) = axis switch
            {
                0 => (Knot(x, y + first, z + second), 1),
                1 => (Knot(x + second, y, z + first), wide),
                _ => (Knot(x + first, y + second, z), wide * high),
            };
            if (solid[from] == solid[from + ahead]) continue;
            cuts[count++] = found[(from, axis)];
            sum += cuts[count - 1].At;
        }
        if (count == 0) return null;

        var corner = sum / count;
        for (var step = 0; step < 24; step++)
        {
            var pull = Vector3.Zero;
            foreach (var (at, normal) in cuts[..count]) pull += normal * Vector3.Dot(normal, at - corner);
            corner += pull / count;
        }
        return Vector3.Clamp(corner, At(x, y, z), At(x + 1, y + 1, z + 1));
    }

    Vector3 Outwards(Vector3 point)
    {
        var step = cell * 0.02f;
        return new Vector3(
            depth(point + new Vector3(step, 0, 0)) - depth(point - new Vector3(step, 0, 0)),
            depth(point + new Vector3(0, step, 0)) - depth(point - new Vector3(0, step, 0)),
            depth(point + new Vector3(0, 0, step)) - depth(point - new Vector3(0, 0, step))).Normalized();
    }

    /// <summary>
    /// Two triangles for each edge between cubes that the surface cuts: they join the corners in the four cubes around it.
    /// </summary>
    List<(int A, int B, int C)> FindFaces(int[] numbers)
    {
        var faces = new List<(int, int, int)>();
        int[] ahead = [1, wide, wide * high];
        for (var z = 1; z + 1 < deep; z++)
            for (var y = 1; y + 1 < high; y++)
                for (var x = 1; x + 1 < wide; x++)
                    for (var axis = 0; axis < 3; axis++)
                    {
                        var knot = Knot(x, y, z);
                        if (solid[knot] == solid[knot + ahead[axis]]) continue;
                        var (left, below) = (ahead[(axis + 1) % 3], ahead[(axis + 2) % 3]);
                        var (a, b, c, d) = (numbers[knot - left - below], numbers[knot - below], numbers[knot], numbers[knot - left]);
                        if (!solid[knot]) (b, d) = (d, b);
                        faces.Add((a, b, c));
                        faces.Add((a, c, d));
                    }
        return faces;
    }
}
