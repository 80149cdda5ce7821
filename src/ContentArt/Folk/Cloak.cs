using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// An embroidered cloak that the wind has taken: gathered on the shoulders, it opens in deep folds and turns on its way, so that it
/// is broad from the side as well. Its places are shares: across from -1 to 1, and along from the shoulders to the hem.
/// </summary>
static class Cloak
{
    const int Columns = 42, Rows = 20;

    public static MeshSketch Flying(Figure figure, Dyes dyes)
    {
        var cloth = MeshSketch.Loft([.. Enumerable.Range(0, Rows + 1).Select(static row => Enumerable.Range(0, Columns + 1)
            .Select(column => At(2f * column / Columns - 1, (float)row / Rows)).ToArray())], startCap: false, endCap: false,
                isClosed: false).Smooth(80);
        cloth.Paint(static corner =>
        {
            var (across, along) = (corner.TexCoord.X * 2 - 1, corner.TexCoord.Y);
            var light = 0.60f + 0.50f * (0.5f + 0.5f * Fold(across, along));
            return new(light, light, light);
        }).Texture(static corner => new(corner.TexCoord.X, 1 - corner.TexCoord.Y));
        var lining = cloth.Copy().Flip();
        foreach (ref var corner in lining.Corners) corner.Normal = -corner.Normal;
        return cloth.WearFolded(Pattern.Mantle, dyes.Tribe).Add(lining.WearFolded(Pattern.Skirt, dyes.Deep)).Add(Cord(dyes))
            .Bind(point => Share(figure.Rig, point));
    }

    /// <summary>A cord of gold is sewn around its edge, which gives it weight.</summary>
    static MeshSketch Cord(Dyes dyes) => MeshSketch.Tube(
    [
        .. Enumerable.Range(0, Rows).Select(static row => At(-1, (float)row / Rows)),
            .. Enumerable.Range(0, Columns).Select(static column => At(2f * column / Columns - 1, 1)),
        .. Enumerable.Range(0, Rows + 1).Select(static row => At(1, 1 - (float)row / Rows)),
    ], _ => new(0.013f), 5).Smooth(90).Wear(Pattern.Metal, dyes[Dye.Gold]);

    static BoneShares Share(Rig rig, Vector3 point)
    {
        var share = Math.Clamp((-0.12f - point.Z) / 1.5f, 0, 0.999f) * 2;
        return BoneShares.Between(rig[$"Cape {(int)share + 1}"], rig[$"Cape {(int)share + 2}"], share % 1);
    }

    /// <summary>From -1 in the depth of a fold to 1 on its ridge. Folds begin close together, wander apart, and no two are alike.</summary>
    static float Fold(float across, float along)
    {
        var at = across * 11 + 0.9f * MathF.Sin(across * 3.7f + 1) + 1.5f * along * MathF.Sin(across * 2.3f + along * 2);
        return 0.74f * MathF.Sin(at) + 0.26f * MathF.Sin(2 * at + 0.9f + across);
    }

    static Vector3 At(float across, float along)
    {
        var (sin, cos) = MathF.SinCos(1.12f * MathF.Sqrt(along));
        var wide = across * (0.17f + 0.68f * MathF.Pow(along, 0.75f));
        var billow = 0.17f * MathF.Sin(along * 6.2f - 1.1f * across) * MathF.Sqrt(along);
        var curl = 0.24f * MathF.Pow(along, 5) * MathF.Sin(across * 3.4f + 0.6f);                          // the hem turns over
        var depth = billow + curl + Fold(across, along) * (0.012f + 0.082f * MathF.Pow(along, 0.8f));
        var length = 2.05f + 0.14f * MathF.Cos(across * 4) - 0.10f * across;
        return new(wide * cos + 0.08f * MathF.Sin(along * 5) * along + depth * sin,
            1.475f - 0.10f * across * across * (1 - along) + 0.16f * MathF.Sin(along * MathF.PI) - 0.50f * along * along - wide * sin
                + depth * cos,
            -0.115f + 0.05f * across * across - length * along + 0.25f * curl);
    }
}
