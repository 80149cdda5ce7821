using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>The lotus of light that opens below somebody, no higher than his ankles. It is one metre wide to each side.</summary>
static class GreatLotus
{
    const int Along = 14, Across = 10;

    static readonly Surface light = new("Lotus") { Shader = "Additive", IsTwoSided = true, IsSeeThrough = true };

    static readonly Color heart = Dyes.Hex("3CA8FF"), tip = Dyes.Hex("E070E8"), rim = Dyes.Hex("D4F4FF");

    public static MeshSketch Make() =>
        Ring(12, 1, 0.07f, 0).Add(Ring(12, 0.80f, 0.15f, 0.5f)).Add(Ring(9, 0.56f, 0.20f, 0.2f)).Cover(light);

    /// <param name="reach">How far the petals' tips are from the middle, and how high they stand.</param>
    /// <param name="turn">The share of a petal by which the ring is turned.</param>
    static MeshSketch Ring(int petals, float reach, float height, float turn) => MeshSketch.Of(
        Enumerable.Range(0, petals).Select(petal => Petal(reach, height).Turn(Vector3.UnitY, (petal + turn) * 360 / petals)));

    static MeshSketch Petal(float reach, float height)
    {
        var petal = new MeshSketch();
        for (var step = 0; step < Along; step++)
            for (var cut = 0; cut < Across; cut++) petal.Quad(At(step, cut), At(step + 1, cut), At(step + 1, cut + 1), At(step, cut + 1));
        return petal;

        // A petal lies on the ground at its root and bends up as a spoon does; its rim is as thin as a thread.
        Corner At(int step, int cut)
        {
            var along = (float)step / Along;
            var across = MathF.Sin((2f * cut / Across - 1) * MathF.PI / 2);
            var half = 0.25f * reach * MathF.Pow(MathF.Sin(3.14f * MathF.Pow(0.05f + 0.95f * along, 1.3f)), 0.75f);
            var (edge, vein) = (MathF.Pow(MathF.Abs(across), 9), Ease.Step(0.5f, 1, MathF.Cos(across * 15)));
            var shine = (0.03f + 0.03f * vein + 0.07f * along * along + 0.30f * edge) * Ease.Step(0.15f, 0.75f, along);
            return new(new(across * half, 0.03f + height * along * along + 0.35f * half * across * across, reach * (0.10f + 0.90f * along)))
            {
                Color = Color.Lerp(Color.Lerp(heart, tip, Ease.Step(0.45f, 1, along)), rim, 0.85f * edge).WithAlpha(shine),
            };
        }
    }
}
