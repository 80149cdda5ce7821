using System.Globalization;
using System.Reflection;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>
/// Makes the tables that the game reads from the small ones that people write, such as "ITEM_INFO.potions.csv". Whatever
/// they name must exist; all mistakes are told at once.
/// </summary>
sealed class Tables : Recipe
{
    const string Folder = "content/tables", Bundle = "data_csv";

    public override IEnumerable<string> Sources => [Folder, Texts.Folder, "src/ContentBuilder/Tables", typeof(ITEM_DATA).Assembly.Location];

    public override bool IsLast => true;

    public override void Make(ContentOutput output)
    {
        var mistakes = new List<string>();
        var rows = Read(output.Repository, mistakes);
        var art = TableArt.In(output);
        var names = new TableNames(Texts.InEnglish(output.Repository), rows);
        var finished = rows.Select(row => (Row: row, Values: Resolve(row, names, art, mistakes))).ToList();
        CheckKeys(finished, mistakes);
        CheckPortals(finished, mistakes);
        if (mistakes.Count == 0) CheckItems(finished, art, mistakes);
        if (mistakes.Count > 0) throw new ContentError(string.Join('\n', mistakes.Distinct()));

        foreach (var form in TableForm.All.Values)
        {
            var files = finished.Where(entry => entry.Row.Form == form).ToLookup(static entry => FileOf(entry.Row), static entry => entry.Values);
            foreach (var file in form.IsForEachZone ? files.Select(static file => file.Key) : [form.File])
                output.Add(Bundle, file + ".CSV", form.Header + string.Concat(files[file].Select(values => form.Write(values) + "\r\n")));
        }
    }

    /// <summary>The rows of all tables in the order of their files.</summary>
    static List<TableRow> Read(string repository, List<string> mistakes)
    {
        var rows = new List<TableRow>();
        foreach (var path in Directory.EnumerateFiles(Path.Combine(repository, Folder), "*.csv").Order(StringComparer.Ordinal))
        {
            var file = Path.GetRelativePath(repository, path).Replace('\\', '/');
            if (TableForm.All.TryGetValue(Path.GetFileName(path).Split('.')[0], out var form)) rows.AddRange(TableSource.Read(file, File.ReadAllText(path), form, mistakes));
            else mistakes.Add($"{file}: there is no such table; there are {string.Join(", ", TableForm.All.Keys)}");
        }
        return rows;
    }

    /// <summary>The numbers of whatever the row names.</summary>
    static Dictionary<string, string[]> Resolve(TableRow row, TableNames names, TableArt art, List<string> mistakes)
    {
        var resolved = new Dictionary<string, string[]>();
        foreach (var column in row.Form.Columns.Values)
        {
            if (!row.Values.TryGetValue(column.Name, out var text))
            {
                if (column.IsNeeded) mistakes.Add($"{row.Source}: {column.Name} is missing");
                continue;
            }
            var values = text.Split('|', StringSplitOptions.TrimEntries);
            if (values.Length > column.Places.Count && !column.IsOpen) mistakes.Add($"{row.Source}: {column.Name} takes at most {column.Places.Count} values");
            else if (column.IsOpen && column.Places.Count == 1) resolved[column.Name] = [string.Join('|', values.Select(Resolve))];
            else resolved[column.Name] = [.. values.Select(value => string.Join('|', value.Split('/', StringSplitOptions.TrimEntries).Select(Resolve)))];

            string Resolve(string value)
            {
                var result = ValueOf(column, value, names, out var complaint);
                if (complaint == "" && column.Asset is { } pattern && result is not ("" or "0")
                    && string.Format(CultureInfo.InvariantCulture, pattern, int.Parse(result, CultureInfo.InvariantCulture)) is var asset && !art.Has(asset))
                    complaint = $"there is no {asset}";
                if (complaint != "") mistakes.Add($"{row.Source}: {column.Name}: {complaint}");
                return result;
            }
        }
        return resolved;
    }

    static string ValueOf(TableColumn column, string value, TableNames names, out string complaint)
    {
        complaint = "";
        if (value == "") return "";
        if (column.Kind == typeof(string) && !column.IsText) return value;
        if (column.Kind == typeof(bool) || column.Kind == typeof(float))
        {
            var isRead = column.Kind == typeof(bool) ? bool.TryParse(value, out _) : float.TryParse(value, CultureInfo.InvariantCulture, out _);
            if (!isRead) complaint = $"\"{value}\" is {(column.Kind == typeof(bool) ? "neither True nor False" : "no number")}";
            return value;
        }

        if (int.TryParse(value, CultureInfo.InvariantCulture, out var number))
        {
            if (column.IsText && number != 0 && !names.HasText(number)) complaint = $"there is no text {number}";
            else if (column.Refers is { OrNumber: false, Rows: var rows } && number != 0 && !rows.Any(row => names.Has(row, number)))
                complaint = $"{string.Join(" and ", rows.Select(static row => row.GetCustomAttribute<TableAttribute>()!.File))} has no {number}";
        }
        else if (column.IsText) number = names.FindText(value, out complaint);
        else if (column.Refers is { } refers) number = names.FindRow(refers.Rows, value, out complaint);
        else if (column.Kind.IsEnum && Enum.TryParse(column.Kind, value, ignoreCase: true, out var member)) number = (int)member;
        else complaint = $"\"{value}\" is no whole number";
        return number.ToString(CultureInfo.InvariantCulture);
    }

    static string FileOf(TableRow row) => row.Form.IsForEachZone
        ? string.Format(CultureInfo.InvariantCulture, row.Form.File, int.TryParse(row.Values.GetValueOrDefault("Zone"), out var zone) ? zone : 0)
        : row.Form.File;

    static void CheckKeys(List<(TableRow Row, Dictionary<string, string[]> Values)> rows, List<string> mistakes)
    {
        var taken = new Dictionary<(string, string), TableRow>();
        foreach (var (row, values) in rows)
        {
            if (row.Form.Table is { FirstKey: int.MinValue, CanRepeat: true } && !row.Form.IsForEachZone || row.Form.Header == "") continue;
            var key = values.GetValueOrDefault(row.Form.Key.Name, [""])[0];
            if (!int.TryParse(key, out var number) || number < row.Form.Table.FirstKey || number > row.Form.Table.LastKey)
                mistakes.Add($"{row.Source}: \"{key}\" cannot be the number of a row");
            else if (!taken.TryAdd((FileOf(row), key), row) && (!row.Form.Table.CanRepeat || row.Form.IsForEachZone))
                mistakes.Add($"{row.Source}: {taken[(FileOf(row), key)].Source} has the number {key} already");
        }
    }

    /// <summary>Every portal leads to one that exists.</summary>
    static void CheckPortals(List<(TableRow Row, Dictionary<string, string[]> Values)> rows, List<string> mistakes)
    {
        var portals = rows.Where(static entry => entry.Row.Form.IsForEachZone).ToList();
        var places = portals.Select(static entry => (entry.Row.Values.GetValueOrDefault("Zone"), entry.Row.Values.GetValueOrDefault("Index"))).ToHashSet();
        foreach (var (row, values) in portals)
            if (values.GetValueOrDefault("To") is [var zone] && values.GetValueOrDefault("ToPortal") is [var portal] && !places.Contains((zone, portal)))
                mistakes.Add($"{row.Source}: zone {zone} has no portal {portal}");
    }

    /// <summary>The game itself reads the items, and tells where it would look for their icons and models.</summary>
    static void CheckItems(List<(TableRow Row, Dictionary<string, string[]> Values)> rows, TableArt art, List<string> mistakes)
    {
        var recipes = rows.Where(static entry => entry.Row.Form.Row == typeof(RECIPE_INFO)).Select(static entry => entry.Values["Index"][0]).ToHashSet();
        foreach (var (row, values) in rows.Where(static entry => entry.Row.Form.Row == typeof(ITEM_DATA)))
        {
            var cells = new CellReader(row.Form.Write(values) + "\r\n");
            cells.Next();
            var item = new ITEM_DATA();
            item.Read(ref cells);
            foreach (var missing in art.Missing(item, recipes.Contains(values["Index"][0]))) mistakes.Add($"{row.Source}: item {item.mIndex}: there is no {missing}");
        }
    }
}
