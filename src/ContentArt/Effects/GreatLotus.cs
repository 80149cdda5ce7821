using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>One ring of petals of the lotus that opens around whoever calls it: clear as glass, with bright rims. It reaches one metre far.</summary>
static class GreatLotus
{
    const int Petals = 8, Along = 9;

    static readonly Surface water = new("Lotus") { Shader = "Alpha", IsSeeThrough = true, IsTwoSided = true };

    static readonly Color deep = Dyes.Hex("1C6CE8"), light = Dyes.Hex("5CC4FF"), rim = Dyes.Hex("F0FCFF");

    /// <summary>Where a petal is cut lengthwise, from its middle to its edge: the rim is thin.</summary>
    static readonly float[] cuts = [-1, -0.90f, -0.74f, -0.40f, 0, 0.40f, 0.74f, 0.90f, 1];

    public static MeshSketch Make()
    {
        var ring = new MeshSketch();
        for (var petal = 0; petal < Petals; petal++) ring.Add(Petal().Turn(Vector3.UnitY, petal * 360f / Petals));
        return ring.Cover(water);
    }

    static MeshSketch Petal()
    {
        var petal = new MeshSketch();
        for (var i = 0; i < Along; i++)
            for (var cut = 1; cut < cuts.Length; cut++)
                petal.Quad(At(i, cuts[cut - 1]), At(i, cuts[cut]), At(i + 1, cuts[cut]), At(i + 1, cuts[cut - 1]));
        return petal;
    }

    /// <summary>It lies on the ground at its root, bends up as a bowl does, and its tip leans out again.</summary>
    static Corner At(int step, float across)
    {
        var along = (float)step / Along;
        var half = 0.44f * MathF.Pow(along + 0.04f, 0.75f) * MathF.Pow(1 - along, 0.55f);
        var height = 0.02f + 0.62f * MathF.Pow(along, 1.6f) + 0.9f * half * across * across * (1 - 0.5f * along);
        var edge = Math.Max(Ease.Step(0.78f, 1, MathF.Abs(across)), Ease.Step(0.80f, 1, along));
        var vein = across == 0 ? 0.35f : 0;
        return new(new(across * half, height, 0.14f + 0.86f * along))
        {
            Color = Color.Lerp(Color.Lerp(deep, light, along), rim, Math.Max(edge, vein))
                .WithAlpha(Ease.Step(0, 0.25f, along) * Ease.Mix(0.34f + 0.16f * along, 0.95f, Math.Max(edge, vein))),
        };
    }
}
