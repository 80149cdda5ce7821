namespace Vantor.ContentArt.Sounds;

/// <summary>Plays every score of "content/music". Its first line names the pieces that the game asks for.</summary>
public sealed class Pieces : Recipe
{
    const string Scores = "content/music", Names = "# For ", Code = "src/ContentArt/Sounds";

    /// <summary>Decibels of music, low enough to stay behind the game's other sounds.</summary>
    public const float Level = -23;

    /// <summary>The number of pieces that are made at once: each orchestra takes some hundred megabytes.</summary>
    static readonly ParallelOptions fewAtOnce = new() { MaxDegreeOfParallelism = 4 };

    /// <summary>The sources of music alone: making it takes long, and the code of other sounds changes more often.</summary>
    public override IEnumerable<string> Sources =>
    [
        Scores, $"{Code}/Music", $"{Code}/Instruments",
        $"{Code}/Wave.cs", $"{Code}/Wave.Filters.cs", $"{Code}/Hall.cs", $"{Code}/Loudness.cs", $"{Code}/VorbisFile.cs",
    ];

    public override void Make(ContentOutput output) =>
        Parallel.ForEach(Directory.EnumerateFiles(Path.Combine(output.Repository, Scores), "*.txt"), fewAtOnce, path =>
        {
            var lines = File.ReadAllLines(path);
            var file = $"{Scores}/{Path.GetFileName(path)}";
            if (!lines[0].StartsWith(Names, StringComparison.Ordinal))
                throw new ContentError($"{file}: the first line names its pieces: {Names}TITLE");
            var (left, right) = Ensemble.Play(Score.Read(file, lines), file);
            var volume = MathF.Pow(10, (Level - Loudness.Of(left, right)) / 20);
            left.Times(volume).Limit();
            right.Times(volume).Limit();
            var music = VorbisFile.Write(left, right);
            foreach (var name in Choices.Cells(lines[0][Names.Length..]).SelectMany(Choices.Expand))
                output.Add("bgm", name + ".ogg", music);
        });
}
