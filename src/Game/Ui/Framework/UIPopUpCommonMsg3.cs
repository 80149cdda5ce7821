namespace Vantor.Game;

/// <summary>A line for news that may not be missed: it stays some seconds, and the next one waits for it.</summary>
public sealed class UIPopUpCommonMsg3 : Component
{
    public Label? LBMsg;
    public Sprite? USBG;

    /// <summary>Opacity that is lost in a second.</summary>
    public float FadeoutValue = 1;

    /// <summary>Whether the line shows a message.</summary>
    public bool IsExcuteMsg { get; private set; }

    protected override void Created() => USBG.FillFromDownload("UI_IMG_SYSTEM_MESSAGE");

    public void SetMessage(string text)
    {
        SetMessage(text, Color.White);
        Log.Detail("2msg");
    }

    public void SetMessage(string text, Color colr)
    {
        UtilitySetting.SET_LABEL(LBMsg, text, colr);
        USBG?.Color = Color.White;
        if (LBMsg is not null) USBG?.Width = (int)LBMsg.TextWidth + Notices.FadingEnds;
        IsExcuteMsg = true;
        Object.Show();
    }

    protected override void Enabled()
    {
        IsExcuteMsg = true;
        CallAfter(3, FadeOut, every: 0.1f);
    }

    void FadeOut()
    {
        if (!Notices.Fade(LBMsg, USBG, FadeoutValue)) Object.Hide();
    }

    protected override void Disabled()
    {
        CancelCalls(FadeOut);
        IsExcuteMsg = false;
    }
}
