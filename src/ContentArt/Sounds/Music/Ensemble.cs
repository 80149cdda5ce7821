namespace Vantor.ContentArt.Sounds;

/// <summary>The orchestra: each instrument with its place before the listener and its share of the hall's echo.</summary>
static class Ensemble
{
    /// <param name="Side">The place from -1 on the left to 1 on the right.</param>
    /// <param name="Far">How much of its sound comes back from the hall.</param>
    /// <param name="IsWide">Whether a second group plays the same on the other side.</param>
    sealed record Seat(float Volume, float Side, float Far, Func<Note[], Random, Wave> Play, bool IsWide = false);

    static readonly Dictionary<string, Seat> seats = new()
    {
        ["flute"] = new(0.21f, 0.22f, 0.50f, Sings(BambooFlute.Low.Play)),
        ["pipe"] = new(0.14f, 0.32f, 0.45f, Sings(BambooFlute.Bright.Play)),
        ["reed"] = new(0.29f, 0.12f, 0.45f, Sings(Sustained.ReedPipe.Line)),
        ["fiddle"] = new(0.23f, -0.18f, 0.45f, Sings(Sustained.Fiddle.Line)),
        ["organ"] = new(0.18f, 0.40f, 0.45f, Sustained.MouthOrgan.Chords, IsWide: true),
        ["strings"] = new(0.08f, 0.65f, 0.50f, Sustained.Strings.Chords, IsWide: true),
        ["bows"] = new(0.14f, 0.55f, 0.35f, Sustained.Bows.Chords, IsWide: true),
        ["voices"] = new(0.12f, 0.75f, 0.80f, Sustained.Voices.Chords, IsWide: true),
        ["zither"] = new(0.23f, -0.38f, 0.35f, PluckedString.Zither.Play),
        ["lute"] = new(0.37f, 0.45f, 0.30f, PluckedString.Lute.Play),
        ["bass"] = new(0.15f, 0.05f, 0.22f, PluckedString.Bass.Play),
        ["drum"] = new(0.34f, -0.12f, 0.40f, Each(Percussion.Drum)),
        ["hand"] = new(0.48f, 0.30f, 0.30f, Each(Percussion.HandDrum)),
        ["war"] = new(0.33f, 0.35f, 0.45f, Each(Percussion.WarDrums), IsWide: true),
        ["gong"] = new(0.39f, -0.30f, 0.60f, Each(static (note, chance) => Percussion.Gong(note.Frequency, 7, chance))),
        ["plate"] = new(0.20f, 0.42f, 0.50f, Each(static (note, chance) => Percussion.SmallGong(note.Frequency, chance))),
        ["cymbals"] = new(0.20f, 0.15f, 0.45f, Each(static (_, chance) => Percussion.Cymbals(chance))),
        ["rattle"] = new(0.50f, -0.55f, 0.30f, Each(static (_, chance) => Percussion.Rattle(chance))),
        ["block"] = new(0.25f, 0.55f, 0.45f, Each(static (note, _) => Struck.Wood.Hit(note.Frequency, 0.12f))),
        ["anvil"] = new(0.08f, 0.50f, 0.50f, Each(static (note, _) => Struck.Blade.Hit(note.Frequency, 0.7f))),
        ["bell"] = new(0.16f, -0.50f, 0.70f, Each(static (note, _) => Struck.Bell.Hit(note.Frequency, 4))),
        ["chimes"] = new(0.12f, 0.60f, 0.75f, Each(static (note, _) => Struck.Chime.Hit(note.Frequency, 2.6f))),
    };

    /// <summary>The band of highs that a hall of polished wood keeps: hertz, sharpness, volume.</summary>
    static readonly (float, float, float)[] air = [(8500, 0.8f, 1.2f)];

    static Func<Note[], Random, Wave> Sings(Func<Note[], Random, Wave> play) => (tune, chance) => play(Ornaments.Add(tune, chance), chance);

    static Func<Note[], Random, Wave> Each(Func<Note, Random, Wave> play) => (notes, chance) => Takes.Play(notes, chance, play);

    /// <summary>The whole piece, left and right. It repeats without a seam unless it comes to an end.</summary>
    public static (Wave Left, Wave Right) Play(Score score, string file)
    {
        var (left, right, hall) = (new Wave(score.Seconds + 8), new Wave(score.Seconds + 8), new Wave(score.Seconds + 8));
        foreach (var (instrument, notes) in score.Parts)
        {
            if (!seats.TryGetValue(instrument, out var seat)) throw new ContentError($"{file}: nobody plays the {instrument}");
            if (notes.Count == 0) continue;
            var (inTurn, chance) = (notes.OrderBy(static note => note.At).ToArray(), new Random(instrument.Sum(static letter => letter)));
            Sit(seat.Play(inTurn, chance), seat, seat.Side);
            if (seat.IsWide) Sit(seat.Play(inTurn, chance), seat, -seat.Side);
        }

        var (behindLeft, behindRight) = new Hall(score.Echo, 1.3f, 7500).Answer(Scatter(hall.HighPass(170)));
        left.Add(behindLeft).HighPass(35).Through(air);
        right.Add(behindRight).HighPass(35).Through(air);
        if (!score.IsPlayedOnce) return (left.Loop(score.Seconds), right.Loop(score.Seconds));

        var seconds = score.Seconds + 6;
        return (left.Until(seconds).Fade(end: 3), right.Until(seconds).Fade(end: 3));

        void Sit(Wave wave, Seat seat, float side)
        {
            const float head = 0.0005f;                      // sound needs so long from one ear to the other
            var volume = seat.IsWide ? seat.Volume * 0.7f : seat.Volume;
            left.Add(wave, Math.Max(side, 0) * head, volume * MathF.Sqrt(0.5f - side * 0.38f));
            right.Add(wave, Math.Max(-side, 0) * head, volume * MathF.Sqrt(0.5f + side * 0.38f));
            hall.Add(wave, 0.018f, volume * seat.Far);
        }
    }

    /// <summary>Breaks each sound up into many, as carved walls do, so that the hall answers smoothly.</summary>
    static Wave Scatter(Wave wave)
    {
        foreach (var way in (ReadOnlySpan<int>)[149, 241, 383, 617])
        {
            var (samples, before, at) = (wave.Samples, new float[way], 0);
            for (var i = 0; i < samples.Length; i++)
            {
                var late = before[at];
                before[at] = samples[i] + 0.62f * late;
                samples[i] = late - 0.62f * before[at];
                if (++at == way) at = 0;
            }
        }
        return wave;
    }
}
