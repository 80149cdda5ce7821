namespace Vantor.Game;

/// <summary>Caps, whose sockets hold options instead of jewels.</summary>
public static partial class UtilitySetting
{
    public static bool Check_CanCapUpgradeItem(ref ITEM_FACTOR item) => item.mIndex is >= 4017 and <= 4026;

    /// <summary>
    /// What a cap gives of one option: 0 element attack, 1 element defence, 2 life, 3 mana, 4 speed. Each code in one of its
    /// first two sockets is one option in one strength; the weakest counts.
    /// </summary>
    public static int GetCapAbility(int[]? sockets, int option)
    {
        ReadOnlySpan<(int Code, int Value)> strengths = option switch
        {
            0 => [(1, 500)],
            1 => [(2, 300)],
            2 => [(3, 400), (4, 700), (5, 1000)],
            3 => [(6, 300), (7, 600), (8, 900)],
            4 => [(9, 10)],
            _ => [],
        };
        foreach (var (code, value) in strengths)
            if (sockets is [var first, var second, ..] && (first == code || second == code)) return value;
        return 0;
    }
}
