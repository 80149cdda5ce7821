namespace Vantor.Game;

/// <summary>
/// Finds the shortest way over the zone's way points. It looks from the goal towards the start, so that each point learns
/// which one comes next.
/// </summary>
public static class WaySearch
{
    /// <summary>Metres that somebody runs at a stretch at most.</summary>
    public const float LongestLeg = 70;

    const float NoWay = 1_000_000;
    const int None = -1;

    /// <summary>Whether one can run straight there without falling into water or into a portal.</summary>
    public static bool IsLegFree(Vector3 from, Vector3 to) =>
        Vector3.DistanceSquared(from, to) < LongestLeg * LongestLeg && !LeadsThroughPortal(from, to)
            && S04_UTILITY_OBJECT.FindDryPath(Physics, from, to, out var end) && MathF.Abs(end - to.Y) < 2;   // not under a bridge

    static bool LeadsThroughPortal(Vector3 from, Vector3 to)
    {
        foreach (ref readonly var portal in (InGameManager.Instance?.PORTAL).AsSpan())
            if (portal.IsOnWay(from, to)) return true;
        return false;
    }

    /// <returns>The points to run to, the goal last: none when the start is the goal, null when no way leads there.</returns>
    public static List<Vector3>? Find(Vector3 start, Vector3 goal)
    {
        var known = Global.mWAY_POINT_INFO_NUM;
        try
        {
            var (from, to) = (PointAt(start, isGoal: false), PointAt(goal, isGoal: true));
            return Explore(from, to) ? [.. PointsAfter(from)] : null;
        }
        finally { Global.mWAY_POINT_INFO_NUM = known; }
    }

    /// <summary>The way point in that place, or a new one for this search.</summary>
    /// <param name="isGoal">Ways lead there, also into a portal; otherwise they lead away.</param>
    static int PointAt(Vector3 place, bool isGoal)
    {
        var (count, points, costs) = (Global.mWAY_POINT_INFO_NUM, Global.mWAY_POINT_INFO, Global.mWAY_WEIGHT_INFO);
        for (var i = 0; i < count; i++)
            if (points[i, 0] == place.X && points[i, 2] == place.Z) return i;
        (points[count, 0], points[count, 1], points[count, 2]) = (place.X, place.Y, place.Z);
        for (var i = 0; i < count; i++)
            costs[i, count] = costs[count, i] = (isGoal ? IsLegFree(PlaceOf(i), place) : IsLegFree(place, PlaceOf(i)))
                ? Vector3.Distance(PlaceOf(i), place) : NoWay;
        costs[count, count] = 0;
        Global.mWAY_POINT_INFO_NUM++;
        return count;
    }

    static Vector3 PlaceOf(int point) => new(Global.mWAY_POINT_INFO[point, 0], Global.mWAY_POINT_INFO[point, 1], Global.mWAY_POINT_INFO[point, 2]);

    /// <returns>Whether the start was reached.</returns>
    static bool Explore(int start, int goal)
    {
        var (count, costs) = (Global.mWAY_POINT_INFO_NUM, Global.mWAY_WEIGHT_INFO);
        var (isOpen, distances, next) = (Global.mWAY_WEIGHT_Q, Global.mWAY_WEIGHT_D, Global.mWAY_WEIGHT_P);
        Array.Fill(isOpen, 1, 0, count);
        Array.Fill(distances, (int)NoWay, 0, count);
        Array.Fill(next, None, 0, count);
        (isOpen[goal], distances[goal]) = (0, 0);

        for (var here = goal; here != None; here = Nearest())
        {
            isOpen[here] = 0;
            for (var i = 0; i < count; i++)
            {
                if (isOpen[i] == 0 || costs[here, i] == NoWay) continue;
                var distance = distances[here] + (int)costs[here, i];
                if (distance < distances[i]) (distances[i], next[i]) = (distance, here);
            }
            if (here == start) return true;
        }
        return false;

        int Nearest()
        {
            var nearest = None;
            for (var i = 0; i < count; i++)
                if (isOpen[i] == 1 && next[i] != None && (nearest == None || distances[i] < distances[nearest])) nearest = i;
            return nearest;
        }
    }

    static IEnumerable<Vector3> PointsAfter(int start)
    {
        for (var i = Global.mWAY_WEIGHT_P[start]; i != None; i = Global.mWAY_WEIGHT_P[i]) yield return PlaceOf(i);
    }
}
