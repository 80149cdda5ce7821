/*
 * Supplies the daily motions of townspeople, in two main kinds. Those who stay in place derive a
 * few key poses by "with" from a shared resting pose and hand them with frame numbers to
 * Motion.Loop; each such list ends on the pose it began with, or the repeat would jump. Those who
 * move call On on a shared Gait with a stride and a function that changes the gait's pose by its
 * phase, where 0 to 1 is one stride. Poses and gaits are static fields set up once, while the
 * motions are built anew at each call or read.
 */
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>What people do all day in a town. Each motion repeats without end.</summary>
static partial class Trades
{
    /// <summary>The pose of standing at ease, with the weight on one leg.</summary>
    static readonly Pose idle = Gestures.Stand with
    {
        Weapon = new(), Hips = new(-0.082f, -0.036f, 0.005f), HipTurn = new(-2, 16, 10), Waist = new(-6, -22, -16), Look = new(0, 0, 7),
        LeftLeg = new() { Foot = new(0.030f, 0, 0.18f), Turn = 30, Heel = 7 }, RightLeg = new() { Foot = new(-0.045f, 0, -0.03f), Turn = 12 },
    };

    /// <summary>
    /// Sitting on a seat, with the hips 0.38 lower and both feet ahead. It copies idle during
    /// static initialisation, which runs in textual order within a file, so it has to stay below
    /// idle; in another part of this class the order would not be defined.
    /// </summary>
    static readonly Pose seated = idle with
    {
        Hips = new(0, -0.38f, -0.04f), HipTurn = new(-4, 0, 0), Waist = new(6, 0, 0), Weapon = new(),
        LeftLeg = new() { Foot = new(-0.02f, 0, 0.42f), Turn = 6 }, RightLeg = new() { Foot = new(-0.03f, 0, 0.33f), Turn = 10 },
        Left = new(0.02f, -0.36f, 0.30f, -0.30f, 0.10f, 0.90f, 0.3f),
        Right = new(0.04f, -0.36f, 0.28f, -0.30f, 0.10f, 0.90f, 0.3f),
    };

    /// <summary>
    /// Metres per second of all who walk through a town. One foot leaves the ground after the other has landed; who carries much takes short steps,
    /// and who has time long ones, so that nobody keeps step with his neighbour.
    /// </summary>
    public const float Walking = 1.4f;

    /// <summary>
    /// The three gaits of grown people share one speed and differ in their step: trudge has 27
    /// where stroll has 30 and saunter 33. Changing Walking therefore moves them together. For
    /// toddle the speed shrinks by Child.Size, and its 15 is half of stroll's 30, which gives two
    /// steps for one of the leader's.
    /// </summary>
    static readonly Gait stroll = new(Walking, 30, 0.36f, 0.44f, 0.085f, 2, 0.030f, 0.046f),
        saunter = new(Walking, 33, 0.40f, 0.48f, 0.090f, 0, 0.034f, 0.058f),
        trudge = new(Walking, 27, 0.32f, 0.41f, 0.070f, 5, 0.036f, 0.060f),
            toddle = new(Walking * Child.Size, 15, 0.22f, 0.28f, 0.070f, 2, 0.036f, 0.030f);

    /// <summary>The free arm while walking: it goes ahead with the other side's foot.</summary>
    static Arm Swing(float phase)
    {
        // Runs from -1 at phase 0, with the hand behind at z -0.14, to 1 at phase 0.5, with the
        // hand ahead at z 0.28 and 0.09 higher. The callers use it for the left arm; a right arm
        // would need the phase shifted by a half.
        var ahead = -MathF.Cos(phase * MathF.Tau);
        return new(0.09f, -0.475f + 0.045f * ahead, 0.07f + 0.21f * ahead, -0.20f, -0.40f + 0.3f * ahead, 0.90f, 0.35f, 12);
    }

    /// <summary>Lets the hips swing to the side of the foot that carries, and the shoulders against them.</summary>
    static Pose Swaying(Pose pose) => pose with
    {
        Hips = pose.Hips with { X = pose.Hips.X * 1.5f }, HipTurn = pose.HipTurn with { Z = pose.HipTurn.Z * 1.7f },
        Waist = new(pose.Waist.X - 3, pose.Waist.Y * 0.6f, pose.Waist.Z - pose.HipTurn.Z * 1.6f),
    };

    /// <summary>The pose of sitting on the ground with crossed legs.</summary>
    static readonly Pose onGround = Gestures.Sit.At(0) with { Weapon = new() };

    /// <summary>
    /// Sweeps with a long tool from right to left, and lifts it on the way back.
    /// </summary>
    public static Motion Sweep
    {
        get
        {
            var right = idle with
            {
                Grip = 1, GripAt = -0.36f, HipTurn = new(8, -8, 0), Waist = new(12, -18, 0), Look = new(20, -10, 0),
                Hips = new(-0.02f, -0.03f, 0),
                Right = new(0.04f, -0.34f, 0.24f, -0.30f, 0.90f, -0.22f),
            };
            // Derived from the right-hand pose, so the grip and the feet carry over; only trunk,
            // head and hand cross to the left.
            var left = right with
            {
                HipTurn = new(10, 10, 0), Waist = new(14, 18, 0), Look = new(22, 12, 0), Hips = new(0.03f, -0.05f, 0.02f),
                Right = new(-0.08f, -0.32f, 0.34f, 0.38f, 0.86f, -0.30f),
            };
            // The hand rises to -0.24, from -0.32, so the return to the right passes above the
            // ground instead of sweeping back.
            var lifted = left with { Waist = new(8, 4, 0), Right = new(-0.02f, -0.24f, 0.30f, 0.02f, 0.95f, -0.20f) };
            // The first stroke takes 20 frames and rests for 6, the second takes 18 and lifts at
            // once, so that the work does not look mechanical.
            return Motion.Loop((0, right), (20, left), (26, left), (34, lifted), (44, right), (62, left), (70, lifted),
                (82, right));
        }
    }

    /// <summary>
    /// Strikes three blows with the right hand while the left holds the work, then rests before
    /// lifting again.
    /// </summary>
    public static Motion Hammer
    {
        get
        {
            var holds = new Arm(-0.02f, -0.40f, 0.32f, -0.10f, 0.05f, 1);
            // Feet and left arm are settled here, and struck and rests inherit them; so the
            // holding hand stays put under the blows.
            var raised = idle with
            {
                HipTurn = new(4, -6, 0), Waist = new(4, -12, 0), Look = new(20, 4, 0), Left = holds, Hips = new(0, -0.05f, 0),
                LeftLeg = new() { Foot = new(0.05f, 0, 0.16f), Turn = 10 },
                RightLeg = new() { Foot = new(0.06f, 0, -0.14f), Turn = 24 },
                Right = new(0.12f, 0.14f, 0.12f, 0.05f, 0.75f, -0.50f),
            };
            // The hand falls from 0.14 to -0.34 and the hips sink by another 0.05, which puts the
            // body's weight into the blow.
            var struck = raised with { HipTurn = new(10, 4, 0), Waist = new(18, 6, 0), Hips = new(0, -0.10f, 0.02f),
                Right = new(-0.06f, -0.34f, 0.36f, -0.12f, -0.12f, 1) };
            var rests = struck with { Waist = new(22, 0, 0), Look = new(26, 10, 0),
                Right = new(0.06f, -0.36f, 0.26f, -0.05f, 0.10f, 1) };
            // A blow falls in 6 frames, stays 3 and takes 13 to be raised. Slower falls or quicker
            // lifts would take the force out of it. After the third, at 50, he rests from 54 to
            // 84.
            return Motion.Loop((0, raised), (6, struck), (9, struck), (22, raised), (28, struck), (31, struck), (44, raised),
                (50, struck),
                (54, rests), (84, rests), (100, raised));
        }
    }

    /// <summary>
    /// Sits with a cup, looks to the left for a while, and drinks once in 240 frames.
    /// </summary>
    public static Motion DrinkTea
    {
        get
        {
            var holds = seated with { Right = new(-0.06f, -0.28f, 0.30f, -0.20f, 0.90f, 0.20f, 0.8f) };
            // The trunk straightens and the head tips back as the hand comes up from -0.28 to
            // -0.01, so cup and mouth meet halfway.
            var drinks = holds with { Waist = new(0, 0, 0), Look = new(-12, 0, 0),
                Right = new(-0.13f, -0.01f, 0.24f, -0.40f, 0.80f, -0.30f, 0.8f) };
            var looks = holds with { Look = new(2, 34, 0), Waist = new(5, 8, 0) };
            return Motion.Loop((0, holds), (50, looks), (90, looks with { Look = new(0, 26, 0) }), (120, holds), (138, drinks),
                (162, drinks), (182, holds), (240, holds));
        }
    }

    /// <summary>
    /// Sits and tells something, with the head to the right and the right hand speaking along; the
    /// left hand keeps its place from seated.
    /// </summary>
    public static Motion Tell
    {
        get
        {
            var shows = seated with { Look = new(0, -20, 0), Waist = new(2, -8, 0),
                Right = new(0.04f, -0.22f, 0.32f, 0.40f, 0.60f, 0.50f, 0.15f) };
            var weighs = shows with { Look = new(2, -26, 4), Right = new(0.07f, -0.17f, 0.33f, 0.40f, 0.70f, 0.40f, 0.1f) };
            // The hand goes back and forth between shows and weighs until 78. From 104 to 150 it
            // lies in the lap while only the head moves, as if to hear a reply.
            return Motion.Loop((0, seated), (26, shows), (44, weighs), (62, shows), (78, weighs),
                (104, seated with { Look = new(4, -16, 0) }), (150, seated with { Look = new(2, -24, 3) }), (190, seated));
        }
    }

    /// <summary>Stands and talks to somebody.</summary>
    public static Motion Talk
    {
        get
        {
            // Listening stands on the mirrored pose and answering on the plain one, so he shifts
            // his weight to the other leg whenever the turn to speak changes, between 90 and 118
            // and again from 204 to 232.
            var listens = idle.Mirrored with { Look = new(4, 8, -5), Left = Bearing.folded, Right = Bearing.folded };
            var nods = listens with { Look = new(14, 8, -5) };
            var answers = idle with { Look = new(2, 8, 4), Left = Bearing.akimbo, Right = new(0.02f, -0.21f, 0.30f, 0.30f, 0.70f, 0.40f, 0.15f) };
            var weighs = answers with { Waist = new(-3, -8, -9), Right = new(0.06f, -0.16f, 0.31f, 0.35f, 0.75f, 0.35f, 0.1f) };
            var laughs = answers with { Waist = new(-10, -6, -6), Look = new(-8, 8, 2), Right = acrossBelly };
            // Two nods at 58 and 78 belong to the listening, and the laugh from 190 to 204 dips
            // once at 197. The last 38 frames hold still before the repeat.
            return Motion.Loop((0, listens), (46, listens with { Look = new(2, 16, -3) }), (58, nods), (68, listens), (78, nods), (90, listens),
                (118, answers), (136, weighs), (152, answers), (166, weighs), (190, laughs), (197, laughs with { Waist = new(-6, -6, -6) }),
                (204, laughs), (232, listens), (270, listens));
        }
    }

    /// <summary>
    /// Waits behind goods, looks to either side, shows them with a sweep of the right hand and
    /// calls out. The left hand stays on the hip in each pose.
    /// </summary>
    public static Motion Hawk
    {
        get
        {
            var waits = idle with { Look = new(0, 12, 4), Left = Bearing.akimbo, Right = Bearing.atSash };
            var shows = idle with { HipTurn = new(5, 6, 4), Waist = new(8, 2, -6), Look = new(10, 0, 0), Left = Bearing.akimbo,
                Right = new(0.04f, -0.27f, 0.36f, 0.50f, 0.60f, 0.30f, 0.1f) };
            // The waist turns from 2 to -14 degrees while the hand goes 0.10 outward, which
            // together draw the hand along the goods to the right.
            var along = shows with { Waist = new(8, -14, -6), Right = new(0.14f, -0.26f, 0.34f, 0.60f, 0.60f, 0.30f, 0.1f) };
            var calls = waits with { Waist = new(-6, -10, -8), Look = new(-6, 14, 0),
                Right = new(-0.08f, 0.06f, 0.22f, -0.30f, 0.90f, 0.10f, 0.15f) };
            return Motion.Loop((0, waits), (60, waits with { Look = new(0, -14, 4) }), (84, shows), (104, along), (124, shows), (150, calls),
                (180, calls), (206, waits), (240, waits));
        }
    }

    /// <summary>
    /// Sits on the ground and plays a zither, with the right hand plucking and the left pressing,
    /// and sings in between.
    /// </summary>
    public static Motion PlayZither
    {
        get
        {
            var plays = onGround with { Waist = new(12, 0, 0), Look = new(20, 8, 0),
                Left = new(0.12f, -0.34f, 0.36f, -0.10f, -0.30f, 0.95f, 0.35f), Right = new(0.02f, -0.33f, 0.37f, -0.10f, -0.30f, 0.95f, 0.35f) };
            // Changes the right arm alone, so that it can also be laid over presses, as the key at
            // 38 does to pluck while the left hand presses.
            var plucks = plays with { Right = new(0.08f, -0.24f, 0.36f, 0.10f, -0.10f, 1, 0.6f) };
            var presses = plays with { Waist = new(15, 8, 3), Look = new(24, 14, 4), Left = new(0.26f, -0.33f, 0.34f, 0.10f, -0.35f, 0.95f, 0.2f) };
            // The right hand leaves the strings for a gesture, while the left one keeps its place
            // from plays.
            var sings = plays with { Waist = new(2, -6, -4), Look = new(-10, -16, -6), Right = new(0.24f, -0.10f, 0.38f, 0.40f, 0.30f, 0.9f, 0.2f) };
            return Motion.Loop((0, plays), (8, plucks), (14, plays), (22, plucks), (28, presses),
                (38, presses with { Right = plucks.Right }), (44, presses),
                (58, plays), (64, plucks), (70, plays), (84, sings), (108, sings with { Look = new(-8, 10, 5) }), (122, plays));
        }
    }

    /// <summary>Sits before a musician, and claps in time.</summary>
    public static Motion Listen
    {
        get
        {
            var sits = onGround with { Waist = new(2, 0, 4), Look = new(-6, 0, 4),
                Left = new(-0.06f, -0.16f, 0.30f, -0.1f, 0.8f, 0.5f, 0.05f), Right = new(-0.06f, -0.16f, 0.30f, -0.1f, 0.8f, 0.5f, 0.05f) };
            // Both hands move from -0.06 to -0.17. Since x counts outward from each side, a
            // negative value crosses the middle, and the palms meet.
            var claps = sits with { Waist = new(2, 0, -4), Look = new(-6, 0, -4), Left = new(-0.17f, -0.16f, 0.30f, -0.1f, 0.8f, 0.5f, 0.05f),
                Right = new(-0.17f, -0.16f, 0.30f, -0.1f, 0.8f, 0.5f, 0.05f) };
            // Claps fall at 10 and 30 of 40 frames, so the distance of 20 also holds across the
            // repeat. The body leans from one side to the other between them.
            return Motion.Loop((0, sits), (10, claps), (20, sits with { Waist = new(2, 0, -3) }),
                (30, claps with { Waist = new(2, 0, 4) }), (40, sits));
        }
    }

    /// <summary>Sits over a board game.</summary>
    public static Motion PlayGame(int lag)
    {
        // Bends over the board. The lag moves the turn within a loop of fixed length, so that two
        // players with different lags take turns: with 0 the hand reaches out at 34, with 100 at
        // 134.
        var broods = onGround with { Waist = new(18, 0, 0), Look = new(26, 0, 0),
            Right = new(-0.14f, -0.02f, 0.22f, -0.30f, 0.80f, -0.20f, 0.6f), Left = new(0.08f, -0.40f, 0.24f, -0.40f, 0, 0.9f, 0.3f) };
        var reaches = broods with { Waist = new(26, 0, 0), Right = new(-0.06f, -0.20f, 0.52f, -0.1f, -0.2f, 1, 0.5f) };
        // Only lowers the hand by 0.10 and tilts it, at the same spot over the board, so the piece
        // goes straight down.
        var sets = reaches with { Right = new(-0.06f, -0.30f, 0.52f, -0.1f, -0.4f, 0.9f, 0.4f) };
        var triumphs = broods with { Waist = new(-10, 0, 0), Look = new(-14, 0, 0), Right = new(0.22f, -0.10f, 0.30f, 0.50f, 0.70f, 0.30f, 0.1f),
            Left = new(0.22f, -0.12f, 0.30f, 0.50f, 0.70f, 0.30f, 0.1f) };
        // The keys have to rise: lag + 104 must stay below 220, so lags from 0 to 115 fit. A
        // greater one would put the last turn beyond the closing key.
        return Motion.Loop((0, broods), (lag + 20, broods), (lag + 34, reaches), (lag + 42, sets), (lag + 50, sets), (lag + 66, triumphs),
            (lag + 86, triumphs with { Look = new(-8, 12, 0) }),
            (lag + 104, broods), (220, broods));
    }

    /// <summary>Looks on at a game, and laughs.</summary>
    public static Motion Laugh
    {
        get
        {
            var ponders = idle with { HipTurn = new(3, 8, 6), Waist = new(5, -10, -9), Look = new(12, 0, 6),
                Right = Bearing.atChin, Left = acrossBelly };
            // Stands on the mirrored pose, so he changes legs as he goes over from pondering to
            // following the game.
            var follows = idle.Mirrored with { Waist = new(2, 10, 9), Look = new(12, -4, -6), Left = Bearing.folded, Right = Bearing.folded };
            var laughs = ponders with { HipTurn = new(-3, 6, 5), Waist = new(-9, -8, -7), Look = new(-8, 4, 2), Right = acrossBelly,
                Left = Bearing.akimbo };
            var shakes = laughs with { Waist = new(-4, -8, -7), Look = new(-3, 4, 2) };
            // The laugh shakes every 6 frames from 176 to 200, by raising and lowering the chest 5
            // degrees.
            return Motion.Loop((0, ponders), (60, ponders with { Look = new(10, 12, 4) }), (92, follows),
                (150, follows with { Look = new(10, -14, -4) }),
                (176, laughs), (182, shakes), (188, laughs), (194, shakes), (200, laughs), (226, ponders), (250, ponders));
        }
    }

    /// <summary>Fills a bowl and reaches it over the table, when <see cref="Dine"/> takes it.</summary>
    public static Motion Cook
    {
        get
        {
            var stands = idle with { HipTurn = new(4, 0, 0), Waist = new(8, 8, 0), Look = new(18, 10, 0),
                Left = new(0.02f, -0.34f, 0.34f, -0.2f, 0.3f, 0.9f, 0.3f) };
            var lifts = stands with { Waist = new(10, -16, 0), Look = new(14, -22, 0), Right = new(0.16f, -0.02f, 0.42f, 0.2f, 0.5f, 0.8f) };
            var fills = stands with { Waist = new(16, -8, 0), Look = new(24, -10, 0), Right = new(0.06f, -0.20f, 0.44f, -0.1f, -0.3f, 0.9f) };
            // Both hands reach 0.54 ahead at a height of -0.16, close to where the hands in Dine
            // wait at 0.52 and 0.50. Moving either side opens a gap at the handover.
            var offers = stands with { HipTurn = new(8, 0, 0), Waist = new(16, 4, 0), Look = new(2, 4, 0),
                Right = new(-0.10f, -0.16f, 0.54f, -0.1f, 0.4f, 0.9f, 0.4f), Left = new(-0.08f, -0.16f, 0.54f, -0.1f, 0.4f, 0.9f, 0.4f) };
            // The bowl is held out from 100 to 126, which encloses the 104 to 122 in which Dine
            // takes it. Both motions last 216 frames and have to begin together.
            return Motion.Loop((0, stands), (18, lifts), (38, lifts), (52, fills), (64, lifts), (76, fills), (100, offers), (126, offers),
                (148, stands with { Look = new(-2, 0, 0) }), (176, fills), (196, stands with { Waist = new(8, 20, 0) }), (216, stands));
        }
    }

    /// <summary>Takes a bowl from <see cref="Cook"/>, eats standing and gives it back.</summary>
    public static Motion Dine
    {
        get
        {
            var waits = idle with { Look = new(6, 0, 0), Right = new(0, -0.30f, 0.30f, -0.20f, 0.90f, 0.20f, 0.8f) };
            var takes = waits with { HipTurn = new(8, 0, 0), Waist = new(12, 0, 0), Right = new(-0.08f, -0.20f, 0.52f, -0.1f, 0.90f, 0.20f, 0.8f),
                Left = new(-0.06f, -0.22f, 0.50f, -0.1f, 0.4f, 0.9f, 0.4f) };
            // The bowl comes up to -0.03 and close to the body with both hands, so the head needs
            // to tip back by only 6 degrees.
            var eats = waits with { Look = new(-6, 0, 0), Right = new(-0.13f, -0.03f, 0.25f, -0.30f, 0.90f, -0.10f, 0.8f),
                Left = new(-0.12f, -0.05f, 0.26f, -0.3f, 0.7f, 0.3f, 0.5f) };
            // Looks aside until shortly before the bowl arrives, eats from 158 to 190, and lowers
            // his head for a moment at 180.
            return Motion.Loop((0, waits), (84, waits with { Look = new(2, 22, 0) }), (104, takes), (122, takes),
                (144, waits), (158, eats), (172, eats),
                (180, eats with { Look = new(0, 0, 0) }), (190, eats), (206, waits), (216, waits));
        }
    }

    /// <summary>Walks under a parasol that leans on the right shoulder.</summary>
    public static Motion Promenade(float stride) => saunter.On(stride, static (phase, pose) => Swaying(pose) with
    {
        Look = new(0, 16 * MathF.Sin(phase * MathF.Tau), 0), Weapon = new(),
        Right = new(-0.02f, -0.24f, 0.24f, -0.05f, 0.95f, -0.22f),
        Left = Swing(phase),
    });

    /// <summary>
    /// Walks with the right hand held out in front while the left arm swings. Swaying supplies hips
    /// and waist, which this leaves alone: a hip tilt of 5 becomes 8.5, and the waist takes 8 off,
    /// so the shoulders stay nearly level and the carried thing steady.
    /// </summary>
    public static Motion Light(float stride) => stroll.On(stride, static (phase, pose) => Swaying(pose) with
    {
        Look = new(4, 12 * MathF.Sin(phase * MathF.Tau), 0), Weapon = new(),
        Right = new(0.10f, -0.20f, 0.36f, 0, 1, 0),
        Left = Swing(phase),
    });

    /// <summary>Walks bowed under a load on the back, with both hands at its straps.</summary>
    public static Motion Haul(float stride) => trudge.On(stride, static (_, pose) => pose with
    {
        Waist = pose.Waist with { X = 13, Y = pose.Waist.Y * 0.4f }, Look = new(-4, 0, 0), Weapon = new(),
        Right = new(-0.03f, -0.16f, 0.17f, -0.4f, 0.7f, 0.2f), Left = new(-0.03f, -0.16f, 0.17f, -0.4f, 0.7f, 0.2f),
    });

    /// <summary>Walks bent under a sack on the shoulders.</summary>
    public static Motion Shoulders(float stride) => trudge.On(stride, static (phase, pose) => pose with
    {
        Waist = pose.Waist with { X = 22, Y = pose.Waist.Y * 0.4f }, Look = new(-16, 6 * MathF.Sin(phase * MathF.Tau), 0), Weapon = new(),
        Right = new(0.14f, 0.14f, 0.10f, -0.60f, 0.50f, -0.20f, 0.6f, 20), Left = new(0.14f, 0.14f, 0.10f, -0.60f, 0.50f, -0.20f, 0.6f, 20),
    });

    /// <summary>Metres per second of children at play, before they are shortened from grown people.</summary>
    public const float Scampering = 3.6f;

    /// <summary>
    /// Holds no measure of a figure: Romp hands in the child's own stride, taken from a Puppet, so
    /// one gait serves children of different sizes.
    /// </summary>
    static readonly Gait scamper = new(Scampering, 15, 0.40f, 0.50f, 0.42f, 13, 0.110f, 0.030f);

    /// <summary>Runs as children do, with many short steps.</summary>
    public static Motion Romp(Figure child) => scamper.On(new Puppet(child).Stride, static (phase, pose) =>
    {
        // The body rocks with the sine, and the raised arms pump against each other with the
        // cosine: at phase 0 the right hand is at 0.15 and the left at 0.16, half a stride later
        // at 0.29 and -0.04.
        var (rock, swing) = MathF.SinCos(phase * MathF.Tau);
        return pose with
        {
            Weapon = new(), Waist = pose.Waist + new Vector3(-4, 0, 9 * rock), Look = new(-10, 12 * rock, 6 * rock),
            Right = new(0.26f, 0.22f - 0.07f * swing, 0.16f, 0.3f, 0.9f, 0.2f), Left = new(0.34f, 0.06f + 0.10f * swing, 0.12f, 0.7f, 0.6f,
                0.3f, 0.1f),
        };
    });

    /// <summary>Three blows over and over, as a master wants them.</summary>
    public static Motion Practise(int firstBlow) =>
        Fight.Attack(Style.Of(WeaponKind.Sabre), [18, 40, 66], firstBlow) with { Wrap = "loop" };

    /// <summary>Metres per second of those who carry a dragon, and the short steps they take.</summary>
    public const float Prancing = 2.2f;

    /// <summary>
    /// Sets the steps only; how long the motion lasts is decided in HoldUp by the dragon.
    /// </summary>
    static readonly Gait prance = new(Prancing, 21, 0.30f, 0.32f, 0.22f, 5, 0.055f, 0.060f);

    /// <summary>
    /// Runs under a part of the silk dragon, which both hands hold up on a pole. He crouches as often as the dragon's wave passes over him.
    /// </summary>
    public static Motion HoldUp(float stride)
    {
        // The pose passes unchanged here, because the crouching follows the dragon's time and not
        // the phase of a step.
        var steps = prance.On(stride, static (_, pose) => pose);
        // The copy gets the dragon's length and a new At, while the lambda still asks the first
        // motion for the legs, so it does not call itself. The time it hands on runs over the
        // dragon's seconds, not the gait's own length.
        return steps with { Length = PoleDragon.Seconds, At = time =>
        {
            // The sway runs a fifth of the period ahead of the lift: at time 0 the lift is 0 and
            // the sway already 0.95. The hips get 0.05 * lift - 0.05, so they sink by up to 0.10
            // but never rise above the gait. The hand uses PoleDragon.Rises, so the pole follows
            // the dragon's own height.
            var (lift, (sway, _)) = (MathF.Sin(time / PoleDragon.Seconds * MathF.Tau), MathF.SinCos((time / PoleDragon.Seconds + 0.2f) * MathF.Tau));
            var pose = steps.At(time);
            return pose with
            {
                Hips = pose.Hips + new Vector3(0, 0.05f * lift - 0.05f, 0), Waist = new(4 - 12 * lift, pose.Waist.Y * 0.3f + 10 * sway, 5 * sway),
                Look = new(-14 - 8 * lift, 24 * sway, 0), Weapon = new(), Grip = 1, GripAt = -0.34f,
                Right = new(-0.10f, 0.06f + PoleDragon.Rises * lift, 0.31f - 0.06f * lift, 0.10f * sway, 1, 0.04f),
            };
        } };
    }

    /// <summary>
    /// Beats a drum with both hands in turn, then lifts both arms for one great blow.
    /// </summary>
    public static Motion Drum
    {
        get
        {
            var stands = idle with { Hips = new(0, -0.10f, 0), HipTurn = new(4, 0, 0), Waist = new(6, 0, 0), Look = new(2, 0, 0),
                LeftLeg = new() { Foot = new(0.16f, 0, 0.08f), Turn = 22 }, RightLeg = new() { Foot = new(0.16f, 0, -0.08f), Turn = 26 } };
            var (highRight, lowRight) = (new Arm(0.16f, 0.26f, 0.16f, 0.10f, 0.90f, -0.30f), new Arm(-0.04f, -0.02f, 0.46f, -0.10f, 0.10f, 1));
            // The same arms serve the left side, because x counts outward on either side.
            var (highLeft, lowLeft) = (highRight, lowRight);
            var right = stands with { Waist = new(8, 14, 0), Right = lowRight, Left = highLeft };
            var left = stands with { Waist = new(8, -14, 0), Right = highRight, Left = lowLeft };
            // Only the hands are replaced, so the direction of the arms stays. They go up to 0.44
            // as the hips rise to -0.02, to make the drop to -0.16 in crash deep.
            var both = stands with { Hips = new(0, -0.02f, 0), Waist = new(-10, 0, 0), Look = new(-14, 0, 0),
                Right = highRight with { Hand = new(0.20f, 0.44f, 0.06f) }, Left = highLeft with { Hand = new(0.20f, 0.44f, 0.06f) } };
            var crash = stands with { Hips = new(0, -0.16f, 0.03f), Waist = new(16, 0, 0), Right = lowRight, Left = lowLeft };
            // The strokes come 8 frames apart, with a quick pair at 20 and 24. The lift is held
            // from 48 to 56, and the crash takes just 5 frames.
            return Motion.Loop((0, right), (8, left), (16, right), (20, left), (24, right), (32, left), (40, right), (48, both),
                (56, both), (61, crash), (66, crash), (74, left), (80, right));
        }
    }

    /// <summary>
    /// Plays a flute held to the right, and sways to the tune.
    /// </summary>
    public static Motion Flute
    {
        get
        {
            // The left hand crosses the body (x -0.26) to the right side, where the right hand is.
            // sways and rises leave both arms alone, so the hands keep their distance along the
            // flute.
            var plays = idle with { Waist = new(-2, 10, 3), Look = new(4, 0, 5), HipTurn = new(0, -6, 0),
                Right = new(0.14f, 0.11f, 0.17f, -0.30f, 0.30f, 0.90f, 0.5f), Left = new(-0.26f, 0.10f, 0.20f, -0.40f, 0.50f, 0.70f, 0.5f) };
            var sways = plays with { Hips = new(0.05f, -0.02f, 0), Waist = new(3, 2, -5), Look = new(8, 0, 2) };
            var rises = plays with { Hips = new(-0.03f, 0, 0), Waist = new(-8, 14, 5), Look = new(-4, 0, 6) };
            return Motion.Loop((0, plays), (34, sways), (66, rises), (92, plays), (120, sways with { Waist = new(6, 6, -3) }), (150, plays));
        }
    }

    /// <summary>Greets passers-by with joined hands and a bow, and looks after them.</summary>
    public static Motion Welcome
    {
        get
        {
            var stands = idle with { Left = Bearing.inSleeve, Right = Bearing.inSleeve };
            var hands = stands with { Left = new(-0.17f, -0.14f, 0.32f, -0.25f, 0.90f, 0.25f, 0.05f),
                Right = new(-0.15f, -0.15f, 0.33f, -0.45f, 0.80f, 0.30f) };
            // The hips move back by 0.07 as the trunk bends forward, or he would seem to tip over
            // his feet.
            var bows = hands with { HipTurn = new(18, 0, 0), Waist = new(16, 0, 0), Look = new(18, 0, 0), Hips = new(0, -0.02f, -0.07f) };
            var waves = stands with { Look = new(-4, 6, 4), Left = Bearing.atSash, Right = new(0.09f, 0.03f, 0.24f, 0.15f, 0.95f, 0.10f, 0.05f) };
            var back = waves with { Right = new(0.15f, 0.02f, 0.23f, 0.45f, 0.85f, 0.10f, 0.05f) };
            // The bow goes through hands on the way down and up, so the palms join before it and
            // part after it. Waving then changes sides every 8 frames until 114.
            return Motion.Loop((0, stands), (16, hands), (30, bows), (44, bows), (58, hands), (74, waves), (82, back), (90, waves),
                (98, back), (106, waves), (114, back), (132, stands), (170, stands with { Look = new(0, -18, 0) }), (196, stands));
        }
    }

    /// <summary>
    /// Dances with wide sleeves or the like on one spot, from low turns to an open stretch and a
    /// hidden face.
    /// </summary>
    public static Motion Dance
    {
        get
        {
            // The legs are set here alone, and the other poses inherit them: the feet stay put
            // while hips, trunk and arms do the dancing.
            var rests = idle with { Hips = new(0.04f, -0.05f, 0), HipTurn = new(0, 16, 4), Waist = new(-4, 12, 8), Look = new(0, 10, 8),
                Right = new(0.16f, 0.34f, 0.16f, -0.20f, 0.90f, 0.20f), Left = new(0.36f, -0.16f, 0.16f, 0.90f, -0.10f, 0.30f, 0.1f),
                LeftLeg = new() { Foot = new(0.02f, 0, 0.20f), Turn = 20, Heel = 12 }, RightLeg = new() { Foot = new(0.04f, 0, -0.06f), Turn = 24 } };
            var sinks = rests with { Hips = new(-0.05f, -0.16f, 0), HipTurn = new(4, -22, -4), Waist = new(10, -26, -10), Look = new(8, -20, -8),
                Right = new(0.34f, -0.20f, 0.22f, 0.70f, 0.40f, 0.50f), Left = new(-0.06f, 0.10f, 0.38f, -0.60f, 0.70f, 0.20f, 0.1f) };
            var opens = rests with { Hips = new(0, 0, 0.02f), HipTurn = new(-2, 0, 0), Waist = new(-14, 0, 0), Look = new(-14, 0, 0),
                Right = new(0.42f, 0.14f, 0.06f, 0.60f, 0.80f, 0.10f), Left = new(0.42f, 0.14f, 0.06f, 0.80f, 0.50f, 0.10f, 0.1f) };
            var hides = rests with { HipTurn = new(2, 24, 0), Waist = new(6, 22, 6), Look = new(10, -22, 6),
                Right = new(-0.14f, 0.04f, 0.32f, -0.30f, 0.90f, 0.10f), Left = new(0.10f, -0.20f, 0.30f, -0.50f, 0.20f, 0.80f, 0.1f) };
            // Goes back by way of opens and sinks, so no long leap is left between hides and
            // rests. At 116 the hips are turned by -20 already, on the way to the -22 of sinks.
            return Motion.Loop((0, rests), (26, sinks), (50, opens), (70, hides), (92, hides with { Look = new(4, -28, 10) }),
                (116, opens with { HipTurn = new(0, -20, 0) }), (140, sinks), (166, rests));
        }
    }

    /// <summary>Walks with a yoke on the right shoulder, one hand on it.</summary>
    public static Motion Carry(float stride) => trudge.On(stride, static (phase, pose) => pose with
    {
        Waist = pose.Waist with { X = 6, Y = pose.Waist.Y * 0.3f }, Weapon = new(),
        Right = new(-0.02f, 0.02f, 0.30f, -0.60f, 0.60f, 0.10f),
        Left = Swing(phase),
    });
}
