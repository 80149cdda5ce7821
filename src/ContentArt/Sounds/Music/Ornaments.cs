namespace Vantor.ContentArt.Sounds;

/// <summary>Ornaments that players add to a written tune, each time a little differently.</summary>
static class Ornaments
{
    const float Quick = 0.075f;

    public static Note[] Add(Note[] tune, Random chance)
    {
        var result = new List<Note> { tune[0] };
        for (var i = 1; i < tune.Length; i++)
        {
            var (note, before) = (tune[i], tune[i - 1]);
            var follows = note.At - before.End < 0.05f;
            if (note.IsSlid || note.Length < 0.4f || !follows || chance.NextSingle() > 0.38f) result.Add(note);
            else if (note.Frequency > before.Frequency && chance.NextSingle() < 0.4f) result.Add(note with { IsSlid = true });
            else if (Above(tune, note.Frequency) is not { } above) result.Add(note);
            else if (note.Length < 0.8f || chance.NextSingle() < 0.5f) result.AddRange(Then(note, above));
            else result.AddRange(Then(note, note.Frequency, above));
        }
        return [.. result];
    }

    /// <summary>Some quick notes, and the rest of the written one.</summary>
    static IEnumerable<Note> Then(Note note, params float[] quick)
    {
        for (var i = 0; i < quick.Length; i++) yield return new(note.At + i * Quick, Quick, quick[i], note.Volume * 0.85f) { IsBound = i > 0 };
        yield return note with { At = note.At + quick.Length * Quick, Length = note.Length - quick.Length * Quick, IsBound = true };
    }

    /// <summary>The next higher tone of the tune, if it is near.</summary>
    static float? Above(Note[] tune, float frequency)
    {
        const float near = 1.27f;                            // a large third
        var next = tune.Select(static note => note.Frequency).Where(other => other > frequency * 1.01f).DefaultIfEmpty(float.MaxValue).Min();
        return next < frequency * near ? next : null;
    }
}
