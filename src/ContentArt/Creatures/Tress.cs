using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>A tuft of hair that leaves the skin, bends over and parts into three points. It is darkest at its root.</summary>
/// <param name="Lift">How far it stands off the skin, as a share of its length, and <paramref name="Sag"/> how far its end sinks.</param>
readonly record struct Tress(float Length, float Width, float Lift, float Sag, Color Root, Color Middle, Color Tip)
{
    /// <summary>How much a tuft is lit as if it were round. Most of its light it takes from the pelt around it, which looks soft.</summary>
    const float Roundness = 0.55f;

    static readonly float[] steps = [0, 0.20f, 0.48f, 0.77f, 1], lifts = [0, 0.55f, 1, 0.95f, 0.62f];

    public MeshSketch Grow(Vector3 foot, Vector3 way, Vector3 outwards)
    {
        var (length, lift, sag, aside, curl) = (LengthAt(foot), Lift, Sag, Vector3.Cross(outwards, way).Normalized(), Curl(foot));
        return Part([.. steps.Select((step, i) => foot
            + (way * step + outwards * (lift * lifts[i]) + aside * (0.20f * curl * step * step) - Vector3.UnitY * (sag * step * step)) * length)],
            [.. steps.Select(_ => outwards)], isFree: true);
    }

    /// <summary>A tuft that lies on a body and follows its form.</summary>
    public MeshSketch Lie(Clay clay, Vector3 foot, Vector3 way, Vector3 outwards)
    {
        var (length, point, curl, isFree) = (LengthAt(foot), foot, Curl(foot), false);
        var (path, ups) = (new Vector3[steps.Length], new Vector3[steps.Length]);
        (path[0], ups[0]) = (foot, outwards);
        for (var i = 1; i < steps.Length; i++)
        {
            way = (way - outwards * Vector3.Dot(way, outwards) + Vector3.Cross(outwards, way) * (0.12f * curl)
                - Vector3.UnitY * (Sag * 0.5f)).Normalized();
            point += way * (length * (steps[i] - steps[i - 1]));
            var (skin, up) = clay.Touch(point);
            // Where the body ends, the tuft goes on.
            if (Vector3.Distance(skin, point) < length * 0.16f) (point, outwards) = (skin, up);
            else isFree = true;
            (path[i], ups[i]) = (point + outwards * (length * Lift * lifts[i]), outwards);
        }
        return Part(path, ups, isFree);
    }

    /// <summary>The length of a tuft that grows at a place; each differs a little.</summary>
    float LengthAt(Vector3 foot) => Length * (1 + 0.16f * MathF.Sin(Own(foot).Y * 7.7f + Own(foot).Z * 2.9f));

    float Curl(Vector3 foot) => MathF.Sin(Own(foot).X * 3.1f + Own(foot).Y * 5.3f + Own(foot).Z * 4.1f);

    Vector3 Own(Vector3 foot) => foot * (9.7f / Math.Max(Length, 0.05f));

    /// <summary>One sheet of hair as far as its middle, and three points beyond.</summary>
    /// <param name="isFree">Whether it is also seen from below.</param>
    MeshSketch Part(Vector3[] path, Vector3[] ups, bool isFree)
    {
        var (tress, tuft, curl) = (this, new MeshSketch(), Curl(path[0]));
        var shade = 1 + 0.10f * curl;
        var (left, right) = (At(0, -0.34f), At(0, 0.34f));
        Corner[] middle = [At(2, -0.52f), At(2, -0.18f, 0.10f), At(2, 0.18f, 0.10f), At(2, 0.52f)];
        Face(left, middle[1], middle[0]);
        Face(left, right, middle[1]);
        Face(right, middle[2], middle[1]);
        Face(right, middle[3], middle[2]);
        for (var point = 0; point < 3; point++)
        {
            // The middle one is the longest, and no two are alike.
            var side = point - 1;
            var (aside, reach) = (side * (0.52f + 0.10f * curl), side == 0 ? 1 : 0.50f + 0.30f * side * curl);
            var (from, to, tip) = (At(3, aside - 0.11f), At(3, aside + 0.11f), At(4, side * (0.85f + 0.25f * curl)));
            tip.Position = Vector3.Lerp((from.Position + to.Position) / 2, tip.Position, reach);
            Face(middle[point], middle[point + 1], from);
            Face(middle[point + 1], to, from);
            Face(from, to, tip);
        }
        return tuft;

        Corner At(int step, float aside, float high = 0)
        {
            var along = (path[Math.Min(step + 1, path.Length - 1)] - path[Math.Max(step - 1, 0)]).Normalized();
            var across = Vector3.Cross(along, ups[step]).Normalized();
            var color = steps[step] < 0.45f ? tress.Root : step == 2 ? tress.Middle
                : Color.Lerp(tress.Middle, tress.Tip, (steps[step] - 0.48f) / 0.52f);
            return new(path[step] + (across * aside + ups[step] * high) * tress.Width * 2)
            {
                Normal = (ups[step] + across * (aside * Roundness * 2)).Normalized(), TexCoord = new(0.5f + aside * 0.6f, steps[step]),
                Color = color * new Color(shade, shade, shade),
            };
        }

        void Face(Corner a, Corner b, Corner c)
        {
            if (Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal + b.Normal + c.Normal) < 0) (b, c) = (c, b);
            tuft.Triangle(a, b, c);
            if (isFree) tuft.Triangle(a, c, b);
        }
    }
}
