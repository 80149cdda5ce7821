namespace Vantor.Game;

/// <summary>How somebody wants to come into another zone, or to the same one on another channel. Not every way says to which.</summary>
public static class ZoneMove
{
    public const int ToChannel = 1, ThroughPortal = 2, OverMap = 3, ToLevelBattle = 5, IntoForest = 6, OutOfForest = 7, ToCastleKeeper = 8,
        ToCastleDefence = 9, ToCastleAttack = 10, ToEvent = 11, ToHighRaid = 12;

    /// <summary>The character goes to the other zone by itself, or is sent home.</summary>
    public const int ByItself = 4;
}
