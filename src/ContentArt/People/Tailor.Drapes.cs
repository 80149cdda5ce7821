using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

sealed partial class Tailor
{
    /// <summary>How many folds a skirt falls in, and how many pleats the belt gathers it into.</summary>
    const int Folds = 16, Pleats = 32;

    /// <summary>
    /// Cloth that falls from the belt around both legs: close over the hips, then ever wider, in folds that are narrow at the belt and
    /// broad at the hem. Whatever is cut by the same rule lies over it without touching, fold over fold.
    /// </summary>
    /// <param name="fromRound">Where it begins, from 0 at the spine over the right side and 0.5 at the front to 1.</param>
    /// <param name="top">The man's heights between which it falls.</param>
    /// <param name="folds">How deep they are: 1 as a skirt's, 0 for what is stiff.</param>
    /// <param name="isClosed">Whether it ends where it began.</param>
    public MeshSketch Drape(float fromRound, float toRound, float top, float hem, float above, int points, int rings, float folds = 1, bool isClosed = false)
    {
        var shades = new float[rings, points + 1];
        var loft = new List<Vector3[]>();
        for (var ring = 0; ring < rings; ring++)
        {
            // Closest around the hips, where it bends.
            var share = 1 - MathF.Pow(1 - (float)ring / (rings - 1), 1.3f);
            var row = new Vector3[isClosed ? points : points + 1];
            for (var point = 0; point <= points; point++)
            {
                var across = (float)point / points;
                var height = float.Lerp(hem, top, share);
                var round = fromRound + (toRound - fromRound) * across;
                var fall = FallAt(height);
                var fold = folds * Fullness * FoldAt(round, fall);
                shades[ring, point] = folds == 0 ? 1 : 1.06f - 0.62f * fold * Math.Min(fall * 6, 1);
                if (point < row.Length) row[point] = Hanging(round, height, above - fold * DepthAt(fall));
            }
            loft.Add(row);
        }
        return MeshSketch.Loft(loft, startCap: false, endCap: false, isClosed)
            .Paint(corner => Grey(shades[(int)MathF.Round(corner.TexCoord.Y * (rings - 1)), (int)MathF.Round(corner.TexCoord.X * points)]))
            .Texture(corner => corner.TexCoord with { Y = 1 - MathF.Pow(1 - corner.TexCoord.Y, 1.3f) }).Smooth(80).Bind(figure.SkirtShares);

        static Color Grey(float shade) => new(shade, shade, shade);
    }

    /// <summary>Men's robes fall straighter.</summary>
    float Fullness => figure.IsWoman ? 1 : 0.66f;

    /// <summary>Metres that cloth has fallen from the hips down to one of the man's heights.</summary>
    static float FallAt(float height) => Math.Max(0.98f - height, 0);

    /// <summary>A place over a falling skirt, which is widest at the ground and trails a little behind.</summary>
    Vector3 Hanging(float round, float height, float above)
    {
        const float Hips = 0.93f;
        var fall = FallAt(height);
        var behind = 0.5f + 0.5f * MathF.Cos(round * 2 * MathF.PI);
        var spread = 0.014f * fall / (0.1f + fall) + (0.10f * fall + (0.08f + 0.05f * behind) * fall * fall) * Fullness;
        return figure.Trunk(round, Math.Max(height, Hips), above + spread) with { Y = figure.Height(height) };
    }

    /// <summary>How deep folds are at most, in metres.</summary>
    static float DepthAt(float fall) => 0.10f * fall / (0.30f + fall);

    /// <summary>How deep cloth lies in its folds, up to 1. None is like the next, and between broad ridges lie narrow valleys.</summary>
    static float FoldAt(float round, float fall)
    {
        var turn = round * 2 * MathF.PI;
        var pleat = 0.5f - 0.5f * MathF.Cos(Pleats * turn);
        var fold = 0.5f - 0.5f * MathF.Cos(Folds * turn + 0.9f * MathF.Sin(3 * turn + 1) + 0.6f * MathF.Sin(4 * turn));
        var wide = 0.74f + 0.26f * MathF.Sin(5 * turn + 2);
        return float.Lerp(0.45f * pleat, wide * fold * MathF.Sqrt(fold), Math.Clamp(fall * 3.2f, 0, 1));
    }
}
