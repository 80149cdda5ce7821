namespace Vantor.Game;

/// <summary>How the blow of an action lands.</summary>
/// <param name="Frames">Of the motion. Each blow lands up to a frame earlier or later.</param>
/// <param name="Reach">In metres. Stronger forms of a skill reach farther: the first, the second, any other.</param>
/// <param name="IsAimed">It hits only the one whom the monster means.</param>
public readonly record struct Blow(int[] Frames, float[] Reach, bool IsAimed = false)
{
    const float Everywhere = float.PositiveInfinity, WholeArena = 150;

    /// <summary>The blows of raid bosses and their kind, by action. What a plain attack does stands in the table of monsters.</summary>
    public static readonly Dictionary<int, Blow> OfActions = new()
    {
        [101] = new([18], [Everywhere], IsAimed: true),
        [102] = new([18], [8]),
        [203] = new([29], [17]),
        [301] = new([31], [10]),
        [304] = new([7], [17]),
        [401] = new([16], [20]),
        [501] = new([32], [8]),
        [511] = new([32], [8]),
        [521] = new([31, 73], [Everywhere], IsAimed: true),
        [531] = new([36], [12]),
        [542] = new([23], [8, 15, 22]),
        [543] = new([23], [11, 18, 25]),
        [544] = new([32], [14, 21, 28]),
        [552] = new([11, 25], [25, 30, 35]),                             // around each of the places that are struck
        [562] = new([108], [WholeArena]),
        [701] = new([35], [10], IsAimed: true),
        [702] = new([46], [10, 15, 20]),
        [705] = new([14], [20, 25, 30]),
        [711] = new([28], [10], IsAimed: true),
        [712] = new([26], [10, 15, 20]),
        [714] = new([16], [10, 15, 20]),
        [721] = new([15], [10], IsAimed: true),
        [722] = new([41], [10, 15, 20]),
        [725] = new([18], [20, 25, 30]),
        [731] = new([25], [10], IsAimed: true),
        [732] = new([47], [15, 17, 20]),
        [735] = new([26, 53, 80], [20, 25, 30]),
        [741] = new([34], [8], IsAimed: true),
        [742] = new([45], [15]),
        [745] = new([18], [15, 16, 17]),
        [747] = new([91], [WholeArena]),
        [751] = new([42], [8], IsAimed: true),
        [752] = new([30], [17], IsAimed: true),
        [755] = new([42], [12]),
        [757] = new([7, 21, 33, 47, 60], [17]),
        [761] = new([32], [17], IsAimed: true),
        [762] = new([39], [10], IsAimed: true),
        [765] = new([25], [17]),
        [769] = new([38], [WholeArena]),
        [773] = new([23], [25]),
        [774] = new([21], [25]),
        [775] = new([27], [25]),
        [776] = new([25], [9], IsAimed: true),
    };

    /// <param name="grade">Of the skill, from 1 to 3.</param>
    public float ReachOf(int grade) => Reach[Math.Min(grade, Reach.Length) - 1];
}
