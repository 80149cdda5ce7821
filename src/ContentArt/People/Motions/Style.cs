namespace Vantor.ContentArt.People;

/// <summary>One blow of the right arm, and what the body adds to it.</summary>
/// <param name="Twist">Degrees by which the chest turns into the blow, to the left; it is drawn back as far before.</param>
/// <param name="Step">Metres that the leading foot lunges.</param>
/// <param name="Dip">Metres that the hips sink as the blow lands.</param>
/// <param name="Leap">Metres that the fighter jumps into the blow.</param>
/// <param name="Spins">Whether the whole body turns round before the blow lands.</param>
/// <param name="Stops">Whether the blow stays where it lands, as a thrust does; a cut swings through.</param>
sealed record Blow(Arm Draw, Arm Land, Arm End, float Twist, float Step = 0.28f, float Dip = 0.08f, float Leap = 0,
    bool Spins = false, bool Stops = false)
{
    /// <summary>The poses of the whole body, for a blow that is known by its outline; null for a lunge.</summary>
    public Outline? Outline { get; init; }

    /// <summary>Whether the blow breaks the ground where it comes down.</summary>
    public bool IsHeavy => Leap > 0.5f || Dip > 0.17f;
}

/// <summary>The way in which people stand, run and fight with one kind of weapon.</summary>
sealed record Style(Pose Guard, Blow[] Blows)
{
    /// <summary>The pose between fights; null for the guard.</summary>
    public Pose? Stance { get; init; }

    public Pose Rest => Stance ?? Guard;

    /// <summary>The pose between two blows; null for the guard, out of which they are drawn.</summary>
    public Pose? Poised { get; init; }

    public Pose Ready => Poised ?? Guard;

    /// <summary>Whether every second blow is the other hand's, drawn as a mirror image.</summary>
    public bool IsAlternating { get; init; }

    /// <summary>The free arm while the other one strikes.</summary>
    public Arm Balance { get; init; } = new(0.40f, 0.08f, -0.26f, 0.2f, 0.9f, 0.3f, 0.45f);

    /// <summary>The blows of blades. Each is told from the others by its direction: from above, the side, below, the air, all around.</summary>
    static readonly Blow
        over = new(new(0.22f, 0.35f, -0.12f, 0.24f, 0.55f, -0.80f, 1), new(-0.08f, 0.08f, 0.50f, -0.02f, 0.30f, 1, 1),
            new(0.26f, 0.06f, 0.44f, 0.55f, 0.26f, 0.80f, 1), 14, Step: 0.40f, Dip: 0.17f) { Outline = Outline.Lunging },
        sweep = new(new(0.44f, -0.16f, -0.20f, 0.75f, -0.05f, -0.65f, 1), new(0.08f, -0.28f, 0.44f, 0.30f, -0.04f, 0.95f, 1),
            new(-0.36f, -0.26f, 0.24f, -0.98f, 0.02f, 0.15f, 1), 44, Step: 0.30f, Dip: 0.15f) { Outline = Outline.CloseToTheGround },
        back = new(new(-0.40f, -0.10f, 0.18f, -0.85f, -0.20f, -0.30f, 1), new(0.02f, -0.04f, 0.50f, 0.05f, 0.10f, 1, 1),
            new(0.47f, 0.08f, 0.10f, 0.94f, 0.20f, -0.05f, 1), -38, Step: 0.26f, Dip: 0.04f, Spins: true) { Outline = Outline.WideOpen },
        rise = new(new(0.12f, -0.44f, -0.14f, 0.35f, -0.75f, -0.40f, 1), new(0.00f, -0.02f, 0.49f, 0.05f, 0.35f, 0.95f, 1),
            new(0.20f, 0.42f, 0.12f, 0.20f, 0.95f, -0.10f, 1), 28, Dip: -0.03f) { Outline = Outline.IntoTheAir },
        fall = over with { Leap = 0.5f, Spins = true, Outline = Outline.OutOfTheAir },
        whirl = new(new(0.42f, -0.06f, -0.05f, 0.85f, 0.10f, -0.50f, 1), new(0.02f, -0.12f, 0.50f, 0.20f, 0, 1, 1),
            new(-0.36f, -0.12f, 0.24f, -0.95f, 0, 0.20f, 1), 38, Dip: 0.12f, Leap: 0.22f, Spins: true),
        slam = over with { Leap = 0.7f, Dip = 0.28f, Step = 0.34f, Outline = null };

    /// <summary>
    /// The blows in the order in which attacks take them. The three plain attacks begin anew with the first ones, the skills go on from there; the
    /// last blow is for the heaviest skills.
    /// </summary>
    static readonly Blow[] ofBlades = [over, sweep, back, rise, fall, whirl, slam], ofLongBlades = TwoHanded([over, sweep, back, rise, whirl, slam]);

    static readonly Blow
        stab = new(new(0.10f, -0.32f, -0.16f, -0.85f, 0.05f, 0.53f, 1), new(-0.16f, -0.22f, 0.26f, -0.64f, 0.24f, 0.76f, 1),
            new(-0.14f, -0.23f, 0.22f, -0.64f, 0.24f, 0.76f, 1), 16, Step: 0.36f, Dip: 0.10f, Stops: true),
        beat = new(new(0.14f, 0.10f, -0.10f, -0.10f, 0.70f, 0.10f, 1), new(-0.08f, -0.22f, 0.20f, -0.30f, 0.05f, 0.95f, 1),
            new(-0.20f, -0.34f, 0.14f, -0.70f, -0.25f, 0.65f, 1), 24),
        reap = new(new(-0.10f, -0.30f, 0.22f, -0.90f, -0.10f, 0.30f, 1), new(0.06f, -0.26f, 0.10f, -0.30f, 0.05f, 0.95f, 1),
            new(0.12f, -0.22f, -0.02f, 0.30f, 0.25f, 0.90f, 1), -26);

    static readonly Blow[] ofSpears = [stab, beat, reap, stab, beat, beat with { Leap = 0.7f, Dip = 0.28f, Step = 0.34f }];

    /// <summary>The guard with the right foot ahead. Arms and blade stand off, so that they are seen from behind.</summary>
    static readonly Pose rightAhead = new()
    {
        Hips = new(0, -0.130f, 0.01f), HipTurn = new(3, 24, 0), Waist = new(4, -8, 0), Look = new(2, 0, 0),
        RightLeg = new() { Foot = new(0.04f, 0, 0.28f), Turn = 4 }, LeftLeg = new() { Foot = new(0.10f, 0, -0.30f), Turn = 42, Heel = 5 },
    };

    public static Style Of(WeaponKind kind) => kind switch
    {
        WeaponKind.Sword => new(rightAhead with
        {
            Right = new(0.30f, -0.10f, 0.26f, 0.30f, 0.72f, 0.62f, 1),
            Left = new(0.12f, -0.06f, 0.36f, -0.25f, 0.95f, 0.20f, 0.25f),
        }, ofBlades),

        WeaponKind.Sabre => new(rightAhead with
        {
            Right = new(0.34f, -0.12f, 0.00f, 0.42f, 0.85f, -0.20f, 1),
            Left = new(-0.06f, -0.08f, 0.36f, -0.15f, 0.95f, 0.05f, 0.05f),
        }, ofBlades),

        WeaponKind.Gauntlets => new(rightAhead.Mirrored with
        {
            Right = new(-0.05f, -0.16f, 0.22f, -0.35f, 0.85f, 0.35f, 1), Left = new(-0.08f, -0.06f, 0.36f, -0.35f, 0.85f, 0.40f, 1),
        }, [
            new(new(0.10f, -0.26f, -0.06f, -0.30f, 0.80f, 0.40f, 1), new(-0.16f, -0.02f, 0.52f, -0.70f, 0.50f, 0.20f, 1),
                new(-0.16f, -0.04f, 0.48f, -0.70f, 0.50f, 0.20f, 1), 38, Stops: true),
            new(new(0.16f, -0.42f, 0.02f, 0.10f, 0.30f, 0.95f, 1), new(-0.12f, 0.08f, 0.44f, 0.10f, 0.90f, -0.20f, 1),
                new(-0.10f, 0.28f, 0.34f, 0.10f, 0.90f, -0.40f, 1), 34, Dip: -0.02f),
        ]) { IsAlternating = true, Balance = new(0.06f, -0.22f, 0.10f, -0.30f, 0.85f, 0.30f, 1) },

        WeaponKind.TwinBlades => new(rightAhead with
        {
            Right = new(0.28f, -0.16f, 0.22f, 0.35f, 0.62f, 0.70f, 1), Left = new(0.26f, -0.10f, 0.18f, 0.30f, 0.80f, 0.50f, 1),
        }, ofBlades) { IsAlternating = true,
            Balance = new(0.30f, -0.10f, 0.00f, 0.60f, 0.70f, 0.00f, 1) },

        WeaponKind.GreatSabre =>
            new(rightAhead with { Right = new(-0.14f, -0.26f, 0.32f, 0.05f, 0.45f, 0.85f, 1), Grip = 1, GripAt = -0.16f },
                ofLongBlades),

        WeaponKind.Glaive => new(rightAhead with { Right = new(-0.02f, -0.18f, 0.34f, 0.35f, 0.75f, 0.55f, 1), Grip = 1, GripAt = -0.24f },
            ofLongBlades),

        WeaponKind.Spear => new(rightAhead.Mirrored with
        {
            HipTurn = new(2, -30, 0), Waist = new(4, -10, 0), Right = new(0.04f, -0.34f, -0.04f, -0.52f, 0.06f, 0.85f, 1),
            Grip = 1, GripAt = 0.46f,
        }, ofSpears),

        WeaponKind.Lute => Playing(new() { IsAway = 1, IsWorn = 0, At = new(0.14f, -0.14f, 0.25f),
            Tip = new(-0.72f, -0.69f, 0.06f), Edge = new(-0.69f, 0.72f, 0) },
            new(-0.05f, -0.18f, 0.20f, -0.10f, 0.90f, 0.20f, 0.75f, 10),
            strings: new(0.02f, -0.42f, 0.29f)),

        _ => Playing(new() { IsAway = 1, IsWorn = 0, At = new(0.24f, -0.34f, 0.27f), Tip = new(-1, 0, 0), Edge = new(0, 0.10f, -1) },
            new(0.02f, -0.40f, 0.18f, 0.30f, 0.10f, 0.90f, 0.35f),
            strings: new(0.02f, -0.26f, 0.30f)),
    };

    /// <summary>The blows for two hands, which meet before the chest.</summary>
    static Blow[] TwoHanded(Blow[] blows) =>
        [.. blows.Select(blow => blow with { Draw = Inward(blow.Draw), Land = Inward(blow.Land), End = Inward(blow.End) })];

    static Arm Inward(Arm arm) => arm with { Hand = arm.Hand * 0.92f - new Vector3(0.07f, 0, 0) };

    /// <summary>The style of an instrument before the body: the left hand carries it, the right one strikes its strings.</summary>
    static Style Playing(Held instrument, Arm left, Vector3 strings)
    {
        Arm Pluck(float outwards, float up, float ahead) =>
            new() { Hand = strings + new Vector3(outwards, up, ahead), Point = new(-0.80f, 0.50f, 0.25f),
                Fist = 0.45f, Elbow = 12 };
        var rest = Pluck(0, 0.02f, 0);
        return new(rightAhead with { Weapon = instrument, Left = left, Right = rest, Hips = new(0, -0.05f, 0) },
        [
            new(Pluck(-0.06f, 0.10f, 0.03f), Pluck(0.06f, -0.03f, 0.02f), Pluck(0.24f, 0.06f, 0.06f), -20),
            new(Pluck(0.12f, -0.02f, 0.02f), Pluck(-0.04f, 0.04f, 0.02f), Pluck(0.16f, 0.34f, 0.02f), 24),
            new(Pluck(0.20f, 0.30f, -0.06f), Pluck(0.02f, 0, 0.02f), Pluck(0.34f, 0.10f, -0.02f), -34, Step: 0.30f, Dip: 0.10f),
            new(Pluck(0.20f, 0.30f, -0.06f), Pluck(0.02f, 0, 0.02f), Pluck(0.34f, 0.16f, -0.02f), 26, Dip: 0.10f, Leap: 0.14f, Spins: true),
        ]) { Balance = left };
    }
}
