namespace Vantor.Game;

/// <summary>Whether a straight way through the air is free.</summary>
public sealed partial class S04_UTILITY_OBJECT
{
    /// <summary>Whether a shot flies freely. It passes over fences.</summary>
    public bool CHECK_MOVE_POSSIBLE_FOR_BULLET(Vector3 tCURRENT_POSITION, Vector3 tNEXT_POSITION, float tPOST_RADIUS)
    {
        var way = tNEXT_POSITION - tCURRENT_POSITION;
        return !Physics.SweepBall(new(tCURRENT_POSITION, way), tPOST_RADIUS, way.Length(), S15_GAME_DEF.LM_CHECK_BULLET);
    }

    /// <summary>Whether a whole body passes, from its feet up to 2 m.</summary>
    public bool CHECK_MOVE_POSSIBLE_FOR_JUMP(Vector3 tCURRENT_POSITION, Vector3 tNEXT_POSITION)
    {
        var way = tNEXT_POSITION - tCURRENT_POSITION;
        var (length, layers) = (way.Length(), UtilitySetting.GetMoveOrJumpLayer());
        return !IsStopped(0.01f, 0.5f) && !IsStopped(1, 1) && !IsStopped(1.99f, 1.5f);

        bool IsStopped(float heightOfRay, float heightOfBall) =>
            Physics.CastRay(new(tCURRENT_POSITION + new Vector3(0, heightOfRay, 0), way), out _, length, layers)
            || Physics.SweepBall(new(tCURRENT_POSITION + new Vector3(0, heightOfBall, 0), way), BodyRadius, length, layers);
    }

    /// <summary>Finds where a body comes down that is thrown a short way: it flies neither through a wall nor up onto one.</summary>
    /// <returns>Whether the way is free, and does not lead from the ground into an abyss without any.</returns>
    public bool FindFall(Vector3 from, Vector3 to, out Vector3 place)
    {
        const float lowestWall = 1, breadth = 0.4f;                  // metres; the latter of a body around its hips
        var height = HeightForSwimmer(to.X, from.Y + lowestWall, to.Z);
        place = to with { Y = height ?? from.Y };
        var way = Flat(to - from);
        var isAbyss = height is null && HeightForSwimmer(from.X, from.Y + lowestWall, from.Z) is not null;
        return !isAbyss && !Physics.CastRay(new(from + Vector3.UnitY * lowestWall, way), out _, way.Length() + breadth, S15_GAME_DEF.LM_CHECK_MOVE);
    }
}
