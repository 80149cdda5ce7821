using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Money as it is sold: the more of it, the higher the pile.</summary>
static partial class Drawings
{
    // Stacks of coins from back to front: the middle of the lowest coin, and how many lie on it.
    static readonly (float X, float Y, int Coins)[][] piles =
    [
        [(38, 66, 1), (62, 72, 1)],
        [(34, 64, 3), (62, 72, 2)],
        [(50, 58, 5), (28, 70, 3), (68, 76, 2)],
        [(34, 56, 6), (66, 58, 4), (24, 76, 2), (54, 80, 3)],
        [(50, 50, 8), (24, 62, 6), (76, 62, 5), (38, 80, 3), (66, 82, 2)],
        [(30, 50, 9), (58, 48, 11), (80, 62, 7), (20, 70, 5), (46, 72, 6), (70, 82, 3), (34, 86, 2)],
    ];

    /// <summary>The last digit of its name says how much it is, from 1 to 6.</summary>
    public static void PileOfGold(Sketch sketch, SpriteRow row)
    {
        const float width = 36, height = 17, thickness = 6;
        var field = Item(sketch);
        var pile = piles[Math.Clamp(row.Number % 10, 1, piles.Length) - 1];
        foreach (var (x, y, coins) in pile)
        {
            for (var i = 0; i < coins; i++)
            {
                var (shift, top) = (i % 3 - 1, y - i * thickness);       // nobody stacks coins quite straight
                var face = new SKRect(x - width / 2 + shift, top - height / 2, x + width / 2 + shift, top + height / 2);
                var rim = Shapes.Oval(face).And(Shapes.Oval(face with { Top = face.Top + thickness, Bottom = face.Bottom + thickness }))
                    .And(Shapes.Box(new(face.Left, top, face.Right, top + thickness)));
                field.Body(rim, Material.Gold with { Color = Material.Gold.Color.Darker(0.25f) }, 2, 0.6f, 0.5f);
                if (i < coins - 1) continue;
                field.Body(Shapes.Oval(face), Material.Gold, 2.5f, 0.7f, 0.3f);
                field.Fill(Shapes.Path($"M{x + shift - 5} {top}L{x + shift} {top - 3}L{x + shift + 5} {top}L{x + shift} {top + 3}Z"), Palette.Ink.Faded(0.75f));
            }
        }
        Sparkle(field, pile[0].X + 12, pile[0].Y - pile[0].Coins * thickness, 4 + pile.Length);
    }
}
