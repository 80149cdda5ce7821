/*
 * Supplies the party list with its row count and the content of each row. Both callbacks read the
 * party's stored names anew, so Reset after news of a member is enough to show the current state.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>All members of the player's party, whoever leads it first.</summary>
public sealed class UIMapPartyMemberScrollView : Component
{
    public UIListView ListView = new() { E_UI_DetilType = E_UI_DETAIL_TYPE.E_MAP_PARTY };

    static UIPartyMatching? PartyScreen => UIInGame.Instance?.LeftTopMenu?.partyMachInfo;

    /// <summary>The names of the party's members, in the order of the rows.</summary>
    static IEnumerable<string> Members
    {
        get
        {
            var party = S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO;
            // False sorts before true, so the leader comes first, and the stable sort keeps the
            // others in stored order: A, B, "", C led by C gives C, A, B.
            return party.mMemberName.Where(static name => name != "").OrderBy(name => name != party.mPartyName);
        }
    }

    public void Initialize(UIMapPartyMemberInfo mapPartyInfo)
    {
        (ListView.OnGetItemCount, ListView.OnUpdateItem) = (OnGetItemCount, OnUpdateItem);
        ListView.Init(0);
    }

    public void Reset() => ListView.Refresh(0);

    /// <summary>
    /// Without the party screen there are no rows, since the other members' levels come from it.
    /// </summary>
    public int OnGetItemCount() => HasParty() && PartyScreen is not null ? Members.Count() : 0;

    public void OnUpdateItem(int index, SceneObject row)
    {
        // An index past the last member leaves the row untouched.
        if (ListView.E_UI_DetilType != E_UI_DETAIL_TYPE.E_MAP_PARTY || Members.ElementAtOrDefault(index) is not { } name) return;
        var level = name == CurrentAvatar.mAvatarName ? CurrentAvatar.mLevel
            : PartyScreen?.GetPartMemberList().Find(member => member.tMemberName == name).tLevel ?? 0;
        row.Get<UIMapSignMemberItem>()?.Set(name, level);
        row.Get<UIMapPartyMemberItem>()?.Initialize(name, level, isPartyKing: name == S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO.mPartyName);
    }
}
