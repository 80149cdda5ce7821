namespace Vantor.ContentArt.Sounds;

/// <summary>Who plays music: each instrument with its place before the listener and how much of the hall it fills.</summary>
static class Ensemble
{
    /// <param name="Side">From -1 on the left to 1 on the right.</param>
    /// <param name="Far">How much of it comes back from the hall.</param>
    sealed record Seat(float Volume, float Side, float Far, Func<Note[], Random, Wave> Play);

    static readonly Dictionary<string, Seat> seats = new()
    {
        ["flute"] = new(0.27f, 0.25f, 0.55f, static (notes, chance) => BambooFlute.Play(notes, chance)),
        ["zither"] = new(0.42f, -0.35f, 0.35f, Each(static (note, chance) => PluckedString.Zither.Pluck(note.Frequency, Ring(note, 2.6f), chance, Bend(note)))),
        ["lute"] = new(0.30f, 0.45f, 0.30f, Each(static (note, chance) => PluckedString.Lute.Pluck(note.Frequency, Ring(note, 1.4f), chance, Bend(note)))),
        ["bass"] = new(0.26f, 0, 0.25f, Each(static (note, chance) => PluckedString.Bass.Pluck(note.Frequency, Ring(note, 3.5f), chance))),
        ["drum"] = new(0.24f, -0.1f, 0.40f, Each(static (note, chance) => Struck.Drum(note.Frequency, 1.1f, chance))),
        ["block"] = new(0.07f, 0.5f, 0.45f, Each(static (note, _) => Struck.Wood.Hit(note.Frequency, 0.12f))),
        ["bell"] = new(0.10f, -0.5f, 0.70f, Each(static (note, _) => Struck.Bell.Hit(note.Frequency, 4))),
    };

    /// <summary>Strings sound on after their time, as nobody stops them.</summary>
    static float Ring(Note note, float longest) => Math.Max(note.Length, longest);

    /// <summary>A pressed string rises by a whole tone and then trembles in the hand; others only tremble a little.</summary>
    static Func<float, float>? Bend(Note note) => note.IsPressed
        ? static time => 1 - 0.109f * MathF.Exp(-time * 14) + 0.005f * MathF.Sin(time * 33) * Math.Clamp(time * 3 - 0.6f, 0, 1)
        : null;

    /// <summary>Plays notes one by one, as people do: never quite in time, never equally loud.</summary>
    static Func<Note[], Random, Wave> Each(Func<Note, Random, Wave> play) => (notes, chance) =>
    {
        var wave = new Wave();
        foreach (var note in notes)
        {
            var (late, force) = (0.012f * chance.NextSingle(), 0.82f + 0.18f * chance.NextSingle());
            wave.Add(play(note, chance), note.At + late, force);
        }
        return wave;
    };

    /// <summary>The whole piece, left and right, so that it can begin again without a seam.</summary>
    public static (Wave Left, Wave Right) Play(Score score, string file)
    {
        var waves = new Wave[score.Parts.Count];
        Parallel.For(0, waves.Length, i =>
        {
            var (name, notes) = score.Parts[i];
            waves[i] = SeatOf(name, file).Play([.. notes], new(name.Sum(static letter => letter)));
        });

        var (left, right, hall) = (new Wave(), new Wave(), new Wave());
        foreach (var (part, wave) in score.Parts.Zip(waves))
        {
            var seat = SeatOf(part.Instrument, file);
            left.Add(wave, volume: seat.Volume * MathF.Sqrt(0.5f - seat.Side * 0.35f));
            right.Add(wave, volume: seat.Volume * MathF.Sqrt(0.5f + seat.Side * 0.35f));
            hall.Add(wave, volume: seat.Volume * seat.Far);
        }
        var (behindLeft, behindRight) = Hall.Valley.Answer(hall.HighPass(160));
        return (left.Add(behindLeft).HighPass(35).Loop(score.Seconds), right.Add(behindRight).HighPass(35).Loop(score.Seconds));
    }

    static Seat SeatOf(string instrument, string file) =>
        seats.TryGetValue(instrument, out var seat) ? seat : throw new ContentError($"{file}: nobody plays the {instrument}");
}
