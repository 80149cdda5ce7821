using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Creatures;

/// <summary>How warlords wait for somebody. Their blows are alike, but each holds his weapon in his own way.</summary>
sealed partial class Warlord
{
    /// <summary>
    /// The stance between blows: hips and breast turned against each other, the weapon behind the shoulder, the free hand reaching ahead.
    /// </summary>
    static readonly Pose guard = new()
    {
        Hips = new(0, -0.110f, 0.02f), HipTurn = new(6, 24, 0), Waist = new(6, -30, 0), Look = new(6, 4, 0),
        RightLeg = new() { Foot = new(0.12f, 0, 0.26f), Turn = 14, Knee = 8 },
            LeftLeg = new() { Foot = new(0.18f, 0, -0.26f), Turn = 46, Knee = 8, Heel = 6 },
        Right = new(0.36f, 0.12f, -0.10f, 0.52f, 0.76f, -0.38f), Left = Open(0.34f, -0.10f, 0.34f, 0.30f, 0.50f, 0.80f),
    };

    static readonly Pose crouching = guard with
    {
        Hips = new(0, -0.36f, -0.08f), Waist = new(34, -20, 0), Look = new(-22, 0, 0), Left = Open(0.30f, -0.40f, 0.20f, 0.40f, -0.40f, 0.80f),
    };

    /// <summary>The pose of a leap: one knee drawn up, the weapon high, the free hand spread ahead.</summary>
    static readonly Pose soaring = guard with
    {
        Hips = new(0, 0.10f, 0), HipTurn = new(10, 16, 0), Waist = new(-12, -22, 0), Look = new(18, 4, 0),
        RightLeg = new() { Foot = new(0.16f, 0.48f, 0.22f), Knee = 14, Heel = 34 },
        LeftLeg = new() { Foot = new(0.14f, 0.22f, -0.42f), Turn = 20, Knee = 10, Heel = 76 },
        Right = new(0.30f, 0.40f, -0.02f, 0.62f, 0.76f, -0.18f), Left = Open(0.46f, 0.04f, 0.30f, 0.62f, 0.20f, 0.74f),
    };

    static readonly Pose diving = soaring with
    {
        HipTurn = new(20, 12, 0), Waist = new(4, -26, 0), Right = new(0.24f, 0.42f, -0.08f, 0.46f, 0.84f, -0.28f),
    };

    /// <summary>Poses on his way: the weapon behind the shoulder, the knees low under the weight of the iron.</summary>
    static Pose Stalk(Pose pose)
    {
        pose.LeftLeg.Foot.Y *= 0.5f;
        pose.RightLeg.Foot.Y *= 0.5f;
        return pose with
        {
            Waist = new(pose.Waist.X + 8, 0.5f * pose.Waist.Y - 18, pose.Waist.Z), Look = new(4, 0, 0),
            Right = guard.Right, Left = guard.Left with { Hand = new(0.26f, -0.12f, 0.36f) },
        };
    }

    /// <summary>The weapon arm before a blow comes down, high enough for all to see.</summary>
    static readonly Arm raised = new(0.26f, 0.40f, 0.02f, 0.42f, 0.88f, -0.20f);

    static readonly Style sabre = Style.Of(WeaponKind.Sabre), style = sabre with
    {
        Guard = guard, Balance = Open(0.40f, -0.10f, 0.02f, 0.30f, 0.65f, 0.55f),

        // So broad a breast turns little, the face stays with those whom he strikes, and under that weight nobody balances on one leg.
        Blows = [.. sabre.Blows.Select(static blow => blow with
        {
            Draw = blow.Draw.Hand.Y > 0.3f ? raised : blow.Draw, Twist = 0.4f * blow.Twist, Outline = null,
        })],
    };

    static readonly (int Kind, Pose Pose)[] stances =
    [
        // The weapon on the shoulder and a fist at the hip.
        (607, guard with { Right = new(0.06f, -0.20f, 0.26f, 0.28f, 0.62f, -0.72f),
            Left = new(0.10f, -0.36f, 0.02f, -0.55f, 0.10f, 0.80f, 0.9f, 30), HipTurn = new(0, -10, 3),
            Waist = new(-2, 6, -4), Look = new(2, 6, 5) }),

        // Bent over the weapon.
        (609, guard with { Hips = new(0, -0.19f, -0.06f), Waist = new(36, 8, 0), Look = new(-30, 0, 0),
            Right = new(0.20f, -0.42f, 0.14f, 0.75f, -0.28f, 0.55f), Left = Open(0.24f, -0.38f, 0.22f, 0.10f, -0.20f, 0.95f) }),

        // The scythe's blade hangs over those before him.
        (608, guard with { Hips = new(0, -0.05f, 0), Waist = new(20, -10, 4), Look = new(-10, 8, 6),
            Right = new(0.20f, -0.14f, 0.16f, 0.34f, 0.88f, -0.32f), Left = Open(0.06f, -0.34f, 0.34f, -0.10f, 0.20f, 0.95f) }),

        // Upright and still, the head inclined.
        (602, guard with { Hips = new(0, -0.01f, 0), HipTurn = new(-3, 8, 0), Waist = new(-5, 8, 0), Look = new(10, -8, 4),
            Right = new(0.28f, -0.26f, -0.02f, 0.55f, 0.80f, 0.10f), Left = Open(0.16f, -0.06f, 0.38f, -0.10f, 0.85f, 0.45f),
            RightLeg = new() { Foot = new(0.02f, 0, 0.08f) }, LeftLeg = new() { Foot = new(0.03f, 0, -0.06f), Turn = 20 } }),

        // The trident upright at the side, the other hand pointing at somebody.
        (601, guard with { Waist = new(4, -18, 4), Look = new(6, 10, 0), Right = new(0.36f, 0.14f, 0.04f, 0.42f, 0.88f, 0.16f),
            Left = Open(0.14f, -0.12f, 0.42f, 0.05f, 0.50f, 0.85f) }),

        (610, guard with { Hips = new(0, -0.03f, 0), HipTurn = new(0, -8, 0), Waist = new(-5, 4, 0), Look = new(4, 6, 0),
            Right = new(0.26f, -0.18f, 0.20f, 0.06f, 0.98f, 0.04f), Left = new(0.10f, -0.36f, 0.02f, -0.55f, 0.10f, 0.80f, 0.9f, 30) }),
        (611, guard with { Hips = new(0, -0.18f, 0.02f), Waist = new(22, -12, 0), Look = new(-16, 6, 0),
            Right = new(0.36f, -0.02f, 0.02f, 0.66f, 0.62f, 0.36f), Left = Open(0.30f, -0.24f, 0.36f, 0.30f, 0.40f, 0.85f) }),
    ];

    static Arm Open(float aside, float up, float ahead, float pointOut, float pointUp, float pointAhead) =>
        new(aside, up, ahead, pointOut, pointUp, pointAhead, 0.38f);

    /// <summary>The motion of waiting in a pose: breath lifts armour and weapon.</summary>
    static Motion Wait(Pose pose) => Gestures.Breathe(pose, 5, depth: 1.5f);
}
