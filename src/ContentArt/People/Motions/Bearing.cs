namespace Vantor.ContentArt.People;

/// <summary>How somebody carries himself while nothing presses him.</summary>
/// <param name="Rest">What they come back to: one leg carries, hips and shoulders lean against each other.</param>
/// <param name="Shifted">The same with the weight on the other leg.</param>
/// <param name="Busy">What the hands do now and then.</param>
sealed partial record Bearing(Pose Rest, Pose Shifted, Pose Busy)
{
    static readonly Pose onRight = Gestures.Stand with
    {
        Hips = new(-0.066f, -0.028f, 0.01f), HipTurn = new(-2, 14, 7.5f), Waist = new(-7, -17, -12), Look = new(0, -3, 4),
        RightLeg = new() { Foot = new(-0.030f, 0, -0.03f), Turn = 24 }, LeftLeg = new() { Foot = new(0.070f, 0, 0.17f), Turn = 34, Heel = 7 },
    };

    /// <summary>Hangs from the shoulder, a little bent and free of the body.</summary>
    public static readonly Arm easy = new(0.115f, -0.465f, 0.085f, -0.45f, -0.30f, 0.80f, 0.28f, 16);

    /// <summary>The same a little behind the hip, so that the sleeve hangs clear of the robe for whoever stands behind.</summary>
    static readonly Arm loose = new(0.185f, -0.455f, -0.020f, -0.25f, -0.30f, 0.85f, 0.30f, 10);

    /// <summary>A fist on the hip.</summary>
    public static readonly Arm akimbo = new(-0.012f, -0.345f, -0.045f, 0.25f, 0.90f, 0.10f, 1.2f, 42);

    /// <summary>The hand on the sash, the thumb over it.</summary>
    public static readonly Arm atSash = new(0.000f, -0.385f, 0.050f, -0.05f, 0.95f, 0.10f, 0.46f, 34);

    /// <summary>A strong hand that hangs beside the thigh half closed, the elbow a little out.</summary>
    static readonly Arm ready = new(0.135f, -0.445f, 0.075f, -0.30f, -0.18f, 0.92f, 0.46f, 24);

    public static readonly Arm behind = new(-0.075f, -0.360f, -0.150f, -0.80f, -0.10f, -0.45f, 0.5f, 20);

    static readonly Arm atHilt = new(0.055f, -0.350f, 0.190f, -0.35f, 0.30f, 0.85f, 0.55f, 30);

    /// <summary>By tribe. The keepers of oaths stand upright with a hand at the hilt, the masters of night lean, the wanderers of the steppe stand broad.</summary>
    public static Bearing Of(int tribe, bool isWoman) => (tribe, isWoman) switch
    {
        (1, false) => new(
            Girded(onRight) with { Right = loose, Look = new(-2, 9, 4) },
            Girded(onRight.Mirrored) with { Right = easy, Look = new(-2, -8, -3) },
            Girded(onRight) with { Look = new(14, 18, 2), Right = atSash }),
        (1, true) => new(
            Girded(Slender(onRight)) with { Right = loose, Look = new(-3, 24, 6) },
            Girded(Slender(onRight.Mirrored)) with { Right = easy, Look = new(-3, -16, -4) },
            Girded(Slender(onRight)) with { Look = new(10, 14, 6), Right = atLock }),
        (2, false) => new(
            onRight.Mirrored with { Left = akimbo, Right = easy, Look = new(-2, 7, -6) },
            onRight with { Left = easy, Right = akimbo, Look = new(-2, -6, 4) },
            onRight.Mirrored with { Left = akimbo, Right = atChin, Look = new(10, -14, -4) }),
        (2, true) => new(
            Slender(onRight.Mirrored) with { Left = akimbo, Right = easy, Look = new(-1, 7, -8) },
            Slender(onRight) with { Left = easy, Right = akimbo, Look = new(-1, -6, 7) },
            Slender(onRight.Mirrored) with { Left = akimbo, Right = atLock, Look = new(8, -12, -8) }),
        (_, false) => new(
            Broad(onRight) with { Right = akimbo, Left = ready },
            Broad(onRight.Mirrored) with { Right = folded, Left = folded },
            Broad(onRight) with { Waist = new(-9, -6, -4), Look = new(-8, 0, 0), Right = akimbo, Left = akimbo }),
        _ => new(
            Slender(onRight) with { Right = akimbo, Left = easy, Look = new(-4, -3, 6) },
            Slender(onRight.Mirrored) with { Right = atSash, Left = akimbo, Look = new(-4, 3, -6) },
            Slender(onRight) with { Right = akimbo, Left = atLock, Look = new(6, 10, 8) }),
    };

    /// <summary>One foot before the other, the hip that carries swung out.</summary>
    static Pose Slender(Pose pose)
    {
        pose.Hips.X *= 1.15f;
        pose.HipTurn.Z *= 1.25f;
        pose.Waist.Z *= 1.2f;
        pose.LeftLeg.Foot.X -= 0.045f;
        pose.RightLeg.Foot.X -= 0.045f;
        return pose;
    }

    /// <summary>The left hand holds the sword at the hip by the mouth of its scabbard, ready to push it out.</summary>
    static Pose Girded(Pose pose) => pose with { Left = atHilt, Grip = 1, GripAt = 0.185f };

    static Pose Broad(Pose pose)
    {
        pose.Hips.Y -= 0.012f;
        pose.LeftLeg.Foot.X += 0.055f;
        pose.RightLeg.Foot.X += 0.055f;
        return pose;
    }

}
