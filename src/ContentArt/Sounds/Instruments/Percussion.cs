namespace Vantor.ContentArt.Sounds;

/// <summary>The drums and the bronze of an orchestra.</summary>
static class Percussion
{
    /// <summary>
    /// The tones of a thick skin over a barrel. The lowest one moves the most air and is gone first; the others ring on in the wood.
    /// </summary>
    static readonly Struck barrel = new(
        (1, 1, 0.6f), (1.51f, 0.5f, 1), (2.02f, 0.36f, 0.8f), (2.31f, 0.24f, 0.4f), (2.53f, 0.24f, 0.6f), (3.02f, 0.16f, 0.5f),
        (3.57f, 0.14f, 0.35f), (4.13f, 0.10f, 0.3f), (4.71f, 0.08f, 0.22f), (5.56f, 0.06f, 0.16f));

    /// <summary>A small drum under the hand.</summary>
    public static Wave HandDrum(Note note, Random chance) =>
        Struck.Skin.Hit(note.Frequency, 0.3f, slack: 0.12f)
            .Add(Wave.Noise(0.03f, chance).BandPass(1900, 1).Struck(0.001f, 0.028f), volume: 0.3f + 0.15f * note.Force);

    /// <summary>One big drum: soft sticks give a boom, hard ones a crack before it.</summary>
    public static Wave Drum(Note note, Random chance) =>
        barrel.Hit(note.Frequency * (0.99f + 0.02f * chance.NextSingle()), 1.3f, slack: 0.12f + 0.08f * note.Force)
            .Add(Wave.Noise(0.09f, chance).BandPass(420, 0.8f).Struck(0.002f, 0.08f), volume: 0.5f)
            .Add(Wave.Noise(0.03f, chance).BandPass(1500 + 300 * note.Force, 0.8f).Struck(0.001f, 0.025f), volume: 0.16f * note.Force);

    /// <summary>A row of drums, beaten by several people who are not quite together.</summary>
    public static Wave WarDrums(Note note, Random chance)
    {
        var wave = new Wave();
        for (var player = 0; player < 3; player++)
            wave.Add(Drum(note with { Frequency = note.Frequency * (0.95f + 0.05f * player) }, chance), player * 0.012f * chance.NextSingle(), 0.5f);
        return wave.Drive(0.8f);
    }

    /// <summary>A wide disc of bronze. Its low tones wake the high ones, which bloom after the blow and fade first.</summary>
    public static Wave Gong(float frequency, float seconds, Random chance)
    {
        const int tones = 64;
        var wave = new Wave(seconds);
        var samples = wave.Samples;
        for (var tone = 0; tone < tones; tone++)
        {
            var height = tone == 0 ? 1 : 1 + 0.31f * MathF.Pow(tone, 1.25f) * (1 + 0.2f * chance.NextSingle());
            if (frequency * height > 9000) break;
            var bloom = 0.004f + 0.012f * tone;
            var rise = 1 - MathF.Exp(-1 / (bloom * Wave.Rate));
            var fall = MathF.Exp(-6.9f / (seconds / (1 + 0.045f * tone) * Wave.Rate));
            var (volume, reached) = (1 / (1 + 0.11f * tone), 0f);
            var (turnX, turnY) = (MathF.Cos(frequency * height / Wave.Rate * MathF.Tau), MathF.Sin(frequency * height / Wave.Rate * MathF.Tau));
            var (x, y) = (1f, 0f);
            for (var i = 0; i < samples.Length; i++)
            {
                reached += (1 - reached) * rise;
                samples[i] += y * volume * reached;
                volume *= fall;
                (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
            }
        }
        return wave.Times(0.25f).Fade(0.001f, 0.3f);
    }

    /// <summary>A gong as small as a plate, whose tone rises after the blow.</summary>
    public static Wave SmallGong(float frequency, Random chance)
    {
        var wave = new Wave(1.3f);
        foreach (var (ratio, volume) in new[] { (1f, 1f), (1.98f, 0.45f), (2.74f, 0.5f), (3.9f, 0.3f), (5.3f, 0.2f) })
        {
            var phase = chance.NextSingle();
            wave.Add(Wave.Of(1.3f, time =>
            {
                phase += frequency * ratio * (1.07f - 0.07f * MathF.Exp(-time * 9)) / Wave.Rate;
                return MathF.Sin(phase % 1 * MathF.Tau) * MathF.Exp(-time * (3.2f + ratio));
            }), volume: volume * 0.5f);
        }
        return wave.Fade(0.001f, 0.05f);
    }

    /// <summary>Two bowls of thin bronze that clash.</summary>
    public static Wave Cymbals(Random chance) =>
        Wave.Noise(1.4f, chance).HighPass(3400).LowPass(8500).Struck(0.002f, 1.3f)
            .Add(Struck.Blade.Hit(1830, 0.9f), volume: 0.10f).Add(Struck.Blade.Hit(2470, 0.7f), volume: 0.10f);

    public static Wave Rattle(Random chance) => Wave.Noise(0.09f, chance).BandPass(4800, 2).LowPass(9000).Struck(0.018f, 0.07f);
}
