using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A mountain that burns, and what flows out of it.</summary>
static class Volcano
{
    const int Size = 512;

    static readonly Color dark = new(0.20f, 0.17f, 0.18f), grey = new(0.42f, 0.36f, 0.36f), ember = new(1, 0.42f, 0.12f), red = new(1, 0.24f, 0.04f), fire = new(1, 0.80f, 0.36f);

    /// <summary>What covers molten rock. The picture goes on beyond its edges.</summary>
    public static readonly Surface Lava = new("Lava") { Texture = "Lava.tile.png", Shader = "Unlit" };

    /// <summary>It shines through all air that lies before it.</summary>
    static readonly Surface glowing = Grotto.Shining with { Name = "Glowing", Shader = "Additive", IsSeeThrough = true, IsTwoSided = true }, molten = Grotto.Shining with { Name = "Molten", IsTwoSided = true };

    /// <summary>A wide cone with gullies, open at the top, and streams of molten rock that come down from there.</summary>
    public static MeshSketch Mountain(int seed, float height, float radius)
    {
        const int Around = 44, Rings = 12;
        var plain = MeshSketch.Box(1, 1, 1).Of(Stuff.Plain).Corners[0].TexCoord;
        var noise = new Noise(seed);
        var rings = Enumerable.Range(0, Rings).Select(ring => Enumerable.Range(0, Around).Select(i => Spot(i * MathF.Tau / Around, (float)ring / (Rings - 1))).ToArray()).ToList();
        var mountain = MeshSketch.Loft(rings, startCap: false, endCap: false).Smooth(30)
            .Texture(static corner => new(corner.TexCoord.X * 12, -corner.Position.Y / 42)).Cover(Rock.Surface)
            .Paint(corner => Color.Lerp(Color.Lerp(grey, dark, corner.Position.Y / height), ember, 0.8f * Ease.Step(0.90f, 1.04f, corner.Position.Y / height)))
            .Add(MeshSketch.Cap([.. rings[^1].Select(point => point with { Y = height * 0.93f })]).Of(Stuff.Plain, fire).Cover(Grotto.Shining));
        for (var stream = 0; stream < 11; stream++)
            mountain.Add(Stream(stream * 2.4f, from: stream % 3 == 0 ? 1.01f : 0.9f - 0.05f * (stream % 4), to: 0.12f + 0.13f * (stream % 5), stream));
        return mountain;

        Vector3 Spot(float turn, float up)
        {
            var (sin, cos) = MathF.SinCos(turn);
            var gully = noise.At(cos * 4 + 9, sin * 4 + 0.7f * up) + 0.6f * noise.At(cos * 9, sin * 9 + up);
            var away = radius * (0.12f + 0.88f * MathF.Pow(1 - up, 1.7f)) * (1 + 0.26f * gully * (1 - 0.6f * up));
            return new(-sin * away, height * up * (1 + (0.06f + 0.05f * up) * gully * up), -cos * away);
        }

        // It winds down the slope and grows cold towards its end.
        MeshSketch Stream(float turn, float from, float to, int number)
        {
            const int Steps = 16;
            var stream = new MeshSketch();
            for (var step = 0; step < Steps; step++)
                for (var part = 0; part < 2; part++) stream.Quad(Bank(step, part), Bank(step + 1, part), Bank(step + 1, part + 1), Bank(step, part + 1));
            return stream.Copy().Cover(molten).Paint(static corner => Color.Lerp(dark, corner.Color, 0.3f + 0.7f * corner.Color.A).WithAlpha(1))
                .Add(stream.Cover(glowing).Paint(static corner => corner.Color.WithAlpha(0.55f * corner.Color.A)));

            Corner Bank(int step, int part)
            {
                var share = (float)step / Steps;
                var up = Ease.Mix(from, to, share);
                var wide = radius * (0.014f + 0.022f * share) * (1 - share * share * share);
                var middle = Spot(turn + 0.5f * noise.At(number * 3, 2.2f * share), Math.Min(up, 1));
                var (outwards, aside) = (Vector3.Normalize(middle with { Y = 0 }), Vector3.Normalize(new(middle.Z, 0, -middle.X)));
                return new(middle + outwards * (0.022f * radius) + aside * ((part - 1) * wide)) { Normal = Vector3.UnitY, TexCoord = plain, Color = Color.Lerp(part == 1 ? ember : red, dark, 0.15f * share).WithAlpha(1 - share * share) };
            }
        }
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
