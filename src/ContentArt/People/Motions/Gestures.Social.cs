/*
 * Builds short motions from variations of shared poses such as Stand and kneeling, set at fixed
 * frames. Greet, Cheer, Drink and Refreshed start and end in Stand, so they can follow one another
 * without a jump. Rest comes in steps that meet in a shared pose: SitDown leads to Sit and
 * StandUp, BeginMeditation to Meditate, and Kneel to StayKneeling, Succeed or Fail. Changing such
 * a pose changes both sides of the join.
 */
namespace Vantor.ContentArt.People;

/// <summary>Motions of company, rest and work.</summary>
static partial class Gestures
{
    public static Motion Greet
    {
        get
        {
            var hands = Stand with { Left = new(-0.17f, -0.14f, 0.32f, -0.25f, 0.90f, 0.25f, 0.05f, 20),
                Right = new(-0.15f, -0.15f, 0.33f, -0.45f, 0.80f, 0.30f, 1, 20) };
            // The hips move 7 cm back while the trunk leans forward, which keeps the weight over
            // the feet.
            var bow = hands with { HipTurn = new(20, 0, 0), Waist = new(18, 0, 0), Look = new(22, 0, 0),
                Hips = new(0, -0.02f, -0.07f) };
            return Motion.Keys((0, Stand), (14, hands), (28, bow), (42, bow), (56, hands), (70, Stand));
        }
    }

    public static Motion Cheer
    {
        get
        {
            var gather = Stand with { Hips = new(0, -0.14f, 0), HipTurn = new(10, 0, 0),
                Right = new(0.06f, -0.20f, 0.10f, -0.30f, 0.80f, 0.40f, 1),
                Left = new(0.12f, -0.34f, 0.06f, -0.20f, 0.60f, 0.70f, 1) };
            // The feet are placed on their own and do not follow the hips, so they must be lifted
            // too; left on the ground, they would stretch the legs.
            var jump = raised with
            {
                Hips = new(0, 0.24f, 0), Right = new(0.05f, 0.50f, 0.08f, -0.30f, 0.60f, -0.50f, 1),
                Left = new(0.20f, 0.36f, 0.10f, -0.30f, 0.60f, -0.50f, 1),
                LeftLeg = new() { Foot = new(0.04f, 0.22f, -0.14f), Heel = 50 },
                RightLeg = new() { Foot = new(0.04f, 0.30f, 0.06f), Heel = 40 },
            };
            return Motion.Keys((0, Stand), (8, gather), (15, jump), (22, gather), (30, jump), (37, gather), (52, Stand));
        }
    }

    public static Motion Drink
    {
        get
        {
            var take = Stand with { Waist = new(4, -8, 0), Right = new(0.02f, -0.40f, 0.08f, -0.30f, 0.50f, 0.80f, 0.8f) };
            var drink = Stand with { Waist = new(-12, 0, 0), Look = new(-26, 0, 0),
                Right = new(-0.13f, 0.06f, 0.22f, -0.60f, 0.10f, -0.70f, 0.8f, 40) };
            return Motion.Keys((0, Stand), (10, take), (24, drink), (46, drink with { Look = new(-32, 0, 0) }), (62, Stand));
        }
    }

    /// <summary>Wipes the mouth after drinking.</summary>
    public static Motion Refreshed
    {
        get
        {
            var wipe = Stand with { Look = new(6, 10, 0), Right = new(-0.20f, 0.04f, 0.18f, -0.85f, 0.30f, 0.20f, 0.6f, 60) };
            var sway = Stand with { Hips = new(0.06f, -0.03f, 0), Waist = new(-4, 0, -8), Look = new(-8, -6, 6),
                Left = new(0.26f, -0.34f, 0.12f, 0, -0.2f, 1, 0.2f) };
            // X grows outwards from the middle of the body on either side, so the hand wipes 16 cm
            // outwards, from -0.20 to -0.04. Weapon is set again after Mirrored, so that it is on
            // the back whatever mirroring makes of it.
            return Motion.Keys((0, Stand), (10, wipe),
                (20, wipe with { Right = wipe.Right with { Hand = new(-0.04f, 0.03f, 0.20f) } }), (34, sway),
                (48, sway.Mirrored with { Weapon = onBack }), (64, Stand));
        }
    }

    public static Motion SitDown =>
        Motion.Keys((0, Stand), (14, crouch with { Weapon = onBack, Hips = new(0, -0.45f, -0.08f) }), (30, sitting),
            (34, sitting));
    public static Motion Sit => Breathe(sitting, 4, 0.8f);
    /// <summary>
    /// Follows each change to the keys of SitDown: he stays seated for the first 4 frames and
    /// stands after 34.
    /// </summary>
    public static Motion StandUp => SitDown.Backwards();

    public static Motion BeginMeditation =>
        Motion.Keys((0, Stand), (14, crouch with { Weapon = onBack, Hips = new(0, -0.45f, -0.08f) }), (28, sitting),
            (40, meditating));
    public static Motion Meditate => Breathe(meditating, 4.6f, 1.2f);

    public static Motion Kneel => Motion.Keys((0, Stand), (18, kneeling), (22, kneeling));
    public static Motion StayKneeling => Breathe(kneeling, 4, 0.7f);

    /// <summary>Kneels and works with the hands: picks, digs or searches.</summary>
    public static Motion Work(string wrap)
    {
        var reach = kneeling with { HipTurn = new(16, 0, 0), Waist = new(26, 6, 0), Look = new(28, 0, 0),
            Right = new(-0.04f, -0.38f, 0.38f, -0.10f, -0.10f, 1, 0.5f),
            Left = new(-0.02f, -0.40f, 0.32f, -0.20f, 0, 1, 0.3f) };
        var pull = reach with { Waist = new(14, -8, 0), Right = new(0.04f, -0.30f, 0.24f, -0.20f, 0.30f, 0.90f) };
        // The loop opens and closes in pull, so that its ends meet. At frame 20 the hand closes
        // from 0.5 to 0.9 without moving, and only then is drawn back. The caller's wrap replaces
        // the one that Loop gave.
        return Motion.Loop((0, pull), (14, reach), (20, reach with { Right = reach.Right with { Fist = 0.9f } }),
            (32, pull), (44, reach with { Waist = new(24, -4, 0) }), (60, pull)) with { Wrap = wrap };
    }

    public static Motion Succeed
    {
        get
        {
            var show = Stand with { Waist = new(-6, 0, 0), Look = new(-14, 0, 0),
                Right = new(0.02f, 0.42f, 0.22f, -0.20f, 0.80f, -0.20f, 0.8f) };
            return Motion.Keys((0, kneeling), (16, show),
                (40, show with { Right = show.Right with { Hand = new(0.04f, 0.45f, 0.18f) } }), (56, Stand));
        }
    }

    public static Motion Fail
    {
        get
        {
            var shrug = Stand with { Waist = new(8, 0, 0), Look = new(18, 0, 0),
                Left = new(0.20f, -0.28f, 0.22f, 0.90f, 0.10f, 0.20f, 0.05f),
                Right = new(0.20f, -0.28f, 0.22f, 0.90f, 0.10f, 0.20f, 0.05f) };
            // From 16 to 40 only the head moves: 16 degrees to one side, 16 to the other and back,
            // while it stays bent by 18.
            return Motion.Keys((0, kneeling), (16, shrug), (24, shrug with { Look = new(18, 16, 0) }),
                (32, shrug with { Look = new(18, -16, 0) }), (40, shrug), (56, Stand));
        }
    }

    /// <summary>Points ahead and calls the others.</summary>
    public static Motion Charge
    {
        get
        {
            var up = Stand with { Weapon = new(), Waist = new(-8, -14, 0),
                Right = new(0.06f, 0.44f, 0.04f, 0.10f, 0.90f, -0.30f, 1), Hips = new(0, -0.02f, -0.04f) };
            var ahead = Stand with
            {
                Weapon = new(), Waist = new(10, 22, 0), Right = new(-0.06f, 0.04f, 0.52f, -0.02f, 0.10f, 1, 1),
                Left = new(0.28f, -0.20f, -0.14f, 0.20f, 0.20f, 0.90f, 0.8f),
                Hips = new(0, -0.12f, 0.12f), RightLeg = new() { Foot = new(0.03f, 0, 0.36f) },
                LeftLeg = new() { Foot = new(0.05f, 0, -0.16f), Turn = 34, Heel = 10 },
            };
            // All keys give Weapon the same new(), so that it keeps its place throughout; a key
            // with Stand's own value could move it.
            return Motion.Keys((0, Stand with { Weapon = new() }), (12, up), (18, up), (24, ahead), (44, ahead),
                (58, Stand with { Weapon = new() }));
        }
    }
}
