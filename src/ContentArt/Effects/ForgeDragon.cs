using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The dragon of embers that winds around the chimney of Cinderhold's forge, the asset "Effects/ForgeDragon". It lies in coils around the
/// axis y; its neck leaves them, so that its head stands free before the sky. Transparent colours are hot.
/// </summary>
public sealed class ForgeDragon : Recipe
{
    /// <summary>Turns around the chimney, the points of its way in each, and metres from the chimney's middle to its own.</summary>
    const float Turns = 1.55f, Away = 4.6f;

    const int Points = 9, Fineness = 4, Around = 12;

    /// <summary>Metres from the middle of its body to back and belly, and from the back of its head to the nose.</summary>
    const float Thick = 1.15f, HeadLength = 6.4f;

    static readonly Color
        plates = Dyes.Hex("4A140C"), embers = Dyes.Hex("FF6A18").WithAlpha(0.45f), white = Dyes.Hex("FFA030").WithAlpha(0.25f),
        root = Dyes.Hex("E0380C").WithAlpha(0.5f);

    public override IEnumerable<string> Sources => ["src/ContentArt/Effects", "src/ContentArt/Modelling", "src/ContentArt/People"];

    public override void Make(ContentOutput output) => output.Add(ContentOutput.Resources, "Effects/ForgeDragon.prefab.glb",
        GltfFile.Write(new ModelNode("ForgeDragon") { Mesh = Mesh() }));

    internal static MeshSketch Mesh()
    {
        var coils = (int)(Turns * Points);
        Vector3[] way = [.. Tailor.Curve([.. Enumerable.Range(0, coils + 1).Select(i => OnCoil(i / (float)coils)), .. Neck()], Fineness)];
        var dragon = Body(way);
        for (var i = 3; i < way.Length - 1; i++) dragon.Add(Flame(way, i));
        foreach (var share in new[] { 0.78f, 0.36f })
            foreach (var side in new[] { -1, 1 }) dragon.Add(Leg(way, (int)(share * way.Length), side));
        for (var tuft = -2; tuft <= 2; tuft++)
            dragon.Add(Tongue(new(0.2f * tuft, 0, -1), new(0.1f * tuft, 0.35f, -1), 3.4f - 0.5f * Math.Abs(tuft), 0.42f)
                .Transform(FrameAt(way, 0)));
        var gaze = (way[^1] - way[^3]).Normalized() * new Vector3(1, 0.2f, 1) + new Vector3(0, -0.12f, 0);
        return dragon.Add(Head().Transform(Frame(way[^1], gaze, Vector3.UnitY))).Cover(GreatDragon.Fire.Surface);
    }

    /// <param name="share">The share of the way from the tip of its tail to where the neck begins.</param>
    static Vector3 OnCoil(float share)
    {
        var (sin, cos) = MathF.SinCos(-share * Turns * MathF.Tau);
        var away = Away + 2.2f * MathF.Pow(1 - share, 6);                       // the tail hangs free
        return new(sin * away, -4.6f + 8.2f * share + 0.5f * MathF.Sin(share * 17), cos * away);
    }

    /// <summary>The points of the neck, which swings outwards and up, and then levels off.</summary>
    static IEnumerable<Vector3> Neck()
    {
        foreach (var (turn, away, high) in new[] { (0.09f, 5.7f, 4.2f), (0.17f, 7.2f, 5.7f), (0.235f, 8.2f, 7.2f), (0.30f, 8.5f, 7.7f) })
        {
            var (sin, cos) = MathF.SinCos(-(Turns + turn) * MathF.Tau);
            yield return new(sin * away, high, cos * away);
        }
    }

    static Matrix4x4 Frame(Vector3 at, Vector3 ahead, Vector3 up) =>
        Matrix4x4.CreateFromQuaternion(Geometry.Look(ahead.Normalized(), up)) * Matrix4x4.CreateTranslation(at);

    /// <summary>A frame at a point of the way: z ahead, y up from its back, which leans away from the chimney.</summary>
    static Matrix4x4 FrameAt(Vector3[] way, int i) => Frame(way[i], way[Math.Min(i + 1, way.Length - 1)] - way[Math.Max(i - 1, 0)],
        Vector3.UnitY + 0.5f * (way[i] with { Y = 0 }).Normalized());

    static float ThickAt(float share) =>
        Thick * MathF.Pow(Math.Min(share / 0.5f, 1), 0.7f) * (1 - 0.26f * Ease.Step(0.74f, 1, share)) + 0.05f;

    static MeshSketch Body(Vector3[] way)
    {
        var (body, along) = (new MeshSketch(), 0f);
        var last = Ring(0);
        for (var i = 1; i < way.Length; i++)
        {
            along += Vector3.Distance(way[i], way[i - 1]) / 2.4f;                // the shader's scales are larger by as much
            var next = Ring(i);
            for (var p = 0; p < Around; p++) body.Quad(last[p], last[p + 1], next[p + 1], next[p]);
            last = next;
        }
        return body;

        Corner[] Ring(int i) => [.. Enumerable.Range(0, Around + 1).Select(p =>
        {
            var (sin, cos) = MathF.SinCos(p * MathF.Tau / Around);
            var (frame, thick, outwards) = (FrameAt(way, i), ThickAt((float)i / way.Length), new Vector3(sin, -cos, 0));
            return new Corner(Vector3.Transform(outwards * thick, frame))
            {
                Normal = Vector3.TransformNormal(outwards, frame), TexCoord = new(along, (float)p / Around),
                Color = Color.Lerp(plates, embers, Ease.Step(0.15f, 0.75f, cos)),
            };
        })];
    }

    /// <summary>One of the flames along its back.</summary>
    static MeshSketch Flame(Vector3[] way, int i)
    {
        var thick = ThickAt((float)i / way.Length);
        return Tongue(new(0, 1, -0.5f), new(0, 0.35f, -1), (1.3f + 0.6f * MathF.Sin(i * 1.9f)) * (0.5f + thick), 0.42f * thick)
            .Move(0, 0.8f * thick, 0).Transform(FrameAt(way, i));
    }

    /// <summary>A tongue of fire: it leaves its root one way, bends into another, and is hottest at its tip.</summary>
    static MeshSketch Tongue(Vector3 way, Vector3 end, float length, float width)
    {
        const int Steps = 4;
        var (bend, tip) = (way.Normalized() * length * 0.5f, (way.Normalized() * 0.35f + end.Normalized() * 0.7f) * length);
        Vector3[] path = [.. Enumerable.Range(0, Steps + 1).Select(step => step / (float)Steps)
            .Select(share => Vector3.Lerp(bend * share, Vector3.Lerp(bend, tip, share), share))];
        return MeshSketch.Tube(path, Size, 4, hasEnds: false).Smooth(100).Texture(static _ => new(-0.1f, 0.5f))
            .Paint(corner => Color.Lerp(root, white, Math.Min(corner.Position.Length() / length, 1)));

        Vector2 Size(float share) => new Vector2(0.35f, 1) * (width * (0.8f + 0.9f * share) * MathF.Pow(1.01f - share, 0.75f));
    }

    static MeshSketch Leg(Vector3[] way, int at, int side)
    {
        var size = ThickAt((float)at / way.Length);
        Vector3 knee = new(1.7f * side, -0.9f, -0.9f), foot = new(1.5f * side, -1.9f, 0.3f);
        var leg = MeshSketch.Tube([new(0.5f * side, -0.2f, 0), knee, foot], static share => new(0.42f - 0.26f * share), 7)
            .Smooth(90).Paint(plates);
        for (var claw = -1; claw <= 1; claw++)
            leg.Add(MeshSketch.Tube([foot, foot + new Vector3(0.28f * claw, 0, 0.45f), foot + new Vector3(0.34f * claw, -0.4f, 0.75f)],
                static share => new(0.13f * (1.03f - share)), 5).Smooth(90).Paint(embers));
        return leg.Texture(static _ => new(-0.1f, 0.5f)).Scale(size).Transform(FrameAt(way, at));
    }

    /// <summary>The head. Its jaws and horns are seen before the sky from far below, so its mane is a few flames that hide none of them.</summary>
    static MeshSketch Head()
    {
        var head = GreatDragon.Fire.Bust().Scale(HeadLength * 0.92f, HeadLength, HeadLength * 0.92f);
        for (var i = 0; i < 13; i++)
        {
            var (sin, cos) = MathF.SinCos((i / 12f - 0.5f) * 4.6f);
            head.Add(Tongue(new(0.75f * sin, 0.75f * cos, -1), new(0.1f * sin, 0.1f * cos, -1), 4.4f + 1.2f * MathF.Sin(i * 2.3f), 0.56f)
                .Move(1.05f * sin, 1.05f * cos, -0.2f));
        }
        return head;
    }
}
