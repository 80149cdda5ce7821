using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

sealed partial class Tailor
{
    /// <summary>
    /// One cut through a foot: the heights of its highest and its lowest point, their metres ahead of the ankle, and half the width.
    /// </summary>
    readonly record struct FootCut(float TopHeight, float TopAhead, float LowHeight, float LowAhead, float HalfWidth);

    /// <summary>The cuts of a boot from below the knee, where it is as wide as the calf, to the ankle.</summary>
    static readonly FootCut[] shaft =
    [
        new(0.385f, 0.078f, 0.385f, -0.056f, 0.058f), new(0.320f, 0.062f, 0.315f, -0.060f, 0.052f),
        new(0.225f, 0.046f, 0.215f, -0.050f, 0.043f), new(0.158f, 0.034f, 0.145f, -0.043f, 0.035f),
    ];

    /// <summary>Cuts of the leg over a bent knee, for the plate before it.</summary>
    static readonly FootCut[] knee =
    [
        new(0.560f, 0.100f, 0.560f, -0.020f, 0.036f), new(0.510f, 0.120f, 0.510f, -0.030f, 0.062f),
        new(0.440f, 0.113f, 0.440f, -0.046f, 0.066f),
    ];

    /// <summary>The cuts of a shoe from the ankle around the heel to the tips of the toes.</summary>
    static readonly FootCut[] foot =
    [
        new(0.128f, 0.036f, 0.118f, -0.048f, 0.036f), new(0.104f, 0.050f, 0.074f, -0.060f, 0.036f),
        new(0.092f, 0.072f, 0.014f, -0.062f, 0.036f), new(0.076f, 0.104f, 0.010f, 0.010f, 0.040f),
        new(0.056f, 0.150f, 0.010f, 0.100f, 0.046f), new(0.046f, 0.190f, 0.012f, 0.176f, 0.037f),
        new(0.036f, 0.214f, 0.020f, 0.212f, 0.016f),
    ];

    /// <summary>Metres of half the width of a sole, at metres ahead of the ankle.</summary>
    static readonly (float Ahead, float HalfWidth)[] sole =
        [(-0.066f, 0.018f), (-0.050f, 0.032f), (0.010f, 0.034f), (0.100f, 0.046f), (0.170f, 0.041f), (0.213f, 0.017f)];

    /// <summary>Footwear with its soles: boots from below the knee, shoes from the ankle, sandals below it.</summary>
    public MeshSketch Shoes(Footwear kind, Pattern pattern, Color dye, Color soleDye)
    {
        const int Points = 10;
        var cuts = kind switch { Footwear.Boots or Footwear.Greaves => [.. shaft, .. foot], Footwear.Sandals => foot[1..], _ => foot };
        var upper = MeshSketch.Loft([.. cuts.Select(cut => Enumerable.Range(0, Points).Select(point =>
        {
            // Points run counter-clockwise seen from the toes. The foot is flatter below than above.
            var (sin, cos) = MathF.SinCos(point * 2 * MathF.PI / Points);
            var wide = MathF.CopySign(MathF.Pow(MathF.Abs(sin), cos < 0 ? 0.6f : 0.9f), sin);
            var up = (1 + cos) / 2;
            return OnFoot(-wide * cut.HalfWidth, float.Lerp(cut.LowHeight, cut.TopHeight, up), float.Lerp(cut.LowAhead, cut.TopAhead, up));
        }).ToArray())]);

        Vector3[] Edge(float height, float wider) => [.. sole.Select(cut => OnFoot(-cut.HalfWidth - wider, height + Tip(cut.Ahead), cut.Ahead)),
            .. sole.Reverse().Select(cut => OnFoot(cut.HalfWidth + wider, height + Tip(cut.Ahead), cut.Ahead))];
        var under = MeshSketch.Loft([Edge(0, 0), Edge(0.021f, 0.003f)], endCap: false);
        return upper.Smooth(70).Wear(pattern, dye).Add(under.Smooth(40).Wear(Pattern.Leather, soleDye)).Double().Bind(figure.LegShares);

        static float Tip(float ahead) => Math.Max(ahead - 0.15f, 0) * 0.12f;
    }

    /// <summary>A band around the shaft of a boot, from one of the man's heights down to another.</summary>
    public MeshSketch BootBand(float top, float bottom, float thick = 0.0065f)
    {
        const float Bevel = 0.004f;
        const int Points = 12;
        var rings = new[] { (bottom, 0f), (bottom + Bevel, thick), (top - Bevel, thick), (top, 0f) }.Select(edge =>
        {
            var (height, above) = edge;
            var upper = Math.Max(shaft.Length - 2 - shaft.Reverse().Skip(1).TakeWhile(cut => cut.TopHeight < height).Count(), 0);
            var (from, to) = (shaft[upper], shaft[upper + 1]);
            var share = Math.Clamp((from.TopHeight - height) / (from.TopHeight - to.TopHeight), 0, 1);
            var (front, back) = (float.Lerp(from.TopAhead, to.TopAhead, share), float.Lerp(from.LowAhead, to.LowAhead, share));
            return Enumerable.Range(0, Points).Select(point =>
            {
                var (sin, cos) = MathF.SinCos(point * 2 * MathF.PI / Points);
                return OnFoot(-sin * (float.Lerp(from.HalfWidth, to.HalfWidth, share) + above), height,
                    (front + back) / 2 + cos * ((front - back) / 2 + above));
            }).ToArray();
        });
        return MeshSketch.Loft([.. rings], startCap: false, endCap: false).Flip().Smooth(50).Double().Bind(figure.LegShares);
    }

    /// <summary>Plates before the shins that rise over the knees.</summary>
    public MeshSketch Greaves()
    {
        var rings = knee.Concat(shaft).Reverse().Select(cut => Enumerable.Range(-2, 5).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step * 0.62f);
            var (middle, deep) = ((cut.TopAhead + cut.LowAhead) / 2, (cut.TopAhead - cut.LowAhead) / 2 + 0.012f);
            return OnFoot(sin * (cut.HalfWidth + 0.012f), cut.TopHeight, middle + cos * deep);
        }).ToArray());
        return MeshSketch.Loft([.. rings], startCap: false, endCap: false, isClosed: false).Line().Smooth(50).Double().Bind(figure.LegShares);
    }

    /// <summary>A point of the left foot or the calf above it, by metres beside and ahead of the ankle.</summary>
    Vector3 OnFoot(float aside, float height, float ahead)
    {
        var ankle = figure.Rig.Joint("L Foot");
        var size = figure.IsWoman ? 0.90f : 1;
        return new(ankle.X + 0.006f + aside * size + Math.Max(ahead, 0) * 0.05f,
            height > 0.13f ? figure.Height(height) : height * size, ankle.Z + ahead * size);
    }
}
