using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A line that tells how a value changed. It rests for a moment, then it floats up and fades.</summary>
public sealed class UIEnhanceMsg : Component
{
    const float RestingSeconds = 0.7f, Rise = 85;

    public Label? LbText;
    public Sprite? USBG;
    public AlphaTween?[] TweenA = new AlphaTween?[2];
    public PositionTween? TweenP;

    public void SetMsg(int value, int prevalue, int afftervalue)
    {
        SET_LABEL_FIXCOLOR(LbText, VynStringTable.Get(
            prevalue > afftervalue ? 10529 : prevalue < afftervalue ? 10530 : 10531, value, Math.Abs(prevalue - afftervalue)));
        CallAfter((TweenP?.Duration ?? 0) + RestingSeconds, MovePosition);
    }

    /// <summary>Lets the line float away. Below the middle of the screen it stays, and none follows it.</summary>
    public void MovePosition()
    {
        if (TweenP is null) return;
        if (Object.Position.Y < 0)
        {
            TweenP.PlayForward();
            return;
        }
        (TweenP.From, TweenP.To) = (Vector3.Zero, new(0, Rise, 0));
        BroadCastMessenger.Broadcast(BCMsgID.UI_Enhance_Create);
        TweenP.ResetToBeginning();
        TweenP.PlayForward();
        foreach (var fade in TweenA) fade?.PlayForward();
        CallAfter(TweenA[0]?.Duration ?? 0, Destroy);
    }

    public void Destroy() => Object.Destroy();
}
