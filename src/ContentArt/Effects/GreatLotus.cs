using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The lotus that opens around whoever calls it, no higher than his knees, so that it hides little of him: petals of water, deep in their
/// hollows, with a thick bright rim and rosy tips. It reaches one metre far. Transparent colours are hot.
/// </summary>
static class GreatLotus
{
    const int Petals = 11, Along = 12, Across = 8;

    static readonly Surface water = new("Lotus") { Shader = "Elemental", IsTwoSided = true };

    static readonly Color deep = Dyes.Hex("0C38A4"), light = Dyes.Hex("1C74E4"), rim = Dyes.Hex("A8E2FF").WithAlpha(0.4f), tip = Dyes.Hex("B04090");

    public static MeshSketch Make() => Ring(1, 0.20f, 0).Add(Ring(0.82f, 0.29f, 0.5f)).Add(Ring(0.60f, 0.32f, 0)).Cover(water);

    /// <param name="reach">How far its tips are from the middle, and how high they stand.</param>
    /// <param name="turn">By which share of a petal it is turned.</param>
    static MeshSketch Ring(float reach, float height, float turn) => MeshSketch.Of(
        Enumerable.Range(0, Petals).Select(petal => Petal(reach, height).Turn(Vector3.UnitY, (petal + turn) * 360 / Petals)));

    static MeshSketch Petal(float reach, float height)
    {
        var petal = new MeshSketch();
        for (var step = 0; step < Along; step++)
            for (var cut = 0; cut < Across; cut++) petal.Quad(At(step, cut), At(step + 1, cut), At(step + 1, cut + 1), At(step, cut + 1));
        petal.Smooth(80);
        foreach (var side in new[] { 0, Across })
            petal.Add(MeshSketch.Tube([.. Enumerable.Range(1, Along).Select(step => At(step, side).Position)],
                static share => new(0.002f + 0.003f * share), 5, hasEnds: false).Smooth(90).Paint(rim));
        return petal.Texture(static corner => new(-0.1f - corner.Position.Length(), 0));

        // It lies on the ground at its root, bends up as a spoon does, and its tip rises a little more.
        Corner At(int step, int cut)
        {
            var (along, across) = ((float)step / Along, 2f * cut / Across - 1);
            var half = 0.23f * reach * MathF.Pow(MathF.Sin(3.14f * MathF.Pow(0.05f + 0.95f * along, 1.3f)), 0.75f);
            var hollow = 1 - across * across;
            var skin = Color.Lerp(Color.Lerp(light, deep, hollow * Ease.Step(1.1f, 0.2f, along)), tip, 0.85f * Ease.Step(0.66f, 1, along));
            var vein = Ease.Step(0.6f, 1, MathF.Cos(across * 15)) * Ease.Step(0.95f, 0.3f, along);
            return new(new(across * half, 0.03f + height * Ease.Step(0, 0.85f, along) + 0.5f * half * across * across,
                reach * (0.10f + 0.90f * along)))
            {
                Color = Color.Lerp(skin, light, 0.45f * vein),
            };
        }
    }
}
