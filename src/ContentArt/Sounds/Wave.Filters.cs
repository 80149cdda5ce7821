namespace Vantor.ContentArt.Sounds;

/// <summary>What colours a sound.</summary>
sealed partial class Wave
{
    public Wave LowPass(float frequency, float sharpness = 0.7f) => Filter(_ => frequency, sharpness, static filter => filter.Low);

    public Wave HighPass(float frequency, float sharpness = 0.7f) => Filter(_ => frequency, sharpness, static filter => filter.High);

    public Wave BandPass(float frequency, float sharpness) => BandPass(_ => frequency, sharpness);

    /// <param name="frequency">In hertz at each moment, in seconds.</param>
    public Wave BandPass(Func<float, float> frequency, float sharpness) => Filter(frequency, sharpness, static filter => filter.Band);

    /// <summary>Lifts a band over everything else: the body of an instrument.</summary>
    public Wave Resonate(float frequency, float sharpness, float volume) => Add(Copy().BandPass(frequency, sharpness), volume: volume);

    /// <summary>Rounds off loud moments and warms up the rest.</summary>
    public Wave Drive(float strength)
    {
        foreach (ref var sample in samples.AsSpan()) sample = MathF.Tanh(sample * strength) / MathF.Tanh(strength);
        return this;
    }

    /// <summary>A filter's state, and what came out of it last.</summary>
    struct Stage
    {
        float first, second;
        public float Low, Band, High;

        public void Take(float sample, float steepness, float damping)
        {
            High = (sample - first * (damping + steepness) - second) / (1 + steepness * (damping + steepness));
            var band = first + steepness * High;
            Low = second + steepness * band;
            Band = band * damping;                           // as loud at its frequency as what went in
            (first, second) = (band + steepness * High, Low + steepness * band);
        }
    }

    Wave Filter(Func<float, float> frequency, float sharpness, Func<Stage, float> result)
    {
        const int samplesEach = 16;                          // between two looks at the frequency
        var (stage, steepness) = (new Stage(), 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % samplesEach == 0) steepness = MathF.Tan(MathF.PI * Math.Clamp(frequency((float)i / Rate), 10, 18000) / Rate);
            stage.Take(samples[i], steepness, 1 / sharpness);
            samples[i] = result(stage);
        }
        return this;
    }
}
