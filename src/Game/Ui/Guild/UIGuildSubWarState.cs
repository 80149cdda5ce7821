/*
 * Draws the wars from the guild's own record at once, then fills in the enemies as the server
 * answers. LookUpEnemies sends the searches, while the answers come in through
 * Server_GuildSearchInfo. A war's index in mWarName is also the index of its row.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The guild's wars. Its own record has their points; who the enemies are is looked up, one after the other.</summary>
public sealed class UIGuildSubWarState : Component
{
    const int AllTribes = 2;

    public UIGuildWarStateItem?[] Arr_WarStateItem = [];

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    static bool IsServerAsked => S02_NETWORK_OBJECT.Instance.mWaitForPacketResult;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, Server_GuildSearchInfo);
        Listen(BCMsgID.SERVER_R_GUILD_CHANGE_WAR_POINT, Server_R_ChangeWarPoint);
    }

    public void OpenSubTab()
    {
        Object.Show();
        Set_WarState();
        StopRoutine(nameof(LookUpEnemies));
        StartRoutine(LookUpEnemies());
    }

    public void Set_WarState()
    {
        // Needs at least as many entries in mWarName as there are rows.
        for (var war = 0; war < Arr_WarStateItem.Length; war++) Arr_WarStateItem[war]?.Set_WarStateItem(Guild.mWarName[war], war);
    }

    IEnumerator<Wait> LookUpEnemies()
    {
        for (var war = 0; war < Guild.mWarName.Length; war++)
        {
            if (Guild.mWarName[war] == "") continue;
            yield return Wait.Until(static () => !IsServerAsked);
            // A search that could not be sent ends the whole round; enemies after it keep what the
            // row shows without a lookup.
            if (!S02_NETWORK_OBJECT.Instance.T_GUILD_SEARCH(Guild.mWarName[war], AllTribes, 1)) break;
            GuildScreen.Cover(true);
            yield return Wait.Until(static () => !IsServerAsked);
            GuildScreen.Cover(false);
        }
    }

    void Server_GuildSearchInfo(G_GUILD_INFO info)
    {
        // Results for guilds that are no enemies give -1 and are dropped, and a war beyond the
        // last row is passed over.
        if (Array.IndexOf(Guild.mWarName, info.mGuildName) is >= 0 and var war)
            Arr_WarStateItem.ElementAtOrDefault(war)?.Set_WarStateItemGuildInfo(info, war);
    }

    void Server_R_ChangeWarPoint() => Set_WarState();
}
