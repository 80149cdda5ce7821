namespace Vantor.PracticeServer;

/// <summary>The towns: where people arrive, who stands where, and where those who live there stroll.</summary>
static class Towns
{
    /// <summary>A town by its square.</summary>
    /// <param name="Square">Where newcomers arrive.</param>
    /// <param name="Front">Where they look then: through the gate beyond which the first monsters live.</param>
    /// <param name="Radius">Metres around it within which people stroll.</param>
    /// <param name="Peace">Where no monster lives. It reaches 30 m beyond the strollers: who fights there would mean one of them next.</param>
    /// <param name="People">Townspeople with their place and where they look.</param>
    sealed record Town(Vector3 Square, float Front, float Radius, Area Peace, params (int Person, float X, float Z, float Front)[] People)
    {
        /// <summary>The area that newcomers see first. Whoever strolls goes around it.</summary>
        public Area? View { get; init; }
    }

    readonly record struct Area(float West, float East, float South, float North)
    {
        public bool Has(Vector3 place) => place.X > West && place.X < East && place.Z > South && place.Z < North;
    }

    const int Strollers = 24;

    static readonly Area walls = new(-185, 240, -290, 165);

    static readonly Dictionary<int, Town> towns = new()
    {
        [1] = new(new(1.5f, 6.2f, 20), 359, 60, walls,
            (101, 0, 31, 180), (102, 24, 38, 180), (103, -14, 12, 135), (104, -10, 38, 180), (105, 12, 38, 180), (106, 37, 15, 270),
            (107, -37, 31, 90), (111, 20, -16, 290), (425, -24, 38, 180), (53, -22, 6, 90), (470, 8.2f, 37, 195),
            (427, -30, 18, 100), (468, 30, 28, 225), (428, -4.2f, 38.8f, 170), (469, 4.2f, 38.8f, 190)) { View = new(-12, 13, 17, 35) },
        [2] = new(new(0, 4.6f, 60), 180, 40, new(-110, 110, -6, 175),
            (201, 0, 105, 180), (202, 19.3f, 91, 180), (203, -13, 70, 60), (204, -21, 62, 0), (205, 21, 62, 0), (206, 14, 74, 300),
            (207, -22, 96, 180), (211, 12, 104, 240), (425, 22, 84, 240), (54, -11.5f, 66, 60), (471, -6, 105, 180),
            (427, -14, 84, 150), (468, 14, 84, 210), (428, 10.4f, 51.6f, 20), (469, -3.1f, 52.9f, 15)) { View = new(-13, 9, 36, 80) },
        [3] = new(new(0, 12.2f, 122), 180, 28, new(-70, 70, 70, 235),
            (301, 0, 165, 180), (302, 25, 171, 180), (303, -16, 124, 60), (304, -17, 130.8f, 100), (305, 17.5f, 142, 265), (306, 58, 148, 270),
            (307, -25, 171, 180), (311, 17, 131.4f, 260), (425, 18, 160, 240), (55, -18, 160, 120), (472, -6, 168, 180),
            (427, 16, 126, 300), (468, -16, 142, 100), (428, 3.6f, 102.2f, 350), (469, -3.4f, 101.6f, 10)) { View = new(-13, 9, 104, 125) },
        [100] = new(new(4, 6.2f, -22), 350, 40, new(-120, 120, -90, 90),
            (56, -11, -12, 90), (57, -12, 3, 120), (61, 12, 3, 230), (71, 13, -12, 270), (473, 0, 10, 180),
            (425, -6, 9, 160), (427, 5, 8, 200), (468, 12.5f, -4.5f, 270), (428, -3.5f, -19.3f, 110), (469, 10.1f, -16.9f, 230)),
    };

    /// <summary>Places where one can stand in zones without a portal, by what those are made of. Open country has a gate in the west.</summary>
    static readonly Dictionary<int, Vector3> clearings = new()
    {
        [1] = new(1.5f, 6.2f, 20), [4] = new(0, 3.1f, -98), [5] = new(0, 0.5f, -150), [6] = new(5, 12.2f, 132), [7] = new(5, 4.6f, 66),
        [13] = new(0, 3.1f, -94),
    };

    static readonly Vector3 beforeWestGate = new(-234, 15, 0);

    /// <summary>Brings everyone into a zone who lives there.</summary>
    public static void Populate(ZoneWorld zone)
    {
        PlaceKeepers(zone);
        if (zone.Ground is not { } ground) return;
        if (GuildHunt.BossOf(zone.Number) is >= GuildHunt.FirstBoss and var boss)
        {
            const int firstSummoner = 5, ahead = 9, aside = 4;
            var (place, front) = Arrival(zone.Number);
            Stand(firstSummoner + boss - GuildHunt.FirstBoss, place + Bearing.Way(front) * ahead + Bearing.Way(front + 90) * aside, front + 180);
        }
        if (!towns.TryGetValue(zone.Number, out var town)) return;
        foreach (var (person, x, z, front) in town.People) Stand(person, new(x, town.Square.Y, z), front);
        for (var i = 0; i < Strollers; i++) zone.Add(new Stroller(town.Square, town.Radius, ground, i, place => town.View?.Has(place) == true));

        void Stand(int person, Vector3 above, float front)
        {
            if (ground.Below(above) is { } place) zone.Add(new Townsperson(person, place, front));
        }
    }

    /// <summary>Puts the keepers of the towers near where people arrive on each floor. In the towns they have places of their own.</summary>
    static void PlaceKeepers(ZoneWorld zone)
    {
        const int ofRift = 428, ofRavine = 469;
        const float apart = 8, aside = 28;
        if (IsTown(zone.Number) || zone.Ground is not { } ground || Journey.FloorOf(zone.Number) is var floor && floor < 0) return;
        var (arrival, front) = Arrival(zone.Number);
        foreach (var (person, isHere, side) in new[] { (ofRift, floor == 0 || zone.Number < 165, -1),
            (ofRavine, floor == 0 || zone.Number >= 165, 1) })
            if (isHere && ground.Below(arrival + Bearing.Way(front + side * aside) * apart + new Vector3(0, 2, 0)) is { } place)
                zone.Add(new Townsperson(person, place, Bearing.Of(arrival - place)));
    }

    public static bool IsTown(int zone) => towns.ContainsKey(zone);

    /// <summary>Whether monsters can live there: neither in a town nor where people arrive.</summary>
    public static bool IsWild(int zone, Vector3 place)
    {
        const float quiet = 30;
        if (towns.TryGetValue(zone, out var town) && town.Peace.Has(place)) return false;
        var portals = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(zone) ?? [];
        return portals.Length == 0 ? Vector3.Distance(Arrival(zone).Place, place) > quiet
            : Array.TrueForAll(portals, portal => Vector3.Distance(portal.Place, place) > quiet);
    }

    /// <summary>
    /// The nearest of these places that newcomers to a town reach by running straight ahead, so far from those who stroll there that nobody
    /// means one of them.
    /// </summary>
    public static Vector3? Ahead(int zone, IEnumerable<Vector3> places)
    {
        const float aside = 4, apart = 45;
        if (!towns.TryGetValue(zone, out var town)) return null;
        var way = Bearing.Way(town.Front);
        var ahead = places.Where(place => Vector3.Dot(place - town.Square, way) > town.Radius + apart
            && MathF.Abs(Vector3.Cross(place - town.Square, way).Y) < aside).Take(1).ToArray();
        return ahead.Length > 0 ? ahead[0] : null;
    }

    /// <summary>
    /// Where somebody arrives: in a town on its square, elsewhere before a portal, but so far from it that it does not take him
    /// away again.
    /// </summary>
    /// <param name="portal">The one that he comes out of; 0 for none.</param>
    public static (Vector3 Place, float Front) Arrival(int zone, int portal = 0)
    {
        const float farEnough = 10;
        if (LevelBattle.In(zone) >= 0) return ArrivalInArena(1);
        var portals = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(zone) ?? [];
        var from = Array.FindIndex(portals, one => one.mIndex == portal);
        if (from < 0 && towns.TryGetValue(zone, out var town)) return (town.Square, town.Front);
        if (portals.Length == 0) return (clearings.GetValueOrDefault(S03_DATA_OBJECT.Instance.GetZoneData(zone).mResourceIndex, beforeWestGate), 0);
        var door = portals[Math.Max(from, 0)];
        return (door.Place + Bearing.Way(door.mAngle) * farEnough, door.mAngle);
    }

    /// <summary>The place where somebody arrives in an arena. Each people waits behind its own gate for its battle to begin.</summary>
    public static (Vector3 Place, float Front) ArrivalInArena(int people)
    {
        const float away = 42;
        var front = 90f * (people - 1) + 180;
        return (Bearing.Way(front) * -away, front % 360);
    }

    /// <summary>
    /// The place where somebody arrives at a castle. Its defenders come into the outer ward, everybody else into the camp beyond the river.
    /// </summary>
    public static (Vector3 Place, float Front) ArrivalAtCastle(bool defends) => defends ? (new(0, 0, -50), 180) : (new(-75, 0, -376), 40);
}
