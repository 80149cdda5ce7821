namespace Vantor.Game;

/// <summary>
/// Short messages to the player, from anywhere. The scene's widgets show them; where it has none, they are lost. Texts
/// may hold mark-up, so what players typed is escaped first.
/// </summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public Queue<string> Queue_Msg = [];                         // for the banner
    public Queue<string> Queue_Msg2 = [];                        // for the line below it
    public Queue<SCommonIconMsgData> Queue_Icon_Msg = [];

    /// <summary>Shows a message at once, for a moment. Without values the text is shown as it stands, with its braces.</summary>
    public void SHOW_MESSAGE_1([TextId] int localeCode, params ReadOnlySpan<object?> args) =>
        SHOW_MESSAGE_1(args.IsEmpty ? VynStringTable.Get(localeCode) : VynStringTable.Get(localeCode, args));

    public void SHOW_MESSAGE_1(string tMessage) => UIController.Instance?.PopUpCommonMsg?.SetMessage(tMessage);

    /// <summary>Shows a message at once, for a moment, in a colour: red is for refusals and warnings.</summary>
    public void SHOW_MESSAGE_2(string tMessage, Color colr) => UIController.Instance?.PopUpCommonMsg?.SetMessage(tMessage, colr);

    /// <summary>Says in red why something cannot be done.</summary>
    public void Refuse([TextId] int reason, params ReadOnlySpan<object?> args) =>
        SHOW_MESSAGE_2(args.IsEmpty ? VynStringTable.Get(reason) : VynStringTable.Get(reason, args), Color.Red);

    /// <summary>The message that a change of scene cut short, and when.</summary>
    internal (string Text, Color Color, double Time)? InterruptedMessage;

    /// <summary>Shows a message that the change of scene cut short: why the scene was left is still to be read in the next one.</summary>
    internal void ResumeMessage()
    {
        if (InterruptedMessage is var (text, color, time) && Clock.Time - time < 1) SHOW_MESSAGE_2(text, color);
        InterruptedMessage = null;
    }

    /// <summary>Shows a text on the banner, when it is its turn.</summary>
    public void SHOW_MESSAGE_3(string tMessage)
    {
        if (UIController.Instance?.PopUpCommonMsg2 is not null) Queue_Msg.Enqueue(tMessage);
    }

    /// <summary>Shows a text on the line below the banner, when it is its turn.</summary>
    public void SHOW_MESSAGE_4(string tMessage)
    {
        if (UIController.Instance?.PopUpCommonMsg3 is not null) Queue_Msg2.Enqueue(tMessage);
    }

    public void SHOW_ICON_MESSAGE(SCommonIconMsgData msgData)
    {
        if (UIController.Instance is not { } controller) return;
        controller.LoadCommonIconMsgPopup();
        Queue_Icon_Msg.Enqueue(msgData);
    }

    /// <summary>Shows a bar that tells how long something still takes.</summary>
    public void SHOW_GAUGE(float delaySecond, string title) => UIController.Instance?.commonGauge?.SetActive(true, delaySecond, title);
}
