namespace Vantor.Engine;

/// <summary>
/// Turns everything down for the moments in which too much sounds at once: peaks that are cut off crackle. What goes in comes
/// out two milliseconds later, so that it is softer before the peak arrives.
/// </summary>
public sealed class PeakLimiter
{
    const float Highest = 0.97f, Recovery = 1 / 6000f;
    const int Ahead = 96, Channels = 2;

    readonly float[] waiting = new float[Ahead * Channels];
    int place, held;
    float volume = 1, wanted = 1, step;

    /// <param name="samples">Left and right in turn; they are changed.</param>
    public void Process(Span<float> samples)
    {
        for (var i = 0; i + 1 < samples.Length; i += Channels)
        {
            var peak = Math.Max(Math.Abs(samples[i]), Math.Abs(samples[i + 1]));
            if (peak * wanted > Highest)
            {
                wanted = Highest / peak;
                step = Math.Max(step, (volume - wanted) / Ahead);
            }
            if (peak * wanted > Highest * 0.999f) held = Ahead;
            else if (held > 0) held--;
            else wanted = Math.Min(wanted + Recovery, 1);

            if (volume > wanted) volume = Math.Max(volume - step, wanted);
            else (volume, step) = (wanted, 0);

            (waiting[place], samples[i]) = (samples[i], waiting[place] * volume);
            (waiting[place + 1], samples[i + 1]) = (samples[i + 1], waiting[place + 1] * volume);
            place = (place + Channels) % waiting.Length;
        }
    }
}
