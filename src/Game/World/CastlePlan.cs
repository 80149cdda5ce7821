namespace Vantor.Game;

/// <summary>
/// Where the monsters stand that a castle is made of. All castles are built alike; each leaves room for them.
/// </summary>
public static class CastlePlan
{
    public const int Prison = 4;                                     // the number of the prison's gate

    /// <summary>The first castle's guard at the gate. The one on its wall follows, then those of the other castles.</summary>
    public const int FirstGuard = 376;

    const int FirstCastleZone = 65, Castles = 3, FirstKeep = 373, FirstGate = 382, FirstWall = 397, GatesOfCastle = 5;

    /// <summary>
    /// The gates from the field to the lord's hall: the outer one, those in the west and in the east, the one of the hall and that of the prison.
    /// </summary>
    public static readonly Vector3[] Gates =
        [new(0, 0, -87.875f), new(-70, 6, 50), new(70, 6, 50), new(0, 20, 124), new(30, 20, 156)];

    /// <summary>The stretches of the rampart that a catapult can break down.</summary>
    public static readonly Vector3[] Walls = [new(-30.7f, 0, -87.875f), new(30.7f, 0, -87.875f)];

    /// <summary>The keeps: one in the south, two beyond the second rampart.</summary>
    public static readonly Vector3[] Keeps = [new(0, 0, -18), new(-54, 10, 88), new(54, 10, 88)];

    /// <summary>Where the lord's seat stands, and the middle of the prison.</summary>
    public static readonly Vector3 Seat = new(0, 25, 189), Cell = new(30, 20, 141);

    /// <summary>
    /// Whoever keeps a gate stands before it, and moves that gate alone: 1 the hall's, 2 the west, 3 the east, 4 that to the field. Slot 0 is at
    /// the hall as well, and means all of them.
    /// </summary>
    public const int Slots = 5, AllGates = 0, NoGate = -1;

    static readonly int[] gates = [3, 3, 1, 2, 0], numbers = [0, 3, 4, 2, 1];

    /// <summary>Which of <see cref="Gates"/> belongs to a slot.</summary>
    public static int GateOf(int slot) => gates[slot];

    /// <summary>The number of a slot in messages.</summary>
    public static int NumberOf(int slot) => numbers[slot];

    public static int SlotOfNumber(int number) => Array.IndexOf(numbers, number);

    /// <summary>The slot of the keeper to whom somebody speaks there.</summary>
    public static int SlotAt(Vector3 place) => place switch
    {
        { Z: >= -110 and <= -70 } => 4,
        { Z: >= 30 and <= 70, X: < 0 } => 2,
        { Z: >= 30 and <= 70 } => 3,
        { Z: >= 110 and <= 140 } => AllGates,
        _ => NoGate,
    };

    /// <summary>Whether a place is in the attackers' camp, where nobody fights.</summary>
    public static bool IsInCamp(float x, float z)
    {
        const float radius = 46.5f;
        var isInCircle = (x + 75.3f) * (x + 75.3f) + (z + 376.5f) * (z + 376.5f) < radius * radius;
        return isInCircle || x is >= -79.58f and <= -15.5f && z is >= -417.1f and <= -321.2f;
    }

    public static bool IsKeep(int monster) => monster is >= FirstKeep and < FirstKeep + Castles;

    /// <summary>Whether a monster is one of the guards whom the lords of castles hire.</summary>
    public static bool IsGuard(int monster) => monster is >= FirstGuard and < FirstGate;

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
