namespace Vantor.Game;

/// <summary>
/// Prepares the game before its title: options, texts, the list of servers, the content. A failure ends in one popup
/// that starts over or opens the store.
/// </summary>
public sealed class S05_PATCH_LOGIC : Component
{
    [Required] public UIPopupOK MsgPopUp = null!;

    /// <summary>Says what is going on.</summary>
    public Label? TextLabel;

    protected override void Created()
    {
        S01_GLOBAL_OBJECT.Instance.mPRESENT_SCENE_NUMBER = 1;
        _ = new OptionData();
        VynLocalization.Initialize();
        TextLabel?.Text = VynStringTable.Get(1);          // it is being prepared
    }

    protected override void FirstRun() => StartRoutine(Prepare());

    IEnumerator<Wait> Prepare()
    {
        var result = LocateAnswer.Success;
        yield return Wait.For(S02_NETWORK_OBJECT.Instance.GetLocateInfo_2(answer => result = answer));
        if (result != LocateAnswer.Success) SetActiveErrorPopUp(result, SetNetworkErrorMessage(result));
    }

    /// <param name="ret">0, or a code below 0 of what failed.</param>
    public void OnBundleDownloadComplete(int ret)
    {
        if (ret != 0)
        {
            SetActiveErrorPopUp(ret, SetNetworkErrorMessage(ret));
            return;
        }
        LoadData();
        Scenes.Load("M02_LOGIN");
    }

    /// <summary>Takes texts and tables from the content.</summary>
    public static void LoadData()
    {
        VynLocalization.RESetup();
        S03_DATA_OBJECT.ExplicitInit();
    }

    public string SetNetworkErrorMessage(int code) => VynStringTable.Get(code switch
    {
        LocateAnswer.NoAddress => 7,                                 // the address cannot be found
        LocateAnswer.ConnectionFailed or LocateAnswer.OtherStatus => 8,     // the connection failed
        LocateAnswer.Closed => 9,                                    // the servers rest
        LocateAnswer.ClientRefused => 10,                            // there is a newer version
        LocateAnswer.NoServers => 12,                                // no server is open
        _ => 13,                                                     // the content cannot be loaded
    });

    public void SetActiveErrorPopUp(int code, string msg)
    {
        TextLabel?.Object.Hide();
        var isOutdated = code == LocateAnswer.ClientRefused;
        MsgPopUp.LBTitle?.Text = VynStringTable.Get(isOutdated ? 3 : 5);
        MsgPopUp.LBDesc_B?.Text = VynStringTable.Get(isOutdated ? 4 : 6);      // "this version is too old", "it cannot start yet"
        MsgPopUp.LBButton?.Text = VynStringTable.Get(isOutdated ? 600002 : 600001);       // "open the store", "try again"
        MsgPopUp.SetButtonOnClick(isOutdated ? OpenMarket : ReStart);
        MsgPopUp.Object.Show();
        MsgPopUp.LBDesc_S?.Text = msg.Replace("\\n", "\n");
    }

    public void ReStart() => Scenes.Load("M00_LOGO");

    /// <summary>Opens the game's page in the store. An address of any other kind than a web page's is refused.</summary>
    public void OpenMarket()
    {
        if (Uri.TryCreate(S00_APP_DEF.STORE_PAGE_ADDRESS, UriKind.Absolute, out var page) && page.Scheme is "http" or "https")
            App.OpenAddress(page);
        else Log.Warning($"\"{S00_APP_DEF.STORE_PAGE_ADDRESS}\" is no address of a store page");
    }
}
