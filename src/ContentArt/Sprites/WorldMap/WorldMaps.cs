/*
 * Paints seven pictures for the uiprefab bundle from two layouts and the portal tables. Make
 * gathers the roads as pairs of zones, then builds a WorldMapPage for each layout from its
 * buttons' places, the roads and any rivers, and last has the pages painted in parallel. Only the
 * tribes' page is given rivers.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Vantor.ContentArt;

/// <summary>Paints the pages of the world's map: land lies where the layout has buttons, and roads lead where portals do.</summary>
sealed partial class WorldMaps : Recipe
{
    const string Pages = "content/layouts/maps", Tables = "content/tables", Bundle = "uiprefab";

    /// <summary>
    /// These feed the recipe's fingerprint: an input left out here could change without the pages
    /// being painted again.
    /// </summary>
    public override IEnumerable<string> Sources =>
        [
            Pages + "/WorldMapTribes.xml", Pages + "/WorldMapBeyond.xml", Tables, "src/ContentArt/Sprites/WorldMap",
            "src/ContentArt/Sprites/Painting", "src/ContentArt/Sprites/Backdrops/InkPainting.cs",
            "src/ContentArt/Sprites/Photos/ModelCanvas.cs", "src/ContentArt/Places", "src/ContentArt/Modelling",
        ];

    public override void Make(ContentOutput output)
    {
        // Sorted by name, as the file system promises no order. A line "12, 3, 40," gives (12,
        // 40), and lines that do not match drop out. The way back, (40, 12), stays a pair of its
        // own.
        var roads = Directory.EnumerateFiles(Path.Combine(output.Repository, Tables), "Z_PORTAL*.csv").Order(StringComparer.Ordinal)
            .SelectMany(File.ReadLines).Select(static line => Portal().Match(line)).Where(static match => match.Success)
            .Select(static match => (From: Number(match.Groups[1].Value), To: Number(match.Groups[2].Value))).Distinct().ToList();
        var tribes = Page("WorldMapTribes.xml",
            [new(-186, 196), new(-140, 168), new(-96, 164), new(-62, 150)],
            [new(-376, 30), new(-318, 14), new(-300, -40), new(-334, -104), new(-380, -140)],
            [new(372, 30), new(312, 14), new(296, -40), new(228, -64), new(160, -58)],
            [new(-222, -96), new(-236, -140), new(-240, -186), new(-300, -212), new(-350, -226)]);
        var beyond = Page("WorldMapBeyond.xml");
        // Several jobs share one page and all share output, so painting must not change a page in
        // a way that another job sees.
        Parallel.Invoke(
            () => output.Add(Bundle, "WorldMapTribes.png", tribes.Paint(withRoads: true)),
            () => output.Add(Bundle, "WorldMapBeyond.png", beyond.Paint(withRoads: false)),
            () => output.Add(Bundle, "WorldMapBeyondRoads.png", beyond.PaintRoads()),
            () => output.Add(Bundle, "WorldMapMist1.png", tribes.PaintMist(1)),
            () => output.Add(Bundle, "WorldMapMist2.png", tribes.PaintMist(2)),
            () => output.Add(Bundle, "WorldMapMist3.png", tribes.PaintMist(3)),
            () => output.Add(Bundle, "WorldMapMist4.png", beyond.PaintMist(4)));

        // Two buttons with the same Zone make ToDictionary throw. An At of "120 -45" becomes (120,
        // -45); one that does not split into two parts at a blank puts its zone at (0, 0).
        WorldMapPage Page(string file, params Vector2[][] rivers) => new(
            XDocument.Load(Path.Combine(output.Repository, Pages, file)).Descendants("ZoneButton").ToDictionary(
                static button => Number(button.Attribute("Zone")!.Value),
                static button => button.Attribute("At")!.Value.Split(' ') is [var x, var y] ? new Vector2(Number(x), Number(y)) : default),
            roads, rivers);
    }

    /// <summary>A portal in the table: its zone, its number, and the zone behind it.</summary>
    [GeneratedRegex(@"^(\d+), \d+, (\d+),")]
    private static partial Regex Portal();

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
