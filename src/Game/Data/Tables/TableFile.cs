namespace Vantor.Game;

/// <summary>Fills tables from their files.</summary>
static class TableFile
{
    /// <summary>
    /// Empties the table and reads it anew. A row whose number is not allowed, or taken, ends it; so does a header that is
    /// too short, and only that gives false.
    /// </summary>
    /// <param name="accepts">Leaves out a row that would do harm.</param>
    /// <exception cref="InvalidDataException">The file is missing, or a cell is not what its column needs.</exception>
    public static bool Load<T>(Table<T> table, string name, Predicate<T>? accepts = null) where T : struct, ITableRow
    {
        table.Clear();
        return Read(table, name, TextOf(name) ?? throw new InvalidDataException($"The table {name} is missing"), accepts);
    }

    public static string? TextOf(string name) => AssetLoad.CSVLoad(name)?.Text;

    public static bool Read<T>(Table<T> table, string name, string text, Predicate<T>? accepts = null) where T : struct, ITableRow
    {
        var number = 1;
        try
        {
            var cells = new CellReader(text);
            if (!cells.Skip(T.Table.Cells)) return false;
            for (; cells.Next(); number++)
            {
                var key = T.Table.FirstKey == int.MinValue ? number : cells.Int();
                if (key < T.Table.FirstKey || key > T.Table.LastKey || !T.Table.CanRepeat && table.Has(key))
                {
                    Log.Warning($"{name}> The number {key} is not allowed or there already; the table ends before it");
                    break;
                }
                var row = default(T);
                if (!row.Read(ref cells)) continue;
                if (accepts?.Invoke(row) != false) table.Add(key, row);
                else Log.Warning($"{name}> The row {key} is left out");
            }
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            throw new InvalidDataException($"{name}, row {number}: {e.Message}", e);
        }
    }
}
