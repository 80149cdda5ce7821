/*
 * Paints the icon of a pair of gloves by drawing one glove shape twice, mirrored and shifted, in
 * colours and trimmings taken from the row's look.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Clothes that are not seen from afar.</summary>
static partial class Drawings
{
    public static void Gloves(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        foreach (var (side, x, y) in new[] { (-1, 10f, -5f), (1, -10f, 3f) })
        {
            // Save and Restore keep the two placements apart: the first glove lands around x 36,
            // mirrored and darker, the second around x 64 and slightly over it.
            field.Canvas.Save();
            field.Canvas.Translate(x * -1.4f, y);
            field.Canvas.Scale(side * 0.72f, 0.78f, 50, 50);
            var leather = Material.Leather(look.Accent.Darker(side < 0 ? 0.35f : 0.12f));
            field.Body(
                "M34 44Q32 30 33 14Q36 7 40 14L42 34L43 6Q47 0 51 6L52 34L55 9Q59 4 62 11L61 38L66 21Q70 16 73 23" +
                "Q72 36 70 48L82 40Q89 42 85 49L68 70L67 80H37Q36 60 34 44Z", leather, 5, 0.9f);
            field.Body(
                "M33 74Q50 79 70 74L75 100Q50 107 28 100Z", Material.Leather(look.Accent.Tuned(20, 0.9f, 0.7f)), 4);
            field.Body(
                "M32 72Q50 78 71 72L72 79Q50 85 31 79ZM28.6 96Q50 103 74.4 96L75 101Q50 108 28 101Z", look.Metal, 2);
            if (look.Rank > 1) field.Body("M38 42H66L62 64Q52 69 42 64Z", look.Metal, 3);
            // The gem moves down by 2 when the plate of a higher rank lies under it.
            field.Body(
                Shapes.Star(52, 52 + (look.Rank > 1 ? 2 : 0), 3 + look.Shape, 6.5f, 4.6f),
                Material.Gem(look.Accent.Tuned(170, 1.2f, 1.3f)), 3);
            field.Canvas.Restore();
        }
    }
}
