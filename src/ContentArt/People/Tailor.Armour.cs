using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

sealed partial class Tailor
{
    /// <summary>A point over the resting shoulder: metres along the arm, degrees behind its top, metres from its axis.</summary>
    public Vector3 OverShoulder(float along, float degrees, float radius, bool isLeft)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var point = figure.Rig.Joint("L UpperArm") + Figure.ArmDirection * along
            - Figure.PalmDirection * (cos * radius) - Vector3.UnitZ * (sin * radius);
        return isLeft ? point : point with { X = -point.X };
    }

    /// <summary>The ends of each plate of a shoulder guard, from the neck's side on: metres along the arm, and from its axis.</summary>
    static readonly (float Along, float Radius)[][] shoulderPlates =
    [
        [(-0.078f, 0.018f), (-0.066f, 0.036f), (-0.044f, 0.052f), (-0.012f, 0.064f), (0.024f, 0.070f), (0.050f, 0.071f)],
        [(0.034f, 0.064f), (0.064f, 0.069f), (0.090f, 0.070f)],
        [(0.074f, 0.060f), (0.104f, 0.0655f), (0.128f, 0.0665f)],
    ];

    /// <summary>A dome over each shoulder with plates below it, which slide over each other when the arm rises, and their rolled edges.</summary>
    /// <param name="sweep">Metres by which the edges sweep outwards.</param>
    public (MeshSketch Plates, MeshSketch Edges) ShoulderGuards(int tiers, float sweep = 0)
    {
        const int Half = 6;
        const float Reach = 118;                                             // degrees to either side of the arm's top
        var slim = figure.IsWoman ? 0.9f : 1;
        var (collar, arm) = (figure.Rig["L Clavicle"], figure.Rig["L UpperArm"]);
        var (plates, edges) = (new MeshSketch(), new MeshSketch());
        for (var tier = 0; tier < tiers; tier++)
        {
            var (cuts, share) = (shoulderPlates[tier], 0.4f + tier * 0.25f);
            Vector3[] Line((float Along, float Radius) cut, float above) => [.. Enumerable.Range(-Half, 2 * Half + 1).Select(step => {
                // Each plate ends in a round lobe, and clings to the arm at its sides.
                var (aside, down) = (step / (float)Half, Math.Max((cut.Along - cuts[0].Along) / (cuts[^1].Along - cuts[0].Along), 0));
                return OverShoulder(cut.Along - 0.026f * down * MathF.Pow(MathF.Abs(aside), 2.6f), -aside * Reach,
                    (cut.Radius + sweep * down * down * (1 - aside * aside) + above) * slim, isLeft: true);
            })];
            plates.Add(MeshSketch.Loft([.. cuts.Select(cut => Line(cut, 0))], startCap: false, endCap: false, isClosed: false).Smooth(60)
                .Bind(_ => BoneShares.Between(collar, arm, share)));
            edges.Add(MeshSketch.Tube(Line(cuts[^1], 0.0012f), _ => new(0.0042f), 5).Smooth(80).Bind(_ => BoneShares.Between(collar, arm, share)));
        }
        return (plates.Double(figure.Rig), edges.Double(figure.Rig));
    }

    /// <summary>
    /// The columns of a cuirass all around, and the man's heights in metres at which each quarter of it ends, from breastbone or spine to below the
    /// arm.
    /// </summary>
    const int CuirassColumns = 32;
    static readonly float[] cuirassTops = [1.392f, 1.400f, 1.430f, 1.458f, 1.464f, 1.436f, 1.390f, 1.338f, 1.318f];

    /// <summary>Armour that follows chest and back, cut out at the throat and below the arms.</summary>
    public MeshSketch Cuirass()
    {
        const float Low = 1.118f, High = 1.466f;                              // from below the belt's upper edge
        return MeshSketch.Loft([Line(0, 0.013f), Line(0.25f, 0.021f), Line(0.55f, 0.024f), Line(0.80f, 0.024f), Line(1, 0.022f)],
            startCap: false, endCap: false)
            .Smooth(60).Texture(corner =>
                new(MathF.Abs(2 * corner.TexCoord.X - 1), (corner.Position.Y - figure.Height(Low)) / (figure.Height(High) - figure.Height(Low))))
            .Bind(point => figure.TrunkShares(point, isArmoured: true));

        Vector3[] Line(float share, float above) => CuirassLine(top => Low + (top - Low) * share, above);
    }

    /// <summary>The rolled edge of a cuirass around throat and arms.</summary>
    public MeshSketch CuirassEdges()
    {
        var edge = MeshSketch.Loft([CuirassLine(static top => top - 0.013f, 0.023f), CuirassLine(static top => top - 0.010f, 0.0275f),
            CuirassLine(static top => top + 0.001f, 0.0270f),
            CuirassLine(static top => top + 0.003f, 0.0215f), CuirassLine(static top => top, 0.004f)], startCap: false, endCap: false).Smooth(70);
        return edge.Bind(point => figure.TrunkShares(point, isArmoured: true));
    }

    Vector3[] CuirassLine(Func<float, float> height, float above) => [.. Enumerable.Range(0, CuirassColumns).Select(column => {
        const int Quarter = CuirassColumns / 4;
        var toSide = Quarter - Math.Abs(column % (2 * Quarter) - Quarter);
        var collar = column is > Quarter and < 3 * Quarter ? 0.005f * (1 - (float)toSide / Quarter) : 0;
        var up = height(cuirassTops[toSide]);
        var sleeve = 0.010f * Math.Max(1 - MathF.Abs(toSide - 5.5f) / 3, 0) * Ease.Step(1.20f, 1.36f, up);
        return figure.Trunk((float)column / CuirassColumns, up, above + collar + sleeve);       // the robe's collar and sleeves lie below the cuirass
    })];
}
