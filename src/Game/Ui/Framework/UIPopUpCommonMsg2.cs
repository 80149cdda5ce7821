/*
 * Shows a text on a banner for seven seconds. SetMessage sets the text and shows the object;
 * Enabled then starts both rods from their beginning and sets the call that hides it again.
 * LateStep fits the clip to the rods as they move. Disabled clears IsExcuteMsg, for which
 * UIPopupQueueMsg waits before it hands over the next text.
 */
namespace Vantor.Game;

/// <summary>News on a banner, whose two rods roll it open from the middle.</summary>
public sealed class UIPopUpCommonMsg2 : Component
{
    /// <summary>The panel that shows silk and text as far as the banner is open.</summary>
    public Panel? panel;

    public Label? LBMsg;
    public PositionTween? TPScrollLeft, TPScrollRight;
    public Sprite? spbg_1, spgb_2, scroll_Left, scroll_Right;

    /// <summary>Whether the banner shows a message.</summary>
    public bool IsExcuteMsg { get; private set; }

    protected override void Created()
    {
        // A 2 anywhere in the object's name picks the other pictures, so renaming the object can
        // change its look.
        var isPlain = Object.Name.Contains('2');
        spbg_1.FillFromDownload(isPlain ? "UI_IMG_SCROLL02" : "UI_IMG_SCROLL04");
        spgb_2.FillFromDownload(isPlain ? "UI_IMG_SCROLL02" : "UI_IMG_SCROLL04");
        scroll_Left.FillFromDownload(isPlain ? "UI_IMG_SCROLL01" : "UI_IMG_SCROLL03");
        scroll_Right.FillFromDownload(isPlain ? "UI_IMG_SCROLL01" : "UI_IMG_SCROLL03");
    }

    public void SetMessage(string text)
    {
        // A backslash and an n, two characters in the text, become one real line break.
        UtilitySetting.SET_LABEL_FIXCOLOR(LBMsg, text.Replace("\\n", "\n"));
        IsExcuteMsg = true;
        Object.Show();
    }

    protected override void Enabled()
    {
        IsExcuteMsg = true;
        Open(TPScrollLeft);
        Open(TPScrollRight);
        // Disabled does not cancel this call, so one left from an earlier opening could hide the
        // new banner too soon.
        CancelCalls(InActiveObject);
        CallAfter(7, InActiveObject);

        static void Open(PositionTween? rod)
        {
            rod?.ResetToBeginning();
            rod?.PlayForward();
        }
    }

    protected override void LateStep()
    {
        if (panel is null || TPScrollLeft is null || TPScrollRight is null) return;
        // Z is the width of the clip: rods at -200 and 200 leave 400 open.
        panel.ClipRegion = panel.ClipRegion with { Z = TPScrollRight.Object.LocalPosition.X - TPScrollLeft.Object.LocalPosition.X };
    }

    void InActiveObject() => Object.Hide();

    protected override void Disabled() => IsExcuteMsg = false;
}
