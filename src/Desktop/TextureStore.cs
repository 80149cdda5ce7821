using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// The graphics card's copies of textures: made when first drawn, brought up to date when their pixels changed, and
/// released when nobody in the program refers to the texture any more.
/// </summary>
public sealed unsafe class TextureStore : IDisposable
{
    sealed class Copy(uint id, ConcurrentQueue<uint> orphans)
    {
        public uint Id => id;
        public int Version;

        ~Copy() => orphans.Enqueue(id);
    }

    /// <summary>Mixing two sizes of a picture costs a processor that draws a tenth of its time, and is hardly seen.</summary>
    static readonly int BetweenSizes = Display.HasGraphicsCard ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST;

    readonly ConditionalWeakTable<Texture, Copy> copies = [];
    readonly ConcurrentQueue<uint> orphans = new();

    /// <summary>The number by which the graphics library knows the texture.</summary>
    public uint Get(Texture texture)
    {
        if (!copies.TryGetValue(texture, out var copy)) copies.Add(texture, copy = new(Upload(texture), orphans) { Version = texture.Version });
        else if (copy.Version != texture.Version) Update(texture, copy);
        return copy.Id;
    }

    /// <summary>Releases what is no longer used. To be called once a frame.</summary>
    public void Tidy()
    {
        while (orphans.TryDequeue(out var id)) Rlgl.UnloadTexture(id);
    }

    public void Dispose()
    {
        foreach (var (_, copy) in copies)
        {
            GC.SuppressFinalize(copy);
            Rlgl.UnloadTexture(copy.Id);
        }
        copies.Clear();
        Tidy();
    }

    /// <summary>Pictures from files get smaller copies as well, or they would flicker where they are drawn small.</summary>
    static uint Upload(Texture texture)
    {
        var isDrawnInto = texture.Version > 0;
        texture.TakeChangedRows();
        uint id;
        fixed (byte* pixels = texture.Pixels)
            id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        var sizes = 1;
        if (!isDrawnInto) Rlgl.GenTextureMipmaps(id, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, &sizes);
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, sizes > 1 ? BetweenSizes : Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, wrap);
        return id;
    }

    static void Update(Texture texture, Copy copy)
    {
        copy.Version = texture.Version;
        var (top, count) = texture.TakeChangedRows();
        fixed (byte* pixels = texture.Pixels)
            Rlgl.UpdateTexture(copy.Id, 0, top, texture.Width, count, PixelFormat.UncompressedR8G8B8A8, pixels + top * texture.Width * 4);
    }
}
