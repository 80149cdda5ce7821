namespace Vantor.ContentArt.People;

/// <summary>
/// What tells a heroine from a hero from afar: where he stems both feet against the ground, she stands on one, her back is a bow and
/// her free arm a wing. Her blade goes the way of his, since both leave the same strokes in the air.
/// </summary>
static class Heroine
{
    /// <summary>The elbow bent, the wrist loose beside the hip, so that the sleeve hangs free of the robe.</summary>
    static readonly Arm light = Arm.Bent(swing: -34, bent: 52, across: -14, aside: 24, fist: 0.42f);

    public static Style Of(WeaponKind kind)
    {
        var style = Style.Of(kind);
        return style with
        {
            Poised = Poised(kind, style.Guard), Stance = Waiting(kind),
            Blows = [.. style.Blows.Select(static blow => blow with { Outline = blow.Outline?.OnOneLeg })],
        };
    }

    /// <summary>
    /// Between blows one line leads from her fingertips, which point at the other one, over both shoulders to the tip of the blade behind. The
    /// leg behind carries; of the one ahead only the toes touch the ground.
    /// </summary>
    static Pose? Poised(WeaponKind kind, Pose guard)
    {
        if (kind is not (WeaponKind.Sword or WeaponKind.Sabre or WeaponKind.TwinBlades)) return null;
        var sideOn = guard with
        {
            Hips = new(-0.05f, -0.125f, -0.10f), HipTurn = new(-3, -32, 7), Waist = new(-8, -26, -10), Look = new(2, 16, 0),
            LeftLeg = new() { Foot = new(-0.03f, 0, 0.27f), Heel = 34, Turn = 2 }, RightLeg = new() { Foot = new(0.01f, 0, -0.14f), Turn = 48 },
            Left = new(0.41f, 0.03f, 0.27f, 0.10f, 0.95f, 0.20f, 0.12f), Right = new(0.42f, 0, -0.24f, 0.72f, 0.42f, -0.54f, 1),
        };
        return kind switch
        {
            WeaponKind.Sword => sideOn,
            WeaponKind.Sabre => sideOn with { Right = new(0.16f, 0.34f, 0.08f, 0.10f, 0.10f, 0.99f, 1, 20) },
            _ => sideOn with { Left = sideOn.Left with { Fist = 1, Point = new(0.70f, 0.50f, 0.50f) } },
        };
    }

    /// <summary>Between fights she stands as narrow as a reed, with one hip out; only the ball of the other foot touches the ground.</summary>
    public static Pose Waiting(WeaponKind kind)
    {
        var pose = Gestures.Waiting(kind);
        var isMirrored = pose.Hips.X < 0;
        var (carries, rests) = isMirrored ? (pose.RightLeg, pose.LeftLeg) : (pose.LeftLeg, pose.RightLeg);
        carries.Foot.X -= 0.085f;
        rests = rests with { Foot = new(0, 0, 0.24f), Turn = 12, Knee = -8, Heel = 28 };
        (pose.LeftLeg, pose.RightLeg) = isMirrored ? (rests, carries) : (carries, rests);
        pose.HipTurn.Z *= 1.3f;
        pose.Waist.Z *= 1.2f;
        if (pose.Weapon.IsAway > 0) return pose;
        return kind switch
        {
            WeaponKind.TwinBlades => pose,
            WeaponKind.Sword or WeaponKind.Sabre or WeaponKind.Gauntlets => pose with { Left = light },
            _ => pose with { Left = Bearing.akimbo },
        };
    }

    /// <summary>Where a man stands on two broad feet, hers are close together, and a hip is out; the lower she is, the less.</summary>
    public static Motion Slender(Motion motion) => motion.With(static (_, pose) =>
    {
        const float Lowest = 0.20f;                                        // metres that hips have sunk when both feet must be far apart
        var upright = Math.Clamp(1 + pose.Hips.Y / Lowest, 0, 1);
        pose.LeftLeg.Foot.X -= 0.065f * upright;
        pose.RightLeg.Foot.X -= 0.065f * upright;
        pose.HipTurn.Z *= 1 + 0.4f * upright;
        pose.Waist.Z *= 1 + 0.3f * upright;
        return pose;
    });

    /// <summary>Runs with one foot before the other.</summary>
    static Pose Light(Pose pose)
    {
        return pose with
        {
            HipTurn = pose.HipTurn with { Z = pose.HipTurn.Z * 1.7f },
            LeftLeg = Inward(pose.LeftLeg), RightLeg = Inward(pose.RightLeg),
        };

        static Leg Inward(Leg leg) => leg with { Foot = leg.Foot - new Vector3(0.015f, 0, 0) };
    }

    /// <summary>Who rests with a hand at the hilt keeps it there, and only the other arm swings.</summary>
    public static Pose Running(float phase, Pose pose, Bearing bearing)
    {
        var (running, rest) = (Light(PeopleMotions.Running(phase, pose, bearing)), bearing.Rest);
        return rest.Grip <= 0 ? running
            : running with { Waist = running.Waist with { Y = running.Waist.Y * 0.6f }, Left = rest.Left, Grip = rest.Grip, GripAt = rest.GripAt };
    }

    public static Pose Armed(float phase, Pose pose, Pose rest)
    {
        var armed = PeopleMotions.Armed(phase, pose, rest);
        if (rest.Weapon.IsAway > 0 || rest.Grip > 0) return armed;
        var running = Light(PeopleMotions.Runner(phase, pose)) with { Weapon = rest.Weapon, Right = armed.Right };
        return rest.Left.Fist < 1 ? running : running with { Left = armed.Left };
    }
}
