namespace Vantor.Game;

/// <summary>What tells the player that the server is asked, and takes all touches meanwhile.</summary>
public sealed partial class UIController
{
    bool isWaitingForServer;

    public void SetActiveServerLoadingSequence(bool isActive) => isWaitingForServer = isActive;

    public bool IsActiveSetActiveServerLoadingSequence() => isWaitingForServer;
}
