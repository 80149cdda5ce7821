/*
 * Turns a written score into timed notes for each instrument. Read takes the lines in order:
 * settings change fields, while bars go through ReadBars and Play into the voices of the latest
 * section, measured in beats. Perform runs after the last line, because only then are the lengths
 * of the sections known; it converts beats to seconds and fills Parts and Seconds. Notes, bars or
 * names that do not fit throw a ContentError.
 */
using System.Globalization;

namespace Vantor.ContentArt.Sounds;

/// <summary>
/// A piece as it is written in "content/music", in lines such as "flute | mf E5:3 G5 | A5:2 -:2 |". A note lasts a beat unless
/// a number follows its colon. Its README.md tells what else can stand there.
/// </summary>
sealed partial class Score
{
    public sealed record Part(string Instrument, List<Note> Notes);

    readonly string file;
    readonly List<Section> sections = [];
    readonly Dictionary<string, Figure> figures = [];
    /// <summary>
    /// Frequencies in octave 4, ascending; the index arithmetic in PlayFigure relies on that order.
    /// </summary>
    float[] scale = [];
    float secondsEach = 1, beats = 4, breath;
    string[]? order;

    Score(string file) => this.file = file;

    public List<Part> Parts { get; } = [];

    /// <summary>The second at which the piece begins again.</summary>
    public float Seconds { get; private set; }

    /// <summary>Whether the piece comes to an end instead of beginning again.</summary>
    public bool IsPlayedOnce { get; private set; }

    /// <summary>Seconds of the room's echo.</summary>
    public float Echo { get; private set; } = 2.4f;

    public static Score Read(string file, IEnumerable<string> lines)
    {
        var score = new Score(file);
        foreach (var (i, line) in lines.Index()) score.Read(line, i + 1);
        score.Perform();
        return score;
    }

    void Read(string line, int number)
    {
        if (string.IsNullOrWhiteSpace(line) || line.StartsWith('#')) return;
        switch (line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // A tempo of 120 gives 0.5 seconds a beat. A section copies this and the breath when
            // it is created, so a change reaches only sections that begin below it.
            case ["Tempo", var tempo]: secondsEach = 60 / Number(tempo, number); break;
            case ["Beats", var each]: beats = Number(each, number); break;
            case ["Breath", var percent]: breath = Number(percent, number) / 100; break;
            case ["Echo", var seconds]: Echo = Number(seconds, number); break;
            case ["Once"]: IsPlayedOnce = true; break;
            case ["Scale", .. var keys]: scale = [.. keys.Select(key => FrequencyOf(key + "4", number)).Order()]; break;
            case ["Figure", var name, .. var steps]: figures[name] =
                new([.. steps.Select(step => step == "-" ? 0 : (int)Number(step, number))]); break;
            case ["Section", var name]: sections.Add(new(name, secondsEach, breath)); break;
            case ["Play", .. var names]: order = names; break;
            default: ReadBars(line, number); break;
        }
    }

    void ReadBars(string line, int number)
    {
        // Bars above the first "Section" line get an unnamed section, which Perform finds like the
        // others when no "Play" line sets an order.
        if (sections.Count == 0) sections.Add(new("", secondsEach, breath));
        var bars = line.TrimEnd(' ', '|').Split('|');
        var voice = sections[^1].VoiceOf(bars[0].Trim());
        foreach (var (i, bar) in bars.Skip(1).Index())
        {
            var start = voice.Beats;
            foreach (var token in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                // "%" fills a whole bar by itself. Marks are tried before notes, so "f" is a
                // loudness and never reaches Play.
                if (token == "%") voice.Repeat(beats);
                else if (!voice.Mark(token)) Play(voice, token, number);
            }
            // The margin lets rounded lengths pass: three notes of 0.333 make 0.999 beats.
            if (MathF.Abs(voice.Beats - start - beats) > 0.01f)
                throw new ContentError($"{file}, line {number}: bar {i + 1} has {voice.Beats - start} beats, not {beats}");
        }
    }

    void Play(Voice voice, string token, int line)
    {
        // Without a colon a note lasts one beat, but a figure fills the whole bar.
        var (name, length) = token.Split(':') is [var before, var after] ? (before, Number(after, line)) : (token, token.Contains('@') ? beats : 1);
        if (name.Split('@') is [var figure, var key]) PlayFigure(voice, figure, FrequencyOf(key, line), length, line);
        else if (name != "-")
        {
            var keys = name.TrimStart('^', '/', '*', '!');
            var signs = name[..^keys.Length];
            // The keys of a chord share one beat, as Beats moves on only after the loop. One "~"
            // is enough to strum them all: "C4~E4~G4" gets the places 0, 1 and 2.
            foreach (var (i, written) in keys.Split('+', '~').Index())
            {
                var (grace, main) = written.Split('\'') is [var first, var second] ? (FrequencyOf(first, line), second) : (0, written);
                voice.Add(new(voice.Beats, length, FrequencyOf(main, line), signs.Contains('!') ? 1.4f : 1)
                {
                    Grace = grace,
                    Strum = keys.Contains('~') ? i : 0,
                    IsPressed = signs.Contains('^'),
                    IsSlid = signs.Contains('/'),
                    IsRolled = signs.Contains('*'),
                });
            }
        }
        voice.Beats += length;
    }

    /// <summary>Plays equal notes that run over the scale from a key.</summary>
    void PlayFigure(Voice voice, string name, float key, float length, int line)
    {
        if (!figures.TryGetValue(name, out var figure)) throw new ContentError($"{file}, line {line}: there is no figure \"{name}\"");
        // The power of two that lifts the scale to the key's octave: G5 over a scale from C4 is a
        // ratio of about 3, which gives 2. The factor 1.001 keeps a C5 that was rounded to just
        // below twice C4 from falling an octave short. Without a scale this is 1, and the search
        // below fails.
        var octave = MathF.Pow(2, MathF.Floor(MathF.Log2(key / scale.FirstOrDefault(key) * 1.001f)));
        var root = Array.FindIndex(scale, tone => MathF.Abs(tone * octave / key - 1) < 0.001f);
        if (root < 0) throw new ContentError($"{file}, line {line}: the figure \"{name}\" begins beside the scale");
        var each = length / figure.Steps.Length;
        foreach (var (i, step) in figure.Steps.Index())
        {
            if (step == 0) continue;
            // Steps count from 1 at the root and may pass the scale's end: with seven tones, root
            // 2 and step 6 give tone 7, which is the lowest tone one octave higher.
            var tone = root + step - 1;
            var frequency = scale[tone % scale.Length] * octave * MathF.Pow(2, tone / scale.Length);
            voice.Add(new(voice.Beats + i * each, each, frequency, i == 0 ? 1.1f : i % 2 == 0 ? 0.92f : 0.8f));
        }
    }

    void Perform()
    {
        foreach (var entry in order ?? [.. sections.Select(static section => section.Name)])
        {
            // "A+12" plays section A an octave higher. Number takes only values above zero, so a
            // section can be lifted but not lowered.
            var (name, higher) = entry.Split('+') is [var low, var halfTones] ? (low, Number(halfTones, 0)) : (entry, 0);
            if (sections.Find(section => section.Name == name) is not { } section) throw new ContentError($"{file}: there is no section \"{name}\"");
            foreach (var voice in section.Voices)
            {
                // Shorter voices are repeated until the section is full, so they must divide it:
                // 16 beats take a voice of 8, but not one of 6.
                if (MathF.Abs(MathF.IEEERemainder(section.Beats, voice.Beats)) > 0.01f)
                    throw new ContentError($"{file}: {voice.Instrument} has {voice.Beats} beats in the section \"{name}\", which do not fill its {section.Beats}");
                if (Parts.Find(part => part.Instrument == voice.Instrument) is not { } part) Parts.Add(part = new(voice.Instrument, []));
                for (var start = 0f; start < section.Beats - 0.01f; start += voice.Beats)
                    foreach (var note in voice.Notes) part.Notes.AddRange(section.Perform(note, start, Seconds, MathF.Pow(2, higher / 12)));
            }
            // Moves on only after all voices, so that they start together. The end includes the
            // held-back beats: 16 beats with a breath of 0.05 last 16.2.
            Seconds += section.SecondsAt(section.Beats);
        }
    }

    float FrequencyOf(string key, int line)
    {
        // The index is the number of half tones above C, with blanks for the black keys: A is 9,
        // so A4 gives 440 and C5 about 523.
        var step = key.Length < 2 ? -1 : "C D EF G A B".IndexOf(key[0], StringComparison.Ordinal);
        if (step < 0 || !int.TryParse(key[^1..], out var octave)) throw new ContentError($"{file}, line {line}: \"{key}\" is no note such as A4");
        if (key[1] == '#') step++;
        if (key[1] == 'b') step--;
        return 440 * MathF.Pow(2, octave - 4 + (step - 9) / 12f);
    }

    /// <summary>
    /// Zero and negative values are refused for settings too, which keeps the tempo's division and
    /// the bar lengths valid.
    /// </summary>
    float Number(string text, int line) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0
        ? number
        : throw new ContentError($"{file}, line {line}: \"{text}\" is no length");
}
