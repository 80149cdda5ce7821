/*
 * Fills one row of the server list and, when the row is clicked, hands the server number kept from
 * the last filling to the title panel, which looks that server up and shows it as chosen.
 */
namespace Vantor.Game;

/// <summary>A server's row in the list.</summary>
public sealed class ServerInfoUI : Component
{
    public Widget? RecommandSpr, SelectSpr;
    public Label? NameLabel, StateLabel;

    int realServerNum;

    public void SetServerInfoData(int recommnad, int select, string name, int state, bool isActivateCollider, int ServerNum)
    {
        // The server's own number, not the row's place, because SetSelectServer searches its list
        // by number.
        realServerNum = ServerNum;
        RecommandSpr?.Object.IsActive = recommnad == 1;
        SelectSpr?.Object.IsActive = select == 1;
        UtilitySetting.SET_LABEL_FIXCOLOR(NameLabel, name);
        UIController.Screen<TITLEPanelUI>()?.SetServerStateLabel(StateLabel, state);
        NameLabel?.Object.IsActive = name != "";
        StateLabel?.Object.IsActive = name != "";
        Object.Get<BoxCollider>()?.IsEnabled = isActivateCollider;
        Object.IsActive = isActivateCollider;                    // a row without a server has no frame either
    }

    public void OnClickServerSelect()
    {
        TITLEPanelUI.Click();
        UIController.Screen<TITLEPanelUI>()?.SetSelectServer(realServerNum);
    }
}
