namespace Vantor.Game;

/// <summary>
/// Shows how long something still takes, with a bar and the seconds. In a popup, its end is the answer no. The
/// character's death ends it too.
/// </summary>
public sealed class UICommonGauge : Component
{
    const float FullBar = 10;                        // seconds; a shorter time begins with a part of the bar
    const int GuildSummon = 4;                       // the question that nothing but its time ends

    public ProgressBar? progressBar;
    public Label? delayTitleLabel;
    public Label? delayLabel;

    /// <summary>The frame of the gauge.</summary>
    public Sprite? spr;

    /// <summary>The popup that hears of the end. The scene's own gauge has none.</summary>
    public UIPopUpCommon? OwnerPopup { get; private set; }

    float maxDelayT, deltaT;
    int shownTenths;

    protected override void Created()
    {
        spr.FillFromDownload("UI_IMG_LOADING_BAR_BG");
        (progressBar?.Foreground as Sprite).FillFromDownload("UI_IMG_LOADING_BAR");
    }

    /// <summary>Gives the gauge to a popup. What ran before is over, and nobody hears of it.</summary>
    public void Initialize(UIPopUpCommon owner)
    {
        Object.Hide();
        OwnerPopup = owner;
    }

    /// <param name="delay">Seconds.</param>
    public void SetActive(bool active, float delay, string title)
    {
        maxDelayT = deltaT = delay;
        UtilitySetting.SET_LABEL_FIXCOLOR(delayTitleLabel, title);
        Show();
        Object.IsActive = active;
    }

    protected override void Enabled() => Listen(BCMsgID.UI_DEAD, reset);

    protected override void Step()
    {
        deltaT -= Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T;
        Show();
        if (deltaT <= 0) reset();
    }

    void Show()
    {
        progressBar?.Value = deltaT / MathF.Max(maxDelayT, FullBar);
        var tenths = (int)MathF.Ceiling(MathF.Max(deltaT, 0) * 10);
        if (shownTenths == tenths) return;
        shownTenths = tenths;
        UtilitySetting.SET_LABEL_FIXCOLOR(delayLabel, VynStringTable.Get(10929, tenths / 10f));      // "{0:0.0} s"
    }

    public void Reset() => reset();

    /// <summary>Ends the time. While the master of the guild waits for an answer, no gauge can be ended early.</summary>
    public void reset()
    {
        if (deltaT > 0 && UIController.Instance?.CurrActiveCommunityResponsePopupType == GuildSummon) return;
        Object.Hide();                               // first: the answer may begin another time
        OwnerPopup?.OnFinishGauge();
    }
}
