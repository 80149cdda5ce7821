/*
 * Builds a tiny set of tables in a temporary folder and checks the CSV files that come out, or the
 * message of the build that fails. The constructor writes content that builds without error; a
 * test adds its own files, calls Build and reads the result with Cells or File. Since the added
 * file is the only difference, a failure can be put down to it. The folder belongs to one test and
 * is deleted after it.
 */
using System.IO.Compression;

namespace Vantor.ContentBuilder.Tests;

public sealed class TableBuildTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantor-tables-").FullName;

    public TableBuildTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "src/ContentBuilder/Tables"));
        // Two texts say Sleep, so that name is ambiguous, while 600006 alone is written as lines
        // in brackets, which a Description needs.
        Write("content/texts/things.eng.csv",
            "id,text\n600001,Herb tea\n600002,Wolf\n600003,The mill\n600004,Sleep\n600005,Sleep\n600006,(Warm)(and sweet)\n");
        // Icons 21 to 23 exist in this atlas and no others, so icon 99 is a mistake.
        Write("content/sprites/uiprefab/EXTRAAtlas.csv", "name, drawing, size\n002_{00021-00023}.IMG, Potion, 8x8\n");
        // An empty file will do here and for the zone below: model 4 and resource 1 only need
        // something to be found.
        Write("content/art/m004/M_004_000_OBJECT.prefab.glb", "");
        Write("content/art/z001/z001.xml", "");
        Write("content/tables/ITEM_INFO.teas.csv",
            "# Teas\nIcon = Index\nDescription = 600006\nKind = 2\nsize = Index - 20\nBuyCost = 10 * size ** 2\n\nIndex, Name, Effect, BuyCost\n21, Herb tea, 30\n{22-23}, 600003, 60, 7\n");
        Write("content/tables/MONSTER_INFO.csv", "Index, Name, Model, SizeInfo, ChatInfo\n5, Wolf, 4, 12 | 9, Grr\n");
        Write("content/tables/ZONE_INFO.csv",
            "Index, Name, ZoneType, TribeType, Resource, TerrainSize, ActivePvp\n1, The mill, Field, Sapa, 1, 500|60|500, False\n2, The mill\n");
        // The two portals lead to each other, so both targets exist.
        Write("content/tables/Z_PORTAL.csv", "Zone, Index, X, To, ToPortal\n1, 1, 2.5, 2, 1\n2, 1, -4, 1, 1\n");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Small_tables_become_those_that_the_game_reads()
    {
        Write("content/tables/MISSION_INFO.csv", "Index, Subject, Solution, Reward\n1, Herb tea, Wolf|20, 6|Herb tea|3\n");
        Write("content/tables/PACKAGE_INFO.csv", "Index, Items, Amounts\n22, Herb tea | 23, 5 | 1\n");
        Write("content/tables/EXCHANGE_INFO.csv", "Index, Materials, Equals, Amounts, Result, Amount\n1, Herb tea|22, 21/23|22, 4|5, 23, 1\n");
        Write("content/tables/CONTENTS_ACTIVE_INFO.csv", "Active = Index > 20\nIndex, Scales\n22, 5|6\n");
        Write("content/tables/SERVER_NAME.csv", "Name\nWolf\nThe mill\n");
        Build();

        // Row 0 is the header, so row 1 is item 21. Herb tea has become the number of its text,
        // and Icon and BuyCost come from the formulas.
        Assert.Equal(["21", "600001", "600006", "(0)(2)", "(1)(1)", "10", "(0)(30)"], Cells("ITEM_INFO", 1, 1, 2, 3, 4, 20, 21, 54));
        // The range of 22 and 23 became two rows, which makes item 23 the third.
        Assert.Equal(["23", "600003", "(0)(2)", "7", "(0)(60)"], Cells("ITEM_INFO", 3, 1, 2, 4, 21, 54));
        // Lists are filled up to their full length: 12 | 9 becomes four values, with zeros at the
        // end.
        Assert.Equal(["5", "600002", "(Grr)()", "(12)(9)(0)(0)"], Cells("MONSTER_INFO", 1, 1, 2, 3, 6));
        Assert.Equal(["1", "True", "1", "2", "500|60|500", "0|0", "True", "False"], Cells("ZONE_INFO", 1, 1, 2, 3, 4, 8, 9, 10, 12));
        // Portals are split by zone, and the file's name carries the zone's number.
        Assert.Equal(["1", "2.5", "2"], Cells("Z001_PORTAL", 1, 1, 2, 6));
        // Here a name stands for a thing and not its text: Wolf is monster 5 and Herb tea item 21.
        Assert.Equal(["(5)(20)(0)", "(6)(21)(3)(0)(0)(0)(0)(0)(0)(0)(0)(0)(0)(0)(0)"], Cells("MISSION_INFO", 1, 7, 8));
        // The two lists are woven into pairs: item 21 five times, then item 23 once.
        Assert.Equal(["21", "5", "23", "1", "0"], Cells("PACKAGE_INFO", 1, 3, 4, 5, 6, 7));
        // The 2 counts the materials. Each then has its item, its equals and its amount, and the
        // slash in 21/23 has become a bar.
        Assert.Equal(["True", "2", "21", "21|23", "4", "22", "22", "5", "0", "23"], Cells("EXCHANGE_INFO", 1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 23));
        Assert.Equal(["True", "5|6", "0"], Cells("CONTENTS_ACTIVE_INFO", 1, 2, 5, 7));
        // This table has no header and holds only the numbers of the texts.
        Assert.Equal("600002\r\n600003\r\n", File("SERVER_NAME"));
        // Cells splits at plain commas, so a quoted cell with a comma inside would shift those
        // after it.
        Assert.DoesNotContain("\"", File("ITEM_INFO"));
    }

    /// <summary>
    /// A name such as ITEM_INFO.x adds a second file to the same table. That is why item 21 clashes
    /// with the teas, while the line numbers count within the new file.
    /// </summary>
    [Theory]
    [InlineData("ITEM_INFO.x", "Indx\n1", "line 1: there is no column \"Indx\"")]
    [InlineData("ITEM_INFO.x", "Index, Name, Part\n21, Wolf, 1", "line 2: content/tables/ITEM_INFO.teas.csv, line 9 has the number 21 already")]
    [InlineData("ITEM_INFO.x", "Index, Name\n0, Wolf", "line 2: \"0\" cannot be the number of a row")]
    [InlineData("ITEM_INFO.x", "Index\n30", "line 2: Name is missing")]
    [InlineData("ITEM_INFO.x", "Index, Name\n30, 600009", "line 2: Name: there is no text 600009")]
    [InlineData("ITEM_INFO.x", "Index, Name, Description\n30, Wolf, 600002", "line 2: Description: text 600002 is not in lines")]
    [InlineData("ITEM_INFO.x", "Index, Name\n30, Wulf", "line 2: Name: no text says \"Wulf\"")]
    [InlineData("ITEM_INFO.x", "Index, Name\n30, Sleep", "line 2: Name: several are called \"Sleep\": give the number")]
    [InlineData("ITEM_INFO.x", "Index, Name, Part, Icon\n30, Wolf, 1, 99", "line 2: item 30: there is no 002_00099.IMG in EXTRAAtlas")]
    [InlineData("ITEM_INFO.x", "Index, Name, Part, Kind, Icon\n30, Wolf, 9, 14, 21", "line 2: item 30: there is no 002_00021.IMG in WEAPONAtlas")]
    [InlineData("ITEM_INFO.x", "Index, Name, Part, Tribe, Icon, Model\n30, Wolf, 11, 2, 21, 4",
        "line 2: item 30: there is no C_001_002_015_004.prefab")]
    [InlineData("ITEM_INFO.x", "Index, Name, Level\n30, Wolf, high", "line 2: Level: \"high\" is no whole number")]
    [InlineData("ZONE_INFO.x", "Index, ActivePvp\n3, 1", "line 2: ActivePvp: \"1\" is neither True nor False")]
    [InlineData("ITEM_INFO.x", "Index, Name, UpgradeIndex\n30, Wolf, 31", "line 2: UpgradeIndex: ITEM_INFO has no 31")]
    [InlineData("ITEM_INFO.x", "Index, Name, Teaches\n30, Wolf, 8", "line 2: Teaches: SKILL_INFO has no 8")]
    [InlineData("ITEM_INFO.x", "Level = 3 *\nIndex, Name\n30, Wolf", "line 1: ")]
    [InlineData("MONSTER_INFO.x", "Index, Name, Model\n6, Wolf, 3", "line 2: Model: there is no M_003_000_OBJECT.prefab")]
    [InlineData("MONSTER_INFO.x", "Index, Name, SizeInfo\n6, Wolf, 1|2|3|4|5", "line 2: SizeInfo takes at most 4 values")]
    [InlineData("MISSION_INFO.x", "Index, Subject, Solution\n6, Wolf, Bear", "line 2: Solution: nothing is called \"Bear\"")]
    [InlineData("Z_PORTAL.x", "Zone, Index, To, ToPortal\n1, 2, 3, 1", "line 2: To: ZONE_INFO has no 3")]
    [InlineData("Z_PORTAL.x", "Zone, Index, To, ToPortal\n1, 2, 2, 9", "line 2: zone 2 has no portal 9")]
    [InlineData("TEA_INFO", "Index", "TEA_INFO.csv: there is no such table")]
    public void A_mistake_fails_the_build(string table, string text, string mistake)
    {
        Write($"content/tables/{table}.csv", text);
        Assert.Contains(mistake, Assert.Throws<ContentError>(Build).Message);
    }

    void Build()
    {
        // Run wraps errors in an AggregateException, but Assert.Throws wants exactly ContentError,
        // so the inner one is thrown on.
        try { new ContentBuild(folder, Path.Combine(folder, "out"), [new Tables()]).Run(); }
        catch (AggregateException e) { throw e.InnerException!; }
    }

    void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Written in full because File alone means the method below.
        System.IO.File.WriteAllText(path, text);
    }

    /// <summary>Some cells of a row, both counted from 1. Each row ends with a whole line break.</summary>
    string[] Cells(string table, int row, params int[] cells)
    {
        // Splitting at \r\n leaves a lone \n inside its row, so a row ended that way would upset
        // the cells.
        var line = File(table).Split("\r\n")[row].Split(',');
        return [.. cells.Select(cell => line[cell - 1])];
    }

    string File(string table)
    {
        // The bundle is a zip archive. It is opened anew for each call and exists only after
        // Build.
        using var zip = ZipFile.OpenRead(Path.Combine(folder, "out/bundles/data_csv"));
        using var reader = new StreamReader(zip.GetEntry(table + ".CSV")!.Open());
        return reader.ReadToEnd();
    }
}
