/*
 * Turns the text of a table into SpriteRow records and stops with a ContentError that names file
 * and line when a size, border or colour cannot be read. Read hands the cells of each line to
 * Expand, which reads them once into one row and then copies that row for every choice in the
 * braces. Names are compared only after this, so two patterns that overlap are caught too.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// Reads the table of an atlas. Its columns are name, drawing, size, borders, color and detail; the first two and the
/// size are needed. A name with braces makes many sprites: "Close{state}" one for each state of a button,
/// "Mark{01-50}" fifty with two digits, "Symbol{Bag,Map}" one for each word; "{}" in the detail takes the same word.
/// </summary>
static partial class SpriteTable
{
    /// <summary>
    /// The order has to agree with the numbers behind ButtonState, because Expand casts an index in
    /// this array to that type: "Pressed" becomes 2. The empty first word leaves the plain name.
    /// </summary>
    static readonly string[] States = ["", "Hover", "Pressed", "Disabled"];

    public static List<SpriteRow> Read(string file, string text)
    {
        var rows = new List<SpriteRow>();
        var line = 0;
        foreach (var content in text.Split('\n'))
        {
            line++;
            if (line == 1 || string.IsNullOrWhiteSpace(content) || content.StartsWith('#')) continue;
            rows.AddRange(Expand($"{file}, line {line}", Choices.Cells(content)));
        }
        // The later of two equal rows is blamed, since GroupBy keeps their order.
        if (rows.GroupBy(row => row.Name).FirstOrDefault(same => same.Count() > 1) is { } twice)
            throw new ContentError($"{twice.Last().Source}: the sprite {twice.Key} is there already");
        return rows;
    }

    static IEnumerable<SpriteRow> Expand(string source, string[] cells)
    {
        var row = new SpriteRow(
            source, cells[0], Cell(1), SizeOf(source, Cell(2)), BordersOf(source, Cell(3)), ColorOf(source, Cell(4)),
            Cell(5), NumberIn(Cell(5)), 0, ButtonState.Normal);

        var many = Braces().Match(row.Name);
        if (!many.Success) return [row];
        var choices = many.Groups[1].Value == "state" ? States : Choices.In(many.Groups[1].Value);
        // Only the first pair of braces is looked up, so a second, different pair stays in the
        // name. Choice "07" gives Number 7, and a word that is no state has index -1, which Max
        // lifts to 0.
        return choices.Select((choice, position) => row with
        {
            Name = row.Name.Replace(many.Value, choice),
            Detail = row.Detail.Replace("{}", choice),
            Number = NumberIn(choice),
            Position = position,
            State = (ButtonState)Math.Max(0, Array.IndexOf(States, choice)),
        });

        string Cell(int column) => column < cells.Length ? cells[column] : "";
    }

    static int NumberIn(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    static SKSizeI SizeOf(string source, string text)
    {
        var parts = text.Split('x');
        if (parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height))
            return new(width, height);
        throw new ContentError($"{source}: \"{text}\" is no size such as 96x40");
    }

    static Borders BordersOf(string source, string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // All holds for no parts too, so an empty cell reaches the first case and gets default
        // borders. "12 8" means 12 left and right, 8 above and below; three numbers match no case
        // and fall through to the error.
        if (parts.All(part => int.TryParse(part, out _)))
            switch (parts.Select(int.Parse).ToArray())
            {
                case []: return default;
                case [var all]: return new(all, all, all, all);
                case [var sides, var ends]: return new(sides, ends, sides, ends);
                case [var left, var top, var right, var bottom]: return new(left, top, right, bottom);
            }
        throw new ContentError($"{source}: \"{text}\" are no borders; write one, two or four numbers");
    }

    static SKColor? ColorOf(string source, string text)
    {
        if (text == "") return null;
        return SKColor.TryParse(text, out var color)
            ? color
            : throw new ContentError($"{source}: \"{text}\" is no colour such as C8502A");
    }

    [GeneratedRegex(@"\{(.*?)\}")]
    private static partial Regex Braces();
}
