namespace Vantor.ContentArt.People;

/// <summary>
/// Changes a man's motions into a woman's: her feet are close together, her back is bent, and her free arm is spread. Her blade goes the way of his,
/// since both leave the same strokes in the air.
/// </summary>
static class Heroine
{
    /// <summary>The arm that hangs free of the robe, with a bent elbow.</summary>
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
    /// The pose between blows, in one line from the fingertips to the blade behind; null for weapons without one of their own. The leg behind
    /// carries.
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

    /// <summary>The pose between fights: narrow, with one hip out.</summary>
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

    /// <summary>Moves the feet together and a hip out; the lower she stands, the less.</summary>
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

    /// <summary>Sets one foot before the other while she runs.</summary>
    static Pose Light(Pose pose)
    {
        return pose with
        {
            HipTurn = pose.HipTurn with { Z = pose.HipTurn.Z * 1.7f },
            LeftLeg = Inward(pose.LeftLeg), RightLeg = Inward(pose.RightLeg),
        };

        static Leg Inward(Leg leg) => leg with { Foot = leg.Foot - new Vector3(0.015f, 0, 0) };
    }

    /// <summary>Runs, while a hand that rests at the hilt stays there and only the other arm swings.</summary>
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
