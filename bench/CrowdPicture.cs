using Raylib_cs;
using Vantor.Desktop;
using Mesh = Vantor.Engine.Mesh;

namespace Vantor.Bench;

/// <summary>
/// Draws what a camera sees as the game does and, next to that, the same people's triangles, in the sun's view as well, from buffers that
/// were prepared before, with nothing but the graphics library's own calls.
/// </summary>
sealed unsafe class CrowdPicture : IDisposable
{
    readonly record struct Corner(Vector3 Position, uint Color);

    const int Turns = 60;

    readonly WorldWindow window = new("Crowd", isUnhurried: true);
    readonly WorldShadow shadows;
    readonly Camera camera;
    readonly Shader plain, depth;
    List<(uint Buffer, int Length)> seen = [], casters = [];

    public CrowdPicture(Camera camera)
    {
        this.camera = camera;
        shadows = new(isFine: Display.HasGraphicsCard);
        plain = Raylib.LoadShaderFromMemory(
            "#version 330\nin vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; out vec4 tone; void main() { tone = vertexColor; gl_Position = mvp * vec4(vertexPosition, 1.0); }",
            "#version 330\nin vec4 tone; out vec4 result; void main() { result = tone; }");
        depth = Raylib.LoadShaderFromMemory(
            "#version 330\nin vec3 vertexPosition; uniform mat4 mvp; void main() { gl_Position = mvp * vec4(vertexPosition, 1.0); }",
            "#version 330\nvoid main() { }");
    }

    /// <summary>Tells how long it takes to draw what the camera sees, and to draw the same triangles with bare calls.</summary>
    public void Compare()
    {
        for (var i = 0; i < 4 * Turns; i++) Draw();                  // until everybody's clothes are joined, four people a frame
        Prepare();
        var (ours, bare) = (new List<double>(), new List<double>());
        var (ourWork, bareWork) = (TimeSpan.Zero, TimeSpan.Zero);
        for (var i = 0; i < Turns; i++)                              // in turns, so that a busy machine slows down both
        {
            var began = Environment.CpuUsage.TotalTime;
            ours.Add(Benchmark.Time(Draw));
            var middle = Environment.CpuUsage.TotalTime;
            bare.Add(Benchmark.Time(DrawPrepared));
            ourWork += middle - began;
            bareWork += Environment.CpuUsage.TotalTime - middle;
        }
        Benchmark.Print("triangles of the people", seen.Sum(static piece => piece.Length) / 3, "");
        Benchmark.Print("triangles of their shadows", casters.Sum(static piece => piece.Length) / 3, "");
        Benchmark.Print("draw the people alone", Benchmark.Median(ours), "ms");
        Benchmark.Print("the same triangles with bare calls", Benchmark.Median(bare), "ms");
        Benchmark.Print("ratio", Benchmark.Median([.. ours.Zip(bare, static (one, other) => one / other)]), "");
        Benchmark.Print("ratio of work, on all processors", ourWork / bareWork, "");
    }

    /// <summary>The frame as the game draws it.</summary>
    public void Draw() => window.Draw();

    /// <summary>Draws the triangles of the same frame where they stood when the buffers were made: the least that a picture of them costs.</summary>
    void DrawPrepared()
    {
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(0);
        shadows.Begin();
        DrawAll(casters, depth, shadows.View);
        Canvas.Resume();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        DrawAll(seen, plain, camera.ViewRotation * camera.Projection);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetCullFace(1);
        Rlgl.DisableDepthTest();
        WorldWindow.Finish();

        static void DrawAll(List<(uint Buffer, int Length)> pieces, Shader shader, Matrix4x4 view)
        {
            Rlgl.EnableShader(shader.Id);
            Rlgl.SetUniformMatrix(Raylib.GetShaderLocation(shader, "mvp"), Matrix4x4.Transpose(view));
            foreach (var (buffer, length) in pieces)
            {
                Rlgl.EnableVertexArray(buffer);
                Rlgl.DrawVertexArrayElements(0, length, null);
            }
        }
    }

    /// <summary>Puts all triangles that the game would draw now into buffers.</summary>
    void Prepare()
    {
        seen = Upload(camera.Seen.OfType<SkinnedRenderer>(),
            one => one.MeshWithin(WorldPainter.PixelAt(camera, Vector3.Distance(one.WorldBounds.Center, camera.Object.Position))));

        shadows.Aim(Stage.Sun!, camera);
        var way = Stage.Sun!.Object.Forward * WorldShadow.Depth;
        casters = Upload(Stage.Renderers.ToArray().OfType<SkinnedRenderer>().Where(one => one.CastsShadow
            && shadows.Meets(one.WorldBounds, way, camera)),
            one => one.MeshWithin(shadows.PixelSize));
    }

    /// <summary>Uploads triangles, in buffers as large as short indexes allow. Places are measured from the camera.</summary>
    List<(uint Buffer, int Length)> Upload(IEnumerable<SkinnedRenderer> people, Func<SkinnedRenderer, Mesh?> meshOf)
    {
        var (prepared, vertices, indexes) = (new List<(uint, int)>(), new List<Corner>(), new List<ushort>());
        foreach (var renderer in people)
        {
            if (meshOf(renderer) is not { Shape: var shape } mesh) continue;
            if (vertices.Count + shape.Corners.Length > ushort.MaxValue) Finish();
            indexes.AddRange(shape.Triangles.Select(corner => (ushort)(vertices.Count + corner)));
            var bones = renderer.Bones.Select((bone, i) => bone is null ? default : mesh.BindPoses[i] * bone.MatrixAround(camera.Object)).ToArray();
            foreach (var corner in shape.Corners)
            {
                var place = default(Matrix4x4);
                for (var i = 0; i < MeshCorner.MostBones; i++) place += bones[corner.BoneAt(i)] * (corner.WeightAt(i) / 255f);
                vertices.Add(new(Vector3.Transform(corner.Position, place), corner.Color));
            }
        }
        Finish();
        return prepared;

        void Finish()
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
        shadows.Dispose();
        window.Dispose();
    }
}
