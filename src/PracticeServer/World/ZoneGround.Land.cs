namespace Vantor.PracticeServer;

/// <summary>The land that can be reached on foot.</summary>
sealed partial class ZoneGround
{
    /// <summary>A place, and how many metres one walks to it.</summary>
    public readonly record struct Spot(Vector3 Place, float Way);

    /// <summary>Metres between two spots. With them a line of spots leads through each gate.</summary>
    const int Field = 5;

    readonly Dictionary<Vector3, Spot[]> lands = [];

    /// <summary>All that can be reached from a place, the nearest first. It is found out once, by walking everywhere.</summary>
    public Spot[] LandAround(Vector3 start)
    {
        if (!lands.TryGetValue(start, out var land)) lands[start] = land = Explore(start);
        return land;
    }

    Spot[] Explore(Vector3 start)
    {
        if (Below(start) is not { } feet) return [];
        var known = new HashSet<(int, int)> { (0, 0) };
        var found = new List<(int X, int Z, Spot Spot)> { (0, 0, new(feet, 0)) };
        for (var i = 0; i < found.Count; i++)
        {
            var (x, z, here) = found[i];
            foreach (var (next, across) in (ReadOnlySpan<(int, int)>)[(x + 1, z), (x - 1, z), (x, z + 1), (x, z - 1)])
            {
                if (known.Contains((next, across))) continue;
                var goal = feet + new Vector3(next, 0, across) * Field;
                var end = Walk(here.Place, goal, step: 1);
                if (Vector2.Distance(new(end.X, end.Z), new(goal.X, goal.Z)) > 0.1f) continue;
                known.Add((next, across));
                found.Add((next, across, new(end, here.Way + Field)));
            }
        }
        return [.. found.Select(static one => one.Spot)];
    }
}
