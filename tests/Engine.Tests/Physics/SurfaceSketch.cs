namespace Vantor.Engine.Tests;

/// <summary>Puts together small meshes that stand in the scene as colliders.</summary>
sealed class SurfaceSketch
{
    readonly List<Vector3> corners = [];
    readonly List<int> triangles = [];

    /// <summary>Corners run clockwise as seen from the front.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var first = corners.Count;
        corners.AddRange([a, b, c, d]);
        triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
    }

    public SceneObject Stand(string name, int layer)
    {
        var stood = new SceneObject(name) { Layer = layer };
        stood.Add<MeshCollider>().Mesh = new(new MeshShape
        {
            Corners = [.. corners.Select(static corner => new MeshCorner { Position = corner })], Triangles = [.. triangles],
        });
        return stood;
    }
}
