using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor.ContentBuilder;

/// <summary>Finds texts that neither code nor a layout nor a table names. Nobody reads them, and five languages carry them along.</summary>
static partial class UnnamedTexts
{
    /// <summary>The numbers of our own texts for the interface. Those below were given and stay; those above are named by tables.</summary>
    const int First = 600000, Last = 609999;

    public static IEnumerable<int> Among(string repository, IEnumerable<int> texts)
    {
        var sources = string.Join('\n',
            from folder in new[] { "src", "content" }
            from file in Directory.EnumerateFiles(Path.Combine(repository, folder), "*", SearchOption.AllDirectories)
            where Path.GetExtension(file) is ".cs" or ".xml" or ".csv" && !IsLeftOut().IsMatch(file)
            select File.ReadAllText(file));
        HashSet<int> named = Numbers(Number()), series = Numbers(SeriesStart());

        var (last, isInSeries) = (0, false);
        foreach (var text in texts.Where(static text => text is >= First and <= Last).Order())
        {
            isInSeries = series.Contains(text) || isInSeries && text <= last + 3;      // a few may have left the series
            last = text;
            if (!isInSeries && !named.Contains(text)) yield return text;
        }

        HashSet<int> Numbers(Regex form) =>
            [.. form.Matches(sources).Select(static match => int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture))];
    }

    /// <summary>Folders of what was built, and that of the texts themselves.</summary>
    [GeneratedRegex(@"[\\/](bin|obj|texts)[\\/]")]
    private static partial Regex IsLeftOut();

    [GeneratedRegex(@"(?<!\d)(\d{6})(?!\d)")]
    private static partial Regex Number();

    /// <summary>The first text of several: "604230 + i", "FirstName = 605700", or "602300, 16)" with their count.</summary>
    [GeneratedRegex(@"(?<!\d)(\d{6})(?= \+|, \d{1,2}\)|(?<=First\w* = \d{6}))")]
    private static partial Regex SeriesStart();
}
