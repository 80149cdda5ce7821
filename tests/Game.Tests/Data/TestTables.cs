using System.Reflection;

namespace Vantor.Game.Tests;

/// <summary>Tables for tests: complete, but empty unless rows are given.</summary>
static class TestTables
{
    public static S03_DATA_OBJECT Data => S03_DATA_OBJECT.Instance;

    /// <summary>Puts the tables where the game finds downloaded ones.</summary>
    /// <param name="changes">Rows by table, or the whole file when it begins with "!"; null takes the file away.</param>
    public static void Offer(params (string Table, string? Rows)[] changes)
    {
        var files = typeof(ITEM_DATA).Assembly.GetTypes()
            .Select(static type => type.GetCustomAttribute<TableAttribute>())
            .Where(static table => table is { File: not "" and not "Z{0:D3}_PORTAL" })
            .ToDictionary(static table => table!.File, static table => (string?)Header(table!.Cells));
        files["DECLARE_MISSION_INFO"] = files["MISSION_INFO"];
        files["SERVER_NAME"] = "";
        foreach (var (table, rows) in changes)
            files[table] = rows is ['!', .. var file] ? file : rows is null ? null : files.GetValueOrDefault(table, Header(10)) + rows;

        S01_GLOBAL_OBJECT.Instance.New_AssetBundles["data_csv"] = Bundle.Open("data_csv",
            TestBundle.Pack([.. files.Where(static file => file.Value is not null).Select(static file => (file.Key + ".CSV", file.Value!))]));
    }

    static string Header(int cells) => string.Join(',', Enumerable.Repeat("title", cells)) + "\r\n";

    public delegate void Change<T>(ref T row);

    /// <summary>Adds a row that is empty but for what the test says.</summary>
    public static void Add<T>(this Table<T> table, int key, Change<T> describe) where T : struct, ITableRow
    {
        var row = new T();
        row.Initialize();
        describe(ref row);
        table.Add(key, row);
    }
}
