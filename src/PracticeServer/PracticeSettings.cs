using System.ComponentModel;

namespace Vantor.PracticeServer;

/// <summary>What the locate server answers, so that each failure of the start can be seen.</summary>
public enum LocateMood
{
    /// <summary>The list of servers.</summary>
    Open,

    /// <summary>The servers are closed.</summary>
    Closed,

    /// <summary>This client is too old.</summary>
    Outdated,

    /// <summary>A status that the client does not know.</summary>
    Confused,

    /// <summary>A list without a server.</summary>
    Empty,

    /// <summary>Nothing, ever.</summary>
    Silent,
}

/// <summary>How the practice servers behave.</summary>
public sealed record PracticeSettings
{
    [Description("what the practice server says when it is asked for the game servers")]
    public LocateMood Locate { get; init; }
}
