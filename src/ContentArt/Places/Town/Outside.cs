using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Leaves out the triangles of a thing that nobody can ever see while it stands on the ground: undersides of boxes, backs of shelves, fruit below
/// other fruit. Towns are built of such things.
/// </summary>
static class Outside
{
    /// <summary>
    /// The number of rays out of each place, the metres that these reach, and metres above the ground below which nobody has his eyes.
    /// </summary>
    const int Looks = 64;
    const float Far = 40, Low = 0.2f, Off = 0.004f;

    /// <summary>The places of a triangle from which rays go out, as shares of its corners.</summary>
    static readonly Vector3[] places = [new(0.34f, 0.33f, 0.33f), new(0.8f, 0.1f, 0.1f), new(0.1f, 0.8f, 0.1f), new(0.1f, 0.1f, 0.8f),
        new(0.48f, 0.48f, 0.04f), new(0.04f, 0.48f, 0.48f), new(0.48f, 0.04f, 0.48f)];

    public static MeshSketch WithoutHidden(this MeshSketch sketch)
    {
        var (tree, count) = (new RayTree(sketch), sketch.Corners.Length / 3);
        var isSeen = new bool[count];
        Parallel.For(0, count, face => isSeen[face] = IsSeen(sketch, face, tree));

        var seen = new MeshSketch();
        var corners = sketch.Corners;
        for (var face = 0; face < count; face++)
            if (isSeen[face]) seen.Triangle(corners[3 * face], corners[3 * face + 1], corners[3 * face + 2], sketch.Surfaces[face]);
        return seen;
    }

    static bool IsSeen(MeshSketch sketch, int face, RayTree others)
    {
        var corners = sketch.Corners.Slice(3 * face, 3);
        var (a, b, c) = (corners[0].Position, corners[1].Position, corners[2].Position);
        var normal = Vector3.Cross(b - a, c - a);
        if (normal.Length() < 1e-9f) return false;
        normal = Vector3.Normalize(normal);
        foreach (var (place, share) in places.Index())
        {
            var at = a * share.X + b * share.Y + c * share.Z + normal * Off;
            for (var look = 0; look < Looks; look++)
            {
                // Rays go out evenly over the sphere, and from each place in other directions.
                var up = 1 - 2 * (look + (place + 0.5f) / places.Length) / Looks;
                var (sin, cos) = MathF.SinCos(look * MeshSketch.GoldenAngle + place);
                var way = new Vector3(sin * MathF.Sqrt(1 - up * up), up, cos * MathF.Sqrt(1 - up * up));
                if (Vector3.Dot(way, normal) < 0) way = -way;
                if ((way.Y >= 0 || at.Y > Low) && !others.IsBlocked(at, way, Far)) return true;
            }
        }
        return false;
    }
}
