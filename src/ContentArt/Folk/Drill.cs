/*
 * Defines the looping motions of a battle: shooting, duels, pushing, falling, climbing and work
 * with heavy things. Most are a few poses, derived from one another by "with" so that whatever is
 * not named stays still, and set on frames by Motion.Loop, where the last key repeats the first
 * pose to close the loop. Blows with weapons come from Fight and Style instead, and share their
 * frames with the parries that answer them. Several motions are made in pairs with equal keys, so
 * a change to one must be made to its partner as well.
 */
using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>What soldiers do on ramparts and ladders. Each motion repeats without end.</summary>
static class Drill
{
    /// <summary>
    /// The ground for most poses here. Static fields are set in the order of the text, so this one
    /// must stay above braced and lunge, which copy it.
    /// </summary>
    static readonly Pose armed = Gestures.Stand with { Weapon = new() };


    /// <summary>Takes an arrow off the back, draws the bow and looses; then ducks behind the battlements for a moment.</summary>
    public static Motion Shoot
    {
        get
        {
            // Stands sideways to the enemy. The other poses of this motion build on this one, so
            // feet set here hold for all of them.
            var aside = armed with
            {
                HipTurn = new(0, -34, 0), Waist = new(0, -30, 0), Look = new(4, 0, 0),
                LeftLeg = new() { Foot = new(0.02f, 0, 0.18f), Turn = 6 }, RightLeg = new() { Foot = new(0.06f, 0, -0.16f), Turn = 58 },
                Left = new(0.30f, -0.28f, 0.26f, 0.10f, 0.95f, 0.10f), Right = new(0.02f, 0.16f, -0.06f, -0.20f, 0.90f, -0.30f, 0.9f, 60),
            };
            var nocks = aside with { Left = new(0.42f, -0.10f, 0.20f, 0.05f, 1, 0.05f), Right = new(-0.30f, -0.08f, 0.28f, 0, 1, 0, 0.9f, 50) };
            // The draw is held from frame 34 to 50, for aiming.
            var draws = aside with
            {
                Waist = new(-4, -36, 0), Left = new(0.51f, 0.04f, 0.14f, 0, 1, 0), Right = new(0.06f, 0.06f, 0.17f, 0, 1, 0, 0.9f, 82),
            };
            // Differs from the draw in the right hand alone, which flies back within three frames
            // while the bow arm stays where it is.
            var looses = draws with { Right = new(0.20f, 0.04f, 0.02f, 0.30f, 0.90f, 0, 0.9f, 70) };
            // Keeps the legs and the right hand of the first pose, so he comes up from behind the
            // battlements ready for the next arrow.
            var ducks = aside with
            {
                Hips = new(0, -0.34f, 0), HipTurn = new(16, -20, 0), Waist = new(24, -10, 0), Look = new(10, 20, 0),
                Left = new(0.16f, -0.36f, 0.24f, 0.30f, 0.90f, 0.20f),
            };
            return Motion.Loop((0, aside), (14, nocks), (34, draws), (50, draws), (53, looses), (66, looses), (78, ducks),
                (104, ducks), (122, aside));
        }
    }

    /// <summary>The frames on which blows land: two quick ones and a third that has time to be drawn back.</summary>
    static readonly int[] hits = [16, 34, 58];

    /// <summary>
    /// Every weapon strikes on the same frames. That is why Parry can meet the blows of any
    /// opponent without knowing his weapon.
    /// </summary>
    static Motion Strike(WeaponKind kind) => Fight.Attack(Style.Of(kind), hits, firstBlow: kind == WeaponKind.Sabre ? 1 : 0);

    /// <summary>
    /// Blow for blow: one strikes while the other takes it on his weapon, then they change. Both motions of a pair are equally long.
    /// </summary>
    /// <param name="other">The opponent's weapon.</param>
    public static Motion Duel(WeaponKind own, WeaponKind other, bool begins)
    {
        // The parry lasts as long as the other's strikes. If one's strikes take X and the other's
        // Y, the first strikes for X and parries for Y, while the second parries for X and strikes
        // for Y. This holds if the two swap the weapons and exactly one of them begins.
        var (strikes, parries) = (Strike(own), Parry(Style.Of(own).Guard, hits, Strike(other).Length));
        return (begins ? strikes.Then(parries) : parries.Then(strikes)) with { Wrap = "loop" };
    }

    /// <summary>
    /// Holds the guard, meets each blow with the block and returns to guard until the given seconds
    /// are over. It needs at least one blow, and blows more than five frames apart, to keep the
    /// keys in order.
    /// </summary>
    static Motion Parry(Pose guard, ReadOnlySpan<int> blows, float seconds)
    {
        var block = Gestures.Block(guard);
        // Two moments of the block, at its frames 5 and 8, turned into seconds because At takes
        // seconds.
        var (taken, pushed) = (block.At(5f / Motion.FramesPerSecond), block.At(8f / Motion.FramesPerSecond));
        var keys = new List<(float, Pose)> { (0, guard) };
        // The block is up one frame before a blow lands and gives way until four frames after it:
        // the blow on 16 gives keys on 15 and 20. The last blow, on 58, leads back to the guard on
        // 71, so the opponent's strikes must last longer than that.
        foreach (var blow in blows) keys.AddRange([(blow - 1, taken), (blow + 4, pushed)]);
        return Motion.Keys([.. keys, (blows[^1] + 13, guard), (seconds * Motion.FramesPerSecond, guard)]);
    }

    const float Interval = 7.2f;                                             // seconds from one opponent to the next

    public static Motion Vanquish(WeaponKind kind)
    {
        var (strikes, guard) = (Strike(kind), Style.Of(kind).Guard);
        // Waiting is a change to the weapon's own guard, added to its hips and waist, so it suits
        // any style.
        var waits = guard with { Hips = guard.Hips + new Vector3(0, -0.05f, -0.06f),
            Waist = guard.Waist + new Vector3(8, 10, 0), Look = new(14, 0, 0) };
        // The frames left of the interval after the strikes. Whatever the weapon, strikes and rest
        // add up to 7.2 s. The rest must be longer than 50 frames, or the key at rest - 30 would
        // come before the one at 20.
        var rest = (Interval - strikes.Length) * Motion.FramesPerSecond;
        return strikes.Then(Motion.Keys((0, guard), (20, waits), (rest - 30, waits), (rest, guard))) with { Wrap = "loop" };
    }

    /// <summary>
    /// Two equal keys make a motion in which nothing moves, so that the fallen can be played like
    /// everybody else.
    /// </summary>
    static Motion Still(Pose pose) => Motion.Loop((0, pose), (30, pose));

    /// <summary>
    /// The last moment of dying, from which both fallen poses start.
    /// </summary>
    static readonly Pose onHisBack = Gestures.Die.At(Gestures.Die.Length) with { Weapon = new() };

    public static Motion OnHisBack => Still(onHisBack with
    {
        Left = new(0.30f, 0.34f, -0.08f, 0.30f, 0.90f, 0), Look = new(-64, -30, 0),
        LeftLeg = new() { Foot = new(0.14f, 0.02f, 0.82f), Turn = 40 },
        RightLeg = new() { Foot = new(0.26f, 0.02f, 0.66f), Turn = 60, Knee = 40 },
    });

    /// <summary>
    /// The fall ends on the back, so hips and both hands are placed anew here: a turn of 86 degrees
    /// tips the body forward until it lies nearly flat.
    /// </summary>
    public static Motion OnHisFace => Still(onHisBack with
    {
        Hips = new(0, -0.84f, 0.20f), HipTurn = new(86, 0, 8), Waist = new(2, 6, 0), Look = new(-6, 40, 0),
        Left = new(0.26f, 0.36f, 0.06f, 0.20f, 0.95f, 0), Right = new(0.40f, 0.10f, 0.06f, 0.70f, 0.70f, 0),
        LeftLeg = new() { Foot = new(0.12f, 0.06f, -0.64f), Heel = 70, Turn = 30 },
        RightLeg = new() { Foot = new(0.10f, 0.06f, -0.56f), Heel = 70, Turn = 40 },
    });

    public static Motion Plunge
    {
        // Halfway through the 18 frames the pose becomes its own mirror image, so that arms and
        // legs flail from side to side.
        get
        {
            var one = armed with
            {
                HipTurn = new(30, 0, 0), Waist = new(-24, 14, 0), Look = new(-20, 0, 0), Left = new(0.42f, 0.30f, 0.10f, 0.30f, 0.90f, 0),
                Right = new(0.44f, 0.06f, -0.16f, 0.60f, 0.30f, 0.50f),
                LeftLeg = new() { Foot = new(0.18f, 0.34f, 0.24f), Heel = 20 }, RightLeg = new() { Foot = new(0.20f, 0.22f, -0.38f), Heel = 50 },
            };
            return Motion.Loop((0, one), (9, one.Mirrored with { Weapon = new() }), (18, one));
        }
    }

    /// <summary>
    /// Sits on a horse that rears, and points his blade at the enemy. His legs go with the saddle while he leans into the horse's neck.
    /// </summary>
    public static Motion Command => new(BeastActs.Rear.Length, static time =>
    {
        // The shorter ride is repeated for as long as the horse rears. The horse's turn is
        // negative while its front goes up, so the sign is changed to make the rise positive.
        var (pose, rise) = (Gestures.Ride.At(time % Gestures.Ride.Length), -BeastActs.Rear.At(time).Turn.X);
        // Two full waves in one rearing, so that the sway of blade and head ends where it began.
        var (sin, cos) = MathF.SinCos(time * MathF.Tau / BeastActs.Rear.Length * 2);
        // Hips and waist share the lean: for a rise of 30 degrees they bend forward by 19.8 and
        // 10.8 more, which together makes up for the tilt of the horse. The legs are left as the
        // ride has them.
        return pose with
        {
            Weapon = new(), Hips = pose.Hips + new Vector3(0, 0.05f, 0.05f), HipTurn = pose.HipTurn + new Vector3(0.66f * rise, 8, 0),
            Waist = pose.Waist + new Vector3(4 + 0.36f * rise + 2 * cos, 40, 0), Look = new(0, 32 + 4 * sin, 0),
            Left = new(-0.04f, -0.24f, 0.40f, -0.30f, 0.60f, 0.70f),
            Right = new(0.04f + 0.03f * sin, 0.54f, -0.02f + 0.04f * cos, 0.30f + 0.08f * sin, 0.82f, 0.50f + 0.08f * cos),
        };
    }) { Wrap = "loop" };

    /// <summary>
    /// A firm stand with the left foot ahead, from which Press and Brandish are made.
    /// </summary>
    static readonly Pose braced = armed with
    {
        Hips = new(0, -0.10f, 0.02f), HipTurn = new(8, -14, 0), Waist = new(8, -4, 0), Look = new(-8, 12, 0),
        LeftLeg = new() { Foot = new(0.06f, 0, 0.28f), Turn = 8 }, RightLeg = new() { Foot = new(0.08f, 0, -0.26f), Turn = 46 },
    };

    /// <summary>Pushes with his shield against the enemy's, and strikes over its rim.</summary>
    public static Motion Press
    {
        get
        {
            var holds = braced with { Left = new(-0.06f, -0.18f, 0.36f, 0, 1, 0, 0.9f, 30),
                Right = new(0.26f, -0.06f, -0.02f, 0.20f, 0.90f, 0.10f, 0.9f, 20) };
            var pushes = holds with { Hips = new(0, -0.14f, 0.14f), HipTurn = new(16, -14, 0), Left = new(-0.08f, -0.10f, 0.46f, 0, 1, 0, 0.9f, 40) };
            // Neither this pose nor the strike names the left hand, so the shield stays up while
            // the blade is at work.
            var draws = holds with { Waist = new(-4, -22, 0), Right = new(0.18f, 0.40f, -0.08f, 0.10f, 0.55f, -0.80f) };
            var strikes = holds with { Hips = new(0, -0.14f, 0.10f), Waist = new(18, 20, 0), Right = new(0.02f, 0.04f, 0.50f, -0.05f, 0.10f, 1) };
            // One push, then two strikes on frames 50 and 90. Both follow six frames after the
            // blade is drawn back; longer gaps would make them look weak.
            return Motion.Loop((0, holds), (12, pushes), (22, pushes), (34, holds), (44, draws), (50, strikes), (57, strikes), (72, holds),
                (84, draws), (90, strikes), (96, strikes), (112, holds));
        }
    }

    /// <summary>
    /// A wider stand than braced, with 0.82 m between the feet instead of 0.54 and the rear heel
    /// lifted. Lock, Impale, Hew and Bash are made from it.
    /// </summary>
    static readonly Pose lunge = armed with
    {
        Hips = new(0, -0.14f, 0.16f), HipTurn = new(14, -8, 0), Waist = new(10, 0, 0), Look = new(-10, 0, 0),
        LeftLeg = new() { Foot = new(0.06f, 0, 0.40f), Turn = 6 }, RightLeg = new() { Foot = new(0.08f, 0, -0.42f), Heel = 24, Turn = 30 },
    };

    /// <summary>Pushes hilt against hilt with an opponent, and is pushed back at once.</summary>
    public static Motion Lock
    {
        get
        {
            var pushes = lunge with { Grip = 1, Right = new(-0.14f, 0.02f, 0.40f, -0.42f, 0.86f, 0.16f, 0.9f, 30),
                Left = new(-0.10f, -0.05f, 0.36f, 0, 1, 0, 0.9f, 30) };
            // Hands are not named, so they keep their places before the body while the hips give
            // way, and the hilts stay together.
            var yields = pushes with { Hips = new(0, -0.20f, -0.02f), HipTurn = new(2, -10, 0), Waist = new(-2, 4, 4),
                Look = new(2, 6, 0) };
            // The second half answers the first: pushing on 0 to 8 and yielding on 30 to 38 of 60
            // frames. An opponent who runs half a loop ahead therefore yields while this one
            // pushes.
            return Motion.Loop((0, pushes), (8, pushes), (30, yields), (38, yields), (60, pushes));
        }
    }

    public static Motion Impale
    {
        get
        {
            // Both hands are on the weapon. The deeper thrust that follows moves hips and waist
            // alone and leaves the grip as it is.
            var thrusts = lunge with
            {
                Hips = new(0, -0.24f, 0.20f), HipTurn = new(18, -26, 0), Grip = 1, GripAt = 0.32f,
                Right = new(0.04f, -0.26f, 0.16f, -0.12f, 0.60f, 0.80f, 0.9f, 40), Left = new(0, -0.10f, 0.40f, 0, 0, 1, 0.9f, 30),
            };
            var twists = thrusts with { Hips = new(0, -0.27f, 0.27f), HipTurn = new(22, -20, 3), Waist = new(13, 4, 0) };
            // The same frames as in Pierced, so that the blade goes deeper just as the other
            // sinks. Change both together.
            return Motion.Loop((0, thrusts), (16, twists), (26, twists), (50, thrusts));
        }
    }

    public static Motion Pierced
    {
        get
        {
            // The victim of Impale: bent forward over the blade, with the rear heel off the
            // ground.
            var bends = armed with
            {
                Hips = new(0, -0.20f, -0.14f), HipTurn = new(34, 10, 0), Waist = new(28, 0, 0), Look = new(26, 10, 6),
                LeftLeg = new() { Foot = new(0.08f, 0, 0.16f), Turn = 10, Knee = -8 },
                    RightLeg = new() { Foot = new(0.10f, 0, -0.34f), Heel = 34, Turn = 26 },
                Left = new(-0.08f, -0.36f, 0.30f, -0.20f, 0.30f, 0.90f, 0.9f, 30),
                    Right = new(0.40f, -0.12f, 0.16f, 0.50f, -0.70f, 0.30f, 0.6f, 20),
            };
            var sinks = bends with { Hips = new(0, -0.28f, -0.10f), HipTurn = new(40, 14, -4), Look = new(34, 0, 10),
                Right = new(0.42f, -0.22f, 0.10f, 0.40f, -0.80f, 0.20f, 0.5f, 10) };
            // Sinks on 16 to 26 and rises by 50, in step with Impale.
            return Motion.Loop((0, bends), (16, sinks), (26, sinks), (50, bends));
        }
    }

    /// <summary>Strikes with both hands, again and again, at somebody who kneels before him.</summary>
    public static Motion Hew
    {
        get
        {
            var lands = lunge with { Grip = 1, Hips = new(0, -0.16f, 0.18f), Waist = new(20, 0, 0),
                Right = new(-0.12f, 0.18f, 0.42f, -0.10f, 0.62f, 0.78f, 0.9f, 20) };
            var lifts = lunge with { Grip = 1, Hips = new(0, -0.06f, 0), HipTurn = new(0, -12, 0), Waist = new(-12, -8, 0),
                Right = new(-0.08f, 0.46f, 0.10f, 0.10f, 0.70f, -0.70f, 0.9f, 40) };
            // Lifting takes 18 frames and the blow six. The blow lands on 42, which is also frame
            // 0, the moment at which Cower is struck.
            return Motion.Loop((0, lands), (10, lands), (28, lifts), (36, lifts), (42, lands));
        }
    }

    /// <summary>Kneels below his shield, while blows rain on it.</summary>
    public static Motion Cower
    {
        get
        {
            // Pressed down to 0.50 below standing, on one knee. Between blows he comes up by 0.06
            // and lifts the shield by 0.08.
            var struck = armed with
            {
                Hips = new(0, -0.50f, -0.10f), HipTurn = new(4, 14, 0), Waist = new(10, 0, -4), Look = new(-6, 0, 0),
                LeftLeg = new() { Foot = new(0.08f, 0, 0.24f), Turn = 10 },
                    RightLeg = new() { Foot = new(0.06f, 0.02f, -0.46f), Heel = 66, Turn = 10 },
                Left = new(-0.10f, 0.20f, 0.30f, -0.20f, 0.20f, 0.30f, 0.9f, 60),
                    Right = new(0.34f, -0.34f, -0.06f, 0.60f, -0.10f, 0.60f, 0.9f, 10),
            };
            var holds = struck with { Hips = new(0, -0.44f, -0.06f), Waist = new(4, 0, 0),
                Left = new(-0.10f, 0.28f, 0.33f, -0.20f, 0.20f, 0.30f, 0.9f, 60) };
            // As long as Hew, 42 frames. He holds until 38 and is beaten down in the last four,
            // when the other's blow arrives.
            return Motion.Loop((0, struck), (10, holds), (38, holds), (42, struck));
        }
    }

    /// <summary>Rams somebody with the shoulder behind his shield, and is after him with the blade drawn back.</summary>
    public static Motion Bash
    {
        get
        {
            var rams = lunge with
            {
                Hips = new(0, -0.18f, 0.30f), HipTurn = new(24, 24, 0), Left = new(-0.06f, -0.06f, 0.40f, 0, 1, 0, 0.9f, 40),
                Right = new(0.30f, 0.28f, -0.16f, 0.10f, 0.80f, -0.50f, 0.9f, 40),
            };
            // Changes the hips alone, so the shield stays in front and the blade drawn back while
            // he follows.
            var follows = rams with { Hips = new(0, -0.12f, 0.16f), HipTurn = new(12, 16, 0) };
            // These are the frames of Reel too, so that ram and fall happen at the same moment.
            return Motion.Loop((0, rams), (8, rams), (26, follows), (34, follows), (42, rams));
        }
    }

    /// <summary>Is thrown off his feet by a shield.</summary>
    public static Motion Reel
    {
        get
        {
            // Thrown back, with the left foot 0.34 in the air and the right one still on its heel.
            var flies = armed with
            {
                Hips = new(0, -0.22f, -0.22f), HipTurn = new(-40, 8, 8), Waist = new(-12, 0, 0), Look = new(20, 10, 0),
                LeftLeg = new() { Foot = new(0.12f, 0.34f, 0.52f), Heel = -20, Turn = 10 },
                    RightLeg = new() { Foot = new(0.10f, 0, 0.12f), Heel = -12, Turn = 30 },
                Left = new(0.46f, 0.10f, 0.20f, 0.40f, 0.70f, 0.30f, 0.3f, 20),
                    Right = new(0.46f, 0.22f, 0.04f, 0.60f, 0.70f, 0.10f, 0.9f, 20),
            };
            // Keeps waist, look, right leg and right hand of the flight. The left foot comes down
            // to 0.10 without quite landing, before the loop throws him again.
            var staggers = flies with
            {
                Hips = new(0, -0.16f, -0.16f), HipTurn = new(-24, 0, -4), LeftLeg = new() { Foot = new(0.12f, 0.10f, 0.30f), Turn = 10 },
                Left = new(0.42f, -0.14f, 0.24f, 0.40f, 0.70f, 0.30f, 0.3f, 10),
            };
            // Must keep the frames of Bash, whose shield hits on 0 and again on 42.
            return Motion.Loop((0, flies), (8, flies), (26, staggers), (34, staggers), (42, flies));
        }
    }

    /// <summary>Lifts the pike in the second rank, and thrusts it over the heads of those before him.</summary>
    public static Motion Brandish
    {
        get
        {
            var waits = braced with { Right = new(0.10f, -0.14f, 0.26f, 0.02f, 0.98f, 0.14f),
                Left = new(0.10f, -0.36f, 0.18f, -0.20f, 0.50f, 0.80f) };
            var cries = waits with { Hips = new(0, 0, 0), Waist = new(-8, -6, 0), Look = new(-18, 6, 0),
                Right = new(0.12f, 0.34f, 0.12f, 0.06f, 0.99f, 0.05f) };
            var aims = waits with { Waist = new(2, -26, 0), Right = new(0.12f, 0.12f, -0.06f, -0.04f, 0.20f, 0.97f, 0.9f, 50) };
            var thrusts = waits with
                { Hips = new(0, -0.12f, 0.12f), Waist = new(12, 20, 0), Right = new(0, 0.08f, 0.48f, -0.04f, 0.12f, 0.98f, 0.9f, 40) };
            // Two cries, on 10 and 30, then two thrusts, on 66 and 84. The second needs no long
            // aim, since the pike is already level. The last 24 frames bring it upright again.
            return Motion.Loop((0, waits), (10, cries), (20, waits), (30, cries), (42, waits), (60, aims), (66, thrusts), (76, aims),
                (84, thrusts), (92, aims), (116, waits));
        }
    }

    /// <summary>Gallops with the lance lowered.</summary>
    public static Motion Ride =>
        Gestures.Gallop.With(static (_, pose) => pose with { Weapon = new(), Right = new(0.20f, -0.24f, 0.10f, -0.06f, 0.10f, 0.98f) });

    /// <summary>Lifts a block over the head with both hands and casts it down the wall.</summary>
    public static Motion Cast
    {
        get
        {
            // In all three poses left and right have the same numbers, so that the hands match on
            // both sides of the block. Change them in pairs, or one hand leaves it.
            var stoops = armed with
            {
                Hips = new(0, -0.30f, -0.05f), HipTurn = new(34, 0, 0), Waist = new(30, 0, 0), Look = new(10, 0, 0),
                Left = new(-0.06f, -0.50f, 0.20f, -0.70f, 0.10f, 0.50f), Right = new(-0.06f, -0.50f, 0.20f, -0.70f, 0.10f, 0.50f),
            };
            var lifts = armed with
            {
                Waist = new(-12, 0, 0), Look = new(16, 0, 0),
                Left = new(-0.04f, 0.44f, 0.08f, -0.60f, 0.60f, 0.20f, 0.9f, 30), Right = new(-0.04f, 0.44f, 0.08f, -0.60f, 0.60f, 0.20f, 0.9f, 30),
            };
            var casts = armed with
            {
                HipTurn = new(14, 0, 0), Waist = new(30, 0, 0), Look = new(24, 0, 0),
                Left = new(-0.02f, -0.04f, 0.50f, -0.50f, 0.30f, 0.70f), Right = new(-0.02f, -0.04f, 0.50f, -0.50f, 0.30f, 0.70f),
            };
            // Lifting takes 20 frames, since the block is heavy, and the cast only eight.
            return Motion.Loop((0, stoops), (12, stoops), (32, lifts), (46, lifts), (54, casts), (64, casts), (84, stoops));
        }
    }

    /// <summary>Swings a standard from side to side over the heads of the others.</summary>
    public static Motion Wave
    {
        get
        {
            var left = armed with
            {
                Grip = 1, GripAt = 0.34f, Waist = new(-2, 16, 6), Look = new(-4, -10, 0), Right = new(-0.02f, -0.20f, 0.30f, -0.36f, 0.92f, 0.12f),
            };
            // Only waist, look and the right hand change, so the standard stays in the same hand
            // and grip on both sides.
            var right = left with { Waist = new(-2, -16, -6), Look = new(-4, 12, 0), Right = new(0.04f, -0.16f, 0.30f, 0.40f, 0.90f, 0.16f) };
            return Motion.Loop((0, left), (26, right), (52, left));
        }
    }

    /// <summary>Beats a great drum with both arms: slow, slow, and three quick ones.</summary>
    public static Motion Drum
    {
        get
        {
            // Both sticks are raised. The two strokes below lower one arm each and leave the other
            // up, ready for the next beat.
            var both = armed with
            {
                HipTurn = new(4, 0, 0), Waist = new(4, 0, 0), Hips = new(0, -0.06f, 0),
                LeftLeg = new() { Foot = new(0.14f, 0, 0.08f), Turn = 24 }, RightLeg = new() { Foot = new(0.14f, 0, -0.06f), Turn = 24 },
                Left = new(0.04f, 0.26f, 0.22f, 0, 0.90f, 0.10f, 0.9f, 40), Right = new(0.04f, 0.26f, 0.22f, 0, 0.90f, 0.10f, 0.9f, 40),
            };
            var left = both with { Waist = new(8, -14, 0), Left = new(-0.04f, -0.06f, 0.50f, -0.10f, 0.25f, 0.95f) };
            var right = both with { Waist = new(8, 14, 0), Right = new(-0.04f, -0.06f, 0.50f, -0.10f, 0.25f, 0.95f) };
            // Beats fall on 0, 18, 36, 43 and 50 of 72 frames. Between the slow ones both arms are
            // raised; the quick ones go straight from one arm to the other, seven frames apart.
            return Motion.Loop((0, left), (10, both), (18, right), (28, both), (36, left), (43, right), (50, left), (60, both),
                (66, both), (72, left));
        }
    }

    /// <summary>Swings a battering ram with the others.</summary>
    public static Motion Heave
    {
        get
        {
            var stands = armed with
            {
                HipTurn = new(6, 0, 0), Waist = new(6, 0, 0), LeftLeg = new() { Foot = new(0.05f, 0, 0.30f), Turn = 6 },
                RightLeg = new() { Foot = new(0.06f, 0, -0.34f), Turn = 34 },
                Left = new(-0.08f, -0.14f, 0.42f, -0.70f, 0.20f, 0.60f), Right = new(-0.08f, -0.14f, 0.42f, -0.70f, 0.20f, 0.60f),
            };
            // The hands stay as they are before the body, so the ram is drawn back by hips and
            // waist.
            var pulls = stands with { Hips = new(0, -0.12f, -0.20f), HipTurn = new(-12, 0, 0), Waist = new(-8, 0, 0) };
            var throws = stands with
            {
                Hips = new(0, -0.14f, 0.18f), HipTurn = new(24, 0, 0), Waist = new(16, 0, 0), Look = new(-20, 0, 0),
                Left = new(-0.06f, 0.02f, 0.54f, -0.60f, 0.20f, 0.70f), Right = new(-0.06f, 0.02f, 0.54f, -0.60f, 0.20f, 0.70f),
            };
            // Drawn back slowly over 36 frames and thrown forward in eight. All who swing one ram
            // must start together, as nothing here keeps them in step.
            return Motion.Loop((0, stands), (36, pulls), (40, pulls), (48, throws), (54, throws), (72, stands));
        }
    }

    public static Motion Climb
    {
        get
        {
            // The left hand and the right foot are high at the same time, as on a ladder. The
            // mirrored pose on frame 13 swaps them, and both halves take equally long.
            var left = armed with
            {
                Hips = new(0.02f, 0, 0.02f), HipTurn = new(2, 4, 3), Waist = new(2, 4, 2), Look = new(-26, 0, 0),
                Left = new(-0.04f, 0.44f, 0.24f, -0.80f, 0.30f, 0.30f), Right = new(-0.04f, 0.06f, 0.34f, -0.80f, 0.30f, 0.30f),
                LeftLeg = new() { Foot = new(0, 0.06f, 0.20f), Heel = 10 }, RightLeg = new() { Foot = new(0, 0.40f, 0.24f), Turn = 14 },
            };
            return Motion.Loop((0, left), (13, left.Mirrored), (26, left));
        }
    }
}
