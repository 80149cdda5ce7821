namespace Vantor.Game;

/// <summary>What follows from an answer between two players, in this order.</summary>
[Flags]
public enum CommunityStep
{
    None = 0,

    /// <summary>The player's own question goes away.</summary>
    CloseRequest = 1,

    /// <summary>That of the other one goes away.</summary>
    CloseAnswer = 2,

    /// <summary>The question is on its way, and the popup waits for the answer.</summary>
    AwaitAnswer = 4,

    /// <summary>It came too late, and the server wants a word.</summary>
    Refuse = 8,

    EndTrade = 16,

    /// <summary>Who died meanwhile sees the way back again.</summary>
    SeeDeath = 32,

    BeginDuel = 64,
    BeginTrade = 128,
    ShowRegistered = 256,
    ShowAccepted = 512,
}
