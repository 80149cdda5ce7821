using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>The ground that a great blow breaks up, one metre to each side: earth or glowing rock.</summary>
static class BrokenGround
{
    static readonly Color soil = Dyes.Hex("2C2017"), clay = Dyes.Hex("44301F"), stone = Dyes.Hex("75604A"), wet = Dyes.Hex("241D18"),
        crust = Dyes.Hex("1E1212"), ember = Dyes.Hex("D04408").WithAlpha(0.35f);

    /// <summary>Broken earth: moist below, where it lay in the ground, and pale along its fresh edges.</summary>
    public static MeshSketch Earth() =>
        Clods(static (up, tone) =>
            Color.Lerp(Color.Lerp(wet, soil, Ease.Step(-0.5f, 0.1f, up)), Color.Lerp(clay, stone, tone), Ease.Step(0, 0.9f, up)))
            .Cover(new Surface("Rock"));

    public static MeshSketch Embers() => Clods(static (up, _) => Color.Lerp(ember, crust, Ease.Step(-0.5f, 0.15f, up)))
        .Texture(static corner => new(-0.1f - corner.Position.Length(), 0.5f)).Cover(new Surface("Broken embers") { Shader = "Molten" });

    /// <summary>The torn rim: a few tilted slabs, blocks between them, and crumbs around.</summary>
    /// <param name="paint">The colour, by how far up on its stone a place is, from -1 to 1, and by the stone's own tone.</param>
    static MeshSketch Clods(Func<float, float, Color> paint)
    {
        const int Slabs = 8, Blocks = 24, Crumbs = 44;
        var chance = new Random(12);
        var ground = new MeshSketch();
        for (var i = 0; i < Slabs + Blocks + Crumbs; i++)
        {
            var (size, away, tilt) = i < Slabs ? (0.14f + 0.09f * Next(), 0.50f + 0.16f * Next(), 24 + 26 * Next())
                : i < Slabs + Blocks ? (0.07f + 0.06f * Next(), 0.42f + 0.44f * Next(), 70 * Next())
                : (0.014f + 0.034f * Next() * Next(), 0.35f + 0.85f * MathF.Sqrt(Next()), 180 * Next());
            var flat = i < Slabs ? 0.34f + 0.2f * Next() : 0.55f + 0.4f * Next();
            var tone = Next();
            ground.Add(Broken(i, i < Slabs + Blocks).Paint(corner => paint(corner.Position.Y, tone))
                .Scale(size * (0.9f + 0.5f * Next()), size * flat, size).Turn(Vector3.UnitY, 360 * Next()).Turn(Vector3.UnitX, tilt)
                .Move(0, i < Slabs ? -0.1f * size : 0.2f * size, away).Turn(Vector3.UnitY, i * 137.5f + 20 * Next()));
        }
        return ground;

        float Next() => chance.NextSingle();
    }

    /// <summary>A stone one metre to each side that has split along planes of its own.</summary>
    static MeshSketch Broken(int seed, bool isLarge)
    {
        var chance = new Random(seed * 7 + 3);
        var breaks = Enumerable.Range(0, isLarge ? 9 : 6).Select(i =>
        {
            var ((sin, cos), up) = (MathF.SinCos(i * MeshSketch.GoldenAngle + seed), 1 - 2 * (i + 0.5f) / (isLarge ? 9 : 6));
            return (Normal: Vector3.Normalize(new Vector3(sin, up * 1.4f, cos)), Depth: 0.36f + 0.34f * chance.NextSingle());
        }).ToArray();
        return MeshSketch.Sphere(1, isLarge ? 14 : 6, isLarge ? 9 : 3)
            .Bend(point => breaks.Aggregate(point,
                static (left, face) => left - face.Normal * Math.Max(0, Vector3.Dot(left, face.Normal) - face.Depth)))
            .Smooth(14);
    }
}
