namespace Vantor.ContentArt.Sounds;

/// <summary>A flute of bamboo: a tone in a stream of breath, whose notes slide into each other.</summary>
sealed record BambooFlute
{
    /// <summary>The strength of the fundamental and its overtones when blown gently, and the strength that more breath adds.</summary>
    public (float Gentle, float Blown)[] Overtones = [];

    /// <summary>How much of the breath is heard beside the tone, against the usual one.</summary>
    public float Breath = 1;

    public static readonly BambooFlute
        /// <summary>A thick flute that is blown over its end: warm, with much air.</summary>
        Low = new() { Overtones = [(1, 0), (0.28f, 0.30f), (0.10f, 0.26f), (0.03f, 0.10f), (0.02f, 0.08f), (0, 0.04f)], Breath = 2 },
        /// <summary>A flute that is held to the side, with a skin over one hole that buzzes along.</summary>
        Bright = new() { Overtones = [(1, 0), (0.55f, 0.35f), (0.34f, 0.42f), (0.16f, 0.34f), (0.12f, 0.28f), (0.05f, 0.2f),
            (0.03f, 0.12f), (0, 0.1f)], Breath = 1.1f };

    /// <summary>Plays one line of notes that follow each other.</summary>
    public Wave Play(IReadOnlyList<Note> notes, Random chance)
    {
        const int samplesEach = 16;                          // between two looks at what the player does
        var tone = new Wave(notes[^1].End + 0.3f);
        var (samples, breath) = (tone.Samples, Wave.Noise(notes[^1].End + 0.31f, chance));
        var (place, phase, frequency, blown, trembling) = (0, 0.0, notes[0].Frequency * 0.96f, 0f, 0f);
        var (start, wanted, slide, tremble, breathed) = (0f, 0f, 0f, 0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Wave.Rate;
            if (i % samplesEach == 0)
            {
                while (place + 1 < notes.Count && time >= notes[place + 1].At) place++;
                Listen(notes[place], time - notes[place].At);
            }
            frequency += (wanted - frequency) * slide;
            blown += (breathed - blown) * (1 / (0.022f * Wave.Rate));
            phase += frequency * (1 + 0.005f * tremble) / Wave.Rate;
            if (phase >= 1) phase--;

            var force = blown * (1 + 0.16f * tremble);
            if (force > 0.001f)
            {
                // Each overtone follows from the two below it: sin((n + 1)x) = 2 cos(x) sin(nx) - sin((n - 1)x).
                var (overtone, cos) = Math.SinCos(phase * Math.Tau);
                var below = 0.0;
                foreach (var (gentle, more) in Overtones)
                {
                    samples[i] += (float)overtone * (gentle + more * force) * force;
                    (overtone, below) = (2 * cos * overtone - below, overtone);
                }
            }
            breath.Samples[i] *= force * force + Math.Max(0, 0.5f - (time - start) * 8) * force;    // each note begins with a breath
        }
        var pitch = FrequencyOf(notes);
        return tone.Times(0.5f)
            .Add(breath.Copy().BandPass(pitch, 5), volume: 0.16f * Breath)
            .Add(breath.Copy().BandPass(time => pitch(time) * 2, 4), volume: 0.10f * Breath)
            .Add(breath.BandPass(3200, 0.8f), volume: 0.022f * Breath);

        // A tone starts a little low and rises as the breath fills it.
        void Listen(in Note note, float since)
        {
            start = note.At;
            wanted = note.Frequency * (since < 0.03f && note is { IsSlid: false, IsBound: false } ? 0.985f : 1);
            slide = 1 / ((note.IsSlid ? Math.Min(0.05f, note.Length * 0.13f) : 0.014f) * Wave.Rate);
            trembling = (trembling + samplesEach * (4.9f + 0.5f * MathF.Sin((start + since) * 0.9f)) / Wave.Rate) % 1;
            tremble = Math.Clamp((since - 0.35f) * 1.4f, 0, 1) * MathF.Sin(trembling * MathF.Tau);
            breathed = Blown(note, since, place + 1 < notes.Count && notes[place + 1] is { IsSlid: true } or { IsBound: true });
        }
    }

    /// <summary>The strength of the breath within a note: it swells a little, and leaves a gap before a note that is tongued.</summary>
    static float Blown(in Note note, float since, bool isHeld)
    {
        if (since < 0 || since > note.Length) return 0;
        var share = since / note.Length;
        return note.Volume * (0.72f + 0.28f * MathF.Sin(MathF.PI * MathF.Pow(share, 0.7f)))
            * (!isHeld && note.Length > 0.2f && note.Length - since < 0.045f ? 0.5f : 1);
    }

    static Func<float, float> FrequencyOf(IReadOnlyList<Note> notes)
    {
        var place = 0;
        return time =>
        {
            while (place + 1 < notes.Count && time >= notes[place + 1].At) place++;
            return notes[place].Frequency;
        };
    }
}
