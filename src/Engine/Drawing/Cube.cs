/*
 * Builds a plain cube object with a renderer and a box collider; its mesh is made at the first
 * call and then shared by all cubes, so a change to the mesh shows in each of them.
 */
namespace Vantor.Engine;

/// <summary>A plain cube, 1 m wide, that can be seen and hit: developer scenes need one to steer or to measure by.</summary>
public static class Cube
{
    static Mesh? mesh;

    public static SceneObject New(string name = "Cube")
    {
        var cube = new SceneObject(name);
        cube.Add<MeshRenderer>().Mesh = mesh ??= NewMesh();
        cube.Add<BoxCollider>();
        return cube;
    }

    static Mesh NewMesh()
    {
        // Sides that meet share places but not normals, so each has four corners of its own.
        var (corners, triangles) = (new MeshCorner[24], new int[36]);
        for (var side = 0; side < 6; side++)
        {
            var turn = side < 4 ? Geometry.Rotation(0, side * 90, 0) : Geometry.Rotation(side == 4 ? 90 : -90, 0, 0);
            for (var corner = 0; corner < 4; corner++)
            {
                var (x, y) = (corner is 1 or 2 ? 0.5f : -0.5f, corner is 2 or 3 ? 0.5f : -0.5f);
                corners[side * 4 + corner] = new() { Position = turn.Rotate(new(x, y, 0.5f)),
                    Normal = MeshCorner.PackNormal(turn.Rotate(Vector3.UnitZ)) };
            }
            ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
            // Side 2 owns corners 8 to 11, so its triangles are 8, 9, 10 and 8, 10, 11.
            for (var i = 0; i < order.Length; i++) triangles[side * 6 + i] = side * 4 + order[i];
        }
        return new(new MeshShape { Corners = corners, Triangles = triangles }) { Name = "Cube" };
    }
}
