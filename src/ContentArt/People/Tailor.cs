using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Cuts the pieces of clothes so that they fit a figure and follow its bones.</summary>
sealed partial class Tailor(Figure figure)
{
    public Figure Figure => figure;

    /// <summary>A closed layer around the trunk between two of the man's heights.</summary>
    public MeshSketch Trunk(float from, float to, Func<float, float> above, int rings, int points = 14) => MeshSketch.Loft(
        [.. Enumerable.Range(0, rings).Select(ring =>
        {
            var height = from + (to - from) * ring / (rings - 1);
            return figure.TrunkRing(height, above(height), points);
        })], startCap: false, endCap: false).Smooth(80).Bind(figure.TrunkShares);

    /// <summary>
    /// A flat band that lies on the chest or the back, through points given by their distance from the middle line, their
    /// height and their distance from the skin.
    /// </summary>
    public MeshSketch Band(float width, float thickness, bool isBack, params ReadOnlySpan<Vector3> through)
    {
        var path = Curve(through, steps: 3);
        var rings = new Vector3[path.Count][];
        for (var i = 0; i < path.Count; i++)
        {
            var (x, height, above) = (path[i].X, path[i].Y, path[i].Z);
            var point = On(path[i]);
            var side = figure.Front(x + 0.004f, height, above, isBack) - figure.Front(x - 0.004f, height, above, isBack);
            var rise = figure.Front(x, height + 0.004f, above, isBack) - figure.Front(x, height - 0.004f, above, isBack);
            var outwards = Vector3.Cross(side, rise).Normalized() * (isBack ? -1 : 1);
            var aside = Vector3.Cross(outwards,
                (On(path[Math.Min(i + 1, path.Count - 1)]) - On(path[Math.Max(i - 1, 0)])).Normalized()) * (width / 2);
            rings[i] = [point + aside - outwards * thickness, point + aside, point - aside, point - aside - outwards * thickness];
        }
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(60).Bind(figure.TrunkShares);

        Vector3 On(Vector3 place) => figure.Front(place.X, place.Y, place.Z, isBack);
    }

    /// <summary>Points on a smooth curve through the given ones.</summary>
    public static List<Vector3> Curve(ReadOnlySpan<Vector3> through, int steps)
    {
        var curve = new List<Vector3>();
        for (var i = 0; i + 1 < through.Length; i++)
        {
            var (a, b, c, d) = (through[Math.Max(i - 1, 0)], through[i], through[i + 1],
                through[Math.Min(i + 2, through.Length - 1)]);
            for (var step = 0; step < steps; step++) curve.Add(SmoothCurve.Through(a, b, c, d, (float)step / steps));
        }
        curve.Add(through[^1]);
        return curve;
    }

    /// <summary>A flat strip of cloth along a path, in the man's measures.</summary>
    public MeshSketch Strip(IReadOnlyList<Vector3> path, float wide, float thick) =>
        MeshSketch.Tube([.. path.Select(point => point with { Y = figure.Height(point.Y) })],
            _ => new(wide / 2, thick / 2), 4, up: Vector3.UnitZ);

    /// <summary>A tube around each leg, from the top down, through cuts at the man's heights.</summary>
    public MeshSketch Legs(int points, params ReadOnlySpan<(float Height, float Wide, float Deep, float Ahead)> profile)
    {
        var rings = new List<Vector3[]>();
        foreach (var (height, wide, deep, ahead) in profile)
            rings.Insert(0, MeshSketch.Ring(LegAt(figure.Height(height)) + new Vector3(0, 0, ahead), wide, deep, points));
        return MeshSketch.Loft(rings, startCap: false, endCap: false).Smooth(80).Double().Bind(figure.LegShares);
    }

    /// <summary>The middle of the left leg at a height.</summary>
    public Vector3 LegAt(float height)
    {
        var (hip, knee, ankle) = (figure.Rig.Joint("L Thigh"), figure.Rig.Joint("L Calf"), figure.Rig.Joint("L Foot"));
        return height > knee.Y
            ? Vector3.Lerp(knee, hip, (height - knee.Y) / (hip.Y - knee.Y))
            : Vector3.Lerp(ankle, knee, (height - ankle.Y) / (knee.Y - ankle.Y));
    }
}
