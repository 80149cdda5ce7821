namespace Vantor.Game;

/// <summary>What follows from an answer between two players, in this order.</summary>
[Flags]
public enum CommunityStep
{
    None = 0,

    /// <summary>The player's own question goes away.</summary>
    CloseRequest = 1,

    /// <summary>Closes the question of the other player.</summary>
    CloseAnswer = 2,

    /// <summary>The question is on its way, and the popup waits for the answer.</summary>
    AwaitAnswer = 4,

    /// <summary>Refuses a question that came too late, as the server wants a word.</summary>
    Refuse = 8,

    EndTrade = 16,

    /// <summary>Shows the way back again to who died meanwhile.</summary>
    SeeDeath = 32,

    BeginDuel = 64,
    BeginTrade = 128,
    ShowRegistered = 256,
    ShowAccepted = 512,
}
