using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The members of the player's party, and its free places. Whoever leads it calls for members and sends them away.</summary>
public sealed partial class UIExistPartyState : Component
{
    public SceneObject? btnOption, btnGatherMember;
    public UIPartyUserItem?[] members = [];

    UIPartyDefault? defaultPartySetting;
    bool isPartyOwner;

    public void Initialize()
    {
        Reset();
        Object.Hide();
    }

    public void Reset()
    {
        btnOption?.Show();
        SetActiveGatherPartyMember();
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    /// <summary>Shows the button that calls for members, for whoever leads now.</summary>
    public void SetActiveGatherPartyMember() => btnGatherMember?.IsActive = isPartyOwner;

    // ---- members ----

    public void InitMemberData()
    {
        foreach (var member in members) member?.Initialize();
        isPartyOwner = UIPartyUserItem.IsLedByPlayer;
    }

    public void SetPartyMemberData(int index, string partyName, string memeberName, int tribeIndex, int tribeIndex2, int memberLv, int memberZone,
        Vector3 memberPos, int maxHp, int currHp, bool isOwner) =>
        members.ElementAtOrDefault(index)?.SetActivePartyMember(UIPartyUserItem.Member, memeberName, memberLv, maxHp, currHp, isOwner,
            isActive: true);

    /// <summary>Shows the free places of the party, of which the player himself takes one.</summary>
    public void SetEmptyMemberData(int emptyIndex)
    {
        var places = Math.Min(S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO.mMemberNum - 1, members.Length);
        for (var i = emptyIndex; i < places; i++)
            members[i]?.SetActivePartyMember(UIPartyUserItem.FreePlace, "", 1, 1, 1, owner: false, isActive: true);
        Reset();
    }

    // ---- buttons ----

    public void OnClickPartyOption()
    {
        const int ofThisParty = 1;
        ClosePartyCreatePopup();
        defaultPartySetting = UIPartyDefault.Open(UIPartyDefault.Options, ofThisParty, isPartyOwner);
    }

    public void ClosePartyCreatePopup()
    {
        defaultPartySetting?.Object.SafeDestroy();
        defaultPartySetting = null;
    }

    /// <summary>Tells everybody around that the party looks for members. The button comes back when that can be done again.</summary>
    public void OnClickRecuruitPartyMember()
    {
        btnGatherMember?.Hide();
        if (CurrentAvatar.mPartyGatherTime >= 1) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10535);
        else if (!S02_NETWORK_OBJECT.Instance.T_PARTY_GATHER()) SetActiveGatherPartyMember();
    }
}
