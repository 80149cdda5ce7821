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
    const int Columns = 64, Rows = 22;

    public static MeshSketch Flying(Figure figure, Dyes dyes)
    {
        var cloth = MeshSketch.Loft([.. Enumerable.Range(0, Rows + 1).Select(static row => Enumerable.Range(0, Columns + 1)
            .Select(column => At(2f * column / Columns - 1, (float)row / Rows)).ToArray())], startCap: false, endCap: false,
                isClosed: false).Smooth(80);
        cloth.Paint(static corner =>
        {
            var (across, along) = (corner.TexCoord.X * 2 - 1, corner.TexCoord.Y);
            var light = 0.46f + 0.56f * (0.5f + 0.5f * Fold(across, along));
            return new(light, light, light);
        }).Texture(static corner => new(corner.TexCoord.X, 1 - corner.TexCoord.Y));
        var lining = cloth.Copy().Flip();
        foreach (ref var corner in lining.Corners) corner.Normal = -corner.Normal;
        cloth.WearFolded(Pattern.Mantle, dyes.Tribe).Paint(static corner => corner.Color.WithAlpha(1));              // wool does not gleam
        return cloth.Add(lining.WearFolded(Pattern.Skirt, dyes.Deep)).Bind(point => Share(figure.Rig, point));
    }

    static BoneShares Share(Rig rig, Vector3 point)
    {
        var share = Math.Clamp((-0.12f - point.Z) / 1.5f, 0, 0.999f) * 2;
        return BoneShares.Between(rig[$"Cape {(int)share + 1}"], rig[$"Cape {(int)share + 2}"], share % 1);
    }

    /// <summary>
    /// From -1 in the depth of a fold to 1 on its ridge, which is narrow. Folds begin close together, wander apart, and no two
    /// are alike.
    /// </summary>
    static float Fold(float across, float along)
    {
        var at = across * 10.5f + 1.1f * MathF.Sin(across * 2.9f + 1) + 1.6f * along * MathF.Sin(across * 2.1f + along * 2.4f);
        var ridge = 0.5f + 0.5f * MathF.Sin(at);
        return 1.8f * ridge - 0.9f + 0.08f * MathF.Sin(2.7f * at + across * 5);
    }

    /// <summary>It falls over the back, and the wind lifts it in waves that run down to the hem, one edge before the other.</summary>
    static Vector3 At(float across, float along)
    {
        const int Steps = 16;
        const float Length = 2.15f;
        var (middle, ahead) = (new Vector2(1.475f - 0.10f * across * across * (1 - along), -0.115f + 0.05f * across * across), 0f);
        for (var step = 0; step < Steps; step++)
        {
            var share = along * (step + 0.5f) / Steps;
            ahead = 0.50f - 1.70f * MathF.Exp(-3.6f * share) + 0.80f * share * MathF.Sin(7.6f * share - 0.9f + 0.7f * across);
            middle += new Vector2(MathF.Sin(ahead), -MathF.Cos(ahead)) * (Length * along / Steps);
        }
        var wide = across * (0.18f + 0.66f * MathF.Pow(along, 0.7f));
        var crest = MathF.Exp(-7 * (across * across + 4 * (along - 0.42f) * (along - 0.42f)));                   // which lies smooth
        var depth = Fold(across, along) * (0.014f + 0.088f * MathF.Pow(along, 0.7f)) * (1 - 0.85f * crest);
        var (sin, cos) = MathF.SinCos(0.75f * MathF.Sqrt(along));    // it turns on its way, and is broad from the side as well
        return new(wide * cos + depth * sin, middle.X - wide * sin + depth * cos * MathF.Cos(ahead),
            middle.Y + depth * cos * MathF.Sin(ahead));
    }
}
