using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>What soldiers do on ramparts and ladders, each a motion without end.</summary>
static class Drill
{
    static readonly Pose armed = Gestures.Stand with { Weapon = new() };

    static Arm Arm(float outwards, float up, float ahead, float pointOut, float pointUp, float pointAhead, float elbow = 0) =>
        new() { Hand = new(outwards, up, ahead), Point = new(pointOut, pointUp, pointAhead), Fist = 0.9f, Elbow = elbow };

    /// <summary>Takes an arrow off the back, draws the bow and looses; then ducks behind the battlements for a moment.</summary>
    public static Motion Shoot
    {
        get
        {
            var aside = armed with
            {
                HipTurn = new(0, -34, 0), Waist = new(0, -30, 0), Look = new(4, 0, 0),
                LeftLeg = new() { Foot = new(0.02f, 0, 0.18f), Turn = 6 }, RightLeg = new() { Foot = new(0.06f, 0, -0.16f), Turn = 58 },
                Left = Arm(0.30f, -0.28f, 0.26f, 0.10f, 0.95f, 0.10f), Right = Arm(0.02f, 0.16f, -0.06f, -0.20f, 0.90f, -0.30f, 60),
            };
            var nocks = aside with { Left = Arm(0.42f, -0.10f, 0.20f, 0.05f, 1, 0.05f), Right = Arm(-0.30f, -0.08f, 0.28f, 0, 1, 0, 50) };
            var draws = aside with
            {
                Waist = new(-4, -36, 0), Left = Arm(0.51f, 0.04f, 0.14f, 0, 1, 0), Right = Arm(0.06f, 0.06f, 0.17f, 0, 1, 0, 82),
            };
            var looses = draws with { Right = Arm(0.20f, 0.04f, 0.02f, 0.30f, 0.90f, 0, 70) };
            var ducks = aside with
            {
                Hips = new(0, -0.34f, 0), HipTurn = new(16, -20, 0), Waist = new(24, -10, 0), Look = new(10, 20, 0),
                Left = Arm(0.16f, -0.36f, 0.24f, 0.30f, 0.90f, 0.20f),
            };
            return Motion.Loop((0, aside), (14, nocks), (34, draws), (50, draws), (53, looses), (66, looses), (78, ducks), (104, ducks), (122, aside));
        }
    }

    /// <summary>Blow upon blow against somebody who does the same.</summary>
    public static Motion Duel(WeaponKind kind, int firstBlow) =>
        Fight.Attack(Style.Of(kind), [16, 34, 58], firstBlow) with { Wrap = "loop" };

    /// <summary>Lifts a block over the head with both hands and casts it down the wall.</summary>
    public static Motion Cast
    {
        get
        {
            var stoops = armed with
            {
                Hips = new(0, -0.30f, -0.05f), HipTurn = new(34, 0, 0), Waist = new(30, 0, 0), Look = new(10, 0, 0),
                Left = Arm(-0.06f, -0.50f, 0.20f, -0.70f, 0.10f, 0.50f), Right = Arm(-0.06f, -0.50f, 0.20f, -0.70f, 0.10f, 0.50f),
            };
            var lifts = armed with
            {
                Waist = new(-12, 0, 0), Look = new(16, 0, 0),
                Left = Arm(-0.04f, 0.44f, 0.08f, -0.60f, 0.60f, 0.20f, 30), Right = Arm(-0.04f, 0.44f, 0.08f, -0.60f, 0.60f, 0.20f, 30),
            };
            var casts = armed with
            {
                HipTurn = new(14, 0, 0), Waist = new(30, 0, 0), Look = new(24, 0, 0),
                Left = Arm(-0.02f, -0.04f, 0.50f, -0.50f, 0.30f, 0.70f), Right = Arm(-0.02f, -0.04f, 0.50f, -0.50f, 0.30f, 0.70f),
            };
            return Motion.Loop((0, stoops), (12, stoops), (32, lifts), (46, lifts), (54, casts), (64, casts), (84, stoops));
        }
    }

    /// <summary>Swings a standard from side to side over the heads of the others.</summary>
    public static Motion Wave
    {
        get
        {
            var left = armed with
            {
                Grip = 1, GripAt = 0.34f, Waist = new(-2, 16, 6), Look = new(-4, -10, 0), Right = Arm(-0.02f, -0.20f, 0.30f, -0.36f, 0.92f, 0.12f),
            };
            var right = left with { Waist = new(-2, -16, -6), Look = new(-4, 12, 0), Right = Arm(0.04f, -0.16f, 0.30f, 0.40f, 0.90f, 0.16f) };
            return Motion.Loop((0, left), (26, right), (52, left));
        }
    }

    /// <summary>Beats a great drum with both arms: slow, slow, and three quick ones.</summary>
    public static Motion Drum
    {
        get
        {
            var both = armed with
            {
                HipTurn = new(4, 0, 0), Waist = new(4, 0, 0), Hips = new(0, -0.06f, 0),
                LeftLeg = new() { Foot = new(0.14f, 0, 0.08f), Turn = 24 }, RightLeg = new() { Foot = new(0.14f, 0, -0.06f), Turn = 24 },
                Left = Arm(0.04f, 0.26f, 0.22f, 0, 0.90f, 0.10f, 40), Right = Arm(0.04f, 0.26f, 0.22f, 0, 0.90f, 0.10f, 40),
            };
            var left = both with { Waist = new(8, -14, 0), Left = Arm(-0.04f, -0.06f, 0.50f, -0.10f, 0.25f, 0.95f) };
            var right = both with { Waist = new(8, 14, 0), Right = Arm(-0.04f, -0.06f, 0.50f, -0.10f, 0.25f, 0.95f) };
            return Motion.Loop((0, left), (10, both), (18, right), (28, both), (36, left), (43, right), (50, left), (60, both), (66, both), (72, left));
        }
    }

    /// <summary>Swings a ram with the others: leans back with all his weight, then throws it forwards.</summary>
    public static Motion Heave
    {
        get
        {
            var stands = armed with
            {
                HipTurn = new(6, 0, 0), Waist = new(6, 0, 0), LeftLeg = new() { Foot = new(0.05f, 0, 0.30f), Turn = 6 }, RightLeg = new() { Foot = new(0.06f, 0, -0.34f), Turn = 34 },
                Left = Arm(-0.08f, -0.14f, 0.42f, -0.70f, 0.20f, 0.60f), Right = Arm(-0.08f, -0.14f, 0.42f, -0.70f, 0.20f, 0.60f),
            };
            var pulls = stands with { Hips = new(0, -0.12f, -0.20f), HipTurn = new(-12, 0, 0), Waist = new(-8, 0, 0) };
            var throws = stands with
            {
                Hips = new(0, -0.14f, 0.18f), HipTurn = new(24, 0, 0), Waist = new(16, 0, 0), Look = new(-20, 0, 0),
                Left = Arm(-0.06f, 0.02f, 0.54f, -0.60f, 0.20f, 0.70f), Right = Arm(-0.06f, 0.02f, 0.54f, -0.60f, 0.20f, 0.70f),
            };
            return Motion.Loop((0, stands), (36, pulls), (40, pulls), (48, throws), (54, throws), (72, stands));
        }
    }

    /// <summary>Hand over hand up a ladder that leans away.</summary>
    public static Motion Climb
    {
        get
        {
            var left = armed with
            {
                Hips = new(0.02f, 0, 0.02f), HipTurn = new(2, 4, 3), Waist = new(2, 4, 2), Look = new(-26, 0, 0),
                Left = Arm(-0.04f, 0.44f, 0.24f, -0.80f, 0.30f, 0.30f), Right = Arm(-0.04f, 0.06f, 0.34f, -0.80f, 0.30f, 0.30f),
                LeftLeg = new() { Foot = new(0, 0.06f, 0.20f), Heel = 10 }, RightLeg = new() { Foot = new(0, 0.40f, 0.24f), Turn = 14 },
            };
            return Motion.Loop((0, left), (13, left.Mirrored), (26, left));
        }
    }
}
