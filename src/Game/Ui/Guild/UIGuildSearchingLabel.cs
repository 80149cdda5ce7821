/*
 * Runs a text through one, two and three dots: Step moves on once more than repeatTime has passed
 * since the last SetLabel, the modulo leads back to one dot, and enabling starts over.
 */
namespace Vantor.Game;

/// <summary>Says that the server searches, with one to three dots.</summary>
public sealed class UIGuildSearchingLabel : Component
{
    public string strLabel = "";
    public float repeatTime = 0.5f;              // seconds
    public Label? Lb_Str;

    static readonly string[] arr_dot = [".", "..", "..."];

    int index;
    double startTime;

    protected override void Enabled() => SetLabel(0);

    protected override void Step()
    {
        if (Clock.Time - startTime > repeatTime) SetLabel((index + 1) % arr_dot.Length);
    }

    void SetLabel(int dots)
    {
        (index, startTime) = (dots, Clock.Time);
        Lb_Str?.Text = strLabel + arr_dot[dots];
    }
}
