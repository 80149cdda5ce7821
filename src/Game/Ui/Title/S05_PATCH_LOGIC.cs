namespace Vantor.Game;

/// <summary>
/// Prepares the game before its title: options, texts, the list of servers, the content. A failure ends in one popup
/// that starts over or opens the store.
/// </summary>
public sealed class S05_PATCH_LOGIC : Component
{
    [Required] public UIPopupOK MsgPopUp = null!;

    /// <summary>The text that says what is going on.</summary>
    public Label? TextLabel;

    protected override void Created()
    {
        S01_GLOBAL_OBJECT.Instance.mPRESENT_SCENE_NUMBER = 1;
        _ = new OptionData();
        VynLocalization.Initialize();
    }

    protected override void FirstRun() => StartRoutine(Prepare());

    IEnumerator<Wait> Prepare()
    {
        var result = LocateAnswer.Success;
        yield return Wait.For(S02_NETWORK_OBJECT.Instance.GetLocateInfo_2(answer => result = answer));
        if (result != LocateAnswer.Success)
        {
            SetActiveErrorPopUp(result, SetNetworkErrorMessage(result));
            yield break;
        }
        Log.Detail("The list of servers is there");
        IAPManager.Instance.Initialize();
        Scenes.Find<AssetBundleManager>()?.DownloadAssetBundles(OnBundleDownloadComplete);
    }

    /// <param name="ret">0, or a code below 0 of what failed.</param>
    public void OnBundleDownloadComplete(int ret)
    {
        if (ret == 0 && LoadData())
        {
            Log.Detail("Texts and tables are loaded");
            Scenes.Find<AssetBundleManager>()?.ForgetOldBundles();
            Scenes.Load("M02_LOGIN");
            return;
        }
        VynLocalization.Initialize();                            // the program's own words are there whatever failed
        SetActiveErrorPopUp(ret, SetNetworkErrorMessage(ret));
    }

    /// <summary>Takes texts and tables from the content.</summary>
    /// <returns>Whether all of them are there.</returns>
    public static bool LoadData()
    {
        lock (S03_DATA_OBJECT.Door) return VynLocalization.RESetup() && S03_DATA_OBJECT.Instance.Setup();
    }

    public string SetNetworkErrorMessage(int code) => UtilitySetting.SetNetworkErrorMessage(code);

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

    public void OpenMarket() => WebPage.Open(S00_APP_DEF.STORE_PAGE_ADDRESS, text => MsgPopUp.LBDesc_S?.Text = text);
}
