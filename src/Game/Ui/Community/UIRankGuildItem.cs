/*
 * Shows one guild of the ranking and sends the player's application to it, or the withdrawal, to
 * the server. Set_GuildItem stores the guild's values and sets labels, marks and button from them
 * and from the player's own record. Onclick_Permit checks the stored values against that record
 * again, since it may have changed after the row was filled.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A guild in the ranking. Whoever has none can apply to it, or withdraw that.</summary>
public sealed class UIRankGuildItem : Component
{
    const int DaysToWait = 4, AllTribes = 2;

    public Label? Lb_ItemName, Lb_Rank, Lb_Boss, Lb_MemberAmount, Lb_Permit;
    public Sprite? Sp_Rank, Sp_Amblem, Sp_GuildMark;

    /// <summary>The button to apply, and how it looks while that cannot be.</summary>
    public SceneObject?[] Obj_PermitButton = [];

    string guildName = "";
    int tribe, memberAmount, grade;

    static ref G_AVATAR_INFO Own => ref CurrentAvatar;

    bool IsFull => memberAmount >= Get_GuildMemberMaxAmount(grade);

    /// <summary>
    /// A leave time of 0 means no wait. At 3.9 days after leaving the player still has to wait, at
    /// 4.0 no longer.
    /// </summary>
    static bool HasJustLeft => Own.mGuildLeaveTime > 0 && Get_PastTime(Own.mGuildLeaveTime).TotalDays < DaysToWait;

    public void Set_GuildItem(in RANK_GUILD_INFO_FACTOR guildinfo, int rank)
    {
        (guildName, tribe, memberAmount, grade) = (guildinfo.mGuildName, guildinfo.mTribe, guildinfo.mPerson, guildinfo.mGrade);
        Lb_ItemName?.Text = $"{Label.Escape(guildName)} {Get_GuildGradeName(grade)}";
        Lb_Boss?.Text = CanViewVegabond(tribe) ? VynStringTable.Get(12192) : Label.Escape(guildinfo.mMaster);
        Lb_MemberAmount?.Text = $"{memberAmount}/{Get_GuildMemberMaxAmount(grade)}";
        ShowGuildMark(Sp_Amblem, Sp_GuildMark, tribe, guildinfo.mMarkSort, guildinfo.mMarkColor);
        ShowRank(Sp_Rank, Lb_Rank, rank, $"{rank}");
        var hasApplied = Own.mGuildNameForPermit != "";
        Lb_Permit?.Text = VynStringTable.Get(hasApplied ? 11112 : 11111);
        // The button works only for a player without a guild. If he has applied somewhere, it
        // works just in that guild's row, to withdraw, even when the guild is full; otherwise the
        // guild needs room, must be of his tribe, and his wait must be over.
        Active_PermitButton(Own.mGuildName == ""
            && (hasApplied ? Own.mGuildNameForPermit == guildName : !IsFull && tribe == Own.GetTribe_Look() && !HasJustLeft));
    }

    void Active_PermitButton(bool isPossiblePermit)
    {
        for (var i = 0; i < Obj_PermitButton.Length; i++) Obj_PermitButton[i]?.IsActive = i == (isPossiblePermit ? 0 : 1);
    }

    public void Onclick_GuildInfo()
    {
        if (Network.T_GUILD_SEARCH(guildName, AllTribes, 1)) GuildScreen.Cover(true);
    }

    /// <summary>Applies to the guild, or withdraws that. The row may be older than what has happened since.</summary>
    public void Onclick_Permit()
    {
        if (tribe != Own.GetTribe_Look()) Refuse(11113);
        else if (Own.mGuildName != "")
        {
            Refuse(11114);
            BroadCastMessenger.Broadcast(BCMsgID.UI_RESET_RANKING);
        }
        else if (Own.mGuildNameForPermit != "")
        {
            // A full guild does not hinder withdrawing an application made to it. The screen is
            // covered only if the request call returns true.
            if (IsFull && Own.mGuildNameForPermit != guildName) Refuse(11115);
            else if (Network.T_GUILD_PERMIT_CANCEL()) GuildScreen.Cover(true);
        }
        else if (IsFull) Refuse(11115);
        else if (HasJustLeft) Refuse(11116);
        else if (Network.T_GUILD_PERMIT(guildName)) GuildScreen.Cover(true);
    }

    static void Refuse([TextId] int reason) => S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(reason);
}
