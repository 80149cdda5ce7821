namespace Vantor.Game;

/// <summary>The player's party, or those that he could join.</summary>
public sealed partial class UIPartyMatching : Component
{
    /// <summary>Shown while he has one.</summary>
    public UIExistPartyState? uiExistPartyState;

    public void Initialize() { }
    public void SetActivate(bool isActive) => Object.IsActive = isActive;
    public void UpdatePartyInfo(G_PARTY_INFO info) { }
    public void UpdatePartyCreate(G_PARTY_INFO info) { }
    public void UpdatePartyOption(G_PARTY_INFO info) { }
    public void UpdatePartyMemberJoin(G_PARTY_INFO info) { }
    public void UpdatePartyMemberLeave(G_PARTY_INFO info) { }
    public void UpdatePartyMemberKickOff(G_PARTY_INFO info) { }
    public void UpdatePartyMemberInfo(string partyName, string memberName, int tTribe_1, int tTribe_2, int tLevel, int tZoneNumber, Vector3 pos, int tLifeInfo_1, int tLifeInfo_2) { }
    public void OnConfirmPartyCreate() { }
    public void OnConfirmPartyOptionChange() { }
}
