using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// Whatever lies or stands on open land around the eye, as seen from above: earth closes in around it and lies in its shade, and no grass
/// grows on it. Nothing of that moves, so it is drawn anew only when the eye has gone a few steps.
/// </summary>
sealed class WorldPlan : IDisposable
{
    const int Pixels = 2048;

    /// <summary>Half the width of what the plan shows, and how far the eye goes until it shows something else, in metres.</summary>
    const float Reach = 27, Step = 6;

    /// <summary>How far above and below the eye land may lie.</summary>
    const float Depth = 60;

    readonly uint target = Rlgl.LoadFramebuffer(), depth;
    Texture? land;
    Vector2? middle;

    public unsafe WorldPlan()
    {
        Texture = Rlgl.LoadTexture(null, Pixels, Pixels, PixelFormat.UncompressedGrayscale, 1);
        Rlgl.FramebufferAttach(target, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        depth = Rlgl.LoadTextureDepth(Pixels, Pixels, false);
        Rlgl.FramebufferAttach(target, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public uint Texture { get; }

    /// <summary>For shaders: its middle on the land, the share of its width that a metre takes, and how many pixels that has.</summary>
    public Vector4 Place => middle is { } at ? new(at.X, at.Y, 0.5f / Reach, Pixels) : default;

    /// <summary>Whether the plan must be drawn anew for an eye there.</summary>
    /// <param name="land">Tells lands apart.</param>
    public bool Follow(Vector3 eye, Texture? land)
    {
        var nearest = new Vector2(MathF.Round(eye.X / Step), MathF.Round(eye.Z / Step)) * Step;
        if (nearest == middle && land == this.land) return false;
        (middle, this.land) = (nearest, land);
        return true;
    }

    public void Forget() => middle = null;

    /// <summary>Has the plan drawn anew: something is missing in it that will be there soon.</summary>
    public void DrawAgain() => land = null;

    public bool Meets(in Bounds bounds)
    {
        var (away, half) = (bounds.Center - new Vector3(middle!.Value.X, 0, middle.Value.Y), bounds.Size / 2);
        return MathF.Abs(away.X) < Reach + half.X && MathF.Abs(away.Z) < Reach + half.Z;
    }

    /// <summary>The matrix from a place as seen by the eye to the plan.</summary>
    public Matrix4x4 ViewFrom(Vector3 eye)
    {
        var offset = (new Vector2(eye.X, eye.Z) - middle!.Value) / Reach;
        return new(1 / Reach, 0, 0, 0, 0, 0, -1 / Depth, 0, 0, 1 / Reach, 0, 0, offset.X, offset.Y, 0, 1);
    }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, Pixels, Pixels);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Makes the smaller sizes, which tell how much lies around a place.</summary>
    public unsafe void End()
    {
        int sizes;
        Rlgl.ActiveTextureSlot(0);
        Rlgl.GenTextureMipmaps(Texture, Pixels, Pixels, PixelFormat.UncompressedGrayscale, &sizes);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(target);
        Rlgl.UnloadTexture(Texture);
        Rlgl.UnloadTexture(depth);
    }
}
