using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Cuts the pieces that clothes are made of so that they fit a figure and follow its bones.</summary>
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

    /// <summary>A piece that lies on the chest between edges given from the lowest up, each at its distance from the skin.</summary>
    public MeshSketch Patch(params ReadOnlySpan<(float Height, float HalfWidth, float Above)> edges)
    {
        var rings = new List<Vector3[]>();
        foreach (var (height, half, above) in edges)
            rings.Add([.. new[] { -1f, -0.5f, 0, 0.5f, 1 }.Select(side => figure.Front(side * half, height, above))]);
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(80).Bind(figure.TrunkShares);
    }

    /// <summary>Points on a smooth curve through the given ones.</summary>
    public static List<Vector3> Curve(ReadOnlySpan<Vector3> through, int steps)
    {
        var curve = new List<Vector3>();
        for (var i = 0; i + 1 < through.Length; i++)
        {
            var (a, b, c, d) = (through[Math.Max(i - 1, 0)], through[i], through[i + 1],
                through[Math.Min(i + 2, through.Length - 1)]);
            for (var step = 0; step < steps; step++)
            {
                var t = (float)step / steps;
                curve.Add(0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t
                    + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }
        curve.Add(through[^1]);
        return curve;
    }

    /// <summary>
    /// Cloth that hangs from the hips between two of the man's heights, dark in the depth of its folds. It covers a part of the way
    /// round, from 0 at the spine over the right side and 0.5 at the front; the flare is how much a metre of cloth widens.
    /// </summary>
    /// <param name="rise">How much higher than the hem it ends at the edge that its leg steps past.</param>
    /// <param name="folds">How deep they may be.</param>
    /// <param name="open">How far that edge sweeps aside on each metre down, as a share of the way round.</param>
    /// <param name="isSlit">Whether it goes with one leg alone, which steps out beside it; else it hangs around both.</param>
    public MeshSketch Skirt(float fromRound, float toRound, float top, float hem, float above, float flare, int points, int rings,
        float rise = 0, float folds = 0.075f, float open = 0, bool isSlit = true)
    {
        const float Hips = 0.93f;
        var middle = (fromRound + toRound) / 2 % 1;
        var isFront = middle is > 0.25f and < 0.75f;
        var shades = new float[rings, points + 1];
        var loft = new List<Vector3[]>();
        for (var ring = 0; ring < rings; ring++)
        {
            // Closest around the hips, where it bends.
            var share = 1 - MathF.Pow(1 - (float)ring / (rings - 1), 1.4f);
            var row = new Vector3[points + 1];
            for (var point = 0; point <= points; point++)
            {
                var toEdge = middle < 0.5f == isFront ? (float)point / points : 1 - (float)point / points;
                var height = float.Lerp(hem + rise * toEdge * toEdge, top, share);
                var fall = Math.Max(Hips + 0.05f - height, 0);
                var round = fromRound + (toRound - fromRound) * point / points + (middle < 0.5f == isFront ? -1 : 1) * open * fall * toEdge;

                // No fold is like the next. They are deep soon below the belt, then they run down straight; the edges lie flat.
                var isFold = point % 2 == 1 && point != points;
                var deep = isFold ? folds * (0.35f + 0.16f * ((point * 37 + (int)(middle * 20)) % 5)) * fall * fall / (0.09f + fall * fall) : 0;
                shades[ring, point] = isFold ? 1 - Math.Min(deep * 10, 0.42f) : 1 + Math.Min(fall, 0.06f) * (folds > 0 ? 1 : 0);
                // Full soon below the hips, then it falls straight; some ridges stand out farther than others.
                var full = flare * fall * (1.35f - 0.4f * fall) + (isFold || point == 0 || point == points ? 0 : folds * 0.22f * (point * 5 % 3) * fall);
                row[point] = figure.Trunk(round, Math.Max(height, Hips), above + 0.012f * fall / (0.1f + fall) + full - deep) with { Y = figure.Height(height) };
            }
            loft.Add(row);
        }
        var skirt = MeshSketch.Loft(loft, startCap: false, endCap: false, isClosed: false)
            .Paint(corner => Grey(shades[(int)MathF.Round(corner.TexCoord.Y * (rings - 1)), (int)MathF.Round(corner.TexCoord.X * points)]))
            .Texture(corner => corner.TexCoord with { Y = 1 - MathF.Pow(1 - corner.TexCoord.Y, 1.4f) }).Smooth(80);
        if (!isSlit) return skirt.Bind(figure.SkirtShares);

        // Behind, where everybody looks, the tails part no farther than cloth that is sewn together at the hips.
        var alone = MathF.Abs(MathF.Sin(middle * 2 * MathF.PI)) < 0.4f ? 0 : isFront ? 1 : 0.35f;
        return skirt.Bind(point => figure.SkirtShares(point, isFront, middle > 0.5f, alone));

        static Color Grey(float shade) => new(shade, shade, shade);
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
