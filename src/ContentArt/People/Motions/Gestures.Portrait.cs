namespace Vantor.ContentArt.People;

/// <summary>The motions of characters on the screen where players choose and make them.</summary>
static partial class Gestures
{
    /// <summary>A pose in which the hands hold the weapon as its guard does.</summary>
    static Pose Holding(WeaponKind kind, Pose pose)
    {
        var guard = Style.Of(kind).Guard;
        if (guard.Weapon.IsAway > 0) return pose with { Weapon = guard.Weapon, Right = guard.Right, Left = guard.Left, Grip = 0 };
        if (kind == WeaponKind.TwinBlades) pose.Left.Fist = 1;
        return pose;
    }

    /// <summary>
    /// The pose of a character who is shown: upright on one leg, the face to the viewer. The weapon stays near him, as it would reach behind the
    /// texts beside him otherwise.
    /// </summary>
    static Pose Shown(WeaponKind kind)
    {
        var pose = Waiting(kind);
        pose.Look = new(-2, -2, -3);
        pose.LeftLeg.Foot.Z *= 0.35f;                                           // a long robe closes over both feet
        pose.RightLeg.Foot.Z *= 0.35f;
        pose.Right = kind switch
        {
            WeaponKind.Sword or WeaponKind.Sabre or WeaponKind.TwinBlades or WeaponKind.GreatSabre =>
                new(0.190f, -0.440f, 0.080f, 0.16f, -0.78f, 0.60f, 1, 10),
            _ when IsLong(kind) => planted with { Point = planted.Point + new Vector3(0.14f, 0, 0) },
            _ => pose.Right,
        };
        if (IsLong(kind)) pose.Left = Bearing.akimbo;
        return pose;
    }

    /// <summary>Whether the weapon has a shaft that stands beside him and keeps one hand busy.</summary>
    static bool IsLong(WeaponKind kind) => kind is WeaponKind.Glaive or WeaponKind.Spear;

    /// <summary>Arrives before the viewer, whirls the weapon once, holds a pose, and then shows his art.</summary>
    public static Motion Flourish(WeaponKind kind, bool isWoman)
    {
        var held = Turned(Ending(kind, isWoman), 360) with { Squint = Fight.Glare };
        var landed = OnOneLeg(isWoman);
        (float Frame, Pose Pose)[] arrival = kind switch
        {
            <= WeaponKind.Gauntlets =>
                [(0, landed with { Place = new(0, 0.40f, -2.0f) }), (18, landed), (30, landed), (44, Turned(whirl, 190)), (57, held), (114, held)],
            <= WeaponKind.Lute => [(0, whirl with { Place = new(0, 0.36f, -1.8f), Spin = -300 }), (10, snake), (30, snake),
                (39, Turned(whirl, 190)), (47, held), (104, held)],
            _ => [(0, towering with { Place = new(0, 0.30f, -2.0f) }), (8, avalanche), (24, avalanche),
                (38, Turned(gale, 190)), (52, held), (110, held)],
        };
        var (end, rest) = (arrival[^1].Frame, Shown(kind));
        return Motion.Keys([.. arrival.Select(key => (key.Frame, Turned(Holding(kind, key.Pose), -360))), (end + 26, rest),
            (end + 44, rest)]).With(Alive).Then(Form(kind, isWoman, isEncore: false));
    }

    /// <summary>The frames from and to which the weapon is whirled in a flourish, and so leaves a trace in the air.</summary>
    public static (float From, float To) SongOf(WeaponKind kind) =>
        kind switch { <= WeaponKind.Gauntlets => (31, 57), <= WeaponKind.Lute => (31, 47), _ => (25, 52) };

    /// <summary>A shorter flourish that ends in another pose.</summary>
    public static Motion Encore(WeaponKind kind, bool isWoman) => Form(kind, isWoman, isEncore: true);

    /// <summary>Stands on a height in the wind, one hand at the scabbard, the blade lowered.</summary>
    public static Motion OnTheHeight
    {
        get
        {
            var pose = waiting with
            {
                Waist = new(-6, -10, 8), Look = new(4, 13, 4), Left = new(0.110f, -0.360f, -0.005f, -0.48f, 0.44f, 0.76f, 1, 24),
                Right = new(0.240f, -0.360f, 0.190f, 0.70f, -0.46f, 0.42f, 1, 16),
            };
            return Motion.Hold((0, pose), (150, pose)).With(Alive) with { Wind = new(6, 1.2f, -8) };
        }
    }

    static Pose Alive(float time, Pose pose) => Breathing(pose, MathF.Sin(time * 2.4f) * Math.Min(time, 1));

    /// <summary>How far the upper lids are down in a smile, from 0 to 1.</summary>
    const float Smiling = 0.10f;

    /// <summary>
    /// Tests the edge with two fingers, unless the weapon stands beside him, greets the viewer and stands at ease. Hair and hems fly in the wind.
    /// </summary>
    public static Motion Live(WeaponKind kind)
    {
        const int breaths = 3;
        var rest = Shown(kind);
        var testing = Holding(kind, rest with
        {
            HipTurn = new(0, -8, -5), Waist = new(-2, -24, 6), Look = new(7, 4, 5), Squint = 0.5f * Fight.Glare,
            Right = new(0.020f, -0.140f, 0.340f, -0.80f, 0.36f, 0.10f, 1, 34), Left = new(-0.020f, 0.000f, 0.360f, 0.10f, 0.85f, 0.20f, 0.30f, 30),
        });
        if (IsLong(kind)) (testing.Right, testing.Left) = (rest.Right, rest.Left);
        var tested = Holding(kind, testing with { Look = new(3, 16, 5),
            Left = IsLong(kind) ? rest.Left : testing.Left with { Hand = new(0.220f, 0.080f, 0.330f) } });
        var knowing = tested with { Look = new(-2, -4, -4), Waist = new(-5, -8, 6), Squint = Smiling };
        var greeting = Holding(kind, armed with
        {
            HipTurn = new(8, 0, 0), Waist = new(7, -6, 0), Look = new(-5, 6, 6), Squint = Smiling, Hips = new(0, -0.02f, -0.03f),
            Right = IsLong(kind) ? rest.Right : new(-0.140f, -0.140f, 0.330f, -0.40f, -0.70f, 0.30f, 1, 26),
            Left = new(-0.170f, -0.110f, 0.360f, -0.20f, 0.95f, 0.10f, 0.05f, 22),
        });
        var way = Motion.Loop((0, rest), (14, rest), (32, testing), (38, testing), (60, tested), (72, knowing), (88, knowing), (108, rest),
            (116, rest), (132, greeting), (152, greeting),
            (172, rest), (200, rest));
        return way.With((time, moment) => Breathing(moment, MathF.Sin(time / way.Length * breaths * 2 * MathF.PI))) with { Wind = breeze * 2 };
    }
}
