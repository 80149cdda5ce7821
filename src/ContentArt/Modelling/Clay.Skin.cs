/*
 * Turns the distance that the clay gives at each point into a mesh. Skin has LeftHalf measure a
 * grid on one side of the middle plane and slice its cubes into triangles, lets Thinning reduce
 * these, moves the remaining points back onto the surface and has Finish add the mirrored half.
 * Faces are triples of places in a point list, so points may only be dropped or reordered together
 * with the faces. The seam between the halves is known by an X of exactly 0.
 */
namespace Vantor.ContentArt.Modelling;

public sealed partial class Clay
{
    /// <summary>A cube's corners as bits for x, y and z, and the six tetrahedra that it falls into.</summary>
    static readonly int[][] tetrahedra = [[0, 1, 3, 7], [0, 3, 2, 7], [0, 2, 6, 7], [0, 6, 4, 7], [0, 4, 5, 7],
        [0, 5, 1, 7]];

    /// <summary>The clay's surface with about as many triangles as wished.</summary>
    /// <param name="detail">How much a place matters against others: 2 gets about twice the triangles.</param>
    public MeshSketch Skin(int triangles, Func<Vector3, float>? detail = null)
    {
        var (fine, faces) = LeftHalf(triangles);
        // Half the wish, because Finish doubles each triangle.
        var thinned = new Thinning(fine, faces, detail).Thin(triangles / 2);

        // Of a hundred thousand points some thousand are left.
        var (points, places) = (new List<Vector3>(), new Dictionary<int, int>());
        // This loop must end before the points are used: Place fills the list while it renumbers
        // the faces.
        for (var i = 0; i < thinned.Count; i++) thinned[i] = (Place(thinned[i].A), Place(thinned[i].B), Place(thinned[i].C));
        // Order must be kept, as faces refer to points by place. Seam points are set back to X 0
        // after their move, or a gap would open between the halves.
        return Finish([.. points.AsParallel().AsOrdered().Select(point => Centered(Near(point, Flow / 2).OnSurface(point), point.X == 0))], thinned);

        int Place(int point)
        {
            if (places.TryGetValue(point, out var place)) return place;
            points.Add(fine[point]);
            return places[point] = points.Count - 1;
        }
    }

    static Vector3 Centered(Vector3 point, bool isMiddle) => isMiddle ? point with { X = 0 } : point;

    /// <summary>How many cells are measured together, along each side.</summary>
    const int Block = 6;

    /// <summary>The surface where x is not below 0, in fine triangles.</summary>
    (List<Vector3> Points, List<(int A, int B, int C)> Faces) LeftHalf(int triangles)
    {
        // For 10000 triangles this gives 24 + 1.6 * 100 = 184 cells along the longest side.
        var cellsAlong = 24 + 1.6f * MathF.Sqrt(triangles);
        var bounds = Engine.Bounds.Empty;
        foreach (var lump in lumps)
        {
            var reach = new Vector3(Math.Max(lump.Radius, lump.EndRadius)) * lump.Squash;
            bounds = bounds.With(lump.From - reach).With(lump.From + reach).With(lump.From + lump.Way - reach)
                .With(lump.From + lump.Way + reach);
        }
        var cell = Math.Max(bounds.Size.X / 2, Math.Max(bounds.Size.Y, bounds.Size.Z)) / cellsAlong;
        // The grid begins exactly in the middle plane, so points cut there get an X of exactly 0;
        // elsewhere spare cells leave air around the lumps.
        var start = new Vector3(0, bounds.Min.Y - 2 * cell, bounds.Min.Z - 2 * cell);
        var (wide, high, deep) = ((int)(bounds.Max.X / cell) + 3, (int)(bounds.Size.Y / cell) + 5,
            (int)(bounds.Size.Z / cell) + 5);
        var distances = new float[wide * high * deep];
        // Rounded up, so that a last, thinner layer is measured too: 13 knots make 3 layers. Each
        // layer writes only its own knots, so they can run side by side.
        Parallel.For(0, (deep + Block - 1) / Block, layer =>
        {
            for (var y = 0; y < high; y += Block)
                for (var x = 0; x < wide; x += Block) Measure(x, y, layer * Block);
        });

        var (points, faces, known) = (new List<Vector3>(), new List<(int, int, int)>(),
            new Dictionary<(int, int), int>());
        Span<int> corners = stackalloc int[8];
        for (var z = 0; z + 1 < deep; z++)
            for (var y = 0; y + 1 < high; y++)
                for (var x = 0; x + 1 < wide; x++)
                {
                    var inside = 0;
                    for (var corner = 0; corner < 8; corner++)
                    {
                        corners[corner] = ((z + (corner >> 2)) * high + y + (corner >> 1 & 1)) * wide + x
                            + (corner & 1);
                        if (distances[corners[corner]] < 0) inside++;
                    }
                    if (inside is 0 or 8) continue;
                    // All six share the diagonal from 0 to 7, and neighbouring cubes split their
                    // common side along the same line, so their triangles meet without gaps.
                    foreach (var four in tetrahedra) Slice(corners[four[0]], corners[four[1]], corners[four[2]],
                        corners[four[3]]);
                }
        return (points, faces);

        // Most blocks lie in the air, where it only matters that they do; in the others few lumps are near.
        void Measure(int left, int bottom, int back)
        {
            // Half the diagonal of a block is 0.866 of its side, so a ball of this radius holds
            // all its knots.
            var (reach, middle) = (Block * cell * 0.87f, start + new Vector3(left + Block / 2f, bottom + Block / 2f, back + Block / 2f) * cell);
            var air = Distance(middle);
            var near = air > 1.5f * reach ? null : Near(middle, reach);
            for (var z = back; z < Math.Min(back + Block, deep); z++)
                for (var y = bottom; y < Math.Min(bottom + Block, high); y++)
                    for (var x = left; x < Math.Min(left + Block, wide); x++)
                        distances[(z * high + y) * wide + x] = near?.Distance(start + new Vector3(x, y, z) * cell) ?? air;
        }

        // The surface cuts one corner off a tetrahedron, or parts it in two pairs.
        void Slice(int a, int b, int c, int d)
        {
            // Knots inside come first, those outside after them; with none or all four inside, no
            // face is made.
            Span<int> order = stackalloc int[4];
            var inside = 0;
            foreach (var corner in (ReadOnlySpan<int>)[a, b, c, d])
                if (distances[corner] < 0) order[inside++] = corner;
            var outside = inside;
            foreach (var corner in (ReadOnlySpan<int>)[a, b, c, d])
                if (distances[corner] >= 0) order[outside++] = corner;
            switch (inside)
            {
                case 1:
                    Face(Edge(order[0], order[1]), Edge(order[0], order[2]), Edge(order[0], order[3]), order[0]);
                    break;
                case 2:
                    // Each of these edges shares a knot with the next, so the four points go round
                    // the cut and the two triangles do not cross.
                    var (p, q, r, s) = (Edge(order[0], order[2]), Edge(order[0], order[3]), Edge(order[1], order[3]),
                        Edge(order[1], order[2]));
                    Face(p, q, r, order[0]);
                    Face(p, r, s, order[0]);
                    break;
                case 3:
                    Face(Edge(order[0], order[3]), Edge(order[1], order[3]), Edge(order[2], order[3]), order[0]);
                    break;
            }
        }

        int Edge(int a, int b)
        {
            // Sorted, so that all tetrahedra around an edge find the same point instead of adding
            // their own.
            var key = a < b ? (a, b) : (b, a);
            if (known.TryGetValue(key, out var place)) return place;
            // Distances of -1 and 3 give 0.25. The limits keep points away from knots, where
            // triangles would shrink to slivers; Skin corrects the places later.
            var share = Math.Clamp(distances[key.Item1] / (distances[key.Item1] - distances[key.Item2]), 0.15f, 0.85f);
            points.Add(Vector3.Lerp(At(key.Item1), At(key.Item2), share));
            return known[key] = points.Count - 1;
        }

        Vector3 At(int corner) => start + new Vector3(corner % wide, corner / wide % high, corner / wide / high) * cell;

        void Face(int a, int b, int c, int inner)
        {
            // Corners are put in the order whose normal points away from the inner knot.
            var normal = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
            faces.Add(Vector3.Dot(normal, points[a] - At(inner)) > 0 ? (a, b, c) : (a, c, b));
        }
    }

    /// <summary>Both halves of the surface, with the bones and colours of their corners.</summary>
    MeshSketch Finish(Vector3[] points, List<(int A, int B, int C)> faces)
    {
        var corners = new Corner[points.Length * 2];
        Parallel.For(0, corners.Length, i =>
        {
            var point = points[i / 2];
            if (i % 2 == 1) point.X = -point.X;
            // Radius 0 is enough, since Near adds 5 mm and Outwards asks only 2 mm away. Bones and
            // colours are looked up at the mirrored place itself, so the right half gets its own
            // bones.
            corners[i] = new(point) { Normal = Near(point, 0).Outwards(point), Color = ColorAt(point), Bones = BonesAt(point) };
        });
        var sketch = new MeshSketch();
        // Even places hold the left half, odd ones its mirror image. Mirroring turns a triangle
        // inside out, hence the swapped b and c.
        foreach (var (a, b, c) in faces)
            sketch.Triangle(corners[a * 2], corners[b * 2], corners[c * 2])
                .Triangle(corners[a * 2 + 1], corners[c * 2 + 1], corners[b * 2 + 1]);
        return sketch;
    }
}
