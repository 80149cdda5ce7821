/*
 * Poses the models on the CPU and writes one PNG with a square tile for each view. Run reads the
 * arguments, the constructor loads models, textures and the optional motion, and Draw goes through
 * the frames. For each frame, Faces places the nodes by name and turns the meshes into world-space
 * triangles, which View then draws once for each turn. Frame must run between the two, because
 * View needs the middle and height that it settles.
 */
using System.Globalization;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using SkiaSharp;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// Draws finished model files into a picture without a window or a graphics card: one view beside the other, or the
/// frames of a motion. Later files are put onto the bones of the first one, as the game dresses people.
/// </summary>
public sealed class ModelPicture
{
    public const string Usage = """
        --preview OUT.png [--clip MOTION.anim.glb] [--frames 8] [--turn 0,40,90,180] [--size 360] [--look x,y,z] [--height 2.2] MODEL.glb...
          --turn    degrees by which the model turns to its left, one view for each; with --clip one row for each
          --look    the point in the picture's middle, --height how many metres it shows; else the whole model
        """;

    /// <summary>
    /// The order matters: where files share a node name, the earliest file decides where that node
    /// stands.
    /// </summary>
    readonly List<ModelRoot> models = [];
    /// <summary>
    /// Keyed by image name across all files, so models that name the same image share the first one
    /// decoded.
    /// </summary>
    readonly Dictionary<string, ModelTexture> textures = [];
    readonly ModelRoot? clip;
    readonly float[] turns;
    readonly int size;
    readonly int frames;
    /// <summary>
    /// Null until given as an option or filled in by Frame; after that they stay, so all tiles show
    /// the same section.
    /// </summary>
    Vector3? look;
    float? height;

    /// <summary>Does what the arguments behind "--preview" say.</summary>
    public static void Run(ReadOnlySpan<string> arguments)
    {
        var options = new Dictionary<string, string>();
        var files = new List<string>();
        // Starts at 1 because the first argument is the output path. An option takes the argument
        // behind it as its value, so "--size 200 a.glb" leaves only a.glb as a model.
        for (var i = 1; i < arguments.Length; i++)
            if (arguments[i].StartsWith("--", StringComparison.Ordinal) && i
                + 1 < arguments.Length) options[arguments[i][2..]] = arguments[++i];
            else files.Add(arguments[i]);
        if (arguments.IsEmpty || files.Count == 0) throw new ContentError(Usage);

        // The picture is complete before the file is created, so a model that fails to load leaves
        // an earlier picture untouched.
        using var picture = new ModelPicture(files, options).Draw();
        using var file = File.Create(arguments[0]);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    ModelPicture(List<string> files, Dictionary<string, string> options)
    {
        foreach (var file in files) models.Add(Read(file));
        if (options.TryGetValue("clip", out var motion)) clip = Read(motion);
        // Without a motion there is one frame, whatever "--frames" says.
        frames = clip is null ? 1 : int.Parse(options.GetValueOrDefault("frames", "8"), CultureInfo.InvariantCulture);
        size = int.Parse(options.GetValueOrDefault("size", "360"), CultureInfo.InvariantCulture);
        turns = Numbers(options.GetValueOrDefault("turn", clip is null ? "0,40,90,180" : "50"));
        if (options.TryGetValue("look", out var point)) look = new Vector3(Numbers(point));
        if (options.TryGetValue("height", out var metres)) height = Numbers(metres)[0];
    }

    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every machine, as the comma
    /// separates the numbers.
    /// </summary>
    static float[] Numbers(string text) =>
        [.. text.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    ModelRoot Read(string file)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(file))!;
        // The library gets empty bytes for files outside the model, and validation is skipped so
        // that these do not stop the reading. The images are loaded below from the model's own
        // folder.
        var model = ReadContext.Create(_ => Array.Empty<byte>()).WithSettingsFrom(new() { Validation = ValidationMode.Skip })
            .ReadSchema2(new MemoryStream(File.ReadAllBytes(file)));
        foreach (var image in model.LogicalImages)
        {
            var path = Path.Combine(folder, image.Name);
            // An image without a file is passed over; its faces are then drawn with no texture.
            if (!File.Exists(path) || textures.ContainsKey(image.Name)) continue;
            using var picture = SKBitmap.Decode(path);
            textures[image.Name] = new(picture.Width, picture.Height, picture.Pixels);
        }
        return model;
    }

    SKBitmap Draw()
    {
        // Still views stand side by side in one row. With a motion, time runs to the right and
        // each turn has its row: 8 frames, 2 turns and size 360 give 2880 by 720 pixels.
        var columns = clip is null ? turns.Length : frames;
        var rows = clip is null ? 1 : turns.Length;
        var picture = new SKBitmap(columns * size, rows * size, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        for (var frame = 0; frame < frames; frame++)
        {
            var duration = clip?.LogicalAnimations[0].Duration ?? 0;
            // Dividing by one less than the count puts the last frame at the motion's end: of 8
            // frames over 2 seconds, frame 7 is at 2 * 7 / 7 = 2. The maximum avoids dividing by
            // zero for a single frame, which shows time 0.
            var faces = Faces(clip is null ? 0 : duration * frame / Math.Max(frames - 1, 1));
            Frame(faces);
            for (var turn = 0; turn < turns.Length; turn++)
            {
                using var view = View(faces, turns[turn]);
                canvas.DrawBitmap(view, (clip is null ? turn : frame) * size, (clip is null ? 0 : turn) * size,
                    new SKSamplingOptions());
            }
        }
        return picture;
    }

    /// <summary>Without a wish for the section, the first frame's model decides it for all.</summary>
    void Frame(List<ModelFace> faces)
    {
        if (look is not null && height is not null) return;
        var bounds = Engine.Bounds.Empty;
        foreach (var face in faces) bounds = bounds.With(face.A.Position);
        look ??= bounds.Center;
        // The diagonal over the ground is the widest the model can get while turning. A model 1.8
        // high, 0.6 wide and 0.8 deep has a diagonal of 1, so its height wins and 1.8 * 1.12 =
        // 2.016 metres are shown.
        height ??= Math.Max(bounds.Size.Y, new Vector2(bounds.Size.X, bounds.Size.Z).Length()) * 1.12f;
    }

    List<ModelFace> Faces(float time)
    {
        // Shared by all models and filled completely before any mesh is read, as skins look up
        // their bones here by name.
        var worlds = new Dictionary<string, Matrix4x4>();
        foreach (var model in models)
            foreach (var node in model.DefaultScene.VisualChildren) Place(node, Matrix4x4.Identity, time, worlds);

        var faces = new List<ModelFace>();
        foreach (var node in models.SelectMany(model => model.LogicalNodes).Where(IsShown))
            foreach (var part in node.Mesh.Primitives)
            {
                var vertices = Vertices(node, part, worlds);
                var color = part.Material?.FindChannel("BaseColor");
                var texture = color?.Texture is { } used ? textures.GetValueOrDefault(used.PrimaryImage.Name) : null;
                foreach (var (a, b, c) in part.GetTriangleIndices())
                    faces.Add(new(vertices[a], vertices[b], vertices[c], texture, color?.Color ?? Vector4.One,
                        part.Material?.DoubleSided ?? false, part.Material?.Alpha == AlphaMode.MASK));
            }
        return faces;
    }

    /// <summary>
    /// Hides only the node's own mesh; its children are tested for themselves. A node without
    /// extras is shown.
    /// </summary>
    static bool IsShown(Node node) => node.Mesh is not null && (string?)node.Extras?["Active"] != "False";

    void Place(Node node, Matrix4x4 parent, float time, Dictionary<string, Matrix4x4> worlds)
    {
        // Motion and model are matched by name alone; a node that the motion does not animate
        // keeps its local matrix from the model.
        var moved = clip?.LogicalNodes.FirstOrDefault(other => other.Name == node.Name && other.IsTransformAnimated);
        var local = moved?.GetLocalTransform(clip!.LogicalAnimations[0], time).Matrix ?? node.LocalMatrix;
        var world = local * parent;
        // If the name is already placed, the earlier matrix replaces this one and is also handed
        // to the children. So a garment's bones follow the first model's, and bones that only the
        // garment has hang from those.
        if (!worlds.TryAdd(node.Name, world)) world = worlds[node.Name];
        foreach (var child in node.VisualChildren) Place(child, world, time, worlds);
    }

    static ModelVertex[] Vertices(Node node, MeshPrimitive part, Dictionary<string, Matrix4x4> worlds)
    {
        var positions = part.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = part.GetVertexAccessor("NORMAL").AsVector3Array();
        var places = part.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array();
        var colors = part.GetVertexAccessor("COLOR_0")?.AsColorArray(1);
        var joints = node.Skin is null ? null : part.GetVertexAccessor("JOINTS_0").AsVector4Array();
        var shares = node.Skin is null ? null : part.GetVertexAccessor("WEIGHTS_0").AsVector4Array();
        // The joint's inverse bind matrix first takes a corner into the bone's space, then the
        // bone's world matrix carries it to where the bone is now.
        var bones = node.Skin is null ? [] : Enumerable.Range(0, node.Skin.JointsCount).Select(node.Skin.GetJoint)
            .Select(joint => joint.Item2 * worlds[joint.Item1.Name]).ToArray();

        var vertices = new ModelVertex[positions.Count];
        for (var i = 0; i < vertices.Length; i++)
        {
            var matrix = worlds[node.Name];
            if (joints is not null)
            {
                // Starts from zero, not identity, as the weighted bones make up the whole matrix;
                // the node's own place does not count for a skinned mesh. Weights of 0.75 and 0.25
                // mix two bones three to one, and they must add up to one or the corner shifts.
                matrix = default;
                for (var bone = 0; bone < 4; bone++) matrix += bones[(int)joints[i][bone]] * shares![i][bone];
            }
            vertices[i] = new(Vector3.Transform(positions[i], matrix),
                Vector3.Normalize(Vector3.TransformNormal(normals[i], matrix)),
                places?[i] ?? default, colors?[i] ?? Vector4.One);
        }
        return vertices;
    }

    /// <summary>
    /// The matrices apply from left to right: the looked-at point moves to the origin, the model
    /// turns upright about it, and only then is it tilted, so the tilt is the same for every turn.
    /// </summary>
    SKBitmap View(List<ModelFace> faces, float turn)
    {
        // Seen from slightly above, so that the ground shows where the feet stand.
        var matrix = Matrix4x4.CreateTranslation(-look!.Value) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateRotationX(0.12f);
        var canvas = new ModelCanvas(size, matrix, height!.Value);
        canvas.Clear(new(0.80f, 0.79f, 0.75f), new(0.60f, 0.60f, 0.58f));
        Ground(canvas);
        foreach (var face in faces) canvas.Fill(face);
        return canvas.ToBitmap();
    }

    /// <summary>Marks every half metre of the ground.</summary>
    static void Ground(ModelCanvas canvas)
    {
        // Nine lines each way, from -2 to 2 metres at height 0, made of dots one centimetre apart.
        for (var line = -4; line <= 4; line++)
            for (var step = -200; step <= 200; step++)
            {
                canvas.Dot(new(line * 0.5f, 0, step * 0.01f), new(0.52f, 0.52f, 0.50f));
                canvas.Dot(new(step * 0.01f, 0, line * 0.5f), new(0.52f, 0.52f, 0.50f));
            }
    }
}
