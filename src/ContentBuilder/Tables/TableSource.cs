/*
 * Turns the text of one source into rows whose Values are still words and numbers as people write
 * them; finding what they name comes later. Read goes through the lines once, collecting formulas
 * until the row of column names, and has Expand make the rows of each line after it. Only then
 * does Calculate fill the gaps of each row, so formulas see cells whose braces are already
 * replaced. Mistakes are added to the caller's list and reading goes on.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using NCalc;
using NCalc.Exceptions;

namespace Vantor.ContentBuilder;

/// <summary>
/// Reads the sources of a table. A file names its columns in its first row and holds only those that mean something. Lines
/// above it, such as "Icon = Index", say a column's value for all rows that say none; names in small letters are only for
/// such formulas. Braces make many rows of one, "{13-21}001" nine.
/// </summary>
static partial class TableSource
{
    public static List<TableRow> Read(string file, string text, TableForm form, List<string> mistakes)
    {
        var rows = new List<TableRow>();
        var formulas = new List<(string Source, string Name, string Text)>();
        string[]? columns = null;
        foreach (var (index, line) in text.Split('\n').Index())
        {
            var source = $"{file}, line {index + 1}";
            if (string.IsNullOrWhiteSpace(line) || line.StartsWith('#')) continue;
            // Formulas count only above the column names; below them a line with "=" is an
            // ordinary row.
            if (columns is null && Formula().Match(line) is { Success: true } formula)
            {
                formulas.Add((source, formula.Groups[1].Value, formula.Groups[2].Value));
                CheckName(source, formula.Groups[1].Value);
                continue;
            }

            var cells = Choices.Cells(line);
            if (columns is null)
            {
                columns = cells;
                foreach (var name in columns) CheckName(source, name);
                continue;
            }
            // Fewer cells are fine, as the last columns then say nothing. More would have no name
            // to be stored under.
            if (cells.Length > columns.Length)
            {
                mistakes.Add($"{source}: there are more cells than columns");
                continue;
            }
            foreach (var expanded in Expand(cells))
            {
                var values = new Dictionary<string, string>();
                // Empty cells are left out, since a missing entry is what lets a formula or the
                // default step in.
                for (var i = 0; i < expanded.Length; i++)
                    if (expanded[i] != "") values[columns[i]] = expanded[i];
                rows.Add(new(source, form, values));
            }
        }
        // Rows exist only once the column names were read, so columns is not null within the loop.
        foreach (var row in rows) Calculate(row, columns!, formulas, mistakes);
        return rows;

        void CheckName(string source, string name)
        {
            // Zone is allowed where it chooses the file, though the game's row has no such column.
            // An empty title passes too, because 'x' stands in for its first letter.
            if (!form.Columns.ContainsKey(name) && !(name == "Zone" && form.IsForEachZone) && !char.IsLower(name.FirstOrDefault('x')))
                mistakes.Add($"{source}: there is no column \"{name}\"; there are {string.Join(", ", form.Columns.Keys)}");
        }
    }

    /// <summary>
    /// Replaces the first cell's braces and calls itself for those that remain, so "{1-2}" and
    /// "{5-6}" in two cells make four rows: 1 and 5, 1 and 6, 2 and 5, 2 and 6. Equal braces within
    /// one cell change together: "{1-2}/{1-2}" gives "1/1" and "2/2".
    /// </summary>
    static IEnumerable<string[]> Expand(string[] cells)
    {
        var place = Array.FindIndex(cells, static cell => Braces().IsMatch(cell));
        if (place < 0) return [cells];
        var braces = Braces().Match(cells[place]);
        return Choices.In(braces.Groups[1].Value).SelectMany(choice =>
        {
            var made = (string[])cells.Clone();
            made[place] = cells[place].Replace(braces.Value, choice);
            return Expand(made);
        });
    }

    static void Calculate(TableRow row, string[] columns, List<(string Source, string Name, string Text)> formulas, List<string> mistakes)
    {
        // Columns without a value count as 0, so that formulas can use them.
        var numbers = row.Form.Columns.Keys.Union(columns).ToDictionary(static name => name, static _ => (object?)0.0);
        foreach (var (name, value) in row.Values) Know(name, value);
        // The order of the formulas matters: one can use the results of those above it, but not of
        // those below.
        foreach (var (source, name, text) in formulas)
        {
            // What a cell says goes before the formula, and so does the result of an earlier
            // formula for the same column.
            if (row.Values.ContainsKey(name)) continue;
            try
            {
                // With Index 7, "Index|Index + 1" gives "7|8". Such a list is no number, so later
                // formulas do not see it.
                var value = string.Join('|', Bars().Split(text).Select(part => Result(name, part)));
                Know(name, value);
                // A name that is no column is kept for later formulas only and does not get into
                // the row.
                if (row.Form.Columns.ContainsKey(name)) row.Values[name] = value;
            }
            catch (Exception e) when (e is NCalcException or FormatException or InvalidCastException or OverflowException)
            {
                mistakes.Add($"{source}: {e.Message} (for the row of {row.Source})");
            }
        }

        void Know(string name, string value)
        {
            if (double.TryParse(value, CultureInfo.InvariantCulture, out var number)) numbers[name] = number;
            else if (row.Form.Columns.GetValueOrDefault(name)?.NumberOf(value) is { } member) numbers[name] = (double)member;
        }

        string Result(string name, string text)
        {
            var expression = new Expression(text);
            foreach (var (parameter, value) in numbers) expression.Parameters[parameter] = value;
            var number = Convert.ToDouble(expression.Evaluate(), CultureInfo.InvariantCulture);
            var kind = row.Form.Columns.GetValueOrDefault(name)?.Kind ?? typeof(float);
            // Halves are rounded away from zero, 2.5 to 3 and -2.5 to -3, where Convert.ToInt32
            // alone would give the even 2 and -2. Names that are no column count as float and keep
            // up to six decimals.
            return kind == typeof(bool) ? (number != 0).ToString()
                : kind == typeof(float) ? number.ToString("0.######", CultureInfo.InvariantCulture)
                : Convert.ToInt32(Math.Round(number, MidpointRounding.AwayFromZero)).ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>
    /// The spaces at the end are left out of the formula, and with them the carriage return that
    /// splitting at "\n" leaves.
    /// </summary>
    [GeneratedRegex(@"^(\w+)\s*=\s*(.+?)\s*$")]
    private static partial Regex Formula();

    /// <summary>Two bars, which are an "or" within a formula.</summary>
    [GeneratedRegex(@"(?<!\|)\|(?!\|)")]
    private static partial Regex Bars();

    [GeneratedRegex(@"\{(.*?)\}")]
    private static partial Regex Braces();
}
