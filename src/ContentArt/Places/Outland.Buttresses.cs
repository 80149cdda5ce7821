using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Cliffs are the largest thing that whoever arrives has behind him: rocks break out of them around the first gate, through which most come.
/// </summary>
abstract partial class Outland
{
    /// <summary>So high their models are, in metres; as high as the cliff behind it stands each.</summary>
    protected const float ButtressHeight = 22;

    /// <summary>Half of the width that a gate needs, with what stands beside it.</summary>
    const float GateSide = 20;

    /// <summary>How many of them differ. Most lands have none.</summary>
    protected virtual int ButtressKinds => 0;

    /// <summary>A rock some 18 metres wide that stands out of a cliff towards +z.</summary>
    protected virtual MeshSketch Buttress(int kind) => new();

    /// <summary>Where they stand around the portal, in degrees from its gate: below 0 to the right of whoever arrives.</summary>
    protected virtual float[] ButtressTurns => [-106, -82, -58, -35, 35, 58, 82, 106];

    void AddButtresses()
    {
        if (ButtressKinds == 0) return;
        for (var kind = 1; kind <= ButtressKinds; kind++)
            place.Model($"Buttress {kind}", Buttress(kind).Occlude(3, 0.45f)).WithoutShadow()   // else whoever arrives would stand in their shade
                .WithBox(Solid.Building, new(0, 4, -1), new(15, 14, 6));
        foreach (var (i, turn) in ButtressTurns.Index())
            if (FootOfCliff(turn) is var (at, yaw, high))
                place.Put($"Buttress {i % ButtressKinds + 1}", at, yaw + 14 * MathF.Sin(5 * i),
                    Math.Clamp(high / ButtressHeight * (1 + 0.16f * MathF.Sin(3 * i + 1)), 0.62f, 1.35f));
    }

    /// <summary>Where a cliff rises around the portal, the yaw that looks back from there, and how high it is.</summary>
    protected (Vector3 At, float Yaw, float High)? FootOfCliff(float turn)
    {
        const float Nearest = 9, Farthest = 62, Rock = 3.5f;
        var portal = portals[0];
        var outwards = Vector2.Normalize(portal);
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        var right = new Vector2(outwards.Y, -outwards.X);
        var way = outwards * cos + right * sin;
        for (var away = Nearest; away < Farthest; away += 0.5f)
        {
            var at = portal + way * away;
            if (Cliffs(at) < Rock) continue;
            at += right * MathF.Sign(turn) * Math.Max(0, GateSide - away * MathF.Abs(sin));
            var foot = Math.Min(land.At(at - 4 * way), land.At(at)) - 0.8f;
            return (new(at.X, foot, at.Y), MathF.Atan2(-way.X, -way.Y) * 180 / MathF.PI, land.At(at + 11 * way) - foot);
        }
        return null;
    }
}
