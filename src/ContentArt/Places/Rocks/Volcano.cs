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

    /// <summary>A wide cone with gullies, open at the top, and a few broad streams of molten rock, each of which parts once on its way down.</summary>
    public static MeshSketch Mountain(int seed, float height, float radius)
    {
        const int Around = 72, Rings = 13, Streams = 6;
        var noise = new Noise(seed);
        var rings = Enumerable.Range(0, Rings).Select(ring => Enumerable.Range(0, Around).Select(i => Spot(i * MathF.Tau / Around, (float)ring / (Rings - 1))).ToArray()).ToList();
        var mountain = MeshSketch.Loft(rings, startCap: false, endCap: false).Smooth(30)
            .Texture(static corner => new(corner.TexCoord.X * 12, -corner.Position.Y / 42)).Cover(Rock.Surface)
            .Paint(corner => Color.Lerp(Color.Lerp(grey, dark, corner.Position.Y / height), ember, 0.8f * Ease.Step(0.86f, 1.04f, corner.Position.Y / height)))
            .Add(MeshSketch.Cap([.. rings[^1].Select(point => point with { Y = height * 0.93f })]).Of(Stuff.Plain, fire).Cover(Grotto.Shining));
        for (var stream = 0; stream < Streams; stream++)
        {
            var (turn, end) = (stream * MathF.Tau / Streams + 0.4f * noise.At(stream * 5, 1), 0.30f - 0.12f * (stream % 3));
            mountain.Add(Stream(turn, 1.02f, end, 0.056f, stream * 3));
            const float Parts = 0.36f;                                           // the share of its way at which it does
            mountain.Add(Stream(Bend(turn, stream * 3, Parts), Ease.Mix(1.02f, end, Parts), end + 0.10f, 0.028f, stream * 3 + 1, aside: stream % 2 == 0 ? 0.26f : -0.26f));
        }
        return mountain;

        Vector3 Spot(float turn, float up)
        {
            var (sin, cos) = MathF.SinCos(turn);
            var gully = 1.5f * MathF.Abs(noise.At(cos * 5 + 9, sin * 5 + 0.5f * up)) + 0.7f * MathF.Abs(noise.At(cos * 12, sin * 12 + up)) - 0.4f;
            var away = radius * (0.13f + 0.87f * MathF.Pow(1 - up, 1.6f)) * (1 + 0.40f * gully * (1 - 0.75f * up));
            return new(-sin * away, height * up * (1 + (0.05f + 0.07f * up) * gully * up), -cos * away);
        }

        float Bend(float turn, int number, float share) => turn + 0.24f * share * noise.At(number * 3, 2.2f * share) + 0.03f * noise.At(number * 7, 6 * share);

        // It winds down the slope, grows narrow and cold towards its end, and lights up the rock beside it.
        MeshSketch Stream(float turn, float from, float to, float wide, int number, float aside = 0)
        {
            const int Steps = 22;
            const float Haze = 7;                                                // as wide as the stream itself
            var (core, shine) = (new MeshSketch(), new MeshSketch());
            for (var step = 0; step < Steps; step++)
                for (var part = -1; part < 1; part++)
                {
                    core.Quad(Bank(step, part, 1), Bank(step + 1, part, 1), Bank(step + 1, part + 1, 1), Bank(step, part + 1, 1));
                    shine.Quad(Bank(step, part, Haze), Bank(step + 1, part, Haze), Bank(step + 1, part + 1, Haze), Bank(step, part + 1, Haze));
                }
            return core.Cover(molten).Paint(static corner => corner.Color.WithAlpha(1)).Add(shine.Cover(glowing));

            Corner Bank(int step, int part, float reach)
            {
                var share = (float)step / Steps;
                var width = radius * wide * reach * (0.7f + 0.5f * noise.At(number, share * 5)) * (1 - share * share);
                var middle = Spot(Bend(turn, number, share) + aside * share, Math.Min(Ease.Mix(from, to, share), 1));
                var (outwards, across) = (Vector3.Normalize(middle with { Y = 0 }), Vector3.Normalize(new(middle.Z, 0, -middle.X)));
                var heat = Color.Lerp(part == 0 ? fire : ember, red, share * share);
                return new(middle + (outwards + Vector3.UnitY) * (0.016f * radius * (reach > 1 ? 1.3f : 1)) + across * (part * width))
                    { Normal = Vector3.UnitY, TexCoord = StuffStrips.Plain, Color = reach > 1 ? red.WithAlpha(part == 0 ? 0.8f * (1 - share) : 0) : Color.Lerp(heat, dark, share * share * share) };
            }
        }
    }

    /// <summary>A dark crust of plates, with thin bright lines where they break apart.</summary>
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
                var heat = Ease.Step(0.12f, 0, crack) * (0.75f + 0.6f * noise.At(u, v, 3));
                var color = Color.Lerp(Color.Lerp(dark, warm, Math.Min(heat * 1.7f, 1)), hot, Ease.Step(0.6f, 1.1f, heat));
                picture.SetPixel(x, y, new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255)));
            }
        return picture.ToPng();
    }
}
