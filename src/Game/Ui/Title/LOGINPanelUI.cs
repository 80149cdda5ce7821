namespace Vantor.Game;

/// <summary>Signing in: by account and password, or on a phone by one of the platform's services.</summary>
public sealed class LOGINPanelUI : UIObj
{
    /// <summary>The name under which the account's ID is remembered.</summary>
    public const string StoredId = "mI_ID";

    /// <summary>The password's name among the secrets.</summary>
    public const string StoredPassword = "mI_PASSWORDID";

    public AccountLogin? TestLoginRoot;
    public PlatformLogin? LoginRoot;

    Routine? waiting;

    /// <summary>The account that was last signed in with.</summary>
    public string ID { get; private set; } = "";

    public string PW { get; private set; } = "";

    public override void Initialize(int depth)
    {
        TestLoginRoot?.Initialize();
        LoginRoot?.Initialize();
        setactivate(false);
        base.Initialize(depth);
        ShowForm(!S00_APP_DEF.SOCIAL_LOGIN_CHECK);
    }

    public override void ActivateUI()
    {
        setactivate(true);
        TestLoginRoot?.FillInputs();
    }

    public override void DeActivateUI() => setactivate(false);

    /// <param name="nextStep">0 signs in with what the platform told, 1 shows the form for account and password.</param>
    public void ChangeStep(int nextStep)
    {
        if (nextStep == 0) OnClickAccountLogin();
        else if (nextStep == 1) ShowForm(true);
        else Log.Warning($"Signing in has no step {nextStep}");
    }

    void ShowForm(bool isShown)
    {
        TestLoginRoot?.SetActive(isShown);
        LoginRoot?.SetActive(!isShown);
    }

    /// <summary>Keeps the account for the next start. Empty values change nothing.</summary>
    public void SetAccountData(string id, string pw)
    {
        if (id != "")
        {
            UtilitySetting.id = ID = id;
            Preferences.Set(StoredId, id);
        }
        if (pw != "") Secrets.Set(StoredPassword, PW = pw);
    }

    /// <summary>Goes on to the servers on a phone, as soon as a platform, or the guest's button, told who plays.</summary>
    public void OnClickAccountLogin()
    {
        if (S01_GLOBAL_OBJECT.Instance.mPRESENT_DEVICE_STATE != 1) return;
        StopRoutine(waiting);
        waiting = StartRoutine(SignInByPlatform());
    }

    IEnumerator<Wait> SignInByPlatform()
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        while (global.SocialID is null && !global.mGuest) yield return Wait.Frame;

        var result = LocateAnswer.Success;
        yield return Wait.For(FindServers(answer => result = answer));
        if (result == LocateAnswer.Success) global.PLAY_UI_EFFECT_SOUND(1);
        if (result == LocateAnswer.ClientRefused)
            UIController.Instance?.SetActiveQAPopup(QA_POPUP_TYPE.VERSION_INFO_ERROR, "", OpenStore, null);
    }

    static void OpenStore() =>
        WebPage.Open(S00_APP_DEF.STORE_PAGE_ADDRESS, static text => UIController.Instance?.loadPopupObj()?.setBottomMsg(text));

    /// <summary>Asks for the list of servers and goes on to it, or says why there is none.</summary>
    public static IEnumerator<Wait> FindServers(Action<int> done)
    {
        var result = LocateAnswer.Success;
        UIController.Instance?.SetActiveServerLoadingSequence(true);
        yield return Wait.For(S02_NETWORK_OBJECT.Instance.GetLocateInfo_2(answer => result = answer));
        UIController.Instance?.SetActiveServerLoadingSequence(false);

        done(result);
        if (result == LocateAnswer.Success) TitleController.Instance?.ChangeTitleStep(UtilitySetting.E_TITLESCENE_UI_TYPE.TITLE);
        else TitleController.Refuse(MessageOf(result));
    }

    /// <param name="result">One of <see cref="LocateAnswer"/>.</param>
    internal static string MessageOf(int result) => VynStringTable.Get(result switch
    {
        LocateAnswer.NoAddress => 100011,                        // "the servers cannot be found"
        LocateAnswer.Closed => 100013,                           // "closed for maintenance"
        LocateAnswer.ClientRefused => 100014,                    // "this version is too old"
        LocateAnswer.NoServers => 100015,                        // "no server is open"
        _ => 100012,                                             // "the connection failed"
    });
}
