namespace Vantor.ContentArt.Sounds;

/// <summary>What colours a sound.</summary>
sealed partial class Wave
{
    public Wave LowPass(float frequency, float sharpness = 0.7f) => Filter(_ => frequency, sharpness, low: 1);

    public Wave HighPass(float frequency, float sharpness = 0.7f) => Filter(_ => frequency, sharpness, high: 1);

    public Wave BandPass(float frequency, float sharpness) => BandPass(_ => frequency, sharpness);

    /// <param name="frequency">In hertz at each moment, in seconds.</param>
    public Wave BandPass(Func<float, float> frequency, float sharpness) => Filter(frequency, sharpness, band: 1);

    /// <summary>Rounds off loud moments and warms up the rest.</summary>
    public Wave Drive(float strength)
    {
        foreach (ref var sample in samples.AsSpan()) sample = MathF.Tanh(sample * strength) / MathF.Tanh(strength);
        return this;
    }

    /// <summary>Sends it through the body of an instrument, which lifts some bands and lets a share of the rest past.</summary>
    public Wave Through(ReadOnlySpan<(float Frequency, float Sharpness, float Volume)> body, float past = 1)
    {
        var stages = new Stage[body.Length];
        for (var n = 0; n < stages.Length; n++) stages[n].Tune(body[n].Frequency, 1 / body[n].Sharpness);
        foreach (ref var sample in samples.AsSpan())
        {
            var sum = sample * past;
            for (var n = 0; n < stages.Length; n++)
            {
                stages[n].Take(sample);
                sum += stages[n].Band * body[n].Volume;
            }
            sample = sum;
        }
        return this;
    }

    /// <summary>A filter's state, and what came out of it last.</summary>
    struct Stage
    {
        float steepness, damping, share, first, second;
        public float Low, Band, High;

        public void Tune(float frequency, float damping)
        {
            steepness = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, 18000) / Rate);
            this.damping = damping;
            share = 1 / (1 + steepness * (damping + steepness));
        }

        public void Take(float sample)
        {
            High = (sample - first * (damping + steepness) - second) * share;
            var band = first + steepness * High;
            Low = second + steepness * band;
            Band = band * damping;                           // as loud at its frequency as what went in
            (first, second) = (band + steepness * High, Low + steepness * band);
        }
    }

    /// <param name="low">How much of what lies below the frequency, around it and above it stays.</param>
    Wave Filter(Func<float, float> frequency, float sharpness, float low = 0, float band = 0, float high = 0)
    {
        const int samplesEach = 16;                          // between two looks at the frequency
        var stage = new Stage();
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % samplesEach == 0) stage.Tune(frequency((float)i / Rate), 1 / sharpness);
            stage.Take(samples[i]);
            samples[i] = stage.Low * low + stage.Band * band + stage.High * high;
        }
        return this;
    }
}
