/*
 * Shows name and state of the chosen server and remembers the state, so that a click on the way in
 * can be refused here before the title panel is asked to connect.
 */
namespace Vantor.Game;

/// <summary>Shows the chosen server, with the way in and the way to the others.</summary>
public sealed class TitleConnect : Component
{
    public Label? CurrServerNameLabel, CurrServerStateLabel;

    /// <summary>
    /// Minus one until a server is shown; a click then passes the check here and OnServerConnect
    /// decides by its own list.
    /// </summary>
    int serverStateIdx = -1;

    static TITLEPanelUI? Title => UIController.Screen<TITLEPanelUI>();

    public void SetCurrentServerInfo(string servername, int serverstate)
    {
        serverStateIdx = serverstate;
        UtilitySetting.SET_LABEL(CurrServerNameLabel, servername, Color.White);
        Title?.SetServerStateLabel(CurrServerStateLabel, serverstate);
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    public void OnClickConnect()
    {
        TITLEPanelUI.Click();
        if (serverStateIdx is 1 or 4 or 5) S01_GLOBAL_OBJECT.Instance.Refuse(100342);   // "cannot be entered now"
        else Title?.OnServerConnect();
    }

    public void OnClickServerChange()
    {
        TITLEPanelUI.Click();
        Title?.ChangeStep(1);
    }
}
