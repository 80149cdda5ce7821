namespace Vantor.Game;

/// <summary>Whether one can go somewhere on foot.</summary>
public sealed partial class S04_UTILITY_OBJECT
{
    public const float INVALID_Y_COORD = 1000000;

    const float HighestStep = 0.5f, LengthOfStep = 1 / 3f, BodyRadius = 0.5f;

    /// <summary>Metres of the longest path, wider than any zone. One beyond that is a mistake, and would be walked for minutes.</summary>
    const float LongestPath = 100_000;

    /// <summary>Whether the last test of a step found it free. The next one overwrites it.</summary>
    public bool mIS_MOVABLE;

    /// <summary>The height of the ground at the end of the tested step; <see cref="INVALID_Y_COORD"/> when the way is not free.</summary>
    public float mY_COORD;

    /// <summary>Tests a single step. The next position's own height does not matter: the ground under it counts.</summary>
    public void SET_MOVEMENT_VARIABLES(Vector3 tCURRENT_POSITION, Vector3 tNEXT_POSITION) =>
        TestStep(tCURRENT_POSITION, tNEXT_POSITION, S15_GAME_DEF.LM_CHECK_MOVE);

    /// <summary>Tests a single step of somebody whom the barriers of the other tribes stop.</summary>
    public void SET_MOVEMENT_VARIABLES(Vector3 tCURRENT_POSITION, Vector3 tNEXT_POSITION, int tAVATAR_TRIBE) =>
        TestStep(tCURRENT_POSITION, tNEXT_POSITION, UtilitySetting.ObstaclesOf(tAVATAR_TRIBE) ?? S15_GAME_DEF.LM_CHECK_MOVE);

    void TestStep(Vector3 from, Vector3 to, int layers)
    {
        mIS_MOVABLE = FindStep(Physics, from, to, layers, out var ground);
        mY_COORD = mIS_MOVABLE ? ground.Point.Y : INVALID_Y_COORD;
    }

    /// <summary>Whether a step is free, and on what it ends. Servers ask about a space of their own.</summary>
    public static bool FindStep(CollisionSpace space, Vector3 from, Vector3 to, int layers, out RayHit ground)
    {
        const float eyes = 2, deepest = eyes + HighestStep + Rounding;       // ground further down is too low anyway
        if (!space.CastRay(new(new(to.X, from.Y + eyes, to.Z), -Vector3.UnitY), out ground, deepest, layers)) return false;
        var height = ground.Point.Y;
        if (MathF.Abs(from.Y - height) > HighestStep + Rounding) return false;

        var way = new Vector3(to.X, height, to.Z) - from;
        var (ray, length) = (new Ray(from + Vector3.UnitY, way), way.Length());
        return !space.CastRay(ray, out _, length, layers) && !space.SweepBall(ray, BodyRadius, length, layers);
    }

    /// <summary>Walks a straight way in steps of a third of a metre. The barriers of the tribes don't count.</summary>
    /// <param name="radius">How long before the second point the way ends.</param>
    /// <returns>Whether it is free to its end.</returns>
    public bool CHECK_PATH_TEST(Vector3 tPOSITION_1, Vector3 tPOSITION_2, float radius, bool mayLeadThroughWater = true)
    {
        if (radius > 0) tPOSITION_2 += Flat(tPOSITION_1 - tPOSITION_2).Normalized() * radius;
        mIS_MOVABLE = FindPath(Physics, tPOSITION_1, tPOSITION_2, mayLeadThroughWater, out mY_COORD);
        return mIS_MOVABLE;
    }

    /// <summary>Finds a straight path for somebody who does not want to get wet: a swimmer loses his animal and his target.</summary>
    public static bool FindDryPath(CollisionSpace space, Vector3 from, Vector3 to, out float height) =>
        FindPath(space, from, to, mayLeadThroughWater: false, out height);

    static bool FindPath(CollisionSpace space, Vector3 here, Vector3 target, bool mayLeadThroughWater, out float height)
    {
        height = INVALID_Y_COORD;
        var distance = Flat(target - here).Length();
        if (!(distance <= LongestPath)) return false;                // nor is there a way to what is no number

        for (var stepsLeft = (int)MathF.Ceiling(distance / LengthOfStep) + 2; stepsLeft > 0; stepsLeft--)
        {
            var way = Flat(target - here);
            var isLast = way.LengthSquared() <= LengthOfStep * LengthOfStep;
            var next = isLast ? target : here + way.Normalized() * LengthOfStep;
            if (!FindStep(space, here, next, S15_GAME_DEF.LM_CHECK_MOVE, out var ground)) return false;
            if (!mayLeadThroughWater && ground.Object.Layer == SceneLayer.Water) return false;
            here = next with { Y = ground.Point.Y };
            if (!isLast) continue;
            height = here.Y;
            return true;
        }
        return false;
    }

    static Vector3 Flat(Vector3 vector) => vector with { Y = 0 };
}
