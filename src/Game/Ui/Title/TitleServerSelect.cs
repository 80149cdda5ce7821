/*
 * Spreads the title panel's servers over the fixed rows in the same order, so a row's place equals
 * the server's place in the panel's list, and moves the mark when another is chosen.
 */
namespace Vantor.Game;

/// <summary>The list of servers. It has as many rows as its layout.</summary>
public sealed class TitleServerSelect : Component
{
    public ServerInfoUI?[] ServerInfoUI = [];

    public void SetServerInfoData(SERVER_INFO[] serverInfos)
    {
        for (var i = 0; i < ServerInfoUI.Length; i++)
        {
            // Clears rows left from a longer list. State 8 is none that StateOf gives, so its
            // label becomes empty, and the false hides the row.
            if (i >= serverInfos.Length) ServerInfoUI[i]?.SetServerInfoData(0, 0, "", 8, false, 0);
            else
            {
                ref readonly var server = ref serverInfos[i];
                ServerInfoUI[i]?.SetServerInfoData(
                    server.mServerRecomand, 1, server.mServerName, server.mServerState, true, server.mServerNumber);
            }
        }
        Object.GetBelow<Grid>()?.ArrangeSoon();
    }

    /// <summary>Marks one row.</summary>
    public void SetSelectServer(int index)
    {
        // The index is a place in the list, not a server number; one without a row clears all
        // marks.
        for (var i = 0; i < ServerInfoUI.Length; i++) ServerInfoUI[i]?.SelectSpr?.Object.IsActive = i == index;
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    public void OnClickExit()
    {
        TITLEPanelUI.Click();
        UIController.Screen<TITLEPanelUI>()?.ChangeStep(0);
    }
}
