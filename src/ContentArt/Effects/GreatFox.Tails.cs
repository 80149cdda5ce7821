using System.Globalization;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>The great fox's nine tails, veils that burn without heat.</summary>
static partial class GreatFox
{
    const int Tails = 9, Steps = 24, Joints = 4;

    /// <summary>Metres from the root of a tail to its tip, and from its middle to its edge.</summary>
    const float Long = 3.4f, Wide = 0.62f;

    /// <summary>Radians from the middle tail to the last one on each side.</summary>
    const float Spread = 1.45f;

    static readonly Color root = Dyes.Hex("2A1080"), flame = Dyes.Hex("7028F0"), tip = Dyes.Hex("D070FF");

    static readonly Surface veil = new("Fox tail") { Shader = "Ink", Texture = "FoxTail.png", IsSeeThrough = true, IsTwoSided = true };

    /// <summary>Adds one of the tails, which part like the ribs of a fan. Its first bone opens it; the others wave and never rest.</summary>
    /// <param name="fan">The node where all tails begin; it faces the viewer.</param>
    /// <param name="place">The tail's place in the fan: 0 in the middle, below 0 on the right.</param>
    static void AddTail(ModelNode fox, ModelNode fan, in Matrix4x4 frame, int place)
    {
        var share = place / (Tails / 2f);
        var (sin, cos) = MathF.SinCos(share * Spread);
        Vector3 way = new(sin, cos, -0.10f * (place & 1)), aside = new(cos, -sin, 0);
        var (length, side) = (Long * (1 - 0.14f * MathF.Abs(share) - 0.12f * (place & 1)), share < 0 ? -1 : 1);
        Vector3[] path = [.. Enumerable.Range(0, Steps + 1).Select(static step => step / (float)Steps)
            .Select(at => way * (length * at) + aside * (length * side * (0.10f * MathF.Sin(at * 5.2f - 0.4f) + 0.10f * at * at)))];
        var tail = Veil(path, 0, 1).Add(Veil(path, 0.05f, -0.62f)).Bind(point =>
        {
            var at = Math.Clamp(Vector3.Dot(point, way) / length, 0, 0.999f) * (Joints - 1);
            return BoneShares.Between((int)at, (int)at + 1, at % 1);
        });

        // The fan is closed at first: all tails lie over the middle one.
        var (parent, from) = (fan, Vector3.Zero);
        var bones = new ModelNode[Joints];
        for (var joint = 0; joint < Joints; joint++)
        {
            var at = path[joint * Steps / Joints];
            bones[joint] = joint == 0 ? Joint(0, default, share * Spread * -180 / MathF.PI, 0, "Overshoot", 0.7f, Opens + 0.03f * Math.Abs(place))
                : Joint(joint, at - from, -5 - 3 * joint, 5 + 3 * joint, "InOut", 1.5f + 0.11f * (place & 3) - 0.13f * joint);
            parent.Add(bones[joint]);
            (parent, from) = (bones[joint], at);
        }
        fox.Add($"Tail {place}", tail.Transform(frame).Cover(veil), bones);

        ModelNode Joint(int part, Vector3 at, float begin, float end, string curve, float seconds, float delay = 0)
        {
            var joint = new ModelNode($"Fan {place} {part}") { Position = at };
            joint.Attributes["With"] = "RotationTween";
            joint.Attributes["RotationTween.From"] = string.Create(CultureInfo.InvariantCulture, $"0 0 {begin:F2}");
            joint.Attributes["RotationTween.To"] = string.Create(CultureInfo.InvariantCulture, $"0 0 {end:F2}");
            joint.Attributes["RotationTween.Curve"] = curve;
            joint.Attributes["RotationTween.Duration"] = seconds.ToString(CultureInfo.InvariantCulture);
            if (delay > 0) joint.Attributes["RotationTween.Delay"] = delay.ToString(CultureInfo.InvariantCulture);
            else joint.Attributes["RotationTween.Repeat"] = "PingPong";
            return joint;
        }
    }

    /// <summary>A ribbon along a path that bulges towards the viewer.</summary>
    /// <param name="width">Its width against the widest one; below 0 its picture is mirrored.</param>
    static MeshSketch Veil(Vector3[] path, float ahead, float width)
    {
        const int Across = 4;
        var rings = path.Select((point, i) =>
        {
            var aside = Vector3.Cross((path[Math.Min(i + 1, Steps)] - path[Math.Max(i - 1, 0)]).Normalized(), Vector3.UnitZ);
            return Enumerable.Range(0, Across + 1).Select(step => step * 2f / Across - 1)
                .Select(off => point + aside * (off * width * Wide) + Vector3.UnitZ * (ahead + 0.12f * (1 - off * off))).ToArray();
        }).ToArray();
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false)
            .Paint(static corner => corner.TexCoord.Y is var along && along < 0.5f ? Color.Lerp(root, flame, along * 2)
                : Color.Lerp(flame, tip, along * 2 - 1))
            .Texture(static corner => new(corner.TexCoord.Y, corner.TexCoord.X));
    }
}
