using SkiaSharp;

namespace Vantor.Engine;

/// <summary>
/// A picture for drawing. Its pixels are decoded only when the window wants them, so that a program without one never
/// pays for them.
/// </summary>
public sealed class Texture : Asset
{
    const int LargestSide = 8192;

    readonly Func<byte[]>? read;
    byte[]? pixels;
    (int Top, int Count) changed;

    /// <param name="file">A picture as PNG or WebP.</param>
    /// <param name="readAgain">Gives the file once more, on any thread, so that it need not stay in memory.</param>
    public Texture(byte[] file, Func<byte[]>? readAgain = null)
    {
        read = readAgain ?? (() => file);
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("A texture is no picture file");
        (Width, Height) = (codec.Info.Width, codec.Info.Height);
        if (Math.Max(Width, Height) > LargestSide) throw new InvalidDataException($"A texture of {Width} by {Height} is too large");
    }

    /// <summary>An empty texture that the program draws into, such as the one that holds letters.</summary>
    public Texture(int width, int height)
    {
        (Width, Height) = (width, height);
        pixels = new byte[width * height * 4];
    }

    /// <summary>Whether the picture comes from a file, which takes its time to be read; else the program draws into it.</summary>
    public bool IsFromFile => read is not null;

    public int Width { get; }
    public int Height { get; }

    /// <summary>Whether the picture goes on beyond its edges instead of repeating the last pixel.</summary>
    public bool Repeats { get; init; }

    /// <summary>
    /// How many of the picture's pixels, side by side, lie on one of a usual window. The window makes it 1 when somebody looks closer.
    /// </summary>
    public float Fineness { get; set; } = 1;

    /// <summary>Counts the changes of the pixels, so that the window knows when to take them anew.</summary>
    public int Version { get; private set; }

    /// <summary>Red, green, blue and opacity of each pixel, from the top left on; colours are not multiplied.</summary>
    public byte[] Pixels
    {
        get
        {
            if (pixels is not null) return pixels;
            var decoded = new byte[Width * Height * 4];
            CopyTo(decoded);
            return decoded;
        }
    }

    /// <summary>To be called after drawing into <see cref="Pixels"/> of a texture that was made empty.</summary>
    public void Changed() => Changed(0, Height);

    public void Changed(int top, int rows)
    {
        var bottom = Math.Max(changed.Top + changed.Count, top + rows);
        changed = changed.Count == 0 ? (top, rows) : (Math.Min(changed.Top, top), bottom - Math.Min(changed.Top, top));
        Version++;
    }

    /// <summary>The rows that changed since this was last asked: the window needs to take only these anew.</summary>
    public (int Top, int Count) TakeChangedRows()
    {
        var taken = changed;
        changed = default;
        return taken;
    }

    /// <summary>Puts the picture's pixels into a larger whole. A damaged picture shows when it is drawn, and then as nothing.</summary>
    public unsafe void CopyTo(Span<byte> into)
    {
        into = into[..(Width * Height * 4)];
        if (pixels is not null)
        {
            pixels.CopyTo(into);
            return;
        }
        try
        {
            using var data = SKData.CreateCopy(read!());
            using var codec = SKCodec.Create(data);
            fixed (byte* start = into)
                if (codec?.GetPixels(new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)start)
                    is SKCodecResult.Success or SKCodecResult.IncompleteInput) return;
            Log.Warning($"The picture {Name} is damaged");
        }
        catch (Exception e) { Log.Failure(e, $"The picture {Name}"); }                   // its bundle was closed, or the disk failed
        into.Clear();
    }
}
