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

    static readonly Color stone = new(0.74f, 0.71f, 0.65f), bed = new(0.13f, 0.40f, 0.44f), moss = new(0.50f, 0.54f, 0.46f);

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

    /// <summary>Waves of pale stone that roll away from the ring on all sides, on blue.</summary>
    public static MeshSketch Waves()
    {
        const int Count = 60;
        const float From = Outer + 0.03f, Shoulder = Outer + 0.42f, Crest = Outer + 0.64f, Tip = Outer + 0.78f, To = Outer + 0.9f,
            Joint = 0.03f, Low = 0.011f;
        Color pale = new(0.90f, 0.86f, 0.78f), blue = new(0.20f, 0.36f, 0.48f);
        var waves = new MeshSketch();
        for (var wave = 0; wave < Count; wave++)
        {
            var shade = 0.86f + 0.05f * (wave * 7 % 5);
            Vector3 left = At(Joint, From), leftShoulder = At(Joint, Shoulder), leftCrest = At(0.2f, Crest), tip = At(0.5f, Tip),
                right = At(1 - Joint, From), rightShoulder = At(1 - Joint, Shoulder), rightCrest = At(0.8f, Crest);
            Lay(pale, left, right, rightShoulder, rightCrest, tip, leftCrest, leftShoulder);
            Lay(blue, At(0, To), leftShoulder, leftCrest, tip, At(0.5f, To));
            Lay(blue, At(1, To), At(0.5f, To), tip, rightCrest, rightShoulder);

            Vector3 At(float share, float away)
            {
                var (sin, cos) = MathF.SinCos((wave + share) * MathF.Tau / Count);
                return new(sin * away, Low, cos * away);
            }

            void Lay(Color color, params ReadOnlySpan<Vector3> edge)
            {
                var stone = new MeshSketch();
                for (var i = 1; i + 1 < edge.Length; i++) stone.Triangle(new(edge[0]), new(edge[i + 1]), new(edge[i]));
                waves.Add(stone.Of(Stuff.Plaster, color * new Color(shade, shade, shade)));
            }
        }
        foreach (ref var corner in waves.Corners) corner.Normal = Vector3.UnitY;
        return waves;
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

    /// <summary>Carps that follow each other around a ring, their backs out of the water.</summary>
    public static MeshSketch Carps()
    {
        const float Side = 0.7f;
        Color white = new(0.98f, 0.94f, 0.88f), red = new(0.95f, 0.26f, 0.10f), gold = new(0.98f, 0.62f, 0.20f);
        (float Ahead, float Half)[] outline =
            [(-0.27f, 0.07f), (-0.16f, 0.012f), (-0.07f, 0.038f), (0.05f, 0.06f), (0.14f, 0.048f), (0.19f, 0.012f)];
        var carps = new MeshSketch();
        for (var carp = 0; carp < 13; carp++)
        {
            var (turn, lane) = (carp * 0.483f + 0.12f * MathF.Sin(carp * 5), Middle + 0.14f * MathF.Sin(carp * 2.4f));
            for (var part = 0; part + 1 < outline.Length; part++)
            {
                var (from, to, color) = (outline[part], outline[part + 1], (part + carp) % 3 == 0 ? white : carp % 3 == 0 ? gold : red);
                foreach (var (inner, outer) in new[] { (-1, 0), (0, 1) })
                    carps.Add(new MeshSketch().Quad(At(to, outer), At(from, outer), At(from, inner), At(to, inner)).Of(Stuff.Plain, color));
            }

            Corner At((float Ahead, float Half) spot, int side)
            {
                var (sin, cos) = MathF.SinCos(turn - spot.Ahead / lane);
                var away = lane + 0.03f * MathF.Sin(spot.Ahead * 11 + carp) + side * spot.Half;
                return new(new(sin * away, WaterLevel + (side == 0 ? 0.024f : 0.006f), cos * away))
                    { Normal = Vector3.Normalize(new(side * Side * sin, 1, side * Side * cos)) };
            }
        }
        return carps;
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

    /// <summary>Clear and shallow: what is dark would mirror houses, and hide the carps.</summary>
    static Corner Wet(Vector3 spot) => new(spot) { Normal = Vector3.UnitY, Color = new(0.62f, 1.08f, 1.10f, 0.24f) };
}
