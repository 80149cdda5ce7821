namespace Vantor.Game;

/// <summary>What somebody is busy with, together with somebody else. Everybody sees that.</summary>
public static class CommunityState
{
    public const int Free = 0, AsksForDuel = 1, IsAskedForDuel = 2, Duels = 3, Trades = 6;
}
