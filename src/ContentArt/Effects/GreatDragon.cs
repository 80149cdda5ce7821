using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The dragon that great arts call up. It is built in a wide bow; where it lives, its bones lead it. Transparent colours are hot.
/// </summary>
/// <param name="horn">The colour of its horns, claws and teeth.</param>
/// <param name="isMolten">Black plates over embers, with horns like a ram's, instead of wet scales and antlers.</param>
sealed partial class GreatDragon(Color back, Color skin, Color belly, Color mane, Color horn, bool isMolten = false)
{
    public static readonly GreatDragon
        Water = new(Dyes.Hex("06325C"), Dyes.Hex("1278B8"), Dyes.Hex("94ECF0"), Dyes.Hex("C8F4FF"), Dyes.Hex("E8D8A8")),
        Fire = new(Dyes.Hex("1C0E10"), Dyes.Hex("34100E"), Dyes.Hex("8A2410"), Dyes.Hex("FFA028"), Dyes.Hex("6A4A40"), isMolten: true);

    public Surface Surface => new(isMolten ? "Ember dragon" : "Dragon") { Shader = isMolten ? "Molten" : "Elemental", IsTwoSided = true };

    /// <summary>Metres from the middle of its bow to its body.</summary>
    const float Reach = 3.6f;

    const float Thick = 0.42f, HeadLength = 2.3f;

    /// <summary>Degrees between two points of its body, how many lie on the round part of its way, and how many steps are between them.</summary>
    const int Bend = 14, Bends = 15, Fineness = 5;

    /// <summary>How many bones its body has, from the neck to the tip of the tail; the head is another one before them.</summary>
    const int Bones = 26;

    static readonly Color ember = Dyes.Hex("FF4A10").WithAlpha(0.45f);

    /// <summary>The points of the neck after the round part of its way, where it lifts the head.</summary>
    static readonly Vector3[] neck = [new(-2.10f, 3.10f, 0.10f), new(-2.85f, 3.30f, -0.25f), new(-3.50f, 3.62f, -0.55f)];

    /// <summary>
    /// The directions up from its back and ahead of its head. The way leans away from the viewer, and the head looks down at those below.
    /// </summary>
    static readonly Vector3 sky = new(0, 0.62f, -0.79f), gaze = new Vector3(-0.85f, -0.46f, -0.10f).Normalized();

    public ModelNode Make(string name)
    {
        Vector3[] way = [.. Tailor.Curve([.. Enumerable.Range(0, Bends).Select(static i => OnWay((Bends - 1 - i) * -Bend + 18)), .. neck], Fineness)];
        var head = Frame(way[^1] - gaze * 0.12f, gaze, sky);
        ModelNode[] bones = [Joint("Head", head), .. Enumerable.Range(0, Bones).Select(bone =>
            Joint($"Spine {bone}", FrameAt(way, (int)MathF.Round((way.Length - 1) * (1 - bone / (Bones - 1f))))))];
        return new ModelNode(name).Add(bones).Add("Body", Mesh(way, head).Cover(Surface), bones);
    }

    static ModelNode Joint(string name, in Matrix4x4 frame) =>
        new(name) { Position = frame.Translation, Rotation = Quaternion.CreateFromRotationMatrix(frame) };

    /// <summary>The bones that move a point of its way.</summary>
    static BoneShares SharesAt(Vector3[] way, int i)
    {
        var bone = (1 - i / (way.Length - 1f)) * (Bones - 1);
        return BoneShares.Between(1 + (int)bone, Math.Min(2 + (int)bone, Bones), bone - (int)bone);
    }

    MeshSketch Mesh(Vector3[] way, in Matrix4x4 head)
    {
        var dragon = Body(way);
        AddComb(dragon, way);
        foreach (var share in new[] { 0.80f, 0.40f })
            foreach (var side in new[] { -1, 1 }) dragon.Add(Leg(way, (int)(share * way.Length), side));
        return dragon.Add(Head().Scale(HeadLength * 1.08f, HeadLength * 1.10f, HeadLength * 0.84f).Transform(head).Bind(0));
    }

    /// <summary>A point on the round part of its way, on which it winds from side to side.</summary>
    static Vector3 OnWay(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var away = Reach + 0.34f * MathF.Sin(degrees * 0.085f);
        return new(-sin * away, cos * away, 0.55f * MathF.Sin(degrees * 0.085f + 1.3f));
    }

    static Matrix4x4 Frame(Vector3 at, Vector3 ahead, Vector3 up) =>
        Matrix4x4.CreateFromQuaternion(Geometry.Look(ahead, up)) * Matrix4x4.CreateTranslation(at);

    /// <summary>A frame at a point of the way: z ahead, y up from its back.</summary>
    static Matrix4x4 FrameAt(Vector3[] way, int i) =>
        Frame(way[i], (way[Math.Min(i + 1, way.Length - 1)] - way[Math.Max(i - 1, 0)]).Normalized(),
            sky + 0.25f * (way[i] with { Z = 0 }).Normalized());

    /// <summary>Metres from the middle of the body to its skin, at a share of the way from the tip of the tail to the head.</summary>
    static float ThickAt(float share) => Thick * MathF.Pow(Math.Min(share / 0.55f, 1), 0.8f) * (1 - 0.30f * Ease.Step(0.72f, 1, share)) + 0.015f;

    /// <summary>The y at which the picture of a ragged tail begins; the shader knows it by that.</summary>
    const float Tail = 100;

    /// <summary>The body. Its picture runs along the back in metres, and around it from 0 to 1 with the belly at both ends.</summary>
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
                Normal = Vector3.TransformNormal(outwards, frame), TexCoord = new(Tail + along, (float)p / Around), Bones = SharesAt(way, i),
                Color = cos < 0 ? Color.Lerp(skin, back, Ease.Step(-0.1f, -0.9f, cos)) : Color.Lerp(skin, belly, Ease.Step(0.30f, 0.62f, cos)),
            };
        })];
    }

    /// <summary>Adds flames or foam along its back, each lock leaning over the next one, and a tuft at the tip of the tail.</summary>
    void AddComb(MeshSketch dragon, Vector3[] way)
    {
        for (var i = 4; i < way.Length - 2; i++)
        {
            var (frame, share) = (FrameAt(way, i), (float)i / way.Length);
            var (thick, length) = (ThickAt(share), i % 3 == 0 ? 0.75f : 0.51f);
            dragon.Add(Lock(new(0, thick * 0.85f, 0), new(0.10f * MathF.Sin(i * 2.1f), 0.9f, -0.9f), new(0, 0.1f, -1),
                (0.35f + 1.4f * thick) * length, 0.11f + 0.10f * thick)
                .Transform(frame).Bind(_ => SharesAt(way, i)));
        }
        for (var tuft = 0; tuft < 9; tuft++)
        {
            var (sin, cos) = MathF.SinCos(tuft * 2.4f);
            dragon.Add(Lock(default, new(0.5f * sin, 0.5f * cos, -1), new(0.1f * sin, 0.3f, -1), 0.8f + 0.3f * (tuft % 3), 0.13f)
                .Transform(FrameAt(way, 0)).Bind(Bones));
        }
    }

    /// <summary>
    /// A lock of mane: it leaves its root one way, bends into another, and is hottest towards its tip. The shader lets light run along it.
    /// </summary>
    MeshSketch Lock(Vector3 root, Vector3 way, Vector3 end, float length, float width)
    {
        const int Steps = 7;
        var (bend, tip, aside) =
            (root + way.Normalized() * length * 0.45f, root + (way.Normalized() * 0.30f + end.Normalized() * 0.75f) * length,
                Vector3.Cross(way, end).Normalized());
        Vector3[] path = [.. Enumerable.Range(0, Steps + 1).Select(step => (float)step / Steps)
            .Select(share => Vector3.Lerp(Vector3.Lerp(root, bend, share), Vector3.Lerp(bend, tip, share), share)
                + Vector3.Cross(aside, end).Normalized() * (0.10f * length * share * MathF.Sin(share * 6.5f)))];
        return MeshSketch.Tube(path, share => new Vector2(width, width * 0.45f) * (0.55f + 1.5f * share) * MathF.Pow(1.01f - share, 0.8f),
            4, up: aside, hasEnds: false).Smooth(100)
            .Texture(corner => new(-2 - Along(corner), corner.TexCoord.X + root.X)).Paint(corner => Glow(Along(corner)));

        float Along(in Corner corner) => Vector3.Distance(corner.Position, root) / length;
    }

    /// <summary>The colour of a lock at a share of its length: from the skin's colour to foam, or over orange to yellow.</summary>
    Color Glow(float along) => !isMolten ? Color.Lerp(skin, mane.WithAlpha(0.3f), Ease.Step(0.05f, 0.8f, along))
        : along < 0.45f ? Color.Lerp(belly, ember, Ease.Step(0, 0.45f, along))
        : Color.Lerp(ember, mane.WithAlpha(0.1f), Ease.Step(0.45f, 1, along));

    MeshSketch Leg(Vector3[] way, int at, int side)
    {
        var thick = ThickAt((float)at / way.Length);
        var scale = thick / Thick;
        Vector3 shoulder = new(side * thick * 0.34f, -0.22f * thick, 0.14f * scale),
            elbow = new(side * (thick + 0.06f * scale), -thick - 0.20f * scale, -0.46f * scale),
            wrist = new(side * (thick + 0.10f * scale), -thick - 0.52f * scale, -0.06f * scale);
        var leg = MeshSketch.Tube(Tailor.Curve([shoulder, elbow, wrist, wrist + new Vector3(0, -0.04f, 0.20f) * scale], 3),
            share => new(scale * (0.30f - 0.22f * MathF.Min(share * 1.3f, 1) + 0.05f * Ease.Step(0.85f, 1, share))), 8)
            .Smooth(90).Texture(corner =>
                new(2 + 1.9f * Vector3.Distance(corner.Position, shoulder) / scale, 0.2f + 0.6f * MathF.Abs(2 * corner.TexCoord.X - 1)))
            .Paint(corner => Color.Lerp(back, skin, Ease.Step(0, 0.5f, Vector3.Distance(corner.Position, shoulder) / scale)));
        for (var claw = 0; claw < 4; claw++)
        {
            var spread = new Vector3((claw - 1) * 0.11f * side, claw == 3 ? -0.10f : 0, claw == 3 ? -0.12f : 0.14f) * scale;
            var palm = wrist + new Vector3(0, -0.05f, 0.16f) * scale;
            leg.Add(MeshSketch.Tube([palm, palm + spread + new Vector3(0, 0.04f, 0.05f) * scale,
                palm + spread * 1.9f + new Vector3(0, -0.14f, 0.10f) * scale], share => new(scale * (0.062f * (1.05f - share))), 5).Smooth(90)
                .Texture(static _ => default).Paint(corner => Color.Lerp(skin, horn,
                    Ease.Step(0.04f, 0.16f, Vector3.Distance(corner.Position, palm) / scale))));
        }
        return leg.Transform(FrameAt(way, at)).Bind(_ => SharesAt(way, at));
    }
}
