using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>Answers whether something of a sketch lies between two points, for baking shade and light.</summary>
public sealed class RayTree
{
    const int LeafSize = 4;

    readonly record struct Face(Vector3 Corner, Vector3 EdgeB, Vector3 EdgeC);

    /// <summary>A leaf counts its faces; a branch has 0 and its second child's place, the first one follows it.</summary>
    record struct Node(Bounds Bounds, int Start, int Count);

    readonly Face[] faces;
    readonly List<Node> nodes = [];

    public RayTree(MeshSketch sketch) : this([(sketch, Matrix4x4.Identity)]) { }

    /// <summary>Several sketches, each where it stands.</summary>
    public RayTree(IReadOnlyCollection<(MeshSketch Sketch, Matrix4x4 Place)> sketches)
    {
        faces = new Face[sketches.Sum(static part => part.Sketch.TriangleCount)];
        var next = 0;
        foreach (var (sketch, place) in sketches)
            for (var i = 0; i < sketch.Corners.Length; i += 3)
            {
                var corner = Vector3.Transform(sketch.Corners[i].Position, place);
                faces[next++] = new(corner, Vector3.Transform(sketch.Corners[i + 1].Position, place) - corner,
                    Vector3.Transform(sketch.Corners[i + 2].Position, place) - corner);
            }
        if (faces.Length == 0) return;
        Build(0, faces.Length);
        var size = nodes[0].Bounds.Size;
        if (!float.IsFinite(size.X + size.Y + size.Z)) throw new ArgumentException("A sketch has corners at no real place");
    }

    void Build(int start, int count)
    {
        var bounds = Bounds.Empty;
        for (var i = start; i < start + count; i++)
            bounds = bounds.With(faces[i].Corner).With(faces[i].Corner + faces[i].EdgeB).With(faces[i].Corner + faces[i].EdgeC);
        var place = nodes.Count;
        nodes.Add(new(bounds, start, count));
        if (count <= LeafSize) return;

        var size = bounds.Size;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        faces.AsSpan(start, count).Sort((a, b) => Middle(a, axis).CompareTo(Middle(b, axis)));
        Build(start, count / 2);
        nodes[place] = new(bounds, nodes.Count, 0);
        Build(start + count / 2, count - count / 2);
    }

    static float Middle(in Face face, int axis) => face.Corner[axis] * 3 + face.EdgeB[axis] + face.EdgeC[axis];

    public bool IsBlocked(Vector3 origin, Vector3 direction, float length)
    {
        if (nodes.Count == 0) return false;
        var inverse = Vector3.One / direction;
        Span<int> waiting = stackalloc int[64];
        var count = 1;
        while (count > 0)
        {
            var place = waiting[--count];
            var node = nodes[place];
            var a = (node.Bounds.Min - origin) * inverse;
            var b = (node.Bounds.Max - origin) * inverse;
            var near = Vector3.Min(a, b);
            var far = Vector3.Max(a, b);
            if (Math.Max(Math.Max(near.X, near.Y), Math.Max(near.Z, 0)) > Math.Min(Math.Min(far.X, far.Y),
                Math.Min(far.Z, length))) continue;

            if (node.Count == 0)
            {
                waiting[count++] = node.Start;
                waiting[count++] = place + 1;
                continue;
            }
            for (var i = node.Start; i < node.Start + node.Count; i++)
                if (Hits(faces[i], origin, direction, length)) return true;
        }
        return false;
    }

    static bool Hits(in Face face, Vector3 origin, Vector3 direction, float length)
    {
        var across = Vector3.Cross(direction, face.EdgeC);
        var determinant = Vector3.Dot(face.EdgeB, across);
        if (MathF.Abs(determinant) < 1e-12f) return false;
        var offset = origin - face.Corner;
        var b = Vector3.Dot(offset, across) / determinant;
        if (b is < 0 or > 1) return false;
        var over = Vector3.Cross(offset, face.EdgeB);
        var c = Vector3.Dot(direction, over) / determinant;
        if (c < 0 || b + c > 1) return false;
        var distance = Vector3.Dot(face.EdgeC, over) / determinant;
        return distance > 1e-5f && distance < length;
    }

    /// <summary>How much of the half-sphere over a surface is free, from 0 to 1; what stands overhead counts most.</summary>
    public float OpenShare(Vector3 point, Vector3 normal, float reach, int rays)
    {
        var side = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var front = Vector3.Cross(side, normal);
        var open = 0;
        for (var ray = 0; ray < rays; ray++)
        {
            var lean = (ray + 0.5f) / rays;
            var (sin, cos) = MathF.SinCos(ray * MeshSketch.GoldenAngle);
            var direction = (side * cos + front * sin) * MathF.Sqrt(lean) + normal * MathF.Sqrt(1 - lean);
            if (!IsBlocked(point, direction, reach)) open++;
        }
        return (float)open / rays;
    }
}
