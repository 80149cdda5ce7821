namespace Vantor.Game;

/// <summary>Ends the game, or leads to the page where its players meet.</summary>
public sealed class UIPopupQuit : Component
{
    protected override void Step()
    {
        if (Input.WasKeyPressed(Key.Escape)) OnClose();
    }

    public void OnClose()
    {
        Object.Hide();
        BroadCastMessenger.Broadcast(BCMsgID.UI_OnCloseQuipPopup);
    }

    public void OnClickQuit() => App.Quit();

    public void OnClickCommunity()
    {
        BroadCastMessenger.Broadcast(BCMsgID.UI_OnCloseQuipPopup);
        WebPage.Open(S00_APP_DEF.Settings.CommunityPage);
    }
}
