/*
 * Simplifies four shapes with MeshSketch.Coarse and checks that each loses at least half of its
 * triangles without losing its form or colours. For this, Places covers the simpler surface with
 * points, and each corner of the full shape must find one nearby with a similar brightness.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Tests.Modelling;

public class CoarseningTests
{
    const float Tolerance = 0.02f;

    /// <summary>What goes missing most easily: roundness, the edge of cloth with two sides, a thin tip, a border of two colours.</summary>
    static readonly Dictionary<string, MeshSketch> shapes = new()
    {
        ["ball"] = MeshSketch.Sphere(0.3f, 24, 16),
        ["cloth"] = MeshSketch.Loft(Rows(12, 12), startCap: false, endCap: false, isClosed: false).Line(),
        ["blade"] = MeshSketch.Tube([.. Enumerable.Range(0, 20).Select(i => new Vector3(0, i * 0.05f, 0))],
            share => new(0.01f * (1 - share) + 0.001f)),
        ["flag"] = MeshSketch.Loft(Rows(16, 16), startCap: false, endCap: false, isClosed: false)
            .Paint(static corner => corner.Position.X < 0.4f ? Color.White : Color.Black),
    };

    /// <summary>
    /// Hands only names to the theory; the test looks up the shape itself.
    /// </summary>
    public static TheoryData<string> Shapes => [.. shapes.Keys];

    [Theory]
    [MemberData(nameof(Shapes))]
    public void A_simpler_shape_still_passes_through_every_place_with_its_color(string name)
    {
        var shape = shapes[name];
        var coarse = shape.Coarse(Tolerance);
        // A surface needs something left, so no triangles at all is a failure too.
        Assert.InRange(coarse.TriangleCount, 2, shape.TriangleCount / 2);

        // Kept as a list, because it is searched anew for each corner.
        var places = Places(coarse).ToList();
        // A place counts within 0.04 if its red differs by less than 0.5. The flag is white or
        // black, with a red of 1 or 0, so a border that has moved too far leaves corners without a
        // match.
        foreach (var corner in shape.Corners)
            Assert.Contains(places, place => Vector3.Distance(place.Position, corner.Position) < Tolerance * 2
                && MathF.Abs(place.Brightness - corner.Color.R) < 0.5f);
    }

    /// <summary>
    /// Neighbours are 1 / 20 = 0.05 apart, so 12 points make a cloth 0.55 wide.
    /// </summary>
    static Vector3[][] Rows(int rows, int points) =>
        [.. Enumerable.Range(0, rows).Select(row => Enumerable.Range(0, points).Select(point => new Vector3(point, row, 0) / 20).ToArray())];

    /// <summary>Points all over a surface, closer to each other than the tolerance.</summary>
    static IEnumerable<(Vector3 Position, float Brightness)> Places(MeshSketch sketch)
    {
        // Gives 49 * 50 / 2 = 1225 points for each triangle, corners and edges included.
        const int steps = 48;
        for (var face = 0; face < sketch.TriangleCount; face++)
            for (var i = 0; i <= steps; i++)
                for (var j = 0; i + j <= steps; j++)
                {
                    var (a, b, c) = (sketch.Corners[face * 3], sketch.Corners[face * 3 + 1], sketch.Corners[face * 3 + 2]);
                    // Shares of the way from a to b and from a to c. As i + j stops at steps, u +
                    // v is at most 1 and the point stays within the triangle.
                    var (u, v) = ((float)i / steps, (float)j / steps);
                    yield return (a.Position + (b.Position - a.Position) * u + (c.Position - a.Position) * v,
                        a.Color.R + (b.Color.R - a.Color.R) * u + (c.Color.R - a.Color.R) * v);
                }
    }
}
