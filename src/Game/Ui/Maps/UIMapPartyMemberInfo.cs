using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The player's party beside the map of the world.</summary>
public sealed class UIMapPartyMemberInfo : Component
{
    public UIMapPartyMemberScrollView? scrollView;

    /// <summary>The text for whoever has no party.</summary>
    public SceneObject? Alone;

    bool isInParty;

    /// <summary>Lists the party anew each time the map is opened, as it can be another one.</summary>
    protected override void Enabled()
    {
        Listen(BCMsgID.UI_MAP_PARTY_POSITION, OnServer_PartyMemberInfo);
        CallAfter(0, Reset);
    }

    /// <summary>Looks whether the player still has a party: he may be sent away while the map is open.</summary>
    protected override void Step()
    {
        if (HasParty() != isInParty) reset();
    }

    public void Initialize() => reset();

    public void Reset() => reset();

    void reset()
    {
        isInParty = HasParty();
        if (isInParty) S02_NETWORK_OBJECT.Instance.T_PARTY_MEMBER();
        Alone?.IsActive = !isInParty;
        scrollView?.Initialize(this);
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    public void OnClickParty() => SetActive(!Object.IsActive);

    void OnServer_PartyMemberInfo(string partyName, string memberName, Vector3 memberInfo, int zoneNumber, Vector3 memberPos) =>
        AddPartyMemberData(partyName, memberName, (int)memberInfo.X, (int)memberInfo.Y, (int)memberInfo.Z, zoneNumber, memberPos);

    /// <summary>Called when there is news of a member, which the panel of the party has stored already.</summary>
    public void AddPartyMemberData(string partyName, string partyMemberName, int tribeIndex_1, int tribeIndex_2, int partyMemberLv,
        int zoneNumber, Vector3 partyMemberPos)
    {
        if (partyName == S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO.mPartyName) scrollView?.Reset();
    }
}
