/*
 * Paints three icons: a bone, a tied pouch and a pointing finger. Each method gets a field from
 * Item and draws into it from back to front, so the order of the calls decides what covers what.
 * The pouch alone reads its row, for the accent of its cloth.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Things that are carried for somebody else, and the finger that shows newcomers where to press.</summary>
static partial class Drawings
{
    public static void Bone(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        var bone = new Material(new(0xFFE6D8B8), 0.35f, 14, 0.05f);
        // The bone is laid out level and the turned canvas tilts it, marrow included.
        field.Canvas.RotateDegrees(-42, 50, 50);
        field.Body("M14 50Q2 50 4 38Q8 26 20 32Q28 36 30 42H70Q72 36 80 32Q92 26 96 38Q98 50 86 50Q98 50 96 62Q92 74 80 68Q72 64 70 58H30Q28 64 20 68Q8 74 4 62Q2 50 14 50Z", bone, 9);
        field.Body("M40 46H62L58 54H44Z", Material.Cloth(new(0xFFA84A3A)), 2, 0.4f);                                    // the marrow
    }

    public static void Pouch(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        // Comes first, so that the bag covers its left part.
        field.Body("M52 92Q70 78 92 92Q84 97 66 97Z", new(new(0xFF4A4E54), 0.6f, 12, 0.2f), 3);
        field.Body("M36 34Q8 56 12 78Q16 95 50 95Q84 95 84 76Q86 54 62 34Z", Material.Cloth(look.Accent), 14);
        field.Body("M34 32Q22 18 30 8Q40 14 48 8Q58 14 68 8Q76 20 64 32Z", Material.Cloth(look.Accent.Lighter(0.12f)), 5);
        field.Body(Shapes.Box(new(31, 29, 67, 38), 4), Material.Cloth(Palette.Vermilion), 4);
        field.Line("M62 36Q76 42 72 56M58 36Q68 46 60 60", 3, Palette.Vermilion);
    }

    /// <summary>A finger that points to the upper left.</summary>
    public static void Finger(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        // In the path the tip is at (50, 0); turned 32 degrees anticlockwise about the middle it
        // comes to about (23, 8).
        field.Canvas.RotateDegrees(-32, 50, 50);
        var point = Shapes.Path("M50 0Q56 26 74 56Q61 48 50 55Q39 48 26 56Q44 26 50 0Z");
        var trail = Shapes.Path("M50 62Q60 60 70 68L72 80Q61 70 50 75Q39 70 28 80L30 68Q40 60 50 62Z");
        // One glow for both parts, laid before either, so that it can't cover a finished one.
        field.Glow(point.And(trail), 7, new SKColor(0xFFFFC860).Faded(0.7f));
        foreach (var part in new[] { point, trail })
        {
            field.Shadow(part, 2, 0, 2, SKColors.Black.Faded(0.8f));
            field.Body(part, Material.Gold with { Shine = 0.6f }, 11, 0.8f, 1.4f);
        }
    }
}
