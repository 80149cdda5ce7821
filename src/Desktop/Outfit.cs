namespace Vantor.Desktop;

/// <summary>What somebody wears, as one mesh. Whoever wears the same shares it.</summary>
sealed class Outfit
{
    /// <summary>Metres that a bone's corners must reach from it to count on their own far away.</summary>
    const float Smallest = 0.07f;

    /// <summary>
    /// Metres that nobody can tell apart on people who are seen from afar: the finest, and how often it may double, each time in two steps.
    /// </summary>
    const float Grain = 0.02f;
    const int Doublings = 2;

    /// <summary>For each bone of the mesh a part that follows it too, and which bone it is there.</summary>
    readonly List<(WorldMesh Part, int Bone)> sources = [];

    /// <param name="items">Drawn things that follow one skeleton.</param>
    /// <param name="grain">Metres that nobody can tell apart on them.</param>
    public Outfit(List<WorldItem> items, float grain)
    {
        var (isFar, joinsAll) = (items[0].Use == ShaderUse.Far, items[0] is { Use: ShaderUse.Depth, Material.HasHoles: false });
        var parts = new (Mesh Source, int Part, byte[] Bones)[items.Count];
        var known = new Dictionary<(string, Matrix4x4), byte>();
        for (var i = 0; i < parts.Length; i++) parts[i] = (items[i].Mesh!.Source, items[i].Mesh!.Part, JoinBones(items[i].Mesh!, known));
        var poses = sources.Select(static source => source.Part.Source.BindPoses[source.Bone]).ToArray();
        var above = FindAbove(items);

        Mesh = new(() =>                                             // on another thread: nothing here may touch what the game moves
        {
            var shape = Join(parts);
            if (isFar)
            {
                FollowOneBone(shape, poses, above);
                MoveTogether(shape, grain);
                JoinCorners(shape, static corner => (corner.Position, corner.TexCoord, corner.Bones, corner.Color >> 5 & 0x070707));
                LeaveOutSlivers(shape);
            }
            if (joinsAll) JoinCorners(shape, static corner => (corner.Position, corner.Bones, corner.Weights));
            return shape;
        })
        { BindPoses = poses, BoneNames = [.. sources.Select(static source => source.Part.Source.BoneNames[source.Bone])] };
    }

    /// <param name="pixel">How many metres a pixel covers.</param>
    public static float GrainAt(float pixel) =>
        Grain * MathF.Pow(2, Math.Clamp((int)(2 * MathF.Log2(pixel / Grain)), 0, 2 * Doublings) / 2f);

    public Mesh Mesh { get; }

    /// <summary>The last view in which somebody wore it.</summary>
    public int LastSeen { get; set; }

    /// <summary>Bones that several parts follow are taken once.</summary>
    /// <returns>Where the part's bones are now.</returns>
    byte[] JoinBones(WorldMesh part, Dictionary<(string, Matrix4x4), byte> known)
    {
        var places = new byte[part.Source.BoneNames.Length];
        foreach (var bone in part.Bones)
        {
            var key = (part.Source.BoneNames[bone], part.Source.BindPoses[bone]);
            if (known.TryAdd(key, (byte)sources.Count)) sources.Add((part, bone));
            places[bone] = known[key];
        }
        return places;
    }

    /// <summary>For each bone the one that it hangs on; -1 where the outfit does not follow that.</summary>
    int[] FindAbove(List<WorldItem> items)
    {
        var objects = new List<SceneObject?>();
        FillBones(objects, items);
        return [.. objects.Select(bone => bone?.Parent is { } parent ? objects.IndexOf(parent) : -1)];
    }

    /// <summary>Finds the bones of somebody who wears these parts.</summary>
    public void FillBones(List<SceneObject?> bones, List<WorldItem> items)
    {
        bones.Clear();
        var last = 0;
        foreach (var (part, bone) in sources)
        {
            while (items[last].Mesh != part) last = (last + 1) % items.Count;
            var known = ((SkinnedRenderer)items[last].Renderer).Bones;
            bones.Add(bone < known.Count ? known[bone] : null);
        }
    }

    static MeshShape Join((Mesh Source, int Part, byte[] Bones)[] parts)
    {
        var shapes = Array.ConvertAll(parts, static part => part.Source.Shape);
        var (corners, triangles) = (new List<MeshCorner>(shapes.Sum(static shape => shape.Corners.Length)), new List<int>());
        foreach (var (shape, (_, part, bones)) in shapes.Zip(parts))
        {
            foreach (var corner in shape.TrianglesOf(part)) triangles.Add(corners.Count + corner);
            foreach (var corner in shape.Corners)
            {
                var joined = corner with { Bones = 0 };
                for (var i = 0; i < MeshCorner.MostBones && corner.WeightAt(i) > 0; i++) joined.Bones |= (uint)bones[corner.BoneAt(i)] << i * 8;
                corners.Add(joined);
            }
        }
        return new() { Corners = [.. corners], Triangles = [.. triangles] };
    }

    /// <summary>
    /// Lets each corner follow its strongest bone alone, and fingers their hand, for looks from far away: so half of the bones need not be known in
    /// each frame.
    /// </summary>
    static void FollowOneBone(MeshShape shape, Matrix4x4[] poses, int[] above)
    {
        var reaches = new float[poses.Length];
        foreach (ref readonly var corner in shape.Corners.AsSpan())
        {
            ref var reach = ref reaches[corner.BoneAt(0)];
            reach = MathF.Max(reach, Vector3.Transform(corner.Position, poses[corner.BoneAt(0)]).Length());
        }
        foreach (ref var corner in shape.Corners.AsSpan())
        {
            var bone = corner.BoneAt(0);
            while (reaches[bone] < Smallest && above[bone] >= 0) bone = above[bone];
            (corner.Bones, corner.Weights) = ((uint)bone, byte.MaxValue);
        }
    }

    /// <summary>Corners of one bone that lie closer together than anybody sees take the same place.</summary>
    static void MoveTogether(MeshShape shape, float grain)
    {
        var places = new Dictionary<(int, int, int, uint), Vector3>(shape.Corners.Length);
        foreach (ref var corner in shape.Corners.AsSpan())
        {
            var cell = corner.Position / grain;
            var key = ((int)MathF.Round(cell.X), (int)MathF.Round(cell.Y), (int)MathF.Round(cell.Z), corner.Bones);
            if (!places.TryAdd(key, corner.Position)) corner.Position = places[key];
        }
    }

    /// <summary>Triangles without a surface shrink to one corner: those are not uploaded.</summary>
    static void LeaveOutSlivers(MeshShape shape)
    {
        var (corners, triangles) = (shape.Corners, shape.Triangles);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (first, second, third) = (corners[triangles[i]].Position, corners[triangles[i + 1]].Position, corners[triangles[i + 2]].Position);
            if (first == second || second == third || third == first) triangles[i + 1] = triangles[i + 2] = triangles[i];
        }
    }

    /// <summary>Makes corners one that nobody can tell apart.</summary>
    static void JoinCorners<T>(MeshShape shape, Func<MeshCorner, T> lookOf) where T : notnull
    {
        var known = new Dictionary<T, int>(shape.Corners.Length);
        foreach (ref var corner in shape.Triangles.AsSpan())
        {
            var look = lookOf(shape.Corners[corner]);
            if (!known.TryAdd(look, corner)) corner = known[look];
        }
    }
}
