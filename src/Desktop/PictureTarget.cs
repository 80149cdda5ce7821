using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A picture that is painted by the graphics card and used by it afterwards.</summary>
sealed partial class PictureTarget : IDisposable
{
    const int ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, BothFramebuffers = 0x8D40, ColorBuffer = 0x4000;

    readonly uint target = Rlgl.LoadFramebuffer();

    /// <param name="hasDepth">Whether it also knows how far away everything is.</param>
    public unsafe PictureTarget(int width, int height, bool hasDepth = false)
    {
        (Width, Height) = (width, height);
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.FramebufferAttach(target, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!hasDepth) return;
        Depth = Rlgl.LoadTextureDepth(width, height, false);
        Rlgl.FramebufferAttach(target, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public int Width { get; }

    public int Height { get; }

    public uint Texture { get; }

    public uint Depth { get; }

    /// <summary>The texture for the graphics library's own calls.</summary>
    public Texture2D Content => new() { Id = Texture, Width = Width, Height = Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };

    /// <summary>Lets all that is drawn from now on lie in this picture.</summary>
    public void Begin()
    {
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Copies another picture, or what the window shows so far.</summary>
    public void Take(PictureTarget? other)
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, other?.target ?? 0);
        Rlgl.BindFramebuffer(DrawFramebuffer, target);
        Blit(0, 0, other?.Width ?? Raylib.GetRenderWidth(), other?.Height ?? Raylib.GetRenderHeight(), 0, 0, Width, Height, ColorBuffer);
        Rlgl.BindFramebuffer(BothFramebuffers, 0);
    }

    // Declared here, as the library's wrapper leaves out the arguments.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int buffers);

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(target);
        Rlgl.UnloadTexture(Texture);
        if (Depth != 0) Rlgl.UnloadTexture(Depth);
    }
}
