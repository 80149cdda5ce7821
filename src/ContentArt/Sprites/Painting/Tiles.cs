namespace Vantor.ContentArt;

/// <summary>
/// Goes over a picture square by square, on all cores. Points near each other need the same <see cref="Noise"/>, which remembers only its last
/// squares.
/// </summary>
static class Tiles
{
    const int Size = 32;

    public static void ForEach(int width, int height, Action<int, int> paint) => ForEach(0, 0, width, height, paint);

    public static void ForEach(int left, int top, int right, int bottom, Action<int, int> paint)
    {
        if (right <= left || bottom <= top) return;
        var columns = (right - left + Size - 1) / Size;
        Parallel.For(0, columns * ((bottom - top + Size - 1) / Size), tile =>
        {
            var (fromX, fromY) = (left + tile % columns * Size, top + tile / columns * Size);
            for (var y = fromY; y < Math.Min(fromY + Size, bottom); y++)
                for (var x = fromX; x < Math.Min(fromX + Size, right); x++) paint(x, y);
        });
    }
}
