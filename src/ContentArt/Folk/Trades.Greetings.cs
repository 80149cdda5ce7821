using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// How people greet the player out of what they are doing: feet stay where they are, and a hand that holds something keeps it. The game turns their
/// heads to him.
/// </summary>
static partial class Trades
{
    /// <summary>The arm that waves above the head, where it is seen over a crowd.</summary>
    static readonly Arm waving = new(0.200f, 0.330f, 0.130f, 0.35f, 0.93f, 0.05f, 0.04f, 24),
        wavingBack = new(0.030f, 0.370f, 0.170f, -0.45f, 0.88f, 0.10f, 0.04f, 24);

    static readonly Arm open = new(0.250f, -0.200f, 0.310f, 0.80f, 0.35f, 0.40f, 0.04f, 10);

    /// <summary>The pose in which somebody looks up from his work: the chest faces ahead, and he smiles.</summary>
    static Pose LookUp(Motion act)
    {
        var works = act.At(0);
        return works with { Waist = new(-4, -works.HipTurn.Y, -1.3f * works.HipTurn.Z), Look = default, Squint = 0.30f, Grip = 0 };
    }

    /// <summary>Joins fist and palm before the chest, and bows.</summary>
    public static Motion Salute(Motion act)
    {
        var stands = LookUp(act);
        var hands = stands with { Left = new(-0.175f, -0.030f, 0.350f, -0.25f, 0.90f, 0.25f, 0.05f, 26),
            Right = new(-0.155f, -0.040f, 0.360f, -0.45f, 0.80f, 0.30f, 1.2f, 26) };
        var bows = hands with { HipTurn = new(17, 0, 0), Waist = new(20, 0, 0), Look = new(14, 0, 0),
            Hips = hands.Hips + new Vector3(0, -0.02f, -0.07f) };
        return Motion.Hold((0, stands), (11, hands), (26, bows), (46, bows), (60, hands), (78, stands));
    }

    public static Motion WaveTo(Motion act) => WaveBy(LookUp(act), static (pose, arm) => pose with { Right = arm });

    /// <summary>Waves with the left hand, for those whose right one is full.</summary>
    public static Motion WaveLeft(Motion act) => WaveBy(LookUp(act), static (pose, arm) => pose with { Left = arm });

    static Motion WaveBy(Pose stands, Func<Pose, Arm, Pose> raise)
    {
        var aside = raise(stands with { Waist = stands.Waist + new Vector3(-4, 0, 5) }, waving);
        var back = raise(stands with { Waist = stands.Waist + new Vector3(-4, 0, -3) }, wavingBack);
        return Motion.Hold((0, stands), (11, aside), (19, back), (27, aside), (35, back), (43, aside), (51, back), (59, aside), (76, stands));
    }

    /// <summary>Jumps for joy, and waves with both arms.</summary>
    public static Motion Hop(Motion act)
    {
        var stands = LookUp(act) with { HipTurn = default, Waist = new(-4, 0, 0) };
        var sinks = stands with { Hips = stands.Hips + new Vector3(0, -0.10f, 0), Waist = new(8, 0, 0), Left = wavingBack, Right = wavingBack };
        var jumps = stands with { Hips = new(0, 0.17f, 0), Waist = new(-9, 0, 0), Left = waving, Right = waving,
            LeftLeg = new() { Foot = new(0.03f, 0.16f, -0.08f), Heel = 40, Turn = 10 },
            RightLeg = new() { Foot = new(0.03f, 0.20f, 0.02f), Heel = 40, Turn = 10 } };
        return Motion.Hold((0, stands), (8, sinks), (15, jumps), (22, sinks), (29, jumps), (36, sinks), (43, jumps), (50, sinks),
            (58, stands with { Left = waving, Right = wavingBack }), (66, stands with { Left = wavingBack, Right = waving }), (84, stands));
    }

    public static Motion TouchHeart(Motion act)
    {
        var stands = LookUp(act);
        var touches = stands with { Left = onBreast, Waist = stands.Waist + new Vector3(6, 0, 0) };
        var bows = touches with { HipTurn = stands.HipTurn with { X = 11 }, Waist = touches.Waist + new Vector3(10, 0, 0), Look = new(12, 0, 0) };
        return Motion.Hold((0, stands), (14, touches), (28, bows), (48, bows), (62, touches), (80, stands));
    }

    public static Motion ShowGoods(Motion act)
    {
        var stands = LookUp(act);
        var calls = stands with { Right = waving, Left = open };
        var beckons = calls with { Right = new(0.020f, 0.060f, 0.330f, -0.30f, 0.70f, 0.60f, 0.5f, 20) };
        var shows = stands with { Waist = stands.Waist + new Vector3(12, 0, 0), Left = open, Right = open };
        return Motion.Hold((0, stands), (12, calls), (22, beckons), (31, calls), (40, beckons), (56, shows), (80, shows with { Look = new(6, 0, 6) }),
            (98, stands));
    }

    public static Motion Toast(Motion act)
    {
        var holds = LookUp(act);
        var raises = holds with { Right = new(0.150f, 0.050f, 0.400f, 0.05f, 0.97f, 0.10f, 0.9f, 10), Left = open,
            Waist = holds.Waist + new Vector3(-5, 0, 0) };
        var higher = raises with { Right = raises.Right with { Hand = new(0.180f, 0.160f, 0.380f) } };
        return Motion.Hold((0, holds), (14, raises), (24, higher), (48, higher), (66, holds));
    }
}
