namespace Vantor.Engine;

/// <summary>
/// The program's clocks. Frame time is what game logic uses: it never passes more than a third of a second at once,
/// however long the machine stood still. Tests turn all of them by hand.
/// </summary>
public sealed class FrameClock(TimeProvider system)
{
    public const int FramesPerSecond = 30;

    /// <summary>Seconds that a frame may stand for at most. Whatever took longer is lost to the game.</summary>
    public const double LongestFrame = 0.33;

    readonly long started = system.GetTimestamp();
    long frameBegan;

    /// <summary>Number of the running frame; the first one is 1.</summary>
    public long Frame { get; private set; }

    /// <summary>Seconds that the running frame stands for.</summary>
    public float FrameTime { get; private set; } = 1f / FramesPerSecond;

    /// <summary>Seconds since the start, as the sum of all frame times.</summary>
    public double Time { get; private set; }

    /// <summary>Real seconds since the start, readable at any moment: for measuring what a step costs.</summary>
    public double RealTime => system.GetElapsedTime(started).TotalSeconds;

    /// <summary>Real seconds that the running frame has taken so far: whoever has more to do than fits leaves the rest for the next one.</summary>
    public float FrameCost => (float)system.GetElapsedTime(frameBegan).TotalSeconds;

    /// <summary>Real seconds that the last frame took until its picture was ready; after that it only waited for the screen.</summary>
    public float LastCost { get; private set; }

    public DateTime Local => system.GetLocalNow().DateTime;

    public DateTime Utc => system.GetUtcNow().UtcDateTime;

    /// <summary>Whether a moment is reached, give or take what adding up frame times loses.</summary>
    internal bool HasCome(double moment) => moment <= Time + 1e-4;

    /// <summary>Notes that all work of the frame is done.</summary>
    public void MarkReady() => LastCost = FrameCost;

    internal void Advance(double seconds)
    {
        Frame++;
        frameBegan = system.GetTimestamp();
        var passed = Math.Clamp(seconds, 0, LongestFrame);
        Time += passed;
        FrameTime = (float)passed;
    }
}
