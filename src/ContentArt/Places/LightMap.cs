using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The light on the ground of a place, as a picture from above: the colours are the light of the sky and of lamps, the opacity is that of the sun.
/// </summary>
/// <param name="sun">The direction towards the sun.</param>
/// <param name="sky">The light of the sky at a point with nothing near it.</param>
/// <param name="tolerance">Metres that the ground among the obstacles may be off at a point.</param>
sealed class LightMap(
    Land land, RayTree obstacles, Vector3 sun, Func<Vector3, Color> sky, Lamps lamps, Func<Vector2, float> tolerance)
{
    const int Size = 1024, SkySize = Size / 2;

    /// <summary>Metres at which walls and trees still darken the ground around them.</summary>
    const float Reach = 9;

    public byte[] Paint()
    {
        var soft = Blur(Skylight(), SkySize);
        var direct = Blur(Sunlight(), Size);
        using var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var memory = picture.GetPixels();
        Parallel.For(0, Size, y =>
        {
            var row = new byte[Size * 4];
            for (var x = 0; x < Size; x++)
            {
                var light = Between(soft, SkySize, x * 0.5f - 0.25f, y * 0.5f - 0.25f);
                light /= Math.Max(1, Math.Max(light.X, Math.Max(light.Y, light.Z)));      // bright lamps keep their colour
                row[x * 4] = (byte)(light.X * 255);
                row[x * 4 + 1] = (byte)(light.Y * 255);
                row[x * 4 + 2] = (byte)(light.Z * 255);
                row[x * 4 + 3] = (byte)(direct[y * Size + x].X * 255);
            }
            Marshal.Copy(row, 0, memory + y * Size * 4, row.Length);
        });
        return picture.ToPng();
    }

    Vector3[] Sunlight()
    {
        const int Together = 8;
        var values = new Vector3[Size * Size];
        Parallel.For(0, Size, y =>
        {
            Span<Vector3> points = stackalloc Vector3[Together];
            for (var x = 0; x < Size; x += Together)
            {
                for (var i = 0; i < Together; i++) points[i] = Spot(x + i, y, Size).Point;
                var blocked = obstacles.Blocked(points, sun, 150);
                for (var i = 0; i < Together; i++) values[y * Size + x + i] = (blocked >> i & 1) == 0 ? Vector3.One : Vector3.Zero;
            }
        });
        return values;
    }

    Vector3[] Skylight()
    {
        var values = new Vector3[SkySize * SkySize];
        Parallel.For(0, SkySize, y =>
        {
            for (var x = 0; x < SkySize; x++) values[y * SkySize + x] = LightAround(Spot(x, y, SkySize));
        });
        return values;
    }

    Vector3 LightAround((Vector3 Point, Vector3 Normal) spot)
    {
        var (point, normal) = spot;
        var color = sky(point);
        if (color == Color.Black) return default;                                // black marks the inside of rock, where nobody looks

        var shade = 0.5f + 0.5f * obstacles.OpenShare(point, normal, Reach, 20);
        return lamps.At(point, normal, obstacles)                                // bluish in the shade
            + new Vector3(color.R * shade, color.G * MathF.Pow(shade, 0.97f), color.B * MathF.Pow(shade, 0.90f));
    }

    /// <summary>The point of the ground at a pixel of a picture with a size, raised a little above it.</summary>
    (Vector3 Point, Vector3 Normal) Spot(int x, int y, int size)
    {
        var point = land.Min + (land.Max - land.Min) * new Vector2(x + 0.5f, size - y - 0.5f) / size;
        var normal = land.Normal(point);
        return (land.On(point) + normal * (0.11f + tolerance(point)), normal);
    }

    /// <summary>Softens edges by a pixel or two, so that no steps show.</summary>
    static Vector3[] Blur(Vector3[] values, int size)
    {
        foreach (var step in new[] { 1, size })
        {
            var before = values;
            values = new Vector3[before.Length];
            for (var i = 0; i < values.Length; i++)
            {
                var (left, right) = (Math.Max(i - step, i % step), Math.Min(i + step, values.Length - 1));
                values[i] = before[left] * 0.25f + before[i] * 0.5f + before[right] * 0.25f;
            }
        }
        return values;
    }

    static Vector3 Between(Vector3[] values, int size, float x, float y)
    {
        (x, y) = (Math.Clamp(x, 0, size - 1.001f), Math.Clamp(y, 0, size - 1.001f));
        var (left, top) = ((int)x, (int)y);
        var i = top * size + left;
        return Vector3.Lerp(Vector3.Lerp(values[i], values[i + 1], x - left),
            Vector3.Lerp(values[i + size], values[i + size + 1], x - left), y - top);
    }
}
