namespace Vantor.Game;

/// <summary>Whoever travels alone can found a party here, or look for one.</summary>
public sealed class UINonePartyState : Component
{
    public UIPartyCreate? partyCreate;

    UIPartyMatching? ownerPartyMatch;
    List<C_PartyInfo>? partyInfoList;
    bool isSearching;                                // the first news of a party open the list

    public void Initialize(UIPartyMatching owner)
    {
        ownerPartyMatch = owner;
        reset();
    }

    public void Reset() => reset();

    void reset()
    {
        ClosePartyCreatePopup();
        partyInfoList = ownerPartyMatch?.GetPartyInfoList();
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    public void OnClickPartyCreate()
    {
        ClosePartyCreatePopup();
        partyCreate?.CreatePartyCreatePopup(UIPartyDefault.Options, isPartyOwner: true);
    }

    public void OnClickPartySearch()
    {
        ownerPartyMatch?.InitPartyInfoList();
        partyCreate?.RefreshPartyList();
        isSearching = S02_NETWORK_OBJECT.Instance.T_PARTY_SEARCH();
    }

    /// <summary>Does nothing: whoever joins a party has seen it before.</summary>
    public void OnClickPartyQuickJoin() { }

    public void ClosePartyCreatePopup()
    {
        isSearching = false;
        partyCreate?.ClosePartyCreatePopup();
    }

    /// <summary>Shows a party of which something is known. An open list stays where the player has scrolled to, a closed one stays closed.</summary>
    public void SetPopupOpenPartyLists(List<C_PartyInfo> parties)
    {
        if (isSearching) partyCreate?.CreatePartyListPopup(parties);
        else partyCreate?.RefreshPartyList();
        isSearching = false;
    }

    public int GetPartyInfoMaxCnt() => partyInfoList?.Count ?? 0;

    public C_PartyInfo? GetPartyInfo(int index) => index < 0 ? null : partyInfoList?.ElementAtOrDefault(index);
}
