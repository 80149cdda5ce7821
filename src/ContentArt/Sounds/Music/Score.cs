using System.Globalization;

namespace Vantor.ContentArt.Sounds;

/// <summary>
/// A piece as it is written in "content/music": "Tempo 60" and "Beats 4", then lines such as "flute | E5:3 G5 | A5:2 -:2 |".
/// A note lasts a beat unless a number follows its colon; "-" is a rest, "E3+B3" sounds together, "E3~B3~E4" from the
/// lowest up, and "^A4" is pressed up from below. Lines of one instrument follow each other.
/// </summary>
sealed class Score
{
    public sealed record Part(string Instrument, List<Note> Notes);

    readonly string file;
    float secondsEach = 1, beats = 4;

    Score(string file) => this.file = file;

    public List<Part> Parts { get; } = [];

    /// <summary>Where the piece begins again.</summary>
    public float Seconds { get; private set; }

    public static Score Read(string file, IEnumerable<string> lines)
    {
        var score = new Score(file);
        foreach (var (i, line) in lines.Index()) score.Read(line, i + 1);
        return score;
    }

    void Read(string line, int number)
    {
        if (string.IsNullOrWhiteSpace(line) || line.StartsWith('#')) return;
        switch (line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["Tempo", var tempo]: secondsEach = 60 / Number(tempo, number); return;
            case ["Beats", var each]: beats = Number(each, number); return;
        }
        var bars = line.TrimEnd(' ', '|').Split('|');
        var name = bars[0].Trim();
        if (Parts.Find(part => part.Instrument == name) is not { } part) Parts.Add(part = new(name, []));
        var written = ends.GetValueOrDefault(name);
        foreach (var (i, bar) in bars.Skip(1).Index())
        {
            var beat = 0f;
            foreach (var token in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries)) beat += Play(part, token, written + beat, number);
            if (MathF.Abs(beat - beats) > 0.01f) throw new ContentError($"{file}, line {number}: bar {i + 1} has {beat} beats, not {beats}");
            written += beats;
        }
        ends[name] = written;
        Seconds = Math.Max(Seconds, written * secondsEach);
    }

    readonly Dictionary<string, float> ends = [];

    /// <returns>The beats that it takes.</returns>
    float Play(Part part, string token, float beat, int line)
    {
        var (name, length) = token.Split(':') is [var before, var after] ? (before, Number(after, line)) : (token, 1);
        if (name == "-") return length;
        const float strum = 0.07f;
        foreach (var (i, key) in name.Split('+', '~').Index())
        {
            var isPressed = key.StartsWith('^');
            var later = name.Contains('~') ? i * strum : 0;
            part.Notes.Add(new(beat * secondsEach + later, length * secondsEach, FrequencyOf(key.TrimStart('^'), line)) { IsPressed = isPressed });
        }
        return length;
    }

    float FrequencyOf(string key, int line)
    {
        var step = key.Length < 2 ? -1 : "C D EF G A B".IndexOf(key[0], StringComparison.Ordinal);
        if (step < 0 || !int.TryParse(key[^1..], out var octave)) throw new ContentError($"{file}, line {line}: \"{key}\" is no note such as A4");
        if (key[1] == '#') step++;
        return 440 * MathF.Pow(2, octave - 4 + (step - 9) / 12f);
    }

    float Number(string text, int line) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0
        ? number
        : throw new ContentError($"{file}, line {line}: \"{text}\" is no length");
}
