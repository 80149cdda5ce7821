using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>What is worn but not seen from afar: gloves and adornments.</summary>
static partial class Drawings
{
    public static void Gloves(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        foreach (var (side, x, y) in new[] { (-1, 10f, -5f), (1, -10f, 3f) })
        {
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
            field.Body(
                Shapes.Star(52, 52 + (look.Rank > 1 ? 2 : 0), 3 + look.Shape, 6.5f, 4.6f),
                Material.Gem(look.Accent.Tuned(170, 1.2f, 1.3f)), 3);
            field.Canvas.Restore();
        }
    }

    static void Mask(Sketch field, ItemLook look)
    {
        var mask = Shapes.Path("M16 22Q50 6 84 22Q90 60 50 94Q10 60 16 22Z")
            .Without(Shapes.Path("M24 42Q34 34 44 44Q34 52 24 42ZM76 42Q66 34 56 44Q66 52 76 42Z"));
        field.Body(mask, new(Palette.Paper.Mixed(look.Accent, 0.15f), 0.35f), 8);
        field.Fill(
            "M22 32Q34 24 45 34L44 37Q33 30 22 35ZM78 32Q66 24 55 34L56 37Q67 30 78 35Z" +
            "M40 70Q50 64 60 70Q50 80 40 70Z", look.Accent.Darker(0.2f));
        field.Body("M50 14L55 24L50 33L45 24Z", Material.Gem(look.Accent), 2.5f);
    }

    /// <summary>Masks, fans, hairpins and tassels.</summary>
    public static void Adornment(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        switch (look.Shape)
        {
            case 0:
                Mask(field, look);
                break;
            case 1:     // A fan.
                field.Canvas.Scale(0.78f, 0.78f, 50, 60);
                for (var i = -4; i <= 4; i++)
                    field.Body(
                        Shapes.Path("M46 86L37 20Q50 14 63 20L54 86Z").Scaled(0.62f, 1, 50, 0).Turned(i * 15, 50, 86),
                        Material.Cloth(i % 2 == 0 ? look.Accent : look.Accent.Lighter(0.3f)), 2.5f);
                field.Body(Shapes.Circle(50, 86, 5), look.Metal, 3);
                break;
            case 2:     // A hairpin with a blossom.
                field.Body("M30 38L92 90L88 94L26 44Z", look.Metal, 2.5f);
                for (var turn = 0; turn < 360; turn += 72)
                    field.Body(
                        Shapes.Path("M32 34Q18 20 32 6Q46 20 32 34Z").Turned(turn, 32, 34),
                        new(look.Accent.Lighter(0.2f), 0.3f), 4);
                field.Body(Shapes.Circle(32, 34, 5), Material.Gold, 3);
                for (var i = 0; i < 3; i++)
                    field.Body(Shapes.Circle(48 + i * 7, 66 + i * 8, 3), Material.Gem(look.Accent), 2);
                break;
            default:    // A knot with a tassel.
                field.BrassLine(Shapes.Path("M50 6V22"), 2);
                field.Body(
                    Shapes.Path("M50 20Q64 20 62 32Q76 34 68 46Q64 54 50 50Q36 54 32 46Q24 34 38 32Q36 20 50 20Z")
                    .Without(Shapes.Circle(50, 36, 4.5f)), new(look.Accent, 0.25f), 4);
                for (var i = -5; i <= 5; i++)
                    field.Fill(
                        Shapes.Brush([new(50 + i, 52), new(50 + i * 1.8f, 74), new(50 + i * 2.2f, 96)], 2, 2.4f, 1),
                        look.Accent.Mixed(i < 0 ? SKColors.White : Palette.Ink, Math.Abs(i) * 0.05f));
                field.Body(Shapes.Box(new(42, 48, 58, 56), 3), look.Metal, 2.5f);
                break;
        }
    }
}
