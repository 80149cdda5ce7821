namespace Vantor.ContentArt.People;

/// <summary>
/// How a master waits with his weapon drawn. Players see themselves from behind all the time, so the arms stay at the body, and only the weapon
/// crosses the outline, low and aslant.
/// </summary>
static partial class Gestures
{
    /// <summary>The pose of waiting: the right foot ahead, as in most guards, and the weight on one hip.</summary>
    static readonly Pose waiting = Stand with
    {
        Weapon = new(), Hips = new(0.088f, -0.065f, -0.01f), HipTurn = new(0, 26, -10), Waist = new(-9, -38, 17), Look = new(-4, 42, -4),
        RightLeg = new() { Foot = new(0.10f, 0, 0.25f), Turn = 14, Heel = 3 }, LeftLeg = new() { Foot = new(0.03f, 0, -0.12f), Turn = 44 },
    };

    /// <summary>The free arm, which hangs beside the hip, clear of the robe.</summary>
    static readonly Arm free = new(0.190f, -0.430f, 0.020f, -0.20f, -0.20f, 0.90f, 0.45f, 18);

    /// <summary>The arm with a blade whose tip is just over the ground.</summary>
    static readonly Arm trailing = new(0.170f, -0.450f, 0.060f, 0.62f, -0.74f, -0.10f, 1);

    /// <summary>The arm with a heavy blade on the shoulder.</summary>
    static readonly Arm shouldered = new(0.120f, -0.130f, 0.230f, 0.22f, 0.50f, -0.82f, 1, 20);

    /// <summary>The arm with a shaft across the back, its head low.</summary>
    static readonly Arm acrossBack = new(0.210f, -0.420f, -0.170f, 0.58f, -0.78f, 0.22f, 1);

    /// <summary>The arm with a spear that stands on the ground.</summary>
    static readonly Arm planted = new(0.200f, -0.430f, 0.240f, 0.06f, 0.98f, 0.12f, 1);

    internal static Pose Waiting(WeaponKind kind) => kind switch
    {
        WeaponKind.Sword => waiting with { Left = free, Right = trailing },
        WeaponKind.Sabre => waiting with
            { Left = free, Right = trailing with { Hand = new(0.150f, -0.460f, 0), Point = new(0.66f, -0.66f, -0.30f) } },
        WeaponKind.Gauntlets => waiting.Mirrored with
            { Weapon = new(), Left = free, Right = new(0.050f, -0.340f, 0.190f, -0.40f, 0.20f, 0.85f, 0.9f, 30) },
        WeaponKind.TwinBlades => waiting with { Left = new(0.100f, -0.440f, 0.100f, 0.45f, -0.60f, -0.60f, 1, 14), Right = trailing },
        WeaponKind.GreatSabre => waiting with { Left = free, Right = shouldered },
        WeaponKind.Glaive => waiting with { Left = free, Right = acrossBack },
        WeaponKind.Spear => waiting.Mirrored with { Weapon = new(), Left = free, Right = planted },
        _ => Style.Of(kind).Guard with
            { Hips = waiting.Hips, HipTurn = waiting.HipTurn, Waist = waiting.Waist, Look = waiting.Look, LeftLeg = waiting.LeftLeg,
                RightLeg = waiting.RightLeg },
    };

    /// <summary>Waits in a pose: breathes, shifts the weight to the other leg and back, and looks to both sides.</summary>
    public static Motion Wait(WeaponKind kind, Pose pose)
    {
        const int breaths = 3;
        var shifted = pose with
        {
            Hips = pose.Hips with { X = pose.Hips.X * -0.6f }, HipTurn = pose.HipTurn with { Z = pose.HipTurn.Z * -0.6f },
            Waist = pose.Waist with { Z = pose.Waist.Z * -0.6f },
        };
        if (pose.Weapon.IsAway == 0 && kind != WeaponKind.Spear) shifted.Right.Point += new Vector3(0.10f, 0.22f, 0.08f);
        var way = Motion.Loop((0, pose), (24, pose), (44, Turned(pose, -36)), (78, Turned(pose, -40)), (104, shifted), (128, shifted),
            (148, Turned(shifted, -78)), (184, Turned(shifted, -74)),
            (216, pose), (240, pose));
        return way.With((time, moment) => Breathing(moment, MathF.Sin(time / way.Length * breaths * 2 * MathF.PI))) with { Wind = breeze };

        static Pose Turned(Pose pose, float look) =>
            pose with { Look = pose.Look + new Vector3(-2, look, 0), Waist = pose.Waist + new Vector3(0, look * 0.25f, 0) };
    }
}
