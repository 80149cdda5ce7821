namespace Vantor.ContentArt.Sounds;

/// <summary>
/// An instrument that sounds for as long as it is bowed, blown or sung. String, reed and throat all give the same raw buzz; the body around it makes
/// the difference.
/// </summary>
sealed record Sustained
{
    /// <summary>Seconds in which a tone rises and falls.</summary>
    public float Rise = 0.05f, Fall = 0.07f;

    /// <summary>How far the pitch trembles, as a share of it, and how often in a second.</summary>
    public float Depth = 0.004f, Trembles = 5.6f;

    /// <summary>The highest tones of the buzz, in hertz: played gently, and what force adds.</summary>
    public float Gentle = 1200, Forced = 5000;

    /// <summary>How much of the raw buzz is heard past the body, and how much hiss of bow or breath.</summary>
    public float Raw = 0.4f, Hiss = 0.05f;

    /// <summary>The number of players, each a little out of tune.</summary>
    public int Players = 1;

    /// <summary>The bands that the body lifts: hertz, sharpness, volume.</summary>
    public (float Frequency, float Sharpness, float Volume)[] Body = [];

    public static readonly Sustained
        /// <summary>A fiddle with two strings over a small drum of snake skin, with a nasal sound.</summary>
        Fiddle = new() { Depth = 0.012f, Trembles = 6.1f, Gentle = 1500, Forced = 4800, Raw = 0.35f, Hiss = 0.07f,
            Body = [(460, 2.5f, 0.5f), (880, 4, 0.75f), (1420, 5, 0.5f), (2900, 3, 0.45f)] },
        /// <summary>A short pipe with a broad double reed.</summary>
        ReedPipe = new() { Rise = 0.035f, Fall = 0.05f, Depth = 0.008f, Trembles = 5.4f, Gentle = 1700, Forced = 4200, Raw = 0.25f,
            Hiss = 0.05f, Body = [(560, 2.5f, 0.6f), (1150, 4, 0.8f), (2300, 4, 0.35f)] },
        /// <summary>Many deep strings together.</summary>
        Strings = new() { Rise = 0.16f, Fall = 0.28f, Depth = 0.0035f, Trembles = 5.1f, Gentle = 700, Forced = 2600, Players = 4,
            Raw = 0.6f, Hiss = 0.03f, Body = [(170, 2, 0.5f), (310, 2.5f, 0.5f), (620, 3, 0.3f), (1500, 3, 0.2f)] },
        /// <summary>Many deep strings, hit with the bow instead of stroked.</summary>
        Bows = Strings with { Rise = 0.014f, Fall = 0.05f, Depth = 0, Gentle = 900, Forced = 3800, Players = 2, Hiss = 0.08f },
        /// <summary>A mouth organ: pipes of bamboo with reeds of bronze.</summary>
        MouthOrgan = new() { Rise = 0.07f, Fall = 0.09f, Depth = 0.0006f, Trembles = 4.2f, Gentle = 2200, Forced = 3500, Players = 2,
            Raw = 0.3f, Hiss = 0.03f, Body = [(700, 2, 0.5f), (1650, 3, 0.7f), (3300, 4, 0.4f)] },
        Voices = new() { Rise = 0.22f, Fall = 0.35f, Depth = 0.005f, Trembles = 5.3f, Gentle = 900, Forced = 2200, Players = 5,
            Raw = 0.05f, Hiss = 0.05f, Body = [(430, 5, 1), (820, 6, 0.7f), (2600, 7, 0.16f)] };

    /// <summary>Plays notes that follow each other without lifting the hand.</summary>
    public Wave Line(IReadOnlyList<Note> notes, Random chance)
    {
        var wave = new Wave();
        for (var player = 0; player < Players; player++) wave.Add(Buzz(notes, 1 + (player - (Players - 1) / 2f) * 0.0022f, chance));
        return wave.Times(1 / MathF.Sqrt(Players)).Through(Body, Raw).HighPass(70);
    }

    /// <summary>
    /// Plays each note for itself, so that they may sound together. Like <see cref="Takes"/>, it makes equal notes only a few times and repeats
    /// these.
    /// </summary>
    public Wave Chords(IReadOnlyList<Note> notes, Random chance)
    {
        const int each = 3;
        var wave = new Wave(notes.Max(static note => note.End) + 5 * Fall + 0.05f);
        var takes = new Dictionary<(float, float, int), List<Wave>>();
        foreach (var note in notes)
        {
            var kind = (note.Frequency, note.Volume, (int)MathF.Round(note.Length * 50));
            if (!takes.TryGetValue(kind, out var made)) takes[kind] = made = [];
            if (made.Count < each) made.Add(Together(note with { At = 0 }, chance));
            wave.Add(made[chance.Next(made.Count)], note.At);
        }
        return wave.Through(Body, Raw).HighPass(70);
    }

    Wave Together(Note note, Random chance)
    {
        var wave = new Wave(note.End + 5 * Fall + 0.03f);
        for (var player = 0; player < Players; player++)
            wave.Add(Buzz([note], 1 + (player - (Players - 1) / 2f + 0.4f * chance.NextSingle()) * 0.0022f, chance),
                0.03f * chance.NextSingle(), 1 / MathF.Sqrt(Players));
        return wave;
    }

    Wave Buzz(IReadOnlyList<Note> notes, float tuned, Random chance)
    {
        const int samplesEach = 16;                          // between two looks at what the hand does
        var wave = new Wave(notes[^1].End + 5 * Fall);
        var samples = wave.Samples;
        var (place, phase, frequency, force) = (0, chance.NextSingle(), notes[0].Frequency * 0.975f, 0f);
        var (first, second, trembling, wandering) = (0f, 0f, chance.NextSingle() * MathF.Tau, chance.NextSingle() * MathF.Tau);
        var hiss = (uint)chance.Next();                      // random enough, and many times quicker
        for (var start = (int)(notes[0].At * Wave.Rate); start < samples.Length; start += samplesEach)
        {
            var time = (float)start / Wave.Rate;
            while (place + 1 < notes.Count && time >= notes[place + 1].At) place++;
            var note = notes[place];
            var since = time - note.At;

            const float passed = (float)samplesEach / Wave.Rate;
            frequency += (note.Frequency - frequency) * passed / (note.IsSlid ? Math.Min(0.075f, note.Length * 0.13f) : 0.014f);
            var wanted = Force(note, since, place + 1 < notes.Count && notes[place + 1] is { IsSlid: true } or { IsBound: true });
            force += (wanted - force) * passed / (wanted > force ? Rise : Fall);

            // The hand begins to tremble when a note stays, never quite evenly.
            wandering += 1.7f * passed;
            trembling += Trembles * (1 + 0.12f * MathF.Sin(wandering)) * passed * MathF.Tau;
            var step = frequency * tuned * (1 + Depth * Math.Clamp((since - 0.16f) * 2.4f, 0, 1) * MathF.Sin(trembling)) / Wave.Rate;
            var open = Math.Min((Gentle + Forced * force * force) / Wave.Rate * MathF.Tau, 0.9f);
            var (kept, loud, hissing) = (1 - open, force * open, Hiss / int.MaxValue);

            foreach (ref var sample in samples.AsSpan(start..Math.Min(start + samplesEach, samples.Length)))
            {
                phase += step;
                if (phase >= 1) phase -= 1;
                hiss = hiss * 1664525 + 1013904223;
                var raw = 2 * phase - 1 - Corner(phase, step) + hissing * (int)hiss * (1.5f - phase);
                first = MathF.FusedMultiplyAdd(first, kept, raw * loud);
                second = MathF.FusedMultiplyAdd(second, kept, first * open);
                sample = second;
            }
        }
        return wave;
    }

    /// <summary>
    /// The strength of the bow or the breath within a note: it swells and gives way, and the bow turns after a long note unless the next is slid to.
    /// </summary>
    static float Force(in Note note, float since, bool isHeld)
    {
        if (since < 0 || since > note.Length) return 0;
        var share = since / note.Length;
        var turns = !isHeld && note.Length > 0.3f && note.Length - since < 0.035f;
        return note.Volume * (0.74f + 0.26f * MathF.Sin(MathF.PI * MathF.Pow(share, 0.75f))) * (turns ? 0.45f : 1);
    }

    /// <summary>Rounds the corner of the buzz between two samples, which would hold tones that nobody plays otherwise.</summary>
    static float Corner(float phase, float step)
    {
        if (phase < step)
        {
            var into = phase / step;
            return into + into - into * into - 1;
        }
        if (phase <= 1 - step) return 0;
        var before = (phase - 1) / step;
        return before * before + before + before + 1;
    }
}
