/*
 * Turns a tree of nodes and its clips into the bytes of a GLB by means of SharpGLTF. The node tree
 * is laid out first, and for each source node its written node and world matrix are recorded;
 * skins and clips look their targets up there, so that step has to precede them. Meshes, materials
 * and skins pass through dictionaries that live for one call, so what the source shares is shared
 * in the output too. Triangles are grouped by surface, equal vertices are merged behind an index,
 * and each attribute is then stored on its own. Clips lose the keys that interpolation restores
 * before they become channels.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using Gltf = SharpGLTF.Schema2;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// Writes a model as glTF binary. Its single root node is the template's object. Attributes of nodes, the shader of a
/// material, the simpler look of a mesh and the wrap mode of a clip stand in the "extras". Colours are written as the
/// game shows them.
/// </summary>
public static class GltfFile
{
    /// <summary>A picture of one pixel in place of one that lies in its own file; only its name reaches the model.</summary>
    static readonly byte[] noPicture = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAQAAAC1HAwCAAAAC0lEQVR42mNkYAAAAAYAAjCB0C8AAAAASUVORK5CYII=");

    /// <summary>
    /// Bones and the targets of clips must be the root or stand below it: they are looked up
    /// without a fallback, so one from elsewhere throws.
    /// </summary>
    public static byte[] Write(ModelNode root, params IEnumerable<Clip> clips)
    {
        var model = ModelRoot.CreateModel();
        var nodes = new Dictionary<ModelNode, Node>();
        var worlds = new Dictionary<ModelNode, Matrix4x4>();
        var scene = model.UseScene(0);
        AddNode(root, scene.CreateNode, Matrix4x4.Identity, nodes, worlds);

        var materials = new Dictionary<Surface, Gltf.Material>();
        var (meshes, skins) = (new Dictionary<MeshSketch, Gltf.Mesh>(), new Dictionary<IReadOnlyList<ModelNode>, Skin>());
        foreach (var (source, node) in nodes)
        {
            // A glTF mesh needs at least one primitive, and AddMesh would make none from an empty
            // sketch.
            if (source.Mesh is not { TriangleCount: > 0 } sketch) continue;
            node.Mesh = MeshOf(sketch, source);
            if (source.Bones.Count == 0) continue;

            if (!skins.TryGetValue(source.Bones, out var skin))
            {
                skins[source.Bones] = skin = model.CreateSkin();
                // The joints keep the order of the bone list, because the numbers in JOINTS_0
                // count along it. The inverse world matrix takes a vertex from the model's space
                // into that of the bone at rest.
                skin.BindJoints([.. source.Bones.Select(bone => (nodes[bone], Inverse(worlds[bone])))]);
            }
            node.Skin = skin;
        }
        foreach (var clip in clips) AddClip(model, clip, nodes);

        // As satellites, the pictures stay out of the GLB. The callback hands back the name it was
        // given and writes nothing, so the model merely refers to that name. Strict validation
        // makes the writing throw when the model breaks the format.
        var settings = new WriteSettings
        {
            ImageWriting = ResourceWriteMode.SatelliteFile,
            ImageWriteCallback = (_, file, _) => file,
            Validation = ValidationMode.Strict,
        };
        using var stream = new MemoryStream();
        model.WriteGLB(stream, settings);
        return stream.ToArray();

        // The first node that brings a sketch names the mesh, and its bones decide whether joints
        // and weights are written; later nodes with that sketch get the same mesh.
        Gltf.Mesh MeshOf(MeshSketch sketch, ModelNode source)
        {
            if (meshes.TryGetValue(sketch, out var known)) return known;
            var mesh = meshes[sketch] = AddMesh(model, source, sketch, surface =>
                materials.TryGetValue(surface, out var material) ? material : materials[surface] = AddMaterial(model, surface));
            if (sketch.Simpler is { } simpler)
            {
                var extras = new JsonObject { ["tolerance"] = simpler.Tolerance };
                // Going through MeshOf again turns a chain of simpler sketches into a chain of
                // mesh indices. If no triangle is left, the tolerance stands alone.
                if (simpler.TriangleCount > 0) extras["simpler"] = MeshOf(simpler, source).LogicalIndex;
                mesh.Extras = extras;
            }
            return mesh;
        }
    }

    /// <summary>
    /// What "create" belongs to decides where the node hangs: the scene for the root, the parent's
    /// node for a child.
    /// </summary>
    static void AddNode(ModelNode source, Func<string, Node> create, in Matrix4x4 parent,
        Dictionary<ModelNode, Node> nodes, Dictionary<ModelNode, Matrix4x4> worlds)
    {
        var node = create(source.Name);
        node.LocalTransform = new(source.Scale, source.Rotation, source.Position);
        if (source.Attributes.Count > 0)
            node.Extras = new JsonObject(source.Attributes.Select(a => KeyValuePair.Create(a.Key, (JsonNode?)a.Value)));
        // Add throws on a node that is met twice, so the source must be a true tree.
        nodes.Add(source, node);
        // Vectors are rows here, so the node's own matrix comes first: a child at x = 1 under a
        // parent at x = 2 with scale 3 ends at 1 * 3 + 2 = 5.
        worlds[source] = source.LocalMatrix * parent;
        foreach (var child in source.Children) AddNode(child, node.CreateNode, worlds[source], nodes, worlds);
    }

    static Matrix4x4 Inverse(Matrix4x4 matrix)
    {
        // A scale of zero along one axis, in the bone or in a node above it, is enough to leave no
        // inverse.
        if (!Matrix4x4.Invert(matrix, out var inverse)) throw new ArgumentException("A bone has no size");
        // Rounding can leave this a hair away from 1, while glTF wants the exact value in the
        // matrices of a skin.
        inverse.M44 = 1;
        return inverse;
    }

    static Gltf.Material AddMaterial(ModelRoot model, Surface surface)
    {
        var material = model.CreateMaterial(surface.Name);
        material.InitializePBRMetallicRoughness();
        material.DoubleSided = surface.IsTwoSided;
        // See-through wins over holes when a surface has both.
        material.Alpha = surface.IsSeeThrough ? AlphaMode.BLEND : surface.HasHoles ? AlphaMode.MASK : AlphaMode.OPAQUE;
        material.Extras = new JsonObject { ["shader"] = surface.Shader };

        var channel = material.FindChannel("BaseColor")!.Value;
        channel.Color = new(surface.Color.R, surface.Color.G, surface.Color.B, surface.Color.A);
        if (surface.Texture is null) return material;

        // The name alone identifies a picture, so materials with the same texture share one image.
        var image = model.LogicalImages.FirstOrDefault(image => image.Name == surface.Texture);
        if (image is null)
        {
            image = model.CreateImage(surface.Texture);
            image.Content = new MemoryImage(noPicture);
            image.AlternateWriteFileName = surface.Texture;
        }
        channel.SetTexture(0, image);
        return material;
    }

    static Gltf.Mesh AddMesh(ModelRoot model, ModelNode source, MeshSketch sketch, Func<Surface, Gltf.Material> materialOf)
    {
        var mesh = model.CreateMesh(source.Name);
        // A primitive has just one material, hence one primitive for each surface.
        foreach (var part in Enumerable.Range(0, sketch.TriangleCount).GroupBy(triangle => sketch.Surfaces[triangle]))
        {
            var vertices = new List<Vertex>();
            // Finds the vertex that an equal corner already made. Two triangles A B C and A C D
            // give four vertices and the indices 0 1 2 0 2 3.
            var places = new Dictionary<Vertex, int>();
            var triangles = new List<int>();
            foreach (var triangle in part)
                foreach (ref var corner in sketch.Corners.Slice(triangle * 3, 3))
                {
                    var vertex = Vertex.Of(corner);
                    if (!places.TryGetValue(vertex, out var place))
                    {
                        places[vertex] = place = vertices.Count;
                        vertices.Add(vertex);
                    }
                    triangles.Add(place);
                }

            var primitive = mesh.CreatePrimitive();
            primitive.Material = materialOf(part.Key);
            var indexes = model.CreateAccessor();
            // With 65535 vertices the highest index is 65534, which still fits; glTF forbids 65535
            // as an index of this type.
            if (vertices.Count <= ushort.MaxValue)
                indexes.SetIndexData(View(model, triangles.Select(i => (ushort)i), BufferMode.ELEMENT_ARRAY_BUFFER), 0,
                    triangles.Count, IndexEncodingType.UNSIGNED_SHORT);
            else
                indexes.SetIndexData(View(model, triangles, BufferMode.ELEMENT_ARRAY_BUFFER), 0, triangles.Count,
                    IndexEncodingType.UNSIGNED_INT);
            primitive.SetIndexAccessor(indexes);
            AddVertices(model, primitive, vertices, isSkinned: source.Bones.Count > 0);
        }
        return mesh;
    }

    static void AddVertices(ModelRoot model, MeshPrimitive primitive, List<Vertex> vertices, bool isSkinned)
    {
        Put("POSITION", vertices.Select(static v => v.Position), DimensionType.VEC3);
        Put("NORMAL", vertices.Select(static v => v.Normal), DimensionType.VEC3, EncodingType.BYTE, isNormalized: true);
        var isLit = vertices.Exists(static v => v.LightCoord != default);
        // A lit mesh gets TEXCOORD_0 even if it is zero throughout, since glTF numbers these sets
        // from 0 without gaps.
        if (isLit || vertices.Exists(static v => v.TexCoord != default))
            Put("TEXCOORD_0", vertices.Select(static v => v.TexCoord), DimensionType.VEC2);
        if (isLit) Put("TEXCOORD_1", vertices.Select(static v => v.LightCoord), DimensionType.VEC2);
        // All bits set is opaque white, which is what a reader assumes when the attribute is
        // missing.
        if (vertices.Exists(static v => v.Color != uint.MaxValue))
            Put("COLOR_0", vertices.Select(static v => v.Color), DimensionType.VEC4, EncodingType.UNSIGNED_BYTE, isNormalized: true);
        if (!isSkinned) return;

        // One byte for each joint number means that a vertex can name joints 0 to 255 only.
        Put("JOINTS_0", vertices.Select(static v => v.Bones), DimensionType.VEC4, EncodingType.UNSIGNED_BYTE);
        Put("WEIGHTS_0", vertices.Select(static v => v.Shares), DimensionType.VEC4, EncodingType.UNSIGNED_BYTE, isNormalized: true);

        void Put<T>(string name, IEnumerable<T> values, DimensionType dimensions, EncodingType encoding = EncodingType.FLOAT,
            bool isNormalized = false) where T : unmanaged
        {
            var accessor = model.CreateAccessor();
            // The stride is the size of T rather than of its components, so padding is stepped
            // over: three byte components in a struct of four bytes advance by 4.
            accessor.SetData(View(model, values, BufferMode.ARRAY_BUFFER, Unsafe.SizeOf<T>()), 0, vertices.Count,
                new AttributeFormat(dimensions, encoding, isNormalized));
            primitive.SetVertexAccessor(name, accessor);
        }
    }

    /// <param name="stride">How many bytes each value takes when it has fewer.</param>
    static BufferView View<T>(ModelRoot model, IEnumerable<T> values, BufferMode mode, int stride = 0) where T : unmanaged =>
        model.UseBufferView(MemoryMarshal.AsBytes<T>(values.ToArray()).ToArray(), 0, null, stride, mode);

    static void AddClip(ModelRoot model, Clip clip, Dictionary<ModelNode, Node> nodes)
    {
        var animation = model.CreateAnimation(clip.Name);
        animation.Extras = new JsonObject { ["wrap"] = clip.Wrap };
        foreach (var (target, track) in clip.Tracks)
        {
            var node = nodes[target];
            // An empty track must be skipped, since Needed reads the first key unasked. The blend
            // matches the linear interpolation that "true" asks for, so the dropped keys come back
            // in playing.
            if (track.Positions.Count > 0)
                animation.CreateTranslationChannel(node,
                    Needed(track.Positions, Vector3.Lerp, (a, b) => Vector3.Distance(a, b) < 5e-4f, Vertex.Rounded), true);
            // The dot product is taken without its sign because q and -q are the same turn. The
            // limit lets a turn stray by about 0.004 radians, or 0.23 degrees.
            if (track.Rotations.Count > 0)
                animation.CreateRotationChannel(node,
                    Needed(track.Rotations, Quaternion.Slerp,
                    (a, b) => MathF.Abs(Quaternion.Dot(a, b)) > 0.999998f, Vertex.Rounded), true);
            if (track.Scales.Count > 0)
                animation.CreateScaleChannel(node,
                    Needed(track.Scales, Vector3.Lerp, (a, b) => Vector3.Distance(a, b) < 1e-3f, Vertex.Rounded), true);
        }
    }

    /// <summary>The keys without those that lie on the way between their neighbours. First and last always stay.</summary>
    static SortedDictionary<float, T> Needed<T>(SortedDictionary<float, T> keys, Func<T, T, float, T> blend, Func<T, T,
        bool> isClose, Func<T, T> round)
        where T : notnull
    {
        // Closeness is judged on the exact values; rounding touches only what is kept, so its
        // errors don't add up.
        var all = keys.ToArray();
        var kept = new SortedDictionary<float, T> { [all[0].Key] = round(all[0].Value) };
        var last = 0;
        for (var end = 2; end < all.Length; end++)
        {
            // All keys since the last kept one are tested against the longer line, not just the
            // newest, or a slow curve would drift away unnoticed. Values 0, 1, 2, 0 at seconds 0
            // to 3: the line to second 2 fits, the one to second 3 misses the key at 1, so the key
            // at 2 is kept.
            for (var between = last + 1; between < end; between++)
            {
                // Keys need not be evenly spaced, so the share comes from their times; these are
                // distinct and sorted, which keeps the divisor above zero.
                var share = (all[between].Key - all[last].Key) / (all[end].Key - all[last].Key);
                if (isClose(blend(all[last].Value, all[end].Value, share), all[between].Value)) continue;
                last = end - 1;
                kept[all[last].Key] = round(all[last].Value);
                break;
            }
        }
        // With a single key this writes the first one again, and the result has one key.
        kept[all[^1].Key] = round(all[^1].Value);
        return kept;
    }
}
