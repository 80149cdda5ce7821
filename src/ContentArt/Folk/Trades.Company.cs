/*
 * Builds the looping motions that townspeople play while they stand or sit together. Each property
 * starts from a resting pose (idle, onGround or Gestures.Stand), varies it by "with" and gives the
 * poses to Motion.Loop as pairs of frame and pose. A pose made from another keeps whatever it does
 * not set, so a change to an early pose reaches those built on it. In every list the frames rise
 * and the last pose equals the first, so that the loop closes without a jump. Delight and Offer
 * belong together and share their length; the arms declared first serve several motions.
 */
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>What friends and neighbours do when they have met. They stand close, so each motion needs only a small place.</summary>
static partial class Trades
{
    /// <summary>The arm that holds a hand with its sleeve before the mouth.</summary>
    static readonly Arm beforeMouth = new(-0.115f, 0.055f, 0.235f, -0.65f, 0.70f, 0.10f, 0.15f, 30);

    /// <summary>
    /// The arm whose hand lies on the breast. The first three numbers are Hand, the next three
    /// Point. Hand's X counts outwards from the arm's own side and is negative towards the middle,
    /// so one value can serve as Left and as Right, as it does in Cheer.
    /// </summary>
    static readonly Arm onBreast = new(-0.145f, -0.085f, 0.175f, -0.80f, 0.45f, 0.10f, 0.12f, 22);

    /// <summary>The arm that lies across the belly.</summary>
    static readonly Arm acrossBelly = new(-0.16f, -0.30f, 0.20f, -0.75f, 0.30f, 0.30f, 0.25f, 10);

    /// <summary>
    /// Stands quietly, then giggles behind one hand, laughs aloud and waves the other hand.
    /// </summary>
    public static Motion Giggle
    {
        get
        {
            // In Waist and Look the first number bends forward or down when it is positive, and
            // back or up when it is negative: 12 and 14 duck the giggler here, while -10 and -16
            // throw the body and head back in the laugh below.
            var hides = idle with { HipTurn = new(5, 6, 4), Waist = new(12, -6, -6), Look = new(14, -8, 8),
                Right = beforeMouth, Left = acrossBelly };
            // Differs from hides by a few degrees and slightly lower hips only. Alternating the
            // two every six to eight frames, from 84 to 110, makes the body shake.
            var shakes = hides with { Waist = new(7, -6, -4), Look = new(6, -8, 6), Hips = new(-0.03f, -0.035f, 0) };
            var laughs = hides with { HipTurn = new(-3, 4, 3), Waist = new(-10, 4, -4), Look = new(-16, 14, -6) };
            // Made from laughs, so the right hand stays before the mouth while the left one leaves
            // the belly.
            var waves = laughs with { Waist = new(2, 10, 2), Look = new(-2, 20, 4),
                Left = new(0.02f, -0.14f, 0.32f, 0.20f, 0.90f, 0.20f, 0.1f) };
            // Starts from idle again, since the hands must leave mouth and belly for the sleeves.
            var rests = idle with { Look = new(2, 10, 6), Right = Bearing.inSleeve, Left = Bearing.inSleeve };
            return Motion.Loop((0, rests), (56, rests with { Look = new(4, -12, 5) }), (84, hides), (90, shakes), (96, hides), (102, shakes),
                (110, hides), (128, laughs), (134, laughs with { Waist = new(-5, 4, -4) }), (140, laughs), (160, waves), (190, rests),
                (230, rests));
        }
    }

    /// <summary>Leans over to the left and tells something behind the hand.</summary>
    public static Motion Whisper
    {
        get
        {
            // The second number of Look, 44, turns the head to the listener on the left; the hips
            // and waist turn the same way, so that the neck need not do it all.
            var leans = idle with { Hips = new(0.05f, -0.02f, 0.02f), HipTurn = new(6, 18, 5), Waist = new(10, 14, 10),
                Look = new(4, 44, 10), Right = new(-0.14f, 0.06f, 0.28f, -0.20f, 0.95f, 0.10f, 0.1f, 34),
                Left = acrossBelly };
            // Only waist and head go a few degrees further than in leans, so the hand stays at the
            // mouth while the body nods with the words.
            var hisses = leans with { Waist = new(13, 16, 12), Look = new(8, 48, 12) };
            var waits = idle with { Look = new(0, 26, 5), Right = Bearing.atLock, Left = acrossBelly };
            // Two hisses, at 10 and 30, then a pause upright from 78 to 176. The look returns to
            // the listener at 176, before the body leans over again at 206.
            return Motion.Loop((0, leans), (10, hisses), (20, leans), (30, hisses), (52, leans), (78, waits),
                (130, waits with { Look = new(2, 8, 6) }),
                (176, waits), (206, leans));
        }
    }

    /// <summary>Frames in which a child gives flowers away, and somebody is given them.</summary>
    const int Present = 190;

    /// <summary>Is given flowers by a child before her, and bends down to it. Keeps time with <see cref="Offer"/>.</summary>
    public static Motion Delight
    {
        get
        {
            // One arm for both sides: as X is counted from each side, equal values bring the hands
            // together in the middle.
            var clasped = new Arm(-0.150f, -0.115f, 0.215f, -0.45f, 0.85f, 0.10f, 0.45f, 18);
            var moved = idle with { Waist = new(-2, -10, -10), Look = new(20, 0, 13), Left = clasped, Right = clasped };
            var bends = idle with { Hips = new(-0.045f, -0.030f, -0.050f), HipTurn = new(12, 8, 5), Waist = new(12, -12, -8), Look = new(12, 0, 10),
                Left = onBreast, Right = new(0.010f, -0.280f, 0.360f, 0.30f, 0.40f, 0.80f, 0.12f) };
            // Moves the hand only a little from its place in bends, by 0.04 to the side and 0.03
            // up and forward, so that going to and fro between the two poses looks like stroking.
            var strokes = bends with { Waist = new(16, -10, -6), Look = new(16, 0, 5),
                Right = new(-0.030f, -0.250f, 0.390f, 0.20f, 0.50f, 0.80f, 0.12f) };
            var laughs = idle with { HipTurn = new(-3, 10, 8), Waist = new(-8, -14, -13), Look = new(8, 6, 14),
                Right = beforeMouth, Left = Bearing.akimbo };
            // These frames answer those of Offer: the child holds the flowers highest from 26 to
            // 64, she has bent down by 34 and stays there until 100, and she laughs from 124 while
            // the child is shy. Move a key here only together with its counterpart there. Ending
            // on Present keeps both loops equally long; otherwise they would drift apart with each
            // round.
            return Motion.Loop((0, moved), (14, moved with { Look = new(20, 0, 6) }), (34, bends), (52, strokes), (68, bends), (84, strokes),
                (100, bends), (124, laughs),
                (132, laughs with { Waist = new(-4, -14, -11) }), (140, laughs), (160, laughs with { Look = new(12, 0, 10) }), (Present, moved));
        }
    }

    /// <summary>Holds flowers up to somebody taller. Keeps time with <see cref="Delight"/>.</summary>
    public static Motion Offer
    {
        get
        {
            var hand = new Arm(-0.13f, -0.16f, 0.28f, -0.10f, 0.90f, 0.40f, 0.8f);
            var holds = idle with { Look = new(-20, 0, 8), Left = hand, Right = hand };
            // Raises the hand from -0.16 to 0.03 and leaves its direction alone, so the flowers
            // stay upright.
            var up = hand with { Hand = new(-0.12f, 0.03f, 0.37f) };
            // The child stands on tiptoe: the hips rise by 0.045 while both feet keep a height of
            // 0, so the raised heels must make up the difference.
            var offers = idle with { Hips = new(0, 0.045f, 0.05f), HipTurn = default, Waist = new(-4, 0, 3),
                Look = new(-24, 0, -4), Left = up, Right = up,
                LeftLeg = new() { Foot = new(-0.02f, 0, 0.03f), Turn = 6, Heel = 26 },
                RightLeg = new() { Foot = new(-0.02f, 0, 0), Turn = 6, Heel = 26 } };
            // Mirrored comes first and "with" after it, so the look and arms given here are not
            // mirrored. The right hand keeps its hold while the left one goes behind the back,
            // where Z is negative.
            var shy = holds.Mirrored with
                { Look = new(-10, -14, -12), Right = hand, Left = new(-0.05f, -0.40f, -0.12f, -0.70f, -0.10f, -0.40f, 0.4f, 14) };
            return Motion.Loop((0, holds), (26, offers), (64, offers with { Look = new(-22, 0, 6), Waist = new(-4, 0, -4) }), (92, holds), (118, shy),
                (136, shy with { HipTurn = new(0, -22, -5) }), (154, shy), (Present, holds));
        }
    }

    /// <summary>
    /// Points at something ahead, turns to a neighbour, laughs and then rests with both hands
    /// behind the back.
    /// </summary>
    public static Motion Point
    {
        get
        {
            var points = idle with { Hips = new(0.03f, -0.02f, 0.03f), HipTurn = new(2, 8, 3), Waist = new(-2, 10, -3),
                Look = new(-6, 4, 0), Left = Bearing.akimbo,
                Right = new(0.01f, -0.02f, 0.40f, -0.10f, 0.90f, 0.35f, 0.4f) };
            // Waist and look turn the same way, 14 and 46, towards the neighbour. The laugh is
            // built on this pose, so it is still meant for him.
            var turns = points with { Waist = new(-5, 14, 3), Look = new(-4, 46, 4), Right = Bearing.atSash };
            var laughs = turns with { Waist = new(-10, 14, 3), Look = new(-10, 40, 2), Right = acrossBelly };
            var rests = idle with { Look = new(-2, 6, 4), Left = Bearing.behind, Right = Bearing.behind };
            return Motion.Loop((0, points), (36, points with { Look = new(-6, 20, 0) }), (64, turns), (96, turns), (112, laughs),
                (119, laughs with { Waist = new(-6, 14, 3) }), (126, laughs), (150, rests),
                (224, rests with { Look = new(0, -12, 2) }), (250, points));
        }
    }

    /// <summary>Looks at something far away on tiptoe, and claps.</summary>
    public static Motion Gaze
    {
        get
        {
            var looks = idle with { HipTurn = new(4, -6, -3), Waist = new(2, 0, 4), Look = new(-6, -4, 0),
                Right = new(-0.135f, 0.200f, 0.215f, -0.95f, 0.10f, 0.10f, 0.05f, 46), Left = acrossBelly };
            // Hips and heels belong together: with the feet at height 0, hips raised by 0.055 need
            // the heels at 26. Whoever changes one should check the other.
            var rises = looks with { Hips = new(0, 0.055f, 0.05f), Look = new(-10, 12, 0),
                LeftLeg = new() { Foot = new(0.03f, 0, 0.04f), Turn = 14, Heel = 26 },
                RightLeg = new() { Foot = new(0.02f, 0, 0), Turn = 14, Heel = 26 } };
            var apart = idle with { Waist = new(-6, 0, 0), Look = new(-8, 0, 0),
                Right = new(-0.02f, 0.02f, 0.34f, -0.10f, 0.80f, 0.50f, 0.05f),
                Left = new(-0.02f, 0.02f, 0.34f, -0.10f, 0.80f, 0.50f, 0.05f) };
            // Only the X of both hands changes, from -0.02 to -0.15, which brings them from either
            // side to the middle. The claps fall on 94, 106 and 118, with the hands apart six
            // frames before and after each.
            var claps = apart with { Right = apart.Right with { Hand = new(-0.15f, 0.02f, 0.34f) },
                Left = apart.Left with { Hand = new(-0.15f, 0.02f, 0.34f) } };
            return Motion.Loop((0, looks), (30, rises), (70, rises with { Look = new(-10, -16, 0) }), (88, apart), (94, claps),
                (100, apart), (106, claps), (112, apart), (118, claps), (124, apart), (142, looks), (160, looks));
        }
    }

    /// <summary>
    /// Watches with both hands on the breast, rises on tiptoe to see better, and claps three times.
    /// </summary>
    public static Motion Cheer
    {
        get
        {
            var watches = idle with { Look = new(-6, 8, 5), Left = onBreast, Right = onBreast };
            // Sets the turn of the hips to zero, so that the body rises evenly over both feet.
            var rises = watches with { Hips = new(0, 0.050f, 0.045f), HipTurn = default, Waist = new(-5, 0, 3), Look = new(-10, -8, 0),
                LeftLeg = new() { Foot = new(0.01f, 0, 0.04f), Turn = 12, Heel = 24 },
                RightLeg = new() { Foot = new(0, 0, 0), Turn = 12, Heel = 24 } };
            var apart = watches with { Waist = new(-7, -10, -8), Right = new(-0.03f, 0.00f, 0.27f, -0.10f, 0.85f, 0.40f, 0.05f),
                Left = new(-0.03f, 0.00f, 0.27f, -0.10f, 0.85f, 0.40f, 0.05f) };
            var claps = apart with { Right = apart.Right with { Hand = new(-0.15f, 0.00f, 0.28f) },
                Left = apart.Left with { Hand = new(-0.15f, 0.00f, 0.28f) } };
            // Claps at 97, 107 and 117, five frames from each parting of the hands. This is
            // quicker than in Gaze, where it takes six.
            return Motion.Loop((0, watches), (40, rises), (72, rises with { Look = new(-10, 12, 0) }), (92, apart), (97, claps), (102, apart),
                (107, claps), (112, apart), (117, claps), (122, apart), (144, watches), (180, watches));
        }
    }

    /// <summary>Waves to somebody whom he knows, then stands with folded arms.</summary>
    public static Motion Wave
    {
        get
        {
            var raised = new Arm(0.070f, 0.030f, 0.240f, 0.10f, 0.95f, 0.05f, 0.08f, 4);
            var rests = idle.Mirrored with { Look = new(0, -10, -5), Left = Bearing.folded, Right = Bearing.folded };
            var waves = idle with { Look = new(-4, -8, 6), Left = Bearing.akimbo, Right = raised };
            // Carries the hand 0.05 outwards and tilts it the same way, from 0.10 to 0.35; without
            // the tilt the hand would only slide sideways.
            var back = waves with { Right = raised with { Hand = new(0.120f, 0.020f, 0.235f), Point = new(0.35f, 0.90f, 0.05f) } };
            var laughs = idle.Mirrored with
                { HipTurn = new(-4, -8, -7), Waist = new(-10, 10, 11), Look = new(-8, 8, -8), Left = Bearing.akimbo, Right = acrossBelly };
            // The waving takes nine frames each way and stops at 36. The last key returns to the
            // raised hand, so the next round starts waving at once.
            return Motion.Loop((0, waves), (9, back), (18, waves), (27, back), (36, waves), (64, rests), (130, rests with { Look = new(2, 14, -5) }),
                (154, laughs), (161, laughs with { Waist = new(-6, 10, 10) }), (168, laughs), (192, rests), (240, rests), (264, waves));
        }
    }

    /// <summary>
    /// Counts out arguments on one hand, throws the arm out in protest, and bends down to point at
    /// the goods.
    /// </summary>
    public static Motion Haggle
    {
        get
        {
            var counts = idle with { HipTurn = new(8, -6, 0), Waist = new(8, -6, 0), Look = new(10, 0, 0),
                Left = new(-0.06f, -0.16f, 0.34f, 0.40f, 0.60f, 0.50f, 0.1f),
                Right = new(-0.16f, -0.08f, 0.36f, -0.50f, 0.20f, 0.80f, 0.6f) };
            // The right hand drops by 0.06, from -0.08 to -0.14, onto the left one, which keeps
            // its place. The three strikes come at 7, 21 and 35, and the last one leads straight
            // into the throw.
            var strikes = counts with { Right = new(-0.17f, -0.14f, 0.37f, -0.50f, 0.10f, 0.80f, 0.6f), Look = new(2, 0, 0) };
            var throws = idle with { HipTurn = new(-2, 10, 4), Waist = new(-7, 4, -4), Look = new(-4, -10, 0), Left = Bearing.akimbo,
                Right = new(0.08f, -0.17f, 0.30f, 0.55f, 0.70f, 0.20f, 0.05f) };
            var points = counts with { HipTurn = new(12, 0, 0), Waist = new(16, 8, 0),
                Right = new(0.02f, -0.24f, 0.40f, -0.10f, 0.70f, 0.40f, 0.4f), Left = Bearing.akimbo };
            return Motion.Loop((0, counts), (7, strikes), (14, counts), (21, strikes), (28, counts), (35, strikes), (50, throws),
                (72, throws), (92, points), (99, points with { Look = new(0, 10, 0) }),
                (106, points), (126, counts));
        }
    }

    /// <summary>Stands still with a child on his neck, whom he holds by the feet.</summary>
    public static Motion Shoulder
    {
        get
        {
            var holds = new Arm(-0.075f, -0.115f, 0.235f, -0.50f, 0.75f, 0.10f, 0.85f, 24);
            var stands = Gestures.Stand with { Weapon = new(), Hips = new(0, -0.012f, 0), HipTurn = default, Waist = new(-2, 0, 0),
                Look = new(6, -10, 0), Left = holds, Right = holds };
            // Only the look changes between the keys. Arms and hips stay as they are, because the
            // hands hold the child's feet and the child sits on the neck.
            return Motion.Loop((0, stands), (40, stands with { Look = new(4, 14, 0) }), (90, stands with { Look = new(6, 10, 0) }),
                (130, stands));
        }
    }

    /// <summary>
    /// Sits on somebody's shoulders and swings one raised arm.
    /// </summary>
    public static Motion RideShoulders
    {
        get
        {
            // Brings the feet up by 0.31 and forward by 0.42, to hang before the carrier's breast.
            // Both legs share this value and no pose below changes it, since the carrier holds the
            // feet in Shoulder.
            var leg = new Leg { Foot = new(0.09f, 0.31f, 0.42f), Turn = 8, Knee = 30, Heel = 20 };
            var cheers = Gestures.Stand with { Weapon = new(), Hips = default, HipTurn = new(4, 0, 0), Waist = new(4, 0, 0),
                Look = new(-6, 12, 0), LeftLeg = leg, RightLeg = leg,
                Right = new(0.06f, -0.06f, 0.30f, 0, 0.95f, 0.2f), Left = new(-0.08f, -0.34f, 0.26f, -0.4f, 0, 0.8f, 0.3f) };
            var swings = cheers with { Waist = new(2, 0, 4), Look = new(-6, -14, 4), Right = new(0.10f, -0.01f, 0.29f, 0.15f, 0.95f, 0.2f) };
            return Motion.Loop((0, cheers), (12, swings), (24, cheers), (36, swings), (48, cheers),
                (80, cheers with { Look = new(8, 0, 0) }), (100, cheers));
        }
    }

    /// <summary>
    /// Sleeps sitting on the ground, sinks ever lower and starts up for a moment.
    /// </summary>
    public static Motion Doze
    {
        get
        {
            var arm = new Arm(-0.150f, -0.270f, 0.220f, -0.80f, 0.10f, 0.40f, 0.4f, 14);
            var sleeps = onGround with { Waist = new(15, 6, 9), Look = new(30, 8, 13), Left = arm, Right = arm };
            var breathes = sleeps with { Waist = new(12, 6, 8), Look = new(32, 8, 14) };
            var sinks = sleeps with { Waist = new(21, 8, 13), Look = new(36, 10, 16) };
            // After two calm breaths the body sinks until 192, where the waist is bent by 24. Only
            // eight frames later it is at 2: this short distance makes the start sudden, and the
            // slow way back to 270 lets him doze off again.
            return Motion.Loop((0, sleeps), (36, breathes), (76, sleeps), (112, breathes), (156, sinks), (192, sinks with { Waist = new(24, 9, 15) }),
                (200, sleeps with { Waist = new(2, 0, 2), Look = new(2, -10, 2) }), (216, sleeps with { Look = new(10, 14, 2) }), (270, sleeps));
        }
    }

    /// <summary>Sits behind baskets and praises what is in them.</summary>
    public static Motion PraiseFruit
    {
        get
        {
            var sits = onGround with { Waist = new(4, 6, 4), Look = new(-12, 10, 4), Left = new(0.02f, -0.40f, 0.28f, -0.40f, 0, 0.9f, 0.3f),
                Right = new(-0.06f, -0.34f, 0.28f, -0.40f, 0.20f, 0.9f, 0.3f) };
            var picks = sits with { Waist = new(24, -8, 0), Look = new(16, -6, 0), Right = new(0.04f, -0.34f, 0.48f, -0.10f, -0.20f, 1, 0.8f) };
            var shows = sits with { Waist = new(-2, -6, -4), Look = new(-18, -8, -4), Right = new(0.05f, 0.02f, 0.38f, 0.10f, 0.90f, 0.30f, 0.8f) };
            // Built on shows, so the right hand still holds up the fruit while the left one swings
            // out and the head turns from -8 to 24, to other customers.
            var calls = shows with { Look = new(-14, 24, 4), Left = new(0.10f, -0.16f, 0.34f, 0.60f, 0.60f, 0.30f, 0.05f) };
            return Motion.Loop((0, sits), (50, sits with { Look = new(-12, -20, -2) }), (74, picks), (86, picks), (108, shows), (132, shows),
                (150, calls),
                (176, calls with { Look = new(-14, 4, 0) }), (204, sits), (230, sits));
        }
    }

    /// <summary>Bends over goods on the ground and picks one out.</summary>
    public static Motion Choose
    {
        get
        {
            var looks = idle with { HipTurn = new(16, 8, 5), Waist = new(16, -8, -6), Look = new(16, 0, 6), Hips = new(-0.05f, -0.04f, -0.07f),
                Left = acrossBelly, Right = new(0.02f, -0.36f, 0.30f, -0.10f, 0.10f, 1, 0.3f) };
            // The hips sink from -0.04 to -0.12 and go back from -0.07 to -0.13 while the waist
            // bends further; otherwise the body would seem to topple over its feet.
            var picks = looks with { HipTurn = new(30, 8, 4), Waist = new(28, -12, -6), Hips = new(-0.05f, -0.12f, -0.13f),
                Right = new(0.02f, -0.46f, 0.30f, -0.10f, -0.60f, 0.8f, 0.6f) };
            var smells = idle with { Waist = new(-4, -10, -9), Look = new(10, 0, 8), Left = acrossBelly,
                Right = new(-0.125f, 0.010f, 0.235f, -0.50f, 0.80f, 0.10f, 0.7f, 22) };
            var weighs = smells with { Look = new(14, -14, 10), Right = new(0.05f, -0.20f, 0.32f, 0.40f, 0.60f, 0.50f, 0.4f) };
            // The hand rises by 0.05 at 156 and is back at 166, which tries the weight of the
            // thing before it is put down.
            return Motion.Loop((0, looks), (30, looks with { Look = new(16, -18, 6) }), (52, picks), (64, picks), (92, smells), (124, smells),
                (146, weighs),
                (156, weighs with { Right = new(0.05f, -0.15f, 0.32f, 0.40f, 0.60f, 0.50f, 0.4f) }), (166, weighs), (200, looks), (224, looks));
        }
    }

    /// <summary>Drinks wine from a gourd.</summary>
    public static Motion Sip
    {
        get
        {
            var holds = idle with { Look = new(-2, -16, 4), Left = Bearing.akimbo, Right = new(0.100f, -0.330f, 0.240f, 0.20f, 0.90f, 0.30f, 1) };
            // Leads the hand up and outwards first, to 0.140, so that the gourd comes to the mouth
            // in an arc and not straight through the body.
            var lifts = holds with { Waist = new(-8, -10, -8), Look = new(-6, 14, -4), Right = new(0.140f, 0.060f, 0.360f, 0.10f, 0.95f, 0.20f, 1) };
            var drinks = holds with { Waist = new(-15, -16, -10), Look = new(-26, 0, 0),
                Right = new(-0.060f, 0.130f, 0.260f, -0.75f, -0.40f, -0.35f, 1, 40) };
            // Mirroring shifts the weight to the other leg but changes the arms as well, so the
            // right arm is given back its gourd here, and the left one wipes the mouth.
            var wipes = holds.Mirrored with { Look = new(8, 20, -6), Right = holds.Right, Left = beforeMouth };
            return Motion.Loop((0, holds), (60, holds with { Look = new(0, 18, 6) }), (84, lifts), (108, lifts), (128, drinks), (168, drinks),
                (194, wipes), (210, wipes), (240, holds));
        }
    }

    /// <summary>
    /// Fans himself, then recites something with his arm stretched out.
    /// </summary>
    public static Motion Muse
    {
        get
        {
            var fans = idle with { Waist = new(-8, -24, -13), Look = new(-9, 24, 6), Left = Bearing.behind,
                Right = new(-0.020f, -0.190f, 0.290f, -0.25f, 0.90f, 0.20f) };
            // Moves the hand by 0.07 and turns its direction from -0.25 to 0.25, so the fan swings
            // mostly from the wrist.
            var waves = fans with { Right = new(0.050f, -0.200f, 0.290f, 0.25f, 0.90f, 0.20f) };
            var recites = idle.Mirrored with { Waist = new(-11, 12, 12), Look = new(-14, -16, -8), Left = Bearing.behind,
                Right = new(0.260f, -0.060f, 0.290f, 0.60f, 0.75f, 0.20f) };
            return Motion.Loop((0, fans), (14, waves), (28, fans), (42, waves), (56, fans), (70, waves), (100, recites),
                (160, recites with { Look = new(-10, 18, -6) }), (190, fans), (220, fans));
        }
    }

    /// <summary>Leans on a long staff with both hands.</summary>
    public static Motion Lean
    {
        get
        {
            // The later poses take the legs, the grip and the right arm from this one and change
            // only waist and look, so the hold on the staff is set in one place.
            var leans = idle with
            {
                Hips = new(0.020f, -0.040f, -0.060f), HipTurn = new(8, -12, 8), Waist = new(13, 6, -13), Look = new(-10, 22, 12),
                Grip = 1, GripAt = 0.11f, Right = new(-0.030f, -0.140f, 0.360f, 0.16f, 0.92f, -0.34f),
                LeftLeg = new() { Foot = new(-0.150f, 0, 0.13f), Turn = 4, Heel = 30 },
                RightLeg = new() { Foot = new(-0.010f, 0, -0.02f), Turn = 22 },
            };
            var sinks = leans with { Waist = new(17, 6, -15), Look = new(-4, -20, 8) };
            var laughs = leans with { Waist = new(6, 0, -9), Look = new(-16, -26, 4) };
            return Motion.Loop((0, leans), (70, leans with { Look = new(-8, 4, 10) }), (110, sinks), (160, sinks), (186, laughs),
                (193, laughs with { Waist = new(9, 0, -9) }), (200, laughs), (230, leans), (250, leans));
        }
    }

    /// <summary>Stands with a basket on her arm and a fist on her hip.</summary>
    public static Motion Rest
    {
        get
        {
            var carries = idle with { Look = new(0, 26, 9), Left = Bearing.akimbo, Right = new(0.060f, -0.250f, 0.270f, 0, 1, 0) };
            var looks = carries with { Waist = new(5, -26, -14), Look = new(22, -18, 4) };
            // The basket must stay on the same arm when the stance is mirrored, hence the right
            // arm is taken from carries again.
            var turns = idle.Mirrored with { Look = new(-6, -22, -9), Left = Bearing.atLock, Right = carries.Right };
            return Motion.Loop((0, carries), (60, carries with { Look = new(-4, 4, 10) }), (86, looks), (126, looks), (156, turns),
                (206, turns with { Look = new(2, 12, -9) }), (236, carries), (250, carries));
        }
    }

    /// <summary>Stands with a bundle on his right shoulder.</summary>
    public static Motion Halt
    {
        get
        {
            var holds = new Arm(-0.010f, 0.060f, 0.240f, -0.40f, 0.60f, -0.10f, 0.5f, 50);
            var stands = idle with { Waist = new(2, -12, -7), Look = new(-2, 22, 8), Right = holds, Left = Bearing.akimbo };
            var wipes = stands with { Look = new(8, 4, 8), Left = new(-0.150f, 0.150f, 0.190f, -0.90f, 0.20f, 0.10f, 0.3f, 44) };
            // Lowers the hips by 0.03 from wherever idle has them, so the dip keeps its depth if
            // idle changes. It lasts from 84 to 92 and ends with a quick push up that shifts the
            // bundle; the right arm is the same in every pose, because the bundle rests there.
            var heaves = stands with { Hips = stands.Hips - new Vector3(0, 0.03f, 0), Waist = new(8, -10, -4), Look = new(4, -14, 4) };
            return Motion.Loop((0, stands), (60, stands with { Look = new(-4, -10, 4) }), (84, heaves), (92, stands), (130, stands), (152, wipes),
                (166, wipes with { Look = new(8, -8, 8) }), (184, wipes), (210, stands), (230, stands));
        }
    }
}
