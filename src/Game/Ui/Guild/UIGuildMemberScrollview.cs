/*
 * Holds the member data that the list view draws through two callbacks: one gives the count, the
 * other fills a row by its index. Init has to come before Reset, because it hands over those
 * callbacks, while Reset only swaps the data and refreshes.
 */
using static Vantor.Game.GlobalEnumList.E_UI_DETAIL_TYPE;

namespace Vantor.Game;

/// <summary>The members of a guild, the player's or another one.</summary>
public sealed class UIGuildMemberScrollview : Component
{
    public UIListView ListView = new();

    List<GuildMemberData> listMember = [];

    public int MemberCount => listMember.Count;

    public void Init()
    {
        (ListView.E_UI_DetilType, ListView.OnGetItemCount, ListView.OnUpdateItem) = (E_GUILD_MEMBER, () => listMember.Count, OnUpdateItem);
        ListView.Init(0);
    }

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_GUILD_CONNECT_MEMBER, ResetScrollview);

    public void Reset(in G_GUILD_INFO info)
    {
        listMember = GuildMemberData.Of<GuildMemberData>(info);
        ListView.Refresh(0);
    }

    void OnUpdateItem(int index, SceneObject row) => row.Get<UIGuildMemberItem>()?.SetItem(listMember.ElementAtOrDefault(index));

    /// <summary>Marks a member of the list as one who is here.</summary>
    void ResetScrollview(string guildName, string charName)
    {
        for (var i = 0; i < listMember.Count; i++)
        {
            if (listMember[i].Nickname != charName) continue;
            listMember[i].IsConnect = true;
            // Without a row for i only the data changes; OnUpdateItem reads it when a row is
            // filled later.
            if (ListView.GetItem(i) is { } row) OnUpdateItem(i, row);
        }
    }
}
