using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// What a lens and a developed picture do to the world, once it is drawn: corners and whatever stands close together lie in
/// soft shade, what is bright shines over its edges, the distance is soft, and the light leads to whom the camera looks at.
/// </summary>
sealed class WorldLens(WorldShaders shaders) : IDisposable
{
    /// <summary>Light is spread in a picture so many times smaller than the window, where a few pixels reach far.</summary>
    const int Smaller = 4;

    /// <summary>Metres beyond which all counts as equally far away.</summary>
    public const float Farthest = 100;

    readonly uint empty = Rlgl.LoadVertexArray();
    PictureTarget? seen, shade, bright, spread;

    /// <summary>What is seen so far, for water that mirrors it.</summary>
    public uint Look()
    {
        Resize();
        Canvas.CopyTo(seen!);
        return seen!.Texture;
    }

    /// <summary>Lets what is drawn from now on, until the canvas goes on, tell how far away everything is.</summary>
    public void BeginDistances()
    {
        Resize();
        seen!.Begin();
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Goes on with the distances that are there.</summary>
    public void ResumeDistances() => seen!.Begin();

    /// <summary>Lays shade where little light gets between things. To be called when everything solid is drawn, and nothing else.</summary>
    public void Shade(WorldView view)
    {
        Begin();
        WorldShader.Bind(ShaderValue.Depth, seen!.Depth);
        Paint("lensShade.frag", seen, shade, view);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Multiplied);
        Paint("lensContact.frag", shade!, null, view);
        End();
    }

    /// <summary>Develops what is seen so far.</summary>
    public void Develop(WorldView view)
    {
        Look();
        Begin();
        var (light, free) = (bright!, spread!);
        Paint("lensBright.frag", seen!, light, view);
        if (view.SunPlace is { Z: > 0 } sun)
        {
            var rays = shaders.Get("screen.vert", "lensRays.frag");
            rays.Use();
            rays.Set(ShaderValue.SunPlace, new Vector4(sun, 0));
            Paint("lensRays.frag", light, free, view);
            (light, free) = (free, light);
        }
        Paint("lensSpread.frag", light, free, view);
        WorldShader.Bind(ShaderValue.Grain, free.Texture);
        WorldShader.Bind(ShaderValue.Depth, seen!.Depth);
        Paint("lens.frag", seen, null, view);
        End();
    }

    void Begin()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
    }

    static void End()
    {
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableColorBlend();
        Rlgl.EnableDepthTest();
    }

    void Paint(string fragments, PictureTarget from, PictureTarget? to, WorldView view)
    {
        var shader = shaders.Get("screen.vert", fragments);
        view.Use(shader);
        WorldShader.Bind(ShaderValue.MainTexture, from.Texture);
        if (to is null) Canvas.Resume();
        else to.Begin();
        Rlgl.EnableVertexArray(empty);
        Rlgl.DrawVertexArray(0, 3);
    }

    void Resize()
    {
        var (width, height) = (Canvas.Width, Canvas.Height);
        if (seen is not null && (seen.Width, seen.Height) == (width, height)) return;
        Release();
        seen = new(width, height, hasDepth: true);
        shade = new(width / 2, height / 2);
        bright = new(Raylib.GetRenderWidth() / Smaller, Raylib.GetRenderHeight() / Smaller);
        spread = new(bright.Width, bright.Height);
    }

    void Release()
    {
        seen?.Dispose();
        shade?.Dispose();
        bright?.Dispose();
        spread?.Dispose();
    }

    public void Dispose()
    {
        Release();
        Rlgl.UnloadVertexArray(empty);
    }
}
