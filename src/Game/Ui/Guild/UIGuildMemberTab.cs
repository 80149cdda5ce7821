using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Who belongs to the player's guild, and who will lead it soon.</summary>
public sealed class UIGuildMemberTab : GuildTab
{
    public UIGuildMemberScrollview? Scrollview;
    public Label? DeclereStateLabel;

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public override void Init() => Scrollview?.Init();

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_EXPEL_SUCCESS, Server_Expel);
        Listen(BCMsgID.SERVER_R_GUILD_MASTER_DELEGATION_SUCCESS, ActivateUI);
        Listen(BCMsgID.UI_GUILD_PERMITLIST_NEW, ShowWhoCameOrWent);
    }

    public override void ActivateUI()
    {
        Object.Show();
        TakeOver();
        Server_Expel();
        UpdateGuildDeclereStateUI();
    }

    /// <summary>Makes the list anew when somebody was sent away. It knows of nobody whether he is here.</summary>
    void Server_Expel()
    {
        Scrollview?.Reset(Guild);
        StopRoutine(nameof(GuildMemberData.AskWhoIsHere));               // once is enough
        StartRoutine(GuildMemberData.AskWhoIsHere());
    }

    /// <summary>
    /// Makes the list anew when members came or went: others take people in and send them away as well. Whoever only applies is not in it.
    /// </summary>
    void ShowWhoCameOrWent()
    {
        if (Scrollview?.MemberCount != CountNames(Guild.mMemberName)) Server_Expel();
    }

    void UpdateGuildDeclereStateUI()
    {
        DeclereStateLabel?.Object.IsActive = Guild.mDelegationName != "";
        var left = SetRemainTime(Guild.mDelegationTime);
        DeclereStateLabel?.Text = left < TimeSpan.Zero ? "" : VynStringTable.Get(10625, Label.Escape(Guild.mDelegationName), TimeText(left));
    }

    static string TimeText(TimeSpan left) =>
        (left.Days > 0 ? VynStringTable.Get(10622, left.Days) + " " : "")
            + (left.Hours > 0 ? VynStringTable.Get(10623, left.Hours) + " " : "") + VynStringTable.Get(10624, left.Minutes);

    /// <summary>
    /// Makes the named successor master once the time has come, whoever looks first. To be called before anything else is asked: this waits for no
    /// answer, but is not sent while another one is due.
    /// </summary>
    public static void TakeOver()
    {
        if (GuildDeclereAvailable() && !S02_NETWORK_OBJECT.Instance.T_GUILD_MASTER_CHANGE()) Log.Detail("문주 위임 실패");
    }
}
