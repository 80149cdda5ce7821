using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    MeshSketch Shoulders(Tailor tailor, Dyes dyes) => Shoulder switch
    {
        Shoulder.Caps => tailor.ShoulderGuards(tiers: 2).Wear(Pattern.Leather, dyes[Leather]),
        Shoulder.Plates => tailor.ShoulderGuards(tiers: 3, sweep: 0.012f).Wear(Pattern.Lames, dyes[Trim == Gold ? Gold : Steel]),
        Shoulder.Horns => tailor.ShoulderGuards(tiers: 3, sweep: 0.024f).Wear(Pattern.Lames, dyes[Iron]).Add(Horns(tailor, dyes)),
        Shoulder.Wings => tailor.ShoulderGuards(tiers: 3, sweep: 0.020f).Wear(Pattern.Lames, dyes[Gold]).Add(Wings(tailor, dyes)),
        Shoulder.CloudCollar => CloudCollar(tailor, dyes),
        Shoulder.FurCollar => tailor.FurCollar(above: 0).Wear(Pattern.Fur, dyes[Fur]),
        _ => new(),
    };

    /// <summary>Two horns on each shoulder, bent back and up.</summary>
    static MeshSketch Horns(Tailor tailor, Dyes dyes)
    {
        var root = tailor.OverShoulder(0.018f, 0, 0.080f, isLeft: true);
        var horns = new MeshSketch();
        foreach (var (ahead, length) in new[] { (0.020f, 0.100f), (-0.022f, 0.150f) })
            horns.Add(MeshSketch.Tube([root + new Vector3(0, 0, ahead), root + new Vector3(length * 0.40f, length * 0.26f, ahead * 1.4f),
                root + new Vector3(length * 0.54f, length * 0.62f, ahead * 1.8f - 0.01f), root + new Vector3(length * 0.50f, length, ahead * 2.2f - 0.03f)], share => new(0.0165f * (1.02f - share)), 4));
        return horns.Smooth(60).Double().Bind(tailor.Figure.TrunkShares).Wear(Pattern.Metal, dyes[Gold]);
    }

    /// <summary>Three feathers of metal that rise from each shoulder.</summary>
    static MeshSketch Wings(Tailor tailor, Dyes dyes)
    {
        var figure = tailor.Figure;
        var root = figure.Rig.Joint("L UpperArm") + new Vector3(-0.016f, 0.050f, -0.012f);
        var wings = new MeshSketch();
        foreach (var (lean, length) in new[] { (4f, 0.140f), (32f, 0.215f), (60f, 0.180f) })
            wings.Add(MeshSketch.Loft([Cut(0, 0.012f, 0), Cut(0.42f, 0.020f, 0.018f), Cut(1, 0.001f, 0.070f)], startCap: false, endCap: false)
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
                _ => toSide == 4 ? tailor.OverShoulder(0.088f, 0, 0.068f, isLeft)
                    : tailor.OverShoulder(0.055f, column % (Columns / 2) > Columns / 4 == isLeft ? 48 : -48, 0.079f, isLeft),
            };
            var middle = figure.Trunk(round, 1.478f, toSide > 2 ? 0.046f : 0.034f);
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
            var (pattern, dye) = Chest == Chest.Plates ? (Pattern.Plates, dyes[Shoulder == Shoulder.Horns ? Iron : Steel]) : (Pattern.Vest, dyes[Leather]);
            var cuirass = tailor.Cuirass().Wear(pattern, dye).Add(tailor.Straps().Wear(Pattern.Leather, dyes[Leather]));
            return Trim == Gold ? cuirass.Add(Mirror(tailor, dyes)) : cuirass;
        }
        if (Chest == Chest.Plain) return new();
        return Mirror(tailor, dyes);
    }

    /// <summary>A polished disc that turns evil away, over the heart.</summary>
    MeshSketch Mirror(Tailor tailor, Dyes dyes)
    {
        var above = HasCuirass ? 0.030f : 0.022f;
        return MeshSketch.Lathe([new(0.062f, 0), new(0.058f, 0.010f), new(0, 0.014f)], 9)
            .Turn(Vector3.UnitX, 90).Move(tailor.Figure.Front(0, 1.245f, above))
            .Bind(tailor.Figure.Rig["Chest"]).Wear(Pattern.Metal, dyes[Gold]).Fine();
    }
}
