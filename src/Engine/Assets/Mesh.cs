namespace Vantor.Engine;

/// <summary>
/// Something with a shape, in the game's left-handed space. What the program asks for all the time stands here; the shape itself takes
/// much memory and is wanted for moments only, by the window, by colliders. So it is read when somebody asks, and again when
/// somebody asks much later.
/// </summary>
/// <param name="read">Gives the shape, on any thread.</param>
public sealed class Mesh(Func<MeshShape> read) : Asset
{
    /// <summary>Corners of a shape that takes less memory than reading it again would take time.</summary>
    const int Few = 1500;

    readonly WeakReference<MeshShape?> latest = new(null);
    MeshShape? kept;

    /// <summary>A mesh whose shape stays in memory.</summary>
    public Mesh(MeshShape shape) : this(() => shape) => Bounds = shape.Bounds;

    /// <summary>
    /// The corners and triangles. Reading them takes its time unless they were asked for lately. Whoever needs them for long keeps them.
    /// </summary>
    public MeshShape Shape
    {
        get
        {
            lock (latest)
            {
                if (kept is not null) return kept;
                if (latest.TryGetTarget(out var known)) return known;
                var shape = Read();
                latest.SetTarget(shape);
                if (shape.Corners.Length <= Few && distance.From is null) kept = shape;          // distant looks are read once
                return shape;
            }
        }
    }

    /// <summary>Reads the shape. A damaged one shows when it is drawn, and then as nothing.</summary>
    MeshShape Read()
    {
        try { return read(); }
        catch (Exception e)
        {
            Log.Failure(e, $"The mesh {Name}");
            return MeshShape.Empty;
        }
    }

    public string[] BoneNames { get; init; } = [];

    /// <summary>For each bone, the mesh's space seen from the bone in the pose the mesh was made in.</summary>
    public Matrix4x4[] BindPoses { get; init; } = [];

    public Bounds Bounds { get; init; }

    /// <summary>How many triangles the mesh has at most; 0 if nobody knows.</summary>
    public int TriangleCount { get; init; }

    /// <summary>
    /// The mesh on the same bones with fewer triangles, or none at all, and by how many metres its surface strays at most. After the modelled looks
    /// come those that are made when somebody sees the mesh from so far.
    /// </summary>
    public (Mesh? Mesh, float Tolerance)? Simpler
    {
        get => modelled ?? ((distant ??= NewDistant()) is { } mesh ? (mesh, mesh.distance.Tolerance) : null);
        init => modelled = value;
    }

    readonly (Mesh? Mesh, float Tolerance)? modelled;
    Mesh? distant;

    /// <summary>For a distant look, the mesh that it is made of, and by how many metres it strays from that.</summary>
    (Mesh? From, float Tolerance) distance;

    Mesh? NewDistant()
    {
        const int few = 60;                                          // triangles that are not worth another look
        const float finest = 0.08f, coarsest = 1, step = 1.4142f;
        var (from, tolerance) = distance.From is null ? (this, finest) : (distance.From, distance.Tolerance * step);
        if (TriangleCount <= few || tolerance > coarsest) return null;
        return new(() => DistantShape.Of(from.Shape, tolerance))
        {
            Name = Name, Bounds = Bounds, TriangleCount = TriangleCount, BoneNames = BoneNames, BindPoses = BindPoses, distance = (from, tolerance),
        };
    }

    /// <summary>The simplest look that strays by no more than so many metres; none where nothing of it is seen.</summary>
    public Mesh? Within(float tolerance)
    {
        var mesh = this;
        while (mesh?.Simpler is var (simpler, stray) && stray <= tolerance) mesh = simpler;
        return mesh;
    }

    /// <summary>The simplest look that was modelled.</summary>
    public Mesh Simplest => modelled?.Mesh?.Simplest ?? this;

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

    /// <summary>How much farther a mesh reaches than in the pose it was made in: limbs that hang down there can be stretched out.</summary>
    const float PoseMargin = 1.25f;

    int reachBone = -1;
    float reach;
}
