using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// A picture's pixels with all its smaller copies behind them, each half as wide and high. Made by processors, as that can go on
/// beside the frames. They lie outside the program's own memory, which would keep their place for long after they were uploaded.
/// </summary>
sealed unsafe class PictureSizes : IDisposable
{
    const uint Even = 0x00FF00FF, Half = 0x00020002;

    readonly int width, height;
    byte* start;

    public static int CountFor(int width, int height) => BitOperations.Log2((uint)Math.Max(width, height)) + 1;

    public PictureSizes(Texture picture)
    {
        var (width, height) = (this.width, this.height) = (picture.Width, picture.Height);
        var length = 0;
        for (var (x, y, left) = (width, height, CountFor(width, height)); left > 0; (x, y, left) = (Smaller(x), Smaller(y), left - 1))
            length += x * y;
        start = (byte*)NativeMemory.Alloc((nuint)length * sizeof(uint));
        picture.CopyTo(new(start, length * sizeof(uint)));

        var sizes = new Span<uint>(start, length);
        while (width > 1 || height > 1)
        {
            var smaller = sizes[(width * height)..];
            Shrink(sizes, width, height, smaller);
            sizes = smaller;
            (width, height) = (Smaller(width), Smaller(height));
        }
    }

    ~PictureSizes() => Dispose();

    /// <summary>Puts the sizes on the graphics card.</summary>
    /// <param name="leftOut">How many of the largest sizes are not needed there.</param>
    /// <returns>The number by which the graphics library knows the texture.</returns>
    public uint Load(int leftOut)
    {
        var pixels = start;
        var (x, y) = (width, height);
        for (var i = 0; i < leftOut; i++)
        {
            pixels += x * y * sizeof(uint);
            (x, y) = (Smaller(x), Smaller(y));
        }
        return Rlgl.LoadTexture(pixels, x, y, PixelFormat.UncompressedR8G8B8A8, CountFor(x, y));
    }

    /// <summary>Makes a square picture the one by which task bars show the window. They choose among its sizes.</summary>
    public void ShowInTaskBar()
    {
        const int smallest = 16;
        var images = stackalloc Image[CountFor(width, height)];
        var pixels = start;
        var count = 0;
        for (var side = width; side >= smallest; side = Smaller(side))
        {
            images[count++] = new() { Data = pixels, Width = side, Height = side, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            pixels += side * side * sizeof(uint);
        }
        Raylib.SetWindowIcons(images, count);
    }

    public void Dispose()
    {
        NativeMemory.Free(start);
        start = null;
        GC.SuppressFinalize(this);
    }

    static int Smaller(int side) => Math.Max(side / 2, 1);

    /// <summary>Makes the next smaller size. Each new pixel is the mean of four; a side of one pixel counts twice.</summary>
    static void Shrink(ReadOnlySpan<uint> from, int width, int height, Span<uint> into)
    {
        var (columns, rows) = (Smaller(width), Smaller(height));
        var right = width > 1 ? 1 : 0;
        for (var y = 0; y < rows; y++)
        {
            var above = from.Slice(y * 2 * width, width);
            var below = height > 1 ? from.Slice((y * 2 + 1) * width, width) : above;
            var row = into.Slice(y * columns, columns);
            for (var x = 0; x < row.Length; x++)
            {
                var (a, b, c, d) = (above[x * 2], above[x * 2 + right], below[x * 2], below[x * 2 + right]);
                var even = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Half >> 2 & Even;
                var odd = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Half >> 2 & Even;
                row[x] = even | odd << 8;
            }
        }
    }
}
