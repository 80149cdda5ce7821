using SharpGLTF.Schema2;

namespace Vantor.Engine;

/// <summary>Puts the parts of a model file's mesh into one, with a range of triangles for each material.</summary>
static class GltfMesh
{
    public static Mesh Make(SharpGLTF.Schema2.Mesh source, Skin? skin, (Mesh, float)? simpler)
    {
        var (positions, normals, texCoords, lightCoords) = (new List<Vector3>(), new List<Vector3>(), new List<Vector2>(), new List<Vector2>());
        var (colors, bones, weights) = (new List<uint>(), new List<(byte, byte, byte, byte)>(), new List<Vector4>());
        var (triangles, parts) = (new List<int>(), new List<(int, int)>());
        foreach (var part in source.Primitives)
        {
            var (first, start) = (positions.Count, triangles.Count);
            positions.AddRange(part.GetVertexAccessor("POSITION").AsVector3Array().Select(GltfSource.Mirror));
            Take(normals, part.GetVertexAccessor("NORMAL")?.AsVector3Array().Select(GltfSource.Mirror), Vector3.UnitY);
            Take(texCoords, part.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array(), default);
            Take(lightCoords, part.GetVertexAccessor("TEXCOORD_1")?.AsVector2Array(), default);
            Take(colors, part.GetVertexAccessor("COLOR_0")?.AsColorArray().Select(static color => new Color(color.X, color.Y, color.Z, color.W).Packed), uint.MaxValue);
            Take(bones, part.GetVertexAccessor("JOINTS_0")?.AsVector4Array().Select(static bone => ((byte)bone.X, (byte)bone.Y, (byte)bone.Z, (byte)bone.W)), default);
            Take(weights, part.GetVertexAccessor("WEIGHTS_0")?.AsVector4Array(), default);

            foreach (var (a, b, c) in part.GetTriangleIndices()) triangles.AddRange([first + a, first + c, first + b]);      // mirrored, it turns the other way
            parts.Add((start, triangles.Count - start));

            // A part without such values gets plain ones when others have them.
            void Take<T>(List<T> list, IEnumerable<T>? values, T plain)
            {
                if (values is null && list.Count == 0) return;
                while (list.Count < first) list.Add(plain);
                if (values is not null) list.AddRange(values);
                while (list.Count < positions.Count) list.Add(plain);
            }
        }
        if (triangles.Exists(corner => (uint)corner >= positions.Count)) throw new InvalidDataException($"The mesh {source.Name} has corners that do not exist");
        if (skin is not null && bones.Exists(bone => Math.Max(Math.Max(bone.Item1, bone.Item2), Math.Max(bone.Item3, bone.Item4)) >= skin.JointsCount))
            throw new InvalidDataException($"The mesh {source.Name} has bones that do not exist");
        return new()
        {
            Name = source.Name ?? "",
            Positions = [.. positions],
            Normals = [.. normals],
            TexCoords = [.. texCoords],
            LightCoords = [.. lightCoords],
            Colors = [.. colors],
            BoneIndexes = skin is null ? [] : [.. bones],
            BoneWeights = skin is null ? [] : [.. weights],
            Triangles = [.. triangles],
            Parts = [.. parts],
            BoneNames = skin is null ? [] : [.. skin.Joints.Select(static joint => joint.Name)],
            BindPoses = skin is null ? [] : [.. skin.InverseBindMatrices.Select(GltfSource.Mirror)],
            Bounds = Bounds.Around([.. positions]),
            Simpler = simpler,
        };
    }
}
