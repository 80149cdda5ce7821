/*
 * Draws the armour of soul animals: a helmet, a saddle and claws. Each method reads the row's
 * ItemLook, takes a field from Item and lays its shapes from back to front, so that later pieces
 * hide the ends of earlier ones. A gem cut by look.Shape, in a colour tuned from the accent, goes
 * on last and has to stay on top.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The gear of soul animals.</summary>
static partial class Drawings
{
    /// <summary>A soul animal's armour for the head.</summary>
    public static void AnimalHelmet(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        var metal = look.Metal with { Color = look.Metal.Color.Mixed(look.Accent, 0.3f) };
        // Goes before the face plate, which covers the inner ends of the pair. Shapes other than
        // 0, 1 and 2 take the last outline, so an unknown number still draws.
        field.Body(Shapes.Pair(look.Shape switch
        {
            0 => "M62 24L88 6L82 46Z",
            1 => "M58 18L72 -2L84 40Z",
            2 => "M66 26Q92 16 96 2Q98 34 80 46Z",
            _ => "M62 20L98 18L80 46Z",
        }), metal, 4);
        field.Body("M50 10Q78 12 80 40L70 58L64 88Q50 98 36 88L30 58L20 40Q22 12 50 10Z", metal, 8);
        field.Fill(Shapes.Pair("M58 46Q68 38 76 44Q70 54 60 54Z"), Palette.Ink);
        field.Body("M41 12H59L56 60L50 92L44 60Z", new(look.Accent, 0.4f), 4);
        Facets(field, GemShape(look.Shape, 50, 28, 8), look.Accent.Tuned(170, 1.2f, 1.3f));
    }

    public static void Saddle(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Body("M10 48H90L84 84Q50 94 16 84Z", Material.Cloth(look.Accent), 5);
        field.Body("M12.5 76Q50 86 87.5 76L86 84Q50 94 14 84Z", Material.Cloth(Palette.LightBrass), 2);
        field.Body(
            "M8 30Q10 18 22 20Q28 42 50 42Q70 42 76 16Q90 10 92 24Q90 58 66 62H34Q10 58 8 30Z",
            Material.Leather(look.Accent.Mixed(new(0xFF5A3018), 0.75f)), 8);
        // The trim repeats the leather's curves at both ends, from (8, 30) to (22, 20) and from
        // (76, 16) to (92, 24); change both paths together.
        field.Body("M8 30Q10 18 22 20L24 27Q14 27 13 36ZM76 16Q90 10 92 24L88 30Q84 20 74 24Z", look.Metal, 3);
        field.BrassLine(Shapes.Path("M44 62V78M38 78H50V90H38Z"), 2.2f);
        Facets(field, GemShape(look.Shape, 66, 72, 6), look.Accent.Tuned(170, 1.2f, 1.3f));
    }

    public static void Claws(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        // The claws stand at x 20, 36, 52 and 68; the middle two start at y 37 instead of 42. The
        // leather drawn next hides their roots.
        for (var i = 0; i < 4; i++)
            field.Body(
                Shapes.Path("M0 0Q-2 -22 12 -36Q12 -16 11 0Z").Moved(20 + i * 16, 42 - (i is 1 or 2 ? 5 : 0)),
                look.Metal with { Color = look.Metal.Color.Lighter(0.25f) }, 4);
        field.Body(
            "M14 42Q20 28 50 28Q80 28 86 42Q90 62 74 70H26Q10 62 14 42Z", Material.Leather(look.Accent.Darker(0.15f)),
            8);
        field.Body("M28 66H72L76 94Q50 100 24 94Z", Material.Leather(look.Accent.Darker(0.4f)), 5);
        field.Body("M24 42Q50 34 76 42L70 58Q50 52 30 58ZM26 76Q50 82 74 76L75 84Q50 90 25 84Z", look.Metal, 3);
        Facets(field, GemShape(look.Shape, 50, 46, 7), look.Accent.Tuned(170, 1.2f, 1.3f));
    }
}
