/*
 * Builds the motion by which a figure takes its weapon from where it is worn, comes on guard and
 * settles. Ready chooses a way by the kind of weapon; each way makes its key poses as changed
 * copies of the rest or the guard and hands them, with rising frame numbers, to Motion.Keys. Each
 * way begins exactly on the given rest and ends exactly on the given guard, which is what lets
 * Ready join them to other motions. From hip and back, the weapon changes from worn to held
 * between two poses that are otherwise alike.
 */
namespace Vantor.ContentArt.People;

/// <summary>Motions that take the weapon from where it is worn.</summary>
static partial class Gestures
{
    /// <summary>Draws a weapon in one round way.</summary>
    public static Motion Ready(WeaponKind kind, Bearing bearing, Style style)
    {
        var (rest, guard) = (bearing.Rest, style.Ready);
        // A kind that is not named here is drawn from the back with one hand. Twin blades take
        // that last arm too, and they alone set hasTwo, which makes the left arm do what the right
        // one does.
        var draw = kind switch
        {
            WeaponKind.Gauntlets => Salute(rest, guard),
            WeaponKind.Lute or WeaponKind.Zither => Unsling(rest, guard),
            WeaponKind.Sword or WeaponKind.Sabre => FromHip(rest, guard),
            _ => FromBack(rest, guard, hasTwo: kind == WeaponKind.TwinBlades),
        };
        // The second motion starts on the same guard on which every draw ends, so that the seam
        // shows no jump.
        return draw.Then(Motion.Keys((0, guard), (14, style.Rest)));
    }

    static Motion FromHip(Pose rest, Pose guard)
    {
        var reach = rest with
        {
            Hips = new(0, -0.06f, -0.01f), HipTurn = new(3, -8, 0), Waist = new(8, 26, 0), Look = new(12, 16, 0), Reach = 1,
            RightLeg = new() { Foot = new(0.03f, 0, 0.05f), Turn = 8 }, LeftLeg = new() { Foot = new(0.07f, 0, -0.10f), Turn = 34 },
        };
        // Only the weapon differs from reach. The hand stays at the handle for the 1.5 frames in
        // which the weapon passes from worn to held, so that it does not fly through the air to a
        // hand elsewhere.
        var held = reach with { Weapon = new() };
        // Built on the guard, not on held, so the legs already step into the guard here. The left
        // arm is kept at rest and its grip off until the blade is out.
        var pulled = guard with
        {
            Hips = new(0, -0.10f, 0.05f), HipTurn = new(4, 0, 0), Waist = new(0, -4, 0), Look = new(2, 6, 0), Grip = 0,
            Right = new(-0.02f, -0.04f, 0.46f, -0.72f, 0.10f, 0.55f, 1), Left = rest.Left,
        };
        var open = pulled with
        {
            Hips = new(0, -0.07f, 0.03f), HipTurn = new(0, -10, 0), Waist = new(-8, -22, 0), Look = new(-4, 22, 0),
            Right = new(0.40f, 0.16f, 0.18f, 0.62f, 0.75f, 0.05f, 1), Left = new(0.20f, -0.30f, 0.06f, -0.10f, 0.30f, 0.90f, 0.3f),
        };
        var over = open with
        {
            Waist = new(-10, -8, 0), Look = new(-2, 6, 0), Right = new(0.10f, 0.42f, 0.04f, -0.05f, 0.70f, -0.70f, 1),
            Left = new(0.06f, -0.10f, 0.36f, -0.15f, 0.95f, 0.05f, 0.1f),
        };
        return Motion.Keys((0, rest), (10, reach), (11.5f, held), (17, pulled), (23, open), (29, over), (38, guard));
    }

    static Motion FromBack(Pose rest, Pose guard, bool hasTwo)
    {
        var overShoulder = new Arm(0.20f, 0.20f, 0.02f, 0.12f, 0.10f, -0.98f, 1, 30);
        var reach = rest with
        {
            Hips = new(0, -0.035f, -0.01f), HipTurn = new(0, 4, 0), Waist = new(-6, hasTwo ? 0 : 10, 0), Look = new(4, hasTwo ? 0 : -8, 0),
            Reach = 1, LeftReach = hasTwo ? 1 : 0, Right = overShoulder, Left = hasTwo ? overShoulder : rest.Left,
            LeftLeg = new() { Foot = new(0.07f, 0, 0.08f), Turn = 18 }, RightLeg = new() { Foot = new(0.07f, 0, -0.06f), Turn = 20 },
        };
        // The open hand goes up beside the shoulder: neither through the back nor before the face.
        var lifted = reach with { Reach = 0, LeftReach = 0, Right = new(0.34f, 0.10f, 0.10f, -0.20f, 0.90f, -0.20f, 0), Waist = new(-3, 4, 0) };
        // Lifted is a copy, so this leaves reach as it is. With one weapon the left arm stays as
        // it was at rest.
        if (hasTwo) lifted.Left = lifted.Right;
        var held = reach with { Weapon = new() };

        // Over the shoulder until the blade is free, then round beside the body, so that the tip draws a circle.
        var freed = held with { Reach = 0, LeftReach = 0, Right = new(0.17f, 0.33f, 0.10f, 0.12f, 0.10f, -0.98f, 1, 30) };
        var pulled = held with { Reach = 0, LeftReach = 0, Waist = new(-10, hasTwo ? 0 : 4, 0), Look = new(-6, 0, 0),
            Right = new(0.24f, 0.43f, 0.08f, 0.20f, 0.85f, -0.45f, 1) };
        // With two blades the waist turns back by as much as the hips turn: a guard with hips at
        // 20 gives a waist of -20, and the chest faces ahead.
        var round = pulled with
        {
            Hips = new(0, -0.13f, 0.02f), HipTurn = guard.HipTurn, Waist = new(0, hasTwo ? -guard.HipTurn.Y : -14, 0),
            Look = new(2, hasTwo ? 0 : 10, 0),
            LeftLeg = Wider(guard.LeftLeg), RightLeg = Wider(guard.RightLeg),
            Right = new(0.46f, 0.04f, 0.12f, 0.95f, 0.20f, 0.20f, 1),
        };
        var low = round with { Hips = new(0, -0.19f, 0.03f), Waist = new(8, hasTwo ? -guard.HipTurn.Y : -8, 0),
            Right = new(0.26f, -0.30f, 0.28f, 0.45f, -0.40f, 0.80f, 1) };
        // Must follow the making of all four poses. Until here their left arm is still the one
        // over the shoulder that they copied from reach, and the second blade would stay behind
        // the back up to the guard.
        if (hasTwo) (freed.Left, pulled.Left, round.Left, low.Left) = (freed.Right, pulled.Right, round.Right, low.Right);
        return Motion.Keys((0, rest), (7, lifted), (11, reach), (14.5f, held), (17.5f, freed), (21, pulled), (25.5f, round), (30, low), (38, guard));

        // Stretches the stance along z only: feet at 0.20 and -0.20 go to 0.27 and -0.27. The last
        // key brings them back to the guard's own width.
        static Leg Wider(Leg leg) => leg with { Foot = leg.Foot with { Z = leg.Foot.Z * 1.35f } };
    }

    /// <summary>Draws an instrument, which swings round the right side.</summary>
    static Motion Unsling(Pose rest, Pose guard)
    {
        var lifted = rest with { Right = new(0.32f, 0.06f, 0.12f, -0.10f, 0.95f, 0.10f, 0.5f) };
        var reach = rest with { Waist = new(-4, 10, 0), Look = new(4, -8, 0), Reach = 1 };
        // The instrument hangs free of the hand here, at a place and angle of its own. Being built
        // on rest, this pose also drops the reach and the bend of the one before.
        var aside = rest with
        {
            Weapon = new() { IsAway = 1, IsWorn = 0, At = new(-0.34f, -0.10f, 0.05f), Tip = new(-0.10f, -0.95f, 0.20f),
                Edge = new(0.20f, 0.20f, 0.95f) },
            Right = new(0.12f, -0.10f, 0.06f, 0, 0.9f, 0.3f, 0.8f),
        };
        return Motion.Keys((0, rest), (7, lifted), (13, reach), (22, aside), (36, guard));
    }

    /// <summary>Greets with a fist in the open hand, and opens both into the guard.</summary>
    static Motion Salute(Pose rest, Pose guard)
    {
        var meet = rest with
        {
            Hips = new(0, -0.02f, 0), HipTurn = default, Waist = new(4, 0, 0), Look = new(10, 0, 0), Weapon = new(),
            Right = new(-0.15f, -0.12f, 0.33f, -0.75f, 0.60f, 0.10f, 1, 22), Left = new(-0.17f, -0.11f, 0.35f, -0.20f, 0.95f, 0.10f, 0.05f, 22),
            LeftLeg = new() { Foot = new(0.02f, 0, 0.02f), Turn = 10 }, RightLeg = new() { Foot = new(0.02f, 0, 0), Turn = 10 },
        };
        var gather = guard with { Hips = new(0, -0.14f, -0.04f), Waist = new(4, -26, 0), Right = new(0.08f, -0.30f, -0.10f, -0.10f, 0.60f, 0.80f, 1),
            Left = new(0.10f, -0.28f, 0.02f, -0.10f, 0.60f, 0.80f, 1) };
        var open = gather with { Hips = new(0, -0.16f, 0.04f), Waist = new(4, 22, 0), Right = new(-0.04f, -0.02f, 0.50f, -0.50f, 0.85f, 0.10f, 1) };
        // Meet and open are each given twice, so that the figure stands still for 7 frames in the
        // greeting and for 3 with the fist out.
        return Motion.Keys((0, rest), (10, meet), (17, meet), (24, gather), (29, open), (32, open), (39, guard));
    }
}
