using Raylib_cs;
using Vantor.Desktop;

namespace Vantor.Bench;

/// <summary>
/// Draws what a camera sees as the game does and, next to that, the same people's triangles from buffers that were prepared before, with
/// nothing but the graphics library's own calls.
/// </summary>
sealed unsafe class CrowdPicture : IDisposable
{
    readonly record struct Corner(Vector3 Position, uint Color);

    readonly TextureStore textures = new();
    readonly WorldPainter painter;
    readonly Camera camera;
    readonly List<(uint Buffer, int Length)> prepared = [];
    readonly Shader plain;
    readonly int plainView;

    public CrowdPicture(Camera camera)
    {
        this.camera = camera;
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(1280, 720, "Crowd");
        painter = new(textures);
        plain = Raylib.LoadShaderFromMemory(
            "#version 330\nin vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; out vec4 tone; void main() { tone = vertexColor; gl_Position = mvp * vec4(vertexPosition, 1.0); }",
            "#version 330\nin vec4 tone; out vec4 result; void main() { result = tone; }");
        plainView = Raylib.GetShaderLocation(plain, "mvp");
    }

    /// <summary>Tells how long it takes to draw what the camera sees, and to draw the same triangles with bare calls.</summary>
    public void Compare()
    {
        Prepare();
        var (ours, bare) = (new List<double>(), new List<double>());
        for (var i = 0; i < 40; i++)                                 // in turns, so that a busy machine slows down both
        {
            ours.Add(Benchmark.Time(Draw));
            bare.Add(Benchmark.Time(DrawPrepared));
        }
        Benchmark.Print("triangles of the people", prepared.Sum(static piece => piece.Length) / 3, "");
        Benchmark.Print("draw the people alone", Benchmark.Median(ours), "ms");
        Benchmark.Print("the same triangles with bare calls", Benchmark.Median(bare), "ms");
        Benchmark.Print("ratio", Benchmark.Median(ours) / Benchmark.Median(bare), "");
    }

    /// <summary>The frame as the game draws it.</summary>
    public void Draw()
    {
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        painter.Draw();
        Finish();
    }

    /// <summary>The same triangles, where they stood when the buffer was made.</summary>
    void DrawPrepared()
    {
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(0);
        Rlgl.EnableShader(plain.Id);
        Rlgl.SetUniformMatrix(plainView, Matrix4x4.Transpose(camera.View * camera.Projection));
        foreach (var (buffer, length) in prepared)
        {
            Rlgl.EnableVertexArray(buffer);
            Rlgl.DrawVertexArrayElements(0, length, null);
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetCullFace(1);
        Rlgl.DisableDepthTest();
        Finish();
    }

    /// <summary>The library works on after its calls return; a pixel can only be read when it is done.</summary>
    static void Finish() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));

    /// <summary>Puts all triangles that the camera sees now into buffers, as large as short indexes allow.</summary>
    void Prepare()
    {
        var (vertices, indexes) = (new List<Corner>(), new List<ushort>());
        foreach (var renderer in camera.Seen.OfType<SkinnedRenderer>())
        {
            var distance = Vector3.Distance(renderer.WorldBounds.Center, camera.Object.Position);
            var mesh = renderer.MeshWithin(WorldPainter.PixelAt(camera, distance))!;          // the one that the game draws
            if (vertices.Count + mesh.Positions.Length > ushort.MaxValue) Upload();
            indexes.AddRange(mesh.Triangles.Select(corner => (ushort)(vertices.Count + corner)));
            var bones = renderer.Bones.Select((bone, i) => bone is null ? default : mesh.BindPoses[i] * bone.WorldMatrix).ToArray();
            for (var i = 0; i < mesh.Positions.Length; i++)
            {
                var ((a, b, c, d), weights) = (mesh.BoneIndexes[i], mesh.BoneWeights[i]);
                var place = bones[a] * weights.X + bones[b] * weights.Y + bones[c] * weights.Z + bones[d] * weights.W;
                vertices.Add(new(Vector3.Transform(mesh.Positions[i], place), i < mesh.Colors.Length ? mesh.Colors[i] : uint.MaxValue));
            }
        }
        Upload();

        void Upload()
        {
            var buffer = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(buffer);
            fixed (void* data = vertices.ToArray()) Rlgl.LoadVertexBuffer(data, vertices.Count * sizeof(Corner), false);
            Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(Corner), 0);
            Rlgl.SetVertexAttribute(3, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Corner), sizeof(Vector3));
            Rlgl.EnableVertexAttribute(0);
            Rlgl.EnableVertexAttribute(3);
            fixed (void* data = indexes.ToArray()) Rlgl.LoadVertexBufferElement(data, indexes.Count * 2, false);
            Rlgl.DisableVertexArray();
            prepared.Add((buffer, indexes.Count));
            vertices.Clear();
            indexes.Clear();
        }
    }

    public void Dispose()
    {
        painter.Dispose();
        textures.Dispose();
        Raylib.CloseWindow();
    }
}
