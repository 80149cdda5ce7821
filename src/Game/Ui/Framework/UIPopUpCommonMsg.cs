namespace Vantor.Game;

/// <summary>Says something for as long as it takes to read. A new message takes the place of the old one.</summary>
public sealed class UIPopUpCommonMsg : Component
{
    const float LettersRead = 20;                    // in a second

    public Label? LBMsg;
    public Sprite? USBG;

    /// <summary>Opacity that is lost in a second.</summary>
    public float FadeoutValue = 1;

    protected override void Created() => USBG.FillFromDownload("UI_IMG_SYSTEM_MESSAGE");

    public void SetMessage(string text) => SetMessage(text, Color.White);

    public void SetMessage(string text, Color colr)
    {
        UtilitySetting.SET_LABEL(LBMsg, text, colr);
        USBG?.Color = Color.White;
        if (LBMsg is not null) USBG?.Width = (int)LBMsg.TextWidth + Notices.FadingEnds;
        Object.Show();
        CancelCalls(FadeOut);
        CallAfter(Math.Max(1, text.Length / LettersRead), FadeOut, every: 0.07f);
    }

    void FadeOut()
    {
        if (!Notices.Fade(LBMsg, USBG, FadeoutValue)) Object.Hide();
    }

    protected override void Disabled() => CancelCalls(FadeOut);

    /// <summary>Hands a message that came with a change of scene on to the next one.</summary>
    protected override void Destroyed()
    {
        if (Object.IsActive && LBMsg is { Alpha: 1 }) S01_GLOBAL_OBJECT.Instance.InterruptedMessage = (LBMsg.Text, LBMsg.Color, Clock.Time);
    }
}
