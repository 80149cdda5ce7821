using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

sealed partial class Tailor
{
    /// <summary>The number of points around a sleeve, and around the hole in the trunk that it is sewn into.</summary>
    public const int SleevePoints = 10;

    const int HalfRound = 8, Side = HalfRound / 2, ArmpitRing = 6;

    /// <summary>The first ring of a shirt whose lower part is hidden by a belt or a cuirass.</summary>
    public const int BeltRing = 2, CuirassRing = 5;

    /// <summary>The heights of the trunk's rings in metres of the man; the sleeves are set in between the armpit and the shoulder's top.</summary>
    static readonly float[] shirtHeights = [0.90f, 1.00f, 1.07f, 1.14f, 1.19f, 1.245f, 1.315f, 1.385f, 1.432f, 1.468f, 1.490f, 1.503f];

    /// <summary>
    /// Trunk and sleeves in one piece, so that the cloth runs over the shoulders without a step. The sleeves' cuts are those
    /// of <see cref="Sleeves"/>, beginning outside the shoulder. What a belt or armour hides can be left out.
    /// </summary>
    public MeshSketch Shirt(Func<float, float> above, int firstRing, Pattern body, Pattern sleeve, Color dye,
        params ReadOnlySpan<(float Along, float Radius, float Hang)> profile)
    {
        var rings = shirtHeights.Select(height => Enumerable.Range(0, HalfRound + 1)
            .Select(column => figure.Trunk(0.5f + 0.5f * column / HalfRound, height, above(height))).ToArray()).ToArray();

        var half = new MeshSketch();
        for (var ring = firstRing; ring + 1 < rings.Length; ring++)
            for (var column = 0; column < HalfRound; column++)
                if (ring is < ArmpitRing or >= ArmpitRing + 3 || column is < Side - 1 or > Side)
                    half.Quad(At(ring, column), At(ring, column + 1), At(ring + 1, column + 1), At(ring + 1, column));
        half.Wear(body, dye);
        var trunk = half.Corners.Length;

        Vector3[] hole = [.. new[] { (0, 0), (0, 1), (1, 1), (2, 1), (3, 1), (3, 0), (3, -1), (2, -1), (1, -1), (0, -1) }
            .Select(at => rings[ArmpitRing + at.Item1][Side + at.Item2])];
        var sleeves = SleeveRings(profile);
        // The embroidery at the cuff is never cut in two.
        var cuff = (figure.UpperArm + figure.Forearm) * (profile[^1].Along < figure.UpperArm + 0.12f ? 1.2f : 1);
        half.Add(MeshSketch.Loft([hole, Shoulder(hole, sleeves[0]), .. sleeves], startCap: false, endCap: false)
            .Texture(corner => corner.TexCoord with { Y = figure.AlongArm(corner.Position) / cuff })
            .Wear(sleeve, dye));
        var (side, shirt) = (half.Corners.Length, half.Bind(figure.TrunkShares).Double().Smooth(180).Round().Smooth(180).Round().Smooth(180));
        var (armShares, isArmoured) = (SharesOf(profile, firstRing == CuirassRing), firstRing == CuirassRing);

        var (wrist, isWide) = (profile[^1].Along, profile[^1].Hang > 0.02f);

        // Rounding cuts each triangle into sixteen and keeps their order: the trunk's, then the sleeve's, for both sides.
        for (var i = 0; i < shirt.Corners.Length; i++)
        {
            ref var corner = ref shirt.Corners[i];
            corner.Bones = IsSleeve(i) ? armShares(corner.Position) : figure.TrunkShares(corner.Position, isArmoured);
        }
        const float OverCollar = 0.030f;
        return new Drapes(figure).Lay(shirt, IsSleeve, wrist, isWide, isArmoured).LitFrom(OverCollar);

        bool IsSleeve(int corner) => corner % (side * 16) >= trunk * 16;

        Corner At(int ring, int column) => new(rings[ring][column])
        {
            TexCoord = new((float)column / HalfRound, (shirtHeights[ring] - shirtHeights[0]) / (shirtHeights[^1] - shirtHeights[0])),
        };
    }

    /// <summary>The ring between the sleeve's hole and its first cut, where the arm's muscle rounds the shoulder.</summary>
    Vector3[] Shoulder(Vector3[] hole, Vector3[] first)
    {
        var joint = figure.Rig.Joint("L UpperArm");
        return [.. hole.Select((point, i) =>
        {
            var middle = (point + first[i]) / 2;
            var top = (1 - MathF.Cos(i * 2 * MathF.PI / SleevePoints)) / 2;
            return middle + (middle - joint).Normalized() * (0.002f * top);
        })];
    }

    /// <summary>
    /// A tube around each resting arm. A cut is given by metres from the shoulder, its radius around a man's arm, and metres that it hangs down
    /// below.
    /// </summary>
    public MeshSketch Sleeves(params ReadOnlySpan<(float Along, float Radius, float Hang)> profile) =>
        MeshSketch.Loft(SleeveRings(profile), startCap: false, endCap: false).Bind(figure.ArmShares).Smooth(80)
            .Round().Double().Bind(SharesOf(profile));

    /// <summary>The bones of a sleeve: a hanging one follows the arm in another way than a close one.</summary>
    Func<Vector3, BoneShares> SharesOf(ReadOnlySpan<(float Along, float Radius, float Hang)> profile, bool isArmoured = false) =>
        profile[^1].Hang > 0.02f ? point => figure.SleeveShares(point, isArmoured) : point => figure.ArmShares(point, isArmoured);

    List<Vector3[]> SleeveRings(ReadOnlySpan<(float Along, float Radius, float Hang)> profile)
    {
        var shoulder = figure.Rig.Joint("L UpperArm");
        var slim = figure.IsWoman ? 0.87f : 1;
        var rings = new List<Vector3[]>();
        foreach (var (along, ofMan, hang) in profile)
            rings.Add(Evenly(share =>
            {
                var radius = ofMan * slim;
                var (sin, cos) = MathF.SinCos(share * 2 * MathF.PI);
                var reach = radius + (cos > 0 ? hang * MathF.Pow(cos, 0.7f) : radius * cos * Math.Max(0.12f - along, 0) * 4.4f);
                var armpit = cos * Math.Max(0.16f - along, 0) * 0.3f;                     // around the shoulder a sleeve is cut aslant
                var flat = 1 - 0.45f * Math.Max(cos, 0) * Math.Min(hang * 6, 1);             // a hanging sleeve is two flat layers of cloth
                return shoulder + Figure.ArmDirection * (along + armpit) + Figure.PalmDirection * (cos * reach)
                    - Vector3.UnitZ * (sin * radius * flat);
            }));
        return rings;
    }

    /// <summary>Points of a sleeve's cut at equal distances, so that a wide one bends everywhere and its pattern is nowhere stretched.</summary>
    static Vector3[] Evenly(Func<float, Vector3> cut)
    {
        const int Steps = 120;
        var (path, ways) = (new Vector3[Steps + 1], new float[Steps + 1]);
        path[0] = cut(0);
        for (var step = 1; step <= Steps; step++)
        {
            path[step] = cut((float)step / Steps);
            ways[step] = ways[step - 1] + Vector3.Distance(path[step - 1], path[step]);
        }
        return [.. Enumerable.Range(0, SleevePoints).Select(point =>
        {
            var way = ways[^1] * point / SleevePoints;
            var next = Math.Max(Array.FindIndex(ways, reached => reached > way), 1);
            return Vector3.Lerp(path[next - 1], path[next], (way - ways[next - 1]) / (ways[next] - ways[next - 1]));
        })];
    }
}
