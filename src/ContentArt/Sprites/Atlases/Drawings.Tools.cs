using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Tools of those who work for others: saddlers and jewellers.</summary>
static partial class Drawings
{
    /// <summary>
    /// A saddler's awl and the seam that it pierced. "golden" ones keep what they work on, one is "broken", and those that are "bound" to their
    /// owner hang on a cord.
    /// </summary>
    public static void Awl(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        var leather = new SKColor(0xFF9A5A30);
        field.Body("M4 62Q20 56 40 70Q56 82 60 97H8Q2 80 4 62Z", Material.Leather(leather), 4);
        for (var stitch = 0; stitch < 3; stitch++)
            field.Line(Shapes.Line(13, 74, 13, 79).Turned(-52, 13, 74).Moved(stitch * 11, stitch * 7), 2.6f, Palette.Paper);

        var (handle, isGolden) = (ItemLook.Of(row).Accent, row.Detail.Contains("golden"));
        var steel = isGolden ? Material.Gold : Material.Steel;
        field.Canvas.RotateDegrees(45, 50, 50);
        field.Body(row.Detail == "broken" ? "M45 50H55L53.6 74L49 69L46.8 77Z" : "M45 50H55L51 108H49Z", steel, 3, 1, 0.9f);
        if (row.Detail == "broken") field.Body("M46.6 86L49 80L53 84L51 109H49Z", steel, 3, 1, 0.9f);
        field.Body("M43 42H57L55 56H45Z", isGolden ? Material.Steel : Material.Brass, 3);
        field.Body("M50 -16Q68 -15 68 2Q67 14 60 24Q57 32 58 44H42Q43 32 40 24Q33 14 32 2Q32 -15 50 -16Z",
            Material.Wood(handle) with { Shine = 0.4f }, 13);
        field.BrassLine(Shapes.Path("M40.6 26Q50 30 59.4 26"), 2.2f);
        if (!row.Detail.Contains("bound")) return;
        var cord = Shapes.Path("M41 35Q50 40 59 35Q72 32 74 44Q72 56 62 66M59 36Q74 42 66 54Q60 60 56 74");
        field.Line(cord, 4.4f, Palette.Vermilion.Darker(0.6f));
        field.Line(cord, 3, Palette.LightVermilion);
    }

    /// <summary>A jeweller's light hammer above the stone that it sets.</summary>
    public static void JewellersHammer(Sketch sketch, SpriteRow row)
    {
        var color = ItemLook.Of(row).Accent;
        var (field, isGolden) = (Item(sketch), row.Detail == "golden");
        Facets(field, Shapes.Star(24, 77, 4, 19, 17, 22), color);
        field.Canvas.RotateDegrees(38, 50, 50);
        field.Canvas.Scale(0.9f, 0.9f, 44, 64);
        field.Body("M46 20H54Q53 56 57 78Q58 104 50 106Q42 104 43 78Q47 56 46 20Z", Material.Wood(isGolden ? new(0xFF4A2430) : new(0xFF9A6436)), 4);
        field.Body("M28 4H60Q78 6 96 15Q78 24 60 26H28Z", isGolden ? Material.Gold : Material.Steel, 6);
        field.Body("M16 0H29V30H16Q12 15 16 0Z", isGolden ? Material.Gold : Material.Steel, 4);
        field.Body("M43 2H57V28H43Z", isGolden ? Material.Steel : Material.Brass, 3);
    }
}
