using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// What a lens and a developed picture do to the world, once it is drawn: what is bright shines over its edges, tones lie
/// deeper, and the corners a little darker.
/// </summary>
sealed class WorldLens(WorldShaders shaders) : IDisposable
{
    /// <summary>Light is spread in a picture so many times smaller, where a few pixels reach far.</summary>
    const int Smaller = 4;

    readonly uint empty = Rlgl.LoadVertexArray();
    PictureTarget? seen, bright, spread;

    /// <summary>What the window shows so far, for water that mirrors it.</summary>
    public uint Look(int width, int height)
    {
        if (seen is null || (seen.Width, seen.Height) != (width, height)) Resize(width, height);
        seen!.TakeWindow();
        return seen.Texture;
    }

    /// <summary>Develops what lies in the window so far.</summary>
    /// <param name="sun">Where it stands in the picture, and how clearly its rays are seen.</param>
    public void Develop(int width, int height, Vector3 sun)
    {
        Look(width, height);

        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.EnableVertexArray(empty);
        var (light, free) = (bright!, spread!);
        Paint("lensBright.frag", seen!, light);
        if (sun.Z > 0)
        {
            var rays = shaders.Get("screen.vert", "lensRays.frag");
            rays.Use();
            rays.Set(ShaderValue.SunPlace, new Vector4(sun, 0));
            Paint("lensRays.frag", light, free);
            (light, free) = (free, light);
        }
        Paint("lensSpread.frag", light, free);
        WorldShader.Bind(ShaderValue.Grain, free.Texture);
        Paint("lens.frag", seen!, null);
        Rlgl.EnableColorBlend();
        Rlgl.EnableDepthTest();
    }

    void Paint(string fragments, PictureTarget from, PictureTarget? to)
    {
        var shader = shaders.Get("screen.vert", fragments);
        shader.Use();
        WorldShader.Bind(ShaderValue.MainTexture, from.Texture);
        if (to is null) Rlgl.Viewport(0, 0, seen!.Width, seen.Height);
        else to.Begin();
        Rlgl.DrawVertexArray(0, 3);
        if (to is not null) Rlgl.DisableFramebuffer();
    }

    void Resize(int width, int height)
    {
        Release();
        seen = new(width, height);
        bright = new(width / Smaller, height / Smaller);
        spread = new(width / Smaller, height / Smaller);
    }

    void Release()
    {
        seen?.Dispose();
        bright?.Dispose();
        spread?.Dispose();
    }

    public void Dispose()
    {
        Release();
        Rlgl.UnloadVertexArray(empty);
    }
}
