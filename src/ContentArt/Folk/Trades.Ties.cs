/*
 * Holds the motions of people who touch or lead one another, and of some who go alone. Partners
 * are written as two separate motions with matching lengths and key frames; nothing here links
 * them, so a change to the timing of one has to be made in the other as well. The arm that touches
 * the partner is set in the first pose, and the poses derived from it by "with" leave that arm
 * alone, so the contact holds while head, trunk and free arm move. The walkers adjust a shared
 * gait and pass in a stride.
 */
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// What two do who belong together: their hands meet, so <see cref="TownLife"/> has them stand as these motions need it, and keep time.
/// </summary>
static partial class Trades
{
    /// <summary>
    /// Reaches outward and behind the body (z is negative), for the partner at the right: Cuddle
    /// and Prop both use it as their right arm.
    /// </summary>
    static readonly Arm aroundBack = new(0.200f, -0.330f, -0.130f, -0.70f, 0.10f, 0.40f, 0.2f, 10);

    /// <summary>Has an arm around <see cref="Cuddle"/> at his left, and shows her a light in the distance.</summary>
    public static Motion Court
    {
        get
        {
            // Mirroring idle puts his weight on the left leg, towards her. Hips and legs come from
            // there, and the left arm set here stays the same in the poses below.
            var holds = idle.Mirrored with { Waist = new(-4, 10, 9), Look = new(-8, 14, -6),
                Left = new(0.225f, -0.150f, 0.020f, 0.20f, -0.70f, 0.60f, 0.30f, 26), Right = Bearing.akimbo };
            var points = holds with { Waist = new(-5, 4, 7), Look = new(-15, -6, -4),
                Right = new(0.030f, 0.020f, 0.390f, -0.10f, 0.92f, 0.30f, 0.4f) };
            // Only the hand moves, by 0.03 outward and 0.02 up; the copied arm keeps its
            // direction, so this reads as a small shake of the pointing hand.
            var shakes = points with { Right = points.Right with { Hand = new(0.060f, 0.040f, 0.380f) } };
            var turns = holds with { Waist = new(2, 16, 10), Look = new(8, 50, -10), Right = onBreast };
            var laughs = turns with { Waist = new(-10, 14, 6), Look = new(-10, 38, -4) };
            // Her motion answers this one a little later: he points from frame 26 and she looks
            // from 34, he turns to her at 104 and she hides her face by 118. Two keys in a row
            // with the same pose hold it.
            return Motion.Loop((0, holds), (26, points), (38, shakes), (50, points), (78, points), (104, turns), (132, turns), (148, laughs),
                (155, turns), (162, laughs),
                (184, turns), (Together, holds));
        }
    }

    /// <summary>Frames after which two who stand arm in arm begin anew.</summary>
    const int Together = 220;

    /// <summary>Leans her head on the shoulder of <see cref="Court"/> at her right.</summary>
    public static Motion Cuddle
    {
        get
        {
            // The hips go 0.075 to the right, towards him, and the waist leans the same way.
            var leans = idle with { Hips = new(-0.075f, -0.030f, 0), Waist = new(-3, -8, -14), Look = new(-4, -10, 20), Right = aroundBack,
                Left = onBreast };
            var looks = leans with { Look = new(-14, 4, 16), Left = acrossBelly };
            var hides = leans with { Waist = new(6, -12, -12), Look = new(14, -18, 10), Left = beforeMouth };
            var shakes = hides with { Waist = new(2, -12, -10) };
            // She turns her face away at 118, before it sinks at 140. The shakes at 147 and 161
            // fall beside his laughs at 148 and 162.
            return Motion.Loop((0, leans), (34, looks), (84, looks), (118, hides with { Look = new(-4, -44, 8) }), (140, hides), (147, shakes),
                (154, hides), (161, shakes),
                (180, hides), (Together, leans));
        }
    }

    /// <summary>Sways to a song, with an arm around the neck of <see cref="Prop"/> at his left.</summary>
    public static Motion Reel
    {
        get
        {
            // Hips and waist lean to the left, onto the friend. The left arm around his neck is
            // carried over into sings and sways, which move only the right one.
            var leans = idle with
            {
                Hips = new(0.050f, -0.035f, 0), HipTurn = new(0, 6, -6), Waist = new(-2, 4, 13), Look = new(10, 10, -12),
                LeftLeg = new() { Foot = new(0.010f, 0, 0.04f), Turn = 24 }, RightLeg = new() { Foot = new(0.050f, 0, -0.03f), Turn = 30, Heel = 6 },
                Left = new(0.350f, 0.030f, 0.030f, 0.20f, -0.30f, 0.90f, 0.25f, 40), Right = new(0.060f, -0.330f, 0.240f, 0.10f, 0.90f, 0.30f, 1),
            };
            var sings = leans with { HipTurn = new(-2, 4, -4), Waist = new(-9, 0, 8), Look = new(-14, -10, 6),
                Right = new(0.040f, -0.180f, 0.310f, 0.10f, 0.95f, 0.10f, 1) };
            var sways = sings with { Hips = new(0.070f, -0.040f, 0), Waist = new(-7, 6, 14), Look = new(-10, 10, -6) };
            // Leans from 180 to the end, so that he hangs still while Prop heaves him up at 204.
            return Motion.Loop((0, leans), (40, leans with { Look = new(6, 26, -12) }), (70, sings), (96, sways), (122, sings), (148, sways),
                (180, leans), (Together, leans));
        }
    }

    /// <summary>Holds up <see cref="Reel"/>, the singing friend at his right.</summary>
    public static Motion Prop
    {
        get
        {
            // His hips go to the left, away from the friend at his right, as a counterweight, and
            // the left foot is set wide (0.130) to brace him.
            var holds = idle.Mirrored with
            {
                Hips = new(0.050f, -0.050f, 0), HipTurn = new(4, -8, -8), Waist = new(4, -10, 3), Look = new(12, -42, 4),
                LeftLeg = new() { Foot = new(0.130f, 0, 0.06f), Turn = 34 }, RightLeg = new() { Foot = new(0.020f, 0, 0), Turn = 8 },
                Right = aroundBack, Left = new(-0.050f, -0.060f, 0.170f, -0.50f, 0.80f, 0.10f, 0.8f, 20),
            };
            var heaves = holds with { Hips = new(0.070f, -0.020f, 0), Waist = new(-4, -8, 10), Look = new(4, -30, 2) };
            var shrugs = holds with { Waist = new(-6, 6, 6), Look = new(-8, 26, -8),
                Left = new(0.060f, -0.220f, 0.310f, 0.65f, 0.55f, 0.20f, 0.05f) };
            // Shrugs and looks away from 84 to 124, while the other sings, and turns back to him
            // by 150. The length has to stay Together, as in Reel.
            return Motion.Loop((0, holds), (34, heaves), (56, holds), (84, shrugs), (100, shrugs with { Look = new(-4, 4, -12) }), (124, shrugs),
                (150, holds), (186, holds), (204, heaves),
                (Together, holds));
        }
    }

    /// <summary>Drags <see cref="Follow"/> by the hand, and points ahead.</summary>
    public static Motion Tug
    {
        get
        {
            // The left hand stays low and behind (z -0.260), where the child's hand is, in tears
            // and begs too; those change the right arm only.
            var pulls = Gestures.Stand with
            {
                Weapon = new(), Hips = new(0, -0.040f, 0.030f), HipTurn = new(9, 12, 4), Waist = new(2, 16, 0), Look = new(-10, -8, 0),
                LeftLeg = new() { Foot = new(0.010f, 0, -0.18f), Turn = 12, Heel = 24 }, RightLeg = new() { Foot = new(0.010f, 0, 0.16f), Turn = 10 },
                Left = new(0.100f, -0.400f, -0.260f, -0.20f, -0.60f, -0.50f, 0.7f), Right = new(0.020f, -0.020f, 0.390f, -0.10f, 0.92f, 0.30f, 0.4f),
            };
            var tears = pulls with { Hips = new(0, -0.060f, 0.070f), HipTurn = new(14, 12, 2),
                Right = new(0.050f, 0.010f, 0.370f, 0.10f, 0.92f, 0.30f, 0.3f) };
            var begs = pulls with { HipTurn = new(4, 30, 0), Waist = new(0, 34, 6), Look = new(-22, 96, 8),
                Right = new(0.040f, -0.160f, 0.300f, 0.30f, 0.60f, 0.50f, 0.1f) };
            // The tugs at 10, 30 and 122 fall on the same frames as the child's yielding in
            // Follow, and both motions last 150 frames.
            return Motion.Loop((0, pulls), (10, tears), (20, pulls), (30, tears), (44, pulls), (66, begs),
                (78, begs with { Hips = new(0, -0.040f, 0.050f) }), (90, begs), (112, pulls),
                (122, tears), (136, pulls), (150, pulls));
        }
    }

    /// <summary>Is dragged along by <see cref="Tug"/>, a child before her.</summary>
    public static Motion Follow
    {
        get
        {
            // The hand that is held reaches ahead and down, and yields and laughs inherit it
            // unchanged. Moving it parts it from the left hand in Tug.
            var held = new Arm(0.020f, -0.430f, 0.300f, -0.10f, -0.30f, 0.90f, 0.6f);
            var resists = idle with
            {
                Hips = new(0, -0.060f, -0.070f), HipTurn = new(-4, 14, 0), Waist = new(14, 6, -8), Look = new(18, -10, 6),
                LeftLeg = new() { Foot = new(0.010f, 0, -0.10f), Turn = 26 }, RightLeg = new() { Foot = new(0, 0, 0.14f), Turn = 8 },
                Right = held, Left = new(0.060f, -0.420f, 0.120f, -0.40f, 0.30f, 0.70f, 0.9f, 26),
            };
            // Each tug brings the hips from 0.070 behind to 0.010 ahead and tips them forward,
            // while the feet stay planted.
            var yields = resists with { Hips = new(0, -0.050f, 0.010f), HipTurn = new(6, 14, 0), Waist = new(16, 4, -6) };
            var laughs = resists with { Waist = new(6, 10, -10), Look = new(-8, 30, 12), Left = beforeMouth };
            return Motion.Loop((0, resists), (10, yields), (20, resists), (30, yields), (44, resists), (66, laughs),
                (74, laughs with { Waist = new(10, 10, -8) }), (82, laughs), (112, resists),
                (122, yields), (136, resists), (150, resists));
        }
    }

    /// <summary>
    /// Leans on a stick, looks to either side, then lifts it to scold and leans on it again.
    /// </summary>
    public static Motion Grumble
    {
        get
        {
            var rests = idle with
            {
                Hips = new(0, -0.070f, -0.050f), HipTurn = new(14, 0, 3), Waist = new(20, -6, -5), Look = new(-6, 8, 0), Grip = 1, GripAt = 0.070f,
                LeftLeg = new() { Foot = new(0.050f, 0, 0.08f), Turn = 28 }, RightLeg = new() { Foot = new(0.050f, 0, -0.02f), Turn = 26 },
                Right = new(-0.150f, -0.230f, 0.380f, 0, 0.80f, -0.62f),                   // the stick stays upright while he bows
            };
            // Grip goes from 1 to 0 because the stick leaves its upright stand and follows the
            // hand. The left hand goes behind the back meanwhile.
            var scolds = rests with { HipTurn = new(8, 0, 3), Waist = new(10, 8, -4), Look = new(-8, -16, 0), Grip = 0,
                Left = new(-0.040f, -0.330f, -0.130f, -0.80f, -0.10f, -0.45f, 0.5f, 20),
                Right = new(0.060f, -0.060f, 0.400f, 0.10f, 0.90f, 0.50f) };
            var shakes = scolds with { Right = new(0.060f, -0.110f, 0.420f, 0.10f, 0.70f, 0.75f) };
            // From 92 to 120 scolds and shakes alternate every 7 frames, which makes two quick
            // shakes between long, slow poses.
            return Motion.Loop((0, rests), (24, rests with { Look = new(-4, -16, 4) }), (44, rests with { Look = new(-4, 18, -4) }), (70, rests),
                (92, scolds), (99, shakes), (106, scolds),
                (113, shakes), (120, scolds), (146, rests), (190, rests));
        }
    }

    /// <summary>
    /// Strolls with the left hand behind the back. The head turns between 2 and 26 degrees, so it
    /// stays to the left, and the right hand swings twice per stride. Both waves complete whole
    /// cycles as phase goes from 0 to 1, so the stride joins up.
    /// </summary>
    public static Motion Amble(float stride) => saunter.On(stride, static (phase, pose) => pose with
    {
        Waist = new(-5, pose.Waist.Y * 0.5f, pose.Waist.Z * 1.5f), Look = new(-2, 14 + 12 * MathF.Sin(phase * MathF.Tau), 3), Weapon = new(),
        Left = new(-0.075f, -0.360f, -0.150f, -0.80f, -0.10f, -0.45f, 0.5f, 20),
        Right = new(0.030f + 0.030f * MathF.Sin(phase * 2 * MathF.Tau), -0.235f, 0.300f, -0.25f, 0.90f, 0.20f),
    });

    /// <summary>Walks with a basket in the right hand and a child at the left.</summary>
    public static Motion Shop(float stride) => stroll.On(stride, static (phase, pose) => Swaying(pose) with
    {
        Look = new(4, 10 + 14 * MathF.Sin(phase * MathF.Tau), 0), Weapon = new(),
        Right = new(0.080f, -0.260f, 0.280f, 0, 1, 0), Left = new(0.170f, -0.320f, 0.130f, -0.30f, -0.30f, 0.80f, 0.7f),
    });

    /// <summary>Walks led by the right hand, with two steps for each of the leader's.</summary>
    public static Motion Toddle(Figure child) => toddle.On(new Puppet(child).Stride, static (phase, pose) =>
    {
        // SinCos gives the sine first: rock tilts waist and head to either side, and swing, a
        // quarter cycle ahead, moves the free left hand between -0.040 and 0.080. The right hand
        // stays raised at 0.240 for the leader to hold.
        var (rock, swing) = MathF.SinCos(phase * MathF.Tau);
        return pose with
        {
            Weapon = new(), Waist = pose.Waist + new Vector3(-2, 0, 6 * rock), Look = new(-12, 10, 6 * rock),
            Right = new(0.170f, 0.240f, 0.140f, 0.10f, 0.80f, 0.20f, 0.7f),
                Left = new(0.300f, 0.020f + 0.060f * swing, 0.200f, 0.60f, 0.70f, 0.30f, 0.1f),
        };
    });
}
