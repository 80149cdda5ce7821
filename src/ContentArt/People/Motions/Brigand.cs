namespace Vantor.ContentArt.People;

/// <summary>
/// How a robber waits, threatens, charges, strikes, reels and falls. None of a gang does it as the next one does: the game counts
/// them through.
/// </summary>
/// <param name="Blow">The number of the sabre's blow that he strikes.</param>
/// <param name="Charge">The arm that holds the blade while he runs at somebody.</param>
/// <param name="Reel">His motion after a plain blow, and <paramref name="Stagger"/> after a heavy one.</param>
sealed partial record Brigand(Pose Guard, int Blow, Func<Pose, Motion> Wait, Func<Pose, Motion> Threaten, Arm Charge, Func<Pose, Motion> Reel,
    Motion Stagger, Motion Fall)
{
    const int FromAbove = 0, FromBelow = 3, OutOfATurn = 5, Leaping = 6;

    static readonly Pose broad = new()
    {
        Hips = new(0, -0.15f, 0), HipTurn = new(6, 18, 0), Waist = new(8, -8, 0),
        RightLeg = new() { Foot = new(0.10f, 0, 0.20f), Turn = 14 }, LeftLeg = new() { Foot = new(0.14f, 0, -0.22f), Turn = 36, Heel = 6 },
    };

    /// <summary>The guard of a prowler: crouched, the blade held back beside the knee.</summary>
    static readonly Pose prowler = broad with
    {
        Hips = new(0, -0.33f, -0.02f), HipTurn = new(26, -24, 0), Waist = new(18, 10, -6), Look = new(-6, 6, 6),
        LeftLeg = new() { Foot = new(0.16f, 0, 0.28f), Turn = 18 }, RightLeg = new() { Foot = new(0.18f, 0, -0.30f), Turn = 44, Heel = 18 },
        Left = new(0.16f, -0.30f, 0.36f, -0.40f, 0.10f, 0.90f, 0.3f), Right = new(0.38f, -0.28f, -0.20f, 0.50f, -0.20f, -0.85f, 1),
    };

    /// <summary>The guard of a boaster: the blade high behind his shoulder, the other hand open.</summary>
    static readonly Pose boaster = broad with
    {
        Hips = new(0, -0.18f, -0.08f), HipTurn = new(-4, -34, 0), Waist = new(-8, -16, 4), Look = new(-4, 0, 8),
        LeftLeg = new() { Foot = new(0.08f, 0, 0.32f), Turn = 10 }, RightLeg = new() { Foot = new(0.14f, 0, -0.28f), Turn = 54 },
        Left = new(0.08f, 0.02f, 0.46f, 0.40f, 0.85f, 0.10f, 0.1f), Right = new(0.40f, 0.28f, -0.12f, 0.40f, 0.66f, -0.64f, 1, 20),
    };

    /// <summary>The guard of a swordsman: side on, the blade level over the head.</summary>
    static readonly Pose swordsman = broad with
    {
        Hips = new(0, -0.20f, -0.06f), HipTurn = new(0, -52, 0), Waist = new(-4, -6, 6), Look = new(2, 0, -4),
        LeftLeg = new() { Foot = new(0.04f, 0, 0.34f), Turn = 4 }, RightLeg = new() { Foot = new(0.08f, 0, -0.28f), Turn = 62 },
        Left = new(0.00f, -0.30f, 0.24f, -0.50f, 0.50f, 0.60f, 1, 10), Right = new(0.20f, 0.26f, 0.10f, -0.72f, 0.04f, 0.66f, 1, 30),
    };

    /// <summary>The guard of a brawler: broad and bent ahead, with both arms open.</summary>
    static readonly Pose brawler = broad with
    {
        Hips = new(0, -0.28f, 0.02f), HipTurn = new(20, 14, 3), Waist = new(12, -10, -4), Look = new(-14, -4, -4),
        LeftLeg = new() { Foot = new(0.26f, 0, -0.16f), Turn = 44, Heel = 8 }, RightLeg = new() { Foot = new(0.22f, 0, 0.24f), Turn = 26 },
        Left = new(0.42f, -0.10f, 0.30f, -0.10f, 0.60f, 0.80f, 0.4f), Right = new(0.50f, 0.06f, 0.08f, 0.74f, 0.52f, 0.40f, 1),
    };

    /// <summary>The guard of those who keep gates: upright, the blade at the shoulder.</summary>
    public static readonly Pose Sentry = broad with
    {
        Hips = new(0, -0.03f, 0), HipTurn = new(0, 8, 0), Waist = new(-5, -6, 0),
        LeftLeg = new() { Foot = new(0.10f, 0, 0.06f), Turn = 24 }, RightLeg = new() { Foot = new(0.10f, 0, -0.04f), Turn = 24 },
        Left = new(0.00f, -0.34f, 0.12f, -0.60f, 0.50f, 0.40f, 1, 30), Right = new(0.08f, -0.36f, 0.22f, 0.06f, 0.98f, -0.16f, 1),
    };

    public static readonly Brigand[] Gang =
    [
        new(swordsman, OutOfATurn, Gestures.Guard, Stalk, new(0.16f, 0.36f, 0.10f, 0.10f, 0.80f, -0.55f, 1),
            Reeling.Spun, Gestures.KnockBack, Falls.Hurled(far: 2.8f, high: 1.1f, turn: -30)),
        new(prowler, FromBelow, Prowl, Creep, new(0.42f, -0.16f, -0.20f, 0.80f, -0.10f, -0.55f, 1),
            Reeling.Folded, Gestures.ThrownBack, Falls.Hurled(far: 2.6f, high: 1, turn: 10, Falls.HeadFirst)),
        new(boaster, FromAbove, Taunt, Swagger, new(0.40f, 0.20f, 0.00f, 0.65f, 0.75f, -0.10f, 1),
            Reeling.ThrownUp, Reeling.SentSpinning, Falls.Hurled(far: 2.4f, high: 0.9f, turn: 20, Falls.RollingOver)),
        new(brawler, Leaping, Circle, Bluster, new(0.10f, 0.40f, -0.02f, -0.20f, 0.60f, -0.78f, 1),
            Reeling.BeatenDown, Gestures.ThrownBack, Falls.Hurled(far: 3, high: 1.5f, turn: 0, Falls.HeadOverHeels)),
    ];

    static Motion Prowl(Pose pose)
    {
        var aside = pose with { Place = new(0.24f, 0, 0.05f), HipTurn = pose.HipTurn + new Vector3(-4, 14, 6),
            Look = pose.Look with { Y = -4, Z = -6 }, Left = pose.Left with { Hand = new(0.24f, -0.20f, 0.38f) } };
        var low = pose with { Hips = pose.Hips + new Vector3(0, -0.07f, 0.04f), Waist = pose.Waist + new Vector3(5, -8, 0) };
        return Motion.Loop((0, pose), (16, low), (34, aside), (50, aside), (64, aside with { Hips = low.Hips }), (84, pose));
    }

    static Motion Taunt(Pose pose)
    {
        var open = pose with { Left = new(0.14f, -0.08f, 0.40f, 0.60f, 0.70f, 0.10f, 0.1f), Waist = pose.Waist + new Vector3(-4, 14, 4),
            Look = new(-14, 4, 4) };
        var closed = open with { Left = new(0.12f, 0.00f, 0.32f, 0.50f, 0.60f, -0.40f, 0.8f), Look = new(-6, 4, 4) };
        var laughing = pose with { Waist = pose.Waist + new Vector3(-8, 4, 0), Look = new(-22, 8, 8),
            Hips = pose.Hips + new Vector3(0, 0.01f, 0.02f) };
        return Motion.Loop((0, pose), (24, pose), (34, open), (41, closed), (47, open), (54, closed), (66, pose), (84, laughing),
            (90, pose with { Look = laughing.Look }), (96, laughing), (114, pose));
    }

    static Motion Circle(Pose pose)
    {
        var left = pose with { Place = new(0.30f, 0, 0), HipTurn = pose.HipTurn + new Vector3(0, -18, -4),
            Right = new(0.40f, -0.30f, 0.10f, 0.70f, -0.40f, 0.50f, 1) };
        var right = pose with { Place = new(-0.16f, 0, 0.06f), HipTurn = pose.HipTurn + new Vector3(4, 12, 4),
            Right = new(0.10f, -0.34f, 0.32f, -0.60f, -0.20f, 0.75f, 1) };
        return Motion.Loop((0, pose), (20, left), (36, left), (60, right), (76, right), (96, pose));
    }

    /// <summary>The arm with a free fist before the ribs.</summary>
    static readonly Arm fist = new(0.10f, -0.16f, 0.24f, -0.20f, 0.72f, 0.60f, 1, 16);

    public Style Style => Style.Of(WeaponKind.Sabre) with { Guard = Guard, Balance = fist };

    /// <summary>The motion of a robber whom an art throws away.</summary>
    public Motion Flight => Blow switch
    {
        FromBelow => Falls.Thrown(Guard, Falls.OnHisSide, high: 0.8f),
        FromAbove => Falls.Thrown(Guard, Falls.OverHisShoulders, high: 0.5f),
        Leaping => Falls.Thrown(Guard, Falls.Whirled, high: 1),
        _ => Falls.Thrown(Guard, Falls.OnHisBack, high: 0.6f),
    };

    /// <summary>The motion of a robber who takes a heavy blow and goes on fighting.</summary>
    public Motion Toss => Blow switch
    {
        FromBelow => Falls.Thrown(Guard, Falls.OverHisShoulders, high: 0.7f, far: 1.3f),
        FromAbove => Falls.Thrown(Guard, Falls.OnHisBack, high: 0.75f, far: 1.2f),
        Leaping => Falls.Thrown(Guard, Falls.OnHisSide, high: 0.9f, far: 1.3f),
        _ => Falls.Thrown(Guard, Falls.Whirled, high: 0.8f, far: 1.3f),
    };

    /// <summary>The motion of a robber when the one beside him is struck.</summary>
    public Motion Shy => Reeling.Shying(Guard, aside: Blow is FromBelow or Leaping ? 0.5f : -0.4f);

    /// <param name="hit">The frame on which the blow lands.</param>
    public Motion Attack(int hit) => Fight.Attack(Style, [hit], Blow)
        .With(static (_, pose) => Tucked(Pose.Blend(pose, pose with { Left = fist }, 0.75f)));

    /// <summary>Draws up one knee while he is in the air.</summary>
    static Pose Tucked(Pose pose)
    {
        const float leap = 0.6f;                                                   // metres
        var high = Math.Clamp(pose.Hips.Y / leap, 0, 1);
        pose.RightLeg.Foot += new Vector3(0.10f, 0.42f, 0.30f) * high;
        pose.RightLeg.Heel -= 50 * high;
        pose.HipTurn.X += 14 * high;
        return pose;
    }

    /// <summary>The blow of <see cref="Attack"/>.</summary>
    public Cut[] Cuts(int hit) => Fight.Cuts(Style, [hit], Blow);

    /// <summary>The pose while he runs at somebody with his blade raised.</summary>
    public Pose Charging(float phase, Pose pose)
    {
        var beat = MathF.Sin(phase * 4 * MathF.PI);
        return PeopleMotions.Runner(phase, pose) with
        {
            Weapon = new(), Right = Charge with { Hand = Charge.Hand + new Vector3(0, 0.03f * beat, 0.02f * beat) },
            Waist = pose.Waist * 0.7f + new Vector3(0, -14, 0), HipTurn = pose.HipTurn + new Vector3(4, 0, 0),
                Look = pose.Look + new Vector3(-6, 8, 0),
        };
    }
}
