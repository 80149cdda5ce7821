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

    static readonly Color stone = new(0.80f, 0.77f, 0.71f), bed = new(0.24f, 0.36f, 0.40f);

    public static MeshSketch Ring()
    {
        return Band(Inner + Kerb, Outer - Kerb, 0.006f).Of(Stuff.Plain, bed)
            .Add(Band(Inner, Inner + Kerb, High).Add(Band(Outer - Kerb, Outer, High)).Of(Stuff.Plaster, stone));

        // Without sides, which would be too low for their own shadows.
        static MeshSketch Band(float from, float to, float height) => MeshSketch.Loft(
            [MeshSketch.Ring(new(0, height, 0), to, to, Pieces), MeshSketch.Ring(new(0, height, 0), from, from, Pieces)], startCap: false, endCap: false);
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
            rill.Add(MeshSketch.Box(Kerb, High, length).Move(side * (Wide - Kerb) / 2, High / 2, 0).Of(Stuff.Plaster, stone));
        return rill;
    }

    public static MeshSketch StraightWater(float length, Surface surface)
    {
        const float X = Wide / 2 - Kerb;
        var z = length / 2;
        return new MeshSketch().Quad(Wet(new(-X, WaterLevel, z)), Wet(new(X, WaterLevel, z)), Wet(new(X, WaterLevel, -z)), Wet(new(-X, WaterLevel, -z))).Cover(surface);
    }

    static Corner Wet(Vector3 spot) => new(spot) { Normal = Vector3.UnitY, Color = new(0.74f, 0.94f, 1, 0.3f) };
}
