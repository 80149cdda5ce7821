using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// The picture behind everything. It is painted once, and again when the light or the material changes; each frame only
/// lays it around the camera.
/// </summary>
sealed class WorldSky : IDisposable
{
    const int Width = 4096, Height = 1024;

    /// <summary>What the mountains are painted with, and what shines through it.</summary>
    static readonly Color ink = new(0.243f, 0.322f, 0.361f), paper = new(0.76f, 0.77f, 0.72f);

    readonly WorldShaders shaders;
    readonly uint target, empty;
    (Vector3 Sun, Color Color, Color Ink, Color Mist) painted;

    public WorldSky(WorldShaders shaders)
    {
        this.shaders = shaders;
        empty = Rlgl.LoadVertexArray();
        target = Rlgl.LoadFramebuffer();
        unsafe { Texture = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1); }
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.FramebufferAttach(target, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
    }

    public uint Texture { get; }

    /// <summary>Half a ball around the camera, and a floor under it, with places on the painting.</summary>
    public Mesh Dome { get; } = NewDome();

    /// <summary>The colour of the painted mountains, seen from afar.</summary>
    public static Color PeaksOf(Material sky) => Color.Lerp(paper * sky.Color, ink * sky.Tint, 0.4f);

    /// <summary>Brings the painting up to date.</summary>
    public void Prepare(Material sky, WorldView view)
    {
        var wanted = (view.TowardsSun, sky.Color, sky.Tint, view.Mist);
        if (painted == wanted) return;
        painted = wanted;

        var shader = shaders.Get("screen.vert", "skyPaint.frag");
        view.Use(shader);
        shader.Set(ShaderValue.Color, sky.Color);
        shader.Set(ShaderValue.Tint, ink * sky.Tint);
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, Width, Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(empty);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableFramebuffer();
        Rlgl.EnableDepthTest();
    }

    static Mesh NewDome()
    {
        const int sides = 64, rings = 24;
        var (positions, places, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        for (var ring = -1; ring <= rings; ring++)
            for (var side = 0; side <= sides; side++)
            {
                // Rings lie closer together near the horizon, as the painting does.
                var height = MathF.Max(ring, 0) / rings;
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                var (up, level) = ring < 0 ? (-1, 0) : MathF.SinCos(height * height * MathF.PI / 2);
                positions.Add(new(sin * level, up, cos * level));
                places.Add(new((float)side / sides, height));
            }
        for (var i = 0; i < positions.Count - sides - 2; i++) triangles.AddRange([i, i + 1, i + sides + 1, i + 1, i + sides + 2, i + sides + 1]);
        return new() { Positions = [.. positions], TexCoords = [.. places], Triangles = [.. triangles] };
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(target);
        Rlgl.UnloadTexture(Texture);
        Rlgl.UnloadVertexArray(empty);
    }
}
