using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>One sprite as a table asks for it.</summary>
/// <param name="Source">File and line, for complaints.</param>
/// <param name="Detail">A word that the drawing understands, such as the direction of an arrow.</param>
/// <param name="Number">The number that a row for many sprites put into the name, or the one in the detail.</param>
/// <param name="Position">The place among the sprites of the same row, from 0.</param>
sealed record SpriteRow(
    string Source, string Name, string Drawing, SKSizeI Size, Borders Borders,
    SKColor? Color, string Detail, int Number, int Position, ButtonState State)
{
    /// <summary>A random generator that gives the same for this sprite in every build.</summary>
    public Random Chance() => new(Number * 7919 + Drawing.Sum(letter => letter));

    /// <summary>The symbol that the detail names, perhaps with a direction: "Arrow left".</summary>
    public SKPath Symbol(SKRect area)
    {
        var words = Detail.Split(' ');
        if (!Symbols.Has(words[0])) throw new ContentError($"{Source}: there is no symbol \"{Detail}\" for the sprite {Name}");
        var symbol = Symbols.Find(words[0], area);
        return words.ElementAtOrDefault(1) switch
        {
            "left" => symbol.Scaled(-1, 1, area.MidX, area.MidY),
            "up" => symbol.Turned(-90, area.MidX, area.MidY),
            "down" => symbol.Turned(90, area.MidX, area.MidY),
            _ => symbol,
        };
    }
}
