using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentBuilder.Modelling;

namespace Vantor.ContentBuilder.Places;

/// <summary>
/// The light that falls onto the ground of a place, as a picture from above: the colours are what arrives from the sky,
/// the opacity is what arrives from the sun.
/// </summary>
/// <param name="sun">The direction towards the sun.</param>
sealed class LightMap(Land land, RayTree obstacles, Vector3 sun)
{
    const int Size = 1024, SkySize = Size / 2;

    /// <summary>How far walls and trees darken the ground around them, in metres.</summary>
    const float Reach = 9;

    public byte[] Paint()
    {
        var sky = Blur(Measure(SkySize, (point, normal) => obstacles.OpenShare(point, normal, Reach, 20)), SkySize);
        var direct = Blur(Measure(Size, (point, _) => obstacles.IsBlocked(point, sun, 150) ? 0 : 1), Size);
        using var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var memory = picture.GetPixels();
        Parallel.For(0, Size, y =>
        {
            var row = new byte[Size * 4];
            for (var x = 0; x < Size; x++)
            {
                var shade = 0.5f + 0.5f * Between(sky, SkySize, x * 0.5f - 0.25f, y * 0.5f - 0.25f);
                row[x * 4] = (byte)(shade * 255);
                row[x * 4 + 1] = (byte)(MathF.Pow(shade, 0.97f) * 255);
                row[x * 4 + 2] = (byte)(MathF.Pow(shade, 0.90f) * 255);        // what is left in the shade is bluish
                row[x * 4 + 3] = (byte)(direct[y * Size + x] * 255);
            }
            Marshal.Copy(row, 0, memory + y * Size * 4, row.Length);
        });
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    float[] Measure(int size, Func<Vector3, Vector3, float> light)
    {
        var values = new float[size * size];
        Parallel.For(0, size, y =>
        {
            for (var x = 0; x < size; x++)
            {
                var point = land.Min + (land.Max - land.Min) * new Vector2(x + 0.5f, size - y - 0.5f) / size;
                var normal = land.Normal(point);
                values[y * size + x] = light(land.On(point) + normal * 0.2f, normal);
            }
        });
        return values;
    }

    /// <summary>Softens edges by a pixel or two, so that no steps show.</summary>
    static float[] Blur(float[] values, int size)
    {
        foreach (var step in new[] { 1, size })
        {
            var before = values;
            values = new float[before.Length];
            for (var i = 0; i < values.Length; i++)
            {
                var (left, right) = (Math.Max(i - step, i % step), Math.Min(i + step, values.Length - 1));
                values[i] = before[left] * 0.25f + before[i] * 0.5f + before[right] * 0.25f;
            }
        }
        return values;
    }

    static float Between(float[] values, int size, float x, float y)
    {
        (x, y) = (Math.Clamp(x, 0, size - 1.001f), Math.Clamp(y, 0, size - 1.001f));
        var (left, top) = ((int)x, (int)y);
        var i = top * size + left;
        return Ease.Mix(Ease.Mix(values[i], values[i + 1], x - left),
            Ease.Mix(values[i + size], values[i + size + 1], x - left), y - top);
    }
}
