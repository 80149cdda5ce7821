namespace Vantor.Desktop;

/// <summary>What somebody wears, as one mesh. Whoever wears the same shares it.</summary>
sealed class Outfit
{
    /// <summary>For each bone of the mesh a part that follows it too, and which bone it is there.</summary>
    readonly List<(WorldMesh Part, int Bone)> sources = [];

    /// <param name="parts">Drawn things that follow one skeleton.</param>
    public Outfit(List<WorldItem> parts)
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
            BindPoses = JoinBones(parts, out var places),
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
        if (parts[0] is { Use: ShaderUse.Depth, Material.HasHoles: false }) JoinCorners();
    }

    /// <summary>Where colours do not count, corners at the same place are one: about half of them.</summary>
    void JoinCorners()
    {
        var known = new Dictionary<(Vector3, (byte, byte, byte, byte), Vector4), int>(Mesh.Positions.Length);
        foreach (ref var corner in Mesh.Triangles.AsSpan())
        {
            var place = (Mesh.Positions[corner], Mesh.BoneIndexes[corner], Mesh.BoneWeights[corner]);
            if (!known.TryAdd(place, corner)) corner = known[place];
        }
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
