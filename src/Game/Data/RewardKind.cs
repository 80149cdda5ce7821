namespace Vantor.Game;

/// <summary>What a quest or a mission pays. Anything lower is no reward.</summary>
public static class RewardKind
{
    public const int Experience = 4, Silver = 5, Item = 6;
}
