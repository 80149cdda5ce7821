/*
 * Turns the words in a row's Values into the numbers that the row is written with, and puts them
 * into its Resolved. Resolve cuts the text of a column into pieces, ValueOf translates one piece
 * by the column's kind, and Missing checks numbers that were given as such. Mistakes go into the
 * shared list and do not stop the work, so that one run finds as many as possible. The names must
 * have been gathered from all rows before, since a row may name one that comes later.
 */
using System.Globalization;
using System.Reflection;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>Finds the numbers of whatever rows name, and complains of what does not exist.</summary>
sealed class TableResolver(TableNames names, TableArt art, List<string> mistakes)
{
    public void Resolve(TableRow row)
    {
        foreach (var column in row.Form.Columns.Values)
        {
            if (!row.Values.TryGetValue(column.Name, out var text))
            {
                // A column that says nothing gets no entry in Resolved, and Write then leaves the
                // default in its cells.
                if (column.IsNeeded) mistakes.Add($"{row.Source}: {column.Name} is missing");
                continue;
            }
            // Bars separate places: "3|5" fills the first two, and fewer values than places are
            // allowed. In an open column with one place they separate the values of that place,
            // which are joined again. With several places slashes do that: "1/2|3" becomes "1|2"
            // and "3".
            var values = Split(text, '|');
            if (!column.IsOpen && values.Length > column.Places.Count)
                mistakes.Add($"{row.Source}: {column.Name} takes at most {column.Places.Count} values");
            else if (!column.IsOpen) row.Resolved[column.Name] = Array.ConvertAll(values, Number);
            else if (column.Places.Count == 1) row.Resolved[column.Name] = [Join(values)];
            else row.Resolved[column.Name] = Array.ConvertAll(values, value => Join(Split(value, '/')));

            string Join(string[] list) => string.Join('|', list.Select(Number));

            string Number(string value)
            {
                // The value is kept even with a complaint, so the pieces after it are checked too.
                var number = ValueOf(column, value, out var complaint);
                if (complaint != "") mistakes.Add($"{row.Source}: {column.Name}: {complaint}");
                return number;
            }
        }
    }

    static string[] Split(string text, char separator) => text.Split(separator, StringSplitOptions.TrimEntries);

    string ValueOf(TableColumn column, string value, out string complaint)
    {
        complaint = "";
        // An empty piece stays empty, so "|5" sets the second place only and the first keeps its
        // default.
        if (value == "" || column.Kind == typeof(string) && !column.IsText) return value;
        if (column.Kind == typeof(bool))
        {
            if (!bool.TryParse(value, out _)) complaint = $"\"{value}\" is neither True nor False";
            return value;
        }
        if (column.Kind == typeof(float))
        {
            if (!float.TryParse(value, CultureInfo.InvariantCulture, out _)) complaint = $"\"{value}\" is no number";
            return value;
        }

        // Digits are always taken as the number itself, so a row or text whose whole name is a
        // number cannot be found by that name. Where a word is not found, the number is 0 beside
        // the complaint.
        if (int.TryParse(value, CultureInfo.InvariantCulture, out var number)) complaint = Missing(column, number);
        else if (column.IsText) number = names.FindText(value, out complaint);
        else if (column.Refers is { } refers) number = names.FindRow(refers.Rows, value, out complaint);
        else if (column.NumberOf(value) is { } member) number = member;
        else complaint = $"\"{value}\" is no whole number";
        return number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>What a number stands for and does not exist. 0 stands for nothing, -1 for the end of a line.</summary>
    string Missing(TableColumn column, int number)
    {
        // Only columns that refer to rows may end with -1; elsewhere it is checked like other
        // numbers.
        if (number == 0 || number == -1 && column.Refers is not null) return "";
        if (column.IsText && !names.HasText(number)) return $"there is no text {number}";
        if (column.HasLines && !names.IsInLines(number)) return $"text {number} is not in lines, \"(one)(two)\": nobody would see it";
        // It is enough that one of the tables has the number. With OrNumber an unknown number
        // passes, but a word must still be the name of a row.
        if (column.Refers is { OrNumber: false, Rows: var rows } && !rows.Any(row => names.Has(row, number)))
            return $"{string.Join(" and ", rows.Select(static row => row.GetCustomAttribute<TableAttribute>()!.File))} has no {number}";
        if (column.Asset is not { } pattern) return "";
        // The number is put into the pattern: "icon{0:D3}" with 7 would ask for "icon007".
        var asset = string.Format(CultureInfo.InvariantCulture, pattern, number);
        return art.Has(asset) ? "" : $"there is no {asset}";
    }
}
