namespace Vantor.ContentArt.Sounds;

/// <summary>A flute of thick bamboo: a warm tone in a stream of breath, whose notes slide into each other.</summary>
static class BambooFlute
{
    /// <summary>The strength of the fundamental and its overtones when blown gently, and what more breath adds.</summary>
    static readonly (float Gentle, float Blown)[] overtones = [(1, 0), (0.28f, 0.30f), (0.10f, 0.26f), (0.03f, 0.10f), (0.02f, 0.08f), (0, 0.04f)];

    const float Glide = 0.045f, Trembles = 5.2f;

    /// <summary>Plays one line of notes that follow each other.</summary>
    public static Wave Play(IReadOnlyList<Note> notes, Random chance)
    {
        if (notes.Count == 0) return new Wave();
        var tone = new Wave(notes[^1].End + 0.3f);
        var (samples, breath) = (tone.Samples, Wave.Noise(tone.Seconds, chance));
        var (place, phase, frequency, blown) = (0, 0.0, notes[0].Frequency * 0.96f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Wave.Rate;
            while (place + 1 < notes.Count && time >= notes[place + 1].At) place++;
            var note = notes[place];
            var since = time - note.At;

            frequency += (note.Frequency - frequency) / (Glide * Wave.Rate);
            var trembling = Math.Clamp((since - 0.35f) * 1.6f, 0, 1) * MathF.Sin(time * Trembles * MathF.Tau);
            blown += (Breath(note, since) - blown) / (0.02f * Wave.Rate);
            phase += frequency * (1 + 0.006f * trembling) / Wave.Rate;

            var force = blown * (1 + 0.14f * trembling);
            for (var n = 0; n < overtones.Length; n++)
                samples[i] += MathF.Sin((float)(phase * (n + 1) % 1) * MathF.Tau) * (overtones[n].Gentle + overtones[n].Blown * force) * force;
            breath.Samples[i] *= force * force + Math.Max(0, 0.5f - since * 8) * force;    // each note begins with a breath
        }
        var pitch = FrequencyOf(notes);
        return tone.Times(0.5f)
            .Add(breath.Copy().BandPass(pitch, 6), volume: 0.16f)
            .Add(breath.Copy().BandPass(time => pitch(time) * 2, 5), volume: 0.10f)
            .Add(breath.BandPass(3200, 0.8f), volume: 0.018f);
    }

    /// <summary>Swells a little, and leaves a gap before a note that is tongued.</summary>
    static float Breath(Note note, float since)
    {
        if (since < 0 || since > note.Length) return 0;
        var share = since / note.Length;
        return note.Volume * (0.72f + 0.28f * MathF.Sin(MathF.PI * MathF.Pow(share, 0.7f))) * (note.Length - since < 0.05f ? 0.55f : 1);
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
