namespace Vantor.Desktop;

/// <summary>The clock of a game that is filmed: it stands still while a picture is drawn and written, so that the film misses nothing.</summary>
/// <param name="every">Seconds from one picture to the next.</param>
sealed class FilmTime(float every) : TimeProvider
{
    long passed;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref passed);

    /// <returns>The seconds that the next frame stands for.</returns>
    public double Pass(double seconds)
    {
        var shown = Math.Min(seconds, Math.Min(every, 1.0 / FrameClock.FramesPerSecond));       // blows land in a single frame of a motion
        Interlocked.Add(ref passed, (long)(shown * TimeSpan.TicksPerSecond));
        return shown;
    }
}
