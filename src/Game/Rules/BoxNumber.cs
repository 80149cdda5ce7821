namespace Vantor.Game;

/// <summary>Boxes that are not like others. Rules know them by their numbers.</summary>
public static class BoxNumber
{
    public const int Bamboo = 2003, Lacquered = 2004, GuildRaid = 2032, GreatGuildRaid = 2033, GuildMaster = 2034, Scales = 2047, Fangs = 2052,
        ArmourChest = 2063;

    /// <summary>The cabinets, which have six doors.</summary>
    public const int Cabinet = 2042, DarkCabinet = 2051, OldCabinet = 2401;

    /// <summary>The number of the rack for everybody; those of the peoples follow it.</summary>
    public const int WeaponRack = 2043;

    /// <summary>The number of the first people's stars; the peoples follow each other.</summary>
    public const int Stars = 2048;

    public static bool IsCabinet(int item) => item is Cabinet or DarkCabinet or OldCabinet;

    public static bool IsWeaponRack(int item) => item is >= WeaponRack and <= WeaponRack + 3;

    public static bool IsStars(int item) => item is >= Stars and < Stars + 3;

    public static bool IsOfEvent(int item) => item is >= Fangs and <= 2059 or 2064 or 2076 or 2077;

    /// <summary>Whether a box shows all at once what was in it, as those of guilds do.</summary>
    public static bool ShowsAllAtOnce(int item) => item is >= GuildRaid and <= GuildMaster or Scales || IsOfEvent(item);

    /// <summary>Whether a number is among those of boxes that a player opens.</summary>
    public static bool IsToOpen(int item) => item is >= 2001 and <= 2026 or 2028 or >= 2031 and <= GuildMaster or >= 2038 and <= 2059
        or 2064 or 2065 or 2076 or 2077 or OldCabinet;
}
