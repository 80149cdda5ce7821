using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Vantor.Engine;
using Floats = System.Runtime.Intrinsics.Vector256<float>;

namespace Vantor.ContentArt.Modelling;

/// <summary>Answers whether something of a sketch lies between two points, for baking shade and light.</summary>
public sealed class RayTree
{
    const int LeafSize = 4;

    /// <summary>The most branches that may wait while rays look into others.</summary>
    const int Deepest = 64;

    readonly record struct Face(Vector3 Corner, Vector3 EdgeB, Vector3 EdgeC);

    /// <summary>
    /// A node of the tree. Leaves have a count of faces; branches have 0 and the place of their second child, while the first one follows them.
    /// </summary>
    record struct Node(Bounds Bounds, int Start, int Count);

    readonly Face[] faces;
    readonly List<Node> nodes = [];

    public RayTree(MeshSketch sketch) : this([(sketch, Matrix4x4.Identity)]) { }

    /// <summary>A tree of several sketches, each at its place.</summary>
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
        Build(0, faces.Length, 0);
        var size = nodes[0].Bounds.Size;
        if (!float.IsFinite(size.X + size.Y + size.Z)) throw new ArgumentException("A sketch has corners at no real place");
    }

    void Build(int start, int count, int depth)
    {
        var bounds = Bounds.Empty;
        for (var i = start; i < start + count; i++) bounds = With(bounds, faces[i]);
        var place = nodes.Count;
        nodes.Add(new(bounds, start, count));
        if (count <= LeafSize) return;

        var half = depth < Deepest / 2 ? Part(start, count) : count / 2;
        Build(start, half, depth + 1);
        nodes[place] = new(bounds, nodes.Count, 0);
        Build(start + half, count - half, depth + 1);
    }

    /// <summary>
    /// Sorts faces into two groups and returns how many the first has. The cut is where surfaces times numbers are least, so that the fewest rays
    /// have to look into both.
    /// </summary>
    int Part(int start, int count)
    {
        const int Slices = 12;
        var middles = Bounds.Empty;
        for (var i = start; i < start + count; i++) middles = middles.With(Middle(faces[i]));
        var size = middles.Size;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        if (!(size[axis] > 0 && float.IsFinite(size[axis]))) return count / 2;

        Span<(Bounds Bounds, int Count)> slices = stackalloc (Bounds, int)[Slices];
        slices.Fill((Bounds.Empty, 0));
        for (var i = start; i < start + count; i++)
        {
            ref var slice = ref slices[SliceOf(faces[i])];
            slice = (With(slice.Bounds, faces[i]), slice.Count + 1);
        }
        Span<float> costs = stackalloc float[Slices];
        var (below, above) = ((Bounds: Bounds.Empty, Count: 0), (Bounds: Bounds.Empty, Count: 0));
        for (var i = 0; i < Slices - 1; i++)
        {
            below = (below.Bounds.With(slices[i].Bounds), below.Count + slices[i].Count);
            above = (above.Bounds.With(slices[^(i + 1)].Bounds), above.Count + slices[^(i + 1)].Count);
            costs[i] += Surface(below.Bounds) * below.Count;
            costs[Slices - 2 - i] += Surface(above.Bounds) * above.Count;
        }
        var last = 0;
        for (var i = 1; i < Slices - 1; i++)
            if (costs[i] < costs[last]) last = i;

        var next = start;
        for (var i = start; i < start + count; i++)
            if (SliceOf(faces[i]) <= last) (faces[i], faces[next]) = (faces[next++], faces[i]);
        return next - start;

        int SliceOf(in Face face) => Math.Min((int)((Middle(face)[axis] - middles.Min[axis]) / size[axis] * Slices), Slices - 1);
    }

    static float Surface(in Bounds bounds) => bounds.Size is var size ? size.X * size.Y + size.Y * size.Z + size.Z * size.X : 0;

    static Bounds With(in Bounds bounds, in Face face) =>
        bounds.With(face.Corner).With(face.Corner + face.EdgeB).With(face.Corner + face.EdgeC);

    static Vector3 Middle(in Face face) => face.Corner + (face.EdgeB + face.EdgeC) / 3;

    public bool IsBlocked(Vector3 origin, Vector3 direction, float length) => Blocked([origin], direction, length) != 0;

    /// <summary>
    /// Looks from up to eight neighbouring points in one direction, and returns a bit for each that is blocked. It costs little more than one point.
    /// </summary>
    public uint Blocked(ReadOnlySpan<Vector3> origins, Vector3 direction, float length)
    {
        Span<float> places = stackalloc float[3 * Floats.Count];
        for (var i = 0; i < Floats.Count; i++)
            for (var axis = 0; axis < 3; axis++) places[axis * Floats.Count + i] = origins[Math.Min(i, origins.Length - 1)][axis];
        return Blocked(new Beam(Vector256.Create(places), Vector256.Create(places[Floats.Count..]), Vector256.Create(places[(2 * Floats.Count)..]),
            direction, Vector3.One / direction), length) & (1u << origins.Length) - 1;
    }

    /// <summary>How much of the half-sphere over a surface is free, from 0 to 1; what stands overhead counts most.</summary>
    public float OpenShare(Vector3 point, Vector3 normal, float reach, int rays)
    {
        if (nodes.Count == 0) return 1;
        var side = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var front = Vector3.Cross(side, normal);
        var blocked = 0;
        foreach (var fan in fans.GetOrAdd(rays, FansOf))
        {
            var x = fan.Side * side.X + fan.Front * front.X + fan.Up * normal.X;
            var y = fan.Side * side.Y + fan.Front * front.Y + fan.Up * normal.Y;
            var z = fan.Side * side.Z + fan.Front * front.Z + fan.Up * normal.Z;
            blocked += BitOperations.PopCount(Blocked(new Spray(point, x, y, z), reach) & fan.Wanted);
        }
        return 1 - (float)blocked / rays;
    }

    /// <summary>Eight directions around a normal; those that are not wanted only fill up the last fan.</summary>
    readonly record struct Fan(Floats Side, Floats Front, Floats Up, uint Wanted);

    static readonly ConcurrentDictionary<int, Fan[]> fans = [];

    /// <summary>The fans for a number of rays. Neighbours share a fan, as they meet the same faces.</summary>
    static Fan[] FansOf(int rays) =>
        [.. Enumerable.Range(0, rays).Select(ray =>
        {
            var lean = (ray + 0.5f) / rays;
            var (sin, cos) = MathF.SinCos(ray * MeshSketch.GoldenAngle);
            return new Vector3(cos * MathF.Sqrt(lean), sin * MathF.Sqrt(lean), MathF.Sqrt(1 - lean));
        }).OrderBy(static way => MathF.Atan2(way.Y, way.X)).Chunk(Floats.Count).Select(static ways => new Fan(
            Along(ways, static way => way.X), Along(ways, static way => way.Y), Along(ways, static way => way.Z), (1u << ways.Length) - 1))];

    static Floats Along(Vector3[] ways, Func<Vector3, float> axis) =>
        Vector256.Create([.. Enumerable.Range(0, Floats.Count).Select(i => axis(ways[Math.Min(i, ways.Length - 1)]))]);

    /// <summary>Eight rays that are sent at once, as neighbours meet the same faces.</summary>
    interface IRays
    {
        /// <summary>Shortens the rays to what lies within a box.</summary>
        void Clip(in Bounds box, ref Floats near, ref Floats far);

        Floats Hit(in Face face, Floats longest);
    }

    uint Blocked<T>(in T rays, float length) where T : struct, IRays
    {
        if (nodes.Count == 0) return 0;
        var tree = CollectionsMarshal.AsSpan(nodes);
        var (longest, blocked) = (Vector256.Create(length), Floats.Zero);
        Span<int> waiting = stackalloc int[Deepest];
        var count = 1;
        while (count > 0)
        {
            var place = waiting[--count];
            ref readonly var node = ref tree[place];
            var (near, far) = (Floats.Zero, longest);
            rays.Clip(node.Bounds, ref near, ref far);
            if (Vector256.AndNot(Vector256.LessThanOrEqual(near, far), blocked) == Floats.Zero) continue;

            if (node.Count == 0)
            {
                waiting[count++] = node.Start;
                waiting[count++] = place + 1;
                continue;
            }
            for (var i = node.Start; i < node.Start + node.Count; i++) blocked |= rays.Hit(faces[i], longest);
            if (blocked.ExtractMostSignificantBits() == 0xFF) break;
        }
        return blocked.ExtractMostSignificantBits();
    }

    /// <summary>
    /// Shortens rays to the part between two planes. A ray within a plane gives no number, which the minimum and maximum used here pass over.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static void Clip(Floats a, Floats b, ref Floats near, ref Floats far)
    {
        near = Vector256.MaxNative(Vector256.MinNative(a, b), near);
        far = Vector256.MinNative(Vector256.MaxNative(a, b), far);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Floats IsHit(Floats b, Floats c, Floats distance, Floats longest) =>
        Vector256.GreaterThanOrEqual(b, Floats.Zero) & Vector256.GreaterThanOrEqual(c, Floats.Zero) & Vector256.LessThanOrEqual(b + c, Floats.One)
            & Vector256.GreaterThan(distance, Vector256.Create(1e-5f)) & Vector256.LessThan(distance, longest);

    /// <summary>Rays from one point in eight directions.</summary>
    readonly struct Spray(Vector3 origin, Floats x, Floats y, Floats z) : IRays
    {
        readonly Floats overX = Floats.One / x, overY = Floats.One / y, overZ = Floats.One / z;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Clip(in Bounds box, ref Floats near, ref Floats far)
        {
            var (min, max) = (box.Min - origin, box.Max - origin);
            RayTree.Clip(overX * min.X, overX * max.X, ref near, ref far);
            RayTree.Clip(overY * min.Y, overY * max.Y, ref near, ref far);
            RayTree.Clip(overZ * min.Z, overZ * max.Z, ref near, ref far);
        }

        /// <summary>Distances at which the rays meet a face. The products are arranged so that most of them are the same for all rays.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Floats Hit(in Face face, Floats longest)
        {
            var offset = origin - face.Corner;
            var (normal, alongC, alongB) = (Vector3.Cross(face.EdgeC, face.EdgeB), Vector3.Cross(face.EdgeC, offset),
                Vector3.Cross(offset, face.EdgeB));
            var over = Floats.One / (x * normal.X + y * normal.Y + z * normal.Z);
            return IsHit((x * alongC.X + y * alongC.Y + z * alongC.Z) * over, (x * alongB.X + y * alongB.Y + z * alongB.Z) * over,
                over * Vector3.Dot(face.EdgeC, alongB), longest);
        }
    }

    /// <summary>Rays from eight points in one direction.</summary>
    readonly struct Beam(Floats x, Floats y, Floats z, Vector3 direction, Vector3 over) : IRays
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Clip(in Bounds box, ref Floats near, ref Floats far)
        {
            RayTree.Clip((Vector256.Create(box.Min.X) - x) * over.X, (Vector256.Create(box.Max.X) - x) * over.X, ref near, ref far);
            RayTree.Clip((Vector256.Create(box.Min.Y) - y) * over.Y, (Vector256.Create(box.Max.Y) - y) * over.Y, ref near, ref far);
            RayTree.Clip((Vector256.Create(box.Min.Z) - z) * over.Z, (Vector256.Create(box.Max.Z) - z) * over.Z, ref near, ref far);
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Floats Hit(in Face face, Floats longest)
        {
            var alongC = Vector3.Cross(direction, face.EdgeC);
            var determinant = Vector3.Dot(face.EdgeB, alongC);
            if (MathF.Abs(determinant) < 1e-12f) return Floats.Zero;
            var (alongB, normal) = (Vector3.Cross(face.EdgeB, direction) / determinant, Vector3.Cross(face.EdgeB, face.EdgeC) / determinant);
            alongC /= determinant;
            var (fromX, fromY, fromZ) = (x - Vector256.Create(face.Corner.X), y - Vector256.Create(face.Corner.Y),
                z - Vector256.Create(face.Corner.Z));
            return IsHit(fromX * alongC.X + fromY * alongC.Y + fromZ * alongC.Z, fromX * alongB.X + fromY * alongB.Y + fromZ * alongB.Z,
                fromX * normal.X + fromY * normal.Y + fromZ * normal.Z, longest);
        }
    }
}
