namespace Vantor.ContentArt.Sounds;

/// <summary>Noises that many sounds are made of: moving air, cloth, gravel, water.</summary>
static class Noises
{
    /// <summary>Air that something cuts through; it is highest where the thing is fastest.</summary>
    public static Wave Whoosh(float seconds, float low, float high, Random chance, float middle = 0.55f)
    {
        var fastest = seconds * middle;
        return Wave.Noise(seconds, chance).BandPass(Frequency, 1.3f).BandPass(Frequency, 1.3f).Swell(fastest, 2.4f);

        float Frequency(float time)
        {
            var away = (time - fastest) / (seconds * 0.3f);
            return low + (high - low) * MathF.Exp(-away * away);
        }
    }

    /// <summary>Many small noises one after the other: cloth, paper, leaves, pebbles.</summary>
    /// <param name="grains">The number of small noises.</param>
    /// <param name="each">Seconds of each.</param>
    public static Wave Rustle(float seconds, int grains, float each, float frequency, float sharpness, Random chance)
    {
        var wave = new Wave(seconds);
        for (var i = 0; i < grains; i++)
        {
            var share = (i + chance.NextSingle()) / grains;
            var grain = Wave.Noise(each, chance).BandPass(frequency * (0.6f + 0.8f * chance.NextSingle()), sharpness).Struck(each * 0.15f, each);
            wave.Add(grain, share * (seconds - each), MathF.Sin(MathF.PI * share) * (0.3f + 0.7f * chance.NextSingle()));
        }
        return wave.LowPass(frequency * 2.5f);
    }

    /// <summary>Something soft and heavy that falls to the ground.</summary>
    public static Wave Thud(float frequency, float seconds, Random chance) =>
        Struck.Skin.Hit(frequency, seconds, slack: 1.2f)
            .Add(Wave.Noise(seconds, chance).LowPass(frequency * 7).Struck(0.002f, seconds * 0.5f), volume: 0.9f);

    /// <summary>Drops that fall into water: each rings like a bubble and rises.</summary>
    public static Wave Drops(float seconds, int drops, Random chance)
    {
        var wave = new Wave(seconds);
        for (var i = 0; i < drops; i++)
        {
            var (pitch, length) = (420 + 1300 * chance.NextSingle(), 0.03f + 0.05f * chance.NextSingle());
            var drop = Wave.Of(length, time => MathF.Sin(MathF.Tau * pitch * time * (1 + time / length * 0.35f))).Struck(0.002f, length);
            var share = MathF.Pow(chance.NextSingle(), 0.8f);
            wave.Add(drop, share * (seconds - length), (1 - share) * (0.3f + 0.7f * chance.NextSingle()));
        }
        return wave;
    }

    /// <summary>A throat: vocal folds that open slowly and clap shut, behind a mouth that lifts three bands.</summary>
    /// <param name="pitch">Hertz at a share of the whole, from 0 to 1.</param>
    /// <param name="mouth">The lowest band's frequency at a share of the whole.</param>
    /// <param name="rough">From a clear voice at 0 to a growl at 1, in which every second clap is weaker.</param>
    public static Wave Throat(float seconds, Func<float, float> pitch, Func<float, float> mouth, float rough, Random chance)
    {
        const float open = 0.6f;
        var (phase, jitter, strength, isSecond) = (0f, 0f, 1f, false);
        var voice = Wave.Of(seconds, time =>
        {
            phase += pitch(time / seconds) * (1 + jitter) / Wave.Rate;
            if (phase >= 1)
            {
                phase--;
                isSecond = !isSecond;
                jitter = rough * 0.3f * (chance.NextSingle() - 0.5f);
                strength = 1 - rough * (isSecond ? 0.45f : 0.2f * chance.NextSingle());
            }
            var pulse = phase < open ? 0.35f * MathF.Sin(MathF.PI * phase / open) : -1.8f * MathF.Exp(-14 * (phase - open));
            return strength * pulse + (0.05f + 0.5f * rough) * (0.2f + MathF.Abs(pulse)) * (chance.NextSingle() - 0.5f);
        });
        return voice.Copy().BandPass(time => mouth(time / seconds), 3)
            .Add(voice.Copy().BandPass(time => mouth(time / seconds) * 2.3f, 5), volume: 0.8f)
            .Add(voice.Copy().BandPass(2900, 4), volume: 0.35f)
            .Add(voice.LowPass(320), volume: 0.12f);
    }
}
