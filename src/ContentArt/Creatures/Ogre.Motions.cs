/*
 * Gives the ogre its stance, its blows and its other motions, and hands them to the character in
 * Move. Everything starts from guard: style is built on it, Reel fades from and back to it, and
 * Threaten changes it by copies. Claw and Grip build the arms of these poses. Static fields are
 * set in the order of the text, so guard has to stay above style.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Creatures;

/// <summary>How an ogre threatens, strikes and falls.</summary>
sealed partial class Ogre
{
    /// <summary>The stance between blows: crouched, the head thrust ahead, one hand reaching, the weapon drawn aside.</summary>
    static readonly Pose guard = new()
    {
        Hips = new(0, -0.150f, -0.02f), HipTurn = new(16, 20, 0), Waist = new(22, -10, 0), Look = new(-2, 0, 0),
        LeftLeg = new() { Foot = new(0.17f, 0, 0.24f), Turn = 16 }, RightLeg = new() { Foot = new(0.17f, 0, -0.22f), Turn = 42 },
        Left = Claw(0.26f, -0.02f, 0.38f, -0.10f, 0.95f, 0.10f), Right = Grip(0.44f, -0.04f, 0.02f, 0.50f, 0.78f, -0.36f),
    };

    /// <summary>How an ogre strikes. Weapons that heavy stay where they land, and the legs stand firm: the arms reach far enough.</summary>
    static readonly Style style = new(guard,
    [
        new(Grip(0.10f, 0.42f, -0.12f, 0.16f, 0.45f, -0.86f), Grip(-0.08f, 0.20f, 0.50f, 0, 0.82f, 0.57f),
            Grip(-0.10f, 0.12f, 0.50f, 0, 0.78f, 0.62f), 24, Step: 0.16f, Dip: 0.20f, Stops: true),
        new(Grip(0.46f, 0.06f, -0.16f, 0.78f, 0.30f, -0.55f), Grip(0.02f, 0.10f, 0.50f, 0.15f, 0.55f, 0.82f),
            Grip(-0.36f, 0.06f, 0.24f, -0.95f, 0.25f, 0.15f), 48, Step: 0.14f, Dip: 0.10f),
        new(Grip(0.06f, 0.46f, -0.10f, 0.05f, 0.40f, -0.90f), Grip(-0.08f, 0.20f, 0.50f, 0, 0.82f, 0.57f),
            Grip(-0.10f, 0.12f, 0.50f, 0, 0.78f, 0.62f), 16, Step: 0.22f, Dip: 0.26f, Leap: 0.36f, Stops: true),
    ]) { Balance = Claw(0.42f, -0.10f, -0.10f, 0.50f, 0.70f, 0.40f) };

    /// <summary>
    /// Make passes the first fellow's size, 1.50, and both speeds are divided by it, which gives
    /// 1.0 for the walk and 3.0 for the run. A size of 0 would make them infinite.
    /// </summary>
    static void Move(Character character, float size)
    {
        Monsters.MoveFighter(character, style, walk: 1.5f / size, run: 4.5f / size, Falls.Hurled(far: 1.2f, high: 0.3f, turn: -30),
            Threaten, posture: Stoop, hurt: Reel);
        // These kinds strike with the wide cut.
        foreach (var kind in new[] { 14, 24 }) character.MoveOwn(Fight.Attack(style, [Monsters.AttackHit], 1), 5, kind);
    }

    /// <summary>How it takes a heavy blow: as a man does, but the motion begins and ends in its guard.</summary>
    static Motion Reel
    {
        get
        {
            const float ready = 0.3f;                    // seconds
            var reel = Gestures.KnockBack;
            // The weight grows with the distance to the nearer end: 0 at either end, 0.5 at 0.15
            // seconds, 1 from 0.3 seconds on. A motion shorter than 0.6 seconds would never show
            // the man's pose in full.
            return reel.With((time, pose) => Pose.Blend(guard, pose, Math.Clamp(Math.Min(time, reel.Length - time) / ready, 0, 1)));
        }
    }

    /// <summary>Bends the poses of its way ahead, as if it were about to fall on somebody.</summary>
    static Pose Stoop(Pose pose) => pose with
    {
        Hips = pose.Hips - new Vector3(0, 0.07f, 0), HipTurn = pose.HipTurn + new Vector3(14, 0, 0),
        Waist = pose.Waist + new Vector3(16, 0, 0), Look = pose.Look - new Vector3(4, 0, 0),
    };

    /// <summary>
    /// Crouches, roars twice, then sways to the left and to the right. Each read builds the poses
    /// and the loop anew.
    /// </summary>
    static Motion Threaten
    {
        get
        {
            // Only the hands' places change; the directions and the grip stay those of guard.
            var heaved = guard with { Hips = new(0.01f, -0.115f, -0.03f), Waist = new(13, -8, 2), Look = new(-6, 3, 0),
                Left = guard.Left with { Hand = new(0.31f, 0.01f, 0.34f) }, Right = guard.Right with { Hand = new(0.47f, 0.00f, -0.02f) } };
            // Hips and waist lean by 5 and 6 in their third angles, and Look takes back 10, so the
            // head does not tilt with the trunk. The weapon arm stays in guard.
            var left = guard with { Hips = new(0.10f, -0.190f, 0.04f), HipTurn = new(20, 8, 5), Waist = new(24, 6, 6),
                Look = new(2, -14, -10), Left = Claw(0.34f, -0.10f, 0.30f, 0.10f, 0.90f, 0.30f) };
            var right = guard with { Hips = new(-0.12f, -0.180f, -0.02f), HipTurn = new(18, 30, -5), Waist = new(24, -20, -7),
                Look = new(0, 12, 10), Right = Grip(0.36f, -0.32f, 0.10f, 0.45f, 0.10f, 0.88f) };
            // The deepest crouch, hips at -0.230 against -0.150 in guard. From here the waist
            // swings from 32 ahead to 12 back within twelve frames, which gives the roar its
            // force.
            var gathered = guard with
                { Hips = new(0, -0.230f, -0.06f), HipTurn = new(26, 8, 0), Waist = new(32, -4, 0), Look = new(20, 0, 0),
                    Left = Claw(0.06f, -0.34f, 0.30f, -0.40f, 0.50f, 0.70f), Right = Grip(0.16f, -0.36f, 0.24f, 0.10f, 0.10f, 0.98f) };
            var roaring = guard with
            {
                Hips = new(0, -0.110f, 0.08f), HipTurn = new(2, 6, 0), Waist = new(-12, 0, 0), Look = new(-24, 0, 0),
                Left = Claw(0.46f, -0.02f, 0.16f, 0.60f, 0.75f, 0.10f), Right = Grip(0.46f, 0.12f, 0.10f, 0.60f, 0.80f, 0.05f),
            };
            // Starts from roaring, not guard, so the legs, hips and weapon arm hold still between
            // the two roars.
            var spent = roaring with { Waist = new(-6, 4, 0), Look = new(-16, 8, 0), Left = roaring.Left with { Hand = new(0.47f, -0.08f, 0.18f) } };
            // The loop closes because it begins and ends in guard. Its 204 frames last 6.8 seconds
            // at 30 a second, and the sine makes six whole breaths in that time. If the last frame
            // changes, 6.8 must change with it, or the breath jumps at the seam.
            return Motion.Loop((0, guard), (14, gathered), (26, roaring), (44, spent), (52, roaring), (68, guard), (82, heaved),
                (96, guard), (114, left), (128, left), (148, right), (164, right), (180, heaved), (204, guard))
                .With(static (time, pose) => Gestures.Breathing(pose, 1.8f * MathF.Sin(time * MathF.Tau / 6.8f * 6)));
        }
    }

    static Arm Claw(float aside, float up, float ahead, float pointOut = 0.2f, float pointUp = 0.5f, float pointAhead = 0.6f) =>
        new(aside, up, ahead, pointOut, pointUp, pointAhead, 0.45f);

    /// <summary>
    /// Differs from Claw in the last number, 1 instead of 0.45, and in having no default direction:
    /// a weapon's must be given.
    /// </summary>
    static Arm Grip(float aside, float up, float ahead, float pointOut, float pointUp, float pointAhead) =>
        new(aside, up, ahead, pointOut, pointUp, pointAhead, 1);
}
