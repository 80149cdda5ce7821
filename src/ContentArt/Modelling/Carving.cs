using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// The surface of a body that is told by its depth: below 0 inside, above 0 outside. Where flat faces meet, the edge is as sharp as they
/// cut it.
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
    /// <param name="by">Over how many metres they do.</param>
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
        var spots = new Vector3?[solid.Length];
        Parallel.For(0, deep - 1, z =>
        {
            for (var y = 0; y + 1 < high; y++)
                for (var x = 0; x + 1 < wide; x++) spots[Knot(x, y, z)] = FindCorner(x, y, z);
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

    /// <summary>
    /// The corner of the surface in a cube: as near as possible to the planes in which the surface cuts the cube's edges.
    /// </summary>
    Vector3? FindCorner(int x, int y, int z)
    {
        Span<(Vector3 At, Vector3 Normal)> cuts = stackalloc (Vector3, Vector3)[12];
        var (count, sum) = (0, Vector3.Zero);
        for (var edge = 0; edge < 12; edge++)
        {
            var (axis, first, second) = (edge / 4, edge & 1, edge >> 1 & 1);
            var (fromX, fromY, fromZ) = axis switch { 0 => (x, y + first, z + second), 1 => (x + second, y, z + first),
                _ => (x + first, y + second, z) };
            var (toX, toY, toZ) = axis switch { 0 => (x + 1, fromY, fromZ), 1 => (fromX, y + 1, fromZ), _ => (fromX, fromY, z + 1) };
            var isSolid = solid[Knot(fromX, fromY, fromZ)];
            if (isSolid == solid[Knot(toX, toY, toZ)]) continue;
            var (inside, outside) = isSolid ? (At(fromX, fromY, fromZ), At(toX, toY, toZ)) : (At(toX, toY, toZ), At(fromX, fromY, fromZ));
            for (var step = 0; step < 8; step++)
            {
                var middle = (inside + outside) / 2;
                if (depth(middle) < 0) inside = middle;
                else outside = middle;
            }
            cuts[count++] = (inside, Outwards((inside + outside) / 2));
            sum += inside;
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
