using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The bones of a dragon as long as a village: a skull with embers in it, pinned to the ground by a blade, and ribs over the road, which bends past
/// the skull on its right. Its front is +z.
/// </summary>
static class DragonBones
{
    /// <summary>Metres of the skull's length and of its place before the middle, and the blade's size against <see cref="GreatBlade"/>.</summary>
    const float Head = 26, Ahead = 8, Blade = 1.7f;

    /// <summary>Metres that the skull lies deep in the ash.</summary>
    const float Sunk = 0.9f;

    /// <summary>The place of the fire in the skull.</summary>
    public static readonly Vector3 Embers = new(0, 6, Ahead + 4);

    /// <summary>The file with the picture of the bones' cracks.</summary>
    public const string Picture = "Bone.tile.png";

    /// <summary>The surface of bones, which shows the light that is painted on them.</summary>
    public static readonly Surface Surface = Grotto.Shining with { Name = "Bone", Texture = Picture };

    static readonly Noise noise = new(19);

    static readonly Color
        bone = new(1, 0.95f, 0.86f), shade = new(0.50f, 0.40f, 0.36f), crack = new(0.30f, 0.22f, 0.21f), horn = new(0.26f, 0.21f, 0.22f),
            tip = new(0.78f, 0.62f, 0.50f), fire = new(1, 0.52f, 0.14f), ash = new(0.46f, 0.40f, 0.39f), cinder = new(0.30f, 0.26f, 0.27f);

    /// <summary>The spine's way, from the neck over the road to the end of the tail.</summary>
    static readonly Way alongside = new(1, new(0, 2), new(-4, -9), new(-14, -21), new(-21, -34), new(-23, -50), new(-24, -66),
        new(-33, -84), new(-52, -97));

    /// <summary>The spine at shares of its way: its height, and how far the ribs reach aside there, in metres.</summary>
    static readonly (float Share, float High, float Ribs)[] body =
        [(0, 7.5f, 0), (0.10f, 9.5f, 0), (0.20f, 14, 6), (0.32f, 18.5f, 11.5f), (0.48f, 19, 13), (0.60f, 15.5f, 10.5f), (0.70f, 9.5f, 5),
            (0.84f, 3, 0), (1, 0.6f, 0)];

    /// <summary>The boxes that stop people: the skull, and each rib where it stands in the ground.</summary>
    public static IEnumerable<(Vector3 Middle, Vector3 Size)> Solids =>
        Ribs().SelectMany(static rib => rib.Feet).Select(static foot => (foot with { Y = 3 }, new Vector3(2, 12, 2)))
            .Prepend((new(0, 8, Ahead + 2), new Vector3(15, 22, 24)));

    public static MeshSketch Make()
    {
        var bones = Skull().Move(0, -Sunk, 0);
        AddSpine(bones);
        foreach (var (at, _, arcs) in Ribs())
            foreach (var arc in arcs)
                bones.Add(Weathered(MeshSketch.Tube(arc, static share => new Vector2(0.95f, 0.62f) * (1.05f - 0.62f * share * share), 7)
                    .Smooth(70)));
        return bones.Add(Drifts()).Add(Rubble()).Add(GreatBlade.Make().Scale(Blade).Move(1.2f, 0, Ahead - 3));
    }

    /// <summary>Ash in drifts around the skull and the ribs.</summary>
    static MeshSketch Drifts()
    {
        var drifts = MeshSketch.Plate(40, 50, 24, 30, static (x, z) =>
        {
            var away = new Vector2(x / 6.5f, z / 13.5f).Length();
            return 2.6f * Ease.Step(2.1f, 0.9f, away + 0.5f * noise.Cloud(x / 7, z / 7, 2)) - 0.5f;
        }).Move(0, 0, Ahead + 6);
        foreach (var foot in Ribs().SelectMany(static rib => rib.Feet))
            drifts.Add(MeshSketch.Lathe([new(3.6f, -0.5f), new(1.9f, 0.45f), new(0.7f, 1.1f), new(0, 1.3f)], 9).Smooth(80)
                .Turn(Vector3.UnitY, 60 * foot.X).Scale(1.25f, 1, 0.9f).Move(foot with { Y = -0.1f }));
        return drifts.Of(Stuff.Plain).Paint(static corner => Color.Lerp(cinder, ash,
            Math.Clamp(0.55f + 0.9f * noise.Cloud(corner.Position.X / 3, corner.Position.Z / 3, 2) + 0.25f * corner.Position.Y, 0, 1)));
    }

    /// <summary>Broken blocks with embers between them.</summary>
    static MeshSketch Rubble()
    {
        var (rubble, chance) = (new MeshSketch(), new Random(5));
        for (var i = 0; i < 64; i++)
        {
            var ((sin, cos), away) = (MathF.SinCos(i * MeshSketch.GoldenAngle), 1.05f + 0.9f * chance.NextSingle());
            var at = new Vector3(sin * 7.5f * away, 0.9f * Ease.Step(1.9f, 1, away), Ahead + 6 + cos * 14 * away);
            if (i % 4 == 0)
                rubble.Add(MeshSketch.Sphere(0.5f, 6, 4).Scale(1.4f, 0.5f, 1).Move(at).Of(Stuff.Plain, fire).Cover(Grotto.Shining));
            rubble.Add(Rock.Block(i % 9).Scale(0.35f + 0.9f * MathF.Pow(chance.NextSingle(), 3)).Turn(Vector3.UnitY, chance.Next(360)).Move(at)
                .Of(Stuff.Plain).Paint(static corner => Color.Lerp(cinder, ash, 0.5f + 0.5f * corner.Normal.Y)));
        }
        return rubble;
    }

    static (float High, float Ribs) BodyAt(float share)
    {
        var next = Math.Clamp(Array.FindIndex(body, part => part.Share >= share), 1, body.Length - 1);
        var (from, to) = (body[next - 1], body[next]);
        var part = Ease.Step(0, 1, (share - from.Share) / (to.Share - from.Share));
        return (Ease.Mix(from.High, to.High, part), Ease.Mix(from.Ribs, to.Ribs, part));
    }

    static Vector3 SpineAt(float share)
    {
        var at = alongside.At(alongside.Length * share);
        return new(at.X, BodyAt(share).High, at.Y);
    }

    /// <summary>The ribs, a pair at each strong vertebra; some are broken off.</summary>
    static IEnumerable<(Vector3 At, Vector3[] Feet, Vector3[][] Arcs)> Ribs()
    {
        const int Pairs = 11, Steps = 12;
        for (var pair = 0; pair < Pairs; pair++)
        {
            var share = 0.19f + 0.49f * pair / (Pairs - 1);
            var (at, along, (high, reach)) = (SpineAt(share), Vector3.Normalize(SpineAt(share + 0.01f) - SpineAt(share - 0.01f)),
                BodyAt(share));
            var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, along));
            var arcs = new[] { -1, 1 }.Select(way =>
            {
                var whole = MeshSketch.Stray(pair * 7 + way) < -0.62f ? 0.5f : 1;
                return Enumerable.Range(0, Steps + 1).Select(step =>
                {
                    var (sin, cos) = MathF.SinCos(whole * step / Steps * 2.45f);
                    return at + side * (way * reach * (0.04f + sin * (1 + 0.08f * sin))) + along * (2.6f * whole * step / Steps)
                        + new Vector3(0, (cos - 1) * (high + 3) / 1.77f + 0.4f, 0);
                }).ToArray();
            }).ToArray();
            yield return (at, [.. arcs.Select(static arc => arc.MinBy(static point => MathF.Abs(point.Y)))
                .Where(static foot => foot.Y < 2)], arcs);
        }
    }

    /// <summary>Vertebrae with a spur on each, smaller and smaller towards the tail.</summary>
    static void AddSpine(MeshSketch bones)
    {
        for (var along = 0f; along < alongside.Length;)
        {
            var share = along / alongside.Length;
            var (size, at) = (Ease.Mix(1.5f, 2.1f, Ease.Step(0, 0.3f, share)) * (1 - 0.78f * Ease.Step(0.5f, 1, share)), SpineAt(share));
            var way = Vector3.Normalize(SpineAt(Math.Min(share + 0.01f, 1)) - SpineAt(Math.Max(share - 0.01f, 0)));
            var vertebra = MeshSketch.Lathe([new(0.1f, -0.86f), new(0.86f, -0.80f), new(0.60f, -0.2f), new(0.62f, 0.3f), new(0.90f, 0.78f),
                new(0.1f, 0.86f)], 9).Turn(Vector3.UnitX, 90)
                .Add(MeshSketch.Tube([new(0, 0.4f, 0.1f), new(0, 1.7f, -0.25f), new(0, 2.7f, -0.9f)],
                    static share => new Vector2(0.22f, 0.62f) * (1.05f - share), 6, up: Vector3.UnitZ));
            foreach (var side in new[] { -1, 1 })
                vertebra.Add(MeshSketch.Tube([new(0, 0.2f, 0), new(side * 1.5f, 0.35f, -0.25f)], static share => new(0.36f - 0.2f * share),
                    5));
            bones.Add(Weathered(vertebra.Smooth(50).Scale(size).Turn(Vector3.UnitX, -MathF.Asin(way.Y) * 180 / MathF.PI)
                .Turn(Vector3.UnitY, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI).Move(at)));
            along += 1.78f * size;
        }
    }

    /// <summary>Paints a bone white where rain and wind reach it, brown below and towards the ground.</summary>
    static MeshSketch Weathered(MeshSketch part) => part.Of(Stuff.Plain).Paint(static corner =>
    {
        var at = corner.Position;
        var clean = 0.50f + 0.34f * corner.Normal.Y + 0.30f * Ease.Step(-1, 7, at.Y) + 0.7f
            * noise.Cloud((at.X + at.Z) / 2.4f, at.Y / 2.4f + at.Z / 9, 3);
        return Color.Lerp(Color.Lerp(shade, bone, Math.Clamp(clean, 0, 1)), crack,
            0.4f * Ease.Step(0.07f, 0.02f, MathF.Abs(noise.Cloud(at.X / 5 + 9, (at.Y + at.Z) / 5, 2))));
    });

    /// <summary>The skull, which lies on its lower jaw. Its measures are shares of its length.</summary>
    static MeshSketch Skull()
    {
        const string Part = "Skull";
        var clay = new Clay(new Rig().Add(Part, null, default)) { Flow = 0.035f };
        void Add(Vector3 from, float radius, Vector3 to, float end, Vector3? squash = null, float? flow = null) =>
            clay.Add(Part, bone, from, radius, to, end, squash, flow);
        Add(new(0, 0.37f, -0.13f), 0.135f, new(0, 0.36f, 0.10f), 0.13f, new(1.15f, 0.85f, 1));                // the crown
        Add(new(0, 0.33f, 0.12f), 0.115f, new(0, 0.245f, 0.56f), 0.070f, new(1.05f, 0.80f, 1));               // the snout, with a ridge
        Add(new(0, 0.44f, 0.08f), 0.030f, new(0, 0.32f, 0.54f), 0.022f, flow: 0.03f);
        Add(new(0.035f, 0.275f, 0.585f), 0.050f, new(0.03f, 0.22f, 0.64f), 0.038f);
        Add(new(0.07f, 0.415f, 0.22f), 0.030f, new(0.165f, 0.455f, 0.02f), 0.040f, flow: 0.02f);               // brows
        Add(new(0.165f, 0.455f, 0.02f), 0.040f, new(0.185f, 0.40f, -0.12f), 0.030f, flow: 0.02f);
        Add(new(0.105f, 0.24f, 0.22f), 0.038f, new(0.195f, 0.265f, -0.02f), 0.040f, flow: 0.02f);              // cheeks
        Add(new(0.195f, 0.265f, -0.02f), 0.040f, new(0.175f, 0.235f, -0.20f), 0.050f, flow: 0.02f);
        Add(new(0.100f, 0.225f, 0.20f), 0.036f, new(0.050f, 0.180f, 0.60f), 0.030f, flow: 0.02f); // where the upper teeth stand
        Add(new(0.165f, 0.20f, -0.19f), 0.046f, new(0.135f, 0.065f, 0.02f), 0.050f, new(0.7f, 1, 1), 0.02f);   // the lower jaw
        Add(new(0.135f, 0.060f, 0.02f), 0.046f, new(0.055f, 0.030f, 0.50f), 0.032f, new(0.7f, 1, 1), 0.02f);
        Add(new(0.055f, 0.030f, 0.50f), 0.034f, new(0, 0.030f, 0.55f), 0.034f, flow: 0.02f);
        clay.Press(new(0.150f, 0.360f, 0.115f), 0.058f, new(0.24f, 0.365f, 0.14f), 0.085f, 0.012f);              // eyes
        clay.Press(new(0.135f, 0.335f, -0.10f), 0.036f, new(0.25f, 0.335f, -0.10f), 0.060f, 0.012f);
        clay.Press(new(0.050f, 0.290f, 0.600f), 0.016f, new(0.085f, 0.310f, 0.68f), 0.028f, 0.010f);             // nostrils
        clay.Press(new(0.090f, 0.290f, 0.36f), 0.012f, new(0.16f, 0.270f, 0.40f), 0.038f, 0.012f);
        var skull = Weathered(clay.Skin(9000).Scale(Head));

        var half = new MeshSketch();
        Horn(half, 0.052f, new(0.115f, 0.44f, -0.10f), new(0.20f, 0.56f, -0.24f), new(0.33f, 0.68f, -0.36f), new(0.43f, 0.83f, -0.38f),
            new(0.44f, 0.98f, -0.30f), new(0.40f, 1.08f, -0.20f));
        Horn(half, 0.036f, new(0.180f, 0.40f, -0.13f), new(0.30f, 0.43f, -0.26f), new(0.42f, 0.43f, -0.34f), new(0.54f, 0.50f, -0.33f));
        Horn(half, 0.028f, new(0.185f, 0.28f, -0.19f), new(0.28f, 0.26f, -0.30f), new(0.38f, 0.21f, -0.34f));
        Horn(half, 0.022f, new(0.170f, 0.46f, 0.02f), new(0.23f, 0.53f, -0.02f), new(0.26f, 0.61f, -0.08f));
        for (var i = 0; i < 11; i++)                                             // fangs first, then smaller and smaller ones
        {
            var back = i / 10f;
            var length = i is 1 or 2 ? 0.115f : 0.052f + 0.020f * MathF.Sin(i * 1.9f);
            Tooth(half, Vector3.Lerp(new(0.050f, 0.172f, 0.615f), new(0.108f, 0.205f, 0.20f), back), -length);
            if (i < 10) Tooth(half, Vector3.Lerp(new(0.046f, 0.045f, 0.525f), new(0.120f, 0.090f, 0.13f), back),
                0.8f * (i is 1 or 2 ? 0.100f : 0.050f));
        }
        half.Add(MeshSketch.Sphere(0.024f, 10, 6).Move(0.146f, 0.352f, 0.120f).Of(Stuff.Plain, fire).Cover(Grotto.Shining));
        half.Scale(Head);
        return skull.Add(half).Add(half.Copy().Mirror())
            .Add(MeshSketch.Sphere(0.07f * Head, 10, 6).Scale(1, 0.7f, 2.4f).Move(0, 0.205f * Head, 0.10f * Head).Of(Stuff.Plain, fire)
                .Cover(Grotto.Shining)).Move(0, 0, Ahead);

        static void Tooth(MeshSketch jaw, Vector3 root, float length) => jaw.Add(MeshSketch.Tube(
            [root, root + new Vector3(0.006f, 0.6f * length, 0.004f), root + new Vector3(0.002f, length, -0.012f)],
                static share => new(0.0155f * (1.04f - share)), 5).Of(Stuff.Plain, bone));

        static void Horn(MeshSketch head, float thick, params Vector3[] bends)
        {
            var way = Enumerable.Range(0, 19).Select(i => Bend(bends, i / 18f)).ToArray();
            head.Add(MeshSketch.Tube(way, share => new(thick * (1.03f - share) * (1 + 0.07f * MathF.Cos(share * 56))), 9).Smooth(50)
                .Of(Stuff.Plain)
                .Paint(corner => Color.Lerp(horn, tip,
                    Ease.Step(0.15f, 1, Vector3.Distance(corner.Position, bends[0]) / Vector3.Distance(bends[^1], bends[0])))));
        }

        // A point on the smooth curve through all bends.
        static Vector3 Bend(Vector3[] bends, float share)
        {
            var at = share * (bends.Length - 1);
            var i = Math.Min((int)at, bends.Length - 2);
            Vector3 Point(int number) => bends[Math.Clamp(number, 0, bends.Length - 1)];
            return SmoothCurve.Through(Point(i - 1), Point(i), Point(i + 1), Point(i + 2), at - i);
        }
    }
}
