using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// The graphics card's copies of textures: made when first drawn, brought up to date when their pixels changed, and
/// released when nobody in the program needs the texture any more.
/// </summary>
public sealed unsafe class TextureStore : IDisposable
{
    /// <param name="leftOut">How many of its largest sizes are missing.</param>
    sealed class Copy(uint id, int leftOut, ConcurrentQueue<uint> orphans)
    {
        public uint Id => id;
        public bool IsWhole => leftOut == 0;
        public int Version;

        ~Copy() => orphans.Enqueue(id);
    }

    /// <summary>How sizes of a picture are mixed. To mix two of them costs a processor that draws a tenth of its time, and is hardly seen.</summary>
    static int BetweenSizes => Display.HasGraphicsCard ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST;

    /// <summary>The time in a frame that arriving pictures may take.</summary>
    static readonly TimeSpan LongestFetch = TimeSpan.FromMilliseconds(5);

    /// <summary>Pixels of a picture that is read in less than a millisecond.</summary>
    const int QuicklyRead = 128 * 128;

    /// <summary>Pixels of a picture that takes more memory than it is worth while nobody looks closely.</summary>
    const int Large = 2048 * 1024;

    readonly CardCopies<Texture, Copy> copies = new();
    readonly ConcurrentQueue<uint> orphans = new();

    /// <summary>Pictures that other threads read and shrink.</summary>
    readonly ConditionalWeakTable<Texture, Task<PictureSizes>> underway = [];

    /// <summary>Whether the picture can be drawn without reading for long.</summary>
    public bool IsHere(Texture texture) =>
        copies.Find(texture) is not null || !texture.IsFromFile || texture.Width * texture.Height <= QuicklyRead;

    /// <summary>Begins to read a picture that will be drawn in this frame, so that several are read side by side.</summary>
    public void Begin(Texture texture)
    {
        if (!IsHere(texture)) Read(texture);
    }

    /// <summary>Gets pictures ready beside the frames. Those that have arrived are taken out of the set, a few in each frame.</summary>
    public void Fetch(HashSet<Asset> expected)
    {
        var started = Stopwatch.GetTimestamp();
        foreach (var asset in expected)
        {
            if (asset is not Texture texture) continue;
            if (!IsHere(texture))
            {
                if (!Read(texture).IsCompleted || Stopwatch.GetElapsedTime(started) > LongestFetch) continue;
                Get(texture);
            }
            expected.Remove(texture);
        }
    }

    Task<PictureSizes> Read(Texture texture) => underway.GetValue(texture, static texture =>
        Task.Run(() => new PictureSizes(texture)));

    /// <summary>The number by which the graphics library knows the texture.</summary>
    public uint Get(Texture texture)
    {
        if (copies.Find(texture) is not { } copy) copies.Keep(texture, copy = Upload(texture, UnseenSizes(texture)));
        else if (copy.Version != texture.Version) Update(texture, copy);
        return copy.Id;
    }

    /// <summary>Whether the picture is as sharp as it can be, or will be when it is here.</summary>
    public bool IsWhole(Texture texture) => copies.Find(texture)?.IsWhole ?? UnseenSizes(texture) == 0;

    /// <summary>Adds the largest sizes of a picture that somebody looks at closely, as soon as they have been read again.</summary>
    public void Complete(Texture texture, bool mustWait)
    {
        texture.Fineness = 1;
        if (copies.Find(texture) is null) return;
        if (Read(texture).IsCompleted || mustWait) copies.Keep(texture, Upload(texture, leftOut: 0));
    }

    /// <summary>
    /// How many sizes are larger than what the window shows. Where the processor draws they would lie in the program's memory: atlases are
    /// painted for windows twice as large, and people to be looked at from near.
    /// </summary>
    static int UnseenSizes(Texture texture)
    {
        if (Display.HasGraphicsCard || Canvas.IsLarge || !texture.IsFromFile || texture.Width * texture.Height < Large) return 0;
        return (int)MathF.Round(MathF.Log2(MathF.Max(texture.Fineness / Glyphs.Scale, 1)));
    }

    /// <inheritdoc cref="CardCopies{TAsset, TCopy}.LeaveWorld"/>
    public void LeaveWorld() => copies.LeaveWorld();

    /// <summary>Releases what is no longer used. To be called once a frame.</summary>
    public void Tidy()
    {
        while (orphans.TryDequeue(out var id)) Rlgl.UnloadTexture(id);
    }

    public void Dispose()
    {
        foreach (var copy in copies.All)
        {
            GC.SuppressFinalize(copy);
            Rlgl.UnloadTexture(copy.Id);
        }
        copies.Clear();
        Tidy();
    }

    /// <summary>
    /// Puts a picture on the graphics card. Those from files get smaller copies as well, or they would flicker where they are drawn small.
    /// </summary>
    Copy Upload(Texture texture, int leftOut)
    {
        var isDrawnInto = texture.Version > 0;
        texture.TakeChangedRows();
        uint id;
        if (isDrawnInto)
            fixed (byte* pixels = texture.Pixels) id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        else                                       // a small one is made here: other threads may be busy with a land for a second
            using (var sizes = underway.TryGetValue(texture, out var reading) ? reading.Result : new PictureSizes(texture)) id = sizes.Load(leftOut);
        underway.Remove(texture);
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, isDrawnInto ? Rlgl.TEXTURE_FILTER_LINEAR : BetweenSizes);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, wrap);
        return new(id, leftOut, orphans) { Version = texture.Version };
    }

    static void Update(Texture texture, Copy copy)
    {
        copy.Version = texture.Version;
        var (top, count) = texture.TakeChangedRows();
        fixed (byte* pixels = texture.Pixels)
            Rlgl.UpdateTexture(copy.Id, 0, top, texture.Width, count, PixelFormat.UncompressedR8G8B8A8, pixels + top * texture.Width * 4);
    }
}
