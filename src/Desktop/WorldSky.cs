using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// The picture behind everything. It is painted once, and again when the light or the material changes; each frame only
/// lays it around the camera. A processor that draws paints it in strips, a frame each, and shows a small one meanwhile.
/// </summary>
sealed class WorldSky : IDisposable
{
    const int Width = 4096, Height = 1024, SmallWidth = 512, SmallHeight = 128;
    const int Strips = 32;

    /// <summary>What the mountains are painted with, and what shines through it.</summary>
    static readonly Color ink = new(0.243f, 0.322f, 0.361f), paper = new(0.76f, 0.77f, 0.72f);

    readonly WorldShaders shaders;
    readonly uint target, empty, smallTarget, whole, small;
    readonly bool isPaintedAtOnce;
    int stripsLeft;
    (Vector3 Sun, Color Color, Color Ink, Color Mist) painted;

    public WorldSky(WorldShaders shaders, bool isPaintedAtOnce)
    {
        (this.shaders, this.isPaintedAtOnce) = (shaders, isPaintedAtOnce);
        empty = Rlgl.LoadVertexArray();
        (target, whole) = NewTarget(Width, Height);
        (smallTarget, small) = NewTarget(SmallWidth, SmallHeight);
    }

    static unsafe (uint Target, uint Texture) NewTarget(int width, int height)
    {
        var target = Rlgl.LoadFramebuffer();
        var texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.FramebufferAttach(target, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return (target, texture);
    }

    public uint Texture => stripsLeft == 0 ? whole : small;

    /// <summary>Half a ball around the camera with a floor under it, and with places on the painting.</summary>
    public Mesh Dome { get; } = NewDome();

    /// <summary>The colour of the painted mountains, seen from afar.</summary>
    public static Color PeaksOf(Material sky) => Color.Lerp(paper * sky.Color, ink * sky.Tint, 0.4f);

    /// <summary>Brings the painting up to date.</summary>
    public void Prepare(Material sky, WorldView view)
    {
        var wanted = (view.TowardsSun, sky.Color, sky.Tint, view.Mist);
        if (painted != wanted)
        {
            painted = wanted;
            stripsLeft = isPaintedAtOnce ? 1 : Strips;
            if (!isPaintedAtOnce) Paint(sky, view, smallTarget, SmallWidth, SmallHeight);
        }
        if (stripsLeft == 0) return;
        stripsLeft--;
        if (!isPaintedAtOnce)
        {
            Rlgl.EnableScissorTest();
            Rlgl.Scissor(stripsLeft * Width / Strips, 0, Width / Strips, Height);
        }
        Paint(sky, view, target, Width, Height);
        Rlgl.DisableScissorTest();
    }

    void Paint(Material sky, WorldView view, uint target, int width, int height)
    {
        var shader = shaders.Get("screen.vert", "skyPaint.frag");
        view.Use(shader);
        shader.Set(ShaderValue.Color, sky.Color);
        shader.Set(ShaderValue.Tint, ink * sky.Tint);
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(empty);
        Rlgl.DrawVertexArray(0, 3);
        Canvas.Resume();
        Rlgl.EnableDepthTest();
    }

    static Mesh NewDome()
    {
        const int sides = 64, rings = 24;
        var (corners, triangles) = (new List<MeshCorner>(), new List<int>());
        for (var ring = -1; ring <= rings; ring++)
            for (var side = 0; side <= sides; side++)
            {
                // Rings lie closer together near the horizon, as the painting does.
                var height = MathF.Max(ring, 0) / rings;
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                var (up, level) = ring < 0 ? (-1, 0) : MathF.SinCos(height * height * MathF.PI / 2);
                corners.Add(new() { Position = new(sin * level, up, cos * level), TexCoord = new((float)side / sides, height) });
            }
        for (var i = 0; i < corners.Count - sides - 2; i++) triangles.AddRange([i, i + 1, i + sides + 1, i + 1, i + sides + 2, i + sides + 1]);
        return new(new MeshShape { Corners = [.. corners], Triangles = [.. triangles] });
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(target);
        Rlgl.UnloadFramebuffer(smallTarget);
        Rlgl.UnloadTexture(whole);
        Rlgl.UnloadTexture(small);
        Rlgl.UnloadVertexArray(empty);
    }
}
