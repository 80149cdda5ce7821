namespace Vantor.Game;

/// <summary>The members of the player's party.</summary>
public sealed partial class UIExistPartyState : Component
{
    public void SetActiveGatherPartyMember() { }
}
