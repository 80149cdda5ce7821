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

    /// <summary>The top of the skeleton, for those who look for it. Drawing goes by <see cref="Bones"/> alone.</summary>
    public SceneObject? RootBone;

    /// <summary>The simplest look of the mesh that strays by no more than so many metres.</summary>
    public Mesh? MeshWithin(float tolerance)
    {
        if (Mesh?.Simpler is null) return Mesh;
        return Anchor is { Scale.Y: var size and not 0 } ? Mesh.Within(tolerance / MathF.Abs(size)) : Mesh;
    }

    private protected override SceneObject? Anchor => Bones.Find(static bone => bone.Exists());

    /// <summary>A box around the first bone that no pose leaves.</summary>
    public override Bounds WorldBounds
    {
        get
        {
            if (Mesh is null) return Bounds.Empty;
            for (var i = 0; i < Bones.Count; i++)
            {
                if (!Bones[i].Exists()) continue;
                var reach = new Vector3(Mesh.ReachFrom(i) * MathF.Abs(Bones[i]!.Scale.Y));
                return new(Bones[i]!.Position - reach, Bones[i]!.Position + reach);
            }
            return Bounds.Empty;
        }
    }
}
