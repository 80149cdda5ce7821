namespace Vantor.ContentArt.Sounds;

/// <summary>A silk string over a wooden body. The shove of the finger runs round and round in it, and loses its highs first.</summary>
sealed record PluckedString
{
    /// <summary>Seconds until a string tuned to 220 hertz has died away; higher ones die sooner.</summary>
    public float Ring = 4;

    /// <summary>How hard and close to the bridge the string is plucked, from 0 to 1.</summary>
    public float Brightness = 0.5f;

    /// <summary>The bands that the body lifts: hertz, sharpness, volume.</summary>
    public (float Frequency, float Sharpness, float Volume)[] Body = [(190, 3, 0.5f), (330, 4, 0.4f), (560, 4, 0.25f)];

    /// <summary>Thirteen strings over a long board, played with the fingertips.</summary>
    public static readonly PluckedString Zither = new();

    /// <summary>A lute that is struck with a plectrum, short and woody.</summary>
    public static readonly PluckedString Lute = new() { Ring = 2, Brightness = 0.8f, Body = [(240, 3, 0.5f), (480, 5, 0.5f), (980, 5, 0.3f)] };

    /// <summary>A bass with thick strings.</summary>
    public static readonly PluckedString Bass = new() { Ring = 6, Brightness = 0.25f, Body = [(110, 2, 0.6f), (220, 3, 0.4f)] };

    /// <summary>Plays a part. Strings ring on beyond their notes' length, as nobody stops them; a hard finger makes them brighter.</summary>
    public Wave Play(IReadOnlyList<Note> notes, Random chance) => Takes.Play(notes, chance, Pluck, isDamped: true).Through(Body).HighPass(60);

    Wave Pluck(Note note, Random chance) => (this with { Brightness = Brightness * (0.7f + 0.15f * note.Force) })
        .Both(note.Frequency, Ring * MathF.Min(MathF.Sqrt(220 / note.Frequency), 1) * 0.8f, chance, note.IsPressed ? Pressed : null);

    /// <summary>The factor by which a pressed string's frequency changes: it rises by a whole tone and then trembles.</summary>
    static float Pressed(float time) => 1 - 0.109f * MathF.Exp(-time * 14) + 0.005f * MathF.Sin(time * 33) * Math.Clamp(time * 3 - 0.6f, 0, 1);

    public Wave Pluck(float frequency, float seconds, Random chance) =>
        Both(frequency, seconds, chance).Through(Body).HighPass(60).Fade(0.001f, 0.05f);

    /// <summary>
    /// A string that swings up and down as well as to and fro. The bridge holds it less there: that tone dies later and is a hair lower.
    /// </summary>
    Wave Both(float frequency, float seconds, Random chance, Func<float, float>? bend = null) =>
        Swing(frequency, seconds, chance, bend)
            .Add((this with { Ring = Ring * 1.7f }).Swing(frequency * 0.9993f, seconds, chance, bend), volume: 0.4f);

    /// <param name="bend">The factor by which the frequency changes at each moment, for a hand that presses the string.</param>
    Wave Swing(float frequency, float seconds, Random chance, Func<float, float>? bend = null)
    {
        var wave = new Wave(seconds);
        var samples = wave.Samples;
        var dullness = Math.Min((0.20f - 0.14f * Brightness) * MathF.Pow(220 / frequency, 0.8f), 0.45f);      // high strings go round more often
        var kept = MathF.Pow(0.001f, 1 / (frequency * Ring * MathF.Sqrt(220 / frequency)));
        var period = Wave.Rate / frequency;
        var finger = Finger(period, chance);
        var nail = Brightness * 0.05f;                       // scratches as it leaves the string
        for (var i = 0; i < samples.Length; i++)
        {
            var round = (bend is null ? period : period / bend((float)i / Wave.Rate)) - dullness;
            var back = Before(samples, i - round) * (1 - dullness) + Before(samples, i - round - 1) * dullness;
            samples[i] = back * kept + (i < finger.Length ? finger[i] : 0) + (i < Wave.Rate / 250 ? nail * (chance.NextSingle() * 2 - 1) : 0);
        }
        return wave.Fade(0.001f, 0.05f);
    }

    /// <summary>The samples of a finger's shove, with its echo from the near end of the string.</summary>
    float[] Finger(float period, Random chance)
    {
        var width = period * (0.22f - 0.18f * Brightness);
        var echo = period * (0.28f - 0.16f * Brightness);
        var shove = new float[(int)(width + echo) + 2];
        for (var i = 0; i < shove.Length; i++) shove[i] = Hump(i) - Hump(i - echo);
        return shove;

        float Hump(float at) => at < 0 || at > width ? 0 : (1 - MathF.Cos(at / width * MathF.Tau)) * (0.45f + 0.1f * chance.NextSingle());
    }

    /// <summary>The value between two earlier samples.</summary>
    static float Before(float[] samples, float at)
    {
        var whole = (int)MathF.Floor(at);
        if (whole < 1) return 0;
        var part = at - whole;
        var (a, b, c, d) = (samples[whole - 1], samples[whole], samples[whole + 1], samples[whole + 2]);
        return b + part * (0.5f * (c - a) + part * (a - 2.5f * b + 2 * c - 0.5f * d + part * (0.5f * (d - a) + 1.5f * (b - c))));
    }
}
