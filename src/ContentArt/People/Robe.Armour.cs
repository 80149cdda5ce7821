using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    MeshSketch Shoulders(Tailor tailor, Dyes dyes) => Shoulder switch
    {
        Shoulder.Caps => tailor.ShoulderGuards(tiers: 2).Wear(Pattern.Leather, dyes[Leather]),
        Shoulder.Plates => tailor.ShoulderGuards(tiers: 3).Wear(Pattern.Lames, dyes[Trim == Gold ? Gold : Iron]),
        Shoulder.Wings => tailor.ShoulderGuards(tiers: 3).Wear(Pattern.Lames, dyes[Gold]).Add(Wings(tailor, dyes)),
        Shoulder.CloudCollar => CloudCollar(tailor, dyes),
        Shoulder.FurCollar => tailor.FurCollar(above: 0).Wear(Pattern.Fur, dyes[Fur]),
        _ => new(),
    };

    /// <summary>Three feathers of metal that rise from each shoulder.</summary>
    static MeshSketch Wings(Tailor tailor, Dyes dyes)
    {
        var figure = tailor.Figure;
        var root = figure.Rig.Joint("L UpperArm") + new Vector3(-0.016f, 0.050f, -0.012f);
        var wings = new MeshSketch();
        foreach (var (lean, length) in new[] { (6f, 0.110f), (34f, 0.175f), (60f, 0.150f) })
            wings.Add(MeshSketch.Loft([Cut(0, 0.012f, 0), Cut(0.42f, 0.020f, 0.018f), Cut(1, 0.001f, 0.070f)])
                .Scale(1, length, 1).Turn(Vector3.UnitZ, -lean).Move(root));
        return wings.Smooth(30).Double().Bind(figure.TrunkShares).Wear(Pattern.Metal, dyes[Gold]);

        static Vector3[] Cut(float height, float half, float back) =>
            [new(-half, height, -back), new(0, height, 0.006f - back), new(half, height, -back), new(0, height, -0.006f - back)];
    }

    /// <summary>An embroidered collar with four lobes, over chest, back and both shoulders.</summary>
    MeshSketch CloudCollar(Tailor tailor, Dyes dyes)
    {
        const int Columns = 16;
        var figure = tailor.Figure;
        Vector3[] Line(float share) => [.. Enumerable.Range(0, Columns).Select(column =>
        {
            var round = (float)column / Columns;
            var toSide = Columns / 4 - Math.Abs(column % (Columns / 2) - Columns / 4);          // 0 at breastbone and spine, 4 at the shoulders
            var isLeft = column > Columns / 2;
            var edge = toSide switch
            {
                0 => figure.Trunk(round, 1.325f, 0.034f),
                1 => figure.Trunk(round, 1.365f, 0.034f),
                2 => figure.Trunk(round, 1.428f, 0.032f),
                _ => toSide == 4 ? tailor.OverShoulder(0.088f, 0, 0.060f, isLeft)
                    : tailor.OverShoulder(0.055f, column % (Columns / 2) > Columns / 4 ? 48 : -48, 0.064f, isLeft),
            };
            var middle = figure.Trunk(round, 1.478f, toSide > 2 ? 0.024f : 0.034f);
            var neck = figure.Trunk(round, 1.512f, 0.025f);
            return share < 0.5f ? Vector3.Lerp(neck, middle, share * 2) : Vector3.Lerp(middle, edge, share * 2 - 1);
        })];
        var cloth = MeshSketch.Loft([Line(0.82f), Line(0.5f), Line(0)], startCap: false, endCap: false).Wear(Pattern.Brocade, dyes[Trim]);
        var hem = MeshSketch.Loft([Line(1), Line(0.82f)], startCap: false, endCap: false).Wear(Pattern.Hem, dyes[Main]);
        return cloth.Add(hem).Smooth(70).Bind(figure.TrunkShares);
    }

    bool HasCuirass => Chest is Chest.Vest or Chest.Plates;

    MeshSketch Breast(Tailor tailor, Dyes dyes)
    {
        if (HasCuirass)
        {
            var (pattern, dye) = Chest == Chest.Plates ? (Pattern.Plates, dyes[Trim == Iron ? Iron : Steel]) : (Pattern.Vest, dyes[Leather]);
            return tailor.Cuirass().Wear(pattern, dye).Add(tailor.Straps().Wear(Pattern.Leather, dyes[Leather]));
        }
        if (Chest == Chest.Plain) return new();
        return MeshSketch.Lathe([new(0.055f, 0), new(0.055f, 0.009f), new(0.046f, 0.012f), new(0.040f, 0.007f), new(0, 0.015f)], 12)
            .Turn(Vector3.UnitX, 90).Move(tailor.Figure.Front(0, 1.245f, 0.022f))
            .Bind(tailor.Figure.Rig["Chest"]).Wear(Pattern.Metal, dyes[Gold]);
    }
}
