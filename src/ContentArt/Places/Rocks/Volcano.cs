using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A mountain that burns, and what flows out of it.</summary>
static class Volcano
{
    const int Size = 512;

    static readonly Color dark = new(0.20f, 0.17f, 0.18f), grey = new(0.42f, 0.36f, 0.36f), ember = new(1, 0.42f, 0.12f), fire = new(1, 0.80f, 0.36f);

    /// <summary>What covers molten rock. The picture goes on beyond its edges.</summary>
    public static readonly Surface Lava = new("Lava") { Texture = "Lava.tile.png", Shader = "Unlit" };

    /// <summary>A wide cone with gullies, in some of which it glows.</summary>
    public static MeshSketch Mountain(int seed, float height, float radius)
    {
        const int Around = 28, Rings = 9;
        var noise = new Noise(seed);
        var rings = Enumerable.Range(0, Rings).Select(ring => Enumerable.Range(0, Around).Select(i =>
        {
            var (up, (sin, cos)) = ((float)ring / (Rings - 1), MathF.SinCos(i * MathF.Tau / Around));
            var gully = noise.At(cos * 4 + 9, sin * 4 + 0.7f * up) + 0.5f * noise.At(cos * 9, sin * 9 + up);
            var away = radius * (0.13f + 0.87f * MathF.Pow(1 - up, 1.7f)) * (1 + 0.22f * gully * (1 - 0.6f * up));
            return new Vector3(-sin * away, height * up * (1 + 0.06f * gully * up), -cos * away);
        }).ToArray()).ToList();
        return MeshSketch.Loft(rings, startCap: false, endCap: false).Smooth(40)
            .Texture(static corner => new(corner.TexCoord.X * 12, -corner.Position.Y / 42)).Cover(Rock.Surface)
            .Paint(corner =>
            {
                var (up, angle) = (corner.Position.Y / height, MathF.Atan2(corner.Position.X, corner.Position.Z));
                var stream = MathF.Abs(noise.At(MathF.Sin(angle) * 5 + 3, MathF.Cos(angle) * 5 + 0.5f * up));
                return Color.Lerp(Color.Lerp(grey, dark, up), ember, Ease.Step(0.12f, 0.03f, stream) * Ease.Step(0.25f, 0.9f, up));
            })
            .Add(MeshSketch.Cap([.. rings[^1].Select(point => point with { Y = height * 0.965f })]).Of(Stuff.Plain, ember).Cover(Grotto.Shining));
    }

    /// <summary>A dark crust that breaks open everywhere.</summary>
    /// <param name="glow">What shows in its cracks, if not molten rock.</param>
    public static byte[] PaintLava(Color? glow = null)
    {
        var (warm, hot) = glow is { } other ? (other, Color.Lerp(other, Color.White, 0.6f)) : (ember, fire);
        var noise = new RepeatingNoise(5);
        using var picture = new SkiaSharp.SKBitmap(new SkiaSharp.SKImageInfo(Size, Size, SkiaSharp.SKColorType.Rgba8888, SkiaSharp.SKAlphaType.Unpremul));
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                var (u, v) = ((float)x / Size, (float)y / Size);
                var (bentU, bentV) = (u + 0.03f * noise.At(u, v, 6), v + 0.03f * noise.At(v, u, 6));
                var crack = Math.Min(MathF.Abs(noise.Cloud(bentU, bentV, 5)), MathF.Abs(noise.Cloud(bentV, bentU, 8)) * 1.3f);
                var heat = Ease.Step(0.16f, 0.01f, crack) + 0.25f * Math.Max(0, noise.At(u, v, 3));
                var color = Color.Lerp(Color.Lerp(dark, warm, Math.Min(heat * 1.7f, 1)), hot, Ease.Step(0.6f, 1.1f, heat));
                picture.SetPixel(x, y, new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255)));
            }
        using var data = picture.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
