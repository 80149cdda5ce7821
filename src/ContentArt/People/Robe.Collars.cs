using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    /// <summary>The number of collars over the one at the neck.</summary>
    int Inmost => Cloth == Pattern.Brocade ? 2 : 1;

    /// <summary>
    /// The collars, one within the other, three of them on silk. The wearer's left lapel covers the right one, and the outer one runs on to the hip.
    /// </summary>
    MeshSketch Collars(Tailor tailor, Dyes dyes)
    {
        if (HasCuirass) return Neckcloth(tailor.Figure).WearFolded(Pattern.Weave, dyes.Deep);
        var collars = new MeshSketch();
        for (var within = Inmost; within >= 0; within--)
        {
            var (dye, isOuter) = (within switch { 0 => Collar, 1 => Under, _ => Under == White ? Light : White }, within == 0);
            var collar = Lapel(tailor, 1, within, isOuter ? 10 : 6).Add(Lapel(tailor, -1, within, 7));
            collar.Smooth(55).Bind(tailor.Figure.TrunkShares);
            if (isOuter && Cloth == Pattern.Brocade)                             // embroidered as cuffs and hem are, between its two edges
                collar.Texture(static corner => new(corner.TexCoord.Y * 0.62f, corner.TexCoord.X * 3 - 1)).Wear(Pattern.Hem, dyes[dye]);
            else collar.Wear(Pattern.Weave, dyes[dye]);
            collars.Add(isOuter ? collar : collar.Fine());                   // a finger's breadth of it shows
        }
        return collars;
    }

    /// <summary>The cloth around the neck that is worn under armour.</summary>
    static MeshSketch Neckcloth(Figure figure)
    {
        const int Rings = 20, Points = 40;
        var cloth = MeshSketch.Loft([.. Enumerable.Range(0, Rings + 1).Select(ring => Enumerable.Range(0, Points).Select(point => {
            var (up, round) = ((float)ring / Rings, (float)point / Points);
            var front = 0.5f - 0.5f * MathF.Cos(round * 2 * MathF.PI);
            var height = float.Lerp(1.500f - 0.122f * MathF.Pow(front, 9), 1.549f - 0.016f * front, up);
            return figure.Trunk(round, height, 0.013f + 0.013f * Fullness(round, up) * Math.Min(4 * up, 1) - (ring == Rings ? 0.006f : 0));
        }).ToArray())], startCap: false, endCap: false);
        return cloth.Smooth(80).Paint(static corner => SkinLight.InFold(0.9f - 1.1f * Fullness(corner.TexCoord.X, corner.TexCoord.Y)))
            .Bind(figure.TrunkShares);

        // The height of the cloth, from 0 where two turns meet to 1.
        static float Fullness(float round, float up)
        {
            var aslant = 0.34f * MathF.Sin(round * 2 * MathF.PI + 0.5f) + 0.12f * MathF.Sin(round * 6 * MathF.PI);
            return MathF.Sqrt(MathF.Abs(MathF.Sin((3.6f * up + aslant) * MathF.PI)));
        }
    }

    /// <summary>One side of a collar, from the nape over the neck's side and the chest.</summary>
    /// <param name="within">The number of collars over this one.</param>
    MeshSketch Lapel(Tailor tailor, float side, int within, int stations)
    {
        // A collar shows a finger's breadth above the one that lies over it.
        var (figure, inwards) = (tailor.Figure, 0.0115f * within);
        var above = 0.0205f - 0.0036f * within + (side > 0 ? 0.005f : 0);
        var close = 0.004f + 0.006f * within;                                // its upper edge leans on the neck
        Vector3 Neck(float round, float height, float over) => figure.Trunk(0.5f + side * round, height + inwards, over);
        Vector3 Chest(float x, float height, float over) => figure.Front(side * x, height, over);

        // Each station has an outer and an inner edge, at their height over the skin.
        List<Func<float, (Vector3 Outer, Vector3 Inner)>> cuts =
        [
            over => (Neck(0.500f, 1.502f, over - 0.004f), Neck(0.500f, 1.546f, over - close)),
            over => (Neck(0.390f, 1.504f, over - 0.004f), Neck(0.390f, 1.545f, over - close)),
            over => (Neck(0.270f, 1.508f, over - 0.002f), Neck(0.270f, 1.541f, over - close)),
            over => (Neck(0.160f, 1.500f, over), Neck(0.150f, 1.526f, over - 0.6f * close)),
            over => (Chest(0.067f - inwards, 1.430f, over), Chest(0.029f - inwards, 1.452f, over + 0.001f)),
            over => (Chest(0.040f - inwards, 1.385f, over), Chest(0.003f - inwards, 1.403f, over)),
            over => (Chest(0.012f, 1.325f, over), Chest(side > 0 ? -0.026f : -0.004f, 1.342f, over)),
            over => (Chest(-0.014f, 1.258f, over), Chest(-0.052f, 1.272f, over)),
            over => (Chest(-0.041f, 1.190f, over + Slack(1.195f)), Chest(-0.079f, 1.202f, over + Slack(1.200f))),
            over => (Chest(-0.064f, 1.120f, over - 0.011f), Chest(-0.102f, 1.130f, over - 0.011f)),         // below the sash
        ];
        var rings = cuts.Take(stations).Select(cut =>
        {
            var ((outer, inner), (outerBelow, innerBelow)) = (cut(above), cut(above - 0.012f));
            return new[] { outerBelow, outer, inner, innerBelow };
        }).ToArray();
        var edges = Enumerable.Range(0, rings[0].Length).Select(edge => Tailor.Curve([.. rings.Select(ring => ring[edge])], steps: 3)).ToArray();
        var lapel = MeshSketch.Loft([.. edges[0].Select((_, i) => edges.Select(edge => edge[i]).ToArray())], startCap: false,
            endCap: false, isClosed: false);
        // The inner side of the inmost collar, down to the shoulders, which is seen past the neck.
        if (within == Inmost)
            lapel.Add(MeshSketch.Loft([.. Enumerable.Range(0, 13).Select(i => new[] { edges[3][i], edges[0][i] - new Vector3(0, 0.035f, 0) })],
                startCap: false, endCap: false, isClosed: false));
        return side > 0 ? lapel : lapel.Flip();
    }
}
