namespace Vantor.Game;

/// <summary>The sign of the high raid blinks faster the fuller it is; when it is full, it stays lit.</summary>
public sealed class UIRaidEnter : Component
{
    const int High = 2;

    AlphaTween? tween;
    Sprite? icon;

    /// <summary>Seconds of one blink.</summary>
    float Duration;

    protected override void Created() => (tween, icon) = (Object.Get<AlphaTween>(), Object.Get<Sprite>());

    protected override void Enabled()
    {
        Reset();
        Listen(BCMsgID.SERVER_R_HIGH_RAID_PLAYER_COUNT, SetIconTweenAlpha);
    }

    protected override void Disabled() => Reset();

    void Reset()
    {
        tween?.IsEnabled = false;
        icon?.Alpha = 1;
        Duration = 0;
    }

    /// <param name="per">How much of the raid is taken, from 0 to 1.</param>
    public void SetIconTweenAlpha(int type, float per)
    {
        if (type != High || tween is null) return;
        var duration = GetTweenDuration(per);
        if (duration == Duration) return;
        Duration = duration;
        tween.IsEnabled = duration > 0;
        if (duration == 0)
        {
            icon?.Alpha = 1;
            return;
        }
        (tween.Repeat, tween.Duration) = (TweenRepeat.PingPong, duration);
        tween.PlayForward();
    }

    /// <returns>0 for a raid that is full, or nearly.</returns>
    static float GetTweenDuration(float per) => per switch { <= 0 => 3, <= 0.31f => 2, <= 0.61f => 1, <= 0.91f => 0.5f, _ => 0 };
}
