using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor.ContentBuilder;

/// <summary>The texts that layouts name by their number, in every language.</summary>
sealed partial class FixedTexts
{
    readonly List<(string Language, Dictionary<int, string> Texts)> tables;

    /// <param name="made">What other recipes made, the tables of texts among it.</param>
    public FixedTexts(IEnumerable<(string Bundle, string File, string Path)> made) => tables =
    [
        .. from table in made
           where table.Bundle == Texts.Bundle
           let lines = File.ReadLines(table.Path).Skip(1).Select(static line => line.Split(',', 2))
           select (Path.GetFileNameWithoutExtension(table.File)["str_table_".Length..],
               lines.ToDictionary(static line => int.Parse(line[0], CultureInfo.InvariantCulture), static line => line[1].Replace("\\n", "\n")))
    ];

    /// <summary>Whether there is a text with this number. Every language has the same ones.</summary>
    public bool Has(int number) => tables.Count > 0 && tables[0].Texts.ContainsKey(number);

    public IEnumerable<(string Language, string Text)> Of(int number) =>
        from table in tables
        where table.Texts.ContainsKey(number)
        select (table.Language, table.Texts[number]);

    /// <summary>Everything that a layout's numbers say.</summary>
    public string In(string layout) => string.Join('\n',
        from Match named in Numbers().Matches(layout)
        from text in Of(int.Parse(named.ValueSpan[2..^1], CultureInfo.InvariantCulture))
        select text.Text);

    [GeneratedRegex("\"#[0-9]{1,9}\"")]
    private static partial Regex Numbers();
}
