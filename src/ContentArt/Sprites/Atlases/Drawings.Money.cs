using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Money as it is sold: the more there is, the higher the pile.</summary>
static partial class Drawings
{
    // Stacks of coins from back to front: the middle of the lowest coin, and the number of coins.
    static readonly (float X, float Y, int Coins)[][] piles =
    [
        [(38, 66, 1), (62, 72, 1)],
        [(34, 64, 3), (62, 72, 2)],
        [(50, 58, 5), (28, 70, 3), (68, 76, 2)],
        [(34, 56, 6), (66, 58, 4), (24, 76, 2), (54, 80, 3)],
        [(50, 50, 7), (24, 60, 6), (76, 60, 5), (38, 78, 3), (66, 80, 2)],
        [(30, 50, 8), (58, 48, 9), (80, 60, 8), (20, 68, 5), (46, 70, 7), (70, 80, 4), (34, 84, 3)],
    ];

    /// <summary>A pile of gold; the last digit of its name is its size, from 1 to 6.</summary>
    public static void PileOfGold(Sketch sketch, SpriteRow row)
    {
        const float width = 36, height = 17, thickness = 6;
        var field = Item(sketch);
        var pile = piles[Math.Clamp(row.Number % 10, 1, piles.Length) - 1];
        var (top, bottom) = (pile.Min(static stack => stack.Y - stack.Coins * thickness), pile.Max(static stack => stack.Y) + thickness);
        field.Canvas.Translate(0, 50 - (top + bottom) / 2);
        foreach (var (x, y, coins) in pile)
        {
            for (var i = 0; i < coins; i++)
            {
                var (shift, middle) = (i % 3 - 1, y - i * thickness);       // nobody stacks coins quite straight
                var face = new SKRect(x - width / 2 + shift, middle - height / 2, x + width / 2 + shift, middle + height / 2);
                var rim = Shapes.Oval(face).And(Shapes.Oval(face with { Top = face.Top + thickness, Bottom = face.Bottom + thickness }))
                    .And(Shapes.Box(new(face.Left, middle, face.Right, middle + thickness)));
                field.Body(rim, Material.Gold with { Color = Material.Gold.Color.Darker(0.25f) }, 2, 0.6f, 0.5f);
                if (i < coins - 1) continue;
                field.Body(Shapes.Oval(face), Material.Gold, 2.5f, 0.7f, 0.3f);
                field.Fill(Shapes.Path($"M{x + shift - 5} {middle}L{x + shift} {middle - 3}L{x + shift + 5} {middle}L{x + shift} {middle + 3}Z"),
                    Palette.Ink.Faded(0.75f));
            }
        }
        Sparkle(field, pile[0].X + 12, pile[0].Y - pile[0].Coins * thickness, 4 + pile.Length);
    }
}
