using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using System.Xml;
using System.Xml.Linq;
using SharpGLTF.Schema2;

namespace Vantor.Engine;

/// <summary>
/// Makes a template from a model file: an object for each node, a renderer for each mesh, and whatever components the
/// nodes' extras name. Surfaces that look the same share one material within their bundle.
/// </summary>
sealed class GltfModel
{
    /// <summary>How many pixels of people's pictures, side by side, lie on one of the window from where players mostly see others.</summary>
    const float FinenessOfPeople = 2.5f;

    sealed record Surface(string Shader, Texture? Texture, Color Color, bool IsTwoSided, int RenderQueue);

    /// <summary>What the models of a bundle have in common.</summary>
    sealed class Shared
    {
        public readonly ConcurrentDictionary<Surface, Material> Materials = [];
        public readonly ConcurrentDictionary<UInt128, Texture> Pictures = [];
    }

    static readonly ConditionalWeakTable<Bundle, Shared> sharedOfBundles = [];

    readonly AssetFile file;
    readonly ModelRoot model;
    readonly Dictionary<Node, SceneObject> objects = [];
    readonly GltfNumbers numbers;
    readonly Dictionary<(SharpGLTF.Schema2.Mesh, Skin?), Mesh> meshes = [];
    readonly Dictionary<Skin, (string[] Names, Matrix4x4[] Poses)> bones = [];

    GltfModel(AssetFile file)
    {
        (this.file, model) = (file, GltfSource.Open(file));
        numbers = new(file, model);
    }

    public static SceneObject Read(AssetFile file) => new GltfModel(file).Make();

    SceneObject Make()
    {
        var template = SceneObject.NewTemplate(file.ObjectName);
        if (GltfSource.SingleRoot(model) is { } root) Fill(template, root);
        else
            foreach (var node in (model.DefaultScene ?? model.LogicalScenes[0]).VisualChildren) Add(node, template);
        foreach (var (node, target) in objects) Show(node, target);

        LayoutReader.Complete(file, objects.Select(static pair => (pair.Value, AttributesOf(pair.Key))).Where(static part => part.Item2.Length > 0));
        AddClips(template);
        return template;
    }

    static XAttribute[] AttributesOf(Node node) => node.Extras is JsonObject extras
        ? [.. extras.Where(static value => XmlReader.IsName(value.Key))
        .Select(static value => new XAttribute(value.Key, value.Value?.ToString() ?? ""))]
        : [];

    /// <summary>Gives a template its clips. Models move as soon as they are shown, unless they say otherwise.</summary>
    void AddClips(SceneObject template)
    {
        if (model.LogicalAnimations.Count > 0) template.GetOrAdd<ClipPlayer>();
        if (template.Get<ClipPlayer>() is not { } player) return;
        player.Clips.AddRange(model.LogicalAnimations.Select(static animation => GltfClips.Make(animation, animation.Name)));
        if (GltfSource.SingleRoot(model) is not { } root || !AttributesOf(root).Any(static attribute => attribute.Name == PlaysWhenShown))
            player.PlaysWhenShown = true;
    }

    const string PlaysWhenShown = $"{nameof(ClipPlayer)}.{nameof(ClipPlayer.PlaysWhenShown)}";

    void Add(Node node, SceneObject parent)
    {
        var target = SceneObject.NewTemplate(node.Name ?? "");
        target.SetParent(parent, keepWorldPlacement: false);
        Fill(target, node);
    }

    void Fill(SceneObject target, Node node)
    {
        objects.Add(node, target);
        var place = node.LocalTransform.GetDecomposed();
        target.SetLocal(GltfSource.Mirror(place.Translation), GltfSource.Mirror(place.Rotation), place.Scale);
        foreach (var child in node.VisualChildren) Add(child, target);
    }

    void Show(Node node, SceneObject target)
    {
        if (node.Mesh is null) return;
        var mesh = MeshOf(node.Mesh, node.Skin);
        Renderer renderer = node.Skin is null
            ? new MeshRenderer { Mesh = mesh }
            : new SkinnedRenderer { Mesh = mesh, Bones = [.. node.Skin.Joints.Select(joint => objects[joint])],
            RootBone = objects[node.Skin.Skeleton ?? node.Skin.Joints[0]] };
        renderer.Materials = [.. node.Mesh.Primitives.Select(part => part.Material is null ? null : MaterialOf(part.Material))];
        if (node.Skin is not null)
            foreach (var material in renderer.Materials) material?.MainTexture?.Fineness = FinenessOfPeople;
        target.Attach(renderer);
    }

    /// <summary>
    /// A mesh's extras may name a simpler one, {"simpler": 1, "tolerance": 0.02}: its index, and by how many metres it strays. With a
    /// tolerance alone, nothing is left of the mesh where so much is not seen.
    /// </summary>
    Mesh MeshOf(SharpGLTF.Schema2.Mesh source, Skin? skin)
    {
        if (meshes.TryGetValue((source, skin), out var mesh)) return mesh;
        RuntimeHelpers.EnsureSufficientExecutionStack();             // a damaged mesh may name itself
        (Mesh?, float)? simpler = source.Extras is JsonObject extras && extras["tolerance"] is { } tolerance
            ? (extras["simpler"] is { } index ? MeshOf(model.LogicalMeshes[(int)index], skin) : null, (float)tolerance) : null;
        var (names, poses) = skin is null ? ([], []) : BonesOf(skin);
        var shape = new GltfMesh(source, skin, numbers);
        return meshes[(source, skin)] = new(shape.Read)
        {
            Name = source.Name ?? "", Bounds = GltfMesh.BoundsOf(source), TriangleCount = shape.TriangleCount, BoneNames = names, BindPoses = poses,
            Simpler = simpler,
        };
    }

    (string[] Names, Matrix4x4[] Poses) BonesOf(Skin skin)
    {
        if (!bones.TryGetValue(skin, out var known)) bones[skin] = known =
            ([.. skin.Joints.Select(static joint => joint.Name)], [.. skin.InverseBindMatrices.Select(GltfSource.Mirror)]);
        return known;
    }

    Material MaterialOf(SharpGLTF.Schema2.Material source)
    {
        var channel = source.FindChannel("BaseColor");
        var color = channel?.Color ?? Vector4.One;
        var surface = new Surface(
            (string?)source.Extras?["shader"] ?? "Lit",
            channel?.Texture?.PrimaryImage is { } image ? TextureOf(image) : null,
            new(color.X, color.Y, color.Z, color.W),
            source.DoubleSided,
            source.Alpha switch { AlphaMode.BLEND => 3000, AlphaMode.MASK => 2450, _ => 2000 });

        return sharedOfBundles.GetOrCreateValue(file.Bundle).Materials.GetOrAdd(surface, surface => new()
        {
            Name = source.Name ?? "",
            Shader = surface.Shader,
            MainTexture = surface.Texture,
            Color = surface.Color,
            IsTwoSided = surface.IsTwoSided,
            RenderQueue = surface.RenderQueue,
        });
    }

    /// <summary>A picture beside the model, by its name, or one inside of it.</summary>
    Texture? TextureOf(Image image)
    {
        var content = image.Content;
        if (string.IsNullOrEmpty(content.SourcePath))
        {
            return sharedOfBundles.GetOrCreateValue(file.Bundle).Pictures.GetOrAdd(BundleManifest.HashOf(content.Content.Span),
                _ => new(content.Content.ToArray()) { Name = image.Name ?? "", Repeats = true });
        }
        var texture = file.Load<Texture>(content.SourcePath);
        if (texture is null) Log.Warning($"{file.Path}: there is no texture {content.SourcePath}");
        return texture;
    }
}
