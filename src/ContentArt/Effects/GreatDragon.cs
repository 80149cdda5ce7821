using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The dragon that great arts call up. It leaps out of the ground on one side of whoever called it, over him, and down on the other: its
/// body is bent along that way, so that it only has to turn around the way's middle. Transparent colours are hot.
/// </summary>
/// <param name="gold">The colour of its horns, claws and whiskers.</param>
sealed class GreatDragon(Color back, Color skin, Color belly, Color mane, Color gold)
{
    /// <summary>Its body is blue with golden horns, or glows as iron does.</summary>
    public static readonly GreatDragon
        Water = new(Dyes.Hex("1450C8"), Dyes.Hex("2A7CF0"), Dyes.Hex("54B8F4"), Dyes.Hex("9CDCFF"), Dyes.Hex("F4C45A")),
        Fire = new(Dyes.Hex("A81E10"), Dyes.Hex("EC4A14"), Dyes.Hex("F88C2C"), Dyes.Hex("FF9C30"), Dyes.Hex("FFE6A8"));

    /// <summary>Metres from the middle of its leap, which lies near the ground.</summary>
    const float Reach = 3.6f;

    const float Thick = 0.42f, HeadLength = 2.3f;

    /// <summary>Degrees from one point of its body to the next, and how many lie on the round part of its way. All of it has room under the ground.</summary>
    const int Bend = 14, Bends = 11, Fineness = 5;

    static readonly Color eye = new(1, 0.80f, 0.20f, 0.15f), pupil = new(0.03f, 0.02f, 0.02f);

    /// <summary>Where its neck leaves the round way and lifts the head.</summary>
    static readonly Vector3[] neck = [new(-2.10f, 3.10f, 0.10f), new(-2.85f, 3.30f, -0.25f), new(-3.50f, 3.62f, -0.55f)];

    /// <summary>Its way leans away from whoever sees it, so this is up for its back, and its head looks down at those below.</summary>
    static readonly Vector3 sky = new(0, 0.62f, -0.79f), gaze = new Vector3(-0.85f, -0.46f, -0.10f).Normalized();

    public MeshSketch Make()
    {
        Vector3[] way = [.. Tailor.Curve([.. Enumerable.Range(0, Bends).Select(static i => OnWay((Bends - 1 - i) * -Bend + 18)), .. neck], Fineness)];
        var dragon = Body(way);
        AddComb(dragon, way);
        foreach (var share in new[] { 0.80f, 0.40f })
            foreach (var side in new[] { -1, 1 }) dragon.Add(Leg(way, (int)(share * way.Length), side));
        return dragon.Add(Head().Scale(HeadLength * 1.08f, HeadLength * 1.10f, HeadLength * 0.84f).Transform(Frame(way[^1] - gaze * 0.12f, gaze, sky)));
    }

    /// <summary>It winds from side to side of its round way as a swimmer does.</summary>
    static Vector3 OnWay(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var away = Reach + 0.34f * MathF.Sin(degrees * 0.085f);
        return new(-sin * away, cos * away, 0.55f * MathF.Sin(degrees * 0.085f + 1.3f));
    }

    static Matrix4x4 Frame(Vector3 at, Vector3 ahead, Vector3 up) =>
        Matrix4x4.CreateFromQuaternion(Geometry.Look(ahead, up)) * Matrix4x4.CreateTranslation(at);

    /// <summary>At a point of the way: ahead, and up from its back.</summary>
    static Matrix4x4 FrameAt(Vector3[] way, int i) =>
        Frame(way[i], (way[Math.Min(i + 1, way.Length - 1)] - way[Math.Max(i - 1, 0)]).Normalized(), sky + 0.25f * (way[i] with { Z = 0 }).Normalized());

    /// <summary>From the tip of its tail at 0 to the head.</summary>
    static float ThickAt(float share) => Thick * MathF.Pow(Math.Min(share / 0.55f, 1), 0.8f) * (1 - 0.30f * Ease.Step(0.72f, 1, share)) + 0.015f;

    /// <summary>Its picture runs along the back in metres, and around it from 0 to 1 with the belly at both ends.</summary>
    MeshSketch Body(Vector3[] way)
    {
        const int Around = 16;
        var (body, along) = (new MeshSketch(), 0f);
        var last = Ring(0);
        for (var i = 1; i < way.Length; i++)
        {
            along += Vector3.Distance(way[i], way[i - 1]);
            var next = Ring(i);
            for (var p = 0; p < Around; p++) body.Quad(last[p], last[p + 1], next[p + 1], next[p]);
            last = next;
        }
        return body;

        Corner[] Ring(int i) => [.. Enumerable.Range(0, Around + 1).Select(p =>
        {
            var (sin, cos) = MathF.SinCos(p * MathF.Tau / Around);
            var (frame, thick) = (FrameAt(way, i), ThickAt((float)i / way.Length));
            var outwards = new Vector3(sin, -cos, 0);
            return new Corner(Vector3.Transform(outwards * thick * new Vector3(0.92f, 1, 1), frame))
            {
                Normal = Vector3.TransformNormal(outwards, frame), TexCoord = new(along, (float)p / Around), Color = cos < 0 ? Color.Lerp(skin, back, Ease.Step(-0.1f, -0.9f, cos)) : Color.Lerp(skin, belly, Ease.Step(0.30f, 0.62f, cos)),
            };
        })];
    }

    /// <summary>Flames or foam along its back, each lock leaning over the next one, and a tuft at the tip of the tail.</summary>
    void AddComb(MeshSketch dragon, Vector3[] way)
    {
        for (var i = 4; i < way.Length - 2; i++)
        {
            var (frame, share) = (FrameAt(way, i), (float)i / way.Length);
            var (thick, length) = (ThickAt(share), i % 3 == 0 ? 0.75f : 0.51f);
            dragon.Add(Lock(new(0, thick * 0.85f, 0), new(0.10f * MathF.Sin(i * 2.1f), 0.9f, -0.9f), new(0, 0.1f, -1), (0.35f + 1.4f * thick) * length, 0.11f + 0.10f * thick).Transform(frame));
        }
        for (var tuft = 0; tuft < 9; tuft++)
        {
            var (sin, cos) = MathF.SinCos(tuft * 2.4f);
            dragon.Add(Lock(default, new(0.5f * sin, 0.5f * cos, -1), new(0.1f * sin, 0.3f, -1), 0.8f + 0.3f * (tuft % 3), 0.13f).Transform(FrameAt(way, 0)));
        }
    }

    /// <summary>A lock of mane: it leaves its root one way, bends into another, and shines towards its tip.</summary>
    MeshSketch Lock(Vector3 root, Vector3 way, Vector3 end, float length, float width)
    {
        const int Steps = 6;
        var (bend, tip, aside) = (root + way.Normalized() * length * 0.45f, root + (way.Normalized() * 0.30f + end.Normalized() * 0.75f) * length, Vector3.Cross(way, end).Normalized());
        Vector3[] path = [.. Enumerable.Range(0, Steps + 1).Select(step => (float)step / Steps).Select(share =>
            Vector3.Lerp(Vector3.Lerp(root, bend, share), Vector3.Lerp(bend, tip, share), share) + Vector3.Cross(aside, end).Normalized() * (0.07f * length * share * MathF.Sin(share * 6)))];
        return MeshSketch.Tube(path, share => new Vector2(width, width * 0.45f) * (0.55f + 1.5f * share) * MathF.Pow(1.01f - share, 0.8f), 4, up: aside, hasEnds: false).Smooth(100)
            .Texture(static _ => default).Paint(corner => Color.Lerp(skin, mane.WithAlpha(0.3f), Ease.Step(0.05f, 0.8f, Vector3.Distance(corner.Position, root) / length)));
    }

    MeshSketch Leg(Vector3[] way, int at, int side)
    {
        var thick = ThickAt((float)at / way.Length);
        var scale = thick / Thick;
        Vector3 shoulder = new(side * thick * 0.62f, -0.35f * thick, 0.10f * scale), elbow = new(side * (thick + 0.06f * scale), -thick - 0.20f * scale, -0.46f * scale), wrist = new(side * (thick + 0.10f * scale), -thick - 0.52f * scale, -0.06f * scale);
        var leg = MeshSketch.Tube(Tailor.Curve([shoulder, elbow, wrist, wrist + new Vector3(0, -0.04f, 0.20f) * scale], 3), share => new(scale * (0.30f - 0.22f * MathF.Min(share * 1.3f, 1) + 0.05f * Ease.Step(0.85f, 1, share))), 8)
            .Smooth(90).Texture(static corner => new(corner.Position.Z * 1.2f, 0.5f + 0.4f * corner.Position.Y)).Paint(skin);
        for (var claw = 0; claw < 4; claw++)
        {
            var spread = new Vector3((claw - 1) * 0.11f * side, claw == 3 ? -0.10f : 0, claw == 3 ? -0.12f : 0.14f) * scale;
            var palm = wrist + new Vector3(0, -0.05f, 0.16f) * scale;
            leg.Add(MeshSketch.Tube([palm, palm + spread + new Vector3(0, 0.04f, 0.05f) * scale, palm + spread * 1.9f + new Vector3(0, -0.14f, 0.10f) * scale], share => new(scale * (0.062f * (1.05f - share))), 5).Smooth(90)
                .Texture(static _ => default).Paint(corner => Color.Lerp(skin, gold, Ease.Step(0.04f, 0.16f, Vector3.Distance(corner.Position, palm) / scale))));
        }
        return leg.Transform(FrameAt(way, at));
    }

    /// <summary>One long from its back at the origin to the nose at z 1, with wide open jaws.</summary>
    MeshSketch Head()
    {
        const string Bone = "Head";
        const float Gape = 27;
        var rig = new Rig().Add(Bone, null, default);
        var skull = new Clay(rig) { Flow = 0.05f }
            .Add(Bone, skin, new(0, 0.00f, -0.02f), 0.20f, new(0, 0.05f, 0.34f), 0.165f, new(1.05f, 0.9f, 1))
            .Add(Bone, skin, new(0.13f, -0.06f, 0.08f), 0.115f, new(0.12f, -0.05f, 0.34f), 0.07f)
            .Add(Bone, skin, new(0, 0.04f, 0.40f), 0.135f, new(0, 0.01f, 0.86f), 0.100f, new(1.2f, 0.76f, 1))
            .Add(Bone, skin, new(0, 0.10f, 0.42f), 0.05f, new(0, 0.075f, 0.84f), 0.032f, flow: 0.03f)
            .Add(Bone, belly, new(0.065f, 0.055f, 0.93f), 0.052f, new(0.10f, 0.045f, 0.82f), 0.030f, flow: 0.02f)
            .Add(Bone, belly, new(0.13f, -0.035f, 0.42f), 0.030f, new(0.085f, -0.035f, 0.95f), 0.028f, flow: 0.02f)
            .Add(Bone, skin, new(0.095f, 0.112f, 0.57f), 0.030f, new(0.190f, 0.175f, 0.26f), 0.048f, flow: 0.02f)
            .Add(Bone, mane, new(0.190f, 0.175f, 0.26f), 0.043f, new(0.25f, 0.24f, 0.04f), 0.012f, flow: 0.02f)
            .Skin(1500);
        var head = Scaled(skull).Add(Eyes()).Add(Horns()).Add(Teeth(-0.055f, 0.47f, -1)).Add(Mane());

        var jaw = new Clay(rig) { Flow = 0.04f }
            .Add(Bone, skin, new(0.11f, -0.01f, 0.00f), 0.085f, new(0.060f, -0.02f, 0.74f), 0.052f, new(1, 0.85f, 1))
            .Add(Bone, belly, new(0, -0.035f, 0.20f), 0.08f, new(0, -0.03f, 0.76f), 0.055f, new(1.2f, 0.5f, 1))
            .Skin(420);
        var lower = Scaled(jaw).Add(Teeth(0.005f, 0.34f, 1))
            .Add(MeshSketch.Tube(Tailor.Curve([new(0, 0.02f, 0.16f), new(0, 0.07f, 0.42f), new(0, 0.04f, 0.66f), new(0, 0.12f, 0.84f)], 2), static share => new Vector2(0.062f, 0.022f) * (1.05f - share * share), 6).Smooth(90)
                .Paint(new Color(0.85f, 0.20f, 0.22f, 0.8f)));
        for (var strand = -2; strand <= 2; strand++)
            lower.Add(Lock(new(strand * 0.028f, -0.06f, 0.70f - 0.05f * Math.Abs(strand)), new(strand * 0.12f, -1, 0.1f), new(strand * 0.1f, -0.6f, -0.9f), 0.42f - 0.05f * Math.Abs(strand), 0.034f));
        return head.Add(lower.Turn(Vector3.UnitX, Gape).Move(0, -0.11f, 0.08f));
    }

    static MeshSketch Scaled(MeshSketch clay) => clay.Texture(static corner => new(corner.Position.Z * 2.4f, 0.5f + corner.Position.X * 0.5f + corner.Position.Y * 0.9f));

    static MeshSketch Eyes() => MeshSketch.Sphere(0.078f, 10, 6).Scale(0.66f, 0.74f, 1.2f).Move(0.152f, 0.066f, 0.45f).Double().Paint(eye)
        .Add(MeshSketch.Sphere(0.048f, 6, 4).Scale(0.4f, 1.10f, 0.34f).Move(0.190f, 0.064f, 0.465f).Double().Paint(pupil));

    /// <summary>Antlers, and whiskers that stream back from the nose.</summary>
    MeshSketch Horns()
    {
        var horns = Horn(0.048f, new(0.09f, 0.15f, 0.12f), new(0.17f, 0.33f, -0.04f), new(0.25f, 0.42f, -0.34f), new(0.23f, 0.58f, -0.62f), new(0.27f, 0.76f, -0.74f))
            .Add(Horn(0.032f, new(0.19f, 0.36f, -0.10f), new(0.30f, 0.50f, -0.12f), new(0.33f, 0.66f, -0.24f)))
            .Add(Horn(0.028f, new(0.25f, 0.44f, -0.40f), new(0.37f, 0.46f, -0.56f), new(0.43f, 0.54f, -0.74f)))
            .Add(Horn(0.024f, new(0.10f, 0.02f, 0.92f), new(0.24f, 0.02f, 1.02f), new(0.36f, -0.08f, 0.92f), new(0.42f, -0.18f, 0.66f), new(0.48f, -0.14f, 0.36f), new(0.58f, 0.00f, 0.10f), new(0.68f, 0.04f, -0.18f), new(0.74f, -0.04f, -0.44f)));
        return horns.Double();

        MeshSketch Horn(float thick, params Vector3[] through) =>
            MeshSketch.Tube(Tailor.Curve(through, 4), share => new(thick * (1.04f - share)), 6).Smooth(90).Texture(static _ => default).Paint(corner => Color.Lerp(gold * new Color(0.7f, 0.6f, 0.6f), gold, Ease.Step(0, 0.4f, Vector3.Distance(corner.Position, through[0]))));
    }

    /// <param name="up">1 for those that stand, -1 for those that hang.</param>
    static MeshSketch Teeth(float lips, float from, int up)
    {
        var teeth = new MeshSketch();
        for (var tooth = 0; tooth < 7; tooth++)
        {
            var (share, length) = (tooth / 6f, tooth == 5 ? 0.155f : 0.062f + 0.012f * (tooth % 2));
            teeth.Add(MeshSketch.Cone(0.018f + 0.05f * length, length, 5).Scale(1, up, 1).Move(Ease.Mix(0.125f, up > 0 ? 0.045f : 0.065f, share), lips, Ease.Mix(from, up > 0 ? 0.76f : 0.94f, share)));
        }
        return teeth.Double().Paint(new Color(1, 0.98f, 0.92f, 0.45f));
    }

    /// <summary>It streams back from behind the cheeks and the brow, in three rows.</summary>
    MeshSketch Mane()
    {
        var hair = new MeshSketch();
        foreach (var (row, count) in new[] { (0, 13), (1, 12), (2, 11) })
            for (var i = 0; i < count; i++)
            {
                var angle = ((i + 0.5f * (row % 2)) / (count - 1f) - 0.5f) * (4.6f - 0.9f * (2 - row));
                var (sin, cos) = MathF.SinCos(angle);
                var outwards = new Vector3(sin, cos, 0);
                hair.Add(Lock(outwards * 0.17f + new Vector3(0, 0, 0.10f - 0.12f * row), outwards * (0.95f - 0.2f * row) + new Vector3(0, 0.1f, -0.6f), outwards * 0.22f + new Vector3(0, 0.10f * MathF.Sin(i * 2.3f), -1),
                    0.52f + 0.16f * row + 0.14f * MathF.Sin(i * 4.1f + row), 0.062f));
            }
        return hair;
    }
}
