namespace Vantor.ContentArt.Modelling;

/// <summary>One object of a model: its place in its parent, its mesh and its children.</summary>
public sealed class ModelNode(string name)
{
    public string Name => name;
    public Vector3 Position;
    public Quaternion Rotation = Quaternion.Identity;
    public Vector3 Scale = Vector3.One;
    public List<ModelNode> Children = [];

    public MeshSketch? Mesh;

    /// <summary>
    /// The nodes that move the mesh; its corners' bones are places in this list. The mesh stands in the root's space then,
    /// as it looks while the bones stand as they were built.
    /// </summary>
    public IReadOnlyList<ModelNode> Bones = [];

    /// <summary>Components and their fields, written like the attributes of a layout element.</summary>
    public Dictionary<string, string> Attributes = [];

    public ModelNode Add(params IEnumerable<ModelNode> children)
    {
        Children.AddRange(children);
        return this;
    }

    public ModelNode Add(string name, MeshSketch mesh, IReadOnlyList<ModelNode>? bones = null) =>
        Add(new ModelNode(name) { Mesh = mesh, Bones = bones ?? [] });

    public Matrix4x4 LocalMatrix =>
        Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Position);
}
