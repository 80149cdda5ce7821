namespace Vantor.Game;

/// <summary>Shows how long something still takes, with a bar and the seconds. The character's death ends it.</summary>
public sealed class UICommonGauge : Component
{
    const float FullBar = 10;                        // seconds; a shorter time begins with a part of the bar

    public ProgressBar? progressBar;
    public Label? delayTitleLabel;
    public Label? delayLabel;

    /// <summary>The frame.</summary>
    public Sprite? spr;

    float maxDelayT, deltaT;

    protected override void Created()
    {
        spr.FillFromDownload("UI_IMG_LOADING_BAR_BG");
        (progressBar?.Foreground as Sprite).FillFromDownload("UI_IMG_LOADING_BAR");
    }

    public void SetActive(bool active, float delay, string title)
    {
        maxDelayT = deltaT = delay;
        UtilitySetting.SET_LABEL_FIXCOLOR(delayTitleLabel, title);
        Object.IsActive = active;
    }

    protected override void Enabled() => BroadCastMessenger.AddListener(BCMsgID.UI_DEAD, reset);

    protected override void Disabled() => BroadCastMessenger.RemoveListener(BCMsgID.UI_DEAD, reset);

    protected override void Step()
    {
        deltaT -= Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T;
        progressBar?.Value = deltaT / MathF.Max(maxDelayT, FullBar);
        UtilitySetting.SET_LABEL_FIXCOLOR(delayLabel, VynStringTable.Get(10929, MathF.Max(deltaT, 0)));      // "{0:0.0} s"
        if (deltaT <= 0) reset();
    }

    void reset() => Object.Hide();
}
