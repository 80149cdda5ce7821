namespace Vantor.ContentArt.People;

/// <summary>How somebody carries himself while nothing presses him.</summary>
/// <param name="Rest">The usual pose, with the weight on one leg.</param>
/// <param name="Shifted">The pose with the weight on the other leg.</param>
/// <param name="Busy">The pose for what the hands do now and then.</param>
sealed partial record Bearing(Pose Rest, Pose Shifted, Pose Busy)
{
    /// <summary>The arm at each moment of running, from -1, behind, to 1, ahead.</summary>
    public Func<float, Arm> Swing { get; init; } = Brisk;

    /// <summary>The arm of a runner, with the elbow bent and close to the body.</summary>
    public static Arm Brisk(float ahead) =>
        Arm.Bent(swing: -4 + 46 * ahead, bent: 94 + 18 * ahead, across: 8 + 14 * ahead, aside: 17 - 4 * ahead, fist: 0.90f);

    /// <summary>The arm of somebody who runs without being heard: lower and farther behind, the hand half closed.</summary>
    static Arm Stealthy(float ahead) =>
        Arm.Bent(swing: -12 + 46 * ahead, bent: 84 + 24 * ahead, across: 4 + 14 * ahead, aside: 20 - 4 * ahead, fist: 0.85f);

    static readonly Pose onRight = Gestures.Stand with
    {
        Hips = new(-0.066f, -0.028f, 0.01f), HipTurn = new(-2, 14, 7.5f), Waist = new(-7, -17, -12), Look = new(0, -3, 4),
        RightLeg = new() { Foot = new(-0.030f, 0, -0.03f), Turn = 24 }, LeftLeg = new() { Foot = new(0.070f, 0, 0.17f), Turn = 34, Heel = 7 },
    };

    /// <summary>The pose of men: hips and chest turned against each other, one foot far out, the head a little tilted.</summary>
    static readonly Pose heroic = onRight with
    {
        Hips = new(-0.088f, -0.052f, 0.01f), HipTurn = new(1, 26, 10), Waist = new(-4, -40, -15), Look = new(-2, 24, 9),
        RightLeg = new() { Foot = new(-0.030f, 0, -0.05f), Turn = 16 }, LeftLeg = new() { Foot = new(0.125f, 0, 0.22f), Turn = 42, Heel = 8 },
    };

    /// <summary>The pose of women: one bow from the foot over the hip that carries to the head, and the other knee ahead.</summary>
    static readonly Pose graceful = heroic with
    {
        Hips = new(-0.125f, -0.045f, 0.015f), HipTurn = new(0, 20, 15), Waist = new(1, -26, -27), Look = new(-1, 19, 15),
        RightLeg = new() { Foot = new(-0.065f, 0, -0.04f), Turn = 26 },
        LeftLeg = new() { Foot = new(-0.010f, 0, 0.23f), Turn = 16, Knee = -8, Heel = 30 },
    };

    /// <summary>An arm that hangs from the shoulder, a little bent and free of the body.</summary>
    public static readonly Arm easy = new(0.115f, -0.465f, 0.085f, -0.45f, -0.30f, 0.80f, 0.38f, 16);

    /// <summary>An arm that hangs a little behind the hip, so that the sleeve is seen clear of the robe from behind.</summary>
    static readonly Arm loose = new(0.185f, -0.455f, -0.020f, -0.25f, -0.30f, 0.85f, 0.40f, 10);

    /// <summary>The arm with a fist on the hip.</summary>
    public static readonly Arm akimbo = new(-0.012f, -0.345f, -0.045f, 0.25f, 0.90f, 0.10f, 1.2f, 42);

    /// <summary>The arm with the hand on the sash.</summary>
    public static readonly Arm atSash = new(0.000f, -0.385f, 0.050f, -0.05f, 0.95f, 0.10f, 0.46f, 34);

    /// <summary>The arm with the hand on the buckle.</summary>
    static readonly Arm onBuckle = new(-0.130f, -0.325f, 0.205f, -0.45f, 0.80f, 0.20f, 0.5f, 22);

    public static readonly Arm behind = new(-0.075f, -0.360f, -0.150f, -0.80f, -0.10f, -0.45f, 0.5f, 20);

    /// <summary>The arm of scholars, held over a cloak behind the back.</summary>
    static readonly Arm onCloak = new(0.000f, -0.335f, -0.235f, -0.80f, 0.10f, -0.30f, 0.5f, 30);

    static readonly Arm atHilt = new(0.055f, -0.350f, 0.190f, -0.35f, 0.30f, 0.85f, 0.55f, 30);

    /// <summary>
    /// The bearing of players, by tribe: the keepers of oaths stand upright with a hand at the hilt, the masters of night lean, the wanderers of the
    /// steppe stand broad.
    /// </summary>
    public static Bearing Of(int tribe, bool isWoman) => (tribe, isWoman) switch
    {
        (1, false) => new(
            Girded(heroic) with { Right = loose },
            Girded(heroic.Mirrored) with { Right = easy },
            Girded(heroic) with { Look = new(14, 18, 2), Right = atSash }),
        (1, true) => new(
            Girded(graceful) with { Right = onBuckle },
            Girded(graceful.Mirrored) with { Right = onCloak },
            Girded(graceful) with { Look = new(10, 14, 6), Right = atLock }),
        (2, false) => new(
            heroic.Mirrored with { Left = atSash, Right = loose },
            heroic with { Left = loose, Right = onCloak },
            heroic.Mirrored with { Left = akimbo, Right = atChin, Look = new(10, -14, -4) }) { Swing = Stealthy },
        (2, true) => new(
            graceful.Mirrored with { Left = akimbo, Right = loose },
            graceful with { Left = loose, Right = atSash },
            graceful.Mirrored with { Left = akimbo, Right = atLock, Look = new(8, -12, -8) }) { Swing = Stealthy },
        (_, false) => new(
            Broad(heroic) with { Right = atSash, Left = loose },
            Broad(heroic.Mirrored) with { Right = folded, Left = folded },
            Broad(heroic) with { Waist = new(-9, -6, -4), Look = new(-8, 0, 0), Right = akimbo, Left = akimbo }),
        _ => new(
            graceful with { Right = akimbo, Left = easy },
            graceful.Mirrored with { Right = loose, Left = onCloak },
            graceful with { Right = atSash, Left = atLock, Look = new(6, 10, 8) }),
    };

    /// <summary>A pose with the left hand at the mouth of the scabbard, ready to push the sword out.</summary>
    static Pose Girded(Pose pose) => pose with { Left = atHilt, Grip = 1, GripAt = 0.185f };

    static Pose Broad(Pose pose)
    {
        pose.Hips.Y -= 0.012f;
        pose.LeftLeg.Foot.X += 0.050f;
        pose.RightLeg.Foot.X += 0.050f;
        return pose;
    }

}
