namespace Vantor.ContentArt.Modelling;

public sealed partial class MeshSketch
{
    const float EdgeAngle = 50;

    /// <summary>Radians from one thing to the next by which any number of them stand evenly around, as leaves do on a twig.</summary>
    public const float GoldenAngle = 2.3999632f;

    /// <summary>A number from -1 to 1 by which hairs, feathers and threads differ: the same in every build.</summary>
    public static float Stray(int number) => 2 * (MathF.Abs(MathF.Sin(number * 12.9898f) * 43758.547f) % 1) - 1;

    /// <summary>
    /// A skin through rings of equally many points, from the first ring to the last. Each ring runs counter-clockwise
    /// seen from where the loft is heading. Texture places run around the rings as x and along the loft as y, in metres
    /// if <paramref name="texturePerMetre"/> is not 0, else from 0 to 1.
    /// </summary>
    public static MeshSketch Loft(IReadOnlyList<Vector3[]> rings, bool startCap = true, bool endCap = true, bool isClosed = true,
        float texturePerMetre = 0)
    {
        var sketch = new MeshSketch();
        var around = rings[0].Length;
        var steps = isClosed ? around : around - 1;
        var places = texturePerMetre > 0 ? Lengths(rings, texturePerMetre) : Shares(rings.Count, around, steps);

        Corner At(int ring, int point) => new(rings[ring][point % around]) { TexCoord = places[ring, point] };

        for (var r = 0; r + 1 < rings.Count; r++)
            for (var p = 0; p < steps; p++)
                sketch.Quad(At(r, p), At(r, p + 1), At(r + 1, p + 1), At(r + 1, p));
        if (startCap) sketch.Add(Cap(rings[0]).Flip());
        if (endCap) sketch.Add(Cap(rings[^1]));
        return sketch.Smooth(EdgeAngle);
    }

    static Vector2[,] Shares(int rings, int around, int steps)
    {
        var places = new Vector2[rings, around + 1];
        for (var r = 0; r < rings; r++)
            for (var p = 0; p <= around; p++) places[r, p] = new((float)p / steps, (float)r / Math.Max(rings - 1, 1));
        return places;
    }

    static Vector2[,] Lengths(IReadOnlyList<Vector3[]> rings, float perMetre)
    {
        var around = rings[0].Length;
        var places = new Vector2[rings.Count, around + 1];
        for (var r = 0; r < rings.Count; r++)
            for (var p = 0; p <= around; p++)
                places[r, p] = new(
                    p == 0 ? 0 : places[r, p - 1].X + Vector3.Distance(rings[r][p - 1], rings[r][p % around]) * perMetre,
                    r == 0 ? 0 : places[r - 1, p].Y + Vector3.Distance(rings[r - 1][p % around],
                        rings[r][p % around]) * perMetre);
        return places;
    }

    /// <summary>A flat lid over a ring, seen from where the ring runs counter-clockwise.</summary>
    public static MeshSketch Cap(Vector3[] ring)
    {
        var sketch = new MeshSketch();
        var middle = new Corner(ring.Aggregate(Vector3.Add) / ring.Length) { TexCoord = new(0.5f, 0.5f) };
        if (ring.Length <= 4)
            for (var p = 1; p + 1 < ring.Length; p++) sketch.Triangle(new(ring[0]), new(ring[p]), new(ring[p + 1]));
        else
            for (var p = 0; p < ring.Length; p++) sketch.Triangle(middle, new(ring[p]), new(ring[(p + 1) % ring.Length]));
        return sketch.Smooth(EdgeAngle);
    }

    /// <summary>
    /// Points on an ellipse around a centre, counter-clockwise seen from above. The first one lies behind the centre, so a
    /// texture's seam does as well. A square-ness above 0 pushes the corners out.
    /// </summary>
    public static Vector3[] Ring(Vector3 center, float radiusX, float radiusZ, int points, float squareness = 0)
    {
        var ring = new Vector3[points];
        for (var p = 0; p < points; p++)
        {
            var (sin, cos) = MathF.SinCos(p * 2 * MathF.PI / points);
            var push = 1 + squareness * MathF.Abs(sin * cos) * 0.8f;
            ring[p] = center + new Vector3(-sin * radiusX, 0, -cos * radiusZ) * push;
        }
        return ring;
    }

    /// <summary>A profile of (radius, height) points turned about the y axis, from the lowest point up.</summary>
    public static MeshSketch Lathe(IReadOnlyList<Vector2> profile, int segments = 12, float texturePerMetre = 0) => Loft(
        [.. profile.Select(point => Ring(new(0, point.Y, 0), Math.Max(point.X, 1e-4f), Math.Max(point.X, 1e-4f), segments))],
        startCap: profile[0].X > 1e-3f, endCap: profile[^1].X > 1e-3f, texturePerMetre: texturePerMetre);

    public static MeshSketch Cylinder(float radius, float height, int segments = 12) =>
        Lathe([new(radius, 0), new(radius, height)], segments);

    public static MeshSketch Cone(float radius, float height, int segments = 12) =>
        Lathe([new(radius, 0), new(0, height)], segments);

    public static MeshSketch Tube(IReadOnlyList<Vector3> path, float radius, int segments = 8) =>
        Tube(path, _ => new(radius), segments);

    /// <summary>
    /// A round or flat band along a path. The radius is asked at shares 0 to 1 of the path's points: sideways as x, and
    /// towards <paramref name="up"/> as y.
    /// </summary>
    public static MeshSketch Tube(IReadOnlyList<Vector3> path, Func<float, Vector2> radius, int segments = 8, Vector3? up = null,
        float texturePerMetre = 0, bool hasEnds = true)
    {
        var rings = new Vector3[path.Count][];
        var above = up ?? (MathF.Abs(Vector3.Normalize(path[^1] - path[0]).Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ);
        for (var i = 0; i < path.Count; i++)
        {
            var along = Vector3.Normalize(path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]);
            var side = Vector3.Normalize(Vector3.Cross(along, above));
            above = Vector3.Cross(side, along);              // carried along, so the tube does not twist
            var size = radius((float)i / (path.Count - 1));
            rings[i] = new Vector3[segments];
            for (var p = 0; p < segments; p++)
            {
                var (sin, cos) = MathF.SinCos((p + 0.5f) * 2 * MathF.PI / segments);
                rings[i][p] = path[i] + side * (cos * size.X) - above * (sin * size.Y);
            }
        }
        return Loft(rings, hasEnds, hasEnds, texturePerMetre: texturePerMetre);
    }

    /// <summary>A box around the origin. A bevel cuts its edges off at 45 degrees.</summary>
    public static MeshSketch Box(float width, float height, float depth, float bevel = 0)
    {
        var half = new Vector3(width, height, depth) / 2;
        if (bevel <= 0)
        {
            return Loft([Rectangle(-half.Y, half.X, half.Z), Rectangle(half.Y, half.X, half.Z)]);
        }

        var cut = Math.Min(bevel, Math.Min(half.X, Math.Min(half.Y, half.Z)) * 0.99f);
        return Loft([
            Octagon(-half.Y, half.X - cut, half.Z - cut, 0), Octagon(-half.Y + cut, half.X, half.Z, cut),
            Octagon(half.Y - cut, half.X, half.Z, cut), Octagon(half.Y, half.X - cut, half.Z - cut, 0)]).Smooth(30);

        static Vector3[] Rectangle(float y, float x, float z) => [new(-x, y, z), new(x, y, z), new(x, y, -z), new(-x, y, -z)];

        static Vector3[] Octagon(float y, float x, float z, float cut) => [
            new(-x, y, z - cut), new(-x + cut, y, z), new(x - cut, y, z), new(x, y, z - cut),
            new(x, y, -z + cut), new(x - cut, y, -z), new(-x + cut, y, -z), new(-x, y, -z + cut)];
    }

    /// <summary>
    /// A sheet in the xz plane seen from above, its height given for each point. Texture places run from 0 to 1, or in
    /// metres if <paramref name="texturePerMetre"/> is not 0.
    /// </summary>
    public static MeshSketch Plate(float width, float depth, int columns = 1, int rows = 1, Func<float, float,
        float>? height = null,
        float texturePerMetre = 0)
    {
        var sketch = new MeshSketch();
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                sketch.Quad(At(column, row + 1), At(column + 1, row + 1), At(column + 1, row), At(column, row));
        return sketch.Smooth(EdgeAngle);

        Corner At(int column, int row)
        {
            var share = new Vector2((float)column / columns, (float)row / rows);
            var x = (share.X - 0.5f) * width;
            var z = (share.Y - 0.5f) * depth;
            return new(new(x, height?.Invoke(x, z) ?? 0, z))
            {
                TexCoord = texturePerMetre > 0 ? share * new Vector2(width, depth) * texturePerMetre : share,
            };
        }
    }

    public static MeshSketch Sphere(float radius, int segments = 12, int rings = 8) => Lathe(
        [.. Enumerable.Range(0, rings + 1).Select(ring =>
        {
            var (sin, cos) = MathF.SinCos(ring * MathF.PI / rings);
            return new Vector2(ring == 0 || ring == rings ? 0 : sin * radius, -cos * radius);
        })], segments).Smooth(90);

    /// <summary>A flat outline in the xy plane, counter-clockwise seen from +z, given a thickness along z.</summary>
    public static MeshSketch Slab(IReadOnlyList<Vector2> outline, float thickness) => Loft([
        [.. outline.Select(point => new Vector3(point, -thickness / 2))],
            [.. outline.Select(point => new Vector3(point, thickness / 2))]]);
}
