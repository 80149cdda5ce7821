using System.Numerics;
using System.Reflection;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>How a table looks, in its sources and to the game, as the declaration of its row says.</summary>
sealed class TableForm
{
    /// <summary>Server names have no header and nothing but names.</summary>
    [Table("SERVER_NAME", 1)]
    readonly struct ServerName(string name)
    {
        [TextId] public readonly string Name = name;
    }

    /// <summary>Every table by the name of its sources.</summary>
    public static readonly IReadOnlyDictionary<string, TableForm> All = typeof(ITEM_DATA).Assembly.GetTypes().Append(typeof(ServerName))
        .Where(static type => type.GetCustomAttribute<TableAttribute>() is { File: not "" })
        .SelectMany(static type => new[] { type.GetCustomAttribute<TableAttribute>()!.File, type.GetCustomAttribute<TableAttribute>()!.Twin }
            .OfType<string>().Select(file => new TableForm(type, file)))
        .ToDictionary(static form => form.Source);

    readonly Dictionary<string, TableColumn> columns = [];
    readonly List<(int Count, TableColumn Counted)> counts = [];

    TableForm(Type row, string file)
    {
        (Row, File, Table) = (row, file, row.GetCustomAttribute<TableAttribute>()!);
        Cells = new string[]?[Table.Cells + 1];
        Separators = new string[Table.Cells + 1];
        Learn(row, 0);
        if (Table.Switch > 0) Cells[Table.Switch] = ["True"];
    }

    public Type Row { get; }
    public TableAttribute Table { get; }

    /// <summary>The name that the game asks for.</summary>
    public string File { get; }

    /// <summary>Whether one source holds what the game reads from a file for each zone.</summary>
    public bool IsForEachZone => File.Contains("{0:D3}");

    public string Source => File.Replace("{0:D3}", "");

    /// <summary>The first line, whose titles the game passes over.</summary>
    public string Header => Row == typeof(ServerName) ? "" : string.Join(',', Enumerable.Range(1, Table.Cells)) + "\r\n";

    public IReadOnlyDictionary<string, TableColumn> Columns => columns;

    /// <summary>The column with the row's number.</summary>
    public TableColumn Key => columns.Values.First();

    /// <summary>The defaults of all parts of each cell, counted from 1.</summary>
    string[]?[] Cells { get; }

    /// <summary>What stands between the parts of a cell; "()" where each is in parentheses.</summary>
    string[] Separators { get; }

    /// <summary>Makes the row that the game reads.</summary>
    /// <param name="values">The values of each column that has any, each in its place.</param>
    public string Write(IReadOnlyDictionary<string, string[]> values)
    {
        var cells = Cells.Select(static parts => parts is null ? [""] : (string[])parts.Clone()).ToArray();
        foreach (var (name, given) in values)
            for (var i = 0; i < given.Length; i++)
            {
                var (cell, part) = columns[name].Places[i];
                if (given[i] != "") cells[cell][part] = given[i];
            }
        foreach (var (count, counted) in counts) cells[count][0] = $"{values.GetValueOrDefault(counted.Name, []).Length}";
        return string.Join(',', cells.Skip(1).Select((parts, i) =>
            Separators[i + 1] == "()" ? string.Concat(parts.Select(static part => $"({part})")) : string.Join(Separators[i + 1], parts)));
    }

    /// <summary>Adds the columns of a row, or of one within it that stands there several times.</summary>
    /// <param name="starts">How many cells are before it, each time that it stands there.</param>
    void Learn(Type row, params int[] starts)
    {
        var next = 1;
        foreach (var field in row.GetFields(BindingFlags.Public | BindingFlags.Instance).OrderBy(static field => field.MetadataToken))
        {
            if (field.IsDefined(typeof(NoColumnAttribute))) continue;
            var column = field.GetCustomAttribute<ColumnAttribute>();
            var (kind, count, separator) = PartsOf(field);
            next = column?.Number ?? next;
            int[] own = column is { Every: > 0 } ? [.. Enumerable.Range(0, count).Select(i => next + i * column.Every)] : [];
            if (column is { CountedBy: { } counter })
            {
                Learn(kind, Array.ConvertAll(own, static cell => cell - 1));
                counts.Add((columns[NamesOf(row.GetField(counter)!)[0]].Places[0].Cell,
                    columns.Values.First(inner => inner.Field.DeclaringType == kind)));
                continue;
            }
            if (own.Length > 0) Add(field, kind, "", Array.ConvertAll(own, static cell => (cell, 0)));
            else Add(field, kind, separator, [.. from start in starts from part in Enumerable.Range(0, count) select (start + next, part)]);
            next++;
        }
    }

    void Add(FieldInfo field, Type kind, string separator, (int Cell, int Part)[] places)
    {
        var names = NamesOf(field);
        foreach (var (i, name) in names.Index())
            columns.Add(name, new(name, field, kind, names.Length == 1 ? places : [places[i]], IsOpen: field.FieldType == typeof(List<int>)));
        foreach (var (cell, _) in places)
        {
            Separators[cell] = separator;
            Cells[cell] = [.. Cells[cell] ?? [], columns[names[0]].Default];
        }
    }

    /// <summary>What a field consists of: the kind of its parts, how many there are, and what separates them in a cell.</summary>
    static (Type Kind, int Count, string Separator) PartsOf(FieldInfo field)
    {
        var type = field.FieldType;
        if (type == typeof(List<int>)) return (typeof(int), 1, "|");
        if (type == typeof(Vector2)) return (typeof(float), 2, "|");
        if (type == typeof(Vector3)) return (typeof(float), 3, "|");
        if (field.IsDefined(typeof(LinesAttribute))) return (typeof(string), 1, "");
        if (!type.IsArray) return (type, 1, "");
        var lengths = field.GetCustomAttribute<LengthAttribute>()!.Lengths;
        return (type.GetElementType()!, lengths.Aggregate(static (product, length) => product * length), "()");
    }

    /// <summary>The names of a field's columns. "mLevel" is the column Level unless it has names of its own.</summary>
    static string[] NamesOf(FieldInfo field) => field.GetCustomAttribute<NamedAttribute>()?.Names
        ?? [field.Name is ['m', var second, ..] && !char.IsLower(second) ? field.Name[1..] : field.Name];
}
