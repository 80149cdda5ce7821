namespace Vantor.ContentArt;

/// <summary>Smooth chance over a plane, the same for the same seed.</summary>
readonly struct Noise(int seed)
{
    /// <summary>About -1 to 1, with one wave for each unit.</summary>
    public float At(float x, float y)
    {
        var (left, top) = (MathF.Floor(x), MathF.Floor(y));
        var (i, j) = ((int)left, (int)top);
        var (u, v) = (x - left, y - top);
        var (across, down) = (Ease(u), Ease(v));
        var upper = Mix(Slope(i, j, u, v), Slope(i + 1, j, u - 1, v), across);
        var lower = Mix(Slope(i, j + 1, u, v - 1), Slope(i + 1, j + 1, u - 1, v - 1), across);
        return Mix(upper, lower, down) * 1.4f;
    }

    /// <summary>Waves of many lengths, each half as long and half as high as the one before.</summary>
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

    float Slope(int i, int j, float u, float v)
    {
        var hash = (uint)(i * 374761393 + j * 668265263 + seed * 1274126177);
        hash = (hash ^ (hash >> 13)) * 1274126177;
        hash ^= hash >> 16;
        var (sin, cos) = MathF.SinCos(hash * (2 * MathF.PI / uint.MaxValue));
        return cos * u + sin * v;
    }

    static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    static float Mix(float a, float b, float t) => a + (b - a) * t;
}
