/*
 * Shows one found guild in a row, with the button that fits the player's application. SetItem
 * fills the texts and keeps the guild's name, and Get_JoinStateIndex chooses the button. The click
 * handlers use the kept name and look at the player's record again, since it can change after the
 * row was drawn.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A guild that was found. The player can apply to it, or withdraw that.</summary>
public sealed class UIGuildSearchItem : Component
{
    const int PERMIT_LIMIT_DAY = 4;

    /// <summary>
    /// These are places in Obj_JoinState, so its order must match them. Place 2 is not chosen here.
    /// </summary>
    const int Closed = 0, Open = 1, Applied = 3;

    public Sprite? Sp_GuildIcon, Sp_TribeBG;
    public Label? Lb_GuildName, Lb_BossName, Lb_GuildRank, Lb_MemberAmount;

    /// <summary>The buttons for what the player can do about the guild, by the state of his application.</summary>
    public SceneObject?[] Obj_JoinState = [];

    string guildName = "";

    /// <param name="index">Its place among all that were found.</param>
    public void SetItem(G_GUILD_INFO info, int index)
    {
        // An index past the end of the list brings a default value without names; the row is
        // hidden before anything below reads it.
        var isFound = info is { mGuildName: not (null or ""), mMemberName: not null };
        Object.IsActive = isFound;
        if (!isFound) return;
        guildName = info.mGuildName!;
        ShowGuildMark(Sp_TribeBG, Sp_GuildIcon, info);
        Lb_GuildName?.Text = $"{Label.Escape(guildName)} {Get_GuildGradeName(info.mGrade)}";
        Lb_BossName?.Text = Label.Escape(info.mMaster);
        Lb_GuildRank?.Text = VynStringTable.Get(10554, index + 1);
        Lb_MemberAmount?.Text = $"{info.mPerson} / {Get_GuildMemberMaxAmount(info.mGrade)}";
        var state = Get_JoinStateIndex(guildName, IsGuildFull(info));
        for (var i = 0; i < Obj_JoinState.Length; i++) Obj_JoinState[i]?.IsActive = i == state;
    }

    static int Get_JoinStateIndex(string name, bool isMax)
    {
        ref readonly var own = ref CurrentAvatar;
        // The wait counts only with a leave time above 0. Days holds whole days: 3 days and 23
        // hours give 3, which is below 4 and still closed.
        if (own.mGuildName != "" || isMax || own.mGuildLeaveTime > 0 && Get_PastTime(own.mGuildLeaveTime).Days < PERMIT_LIMIT_DAY) return Closed;
        if (own.mGuildNameForPermit == "") return Open;
        // One application blocks the others: while it is open, the rows of other guilds are
        // Closed.
        return own.mGuildNameForPermit == name ? Applied : Closed;
    }

    public void OnClick_JoinPermit()
    {
        if (guildName == "") return;
        if (CurrentAvatar.mGuildName != "") Global.SHOW_MESSAGE_1(10629);                // he has one
        else S02_NETWORK_OBJECT.Instance.T_GUILD_PERMIT(guildName);
    }

    public void OnClick_JoinPermitCancel()
    {
        if (guildName == "") return;
        if (CurrentAvatar.mGuildName != "") Global.SHOW_MESSAGE_1(10630);
        else if (CurrentAvatar.mGuildNameForPermit != "") S02_NETWORK_OBJECT.Instance.T_GUILD_PERMIT_CANCEL();
        else
        {
            // The row was out of date, so the search runs again; the screen is covered only if
            // SearchAnew returns true.
            Global.SHOW_MESSAGE_1(10631);                                                // there is none
            if (Object.GetAbove<UIGuildJoin>()?.SearchAnew() == true) GuildScreen.Cover(true);
        }
    }
}
