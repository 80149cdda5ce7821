/*
 * Makes four looping motions for waiting robbers. Each method takes the robber's own pose, derives
 * key poses from it or from one another, and hands them to Motion.Loop with rising time marks. A
 * pose listed twice in a row is held, and the last equals the first, so that the loop closes
 * without a jump. The loops last 80, 70, 98 and 94, which keeps a gang out of step. Attacks go
 * through Fight.Lunging, and all four get away with Springing, which sets no Place, so each caller
 * gives its own.
 */
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// What robbers do in a fight until it is their turn. Each is known from afar by his outline, and their motions differ in length, so that a gang
/// never moves in step.
/// </summary>
sealed partial record Brigand
{
    /// <summary>The arm that is held against whatever comes.</summary>
    static readonly Arm ward = new(0.02f, 0.02f, 0.46f, -0.25f, 0.95f, 0.10f, 0.1f);

    /// <summary>Circles the opponent on light feet, and thrusts at the air.</summary>
    static Motion Stalk(Pose pose)
    {
        // The hips wind up to -40 here and swing to 40 in the thrust, while the blade hand goes
        // from 0.20 behind to 0.34 ahead.
        var trailing = pose with
        {
            Place = new(0.45f, 0, 0.05f), Hips = new(0, -0.16f, -0.10f), HipTurn = new(-2, -40, 0), Waist = new(-6, -30, 4), Look = new(0, 30, 0),
            Right = new(0.44f, -0.20f, -0.20f, 0.62f, -0.10f, -0.78f, 1), Left = ward,
        };
        var thrusting = Fight.Lunging(pose with
        {
            Place = new(0.35f, 0, 0.65f), Hips = new(0, -0.30f, 0.26f), HipTurn = new(6, 40, 0), Waist = new(0, 16, 0), Look = new(0, -20, 0),
            Right = new(0.38f, 0.05f, 0.34f, 0.72f, 0.12f, 0.64f, 1), Left = new(0.46f, 0.20f, -0.26f, 0.60f, 0.50f, -0.60f, 0.1f),
        });
        // Lands 0.25 behind the starting place with the blade held high. The legs are those of the
        // given pose.
        var away = pose with
        {
            Place = new(0.10f, 0, -0.25f), Hips = new(0, -0.06f, -0.10f), Waist = new(-12, -10, 6),
            Right = new(0.30f, 0.36f, -0.04f, 0.10f, 0.96f, -0.20f, 1),
        };
        // Passes to the other side, from 0.45 at the start of the round to -0.35, which makes the
        // path a circle and not a line.
        var crossing = pose with { Place = new(-0.35f, 0, 0), Look = new(2, -10, -4) };
        // The leap back has Place at a height of 0.22, between the thrust at 0.65 ahead and the
        // landing at -0.25; without that height he would slide over the ground.
        return Motion.Loop((0, pose), (14, trailing), (22, trailing), (28, thrusting), (34, thrusting), (40, Springing(pose) with
            { Place = new(0.20f, 0.22f, 0.20f) }), (47, away), (64, crossing), (80, pose));
    }

    /// <summary>Lurks on three limbs with the blade over his back, pounces, and is out of reach again.</summary>
    static Motion Creep(Pose pose)
    {
        // This crouch, not the given pose, opens and closes the loop. Hips and waist bend forward
        // by 44 and 14, and Look takes back 36, so that the face stays on the opponent.
        var sting = pose with
        {
            Hips = new(0, -0.42f, -0.10f), HipTurn = new(44, -10, 0), Waist = new(14, 0, 0), Look = new(-36, 10, 0),
            LeftLeg = new() { Foot = new(0.18f, 0, 0.26f), Turn = 34 }, RightLeg = new() { Foot = new(0.22f, 0, -0.52f), Turn = 40, Heel = 26 },
            Right = new(0.30f, 0.24f, -0.34f, -0.10f, 0.90f, 0.20f, 1), Left = new(0.10f, -0.16f, 0.48f, -0.20f, 0.30f, 0.90f, 0.05f),
        };
        var nearer = sting with { Place = new(-0.20f, 0, 0.22f), Hips = new(0.06f, -0.45f, 0), HipTurn = new(46, 12, 6), Look = new(-38, -8, 8) };
        // Built on nearer, so he stays on the spot and only the trunk and the blade arm draw back
        // for the pounce.
        var scraping = nearer with
        {
            HipTurn = new(34, -30, 0), Waist = new(16, -20, 0), Right = new(0.46f, -0.26f, 0.06f, 0.70f, -0.50f, 0.30f, 1),
        };
        // Starts from the given pose, since nothing of the crouch may remain in the air. Unlike
        // the method Springing, which leaps away, this one leaps at the opponent.
        var springing = pose with
        {
            Place = new(0, 0.34f, 0.46f), Hips = new(0, -0.10f, 0), HipTurn = new(24, 10, 8), Waist = new(12, 0, 0), Look = new(-20, 0, 0),
            LeftLeg = new() { Foot = new(0.22f, 0.14f, 0.20f), Heel = 20, Turn = 24 },
            RightLeg = new() { Foot = new(0.20f, 0.05f, -0.24f), Heel = 50, Turn = 24 },
            Right = new(0.46f, 0.14f, -0.10f, 0.60f, 0.70f, -0.30f, 1), Left = new(0.46f, 0.06f, 0.10f, 0.40f, 0.60f, 0.60f, 0.05f),
        };
        // The feet change places on landing, the left from 0.20 ahead to 0.36 behind, while the
        // blade hand sweeps from 0.46 outside to 0.20 across the body. The left arm is still that
        // of the leap.
        var slashing = springing with
        {
            Place = new(0.10f, 0, 0.60f), Hips = new(0, -0.42f, 0.06f), HipTurn = new(36, 30, 0), Waist = new(14, 30, 0), Look = new(-30, -20, 0),
            LeftLeg = new() { Foot = new(0.20f, 0, -0.36f), Turn = 40, Heel = 30 }, RightLeg = new() { Foot = new(0.20f, 0, 0.36f), Turn = 20 },
            Right = new(-0.20f, -0.16f, 0.40f, -0.80f, -0.10f, 0.50f, 1),
        };
        // The crouch again, but 0.76 farther back than the slash, so the last stretch to sting is
        // a short creep forward.
        var down = sting with { Place = new(0.40f, 0, -0.16f) };
        return Motion.Loop((0, sting), (12, nearer), (18, nearer), (27, scraping), (33, springing), (39, slashing), (45, slashing),
            (51, Springing(pose) with { Place = new(0.26f, 0.26f, 0.20f) }), (58, down), (70, sting));
    }

    /// <summary>Beckons to the opponent, leaps at him, stops his blow before his face, and springs back.</summary>
    static Motion Swagger(Pose pose)
    {
        // Adds to the hips of the given pose where the other key poses replace them, so the
        // robber's own stance still shows as he rocks.
        var rocking = pose with
        {
            Place = new(0.30f, 0, 0), Hips = pose.Hips + new Vector3(0, -0.06f, 0.10f), HipTurn = pose.HipTurn + new Vector3(6, 10, 0),
        };
        // Changes only the left arm and the head; going to and fro between this and rocking makes
        // two beckons.
        var beckoning = rocking with { Left = new(0.14f, 0.06f, 0.34f, 0.50f, 0.60f, -0.50f, 0.8f), Look = new(-14, 0, 12) };
        // Sinks by 0.34 and winds hips and waist back by 50 and 30, to give the leap something to
        // unwind from.
        var coiled = pose with
        {
            Place = new(0.30f, 0, -0.10f), Hips = new(0, -0.34f, -0.16f), HipTurn = new(10, -50, 0), Waist = new(10, -30, 0), Look = new(-6, 0, 0),
            Right = new(0.44f, 0.20f, -0.24f, 0.50f, 0.50f, -0.70f, 1),
        };
        // Look is set to zero on purpose, or the tilt of the head in the given pose would come
        // through.
        var leaping = pose with
        {
            Place = new(0.16f, 0.30f, 0.40f), Hips = new(0, 0, 0.04f), HipTurn = new(4, 0, 0), Waist = new(-16, -10, 0), Look = new(0, 0, 0),
            LeftLeg = new() { Foot = new(0.10f, 0.06f, -0.40f), Heel = 76 }, RightLeg = new() { Foot = new(0.10f, 0.40f, 0.30f), Heel = 20 },
            Right = new(0.20f, 0.40f, -0.04f, 0.20f, 0.70f, -0.66f, 1), Left = new(0.46f, 0.16f, 0.10f, 0.60f, 0.70f, 0, 0.1f),
        };
        // Brings the blade hand down from 0.40 to 0.02 and forward to 0.50. Holding this from 47
        // to 53 is what shows the blow as stopped.
        var cutting = Fight.Lunging(leaping with
        {
            Place = new(0.10f, 0, 0.62f), Hips = new(0, -0.30f, 0.26f), HipTurn = new(12, 36, 0), Waist = new(8, 14, 0),
            Right = new(0.04f, 0.02f, 0.50f, 0.10f, 0.20f, 1, 1), Left = new(0.46f, 0.16f, -0.26f, 0.60f, 0.50f, -0.60f, 0.1f),
        });
        var springing = Springing(pose) with { Place = new(-0.10f, 0.24f, 0.20f) };
        var laughing = pose with
        {
            Place = new(-0.30f, 0, -0.10f), Waist = new(-26, 10, -6), Look = new(-24, 0, 8), Left = new(0.46f, 0.04f, 0.16f, 0.80f, 0.50f, 0.20f, 0),
        };
        // The laugh is the same pose three times with the head at -24, -12 and -24, so only the
        // head shakes.
        return Motion.Loop((0, pose), (10, rocking), (16, beckoning), (21, rocking), (26, beckoning), (36, coiled), (42, leaping), (47, cutting),
            (53, cutting), (59, springing), (66, laughing), (74, laughing with { Look = new(-12, 0, 8) }), (82, laughing), (98, pose));
    }

    /// <summary>Shouts with open arms, stamps, and rushes at the opponent with two wide cuts.</summary>
    static Motion Bluster(Pose pose)
    {
        var shouting = Reeling.InARage(pose) with { Waist = new(-26, -6, 0), Look = new(-18, 0, 0) };
        // Lifts the left foot by 0.40 and moves the hips over the right one. The stamp is the way
        // back to shouting, which takes 4 against 7 for the lift.
        var stamping = shouting with
        {
            Hips = new(-0.12f, -0.10f, 0), HipTurn = new(4, 0, 14), LeftLeg = new() { Foot = new(0.26f, 0.40f, 0.20f), Heel = 10, Turn = 40 },
        };
        // Hips and waist wind up by 30 + 44 = 74 to one side, and Look turns back by 30 to keep
        // the opponent in sight.
        var back = pose with
        {
            Place = new(-0.10f, 0, 0.30f), Hips = new(0, -0.26f, 0), HipTurn = new(8, -30, 0), Waist = new(0, -44, 0), Look = new(-4, 30, 0),
            Right = new(0.50f, 0.10f, -0.16f, 0.90f, 0.20f, -0.40f, 1), Left = new(0, 0, 0.46f, -0.40f, 0.80f, 0.30f, 1),
        };
        // Unwinds to 34 + 40 = 74 on the other side, which carries the blade hand from 0.50
        // outside to 0.26 across the body.
        var mowing = Fight.Lunging(back with
        {
            Place = new(-0.10f, 0, 0.60f), Hips = new(0, -0.30f, 0.24f), HipTurn = new(14, 34, 0), Waist = new(8, 40, 0), Look = new(-4, -30, 0),
            Right = new(-0.26f, -0.06f, 0.36f, -0.95f, 0.10f, 0.20f, 1), Left = new(0.46f, 0.06f, -0.24f, 0.50f, 0.50f, -0.50f, 1),
        });
        // The second cut goes back the same way from the waist alone: Place, hips and legs stay
        // those of mowing, so he doesn't step between the cuts.
        var returning = mowing with
        {
            Waist = new(-2, -30, 0), Look = new(-4, 30, 0), Right = new(0.50f, 0.20f, 0.06f, 0.90f, 0.40f, 0, 1), Left = ward,
        };
        // After the leap he lands to the side at 77 and takes until 94 to walk back to the start,
        // a pause before the next shout.
        return Motion.Loop((0, pose), (10, shouting), (20, shouting), (27, stamping), (31, shouting), (42, back), (48, mowing), (53, mowing),
            (59, returning), (64, returning), (71, Springing(pose) with { Place = new(0.16f, 0.20f, 0.14f) }),
            (77, pose with { Place = new(0.30f, 0, -0.10f) }), (94, pose));
    }

    /// <summary>The pose of a leap back out of the opponent's reach.</summary>
    static Pose Springing(Pose pose) => pose with
    {
        Hips = new(0, -0.06f, -0.10f), HipTurn = new(10, 0, 0), Waist = new(12, 0, 0), Look = new(-8, 0, 0),
        LeftLeg = new() { Foot = new(0.14f, 0.20f, 0.30f), Heel = 10 }, RightLeg = new() { Foot = new(0.16f, 0.10f, -0.10f), Heel = 40, Turn = 24 },
        Right = new(0.20f, 0.16f, 0.38f, -0.50f, 0.70f, 0.40f, 1), Left = new(0.46f, 0.16f, -0.06f, 0.40f, 0.80f, 0.20f, 0.1f),
    };
}
