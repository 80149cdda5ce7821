using System.Globalization;
using System.Text.RegularExpressions;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>
/// Joins the texts of all areas into one table for each language. What a language does not say yet is said in English.
/// </summary>
sealed partial class Texts : Recipe
{
    /// <summary>The bundle in which the program finds the tables once it is up to date.</summary>
    public const string Bundle = "stringtable";

    public const string Folder = "content/texts";

    const string English = "eng";

    public override IEnumerable<string> Sources => [Folder, "src/ContentBuilder/Texts"];

    public override void Make(ContentOutput output)
    {
        var mistakes = new List<string>();
        var texts = Read(output.Repository, mistakes);
        var english = texts[English];
        mistakes.AddRange(Strangers(output.Repository, english.Values));
        foreach (var (language, table) in texts)
            foreach (var (id, text) in table)
                if (!english.TryGetValue(id, out var original)) mistakes.Add($"{text.Source}: text {id} has no English");
                else if (!text.Values.SetEquals(original.Values)) mistakes.Add($"{text.Source}: text {id} takes other values than in English");

        if (mistakes.Count > 0) throw new ContentError(string.Join('\n', mistakes));

        if (UnnamedTexts.Among(output.Repository, english.Keys).ToList() is { Count: > 0 } unnamed)
            Console.Error.WriteLine($"{Folder}: nobody names {string.Join(", ", unnamed)}");

        foreach (var (language, table) in texts)
        {
            var lines = english.Select(text => $"{text.Key},{table.GetValueOrDefault(text.Key, text.Value).Row}");
            var file = string.Join('\n', lines.Prepend("id,text").Append(""));
            output.Add(ContentOutput.Resources, $"Localization/StringTable/def_str_table_{language}.csv", file);
            output.Add(Bundle, $"str_table_{language}.csv", file);
        }
    }

    /// <summary>
    /// Texts of our own with numbers outside of their file's range. They need numbers that nobody else takes at the same time, so a file may begin
    /// with the line "# Own numbers: 601000-601099"; then they are its own.
    /// </summary>
    static IEnumerable<string> Strangers(string repository, IEnumerable<TextLine> texts)
    {
        var claims =
            from path in Directory.EnumerateFiles(Path.Combine(repository, Folder), $"*.{English}.csv")
            from line in File.ReadLines(path).Take(3)
            let claim = Claim().Match(line)
            where claim.Success
            select (File: $"{Folder}/{Path.GetFileName(path)}", First: Number(claim, 1), Last: Number(claim, 2));
        return
            from claim in claims.ToList()
            from text in texts
            where text.Id >= claim.First && text.Id <= claim.Last && !text.Source.StartsWith(claim.File + ",", StringComparison.Ordinal)
            select $"{text.Source}: the number {text.Id} belongs to {claim.File}";

        static int Number(Match claim, int group) => int.Parse(claim.Groups[group].ValueSpan, CultureInfo.InvariantCulture);
    }

    [GeneratedRegex("^# Own numbers: ([0-9]+)-([0-9]+)$")]
    private static partial Regex Claim();

    /// <summary>Every text in English, by its number. What is wrong with them, this recipe reports.</summary>
    public static SortedDictionary<int, TextLine> InEnglish(string repository) => Read(repository, [])[English];

    /// <summary>The texts of each language, from files such as "market.kor.csv".</summary>
    static Dictionary<string, SortedDictionary<int, TextLine>> Read(string repository, List<string> mistakes)
    {
        var texts = VynLocalization.LangExt.ToDictionary(static language => language, static _ => new SortedDictionary<int, TextLine>());
        foreach (var path in Directory.EnumerateFiles(Path.Combine(repository, Folder)).Order(StringComparer.Ordinal))
        {
            var file = Path.GetRelativePath(repository, path).Replace('\\', '/');
            if (file.Split('.') is not [_, var language, "csv"] || !texts.TryGetValue(language, out var table))
            {
                mistakes.Add($"{file}: the name ends in none of {string.Join(", ", texts.Keys.Select(static key => $".{key}.csv"))}");
                continue;
            }
            foreach (var line in TextLine.Read(file, File.ReadAllLines(path), mistakes))
                if (!table.TryAdd(line.Id, line)) mistakes.Add($"{line.Source}: text {line.Id} stands in {table[line.Id].Source} already");
        }
        return texts;
    }
}
