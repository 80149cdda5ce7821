using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>The lotus that opens around whoever calls it: clear as glass, with bright rims and rosy tips. It reaches one metre far.</summary>
static class GreatLotus
{
    const int Petals = 8, Along = 9;

    static readonly Surface water = new("Lotus") { Shader = "Alpha", IsSeeThrough = true, IsTwoSided = true };

    static readonly Color deep = Dyes.Hex("1C6CE8"), light = Dyes.Hex("5CC4FF"), rim = Dyes.Hex("F0FCFF"), tip = Dyes.Hex("FFC4E2");

    /// <summary>Where a petal is cut lengthwise, from its middle to its edge: the rim is thin.</summary>
    static readonly float[] cuts = [-1, -0.90f, -0.74f, -0.40f, 0, 0.40f, 0.74f, 0.90f, 1];

    public static MeshSketch Make() => Ring(1, 0.48f, 0).Add(Ring(0.72f, 0.78f, 0.5f)).Cover(water);

    /// <param name="reach">How far its tips are from the middle, and how high they stand.</param>
    /// <param name="turn">By which share of a petal it is turned.</param>
    static MeshSketch Ring(float reach, float height, float turn) => MeshSketch.Of(
        Enumerable.Range(0, Petals).Select(petal => Petal(reach, height).Turn(Vector3.UnitY, (petal + turn) * 360 / Petals)));

    static MeshSketch Petal(float reach, float height)
    {
        var petal = new MeshSketch();
        for (var step = 0; step < Along; step++)
            for (var cut = 1; cut < cuts.Length; cut++) petal.Quad(At(step, cut - 1), At(step, cut), At(step + 1, cut), At(step + 1, cut - 1));
        return petal;

        // It lies on the ground at its root and bends up as a bowl does.
        Corner At(int step, int cut)
        {
            var (along, across) = ((float)step / Along, cuts[cut]);
            var half = 0.64f * reach * MathF.Pow(along + 0.03f, 0.8f) * MathF.Pow(1 - along, 0.62f);
            var bright = Math.Max(0.8f * Math.Max(Ease.Step(0.78f, 1, MathF.Abs(across)), Ease.Step(0.80f, 1, along)), across == 0 ? 0.35f : 0);
            var skin = Color.Lerp(Color.Lerp(deep, light, 1.6f * along), tip, Ease.Step(0.55f, 1, along));
            return new(new(across * half, 0.02f + height * MathF.Pow(along, 1.6f) + 0.4f * half * across * across, reach * (0.14f + 0.86f * along)))
            {
                Color = Color.Lerp(skin, rim, bright).WithAlpha(Ease.Step(0, 0.25f, along) * Ease.Mix(0.30f + 0.14f * along, 0.95f, bright)),
            };
        }
    }
}
