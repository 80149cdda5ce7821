using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// A picture's pixels with all its smaller copies behind them, each half as wide and high. Made by processors, as that can go on
/// beside the frames.
/// </summary>
static class PictureSizes
{
    const uint Even = 0x00FF00FF, Half = 0x00020002;

    public static int CountFor(int width, int height) => BitOperations.Log2((uint)Math.Max(width, height)) + 1;

    public static byte[] Make(ReadOnlySpan<byte> pixels, int width, int height)
    {
        var length = 0;
        for (var (x, y, left) = (width, height, CountFor(width, height)); left > 0; (x, y, left) = (Smaller(x), Smaller(y), left - 1))
            length += x * y;
        var all = GC.AllocateUninitializedArray<byte>(length * 4);
        pixels.CopyTo(all);

        var sizes = MemoryMarshal.Cast<byte, uint>(all.AsSpan());
        while (width > 1 || height > 1)
        {
            var smaller = sizes[(width * height)..];
            Shrink(sizes, width, height, smaller);
            sizes = smaller;
            (width, height) = (Smaller(width), Smaller(height));
        }
        return all;
    }

    static int Smaller(int side) => Math.Max(side / 2, 1);

    /// <summary>Each new pixel is the mean of four; a side of one pixel counts twice.</summary>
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
