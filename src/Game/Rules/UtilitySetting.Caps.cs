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
        if (option is < 0 or > 4) Log.Warning($"A cap was asked for option {option}, which does not exist");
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

    /// <summary>What the option in one socket is worth.</summary>
    public static int GetCapSocketStat(int[]? sockets, int socket)
    {
        if (sockets is null) return 0;
        ReadOnlySpan<int> values = [0, 500, 300, 400, 700, 1000, 300, 600, 900, 10];
        var code = sockets[socket];
        if (code >= 0 && code < values.Length) return values[code];
        Log.Warning($"A cap has an option {code}, which does not exist");
        return 0;
    }
}
