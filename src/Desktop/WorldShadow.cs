using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>The world near a camera as the sun sees it: how far its light gets.</summary>
sealed class WorldShadow : IDisposable
{
    readonly int pixels;

    /// <summary>Half the width of the area that has shadows, and how far ahead of the camera its middle lies, in metres.</summary>
    readonly float reach, ahead;

    /// <summary>How far above and below that middle things still cast shadows.</summary>
    public const float Depth = 60;

    /// <summary>Metres of the world that a pixel of the shadow map covers.</summary>
    public float PixelSize => 2 * reach / pixels;

    /// <summary>Metres from the camera at which shadows have faded away.</summary>
    public float Farthest => reach + ahead * 0.8f;

    readonly uint target;
    ViewVolume volume;

    /// <param name="isFine">Whether there is time for legs to have a shadow, which joins whoever runs to the ground, and for shadows far away.</param>
    public WorldShadow(bool isFine)
    {
        (pixels, reach, ahead) = isFine ? (2048, 22f, 12f) : (768, 16f, 9f);
        target = Rlgl.LoadFramebuffer();
        Texture = Rlgl.LoadTextureDepth(pixels, pixels, false);
        Rlgl.FramebufferAttach(target, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        if (!Rlgl.FramebufferComplete(target)) throw new InvalidOperationException("The graphics library cannot draw shadows");
    }

    public uint Texture { get; }

    /// <summary>The matrix from a place as seen from the camera to the sun's picture.</summary>
    public Matrix4x4 View { get; private set; }

    /// <summary>For shaders: where shadows begin to fade and end, one pixel in metres, and that there are any.</summary>
    public Vector4 Range => new(reach * 0.9f, Farthest, PixelSize, 1);

    /// <summary>Whether a box throws its shadow where there are any.</summary>
    /// <param name="way">How far and where to the shadow is thrown.</param>
    public bool Meets(in Bounds bounds, Vector3 way, Camera camera)
    {
        if (!volume.Meets(bounds) || !camera.SeesShadow(bounds, way)) return false;
        var eye = camera.Object.Position - bounds.Center;
        var nearest = way * Math.Clamp(Vector3.Dot(eye, way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(eye, nearest) < Farthest + bounds.Size.Length() / 2;
    }

    /// <summary>
    /// Points the sun's view at what lies ahead of the camera. It moves in steps of whole pixels, or edges would
    /// shimmer while the camera moves.
    /// </summary>
    public void Aim(DirectionalLight sun, Camera camera)
    {
        var (right, up, forward) = (sun.Object.Right, sun.Object.Up, sun.Object.Forward);
        var eye = camera.Object.Position;
        var level = (camera.Object.Forward with { Y = 0 }).Normalized();
        var middle = eye + level * ahead;
        middle -= right * Rest(Vector3.Dot(middle, right)) + up * Rest(Vector3.Dot(middle, up));

        volume = new(middle, sun.Object.Rotation, new(reach), isParallel: true, -Depth, Depth);
        var offset = eye - middle;
        View = new Matrix4x4(right.X, up.X, forward.X, 0, right.Y, up.Y, forward.Y, 0, right.Z, up.Z, forward.Z, 0,
            Vector3.Dot(offset, right), Vector3.Dot(offset, up), Vector3.Dot(offset, forward), 1)
            * Matrix4x4.CreateScale(1 / reach, 1 / reach, 1 / Depth);

        float Rest(float length) => length % PixelSize;
    }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, pixels, pixels);
        Rlgl.ClearScreenBuffers();
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(target);
        Rlgl.UnloadTexture(Texture);
    }
}
