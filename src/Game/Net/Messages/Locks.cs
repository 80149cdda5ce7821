namespace Vantor.Game;

/// <summary>What the program has asked for and was not answered yet. A lock refuses requests that would get in the way.</summary>
[Flags]
public enum Locks
{
    None = 0,

    /// <summary>Signing in, characters, zones, parties, guilds, the market and most things that happen once.</summary>
    General = 1,

    /// <summary>What the player's character does.</summary>
    Action = 2,

    /// <summary>Items, points, hot keys and settings.</summary>
    Item = 4,

    /// <summary>Buying gold.</summary>
    Purchase = 8,

    /// <summary>Details for paying by card.</summary>
    Card = 16,

    /// <summary>Calling the soul animal or sending it away.</summary>
    Summon = 32,
}
