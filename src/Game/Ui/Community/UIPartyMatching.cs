using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The player's party, or the way to one. It knows all parties of which the server has told.</summary>
public sealed partial class UIPartyMatching : Component
{
    const float SecondsBetweenQuestions = 10;

    public Label? TitleLabel;

    /// <summary>The panel that is shown while the player travels alone.</summary>
    public UINonePartyState? uiNonePartyState;

    /// <summary>The panel that is shown while the player has a party.</summary>
    public UIExistPartyState? uiExistPartyState;

    /// <summary>The parties. The other panels hold the list as well: it is emptied, never replaced.</summary>
    readonly List<C_PartyInfo> partyInfoList = [];

    static ref G_PARTY_INFO Own => ref S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO;

    static string OwnName => CurrentAvatar.mAvatarName;

    public void Initialize()
    {
        uiNonePartyState?.Initialize(this);
        uiExistPartyState?.Initialize();
        if (!HasParty()) Array.Fill(Own.mMemberName, "");
        resetPartyInfoData();
    }

    public void SetActivate(bool isActive)
    {
        if (isActive && !Object.IsActive) resetPartyInfoData();
        Object.IsActive = isActive;
    }

    protected override void Enabled() => CallAfter(0, SendPartyInfo, every: SecondsBetweenQuestions);

    protected override void Disabled() => CancelCalls();

    /// <summary>Asks how the others of the party are.</summary>
    void SendPartyInfo()
    {
        if (HasParty() && CurrentAvatar.mPartyName == Own.mMemberName[0] && GetCurPartyMemberNum(Own.mMemberName) != 1) Network.T_PARTY_MEMBER();
    }

    /// <summary>Shows the panel that fits.</summary>
    void resetPartyInfoData()
    {
        var hasParty = HasParty();
        if (!hasParty) TitleLabel?.Object.Hide();
        uiNonePartyState?.SetActive(!hasParty);
        uiExistPartyState?.SetActive(hasParty);
    }

    public List<C_PartyInfo> GetPartyInfoList() => partyInfoList;

    public void InitPartyInfoList() => partyInfoList.Clear();

    public static int GetCurPartyMemberNum(string[] names) => UIMap.GetCurPartyMemberNum(names);

    C_PartyInfo? Find(string name) => partyInfoList.Find(party => party.PartyInfo.mPartyName == name);

    // ---- what the server tells of parties ----

    /// <summary>Takes what is new of a party. One that is full from the beginning is of no use to anybody.</summary>
    public void UpdatePartyInfo(G_PARTY_INFO info)
    {
        if (Find(info.mPartyName) is { } known) known.PartyInfo = info;
        else if (GetCurPartyMemberNum(info.mMemberName) < info.mMemberNum) partyInfoList.Add(new() { PartyInfo = info });
    }

    public void UpdatePartyCreate(G_PARTY_INFO partyInfo) => ShowOwn(partyInfo);

    public void UpdatePartyOption(G_PARTY_INFO partyInfo) => ShowOwn(partyInfo);

    void ShowOwn(in G_PARTY_INFO info)
    {
        uiNonePartyState?.Reset();
        uiExistPartyState?.Reset();
        UpdateUIMyPartyInfo();
        setExistTitleLabel(info);
    }

    public void UpdatePartyMemberJoin(G_PARTY_INFO info)
    {
        uiNonePartyState?.ClosePartyCreatePopup();
        Network.T_PARTY_MEMBER();
        UpdatePartyInfo(info);
        UpdateUIMyPartyInfo();
    }

    public void UpdatePartyMemberLeave(G_PARTY_INFO info)
    {
        if (Own.mPartyName != "") Network.T_PARTY_MEMBER();
        UpdateUIMyPartyInfo();
    }

    public void UpdatePartyMemberKickOff(G_PARTY_INFO info)
    {
        if (Own.mPartyName != "") Network.T_PARTY_MEMBER();
        else S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10538);                   // he himself was sent away
        UpdateUIMyPartyInfo();
    }

    public void OnConfirmPartyCreate() => uiNonePartyState?.ClosePartyCreatePopup();

    public void OnConfirmPartyOptionChange()
    {
        uiExistPartyState?.ClosePartyCreatePopup();
        resetPartyInfoData();
    }

    /// <summary>Closes the popups, which would lie over whatever page is opened.</summary>
    public void ClosePopups()
    {
        uiNonePartyState?.ClosePartyCreatePopup();
        uiExistPartyState?.ClosePartyCreatePopup();
    }

    // ---- what it tells of their members ----

    public void UpdatePartyMemberInfo(string partyName, string memberName, int tTribe_1, int tTribe_2, int tLevel, int tZoneNumber,
        Vector3 pos, int tLifeInfo_1, int tLifeInfo_2)
    {
        var isNew = AddOwnParty();
        if (Find(partyName) is { } party)
        {
            if (isNew) AwaitMembers(party);
            else if (memberName != OwnName)
                party.Store(new(partyName, memberName, tTribe_1, tTribe_2, tLevel, tZoneNumber, pos, tLifeInfo_1, tLifeInfo_2,
                    partyName == memberName));
        }
        if (HasParty()) UpdateUIMyPartyInfo();
        else uiNonePartyState?.SetPopupOpenPartyLists(partyInfoList);
    }

    /// <returns>Whether it was not known yet.</returns>
    bool AddOwnParty()
    {
        if (Own.mPartyName == "" || Find(Own.mPartyName) is not null) return false;
        var info = new G_PARTY_INFO();
        info.Initialize();
        info.Assign(Own);
        partyInfoList.Add(new() { PartyInfo = info });
        return true;
    }

    /// <summary>Adds the others of a party, who count until their own reports come as well.</summary>
    static void AwaitMembers(C_PartyInfo party)
    {
        foreach (var name in Own.mMemberName)
            if (name != "" && name != OwnName)
                party.Store(new(CurrentAvatar.mPartyName, name, 0, 0, 0, 0, default, 1, 1, IsPartyOwner: name == Own.mPartyName));
    }

    // ---- the own party ----

    void UpdateUIMyPartyInfo()
    {
        if (Own.mPartyName == "")
        {
            partyInfoList.Clear();
            uiExistPartyState?.ClosePartyCreatePopup();
            resetPartyInfoData();
            return;
        }
        ShowTitle(VynStringTable.Get(10537, Label.Escape(Own.mPartyName), GetCurPartyMemberNum(Own.mMemberName), Own.mMemberNum));
        uiExistPartyState?.InitMemberData();
        if (Find(Own.mPartyName) is not null)
        {
            var members = GetPartMemberList();
            for (var i = 0; i < members.Count; i++)
            {
                var member = members[i];
                uiExistPartyState?.SetPartyMemberData(i, member.tPartyName, member.tMemberName, member.tTribe_1, member.tTribe_2, member.tLevel,
                    member.tZoneNumber, member.Pos, member.tLifeInfo_1, member.tLifeInfo_2, member.IsPartyOwner);
            }
            uiExistPartyState?.SetEmptyMemberData(members.Count);
        }
        resetPartyInfoData();
    }

    /// <summary>The others of the own party, in its order, as far as they are known.</summary>
    public List<C_PartyMemberInfo> GetPartMemberList()
    {
        var members = new List<C_PartyMemberInfo>();
        if (Find(Own.mPartyName) is not { } party) return members;
        foreach (var name in Own.mMemberName)
        {
            if (name == "" || name == OwnName) continue;
            var place = party.MemberList.FindIndex(member => member.tMemberName == name);
            members.Add(place >= 0 ? party.MemberList[place] : new(Own.mPartyName, name, 0, 0, 0, 0, default, 0, 0, name == Own.mPartyName));
        }
        return members;
    }

    /// <summary>To be called when the party was founded or has new rules.</summary>
    void setExistTitleLabel(in G_PARTY_INFO info)
    {
        if (Find(info.mPartyName) is not null)
            ShowTitle(Label.Escape(Own.mPartyName) + VynStringTable.Get(10539, GetCurPartyMemberNum(Own.mMemberName), Own.mMemberNum));
    }

    void ShowTitle(string title)
    {
        SET_LABEL(TitleLabel, title, Color.White);
        TitleLabel?.Object.Show();
    }
}
