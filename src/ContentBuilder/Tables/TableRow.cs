using System.Globalization;

namespace Vantor.ContentBuilder;

/// <summary>One row as its author meant it.</summary>
/// <param name="Source">File and line, for complaints.</param>
/// <param name="Values">What each column says; lists are separated by bars.</param>
sealed record TableRow(string Source, TableForm Form, Dictionary<string, string> Values)
{
    /// <summary>What each column says, value by value, with numbers for whatever has a name.</summary>
    public Dictionary<string, string[]> Resolved { get; } = [];

    /// <summary>The first resolved value of a column, or nothing.</summary>
    public string this[string column] => Resolved.TryGetValue(column, out var values) ? values[0] : "";

    public string Key => this[Form.Key.Name];

    /// <summary>The file from which the game reads the row.</summary>
    public string File => Form.IsForEachZone
        ? string.Format(CultureInfo.InvariantCulture, Form.File, int.TryParse(Values.GetValueOrDefault("Zone"), out var zone) ? zone : 0)
        : Form.File;
}
