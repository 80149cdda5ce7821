using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>What friends and neighbours do when they have met, so close together that each has only a small place.</summary>
static partial class Trades
{
    /// <summary>The hand with its sleeve before the mouth.</summary>
    static readonly Arm beforeMouth = new(-0.115f, 0.055f, 0.235f, -0.65f, 0.70f, 0.10f, 0.15f, 30);

    static readonly Arm onBreast = new(-0.145f, -0.085f, 0.175f, -0.80f, 0.45f, 0.10f, 0.12f, 22);

    /// <summary>The forearm across the belly.</summary>
    static readonly Arm acrossBelly = new(-0.16f, -0.30f, 0.20f, -0.75f, 0.30f, 0.30f, 0.25f, 10);

    /// <summary>Laughs behind her sleeve, bends over it, and looks at the others to see whether they laugh as well.</summary>
    public static Motion Giggle
    {
        get
        {
            var hides = idle with { HipTurn = new(5, 6, 4), Waist = new(12, -6, -6), Look = new(14, -8, 8),
                Right = beforeMouth, Left = acrossBelly };
            var shakes = hides with { Waist = new(7, -6, -4), Look = new(6, -8, 6), Hips = new(-0.03f, -0.035f, 0) };
            var laughs = hides with { HipTurn = new(-3, 4, 3), Waist = new(-10, 4, -4), Look = new(-16, 14, -6) };
            var waves = laughs with { Waist = new(2, 10, 2), Look = new(-2, 20, 4),
                Left = new(0.10f, -0.06f, 0.38f, 0.30f, 0.90f, 0.20f, 0.1f) };
            return Motion.Loop((0, hides), (6, shakes), (12, hides), (18, shakes), (24, hides), (40, laughs),
                (46, laughs with { Waist = new(-5, 4, -4) }), (52, laughs),
                (68, waves), (74, waves with { Left = waves.Left with { Hand = new(0.18f, 0, 0.36f) } }), (80, waves), (100, hides),
                (106, shakes), (112, hides), (130, hides));
        }
    }

    /// <summary>Leans over to the left and tells something behind the hand, then shows how large it was.</summary>
    public static Motion Whisper
    {
        get
        {
            var leans = idle with { Hips = new(0.05f, -0.02f, 0.02f), HipTurn = new(6, 18, 5), Waist = new(10, 14, 10),
                Look = new(4, 44, 10), Right = new(-0.14f, 0.06f, 0.28f, -0.20f, 0.95f, 0.10f, 0.1f, 34),
                Left = new(0.06f, -0.24f, 0.30f, 0.10f, 0.60f, 0.70f, 0.2f) };
            var hisses = leans with { Waist = new(13, 16, 12), Look = new(8, 48, 12) };
            var shows = idle with { Waist = new(-4, 8, 0), Look = new(-4, 26, 0),
                Right = new(0.20f, -0.08f, 0.36f, 0.50f, 0.80f, 0.20f, 0.1f),
                Left = new(0.20f, -0.08f, 0.36f, 0.50f, 0.80f, 0.20f, 0.1f) };
            var wider = shows with { Right = new(0.34f, -0.02f, 0.32f, 0.50f, 0.80f, 0.20f, 0.1f),
                Left = new(0.34f, -0.02f, 0.32f, 0.50f, 0.80f, 0.20f, 0.1f) };
            return Motion.Loop((0, leans), (10, hisses), (20, leans), (30, hisses), (52, leans), (72, shows), (82, wider), (92, shows),
                (102, wider), (124, leans), (140, leans));
        }
    }

    /// <summary>Frames in which a child gives flowers away, and somebody is given them.</summary>
    const int Present = 190;

    /// <summary>Is given flowers by a child before her: bends down to it, strokes its cheek, and hides how much that moves her.</summary>
    public static Motion Delight
    {
        get
        {
            var clasped = new Arm(-0.150f, -0.115f, 0.215f, -0.45f, 0.85f, 0.10f, 0.45f, 18);
            var moved = idle with { Waist = new(-2, -10, -10), Look = new(20, 0, 13), Left = clasped, Right = clasped };
            var bends = idle with { Hips = new(-0.030f, -0.260f, -0.090f), HipTurn = new(20, 8, 5), Waist = new(14, -12, -8), Look = new(6, 0, 12),
                LeftLeg = new() { Foot = new(0.010f, 0, 0.20f), Turn = 16 }, RightLeg = new() { Foot = new(0.010f, 0, -0.18f), Turn = 14, Heel = 38 },
                Left = onBreast, Right = new(0.020f, -0.110f, 0.440f, 0.30f, 0.40f, 0.80f, 0.12f) };
            var strokes = bends with { Waist = new(20, -8, -5), Look = new(18, 0, 5),
                Right = new(-0.030f, -0.070f, 0.450f, 0.20f, 0.50f, 0.80f, 0.12f) };
            var laughs = idle with { HipTurn = new(-3, 10, 8), Waist = new(-8, -14, -13), Look = new(8, 6, 14),
                Right = beforeMouth, Left = Bearing.akimbo };
            return Motion.Loop((0, moved), (14, moved with { Look = new(20, 0, 6) }), (34, bends), (52, strokes), (68, bends), (84, strokes),
                (100, bends), (124, laughs),
                (132, laughs with { Waist = new(-4, -14, -11) }), (140, laughs), (160, laughs with { Look = new(12, 0, 10) }), (Present, moved));
        }
    }

    /// <summary>Holds flowers up to somebody taller, on tiptoe, then sways from foot to foot and waits for what she says.</summary>
    public static Motion Offer
    {
        get
        {
            var hand = new Arm(-0.13f, -0.16f, 0.28f, -0.10f, 0.90f, 0.40f, 0.8f);
            var holds = idle with { Look = new(-20, 0, 8), Left = hand, Right = hand };
            var up = hand with { Hand = new(-0.12f, 0.03f, 0.37f) };
            var offers = idle with { Hips = new(0, 0.045f, 0.05f), HipTurn = default, Waist = new(-4, 0, 3),
                Look = new(-24, 0, -4), Left = up, Right = up,
                LeftLeg = new() { Foot = new(-0.02f, 0, 0.03f), Turn = 6, Heel = 26 },
                RightLeg = new() { Foot = new(-0.02f, 0, 0), Turn = 6, Heel = 26 } };
            var shy = holds.Mirrored with
                { Look = new(-10, -14, -12), Right = hand, Left = new(-0.05f, -0.40f, -0.12f, -0.70f, -0.10f, -0.40f, 0.4f, 14) };
            return Motion.Loop((0, holds), (26, offers), (64, offers with { Look = new(-22, 0, 6), Waist = new(-4, 0, -4) }), (92, holds), (118, shy),
                (136, shy with { HipTurn = new(0, -22, -5) }), (154, shy), (Present, holds));
        }
    }

    /// <summary>Points at what there is to see, and turns to the others: did they see it?</summary>
    public static Motion Point
    {
        get
        {
            var points = idle with { Hips = new(0.03f, -0.02f, 0.03f), HipTurn = new(2, 8, 3), Waist = new(-2, 10, -3),
                Look = new(-6, 4, 0), Left = Bearing.akimbo,
                Right = new(0.02f, 0.09f, 0.52f, -0.10f, 0.95f, 0.20f, 0.5f) };
            var shakes = points with { Right = points.Right with { Hand = new(0.05f, 0.14f, 0.51f) } };
            var turns = points with { Waist = new(-6, 16, 3), Look = new(-8, 52, 4),
                Right = points.Right with { Hand = new(0.10f, 0.05f, 0.48f) } };
            var laughs = turns with { Waist = new(-14, 14, 3), Look = new(-16, 44, 2), Right = acrossBelly };
            return Motion.Loop((0, points), (8, shakes), (16, points), (24, shakes), (46, points), (64, turns), (92, turns), (106, laughs),
                (113, laughs with { Waist = new(-8, 14, 3) }), (120, laughs), (140, points));
        }
    }

    /// <summary>Shades the eyes with a hand, stands on the toes, and claps for joy.</summary>
    public static Motion Gaze
    {
        get
        {
            var looks = idle with { HipTurn = new(4, -6, -3), Waist = new(2, 0, 4), Look = new(-6, -4, 0),
                Right = new(-0.135f, 0.200f, 0.215f, -0.95f, 0.10f, 0.10f, 0.05f, 46), Left = acrossBelly };
            var rises = looks with { Hips = new(0, 0.055f, 0.05f), Look = new(-10, 12, 0),
                LeftLeg = new() { Foot = new(0.03f, 0, 0.04f), Turn = 14, Heel = 26 },
                RightLeg = new() { Foot = new(0.02f, 0, 0), Turn = 14, Heel = 26 } };
            var apart = idle with { Waist = new(-6, 0, 0), Look = new(-8, 0, 0),
                Right = new(-0.02f, 0.02f, 0.34f, -0.10f, 0.80f, 0.50f, 0.05f),
                Left = new(-0.02f, 0.02f, 0.34f, -0.10f, 0.80f, 0.50f, 0.05f) };
            var claps = apart with { Right = apart.Right with { Hand = new(-0.15f, 0.02f, 0.34f) },
                Left = apart.Left with { Hand = new(-0.15f, 0.02f, 0.34f) } };
            return Motion.Loop((0, looks), (30, rises), (70, rises with { Look = new(-10, -16, 0) }), (88, apart), (94, claps),
                (100, apart), (106, claps), (112, apart), (118, claps), (124, apart), (142, looks), (160, looks));
        }
    }

    /// <summary>Leaps into the air with both arms up, then claps over the head.</summary>
    public static Motion Cheer
    {
        get
        {
            var crouches = idle with { Hips = new(0, -0.14f, -0.03f), HipTurn = new(10, 0, 0), Waist = new(8, 0, 0), Look = new(-14, 0, 0),
                Right = new(0.10f, -0.10f, 0.26f, 0.1f, 0.9f, 0.2f, 1), Left = new(0.10f, -0.10f, 0.26f, 0.1f, 0.9f, 0.2f, 1) };
            var leaps = idle with { Hips = new(0, 0.20f, 0), HipTurn = new(-4, 0, 0), Waist = new(-9, 8, 0), Look = new(-14, 0, 6),
                LeftLeg = new() { Foot = new(0.05f, 0.17f, -0.05f), Turn = 12, Heel = 40 },
                RightLeg = new() { Foot = new(0.04f, 0.20f, -0.20f), Turn = 12, Heel = 55 },
                Right = new(0.14f, 0.46f, 0.10f, 0.1f, 0.9f, 0.1f, 1), Left = new(0.20f, 0.42f, 0.10f, 0.2f, 0.9f, 0.1f, 1) };
            var apart = idle with { Waist = new(-6, -6, 4), Look = new(-10, -8, 4),
                Right = new(0.10f, 0.36f, 0.20f, 0, 0.95f, 0.2f, 0.05f), Left = new(0.10f, 0.36f, 0.20f, 0, 0.95f, 0.2f, 0.05f) };
            var claps = apart with { Right = apart.Right with { Hand = new(-0.14f, 0.38f, 0.22f) },
                Left = apart.Left with { Hand = new(-0.14f, 0.38f, 0.22f) } };
            return Motion.Loop((0, crouches), (7, leaps), (14, crouches), (21, leaps), (28, crouches), (40, apart), (45, claps), (50, apart),
                (55, claps), (60, apart), (65, claps), (70, apart), (84, crouches));
        }
    }

    /// <summary>Waves over the heads of others with one arm, and shows somebody beside him what there is to see.</summary>
    public static Motion Wave
    {
        get
        {
            var high = new Arm(0.225f, 0.120f, 0.215f, 0.45f, 0.88f, 0.05f, 0.08f, 8);
            var waves = idle with { HipTurn = new(-2, 12, 8), Waist = new(-7, -12, -12), Look = new(-6, -10, 8),
                Left = Bearing.akimbo, Right = high };
            var back = waves with { Waist = new(-6, -12, -10),
                Right = high with { Hand = new(0.120f, 0.165f, 0.245f), Point = new(-0.10f, 0.98f, 0.05f) } };
            var shows = idle.Mirrored with { Waist = new(-4, 18, 8), Look = new(-4, -30, -4), Left = Bearing.akimbo,
                Right = new(0.10f, 0.05f, 0.48f, -0.10f, 0.95f, 0.20f, 0.5f) };
            var laughs = idle.Mirrored with
                { HipTurn = new(-4, -8, -7), Waist = new(-12, 10, 11), Look = new(-10, 8, -8), Left = Bearing.akimbo, Right = acrossBelly };
            return Motion.Loop((0, waves), (9, back), (18, waves), (27, back), (36, waves), (45, back), (54, waves),
                (76, shows), (104, shows), (126, laughs),
                (134, laughs with { Waist = new(-7, 10, 9) }), (142, laughs), (166, laughs), (190, waves));
        }
    }

    /// <summary>Counts off on his fingers why it is too dear, throws up his hands, and comes back to it.</summary>
    public static Motion Haggle
    {
        get
        {
            var counts = idle with { HipTurn = new(8, -6, 0), Waist = new(8, -6, 0), Look = new(10, 0, 0),
                Left = new(-0.06f, -0.16f, 0.34f, 0.40f, 0.60f, 0.50f, 0.1f),
                Right = new(-0.16f, -0.08f, 0.36f, -0.50f, 0.20f, 0.80f, 0.6f) };
            var strikes = counts with { Right = new(-0.17f, -0.14f, 0.37f, -0.50f, 0.10f, 0.80f, 0.6f), Look = new(2, 0, 0) };
            var throws = idle with { HipTurn = new(-4, 10, 0), Waist = new(-12, 14, 0), Look = new(-12, -10, 0),
                Right = new(0.24f, 0.20f, 0.26f, 0.50f, 0.80f, 0, 0.05f),
                Left = new(0.24f, 0.20f, 0.26f, 0.50f, 0.80f, 0, 0.05f) };
            var points = counts with { HipTurn = new(12, 0, 0), Waist = new(16, 8, 0),
                Right = new(0.04f, -0.16f, 0.54f, -0.10f, 0.70f, 0.30f, 0.5f), Left = Bearing.akimbo };
            return Motion.Loop((0, counts), (7, strikes), (14, counts), (21, strikes), (28, counts), (35, strikes), (50, throws),
                (72, throws), (92, points), (99, points with { Look = new(0, 10, 0) }),
                (106, points), (126, counts));
        }
    }

    /// <summary>Stands still, for a child sits on his neck, whom he holds by the feet.</summary>
    public static Motion Shoulder
    {
        get
        {
            var holds = new Arm(-0.075f, -0.115f, 0.235f, -0.50f, 0.75f, 0.10f, 0.85f, 24);
            var stands = Gestures.Stand with { Weapon = new(), Hips = new(0, -0.012f, 0), HipTurn = default, Waist = new(-2, 0, 0),
                Look = new(6, -10, 0), Left = holds, Right = holds };
            return Motion.Loop((0, stands), (40, stands with { Look = new(4, 14, 0) }), (90, stands with { Look = new(6, 10, 0) }),
                (130, stands));
        }
    }

    /// <summary>Rides on somebody's neck with both arms in the air.</summary>
    public static Motion RideShoulders
    {
        get
        {
            var leg = new Leg { Foot = new(0.09f, 0.31f, 0.42f), Turn = 8, Knee = 30, Heel = 20 };
            var cheers = Gestures.Stand with { Weapon = new(), Hips = default, HipTurn = new(4, 0, 0), Waist = new(4, 0, 0),
                Look = new(-6, 12, 0), LeftLeg = leg, RightLeg = leg,
                Right = new(0.14f, 0.40f, 0.14f, 0.1f, 0.9f, 0.1f), Left = new(0.26f, 0.28f, 0.16f, 0.3f, 0.9f, 0.1f, 0.1f) };
            var swings = cheers with { Waist = new(0, 0, 8), Look = new(-6, -14, 6), Right = new(0.28f, 0.32f, 0.14f, 0.5f, 0.8f, 0.1f),
                Left = new(0.12f, 0.38f, 0.16f, 0, 0.9f, 0.1f, 0.1f) };
            return Motion.Loop((0, cheers), (12, swings), (24, cheers), (36, swings), (48, cheers),
                (80, cheers with { Look = new(8, 0, 0) }), (100, cheers));
        }
    }
}
