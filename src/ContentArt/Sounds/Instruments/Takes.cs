namespace Vantor.ContentArt.Sounds;

/// <summary>
/// Plays notes one by one, as people do: never quite in time, never equally loud. Each kind of note is made a few times
/// and then heard again.
/// </summary>
sealed class Takes<TKind>(Random chance) where TKind : notnull
{
    const int Each = 3;

    readonly Dictionary<TKind, List<Wave>> takes = [];

    public Wave Play(IReadOnlyList<Note> notes, Func<Note, TKind> kindOf, Func<Note, Random, Wave> play)
    {
        var wave = new Wave(notes[^1].At + 8);
        foreach (var note in notes)
        {
            var kind = kindOf(note);
            if (!takes.TryGetValue(kind, out var made)) takes[kind] = made = [];
            if (made.Count < Each) made.Add(play(note, chance));
            var (late, force) = (0.010f * chance.NextSingle(), 0.88f + 0.12f * chance.NextSingle());
            wave.Add(made[chance.Next(made.Count)], note.At + late, note.Volume * force);
        }
        return wave;
    }
}
