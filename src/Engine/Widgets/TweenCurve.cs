namespace Vantor.Engine;

/// <summary>How a tween spreads its way over its time.</summary>
public enum TweenCurve
{
    Even,

    /// <summary>Begins slowly.</summary>
    In,

    /// <summary>Ends slowly.</summary>
    Out,

    /// <summary>Begins and ends slowly.</summary>
    InOut,

    /// <summary>Goes a little too far and comes back.</summary>
    Overshoot,

    /// <summary>Falls on its end and bounces off it, lower each time.</summary>
    Bounce,
}

static class TweenCurves
{
    /// <param name="time">The share of the time that has passed, from 0 to 1.</param>
    /// <returns>The share of the way.</returns>
    public static float At(this TweenCurve curve, float time)
    {
        var left = 1 - time;
        return curve switch
        {
            TweenCurve.In => time * time,
            TweenCurve.Out => 1 - left * left,
            TweenCurve.InOut => time * time * (3 - 2 * time),
            TweenCurve.Overshoot => 1 - left * left * (left - 1.7f * time),
            TweenCurve.Bounce => Bounced(time),
            _ => time,
        };
    }

    static float Bounced(float time)
    {
        // Four parabolas, each between two touches of the ground.
        const float step = 2.75f, height = 7.5625f;
        if (time < 1 / step) return height * time * time;
        if (time < 2 / step) return height * (time -= 1.5f / step) * time + 0.75f;
        if (time < 2.5f / step) return height * (time -= 2.25f / step) * time + 0.9375f;
        return height * (time -= 2.625f / step) * time + 0.984375f;
    }
}
