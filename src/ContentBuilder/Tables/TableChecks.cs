/*
 * Checks the rows of all tables against each other and against the art. Each check adds what it
 * finds to the shared list of mistakes and goes on, so that one run can tell of many. The checks
 * do not build on each other and can run in any order.
 */
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>Finds what no single column can know: numbers given twice, portals to nowhere, things without a picture.</summary>
sealed class TableChecks(List<TableRow> rows, List<string> mistakes)
{
    public void CheckKeys()
    {
        // The file is part of the key, so the same number in two files is no clash. The first row
        // stays, and later ones are reported against it.
        var taken = new Dictionary<(string, string), TableRow>();
        foreach (var row in rows)
        {
            var table = row.Form.Table;
            // A first key of int.MinValue marks a table whose keys are not checked, unless its
            // form is for each zone.
            if (table.FirstKey == int.MinValue && !row.Form.IsForEachZone) continue;
            if (!int.TryParse(row.Key, out var number) || number < table.FirstKey || number > table.LastKey)
                mistakes.Add($"{row.Source}: \"{row.Key}\" cannot be the number of a row");
            else if (!taken.TryAdd((row.File, row.Key), row) && (!table.CanRepeat || row.Form.IsForEachZone))
                mistakes.Add($"{row.Source}: {taken[(row.File, row.Key)].Source} has the number {row.Key} already");
        }
    }

    public void CheckPortals()
    {
        var portals = rows.Where(static row => row.Form.Row == typeof(PORTAL_DATA)).ToList();
        // A portal is known by zone and number together: number 2 in one zone does not answer for
        // number 2 in another.
        var places = portals.Select(static portal => (portal.Values.GetValueOrDefault("Zone"), portal.Key)).ToHashSet();
        foreach (var portal in portals)
            if (!places.Contains((portal["To"], portal["ToPortal"])))
                mistakes.Add($"{portal.Source}: zone {portal["To"]} has no portal {portal["ToPortal"]}");
    }

    /// <summary>Checks the items. The game itself reads them, and tells where it would look for their icons and models.</summary>
    public void CheckItems(TableArt art)
    {
        // An item whose number is also a recipe's key has its icon looked up as a recipe.
        var recipes = rows.Where(static row => row.Form.Row == typeof(RECIPE_INFO)).Select(static row => row.Key).ToHashSet();
        foreach (var row in rows.Where(static row => row.Form.Row == typeof(ITEM_DATA)))
        {
            // The row is written out as text and read back by ITEM_DATA, so the check sees the
            // values that the game's reader gets.
            var cells = new CellReader(row.Form.Write(row.Resolved) + "\r\n");
            cells.Next();
            var item = new ITEM_DATA();
            item.Read(ref cells);
            foreach (var missing in art.Missing(item, recipes.Contains(row.Key)))
                mistakes.Add($"{row.Source}: item {row.Key}: there is no {missing}");
        }
    }
}
