/*
 * Describes the motions of a four-legged animal on the spot as stances at numbered frames, which
 * BeastDrawer turns into clips. A stance holds departures from rest: trunk and feet in shares of
 * the animal's height, joints in degrees. The static stances are shared by all animals, while
 * Lowered and OnItsSide read the measures of the beast. Methods that take a hit frame place their
 * keys before and after it, so the hit must leave room for the run-up. Breathe differs from the
 * rest by computing its pose from the time.
 */
namespace Vantor.ContentArt.Creatures;

/// <summary>What a four-legged animal does on the spot.</summary>
sealed partial class BeastActs(Beast beast)
{
    /// <summary>
    /// The resting pose. Others name just what departs from it, and most motions start or end here
    /// so that clips join up.
    /// </summary>
    static readonly Stance stand = new();

    /// <summary>
    /// Names no feet, so they stay at rest while the trunk sinks and draws back over them.
    /// </summary>
    static readonly Stance crouch = new()
    {
        Trunk = new(0, -0.14f, -0.08f), Turn = new(4, 0, 0), Neck = new(14, 0, 0), Head = new(-16, 0, 0),
            TailRise = -20,
    };

    /// <summary>The trunk's place while the animal lies on its side: as high as it is thick.</summary>
    Vector3 OnItsSide => new(0.06f, beast.Thickness - beast.Rig.Joint(0).Y / beast.Height, 0);

    public BeastMotion Idle => Breathe(stand, 4);

    /// <summary>
    /// Adds breathing and swaying to a pose. The waves make two rounds and one round per clip, so
    /// they meet their start again at the end; other factors must be whole rounds too. With 4
    /// seconds, a breath takes 2.
    /// </summary>
    static BeastMotion Breathe(Stance pose, float seconds, float depth = 1) => new BeastMotion(seconds, time =>
    {
        // At 0.5 of 4 seconds this is sin(π/2) = 1, and the trunk is 0.016 below the pose; at -1
        // it is level with it. A depth above 1 would lift it higher than the pose.
        var breath = MathF.Sin(time / seconds * 4 * MathF.PI) * depth;
        // Sine and cosine lie a quarter round apart, so the head is turned furthest when the trunk
        // passes its middle. At time 0 the neck is therefore already 9 degrees to the side at full
        // depth.
        var (sway, late) = MathF.SinCos(time / seconds * 2 * MathF.PI);
        // Depth scales the breath, the turning of neck and head, and the tail's swing; the sway of
        // trunk and back remains even at depth 0.
        return pose with
        {
            Trunk = pose.Trunk + new Vector3(sway * 0.012f, -0.008f - 0.008f * breath, 0),
                Turn = pose.Turn + new Vector3(0, 0, sway * 1.2f),
            Bend = pose.Bend + new Vector3(1.6f * breath, sway * 3, 0),
            Neck = pose.Neck + new Vector3(4 - 3 * breath, late * 9 * depth, 0),
            Head = pose.Head + new Vector3(3 * breath - 2, late * 11 * depth, sway * 3), TailSide = pose.TailSide + sway * 24
            * depth, TailRise = pose.TailRise + breath * 4,
        };
    }) { Wrap = "loop" };

    /// <summary>Looks round to both sides and smells the wind.</summary>
    public BeastMotion LookAround
    {
        get
        {
            var left = stand with { Bend = new(0, 8, 0), Neck = new(-6, 30, 0), Head = new(0, 18, 6), TailSide = -18 };
            var up = stand with { Neck = new(-22, -8, 0), Head = new(-14, 0, 0), TailRise = 14 };
            var right = stand with { Bend = new(0, -7, 0), Neck = new(2, -32, 0), Head = new(2, -14, -6),
                TailSide = 20 };
            // Both looks are held, 22 and 18 frames, and the head dips by 6 degrees and returns
            // between frames 54 and 74 for the smelling.
            return BeastMotion.Loop((0, stand), (16, left), (38, left), (54, up),
                (66, up with { Head = new(-8, 0, 0) }), (74, up), (90, right), (108, right), (126, stand));
        }
    }

    /// <summary>Stands with the muzzle on the ground.</summary>
    Stance Lowered => beast.IsRunner ? stand with
    {
        Trunk = new(0, -0.02f, 0), Turn = new(3, 0, 0), Bend = new(4, 0, 0), Neck = new(beast.NeckToGround, 0, 0),
            Head = new(-beast.NeckToGround * 0.8f, 0, 0),
        LeftFore = new() { At = new(0.02f, 0, 0.16f) }, RightFore = new() { At = new(0.02f, 0, -0.08f) },
            LeftHind = new() { At = new(0.01f, 0, -0.05f) }, RightHind = new() { At = new(0.01f, 0, 0.07f) },
    } : stand with
    {
        Trunk = new(0, -0.07f, 0), Turn = new(7, 0, 0), Bend = new(6, 0, 0), Neck = new(beast.NeckToGround, 0, 0),
        Head = new(-beast.NeckToGround * 0.35f, 0, 0),
        LeftFore = new() { At = new(0.03f, 0, 0.07f) }, RightFore = new() { At = new(0.03f, 0, -0.03f) },
    };

    /// <summary>Crops the grass to both sides, and now and then listens.</summary>
    public BeastMotion Graze
    {
        get
        {
            // Kept in a local because Lowered builds a new stance at each read.
            var down = Lowered;
            // The sideways turn is added to the animal's own neck angle, so the muzzle stays near
            // the ground for short and long necks alike.
            var (left, right) = (down with { Neck = down.Neck + new Vector3(-3, 13, 0), TailSide = 16 },
                down with { Neck = down.Neck + new Vector3(-5, -12, 0), TailSide = -16 });
            // A bite lifts the neck by 5 degrees with the jaw open; going back to down closes it.
            var (bite, look) = (down with { Jaw = 7, Neck = down.Neck - new Vector3(5, 0, 0) },
                stand with { Neck = new(-14, 24, 0), Head = new(-8, 10, 0), TailRise = 16 });
            // The loop begins and ends with the head down, not in stand. Listening lasts from 176
            // to 286, turning to the other side after frame 226.
            return BeastMotion.Loop((0, down), (14, bite), (22, left), (46, left with { Jaw = 7 }), (54, left), (84, down), (96, bite),
                (106, right), (140, right with { Jaw = 7 }),
                (150, down), (176, look), (226, look), (240, look with { Neck = new(-12, -20, 0) }),
                (286, look with { Neck = new(-12, -20, 0) }), (314, down));
        }
    }

    /// <summary>Listens because it heard somebody: holds its head high, turns it to both sides, and crops a little in between.</summary>
    public BeastMotion Watch
    {
        get
        {
            // One forefoot stands slightly ahead, so the animal doesn't look squarely placed. Both
            // side looks inherit it, which keeps the feet still while the head turns.
            var high = stand with { Neck = new(-12, 0, 0), Head = new(-4, 0, 0), TailRise = 16, LeftFore = new() { At = new(0.01f, 0, 0.05f) } };
            var (left, right) = (high with { Neck = new(-12, 26, 0), Head = new(-6, 16, 4), TailSide = 20 },
                high with { Neck = new(-10, -28, 0), Head = new(-4, -14, -4), TailSide = -18 });
            var bite = Lowered with { Jaw = 7, Neck = Lowered.Neck - new Vector3(4, 0, 0) };
            // The head is up for the first 300 of 374 frames; the single bite at 338 sits between
            // two lowered keys.
            return BeastMotion.Loop((0, high), (50, high), (62, left), (128, left), (144, right), (206, right), (222, high), (300, high),
                (326, Lowered), (338, bite), (348, Lowered), (374, high));
        }
    }

    /// <summary>
    /// Lowers its head once, takes three bites 9 frames apart and stands up again. Unlike Graze it
    /// starts and ends in stand, so it can play between other motions.
    /// </summary>
    public BeastMotion Eat
    {
        get
        {
            var down = Lowered;
            var bite = down with { Jaw = 20, Neck = down.Neck - new Vector3(4, 0, 0) };
            return BeastMotion.Keys((0, stand), (14, down), (18, bite), (22, down), (27, bite), (31, down), (36, bite),
                (40, down), (56, stand));
        }
    }

    /// <summary>Leaps ahead, snaps and tears, and is back out of reach; the teeth close on the frame of the hit.</summary>
    public BeastMotion Bite(int hit)
    {
        // Draws the trunk back by 0.13 first, so that the leap to 0.46 covers more ground.
        var draw = crouch with { Trunk = new(0, -0.16f, -0.13f), Jaw = 8, Neck = new(-8, 0, 0), Head = new(2, 0, 0) };
        // The hind feet aren't named and stay at rest, pushing off, while both forefeet are in the
        // air at different heights.
        var fly = stand with
        {
            Trunk = new(0, 0.03f, 0.24f), Turn = new(-9, 0, 0), Neck = new(2, 0, 0), Head = new(-10, 0, 0), Jaw = 42,
                TailRise = 34,
            LeftFore = new() { At = new(0.04f, 0.16f, 0.42f), Fold = 30 },
            RightFore = new() { At = new(0.04f, 0.11f, 0.32f), Fold = 44 },
        };
        // All four feet land ahead with the trunk. The clip itself carries the animal forward and
        // back again.
        var shut = stand with
        {
            Trunk = new(0, -0.08f, 0.46f), Turn = new(6, 0, 0), Neck = new(24, 6, 0), Head = new(-14, 0, 10), Jaw = 2,
                TailRise = 24,
            LeftFore = new() { At = new(0.04f, 0, 0.54f) }, RightFore = new() { At = new(0.04f, 0, 0.42f) },
            LeftHind = new() { At = new(0.02f, 0, 0.32f) }, RightHind = new() { At = new(0.02f, 0, 0.18f) },
        };
        // Keeps the feet of shut, so the animal pulls with trunk, neck and head against planted
        // legs.
        var tear = shut with { Trunk = new(0, -0.10f, 0.40f), Bend = new(0, -6, 0), Neck = new(16, -16, 0),
            Head = new(-10, -12, -18) };
        // Built on crouch, which brings the feet back to rest while the trunk is still 0.10 ahead.
        var retreat = crouch with { Trunk = new(0, -0.12f, 0.10f), Neck = new(2, 4, 0), Jaw = 14 };
        // Needs a hit above 7 to keep the frames in rising order. With 15 the keys fall on 0, 8,
        // 12, 15, 19, 22, 28 and 35.
        return BeastMotion.Keys((0, stand), (hit - 7, draw), (hit - 3, fly), (hit, shut), (hit + 4, tear),
            (hit + 7, shut with { Neck = new(20, 10, 0) }), (hit + 13, retreat), (hit + 20, stand));
    }

    /// <summary>
    /// Must stay above rear, because static fields are set in the order they are written and rear
    /// copies this one.
    /// </summary>
    static readonly Paw raised = new() { At = new(0.04f, 0.12f, 0.22f), Fold = 40, Carried = 1 };

    /// <summary>
    /// The right forefoot is a little higher and further ahead, so the forelegs don't move as a
    /// pair. The hind feet match those in slam and stay planted on the way down.
    /// </summary>
    static readonly Stance rear = stand with
    {
        Trunk = new(0, 0.10f, -0.12f), Turn = new(-44, 0, 0), Bend = new(-6, 0, 0), Neck = new(16, 0, 0),
            Head = new(14, 0, 0), Jaw = 26, TailRise = 30, LeftFore = raised,
            RightFore = raised with { At = raised.At + new Vector3(0, 0.06f, 0.05f) },
        LeftHind = new() { At = new(0.02f, 0, 0.10f) }, RightHind = new() { At = new(0.02f, 0, 0.02f) },
    };

    /// <summary>
    /// Shares its hind feet with rear; changing them in one place makes them slide during the blow.
    /// </summary>
    static readonly Stance slam = stand with
    {
        Trunk = new(0, -0.13f, 0.20f), Turn = new(10, 0, 0), Neck = new(20, 0, 0), Head = new(-20, 0, 0), Jaw = 34,
            TailRise = 24,
        LeftFore = new() { At = new(0.05f, 0, 0.30f) }, RightFore = new() { At = new(0.05f, 0, 0.22f) },
        LeftHind = new() { At = new(0.02f, 0, 0.10f) }, RightHind = new() { At = new(0.02f, 0, 0.02f) },
    };

    static readonly Stance call = stand with
    {
        Turn = new(-5, 0, 0), Neck = new(-34, 0, 0), Head = new(-18, 0, 0), Jaw = 30, TailRise = 16,
    };

    /// <summary>
    /// Needs a hit above 13. With 18 it crouches at 5, rears at 13, strikes at 18 and stands again
    /// at 38.
    /// </summary>
    public BeastMotion Pounce(int hit) => BeastMotion.Keys((0, stand), (hit - 13, crouch), (hit - 5, rear), (hit, slam),
        (hit + 6, slam with { Jaw = 12 }), (hit + 20, stand));

    /// <summary>A horse that hears the battle: it rears up, beats the air with its hooves, comes down, dances on the spot and rears again.</summary>
    public static BeastMotion Rear
    {
        get
        {
            var gathers = crouch with { Turn = new(-4, 0, 0), Neck = new(-6, 0, 0), Head = new(18, 0, 0), TailRise = 10 };
            // One foreleg strikes out while the other is drawn up; it sits on its hocks, with both hind feet below its weight.
            var strikes = raised with { At = new(0.04f, 0.18f, 0.31f), Fold = 14 };
            var drawn = raised with { At = new(0.01f, 0.14f, -0.06f), Fold = 80 };
            // Neck and head bend down by 40 and 26 degrees against the trunk's 46 upwards, so the
            // horse doesn't stare at the sky.
            var high = rear with
            {
                Trunk = new(0, 0.06f, -0.02f), Turn = new(-46, 0, 0), Bend = new(-6, 0, 0), Neck = new(40, 12, 0), Head = new(26, 12, 0),
                    Jaw = 4, TailRise = 50, LeftFore = strikes, RightFore = drawn,
                LeftHind = new() { At = new(0.06f, 0, 0.24f), Fold = -32 }, RightHind = new() { At = new(0.06f, 0, 0.42f), Fold = -36 },
            };
            // Swaps the two forelegs, so alternating with high makes them beat in turn. The hind
            // feet come from high and don't move.
            var beats = high with
            {
                Trunk = new(0, 0.03f, -0.02f), Turn = new(-41, 0, 2), Neck = new(34, 7, 0), Head = new(22, 9, 0), Jaw = 8, TailSide = 16,
                LeftFore = drawn, RightFore = strikes,
            };
            // Takes the trunk 0.02 ahead instead of slam's 0.20, so that the horse comes down on
            // the spot.
            var lands = slam with { Trunk = new(0, -0.05f, 0.02f), Jaw = 3, Neck = new(4, 0, 0), Head = new(10, 0, 0) };
            // Rears twice with different lengths, 12 to 52 and 106 to 190, which makes the
            // repetition less plain.
            return BeastMotion.Loop((0, gathers), (12, high), (26, beats), (40, high), (52, beats), (62, lands),
                (78, gathers with { Neck = new(-4, 16, 0) }), (92, gathers),
                (106, high), (120, beats), (134, high), (148, beats), (162, high), (176, beats), (190, high), (200, lands), (216, gathers));
        }
    }

    /// <summary>Calls to the sky, gathers itself, and comes down so hard that the ground breaks.</summary>
    public BeastMotion Quake(int hit) => BeastMotion.Keys((0, stand), (14, call), (hit - 46, call with { Jaw = 22 }),
        (hit - 30, crouch), (hit - 16, crouch with { Head = new(-22, 0, 0) }), (hit - 7, rear), (hit, slam),
        (hit + 8, slam with { Jaw = 12 }), (hit + 28, stand));

    /// <summary>Lowers its head and tosses what it meets: tusks, antlers and horns.</summary>
    public BeastMotion Toss(int hit)
    {
        // Takes 45 percent of the angle that brings the muzzle to the ground, so the head drops in
        // proportion on each animal.
        var low = crouch with { Turn = new(9, 0, 0), Neck = new(beast.NeckToGround * 0.45f, 0, 0),
            Head = new(12, 0, 0) };
        var under = low with { Trunk = new(0, -0.10f, 0.18f), LeftFore = new() { At = new(0.04f, 0, 0.24f) },
            RightFore = new() { At = new(0.04f, 0, 0.10f) } };
        // Keeps the forefeet of under, so the lift comes from trunk, neck and head, which swing
        // from down to up in the 3 frames before the hit.
        var tossed = under with { Trunk = new(0, 0.01f, 0.24f), Turn = new(-10, 0, 0), Bend = new(-5, 0, 0),
            Neck = new(-26, 8, 0), Head = new(-30, 0, 16), Jaw = 16, TailRise = 34 };
        // Needs a hit above 9. With 18 the keys are 0, 9, 15, 18, 23 and 38; the toss is held for
        // 5 frames so the blow can be read.
        return BeastMotion.Keys((0, stand), (hit - 9, low), (hit - 3, under), (hit, tossed), (hit + 5, tossed),
            (hit + 20, stand));
    }

    /// <summary>
    /// Is thrown back and twisted aside by a heavy blow, catches itself in a crouch and stands
    /// again after 28 frames, the same length as ShrugOff.
    /// </summary>
    public BeastMotion KnockBack
    {
        get
        {
            var struck = stand with
            {
                Trunk = new(0, -0.07f, -0.14f), Turn = new(-9, 12, 6), Bend = new(0, -14, 0), Neck = new(-22, -24, 0),
                    Head = new(-10, -14, 12), Jaw = 26, TailRise = -34,
                LeftFore = new() { At = new(0.03f, 0, 0.08f) }, RightFore = new() { At = new(0.06f, 0, 0.05f) },
            };
            // Turns 3 degrees past the middle to the other side, so the body swings back from the
            // blow before it settles.
            var caught = crouch with { Turn = new(2, -3, 0), Jaw = 6 };
            return BeastMotion.Keys((0, stand), (4, struck), (10, struck with { Jaw = 12 }), (17, caught), (28, stand));
        }
    }

    /// <summary>Lies on its side, shifted ahead from where it stood by a share of its height.</summary>
    Stance Fallen(float ahead) => stand with
    {
        Trunk = OnItsSide + new Vector3(0, 0, ahead), Turn = new(0, 0, 88), Bend = new(4, 0, 0), Neck = new(14, 0, 6),
        Head = new(4, 0, 6), Jaw = 14, TailRise = 8,
        LeftFore = new() { At = new(0, 0.06f, 0.16f), Fold = 30, Carried = 1 },
        RightFore = new() { At = new(0, 0.10f, 0.02f), Fold = 48, Carried = 1 },
        LeftHind = new() { At = new(0, 0.05f, -0.06f), Fold = 12, Carried = 1 },
        RightHind = new() { At = new(0, 0.10f, 0.08f), Fold = 26, Carried = 1 },
    };

    /// <summary>Breaks down over its forelegs, falls on its side and stays there.</summary>
    public BeastMotion Die
    {
        get
        {
            var struck = stand with { Trunk = new(0, 0.01f, -0.05f), Turn = new(-10, 0, -6), Neck = new(-28, 14, 0),
                Head = new(-12, 0, 0), Jaw = 28 };
            // The forefeet fold back under a trunk that drops by 0.30. The roll of 20 degrees
            // already goes towards the side on which Fallen lies.
            var knees = stand with
            {
                Trunk = new(0.02f, -0.30f, 0.04f), Turn = new(16, 0, 20), Neck = new(16, 10, 0),
                    Head = new(6, 0, 0), Jaw = 10,
                LeftFore = new() { At = new(0, 0.02f, -0.10f), Fold = 60 },
                RightFore = new() { At = new(0, 0.02f, -0.04f), Fold = 60 },
            };
            // No shift ahead, since this animal drops where it stands; Plough passes one because
            // it falls while running.
            var fallen = Fallen(0);
            // Rises 0.03 and rolls back 6 degrees, a small rebound after the impact. It sets the
            // whole trunk from OnItsSide, so a shift given to Fallen would have to be added here
            // too.
            var bounced = fallen with { Trunk = OnItsSide + new Vector3(0.01f, 0.03f, 0), Turn = new(0, 0, 82) };
            // Ends lying down instead of in stand; after frame 21 just the jaw still moves, from
            // 14 to 5 degrees.
            return BeastMotion.Hold((0, stand), (3, struck), (8, knees), (14, fallen), (17, bounced), (21, fallen),
                (36, fallen with { Jaw = 5 }));
        }
    }

    /// <summary>Rises from a crouch and calls.</summary>
    public BeastMotion Appear
    {
        get
        {
            // Sinks more than twice as deep as crouch, and sets the tail level again, which crouch
            // lowers.
            var low = crouch with { Trunk = new(0, -0.34f, -0.04f), Neck = new(30, 0, 0), TailRise = 0 };
            // Holds the low pose for 8 frames before rising, and ends in stand so that an idle
            // motion can follow.
            return BeastMotion.Keys((0, low), (8, low), (20, stand), (29, call), (48, call with { Jaw = 24 }),
                (62, stand));
        }
    }

    /// <summary>Bows, and is off with a leap.</summary>
    public BeastMotion Vanish
    {
        get
        {
            // The forefeet reach ahead while the trunk goes back and down, which gives the bow.
            var bow = stand with { Trunk = new(0, -0.14f, -0.08f), Turn = new(13, 0, 0), Neck = new(12, 0, 0),
                Head = new(4, 0, 0), TailRise = 24, LeftFore = new() { At = new(0, 0, 0.18f) },
                RightFore = new() { At = new(0, 0, 0.16f) } };
            var tucked = new Paw { At = new(0, 0.16f, 0), Fold = 50, Carried = 1 };
            // The hind legs fold less than the forelegs, 24 against 50 degrees, so they trail
            // behind the jump.
            var leap = stand with { Trunk = new(0, 0.75f, 0.30f), Turn = new(-24, 0, 0), Neck = new(-8, 0, 0),
                TailRise = -20, LeftFore = tucked, RightFore = tucked, LeftHind = tucked with { Fold = 24 },
                RightHind = tucked with { Fold = 24 } };
            // Ends in the air, 0.75 of the height up, with no key that brings the animal back
            // down.
            return BeastMotion.Keys((0, stand), (12, bow), (22, bow), (28, crouch), (38, leap));
        }
    }
}
