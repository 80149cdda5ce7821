namespace Vantor.ContentArt.People;

/// <summary>What somebody does who knows that he is looked at: a short form with his weapon, and all that makes him a person.</summary>
static partial class Gestures
{
    static readonly Arm atHip = Arm(0.030f, -0.365f, 0.075f, -0.72f, 0.05f, 0.60f, 0.75f, 46);

    /// <summary>The open hand that wards off whoever comes near.</summary>
    static readonly Arm warding = Arm(0.060f, 0.020f, 0.480f, -0.20f, 0.95f, 0.10f, 0.12f);

    static readonly Arm overhead = Arm(0.120f, 0.360f, 0.040f, -0.24f, -0.06f, 0.95f, 1, 20);

    static readonly Pose armed = Stand with { Weapon = new() };

    /// <summary>A deep step, seen from the side: the front knee bent, the hind leg stretched.</summary>
    static readonly Pose bow = armed with
    {
        Spin = 52, Hips = new(0, -0.255f, 0.07f), HipTurn = new(0, -14, 0), Waist = new(-5, -16, 0), Look = new(-2, -42, 3),
        LeftLeg = new() { Foot = new(0.02f, 0, 0.46f), Turn = 8 }, RightLeg = new() { Foot = new(0.06f, 0, -0.47f), Turn = 48 },
        Right = overhead, Left = warding,
    };

    /// <summary>The same with the blade aslant over the head, drawn back for the next cut.</summary>
    static readonly Pose drawnBow = bow with { Right = Arm(0.340f, 0.060f, 0.160f, -0.34f, 0.84f, 0.24f, 1, 24) };

    /// <summary>Close to the ground like a snake: one leg is stretched aside, the blade lies in wait over it.</summary>
    static readonly Pose snake = armed with
    {
        Place = new(-0.30f, 0, 0), Hips = new(-0.10f, -0.42f, -0.02f), HipTurn = new(10, 10, 0), Waist = new(6, 12, -10), Look = new(-4, 4, 0),
        LeftLeg = new() { Foot = new(0.46f, 0, 0.06f), Turn = 46 }, RightLeg = new() { Foot = new(0.12f, 0, -0.02f), Turn = 52, Knee = 14 },
        Right = Arm(0.060f, -0.120f, 0.420f, -0.30f, 0.62f, 0.66f, 1, 20), Left = Arm(0.260f, 0.320f, -0.120f, 0.10f, 0.95f, 0.10f, 0.15f),
    };

    /// <summary>Broad and heavy as a mountain.</summary>
    static readonly Pose mountain = armed with
    {
        Spin = 24, Hips = new(0, -0.29f, -0.02f), HipTurn = new(4, 0, 0), Waist = new(-4, -8, 0), Look = new(2, -22, 0),
        LeftLeg = new() { Foot = new(0.24f, 0, 0.04f), Turn = 40, Knee = 8 }, RightLeg = new() { Foot = new(0.24f, 0, 0), Turn = 40, Knee = 8 },
        Right = Arm(0.260f, -0.240f, 0.260f, 0.58f, 0.68f, 0.42f, 1), Left = warding,
    };

    /// <summary>What a form ends in, each people in its own manner; another time it is another pose.</summary>
    static Pose Finish(WeaponKind kind, bool isEncore) => Holding(kind, (kind, isEncore) switch
    {
        ( <= WeaponKind.Gauntlets, false) => drawnBow,
        ( <= WeaponKind.Gauntlets, true) => bow,
        ( <= WeaponKind.Lute, false) => snake,
        ( <= WeaponKind.Lute, true) => snake with { Right = Arm(0.260f, 0.060f, 0.040f, -0.30f, 0.75f, -0.40f, 1, 20), Left = Arm(0.300f, -0.200f, 0.280f, 0.10f, 0.95f, 0.10f, 0.15f) },
        (_, false) => mountain,
        (_, true) => mountain with { Right = Arm(0.080f, -0.300f, 0.340f, -0.42f, 0.72f, 0.50f, 1), Grip = 1, GripAt = -0.40f },
    });

    /// <summary>The same with what this weapon keeps the hands busy with.</summary>
    static Pose Holding(WeaponKind kind, Pose pose)
    {
        var guard = Style.Of(kind).Guard;
        if (guard.Weapon.IsAway > 0) return pose with { Weapon = guard.Weapon, Right = guard.Right, Left = guard.Left, Grip = 0 };
        if (kind == WeaponKind.TwinBlades) pose.Left.Fist = 1;
        return pose;
    }

    /// <summary>Waits with the blade's tip ahead: aslant, it would reach behind what is written beside him.</summary>
    static Pose Shown(WeaponKind kind)
    {
        var pose = Waiting(kind);
        if (pose.Weapon.IsAway == 0 && kind is not (WeaponKind.Gauntlets or WeaponKind.Spear)) pose.Right.Point = new(0.44f, -0.62f, 0.50f);
        return pose;
    }

    /// <summary>Draws the weapon and shows his art.</summary>
    public static Motion Flourish(WeaponKind kind, Bearing bearing) => Ready(kind, bearing).Then(Form(kind, isEncore: false));

    /// <summary>The same for whoever has his weapon in his hand already.</summary>
    public static Motion Encore(WeaponKind kind) => Form(kind, isEncore: true);

    /// <summary>
    /// Coils up low, rises with the blade, whirls round so that skirts and sleeves fly, and strikes: so he stays until everything about him is still.
    /// Then the weapon draws a last circle beside him and comes to rest.
    /// </summary>
    static Motion Form(WeaponKind kind, bool isEncore)
    {
        const float strikes = 46, held = 50;
        var (rest, finish) = (Shown(kind), Finish(kind, isEncore));
        var coiled = Holding(kind, armed with
        {
            Spin = -30, Hips = new(0, -0.24f, -0.04f), HipTurn = new(12, 0, 0), Waist = new(12, -26, 0), Look = new(-4, 26, 0),
            LeftLeg = new() { Foot = new(0.08f, 0, 0.26f), Turn = 10 }, RightLeg = new() { Foot = new(0.10f, 0, -0.24f), Turn = 46 },
            Right = Arm(0.200f, -0.400f, -0.160f, 0.50f, -0.50f, -0.70f, 1), Left = Arm(-0.140f, -0.060f, 0.320f, -0.25f, 0.95f, 0.10f, 0.12f),
        });
        var risen = Holding(kind, coiled with
        {
            Spin = 10, Hips = new(0, 0.02f, 0.05f), HipTurn = new(-4, 0, 0), Waist = new(-12, 20, 0), Look = new(-12, -8, 0),
            LeftLeg = new() { Foot = new(0.02f, 0, 0.12f), Turn = 14, Heel = 22 }, RightLeg = new() { Foot = new(0.03f, 0, -0.14f), Turn = 30, Heel = 34 },
            Right = Arm(0.240f, 0.020f, 0.340f, -0.30f, 0.50f, 0.80f, 1), Left = Arm(0.300f, -0.260f, -0.140f, 0.20f, 0.30f, 0.90f, 0.12f),
        });
        var whirling = Holding(kind, risen with
        {
            Spin = 200, Hips = new(0, -0.05f, 0), Waist = new(-4, -12, 4), Look = new(0, 20, 0),
            LeftLeg = new() { Foot = new(0, 0.02f, 0.04f), Turn = 10, Heel = 20 }, RightLeg = new() { Foot = new(0.06f, 0.20f, -0.24f), Turn = 20, Heel = 50 },
            Right = Arm(0.400f, -0.020f, 0, 0.70f, 0.10f, -0.70f, 1), Left = Arm(0.380f, 0.060f, 0.100f, 0.10f, 0.80f, 0.50f, 0.12f),
        });
        var circling = Holding(kind, Pose.Blend(finish, rest, 0.6f) with { Grip = 0, Right = Arm(0.280f, -0.100f, 0.320f, 0.15f, 0.60f, 0.78f, 1), Left = rest.Left });
        var form = Motion.Keys((0, Earlier(isEncore ? rest : Waiting(kind))), (12, Earlier(coiled)), (17, Earlier(coiled)), (26, Earlier(risen)), (36, Earlier(whirling)), (strikes, finish),
            (strikes + 5, finish with { Hips = finish.Hips - new Vector3(0, 0.02f, 0) }), (strikes + held, finish), (strikes + held + 13, circling), (strikes + held + 28, rest));
        return form.With(static (time, pose) => Breathing(pose, MathF.Sin(time * 2.4f) * Math.Min(time, 1)));

        // One turn before the end, so that he ends facing ahead.
        static Pose Earlier(Pose pose) => pose with { Spin = pose.Spin - 360 };
    }

    /// <summary>He looks along the edge while two fingers test it, greets whoever watches, and stands at ease; hair and hems fly in the wind.</summary>
    public static Motion Live(WeaponKind kind)
    {
        const int breaths = 3;
        var rest = Shown(kind);
        var testing = Holding(kind, rest with
        {
            HipTurn = new(0, -20, -5), Waist = new(-2, -14, 6), Look = new(7, 4, 5),
            Right = Arm(0.020f, -0.140f, 0.340f, -0.80f, 0.36f, 0.10f, 1, 34), Left = Arm(-0.020f, 0.000f, 0.360f, 0.10f, 0.85f, 0.20f, 0.30f, 30),
        });
        var tested = Holding(kind, testing with { Look = new(3, 16, 5), Left = testing.Left with { Hand = new(0.220f, 0.080f, 0.330f) } });
        var knowing = tested with { Look = new(-2, -4, -4), Waist = new(-5, -8, 6) };
        var greeting = Holding(kind, armed with
        {
            HipTurn = new(10, 0, 0), Waist = new(10, 0, 0), Look = new(10, 0, 0), Hips = new(0, -0.02f, -0.03f),
            Right = Arm(-0.140f, -0.140f, 0.330f, -0.40f, -0.70f, 0.30f, 1, 26), Left = Arm(-0.170f, -0.110f, 0.360f, -0.20f, 0.95f, 0.10f, 0.05f, 22),
        });
        var way = Motion.Loop((0, rest), (14, rest), (32, testing), (38, testing), (60, tested), (72, knowing), (88, knowing), (108, rest), (116, rest), (132, greeting), (152, greeting),
            (172, rest), (200, rest));
        return way.With((time, moment) => Breathing(moment, MathF.Sin(time / way.Length * breaths * 2 * MathF.PI))) with { Wind = breeze * 2 };
    }
}
