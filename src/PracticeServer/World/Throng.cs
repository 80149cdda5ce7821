namespace Vantor.PracticeServer;

/// <summary>A throng around somebody: whoever fights him finds a place of his own, and nobody stands inside another.</summary>
static class Throng
{
    const int Rows = 3, Degrees = 15;

    /// <summary>The share of their room at which bodies still stand apart, as they are not round.</summary>
    const float Closeness = 0.9f;

    /// <summary>Metres of room from which on somebody is a giant.</summary>
    const float Large = 1;

    /// <summary>Whether somebody should rather look for another place. Of two who stand inside each other, the later one goes.</summary>
    /// <param name="apart">Metres that people leave between each other, where they need more than their room.</param>
    public static bool IsCrowded(WorldObject one, float apart = 0)
    {
        foreach (var other in one.Zone!.Objects)
        {
            if (other == one || other.Room <= 0 || other.Destination != other.Place) continue;
            var share = other is Person ? Math.Max(apart / (other.Room + one.Room), Closeness) : Closeness;
            if (Touch(other, other.Place, one, one.Place, share)
                && (other is Hero || other.Unique < one.Unique || one.Destination != one.Place)) return true;
        }
        return false;
    }

    /// <summary>Whether nobody stands at a place or is on his way there.</summary>
    /// <param name="share">Of the room that both need. Side by side they need less than in a file.</param>
    public static bool IsFree(WorldObject one, Vector3 place, WorldObject? foe = null, float share = 1)
    {
        foreach (var other in one.Zone!.Objects)
            if (other != one && other != foe && other.Room > 0 && Touch(other, other.Destination, one, place, share)) return false;
        return true;
    }

    /// <summary>Whether a body can fall there without lying in another monster, dead or alive.</summary>
    public static bool CanLie(Monster one, Vector3 place)
    {
        foreach (var other in one.Zone!.Objects)
            if (other is Monster { IsPresent: true } body && body != one && Vector3.Distance(body.Place, place) < one.Radius + body.Radius)
                return false;
        return true;
    }

    static bool Touch(WorldObject other, Vector3 there, WorldObject one, Vector3 here, float share)
    {
        var apart = (other.Room + one.Room) * share;
        return ((there - here) with { Y = 0 }).LengthSquared() < apart * apart;
    }

    /// <summary>The nearest free place around a foe that can be reached. Who finds none before him waits behind the others.</summary>
    /// <param name="distance">From the foe, in metres.</param>
    /// <param name="share">Of the room that each needs.</param>
    public static Vector3? FindPlace(WorldObject one, WorldObject foe, ZoneGround ground, float distance, float share = 1)
    {
        if (foe is not Hero) return FindPlace(one, foe, ground, distance, share, static _ => true);
        var isPack = one.Room < Large && one is not Soldier;                                         // it leaves nobody waiting
        var widest = isPack ? 110 : 85;              // degrees from where the player looks
        var before = FindPlace(one, foe, ground, distance, share, way => !IsBeyond(foe, way, widest));
        var isInFile = before is { } found && ((found - foe.Place) with { Y = 0 }).Length() > distance + one.Room;
        if (before is not null && (!isInFile || !isPack && !IsFree(one, foe.Place + Bearing.Way(foe.Action.mFront) * distance, foe))) return before;
        // Walls leave none before him.
        return FindPlace(one, foe, ground, distance, share, way => IsBeyond(foe, way, widest)) ?? before;
    }

    /// <summary>
    /// Whether somebody hides a foe. Players are seen from behind: a giant who stands there hides them and the others. When they have turned away
    /// from him, he comes round.
    /// </summary>
    public static bool Hides(WorldObject one, WorldObject foe)
    {
        const int widest = 100;
        return foe is Hero && one.Room >= Large && IsBeyond(foe, (one.Place - foe.Place).Normalized(), widest);
    }

    static bool IsBeyond(WorldObject player, Vector3 way, int degrees) =>
        Vector3.Dot(way, Bearing.Way(player.Action.mFront)) < MathF.Cos(degrees * MathF.PI / 180);

    static Vector3? FindPlace(WorldObject one, WorldObject foe, ZoneGround ground, float distance, float share, Predicate<Vector3> suits)
    {
        const float nearly = 0.25f;
        const int mostTries = 360 / Degrees;         // a whole round: each try costs a walk over the ground
        var approach = Bearing.Of(one.Place - foe.Place);
        var tries = 0;
        for (var row = 0; row < Rows; row++, distance += 2 * one.Room)
            for (var i = 0; i < 360 / Degrees; i++)
            {
                var turn = (i + 1) / 2 * Degrees * ((i + one.Unique) % 2 == 0 ? 1 : -1);         // a pack comes from both sides
                var way = Bearing.Way(approach + turn);
                if (!suits(way) || !IsFree(one, foe.Place + way * distance, foe, share)) continue;
                var next = WayRound(one, foe, approach, turn, distance) ?? foe.Place + way * distance;
                if (((ground.Walk(one.Place, next) - next) with { Y = 0 }).Length() < nearly) return next;
                if (++tries == mostTries) return null;
            }
        return null;
    }

    /// <summary>The next place on the way round a foe, for who wants to the other side of him.</summary>
    static Vector3? WayRound(WorldObject one, WorldObject foe, float approach, int turn, float distance)
    {
        const float widest = 50, detour = 1.2f;
        var far = ((one.Place - foe.Place) with { Y = 0 }).Length();
        var free = widest + (far > distance ? MathF.Acos(distance / far) * 180 / MathF.PI : 0);
        return Math.Abs(turn) <= free ? null : foe.Place + Bearing.Way(approach + Math.Sign(turn) * free) * (distance * detour);
    }
}
