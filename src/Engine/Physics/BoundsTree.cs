using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Vantor.Engine;

/// <summary>Is shown the leaves that a course meets, the nearest branches first.</summary>
interface ITreeVisitor
{
    /// <returns>How far along the course it is still worth looking.</returns>
    float Visit(int leaf, float limit);
}

/// <summary>
/// Boxes in a tree whose nodes have four branches each, tested together. Leaves can move; the boxes above them follow.
/// </summary>
sealed partial class BoundsTree
{
    /// <summary>Metres by which boxes reach farther, so that rounding never hides a flat one.</summary>
    const float Margin = 0.002f;

    const int MostWaiting = 64;                      // a balanced tree of 2 billion leaves needs 3 for each of 16 levels

    /// <summary>Lowest x, y, z of four boxes, then their highest.</summary>
    [InlineArray(6)]
    struct FourBounds
    {
        Vector128<float> first;

        /// <summary>Tells with a bit for each box whether the course meets it, and where it enters.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public uint Meet(in Course course, float limit, out Vector128<float> enter)
        {
            ref var sides = ref first;
            var (farX, farY, farZ) = (3 - course.NearX, 5 - course.NearY, 7 - course.NearZ);
            enter = Vector128.MaxNative(
                Vector128.MaxNative((Unsafe.Add(ref sides, course.NearX) - course.Near.X) * course.Inverse.X,
                    (Unsafe.Add(ref sides, course.NearY) - course.Near.Y) * course.Inverse.Y),
                Vector128.MaxNative((Unsafe.Add(ref sides, course.NearZ) - course.Near.Z) * course.Inverse.Z, Vector128<float>.Zero));
            var leave = Vector128.MinNative(
                Vector128.MinNative((Unsafe.Add(ref sides, farX) - course.Far.X) * course.Inverse.X,
                    (Unsafe.Add(ref sides, farY) - course.Far.Y) * course.Inverse.Y),
                Vector128.MinNative((Unsafe.Add(ref sides, farZ) - course.Far.Z) * course.Inverse.Z, Vector128.Create(limit)));
            return Vector128.LessThanOrEqual(enter, leave).ExtractMostSignificantBits();
        }
    }

    /// <summary>Four nodes, or leaves as the complement of their number.</summary>
    [InlineArray(4)]
    struct FourBranches
    {
        int first;
    }

    struct Node
    {
        public FourBounds Bounds;
        public FourBranches Branches;
        public int Parent, PlaceInParent;
    }

    Node[] nodes;
    int count;
    readonly (int Node, int Place)[] leaves;

    /// <summary>How many leaves there are, taken or not.</summary>
    public int Count => leaves.Length;

    /// <summary>Shows all leaves near a course to a visitor. A leaf may be shown although the course passes it by.</summary>
    [SkipLocalsInit]
    public void Visit<T>(in Course course, float limit, ref T visitor) where T : struct, ITreeVisitor, allows ref struct
    {
        if (count == 0) return;
        Span<(int Branch, float Distance)> waiting = stackalloc (int, float)[MostWaiting];
        var (branch, height) = (0, 0);
        while (true)
        {
            var bottom = height;
            if (branch < 0) limit = visitor.Visit(~branch, limit);
            else
            {
                ref var node = ref nodes[branch];
                for (var met = node.Bounds.Meet(course, limit, out var enter); met != 0; met &= met - 1)
                {
                    var place = BitOperations.TrailingZeroCount(met);
                    var next = (Branch: node.Branches[place], Distance: enter[place]);
                    var at = height++;
                    for (; at > bottom && waiting[at - 1].Distance < next.Distance; at--) waiting[at] = waiting[at - 1];
                    waiting[at] = next;                                  // the nearest lies on top
                }
            }

            do
            {
                if (height == 0) return;
                height--;
            }
            while (waiting[height].Distance > limit);
            branch = waiting[height].Branch;
        }
    }

    /// <summary>Gives a leaf another box; an empty one takes it out.</summary>
    public void Move(int leaf, Bounds bounds)
    {
        var (node, place) = leaves[leaf];
        bounds = WithMargin(bounds);
        while (Put(ref nodes[node], place, bounds) && node != 0)
        {
            bounds = Around(nodes[node]);
            (node, place) = (nodes[node].Parent, nodes[node].PlaceInParent);
        }
    }

    static Bounds WithMargin(Bounds bounds) =>
        bounds.IsEmpty ? bounds : new(bounds.Min - new Vector3(Margin), bounds.Max + new Vector3(Margin));

    /// <returns>Whether that changed anything.</returns>
    static bool Put(ref Node node, int place, Bounds bounds)
    {
        var isChanged = false;
        for (var axis = 0; axis < 3; axis++)
        {
            isChanged |= node.Bounds[axis][place] != bounds.Min[axis] || node.Bounds[axis + 3][place] != bounds.Max[axis];
            node.Bounds[axis] = node.Bounds[axis].WithElement(place, bounds.Min[axis]);
            node.Bounds[axis + 3] = node.Bounds[axis + 3].WithElement(place, bounds.Max[axis]);
        }
        return isChanged;
    }

    static Bounds Around(in Node node)
    {
        var bounds = Bounds.Empty;
        for (var place = 0; place < 4; place++)
            bounds = bounds.With(new Bounds(
                new(node.Bounds[0][place], node.Bounds[1][place], node.Bounds[2][place]),
                new(node.Bounds[3][place], node.Bounds[4][place], node.Bounds[5][place])));
        return bounds;
    }
}
