namespace Vantor.Game;

/// <summary>Bosses. Rules know them by their numbers.</summary>
public static class MonsterNumber
{
    /// <summary>The boss of the soul animals.</summary>
    public const int GreatSoul = 315;

    /// <summary>The bosses of the first raids, of which each people has its own.</summary>
    public const int LakeSerpent = 601, LordOfWhispers = 602, ArenaKing = 603;

    /// <summary>The bosses of the second raids, of which each people has its own. Guilds hunt them as well.</summary>
    public const int BanditKing = 607, GraveLord = 608, MountainKing = 609;

    /// <summary>The bosses of the high raid, one after the other, against whom all peoples stand together.</summary>
    public const int FirstGuardian = 610, SecondGuardian = 611, MasterOfArts = 612;

    /// <summary>Whether a boss is the big one of two brothers who come to each other's side.</summary>
    public static bool IsBigBrother(int monster) => monster is LakeSerpent or MasterOfArts;

    public static bool IsLittleBrother(int monster) => monster is LordOfWhispers or FirstGuardian;
}
