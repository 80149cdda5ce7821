namespace Vantor.Game;

/// <summary>Who wants to join the player's guild.</summary>
public sealed class UIGuildPermitPopup : Component
{
    public UIGuildPermitPlayerScrollView? ScrollView;

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_GUILD_PERMIT_ANSWER, Server_PermitAnswer);

    public void ActivateUI()
    {
        Object.Show();
        ScrollView?.Reset();
    }

    public void OnClick_Close() => Object.Hide();

    void Server_PermitAnswer()
    {
        ScrollView?.Reset();
        BroadCastMessenger.Broadcast(BCMsgID.UI_GUILD_PERMITLIST_NEW);
    }
}
