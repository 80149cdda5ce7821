/*
 * Gives the ready-made bearings of townspeople, each as three poses in the order Rest, Shifted,
 * Busy. They start from upright, stooped or onRight, and replace the arms and whatever turns of
 * hip, waist and head the trade asks for. The bearings are properties, worked out at each reading,
 * because they use static fields from the other part of this record, and C# sets no order between
 * the fields of two files. None sets Swing, so they run with Brisk.
 */
namespace Vantor.ContentArt.People;

/// <summary>The bearings of townspeople, shaped by their age and their trade.</summary>
sealed partial record Bearing
{
    /// <summary>
    /// Clears the hip turn and sets both legs anew, so that nothing of the stance in Gestures.Stand
    /// is left below the waist; the arms stay as they are there. It must stay above stooped, since
    /// static fields are filled in the order of the text.
    /// </summary>
    static readonly Pose upright = Gestures.Stand with
    {
        Hips = new(0, -0.006f, 0), HipTurn = default, Waist = new(-4, 0, 0), LeftLeg = new() { Foot = new(0.03f, 0, 0.02f), Turn = 18 },
        RightLeg = new() { Foot = new(0.03f, 0, 0), Turn = 18 },
    };

    /// <summary>The pose of old people, with a bent back and bent knees.</summary>
    static readonly Pose stooped = upright with
    {
        Hips = new(-0.02f, -0.055f, -0.03f), HipTurn = new(7, 0, 2), Waist = new(15, 0, -3), Look = new(-3, 0, 2),
        LeftLeg = new() { Foot = new(0.05f, 0, 0.10f), Turn = 26 }, RightLeg = new() { Foot = new(0.04f, 0, 0), Turn = 24 },
    };

    /// <summary>The arm of somebody whose hands lie in each other's sleeves.</summary>
    public static readonly Arm inSleeve = new(-0.165f, -0.265f, 0.235f, -0.55f, 0.75f, 0.20f, 0.4f, 14);

    /// <summary>
    /// Serves the left and the right arm alike, as the numbers of an arm are given for its own side
    /// and not for the room.
    /// </summary>
    public static readonly Arm folded = new(-0.235f, -0.185f, 0.205f, -0.30f, 0.90f, 0.15f, 0.72f, 16);

    /// <summary>
    /// Made as a pair: one hand at the chin, the other 0.255 lower to carry that elbow. Tailor and
    /// Maker use them with the sides exchanged.
    /// </summary>
    public static readonly Arm atChin = new(-0.120f, 0.010f, 0.215f, -0.50f, 0.80f, 0.10f, 0.55f, 6),
        underElbow = new(-0.180f, -0.245f, 0.215f, -0.55f, 0.70f, 0.20f, 0.5f, 8);

    /// <summary>The arm that plays with a lock of hair before the shoulder.</summary>
    public static readonly Arm atLock = new(-0.020f, -0.075f, 0.195f, -0.45f, 0.85f, 0.10f, 0.55f, 8);

    /// <summary>
    /// The open hand held out to a customer or a crowd; Trader rests in it, and Herald shifts to
    /// it.
    /// </summary>
    static readonly Arm offered = new(0.130f, -0.210f, 0.330f, 0.75f, 0.45f, 0.35f, 0.05f);

    /// <summary>The arm with the thumb behind a strap or in a lapel.</summary>
    static readonly Arm atStrap = new(-0.035f, -0.160f, 0.180f, -0.40f, 0.75f, 0.20f, 0.85f, 16);

    /// <summary>
    /// Old people don't move their weight: Rest and Shifted differ only in where the head turns.
    /// </summary>
    public static Bearing Elder =>
        new(stooped with { Left = behind, Right = behind }, stooped with { Left = behind, Right = behind, Look = new(4, 8, 4) },
        stooped with { Left = behind, Right = new(-0.150f, -0.060f, 0.260f, -0.50f, 0.80f, 0.10f, 0.5f), Look = new(8, 0, 4) });

    /// <summary>
    /// The hands stay in the sleeves throughout. Busy is a bow, with hips, waist and head all
    /// turned forward.
    /// </summary>
    public static Bearing Keeper =>
        new(upright with { Left = inSleeve, Right = inSleeve }, onRight.Mirrored with { Left = inSleeve, Right = inSleeve },
        upright with { HipTurn = new(6, 0, 0), Waist = new(10, 0, 0), Look = new(12, 0, 0), Left = inSleeve, Right = inSleeve });

    /// <summary>
    /// The left hand never leaves the back. The right is held out at rest, and goes up by 0.20 and
    /// farther ahead when busy, while waist and head lean back.
    /// </summary>
    public static Bearing Summoner => new(upright with { Left = behind, Right = new(0.030f, -0.180f, 0.330f, 0.85f, 0.30f, 0.30f, 0.15f) },
        onRight.Mirrored with { Left = behind, Right = inSleeve },
        upright with { Left = behind, Right = new(0.060f, 0.020f, 0.360f, 0.80f, 0.50f, 0.10f, 0.05f),
            Look = new(-10, -8, 0), Waist = new(-8, -6, 0) });

    /// <summary>
    /// Busy turns the first number of Waist from -7 to 8, so the host leans towards the guest.
    /// </summary>
    public static Bearing Host => new(onRight with { Left = akimbo, Right = underElbow }, onRight.Mirrored with { Left = akimbo, Right = akimbo },
        onRight with { HipTurn = new(5, 6, 3), Waist = new(8, -16, -4), Look = new(2, 4, 4), Left = atSash,
            Right = new(0.240f, -0.180f, 0.300f, 0.75f, 0.50f, 0.30f, 0.05f) });

    public static Bearing Tailor =>
        new(onRight with { Left = atChin, Right = underElbow, Look = new(6, 0, 6) }, onRight.Mirrored with { Left = easy, Right = atSash },
        onRight with { Look = new(16, 6, 6), Left = new(0.120f, -0.060f, 0.330f, -0.20f, 0.90f, 0.20f, 0.7f),
            Right = new(-0.080f, -0.220f, 0.300f, -0.20f, 0.90f, 0.20f, 0.7f) });

    /// <summary>
    /// The arms and Waist are set after Mirrored and so are not mirrored themselves: -8, -6 has to
    /// be written as 8, 6 for the other side. Trader does the same.
    /// </summary>
    public static Bearing Carrier =>
        new(onRight with { Waist = new(9, -8, -6), Left = atStrap, Right = atStrap },
            onRight.Mirrored with { Waist = new(9, 8, 6), Left = atStrap, Right = easy },
        onRight with { Waist = new(2, -8, -4), Left = atStrap,
            Right = new(-0.080f, 0.140f, 0.200f, -0.90f, 0.20f, 0.10f, 0.3f, 40), Look = new(-4, 0, 0) });

    public static Bearing Trader =>
        new(onRight with { Waist = new(-10, -12, -7), Left = atSash, Right = offered },
            onRight.Mirrored with { Waist = new(-9, 12, 7), Left = atSash, Right = atSash },
        onRight with { Look = new(14, 0, 3), Left = new(-0.080f, -0.180f, 0.300f, 0.50f, 0.60f, 0.30f, 0.1f),
            Right = new(-0.110f, -0.130f, 0.320f, -0.60f, 0.60f, 0.20f, 0.6f) });

    /// <summary>
    /// Broad lowers the hips and sets both feet 0.05 farther out. Hips or legs set in the outer
    /// braces would undo that, so only arms and head are set there.
    /// </summary>
    public static Bearing Smith => new(Broad(upright) with { Left = akimbo, Right = akimbo }, Broad(onRight) with { Left = folded, Right = folded },
        Broad(upright) with { Look = new(10, 0, 0), Left = akimbo, Right = new(-0.160f, 0.150f, 0.190f, -0.90f, 0.20f, 0.10f, 0.6f, 46) });

    public static Bearing Maker =>
        new(Broad(onRight) with { Left = folded, Right = folded }, Broad(onRight.Mirrored) with { Left = akimbo, Right = easy },
        Broad(onRight) with { Look = new(8, 10, 5), Left = underElbow, Right = atChin });

    /// <summary>
    /// Rest has its weight on both feet, so Shifted can use onRight as it is, without Mirrored.
    /// </summary>
    public static Bearing Watchman => new(Broad(upright) with { Left = behind, Right = behind, Waist = new(-8, 0, 0), Look = new(-3, 0, 0) },
        Broad(onRight) with { Left = atSash, Right = behind }, Broad(upright) with { Left = atSash, Right = akimbo, Waist = new(-6, 10, 0) });

    /// <summary>
    /// Busy throws chest and head farther back than Rest, -10 and -12 against -8 and -6, as for a
    /// call.
    /// </summary>
    public static Bearing Herald =>
        new(upright with { Waist = new(-8, 0, 0), Look = new(-6, 0, 0), Left = behind, Right = atSash },
            onRight.Mirrored with { Left = behind, Right = offered },
        upright with { Waist = new(-10, 8, 0), Look = new(-12, 0, 0), Left = behind,
            Right = new(-0.150f, -0.110f, 0.210f, -0.80f, 0.50f, 0.10f, 0.1f, 16) });
}
