namespace Vantor.Game;

/// <summary>
/// Where the monsters stand that a castle is made of. All castles are built alike; each leaves room for them.
/// </summary>
public static class CastlePlan
{
    const int FirstCastleZone = 65, Castles = 3, FirstKeep = 373, FirstGate = 382, FirstWall = 397, GatesOfCastle = 5;

    /// <summary>
    /// From the field to the lord's hall: the outer gate, those in the west and in the east, the one of the hall and
    /// that of the prison.
    /// </summary>
    public static readonly Vector3[] Gates =
        [new(0, 0, -87.875f), new(-70, 6, 50), new(70, 6, 50), new(0, 20, 124), new(30, 20, 156)];

    /// <summary>The stretches of the rampart that a catapult can break down.</summary>
    public static readonly Vector3[] Walls = [new(-30.7f, 0, -87.875f), new(30.7f, 0, -87.875f)];

    /// <summary>One in the south, two beyond the second rampart.</summary>
    public static readonly Vector3[] Keeps = [new(0, 0, -18), new(-54, 10, 88), new(54, 10, 88)];

    public static bool IsKeep(int monster) => monster is >= FirstKeep and < FirstKeep + Castles;

    public static bool IsGate(int monster) => monster is >= FirstGate and < FirstGate + Castles * GatesOfCastle;

    public static bool IsWall(int monster) => monster is >= FirstWall and < FirstWall + Castles;

    /// <summary>Which of its castle's gates a monster is, in the order of <see cref="Gates"/>.</summary>
    public static int NumberOfGate(int monster) => (monster - FirstGate) % GatesOfCastle;

    /// <summary>All monsters that a castle's zone consists of. None of them is turned.</summary>
    public static IEnumerable<(int Monster, Vector3 Place)> Structures(int zoneNumber)
    {
        var castle = zoneNumber - FirstCastleZone;
        foreach (var place in Keeps) yield return (FirstKeep + castle, place);
        foreach (var place in Walls) yield return (FirstWall + castle, place);
        for (var gate = 0; gate < GatesOfCastle; gate++)
            yield return (FirstGate + castle * GatesOfCastle + gate, Gates[gate]);
    }
}
