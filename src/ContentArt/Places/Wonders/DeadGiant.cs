using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The oldest tree of a forest, long dead: a trunk as wide as a house, and a single bough across it, with lanterns. Its front is +z.
/// </summary>
static class DeadGiant
{
    /// <summary>The middle of the bough, on which something can sit.</summary>
    public static readonly Vector3 Seat = new(0, 19.4f, 5.6f);

    /// <summary>The surface of its bark: rock whose beds run up the trunk.</summary>
    public static readonly Surface Bark = Rock.Surface with { Name = "Dead wood" };

    const float SeatRadius = 1.45f;

    static readonly Color wood = new(0.56f, 0.50f, 0.50f), hollow = new(0.18f, 0.15f, 0.18f), moss = new(0.34f, 0.52f, 0.36f),
        straw = new(0.74f, 0.60f, 0.46f), shade = new(0.30f, 0.25f, 0.30f), paper = new(0.84f, 0.86f, 0.98f);

    static readonly Noise noise = new(12);

    /// <summary>Limbs by their bends, each with its thickness.</summary>
    static readonly (Vector3 At, float Thick)[][] limbs =
    [
        [(new(0, -4, -0.5f), 6), (new(-1.4f, 4.5f, 0), 4.4f), (new(1, 11, 0.8f), 3.3f), (new(0.2f, 15.8f, 3), 2.7f),
            (Seat with { Z = 4.4f, Y = 18.8f }, 2.2f)],
        [(Seat, SeatRadius), (new(-6, 19.9f, 5.6f), 1.35f), (new(-11.5f, 22.4f, 4.2f), 0.95f), (new(-14.6f, 27.5f, 3), 0.5f),
            (new(-14, 31.5f, 3.6f), 0.14f)],
        [(new(-11.5f, 22.4f, 4.2f), 0.8f), (new(-17.5f, 22.8f, 5.4f), 0.42f), (new(-21, 25.2f, 5), 0.12f)],
        [(Seat, SeatRadius), (new(5.8f, 19.1f, 5.8f), 1.3f), (new(11, 20.4f, 5), 0.9f), (new(15.6f, 19.2f, 6), 0.5f),
            (new(19, 21, 6.4f), 0.13f)],
        [(new(11, 20.4f, 5), 0.75f), (new(13.6f, 25, 3.4f), 0.42f), (new(12.8f, 29, 3), 0.12f)],
        [(new(-1, 9.6f, 1), 1.7f), (new(-7.6f, 12.4f, 3.2f), 0.95f), (new(-12.4f, 11.6f, 4.4f), 0.5f), (new(-15, 13.8f, 4), 0.13f)],
        [(new(1.4f, 12.6f, 0), 1.4f), (new(7.6f, 14.6f, 1.4f), 0.7f), (new(11.4f, 13.6f, 2.2f), 0.34f), (new(13.4f, 15, 2), 0.1f)],
    ];

    /// <summary>The places of lanterns on the boughs, with their size.</summary>
    static readonly (Vector3 At, float Size)[] lanterns = [(new(-8.2f, 17.4f, 5.2f), 1.1f), (new(-5.2f, 15.6f, 5.8f), 0.9f),
        (new(8.4f, 16.6f, 5.6f), 1.1f), (new(12.2f, 17, 5.4f), 0.9f), (new(-12.6f, 19.6f, 4.6f), 0.85f),
        (new(-10.4f, 8.9f, 3.9f), 1.1f), (new(9.6f, 11.2f, 1.8f), 1)];

    public static IEnumerable<Vector3> Lights => lanterns.Select(static lantern => lantern.At);

    public static MeshSketch Make()
    {
        var tree = new Carving(point => Depth(point), new(new(-23, -4, -17), new(21, 33, 18)), 0.48f).Skin(6400, edgeAngle: 35)
            .Paint(corner =>
            {
                var at = corner.Position;
                var grain = noise.Cloud(MathF.Atan2(at.X, at.Z) * 7 + at.X, at.Y * 0.16f + 0.5f * at.Z, 2);
                var color = Color.Lerp(wood, hollow, Math.Clamp(0.30f - 1.5f * grain + 0.8f * Furrow(at), 0, 0.92f));
                return Color.Lerp(color, moss, 0.85f * Ease.Step(0.45f, 0.85f, corner.Normal.Y + 0.5f * noise.At(at.X / 2, at.Z / 2)));
            }).Occlude(5, 0.55f).Texture(static corner => Along(corner)).Cover(Bark);
        return tree.Add(Rope()).Add(Lanterns());
    }

    /// <summary>The place of a corner in the picture, whose beds run along the trunk and out along the boughs.</summary>
    static Vector2 Along(Corner corner)
    {
        var (at, isBough) = (corner.Position, corner.Position.Y > 16.5f || MathF.Abs(corner.Position.X) > 5 && corner.Position.Y > 9);
        return isBough ? new(at.X / 16, (at.Y + at.Z) / 5) : new(at.Y / 16 + 0.02f * at.X, (at.X - at.Z * MathF.Sign(at.X) * 0.8f) / 6);
    }

    /// <summary>How deep in a furrow a point of the trunk lies, from 0 to 1; furrows wind around it.</summary>
    static float Furrow(Vector3 at)
    {
        var around = MathF.Atan2(at.X, at.Z) + 0.05f * at.Y + 0.4f * noise.At(at.Y / 5, 3);
        var ridge = MathF.Abs(MathF.Sin(around * 7 + 0.8f * noise.At(at.Y / 3, 8)));
        return Ease.Step(19, 14, at.Y) * Ease.Step(10, 5, new Vector2(at.X, at.Z).Length()) * ridge * ridge;
    }

    /// <summary>Metres from the wood's surface: ridges run along the trunk, and roots part from it like walls.</summary>
    static float Depth(Vector3 point)
    {
        var depth = float.PositiveInfinity;
        foreach (var limb in limbs)
            for (var i = 0; i + 1 < limb.Length; i++) depth = Carving.Joined(depth, ToLimb(point, limb[i], limb[i + 1]), 1.1f);
        for (var root = 0; root < 9; root++)
        {
            var (sin, cos) = MathF.SinCos(root * MathF.Tau / 9 + 0.3f * MathF.Sin(root * 5));
            var (out_, reach) = (new Vector3(sin, 0, cos), 13.6f + 2.4f * MathF.Sin(root * 3));
            var knee = (out_ * 8.2f + new Vector3(0, 1.4f, 0), 1.25f);
            depth = Carving.Joined(depth, ToLimb(point, (out_ * 3.2f + new Vector3(0, 5.6f, 0), 1.6f), knee), 1.5f);
            depth = Carving.Joined(depth, ToLimb(point, knee, (out_ * reach - new Vector3(0, 1.4f, 0), 0.6f)), 0.8f);
        }
        return depth + 0.62f * Furrow(point) + 0.20f * noise.At(point.X / 1.6f + point.Z, point.Y / 3.5f);
    }

    static float ToLimb(Vector3 point, (Vector3 At, float Thick) from, (Vector3 At, float Thick) to) =>
        Carving.ToLimb(point, from.At, from.Thick, to.At, to.Thick);

    /// <summary>A rope of straw as thick as a man, from which white papers hang: it marks a holy tree.</summary>
    static MeshSketch Rope()
    {
        const float High = 8.6f, Away = 4.7f;
        Vector3[] ring = [.. Enumerable.Range(0, 21).Select(static i => MathF.SinCos(i * MathF.Tau / 20))
            .Select(static way => new Vector3(way.Sin * Away - 0.4f, High - 0.9f * Math.Max(0, way.Cos), way.Cos * Away + 0.9f))];
        var rope = MeshSketch.Tube(ring, 0.46f, 6).Of(Stuff.Plain).Cover(Grotto.Shining).Paint(static corner =>
        {
            var strands = MathF.Sin(MathF.Atan2(corner.Position.X, corner.Position.Z) * 26 + corner.Position.Y * 6);
            return Color.Lerp(shade, straw, 0.5f + 0.5f * strands);
        });
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos((i - 3) * 0.46f);
            var (from, side) = (new Vector3(sin * (Away + 0.4f) - 0.4f, High - 0.5f - 0.9f * Math.Max(0, cos), cos * (Away + 0.4f) + 0.9f),
                new Vector3(cos, 0, -sin) * 0.42f);
            for (var fold = 0; fold < 3; fold++)                                 // each a step aside from the one above
            {
                var top = from + side * (fold % 2 == 0 ? 0.5f : -0.5f) - new Vector3(0, fold * 0.85f, 0);
                rope.Add(new MeshSketch().Quad(top - side - new Vector3(0, 1, 0), top + side - new Vector3(0, 1, 0), top + side, top - side)
                    .Flat().Line().Of(Stuff.Plain, paper).Cover(Grotto.Shining));
            }
        }
        return rope;
    }

    static MeshSketch Lanterns()
    {
        var lights = new MeshSketch();
        foreach (var (at, size) in lanterns)
        {
            var lantern = MeshSketch.Lathe([new(0.34f, -0.75f), new(0.66f, -0.35f), new(0.70f, 0.2f), new(0.36f, 0.72f)], 8)
                .Of(Stuff.Plain).Cover(Grotto.Shining)
                .Paint(static corner => Color.Lerp(new(1, 0.52f, 0.18f), new(1, 0.86f, 0.52f), 0.5f - 0.6f * corner.Position.Y));
            lights.Add(lantern.Scale(size).Move(at))
                .Add(MeshSketch.Box(0.06f, 2.2f, 0.06f).Move(at + new Vector3(0, 1.6f, 0)).Of(Stuff.Plain, hollow));
        }
        return lights;
    }
}
