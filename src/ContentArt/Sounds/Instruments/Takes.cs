namespace Vantor.ContentArt.Sounds;

/// <summary>
/// Plays notes one by one, as people do: never quite in time, never equally loud. Each kind of note is made only a few times and then repeated.
/// </summary>
static class Takes
{
    const int Each = 3;

    /// <param name="isDamped">Whether a new note silences the last one of the same height, as both come from one string.</param>
    public static Wave Play(IReadOnlyList<Note> notes, Random chance, Func<Note, Random, Wave> play, bool isDamped = false)
    {
        var wave = new Wave(notes[^1].At + 8);
        var takes = new Dictionary<(float, int, bool), List<Wave>>();
        for (var i = 0; i < notes.Count; i++)
        {
            var note = notes[i];
            var kind = (note.Frequency, note.Force, note.IsPressed);
            if (!takes.TryGetValue(kind, out var made)) takes[kind] = made = [];
            if (made.Count < Each) made.Add(play(note, chance));
            var take = made[chance.Next(made.Count)];
            if (isDamped && Rings(notes, i) is var rings && rings < take.Seconds) take = take.Beginning(rings).Fade(end: 0.008f);

            var (late, force) = (0.010f * chance.NextSingle(), 0.88f + 0.12f * chance.NextSingle());
            wave.Add(take, note.At + late, note.Volume * force);
        }
        return wave;
    }

    /// <summary>Seconds until the same string is needed again.</summary>
    static float Rings(IReadOnlyList<Note> notes, int place)
    {
        const float longest = 8;
        var note = notes[place];
        for (var i = place + 1; i < notes.Count && notes[i].At < note.At + longest; i++)
            if (notes[i].Frequency == note.Frequency && notes[i].At > note.At) return notes[i].At - note.At + 0.012f;
        return longest;
    }
}
