namespace Vantor.PracticeServer;

/// <summary>The solid things of a place: where one can stand and go.</summary>
sealed partial class ZoneGround(CollisionSpace solid)
{
    const float LengthOfStep = 1 / 3f;

    /// <summary>The point on the ground below, or up to some metres above.</summary>
    public Vector3? Below(Vector3 point, float reach = 2) =>
        solid.CastRay(new(point + new Vector3(0, reach, 0), -Vector3.UnitY), out var hit, layers: S15_GAME_DEF.LM_CHECK_Y_COORD)
        && hit.Object.Layer != SceneLayer.Water ? hit.Point : null;

    /// <summary>The point below a place to stand on or to swim in.</summary>
    public Vector3? Footing(Vector3 point) =>
        solid.CastRay(new(point + new Vector3(0, 2, 0), -Vector3.UnitY), out var hit, layers: S15_GAME_DEF.LM_CHECK_Y_COORD) ? hit.Point : null;

    public bool IsWithin(Vector3 point) => Footing(point) is not null;

    /// <summary>Goes one step, as players do.</summary>
    /// <returns>Where it ends, or null when something is in the way.</returns>
    public Vector3? Step(Vector3 from, Vector3 to) =>
        S04_UTILITY_OBJECT.FindStep(solid, from, to, S15_GAME_DEF.LM_CHECK_MOVE, out var ground) ? to with { Y = ground.Point.Y } : null;

    /// <summary>Goes straight towards a point until something is in the way, or the water begins.</summary>
    /// <returns>The last place that can be reached so.</returns>
    public Vector3 Walk(Vector3 from, Vector3 to, float step = LengthOfStep)
    {
        var here = from;
        var way = (to - from) with { Y = 0 };
        for (var left = way.Length(); left > 0; left -= step)
        {
            var next = here + way.Normalized() * Math.Min(left, step);
            if (Step(here, next) is not { } reached || Below(reached) is null) break;
            here = reached;
        }
        return here;
    }
}
