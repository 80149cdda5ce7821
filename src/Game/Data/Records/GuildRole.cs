namespace Vantor.Game;

/// <summary>What somebody is in his guild, as records number it; 0 is nothing at all.</summary>
public static class GuildRole
{
    public const int Master = 1, Deputy = 2, Member = 3;
}
