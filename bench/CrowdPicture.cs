using Raylib_cs;
using Vantor.Desktop;
using Color = Vantor.Engine.Color;
using Mesh = Vantor.Engine.Mesh;

namespace Vantor.Bench;

/// <summary>
/// Dresses a crowd and draws it as the game does; next to that, the same triangles from a buffer that was prepared
/// before, with nothing but the graphics library's own calls.
/// </summary>
sealed unsafe class CrowdPicture : IDisposable
{
    /// <summary>Separately loaded parts of an actor, as hair, face, body, legs and weapon are.</summary>
    const int Parts = 5;

    /// <summary>Kinds of each part; actors of one kind share its mesh.</summary>
    const int Kinds = 12;

    /// <summary>The game lets nobody cast a shadow who stands farther from the camera.</summary>
    const float ShadowsEnd = 20;

    const int Sides = 6, Rings = 4;

    readonly record struct Corner(Vector3 Position, uint Color);

    readonly TextureStore textures = new();
    readonly WorldPainter painter;
    readonly Camera camera;
    readonly Dictionary<(int Bones, int Part, int Kind), Mesh> meshes = [];
    readonly List<(uint Buffer, int Length)> prepared = [];
    readonly Shader plain;
    readonly int plainView;

    public CrowdPicture(Crowd crowd)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(1280, 720, "Crowd");
        painter = new(textures);
        camera = new SceneObject("camera") { LocalPosition = new(0, 12, -60), LocalRotation = Geometry.Rotation(12, 0, 0) }.Add<Camera>();
        new SceneObject("sun") { LocalRotation = Geometry.Rotation(45, 30, 0) }.Add<DirectionalLight>();

        var first = 0;
        for (var i = 0; i < crowd.Actors.Count; i++)
        {
            var bones = crowd.Bones.Skip(first).TakeWhile((bone, number) => number == 0 || bone.Name != "Bone 0").ToList();
            first += bones.Count;
            for (var part = 0; part < Parts; part++) Dress(crowd.Actors[i].Object, bones, part, i % Kinds);
        }
        plain = Raylib.LoadShaderFromMemory(
            "#version 330\nin vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; out vec4 tone; void main() { tone = vertexColor; gl_Position = mvp * vec4(vertexPosition, 1.0); }",
            "#version 330\nin vec4 tone; out vec4 result; void main() { result = tone; }");
        plainView = Raylib.GetShaderLocation(plain, "mvp");
    }

    public int Triangles { get; private set; }

    /// <summary>The frame as the game draws it.</summary>
    public void Draw()
    {
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        painter.Draw();
        Finish();
    }

    /// <summary>The same triangles, where they stood when the buffer was made.</summary>
    public void DrawPrepared()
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

    void Dress(SceneObject actor, List<SceneObject> bones, int part, int kind)
    {
        if (!meshes.TryGetValue((bones.Count, part, kind), out var mesh))
            meshes[(bones.Count, part, kind)] = mesh = NewPart(bones, part, new(0.2f + kind * 0.06f, 0.3f + part * 0.12f, 0.5f));
        var renderer = actor.Add<SkinnedRenderer>();
        renderer.Mesh = mesh;
        renderer.Bones = [.. bones];
        renderer.CastsShadow = Vector3.Distance(actor.Position, camera.Object.Position) < ShadowsEnd;
    }

    /// <summary>A sleeve around each of a part's bones; its upper half follows the bone above as well.</summary>
    static Mesh NewPart(List<SceneObject> bones, int part, Color color)
    {
        var places = new Vector3[bones.Count];
        for (var i = 1; i < places.Length; i++) places[i] = places[bones.IndexOf(bones[i].Parent!)] + bones[i].LocalPosition;

        var (positions, normals, triangles) = (new List<Vector3>(), new List<Vector3>(), new List<int>());
        var (indexes, weights) = (new List<(byte, byte, byte, byte)>(), new List<Vector4>());
        for (var bone = part; bone < bones.Count; bone += Parts)
            for (var ring = 0; ring < Rings; ring++)
                for (var side = 0; side < Sides; side++)
                {
                    var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
                    var corner = positions.Count;
                    positions.Add(places[bone] + new Vector3(cos * 0.1f, ring * 0.1f / (Rings - 1), sin * 0.1f));
                    normals.Add(new(cos, 0, sin));
                    indexes.Add(((byte)bone, (byte)Math.Max(bones.IndexOf(bones[bone].Parent!), 0), 0, 0));
                    weights.Add(ring < 2 ? new(1, 0, 0, 0) : new(0.7f, 0.3f, 0, 0));
                    if (ring == Rings - 1) continue;
                    var next = side == Sides - 1 ? corner + 1 - Sides : corner + 1;
                    triangles.AddRange([corner, corner + Sides, next + Sides, corner, next + Sides, next]);
                }
        return new()
        {
            Positions = [.. positions],
            Normals = [.. normals],
            Colors = [.. Enumerable.Repeat(color.Packed, positions.Count)],
            BoneIndexes = [.. indexes],
            BoneWeights = [.. weights],
            BindPoses = [.. places.Select(place => Matrix4x4.CreateTranslation(-place))],
            Triangles = [.. triangles],
            Bounds = Bounds.Around([.. positions]),
        };
    }

    /// <summary>Puts all triangles that the camera sees now into buffers, as large as short indexes allow.</summary>
    public void Prepare()
    {
        var (vertices, indexes) = (new List<Corner>(), new List<ushort>());
        foreach (var renderer in camera.Seen.OfType<SkinnedRenderer>())
        {
            var mesh = renderer.Mesh!;
            if (vertices.Count + mesh.Positions.Length > ushort.MaxValue) Upload();
            var bones = renderer.Bones.Select((bone, i) => mesh.BindPoses[i] * bone!.WorldMatrix).ToArray();
            indexes.AddRange(mesh.Triangles.Select(corner => (ushort)(vertices.Count + corner)));
            for (var i = 0; i < mesh.Positions.Length; i++)
            {
                var (a, b, _, _) = mesh.BoneIndexes[i];
                var position = Vector3.Lerp(Vector3.Transform(mesh.Positions[i], bones[a]), Vector3.Transform(mesh.Positions[i], bones[b]), mesh.BoneWeights[i].Y);
                vertices.Add(new(position, mesh.Colors[i]));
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
            Triangles += indexes.Count / 3;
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
