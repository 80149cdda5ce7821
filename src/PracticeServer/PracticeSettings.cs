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

    /// <summary>The server never answers.</summary>
    Silent,
}

/// <summary>What the login server says to everybody who signs in.</summary>
public enum LoginMood
{
    /// <summary>Welcome.</summary>
    Open,

    /// <summary>The game is closed for maintenance.</summary>
    Closed,

    /// <summary>The game has no room.</summary>
    Full,

    /// <summary>Welcome, but no new characters.</summary>
    Crowded,

    /// <summary>The server never answers.</summary>
    Silent,
}

/// <summary>What the practice store does with whoever wants to buy something.</summary>
public enum StoreMood
{
    /// <summary>The store sells, and takes nothing for it.</summary>
    Sell,

    /// <summary>The payment is declined.</summary>
    Decline,

    /// <summary>The player takes back the purchase.</summary>
    Cancel,

    /// <summary>The store does not open.</summary>
    Closed,
}

/// <summary>How the practice servers behave.</summary>
public sealed record PracticeSettings
{
    [Description("what the practice server says when it is asked for the game servers")]
    public LocateMood Locate { get; init; }

    [Description("what it says when players sign in")]
    public LoginMood Login { get; init; }

    [Description("what happens when something is bought for real money, which costs nothing here")]
    public StoreMood Store { get; init; }

    [Description("forgets all accounts and characters, and begins anew")]
    public bool Fresh { get; init; }

    [Description("bundle that the practice server refuses three times before it sends it")]
    public string Refuse { get; init; } = "";

    [Description("bundle that it sends damaged the first time")]
    public string Damage { get; init; } = "";

    [Description("bundle of which it has a newer version than the content build made")]
    public string Renew { get; init; } = "";

    [Description("kilobytes of a bundle that it sends in a second; 0 for all at once")]
    public int Speed { get; init; }
}
