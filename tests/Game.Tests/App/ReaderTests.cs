/*
 * Checks two readers of plain text: settings in named sections, and tables with commas. Both are
 * loaded from a string and then asked for values or rows.
 */
namespace Vantor.Game.Tests;

public sealed class ReaderTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("[app]\r\nver = 12\r\n\r\n", "ver", "12")]
    [InlineData("ver = 1\n[]\n[app]\nother = 2", "ver", "")]
    [InlineData("[app]\na = 1\n[b]\na = 2\n[app]\nver = x = y", "ver", "x = y")]
    [InlineData("[app]\na = 1\na = 2\nver = 3", "ver", "")]                     // a repeated key ends the reading
    [InlineData("[app]\n= 5\nver\nver=6", "ver", "6")]
    public void Settings_stand_in_sections(string text, string key, string value)
    {
        var settings = new VynINI();
        settings.Load(text);
        // A missing key gives "", not null. Lines without a key or an equals sign are skipped, a
        // section may be opened again, and only the first equals sign divides.
        Assert.Equal(value, settings.GetVal("app", key));
    }

    [Theory]
    [InlineData("a, \"b,c\" ,d\n", "a|b,c|d")]
    [InlineData("a\r\n\r\nb\r\n", "a;;b")]
    [InlineData("a,b", "a|b")]
    [InlineData("a\nb,\"c\"", "a")]                                            // the quote at the end costs the row
    [InlineData("a\nb,", "a")]
    [InlineData("\"a,b\nc,d\n", "a,b;c|d")]                                    // a quote does not reach over the line
    public void Rows_are_cut_at_commas_outside_quotes(string text, string rows)
    {
        var table = new VynCSV();
        // The first line is dropped as a header, so one is put in front. An empty line remains a
        // row.
        table.Load("header\n" + text);
        Assert.Equal(rows, string.Join(';', table.Rows.Select(row => string.Join('|', row))));
    }
}
