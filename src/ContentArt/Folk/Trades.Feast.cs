/*
 * Builds the looping motions of people at a feast. The dancers' poses are computed from the
 * running time with sines that fit whole cycles into the loop, and Stamp gives the lion dancers
 * and Clash their legs and hips. Those who walk lay a fixed posture over the shared gait stroll
 * instead. LeadLion and FollowLion take the same length and the same Beat, so they keep step only
 * if they are started at the same moment.
 */
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>What people do at a feast.</summary>
static partial class Trades
{
    /// <summary>A pose that steps from one leg to the other, with both knees bent.</summary>
    /// <param name="beat">The share of the beat, with the weight on the left leg first.</param>
    static Pose Stamp(float beat)
    {
        // One sine drives both feet. At beat 0.25 it is 1: the hips shift 0.10 to the left and the
        // right foot lifts 0.20. At 0.75 the left foot lifts. Math.Max cuts off the other half of
        // the wave, so one foot stays down whatever the beat.
        var sway = MathF.Sin(beat * MathF.Tau);
        return Gestures.Stand with
        {
            Weapon = new(), Hips = new(0.10f * sway, -0.13f + 0.05f * MathF.Abs(sway), 0), HipTurn = new(0, 10 * sway, 5 * sway),
            LeftLeg = new() { Foot = new(0.14f, 0.20f * Math.Max(0, -sway), 0.08f), Turn = 26, Heel = 20 * Math.Max(0, -sway) },
            RightLeg = new() { Foot = new(0.14f, 0.20f * Math.Max(0, sway), 0.08f), Turn = 26, Heel = 20 * Math.Max(0, sway) },
        };
    }

    const float Beat = 0.8f;

    /// <summary>The first dancer under the lion's head.</summary>
    public static Motion LeadLion => new(4 * Beat, static time =>
    {
        var phase = time / (4 * Beat);
        // Two eases multiply to a window: it opens from phase 0.55 to 0.68 (1.76 s to 2.18 s of
        // 3.2 s) and, with its edges given in reverse, closes from 0.85 to 0.95, so he is down
        // again before the loop restarts.
        var rears = Ease.Step(0.55f, 0.68f, phase) * Ease.Step(0.95f, 0.85f, phase);
        var (turn, shake) = (MathF.Sin(phase * MathF.Tau), MathF.Sin(phase * 8 * MathF.Tau));
        var arm = new Arm(0.02f, 0.02f + 0.16f * rears, 0.28f, -0.3f, 0.9f, 0.1f);
        var pose = Stamp(time / Beat % 1);
        // Stamp has built this pose for the call alone, so raising its hips in place leaves the
        // shared standing pose as it was.
        pose.Hips.Y += 0.10f * rears;
        return pose with
        {
            Waist = new(-6 - 8 * rears, 14 * turn, 0), Left = arm, Right = arm,
            Look = new(-4 - 22 * rears + 5 * shake, 34 * turn, 12 * shake * (1 - rears) + 10 * turn),
        };
    }) { Wrap = "loop" };

    /// <summary>The second dancer, bent down behind the first, with his hands on the other's belt.</summary>
    public static Motion FollowLion => new(4 * Beat, static time =>
    {
        var pose = Stamp(time / Beat % 1);
        var sway = MathF.Sin(time / (4 * Beat) * MathF.Tau);
        var arm = new Arm(-0.02f, 0.40f, 0.16f, -0.3f, 0.3f, 0.9f);
        return pose with { Hips = pose.Hips with { Z = -0.12f }, HipTurn = new(56, 5 * sway, pose.HipTurn.Z), Waist = new(18, 4 * sway, 0),
            Look = new(50, 0, 0), Left = arm, Right = arm };
    }) { Wrap = "loop" };

    /// <summary>
    /// Turns once in 3.6 s while taking six double steps of 0.6 s. Both divide the loop evenly, and
    /// the spin ends at -360, which looks like 0, so no jump shows. The hands move against each
    /// other: the right one rises to 0.36 as the left one sinks to -0.14.
    /// </summary>
    public static Motion WhirlRibbons => new(3.6f, static time =>
    {
        var (rise, swing) = MathF.SinCos(time / 3.6f * MathF.Tau);
        var step = MathF.Sin(time / 0.6f * MathF.Tau);
        return Gestures.Stand with
        {
            Weapon = new(), Spin = -360 * time / 3.6f, Hips = new(0, -0.08f + 0.05f * rise, 0), HipTurn = new(0, 0, 5 * rise),
            Waist = new(-7 * rise, -14, 8 * swing), Look = new(-8, -20, 6 * swing),
            LeftLeg = new() { Foot = new(0.04f, 0.06f * Math.Max(0, step), 0.10f), Turn = 16, Heel = 16 },
            RightLeg = new() { Foot = new(0.04f, 0.06f * Math.Max(0, -step), -0.06f), Turn = 16, Heel = 16 },
            Right = new(0.40f, 0.12f + 0.24f * rise, 0.12f, 0.45f, 0.85f, 0.1f),
            Left = new(0.42f, 0.02f - 0.16f * rise, 0.14f, 0.75f, 0.55f, 0.1f),
        };
    }) { Wrap = "loop" };

    /// <summary>Walks with a tray before the body.</summary>
    public static Motion Serve(float stride) => stroll.On(stride, static (phase, pose) =>
    {
        var hand = new Arm(0.02f, -0.17f, 0.37f, 0.20f, 0.50f, 0.80f, 0.35f);
        return pose with { Waist = new(-2, 0, 0), Look = new(0, 10 * MathF.Sin(phase * MathF.Tau), 0), Weapon = new(), Left = hand,
            Right = hand };
    });

    /// <summary>Marches with a pole that both hands hold upright.</summary>
    public static Motion Parade(float stride) => stroll.On(stride, static (_, pose) => pose with
    {
        Waist = new(-4, 0, 0), Look = new(-6, 0, 0), Weapon = new(), Grip = 1, GripAt = -0.30f,
        Right = new(-0.15f, -0.10f, 0.30f, 0, 1, 0.02f),
    });

    public static Motion Clash
    {
        get
        {
            // At beat 0 the sine is zero, which leaves both feet flat and the hips at their
            // lowest.
            var open = Stamp(0) with { Waist = new(-6, 0, 0), Look = new(-6, 0, 0), Right = new(0.26f, 0.08f, 0.30f, 0, 0.9f, 0.2f),
                Left = new(0.26f, 0.08f, 0.30f, 0, 0.9f, 0.2f) };
            var struck = open with { Waist = new(5, 0, 0), Right = new(-0.12f, -0.10f, 0.40f, 0, 0.9f, 0.2f),
                Left = new(-0.12f, -0.10f, 0.40f, 0, 0.9f, 0.2f) };
            return Motion.Loop((0, open), (6, struck), (12, open), (18, struck), (24, open));
        }
    }
}
