namespace Vantor.ContentArt.Sounds;

/// <summary>Filters that colour a sound.</summary>
sealed partial class Wave
{
    public Wave LowPass(float frequency, float sharpness = 0.7f) => Filter(_ => frequency, sharpness, low: 1);

    public Wave HighPass(float frequency, float sharpness = 0.7f) => Filter(_ => frequency, sharpness, high: 1);

    public Wave BandPass(float frequency, float sharpness) => BandPass(_ => frequency, sharpness);

    /// <param name="frequency">The hertz at each moment, in seconds.</param>
    public Wave BandPass(Func<float, float> frequency, float sharpness) => Filter(frequency, sharpness, band: 1);

    /// <summary>Rounds off loud moments and warms up the rest.</summary>
    public Wave Drive(float strength)
    {
        foreach (ref var sample in samples.AsSpan()) sample = MathF.Tanh(sample * strength) / MathF.Tanh(strength);
        return this;
    }

    /// <summary>Sends a sound through the body of an instrument, which lifts up to four bands and lets a share of the rest past.</summary>
    public Wave Through(ReadOnlySpan<(float Frequency, float Sharpness, float Volume)> body, float past = 1)
    {
        var (stage, volumes) = (new Stage(), Vector4.Zero);
        for (var n = 0; n < body.Length; n++)
        {
            stage.Tune(n, body[n].Frequency, 1 / body[n].Sharpness);
            volumes[n] = body[n].Volume;
        }
        foreach (ref var sample in samples.AsSpan())
        {
            stage.Take(sample);
            sample = sample * past + Vector4.Dot(stage.Band, volumes);
        }
        return this;
    }

    /// <summary>
    /// The state of four filters side by side, and their last output. Each sample has to wait for the one before, so the way from one to the next is
    /// kept short.
    /// </summary>
    struct Stage
    {
        Vector4 damping, toBand, toLow, share, first, second;

        public Vector4 Low, Band;

        public void Tune(int n, float frequency, float damping)
        {
            var steepness = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, 18000) / Rate);
            var passed = 1 / (1 + steepness * (damping + steepness));
            this.damping = this.damping.WithElement(n, damping);
            share = share.WithElement(n, passed);
            toBand = toBand.WithElement(n, steepness * passed);
            toLow = toLow.WithElement(n, steepness * steepness * passed);
        }

        public void Take(float sample)
        {
            var left = new Vector4(sample) - second;
            var band = Vector4.FusedMultiplyAdd(toBand, left, share * first);
            Low = Vector4.FusedMultiplyAdd(toLow, left, Vector4.FusedMultiplyAdd(toBand, first, second));
            first = band + band - first;
            second = Low + Low - second;
            Band = band * damping;                           // as loud at its frequency as what went in
        }
    }

    /// <param name="low">The share that stays of all below the frequency; <paramref name="band"/> of that around it.</param>
    Wave Filter(Func<float, float> frequency, float sharpness, float low = 0, float band = 0, float high = 0)
    {
        const int samplesEach = 16;                          // between two looks at the frequency
        var (stage, last) = (new Stage(), 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % samplesEach == 0 && frequency((float)i / Rate) is var wanted && wanted != last) stage.Tune(0, last = wanted, 1 / sharpness);
            stage.Take(samples[i]);
            var (below, around) = (stage.Low.X, stage.Band.X);
            samples[i] = below * low + around * band + (samples[i] - around - below) * high;
        }
        return this;
    }
}
