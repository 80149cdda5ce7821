/*
 * Builds sprite sheets from small tables written in the tests, and from the game's own item
 * tables, and checks the result as pixels and rectangles. Read puts the header before the rows and
 * hands them to SpriteTable; SpriteSheet then draws and places them. Mistakes may come up in
 * either stage, so the test for them runs both.
 */
using SkiaSharp;

namespace Vantor.ContentBuilder.Tests;

public sealed class SpriteTests
{
    const string Header = "name, drawing, size, borders, color, detail\n";

    [Fact]
    public void Sprites_lie_apart_on_their_sheet()
    {
        // The range in braces gives 60 rows, so with Wide and Tall there are 62.
        var sheet = new SpriteSheet(Read("Wide, Solid, 90x4\nTall, Solid, 5x70\nMany{001-060}, Solid, 17x13"));
        var areas = sheet.Sprites.Select(sprite => sprite.Area).ToList();
        using var picture = SKBitmap.Decode(sheet.Png());

        Assert.Equal(62, areas.Count);
        Assert.All(areas, area => Assert.True(SKRectI.Create(picture.Width, picture.Height).Contains(area)));
        // Growing one area by 2 on all sides shows that at least two pixels lie between it and the
        // other. Later areas suffice, as the gap is the same seen from either side.
        foreach (var (i, area) in areas.Index())
            Assert.All(areas.Skip(i + 1), other => Assert.False(SKRectI.Inflate(area, 2, 2).IntersectsWith(other)));
    }

    [Theory]
    [InlineData("Helmet, Helmt, 8x8", "Helmt", "Helmet")]
    [InlineData("Bag, Symbol, 8x8, , , Bagg", "Bagg", "Bag")]
    [InlineData("Bar, Bar, 8*8", "8*8", "line 2")]
    [InlineData("Bar, Bar, 8x8, , reed", "reed", "line 2")]
    [InlineData("Bar{1,1}, Bar, 8x8", "Bar1", "line 2")]
    public void A_mistake_in_a_table_is_named(string row, string mistake, string place)
    {
        var thrown = Record.Exception(() => new SpriteSheet(Read(row)));
        // An error may arrive bare or wrapped in an AggregateException, and both are accepted.
        var error = Assert.IsType<ContentError>(thrown is AggregateException many ? many.InnerExceptions[0] : thrown);
        Assert.Contains(mistake, error.Message);
        Assert.Contains(place, error.Message);
    }

    [Fact]
    public void Items_with_neighbouring_numbers_look_different()
    {
        var tables = Path.Combine(Repository.Folder, "content/sprites/uiprefab");
        var rows = Directory.EnumerateFiles(tables, "*Atlas.csv").SelectMany(
            file => SpriteTable.Read(file, File.ReadAllText(file)));
        // Groups items that share drawing, detail and colour, so that little but the name is left
        // to tell them apart.
        var kinds = rows.Where(row => row.Name.EndsWith(".IMG") && !ThingPictures.Knows(row)).DistinctBy(row => row.Name)
            .GroupBy(row => (row.Drawing, row.Detail, row.Color));

        // Up to 13 items of a group are drawn at one common size, as Difference compares pixel by
        // pixel. A group of one has no neighbours and passes.
        Assert.All(
            kinds.AsParallel().Select(
            kind => new SpriteSheet([.. kind.Take(13).Select(row => row with { Size = new(24, 24) })])), sheet =>
        {
            // Neighbours must differ by more than 8 of 255 on average. A pixel that differs by 30
            // in red alone counts as 10.
            foreach (var (left, right) in sheet.Sprites.Zip(sheet.Sprites.Skip(1)))
                Assert.True(
                    Difference(left.Picture, right.Picture) > 8, $"{left.Row.Name} looks like {right.Row.Name}");
        });
    }

    /// <summary>The mean difference of a colour value, of 255, where either picture shows anything.</summary>
    static double Difference(SKBitmap left, SKBitmap right) =>
        left.Pixels.Zip(right.Pixels).Where(pair => pair.First.Alpha + pair.Second.Alpha > 0).Average(pair =>
            (Math.Abs(pair.First.Red - pair.Second.Red) + Math.Abs(pair.First.Green - pair.Second.Green)
                + Math.Abs(pair.First.Blue - pair.Second.Blue)) / 3.0);

    static List<SpriteRow> Read(string rows) => SpriteTable.Read("table", Header + rows);
}
