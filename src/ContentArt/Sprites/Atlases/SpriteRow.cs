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
}
