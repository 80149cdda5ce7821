/*
 * Shows the applicants and keeps them current: the server's answer is passed on as
 * UI_GUILD_PERMITLIST_NEW, which this popup hears itself, and so does UIGuildMemberTab, whose
 * member count may have changed.
 */
namespace Vantor.Game;

/// <summary>Who wants to join the player's guild.</summary>
public sealed class UIGuildPermitPopup : Component
{
    public UIGuildPermitPlayerScrollView? ScrollView;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_PERMIT_ANSWER, Server_PermitAnswer);
        Listen(BCMsgID.UI_GUILD_PERMITLIST_NEW, Reset);
    }

    public void ActivateUI()
    {
        Object.Show();
        Reset();
    }

    void Reset() => ScrollView?.Reset();

    public void OnClick_Close() => Object.Hide();

    static void Server_PermitAnswer() => BroadCastMessenger.Broadcast(BCMsgID.UI_GUILD_PERMITLIST_NEW);
}
