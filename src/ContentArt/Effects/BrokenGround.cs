using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>What a great blow throws up around it and leaves standing there, one metre far: earth, glowing rock or ice.</summary>
static class BrokenGround
{
    static readonly Color soil = Dyes.Hex("6E5A48"), turf = Dyes.Hex("7C7A54"), crust = Dyes.Hex("2A1210"),
        ember = Dyes.Hex("8A2206").WithAlpha(0.8f), ice = Dyes.Hex("2C86EC"), frost = Dyes.Hex("D8F6FF").WithAlpha(0.15f);

    public static MeshSketch Earth() => Slabs(turf, soil, soil).Cover(new Surface("Broken earth"));

    public static MeshSketch Embers() => Slabs(crust, crust, ember).Texture(static corner => new(-0.1f - corner.Position.Length(), 0.5f))
        .Cover(new Surface("Broken embers") { Shader = "Molten" });

    /// <summary>Crystals lean away from the blow, the tall ones within and needles around them.</summary>
    public static MeshSketch Ice()
    {
        const int Crystals = 26;
        return MeshSketch.Of(Enumerable.Range(0, Crystals).Select(static i =>
        {
            var away = 0.16f + 0.62f * i / Crystals;
            var length = (0.95f - 0.72f * away) * (0.8f + 0.35f * MeshSketch.Stray(i));
            var thick = 0.040f + 0.085f * length;
            return MeshSketch.Tube([new(0, -0.1f, 0), new(0, 0.72f * length, 0), new(0, length, 0)],
                share => new Vector2(thick, 0.75f * thick) * (share > 0.9f ? 0.04f : 0.8f + 0.4f * share), 6).Flat()
                .Paint(corner => Color.Lerp(ice, frost, Ease.Step(0.1f, 1, corner.Position.Y / length)))
                .Turn(Vector3.UnitY, 70 * i).Turn(Vector3.UnitX, 14 + 52 * away + 9 * MeshSketch.Stray(i + 40)).Move(0, 0, away)
                .Turn(Vector3.UnitY, i * 137.5f);
        })).Texture(static corner => new(-0.1f - corner.Position.Y, 0.5f)).Cover(new Surface("Ice") { Shader = "Elemental" });
    }

    /// <summary>Two rings of slabs, lifted where they point away from the blow.</summary>
    /// <param name="below">The colour of their broken sides, deep in the ground.</param>
    static MeshSketch Slabs(Color top, Color side, Color below)
    {
        const int Count = 19;
        return MeshSketch.Of(Enumerable.Range(0, Count).Select(i =>
        {
            var isNear = i % 2 == 0;
            var (away, size) = (isNear ? 0.30f : 0.66f, (isNear ? 0.24f : 0.17f) * (1 + 0.35f * MeshSketch.Stray(i)));
            Vector2[] outline = [.. Enumerable.Range(0, 5).Select(corner =>
            {
                var (sin, cos) = MathF.SinCos((corner + 0.3f * MeshSketch.Stray(i * 5 + corner)) * MathF.Tau / 5);
                return new Vector2(cos, sin) * size * (1 + 0.25f * MeshSketch.Stray(i * 7 + corner));
            })];
            var thick = 0.10f + 0.05f * MeshSketch.Stray(i + 9);
            return MeshSketch.Slab(outline, thick).Turn(Vector3.UnitX, -90).Flat()
                .Paint(corner => corner.Normal.Y > 0.7f ? top : Color.Lerp(below, side, Ease.Step(-0.5f * thick, 0.1f * thick, corner.Position.Y)))
                .Turn(Vector3.UnitX, (isNear ? -52 : -27) + 14 * MeshSketch.Stray(i + 3)).Move(0, isNear ? 0.10f : 0.02f, away)
                .Turn(Vector3.UnitY, (i + 0.3f * MeshSketch.Stray(i + 20)) * 360f / Count);
        }));
    }
}
