using Vantor.Engine;
using Vantor.Game;

namespace Vantor.ContentBuilder.Places;

/// <summary>
/// Walks all over a place and chooses points that show the way: from everywhere one can go straight to one of them, and from
/// each to the next. So they lie wide apart in the open and close together where it is narrow. Nobody gets wet on the way.
/// </summary>
sealed class WayExplorer
{
    /// <summary>Metres between the spots that are tried.</summary>
    const int Field = 4;

    /// <summary>Fields that one looks around for new land.</summary>
    const int Sight = 40 / Field;

    /// <summary>Metres of the longest leg: the game looks no farther for the next point.</summary>
    const float LongestLeg = 70;

    /// <summary>The most points of a place: the game keeps 500, and two of them are for the start and the end.</summary>
    const int MostPoints = 498;

    const int Nobody = -1;

    readonly CollisionSpace solid;
    readonly OpenGround ground;
    readonly Bounds bounds;
    readonly List<Vector3> spots = [];
    readonly Dictionary<(int X, int Z), List<int>> spotsAt = [];

    /// <summary>The places beside each spot, as far as they were asked for.</summary>
    Vector3[]?[] besides = [];

    /// <summary>For each spot the point that has opened it up, or <see cref="Nobody"/>.</summary>
    int[] openers = [];

    public WayExplorer(SceneObject place)
    {
        solid = CollisionSpace.Of(place);
        var colliders = place.GetAllBelow<Collider>(includeHidden: false);
        bounds = colliders.Aggregate(Bounds.Empty, static (all, one) => all.With(one.WorldBounds));
        ground = new(solid, bounds, colliders);
    }

    public WayNet Explore()
    {
        var land = LargestLand();
        besides = new Vector3[]?[spots.Count];
        var outlook = new Outlook(land.ToLookup(spot => FieldOf(spots[spot])), Sight);
        for (var least = 1; ; least++)                                       // thick woods have more gaps than points can be kept for
            if (Choose(land, outlook, least) is { Count: <= MostPoints } points)
            {
                var legs = Connect(points);
                var known = points.Count;
                AddShortcuts(points, land, legs);
                return new(points, [.. legs, .. Connect(points, known)]);
            }
    }

    /// <summary>The spots of the largest land. Roofs and the backs of rocks are smaller than the land between them.</summary>
    List<int> LargestLand()
    {
        var (largest, below) = (new List<int>(), new RayHit[16]);
        for (var x = (int)MathF.Ceiling(bounds.Min.X / Field); x * Field <= bounds.Max.X; x++)
            for (var z = (int)MathF.Ceiling(bounds.Min.Z / Field); z * Field <= bounds.Max.Z; z++)
            {
                var sky = new Vector3(x * Field, bounds.Max.Y + 1, z * Field);
                var floors = solid.CastRay(new(sky, -Vector3.UnitY), below, layers: S15_GAME_DEF.LM_CHECK_Y_COORD);
                foreach (var floor in below.AsSpan(0, floors))
                {
                    if (floor.Object.Layer == SceneLayer.Water || FindSpot(x, z, floor.Point.Y) >= 0) continue;
                    var land = LandAround(x, z, floor.Point);
                    if (land.Count > largest.Count) largest = land;
                }
            }
        return largest;
    }

    /// <summary>All spots that one can go to from a new one, and come back from.</summary>
    List<int> LandAround(int x, int z, Vector3 start)
    {
        var land = new List<int> { AddSpot(x, z, start) };
        for (var i = 0; i < land.Count; i++)
            foreach (var (east, north) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
            {
                var here = spots[land[i]];
                var next = here + new Vector3(east, 0, north) * Field;
                (x, z) = FieldOf(next);
                if (FindSpot(x, z, here.Y, highest: Field) >= 0 || !ground.FindPath(here, next, out next.Y)) continue;
                if (FindSpot(x, z, next.Y) < 0 && ground.FindPath(next, here, out _)) land.Add(AddSpot(x, z, next));
            }
        return land;
    }

    static (int X, int Z) FieldOf(Vector3 place) => ((int)MathF.Round(place.X / Field), (int)MathF.Round(place.Z / Field));

    int FindSpot(int x, int z, float height, float highest = 0.5f) =>
        spotsAt.TryGetValue((x, z), out var floors)
            && floors.FindIndex(spot => MathF.Abs(spots[spot].Y - height) < highest) is >= 0 and var i ? floors[i] : -1;

    int AddSpot(int x, int z, Vector3 place)
    {
        if (!spotsAt.TryGetValue((x, z), out var floors)) spotsAt[(x, z)] = floors = [];
        floors.Add(spots.Count);
        spots.Add(place);
        return spots.Count - 1;
    }

    /// <summary>
    /// Chooses points, beginning in the middle. Each further one can be reached from those before it; the one that seems to open up most new land
    /// comes first. Whether it does is found out by walking.
    /// </summary>
    /// <param name="least">How many spots a point must open up.</param>
    /// <returns>Too many when they don't suffice.</returns>
    List<Vector3> Choose(List<int> land, Outlook outlook, int least)
    {
        var left = new int[outlook.Fields];                                  // spots of each field that nobody has opened up
        for (var field = 0; field < left.Length; field++) left[field] = outlook.SpotsIn(field).Length;
        var (points, candidates) = (new List<Vector3>(), new PriorityQueue<int, int>());
        openers = new int[spots.Count];
        Array.Fill(openers, Nobody);
        candidates.Enqueue(land.MinBy(spot => spots[spot].LengthSquared()), -land.Count);
        while (candidates.TryDequeue(out var spot, out var promise) && -promise >= least && points.Count <= MostPoints)
        {
            var gain = Gain(spot);
            if (points.Count > 0 && gain < -promise)
            {
                if (gain > 0) candidates.Enqueue(spot, -gain);       // others have opened up some of it meanwhile
                continue;
            }
            var here = spots[spot];
            var opened = NewLand(spot).Where(other => IsFree(here, spots[other])
                && Array.TrueForAll(besides[other] ??= [.. Beside(spots[other])], place => IsFree(here, place))).ToList();
            if (opened.Count < least) continue;
            points.Add(here);
            foreach (var other in opened)
            {
                openers[other] = points.Count - 1;
                left[FieldAt(other)]--;
            }
            foreach (var other in opened) candidates.Enqueue(other, -Gain(other));
        }
        return points;

        int FieldAt(int spot) => outlook.NumberOf(FieldOf(spots[spot]));

        IEnumerable<int> NewLand(int spot) =>
            outlook.From(FieldAt(spot)).Where(field => left[field] > 0).SelectMany(outlook.SpotsIn).Where(other => openers[other] == Nobody);

        int Gain(int spot)
        {
            var gain = 0;
            foreach (var field in outlook.From(FieldAt(spot))) gain += left[field];
            return gain;
        }
    }

    /// <summary>
    /// Adds shortcuts. All points hang together, yet the second bridge over a river may belong to points on both banks that see nothing of each
    /// other. Where neighbouring spots lie far apart for the net, they become points as well, the farthest first.
    /// </summary>
    void AddShortcuts(List<Vector3> points, List<int> land, List<(int From, int To, int Length)> legs)
    {
        const float worthwhile = 60;                                         // metres that are spared
        var ways = ShortestWays(points.Count, legs);
        var passages = PassagesIn(land).AsParallel().AsOrdered().Where(pair => IsFree(spots[pair.One], spots[pair.Other])).ToList();
        while (passages.Count > 0 && points.Count + 2 <= MostPoints)
        {
            var (one, other) = passages.MaxBy(Spared);
            if (Spared((one, other)) < worthwhile) return;
            var (from, to, length) = (openers[one], openers[other], Length((one, other)));
            foreach (var spot in (int[])[one, other])
                if (!points.Contains(spots[spot])) points.Add(spots[spot]);
            Shorten(ways, from, to, length);
        }

        float Spared((int One, int Other) pair) => ways[openers[pair.One], openers[pair.Other]] - Length(pair);

        float Length((int One, int Other) pair) =>
            Vector3.Distance(points[openers[pair.One]], spots[pair.One]) + Field + Vector3.Distance(spots[pair.Other], points[openers[pair.Other]]);
    }

    /// <summary>Neighbouring spots that different points have opened up.</summary>
    IEnumerable<(int One, int Other)> PassagesIn(List<int> land)
    {
        foreach (var spot in land)
            foreach (var (east, north) in ((int, int)[])[(1, 0), (0, 1)])
            {
                var (x, z) = FieldOf(spots[spot]);
                var next = FindSpot(x + east, z + north, spots[spot].Y, highest: Field);
                if (next >= 0 && openers[spot] != Nobody && openers[next] != Nobody && openers[next] != openers[spot]) yield return (spot, next);
            }
    }

    /// <summary>Metres from each point to each other over the net.</summary>
    static float[,] ShortestWays(int count, List<(int From, int To, int Length)> legs)
    {
        var ways = new float[count, count];
        for (var from = 0; from < count; from++)
            for (var to = 0; to < count; to++) ways[from, to] = from == to ? 0 : float.PositiveInfinity;
        foreach (var (from, to, length) in legs) ways[from, to] = ways[to, from] = length;
        for (var over = 0; over < count; over++)
            for (var from = 0; from < count; from++)
                if (ways[from, over] is var begun && begun < float.PositiveInfinity)
                    for (var to = 0; to < count; to++) ways[from, to] = MathF.Min(ways[from, to], begun + ways[over, to]);
        return ways;
    }

    /// <summary>Shortens all ways of which a new leg may be part.</summary>
    static void Shorten(float[,] ways, int from, int to, float length)
    {
        if (ways[from, to] <= length) return;
        var count = ways.GetLength(0);
        for (var start = 0; start < count; start++)
        {
            var (over, back) = (ways[start, from] + length, ways[start, to] + length);
            for (var end = 0; end < count; end++)
                ways[start, end] = MathF.Min(ways[start, end], MathF.Min(over + ways[to, end], back + ways[from, end]));
        }
    }

    /// <summary>Places between a spot and the next ones: somebody who stands there is not to be lost behind a post.</summary>
    IEnumerable<Vector3> Beside(Vector3 spot)
    {
        foreach (var way in (Vector3[])[Vector3.UnitX, Vector3.UnitZ])
            if (spot + way * (Field / 2f) is var place && ground.FindPath(spot, place, out place.Y)
                && ground.FindPath(place, spot, out _))
                yield return place;
    }

    bool IsFree(Vector3 from, Vector3 to) =>
        ground.FindPath(from, to, out _) && ground.FindPath(to, from, out _);

    /// <param name="known">So many of them have their legs already.</param>
    List<(int From, int To, int Length)> Connect(List<Vector3> points, int known = 0) =>
    [
        .. from pair in (from one in Enumerable.Range(known, points.Count - known) from other in Enumerable.Range(0, one) select (one, other))
            .AsParallel().AsOrdered()
           let length = Vector3.Distance(points[pair.one], points[pair.other])
           where length < LongestLeg && IsFree(points[pair.one], points[pair.other])
           select (pair.one, pair.other, (int)MathF.Round(length)),
    ];
}
