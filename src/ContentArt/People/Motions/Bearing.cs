namespace Vantor.ContentArt.People;

/// <summary>How somebody carries himself while nothing presses him.</summary>
/// <param name="Rest">What they come back to: one leg carries, hips and shoulders lean against each other.</param>
/// <param name="Shifted">The same with the weight on the other leg.</param>
/// <param name="Busy">What the hands do now and then.</param>
sealed partial record Bearing(Pose Rest, Pose Shifted, Pose Busy)
{
    static readonly Pose onRight = Gestures.Stand with
    {
        Hips = new(-0.050f, -0.022f, 0), HipTurn = new(-1, 12, 5.5f), Waist = new(-5, -13, -8.5f), Look = new(0, -3, 2),
        RightLeg = new() { Foot = new(-0.005f, 0, -0.03f), Turn = 22 }, LeftLeg = new() { Foot = new(0.10f, 0, 0.13f), Turn = 30, Heel = 4 },
    };

    /// <summary>Hangs from the shoulder, a little bent and free of the body.</summary>
    static readonly Arm easy = Arm(0.115f, -0.475f, 0.085f, -0.30f, -0.30f, 0.90f, 0.35f, 14);

    static readonly Arm akimbo = Arm(0.030f, -0.365f, 0.075f, -0.72f, 0.05f, 0.60f, 0.7f, 46);

    /// <summary>The thumb in the sash.</summary>
    static readonly Arm atSash = Arm(-0.050f, -0.345f, 0.150f, -0.70f, 0.35f, 0.50f, 0.6f, 24);

    static readonly Arm behind = Arm(-0.075f, -0.360f, -0.150f, -0.80f, -0.10f, -0.45f, 0.5f, 20);

    /// <summary>By tribe. The keepers of oaths stand upright with a hand at the hilt, the masters of night lean, the wanderers of the steppe stand broad.</summary>
    public static Bearing Of(int tribe) => tribe switch
    {
        1 => new(
            onRight with { Left = Arm(0.055f, -0.350f, 0.190f, -0.35f, 0.30f, 0.85f, 0.55f, 30), Right = easy },
            onRight.Mirrored with { Left = Arm(0.055f, -0.350f, 0.190f, -0.35f, 0.30f, 0.85f, 0.55f, 30), Right = behind },
            onRight with { Look = new(14, 18, 2), Left = Arm(0.055f, -0.350f, 0.190f, -0.35f, 0.30f, 0.85f, 0.75f, 30), Right = atSash }),
        2 => new(
            onRight.Mirrored with { Left = akimbo, Right = easy, Look = new(-2, 7, -5) },
            onRight with { Left = easy, Right = akimbo, Look = new(-2, -6, 4) },
            onRight.Mirrored with { Left = akimbo, Right = Arm(-0.10f, -0.10f, 0.26f, -0.45f, 0.85f, 0.10f, 0.3f, 10), Look = new(12, -14, -4) }),
        _ => new(
            Broad(onRight) with { Right = akimbo, Left = atSash },
            Broad(onRight.Mirrored) with { Right = atSash, Left = akimbo },
            Broad(onRight) with { Waist = new(-9, -6, -4), Look = new(-8, 0, 0), Right = akimbo, Left = akimbo }),
    };

    static Pose Broad(Pose pose)
    {
        pose.Hips.Y -= 0.012f;
        pose.LeftLeg.Foot.X += 0.055f;
        pose.RightLeg.Foot.X += 0.055f;
        return pose;
    }

    static Arm Arm(float outwards, float up, float ahead, float pointOut, float pointUp, float pointAhead, float fist = 0.3f, float elbow = 0) =>
        new() { Hand = new(outwards, up, ahead), Point = new(pointOut, pointUp, pointAhead), Fist = fist, Elbow = elbow };
}
