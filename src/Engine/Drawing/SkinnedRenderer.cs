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

    /// <summary>The simplest look of the mesh that strays by no more than so many metres; none where nothing of it is seen.</summary>
    public Mesh? MeshWithin(float tolerance)
    {
        if (Mesh?.Simpler is null) return Mesh;
        return FirstBone() is var first and >= 0 && SizeOf(Bones[first]!) is var size and > 0 ? Mesh.Within(tolerance / size) : Mesh;
    }

    private protected override SceneObject? Anchor => FirstBone() is var first and >= 0 ? Bones[first] : null;

    /// <summary>A box around the first bone that no pose leaves.</summary>
    public override Bounds WorldBounds
    {
        get
        {
            if (Mesh is null) return Bounds.Empty;
            if (FirstBone() is not (var first and >= 0)) return Bounds.Empty;
            var reach = new Vector3(Mesh.ReachFrom(first) * SizeOf(Bones[first]!));
            return new(Bones[first]!.Position - reach, Bones[first]!.Position + reach);
        }
    }

    int FirstBone()
    {
        for (var i = 0; i < Bones.Count; i++)
            if (Bones[i].Exists()) return i;
        return -1;
    }

    /// <summary>The size of a bone. Asked several times a frame for everything that a crowd wears: the length of an axis is at hand.</summary>
    static float SizeOf(SceneObject bone) => bone.World.Y.Length();
}
