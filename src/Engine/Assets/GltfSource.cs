using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Vantor.Engine;

/// <summary>
/// A file in glTF's binary form. It stands in a right-handed space; everything that comes out of it is mirrored at x
/// into the game's own.
/// </summary>
static class GltfSource
{
    /// <summary>What stands for pictures in files of their own: models only name them.</summary>
    static readonly byte[] noPicture = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAQAAAC1HAwCAAAAC0lEQVR42mNkYAAAAAYAAjCB0C8AAAAASUVORK5CYII=");

    public static ModelRoot Open(AssetFile file)
    {
        var context = ReadContext.Create(static _ => noPicture);
        context.Validation = ValidationMode.Skip;                    // the content build looked at it already
        var model = context.ReadSchema2(new MemoryStream(file.Content));
        CheckNodes(model);
        return model;
    }

    /// <exception cref="InvalidDataException">Nodes lie within one another in a circle, or too deep to be walked through.</exception>
    static void CheckNodes(ModelRoot model)
    {
        const int deepest = 200;
        var parents = new Node?[model.LogicalNodes.Count];
        foreach (var node in model.LogicalNodes)
            foreach (var child in node.VisualChildren) parents[child.LogicalIndex] = node;
        foreach (var node in model.LogicalNodes)
        {
            var depth = 0;
            for (var above = node; above is not null; above = parents[above.LogicalIndex])
                if (++depth > deepest) throw new InvalidDataException($"The node {node.Name} lies within itself or too deep");
        }
    }

    /// <summary>The one node that stands for the whole model, if there is only one at the top.</summary>
    public static Node? SingleRoot(ModelRoot model)
    {
        using var roots = (model.DefaultScene ?? model.LogicalScenes[0]).VisualChildren.GetEnumerator();
        return roots.MoveNext() && roots.Current is var first && !roots.MoveNext() ? first : null;
    }

    public static Vector3 Mirror(Vector3 point) => new(-point.X, point.Y, point.Z);

    public static Quaternion Mirror(Quaternion turn) => new(turn.X, -turn.Y, -turn.Z, turn.W);

    public static Matrix4x4 Mirror(Matrix4x4 matrix)
    {
        var mirror = Matrix4x4.CreateScale(-1, 1, 1);
        return mirror * matrix * mirror;
    }
}
