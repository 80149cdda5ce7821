namespace Vantor.Game;

/// <summary>
/// Asks for the agreement to the terms before the first download. It comes back at every start until the player has
/// seen the title.
/// </summary>
public sealed class GameUseServicePanel : Component
{
    /// <summary>The preference that is 1 once nobody needs to be asked.</summary>
    public const string Accepted = "GameUseServicePanel";

    const int RequiredMarks = 3, DayPush = 3, NightPush = 4;

    /// <summary>
    /// The ticks for the terms of service, the use of data, what to know before playing, and notices by day and by night. They count while they are
    /// shown.
    /// </summary>
    public Sprite?[] SelectCheckerSprs = [];

    public SceneObject? PushTip;
    public SceneObject? NightPushTip;
    public Label? MessageLb;

    public void OnEnableServiceGameCheck() => Toggle(0);
    public void OnEnableUserDataInfoCheck() => Toggle(1);
    public void OnEnableUserGameUseCheck() => Toggle(2);
    public void OnClickDayPushEnableCheck() => Toggle(DayPush);
    public void OnClickNightEnableCheck() => Toggle(NightPush);

    public void OnClickServiceUserBtn() => WebPage.Open(S00_APP_DEF.Settings.TermsPage, Say);
    public void OnClickUserDataInfoBtn() => WebPage.Open(S00_APP_DEF.Settings.PrivacyPage, Say);
    public void OnClickUserGameUseInfoBtn() => WebPage.Open(S00_APP_DEF.Settings.PlayPage, Say);

    /// <summary>Shows a page over the question, for whoever does not want to leave the game.</summary>
    public void CreateWebView(string address) => WebViewBG.Open(address, Object.Parent);

    void Say(string text) => MessageLb?.Object.Get<MessageClear>()?.SetLabel(text);

    public void OnClickPushServiceBtn() => Switch(PushTip);
    public void OnClickNightPushServiceBtn() => Switch(NightPushTip);

    void Toggle(int mark) => Switch(SelectCheckerSprs.ElementAtOrDefault(mark)?.Object);

    static void Switch(SceneObject? subject) => subject?.IsActive = !subject.IsActive;

    public void OnClickAllAgree()
    {
        foreach (var mark in SelectCheckerSprs) mark?.Object.Show();
        OnClickGameStart();
    }

    public void OnClickGameStart()
    {
        if (Enumerable.Range(0, RequiredMarks).All(IsTicked)) StartDownLoad();
        else Say(VynStringTable.Get(10381));                     // "please agree to the terms first"
    }

    void StartDownLoad()
    {
        var options = OptionData.Instance;
        options.OptionSetting.SetEnablePush(IsTicked(DayPush));
        options.OptionSetting.SetEnableNightPush(IsTicked(NightPush));
        options.SaveOptionSettingData();
        Object.Destroy();
        Scenes.Find<AssetBundleManager>()?.StartBundleDownload();
    }

    bool IsTicked(int mark) => SelectCheckerSprs.ElementAtOrDefault(mark) is { Object.IsActive: true };
}
