namespace Vantor.ContentArt.People;

/// <summary>
/// The whole body in a blow that is known from afar by its outline: drawn back, as it lands, and run out. The right foot is ahead and the right hand
/// strikes. The blow itself says where that hand is.
/// </summary>
sealed record Outline(Pose Draw, Pose Land, Pose End)
{
    /// <summary>The arm that does not strike: up behind him, stretched out behind him, or warding before him.</summary>
    static readonly Arm wing = new(0.34f, 0.36f, -0.20f, 0.30f, 0.85f, -0.40f, 0.15f), tail = new(0.46f, 0.16f, -0.26f, 0.60f, 0.40f, -0.70f, 0.15f),
        ward = new(0.04f, 0.04f, 0.46f, -0.25f, 0.95f, 0.10f, 0.15f);

    /// <summary>The outline of somebody who stands on the leg ahead only: the one behind is in line with the back.</summary>
    public Outline OnOneLeg => new(Draw, Balanced(Land), Balanced(End));

    static Pose Balanced(Pose pose)
    {
        const float lunge = -0.5f;                                                 // metres that a foot is behind the hips
        if (pose.LeftLeg.Foot.Y > 0 || pose.LeftLeg.Foot.Z - pose.Hips.Z > lunge) return pose;
        var hips = new Vector3(0, -0.12f, pose.Hips.Z - 0.06f);
        return pose with
        {
            Hips = hips, HipTurn = pose.HipTurn + new Vector3(24, 0, 0), Waist = pose.Waist + new Vector3(-16, 0, 0),
            Look = pose.Look + new Vector3(-10, 0, 0),
            RightLeg = new() { Foot = new(-0.05f, 0, hips.Z + 0.06f), Turn = 10 },
            LeftLeg = new() { Foot = new(0.02f, 0.58f, hips.Z - 0.92f), Heel = 84, Turn = 10 },
        };
    }

    /// <summary>The pose on one leg, the blade level over the head, for blows that have time before them.</summary>
    public static readonly Pose Poised = new()
    {
        Hips = new(0.05f, -0.02f, -0.06f), HipTurn = new(-4, -30, -4), Waist = new(-8, -16, 6), Look = new(2, 0, 0),
        Right = new(0.22f, 0.38f, 0.06f, -0.92f, 0.04f, 0.36f, 1, 20), Left = ward,
        RightLeg = new() { Foot = new(-0.02f, 0.50f, 0.16f), Heel = 46, Turn = 10 }, LeftLeg = new() { Foot = new(-0.04f, 0, -0.04f), Turn = 40 },
    };

    /// <summary>One line from the toes behind to the blade ahead. The back stays upright: bent, he would be a knot from above.</summary>
    public static Outline Lunging
    {
        get
        {
            var land = Fight.Lunging(new()
            {
                Hips = new(0, -0.31f, 0.30f), HipTurn = new(13, 44, 0), Waist = new(2, -4, 0), Look = new(-2, 0, 0), Left = tail,
            });
            return new(new()
            {
                Hips = new(0, 0.02f, -0.12f), HipTurn = new(-6, 10, 0), Waist = new(-8, -26, 0), Look = new(4, 0, 0), Left = ward,
                RightLeg = new() { Foot = new(0.02f, 0.44f, 0.24f), Heel = 30 }, LeftLeg = new() { Foot = new(0.04f, 0, -0.16f), Turn = 40 },
            }, land, land with { HipTurn = new(12, 50, 0), Waist = new(2, 8, 0) });
        }
    }

    public static Outline CloseToTheGround
    {
        get
        {
            var land = new Pose
            {
                Hips = new(0, -0.44f, -0.08f), HipTurn = new(6, 34, 0), Waist = new(4, 0, 0), Look = new(0, 0, 0), Left = wing,
                RightLeg = new() { Foot = new(0.18f, 0, 0.66f), Turn = 24 },
                LeftLeg = new() { Foot = new(0.18f, 0, -0.20f), Turn = 52, Heel = 16, Knee = 10 },
            };
            return new(land with
            {
                Hips = new(0, -0.28f, -0.10f), HipTurn = new(4, -20, 0), Waist = new(2, -44, 0), Left = ward,
                RightLeg = new() { Foot = new(0.10f, 0, 0.30f), Turn = 10 },
            }, land, land with { HipTurn = new(6, 48, 0), Waist = new(4, 34, 0) });
        }
    }

    /// <summary>A turn into a wide stand, with both arms spread.</summary>
    public static Outline WideOpen
    {
        get
        {
            var land = Fight.Lunging(new()
            {
                Hips = new(0, -0.26f, 0.20f), HipTurn = new(4, 20, 0), Waist = new(-4, -10, 0), Look = new(-2, 0, 0),
                Left = new(0.52f, 0.14f, 0.02f, 0.60f, 0.70f, 0, 0.1f),
            });
            return new(land with
            {
                Hips = new(0, -0.22f, -0.04f), HipTurn = new(6, 30, 0), Waist = new(4, 34, 0),
                RightLeg = new() { Foot = new(0.06f, 0, 0.24f) }, LeftLeg = new() { Foot = new(0.08f, 0, -0.30f), Heel = 20, Turn = 30 },
            }, land, land with { HipTurn = new(0, -4, 0), Waist = new(-8, -26, 0) });
        }
    }

    /// <summary>A cut that goes up from the ground into the air.</summary>
    public static Outline IntoTheAir
    {
        get
        {
            const float high = 0.45f;                                              // metres
            var land = new Pose
            {
                Hips = new(0, 0.04f, 0.12f), HipTurn = new(4, 24, 0), Waist = new(-6, 0, 0), Look = new(-10, 0, 0), Left = tail,
                RightLeg = new() { Foot = new(0.02f, 0.20f, 0.24f), Heel = 20 }, LeftLeg = new() { Foot = new(0.04f, 0, -0.10f), Heel = 50 },
            };
            return new(land with
            {
                Hips = new(0, -0.38f, 0), HipTurn = new(24, -4, 0), Waist = new(20, -24, 0), Left = ward,
                RightLeg = new() { Foot = new(0.06f, 0, 0.28f) }, LeftLeg = new() { Foot = new(0.08f, 0, -0.28f), Heel = 30, Turn = 30 },
            }, land, land with
            {
                Hips = new(0, high, 0.10f), HipTurn = new(-8, 30, 0), Waist = new(-16, 14, 0), Look = new(4, 0, 0),
                RightLeg = new() { Foot = new(0.02f, high + 0.48f, 0.30f), Heel = 40 },
                LeftLeg = new() { Foot = new(0, high + 0.06f, -0.22f), Heel = 78 },
            });
        }
    }

    /// <summary>A blow from high in the air.</summary>
    public static Outline OutOfTheAir
    {
        get
        {
            const float high = 0.65f;                                              // metres
            return Lunging with
            {
                Draw = new()
                {
                    Hips = new(0, high, 0), HipTurn = new(2, 10, 0), Waist = new(-12, -20, 0), Look = new(8, 0, 0),
                    Left = new(0.20f, 0.20f, 0.40f, 0, 0.90f, 0.20f, 0.1f),
                    RightLeg = new() { Foot = new(0.04f, high + 0.42f, 0.20f), Heel = 50 },
                    LeftLeg = new() { Foot = new(0.04f, high + 0.12f, -0.46f), Heel = 80 },
                },
            };
        }
    }
}
