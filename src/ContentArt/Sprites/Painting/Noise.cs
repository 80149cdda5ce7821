using System.Runtime.Intrinsics;

namespace Vantor.ContentArt;

/// <summary>Smooth noise over a plane, the same for the same seed.</summary>
readonly struct Noise(int seed)
{
    /// <summary>Directions of the slopes at the corners of a unit square: south-west, south-east, north-west, north-east.</summary>
    struct Square
    {
        public int X, Y, Seed;
        public Vector128<float> Cos, Sin;
    }

    const int Remembered = 1024;

    /// <summary>The squares that a thread has met last: whoever paints goes from point to point, and asks for the same ones over and over.</summary>
    [ThreadStatic] static Square[]? squares;

    /// <summary>The noise at a point, about -1 to 1, with one wave for each unit.</summary>
    public float At(float x, float y)
    {
        var (left, top) = (MathF.Floor(x), MathF.Floor(y));
        var (u, v) = (x - left, y - top);
        ref readonly var square = ref SquareAt((int)left, (int)top);
        var slopes = square.Cos * Vector128.Create(u, u - 1, u, u - 1) + square.Sin * Vector128.Create(v, v, v - 1, v - 1);
        var across = Ease(u);
        return Mix(Mix(slopes[0], slopes[1], across), Mix(slopes[2], slopes[3], across), Ease(v)) * 1.4f;
    }

    ref readonly Square SquareAt(int i, int j)
    {
        var all = squares ??= NoSquares();
        ref var square = ref all[(i * 73856093 ^ j * 19349663 ^ seed * 83492791) >>> 7 & Remembered - 1];
        if (square.X == i && square.Y == j && square.Seed == seed) return ref square;

        (square.X, square.Y, square.Seed) = (i, j, seed);
        var (a, b, c, d) = (Slope(i, j), Slope(i + 1, j), Slope(i, j + 1), Slope(i + 1, j + 1));
        (square.Cos, square.Sin) = (Vector128.Create(a.Cos, b.Cos, c.Cos, d.Cos), Vector128.Create(a.Sin, b.Sin, c.Sin, d.Sin));
        return ref square;
    }

    static Square[] NoSquares()
    {
        var none = new Square[Remembered];
        Array.Fill(none, new() { X = int.MinValue });
        return none;
    }

    /// <summary>The noise at a point with waves of many lengths, each half as long and half as high as the one before.</summary>
    public float Cloud(float x, float y, int octaves)
    {
        var (sum, height) = (0f, 1f);
        for (var i = 0; i < octaves; i++)
        {
            sum += At(x, y) * height;
            (x, y, height) = (x * 2.03f + 17.1f, y * 2.03f + 5.7f, height * 0.5f);
        }
        return sum * 0.6f;
    }

    (float Sin, float Cos) Slope(int i, int j)
    {
        var hash = (uint)(i * 374761393 + j * 668265263 + seed * 1274126177);
        hash = (hash ^ (hash >> 13)) * 1274126177;
        hash ^= hash >> 16;
        return MathF.SinCos(hash * (2 * MathF.PI / uint.MaxValue));
    }

    static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    static float Mix(float a, float b, float t) => a + (b - a) * t;
}
