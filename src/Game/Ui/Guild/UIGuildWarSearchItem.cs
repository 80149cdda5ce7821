/*
 * Shows one found guild and offers the button that fits its relation to the player's guild.
 * Set_SearchItem stores the record, finds the state from both guilds' lists and switches the
 * buttons. The click handlers check again before they send anything, because the player's guild is
 * read live while the other guild's record dates from when the row was filled.
 */
using static Vantor.Game.UIGuildWarSearchItem.GUILD_WAR_SEARCH_STATE;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A guild, with what the player's can do about it: declare war, take that back, or take one up.</summary>
public sealed class UIGuildWarSearchItem : Component
{
    /// <summary>
    /// The numbers serve as indexes into Obj_Button, so the order here must match the order of the
    /// buttons in the layout.
    /// </summary>
    public enum GUILD_WAR_SEARCH_STATE { IMPOSSIBLE_DECLARE, POSSIBLE_DECLARE, CANCEL_DECLARE, ACCEPT_WAR, InWar, NONE }

    const int OwnTribe = 1, AllTribes = 2, MostWars = 3;

    public Sprite? Sp_Amblem, Sp_GuildIcon;
    public Label? Lb_GuildName, Lb_Master, Lb_MemberAmount, Lb_ImpossibleWar;

    /// <summary>The buttons, one for each state.</summary>
    public SceneObject?[] Obj_Button = [];

    G_GUILD_INFO guildInfo;

    public GUILD_WAR_SEARCH_STATE searchState { get; private set; }

    /// <summary>The name of the guild; empty while the row is hidden.</summary>
    public string guildName { get; private set; } = "";

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public void Set_SearchItem(G_GUILD_INFO info, int index)
    {
        // A default record, which the list passes for rows without a guild, has no member array
        // and so hides the row.
        guildName = info.mMemberName is null ? "" : info.mGuildName;
        Object.IsActive = guildName != "";
        if (guildName == "") return;
        guildInfo = info;
        ShowGuildMark(Sp_Amblem, Sp_GuildIcon, info);
        Lb_GuildName?.Text = $"{Label.Escape(guildName)} {Get_GuildGradeName(info.mGrade)}";
        Lb_Master?.Text = Label.Escape(info.mMaster);
        Lb_MemberAmount?.Text = GetGuildMemberAmount(info);
        searchState = FindState();
        ButtonOnOff();
    }

    /// <summary>
    /// The first match wins: a declaration received from the guild comes before one sent to it, and
    /// both come before a running war. Only a guild with none of these is tested for a new
    /// declaration.
    /// </summary>
    GUILD_WAR_SEARCH_STATE FindState() =>
        guildName == Guild.mGuildName ? NONE
        : Guild.mRecvWarName.Contains(guildName) ? ACCEPT_WAR
        : Guild.mSendWarName.Contains(guildName) ? CANCEL_DECLARE
        : Guild.mWarName.Contains(guildName) ? InWar
        : CheckWarDeclereAvailable(guildInfo) ? POSSIBLE_DECLARE : IMPOSSIBLE_DECLARE;

    /// <summary>Whether the player may declare war. The right to it stands in the character's own row, the master's too.</summary>
    static bool CheckWarDeclereAvailable(in G_GUILD_INFO info) =>
        HasRoomForWar(Guild) && HasRoomForWar(info) && HasGuildMemberPower(GuildPower.DeclareWar)
        && CountNames(info.mMemberName) >= GUILD_WAR_MEMBER_LIMIT && CountNames(Guild.mMemberName) >= GUILD_WAR_MEMBER_LIMIT
        && !Guild.mAllianceName.Contains(info.mGuildName);

    /// <summary>
    /// Running, received and sent wars share the same three places: one of each makes 3, which
    /// leaves no room.
    /// </summary>
    static bool HasRoomForWar(in G_GUILD_INFO guild) =>
        CountNames(guild.mWarName) + CountNames(guild.mRecvWarName) + CountNames(guild.mSendWarName) < MostWars;

    void ButtonOnOff()
    {
        // POSSIBLE_DECLARE is 1 and shows Obj_Button[1] alone. A state past the end of the array
        // shows no button.
        for (var i = 0; i < Obj_Button.Length; i++) Obj_Button[i]?.IsActive = i == (int)searchState;
    }

    /// <summary>
    /// UIGuildTotalInfo listens for this and opens its window of another guild with the record.
    /// </summary>
    public void Onclick_SearchItem() => BroadCastMessenger<G_GUILD_INFO>.Broadcast(BCMsgID.UI_CLICK_OTHER_GUILD_INFO, guildInfo);

    // ---- declaring ----

    public void Onclick_Declare() => UIController.Instance?.GuildPopup(GUILD_POPUP_TYPE.WAR_DECLARE, guildName, Declare_Yes, Declare_No);

    /// <summary>Declares war. Something may have happened since the row was drawn. After a refusal the question stays.</summary>
    void Declare_Yes()
    {
        // The first three cases mean that the row is out of date, so they also search for the
        // guild again. The later ones only give the reason.
        if (Guild.mSendWarName.Contains(guildName)) RefuseAndRenew(10688, AllTribes);
        else if (Guild.mRecvWarName.Contains(guildName)) RefuseAndRenew(10689, AllTribes);
        else if (Guild.mWarName.Contains(guildName)) RefuseAndRenew(10690, AllTribes);
        else if (IsFull(guildInfo.mRecvWarName)) Refuse(10691);
        else if (IsFull(Guild.mSendWarName) || IsFull(Guild.mWarName)) Refuse(10692);
        else if (Guild.mAllianceName.Contains(guildName)) Refuse(10693);
        else
        {
            Network.T_GUILD_WAR_ASK(guildName);
            Declare_No();
        }
    }

    static void Declare_No() => UIController.Instance?.ClearPopup();

    /// <summary>
    /// A free place is an empty string: two names and one empty string are not full.
    /// </summary>
    static bool IsFull(string[] wars) => !wars.Contains("");

    static void Refuse([TextId] int reason) => S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(reason);

    void RefuseAndRenew([TextId] int reason, int tribes)
    {
        Refuse(reason);
        Network.T_GUILD_SEARCH(guildName, tribes, 1);
    }

    public void Onclick_CancelDeclare()
    {
        // A sent declaration has its time at the same index in mSendWarTime. It can be taken back
        // once Days is at least 1; at 0 it is refused.
        var place = Array.IndexOf(Guild.mSendWarName, guildName);
        // Looked at before the missing place, so that a declaration that has meanwhile become a
        // war gets its own message and not the general one.
        if (place >= 0 && Get_PastTime(Guild.mSendWarTime[place]).Days <= 0) Refuse(10685);
        else if (Guild.mWarName.Contains(guildName)) RefuseAndRenew(10686, AllTribes);
        else if (place < 0) Refuse(10687);
        else Network.T_GUILD_WAR_CANCEL(guildName);
    }

    // ---- taking a war up ----

    public void Onclick_AcceptWar()
    {
        // The declaration must still be among those received, and both guilds need a free place in
        // mWarName.
        if (!Guild.mRecvWarName.Contains(guildName)) RefuseAndRenew(10694, OwnTribe);
        else if (Guild.mWarName.Contains(guildName)) RefuseAndRenew(10690, OwnTribe);
        else if (IsFull(guildInfo.mWarName)) Refuse(10695);
        else if (IsFull(Guild.mWarName)) Refuse(10696);
        else
        {
            // Removed before the answer is sent, whatever comes of it.
            Preferences.Delete(EncodingPlayerPrefs_Hangeul(guildName));
            Network.T_GUILD_WAR_ANSWER(guildName);
        }
    }
}
