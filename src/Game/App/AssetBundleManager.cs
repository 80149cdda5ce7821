namespace Vantor.Game;

/// <summary>
/// Brings the downloaded content up to date and opens all of it. The layout has its widgets; whoever starts it is told
/// how it ended.
/// </summary>
public sealed partial class AssetBundleManager : Component
{
    public enum CDN_TYPE { Korea, Taiwan, Global }

    public const int REQ_DELAY_THRESHOLD = 120;                      // seconds that one bundle may take, with all its failures
    public const string BUNDLE_CTRL_FILE_NAME = "Android";

    // Codes of what can go wrong, for the one who started the download.
    const int ListsFailed = -1, LoadingFailed = -3;

    /// <summary>The object with bar and percentage.</summary>
    public SceneObject? ProgressParent;

    /// <summary>The label that says what is going on.</summary>
    public SceneObject? GoConnectText;

    /// <summary>The object that gets the agreement and the question before a download.</summary>
    public SceneObject? RootUI;

    public Label? ProgressByteLabel;
    public Label? TextLabel;
    public ProgressBar? slider;

    readonly List<VynBundleInfo> mAssetBundleList = [];
    Action<int>? _OnDownloadComplete;
    string mURL_02 = "";
    bool mBundleLoadCompleted;

    public static string CDN_AddressString(CDN_TYPE type) => type switch
    {
        CDN_TYPE.Korea => S00_APP_DEF.Settings.Bundles.Korea,
        CDN_TYPE.Taiwan => S00_APP_DEF.Settings.Bundles.Taiwan,
        CDN_TYPE.Global => S00_APP_DEF.Settings.Bundles.Global,
        _ => "",
    };

    public static string CDN_Test_AddressString(CDN_TYPE type) => type switch
    {
        CDN_TYPE.Korea => S00_APP_DEF.Settings.Bundles.KoreaTest,
        CDN_TYPE.Taiwan => S00_APP_DEF.Settings.Bundles.TaiwanTest,
        CDN_TYPE.Global => S00_APP_DEF.Settings.Bundles.GlobalTest,
        _ => "",
    };

    /// <param name="onDownloadComplete">Gets 0 when everything is there, else a number below it.</param>
    public void DownloadAssetBundles(Action<int> onDownloadComplete)
    {
        _OnDownloadComplete = onDownloadComplete;
        CleanupBundles();
        StopRoutines();
        if (!S00_APP_DEF.ASSET_BUNDLE_MODE)
        {
            OnBundleDownloadComplete(0);
            return;
        }
        var address = S00_APP_DEF.CDN_LIVE_ADDRESS_CHECK ? CDN_AddressString(CDN_TYPE.Korea) : "";
        mURL_02 = (address == "" ? CDN_Test_AddressString(CDN_TYPE.Korea) : address) + "Android/";
        if (Preferences.GetInt(GameUseServicePanel.Accepted) == 1)
        {
            StartBundleDownload();
            return;
        }
        GoConnectText?.Hide();
        Show("TITLE/GameUseAgreePanel");
    }

    /// <summary>Begins the download. The agreement calls it too, when the player agrees.</summary>
    public void StartBundleDownload()
    {
        GoConnectText?.Show();
        TextLabel?.Text = VynStringTable.Get(1);                     // it is being prepared
        mAssetBundleList.Clear();
        mBundleLoadCompleted = false;
        this.StartThrowingCoroutine(ReadLists(), failure =>
        {
            if (failure is null) return;
            Log.Failure(failure, "Asking what there is to download");
            OnError(ListsFailed);
        });
    }

    /// <summary>Ends everything that came out of bundles.</summary>
    public static void CleanupBundles()
    {
        var bundles = S01_GLOBAL_OBJECT.Instance.New_AssetBundles;
        foreach (var bundle in bundles.Values) bundle.Dispose();
        bundles.Clear();
    }

    SceneObject? Show(string template)
    {
        if (AssetLoad.LoadResource<SceneObject>(template)?.Copy() is not { } shown) return null;
        UtilitySetting.AttachObj(shown, RootUI);
        return shown;
    }

    void OnError(int errNo)
    {
        GoConnectText?.Hide();
        ProgressParent?.Hide();
        OnBundleDownloadComplete(errNo);
    }

    void OnBundleDownloadComplete(int ret) => _OnDownloadComplete?.Invoke(ret);
}
