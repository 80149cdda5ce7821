/*
 * Holds the key poses that gestures are built from, as plain data without any timing. Stand is the
 * base: nearly all the others copy it using "with", so a change to it reaches each part they don't
 * replace. Lengths are metres and turns are degrees; X counts outwards on either side, Y up and Z
 * ahead, so equal values left and right give mirrored limbs. Heroine.Waiting takes a negative
 * Hips.X, as in Stand, to mean that the right leg carries.
 */
namespace Vantor.ContentArt.People;

/// <summary>What people do besides running and fighting. Their weapons hang on their backs unless a motion says otherwise.</summary>
static partial class Gestures
{
    /// <summary>
    /// Must stay above Stand: static fields are set in the order of the text, and Stand would
    /// otherwise copy a value that is not yet set.
    /// </summary>
    static readonly Held onBack = new() { IsAway = 1 };

    /// <summary>At ease, the weight on the right leg; the arms hang free of the body.</summary>
    public static readonly Pose Stand = new()
    {
        Weapon = onBack, Hips = new(-0.038f, -0.018f, 0), HipTurn = new(0, 8, 4), Waist = new(-4, -8, -6), Look = new(0, 0, 1),
        LeftLeg = new() { Foot = new(0.070f, 0, 0.10f), Turn = 25, Heel = 2 }, RightLeg = new() { Foot = new(0.005f, 0, -0.03f), Turn = 18 },
        Left = new(0.095f, -0.475f, 0.115f, -0.35f, -0.20f, 0.90f, 0.35f, 4), Right = new(0.095f, -0.485f, 0.055f, -0.30f, -0.30f, 0.90f, 0.4f, 6),
    };

    /// <summary>The pose of an old master, with the hands folded behind.</summary>
    static readonly Pose dignified = Stand with
    {
        Waist = new(-4, 0, 0), Left = new(-0.10f, -0.42f, -0.15f, -0.70f, -0.30f, -0.40f, 0.4f),
        Right = new(-0.12f, -0.40f, -0.17f, -0.70f, -0.30f, -0.40f, 0.4f),
    };

    /// <summary>
    /// The hands are not mirrored: the right one lies 3.5 cm lower and 2 cm further ahead, so that
    /// one forearm passes before the other.
    /// </summary>
    static readonly Pose folded = Stand with
    {
        Left = new(-0.245f, -0.170f, 0.205f, -0.30f, 0.90f, 0.15f, 0.72f, 16),
        Right = new(-0.195f, -0.205f, 0.225f, -0.30f, 0.90f, 0.15f, 0.95f, 16),
    };

    /// <summary>
    /// The empty Weapon replaces onBack, so the weapon is off the back here. Hips and waist add up
    /// to a lean of 26 + 14 = 40 degrees. The legs are new, not copied, so Stand's Heel of 2 is
    /// gone.
    /// </summary>
    static readonly Pose crouch = Stand with
    {
        Hips = new(0, -0.34f, -0.06f), HipTurn = new(26, 0, 0), Waist = new(14, 0, 0), Weapon = new(),
        LeftLeg = new() { Foot = new(0.05f, 0, 0.16f), Turn = 14 },
        RightLeg = new() { Foot = new(0.05f, 0, -0.16f), Turn = 14, Heel = 18 },
        Left = new(0.22f, -0.34f, 0.18f, 0, -0.2f, 1, 0.2f), Right = new(0.24f, -0.36f, -0.12f, 0.1f, -0.1f, 1, 1),
    };

    /// <summary>
    /// The right foot is 0.40 behind on its toes and the left one 0.30 ahead, which brings the
    /// right knee down.
    /// </summary>
    static readonly Pose kneeling = Stand with
    {
        Hips = new(0, -0.46f, -0.04f), HipTurn = new(6, 0, 0), Waist = new(10, 0, 0),
        LeftLeg = new() { Foot = new(0.04f, 0, 0.30f), Turn = 6 },
        RightLeg = new() { Foot = new(0.02f, 0.01f, -0.40f), Heel = 62 },
        Left = new(0.00f, -0.38f, 0.26f, -0.30f, 0.20f, 0.90f, 0.2f), Right = new(0.06f, -0.44f, 0.16f, -0.20f, 0, 1, 0.2f),
    };

    /// <summary>
    /// Negative X takes each foot inwards past the other, which crosses the legs; the right one is
    /// 9 cm further ahead to leave room for both.
    /// </summary>
    static readonly Pose sitting = Stand with
    {
        Hips = new(0, -0.835f, -0.05f), HipTurn = new(-4, 0, 0), Waist = new(6, 0, 0),
        LeftLeg = new() { Foot = new(-0.33f, 0.02f, 0.37f), Turn = 62, Knee = 30, Heel = 20 },
        RightLeg = new() { Foot = new(-0.37f, 0.02f, 0.46f), Turn = 62, Knee = 30, Heel = 20 },
        Left = new(0.14f, -0.38f, 0.24f, -0.30f, 0.10f, 0.90f, 0.2f), Right = new(0.14f, -0.38f, 0.24f, -0.30f, 0.10f, 0.90f, 0.2f),
    };

    static readonly Pose meditating = sitting with
    {
        Left = new(-0.06f, -0.36f, 0.24f, 0.20f, 0.70f, 0.60f, 0.15f),
        Right = new(-0.06f, -0.36f, 0.24f, 0.20f, 0.70f, 0.60f, 0.15f),
    };

    /// <summary>
    /// Starts from an empty pose, so neither onBack nor Stand's twist comes along. Hips and waist
    /// make -88 - 2 = -90 degrees: flat on his back, with the feet ahead.
    /// </summary>
    static readonly Pose lying = new()
    {
        Hips = new(0, -0.865f, -0.25f), HipTurn = new(-88, 0, 0), Waist = new(-2, 0, 0), Look = new(-62, 18, 0),
        LeftLeg = new() { Foot = new(0.10f, 0.02f, 0.66f), Heel = -62, Turn = 30 },
        RightLeg = new() { Foot = new(0.06f, 0, 0.50f), Heel = -20, Turn = 30, Knee = 30 },
        Left = new(0.42f, -0.22f, -0.10f, 0.10f, -0.40f, 0.90f, 0.2f), Right = new(0.36f, -0.34f, -0.10f, 0.30f, -0.90f, 0.02f, 0.8f),
    };

    /// <summary>The pose in the saddle, where the rider's model stands.</summary>
    static readonly Pose mounted = Stand with
    {
        Hips = new(0, -0.905f, -0.02f), HipTurn = new(2, 0, 0), Waist = new(2, 0, 0),
        LeftLeg = new() { Foot = new(0.21f, -0.71f, 0.08f), Turn = 12, Knee = 16, Heel = -10 },
        RightLeg = new() { Foot = new(0.21f, -0.71f, 0.08f), Turn = 12, Knee = 16, Heel = -10 },
        Left = new(-0.06f, -0.32f, 0.32f, -0.30f, 0.60f, 0.70f),
        Right = new(-0.06f, -0.32f, 0.32f, -0.30f, 0.60f, 0.70f),
    };

    /// <summary>
    /// Waist is replaced whole, so it no longer cancels the 8 degrees by which Stand turns the
    /// hips.
    /// </summary>
    static readonly Pose raised = Stand with
    {
        Waist = new(-12, 0, 0), Look = new(-16, 0, 0), Left = new(0.16f, 0.44f, 0.14f, -0.20f, 0.60f, -0.60f, 0.1f),
        Right = new(0.16f, 0.44f, 0.14f, -0.20f, 0.60f, -0.60f, 0.1f),
    };

    /// <summary>
    /// Feet are measured from the ground, not from the hips, which stay at Stand's height; the pose
    /// itself holds no height of a jump.
    /// </summary>
    static readonly Pose rising = Stand with
    {
        Weapon = new(), HipTurn = new(10, 0, 0), Waist = new(-4, 0, 0), Look = new(-14, 0, 0),
        Left = new(0.30f, -0.30f, -0.18f, 0.10f, -0.20f, 0.95f, 0.1f),
        Right = new(0.28f, -0.34f, -0.16f, 0.10f, -0.10f, 0.95f, 1),
        LeftLeg = new() { Foot = new(0.02f, 0.42f, 0.20f), Heel = 46 },
        RightLeg = new() { Foot = new(0.02f, 0.04f, -0.22f), Heel = 66 },
    };

    /// <summary>
    /// Leans further ahead than rising, 8 + 6 = 14 degrees against 10 - 4 = 6, and looks down, not
    /// up.
    /// </summary>
    static readonly Pose falling = Stand with
    {
        Weapon = new(), HipTurn = new(8, 0, 0), Waist = new(6, 0, 0), Look = new(18, 0, 0),
        Left = new(0.40f, 0.14f, 0.02f, 0.30f, 0.40f, 0.70f, 0.05f), Right = new(0.38f, 0.16f, 0.04f, 0.40f, 0.70f, 0.40f, 1),
        LeftLeg = new() { Foot = new(0.03f, 0.16f, 0.16f), Heel = 30 },
        RightLeg = new() { Foot = new(0.03f, 0.08f, -0.14f), Heel = 40 },
    };

    /// <summary>The pose with the hands laid together and the feet apart.</summary>
    static readonly Pose gathered = Stand with
    {
        Hips = new(0, -0.14f, 0), LeftLeg = new() { Foot = new(0.14f, 0, 0), Turn = 26 },
        RightLeg = new() { Foot = new(0.14f, 0, 0), Turn = 26 },
        Left = new(-0.16f, -0.12f, 0.30f, -0.10f, 0.95f, 0.20f, 0.05f, 20),
        Right = new(-0.16f, -0.12f, 0.30f, -0.10f, 0.95f, 0.20f, 0.05f, 20),
    };

}
