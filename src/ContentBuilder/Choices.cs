using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor.ContentBuilder;

/// <summary>What stands in braces and makes many rows of one: "01-50" fifty with two digits, "Bag,Map" one for each word.</summary>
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

    [GeneratedRegex(@"^(\d+)-(\d+)$")]
    private static partial Regex Range();
}
