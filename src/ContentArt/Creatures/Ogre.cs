using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>A goblin giant of the mountains with one horn, a tiger's pelt around its hips, beads as large as fists and a studded club.</summary>
sealed class Ogre
{
    const float Size = 1.5f, HandScale = 1.95f;

    static readonly Color horn = Dyes.Hex("D8C8A0"), wood = Dyes.Hex("5E4330"), iron = Dyes.Hex("4C5054"), rope = Dyes.Hex("A8905F");

    /// <summary>The game's numbers of ogres, with what each kind is coloured like. Number 0 is any other kind.</summary>
    static readonly (int Kind, Look Look)[] kinds =
    [
        (0, new("6F8583", "93A39B", "3F5054", "26211F", "D08A42", "2A211C", "F2B233", "A83A28")),
        (14, new("A08A5C", "C8B484", "62512F", "3A2C1E", "8C8274", "4A4238", "F0E04A", "E8E0CC")),
        (19, new("8C8C88", "B4B2A8", "54565A", "5E6A44", "7C8A5A", "46522E", "6FE0F0", "2E3236")),
        (24, new("A2463A", "C8765E", "5E2420", "1A1616", "3E3A3C", "18161A", "FFE24A", "1E1A1A")),
        (29, new("66728C", "98A4B8", "3C465C", "E8E4DA", "E6E2D8", "3A3636", "FFC23A", "E8EEF4")),
    ];

    readonly record struct Look(Color Skin, Color Pale, Color Dark, Color Hair, Color Pelt, Color Stripe, Color Eye, Color Paint)
    {
        public Look(string skin, string pale, string dark, string hair, string pelt, string stripe, string eye, string paint)
            : this(Dyes.Hex(skin), Dyes.Hex(pale), Dyes.Hex(dark), Dyes.Hex(hair), Dyes.Hex(pelt), Dyes.Hex(stripe), Dyes.Hex(eye), Dyes.Hex(paint)) { }
    }

    readonly Color skin, pale, dark, hair, pelt, stripe, eye, paint;

    static readonly string[] arms = ["UpperArm", "Forearm", "Hand", "Sleeve", "Thumb", "Index", "Fingers", "Weapon"];

    /// <summary>Long arms from broad shoulders, short legs, the head thrust ahead.</summary>
    static readonly Figure figure = new(Figure.Man, HandScale, Place);

    readonly Clay clay = new(figure.Rig) { Flow = 0.055f };

    Ogre(Look look) => (skin, pale, dark, hair, pelt, stripe, eye, paint) = look;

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

    static readonly Color fury = new(0.42f, 0.24f, 0.12f);

    public static void Make(ContentOutput output, string bundle)
    {
        var character = new Character(output, bundle, figure, Size);
        Parallel.ForEach(kinds, kind =>
            character.Model(Monsters.ModelFile(bundle, kind.Kind), ("Mesh", new Ogre(kind.Look).Model(), HidePainter.SurfaceOf(Hide.Skin).OnMonster(fury))));
        HidePainter.Add(output, bundle, Hide.Skin);
        Monsters.MoveFighter(character, Style.Of(WeaponKind.Sabre), walk: 1.5f / Size, run: 4.5f / Size, Topple, Loiter);
    }

    MeshSketch Model()
    {
        Trunk();
        Limbs();
        Head();
        var head = figure.Rig.Joint("Neck");
        var body = clay.Skin(2600, point => point.Y > head.Y ? 2.6f : 1)
            .Paint(corner => Color.Lerp(corner.Color, dark,
                Math.Clamp(corner.Normal.Y * 0.45f + 0.05f - corner.Normal.Z * 0.25f + 0.5f * wear.Cloud(corner.Position.X * 5 + 3, corner.Position.Y * 5 + corner.Position.Z * 3, 3), 0, 0.7f)));
        body.Add(Hand.Both(figure, Pattern.Plain, skin)).Add(Paint());
        return HidePainter.Gleam(HidePainter.Lay(body), Hide.Skin).Add(Face().Add(Hair()).Add(Cuffs()).Add(Beads()).Add(Pelt()).Add(Club()).Texture(static _ => HidePainter.Bare));
    }

    /// <summary>Stands bent under its own weight, the club on the ground; breathes, scratches its belly and peers at what is so small.</summary>
    static Motion Loiter
    {
        get
        {
            var heavy = Gestures.Stand with
            {
                Weapon = new(), Hips = new(0, -0.075f, -0.03f), HipTurn = new(8, 0, 0), Waist = new(14, 0, 0), Look = new(6, 0, 0),
                LeftLeg = new() { Foot = new(0.10f, 0, 0.06f), Turn = 24 }, RightLeg = new() { Foot = new(0.10f, 0, -0.04f), Turn = 24 },
                Left = Arm(0.22f, -0.46f, 0.16f) with { Point = new(-0.2f, -0.3f, 0.9f) }, Right = Arm(0.20f, -0.40f, 0.22f) with { Point = new(0.2f, 0.04f, 0.95f), Fist = 1 },
            };
            var breath = heavy with { Hips = new(0.03f, -0.055f, -0.03f), Waist = new(8, 5, 3), Look = new(2, 12, 0),
                Left = heavy.Left with { Hand = new(0.26f, -0.42f, 0.13f) } };
            var scratch = heavy with { Hips = new(-0.02f, -0.08f, -0.04f), Waist = new(16, -8, 0), Look = new(20, 10, 0),
                Left = Arm(-0.14f, -0.20f, 0.30f) with { Point = new(-0.5f, 0.7f, 0.3f), Fist = 0.5f } };
            var scratched = scratch with { Left = scratch.Left with { Hand = new(-0.12f, -0.27f, 0.29f) } };
            var peer = heavy with { Hips = new(0, -0.10f, 0.02f), Waist = new(24, 6, 0), Look = new(-4, -22, -8),
                Right = heavy.Right with { Point = new(0.2f, 0.32f, 0.95f) } };
            return Motion.Loop((0, heavy), (28, breath), (58, heavy), (74, scratch), (80, scratched), (86, scratch), (92, scratched), (98, scratch),
                (116, heavy), (136, peer), (158, peer), (180, heavy));
        }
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
            var flat = new Leg { Foot = new(0.10f, 0.05f, -1.02f), Heel = 88, Turn = 14 };
            var fallen = kneeling with { Hips = new(0, -0.64f, 0.06f), HipTurn = new(90, 0, 0), Waist = new(4, 0, 0),
                Look = new(66, 46, 0), LeftLeg = flat, RightLeg = flat with { Foot = new(0.16f, 0.05f, -0.98f) },
                Left = Arm(0.36f, -0.14f, 0.10f) with { Point = new(0.3f, 0.9f, 0.1f) },
                Right = Arm(0.34f, 0.26f, 0.08f) with { Point = new(0.3f, 0.95f, 0) } };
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
        foreach (var (row, height) in new[] { -0.02f, -0.085f, -0.145f }.Index())                             // the belly is hard under its fat
            clay.Add("Spine", pale, spine + new Vector3(0.052f, height + 0.10f, 0.245f - 0.012f * row), 0.046f, squash: new(1.15f, 0.7f, 0.5f), flow: 0.02f);
        clay.Add("Chest", skin, chest + new Vector3(0.19f, -0.02f, 0.02f), 0.075f, chest + new Vector3(0.15f, -0.12f, 0.03f), 0.06f, new(0.8f, 1, 1), 0.03f);
        clay.Add("Chest", skin, neck + new Vector3(0.10f, -0.03f, -0.04f), 0.090f,
            Joint("L UpperArm") + new Vector3(-0.03f, 0.055f, -0.01f), 0.085f);
        clay.Add("Neck", skin, neck, 0.105f, Joint("Head"), 0.095f);
    }

    void Limbs()
    {
        var (shoulder, elbow, wrist) = (Joint("L UpperArm"), Joint("L Forearm"), Joint("L Hand"));
        clay.Add("L UpperArm", skin, shoulder, 0.112f, Vector3.Lerp(shoulder, elbow, 0.45f), 0.078f);
        clay.Add("L UpperArm", skin, Vector3.Lerp(shoulder, elbow, 0.45f), 0.078f, elbow, 0.062f);
        clay.Add("L UpperArm", skin, shoulder + new Vector3(0.01f, 0.035f, 0.010f), 0.105f, Vector3.Lerp(shoulder, elbow, 0.28f) + new Vector3(0, 0.040f, 0), 0.060f, flow: 0.014f);
        clay.Add("L UpperArm", skin, Vector3.Lerp(shoulder, elbow, 0.34f) + new Vector3(0, 0, 0.048f), 0.052f, Vector3.Lerp(shoulder, elbow, 0.74f) + new Vector3(0, 0, 0.032f), 0.042f, flow: 0.012f);
        clay.Add("L UpperArm", skin, Vector3.Lerp(shoulder, elbow, 0.30f) - new Vector3(0, 0, 0.044f), 0.054f, Vector3.Lerp(shoulder, elbow, 0.78f) - new Vector3(0, 0, 0.026f), 0.040f, flow: 0.012f);
        clay.Add("L Forearm", skin, Vector3.Lerp(elbow, wrist, 0.10f), 0.074f,
            Vector3.Lerp(elbow, wrist, 0.40f), 0.086f);
        clay.Add("L Forearm", dark, Vector3.Lerp(elbow, wrist, 0.40f), 0.086f, wrist, 0.058f);
        var (hip, knee, ankle, toe) = (Joint("L Thigh"), Joint("L Calf"), Joint("L Foot"), Joint("L Toe"));
        clay.Add("L Thigh", skin, hip + new Vector3(0.01f, 0, 0), 0.130f, knee, 0.076f);
        foreach (var aside in new[] { -0.040f, 0.050f })
            clay.Add("L Thigh", skin, Vector3.Lerp(hip, knee, 0.30f) + new Vector3(aside, 0, 0.060f), 0.066f, Vector3.Lerp(hip, knee, 0.82f) + new Vector3(aside * 0.7f, 0, 0.040f), 0.042f, flow: 0.012f);
        clay.Add("L Calf", skin, knee + new Vector3(0, -0.03f, -0.01f), 0.084f, Vector3.Lerp(knee, ankle, 0.45f)
            - new Vector3(0, 0, 0.015f), 0.082f);
        clay.Add("L Calf", dark, Vector3.Lerp(knee, ankle, 0.45f) - new Vector3(0, 0, 0.015f), 0.080f, ankle, 0.052f);
        clay.Add("L Foot", dark, ankle with { Y = 0.052f }, 0.052f, toe with { Y = 0.042f }, 0.052f,
            new(1.15f, 0.9f, 1), 0.02f);
        foreach (var x in new[] { -0.040f, 0.002f, 0.042f })
            clay.Add("L Toe", dark, toe + new Vector3(x, 0.006f, 0.020f), 0.026f,
                toe + new Vector3(x * 1.15f, 0.002f, 0.062f), 0.021f, flow: 0.012f);
    }

    /// <summary>A brow like a ledge, a flat nose, cheekbones, and a jaw that stands out under it all.</summary>
    void Head()
    {
        var head = Joint("Head");
        Lump(new(0, 0.110f, -0.015f), 0.122f, new(0, 0.092f, 0.030f), 0.116f, flow: 0.04f, squash: new(0.96f, 0.96f, 1));
        Lump(new(0.072f, 0.112f, 0.112f), 0.036f, new(0.012f, 0.098f, 0.142f), 0.034f, flow: 0.016f);
        Lump(new(0.088f, 0.040f, 0.090f), 0.046f, new(0.060f, 0.030f, 0.118f), 0.036f, flow: 0.025f);
        Lump(new(0.070f, -0.045f, 0.060f), 0.070f, new(0.020f, -0.060f, 0.128f), 0.060f, flow: 0.025f, color: pale);
        Lump(new(0.050f, -0.018f, 0.158f), 0.022f, new(0, -0.014f, 0.172f), 0.023f, flow: 0.010f, color: pale);
        Lump(new(0, 0.080f, 0.150f), 0.024f, new(0, 0.044f, 0.172f), 0.032f, flow: 0.014f, squash: new(1.2f, 0.9f, 1));
        Lump(new(0.032f, 0.036f, 0.158f), 0.021f, new(0.030f, 0.036f, 0.150f), 0.021f, flow: 0.010f);
        Lump(new(0.112f, 0.070f, 0.000f), 0.030f, new(0.235f, 0.130f, -0.070f), 0.008f, flow: 0.015f, squash: new(1, 1, 0.6f));

        void Lump(Vector3 from, float radius, Vector3 to, float endRadius, float flow, Vector3? squash = null, Color? color = null) =>
            clay.Add("Head", color ?? skin, head + from, radius, head + to, endRadius, squash, flow);
    }

    /// <summary>Eyes, the tusks of the lower jaw, the mouth and the horn.</summary>
    MeshSketch Face()
    {
        var (head, bone) = (Joint("Head"), figure.Rig["Head"]);
        var (at, outwards) = clay.Touch(head + new Vector3(0.052f, 0.072f, 0.20f));
        var eyes = Eye.Of(eye, isFierce: true).Scale(0.026f)
            .Transform(Beast.Upright(at, (outwards + new Vector3(0, 0.2f, 0.6f)).Normalized(), new(-1, -0.28f, 0))).Double();
        var tusks = MeshSketch.Tube([head + new Vector3(0.052f, -0.030f, 0.150f),
            head + new Vector3(0.066f, 0.006f, 0.184f), head + new Vector3(0.070f, 0.052f, 0.182f), head + new Vector3(0.062f, 0.092f, 0.168f)],
            share => new(0.019f * (1.04f - share)), 6).Double().Paint(horn);
        var crown = head + new Vector3(0, 0.190f, 0.060f);
        var spike = MeshSketch.Tube([crown, crown + new Vector3(0, 0.080f, 0.040f),
            crown + new Vector3(0, 0.170f, 0.045f), crown + new Vector3(0, 0.250f, 0.010f), crown + new Vector3(0, 0.310f, -0.050f)],
            share => new(0.046f * (1.04f - share) * (1 + 0.10f * MathF.Sin(share * 40))), 8)
            .Paint(corner => Color.Lerp(wood, horn, (corner.Position.Y - crown.Y) * 5));
        var mouth = clay.Band([.. Enumerable.Range(-4, 9)
            .Select(step => (head + new Vector3(0, 0.006f, 0.05f), new Vector3(step * 0.22f, -0.06f - 0.030f * MathF.Abs(step), 1)))],
            share => 0.018f * (0.2f + MathF.Sin(share * MathF.PI)), 0.003f);
        return eyes.Add(tusks).Add(spike).Add(mouth.Paint(hair)).Bind(bone);
    }

    /// <summary>War paint: claws over the cheeks and ribs on the breast.</summary>
    MeshSketch Paint()
    {
        var (marks, head, chest) = (new MeshSketch(), Joint("Head"), Joint("Chest"));
        foreach (var y in new[] { 0.030f, 0.002f, -0.026f })
            marks.Add(clay.Band([.. Enumerable.Range(0, 5).Select(step => (head + new Vector3(0, y, 0.02f),
                new Vector3(0.62f + step * 0.26f, 0.05f - step * 0.05f, 1 - step * 0.14f)))], share => 0.015f * (1.1f - share), 0.003f));
        foreach (var row in new[] { 0, 1, 2 })
            marks.Add(clay.Band([.. Enumerable.Range(0, 5).Select(step => (chest + new Vector3(0, 0.10f - 0.060f * row, 0),
                new Vector3(0.10f + step * 0.24f, 0.10f * step - 0.12f, 1)))], share => 0.034f * (1.15f - share), 0.005f));
        return marks.Double(figure.Rig).Paint(paint);
    }

    /// <summary>A rough mane from the brow down the back.</summary>
    MeshSketch Hair()
    {
        var (mane, head) = (new MeshSketch(), Joint("Head"));
        for (var row = 0; row < 8; row++)
            for (var column = 0; column < 4; column++)
            {
                var (x, length) = ((column + (row % 2 == 0 ? 0.1f : 0.55f)) * 0.033f, 0.17f + 0.020f * row + 0.02f * ((row * 5 + column * 3) % 3));
                var back = row * 0.24f;
                var (at, outwards) = clay.Touch(head + new Vector3(x * 1.2f, 0.11f + 0.16f * MathF.Cos(back), 0.02f - 0.18f * MathF.Sin(back)));
                var way = (new Vector3(x * 3.5f, -0.25f - row * 0.10f, -0.8f) + outwards * 0.4f).Normalized();
                mane.Add(new Tress(length, 0.026f, 0.22f, 0.22f, hair * new Color(0.5f, 0.5f, 0.5f), hair, Color.Lerp(hair, wood, 0.55f)).Grow(at - outwards * 0.02f, way, outwards));
            }
        return mane.Double().Bind(figure.Rig["Head"]);
    }

    /// <summary>Fur around shins and forearms, as others wear boots.</summary>
    MeshSketch Cuffs()
    {
        const int Around = 11;
        var (fur, rig) = (new MeshSketch(), figure.Rig);
        foreach (var (bone, from, to, rows, aside, ahead) in new[]
        {
            ("L Calf", Joint("L Calf"), Joint("L Foot"), 5, Vector3.UnitX, Vector3.UnitZ), ("L Forearm", Joint("L Forearm"), Joint("L Hand"), 3, Figure.PalmDirection, Vector3.UnitZ),
        })
            for (var row = 0; row < rows; row++)
                for (var turn = 0; turn < Around; turn++)
                {
                    var (sin, cos) = MathF.SinCos((turn + row % 2 * 0.5f) * MathF.Tau / Around);
                    var (at, outwards) = clay.Touch(Vector3.Lerp(from, to, 0.20f + 0.13f * row) + (aside * sin + ahead * cos) * 0.11f);
                    fur.Add(new Tress(0.125f, 0.030f, 0.22f, 0.14f, hair * new Color(0.5f, 0.5f, 0.5f), hair, Color.Lerp(hair, wood, 0.45f))
                        .Grow(at - outwards * 0.008f, ((to - from).Normalized() + outwards * 0.35f).Normalized(), outwards).Bind(rig[bone]));
                }
        return fur.Double(rig);
    }

    /// <summary>A string of wooden beads around the neck, as monks wear them.</summary>
    MeshSketch Beads()
    {
        const int Count = 15;
        var (beads, neck) = (new MeshSketch(), Joint("Neck"));
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Count);
            var (at, outwards) = clay.Touch(neck + new Vector3(sin * 0.150f, 0.02f - 0.10f * cos, 0.04f + cos * 0.16f));
            beads.Add(MeshSketch.Sphere(0.031f, 5, 3).Paint(i % 5 == 2 ? rope : wood).Move(at + outwards * 0.022f));
        }
        return beads.Bind(figure.Rig["Chest"]);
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
        foreach (var (from, to, long_) in new[] { (112f, 248f, 0.34f), (-75f, 75f, 0.36f), (75f, 112f, 0.22f),
            (248f, 285f, 0.22f) })
        {
            Vector3 At(float column, float row, float above = 0)
            {
                var (inside, way) = Around(from + (to - from) * column, 0.05f);
                return clay.Above(inside, way, 0.022f) + way * (long_ * row * 0.10f + 0.012f + above) - Vector3.UnitY
                    * (long_ * row);
            }
            MeshSketch Sheet(int columns, Func<float, (float Top, float Bottom)> rows, float above) =>
                MeshSketch.Loft([.. new[] { 1f, 0.5f, 0 }.Select(share =>
                Enumerable.Range(0, columns + 1).Select(column => (float)column / columns)
                    .Select(column => At(column, Geometry.Lerp(rows(column).Top, rows(column).Bottom, share), above))
                    .ToArray())],
                startCap: false, endCap: false, isClosed: false);

            cloth.Add(Sheet(8, column => (0, 1 - 0.14f * (column * 8 % 2)), 0).Line().Paint(corner => pelt * Worn(corner.Position)));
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
        Vector3[] Ring(float height, float above) => [.. Enumerable.Range(0, 16).Select(step =>
        {
            var (inside, way) = Around(step * -22.5f, height);
            return clay.Above(inside, way, above);
        })];
        var belt = MeshSketch.Loft([Ring(0.020f, 0.030f), Ring(0.030f, 0.050f), Ring(0.060f, 0.052f), Ring(0.075f, 0.030f)], startCap: false, endCap: false).Paint(rope);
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

    static readonly Noise wear = new(31);

    /// <summary>Old leather is dark in its folds and where hands and ground touch it.</summary>
    static Color Worn(Vector3 at) => Math.Clamp(0.78f + 0.5f * wear.Cloud(at.X * 9 + at.Z * 7, at.Y * 11, 2), 0.4f, 1.05f) is var light ? new Color(light, light * 0.97f, light * 0.94f) : default;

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
