namespace Vantor.ContentArt.Sounds;

/// <summary>The parts of a score, and the way in which people play them.</summary>
sealed partial class Score
{
    /// <summary>Steps on the scale, one for the key it begins with and zero for a rest.</summary>
    sealed record Figure(int[] Steps);

    /// <summary>A note on paper; its times are beats.</summary>
    readonly record struct Written(float Beat, float Length, float Frequency, float Volume)
    {
        /// <summary>The frequency of a quick note before it; 0 for none.</summary>
        public float Grace { get; init; }

        /// <summary>The note's place in a chord that is played from the lowest one up.</summary>
        public int Strum { get; init; }

        public bool IsPressed { get; init; }
        public bool IsSlid { get; init; }
        public bool IsRolled { get; init; }
    }

    /// <summary>The part of one instrument in a section.</summary>
    sealed class Voice(string instrument)
    {
        static readonly Dictionary<string,
            float> marks = new() { ["pp"] = 0.34f, ["p"] = 0.48f, ["mp"] = 0.63f, ["mf"] = 0.78f, ["f"] = 0.95f, ["ff"] = 1.12f };

        float loud = marks["mf"];
        int changesFrom = -1;

        public string Instrument => instrument;
        public List<Written> Notes { get; } = [];
        public float Beats { get; set; }

        public void Add(Written note) => Notes.Add(note with { Volume = note.Volume * loud });

        /// <summary>Takes a mark of loudness. After "&lt;" and "&gt;" the notes change little by little until the next one.</summary>
        public bool Mark(string token)
        {
            if (token is "<" or ">")
            {
                changesFrom = Notes.Count;
                return true;
            }
            if (!marks.TryGetValue(token, out var next)) return false;
            for (var i = changesFrom; i >= 0 && i < Notes.Count; i++)
                Notes[i] = Notes[i] with { Volume = Notes[i].Volume * (1 + (next / loud - 1) * (i - changesFrom) / (Notes.Count - changesFrom)) };
            (loud, changesFrom) = (next, -1);
            return true;
        }

        /// <summary>Plays the last bar again.</summary>
        public void Repeat(float beats)
        {
            foreach (var note in Notes.FindAll(note => note.Beat > Beats - beats - 0.01f)) Notes.Add(note with { Beat = note.Beat + beats });
            Beats += beats;
        }
    }

    /// <param name="breath">The share by which the last four beats are held back.</param>
    sealed class Section(string name, float secondsEach, float breath)
    {
        const float Held = 4, Phrase = 16;

        public string Name => name;
        public List<Voice> Voices { get; } = [];
        public float Beats => Voices.Max(static voice => voice.Beats);

        public Voice VoiceOf(string instrument)
        {
            if (Voices.Find(voice => voice.Instrument == instrument) is not { } voice) Voices.Add(voice = new(instrument));
            return voice;
        }

        public float SecondsAt(float beat)
        {
            // Players hurry a little into a phrase and take their time towards its end.
            var held = Math.Max(beat - (Beats - Held), 0);
            var phrases = Math.Max(MathF.Round(Beats / Phrase), 1);
            var early = 1.2f * breath * MathF.Sin(beat / Beats * phrases * MathF.Tau);
            return (beat - early + breath * held * held / Held) * secondsEach;
        }

        /// <summary>The weight of a note: more on a beat than between two.</summary>
        static float Stress(float beat) => MathF.Abs(beat - MathF.Round(beat)) < 0.01f ? 1 : 0.88f;

        /// <param name="start">The beat at which the voice begins, as short ones are repeated.</param>
        /// <param name="higher">The factor by which the whole section is lifted.</param>
        public IEnumerable<Note> Perform(Written note, float start, float seconds, float higher)
        {
            const float strum = 0.06f, quick = 0.085f;
            var at = seconds + SecondsAt(start + note.Beat) + note.Strum * strum;
            var length = seconds + SecondsAt(start + note.Beat + note.Length) - at;
            var (frequency, grace) = (note.Frequency * higher, note.Grace * higher);
            if (note.IsRolled) return Roll(new(at, length, frequency, note.Volume), grace);

            var main = new Note(at, length, frequency, note.Volume * Stress(start + note.Beat)) { IsPressed = note.IsPressed, IsSlid = note.IsSlid };
            return grace == 0
                ? [main]
                : [new(at, quick, grace, note.Volume * 0.8f), main with { At = at + quick, Length = length - quick, IsBound = true }];
        }

        /// <summary>One note again and again, swelling; with a quick note before it the two take turns: a trill.</summary>
        static IEnumerable<Note> Roll(Note note, float grace)
        {
            const float each = 0.078f;
            var times = Math.Max((int)MathF.Round(note.Length / each), 2);
            for (var i = 0; i < times; i++)
            {
                var (isEven, share) = (i % 2 == 0, (float)i / times);
                yield return new(note.At + note.Length * share, note.Length / times, grace > 0 && isEven ? grace : note.Frequency,
                    note.Volume * (0.5f + 0.25f * share + (isEven ? 0.08f : 0)))
                {
                    IsBound = grace > 0 && i > 0,
                };
            }
        }
    }
}
