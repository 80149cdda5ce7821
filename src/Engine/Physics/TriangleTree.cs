/*
 * Moves a mesh's triangles into world space once, in the constructor, so that a question needs no
 * matrix but another place needs a new tree. The triangles are packed in the order that the
 * BoundsTree gives, and a leaf's number is an index into them. Each question sends its own visitor
 * through the tree and then reads the answer from it.
 */
namespace Vantor.Engine;

/// <summary>The triangles of a mesh that stands in the world, found by where they are.</summary>
sealed class TriangleTree
{
    readonly BoundsTree tree;
    readonly FourTriangles[] triangles;

    public TriangleTree(Mesh mesh, in Matrix4x4 place)
    {
        var shape = mesh.Shape;
        var corners = new Vector3[shape.Corners.Length];
        for (var i = 0; i < corners.Length; i++) corners[i] = Vector3.Transform(shape.Corners[i].Position, place);
        var numbers = shape.Triangles;
        var isMirrored = place.GetDeterminant() < 0;

        var boxes = new Bounds[numbers.Length / 3];
        for (var i = 0; i < boxes.Length; i++)
            boxes[i] = Bounds.Empty.With(corners[numbers[i * 3]]).With(corners[numbers[i * 3 + 1]]).With(corners[numbers[i * 3 + 2]]);

        tree = new(boxes, FourTriangles.Count, out var order);
        triangles = new FourTriangles[tree.Count];
        // With 6 entries in two groups, places 6 and 7 repeat entry 5. Left at zero, they would
        // count as a triangle at the world's origin and spoil DistanceTo.
        for (var i = 0; i < triangles.Length * FourTriangles.Count; i++)
        {
            var triangle = order[Math.Min(i, order.Length - 1)] * 3;              // the last one fills its group
            // Mirroring reverses the winding; swapping two corners keeps the front in front.
            var (b, c) = isMirrored ? (triangle + 2, triangle + 1) : (triangle + 1, triangle + 2);
            triangles[i / FourTriangles.Count].Set(i % FourTriangles.Count, corners[numbers[triangle]], corners[numbers[b]], corners[numbers[c]]);
        }
    }

    public float Meet(in Course course, float limit)
    {
        var search = new NearestSearch(triangles, course) { Nearest = float.PositiveInfinity };
        tree.Visit(course, limit, ref search);
        return search.Nearest;
    }

    public bool Stops(in Course course)
    {
        var search = new StopSearch(triangles, course);
        tree.Visit(course, course.Length, ref search);
        return search.IsStopped;
    }

    public float DistanceTo(Vector3 point, float limit)
    {
        var search = new DistanceSearch(triangles, point) { Least = limit };
        // A way of length 0 with the limit as its radius is a ball around the point; the direction
        // only has to have length 1.
        tree.Visit(new(point, Vector3.UnitY, 0, limit), 0, ref search);
        return search.Least;
    }

    ref struct NearestSearch(FourTriangles[] triangles, in Course course) : ITreeVisitor
    {
        readonly ref readonly Course course = ref course;
        public float Nearest;

        public float Visit(int leaf, float limit)
        {
            Nearest = Math.Min(Nearest, triangles[leaf].Meet(course, limit));
            return Math.Min(Nearest, limit);
        }
    }

    ref struct StopSearch(FourTriangles[] triangles, in Course course) : ITreeVisitor
    {
        readonly ref readonly Course course = ref course;
        public bool IsStopped;

        /// <summary>
        /// Each visit overwrites the answer, so a hit has to be the last one: -1 leaves no distance
        /// within the limit.
        /// </summary>
        public float Visit(int leaf, float limit) => (IsStopped = triangles[leaf].Stop(course)) ? -1 : limit;
    }

    ref struct DistanceSearch(FourTriangles[] triangles, Vector3 point) : ITreeVisitor
    {
        public float Least;

        public float Visit(int leaf, float limit)
        {
            Least = Math.Min(Least, triangles[leaf].DistanceTo(point));
            return limit;
        }
    }
}
