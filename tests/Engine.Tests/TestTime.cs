namespace Vantor.Engine.Tests;

/// <summary>A clock that only moves when a test says so. It starts at noon of 1 March 2024, UTC.</summary>
public sealed class TestTime : TimeProvider
{
    public DateTimeOffset Now { get; set; } = new(2024, 3, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Seconds that pass whenever the program looks how long something took: as if its work were that slow.</summary>
    public double Look { get; set; }

    long ticks;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => ticks += TimeSpan.FromSeconds(Look).Ticks;
    public override DateTimeOffset GetUtcNow() => Now;

    public void Pass(double seconds)
    {
        ticks += TimeSpan.FromSeconds(seconds).Ticks;
        Now += TimeSpan.FromSeconds(seconds);
    }
}
