/*
 * Loads glTF models and gives their triangles in world space, ready for drawing. Each request
 * first walks the node trees of the models and notes a world matrix for each node name, with the
 * clip's motion applied; only then are vertices moved by these matrices. The names are what binds
 * clothes to a body and a clip to a skeleton, so they must agree between the files. The order of
 * the files matters, since the first to place a name decides where it is.
 */
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>
/// The triangles of finished model files, at rest or at a moment of a motion. Later files are put onto the bones of the
/// first one, as the game dresses people.
/// </summary>
sealed class ModelScene(ModelTextures textures, IEnumerable<string> files, string? motion = null)
{
    /// <summary>
    /// The folder is kept because the names of a model's images are looked up relative to it.
    /// </summary>
    readonly List<(ModelRoot Model, string Folder)> models =
        [.. files.Select(static file => (Read(file), Path.GetDirectoryName(Path.GetFullPath(file))!))];
    readonly ModelRoot? clip = motion is null ? null : Read(motion);

    public bool HasMotion => clip is not null;

    /// <summary>The motion's length in seconds.</summary>
    public float Duration => clip?.LogicalAnimations[0].Duration ?? 0;

    /// <summary>
    /// Files that a model refers to are answered with no bytes, and validation is skipped so that
    /// this doesn't stop the reading. Faces fetches the pictures by name instead.
    /// </summary>
    static ModelRoot Read(string file) => ReadContext.Create(_ => Array.Empty<byte>())
        .WithSettingsFrom(new() { Validation = ValidationMode.Skip }).ReadSchema2(new MemoryStream(PackedFile.Read(file)));

    /// <param name="mesh">The name of the only mesh that is wanted; null for all.</param>
    public List<ModelFace> Faces(float time = 0, string? mesh = null)
    {
        // Filled for all models before any vertices are made, since a skin looks up its joints
        // here by name.
        var worlds = new Dictionary<string, Matrix4x4>();
        foreach (var (model, _) in models)
            foreach (var node in model.DefaultScene.VisualChildren) Place(node, Matrix4x4.Identity, time, worlds);

        var faces = new List<ModelFace>();
        foreach (var (model, folder) in models)
            foreach (var node in model.LogicalNodes.Where(node => IsShown(node) && (mesh is null || node.Name == mesh)))
                foreach (var part in node.Mesh.Primitives.Where(static part => !IsAir(part.Material)))
                {
                    var vertices = Vertices(node, part, worlds);
                    var color = part.Material?.FindChannel("BaseColor");
                    // Stays null without a base colour picture, or if its file isn't found; the
                    // face then shows only its vertex colours and tint.
                    var texture = color?.Texture is { } used ? textures[Path.Combine(folder, used.PrimaryImage.Name)] : null;
                    foreach (var (a, b, c) in part.GetTriangleIndices())
                        faces.Add(new(vertices[a], vertices[b], vertices[c], texture,
                            IsDye(part.Material) && color is { } dye ? dye.Color : Vector4.One,
                            part.Material?.DoubleSided ?? false, part.Material?.Alpha == AlphaMode.MASK));
                }
        return faces;
    }

    /// <summary>Whether a material's colour is a dye. Monsters have the light along their outline there instead.</summary>
    static bool IsDye(SharpGLTF.Schema2.Material? material) => (string?)material?.Extras?["shader"] != "Monster";

    static bool IsShown(Node node) => node.Mesh is not null && (string?)node.Extras?["Active"] != "False";

    /// <summary>Whether a material is a glow in the air, which would be a board in this picture.</summary>
    static bool IsAir(SharpGLTF.Schema2.Material? material) =>
        (string?)material?.Extras?["shader"] is "Halo" or "Additive" && material.FindChannel("BaseColor")?.Texture is not null;

    void Place(Node node, Matrix4x4 parent, float time, Dictionary<string, Matrix4x4> worlds)
    {
        // Nodes that the clip doesn't animate, or doesn't know, keep their rest position.
        var moved = clip?.LogicalNodes.FirstOrDefault(other => other.Name == node.Name && other.IsTransformAnimated);
        var local = moved?.GetLocalTransform(clip!.LogicalAnimations[0], time).Matrix ?? node.LocalMatrix;
        // Vectors are rows here, so the node's own transform applies first and its parent's after
        // it.
        var world = local * parent;
        // If an earlier node had this name, its matrix wins and is handed on to the children. So a
        // hat's "Head" bone lands on the body's, and a bone that only the hat has still hangs from
        // the body's head. Names are keys and must not be null.
        if (!worlds.TryAdd(node.Name, world)) world = worlds[node.Name];
        foreach (var child in node.VisualChildren) Place(child, world, time, worlds);
    }

    static ModelVertex[] Vertices(Node node, MeshPrimitive part, Dictionary<string, Matrix4x4> worlds)
    {
        var positions = part.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = part.GetVertexAccessor("NORMAL").AsVector3Array();
        var places = part.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array();
        // Colours stored without alpha get 1.
        var colors = part.GetVertexAccessor("COLOR_0")?.AsColorArray(1);
        var joints = node.Skin is null ? null : part.GetVertexAccessor("JOINTS_0").AsVector4Array();
        var shares = node.Skin is null ? null : part.GetVertexAccessor("WEIGHTS_0").AsVector4Array();
        // The inverse bind matrix takes a vertex into its bone's space, the world matrix from
        // there to where the bone is now. With a bone at rest at height 1 and now at 1.5, a vertex
        // at 1.2 becomes 0.2, then 1.7.
        var bones = node.Skin is null ? [] : Enumerable.Range(0, node.Skin.JointsCount).Select(node.Skin.GetJoint)
            .Select(joint => joint.Item2 * worlds[joint.Item1.Name]).ToArray();

        var vertices = new ModelVertex[positions.Count];
        for (var i = 0; i < vertices.Length; i++)
        {
            var matrix = worlds[node.Name];
            if (joints is not null)
            {
                // A skinned vertex follows its bones and not its mesh's node, so the sum starts
                // from zero. The four shares must add up to 1, or the vertex is drawn towards or
                // away from the origin.
                matrix = default;
                for (var bone = 0; bone < 4; bone++) matrix += bones[(int)joints[i][bone]] * shares![i][bone];
            }
            // Normals are turned without being moved, and normalized because blending and scale
            // change their length. Missing picture places become zero and missing colours white,
            // which leaves the tint as it is.
            vertices[i] = new(Vector3.Transform(positions[i], matrix),
                Vector3.Normalize(Vector3.TransformNormal(normals[i], matrix)),
                places?[i] ?? default, colors?[i] ?? Vector4.One);
        }
        return vertices;
    }
}
