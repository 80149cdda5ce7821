using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>A lock of hair: it leaves the skin, bends over, curls a little to one side and ends in a point. It is darkest where it grows.</summary>
/// <param name="Lift">How far it stands off the skin, as a share of its length, and <paramref name="Sag"/> how far its end sinks.</param>
readonly record struct Tress(float Length, float Width, float Lift, float Sag, Color Root, Color Middle, Color Tip)
{
    /// <summary>How much of its light a lock takes from the pelt around it: what is lit as one looks soft.</summary>
    const float Softness = 0.72f;

    static readonly float[] steps = [0, 0.20f, 0.48f, 0.77f, 1], widths = [0.75f, 1, 0.82f, 0.46f, 0.01f], lifts = [0, 0.55f, 1, 0.95f, 0.62f];

    public MeshSketch Grow(Vector3 foot, Vector3 way, Vector3 outwards)
    {
        var (length, lift, sag, aside, curl) = (LengthAt(foot), Lift, Sag, Vector3.Cross(outwards, way).Normalized(), Curl(foot));
        return Along([.. steps.Select((step, i) => foot + (way * step + outwards * (lift * lifts[i]) + aside * (0.20f * curl * step * step) - Vector3.UnitY * (sag * step * step)) * length)],
            [.. steps.Select(_ => outwards)]);
    }

    /// <summary>A lock that lies on a body and follows its form.</summary>
    public MeshSketch Lie(Clay clay, Vector3 foot, Vector3 way, Vector3 outwards)
    {
        var (length, point, curl) = (LengthAt(foot), foot, Curl(foot));
        var (path, ups) = (new Vector3[steps.Length], new Vector3[steps.Length]);
        (path[0], ups[0]) = (foot, outwards);
        for (var i = 1; i < steps.Length; i++)
        {
            way = (way - outwards * Vector3.Dot(way, outwards) + Vector3.Cross(outwards, way) * (0.12f * curl) - Vector3.UnitY * (Sag * 0.5f)).Normalized();
            point += way * (length * (steps[i] - steps[i - 1]));
            var (skin, up) = clay.Touch(point);
            // Where the body ends, the lock goes on.
            if (Vector3.Distance(skin, point) < length * 0.16f) (point, outwards) = (skin, up);
            (path[i], ups[i]) = (point + outwards * (length * Lift * lifts[i]), outwards);
        }
        return Along(path, ups);
    }

    /// <summary>Each has its own length and its own curl.</summary>
    float LengthAt(Vector3 foot) => Length * (1 + 0.16f * MathF.Sin(Own(foot).Y * 7.7f + Own(foot).Z * 2.9f));

    float Curl(Vector3 foot) => MathF.Sin(Own(foot).X * 3.1f + Own(foot).Y * 5.3f + Own(foot).Z * 4.1f);

    Vector3 Own(Vector3 foot) => foot * (9.7f / Math.Max(Length, 0.05f));

    MeshSketch Along(Vector3[] path, Vector3[] ups)
    {
        var (width, length) = (Width, LengthAt(path[0]));
        var hair = MeshSketch.Tube(path, share => new Vector2(width, width * 0.36f) * widths[(int)MathF.Round(share * (widths.Length - 1))], 3, up: ups[0], hasEnds: false).Smooth(75);
        var (foot, root, middle, tip, shade) = (path[0], Root, Middle, Tip, 1 + 0.09f * Curl(path[0]));
        foreach (ref var corner in hair.Corners)
        {
            var along = Math.Clamp(Vector3.Distance(corner.Position, foot) / length, 0, 1);
            corner.Normal = Vector3.Lerp(corner.Normal, ups[(int)MathF.Round(along * (ups.Length - 1))], Softness).Normalized();
            var color = along < 0.45f ? Color.Lerp(root, middle, along / 0.45f) : Color.Lerp(middle, tip, (along - 0.45f) / 0.55f);
            corner.Color = color * new Color(shade, shade, shade);
        }
        return hair;
    }
}
