using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>A goblin giant of the mountains with one horn, a tiger's pelt around its hips and a studded club.</summary>
sealed class Ogre
{
    const float Size = 1.5f, HandScale = 1.95f;

    static readonly Color skin = Dyes.Hex("6F8583"), pale = Dyes.Hex("93A39B"), dark = Dyes.Hex("3F5054"),
        hair = Dyes.Hex("26211F"), horn = Dyes.Hex("D8C8A0"),
        pelt = Dyes.Hex("D08A42"), stripe = Dyes.Hex("2A211C"), wood = Dyes.Hex("5E4330"), iron = Dyes.Hex("4C5054"),
        rope = Dyes.Hex("A8905F"), eye = Dyes.Hex("F2B233"), paint = Dyes.Hex("A83A28");

    static readonly string[] arms = ["UpperArm", "Forearm", "Hand", "Sleeve", "Thumb", "Index", "Fingers", "Weapon"];

    /// <summary>Long arms from broad shoulders, short legs, the head thrust ahead.</summary>
    static readonly Figure figure = new(Figure.Man, HandScale, Place);

    readonly Character character;
    readonly string bundle;
    readonly Clay clay = new(figure.Rig) { Flow = 0.055f };

    public Ogre(ContentOutput output, string bundle) => (this.bundle, character) = (bundle,
        new(output, bundle, figure, Size));

    static Vector3 Place(string bone, Vector3 joint)
    {
        const float Legs = 0.80f, Arms = 1.26f, Hip = 0.925f;
        var side = MathF.Sign(joint.X);
        if (bone.Contains("Thigh") || bone.Contains("Calf") || bone.Contains("Foot") || bone.Contains("Toe"))
            return new(joint.X * 1.55f, joint.Y * Legs, joint.Z * 1.15f);
        joint.Y -= Hip * (1 - Legs);
        if (bone.Contains("Clavicle")) return new(joint.X * 2.4f, joint.Y - 0.02f, joint.Z);
        if (arms.Any(bone.Contains))
        {
            var mirror = new Vector3(side, 1, 1);
            var shoulder = Figure.Man.Rig.Joint("L UpperArm") * mirror;
            var wrist = Figure.Man.Rig.Joint("L Hand") * mirror;
            joint.Y += Hip * (1 - Legs);
            var way = bone.Contains("arm") || bone.Contains("Arm") || bone.Contains("Sleeve")
                ? (joint - shoulder) * Arms : (wrist - shoulder) * Arms + (joint - wrist) * HandScale;
            return new Vector3(0.275f * side, 1.215f, 0.010f) + way;
        }
        if (bone is "Neck" or "Head") return joint + new Vector3(0, -0.055f, bone == "Head" ? 0.13f : 0.065f);
        return joint with { X = joint.X * 1.3f };
    }

    public void Make()
    {
        Trunk();
        Limbs();
        Head();
        var head = figure.Rig.Joint("Neck");
        var body = clay.Skin(1080, point => point.Y > head.Y ? 2 : 1)
            .Paint(corner => Color.Lerp(corner.Color, dark,
                Math.Clamp(corner.Normal.Y * 0.45f + 0.05f - corner.Normal.Z * 0.25f, 0, 0.55f)));
        body.Add(Hand.Both(figure, Pattern.Plain, skin)).Add(Face()).Add(Hair()).Add(Pelt()).Add(Club());
        character.Plain(Monsters.ModelFile(bundle), ("Mesh", body, Surface.Plain));
        Monsters.MoveFighter(character, Style.Of(WeaponKind.Sabre), walk: 1.5f / Size, run: 4.5f / Size, Topple);
    }

    /// <summary>Breaks into its knees and falls on its face.</summary>
    static Motion Topple
    {
        get
        {
            var stand = Gestures.Stand;
            var struck = stand with { Hips = new(0, -0.05f, -0.12f), HipTurn = new(-10, 0, 0), Waist = new(-16, 8, 0),
                Look = new(-24, 0, 0), Left = Arm(0.30f, -0.20f, 0.20f), Right = Arm(0.34f, -0.24f, 0.16f) };
            var shin = new Leg { Foot = new(0.06f, 0.02f, -0.44f), Heel = 66 };
            var kneeling = struck with { Hips = new(0, -0.46f, -0.02f), HipTurn = new(8, 0, 0), Waist = new(18, 0, 0),
                Look = new(30, 0, 0), LeftLeg = shin, RightLeg = shin };
            var flat = new Leg { Foot = new(0.10f, 0.03f, -0.74f), Heel = 88, Turn = 14 };
            var fallen = kneeling with { Hips = new(0, -0.71f, 0.06f), HipTurn = new(84, 0, 0), Waist = new(2, 0, 0),
                Look = new(62, 46, 0), LeftLeg = flat, RightLeg = flat, Left = Arm(0.34f, 0.22f, 0.04f),
                Right = Arm(0.30f, 0.30f, 0.06f) };
            return Motion.Hold((0, stand), (6, struck), (14, struck), (25, kneeling), (30, kneeling), (40, fallen),
                (43, fallen with { Hips = fallen.Hips + new Vector3(0, 0.03f, 0) }), (46, fallen), (52, fallen));
        }
    }

    static Arm Arm(float aside, float up, float ahead) => new() { Hand = new(aside, up, ahead),
        Point = new(0.2f, 0.5f, 0.6f), Fist = 0.7f };

    Vector3 Joint(string bone) => figure.Rig.Joint(bone);

    void Trunk()
    {
        var (pelvis, spine, chest, neck) = (Joint("Pelvis"), Joint("Spine"), Joint("Chest"), Joint("Neck"));
        clay.Add("Pelvis", skin, pelvis, 0.155f, pelvis - new Vector3(0, 0.03f, 0), 0.150f, new(1.25f, 1, 1));
        clay.Add("Spine", pale, spine + new Vector3(0, 0.02f, 0.085f), 0.200f, spine + new Vector3(0, 0.09f, 0.060f),
            0.195f, new(1.20f, 1, 1));
        clay.Add("Chest", skin, chest + new Vector3(0, 0.02f, 0), 0.190f, chest + new Vector3(0, 0.11f, -0.01f),
            0.165f, new(1.50f, 1, 0.95f));
        clay.Add("Chest", skin, chest + new Vector3(0.115f, 0.075f, 0.105f), 0.095f, squash: new(1.25f, 0.85f, 0.8f),
            flow: 0.03f);
        clay.Add("Chest", skin, neck + new Vector3(0.10f, -0.03f, -0.04f), 0.090f,
            Joint("L UpperArm") + new Vector3(-0.03f, 0.055f, -0.01f), 0.085f);
        clay.Add("Neck", skin, neck, 0.105f, Joint("Head"), 0.095f);
    }

    void Limbs()
    {
        var (shoulder, elbow, wrist) = (Joint("L UpperArm"), Joint("L Forearm"), Joint("L Hand"));
        clay.Add("L UpperArm", skin, shoulder, 0.115f, Vector3.Lerp(shoulder, elbow, 0.45f), 0.092f);
        clay.Add("L UpperArm", skin, Vector3.Lerp(shoulder, elbow, 0.45f), 0.092f, elbow, 0.068f);
        clay.Add("L Forearm", skin, Vector3.Lerp(elbow, wrist, 0.10f), 0.074f,
            Vector3.Lerp(elbow, wrist, 0.40f), 0.086f);
        clay.Add("L Forearm", dark, Vector3.Lerp(elbow, wrist, 0.40f), 0.086f, wrist, 0.058f);
        var (hip, knee, ankle, toe) = (Joint("L Thigh"), Joint("L Calf"), Joint("L Foot"), Joint("L Toe"));
        clay.Add("L Thigh", skin, hip + new Vector3(0.01f, 0, 0), 0.135f, knee, 0.085f);
        clay.Add("L Calf", skin, knee + new Vector3(0, -0.03f, -0.01f), 0.084f, Vector3.Lerp(knee, ankle, 0.45f)
            - new Vector3(0, 0, 0.015f), 0.082f);
        clay.Add("L Calf", dark, Vector3.Lerp(knee, ankle, 0.45f) - new Vector3(0, 0, 0.015f), 0.080f, ankle, 0.052f);
        clay.Add("L Foot", dark, ankle with { Y = 0.052f }, 0.052f, toe with { Y = 0.042f }, 0.052f,
            new(1.15f, 0.9f, 1), 0.02f);
        foreach (var x in new[] { -0.040f, 0.002f, 0.042f })
            clay.Add("L Toe", dark, toe + new Vector3(x, 0.006f, 0.020f), 0.026f,
                toe + new Vector3(x * 1.15f, 0.002f, 0.062f), 0.021f, flow: 0.012f);
    }

    void Head()
    {
        var head = Joint("Head");
        clay.Add("Head", skin, head + new Vector3(0, 0.085f, -0.010f), 0.098f, head + new Vector3(0, 0.070f, 0.020f),
            0.098f, new(0.95f, 1, 1));
        clay.Add("Head", skin, head + new Vector3(0.035f, 0.090f, 0.098f), 0.030f,
            head + new Vector3(0, 0.083f, 0.110f), 0.028f, flow: 0.02f);
        clay.Add("Head", pale, head + new Vector3(0.045f, -0.015f, 0.055f), 0.058f,
            head + new Vector3(0, -0.022f, 0.105f), 0.050f, flow: 0.025f);
        clay.Add("Head", skin, head + new Vector3(0, 0.052f, 0.125f), 0.024f, head + new Vector3(0, 0.030f, 0.142f),
            0.030f, new(1.2f, 0.9f, 1), 0.015f);
        clay.Add("Head", skin, head + new Vector3(0.092f, 0.060f, 0.005f), 0.024f,
            head + new Vector3(0.165f, 0.095f, -0.045f), 0.006f, new(1, 1, 0.6f), 0.015f);
    }

    /// <summary>Eyes, the tusks of the lower jaw, the horn, and war paint.</summary>
    MeshSketch Face()
    {
        var (head, bone) = (Joint("Head"), figure.Rig["Head"]);
        var (at, outwards) = clay.Touch(head + new Vector3(0.042f, 0.056f, 0.16f));
        var eyes = MeshSketch.Sphere(1, 7, 4).Scale(0.026f, 0.009f, 0.014f)
            .Transform(Beast.Upright(at, outwards, Vector3.UnitY)).Double().Paint(eye);
        var tusks = MeshSketch.Tube([head + new Vector3(0.042f, -0.022f, 0.128f),
            head + new Vector3(0.050f, 0.010f, 0.150f), head + new Vector3(0.046f, 0.046f, 0.150f)],
            share => new(0.0125f * (1.05f - share)), 5).Double().Paint(horn);
        var crown = head + new Vector3(0, 0.155f, 0.050f);
        var spike = MeshSketch.Tube([crown, crown + new Vector3(0, 0.075f, 0.030f),
            crown + new Vector3(0, 0.155f, 0.030f), crown + new Vector3(0, 0.225f, 0.005f)],
            share => new(0.032f * (1.04f - share)), 7)
            .Paint(corner => Color.Lerp(wood, horn, (corner.Position.Y - crown.Y) * 6));
        var mouth = clay.Band([.. Enumerable.Range(-3, 7)
            .Select(step => (head + new Vector3(0, -0.005f, 0.03f),
            new Vector3(step * 0.24f, -0.02f - 0.035f * MathF.Abs(step), 1)))],
            share => 0.012f * (0.2f + MathF.Sin(share * MathF.PI)), 0.003f);
        var marks = new MeshSketch();
        foreach (var y in new[] { 0.018f, -0.004f })
            marks.Add(clay.Band([.. Enumerable.Range(0, 4)
                .Select(step => (head + new Vector3(0, y, 0.02f), new Vector3(0.45f + step * 0.28f, -0.02f,
                1 - step * 0.12f)))], share => 0.013f * (1.1f - share), 0.003f));
        marks.Double();
        foreach (var step in new[] { -1, 0, 1 })
            marks.Add(clay.Band([.. Enumerable.Range(0, 6)
                .Select(i => (Joint("Chest") + new Vector3(0, 0.09f - 0.055f * (step + 1), 0),
                new Vector3((i - 2.5f) * 0.42f, -0.04f * MathF.Abs(i - 2.5f), 1)))],
                share => 0.026f * (0.25f + MathF.Sin(share * MathF.PI)), 0.005f));
        return eyes.Add(tusks).Add(spike).Add(mouth.Paint(hair)).Bind(bone).Add(marks.Paint(paint).Bind(clay.BonesAt));
    }

    /// <summary>A rough mane from the brow down the neck.</summary>
    MeshSketch Hair()
    {
        var (mane, head) = (new MeshSketch(), Joint("Head"));
        foreach (var (x, y, z, length) in new[] { (0f, 0.18f, 0.0f, 0.15f), (0.06f, 0.17f, -0.01f, 0.17f),
            (0.09f, 0.13f, -0.04f, 0.20f), (0.03f, 0.16f, -0.07f, 0.20f), (0.08f, 0.08f, -0.09f, 0.22f),
            (0.02f, 0.09f, -0.12f, 0.24f), (0.07f, 0.02f, -0.11f, 0.22f) })
        {
            var (at, outwards) = clay.Touch(head + new Vector3(x, y, z));
            var way = (new Vector3(x * 2, -0.35f, -0.8f) + outwards * 0.5f).Normalized();
            mane.Add(MeshSketch.Tube([at - outwards * 0.02f, at + way * length * 0.45f + outwards * 0.035f,
                at + way * length], share => new Vector2(0.040f, 0.022f) * (share < 0.3f ? 1 : share < 0.9f ? 0.8f
                : 0.02f), 4, up: outwards));
        }
        return mane.Smooth(50).Double().Paint(hair).Bind(figure.Rig["Head"]);
    }

    /// <summary>The pelt with its stripes, tied with a rope, and bands around the wrists.</summary>
    MeshSketch Pelt()
    {
        var middle = Joint("Pelvis") + new Vector3(0, 0.015f, 0.02f);
        (Vector3, Vector3) Around(float degrees, float height)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return (middle + new Vector3(0, height, 0), new(-sin, 0, -cos));
        }
        var cloth = new MeshSketch();
        foreach (var (from, to, long_) in new[] { (112f, 248f, 0.44f), (-75f, 75f, 0.36f), (60f, 125f, 0.25f),
            (235f, 300f, 0.25f) })
        {
            Vector3 At(float column, float row, float above = 0)
            {
                var (inside, way) = Around(from + (to - from) * column, 0.05f);
                return clay.Above(inside, way, 0.022f) + way * (long_ * row * 0.22f + 0.012f + above) - Vector3.UnitY
                    * (long_ * row);
            }
            MeshSketch Sheet(int columns, Func<float, (float Top, float Bottom)> rows, float above) =>
                MeshSketch.Loft([.. new[] { 1f, 0.5f, 0 }.Select(share =>
                Enumerable.Range(0, columns + 1).Select(column => (float)column / columns)
                    .Select(column => At(column, Geometry.Lerp(rows(column).Top, rows(column).Bottom, share), above))
                    .ToArray())],
                startCap: false, endCap: false, isClosed: false);

            cloth.Add(Sheet(8, column => (0, 1 - 0.14f * (column * 8 % 2)), 0).Line().Paint(pelt));
            for (var row = 0.16f; row < 0.85f; row += 0.20f)
                foreach (var isLeft in new[] { true, false })
                    cloth.Add(Sheet(6, column =>
                    {
                        // Each stripe comes from an edge and runs out before the middle.
                        var (reach, middle) = (Math.Max(1 - (isLeft ? column : 1 - column) / 0.46f, 0),
                            row + (isLeft ? 0 : 0.09f) + 0.05f * MathF.Sin(column * 9));
                        return (middle - 0.052f * reach, middle + 0.052f * reach);
                    }, 0.005f).Paint(stripe));
        }
        var belt = clay.Band([.. Enumerable.Range(0, 17).Select(step => Around(step * 22.5f, 0.055f))], _ => 0.060f,
            0.040f).Paint(rope);
        var bands = new MeshSketch();
        var (elbow, wrist) = (Joint("L Forearm"), Joint("L Hand"));
        foreach (var share in new[] { 0.66f, 0.80f })
            bands.Add(clay.Band([.. Enumerable.Range(0, 9).Select(step =>
            {
                var (sin, cos) = MathF.SinCos(step * MathF.PI / 4);
                return (Vector3.Lerp(elbow, wrist, share), Figure.PalmDirection * cos + Vector3.UnitZ * sin);
            })], _ => 0.034f, 0.012f));
        return cloth.Bind(figure.SkirtShares).Add(belt.Bind(figure.Rig["Pelvis"]))
            .Add(bands.Paint(iron).Double(figure.Rig));
    }

    static MeshSketch Club()
    {
        var club = MeshSketch.Lathe([new(0.030f, -0.16f), new(0.024f, -0.12f), new(0.026f, 0.12f), new(0.052f, 0.36f),
            new(0.088f, 0.66f), new(0.098f, 0.86f), new(0.070f, 0.95f), new(0, 0.97f)], 8).Paint(wood);
        foreach (var (height, radius) in new[] { (0.42f, 0.066f), (0.90f, 0.099f) })
            club.Add(MeshSketch.Lathe([new(radius * 0.95f, -0.022f), new(radius + 0.008f, -0.018f),
                new(radius + 0.010f, 0.018f), new(radius * 0.95f, 0.022f)], 8).Move(0, height, 0).Paint(iron));
        for (var i = 0; i < 12; i++)
            club.Add(MeshSketch.Cone(0.018f, 0.055f, 4).Turn(Vector3.UnitX, 90).Move(0, 0, 0.070f + i / 4 * 0.010f)
                .Turn(Vector3.UnitY, i * 90 + i / 4 * 45).Move(0, 0.54f + i / 4 * 0.125f, 0).Paint(iron));
        return club.Transform(new Weapon(figure, tribe: 1, kind: 1).InHand("R")).Bind(figure.Rig["R Weapon"]);
    }
}
