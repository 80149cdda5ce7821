/*
 * Checks the reader that walks a comma-separated table cell by cell. Next moves to a cell and
 * tells whether there was one; Text, Ints, Texts, Bool, IntList and Vector3 then interpret the
 * current cell, so a call of Next has to come before them.
 */
namespace Vantor.Game.Tests;

public sealed class CellReaderTests
{
    /// <summary>The cell after each step; a minus where the table ends.</summary>
    [Theory]
    [InlineData("1,abc\r\n", "1 abc -abc")]
    [InlineData("a\rb,", "-a b -b")]
    [InlineData("a\nb,", "a\nb -a\nb")]
    [InlineData("a,bc\0d,", "a -a -a")]
    [InlineData("a,b", "a !")]
    [InlineData("a,b\r", "a !")]
    public void Cells_end_at_commas_and_whole_line_breaks(string text, string expected)
    {
        var cells = new CellReader(text);
        foreach (var step in expected.Split(' '))
        {
            if (step == "!")
            {
                try { cells.Next(); }
                catch (FormatException) { return; }
                Assert.Fail("The text ends within a cell");
            }
            // When Next answers false, Text still gives the last cell, as in -abc. After the lone
            // carriage return in the second case, the following call goes on with b.
            Assert.Equal(step, (cells.Next() ? "" : "-") + cells.Text());
        }
    }

    [Theory]
    [InlineData("(12)(34)", 2, "12 34")]
    [InlineData("(12)(34)", 3, null)]
    [InlineData("(12) (34)", 2, null)]
    [InlineData("(12)( -7 )(1)", 2, "12 -7")]
    [InlineData("(12", 1, null)]
    [InlineData("(7a)", 1, null)]
    public void Lists_have_as_many_numbers_as_their_column_needs(string cell, int count, string? expected)
    {
        // The comma closes the cell; without it Next would throw before the list is read.
        var cells = new CellReader(cell + ",");
        cells.Next();
        // A joined text is never null, so a case that expects null passes only by the
        // FormatException. Surplus numbers are ignored, missing ones are not.
        try { Assert.Equal(expected, string.Join(' ', cells.Ints(count))); }
        catch (FormatException) { Assert.Null(expected); }
    }

    [Fact]
    public void Texts_may_be_missing_switches_are_words_and_bars_separate_loose_numbers()
    {
        var cells = new CellReader("(one) (two), TRUE ,1,,x|3,1|2|3|4,");
        cells.Next();
        // The space ends the list after the first text, and the rest is filled with empty texts
        // where Ints would throw.
        Assert.Equal(["one", ""], cells.Texts(2));
        cells.Next();
        Assert.True(cells.Bool());
        cells.Next();
        // The cell holds 1, which is not the word TRUE.
        Assert.False(cells.Bool());
        cells.Next();
        Assert.Equal([0], cells.IntList());
        cells.Next();
        // A part that is no number counts as 0 and keeps its place; an empty cell likewise gives a
        // single 0.
        Assert.Equal([0, 3], cells.IntList());
        cells.Next();
        Assert.Equal(new Vector3(1, 2, 3), cells.Vector3());
    }
}
