namespace Vantor.ContentArt.People;

/// <summary>How somebody stands who knows that he is looked at, each with the weapon of his art.</summary>
static partial class Gestures
{
    static readonly Arm atHip = Arm(0.030f, -0.365f, 0.075f, -0.72f, 0.05f, 0.60f, 0.75f, 46);

    /// <summary>The forearm lies before the sash, so that the sleeve hangs free.</summary>
    static readonly Arm atWaist = Arm(-0.075f, -0.300f, 0.205f, -0.55f, 0.62f, 0.30f, 0.30f, 22);

    /// <summary>The blade lies on the shoulder.</summary>
    static readonly Arm shouldered = Arm(0.055f, -0.215f, 0.215f, 0.16f, 0.78f, -0.60f, 1, 12);

    /// <summary>The blade points at the ground beside him.</summary>
    static readonly Arm lowered = Arm(0.215f, -0.420f, 0.120f, 0.42f, -0.80f, 0.36f, 1, 16);

    /// <summary>The chest out, the weight on one leg, the eyes on whoever looks.</summary>
    static readonly Pose proud = Stand with
    {
        Hips = new(-0.046f, -0.018f, 0), HipTurn = new(-2, 12, 5), Waist = new(-6, -12, -7), Look = new(-3, -6, 3),
        LeftLeg = new() { Foot = new(0.045f, 0, 0.15f), Turn = 22, Heel = 4 }, RightLeg = new() { Foot = new(0.005f, 0, -0.03f), Turn = 16 },
        Left = atWaist, Right = atHip,
    };

    /// <summary>How somebody stands with his weapon for all to see.</summary>
    internal static Pose Proud(WeaponKind kind) => kind switch
    {
        WeaponKind.Sword => proud with { Weapon = new(), Right = lowered },
        WeaponKind.Sabre or WeaponKind.GreatSabre => proud with { Weapon = new(), Right = shouldered },
        WeaponKind.TwinBlades => proud with { Weapon = new(), Right = lowered, Left = lowered with { Hand = lowered.Hand + new Vector3(0.02f, 0.04f, 0.06f) } },
        WeaponKind.Glaive or WeaponKind.Spear => proud with { Weapon = new(), Right = Arm(0.20f, -0.20f, 0.24f, 0.06f, 1, 0, 1, 10) },
        WeaponKind.Lute or WeaponKind.Zither => Style.Of(kind).Guard with { HipTurn = proud.HipTurn, LeftLeg = proud.LeftLeg, RightLeg = proud.RightLeg },
        _ => proud,
    };

    /// <summary>A deep bow stance, seen from the side: the front knee bent, the hind leg stretched, the eyes on whoever looks.</summary>
    static readonly Pose bow = Stand with
    {
        Weapon = new(), Spin = 52, Hips = new(0, -0.255f, 0.07f), HipTurn = new(0, -14, 0), Waist = new(-5, -16, 0), Look = new(-2, -42, 3),
        LeftLeg = new() { Foot = new(0.02f, 0, 0.46f), Turn = 8 }, RightLeg = new() { Foot = new(0.06f, 0, -0.47f), Turn = 48 },
    };

    /// <summary>What a form ends in.</summary>
    internal static Pose Strong(WeaponKind kind)
    {
        var ahead = Arm(0.26f, 0.02f, 0.46f, -0.20f, 0.95f, 0.10f, 0.15f);
        var overhead = Arm(0.12f, 0.36f, 0.04f, -0.16f, -0.10f, 0.96f, 1, 20);
        return kind switch
        {
            WeaponKind.Sword or WeaponKind.Sabre => bow with { Right = overhead, Left = ahead },
            WeaponKind.TwinBlades => bow with { Right = overhead, Left = Arm(0.10f, -0.06f, 0.46f, 0.10f, 0.30f, 0.95f, 1) },
            WeaponKind.GreatSabre or WeaponKind.Glaive or WeaponKind.Spear => bow with { Right = Arm(0.26f, -0.06f, -0.36f, 0.10f, 0.42f, -0.90f, 1, 10), Left = ahead },
            WeaponKind.Gauntlets => bow with { Right = Arm(-0.10f, -0.03f, 0.52f, -0.70f, 0.50f, 0.20f, 1), Left = Arm(0.04f, -0.30f, 0.02f, -0.30f, 0.80f, 0.40f, 1) },
            _ => Style.Of(kind).Guard with { Hips = new(0, -0.14f, 0), LeftLeg = bow.LeftLeg with { Foot = new(0.06f, 0, 0.30f) }, RightLeg = bow.RightLeg with { Foot = new(0.08f, 0, -0.30f) } },
        };
    }

    /// <summary>On the way up from it, the hind foot closes up and the weapon sinks beside the body.</summary>
    internal static Pose Rising(Pose strong, Pose proud) => People.Pose.Blend(strong, proud, 0.55f) with { RightLeg = new() { Foot = new(0.03f, 0.05f, -0.12f), Turn = 22, Heel = 24 } };

    /// <summary>The free hand asks whoever looks to come along; below it the sleeve falls open.</summary>
    static readonly Arm inviting = Arm(0.370f, -0.120f, 0.190f, 0.10f, 0.30f, 0.94f, 0.10f, 6);

    /// <summary>The same with a blade, which is shown upright.</summary>
    static readonly Arm showing = Arm(0.160f, -0.130f, 0.330f, 0.22f, 0.95f, -0.10f, 1, 10);

    /// <summary>
    /// Stands for his picture, but is no statue: he lifts a sleeve to whoever looks, lets the other leg carry, and looks out over his land,
    /// while hair and hems fly in the wind.
    /// </summary>
    public static Motion Pose(WeaponKind kind)
    {
        const int breaths = 3;
        var pose = Proud(kind);
        var isPlaying = kind is WeaponKind.Lute or WeaponKind.Zither;
        var lifted = pose with
        {
            Hips = pose.Hips + new Vector3(0.022f, 0.004f, 0.020f), Waist = pose.Waist + new Vector3(-2, -9, 3), Look = pose.Look + new Vector3(2, 4, 5),
            Left = isPlaying ? pose.Left : kind == WeaponKind.TwinBlades ? showing : inviting,
        };
        var held = lifted with { Left = isPlaying ? pose.Left : lifted.Left with { Hand = lifted.Left.Hand + new Vector3(0.060f, 0.035f, -0.020f) }, Waist = lifted.Waist + new Vector3(0, 6, -2) };
        var shifted = pose with
        {
            Hips = pose.Hips + new Vector3(0.075f, 0, 0.010f), HipTurn = pose.HipTurn + new Vector3(0, -5, -8), Waist = pose.Waist + new Vector3(0, 8, 12), Look = pose.Look + new Vector3(-2, -8, -5),
        };
        var way = Motion.Loop((0, pose), (8, pose), (32, lifted), (58, held), (88, shifted), (128, shifted), (158, pose), (210, pose));
        return way.With((time, moment) => Breathing(moment, MathF.Sin(time / way.Length * breaths * 2 * MathF.PI))) with { Wind = breeze * 2 };
    }
}
