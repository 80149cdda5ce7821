using static Vantor.Game.GlobalEnumList.E_UI_DETAIL_TYPE;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Any number of guilds in one list, for a screen with room for it. Its kind of rows says whether they can be joined or fought.</summary>
public sealed class UIGuildSearchScrollview : Component
{
    public UIListView ListView = new() { E_UI_DetilType = E_GUILD_SEARCH };

    /// <summary>The text that says that there is no guild.</summary>
    public SceneObject? Obj_EmptyList;

    UIGuildJoin? ownerJoin;
    List<G_GUILD_INFO> listSearchGuildInfo = [];

    static ref readonly G_GUILD_INFO Own => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public void Init(UIGuildJoin owner)
    {
        ownerJoin = owner;
        (ListView.OnGetItemCount, ListView.OnUpdateItem) = (() => listSearchGuildInfo.Count, OnUpdateItem);
        ListView.Init(0);
    }

    /// <summary>Shows what the search of its owner has found.</summary>
    public void Reset() => Reset(ownerJoin?.ListGuildInfo ?? []);

    public void Reset(IEnumerable<G_GUILD_INFO> list)
    {
        listSearchGuildInfo = ListView.E_UI_DetilType switch
        {
            E_GUILD_SEARCH => [.. list],
            E_GUILD_DECLARE_LIST => [.. list.Where(static guild => guild.mGuildName != Own.mGuildName && HasToDoWithWar(guild))],
            _ => [],
        };
        ListView.Refresh(0);
        Obj_EmptyList?.IsActive = listSearchGuildInfo.Count == 0;
    }

    static bool HasToDoWithWar(G_GUILD_INFO guild) => CountNames(guild.mMemberName) >= GUILD_WAR_MEMBER_LIMIT
        || CountNames(guild.mRecvWarName) + CountNames(guild.mSendWarName) + CountNames(guild.mWarName) > 0;

    void OnUpdateItem(int index, SceneObject row)
    {
        var guild = listSearchGuildInfo.ElementAtOrDefault(index);
        row.Get<UIGuildSearchItem>()?.SetItem(guild, index);
        row.Get<UIGuildWarSearchItem>()?.Set_SearchItem(guild, index);
    }
}
