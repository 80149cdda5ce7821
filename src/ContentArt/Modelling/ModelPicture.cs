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

    sealed record Texture(int Width, int Height, SKColor[] Pixels)
    {
        public Vector4 this[Vector2 place]
        {
            get
            {
                var x = (int)((place.X - MathF.Floor(place.X)) * Width);
                var y = (int)((place.Y - MathF.Floor(place.Y)) * Height);
                var color = Pixels[Math.Min(y, Height - 1) * Width + Math.Min(x, Width - 1)];
                return new Vector4(color.Red, color.Green, color.Blue, color.Alpha) / 255;
            }
        }
    }

    readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 TexCoord, Vector4 Color);

    readonly record struct Face(Vertex A, Vertex B, Vertex C, Texture? Texture, Vector4 Tint, bool IsTwoSided, bool HasHoles);

    readonly List<ModelRoot> models = [];
    readonly Dictionary<string, Texture> textures = [];
    readonly ModelRoot? clip;
    readonly float[] turns;
    readonly int size;
    readonly int frames;
    Vector3? look;
    float? height;

    /// <summary>Does what the arguments behind "--preview" say.</summary>
    public static void Run(ReadOnlySpan<string> arguments)
    {
        var options = new Dictionary<string, string>();
        var files = new List<string>();
        for (var i = 1; i < arguments.Length; i++)
            if (arguments[i].StartsWith("--", StringComparison.Ordinal) && i
                + 1 < arguments.Length) options[arguments[i][2..]] = arguments[++i];
            else files.Add(arguments[i]);
        if (arguments.IsEmpty || files.Count == 0) throw new ContentError(Usage);

        using var picture = new ModelPicture(files, options).Draw();
        using var file = File.Create(arguments[0]);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    ModelPicture(List<string> files, Dictionary<string, string> options)
    {
        foreach (var file in files) models.Add(Read(file));
        if (options.TryGetValue("clip", out var motion)) clip = Read(motion);
        frames = clip is null ? 1 : int.Parse(options.GetValueOrDefault("frames", "8"), CultureInfo.InvariantCulture);
        size = int.Parse(options.GetValueOrDefault("size", "360"), CultureInfo.InvariantCulture);
        turns = Numbers(options.GetValueOrDefault("turn", clip is null ? "0,40,90,180" : "50"));
        if (options.TryGetValue("look", out var point)) look = new Vector3(Numbers(point));
        if (options.TryGetValue("height", out var metres)) height = Numbers(metres)[0];
    }

    static float[] Numbers(string text) =>
        [.. text.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    ModelRoot Read(string file)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(file))!;
        var model = ReadContext.Create(_ => Array.Empty<byte>()).WithSettingsFrom(new() { Validation = ValidationMode.Skip })
            .ReadSchema2(new MemoryStream(File.ReadAllBytes(file)));
        foreach (var image in model.LogicalImages)
        {
            var path = Path.Combine(folder, image.Name);
            if (!File.Exists(path) || textures.ContainsKey(image.Name)) continue;
            using var picture = SKBitmap.Decode(path);
            textures[image.Name] = new(picture.Width, picture.Height, picture.Pixels);
        }
        return model;
    }

    SKBitmap Draw()
    {
        var columns = clip is null ? turns.Length : frames;
        var rows = clip is null ? 1 : turns.Length;
        var picture = new SKBitmap(columns * size, rows * size, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        for (var frame = 0; frame < frames; frame++)
        {
            var duration = clip?.LogicalAnimations[0].Duration ?? 0;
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
    void Frame(List<Face> faces)
    {
        if (look is not null && height is not null) return;
        var bounds = Engine.Bounds.Empty;
        foreach (var face in faces) bounds = bounds.With(face.A.Position);
        look ??= bounds.Center;
        height ??= Math.Max(bounds.Size.Y, new Vector2(bounds.Size.X, bounds.Size.Z).Length()) * 1.12f;
    }

    List<Face> Faces(float time)
    {
        var worlds = new Dictionary<string, Matrix4x4>();
        foreach (var model in models)
            foreach (var node in model.DefaultScene.VisualChildren) Place(node, Matrix4x4.Identity, time, worlds);

        var faces = new List<Face>();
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

    static bool IsShown(Node node) => node.Mesh is not null && (string?)node.Extras?["Active"] != "False";

    void Place(Node node, Matrix4x4 parent, float time, Dictionary<string, Matrix4x4> worlds)
    {
        var moved = clip?.LogicalNodes.FirstOrDefault(other => other.Name == node.Name && other.IsTransformAnimated);
        var local = moved?.GetLocalTransform(clip!.LogicalAnimations[0], time).Matrix ?? node.LocalMatrix;
        var world = local * parent;
        if (!worlds.TryAdd(node.Name, world)) world = worlds[node.Name];
        foreach (var child in node.VisualChildren) Place(child, world, time, worlds);
    }

    static Vertex[] Vertices(Node node, MeshPrimitive part, Dictionary<string, Matrix4x4> worlds)
    {
        var positions = part.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = part.GetVertexAccessor("NORMAL").AsVector3Array();
        var places = part.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array();
        var colors = part.GetVertexAccessor("COLOR_0")?.AsColorArray(1);
        var joints = node.Skin is null ? null : part.GetVertexAccessor("JOINTS_0").AsVector4Array();
        var shares = node.Skin is null ? null : part.GetVertexAccessor("WEIGHTS_0").AsVector4Array();
        var bones = node.Skin is null ? [] : Enumerable.Range(0, node.Skin.JointsCount).Select(node.Skin.GetJoint)
            .Select(joint => joint.Item2 * worlds[joint.Item1.Name]).ToArray();

        var vertices = new Vertex[positions.Count];
        for (var i = 0; i < vertices.Length; i++)
        {
            var matrix = worlds[node.Name];
            if (joints is not null)
            {
                matrix = default;
                for (var bone = 0; bone < 4; bone++) matrix += bones[(int)joints[i][bone]] * shares![i][bone];
            }
            vertices[i] = new(Vector3.Transform(positions[i], matrix),
                Vector3.Normalize(Vector3.TransformNormal(normals[i], matrix)),
                places?[i] ?? default, colors?[i] ?? Vector4.One);
        }
        return vertices;
    }

    SKBitmap View(List<Face> faces, float turn)
    {
        const int Samples = 2;
        var wide = size * Samples;
        var pixels = new Vector3[wide * wide];
        var depths = new float[wide * wide];
        Array.Fill(depths, float.NegativeInfinity);
        for (var y = 0; y < wide; y++)
            pixels.AsSpan(y * wide, wide).Fill(Vector3.Lerp(new(0.80f, 0.79f, 0.75f), new(0.60f, 0.60f, 0.58f), (float)y / wide));

        // Seen from slightly above, so that the ground shows where the feet stand.
        var matrix = Matrix4x4.CreateTranslation(-look!.Value) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateRotationX(0.12f);
        var scale = wide / height!.Value;
        Ground(matrix, scale, wide, pixels);
        foreach (var face in faces) Fill(face, matrix, scale, wide, pixels, depths);

        var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Opaque);
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                var sum = Vector3.Zero;
                for (var sample = 0; sample < Samples * Samples; sample++)
                    sum += pixels[(y * Samples + sample / Samples) * wide + x * Samples + sample % Samples];
                sum = Vector3.Clamp(sum / (Samples * Samples), Vector3.Zero, Vector3.One) * 255;
                bitmap.SetPixel(x, y, new((byte)sum.X, (byte)sum.Y, (byte)sum.Z));
            }
        return bitmap;
    }

    /// <summary>Marks every half metre of the ground.</summary>
    static void Ground(Matrix4x4 matrix, float scale, int wide, Vector3[] pixels)
    {
        for (var line = -4; line <= 4; line++)
            for (var step = -200; step <= 200; step++)
            {
                Dot(new(line * 0.5f, 0, step * 0.01f));
                Dot(new(step * 0.01f, 0, line * 0.5f));
            }

        void Dot(Vector3 point)
        {
            var seen = Vector3.Transform(point, matrix) * scale;
            var (x, y) = ((int)(wide / 2f + seen.X), (int)(wide / 2f - seen.Y));
            if (x >= 0 && x < wide && y >= 0 && y < wide) pixels[y * wide + x] = new(0.52f, 0.52f, 0.50f);
        }
    }

    static void Fill(in Face face, in Matrix4x4 matrix, float scale, int wide, Vector3[] pixels, float[] depths)
    {
        Vector3 Screen(in Vertex vertex, in Matrix4x4 matrix)
        {
            var seen = Vector3.Transform(vertex.Position, matrix) * scale;
            return new(wide / 2f + seen.X, wide / 2f - seen.Y, seen.Z);
        }

        var (a, b, c) = (Screen(face.A, matrix), Screen(face.B, matrix), Screen(face.C, matrix));
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-6f || area > 0 && !face.IsTwoSided) return;

        var left = Math.Max((int)Math.Min(a.X, Math.Min(b.X, c.X)), 0);
        var right = Math.Min((int)Math.Max(a.X, Math.Max(b.X, c.X)) + 1, wide - 1);
        var top = Math.Max((int)Math.Min(a.Y, Math.Min(b.Y, c.Y)), 0);
        var bottom = Math.Min((int)Math.Max(a.Y, Math.Max(b.Y, c.Y)) + 1, wide - 1);
        for (var y = top; y <= bottom; y++)
            for (var x = left; x <= right; x++)
            {
                var point = new Vector2(x + 0.5f, y + 0.5f);
                var u = ((b.X - point.X) * (c.Y - point.Y) - (b.Y - point.Y) * (c.X - point.X)) / area;
                var v = ((c.X - point.X) * (a.Y - point.Y) - (c.Y - point.Y) * (a.X - point.X)) / area;
                var w = 1 - u - v;
                if (u < 0 || v < 0 || w < 0) continue;
                var depth = a.Z * u + b.Z * v + c.Z * w;
                if (depth <= depths[y * wide + x]) continue;

                var color = (face.A.Color * u + face.B.Color * v + face.C.Color * w) * face.Tint;
                if (face.Texture is not null) color *= face.Texture[face.A.TexCoord * u + face.B.TexCoord * v
                    + face.C.TexCoord * w];
                if (face.HasHoles && color.W < 0.5f) continue;
                var normal = Vector3.Normalize(Vector3.TransformNormal(face.A.Normal * u + face.B.Normal * v
                    + face.C.Normal * w, matrix));
                if (area > 0) normal = -normal;
                depths[y * wide + x] = depth;
                pixels[y * wide + x] = new Vector3(color.X, color.Y, color.Z) * Light(normal);
            }
    }

    static Vector3 Light(Vector3 normal)
    {
        var sun = Math.Max(Vector3.Dot(normal, Vector3.Normalize(new(-0.5f, 0.7f, 0.6f))) * 0.8f + 0.2f, 0);
        var sky = Vector3.Lerp(new(0.34f, 0.31f, 0.29f), new(0.52f, 0.56f, 0.62f), normal.Y * 0.5f + 0.5f);
        return sky + new Vector3(0.72f, 0.68f, 0.60f) * sun;
    }
}
