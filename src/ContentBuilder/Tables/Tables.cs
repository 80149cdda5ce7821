/*
 * Runs the whole way from the written sources to the bundle: read all rows, resolve what they
 * name, check them, then write. One list of mistakes goes through all steps, and nothing is added
 * to the output unless it is empty at the end. The order matters, because names are looked up
 * among all rows and writing uses only resolved values.
 */
using Vantor.ContentBuilder.Places;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>
/// Makes the tables that the game reads from the small ones that people write, such as "ITEM_INFO.potions.csv". Whatever
/// they name must exist; all mistakes are told at once.
/// </summary>
sealed class Tables : Recipe
{
    const string Folder = "content/tables", Bundle = "data_csv";

    /// <summary>
    /// The game's assembly is a source too, because the attributes on its row types decide how the
    /// tables look.
    /// </summary>
    public override IEnumerable<string> Sources => [Folder, Texts.Folder, "src/ContentBuilder/Tables", typeof(ITEM_DATA).Assembly.Location];

    public override bool IsLast => true;

    public override void Make(ContentOutput output)
    {
        var mistakes = new List<string>();
        var rows = Read(output.Repository, mistakes);
        var art = TableArt.In(output);
        var resolver = new TableResolver(new(Texts.InEnglish(output.Repository), rows), art, mistakes);
        foreach (var row in rows) resolver.Resolve(row);

        var checks = new TableChecks(rows, mistakes);
        checks.CheckKeys();
        checks.CheckPortals();
        if (mistakes.Count == 0) checks.CheckItems(art);
        // Rows made from one line by braces share its Source and can repeat a complaint word for
        // word, hence Distinct.
        if (mistakes.Count > 0) throw new ContentError(string.Join('\n', mistakes.Distinct()));

        foreach (var form in TableForm.All.Values)
        {
            var files = rows.Where(row => row.Form == form).ToLookup(static row => row.File);
            // A table for each zone gets files only for zones that have rows; any other is written
            // even without rows.
            foreach (var file in form.IsForEachZone ? files.Select(static file => file.Key) : [form.File])
                output.Add(Bundle, file + ".CSV", form.Header + string.Concat(files[file].Select(row => form.Write(row.Resolved) + "\r\n")));
        }
        foreach (var (file, text) in ZoneWays.Of(rows, WayPoints.In(output))) output.Add(Bundle, file, text);
    }

    /// <summary>The rows of all tables in the order of their files.</summary>
    static List<TableRow> Read(string repository, List<string> mistakes)
    {
        var rows = new List<TableRow>();
        // A fixed order keeps the rows in the same sequence whatever order the file system lists
        // the files in.
        foreach (var path in Directory.EnumerateFiles(Path.Combine(repository, Folder), "*.csv").Order(StringComparer.Ordinal))
        {
            var file = Path.GetRelativePath(repository, path).Replace('\\', '/');
            // Only the part before the first dot names the table, so several files can add to one.
            if (TableForm.All.TryGetValue(Path.GetFileName(path).Split('.')[0], out var form))
                rows.AddRange(TableSource.Read(file, File.ReadAllText(path), form, mistakes));
            else mistakes.Add($"{file}: there is no such table; there are {string.Join(", ", TableForm.All.Keys)}");
        }
        return rows;
    }
}
