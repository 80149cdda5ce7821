using static Vantor.Game.ZoneNumber;

namespace Vantor.Game;

/// <summary>What a journey over the world map costs, and one between the floors of a tower.</summary>
public static class Journey
{
    const int PriceOfBorder = 1500, PriceOutOfTower = 10_000;

    /// <summary>Each zone with those that it borders on. Only vagabonds know the ways to their own town.</summary>
    static readonly int[][] borders =
    [
        [1, 4], [2, 7], [3, 10], [4, 5, 13], [5, 6, 14], [6, 15, 22], [7, 8, 16], [8, 9, 17], [9, 18, 22], [10, 11, 19], [11, 12, 20], [12, 21, 22],
        [22, 23, 29, 35, 100], [23, 24, 26], [24, 25, 27], [25, 28, 44], [29, 30, 32], [30, 31, 33], [31, 34, 44], [35, 36, 38], [36, 37, 39],
        [37, 40, 44], [44, 100, 115], [115, 116, 119], [116, 117, 120], [117, 118, 121], [118, 122, 155], [155, 156, 159], [156, 157, 160],
        [157, 158, 161], [158, 162],
    ];

    static readonly ILookup<int, int> neighbours =
        borders.SelectMany(static zone => zone.Skip(1), static (zone, other) => (From: zone[0], To: other))
        .SelectMany(static border => new[] { border, (From: border.To, To: border.From) })
        .ToLookup(static border => border.From, static border => border.To);

    /// <summary>The silver that somebody pays for going to a field over the map.</summary>
    /// <param name="tribe">The one that he is seen as.</param>
    public static int PriceOf(in ZONE_DATA from, in ZONE_DATA to, int tribe) => from.mZoneType switch
    {
        _ when !to.IsField() => 0,
        GlobalEnumList.E_ZONT_TYPE.Paid_Dungeon => 0,
        GlobalEnumList.E_ZONT_TYPE.Gyu_Hwan_Noe_Og or GlobalEnumList.E_ZONT_TYPE.Hyeol_Geom_Ma_Og => PriceOutOfTower,
        _ => PriceOfBorder * Borders(from.mIndex, to.mIndex, tribe),
    };

    /// <summary>How many borders lie between two zones; 0 when no way leads there.</summary>
    public static int Borders(int from, int to, int tribe)
    {
        var distances = new Dictionary<int, int> { [from] = 0 };
        var waiting = new Queue<int>([from]);
        while (waiting.TryDequeue(out var zone) && zone != to)
            foreach (var next in neighbours[zone])
                if ((tribe == S15_GAME_DEF.Vagabond || VagabondsTown != next && VagabondsTown != zone)
                    && distances.TryAdd(next, distances[zone] + 1))
                    waiting.Enqueue(next);
        return distances.GetValueOrDefault(to);
    }

    /// <summary>The floor of a tower that a zone is: 0 before its gate, -1 elsewhere.</summary>
    public static int FloorOf(int zone) => zone switch
    {
        1 or 2 or 3 or 18 or OldDragonRoad or VagabondsTown => 0,
        41 => 15,
        >= 86 and <= 99 => zone - 85,
        >= FirstOfRavine and <= 172 => zone - FirstOfRavine + 1,
        _ => -1,
    };

    /// <summary>Whether the keepers lead from one zone to another: into a tower, and from floor to floor of the same.</summary>
    public static bool IsWithinTower(int from, int to) =>
        from != to && FloorOf(to) > 0 && (FloorOf(from) == 0 || FloorOf(from) > 0 && from >= FirstOfRavine == to >= FirstOfRavine);

    const int FirstOfRavine = 165;

    /// <summary>The silver for going to a floor. From the towns of the tribes it is twice as far.</summary>
    public static int PriceOfFloor(int from, int to)
    {
        var floors = Math.Abs(FloorOf(from) - FloorOf(to));
        return floors * (to >= FirstOfRavine ? 300_000 : 100_000) * (from is >= 1 and <= 3 ? 2 : 1);
    }
}
