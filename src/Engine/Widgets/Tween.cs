namespace Vantor.Engine;

public enum TweenRepeat { Once, Loop, PingPong }

/// <summary>
/// Moves a value of its object from one end to the other. It runs while it is enabled; disabling keeps what is reached.
/// Setting its ends starts nothing.
/// </summary>
public abstract class Tween : Component
{
    /// <summary>Seconds from one end to the other.</summary>
    public float Duration = 1;

    /// <summary>Seconds after enabling before it moves.</summary>
    public float Delay;

    public TweenCurve Curve;
    public TweenRepeat Repeat;

    /// <summary>Run when a tween that does not repeat reached its end.</summary>
    public CallbackList Finished = new();

    float time;                          // seconds on the way; beyond the duration on the way back
    float waited;

    /// <summary>Puts the value at its beginning. A running tween goes on from there.</summary>
    public void ResetToBeginning()
    {
        time = waited = 0;
        Apply(Curve.At(0));
    }

    /// <summary>Runs towards the end from where it stands; at the end it stays.</summary>
    public void PlayForward() => IsEnabled = true;

    protected override void Enabled()
    {
        waited = 0;
        Apply(Curve.At(Duration <= 0 ? 0 : ShareOfTime()));
    }

    protected override void Animate()
    {
        waited += Clock.FrameTime;
        if (waited <= Delay) return;
        time += Clock.FrameTime;
        if (Repeat == TweenRepeat.Once && time >= Duration)
        {
            time = Duration;
            Apply(Curve.At(1));
            IsEnabled = false;
            Finished.Run(Object);
            return;
        }
        Apply(Curve.At(Duration <= 0 ? 1 : ShareOfTime()));
    }

    float ShareOfTime()
    {
        if (Repeat == TweenRepeat.Loop) time %= Duration;
        if (Repeat == TweenRepeat.PingPong) time %= 2 * Duration;
        return time <= Duration ? time / Duration : 2 - time / Duration;
    }

    /// <param name="share">Of the way from one end to the other; some curves go a little beyond.</param>
    protected abstract void Apply(float share);
}
