/*
 * Builds the clips of everyday life, flight, water and saddle from a few base poses. Most clips
 * list poses by frame for Motion to join, while Breathe, Locked, TreadWater and Gallop compute the
 * pose from the time. Clips that follow each other meet in a shared pose, as SitDown, Sit and
 * StandUp do in sitting, so a change to a base pose reaches all of them and keeps the joints
 * closed. Static fields are set in the order of the text: onBack must stay above Stand, and Stand
 * above the poses made from it. Motions are properties or methods, so they read the poses only
 * when asked.
 */
namespace Vantor.ContentBuilder.People;

/// <summary>What people do besides running and fighting. Their weapons hang on their backs unless a motion says otherwise.</summary>
static class Gestures
{
    /// <summary>
    /// A pose has its weapon on the back until it sets Weapon to a new Held, as crouch does. Ready
    /// and Block test IsAway to see whether a guard leaves the weapon out of the hand.
    /// </summary>
    static readonly Held onBack = new() { IsAway = 1 };

    /// <summary>
    /// The root of nearly all poses here: what a pose doesn't set itself comes from this one. Hips
    /// is an offset from standing height, near zero here, while Foot is measured from the ground,
    /// so a pose that leaves the ground must raise both.
    /// </summary>
    public static readonly Pose Stand = new()
    {
        Weapon = onBack, Hips = new(0, -0.006f, 0), Waist = new(-2, 0, 0),
        LeftLeg = new() { Foot = new(0.025f, 0, 0.03f), Turn = 12 }, RightLeg = new() { Foot = new(0.025f, 0, -0.03f), Turn = 14 },
    };

    /// <summary>As an old master stands: the hands folded behind.</summary>
    static readonly Pose dignified = Stand with
    {
        Waist = new(-4, 0, 0), Left = Arm(-0.10f, -0.42f, -0.15f, -0.70f, -0.30f, -0.40f, 0.4f), Right = Arm(-0.12f, -0.40f, -0.17f, -0.70f, -0.30f, -0.40f, 0.4f),
    };

    /// <summary>
    /// Negative first numbers bring both hands across the middle, at slightly different heights and
    /// depths.
    /// </summary>
    static readonly Pose folded = Stand with
    {
        Left = Arm(-0.26f, -0.22f, 0.24f, -0.40f, 0.80f, 0.20f, 0.4f), Right = Arm(-0.20f, -0.26f, 0.26f, -0.40f, 0.80f, 0.20f, 0.4f),
    };

    /// <summary>
    /// This takes the weapon off the back. Clips that pass through it on the way from Stand to
    /// sitting, or back up to Stand, must set onBack again, or the weapon would leave the back for
    /// a few frames.
    /// </summary>
    static readonly Pose crouch = Stand with
    {
        Hips = new(0, -0.34f, -0.06f), HipTurn = new(26, 0, 0), Waist = new(14, 0, 0), Weapon = new(),
        LeftLeg = new() { Foot = new(0.05f, 0, 0.16f), Turn = 14 }, RightLeg = new() { Foot = new(0.05f, 0, -0.16f), Turn = 14, Heel = 18 },
        Left = Arm(0.22f, -0.34f, 0.18f, 0, -0.2f, 1), Right = Arm(0.24f, -0.36f, -0.12f, 0.1f, -0.1f, 1, 1),
    };

    /// <summary>
    /// One foot stands ahead and the other trails with its heel up. Succeed and Fail begin here, so
    /// that they can follow the work done on the knees.
    /// </summary>
    static readonly Pose kneeling = Stand with
    {
        Hips = new(0, -0.46f, -0.04f), HipTurn = new(6, 0, 0), Waist = new(10, 0, 0),
        LeftLeg = new() { Foot = new(0.04f, 0, 0.30f), Turn = 6 }, RightLeg = new() { Foot = new(0.02f, 0.01f, -0.40f), Heel = 62 },
        Left = Arm(0.00f, -0.38f, 0.26f, -0.30f, 0.20f, 0.90f), Right = Arm(0.06f, -0.44f, 0.16f, -0.20f, 0, 1),
    };

    /// <summary>
    /// The hips are almost on the ground and both feet are drawn inward, the right one 0.09 further
    /// ahead than the left.
    /// </summary>
    static readonly Pose sitting = Stand with
    {
        Hips = new(0, -0.835f, -0.05f), HipTurn = new(-4, 0, 0), Waist = new(6, 0, 0),
        LeftLeg = new() { Foot = new(-0.16f, 0.02f, 0.27f), Turn = 62, Knee = 30, Heel = 20 }, RightLeg = new() { Foot = new(-0.20f, 0.02f, 0.36f), Turn = 62, Knee = 30, Heel = 20 },
        Left = Arm(0.14f, -0.38f, 0.24f, -0.30f, 0.10f, 0.90f), Right = Arm(0.14f, -0.38f, 0.24f, -0.30f, 0.10f, 0.90f),
    };

    /// <summary>
    /// Only the arms differ from sitting, so the last part of BeginMeditation moves nothing but the
    /// hands.
    /// </summary>
    static readonly Pose meditating = sitting with
    {
        Left = Arm(-0.06f, -0.36f, 0.24f, 0.20f, 0.70f, 0.60f, 0.15f), Right = Arm(-0.06f, -0.36f, 0.24f, 0.20f, 0.70f, 0.60f, 0.15f),
    };

    /// <summary>
    /// Made from an empty pose and not from Stand, so changes to Stand don't reach it and its
    /// weapon is not on the back. The hips are turned by -88, which puts the body on its back;
    /// positive turns about this axis bend it forward, as in the bow of Greet.
    /// </summary>
    static readonly Pose lying = new()
    {
        Hips = new(0, -0.865f, -0.25f), HipTurn = new(-88, 0, 0), Waist = new(-2, 0, 0), Look = new(-62, 18, 0),
        LeftLeg = new() { Foot = new(0.10f, 0.02f, 0.66f), Heel = -62, Turn = 30 }, RightLeg = new() { Foot = new(0.06f, 0, 0.50f), Heel = -20, Turn = 30, Knee = 30 },
        Left = Arm(0.42f, -0.22f, -0.10f, 0.10f, -0.40f, 0.90f), Right = Arm(0.36f, -0.34f, -0.10f, 0.30f, -0.90f, 0.02f, 0.8f),
    };

    /// <summary>In the saddle, which is where the rider's model stands.</summary>
    static readonly Pose mounted = Stand with
    {
        Hips = new(0, -0.905f, -0.02f), HipTurn = new(2, 0, 0), Waist = new(2, 0, 0),
        LeftLeg = new() { Foot = new(0.22f, -0.66f, 0.14f), Turn = 14, Knee = 18, Heel = -6 }, RightLeg = new() { Foot = new(0.22f, -0.66f, 0.14f), Turn = 14, Knee = 18, Heel = -6 },
        Left = Arm(-0.06f, -0.32f, 0.32f, -0.30f, 0.60f, 0.70f, 0.9f), Right = Arm(-0.06f, -0.32f, 0.32f, -0.30f, 0.60f, 0.70f, 0.9f),
    };

    /// <summary>
    /// Cheer, ReleaseTogether and Vanish build on these lifted arms, so a change here shows in all
    /// three.
    /// </summary>
    static readonly Pose raised = Stand with
    {
        Waist = new(-12, 0, 0), Look = new(-16, 0, 0), Left = Arm(0.16f, 0.44f, 0.14f, -0.20f, 0.60f, -0.60f, 0.1f), Right = Arm(0.16f, 0.44f, 0.14f, -0.20f, 0.60f, -0.60f, 0.1f),
    };

    /// <summary>
    /// The first number counts outward on the arm's own side, so equal numbers for Left and Right
    /// give a symmetric pose, as in raised, and negative ones reach across the body. The pointing
    /// numbers give a direction and need not have length one, for instance (0, -0.2, 1). The fist
    /// runs from 0, open, to 1, closed.
    /// </summary>
    static Arm Arm(float out_, float up, float ahead, float pointOut, float pointUp, float pointAhead, float fist = 0.2f, float elbow = 0) =>
        new() { Hand = new(out_, up, ahead), Point = new(pointOut, pointUp, pointAhead), Fist = fist, Elbow = elbow };

    /// <summary>Breathes and shifts its weight a little, for as many seconds as given.</summary>
    public static Motion Breathe(Pose pose, float seconds, float depth = 1) => new Motion(seconds, time =>
    {
        // Two breaths fall on one sway. With 4 seconds the breath peaks at 0.5 and 2.5, the sway
        // at 1. Both make whole cycles and are zero at either end, so the loop closes without a
        // jump; a factor that gave a broken cycle would make it jerk.
        var breath = MathF.Sin(time / seconds * 4 * MathF.PI) * depth;
        var sway = MathF.Sin(time / seconds * 2 * MathF.PI) * depth;
        var alive = pose;
        // The fixed part keeps the hips from rising above the given pose: at depth 1 they move
        // between 0.010 below it and level with it. A deeper breath, such as 1.2, lifts them 0.001
        // above.
        alive.Hips += new Vector3(sway * 0.010f, -0.005f * breath - 0.005f, 0);
        alive.HipTurn += new Vector3(0, 0, sway * 0.8f);
        alive.Waist += new Vector3(-1.6f * breath, sway * 1.5f, -sway * 1.2f);
        alive.Look += new Vector3(breath * 0.8f, sway * 5, 0);
        // The hands go up and forward with the breath only, not with the sway, so both move alike.
        alive.Left.Hand += new Vector3(0.005f, 0.007f, 0.004f) * breath;
        alive.Right.Hand += new Vector3(0.005f, 0.007f, 0.004f) * breath;
        return alive;
    }) { Wrap = "loop" };

    public static Motion Idle => Breathe(Stand, 4);
    public static Motion MasterIdle => Breathe(dignified, 4.4f);
    public static Motion ProudIdle => Breathe(folded, 4.2f);

    /// <summary>Takes the weapon from the back into its guard.</summary>
    public static Motion Ready(Pose guard)
    {
        // The right hand goes behind the shoulder, with the elbow set to 130, to where the weapon
        // hangs. Both ways of getting ready begin with this reach.
        var reach = Stand with { Waist = new(-4, -14, 0), Right = Arm(-0.02f, 0.10f, -0.17f, -0.30f, 0.85f, 0.10f, 0.9f, 130), Look = new(4, 0, 0) };
        // Such a guard keeps its weapon out of the hand to the end. The weapon is only moved,
        // through a place at the side, and IsAway stays 1 in every key that is set here.
        if (guard.Weapon.IsAway > 0)
        {
            // An instrument swings round the right side.
            var aside = Stand with { Weapon = new() { IsAway = 1, At = new(-0.34f, -0.10f, 0.05f), Tip = new(-0.10f, -0.95f, 0.20f), Edge = new(0.20f, 0.20f, 0.95f) }, Right = Arm(0.12f, -0.10f, 0.06f, 0, 0.9f, 0.3f, 0.8f) };
            return Motion.Keys((0, Stand), (12, reach), (22, aside), (36, guard), (44, guard));
        }
        var drawn = Stand with { Weapon = new(), Waist = new(-2, 10, 0), Right = Arm(0.10f, 0.40f, 0.16f, 0.20f, 0.90f, -0.20f, 1) };
        // The same pose as reach but for the weapon. Keyed two frames later, it lets the weapon
        // change from back to hand while the hand itself rests.
        var held = reach with { Weapon = new() };
        // Grip is cleared for the cut and comes back with the guard, between frames 27 and 38.
        var cut = guard with { Grip = 0, Right = Arm(0.30f, -0.26f, 0.26f, 0.60f, -0.40f, 0.70f, 1), Waist = new(6, -16, 0) };
        // The guard is keyed twice, so the clip rests in it from frame 38 to 45 before a fight
        // goes on.
        return Motion.Keys((0, Stand), (11, reach), (13, held), (20, drawn), (27, cut), (38, guard), (45, guard));
    }

    public static Motion Greet
    {
        get
        {
            // The right hand is a closed fist and the left is open, both brought together before
            // the chest.
            var hands = Stand with { Left = Arm(-0.17f, -0.14f, 0.32f, -0.25f, 0.90f, 0.25f, 0.05f, 20), Right = Arm(-0.15f, -0.15f, 0.33f, -0.45f, 0.80f, 0.30f, 1, 20) };
            // The bow is shared out over hips, waist and head, 20, 18 and 22, while the hips move
            // back by 0.07 against the weight going forward.
            var bow = hands with { HipTurn = new(20, 0, 0), Waist = new(18, 0, 0), Look = new(22, 0, 0), Hips = new(0, -0.02f, -0.07f) };
            return Motion.Keys((0, Stand), (14, hands), (28, bow), (42, bow), (56, hands), (70, Stand));
        }
    }

    public static Motion Cheer
    {
        get
        {
            var gather = Stand with { Hips = new(0, -0.14f, 0), HipTurn = new(10, 0, 0), Right = Arm(0.06f, -0.20f, 0.10f, -0.30f, 0.80f, 0.40f, 1), Left = Arm(0.12f, -0.34f, 0.06f, -0.20f, 0.60f, 0.70f, 1) };
            // Hips and feet are both lifted, since raising the hips alone would leave the feet on
            // the ground.
            var jump = raised with
            {
                Hips = new(0, 0.24f, 0), Right = Arm(0.05f, 0.50f, 0.08f, -0.30f, 0.60f, -0.50f, 1), Left = Arm(0.20f, 0.36f, 0.10f, -0.30f, 0.60f, -0.50f, 1),
                LeftLeg = new() { Foot = new(0.04f, 0.22f, -0.14f), Heel = 50 }, RightLeg = new() { Foot = new(0.04f, 0.30f, 0.06f), Heel = 40 },
            };
            // The middle gather, at frame 22, is both the landing of the first jump and the start
            // of the second; the last one catches the second landing.
            return Motion.Keys((0, Stand), (8, gather), (15, jump), (22, gather), (30, jump), (37, gather), (52, Stand));
        }
    }

    public static Motion Drink
    {
        get
        {
            var take = Stand with { Waist = new(4, -8, 0), Right = Arm(0.02f, -0.40f, 0.08f, -0.30f, 0.50f, 0.80f, 0.8f) };
            var drink = Stand with { Waist = new(-12, 0, 0), Look = new(-26, 0, 0), Right = Arm(-0.13f, 0.06f, 0.22f, -0.60f, 0.10f, -0.70f, 0.8f, 40) };
            // From frame 24 to 46 only the head moves, tilting back from -26 to -32, so the hand
            // stays at the mouth.
            return Motion.Keys((0, Stand), (10, take), (24, drink), (46, drink with { Look = new(-32, 0, 0) }), (62, Stand));
        }
    }

    /// <summary>Wipes the mouth and feels the wine.</summary>
    public static Motion Refreshed
    {
        get
        {
            var wipe = Stand with { Look = new(6, 10, 0), Right = Arm(-0.20f, 0.04f, 0.18f, -0.85f, 0.30f, 0.20f, 0.6f, 60) };
            var sway = Stand with { Hips = new(0.06f, -0.03f, 0), Waist = new(-4, 0, -8), Look = new(-8, -6, 6), Left = Arm(0.26f, -0.34f, 0.12f, 0, -0.2f, 1) };
            // Changing only the hand draws the wipe outward, from -0.20 to -0.04. The second sway
            // is the first one mirrored, and its weapon is set again so that it hangs as in the
            // other keys.
            return Motion.Keys((0, Stand), (10, wipe), (20, wipe with { Right = wipe.Right with { Hand = new(-0.04f, 0.03f, 0.20f) } }), (34, sway), (48, sway.Mirrored with { Weapon = onBack }), (64, Stand));
        }
    }

    /// <summary>
    /// The crouch is taken lower than its own -0.34, to -0.45, as a step on the way to -0.835. The
    /// end is keyed twice and is the pose that Sit breathes in; StandUp plays the same keys
    /// backwards.
    /// </summary>
    public static Motion SitDown => Motion.Keys((0, Stand), (14, crouch with { Weapon = onBack, Hips = new(0, -0.45f, -0.08f) }), (30, sitting), (34, sitting));
    public static Motion Sit => Breathe(sitting, 4, 0.8f);
    public static Motion StandUp => SitDown.Backwards();

    /// <summary>
    /// Goes down as SitDown does, reaches sitting at frame 28 and then folds the hands into the
    /// pose of Meditate.
    /// </summary>
    public static Motion BeginMeditation => Motion.Keys((0, Stand), (14, crouch with { Weapon = onBack, Hips = new(0, -0.45f, -0.08f) }), (28, sitting), (40, meditating));
    public static Motion Meditate => Breathe(meditating, 4.6f, 1.2f);

    /// <summary>
    /// Ends in the pose that StayKneeling breathes in, held for the last four frames.
    /// </summary>
    public static Motion Kneel => Motion.Keys((0, Stand), (18, kneeling), (22, kneeling));
    public static Motion StayKneeling => Breathe(kneeling, 4, 0.7f);

    /// <summary>Picks, digs or searches before the knees.</summary>
    public static Motion Work(string wrap)
    {
        var reach = kneeling with { HipTurn = new(16, 0, 0), Waist = new(26, 6, 0), Look = new(28, 0, 0), Right = Arm(-0.04f, -0.38f, 0.38f, -0.10f, -0.10f, 1, 0.5f), Left = Arm(-0.02f, -0.40f, 0.32f, -0.20f, 0, 1, 0.3f) };
        var pull = reach with { Waist = new(14, -8, 0), Right = Arm(0.04f, -0.30f, 0.24f, -0.20f, 0.30f, 0.90f, 0.9f) };
        // The hand closes at frame 20 where it has reached, from 0.5 to 0.9, and only then pulls
        // back. First and last key are the same pull, so the clip can repeat without a jump; the
        // caller's wrap decides whether it does.
        return Motion.Loop((0, pull), (14, reach), (20, reach with { Right = reach.Right with { Fist = 0.9f } }), (32, pull), (44, reach with { Waist = new(24, -4, 0) }), (60, pull)) with { Wrap = wrap };
    }

    public static Motion Succeed
    {
        get
        {
            var show = Stand with { Waist = new(-6, 0, 0), Look = new(-14, 0, 0), Right = Arm(0.02f, 0.42f, 0.22f, -0.20f, 0.80f, -0.20f, 0.8f) };
            // Begins on the knees, where the work was done, and ends in Stand. The hand lifts a
            // little further between frames 16 and 40, so the shown thing isn't frozen.
            return Motion.Keys((0, kneeling), (16, show), (40, show with { Right = show.Right with { Hand = new(0.04f, 0.45f, 0.18f) } }), (56, Stand));
        }
    }

    public static Motion Fail
    {
        get
        {
            var shrug = Stand with { Waist = new(8, 0, 0), Look = new(18, 0, 0), Left = Arm(0.20f, -0.28f, 0.22f, 0.90f, 0.10f, 0.20f, 0.05f), Right = Arm(0.20f, -0.28f, 0.22f, 0.90f, 0.10f, 0.20f, 0.05f) };
            // The open hands stay while the head turns 16 to one side and 16 to the other, which
            // makes a shaken head.
            return Motion.Keys((0, kneeling), (16, shrug), (24, shrug with { Look = new(18, 16, 0) }), (32, shrug with { Look = new(18, -16, 0) }), (40, shrug), (56, Stand));
        }
    }

    /// <summary>Points the way and calls the others.</summary>
    public static Motion Charge
    {
        get
        {
            var up = Stand with { Weapon = new(), Waist = new(-8, -14, 0), Right = Arm(0.06f, 0.44f, 0.04f, 0.10f, 0.90f, -0.30f, 1), Hips = new(0, -0.02f, -0.04f) };
            var ahead = Stand with
            {
                Weapon = new(), Waist = new(10, 22, 0), Right = Arm(-0.06f, 0.04f, 0.52f, -0.02f, 0.10f, 1, 1), Left = Arm(0.28f, -0.20f, -0.14f, 0.20f, 0.20f, 0.90f, 0.8f),
                Hips = new(0, -0.12f, 0.12f), RightLeg = new() { Foot = new(0.03f, 0, 0.36f) }, LeftLeg = new() { Foot = new(0.05f, 0, -0.16f), Turn = 34, Heel = 10 },
            };
            // Every key has the weapon off the back, first and last included, because a plain
            // Stand would put it there again. The arm waits high until frame 18 and comes down
            // within six frames, which gives the signal its force.
            return Motion.Keys((0, Stand with { Weapon = new() }), (12, up), (18, up), (24, ahead), (44, ahead), (58, Stand with { Weapon = new() }));
        }
    }

    /// <summary>Thrown back, the feet scraping over the ground.</summary>
    public static Motion KnockBack
    {
        get
        {
            var hit = Stand with
            {
                Weapon = new(), Hips = new(0, -0.20f, -0.14f), HipTurn = new(-10, 12, 0), Waist = new(34, 0, 0), Look = new(20, 0, 0),
                Left = Arm(0.16f, -0.18f, 0.42f, 0, 0.20f, 1, 0.1f), Right = Arm(0.24f, -0.16f, 0.34f, 0.10f, 0.40f, 0.90f, 1),
                LeftLeg = new() { Foot = new(0.06f, 0, 0.30f), Heel = -12 }, RightLeg = new() { Foot = new(0.06f, 0, -0.18f), Turn = 30 },
            };
            var brace = hit with { Hips = new(0, -0.26f, 0), HipTurn = new(12, 0, 0), Waist = new(18, 0, 0), Left = Arm(0.20f, -0.38f, 0.16f, 0, 0, 1) };
            // Wind points against the way the body goes: forward here, as it flies back, downward
            // in Rise and upward in Fall. Frames 4 to 12 hold the hit before the brace.
            return Motion.Keys((0, Stand with { Weapon = new() }), (4, hit), (12, hit), (20, brace), (32, Stand with { Weapon = new() })) with { Wind = new(0, 0, 5) };
        }
    }

    /// <summary>A blow taken on the weapon or the arms.</summary>
    public static Motion Block(Pose guard)
    {
        // With the weapon away both arms stay as the guard has them and only the body gives way.
        // With Grip above zero the left arm stays too, while the right one parries.
        var away = guard.Weapon.IsAway > 0;
        var parry = guard with
        {
            Hips = guard.Hips + new Vector3(0, -0.06f, -0.10f), Waist = guard.Waist + new Vector3(-6, 16, 0), Look = new(8, 0, 0),
            Right = away ? guard.Right : Arm(-0.06f, 0.04f, 0.34f, -0.80f, 0.60f, 0.10f, 1, 30), Left = guard.Grip > 0 || away ? guard.Left : Arm(-0.12f, -0.02f, 0.30f, -0.30f, 0.90f, 0.10f, 0.3f),
        };
        // Three frames after the parry the force arrives: hips 0.07 further back and the waist
        // bent by 10 more, undone again by frame 16.
        var pushed = parry with { Hips = parry.Hips + new Vector3(0, -0.02f, -0.07f), Waist = parry.Waist + new Vector3(10, 0, 0) };
        return Motion.Keys((0, guard), (5, parry), (8, pushed), (16, parry), (28, guard));
    }

    /// <summary>Frozen in the middle of a step by a touch on the right point.</summary>
    public static Motion Locked => new(1, time =>
    {
        // Six whole tremors in a clip of one second, so the loop closes. They move waist and head
        // by at most 0.35; everything else stands still.
        var shake = MathF.Sin(time * 2 * MathF.PI * 6) * 0.35f;
        return Stand with
        {
            Weapon = new(), Hips = new(0, -0.04f, 0), HipTurn = new(4, -12, 0), Waist = new(-6, 20 + shake, 4), Look = new(-10, shake, 0),
            Left = Arm(0.20f, -0.22f, 0.34f, 0, 0.70f, 0.60f, 0.4f), Right = Arm(0.24f, -0.32f, -0.16f, 0.10f, 0.20f, 0.95f, 0.8f),
            LeftLeg = new() { Foot = new(0.03f, 0, -0.18f), Heel = 26 }, RightLeg = new() { Foot = new(0.03f, 0, 0.20f) },
        };
    }) { Wrap = "loop" };

    public static Motion Die
    {
        get
        {
            var struck = Stand with
            {
                Weapon = new(), Hips = new(0, -0.06f, -0.10f), HipTurn = new(-8, 0, 0), Waist = new(30, 10, 0), Look = new(26, 0, 0),
                Left = Arm(-0.10f, -0.26f, 0.20f, -0.30f, 0.40f, 0.80f, 0.5f), Right = Arm(0.26f, -0.34f, 0.14f, 0.20f, 0.10f, 0.90f, 1), RightLeg = new() { Foot = new(0.05f, 0, -0.24f), Turn = 20 },
            };
            var sinking = struck with
            {
                Hips = new(0.04f, -0.52f, -0.24f), HipTurn = new(-30, 0, 6), Waist = new(10, 4, 0), Look = new(-10, 10, 0), Left = Arm(0.30f, -0.20f, 0.20f, 0, 0, 1), Right = Arm(0.38f, -0.16f, 0.06f, 0.30f, -0.20f, 0.90f, 0.9f),
                LeftLeg = new() { Foot = new(0.05f, 0, 0.14f), Heel = -6 },
            };
            // Strikes the ground slightly above lying, 0.03 higher and turned by -82, and settles
            // into it within four frames.
            var down = lying with { Hips = lying.Hips + new Vector3(0, 0.03f, 0), HipTurn = new(-82, 0, 0), Left = Arm(0.40f, -0.10f, 0.10f, 0.10f, -0.40f, 0.90f) };
            // Unlike most clips it does not return to Stand. It ends in lying, held for four
            // frames, which is where GetUp takes over.
            return Motion.Hold((0, Stand with { Weapon = new() }), (6, struck), (14, struck), (25, sinking), (34, down), (38, lying), (42, lying));
        }
    }

    /// <summary>Gets up from where <see cref="Die"/> ends, or drops in from above and rises.</summary>
    public static Motion GetUp => Motion.Keys((0, lying), (14, sitting with { Weapon = new(), Left = Arm(0.30f, -0.40f, -0.12f, 0, -0.3f, 0.9f) }), (28, crouch), (42, Stand));
    /// <summary>
    /// Starts already low, sinks by another 0.04 up to frame 8 as if taking the weight, and then
    /// rises. The weapon is on the back throughout.
    /// </summary>
    public static Motion Appear => Motion.Keys((0, crouch with { Weapon = onBack, Hips = new(0, -0.44f, -0.04f) }), (8, crouch with { Weapon = onBack, Hips = new(0, -0.48f, -0.04f) }), (34, Stand));

    /// <summary>
    /// The crouch comes at 55 percent of the length: with 20 frames at 11, and the jump at 20. The
    /// end is the pose in which Rise and Float begin.
    /// </summary>
    public static Motion TakeOff(float frames) => Motion.Keys((0, Stand with { Weapon = new() }), (frames * 0.55f, crouch), (frames, rising));

    static readonly Pose rising = Stand with
    {
        Weapon = new(), HipTurn = new(10, 0, 0), Waist = new(-4, 0, 0), Look = new(-14, 0, 0), Left = Arm(0.30f, -0.30f, -0.18f, 0.10f, -0.20f, 0.95f, 0.1f), Right = Arm(0.28f, -0.34f, -0.16f, 0.10f, -0.10f, 0.95f, 1),
        LeftLeg = new() { Foot = new(0.02f, 0.42f, 0.20f), Heel = 46 }, RightLeg = new() { Foot = new(0.02f, 0.04f, -0.22f), Heel = 66 },
    };

    /// <summary>
    /// Float leads from rising into this pose, and Fall and Land start from it, so the parts of a
    /// jump fit together.
    /// </summary>
    static readonly Pose falling = Stand with
    {
        Weapon = new(), HipTurn = new(8, 0, 0), Waist = new(6, 0, 0), Look = new(18, 0, 0), Left = Arm(0.40f, 0.14f, 0.02f, 0.30f, 0.40f, 0.70f, 0.05f), Right = Arm(0.38f, 0.16f, 0.04f, 0.40f, 0.70f, 0.40f, 1),
        LeftLeg = new() { Foot = new(0.03f, 0.16f, 0.16f), Heel = 30 }, RightLeg = new() { Foot = new(0.03f, 0.08f, -0.14f), Heel = 40 },
    };

    /// <summary>
    /// Rise and Fall each change only small things in one pose, since they last as long as the
    /// flight does; Float is the turn between them.
    /// </summary>
    public static Motion Rise => Motion.Hold((0, rising), (14, rising with { Hips = new(0, 0.02f, 0), Waist = new(-8, 0, 0) })) with { Wind = new(0, -8, -3) };
    public static Motion Float => Motion.Keys((0, rising), (14, falling)) with { Wind = new(0, 0, -3) };
    public static Motion Fall => Motion.Hold((0, falling), (15, falling with { Left = falling.Left with { Hand = new(0.38f, 0.20f, 0.02f) } })) with { Wind = new(0, 9, -3) };

    /// <summary>
    /// The legs are those of Stand from the first frame, because the feet touch the ground at once,
    /// and the body sinks after them. With 20 frames the deepest point is at 5, and the rest is
    /// spent getting up with the weapon still off the back.
    /// </summary>
    public static Motion Land(float frames) => Motion.Keys((0, falling with { LeftLeg = Stand.LeftLeg, RightLeg = Stand.RightLeg, Hips = new(0, -0.10f, 0) }),
        (frames * 0.25f, crouch with { Hips = new(0, -0.40f, -0.06f) }), (frames, Stand with { Weapon = new() }));

    /// <summary>Kicks ahead; the foot arrives in the middle of the motion.</summary>
    public static Motion Kick
    {
        get
        {
            var start = Stand with { Weapon = new() };
            var chamber = start with { HipTurn = new(-6, 6, 0), Right = Arm(0.20f, -0.36f, 0, 0.1f, 0.1f, 1, 1), RightLeg = new() { Foot = new(0, 0.50f, 0.20f), Heel = 26 } };
            var kick = chamber with { Hips = new(0, 0, 0.08f), HipTurn = new(-20, 14, 0), Waist = new(10, 0, 0), Left = Arm(0.10f, -0.14f, 0.30f, -0.2f, 0.8f, 0.4f, 0.8f), RightLeg = new() { Foot = new(-0.04f, 0.86f, 0.78f), Heel = -30 }, LeftLeg = new() { Foot = new(0.02f, 0, 0), Turn = 34 } };
            // The drawn-up leg is passed on the way out and on the way back, so the foot travels
            // in a line and not in a swing. The kick is held from 14 to 16, around the middle of
            // 30 frames.
            return Motion.Keys((0, start), (9, chamber), (14, kick), (16, kick), (21, chamber), (30, start));
        }
    }

    /// <summary>Gathers force before the body and sends it out on a frame.</summary>
    public static Motion Cast(int release, float frames, Pose start)
    {
        var gather = start with
        {
            Weapon = onBack, Grip = 0, Hips = new(0, -0.12f, -0.04f), HipTurn = new(6, -14, 0), Waist = new(6, -18, 0), Look = new(4, 0, 0),
            LeftLeg = new() { Foot = new(0.07f, 0, 0.20f), Turn = 8 }, RightLeg = new() { Foot = new(0.07f, 0, -0.24f), Turn = 34 },
            Left = Arm(-0.18f, -0.26f, 0.20f, 0.50f, 0.30f, 0.50f, 0.15f), Right = Arm(0.06f, -0.24f, 0.04f, -0.40f, 0.70f, 0.50f, 0.15f),
        };
        var send = gather with
        {
            Hips = new(0, -0.16f, 0.10f), HipTurn = new(8, 10, 0), Waist = new(8, 16, 0), LeftLeg = new() { Foot = new(0.05f, 0, 0.34f) },
            Left = Arm(-0.12f, -0.10f, 0.50f, -0.30f, 0.90f, -0.20f, 0), Right = Arm(-0.10f, -0.04f, 0.52f, -0.30f, 0.90f, -0.20f, 0),
        };
        // Gathering is complete five frames before the release, but not before frame 4: a release
        // at 12 gives 7, one at 6 gives 4. The keys are in rising order only if release is above 4
        // and frames above release + 7.
        return Motion.Keys((0, start), (Math.Max(release - 5, 4), gather), (release, send), (release + 7, send), (frames, start));
    }

    /// <summary>Lifts the weapon to the sky and draws strength from it.</summary>
    public static Motion Bless(Pose guard)
    {
        var low = guard with { Hips = guard.Hips + new Vector3(0, -0.08f, 0), Waist = new(14, 0, 0), Look = new(14, 0, 0) };
        // With the weapon away only the right arm rises, with an open hand. Otherwise the right
        // hand lifts the weapon in a closed fist, and clearing Grip lets the left arm open to the
        // side.
        var high = guard with
        {
            Hips = new(0, -0.02f, 0), Waist = new(-10, 0, 0), Look = new(-20, 0, 0), Left = guard.Weapon.IsAway > 0 ? guard.Left : Arm(0.24f, 0.24f, 0.16f, 0, 0.9f, 0, 0.05f),
            Right = guard.Weapon.IsAway > 0 ? Arm(0.16f, 0.40f, 0.16f, 0, 0.9f, 0, 0.1f) : Arm(-0.04f, 0.40f, 0.14f, -0.05f, 1, 0, 1), Grip = 0,
        };
        return Motion.Keys((0, guard), (10, low), (22, high), (40, high with { Waist = new(-14, 0, 0) }), (56, guard));
    }

    public static Motion JoinHands => Motion.Keys((0, Stand), (12, Stand with { Hips = new(0, -0.12f, 0) }), (28, gathered), (36, gathered));
    public static Motion StayJoined => Breathe(gathered, 3, 1.2f);
    /// <summary>
    /// Begins in the pose that JoinHands ends in and StayJoined breathes in, then dips by 0.04
    /// before the arms fly up.
    /// </summary>
    public static Motion ReleaseTogether => Motion.Keys((0, gathered), (14, gathered with { Hips = new(0, -0.18f, 0) }), (24, raised), (42, raised), (58, Stand));

    static readonly Pose gathered = Stand with
    {
        Hips = new(0, -0.14f, 0), LeftLeg = new() { Foot = new(0.14f, 0, 0), Turn = 26 }, RightLeg = new() { Foot = new(0.14f, 0, 0), Turn = 26 },
        Left = Arm(-0.16f, -0.12f, 0.30f, -0.10f, 0.95f, 0.20f, 0.05f, 20), Right = Arm(-0.16f, -0.12f, 0.30f, -0.10f, 0.95f, 0.20f, 0.05f, 20),
    };

    /// <summary>Whirls about itself until the place around it blurs.</summary>
    public static Motion Vanish
    {
        get
        {
            var wide = Stand with { Left = Arm(0.44f, 0.04f, 0.10f, 0.1f, 0.6f, 0.7f, 0.1f), Right = Arm(0.44f, 0.04f, 0.10f, 0.1f, 0.6f, 0.7f, 0.1f), Hips = new(0, -0.05f, 0) };
            // The spin gains 60 in the first 8 frames, 960 in the next 30, about 32 a frame, and
            // the last 60 in 10. The end must be a multiple of 360, here three full circles, so
            // that the body faces ahead again.
            return Motion.Keys((0, Stand), (12, gathered), (20, wide with { Spin = 60 }), (50, raised with { Spin = 1020, Hips = new(0, 0.05f, 0), LeftLeg = new() { Foot = new(0, 0.03f, 0), Heel = 24 }, RightLeg = new() { Foot = new(0, 0.03f, 0), Heel = 24 } }), (60, Stand with { Spin = 1080 }));
        }
    }

    /// <summary>The water's surface is where a swimmer's model stands.</summary>
    public static Motion TreadWater => new(2, time =>
    {
        // One paddle of the arms and two kicks of the legs fit into the two seconds, both as whole
        // cycles, so the loop closes.
        var (sin, cos) = MathF.SinCos(time * MathF.PI);
        var (kick, glide) = MathF.SinCos(time * 2 * MathF.PI);
        // Left gets cos and Right its opposite, so one hand is at its widest, 0.42, when the other
        // is nearest, 0.30.
        Arm Paddle(float side) => Arm(0.36f + side * 0.06f, -0.20f, 0.22f + glide * 0.05f, 0.10f, 0.10f * side, 0.95f, 0.05f);
        return new()
        {
            Weapon = onBack, Hips = new(0, -1.43f + 0.02f * kick, 0), HipTurn = new(14, 0, 0), Waist = new(-6, 0, sin * 2), Look = new(-4, 0, 0), Left = Paddle(cos), Right = Paddle(-cos),
            LeftLeg = new() { Foot = new(0.10f, -1.36f + kick * 0.08f, -0.10f + glide * 0.14f), Heel = 44 }, RightLeg = new() { Foot = new(0.10f, -1.36f - kick * 0.08f, -0.10f - glide * 0.14f), Heel = 44 },
        };
    }) { Wrap = "loop", Wind = new(0, 4, 0) };

    public static Motion Swim
    {
        get
        {
            static Leg Trailing(float out_, float up, float behind, float heel) => new() { Foot = new(out_, up, behind), Heel = heel };
            // Turned by 79, the body lies almost level with the face down. It's built from an
            // empty pose, so the weapon must be put on the back here.
            var glide = new Pose
            {
                Weapon = onBack, Hips = new(0, -1.16f, 0), HipTurn = new(79, 0, 0), Waist = new(-8, 0, 0), Look = new(-8, 0, 0),
                Left = Arm(-0.06f, 0.50f, 0.10f, -0.90f, 0.10f, 0.20f, 0), Right = Arm(-0.06f, 0.50f, 0.10f, -0.90f, 0.10f, 0.20f, 0),
                LeftLeg = Trailing(0, -0.42f, -0.74f, 74), RightLeg = Trailing(0, -0.42f, -0.74f, 74),
            };
            var pull = glide with { HipTurn = new(68, 0, 0), Look = new(-16, 0, 0), Left = Arm(0.42f, 0.04f, 0.20f, -0.40f, 0.70f, 0.30f, 0), Right = Arm(0.42f, 0.04f, 0.20f, -0.40f, 0.70f, 0.30f, 0) };
            var gather = pull with
            {
                Hips = new(0, -1.12f, 0), Left = Arm(-0.08f, -0.12f, 0.26f, -0.60f, 0.60f, 0.20f, 0), Right = Arm(-0.08f, -0.12f, 0.26f, -0.60f, 0.60f, 0.20f, 0),
                LeftLeg = Trailing(0.16f, -0.30f, -0.36f, 60) with { Knee = 30 }, RightLeg = Trailing(0.16f, -0.30f, -0.36f, 60) with { Knee = 30 },
            };
            // Made from glide, so the arms are already stretched ahead while the spread legs push.
            var kick = glide with { LeftLeg = Trailing(0.30f, -0.40f, -0.58f, 40), RightLeg = Trailing(0.30f, -0.40f, -0.58f, 40) };
            // The stroke starts and ends in glide, which lets it repeat.
            return Motion.Loop((0, glide), (12, pull), (22, gather), (30, kick), (42, glide)) with { Wind = new(0, 3, -2.5f) };
        }
    }

    public static Motion Ride => Breathe(mounted, 4, 0.8f);

    /// <summary>Goes with the gallop, whose stride the mount's own clip sets.</summary>
    public static Motion Gallop => new(0.6f, time =>
    {
        // One full cycle in 0.6 seconds. The clip's length and this divisor must change together,
        // or the loop would break off within a stride.
        var (sin, cos) = MathF.SinCos(time / 0.6f * 2 * MathF.PI);
        var pose = mounted;
        // The fixed 0.05 is larger than the swing of 0.045, so the rider rises 0.005 to 0.095
        // above the seat and does not sink into it.
        pose.Hips += new Vector3(0, 0.05f + 0.045f * sin, 0.02f * cos);
        pose.HipTurn += new Vector3(22 + 5 * cos, 0, 0);
        // Works against the line before, so that the upper body stays nearly steady: at cos 1 the
        // hips add 27 and the waist -4, at cos -1 it is 17 and 8, which makes 23 and 25 together.
        pose.Waist += new Vector3(2 - 6 * cos, 0, 0);
        pose.Left.Hand += new Vector3(0, 0.03f * cos, 0.06f + 0.04f * sin);
        pose.Right.Hand += new Vector3(0, 0.03f * cos, 0.06f + 0.04f * sin);
        return pose;
    }) { Wrap = "loop", Speed = 10 };

    public static Motion DieMounted
    {
        get
        {
            var struck = mounted with { HipTurn = new(-10, 0, 0), Waist = new(-16, 10, 0), Look = new(-20, 0, 0), Left = Arm(0.36f, -0.16f, 0.10f, 0.1f, 0, 1), Right = Arm(0.36f, -0.16f, 0.10f, 0.1f, 0, 1) };
            var slumped = mounted with { HipTurn = new(48, 0, 8), Waist = new(34, 0, 0), Look = new(50, 14, 0), Left = Arm(0.06f, -0.10f, 0.50f, 0, -0.2f, 0.4f), Right = Arm(0.06f, -0.10f, 0.50f, 0, -0.2f, 0.4f) };
            // Legs and seat stay those of mounted, so the rider first jerks back and then slumps
            // forward without leaving the saddle.
            return Motion.Hold((0, mounted), (6, struck), (14, struck), (30, slumped), (34, slumped));
        }
    }

    /// <summary>What the upper body does on foot, done in the saddle.</summary>
    public static Motion Mounted(Motion onFoot) => onFoot.With((_, pose) => pose with
    {
        Hips = mounted.Hips + new Vector3(0, 0.02f, 0), HipTurn = mounted.HipTurn, LeftLeg = mounted.LeftLeg, RightLeg = mounted.RightLeg, Spin = 0, Waist = pose.Waist + pose.HipTurn with { X = 0 },
    });
}
