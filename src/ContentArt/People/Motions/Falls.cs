namespace Vantor.ContentArt.People;

/// <summary>
/// How those fall whom the last blow throws. The hips lead and the rest follows as it hangs on them: each pose is said as if
/// he stood, and the somersault lays him down.
/// </summary>
static class Falls
{
    static readonly Pose armed = Gestures.Stand with { Weapon = new() };

    /// <summary>Metres that the hips of somebody who lies are lower than those of somebody who stands.</summary>
    const float Laid = -0.845f;

    /// <summary>The frames in which he leaves the ground, comes down, and has slid to his place.</summary>
    const float Lifted = 2, Down = 17, Still = 34;

    /// <summary>Folded around the blow: arms, head and feet are still where the hips have been.</summary>
    static readonly Pose struck = armed with
    {
        Hips = new(0, -0.10f, -0.36f), HipTurn = new(24, 14, 6), Waist = new(50, 14, 0), Look = new(26, 12, 0),
        Left = new(0.14f, 0.04f, 0.50f, 0, 0.30f, 1, 0.1f), Right = new(0.30f, -0.04f, 0.44f, 0.40f, 0.50f, 0.80f),
        LeftLeg = new() { Foot = new(0.08f, 0.10f, 0.26f), Heel = -24 },
        RightLeg = new() { Foot = new(0.12f, 0.03f, 0), Turn = 20, Heel = 10 },
    };

    /// <summary>The blow has taken his shoulder with it.</summary>
    static readonly Pose spun = struck with { HipTurn = new(6, 40, 10), Waist = new(20, 46, 0), Look = new(10, 60, 0) };

    /// <summary>The back arched, the head thrown back, the arms flung up behind it; one leg kicks up, the other one trails.</summary>
    static readonly Pose arched = armed with
    {
        HipTurn = new(-14, 10, -8), Waist = new(-30, 16, 8), Look = new(-44, 16, 10),
        Left = new(0.36f, 0.36f, -0.06f, 0.20f, 0.80f, -0.30f, 0.1f), Right = new(0.50f, 0.10f, -0.10f, 0.80f, 0.40f, -0.40f, 0.8f),
        LeftLeg = new() { Foot = new(0.16f, 0.22f, 0.56f), Heel = 20, Turn = 14 },
        RightLeg = new() { Foot = new(0.16f, 0.24f, -0.26f), Heel = 74, Turn = 24, Knee = 12 },
    };

    /// <summary>On his back, one knee up, one arm over the head.</summary>
    static readonly Pose onBackLying = armed with
    {
        HipTurn = new(0, 8, 0), Waist = new(-4, -14, 6), Look = new(-6, 46, 0),
        Left = new(0.30f, 0.36f, -0.12f, 0.30f, 0.80f, 0, 0.2f), Right = new(0.44f, -0.24f, -0.12f, 0.60f, -0.60f, -0.20f, 0.6f),
        LeftLeg = new() { Foot = new(0.10f, 0.30f, 0.02f), Heel = 66, Turn = 16 },
        RightLeg = new() { Foot = new(0.20f, 0.04f, -0.04f), Heel = 30, Turn = 50 },
    };

    /// <summary>On his face, one leg drawn up beside him.</summary>
    static readonly Pose onFace = armed with
    {
        HipTurn = new(0, -10, 0), Waist = new(-2, 12, -8), Look = new(-8, -58, 0),
        Left = new(0.34f, 0.34f, 0.10f, -0.20f, 0.80f, 0.10f, 0.2f), Right = new(0.30f, -0.42f, 0.06f, 0.20f, -0.90f, 0.10f, 0.6f),
        LeftLeg = new() { Foot = new(0.30f, 0.30f, 0.04f), Heel = 60, Turn = 60, Knee = 30 },
        RightLeg = new() { Foot = new(0.08f, 0.03f, -0.02f), Heel = 70, Turn = 10 },
    };

    /// <summary>Thrown off his feet with an arched back; the shoulders strike first, and the legs come down after them.</summary>
    static readonly (float, Pose)[] backwards =
    [
        (0, struck), (Lifted, struck), (9, arched with { Tumble = -44 }),
        (Down, arched with { Tumble = -104, Waist = new(14, 6, 0), Look = new(30, 10, 0) }),
        (22, onBackLying with { Tumble = -84, Waist = new(10, -6, 0), Look = new(-20, 20, 0),
            LeftLeg = new() { Foot = new(0.12f, 0.20f, 0.40f), Heel = 30 },
            RightLeg = new() { Foot = new(0.20f, 0.06f, 0.26f), Heel = 20 } }),
        (29, onBackLying with { Tumble = -90 }), (Still, onBackLying with { Tumble = -90 }),
    ];

    /// <summary>Whirled round by the blow, he flies head first and comes down on his face.</summary>
    internal static readonly (float, Pose)[] HeadFirst =
    [
        (0, spun), (Lifted, spun),
        (9, arched with
        {
            Spin = 130, Tumble = 34, HipTurn = new(0, 24, 14), Waist = new(-16, 30, 10), Look = new(10, 40, 0),
            Left = new(0.20f, -0.18f, 0.40f, 0.20f, 0.10f, 0.90f, 0.1f), Right = new(0.30f, 0.40f, -0.10f, 0.40f, 0.80f, -0.30f, 0.8f),
        }),
        (Down, onFace with { Spin = 190, Tumble = 98, Waist = new(-20, 10, 0), Look = new(-30, -20, 0),
            LeftLeg = new() { Foot = new(0.14f, 0.30f, -0.36f), Heel = 80 },
            RightLeg = new() { Foot = new(0.12f, 0.12f, -0.30f), Heel = 80 } }),
        (24, onFace with { Spin = 200, Tumble = 88 }), (Still, onFace with { Spin = 204, Tumble = 90 }),
    ];

    /// <summary>He comes down on his shoulders, rolls over them, and stays on his face.</summary>
    internal static readonly (float, Pose)[] RollingOver =
    [
        (0, struck), (Lifted, struck), (9, arched with { Tumble = -64 }), (Down - 2, Rolled(-120, 0.08f)), (21, Rolled(-196, 0.34f)),
        (26, Rolled(-250, 0.24f)),
        (31, onFace with { Tumble = -274 }), (Still, onFace with { Tumble = -270 }),
    ];

    /// <summary>Flung high, he turns over once with open limbs and lies as he fell.</summary>
    internal static readonly (float, Pose)[] Whirling =
    [
        (0, struck), (Lifted, struck with { HipTurn = new(10, -24, 0) }),
        (7, arched with { Spin = -40, Tumble = -120, Waist = new(-24, -30, -14) }),
        (12, arched.Mirrored with { Weapon = new(), Spin = -120, Tumble = -300, Waist = new(22, -26, 10), Look = new(30, -20, 0) }),
        (Down, arched with { Spin = -170, Tumble = -452, Waist = new(8, 10, 0), Look = new(10, -20, 0) }),
        (24, onBackLying.Mirrored with { Weapon = new(), Spin = -184, Tumble = -446 }),
        (Still, onBackLying.Mirrored with { Weapon = new(), Spin = -186, Tumble = -450 }),
    ];

    static Pose Rolled(float tumble, float over) => struck with
    {
        Place = new(0, over, 0), Tumble = tumble, Hips = default, Waist = new(48, 0, 0), Look = new(56, 0, 0),
        Left = new(0.20f, -0.30f, 0.36f, 0, 0.10f, 0.90f, 0.2f),
        LeftLeg = new() { Foot = new(0.08f, 0.52f, 0.30f), Heel = 40 }, RightLeg = new() { Foot = new(0.12f, 0.34f, 0.34f), Heel = 40 },
    };

    /// <summary>The last blow throws a fighter through the air; he strikes the ground, rebounds and slides on.</summary>
    /// <param name="far">Metres that he flies; he slides a quarter of that.</param>
    /// <param name="turn">Degrees by which he is turned about on his way, besides what the way of falling does.</param>
    internal static Motion Hurled(float far, float high, float turn, (float, Pose)[]? way = null) =>
        Motion.Hold([.. way ?? backwards, (60, (way ?? backwards)[^1].Item2)])
        .With((time, pose) =>
        {
            const float rebound = 0.09f, reboundFrames = 7;
            var frame = time * Motion.FramesPerSecond;
            var flown = Math.Clamp((frame - Lifted) / (Down - Lifted), 0, 1);
            var back = Math.Clamp((frame - Down) / reboundFrames, 0, 1);
            var slid = 1 - MathF.Pow(1 - Math.Clamp((frame - Down) / (Still - Down), 0, 1), 2);
            var height = 4 * high * flown * (1 - flown) + Laid * flown * flown + 4 * rebound * back * (1 - back);
            return pose with { Place = new(0, pose.Place.Y + height, -far * (flown + slid / 4)), Spin = pose.Spin + turn * flown };
        });

    /// <summary>
    /// Swept away, but not for long: he comes down on his shoulders, rolls over them onto his feet and is in his guard again. The game
    /// itself takes him from place to place meanwhile.
    /// </summary>
    /// <param name="turn">Degrees by which he turns about himself in the air.</param>
    internal static Motion Swept(Pose guard, float high, float turn)
    {
        const float rolling = 19, onFeet = 25, ready = 38, around = -360;
        var crouched = Crouched(guard) with { Tumble = around };
        return Motion.Keys((0, struck), (Lifted, struck), (8, arched with { Tumble = -70, Spin = turn }),
            (Down - 3, Rolled(-130, 0.08f)), (rolling, Rolled(-215, 0.34f)), (onFeet, crouched), (onFeet + 5, crouched),
            (ready, guard with { Tumble = around }))
        .With((time, pose) =>
        {
            var frame = time * Motion.FramesPerSecond;
            var flown = Math.Clamp((frame - Lifted) / (Down - 3 - Lifted), 0, 1);
            var risen = Math.Clamp((frame - rolling) / (onFeet - rolling), 0, 1);
            var height = 4 * high * flown * (1 - flown) + Laid * flown * flown * (1 - risen);
            return pose with { Place = pose.Place + new Vector3(0, height, 0) };
        });
    }

    /// <summary>On bent legs, one hand on the ground, the blade held back.</summary>
    static Pose Crouched(Pose guard) => guard with
    {
        Hips = new(0, -0.44f, -0.04f), HipTurn = new(34, 14, 0), Waist = new(26, 8, 0), Look = new(-14, 0, 0),
        Left = new(0.16f, -0.44f, 0.20f, 0, 0, 1, 0.05f), Right = new(0.42f, -0.04f, -0.20f, 0.40f, 0.30f, -0.90f, 1),
        LeftLeg = new() { Foot = new(0.10f, 0, 0.30f), Turn = 20 },
        RightLeg = new() { Foot = new(0.10f, 0, -0.30f), Turn = 36, Heel = 20 },
    };

    /// <summary>A heavy blow lifts him off his feet. He turns in the air, lands in a crouch and is back at once.</summary>
    /// <param name="around">Whole turns about himself, and <paramref name="over"/> head over heels, backwards.</param>
    internal static Motion Tossed(Pose guard, float high, int around, int over)
    {
        const float landed = 18, ready = 28, far = 0.7f;
        var (spin, tumble, lying) = (360f * around, -360f * over, over == 0 ? -72 : 0);
        var curled = arched.Mirrored with { Weapon = new(), Waist = new(20, -26, 10), Look = new(20, -20, 0) };
        var crouched = Crouched(guard) with { Spin = spin, Tumble = tumble };
        return Motion.Keys((0, struck), (3, struck with { Spin = 0.10f * spin, Tumble = 0.06f * tumble }),
            (8, arched with { Spin = 0.42f * spin, Tumble = 0.34f * tumble + lying }),
            (13, curled with { Spin = 0.78f * spin, Tumble = 0.74f * tumble + 0.7f * lying }),
            (landed, crouched), (landed + 3, crouched), (ready, guard with { Spin = spin, Tumble = tumble }))
        .With((time, pose) =>
        {
            var frame = time * Motion.FramesPerSecond;
            var (flown, back) = (Math.Clamp(frame / landed, 0, 1), Math.Clamp((frame - landed - 3) / (ready - landed - 3), 0, 1));
            return pose with { Place = pose.Place + new Vector3(0, 4 * high * flown * (1 - flown), -far * flown * (1 - back)) };
        }) with { Wind = new(0, 0, 5) };
    }
}
