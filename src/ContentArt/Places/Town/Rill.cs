using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A channel that is let into a square between two kerbs: a hand deep, so nobody needs a bridge.</summary>
static class Rill
{
    /// <summary>Metres from the middle of a ring to its kerbs.</summary>
    public const float Inner = 4.7f, Outer = Inner + Wide;

    public const float Middle = (Inner + Outer) / 2, WaterLevel = 0.045f;

    const float Wide = 1, Kerb = 0.2f, High = 0.05f;
    const int Pieces = 40;

    /// <summary>Metres of kerb that are of one piece.</summary>
    const float Stone = 0.8f;

    static readonly Color stone = new(0.74f, 0.71f, 0.65f), bed = new(0.16f, 0.22f, 0.24f), moss = new(0.50f, 0.54f, 0.46f);

    public static MeshSketch Ring()
    {
        var ring = MeshSketch.Loft([MeshSketch.Ring(new(0, 0.006f, 0), Outer, Outer, Pieces), MeshSketch.Ring(new(0, 0.006f, 0), Inner, Inner, Pieces)], startCap: false, endCap: false)
            .Of(Stuff.Plain, bed);
        for (var piece = 0; piece < Pieces; piece++)                             // without sides, which would be too low for their own shadows
            foreach (var (from, off) in new[] { (Inner, 0f), (Outer - Kerb, 0.5f) })
                ring.Add(new MeshSketch().Quad(At(piece + off, from), At(piece + off, from + Kerb), At(piece + off + 0.96f, from + Kerb), At(piece + off + 0.96f, from))
                    .Flat().Of(Stuff.Plaster, Worn(piece + (int)(from * 3))));
        return ring;

        static Vector3 At(float piece, float away) => MathF.SinCos(piece * MathF.Tau / Pieces) is var (sin, cos) ? new(sin * away, High, cos * away) : default;
    }

    /// <summary>No two stones of a kerb are alike.</summary>
    static Color Worn(int number)
    {
        var shade = 0.80f + 0.05f * (number * 7 % 5);
        return Color.Lerp(stone, moss, number % 4 == 0 ? 0.4f : 0) * new Color(shade, shade, shade);
    }

    public static MeshSketch RingWater(Surface surface)
    {
        var water = new MeshSketch();
        for (var piece = 0; piece < Pieces; piece++)
            water.Quad(At(piece, Inner + Kerb), At(piece, Outer - Kerb), At(piece + 1, Outer - Kerb), At(piece + 1, Inner + Kerb));
        return water.Cover(surface);

        static Corner At(int piece, float away)
        {
            var (sin, cos) = MathF.SinCos(piece * MathF.Tau / Pieces);
            return Wet(new(sin * away, WaterLevel, cos * away));
        }
    }

    /// <summary>Along z.</summary>
    public static MeshSketch Straight(float length)
    {
        var rill = MeshSketch.Box(Wide, 0.02f, length).Move(0, 0.01f, 0).Of(Stuff.Plain, bed);
        foreach (var side in new[] { -1, 1 })
            for (var piece = 0; piece < length / Stone; piece++)
                rill.Add(MeshSketch.Box(Kerb, High, Stone * 0.96f).Move(side * (Wide - Kerb) / 2, High / 2, (piece + 0.5f) * Stone - length / 2).Of(Stuff.Plaster, Worn(piece * 3 + side)));
        return rill;
    }

    public static MeshSketch StraightWater(float length, Surface surface)
    {
        const float X = Wide / 2 - Kerb;
        var z = length / 2;
        return new MeshSketch().Quad(Wet(new(-X, WaterLevel, z)), Wet(new(X, WaterLevel, z)), Wet(new(X, WaterLevel, -z)), Wet(new(-X, WaterLevel, -z))).Cover(surface);
    }

    static Corner Wet(Vector3 spot) => new(spot) { Normal = Vector3.UnitY, Color = new(0.40f, 0.60f, 0.64f, 0.5f) };
}
