namespace Vantor.ContentArt.People;

/// <summary>
/// The forms with which masters show their art. The river's people turn slowly through round poses, those of the moor leap from stillness to
/// stillness, and those of the mountains let every pose fall with their whole weight.
/// </summary>
static partial class Gestures
{
    static readonly Pose armed = Stand with { Weapon = new() };

    /// <summary>The arm that wards off somebody with an open hand.</summary>
    static readonly Arm warding = new(0.060f, 0.020f, 0.480f, -0.20f, 0.95f, 0.10f, 0.22f);

    /// <summary>The arm that holds the blade level over the head.</summary>
    static readonly Arm roof = new(0.220f, 0.340f, 0.080f, -0.95f, 0.02f, 0.28f, 1, 20);

    /// <summary>The blade upright before the chest, two fingers at its guard.</summary>
    static readonly Pose salute = armed with
    {
        Hips = new(0, -0.01f, 0), HipTurn = new(0, 10, 0), Waist = new(-5, -10, 0), Look = new(3, 0, 0),
        LeftLeg = new() { Foot = new(-0.01f, 0, -0.05f), Turn = 30 }, RightLeg = new() { Foot = new(-0.01f, 0, 0.05f), Turn = 8 },
        Right = new(0.070f, -0.340f, 0.260f, 0.16f, 0.98f, 0.05f, 1, 26), Left = new(-0.060f, -0.230f, 0.300f, -0.30f, 0.90f, 0.20f, 0.20f, 30),
    };

    /// <summary>On one leg, as a crane stands in the water.</summary>
    static readonly Pose crane = armed with
    {
        Spin = 20, Hips = new(-0.070f, -0.120f, 0), HipTurn = new(-3, 0, 5), Waist = new(-4, -6, -6), Look = new(0, -12, 0),
        LeftLeg = new() { Foot = new(-0.04f, 0.46f, 0.20f), Turn = 16, Heel = 50 }, RightLeg = new() { Turn = 30 },
        Right = roof, Left = warding,
    };

    /// <summary>A deep step, seen from the side: the front knee bent, the hind leg stretched.</summary>
    static readonly Pose bow = armed with
    {
        Spin = 52, Hips = new(0, -0.255f, 0.07f), HipTurn = new(0, -14, 0), Waist = new(-5, -16, 0), Look = new(-2, -42, 3),
        LeftLeg = new() { Foot = new(0.02f, 0, 0.46f), Turn = 8 }, RightLeg = new() { Foot = new(0.06f, 0, -0.47f), Turn = 48 },
        Right = roof, Left = warding,
    };

    /// <summary>Close to the ground, one leg stretched aside.</summary>
    static readonly Pose snake = armed with
    {
        Place = new(-0.16f, 0, 0), Hips = new(-0.10f, -0.42f, -0.02f), HipTurn = new(10, 10, 0), Waist = new(6, 12, -10), Look = new(-4, 4, 0),
        LeftLeg = new() { Foot = new(0.46f, 0, 0.06f), Turn = 46 }, RightLeg = new() { Foot = new(0.12f, 0, -0.02f), Turn = 52, Knee = 14 },
        Right = new(0.060f, -0.100f, 0.420f, -0.22f, 0.46f, 0.86f, 1, 20), Left = new(0.220f, 0.320f, -0.100f, -0.60f, 0.60f, 0.30f, 0.15f),
    };

    /// <summary>Half turned away, with a look over the shoulder.</summary>
    static readonly Pose shadow = armed with
    {
        Spin = -62, Hips = new(0.02f, -0.14f, -0.03f), HipTurn = new(0, 0, 0), Waist = new(-4, 24, 0), Look = new(4, 58, 0),
        LeftLeg = new() { Foot = new(0.02f, 0, 0.30f), Turn = 10 }, RightLeg = new() { Foot = new(0.04f, 0, -0.22f), Turn = 46 },
        Right = new(0.260f, -0.020f, -0.140f, -0.10f, 0.58f, 0.80f, 1, 30), Left = new(0.050f, -0.160f, 0.400f, -0.30f, 0.40f, 0.85f, 0.34f),
    };

    /// <summary>The blade lifted over the head with both hands, before it falls.</summary>
    static readonly Pose towering = armed with
    {
        Hips = new(0, -0.02f, -0.02f), HipTurn = new(-4, 12, 0), Waist = new(-12, -8, 0), Look = new(4, -4, 0),
        LeftLeg = new() { Foot = new(0.10f, 0, 0.14f), Turn = 24 }, RightLeg = new() { Foot = new(0.12f, 0, -0.10f), Turn = 34 },
        Right = new(0.020f, 0.420f, 0.060f, -0.72f, 0.10f, -0.62f, 1, 20), Grip = 1, GripAt = -0.30f,
    };

    /// <summary>A deep step with the shaft across the hip and an open hand ahead.</summary>
    static readonly Pose mountain = armed with
    {
        Spin = 46, Hips = new(0, -0.27f, 0.06f), HipTurn = new(4, -8, 0), Waist = new(-2, -18, 0), Look = new(2, -40, 4),
        LeftLeg = new() { Foot = new(0.08f, 0, 0.44f), Turn = 12 }, RightLeg = new() { Foot = new(0.12f, 0, -0.42f), Turn = 50 },
        Right = new(0.170f, -0.420f, 0.320f, -0.34f, 0.92f, -0.14f, 1), Left = warding,
    };

    /// <summary>Upright, one foot on its toes, the blade beside the face.</summary>
    static readonly Pose willow = armed with
    {
        Spin = 14, Hips = new(-0.075f, -0.030f, 0), HipTurn = new(-2, 18, 9), Waist = new(-10, -20, -14), Look = new(-2, -10, 8),
        RightLeg = new() { Foot = new(-0.07f, 0, -0.04f), Turn = 26 }, LeftLeg = new() { Foot = new(-0.02f, 0, 0.26f), Turn = 30, Heel = 26 },
        Right = new(0.240f, -0.060f, 0.270f, 0.30f, 0.93f, 0.06f, 1, 34), Left = new(0.400f, -0.170f, 0.170f, -0.30f, 0.55f, 0.80f, 0.20f, 20),
    };

    /// <summary>The legs crossed, the blade behind the back, a hand at the cheek.</summary>
    static readonly Pose lily = armed with
    {
        Spin = 34, Hips = new(-0.070f, -0.050f, 0), HipTurn = new(-2, 0, 10), Waist = new(-8, -14, -14), Look = new(2, -30, 10),
        RightLeg = new() { Foot = new(-0.07f, 0, -0.06f), Turn = 24 }, LeftLeg = new() { Foot = new(-0.17f, 0, 0.20f), Turn = 12, Heel = 30 },
        Right = new(0.200f, -0.360f, -0.160f, -0.22f, 0.95f, -0.16f, 1, 24), Left = new(-0.020f, 0.010f, 0.240f, -0.30f, 0.92f, 0.10f, 0.24f, 20),
    };

    /// <summary>On the toes of one foot, an arm over the head, the blade pointing down.</summary>
    static readonly Pose swan = armed with
    {
        Spin = -16, Hips = new(0.070f, -0.040f, 0), HipTurn = new(-3, -6, -8), Waist = new(-9, 12, 14), Look = new(4, 8, -8),
        RightLeg = new() { Foot = new(-0.04f, 0.20f, -0.16f), Turn = 20, Heel = 60 }, LeftLeg = new() { Turn = 22, Heel = 14 },
        Right = new(0.330f, -0.270f, 0.200f, 0.22f, -0.86f, 0.46f, 1, 16), Left = new(0.060f, 0.430f, 0.080f, -0.92f, 0.20f, 0.20f, 0.12f, 20),
    };

    /// <summary>The pose of the river's people on one leg.</summary>
    static Pose OnOneLeg(bool isWoman) => isWoman ? swan : crane;

    /// <summary>Upright, a fist on the hip, the shaft across it.</summary>
    static readonly Pose flame = armed with
    {
        Spin = 6, Hips = new(0.075f, -0.040f, 0), HipTurn = new(-3, 12, -9), Waist = new(-10, -8, 14), Look = new(0, -19, -6),
        LeftLeg = new() { Foot = new(0.02f, 0, -0.08f), Turn = 36 }, RightLeg = new() { Foot = new(0.06f, 0, 0.25f), Turn = 12, Heel = 8 },
        Right = new(0.160f, -0.440f, 0.240f, -0.62f, 0.78f, -0.06f, 1, 20), Left = new(0.040f, -0.345f, 0.070f, -0.10f, 0.92f, 0.20f, 1.2f, 64),
    };

    /// <summary>The pose in which a form ends.</summary>
    static Pose Ending(WeaponKind kind, bool isWoman) => kind switch
    {
        <= WeaponKind.Gauntlets => isWoman ? willow : bow,
        WeaponKind.TwinBlades when isWoman => willow,                             // the second blade would stand before her face
        <= WeaponKind.Lute => isWoman ? lily : shadow,
        _ => isWoman ? flame : mountain,
    };

    /// <summary>The moment after the blade has struck the ground.</summary>
    static readonly Pose avalanche = mountain with
    {
        Spin = 0, Hips = new(0, -0.36f, 0.02f), HipTurn = new(14, 8, 0), Waist = new(16, 0, 0), Look = new(-6, 0, 0),
        Right = new(0.000f, -0.300f, 0.360f, -0.60f, -0.42f, 0.62f, 1), Grip = 1, GripAt = -0.34f,
    };

    /// <summary>A turn so fast that skirts and sleeves fly.</summary>
    static readonly Pose whirl = armed with
    {
        Hips = new(0, -0.05f, 0), Waist = new(-4, -12, 4), Look = new(0, 20, 0),
        LeftLeg = new() { Foot = new(0, 0.02f, 0.04f), Turn = 10, Heel = 20 },
        RightLeg = new() { Foot = new(0.06f, 0.20f, -0.24f), Turn = 20, Heel = 50 },
        Right = new(0.450f, -0.040f, 0.120f, 0.93f, 0.20f, 0.16f, 1), Left = new(0.430f, 0.060f, 0.060f, 0.10f, 0.80f, 0.50f, 0.12f),
    };

    /// <summary>The <see cref="whirl"/> close to the ground, for weapons that are long and heavy.</summary>
    static readonly Pose gale = whirl with
    {
        Hips = new(0, -0.20f, 0), HipTurn = new(6, 0, 0), LeftLeg = new() { Foot = new(0.14f, 0, 0.08f), Turn = 20 },
        RightLeg = new() { Foot = new(0.16f, 0.01f, -0.12f), Turn = 30, Heel = 24 },
        Right = new(0.430f, -0.200f, 0.160f, 0.96f, 0.06f, 0.20f, 1),
    };

    static Motion Form(WeaponKind kind, bool isWoman, bool isEncore)
    {
        var (rest, end, poised) = (Shown(kind), Ending(kind, isWoman), OnOneLeg(isWoman));
        (float Frame, Pose Pose)[] form = kind switch
        {
            <= WeaponKind.Gauntlets when isEncore =>
                [(20, salute), (34, salute), (58, Turned(whirl, 190)), (80, Turned(end, 360)), (132, Turned(end, 360)),
                    (164, Turned(poised, 360)), (206, Turned(poised, 360))],
            <= WeaponKind.Gauntlets =>
                [(22, salute), (40, salute), (66, Turned(whirl, 190)), (90, Turned(poised, 360)), (126, Turned(poised, 360)),
                    (146, Turned(end, 360)), (200, Turned(end, 360))],
            <= WeaponKind.Lute when isEncore => [(9, end), (40, end), (50, Turned(whirl, 120)), (60, Turned(snake, 360)), (112, Turned(snake, 360))],
            <= WeaponKind.Lute => [(9, snake), (38, snake), (48, Turned(whirl, 170)), (58, Turned(end, 360)), (96, Turned(end, 360)),
                (104, Turned(snake, 360)), (150, Turned(snake, 360))],
            _ when isEncore => [(26, towering), (36, towering), (42, avalanche), (72, avalanche), (98, end), (150, end)],
            _ => [(28, end), (56, end), (80, towering), (92, towering), (98, avalanche), (130, avalanche), (156, end), (196, end)],
        };
        var turns = form[^1].Pose.Spin > 180 ? 360 : 0;
        var last = form[^1].Frame + (kind is > WeaponKind.Gauntlets and <= WeaponKind.Lute ? 18 : 30);
        return Motion.Keys([(0, Turned(rest, -turns)),
            .. form.Select(key => (key.Frame, Turned(Holding(kind, key.Pose), -turns))), (last, rest)]).With(Alive);
    }

    static Pose Turned(Pose pose, float degrees) => pose with { Spin = pose.Spin + degrees };
}
