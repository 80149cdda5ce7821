/*
 * Builds keyframed motions for fighters who are hit, or who dodge, and then recover. The four
 * blows that take a guard each derive three poses from it, struck, farthest and caught, and hand
 * them to Back, which adds the poses between and the recovery and sets the frames. Shying and
 * SentSpinning list their own keys instead, and start from the unhurt pose rather than from the
 * blow. Poses are derived with "with", so whatever a pose doesn't name comes from the one before
 * it; changing a struck pose can therefore change later ones too. Nothing is kept between calls.
 */
namespace Vantor.ContentArt.People;

/// <summary>
/// Motions of fighters who take blows and stay on their feet. The game holds each blow for an instant, so its pose must be read at a glance: the body
/// is bent around the blade, and the feet have left the ground.
/// </summary>
static class Reeling
{
    /// <summary>
    /// Back passes these to Motion.Keys in this order, so they must go on rising. Two gaps are
    /// holds: the blow from 0 to Struck, and the caught pose for the three frames from Caught to
    /// Steady.
    /// </summary>
    const float Struck = 2, Torn = 6, Farthest = 11, Stumbling = 15, Caught = 19, Steady = 22, Roused = 28, Raging = 36, Ready = 45;   // frames

    /// <summary>Metres that he is lifted at the blow, and at most on his way.</summary>
    const float Lifted = 0.12f, Highest = 0.34f;

    /// <summary>A blow against the shoulder: he is whirled round and stumbles back.</summary>
    public static Motion Spun(Pose guard)
    {
        // A leg is replaced whole: a Turn or Heel that is left out of new() falls back to its
        // default, not to the guard's value.
        var struck = guard with
        {
            Spin = 40, Hips = new(0, -0.02f, -0.20f), HipTurn = new(-14, 26, -18), Waist = new(-18, 50, -14), Look = new(-30, 70, -16),
            Right = new(0.52f, 0.20f, 0.02f, 0.90f, 0.50f, 0.10f, 1), Left = new(0.44f, 0.30f, -0.14f, 0.50f, 0.80f, -0.20f, 0.1f),
            LeftLeg = new() { Foot = new(0.16f, 0.34f, 0.34f), Heel = 10 }, RightLeg = new() { Foot = new(0.08f, 0, 0.02f), Turn = 20, Heel = 44 },
        };
        // Spin grows from 40 to 180 and then to 336, so he turns one way throughout and has his
        // back to the blade here.
        var farthest = struck with
        {
            Spin = 180, Place = new(0.10f, 0, -0.55f), Hips = new(0, -0.20f, -0.12f), HipTurn = new(16, 18, 8), Waist = new(30, 34, 10),
                Look = new(24, 30, 10),
            Right = new(0.52f, -0.06f, -0.16f, 0.90f, -0.10f, -0.40f, 1), Left = new(0.28f, -0.24f, 0.30f, 0, 0.10f, 0.95f, 0.1f),
            LeftLeg = new() { Foot = new(0.16f, 0, 0.22f), Turn = 10 }, RightLeg = new() { Foot = new(0.12f, 0.22f, -0.40f), Heel = 60 },
        };
        // Starts from the guard again, so the right arm and both legs are already the guard's. The
        // spin stops 24 degrees short of a full turn; Back rounds it up to 360 for the recovery.
        var caught = guard with { Spin = 336, Place = new(0.14f, 0, -0.90f), Hips = new(0, -0.34f, -0.04f), HipTurn = new(30, 10, 0),
            Waist = new(26, -10, 0), Look = new(-10, -24, 0), Left = new(0.20f, -0.44f, 0.24f, 0, -0.10f, 1, 0.05f) };
        return Back(guard, struck, farthest, caught);
    }

    /// <summary>A blow in the belly: he folds over it and goes down on a knee.</summary>
    public static Motion Folded(Pose guard)
    {
        // The hips are driven 0.46 back while both feet hang ahead of them and off the ground;
        // that bends him round the blade.
        var struck = guard with
        {
            Hips = new(0, 0.02f, -0.46f), HipTurn = new(30, 10, 0), Waist = new(56, -6, 0), Look = new(34, 0, 0),
            Right = new(0.34f, -0.04f, 0.46f, 0.50f, 0.30f, 0.80f, 1), Left = new(0.20f, 0.02f, 0.50f, 0.10f, 0.20f, 1, 0.05f),
            LeftLeg = new() { Foot = new(0.12f, 0.26f, 0.22f), Heel = -24 },
                RightLeg = new() { Foot = new(0.12f, 0.08f, 0.04f), Heel = -14, Turn = 16 },
        };
        var farthest = struck with
        {
            Place = new(0, 0, -0.60f), Hips = new(0, -0.34f, -0.22f), HipTurn = new(34, 10, 0), Waist = new(52, 8, 0),
                Look = new(18, 10, 0),
            Right = new(0.46f, -0.14f, -0.06f, 0.70f, -0.20f, 0.60f, 1), Left = new(-0.16f, -0.36f, 0.22f, -0.70f, 0.20f, 0.40f, 0.5f),
            LeftLeg = new() { Foot = new(0.10f, 0, 0.20f), Heel = -16 }, RightLeg = new() { Foot = new(0.12f, 0, -0.08f), Turn = 16 },
        };
        // Kneeling sets hips, trunk, arms and legs anew but leaves Place alone, so without this
        // one he would kneel at the farthest pose's 0.60 instead of sliding on to 0.90.
        var caught = Kneeling(farthest) with { Place = new(0.06f, 0, -0.90f) };
        return Back(guard, struck, farthest, caught);
    }

    /// <summary>A blow in the face: the head flies back, and he runs backwards until he sits.</summary>
    public static Motion ThrownUp(Pose guard)
    {
        // Negative first angles bend him backwards, and they grow from hips to waist to head (-30,
        // -44, -64), so the head leads.
        var struck = guard with
        {
            Hips = new(0, 0.02f, 0.02f), HipTurn = new(-30, -10, 6), Waist = new(-44, -18, -10), Look = new(-64, -26, -12),
            Right = new(0.44f, 0.34f, 0.10f, 0.60f, 0.70f, -0.20f, 1), Left = new(0.40f, 0.38f, 0.06f, 0.30f, 0.90f, -0.10f, 0.05f),
            LeftLeg = new() { Foot = new(0.08f, 0.46f, 0.60f), Heel = -20 }, RightLeg = new() { Foot = new(0.08f, 0, 0.14f), Turn = 24, Heel = 34 },
        };
        var farthest = struck with
        {
            Place = new(-0.08f, 0, -0.55f), Hips = new(0, -0.12f, -0.16f), HipTurn = new(-24, 10, -4), Waist = new(-20, 24, 6),
                Look = new(-34, 20, 6),
            Right = new(0.50f, 0.06f, -0.20f, 0.80f, 0.10f, -0.60f, 1), Left = new(0.42f, 0.10f, 0.20f, 0.20f, 0.50f, 0.80f, 0.05f),
            LeftLeg = new() { Foot = new(0.10f, 0, 0.10f), Heel = -10 },
                RightLeg = new() { Foot = new(0.14f, 0.08f, -0.42f), Heel = 40, Turn = 20 },
        };
        // The hips sink by 0.80 with both feet ahead of them, which makes him sit. The waist tips
        // forward again, from -20 to 34, to balance him.
        var caught = guard with
        {
            Place = new(-0.06f, 0, -1), Hips = new(0, -0.80f, -0.10f), HipTurn = new(-14, 20, 0), Waist = new(34, 10, 0), Look = new(10, -10, 0),
            Right = new(0.44f, -0.26f, 0.10f, 0.70f, 0.20f, 0.60f, 1), Left = new(0.24f, -0.44f, -0.16f, 0.30f, -0.30f, 0.80f, 0.05f),
            LeftLeg = new() { Foot = new(0.10f, 0, 0.34f), Turn = 12 }, RightLeg = new() { Foot = new(0.16f, 0, 0.56f), Turn = 30 },
        };
        return Back(guard, struck, farthest, caught);
    }

    /// <summary>A blow on the ear: he flies aside and comes down upon his hands.</summary>
    public static Motion BeatenDown(Pose guard)
    {
        // Hips, waist and head all tilt to the same side, and the left foot is flung out and up,
        // so the whole body goes over sideways.
        var struck = guard with
        {
            Hips = new(0.16f, 0, -0.10f), HipTurn = new(4, -20, -34), Waist = new(6, -30, -30), Look = new(10, -40, -34),
            Right = new(0.50f, 0.16f, -0.10f, 0.80f, 0.50f, -0.30f, 1), Left = new(0.46f, 0.26f, 0.10f, 0.50f, 0.70f, 0.30f, 0.05f),
            LeftLeg = new() { Foot = new(0.52f, 0.44f, 0.06f), Heel = 20 }, RightLeg = new() { Foot = new(0.04f, 0, 0), Heel = 30, Turn = 20 },
        };
        // The sideways tilt is gone and the hips pitch forward by 62 instead: the flight aside
        // ends as a fall onto the hands.
        var farthest = struck with
        {
            Place = new(-0.40f, 0, -0.45f), Hips = new(0, -0.50f, -0.14f), HipTurn = new(62, -10, 0), Waist = new(20, -6, 0), Look = new(30, 0, 0),
            Right = new(0.20f, -0.26f, 0.42f, 0.60f, 0, 0.80f, 1), Left = new(0.12f, -0.22f, 0.46f, 0, 0.10f, 1, 0.05f),
            LeftLeg = new() { Foot = new(0.08f, 0, -0.10f), Heel = 50 }, RightLeg = new() { Foot = new(0.12f, 0.01f, -0.44f), Heel = 66 },
        };
        // The farthest pose serves as the caught one too, so he stays down on his hands while he
        // slides 0.15 further aside and back; only his head comes up.
        return Back(guard, struck, farthest, farthest with { Place = new(-0.55f, 0, -0.60f), Look = new(4, 24, 0) });
    }

    /// <summary>A leap out of the way, when the one beside him is struck.</summary>
    /// <param name="aside">Metres to his left.</param>
    public static Motion Shying(Pose guard, float aside)
    {
        // Hips and waist are offsets from the guard, so the crouch before the leap suits a high or
        // a low guard alike.
        var start = guard with
        {
            Hips = guard.Hips + new Vector3(0, -0.12f, -0.08f), Waist = guard.Waist + new Vector3(-12, 0, 0), Look = new(-8, 0, 0),
        };
        // The sign of aside steers path, turn and tilt together: 1 leaps to 0.6 and lands at 1 on
        // his left, -1 does the same on his right. Arms and legs aren't mirrored.
        var leaping = guard with
        {
            Place = new(0.6f * aside, 0.26f, -0.44f), Hips = new(0, 0, -0.10f), HipTurn = new(-10, 20 * aside, 24 * aside),
            Waist = new(18, 0, 0), Look = new(4, 0, 0),
            Right = new(0.06f, 0.10f, 0.42f, -0.80f, 0.55f, 0.20f, 1, 20), Left = new(0.46f, 0.24f, -0.06f, 0.40f, 0.80f, 0.20f, 0.1f),
            LeftLeg = new() { Foot = new(0.12f, 0.30f, 0.34f), Heel = 10 },
            RightLeg = new() { Foot = new(0.12f, 0.20f, 0.10f), Heel = 50, Turn = 20 },
        };
        var down = leaping with
        {
            Place = new(aside, 0, -0.80f), Hips = new(0, -0.42f, -0.06f), HipTurn = new(22, 20 * aside, 0), Waist = new(14, 0, 0),
            Right = new(0.30f, 0.22f, 0.30f, -0.50f, 0.30f, 0.80f, 1, 20), Left = new(0.34f, -0.40f, 0.18f, 0, 0, 1, 0.05f),
            LeftLeg = new() { Foot = new(0.24f, 0, 0.20f), Turn = 30 }, RightLeg = new() { Foot = new(0.22f, 0, -0.30f), Turn = 40, Heel = 20 },
        };
        // The landing is held for ten frames while the hips rise a little; then the guard's own
        // Place takes him back to where he stood.
        return Motion.Keys((0, guard), (3, start), (8, leaping), (13, down), (23, down with { Hips = new(0, -0.36f, -0.04f) }),
            (36, guard)) with { Wind = new(0, 0, 4) };
    }

    /// <summary>A heavy blow: he is whirled round on one foot and goes down on a knee.</summary>
    public static Motion SentSpinning
    {
        get
        {
            var armed = Gestures.Stand with { Weapon = new() };
            var struck = armed with
            {
                Spin = 50, Hips = new(0, -0.08f, -0.20f), HipTurn = new(-6, 24, -8), Waist = new(-8, 46, 10), Look = new(-16, 60, 14),
                Right = new(0.52f, 0.14f, 0.06f, 0.95f, 0.20f, 0, 1), Left = new(0.46f, 0.20f, -0.10f, 0.60f, 0.70f, 0, 0.1f),
                LeftLeg = new() { Foot = new(0.16f, 0.20f, 0.22f), Heel = 20 },
                    RightLeg = new() { Foot = new(0.04f, 0, -0.04f), Turn = 20 },
            };
            // Arms and legs stay as struck, so the right foot remains on the ground as the pivot
            // and the left one in the air while the body turns by 180 degrees in six frames.
            var round = struck with { Spin = 230, Hips = new(0, -0.16f, -0.10f), HipTurn = new(14, 20, 6), Waist = new(22, 40, 6),
                Look = new(20, 40, 0) };
            var down = Kneeling(armed) with { Spin = 360 };
            // The last key keeps Spin at 360, which looks like 0; with the plain stance he would
            // whirl all the way back while getting up.
            return Motion.Keys((0, armed), (3, struck), (9, round), (15, down),
                (22, down with { Look = new(-20, 0, 0), Waist = new(20, 0, 0) }),
                (32, armed with { Spin = 360 })) with { Wind = new(0, 0, 4) };
        }
    }

    /// <summary>The pose on one knee, the blade's point in the ground.</summary>
    static Pose Kneeling(Pose pose) => pose with
    {
        Hips = new(0, -0.46f, -0.04f), HipTurn = new(20, 0, 0), Waist = new(34, 10, 0), Look = new(24, 0, 0),
        Right = new(0.26f, -0.26f, 0.34f, 0.20f, -0.90f, 0.20f, 1), Left = new(0.20f, -0.48f, 0.16f, 0, -0.30f, 0.90f, 0.1f),
        LeftLeg = new() { Foot = new(0.06f, 0, 0.30f), Turn = 10 }, RightLeg = new() { Foot = new(0.04f, 0.01f, -0.40f), Heel = 62 },
    };

    /// <summary>The way back from a blow: through the air, then in steps that search for balance.</summary>
    static Motion Back(Pose guard, Pose struck, Pose farthest, Pose caught)
    {
        // Only the two struck keys get this lift, since the callers give farthest a Place of its
        // own and torn is given one below.
        struck.Place.Y = Lifted;
        // Half of the way back at full height: for Spun, Place is (0.05, 0.34, -0.275). The legs
        // are set rather than blended, so that both feet are off the ground whatever the blow.
        var torn = Pose.Blend(struck, farthest, 0.3f) with
        {
            Place = farthest.Place * 0.5f + Highest * Vector3.UnitY,
            LeftLeg = new() { Foot = new(0.12f, 0.30f, 0.34f), Heel = -10 },
            RightLeg = new() { Foot = new(0.14f, 0.14f, 0.16f), Heel = 20, Turn = 16 },
        };
        // In the callers' farthest poses the left foot is ahead of the right; here it is behind,
        // so the feet change places in a step instead of sliding.
        var stumbling = Pose.Blend(farthest, caught, 0.5f) with
        {
            LeftLeg = new() { Foot = new(0.12f, 0.16f, -0.36f), Heel = 44, Turn = 20 }, RightLeg = new() { Foot = new(0.10f, 0, 0.16f), Turn = 16 },
        };
        // The whole number of turns nearest to where he was caught: 336 / 360 is 0.93, which gives
        // 360, so Spun turns on by 24 degrees instead of unwinding. A spin of 0 stays 0.
        var turns = MathF.Round(caught.Spin / 360) * 360;
        // He rages halfway home, and the guard's Place in the last key brings him the rest of the
        // way.
        var raging = InARage(guard) with { Spin = turns, Place = 0.5f * caught.Place };
        return Motion.Keys((0, struck), (Struck, struck), (Torn, torn), (Farthest, farthest), (Stumbling, stumbling), (Caught, caught),
            (Steady, caught), (Roused, raging), (Raging, raging with { Look = raging.Look + new Vector3(10, 14, 8) }),
            (Ready, guard with { Spin = turns })) with { Wind = new(0, 0, 5) };
    }

    /// <summary>The pose in which he stands again and shouts at his opponent, with both arms apart.</summary>
    public static Pose InARage(Pose guard) => guard with
    {
        Hips = new(0, -0.26f, 0.12f), HipTurn = new(24, 14, 0), Waist = new(-4, -16, 0), Look = new(-16, 4, 0),
        Right = new(0.46f, 0.22f, -0.20f, 0.66f, 0.60f, -0.44f, 1), Left = new(0.46f, -0.10f, -0.10f, 0.20f, 0.10f, 0.95f, 1),
        LeftLeg = new() { Foot = new(0.20f, 0, 0.26f), Turn = 24 }, RightLeg = new() { Foot = new(0.18f, 0, -0.26f), Turn = 40, Heel = 8 },
    };
}
