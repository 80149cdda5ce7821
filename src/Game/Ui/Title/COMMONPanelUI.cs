namespace Vantor.Game;

/// <summary>Lies over all panels of the title scene: a cover that clears at each new step, and a line for what went wrong.</summary>
public sealed class COMMONPanelUI : UIObj
{
    const float labelLimitShowTime = 4, Rounding = 0.001f;       // seconds

    public Widget? CoverTex;
    public Label? ExceptionLabel;
    public Sprite? ExceptionBand;

    /// <summary>The pace of fades and of the line's time; 1 is the usual one.</summary>
    public float speed = 1;

    float alpha;
    bool fadeInAction, fadeOutAction;
    Color col;
    bool isShowLabel;
    float deltaTime;                                             // how long the line has been there

    public override void Initialize(int depth)
    {
        col = CoverTex?.Color ?? default;
        Cover();
        setactivate(true);
        base.Initialize(depth);
    }

    /// <summary>Shows a text for its full time, also one that takes the place of another.</summary>
    public void SetLabelText(string text, Color color)
    {
        Write(text, color);
        (isShowLabel, deltaTime) = (true, -Passed);              // the running frame began before it
    }

    void Write(string text, Color color)
    {
        UtilitySetting.SET_LABEL(ExceptionLabel, text, color);
        if (ExceptionLabel is not null) ExceptionBand?.Width = (int)ExceptionLabel.TextWidth + Notices.FadingEnds;
        ExceptionBand?.Object.IsActive = text != "";
    }

    public void FADE_IN() => (alpha, fadeInAction, fadeOutAction) = (0, true, false);

    public void FADE_OUT() => (alpha, fadeInAction, fadeOutAction) = (1, false, true);

    float Passed => speed * UtilitySetting.GLOBAL_DELTA_T * Clock.FrameTime;

    protected override void Step()
    {
        var passed = Passed;
        if (fadeInAction || fadeOutAction)
        {
            alpha = Math.Clamp(alpha + (fadeInAction ? passed : -passed), 0, 1);
            if (alpha == (fadeInAction ? 1 : 0)) fadeInAction = fadeOutAction = false;
            Cover();
        }
        if (!isShowLabel || (deltaTime += passed) < labelLimitShowTime - Rounding) return;
        Write("", Color.White);
        isShowLabel = false;
    }

    void Cover() => CoverTex?.Color = col.WithAlpha(alpha);
}
