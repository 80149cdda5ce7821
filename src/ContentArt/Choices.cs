using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor.ContentArt;

/// <summary>Choices in braces, which make many rows of one: "01-50" fifty with two digits, "Bag,Map" one for each word.</summary>
static partial class Choices
{
    public static IEnumerable<string> In(string text) => text.Split(',').SelectMany(part =>
    {
        if (Range().Match(part) is not { Success: true } range) return [part];
        var first = int.Parse(range.Groups[1].Value, CultureInfo.InvariantCulture);
        var last = int.Parse(range.Groups[2].Value, CultureInfo.InvariantCulture);
        return Enumerable.Range(first, last - first + 1)
            .Select(number => number.ToString(CultureInfo.InvariantCulture).PadLeft(range.Groups[1].Length, '0'));
    });

    /// <summary>Every text that one with braces stands for; of several braces the last ones change first.</summary>
    public static IEnumerable<string> Expand(string text) => Braces().Match(text) is { Success: true } braces
        ? In(braces.Groups[1].Value).SelectMany(choice => Expand(text[..braces.Index] + choice + text[(braces.Index + braces.Length)..]))
        : [text];

    /// <summary>The cells of a table's line. Commas within braces belong to their cell.</summary>
    public static string[] Cells(string line) => [.. Commas().Split(line).Select(static cell => cell.Trim())];

    [GeneratedRegex(@"\{(.*?)\}")]
    private static partial Regex Braces();

    [GeneratedRegex(@",(?![^{}]*\})")]
    private static partial Regex Commas();

    [GeneratedRegex(@"^(\d+)-(\d+)$")]
    private static partial Regex Range();
}
