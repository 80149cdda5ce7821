using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Rocks that break out of the cliffs around the first gate, through which most players come: cliffs are the largest thing that they have behind
/// them.
/// </summary>
abstract partial class Outland
{
    /// <summary>Metres of the height of a buttress' model; the game's copies are as high as the cliffs behind them.</summary>
    protected const float ButtressHeight = 22;

    /// <summary>Metres of half the width that a gate needs, with the things beside it.</summary>
    const float GateSide = 20;

    /// <summary>The number of different buttresses. Most lands have none.</summary>
    protected virtual int ButtressKinds => 0;

    /// <summary>A rock some 18 metres wide that stands out of a cliff towards +z.</summary>
    protected virtual MeshSketch Buttress(int kind) => new();

    /// <summary>The buttresses' places around the portal, in degrees from its gate: below 0 to the right of a player who arrives.</summary>
    protected virtual float[] ButtressTurns => [-106, -82, -58, -35, 35, 58, 82, 106];

    void AddButtresses()
    {
        if (ButtressKinds == 0) return;
        for (var kind = 1; kind <= ButtressKinds; kind++)
            place.Model($"Buttress {kind}", Buttress(kind).Occlude(3, 0.45f)).WithoutShadow()   // or players would arrive in their shade
                .WithBox(Solid.Building, new(0, 4, -1), new(15, 14, 6));
        foreach (var (i, turn) in ButtressTurns.Index())
            if (FootOfCliff(turn) is var (at, yaw, high))
                place.Put($"Buttress {i % ButtressKinds + 1}", at, yaw + 14 * MathF.Sin(5 * i),
                    Math.Clamp(high / ButtressHeight * (1 + 0.16f * MathF.Sin(3 * i + 1)), 0.62f, 1.35f));
    }

    /// <summary>
    /// The place at a turn around the portal where a cliff rises, the yaw back from there, and the cliff's height in metres; null without one.
    /// </summary>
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
