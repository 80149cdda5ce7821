namespace Vantor.ContentArt.Sounds;

/// <summary>Measures how loud people find a sound, in decibels below full scale, and brings it to a level.</summary>
static class Loudness
{
    /// <summary>The highest value of a sample. Packing adds up to a decibel, and one more stays free.</summary>
    public const float Ceiling = 0.79f;

    /// <summary>The samples between two moments, and the steps in a moment: ears judge short sounds by the energy of 0.4 seconds.</summary>
    const int Step = Wave.Rate / 20, StepsOfMoment = 8;

    /// <summary>The loudness of the loudest moment, in decibels.</summary>
    public static float OfLoudestMoment(params ReadOnlySpan<Wave> channels)
    {
        var energy = Energy(channels);
        var steps = new double[energy.Length / Step + 1];
        for (var step = 0; step < steps.Length; step++)
            foreach (var part in energy.AsSpan(step * Step, Math.Min(Step, energy.Length - step * Step))) steps[step] += part;

        var loudest = 0.0;
        for (var first = 0; first == 0 || (first + StepsOfMoment) * Step <= energy.Length; first++)
        {
            var sum = 0.0;
            foreach (var part in steps.AsSpan(first, Math.Min(StepsOfMoment, steps.Length - first))) sum += part;
            loudest = Math.Max(loudest, sum / (StepsOfMoment * Step));
        }
        return Decibels(loudest);
    }

    /// <summary>The loudness of the whole sound, in decibels.</summary>
    public static float Of(params ReadOnlySpan<Wave> channels) => Decibels(Energy(channels).Average());

    /// <summary>Makes a sound ready for the game: without rumble, hiss and clicks, at its level.</summary>
    public static Wave Finish(this Wave wave, float decibels) => wave.HighPass(35).Level(decibels).Trim().Fade();

    /// <summary>Brings the loudest moment to a level in decibels. Peaks that do not fit are turned down without being heard.</summary>
    public static Wave Level(this Wave wave, float decibels)
    {
        const int rounds = 4;                                // each round makes up for the loudness that the last one took by holding peaks down
        for (var i = 0; i < rounds; i++) wave.Times(MathF.Pow(10, (decibels - OfLoudestMoment(wave)) / 20)).Limit();
        return wave;
    }

    /// <summary>Turns the volume down around peaks that would be cut off, a moment before they come.</summary>
    public static void Limit(this Wave wave)
    {
        const int reach = Wave.Rate / 500;
        var samples = wave.Samples;
        var volumes = new float[samples.Length];
        Array.Fill(volumes, 1);
        var isLoud = false;
        for (var i = 0; i < samples.Length; i++)
        {
            if (MathF.Abs(samples[i]) <= Ceiling) continue;
            isLoud = true;
            var volume = Ceiling / MathF.Abs(samples[i]);
            foreach (ref var near in volumes.AsSpan(Math.Max(0, i - reach)..Math.Min(samples.Length, i + reach + 1))) near = Math.Min(near, volume);
        }
        if (!isLoud) return;

        var sum = 0f;
        for (var i = -reach; i < samples.Length; i++)
        {
            sum += volumes[Math.Min(i + reach, samples.Length - 1)];
            if (i > reach) sum -= volumes[i - reach - 1];
            if (i >= 0) samples[i] *= Math.Min(sum / Math.Min(i + reach + 1, 2 * reach + 1), 1);
        }
    }

    static float Decibels(double energy) => (float)(-0.691 + 10 * Math.Log10(Math.Max(energy, 1e-10)));

    /// <summary>The energy of each sample as ears weigh it: highs count more, the deepest lows not at all.</summary>
    static double[] Energy(ReadOnlySpan<Wave> channels)
    {
        var energy = new double[channels[0].Samples.Length];
        foreach (var channel in channels)
        {
            var (head, rumble) = (Weight.Head(), Weight.Rumble());
            for (var i = 0; i < energy.Length; i++)
            {
                var heard = rumble.Take(head.Take(channel.Samples[i]));
                energy[i] += heard * heard;
            }
        }
        return energy;
    }

    /// <summary>One of the two filters with which broadcasting measures loudness.</summary>
    struct Weight
    {
        double in0, in1, in2, out1, out2;                    // shares of the last samples in and out
        double lastIn, olderIn, lastOut, olderOut;

        /// <summary>The filter for the listener's head, which lifts all above 1.7 kHz by 4 dB.</summary>
        public static Weight Head()
        {
            const double sharpness = 0.7071752369554196, lift = 1.584864701130855, half = 1.2587209302325617;
            var k = Math.Tan(Math.PI * 1681.974450955533 / Wave.Rate);
            var all = 1 + k / sharpness + k * k;
            return new()
            {
                in0 = (lift + half * k / sharpness + k * k) / all, in1 = 2 * (k * k - lift) / all, in2 = (lift - half * k / sharpness + k * k) / all,
                out1 = 2 * (k * k - 1) / all, out2 = (1 - k / sharpness + k * k) / all,
            };
        }

        public static Weight Rumble()
        {
            const double sharpness = 0.5003270373238773;
            var k = Math.Tan(Math.PI * 38.13547087602444 / Wave.Rate);
            var all = 1 + k / sharpness + k * k;
            return new() { in0 = 1, in1 = -2, in2 = 1, out1 = 2 * (k * k - 1) / all, out2 = (1 - k / sharpness + k * k) / all };
        }

        public double Take(double sample)
        {
            var result = in0 * sample + in1 * lastIn + in2 * olderIn - out1 * lastOut - out2 * olderOut;
            (olderIn, lastIn, olderOut, lastOut) = (lastIn, sample, lastOut, result);
            return result;
        }
    }
}
