using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor.ContentBuilder;

/// <summary>One text in one language: a line such as <c>12,No server is open.</c></summary>
/// <param name="Source">File and line, for complaints.</param>
sealed partial record TextLine(string Source, int Id, string Text)
{
    /// <summary>The places for values, such as "{0}" or "{1:n0}", by their number.</summary>
    public HashSet<string> Values => [.. Places().Matches(Text).Select(static place => place.Groups[1].Value)];

    /// <summary>The line as the game reads it. What goes on after another text begins with a space, which only double quotes keep.</summary>
    public string Row => Text.StartsWith(' ') ? $"\"{Text}\"" : Text;

    /// <summary>Reads a file. Its first line is a header; empty lines and those that begin with # are for people.</summary>
    public static IEnumerable<TextLine> Read(string file, string[] lines, List<string> mistakes)
    {
        for (var i = 1; i < lines.Length; i++)
        {
            if (string.IsNullOrWhiteSpace(lines[i]) || lines[i].StartsWith('#')) continue;
            var source = $"{file}, line {i + 1}";
            if (lines[i].Split(',', 2) is not [var number, var text] || !int.TryParse(number, CultureInfo.InvariantCulture, out var id) || id < 1)
                mistakes.Add($"{source}: \"{lines[i]}\" is no number, comma and text");
            else if (text.Contains('"')) mistakes.Add($"{source}: the game drops double quotes; write “ and ”");
            else yield return new(source, id, text.TrimEnd());
        }
    }

    [GeneratedRegex(@"\{(\d+)[^}]*\}")]
    private static partial Regex Places();
}
