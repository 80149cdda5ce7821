/*
 * Builds the motions of gathering force, blessing and whirling away from poses set at rising
 * frames. Cast and Bless begin and end in the pose that the caller gives, so a fighter returns to
 * his guard. JoinHands, StayJoined and ReleaseTogether join in the gathered pose: the first ends
 * in it, the second breathes in it, the third starts from it.
 */
namespace Vantor.ContentArt.People;

/// <summary>Motions of drawing strength from within, alone and together.</summary>
static partial class Gestures
{
    /// <summary>Gathers force before the body and sends it out on a frame.</summary>
    public static Motion Cast(int release, float frames, Pose start)
    {
        var gather = start with
        {
            Weapon = onBack, Grip = 0, Hips = new(0, -0.12f, -0.04f), HipTurn = new(6, -14, 0), Waist = new(6, -18, 0),
            Look = new(4, 0, 0),
            LeftLeg = new() { Foot = new(0.07f, 0, 0.20f), Turn = 8 },
            RightLeg = new() { Foot = new(0.07f, 0, -0.24f), Turn = 34 },
            Left = new(-0.18f, -0.26f, 0.20f, 0.50f, 0.30f, 0.50f, 0.15f),
            Right = new(0.06f, -0.24f, 0.04f, -0.40f, 0.70f, 0.50f, 0.15f),
        };
        var send = gather with
        {
            Hips = new(0, -0.16f, 0.10f), HipTurn = new(8, 10, 0), Waist = new(8, 16, 0),
            LeftLeg = new() { Foot = new(0.05f, 0, 0.34f) },
            Left = new(-0.12f, -0.10f, 0.50f, -0.30f, 0.90f, -0.20f, 0),
            Right = new(-0.10f, -0.04f, 0.52f, -0.30f, 0.90f, -0.20f, 0),
        };
        // The frames rise only while release is over 4 and frames over release + 7. With 20 and
        // 40, he gathers by 15, sends at 20, holds until 27 and is back at 40.
        return Motion.Keys((0, start), (Math.Max(release - 5, 4), gather), (release, send), (release + 7, send), (frames, start));
    }

    public static Motion Bless(Pose guard)
    {
        var low = guard with { Hips = guard.Hips + new Vector3(0, -0.08f, 0), Waist = new(14, 0, 0), Look = new(14, 0, 0) };
        // Grip = 0 stands outside the conditional and holds for both cases. With the weapon away,
        // the left arm keeps its guard and only the right goes up.
        var high = guard with
        {
            Hips = new(0, -0.02f, 0), Waist = new(-10, 0, 0), Look = new(-20, 0, 0),
            Left = guard.Weapon.IsAway > 0 ? guard.Left : new(0.24f, 0.24f, 0.16f, 0, 0.9f, 0, 0.05f),
            Right = guard.Weapon.IsAway > 0 ? new(0.16f, 0.40f, 0.16f, 0, 0.9f, 0, 0.1f)
                : new(-0.04f, 0.40f, 0.14f, -0.05f, 1, 0, 1), Grip = 0,
        };
        return Motion.Keys((0, guard), (10, low), (22, high), (40, high with { Waist = new(-14, 0, 0) }), (56, guard));
    }

    public static Motion JoinHands =>
        Motion.Keys((0, Stand), (12, Stand with { Hips = new(0, -0.12f, 0) }), (28, gathered), (36, gathered));
    public static Motion StayJoined => Breathe(gathered, 3, 1.2f);
    public static Motion ReleaseTogether =>
        Motion.Keys((0, gathered), (14, gathered with { Hips = new(0, -0.18f, 0) }), (24, raised), (42, raised), (58, Stand));

    /// <summary>Whirls about itself until it is gone.</summary>
    public static Motion Vanish
    {
        get
        {
            var wide = Stand with { Left = new(0.44f, 0.04f, 0.10f, 0.1f, 0.6f, 0.7f, 0.1f),
                Right = new(0.44f, 0.04f, 0.10f, 0.1f, 0.6f, 0.7f, 0.1f), Hips = new(0, -0.05f, 0) };
            // Spin counts on in degrees: 1080 is three full turns, so the last pose faces the same
            // way as the first.
            return Motion.Keys((0, Stand), (12, gathered), (20, wide with { Spin = 60 }),
                (50, raised with { Spin = 1020, Hips = new(0, 0.05f, 0),
                LeftLeg = new() { Foot = new(0, 0.03f, 0), Heel = 24 },
                RightLeg = new() { Foot = new(0, 0.03f, 0), Heel = 24 } }), (60, Stand with { Spin = 1080 }));
        }
    }
}
