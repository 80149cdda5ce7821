namespace Vantor.PracticeServer;

/// <summary>What a client that signed in may do at the zone servers: it enters with the character that it chose.</summary>
/// <param name="GameID">The secret by which the zone servers know it.</param>
sealed record Session(string GameID, Account Account)
{
    /// <summary>The character, and where it is going.</summary>
    public Avatar? Avatar { get; set; }

    public int Channel { get; set; } = 1;

    /// <summary>The party with which the character travels from zone to zone.</summary>
    public Party? Party { get; set; }

    /// <summary>Since when the character is on its way to another zone, by the server's clock; null when it is in one.</summary>
    public double? LeftAt { get; set; }

    /// <summary>Whether friends know that the character is there.</summary>
    public bool IsAnnounced { get; set; }

    /// <summary>Whether the player believes that his game is kept.</summary>
    public bool IsKept { get; set; } = true;

    /// <summary>Whether the player has heard that a part of the world was lost.</summary>
    public bool KnowsOfDamage { get; set; }
}
