using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// What robbers do in a fight until it is their turn. From afar each is known by his outline alone: one stands side on with a long
/// blade, one is close to the ground, one upright with his blade on the shoulder, and one as broad as he can. None takes as long as another,
/// so that a gang never moves in step.
/// </summary>
sealed partial record Brigand
{
    /// <summary>The free hand, held against whatever comes.</summary>
    static readonly Arm ward = new(0.02f, 0.02f, 0.46f, -0.25f, 0.95f, 0.10f, 0.1f);

    /// <summary>Goes round the other one on light feet, his blade overhead or behind him, and thrusts at nothing to see him start.</summary>
    static Motion Stalk(Pose pose)
    {
        var trailing = pose with
        {
            Place = new(0.45f, 0, 0.05f), Hips = new(0, -0.16f, -0.10f), HipTurn = new(-2, -40, 0), Waist = new(-6, -30, 4), Look = new(0, 30, 0),
            Right = new(0.44f, -0.20f, -0.20f, 0.62f, -0.10f, -0.78f, 1), Left = ward,
        };
        var thrusting = Fight.Lunging(pose with
        {
            Place = new(0.45f, 0, 0.30f), Hips = new(0, -0.30f, 0.26f), HipTurn = new(6, 40, 0), Waist = new(0, 16, 0), Look = new(0, -20, 0),
            Right = new(0.38f, 0.05f, 0.34f, 0.72f, 0.12f, 0.64f, 1), Left = new(0.46f, 0.20f, -0.26f, 0.60f, 0.50f, -0.60f, 0.1f),
        });
        var away = pose with
        {
            Place = new(0.10f, 0, -0.25f), Hips = new(0, -0.06f, -0.10f), Waist = new(-12, -10, 6),
            Right = new(0.30f, 0.36f, -0.04f, 0.10f, 0.96f, -0.20f, 1),
        };
        var crossing = pose with { Place = new(-0.35f, 0, 0), Look = new(2, -10, -4) };
        return Motion.Loop((0, pose), (18, trailing), (32, trailing), (38, thrusting), (45, thrusting), (55, away), (74, crossing), (92, pose));
    }

    /// <summary>On three limbs, the blade over his back like a scorpion's sting; he scrapes it through the grass and springs aside.</summary>
    static Motion Creep(Pose pose)
    {
        var sting = pose with
        {
            Hips = new(0, -0.42f, -0.10f), HipTurn = new(44, -10, 0), Waist = new(14, 0, 0), Look = new(-36, 10, 0),
            LeftLeg = new() { Foot = new(0.18f, 0, 0.26f), Turn = 34 }, RightLeg = new() { Foot = new(0.22f, 0, -0.52f), Turn = 40, Heel = 26 },
            Right = new(0.30f, 0.24f, -0.34f, -0.10f, 0.90f, 0.20f, 1), Left = new(0.10f, -0.16f, 0.48f, -0.20f, 0.30f, 0.90f, 0.05f),
        };
        var nearer = sting with { Place = new(-0.20f, 0, 0.22f), Hips = new(0.06f, -0.45f, 0), HipTurn = new(46, 12, 6), Look = new(-38, -8, 8) };
        var scraping = nearer with
        {
            HipTurn = new(34, -30, 0), Waist = new(16, -20, 0), Right = new(0.46f, -0.26f, 0.06f, 0.70f, -0.50f, 0.30f, 1),
        };
        var springing = pose with
        {
            Place = new(0.16f, 0, -0.08f), Hips = new(0, -0.20f, 0), HipTurn = new(24, 10, 8), Waist = new(12, 0, 0), Look = new(-20, 0, 0),
            LeftLeg = new() { Foot = new(0.22f, 0.14f, 0.20f), Heel = 20, Turn = 24 },
            RightLeg = new() { Foot = new(0.20f, 0.05f, -0.24f), Heel = 50, Turn = 24 },
            Right = new(0.46f, 0.14f, -0.10f, 0.60f, 0.70f, -0.30f, 1), Left = new(0.46f, 0.06f, 0.10f, 0.40f, 0.60f, 0.60f, 0.05f),
        };
        var down = sting with { Place = new(0.40f, 0, -0.16f) };
        return Motion.Loop((0, sting), (16, nearer), (26, nearer), (38, scraping), (46, springing), (53, down), (66, down), (78, sting));
    }

    /// <summary>Struts to and fro with the blade on his shoulder, beckons, and shows with its point whom he means.</summary>
    static Motion Swagger(Pose pose)
    {
        var strutting = pose with
        {
            Place = new(0.40f, 0, 0.06f), Hips = new(0.05f, -0.03f, 0), HipTurn = new(-6, 30, -6), Waist = new(-10, -18, 8), Look = new(-12, -14, -8),
        };
        var calling = strutting with { Left = new(0.20f, 0.02f, 0.46f, 0.70f, 0.60f, 0.20f, 0), Look = new(-16, -10, 8) };
        var beckoning = calling with { Left = new(0.18f, 0.06f, 0.34f, 0.50f, 0.60f, -0.50f, 0.8f) };
        var showing = pose with
        {
            Place = new(0, 0, 0.16f), Hips = new(0, -0.08f, 0.10f), HipTurn = new(-4, 44, 0), Waist = new(-8, 14, 0), Look = new(-8, -40, 8),
            RightLeg = new() { Foot = new(0.08f, 0, 0.36f), Turn = 8 }, LeftLeg = new() { Foot = new(0.10f, 0, -0.20f), Turn = 46 },
            Right = new(0.40f, 0.06f, 0.33f, 0.78f, 0.12f, 0.60f, 1), Left = new(0.36f, -0.40f, -0.10f, 0, -0.20f, 0.90f, 0.2f),
        };
        var laughing = pose with
        {
            Place = new(-0.20f, 0, 0), Waist = new(-20, 0, -6), Look = new(-26, 10, 8), Left = new(0.42f, -0.16f, 0.20f, 0.80f, 0.40f, 0.20f, 0),
        };
        return Motion.Loop((0, pose), (20, strutting), (30, calling), (36, beckoning), (42, calling), (48, beckoning), (62, showing), (80, showing),
            (98, laughing), (104, laughing with { Look = new(-14, 10, 8) }), (110, laughing), (126, pose));
    }

    /// <summary>Makes himself as broad as a bear, stamps, and mows the air so that everybody sees how strong he is.</summary>
    static Motion Bluster(Pose pose)
    {
        var broadest = pose with
        {
            Hips = new(0, -0.14f, 0), HipTurn = new(-6, 0, 0), Waist = new(-22, 0, 0), Look = new(-14, 0, 0),
            LeftLeg = new() { Foot = new(0.30f, 0, 0), Turn = 40 }, RightLeg = new() { Foot = new(0.30f, 0, 0.04f), Turn = 40 },
            Right = new(0.46f, 0.26f, 0, 0.62f, 0.78f, -0.10f, 1), Left = new(0.46f, 0.24f, 0.04f, 0.40f, 0.90f, 0.10f, 0.8f),
        };
        var stamping = broadest with
        {
            Hips = new(-0.12f, -0.06f, 0), HipTurn = new(0, 0, 12), LeftLeg = new() { Foot = new(0.26f, 0.34f, 0.16f), Heel = 10, Turn = 40 },
        };
        var mowing = broadest with
        {
            Place = new(0, 0, 0.22f), Hips = new(0, -0.24f, 0.12f), HipTurn = new(10, 30, 0), Waist = new(8, 34, 0), Look = new(-4, -30, 0),
            Right = new(-0.30f, -0.10f, 0.34f, -0.95f, 0.10f, 0.20f, 1), Left = new(0.44f, 0, -0.24f, 0.50f, 0.50f, -0.50f, 1),
        };
        var back = mowing with
        {
            HipTurn = new(4, -24, 0), Waist = new(-4, -40, 0), Look = new(-4, 40, 0), Right = new(0.48f, 0.06f, -0.10f, 0.92f, 0.20f, -0.30f, 1),
        };
        return Motion.Loop((0, pose), (14, broadest), (30, broadest), (38, stamping), (43, broadest), (54, back), (61, mowing), (68, mowing),
            (78, back), (90, broadest), (108, pose));
    }
}
