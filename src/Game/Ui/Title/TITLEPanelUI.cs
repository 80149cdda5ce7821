namespace Vantor.Game;

/// <summary>The game servers: the one that was last played on, or the list to choose from. Behind them wait the characters.</summary>
public sealed partial class TITLEPanelUI : UIObj
{
    const int ConnectView = 0, ListView = 1, ConnectNow = 2;
    const string StoredServer = "SERVER_IDX", HasChosenServer = "SERVER_SUM";

    public TitleConnect? TitleConnect;
    public TitleServerSelect? TitleServerSelect;
    public BoxCollider? connectBtnCollider;

    int serverIndex;

    /// <summary>The servers to choose from.</summary>
    public SERVER_INFO[] ServerInfos { get; private set; } = [];

    /// <summary>The place of the chosen server; the first when the list became shorter.</summary>
    public int currentSelectServerIndex => (uint)serverIndex < ServerInfos.Length ? serverIndex : 0;

    public override void Initialize(int depth)
    {
        serverIndex = Preferences.GetInt(StoredServer);
        S02_NETWORK_OBJECT.Instance.Close();
        setactivate(false);
        base.Initialize(depth);
    }

    public override void ActivateUI()
    {
        setactivate(true);
        var global = S01_GLOBAL_OBJECT.Instance;
        global.mPRESENT_SCENE_NUMBER = 1;
        S02_NETWORK_OBJECT.Instance.Close();
        ServerInfos = ListServers();
        ShowChosen();
        TitleServerSelect?.SetServerInfoData(ServerInfos);
        connectBtnCollider?.IsEnabled = true;

        if (Preferences.GetInt(GameUseServicePanel.Accepted) < 1 || Preferences.GetInt(HasChosenServer) == 0) ChangeStep(ListView);
        else if (global.changeCharacterStep >= 1)
        {
            if (global.changeCharacterStep is not (2 or 3)) global.changeCharacterStep = 0;
            ChangeStep(ConnectNow);
        }
        else ChangeStep(ConnectView);
        Preferences.Set(GameUseServicePanel.Accepted, 1);        // who got here has agreed
    }

    public override void DeActivateUI() => setactivate(false);

    void ShowChosen()
    {
        if (ServerInfos.Length == 0) return;
        ref readonly var server = ref ServerInfos[currentSelectServerIndex];
        TitleConnect?.SetCurrentServerInfo(server.mServerName, server.mServerState);
    }

    /// <param name="nextStep">0 shows the chosen server, 1 the list, 2 goes to the chosen server at once.</param>
    public void ChangeStep(int nextStep)
    {
        if (nextStep == ConnectNow) OnServerConnect();
        else if (nextStep is ConnectView or ListView)
        {
            TitleConnect?.SetActive(nextStep == ConnectView);
            TitleServerSelect?.SetActive(nextStep == ListView);
        }
        else Log.Warning($"The servers have no step {nextStep}");
    }

    public void OnClickServerChange()
    {
        Click();
        ChangeStep(ListView);
    }

    /// <summary>Leads back to the form, for who typed a wrong password.</summary>
    public void OnClickSignInAgain()
    {
        Click();
        S02_NETWORK_OBJECT.Instance.Close();
        TitleController.Instance?.ChangeTitleStep(UtilitySetting.E_TITLESCENE_UI_TYPE.LOGIN);
    }

    public void SetSelectServer(int realServerNumber)
    {
        Preferences.Set(HasChosenServer, 1);
        if (Array.FindIndex(ServerInfos, server => server.mServerNumber == realServerNumber) is >= 0 and var found)
            Preferences.Set(StoredServer, serverIndex = found);
        TitleServerSelect?.SetSelectServer(currentSelectServerIndex);
        ShowChosen();
        S01_GLOBAL_OBJECT.Instance.SelectRealServerNumber = realServerNumber;
        ChangeStep(ConnectView);
    }

    public void Quit() => App.Quit();

    public void OnClick_Advance_Reservation()
    {
        Click();
        WebPage.Open(S00_APP_DEF.Settings.RegistrationPage);
    }

    internal static void Click() => S01_GLOBAL_OBJECT.Instance.Click();
}
