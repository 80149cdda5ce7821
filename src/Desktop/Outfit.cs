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

    /// <param name="parts">Drawn things that follow one skeleton.</param>
    /// <param name="grain">Metres that nobody can tell apart on them.</param>
    public Outfit(List<WorldItem> parts, float grain)
    {
        var (corners, triangles) = (0, 0);
        foreach (var part in parts)
        {
            corners += part.Mesh!.Source.Positions.Length;
            triangles += part.Mesh.Source.TrianglesOf(part.Mesh.Part).Length;
        }
        Mesh = new()
        {
            Positions = new Vector3[corners], Normals = new Vector3[corners], TexCoords = new Vector2[corners], Colors = new uint[corners],
            BoneIndexes = new (byte, byte, byte, byte)[corners], BoneWeights = new Vector4[corners], Triangles = new int[triangles],
            BindPoses = JoinBones(parts, out var places), BoneNames = [.. sources.Select(static source => source.Part.Source.BoneNames[source.Bone])],
        };
        (corners, triangles) = (0, 0);
        for (var i = 0; i < parts.Count; i++)
        {
            var (part, bones) = (parts[i].Mesh!.Source, places[i]);
            for (var corner = 0; corner < part.Positions.Length; corner++)
            {
                var (a, b, c, d) = part.BoneIndexes[corner];
                Mesh.BoneIndexes[corners + corner] = (bones[a], bones[b], bones[c], bones[d]);
            }
            part.BoneWeights.CopyTo(Mesh.BoneWeights, corners);
            part.Positions.CopyTo(Mesh.Positions, corners);
            part.Normals.CopyTo(Mesh.Normals, corners);
            part.TexCoords.CopyTo(Mesh.TexCoords, corners);
            if (part.Colors.Length > 0) part.Colors.CopyTo(Mesh.Colors, corners);
            else Mesh.Colors.AsSpan(corners, part.Positions.Length).Fill(uint.MaxValue);
            foreach (var corner in part.TrianglesOf(parts[i].Mesh!.Part)) Mesh.Triangles[triangles++] = corners + corner;
            corners += part.Positions.Length;
        }
        if (parts[0].Use == ShaderUse.Far)
        {
            FollowOneBone(parts);
            MoveTogether(grain);
            JoinCorners(corner => (Mesh.Positions[corner], Mesh.TexCoords[corner], Mesh.BoneIndexes[corner], Mesh.Colors[corner] >> 5 & 0x070707));
            LeaveOutSlivers();
        }
        if (parts[0] is { Use: ShaderUse.Depth, Material.HasHoles: false })
            JoinCorners(corner => (Mesh.Positions[corner], Mesh.BoneIndexes[corner], Mesh.BoneWeights[corner]));
    }

    /// <param name="pixel">How many metres a pixel covers.</param>
    public static float GrainAt(float pixel) =>
        Grain * MathF.Pow(2, Math.Clamp((int)(2 * MathF.Log2(pixel / Grain)), 0, 2 * Doublings) / 2f);

    /// <summary>
    /// From far away each corner goes by its strongest bone alone, and fingers go with their hand: so half of the bones
    /// need not be known in each frame.
    /// </summary>
    void FollowOneBone(List<WorldItem> parts)
    {
        var (strongest, reaches) = (new byte[Mesh.Positions.Length], new float[sources.Count]);
        for (var i = 0; i < strongest.Length; i++)
        {
            var (shares, (a, b, c, d)) = (Mesh.BoneWeights[i], Mesh.BoneIndexes[i]);
            var most = MathF.Max(MathF.Max(shares.X, shares.Y), MathF.Max(shares.Z, shares.W));
            var bone = strongest[i] = shares.X == most ? a : shares.Y == most ? b : shares.Z == most ? c : d;
            reaches[bone] = MathF.Max(reaches[bone], Vector3.Transform(Mesh.Positions[i], Mesh.BindPoses[bone]).Length());
        }

        var objects = new List<SceneObject?>();
        FillBones(objects, parts);
        for (var i = 0; i < strongest.Length; i++)
        {
            var bone = strongest[i];
            while (reaches[bone] < Smallest && objects[bone]?.Parent is { } parent && objects.IndexOf(parent) is var above and >= 0)
                bone = (byte)above;
            (Mesh.BoneIndexes[i], Mesh.BoneWeights[i]) = ((bone, 0, 0, 0), Vector4.UnitX);
        }
    }

    /// <summary>Corners of one bone that lie closer together than anybody sees take the same place.</summary>
    void MoveTogether(float grain)
    {
        var places = new Dictionary<(int, int, int, byte), Vector3>(Mesh.Positions.Length);
        for (var i = 0; i < Mesh.Positions.Length; i++)
        {
            var cell = Mesh.Positions[i] / grain;
            var key = ((int)MathF.Round(cell.X), (int)MathF.Round(cell.Y), (int)MathF.Round(cell.Z), Mesh.BoneIndexes[i].Item1);
            if (!places.TryAdd(key, Mesh.Positions[i])) Mesh.Positions[i] = places[key];
        }
    }

    /// <summary>Triangles without a surface shrink to one corner: those are not uploaded.</summary>
    void LeaveOutSlivers()
    {
        for (var i = 0; i < Mesh.Triangles.Length; i += 3)
        {
            ref var a = ref Mesh.Triangles[i];
            var (first, second, third) = (Mesh.Positions[a], Mesh.Positions[Mesh.Triangles[i + 1]], Mesh.Positions[Mesh.Triangles[i + 2]]);
            if (first == second || second == third || third == first) Mesh.Triangles[i + 1] = Mesh.Triangles[i + 2] = a;
        }
    }

    /// <summary>Makes corners one that nobody can tell apart.</summary>
    void JoinCorners<T>(Func<int, T> lookOf) where T : notnull
    {
        var known = new Dictionary<T, int>(Mesh.Positions.Length);
        foreach (ref var corner in Mesh.Triangles.AsSpan())
            if (!known.TryAdd(lookOf(corner), corner)) corner = known[lookOf(corner)];
    }

    /// <summary>Bones that several parts follow are taken once.</summary>
    /// <param name="places">For each part where its bones are now.</param>
    Matrix4x4[] JoinBones(List<WorldItem> parts, out byte[][] places)
    {
        var known = new Dictionary<(string, Matrix4x4), byte>();
        places = new byte[parts.Count][];
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i].Mesh!;
            places[i] = new byte[part.Source.BoneNames.Length];
            foreach (var bone in part.Bones)
            {
                var key = (part.Source.BoneNames[bone], part.Source.BindPoses[bone]);
                if (known.TryAdd(key, (byte)sources.Count)) sources.Add((part, bone));
                places[i][bone] = known[key];
            }
        }
        return [.. sources.Select(static source => source.Part.Source.BindPoses[source.Bone])];
    }

    public Mesh Mesh { get; }

    /// <summary>The last view in which somebody wore it.</summary>
    public int LastSeen { get; set; }

    /// <summary>Finds the bones of somebody who wears these parts.</summary>
    public void FillBones(List<SceneObject?> bones, List<WorldItem> parts)
    {
        bones.Clear();
        foreach (var (part, bone) in sources)
        {
            var known = ((SkinnedRenderer)parts.Find(item => item.Mesh == part).Renderer).Bones;
            bones.Add(bone < known.Count ? known[bone] : null);
        }
    }
}
