using SharpGLTF.Schema2;

namespace Vantor.Engine;

/// <summary>Puts the parts of a model file's mesh into one, with a range of triangles for each material.</summary>
static class GltfMesh
{
    public static Mesh Make(SharpGLTF.Schema2.Mesh source, Skin? skin, (Mesh?, float)? simpler)
    {
        var positions = Gather(source, "POSITION", static accessor => accessor.AsVector3Array(), GltfSource.Mirror, default);
        var bones = Gather(source, "JOINTS_0", static accessor => accessor.AsVector4Array(),
            static bone => ((byte)bone.X, (byte)bone.Y, (byte)bone.Z, (byte)bone.W), default);
        var (triangles, parts, first) =
            (new List<int>(source.Primitives.Sum(static part => part.IndexAccessor?.Count ?? 0)), new List<(int, int)>(), 0);
        foreach (var part in source.Primitives)
        {
            var start = triangles.Count;
            foreach (var (a, b, c) in part.GetTriangleIndices())
            {
                triangles.Add(first + a);
                triangles.Add(first + c);                            // mirrored, it turns the other way
                triangles.Add(first + b);
            }
            parts.Add((start, triangles.Count - start));
            first += CornersOf(part);
        }
        if (triangles.Exists(corner => (uint)corner >= positions.Length))
            throw new InvalidDataException($"The mesh {source.Name} has corners that do not exist");
        if (skin is not null && Array.Exists(bones,
            bone => Math.Max(Math.Max(bone.Item1, bone.Item2), Math.Max(bone.Item3, bone.Item4)) >= skin.JointsCount))
            throw new InvalidDataException($"The mesh {source.Name} has bones that do not exist");
        return new()
        {
            Name = source.Name ?? "",
            Positions = positions,
            Normals = Gather(source, "NORMAL", static accessor => accessor.AsVector3Array(), GltfSource.Mirror, Vector3.UnitY),
            TexCoords = Gather(source, "TEXCOORD_0", static accessor => accessor.AsVector2Array(), static at => at, default),
            LightCoords = Gather(source, "TEXCOORD_1", static accessor => accessor.AsVector2Array(), static at => at, default),
            Colors = Gather(source, "COLOR_0", static accessor => accessor.AsColorArray(),
                static color => new Color(color.X, color.Y, color.Z, color.W).Packed, uint.MaxValue),
            BoneIndexes = skin is null ? [] : bones,
            BoneWeights = skin is null ? []
                : Gather(source, "WEIGHTS_0", static accessor => accessor.AsVector4Array(), static weight => weight, default),
            Triangles = [.. triangles],
            Parts = [.. parts],
            BoneNames = skin is null ? [] : [.. skin.Joints.Select(static joint => joint.Name)],
            BindPoses = skin is null ? [] : [.. skin.InverseBindMatrices.Select(GltfSource.Mirror)],
            Bounds = Bounds.Around(positions),
            Simpler = simpler,
        };
    }

    static int CornersOf(MeshPrimitive part) => part.GetVertexAccessor("POSITION").Count;

    /// <summary>What all corners have of one kind, or nothing. A part without such values gets plain ones when others have them.</summary>
    static T[] Gather<S, T>(SharpGLTF.Schema2.Mesh source, string attribute, Func<Accessor, IReadOnlyList<S>> read, Func<S, T> convert, T plain)
    {
        if (!source.Primitives.Any(part => part.GetVertexAccessor(attribute) is not null)) return [];
        var (all, first) = (new T[source.Primitives.Sum(CornersOf)], 0);
        foreach (var part in source.Primitives)
        {
            var corners = all.AsSpan(first, CornersOf(part));
            first += corners.Length;
            corners.Fill(plain);
            if (part.GetVertexAccessor(attribute) is not { } accessor) continue;
            var values = read(accessor);
            for (var i = 0; i < corners.Length; i++) corners[i] = convert(values[i]);
        }
        return all;
    }
}
