namespace Vantor.Game;

/// <summary>What lies in a trade now: the player's own goods, or those that his partner offers.</summary>
public static class TradeChange
{
    public const int OwnSilver = 2, OwnItem = 4, TheirSilver = 6, TheirItem = 8;
}
