namespace Vantor.ContentArt.Sounds;

/// <summary>
/// A thing that rings when it is struck. Each partial is a tone of its own that dies away: its frequency, volume and seconds are given as shares of
/// the whole's.
/// </summary>
sealed record Struck(params (float Frequency, float Volume, float Seconds)[] Partials)
{
    public static readonly Struck
        Bell = new((0.5f, 0.35f, 1), (1, 1, 0.9f), (1.003f, 0.6f, 0.9f), (1.19f, 0.4f, 0.6f), (1.5f, 0.25f, 0.5f), (2, 0.5f, 0.45f),
            (2.52f, 0.2f, 0.3f), (3.01f, 0.2f, 0.25f), (4.16f, 0.12f, 0.15f)),
        Chime = new((1, 1, 1), (1.002f, 0.5f, 1), (2.76f, 0.35f, 0.45f), (5.40f, 0.16f, 0.2f), (8.93f, 0.06f, 0.1f)),
        Glass = new((1, 1, 1), (2.32f, 0.5f, 0.7f), (4.25f, 0.3f, 0.45f), (6.63f, 0.16f, 0.3f)),
        Wood = new((1, 1, 1), (2.42f, 0.45f, 0.6f), (4.06f, 0.25f, 0.4f), (5.9f, 0.12f, 0.3f)),
        Blade = new((1, 0.7f, 1), (1.58f, 1, 0.8f), (2.24f, 0.8f, 0.9f), (2.91f, 0.7f, 0.6f), (3.87f, 0.6f, 0.5f),
            (5.13f, 0.5f, 0.4f), (6.78f, 0.35f, 0.25f)),
        Skin = new((1, 1, 1), (1.59f, 0.45f, 0.5f), (2.14f, 0.3f, 0.4f), (2.30f, 0.2f, 0.35f), (2.65f, 0.15f, 0.3f), (2.92f, 0.1f, 0.25f)),
        Stone = new((1, 1, 1), (1.83f, 0.7f, 0.7f), (2.71f, 0.5f, 0.5f), (4.4f, 0.3f, 0.3f));

    /// <summary>The volume below which a partial is left out, as nobody hears it.</summary>
    const float Silence = 1e-5f;

    /// <param name="slack">The share by which the tone begins higher: skins give way under a stick.</param>
    public Wave Hit(float frequency, float seconds, float slack = 0)
    {
        var wave = new Wave(seconds);
        var samples = wave.Samples;
        foreach (var (ratio, volume, length) in Partials)
        {
            if (frequency * ratio > Wave.Rate * 0.4f) continue;
            var (phase, fall) = (0f, MathF.Exp(-6.9f / (seconds * length * Wave.Rate)));
            var (loud, tight, give) = (volume, slack, MathF.Exp(-1 / (0.025f * Wave.Rate)));
            for (var i = 0; i < samples.Length && loud > Silence; i++)
            {
                samples[i] += MathF.Sin(phase) * loud;
                phase += frequency * ratio * (1 + tight) / Wave.Rate * MathF.Tau;
                if (phase >= MathF.Tau) phase -= MathF.Tau;
                (loud, tight) = (loud * fall, tight * give);
            }
        }
        return wave.Fade(0.0008f, 0.02f);
    }

    /// <summary>A big barrel drum, beaten softly.</summary>
    public static Wave Drum(float frequency, float seconds, Random chance) =>
        Skin.Hit(frequency, seconds, slack: 0.5f).Add(Wave.Noise(0.06f, chance).LowPass(700).Struck(0.002f, 0.05f), volume: 0.5f);
}
