using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// The grass and flowers of open country, blade by blade: dense around the eye, wider and fewer farther on, and none where
/// the ground's painting says so. The graphics card makes them all from the ground's pictures and its heights.
/// </summary>
sealed class WorldGrass(WorldShaders shaders, TextureStore textures) : IDisposable
{
    /// <summary>Knots along each side of the map of heights.</summary>
    const int MapSize = 1024;

    /// <param name="Begins">Metres from the eye to the first blades; the last ones stand where the next ring begins.</param>
    /// <param name="Square">Metres along the side of the squares in which they are drawn.</param>
    /// <param name="Blades">How many stand along that side.</param>
    /// <param name="Width">Half the width of one, in metres.</param>
    /// <param name="Corners">A near blade bends; a far one is a triangle, and so is what a flower is painted on.</param>
    readonly record struct Ring(float Begins, float Ends, float Square, int Blades, float Width, int Corners, string Option = "");

    static readonly Ring[] rings =
    [
        new(0, 16, 4, 54, 0.016f, 9), new(16, 38, 8, 56, 0.032f, 3), new(38, 90, 16, 56, 0.070f, 3), new(90, 210, 40, 64, 0.17f, 3),
        new(0, 12, 4, 96, 0.011f, 3, "TURF"), new(0, 30, 8, 30, 0.036f, 3, "FLOWERS"),
    ];

    readonly uint empty = Rlgl.LoadVertexArray();

    /// <summary>The squares of each ring that the camera sees.</summary>
    readonly List<Vector4>[] squares = Array.ConvertAll(rings, static _ => new List<Vector4>());

    Texture? lightMap, painting;
    Task<float[]>? ground;
    Vector4 atlas;
    float[] heights = [];
    uint map;

    /// <summary>Whether blades of grass grow here: then clumps of grass need not stand for them.</summary>
    public bool Grows => heights.Length > 0;

    /// <summary>Follows a change of the zone. To be called once a frame.</summary>
    /// <param name="place">Where on its pictures the land lies; none while that is not known.</param>
    /// <param name="isUnhurried">Whether to wait for the heights, which else arrive some frames later.</param>
    public void Refresh(Vector4? place, bool isUnhurried)
    {
        var current = Stage.Surroundings?.LightMaps is [{ } first, ..] ? first : null;
        if (current != lightMap)
        {
            (lightMap, painting, ground, heights) = (null, null, null, []);
            if (place is not { } known) return;
            (lightMap, atlas) = (current, known);
            var pieces = new List<(Mesh Mesh, Matrix4x4 Place)>();
            foreach (var renderer in Stage.Renderers)
                if (renderer is MeshRenderer { Mesh: { } mesh, Material: { Shader: "Meadow", MainTexture: { } picture } })
                {
                    painting = picture;
                    pieces.Add((mesh, renderer.Object.WorldMatrix));
                }
            if (painting is null) return;
            ground = Task.Run(() => Survey(pieces, known));
        }
        if (ground is null || heights.Length > 0 || !isUnhurried && !ground.IsCompleted) return;
        heights = ground.Result;
        Upload();
    }

    /// <summary>The heights of all knots of the map, from its first row on.</summary>
    static float[] Survey(List<(Mesh Mesh, Matrix4x4 Place)> pieces, Vector4 atlas)
    {
        var heights = new float[MapSize * MapSize];
        foreach (var (mesh, place) in pieces)
        {
            var shape = mesh.Shape;
            var corners = Array.ConvertAll(shape.Corners, corner => Vector3.Transform(corner.Position, place));
            for (var i = 0; i < corners.Length; i++)
                corners[i] = new((corners[i].X * atlas.X + atlas.Z) * MapSize - 0.5f, corners[i].Y,
                    (corners[i].Z * atlas.Y + atlas.W) * MapSize - 0.5f);
            for (var i = 0; i < shape.Triangles.Length; i += 3)
                Cover(heights, corners[shape.Triangles[i]], corners[shape.Triangles[i + 1]], corners[shape.Triangles[i + 2]]);
        }
        return heights;
    }

    static void Cover(float[] heights, Vector3 a, Vector3 b, Vector3 c)
    {
        var area = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
        if (area == 0) return;
        var (min, max) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
        for (var z = Math.Max((int)MathF.Ceiling(min.Z), 0); z <= Math.Min(max.Z, MapSize - 1); z++)
            for (var x = Math.Max((int)MathF.Ceiling(min.X), 0); x <= Math.Min(max.X, MapSize - 1); x++)
            {
                var toB = ((x - a.X) * (c.Z - a.Z) - (c.X - a.X) * (z - a.Z)) / area;
                var toC = ((b.X - a.X) * (z - a.Z) - (x - a.X) * (b.Z - a.Z)) / area;
                if (toB >= -0.001f && toC >= -0.001f && toB + toC <= 1.001f) heights[z * MapSize + x] = a.Y + toB * (b.Y - a.Y) + toC * (c.Y - a.Y);
            }
    }

    unsafe void Upload()
    {
        if (map > 0) Rlgl.UnloadTexture(map);
        fixed (float* data = heights) map = Rlgl.LoadTexture(data, MapSize, MapSize, PixelFormat.UncompressedR32, 1);
        Rlgl.TextureParameters(map, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(map, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    /// <summary>Tells a shader how high the land lies, if that is known.</summary>
    public void Describe(WorldShader shader)
    {
        WorldShader.Bind(ShaderValue.Heights, map);
        shader.Set(ShaderValue.Atlas, Grows ? atlas : default);
    }

    public void Draw(WorldView view)
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(empty);
        WorldShader.Bind(ShaderValue.MainTexture, textures.Get(painting!));
        WorldShader.Bind(ShaderValue.LightMap, textures.Get(lightMap!));
        WorldShader.Bind(ShaderValue.Heights, map);
        for (var i = 0; i < rings.Length; i++)
        {
            var (ring, seen) = (rings[i], squares[i]);
            if (seen.Count == 0) continue;
            var shader = shaders.Get("grass.vert", "grass.frag", ring.Option);
            view.Use(shader);
            shader.Set(ShaderValue.TakesShadow, 1f);
            shader.Set(ShaderValue.Atlas, atlas);
            shader.Set(ShaderValue.Ring, new Vector4(ring.Begins, ring.Ends, ring.Width, ring.Corners));
            shader.Set(ShaderValue.Records, CollectionsMarshal.AsSpan(seen));
            Rlgl.DrawVertexArrayInstanced(0, ring.Blades * ring.Blades * ring.Corners, seen.Count);
        }
    }

    /// <summary>Finds the squares to draw, for as long as the camera stays where it is.</summary>
    public void Look(Camera camera)
    {
        for (var i = 0; i < rings.Length; i++) FindSquares(rings[i], camera, squares[i]);
    }

    void FindSquares(Ring ring, Camera camera, List<Vector4> seen)
    {
        seen.Clear();
        var (eye, size) = (camera.Object.Position, ring.Square);
        for (var x = MathF.Floor((eye.X - ring.Ends) / size) * size; x < eye.X + ring.Ends; x += size)
            for (var z = MathF.Floor((eye.Z - ring.Ends) / size) * size; z < eye.Z + ring.Ends; z += size)
            {
                var middle = new Vector3(x + size / 2, 0, z + size / 2);
                var (column, row) = ((int)((middle.X * atlas.X + atlas.Z) * MapSize), (int)((middle.Z * atlas.Y + atlas.W) * MapSize));
                if (column is < 0 or >= MapSize || row is < 0 or >= MapSize) continue;
                middle.Y = heights[row * MapSize + column];
                var half = new Vector3(size / 2, 1 + size / 2, size / 2);
                var (away, reach) = (Vector3.Distance(middle, eye), half.Length());
                if (away - reach < ring.Ends && away + reach > ring.Begins * 0.76f
                    && camera.SeesShadow(new(middle - half, middle + half), Vector3.Zero)) seen.Add(new(x, z, size, ring.Blades));
            }
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(empty);
        if (map > 0) Rlgl.UnloadTexture(map);
    }
}
