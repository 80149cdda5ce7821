namespace Vantor.Game;

/// <summary>Opens the one popup of those who travel alone: to found a party, or to choose one.</summary>
public sealed class UIPartyCreate : Component
{
    UIPartyDefault? defaultPartySetting;

    public void Initialize() => ClosePartyCreatePopup();

    public void Reset() => ClosePartyCreatePopup();

    public void ClosePartyCreatePopup()
    {
        defaultPartySetting?.Object.SafeDestroy();
        defaultPartySetting = null;
    }

    public void CreatePartyCreatePopup(int mainType, bool isPartyOwner) => loadPartyDefaultSetting(mainType, isPartyOwner, null);

    public void CreatePartyListPopup(List<C_PartyInfo> parties)
    {
        Log.Detail("!!!!!");                             // the sign of parties in the log
        loadPartyDefaultSetting(UIPartyDefault.PartyList, isPartyOwner: false, parties);
    }

    public void RefreshPartyList()
    {
        if (defaultPartySetting is { IsPartyList: true } popup) popup.ScrollView?.Reset();
    }

    void loadPartyDefaultSetting(int mainType, bool isPartyOwner, List<C_PartyInfo>? parties)
    {
        ClosePartyCreatePopup();
        defaultPartySetting = UIPartyDefault.Open(mainType, subType: 0, isPartyOwner, parties);
    }
}
