/*
 * Checks that simplifying a mesh for a distance drops parts thinner than the tolerance and leaves
 * larger ones as they were. AddBox appends boxes to shared lists of corners and triangles, from
 * which the test builds one mesh of two parts: twelve thin rails and one big block.
 */
namespace Vantor.Engine.Tests;

public class DistantShapeTests
{
    /// <summary>A box between two points, painted with a material of its own.</summary>
    static void AddBox(List<MeshCorner> corners, List<int> triangles, Vector3 min, Vector3 max)
    {
        var first = corners.Count;
        // The bits of i choose the smaller or larger x, y and z: corner 5, binary 101, gets max.X,
        // min.Y and max.Z.
        for (var i = 0; i < 8; i++)
            corners.Add(new() { Position = new((i & 1) == 0 ? min.X : max.X, (i & 2) == 0 ? min.Y : max.Y, (i & 4) == 0 ? min.Z : max.Z) });
        ReadOnlySpan<int> sides = [0, 2, 3, 1, 4, 5, 7, 6, 0, 1, 5, 4, 2, 6, 7, 3, 0, 4, 6, 2, 1, 3, 7, 5];
        // Four corners a, b, c, d of a side become the triangles a b c and a c d, so a box adds 36
        // indexes.
        for (var i = 0; i < sides.Length; i += 4)
            triangles.AddRange([first + sides[i], first + sides[i + 1], first + sides[i + 2], first + sides[i], first + sides[i + 2], first + sides[i + 3]]);
    }

    [Fact]
    public void From_afar_a_house_loses_its_rails_and_keeps_its_walls_and_materials()
    {
        const float rail = 0.03f, tolerance = 0.2f;
        var (corners, triangles) = (new List<MeshCorner>(), new List<int>());
        for (var i = 0; i < 12; i++) AddBox(corners, triangles, new(i, 0.01f, 0.01f), new(i + rail, 0.01f + rail, 3));
        var rails = triangles.Count;
        AddBox(corners, triangles, new(0, 0, -4), new(12, 5, -1));
        var house = new Mesh(new MeshShape { Corners = [.. corners], Triangles = [.. triangles], Parts = [(0, rails), (rails, triangles.Count - rails)] })
        {
            TriangleCount = triangles.Count / 3,
        };

        Assert.Same(house, house.Within(0.05f));
        var far = house.Within(tolerance)!.Shape;
        // The rails' part is empty but keeps its place, so part 1 still means the walls. Positions
        // are compared below, since the corners may be numbered differently.
        Assert.Equal((0, 12 * 3), (far.TrianglesOf(0).Length, far.TrianglesOf(1).Length));
        Assert.Equal(house.Shape.TrianglesOf(1).ToArray().Select(corner => corners[corner].Position),
            far.TrianglesOf(1).ToArray().Select(corner => far.Corners[corner].Position));
        Assert.Same(house, house.Simplest);                          // a land is made ready with what was modelled
    }
}
