namespace Vantor.ContentArt.Sounds;

/// <summary>One channel of a sound in the making. Methods that change it return it, so that steps can follow each other.</summary>
sealed partial class Wave(int length)
{
    /// <summary>Samples for each second.</summary>
    public const int Rate = 44100;

    float[] samples = new float[length];

    public Wave(float seconds = 0) : this((int)(seconds * Rate)) { }

    /// <summary>A sound by its value at each moment, in seconds.</summary>
    public static Wave Of(float seconds, Func<float, float> at)
    {
        var wave = new Wave(seconds);
        for (var i = 0; i < wave.samples.Length; i++) wave.samples[i] = at((float)i / Rate);
        return wave;
    }

    public static Wave Noise(float seconds, Random chance) => Of(seconds, _ => chance.NextSingle() * 2 - 1);

    public float[] Samples => samples;

    public float Seconds => (float)samples.Length / Rate;

    public float Peak => samples.Select(MathF.Abs).DefaultIfEmpty().Max();

    /// <summary>Mixes another sound in; this one becomes longer if necessary.</summary>
    /// <param name="at">The second at which the other one begins.</param>
    public Wave Add(Wave other, float at = 0, float volume = 1)
    {
        var start = (int)(at * Rate);
        if (start + other.samples.Length > samples.Length) Array.Resize(ref samples, start + other.samples.Length);
        var mine = samples.AsSpan(start, other.samples.Length);
        ReadOnlySpan<float> its = other.samples;
        var i = 0;
        for (; i + Vector<float>.Count <= its.Length; i += Vector<float>.Count)       // mixing is most of what an orchestra costs
            (new Vector<float>(mine[i..]) + new Vector<float>(its[i..]) * volume).CopyTo(mine[i..]);
        for (; i < its.Length; i++) mine[i] += its[i] * volume;
        return this;
    }

    public Wave Copy() => new(0) { samples = [.. samples] };

    /// <summary>A copy of the part before a second.</summary>
    public Wave Beginning(float seconds) => new(0) { samples = samples[..(int)(seconds * Rate)] };

    public Wave Times(float volume)
    {
        foreach (ref var sample in samples.AsSpan()) sample *= volume;
        return this;
    }

    /// <param name="volume">The factor at each moment, in seconds.</param>
    public Wave Shape(Func<float, float> volume) => Shape(volume, 0, samples.Length);

    Wave Shape(Func<float, float> volume, int from, int to)
    {
        for (var i = from; i < to; i++) samples[i] *= volume((float)i / Rate);
        return this;
    }

    /// <summary>Lets the sound rise within some seconds and then fall to a thousandth within others.</summary>
    public Wave Struck(float rise, float fall) =>
        Shape(time => Math.Min(time / Math.Max(rise, 1e-5f), 1) * MathF.Exp(-6.9f * Math.Max(time - rise, 0) / fall));

    /// <summary>Lets the sound swell to its middle and die away.</summary>
    public Wave Swell(float middle, float sharpness = 2)
    {
        var end = Seconds;
        return Shape(time => MathF.Pow(time < middle ? time / middle : (end - time) / (end - middle), sharpness));
    }

    /// <summary>Lets the sound begin and end in silence, since it clicks otherwise.</summary>
    public Wave Fade(float begin = 0.002f, float end = 0.01f)
    {
        var (last, risen) = (Seconds, Math.Min((int)(begin * Rate) + 2, samples.Length));
        return Shape(Volume, 0, risen).Shape(Volume, Math.Max((int)((last - end) * Rate) - 1, risen), samples.Length);

        float Volume(float time) => Math.Clamp(time / begin, 0, 1) * Math.Clamp((last - time) / end, 0, 1);
    }

    /// <summary>Drops the part before a second.</summary>
    public Wave From(float second)
    {
        samples = samples[(int)(second * Rate)..];
        return this;
    }

    /// <summary>Drops the part after a second.</summary>
    public Wave Until(float second)
    {
        Array.Resize(ref samples, (int)(second * Rate));
        return this;
    }

    /// <summary>Drops the inaudible end.</summary>
    public Wave Trim(float silence = 0.0006f)
    {
        var end = samples.Length;
        while (end > Rate / 50 && MathF.Abs(samples[end - 1]) < silence) end--;
        Array.Resize(ref samples, end);
        return this;
    }

    /// <summary>Mixes the part after the length of a round into its beginning, so that repeating it leaves no seam.</summary>
    public Wave Loop(float seconds)
    {
        var round = (int)(seconds * Rate);
        var looped = new float[round];
        for (var i = 0; i < samples.Length; i++) looped[i % round] += samples[i];
        samples = looped;
        return this;
    }
}
