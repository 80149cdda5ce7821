namespace Vantor.ContentArt.People;

/// <summary>
/// How fighters fall whom the last blow throws: the hips lead, arms and legs trail towards the blow. Poses are given as if he stood; tumbling lays
/// him down, and <see cref="Landing"/> does the rest.
/// </summary>
static class Falls
{
    static readonly Pose armed = Gestures.Stand with { Weapon = new() };

    /// <summary>The frames on which he leaves the ground, comes down, and has slid to his place.</summary>
    const float Lifted = 2, Down = 15, Still = 32;

    /// <summary>The moment of the blow: folded around it, with head, arms and feet where the hips have been.</summary>
    static readonly Pose struck = armed with
    {
        Hips = new(0, -0.10f, -0.36f), HipTurn = new(24, 14, 6), Waist = new(50, 14, 0), Look = new(26, 12, 0),
        Left = new(0.14f, 0.04f, 0.50f, 0, 0.30f, 1, 0.1f), Right = new(0.30f, -0.04f, 0.44f, 0.40f, 0.50f, 0.80f),
        LeftLeg = new() { Foot = new(0.08f, 0.10f, 0.26f), Heel = -24 },
        RightLeg = new() { Foot = new(0.12f, 0.03f, 0), Turn = 20, Heel = 10 },
    };

    /// <summary>The moment of a blow that turns his shoulder away.</summary>
    static readonly Pose spun = struck with { HipTurn = new(6, 40, 10), Waist = new(20, 46, 0), Look = new(10, 60, 0) };

    /// <summary>In the air, the belly foremost, with a bent back.</summary>
    static readonly Pose flung = armed with
    {
        Tumble = -50, HipTurn = new(-22, 14, -8), Waist = new(-46, 16, 10), Look = new(-46, 20, 14),
        Left = new(0.36f, 0.36f, -0.24f, 0.30f, 0.70f, -0.50f, 0.1f), Right = new(0.48f, 0.12f, -0.26f, 0.80f, 0.30f, -0.50f, 0.9f),
        LeftLeg = new() { Foot = new(0.10f, 0.42f, -0.36f), Heel = 66, Turn = 8 },
        RightLeg = new() { Foot = new(0.24f, 0.14f, -0.30f), Heel = 56, Turn = 24, Knee = 14 },
    };

    /// <summary>The first moment in the air: the chest is on its way, and the feet still stand.</summary>
    static readonly Pose lifted = flung with
    {
        Tumble = -16, Hips = new(0, -0.06f, -0.16f),
        LeftLeg = new() { Foot = new(0.08f, 0.08f, 0.10f), Heel = 20, Turn = 8 },
        RightLeg = new() { Foot = new(0.18f, 0.02f, -0.12f), Heel = 36, Turn = 24 },
    };

    /// <summary>In the air as <see cref="flung"/>, with the other leg and shoulder behind.</summary>
    static readonly Pose dangling = flung.Mirrored with { Weapon = new(), Right = flung.Right };

    /// <summary>Just above the ground, with the chin drawn in and the legs still on their way up.</summary>
    static readonly Pose landing = flung with
    {
        Tumble = -78, Waist = new(4, 10, 8), Look = new(24, 14, 10),
        LeftLeg = new() { Foot = new(0.10f, 0.40f, 0.26f), Heel = 30, Turn = 8 },
        RightLeg = new() { Foot = new(0.22f, 0.12f, 0.14f), Heel = 40, Turn = 24, Knee = 14 },
    };

    /// <summary>In the air with the head down and a bent back, thrown up by the chest.</summary>
    static readonly Pose arched = armed with
    {
        Tumble = -112, HipTurn = new(-16, 8, 8), Waist = new(-34, -18, -10), Look = new(-46, -20, -12),
        Left = new(0.36f, 0.36f, -0.16f, 0.30f, 0.80f, -0.30f, 0.1f), Right = new(0.46f, 0.20f, -0.18f, 0.70f, 0.50f, -0.40f, 0.8f),
        LeftLeg = new() { Foot = new(0.12f, 0.40f, -0.38f), Heel = 66 },
        RightLeg = new() { Foot = new(0.22f, 0.10f, -0.10f), Heel = 50, Turn = 24, Knee = 16 },
    };

    /// <summary>The last pose of a fall on the back.</summary>
    static readonly Pose onBack = armed with
    {
        Tumble = -90, Roll = 8, HipTurn = new(0, 10, 0), Waist = new(2, -16, 6), Look = new(-4, 48, 0),
        Left = new(0.34f, 0.28f, -0.04f, 0.30f, 0.80f, 0, 0.2f), Right = new(0.46f, -0.20f, -0.04f, 0.60f, -0.60f, -0.20f, 0.6f),
        LeftLeg = new() { Foot = new(0.16f, 0.26f, 0), Heel = 50, Turn = 40, Knee = 34 },
        RightLeg = new() { Foot = new(0.12f, 0.03f, 0), Heel = 34, Turn = 44 },
    };

    /// <summary>The last pose of a fall on the right side.</summary>
    static readonly Pose onSide = armed with
    {
        Tumble = -90, Roll = -74, HipTurn = new(0, -8, 0), Waist = new(16, -14, 4), Look = new(18, -16, -14),
        Left = new(0.02f, -0.26f, 0.36f, -0.20f, 0.50f, 0.80f, 0.2f), Right = new(0.10f, 0.34f, 0.28f, 0.20f, 0.90f, 0.20f, 0.6f),
        LeftLeg = new() { Foot = new(-0.04f, 0.30f, 0.10f), Heel = 60 },
        RightLeg = new() { Foot = new(0.04f, 0.12f, -0.16f), Heel = 40 },
    };

    /// <summary>Sliding on the right side, an arm and a leg behind the back.</summary>
    static readonly Pose sprawled = onSide with
    {
        HipTurn = new(-8, -8, 0), Waist = new(-14, -20, 6), Look = new(-16, -24, -10),
        Left = new(0.42f, 0.16f, -0.12f, 0.50f, 0.70f, -0.20f, 0.1f),
        LeftLeg = new() { Foot = new(0.16f, 0.12f, -0.26f), Heel = 60, Turn = 12 },
        RightLeg = new() { Foot = new(0.04f, 0.10f, 0.14f), Heel = 40 },
    };

    /// <summary>The last pose of a fall on the face.</summary>
    static readonly Pose onFace = armed with
    {
        Tumble = 90, Roll = 14, HipTurn = new(0, -10, 0), Waist = new(-2, 12, -8), Look = new(-8, -58, 0),
        Left = new(0.34f, 0.34f, 0.10f, -0.20f, 0.80f, 0.10f, 0.2f), Right = new(0.34f, -0.36f, 0.10f, 0.20f, -0.90f, 0.10f, 0.6f),
        LeftLeg = new() { Foot = new(0.26f, 0.30f, 0.06f), Heel = 70, Turn = 60, Knee = 40 },
        RightLeg = new() { Foot = new(0.10f, 0.03f, 0), Heel = 76, Turn = 24 },
    };

    /// <summary>A fall backwards: he comes down sitting, the back follows, then the head, and the legs drop last.</summary>
    static readonly (float, Pose)[] backwards =
    [
        (0, lifted), (Lifted, lifted), (6, flung),
        (Down, landing),
        (20, onBack with { Waist = new(-10, -6, 0), Look = new(-24, 20, 0), Left = flung.Right with { Fist = 0.2f },
            LeftLeg = new() { Foot = new(0.12f, 0.16f, 0.14f), Heel = 40 } }),
        (27, onBack), (Still, onBack),
    ];

    /// <summary>A fall on the chest, after a turn about himself.</summary>
    internal static readonly (float, Pose)[] HeadFirst =
    [
        (0, spun), (Lifted, spun),
        (6, arched with { Spin = 110, Tumble = 40, Roll = 20 }),
        (Down, onFace with { Spin = 186, Tumble = 80, Waist = new(-24, 10, 0), Look = new(-36, -20, 0),
            Left = new(0.30f, 0.36f, 0.20f, -0.20f, 0.80f, 0.10f, 0.1f),
            LeftLeg = new() { Foot = new(0.12f, 0.10f, -0.06f), Heel = 74 } }),
        (22, onFace with { Spin = 198, Look = new(-14, -40, 0) }), (28, onFace with { Spin = 204 }), (Still, onFace with { Spin = 204 }),
    ];

    /// <summary>A fall across his way, after which he rolls over once and stays on his side.</summary>
    internal static readonly (float, Pose)[] RollingOver =
    [
        (0, lifted), (Lifted, lifted), (6, flung with { Spin = 36, Roll = -20 }),
        (Down, onBack with { Spin = 76, Tumble = -82, Roll = 20, Waist = new(20, 0, 0), Look = new(30, 0, 0) }),
        (20, onSide.Mirrored with { Weapon = new(), Spin = 82, Roll = 110 }),
        (25, onFace with { Spin = 86, Tumble = -90, Roll = 196 }),
        (30, onSide with { Spin = 88, Roll = 292 }), (Still + 2, onSide with { Spin = 88, Roll = 286 }),
    ];

    /// <summary>A fall on the face, after a somersault backwards.</summary>
    internal static readonly (float, Pose)[] HeadOverHeels =
    [
        (0, struck), (Lifted, struck with { HipTurn = new(10, -24, 0) }),
        (6, arched with { Tumble = -84 }), (10, arched with { Tumble = -172, Roll = 16, Look = new(-30, 20, 0) }),
        (Down, onFace with { Tumble = -256, Waist = new(-26, 10, 0), Look = new(-40, -20, 0) }),
        (22, onFace with { Tumble = -270 }), (Still, onFace with { Tumble = -270 }),
    ];

    /// <summary>The fall of a fighter whom the last blow throws through the air; he rebounds and slides on.</summary>
    /// <param name="far">Metres that he flies; he slides a quarter of that.</param>
    /// <param name="turn">Degrees by which he is turned about on his way, besides those of the way of falling.</param>
    internal static Motion Hurled(float far, float high, float turn, (float, Pose)[]? way = null) =>
        Motion.Hold([.. way ?? backwards, (60, (way ?? backwards)[^1].Item2)])
        .With((time, pose) =>
        {
            var frame = time * Motion.FramesPerSecond;
            var flown = Flown(frame, Down);
            var slid = 1 - MathF.Pow(1 - Math.Clamp((frame - Down) / (Still - Down), 0, 1), 2);
            var flying = Flying(pose, frame, Down, high);
            return flying with { Place = flying.Place with { Z = -far * (flown + slid / 4) }, Spin = pose.Spin + turn * flown };
        });

    /// <summary>Moves a pose up in a bow and down upon the ground, where he rebounds once and his limbs drop.</summary>
    static Pose Flying(Pose pose, float frame, float down, float high)
    {
        const float rebound = 0.10f, reboundFrames = 6, dropping = 9;
        var flown = Flown(frame, down);
        var back = Math.Clamp((frame - down) / reboundFrames, 0, 1);
        return Landing.Laid(pose, weight: flown * flown, above: 4 * high * flown * (1 - flown) + 4 * rebound * back * (1 - back),
            slack: Math.Clamp((frame - down) / dropping, 0, 1));
    }

    /// <summary>The share of his flight that is behind him on a frame.</summary>
    static float Flown(float frame, float down) => Math.Clamp((frame - Lifted) / (down - Lifted), 0, 1);

    /// <summary>The way in which somebody is thrown who is soon on his feet again.</summary>
    /// <param name="Way">The poses until he is about to stand.</param>
    /// <param name="Down">The frame on which he strikes the ground, and <paramref name="Lies"/> the last one on which his limbs lie there.</param>
    /// <param name="Spin">
    /// Degrees that he has turned when he stands, <paramref name="Tumble"/> those of his somersault, and <paramref name="Roll"/> those about
    /// himself.
    /// </param>
    internal readonly record struct Throw((float, Pose)[] Way, float Down, float Lies, float Spin = 0, float Tumble = 0, float Roll = 0)
    {
        public Pose Stood(Pose pose) => pose with { Spin = Spin, Tumble = Tumble, Roll = Roll };
    }

    static readonly Pose sitting = armed with
    {
        Hips = new(0, -0.80f, -0.10f), HipTurn = new(-14, 20, 0), Waist = new(34, 10, 0), Look = new(10, -10, 0),
        Left = new(0.24f, -0.44f, -0.16f, 0.30f, -0.30f, 0.80f, 0.05f), Right = new(0.44f, -0.26f, 0.10f, 0.70f, 0.20f, 0.60f, 1),
        LeftLeg = new() { Foot = new(0.10f, 0, 0.34f), Turn = 12 }, RightLeg = new() { Foot = new(0.16f, 0, 0.56f), Turn = 30 },
    };

    /// <summary>Rolled up, on the way over his shoulders.</summary>
    static readonly Pose balled = armed with
    {
        HipTurn = new(20, 10, 0), Waist = new(52, 10, 0), Look = new(40, 10, 0),
        Left = new(0.16f, -0.16f, 0.42f, 0, 0.20f, 0.90f, 0.3f), Right = new(0.40f, 0.04f, 0.30f, 0.70f, 0.30f, 0.40f, 1),
        LeftLeg = new() { Foot = new(0.08f, 0.56f, 0.34f), Heel = 20 }, RightLeg = new() { Foot = new(0.12f, 0.40f, 0.40f), Heel = 10 },
    };

    /// <summary>A throw on the back, after which he slides and sits up.</summary>
    internal static readonly Throw OnHisBack = new(
        [(5, flung), (9, flung with { Tumble = -62 }), (13, landing), (19, onBack), (24, onBack), (31, sitting)], Down: 13, Lies: 24);

    /// <summary>A throw on the side after a turn in the air; he rolls on and pushes himself up from his face.</summary>
    internal static readonly Throw OnHisSide = new(
        [(5, flung with { Spin = -24, Roll = -10 }), (9, flung with { Spin = -50, Tumble = -66, Roll = -30 }),
            (14, sprawled with { Spin = -86 }), (20, onFace with { Spin = -130, Tumble = -90, Roll = -166 }),
            (26, onFace with { Spin = -150, Tumble = -90, Roll = -180, Look = new(-30, -20, 0) })],
        Down: 14, Lies: 25, Spin: -180, Roll: -180);

    /// <summary>A throw that rolls on across his shoulders.</summary>
    internal static readonly Throw OverHisShoulders = new(
        [(5, dangling), (9, dangling with { Tumble = -70 }), (12, landing with { Tumble = -92 }),
            (17, balled with { Tumble = -176 }), (22, balled with { Tumble = -280 })],
        Down: 12, Lies: 12, Tumble: -360);

    /// <summary>A throw that turns him round until he lies across his way.</summary>
    internal static readonly Throw Whirled = new(
        [(5, flung with { Spin = 110, Tumble = -56 }), (10, arched with { Spin = 230, Tumble = -74 }), (14, landing with { Spin = 320 }),
            (20, onBack with { Spin = 336 }), (25, onBack with { Spin = 336 }), (31, sitting with { Spin = 360 })],
        Down: 14, Lies: 25, Spin: 360);

    /// <summary>The motion of somebody who is thrown and leaps up again.</summary>
    /// <param name="far">Metres that he flies and comes back with a leap. The game itself moves those whom an art has swept away.</param>
    internal static Motion Thrown(Pose guard, Throw way, float high, float far = 0)
    {
        const float standing = 6, leaping = 8, raging = 5, calming = 8, hop = 0.3f;
        var rises = way.Way[^1].Item1;
        var onFeet = rises + standing;
        return Motion.Keys([(0, lifted), (Lifted, lifted), .. way.Way, (onFeet, way.Stood(Crouched(guard))),
            (onFeet + leaping, way.Stood(Reeling.InARage(guard))), (onFeet + leaping + raging, way.Stood(Reeling.InARage(guard))),
            (onFeet + leaping + raging + calming, way.Stood(guard))])
        .With((time, pose) =>
        {
            var frame = time * Motion.FramesPerSecond;
            var (risen, back) = (Math.Clamp((frame - rises) / standing, 0, 1), Math.Clamp((frame - onFeet) / leaping, 0, 1));
            if (frame <= way.Lies) pose = Flying(pose, frame, way.Down, high);
            else if (risen < 1) pose = Landing.Laid(pose, weight: 1 - risen, above: 0, slack: Math.Clamp(1 - (frame - way.Lies) / 3, 0, 1));
            return pose with { Place = pose.Place + far * new Vector3(0, hop * 4 * back * (1 - back), -Flown(frame, way.Down) * (1 - back)) };
        }) with { Wind = new(0, 0, 5) };
    }

    /// <summary>The pose after a throw: on bent legs, one hand on the ground, the blade held back.</summary>
    static Pose Crouched(Pose guard) => guard with
    {
        Hips = new(0, -0.44f, -0.04f), HipTurn = new(34, 14, 0), Waist = new(26, 8, 0), Look = new(-14, 0, 0),
        Left = new(0.16f, -0.44f, 0.20f, 0, 0, 1, 0.05f), Right = new(0.42f, -0.04f, -0.20f, 0.40f, 0.30f, -0.90f, 1),
        LeftLeg = new() { Foot = new(0.10f, 0, 0.30f), Turn = 20 },
        RightLeg = new() { Foot = new(0.10f, 0, -0.30f), Turn = 36, Heel = 20 },
    };
}
