/*
 * Fills one row of the search result from a C_PartyInfo and asks the server to let the player in
 * when he clicks. Initialize remembers the party's name, writes the labels and calls Show for the
 * members that have a place. OnClickPartyEnter sends the remembered name, so Initialize must run
 * first.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A party that can be joined: its rule, how full it is, and who is in it.</summary>
public sealed class UIPartySearchingItem : Component
{
    public Label? partyDescLabel, partyMemberCntLabel;

    // The places of the members.
    public SceneObject?[] MemberObj = [];
    public Label?[] Name = [];
    public Label?[] Level = [];
    public Sprite?[] Icon = [];

    string currPartyName = "";
    int currPartyMaxNum;

    public void Reset()
    {
        foreach (var place in MemberObj) place?.Hide();
    }

    public void Initialize(int index, C_PartyInfo partyInfo)
    {
        // Hides the places of whatever party the row showed before, which would stay visible if
        // the new one has fewer members.
        Reset();
        ref readonly var party = ref partyInfo.PartyInfo;
        (currPartyName, currPartyMaxNum) = (party.mPartyName, party.mMemberNum);
        SET_LABEL_FIXCOLOR(partyDescLabel, VynStringTable.Get(10540, VynStringTable.Get(party.mItemRule < ItemRule.InTurn ? 10542 : 10541)));
        SET_LABEL(partyMemberCntLabel, $"{partyInfo.MemberList.Count}/{currPartyMaxNum}", Color.White);
        // The smaller number rules: with 5 members and 4 places, only members 0 to 3 are shown,
        // while the label above still counts 5.
        for (var i = 0; i < Math.Min(partyInfo.MemberList.Count, MemberObj.Length); i++) Show(i, partyInfo.MemberList[i]);
    }

    void Show(int place, in C_PartyMemberInfo member)
    {
        MemberObj[place]?.Show();
        Name.ElementAtOrDefault(place)?.Text = Label.Escape(member.tMemberName);
        Level.ElementAtOrDefault(place)?.Text = GET_LEVEL_STRING(member.tLevel);
        Icon.ElementAtOrDefault(place)?.SpriteName = member.IsPartyOwner ? "UI_ICON_GROUP_KING" : "UI_ICON_GROUP";
    }

    public void OnClickPartyEnter()
    {
        Log.Detail($"!!!!! 파티 참여 {currPartyName}");
        S02_NETWORK_OBJECT.Instance.T_PARTY_ENTER(currPartyName);
    }
}
