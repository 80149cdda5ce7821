namespace Vantor.Engine;

/// <summary>
/// Triangles with what shaders need of each corner. An array that a mesh does not have is empty. Everything stands in
/// the game's left-handed space; triangles are clockwise seen from outside.
/// </summary>
public sealed class Mesh : Asset
{
    public required Vector3[] Positions { get; init; }
    public Vector3[] Normals { get; init; } = [];
    public Vector2[] TexCoords { get; init; } = [];

    /// <summary>Places on the light map.</summary>
    public Vector2[] LightCoords { get; init; } = [];

    /// <summary>Red, green, blue and opacity as bytes, red lowest.</summary>
    public uint[] Colors { get; init; } = [];

    /// <summary>Four bones for each corner, as indexes into <see cref="BoneNames"/>, and how much each counts.</summary>
    public (byte A, byte B, byte C, byte D)[] BoneIndexes { get; init; } = [];

    public Vector4[] BoneWeights { get; init; } = [];

    /// <summary>Three corners for each triangle.</summary>
    public required int[] Triangles { get; init; }

    /// <summary>Where the triangles of each material begin and how many numbers they take in <see cref="Triangles"/>.</summary>
    public (int Start, int Count)[] Parts { get; init; } = [];

    /// <summary>The corners of the triangles of one material.</summary>
    public ReadOnlySpan<int> TrianglesOf(int part) =>
        Parts.Length > 0 ? Triangles.AsSpan(Parts[part].Start, Parts[part].Count) : Triangles;

    public string[] BoneNames { get; init; } = [];

    /// <summary>For each bone, the mesh's space seen from the bone in the pose the mesh was made in.</summary>
    public Matrix4x4[] BindPoses { get; init; } = [];

    public Bounds Bounds { get; init; }

    /// <summary>The same on the same bones with fewer triangles, or none at all, and by how many metres its surface strays at most.</summary>
    public (Mesh? Mesh, float Tolerance)? Simpler { get; init; }

    /// <summary>The simplest look that strays by no more than so many metres; none where nothing of it is seen.</summary>
    public Mesh? Within(float tolerance)
    {
        var mesh = this;
        while (mesh?.Simpler is var (simpler, stray) && stray <= tolerance) mesh = simpler;
        return mesh;
    }

    /// <summary>How far the mesh may reach from a bone, whatever pose it is in.</summary>
    internal float ReachFrom(int bone)
    {
        if (bone != reachBone)
        {
            Matrix4x4.Invert(bone < BindPoses.Length ? BindPoses[bone] : Matrix4x4.Identity, out var place);
            reach = Vector3.Max(Vector3.Abs(Bounds.Min - place.Translation), Vector3.Abs(Bounds.Max - place.Translation)).Length() * PoseMargin;
            reachBone = bone;
        }
        return reach;
    }

    /// <summary>Limbs that hang down in the pose a mesh was made in reach farther when they are stretched out.</summary>
    const float PoseMargin = 1.25f;

    int reachBone = -1;
    float reach;
}
