/*
 * Turns the rows of a table into sound files in two steps. Read checks the rows in order and makes
 * of each a NamedSound with its names, its volume and a function that makes the wave later. Make
 * writes them in parallel only once Read is through, so a bad row stops the work before a file is
 * written.
 */
using System.Globalization;
using System.Reflection;

namespace Vantor.ContentArt.Sounds;

/// <summary>
/// Makes the sounds of "content/sounds.csv". Its columns are asset, sound, pitch and volume: the bundle and name that the
/// game asks for, a method of <see cref="GameSounds"/>, half tones and decibels by which it differs from the others.
/// </summary>
public sealed class SoundTable : Recipe
{
    internal const string Table = "content/sounds.csv";

    /// <summary>
    /// The names of the parameters decide what counts as a sound: a method whose parameters are not
    /// called pitch and chance, in this order, is left out, and rows that name it fail.
    /// </summary>
    static readonly Dictionary<string, Func<float, Random, Wave>> sounds = typeof(GameSounds)
        .GetMethods(BindingFlags.Static | BindingFlags.Public)
        .Where(static method => method.GetParameters() is [{ Name: "pitch" }, { Name: "chance" }])
        .ToDictionary(static method => method.Name, static method => method.CreateDelegate<Func<float, Random, Wave>>());

    public override IEnumerable<string> Sources => ["src/ContentArt/Sounds", Table];

    public override void Make(ContentOutput output) =>
        Parallel.ForEach(Read(File.ReadLines(Path.Combine(output.Repository, Table))), sound => sound.Write(output));

    internal static List<NamedSound> Read(IEnumerable<string> lines)
    {
        var rows = new List<NamedSound>();
        foreach (var (i, line) in lines.Index())
        {
            if (i == 0 || string.IsNullOrWhiteSpace(line) || line.StartsWith('#')) continue;
            var source = $"{Table}, line {i + 1}";
            var cells = Choices.Cells(line);
            if (cells.Length < 2 || !cells[0].Contains('/')) throw new ContentError($"{source}: write the bundle and name, and then the sound");
            if (!sounds.TryGetValue(cells[1], out var sound)) throw new ContentError($"{source}: there is no sound {cells[1]}");
            // Twelve half tones double the factor: 12 gives 2, -12 gives 0.5, and an empty cell
            // gives 1.
            var pitch = MathF.Pow(2, Number(source, cells, 2) / 12);
            // Counted from the letters because string.GetHashCode differs from run to run; the
            // same cell thus gets the same chance.
            var seed = cells[0].Aggregate(17, static (seed, letter) => seed * 31 + letter);
            rows.Add(new([.. Choices.Expand(cells[0])], Number(source, cells, 3), () => sound(pitch, new(seed))));
        }
        return rows;
    }

    static float Number(string source, string[] cells, int column) =>
        column >= cells.Length || cells[column] == "" ? 0
        : float.TryParse(cells[column], CultureInfo.InvariantCulture, out var number) ? number
        : throw new ContentError($"{source}: \"{cells[column]}\" is no number");
}
