/*
 * Makes the motions of a figure that is struck, wards off a blow, is held fast, falls, lies,
 * rises, drops in or kicks. Most are a few poses, many of them changed copies of one another,
 * given with rising frame numbers to Motion.Keys or Motion.Hold; Locked instead works out its pose
 * from the time. KnockBack and ThrownBack both start from Hit, and Die, StayDown and GetUp share
 * the pose lying, so a change to either reaches several motions. Everything is built anew at each
 * read or call, and no state is kept.
 */
namespace Vantor.ContentArt.People;

/// <summary>Motions of taking blows, and of guarding against them.</summary>
static partial class Gestures
{
    /// <summary>
    /// Has the same values as the field armed that the forms use, but is made anew at each read.
    /// Hit and the motions of being driven or thrown back rest on it.
    /// </summary>
    static Pose Armed => Stand with { Weapon = new() };

    /// <summary>The moment in which a blow lands on the chest: head and arms stay behind.</summary>
    static Pose Hit => Armed with
    {
        HipTurn = new(14, 16, 0),
        Left = new(0.10f, -0.08f, 0.46f, 0, 0.20f, 1, 0.1f), Right = new(0.16f, -0.10f, 0.42f, 0.10f, 0.40f, 0.90f, 1),
    };

    /// <summary>Is driven back until a hand on the ground brakes.</summary>
    public static Motion KnockBack
    {
        get
        {
            var hit = Hit with
            {
                Hips = new(0, -0.10f, -0.20f), Waist = new(20, 10, 0), Look = new(16, 0, 0),
                LeftLeg = new() { Foot = new(0.06f, 0, 0.26f), Heel = -16 },
                RightLeg = new() { Foot = new(0.06f, 0, -0.12f), Turn = 26 },
            };
            var reeling = hit with
            {
                Hips = new(0, -0.16f, -0.16f), HipTurn = new(-12, 4, 0), Waist = new(-14, -8, 4), Look = new(-16, 0, 0),
                Left = new(0.38f, 0.02f, 0.18f, 0.20f, 0.50f, 0.80f, 0.1f), Right = new(0.40f, -0.06f, 0.06f, 0.60f, 0.60f, 0.30f, 1),
                LeftLeg = new() { Foot = new(0.07f, 0, 0.34f), Heel = -22 }, RightLeg = new() { Foot = new(0.08f, 0, -0.24f), Turn = 34 },
            };
            // Copied from hit and not from reeling, so that whatever is not set here falls back to
            // the moment of the blow. The left arm reaches down to -0.44 while the hips sink to
            // -0.38, which brings the hand to the ground.
            var brace = hit with
            {
                Hips = new(0, -0.38f, -0.04f), HipTurn = new(34, 14, 0), Waist = new(26, 8, 0), Look = new(-8, 0, 0),
                Left = new(0.16f, -0.44f, 0.20f, 0, 0, 1, 0.05f), Right = new(0.42f, -0.14f, -0.20f, 0.40f, 0.10f, -0.90f, 1),
                LeftLeg = new() { Foot = new(0.10f, 0, 0.30f), Turn = 20 }, RightLeg = new() { Foot = new(0.10f, 0, -0.28f), Turn = 36, Heel = 20 },
            };
            // Brace stands at 16 and at 21, which holds the figure on its hand for 5 frames before
            // it rises.
            return Motion.Keys((0, Armed), (3, hit), (8, reeling), (16, brace), (21, brace), (32, Armed)) with { Wind = new(0, 0, 5) };
        }
    }

    /// <summary>Is thrown back, rolls over in the air and lands crouched.</summary>
    public static Motion ThrownBack
    {
        get
        {
            // One whole turn backwards, in degrees. The keys take shares of it, so that the roll
            // is spread over the flight.
            const float around = -360;
            var hit = Hit with
            {
                Hips = new(0, -0.06f, -0.22f), Waist = new(34, 10, 0), Look = new(24, 0, 0),
                LeftLeg = new() { Foot = new(0.06f, 0.04f, 0.26f), Heel = -16 },
                RightLeg = new() { Foot = new(0.06f, 0, 0.02f), Turn = 16, Heel = 20 },
            };
            var curled = hit with
            {
                Hips = new(0, 0.16f, -0.20f), HipTurn = new(8, 6, 0), Waist = new(52, 6, 0), Look = new(52, 0, 0),
                Left = new(0.12f, -0.30f, 0.34f, -0.10f, -0.30f, 0.90f, 0.3f), Right = new(0.26f, -0.26f, 0.26f, 0.40f, 0.10f, 0.80f, 1),
                LeftLeg = new() { Foot = new(0.06f, 0.74f, 0.26f), Heel = 10 }, RightLeg = new() { Foot = new(0.08f, 0.60f, 0.16f), Heel = 24 },
            };
            var landed = hit with
            {
                Hips = new(0, -0.44f, -0.04f), HipTurn = new(34, 14, 0), Waist = new(30, 8, 0), Look = new(-8, 0, 0), Tumble = around,
                Left = new(0.16f, -0.44f, 0.20f, 0, 0, 1, 0.05f), Right = new(0.42f, -0.04f, -0.20f, 0.40f, 0.30f, -0.90f, 1),
                LeftLeg = new() { Foot = new(0.10f, 0, 0.30f), Turn = 20 }, RightLeg = new() { Foot = new(0.10f, 0, -0.30f), Turn = 36, Heel = 20 },
            };
            // The roll stands at -108 degrees at frame 7, at -259.2 at 12 and at -360 from 16 on.
            // The last pose must keep the whole turn although it looks like none: with a tumble of
            // 0 the figure would roll all the way back while it gets up.
            return Motion.Keys((0, Armed), (3, hit), (7, curled with { Tumble = 0.30f * around }),
                (12, curled with { Hips = new(0, 0.06f, -0.16f), Tumble = 0.72f * around }),
                (16, landed), (22, landed), (32, Armed with { Tumble = around })) with { Wind = new(0, 0, 5) };
        }
    }

    /// <summary>Takes a blow on the weapon or the arms.</summary>
    public static Motion Block(Pose guard)
    {
        // True for a weapon that hangs free of the hand, as an instrument does. There is then
        // nothing in the hand to parry with, and both arms stay as they are in the guard.
        var away = guard.Weapon.IsAway > 0;
        // Hips and waist are shifted from the guard's own values, so that the parry suits any
        // stance. The left arm also stays if it grips the weapon, since it would otherwise let go
        // of the shaft.
        var parry = guard with
        {
            Hips = guard.Hips + new Vector3(0, -0.06f, -0.10f), Waist = guard.Waist + new Vector3(-6, 16, 0), Look = new(8, 0, 0),
            Right = away ? guard.Right : new(-0.06f, 0.04f, 0.34f, -0.80f, 0.60f, 0.10f, 1, 30),
            Left = guard.Grip > 0 || away ? guard.Left : new(-0.12f, -0.02f, 0.30f, -0.30f, 0.90f, 0.10f, 0.3f),
        };
        // The blow drives the hips on from 0.10 to 0.17 behind the guard and tips the waist from 6
        // degrees on one side of it to 4 on the other.
        var pushed = parry with { Hips = parry.Hips + new Vector3(0, -0.02f, -0.07f),
            Waist = parry.Waist + new Vector3(10, 0, 0) };
        // Parry comes back at 16, so that the figure first recovers from the push and only then
        // lowers its arms.
        return Motion.Keys((0, guard), (5, parry), (8, pushed), (16, parry), (28, guard));
    }

    /// <summary>Stands still in the middle of a step, for somebody who is kept from moving.</summary>
    public static Motion Locked => new(1, time =>
    {
        // A tremble of at most 0.35 degrees, six times in the second that the motion lasts. The
        // count must be whole: only then does the end of a round meet its beginning without a
        // jerk. At 1/24 of a second the sine is 1, and the waist stands at 20.35.
        var shake = MathF.Sin(time * 2 * MathF.PI * 6) * 0.35f;
        return Stand with
        {
            Weapon = new(), Hips = new(0, -0.04f, 0), HipTurn = new(4, -12, 0), Waist = new(-6, 20 + shake, 4),
            Look = new(-10, shake, 0),
            Left = new(0.20f, -0.22f, 0.34f, 0, 0.70f, 0.60f, 0.4f),
            Right = new(0.24f, -0.32f, -0.16f, 0.10f, 0.20f, 0.95f, 0.8f),
            LeftLeg = new() { Foot = new(0.03f, 0, -0.18f), Heel = 26 }, RightLeg = new() { Foot = new(0.03f, 0, 0.20f) },
        };
    }) { Wrap = "loop" };

    /// <summary>Falls on the back: the hips go first, arms and legs trail after them.</summary>
    public static Motion Die
    {
        get
        {
            var struck = Stand with
            {
                Weapon = new(), Hips = new(0, -0.06f, -0.24f), HipTurn = new(4, 6, 0), Waist = new(36, 8, 0), Look = new(26, 0, 0),
                Left = new(0.04f, 0, 0.44f, -0.10f, 0.30f, 0.90f, 0.1f), Right = new(0.10f, -0.04f, 0.42f, 0.20f, 0.40f, 0.80f),
                LeftLeg = new() { Foot = new(0.04f, 0.04f, 0.14f), Heel = -20 }, RightLeg = new() { Foot = new(0.05f, 0.02f, 0.04f), Heel = 20 },
            };
            var flying = struck with
            {
                Hips = new(0, 0.06f, -0.42f), HipTurn = new(-34, -8, 0), Waist = new(56, -4, 4), Look = new(40, 0, 0),
                LeftLeg = new() { Foot = new(0.08f, 0.72f, 0.30f), Heel = -20 },
                RightLeg = new() { Foot = new(0.12f, 0.52f, 0.16f), Heel = 14, Knee = 14 },
            };
            // The hips tip back from -34 degrees in flight to -84 here and -94 on landing, while
            // the feet are still 0.62 and 0.40 up: the back comes down before the legs.
            var falling = flying with
            {
                Hips = new(0, -0.42f, -0.36f), HipTurn = new(-84, 4, 4), Waist = new(40, 0, 0), Look = new(10, 8, 0),
                Left = new(0.40f, 0.16f, 0.22f, 0, 0.50f, 0.80f, 0.1f), Right = new(0.42f, 0.06f, 0.22f, 0.30f, 0.50f, 0.70f),
                LeftLeg = new() { Foot = new(0.10f, 0.62f, 0.46f), Heel = -40 },
                RightLeg = new() { Foot = new(0.12f, 0.40f, 0.40f), Heel = -10, Knee = 20 },
            };
            var landed = lying with { HipTurn = new(-94, 0, 0), Waist = new(4, 0, 0), Look = new(-74, 10, 0),
                LeftLeg = new() { Foot = new(0.10f, 0.34f, 0.58f), Heel = -50, Turn = 16 },
                RightLeg = new() { Foot = new(0.08f, 0.22f, 0.48f), Heel = -20, Turn = 20, Knee = 20 } };
            // The body bounces once, 0.07 above where it will lie. The height is added to that of
            // lying, so it follows if that pose is moved.
            var thrownUp = lying with { Hips = lying.Hips + new Vector3(0, 0.07f, -0.04f), Waist = new(8, 0, 0),
                Left = new(0.36f, 0.06f, 0.26f, 0.10f, 0.10f, 0.90f, 0.2f), Right = new(0.40f, -0.08f, 0.20f, 0.30f, 0.10f, 0.90f, 0.8f) };
            // Lying is given at 23 and 42, so the body is still for the last 19 frames. It is also
            // the pose from which GetUp starts.
            return Motion.Hold((0, Stand with { Weapon = new() }), (2, struck), (7, flying), (12, falling), (15, landed),
                (18, thrownUp), (23, lying), (42, lying));
        }
    }

    /// <summary>
    /// Look, right arm and weapon are set here and do not follow a change to lying; hips and legs
    /// do.
    /// </summary>
    public static Motion StayDown =>
        Breathe(lying with { Weapon = new(), Look = new(-50, -14, 0), Right = new(-0.10f, -0.34f, 0.20f, -0.60f, 0.20f, 0.70f, 0.5f) }, 4, 1.6f);

    /// <summary>Gets up from where <see cref="Die"/> ends, or drops in from above and rises.</summary>
    public static Motion GetUp =>
        Motion.Keys((0, lying), (14,
            sitting with { Weapon = new(), Left = new(0.30f, -0.40f, -0.12f, 0, -0.3f, 0.9f, 0.2f) }),
            (28, crouch), (42, Stand));
    /// <summary>
    /// Begins already crouched, so the fall itself is not in the keys. The hips give by another
    /// 0.04 within 8 frames, as the legs catch the weight, and then rise with the weapon still on
    /// the back at first.
    /// </summary>
    public static Motion Appear =>
        Motion.Keys((0, crouch with { Weapon = onBack, Hips = new(0, -0.44f, -0.04f) }),
            (8, crouch with { Weapon = onBack, Hips = new(0, -0.48f, -0.04f) }), (34, Stand));

    /// <summary>Kicks ahead; the foot arrives in the middle of the motion.</summary>
    public static Motion Kick
    {
        get
        {
            var start = Stand with { Weapon = new() };
            var chamber = start with { HipTurn = new(-6, 6, 0), Right = new(0.20f, -0.36f, 0, 0.1f, 0.1f, 1, 1),
                RightLeg = new() { Foot = new(0, 0.50f, 0.20f), Heel = 26 } };
            // The hips tip back to -20 and the waist bends 10 ahead against it, while the standing
            // foot turns out to 34 to carry the stretched leg.
            var kick = chamber with { Hips = new(0, 0, 0.08f), HipTurn = new(-20, 14, 0), Waist = new(10, 0, 0),
                Left = new(0.10f, -0.14f, 0.30f, -0.2f, 0.8f, 0.4f, 0.8f),
                RightLeg = new() { Foot = new(-0.04f, 0.86f, 0.78f), Heel = -30 },
                LeftLeg = new() { Foot = new(0.02f, 0, 0), Turn = 34 } };
            // The foot is out from 14 to 16, around the middle of the 30 frames; whoever times a
            // hit by the middle relies on that. Chamber is used on both ways, so that the knee
            // folds before the foot comes down.
            return Motion.Keys((0, start), (9, chamber), (14, kick), (16, kick), (21, chamber), (30, start));
        }
    }
}
