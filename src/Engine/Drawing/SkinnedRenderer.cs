namespace Vantor.Engine;

/// <summary>
/// Draws a mesh that follows bones. Only the bones' places count, never the renderer's own: a part hung anywhere still
/// fits the skeleton it is bound to.
/// </summary>
public sealed class SkinnedRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>The objects that stand for the mesh's bones, in its order. Entries may be missing.</summary>
    public List<SceneObject?> Bones = [];

    public SceneObject? RootBone;

    /// <summary>The mesh's own box around the root bone: generous enough for every pose.</summary>
    public override Bounds WorldBounds
    {
        get
        {
            if (Mesh is null || (RootBone.OrNull() ?? Bones.Find(static bone => bone.Exists())) is not { } root) return Bounds.Empty;
            var reach = Mesh.Bounds.Size.Length() * MathF.Abs(root.Scale.Y);
            return new(root.Position - new Vector3(reach), root.Position + new Vector3(reach));
        }
    }
}
