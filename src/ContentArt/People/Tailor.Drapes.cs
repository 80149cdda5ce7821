using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

sealed partial class Tailor
{
    /// <summary>The man's height in metres at which clothes are girded: over the hips, where a body is slimmest.</summary>
    public const float Waist = 1.085f;

    /// <summary>The number of a skirt's folds all around.</summary>
    const int Folds = 9;

    /// <summary>The share of their depth by which folds stand out over the cloth between them; by the rest they sink in.</summary>
    const float Bulging = 0.15f;

    /// <summary>The share of the way round from the spine to the last panel beside the loose one before the legs.</summary>
    const float Slit = 0.5f - 1f / Figure.Panels;

    /// <summary>
    /// Cloth that falls from the belt around both legs: close over the hips, then ever wider, in folds. Cloth of the same rule lies over it without
    /// touching, fold over fold.
    /// </summary>
    /// <remarks>Cloth before the legs follows its own panel as a whole; cloth that comes round from behind ends beside it.</remarks>
    /// <param name="fromRound">The share of the way round where it begins: 0 at the spine, 0.5 at the front; below 0 lies the left side.</param>
    /// <param name="top">The man's height in metres where it begins to fall.</param>
    /// <param name="folds">How deep the folds are: 1 as a skirt's, 0 for stiff cloth.</param>
    /// <param name="seam">Metres of the thickness of its lower edge, which is turned over; 0 where other cloth goes on.</param>
    /// <param name="opening">How far its edges have swung back at the ground, as a share of their way from the spine.</param>
    public MeshSketch Drape(float fromRound, float toRound, float top, float hem, float above, int points, int rings, float folds = 1,
        float opening = 0, float seam = 0)
    {
        // all layers follow the bones as the lowest one does, or it would come through
        const float Below = 0.016f;
        var isLoose = MathF.Abs(fromRound + toRound - 1) < 0.01f;
        var turned = seam > 0 ? 1 : 0;
        rings += turned;
        var (depths, shares) = (new float[rings, points + 1], new BoneShares[rings, points + 1]);
        var loft = new List<Vector3[]>();
        for (var ring = 0; ring < rings; ring++)
        {
            var share = ShareOf(ring);
            var row = new Vector3[points + 1];
            for (var point = 0; point <= points; point++)
            {
                var across = (float)point / points;
                var height = float.Lerp(hem, top, share);
                var fall = Math.Max(Figure.Hips - height, 0);
                var round = fromRound + (toRound - fromRound) * across;

                // The edges of open cloth lie smooth, so that one sees the embroidery there.
                var smooth = opening == 0 || isLoose ? 1
                    : Math.Clamp((Math.Max(MathF.Abs(fromRound), MathF.Abs(toRound)) - MathF.Abs(round)) / 0.07f, 0.12f, 1);
                round = isLoose ? 0.5f + (round - 0.5f) * (1 - opening * Math.Max(1 - 1.6f * fall, 0)) : round * (1 - opening * fall * fall);
                var (full, deep) = (folds * smooth, FoldAt(round, fall));
                var fold = full * deep;
                depths[ring, point] = full * (2.1f * MathF.Pow(deep, 0.8f) - 0.4f) * Math.Min(0.5f + fall * 5, 1);       // ridges are light
                shares[ring, point] = figure.SkirtShares(Hanging(isLoose ? 0.5f : Math.Clamp(round - MathF.Round(round), -Slit, Slit),
                    height, Below, 0));
                row[point] = Hanging(round, height, above + (Bulging * full - fold) * DepthAt(fall) - (ring == 0 ? seam : 0), fold);
            }
            loft.Add(row);
        }
        var cloth = MeshSketch.Loft(loft, startCap: false, endCap: false, isClosed: false);
        foreach (ref var corner in cloth.Corners)
        {
            var (ring, point) = ((int)MathF.Round(corner.TexCoord.Y * (rings - 1)), (int)MathF.Round(corner.TexCoord.X * points));
            (corner.Color, corner.Bones) = (SkinLight.InFold(depths[ring, point]), shares[ring, point]);
        }
        return cloth.Texture(corner => corner.TexCoord with { Y = ShareOf((int)MathF.Round(corner.TexCoord.Y * (rings - 1))) }).Smooth(80);

        // Rings are closest around the hips, where the cloth bends.
        float ShareOf(int ring) => 1 - MathF.Pow(1 - (float)Math.Max(ring - turned, 0) / (rings - 1 - turned), 1.3f);
    }

    /// <summary>A place over a falling skirt. Cloth in a fold is drawn up by it.</summary>
    Vector3 Hanging(float round, float height, float above, float fold)
    {
        // All layers are gathered below one belt.
        var gathered = Math.Clamp((Waist - height) / 0.12f, 0, 1);
        var fall = Math.Max(Figure.Hips - height, 0);
        var close = 1 - 0.35f * Ease.Step(1.00f, 0.90f, height);             // hips look slim where the layers lie close
        return figure.BelowBelt(round, height, above * close * (0.28f + 0.72f * gathered * gathered)) + Vector3.UnitY * (0.040f * fold * fall * fall);
    }

    /// <summary>Metres from the body's middle back to a skirt at one of the man's heights, and to cloth some metres above it.</summary>
    public float Behind(float height, float above) => Hanging(0, height, above, 0).Z;

    /// <summary>Metres of the deepest folds at a distance below the belt.</summary>
    float DepthAt(float fall) => figure.Fullness * (0.008f + 0.115f * fall / (0.25f + fall));

    /// <summary>
    /// The depth of a place in the folds, up to 1. Each is a narrow crease below the belt that opens towards the hem; none is as wide or as deep as
    /// the next, and the weaker ones begin far below the belt.
    /// </summary>
    static float FoldAt(float round, float fall)
    {
        var turn = round * 2 * MathF.PI;
        var place = Folds * round + 0.27f * MathF.Sin(3 * turn + 1 + 0.8f * fall) + 0.27f * MathF.Sin(2 * turn + 2.2f * fall);
        var (which, across) = ((int)MathF.Floor(place), place - MathF.Floor(place));
        var strength = MathF.Abs(MathF.Sin(((which % Folds + Folds) % Folds + 1) * 12.99f) * 437.58f) % 1;
        const float Deepest = 0.60f;                                         // where across a fold its valley lies
        var toValley = Ease.Step(0, 1, across < Deepest ? across / Deepest : (1 - across) / (1 - Deepest));
        var begun = Ease.Step(0, 0.22f, fall + 0.18f - 0.26f * (1 - strength));
        return (0.6f + 0.4f * strength) * begun * MathF.Pow(toValley, 1.1f + 3 * MathF.Exp(-fall * 5));
    }
}
