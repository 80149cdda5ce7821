using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>What a great blow throws up around it and leaves standing there, one metre far: earth or glowing rock.</summary>
static class BrokenGround
{
    static readonly Color stone = Dyes.Hex("8A8480"), soil = Dyes.Hex("54483E"), crust = Dyes.Hex("241414"),
        ember = Dyes.Hex("B03006").WithAlpha(0.6f);

    public static MeshSketch Earth() => Splinters(stone, soil).Cover(new Surface("Rock"));

    public static MeshSketch Embers() => Splinters(crust, ember).Texture(static corner => new(-0.1f - corner.Position.Length(), 0.5f))
        .Cover(new Surface("Broken embers") { Shader = "Molten" });

    /// <summary>Splinters of rock lean away from the blow: great ones within, and ever smaller rubble around them.</summary>
    static MeshSketch Splinters(Color tip, Color foot)
    {
        const int Count = 36;
        return MeshSketch.Of(Enumerable.Range(0, Count).Select(i =>
        {
            var away = 0.22f + 0.74f * i / Count;
            var length = (0.66f - 0.56f * away) * (0.8f + 0.45f * MeshSketch.Stray(i));
            var thick = 0.03f + 0.30f * length;
            return MeshSketch.Tube([new(0, -0.12f, 0), new(0, 0.30f * length, 0), new(0, 0.75f * length, 0), new(0, length, 0)],
                share => new Vector2(thick, 0.7f * thick) * (1.05f - 0.8f * share * share), 5)
                .Bend(at => at + 0.22f * thick * new Vector3(MathF.Sin(at.Y * 60 / length + i), MathF.Sin(at.X * 90 + i * 2),
                    MathF.Sin(at.Z * 80 + at.Y * 50 + i * 3))).Flat()
                .Paint(corner => Color.Lerp(foot, tip, Ease.Step(0, 0.5f, corner.Position.Y / length)))
                .Turn(Vector3.UnitY, 70 * i).Turn(Vector3.UnitX, 22 + 40 * away + 12 * MeshSketch.Stray(i + 40)).Move(0, 0, away)
                .Turn(Vector3.UnitY, i * 137.5f);
        }));
    }
}
