using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A burning mountain, and the picture of molten rock.</summary>
static class Volcano
{
    const int Size = 512;

    static readonly Color dark = new(0.20f, 0.17f, 0.18f), ember = new(1, 0.42f, 0.12f), fire = new(1, 0.80f, 0.36f);

    /// <summary>The surface of molten rock. Its picture goes on beyond its edges.</summary>
    public static readonly Surface Lava = new("Lava") { Texture = "Lava.tile.png", Shader = "Unlit" };

    static readonly Surface slopes = new("Burning slopes") { Shader = "Unlit", Texture = BurningSlopes.Picture };

    /// <summary>A wide mountain, open at the top; its picture holds the details that are too fine for its shape.</summary>
    public static MeshSketch Mountain(float height, float radius)
    {
        const int Around = 104;
        float[] rings = [1, 0.86f, 0.73f, 0.62f, 0.53f, 0.46f, 0.40f, 0.34f, 0.28f, 0.235f, 0.20f, 0.17f, 0.145f, 0.12f, 0.09f, 0.03f];
        return MeshSketch.Loft([.. rings.Select(away => Enumerable.Range(0, Around).Select(i => Spot(away, i)).ToArray())],
            startCap: false, endCap: false)
            .Smooth(180).Texture(corner => BurningSlopes.On(corner.Position.X / radius, corner.Position.Z / radius)).Cover(slopes);

        Vector3 Spot(float away, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
            var (x, z) = (-sin * away, -cos * away);
            return new(x * radius, height * BurningSlopes.HeightAt(x, z), z * radius);
        }
    }

    /// <summary>A dark crust of plates, with thin bright lines where they break apart.</summary>
    /// <param name="glow">The colour in the cracks; null for that of molten rock.</param>
    public static byte[] PaintLava(Color? glow = null)
    {
        var (warm, hot) = glow is { } other ? (other, Color.Lerp(other, Color.White, 0.6f)) : (ember, fire);
        var noise = new RepeatingNoise(5);
        using var picture = new SkiaSharp.SKBitmap(new SkiaSharp.SKImageInfo(Size, Size, SkiaSharp.SKColorType.Bgra8888,
            SkiaSharp.SKAlphaType.Unpremul));
        Parallel.For(0, Size, y =>
        {
            var row = picture.Colors().Slice(y * Size, Size);
            for (var x = 0; x < Size; x++)
            {
                var (u, v) = ((float)x / Size, (float)y / Size);
                var (bentU, bentV) = (u + 0.03f * noise.At(u, v, 6), v + 0.03f * noise.At(v, u, 6));
                var crack = Math.Min(MathF.Abs(noise.Cloud(bentU, bentV, 5)), MathF.Abs(noise.Cloud(bentV, bentU, 8)) * 1.3f);
                var heat = Ease.Step(0.12f, 0, crack) * (0.75f + 0.6f * noise.At(u, v, 3));
                var color = Color.Lerp(Color.Lerp(dark, warm, Math.Min(heat * 1.7f, 1)), hot, Ease.Step(0.6f, 1.1f, heat));
                row[x] = new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255));
            }
        });
        return picture.ToPng();
    }
}
