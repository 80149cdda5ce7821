/*
 * Turns the number of an action into the number of its effect, from fixed tables and without
 * changing any state. Players' actions are translated through a dictionary; a monster's action, if
 * listed, is its own effect number, save for three that depend on which monster acts. Bullets have
 * a separate mapping, where several actions may share one effect.
 */
namespace Vantor.Game;

/// <summary>Which effect belongs to which action; 0 for none.</summary>
static class MotionEffects
{
    static readonly Dictionary<int, int> ofPlayers = new()
    {
        [16] = 4, [17] = 5, [18] = 6, [20] = 7, [21] = 8, [22] = 9, [24] = 10, [25] = 11, [26] = 12, [32] = 17,
        [34] = 101, [35] = 102, [36] = 103, [37] = 104, [38] = 105, [40] = 19, [49] = 15, [50] = 50, [51] = 51, [53] = 53, [56] = 16, [57] = 18,
        [58] = 60, [59] = 61, [60] = 62, [61] = 1, [62] = 21, [63] = 22, [64] = 23, [65] = 24, [66] = 25, [67] = 26, [68] = 27, [69] = 28, [70] = 29,
        [71] = 66, [72] = 67, [73] = 88, [74] = 91, [75] = 92, [76] = 30, [77] = 31, [78] = 32, [79] = 33, [80] = 34,
        [81] = 68, [82] = 69, [83] = 89, [84] = 93, [85] = 94, [86] = 35, [87] = 38, [88] = 41, [89] = 42, [90] = 45,
        [91] = 70, [92] = 73, [93] = 90, [94] = 95, [95] = 98, [97] = 51, [107] = 107, [109] = 109, [110] = 110, [111] = 111, [114] = 114,
    };

    /// <summary>
    /// Actions whose effect bears the same number; the range at the end adds 741 to 775.
    /// </summary>
    static readonly HashSet<int> ofMonsters =
    [
        5, 8, 101, 102, 201, 202, 203, 301, 401, 501, 511, 521, 531, 541, 551, 561, 563, 701, 702, 704, 705,
        711, 712, 713, 714, 721, 722, 724, 725, 731, 732, 733, 734, 735, .. Enumerable.Range(741, 35),
    ];

    /// <summary>
    /// Action 111 gives 112 with skill 5 or 6 and 111 with others; an action missing from the table
    /// gives 0.
    /// </summary>
    public static int GET_CHARACTER_MOTION_EFFECT(int action, int skill) =>
        action == 111 && skill is (5 or 6) ? 112 : ofPlayers.GetValueOrDefault(action);

    public static int GET_MONSTER_MOTION_EFFECT(int monster, int action)
    {
        const int prison = 4;
        var isGate = CastlePlan.IsGate(monster) && CastlePlan.NumberOfGate(monster) != prison;
        var isWall = CastlePlan.IsWall(monster);
        // These three actions are not in the set, so a monster that fails their test gets 0.
        return action switch
        {
            1 => isGate ? 8 : 0,
            2 => isWall ? 2 : 0,
            7 => isGate || isWall || monster is 371 or 372 ? 7 : 0,
            _ => ofMonsters.Contains(action) ? action : 0,
        };
    }

    /// <summary>What flies from a character to its target.</summary>
    public static int GET_CHARACTER_BULLET_EFFECT(int action) => action switch
    {
        86 or 87 => 35,
        88 => 41,
        89 or 90 => 42,
        91 or 92 => 70,
        93 => 90,
        94 or 95 or 124 or 125 => 95,
        _ => 0,
    };
}
