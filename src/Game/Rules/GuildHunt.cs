namespace Vantor.Game;

/// <summary>A guild hunts a boss that its master calls, on the floors of a tower.</summary>
public static class GuildHunt
{
    public const int FirstBoss = MonsterNumber.BanditKing;

    /// <summary>The price of a hunt, in raid points of the guild.</summary>
    public const int Price = 100;

    /// <returns>-1 for a zone without one.</returns>
    public static int BossOf(int zone) => zone switch
    {
        >= 86 and <= 90 => MonsterNumber.BanditKing,
        >= 91 and <= 95 => MonsterNumber.GraveLord,
        >= 96 and <= 99 or 41 => MonsterNumber.MountainKing,
        _ => -1,
    };
}
