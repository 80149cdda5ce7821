using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>What is worn: robes, cloaks, gloves, boots, caps, costumes and adornments.</summary>
static partial class Drawings
{
    public static void Robe(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        var cloth = Material.Cloth(look.Accent.Darker(0.12f));
        var trim = Material.Cloth(look.Accent.Tuned(150, 0.5f, 1.35f).Mixed(Palette.Paper, 0.35f));

        field.Body(
            "M34 14L20 20L5 50L18 59L31 42L29 92Q50 98 71 92L69 42L82 59L95 50L80 20L66 14L50 26Z", cloth, 6, 0.8f);
        Folds(field, cloth.Color, "M38 66Q36 80 37 93M50 68V95M62 66Q64 80 63 93M27 26Q19 38 15 52M73 26Q81 38 85 52");
        field.Body(
            "M5 50L18 59L20.5 54L8 45ZM95 50L82 59L79.5 54L92 45ZM29.3 85Q50 91 70.7 85L71 92Q50 98 29 92Z", trim, 2);
        field.Body("M60 13L67 14L54 55L29.8 62L30 54.6L45 48Z", trim, 2);
        field.Body("M40 13L33 14L50 44L54 38Z", trim, 2);
        field.Body("M30 56Q50 61 70 56L69.8 65Q50 70 30 65Z", Material.Leather(cloth.Color.Darker(0.6f)), 2);
        field.Body(
            Shapes.Star(50, 62, 4 + look.Shape, 5.4f, 4.4f), Material.Gem(look.Accent.Tuned(180, 1.2f, 1.3f)), 2.5f);
        if (look.Rank < 2) return;

        foreach (var side in new[] { 1, -1 })
            for (var i = 0; i < 1 + look.Shape % 3; i++)
                field.Body(
                    Shapes.Path("M66 12Q82 12 88 30L74 35Q70 24 62 19Z").Moved(i * 1.5f, i * 6).Scaled(side, 1, 50, 0),
                    look.Metal, 2.5f);
        if (look.Rank >= 4) field.Body(Emblem(row.Number % 4, new(42, 70, 58, 86)), look.Metal, 1.5f, 1, 0.4f);
    }

    /// <summary>A whole dress with wide sleeves, richer than any armour.</summary>
    public static void Costume(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        var cloth = Material.Cloth(look.Accent.Tuned(0, 1.1f, 1.1f));
        var under = Material.Cloth(look.Accent.Tuned(140, 0.45f, 1.4f).Mixed(Palette.Paper, 0.5f));
        var skirt = Shapes.Path(
            look.Shape % 2 == 0 ? "M38 46H62L84 95Q50 102 16 95Z"
            : "M37 46H63Q66 72 78 92L62 96L50 90L38 96L22 92Q34 72 37 46Z");

        field.Body(skirt, under, 5, 0.8f);
        Folds(field, under.Color, "M44 54Q38 78 32 96M50 54V98M56 54Q62 78 68 96");
        field.Body("M36 9L22 16L3 62Q12 73 26 70L35 42V54H65V42L74 70Q88 73 97 62L78 16L64 9L50 22Z", cloth, 5, 0.8f);
        Folds(field, cloth.Color, "M26 24Q18 46 15 66M74 24Q82 46 85 66");
        field.Body(
            "M3 62Q12 73 26 70L27.5 65Q15 67 5.5 56ZM97 62Q88 73 74 70L72.5 65Q85 67 94.5 56Z",
            look.Metal with { Color = Palette.LightBrass }, 1.5f, 0.8f);
        field.Body("M36 9L50 40L64 9L58 8L50 25L42 8Z", under, 1.5f);
        field.Body("M34.5 44H65.5V53H34.5Z", Material.Cloth(look.Accent.Darker(0.5f)), 2);
        field.Body(
            "M47 50L40 84L45 82L47 86L50 52L54 82L57 79L60 82L54 50Z",
            Material.Cloth(Palette.Vermilion.Mixed(look.Accent.Tuned(200), 0.4f)), 1.5f, 0.6f);
        field.Body(Emblem(row.Number / 2 % 4, new(44.5f, 42.5f, 55.5f, 53.5f)), Material.Gold, 1.2f, 1, 0.4f);
        for (var i = 0; i < 4; i++)
            field.Fill(
                Shapes.Star(24 + i * 17.3f, 88 + i % 2 * 2, 5 + look.Shape, 3.4f, 1.5f),
                Palette.LightBrass.Faded(0.85f));
    }

    public static void Cloak(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        var cloth = Material.Cloth(look.Accent.Darker(0.1f));
        var shape = Shapes.Path(look.Shape switch
        {
            0 => "M33 14Q50 24 67 14L75 22Q94 60 90 92Q76 86 64 94Q50 86 36 94Q24 86 10 92Q6 60 25 22Z",
            1 => "M33 14Q50 24 67 14L75 22Q92 54 93 88L80 82L72 96L60 86L50 98L40 86L28 96L20 82L7 88Q8 54 25 22Z",
            2 => "M33 14Q50 24 67 14L76 24Q84 66 78 96Q50 90 22 96Q16 66 24 24Z",
            _ => "M33 14Q50 24 67 14L75 22Q96 50 96 76Q86 80 82 92Q66 86 50 96Q34 86 18 92Q14 80 4 76Q4 50 25 22Z",
        });
        field.Body(shape, cloth, 7, 0.9f);
        Folds(field, cloth.Color, "M34 26Q22 58 22 92M43 28Q38 60 38 94M57 28Q62 60 62 94M66 26Q78 58 78 92");
        field.Inside(shape, () =>
        {
            field.Line(shape, 5, look.Metal.Color.Mixed(Palette.LightBrass, 0.5f).Darker(0.1f));
            field.Line(shape, 5.8f, Palette.Ink.Faded(0.25f));
            field.Line(shape, 4, Palette.LightBrass.Mixed(look.Metal.Color, 0.4f));
        });
        field.Body(
            Emblem(row.Number % 4, new(37, 46, 63, 72)),
            Material.Metal(Palette.LightBrass.Mixed(look.Metal.Color, 0.4f)), 2, 0.8f, 0.4f);
        field.Body(
            "M30 10Q50 22 70 10L77 23Q50 36 23 23Z",
            Material.Cloth(look.Accent.Tuned(0, 0.4f, 1.5f).Mixed(Palette.Paper, 0.3f)), 4);
        field.Body(Shapes.Circle(50, 25, 4.4f), Material.Gem(look.Accent.Tuned(160, 1.2f, 1.2f)), 3);
    }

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

    public static void Boots(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Canvas.Scale(0.92f, 0.92f, 54, 50);
        foreach (var (x, y, shade) in new[] { (-11f, -4f, 0.35f), (9f, 6f, 0.08f) })
        {
            field.Canvas.Save();
            field.Canvas.Translate(x, y);
            var leather = Material.Leather(look.Accent.Darker(shade));
            field.Body("M30 80H86Q89 84 86 89H30Z", Material.Leather(Palette.Lacquer.Lighter(0.06f)), 2.5f);
            field.Body(Shapes.Path(look.Shape % 2 == 0
                ? "M32 14H58L57 50Q60 60 72 64Q88 68 86 83H31Q29 60 33 46Z"
                : "M32 14H58L57 50Q59 63 72 67Q84 67 91 54Q96 76 84 83H31Q29 60 33 46Z"), leather, 7, 0.9f);
            field.Body(
                "M29 9H61V20Q45 24 29 20Z",
                Material.Cloth(look.Accent.Tuned(0, 0.35f, 1.5f).Mixed(Palette.Paper, 0.35f)), 3);
            for (var i = 0; i < 1 + look.Rank / 2; i++)
                field.Body(Shapes.Path("M32.5 28Q45 32 57.6 28L57.4 34Q45 38 32.6 34Z").Moved(0, i * 9), look.Metal, 2);
            if (look.Rank > 2) field.Body("M69 64Q88 68 86 83H70Q74 72 69 64Z", look.Metal, 3);
            field.Canvas.Restore();
        }
    }

    const int FirstCap = 4017;

    enum CapKind { Straw, Scholar, Band, Helmet, Crown, Mask }

    /// <summary>What each hat looks like on the head of who wears it, in the order of their numbers.</summary>
    static readonly CapKind[] caps =
    [
        CapKind.Straw, CapKind.Scholar, CapKind.Helmet, CapKind.Band, CapKind.Crown, CapKind.Mask,
        CapKind.Straw, CapKind.Helmet, CapKind.Crown, CapKind.Crown, CapKind.Straw, CapKind.Straw,
    ];

    /// <summary>Headgear, from a traveller's hat to a crown.</summary>
    public static void Cap(Sketch sketch, SpriteRow row)
    {
        var kind = caps[(row.Number - FirstCap) % caps.Length];
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        var cloth = Material.Cloth(look.Accent);
        var dark = Material.Cloth(Palette.Lacquer.Mixed(look.Accent, 0.25f));
        switch (kind)
        {
            case CapKind.Straw:
                field.Body(
                    "M50 20Q66 44 97 66Q76 80 50 80Q24 80 3 66Q34 44 50 20Z", Material.Cloth(new SKColor(0xFFC7A25E).Mixed(look.Accent, 0.3f)), 8);
                for (var x = -40; x <= 40; x += 10)
                    field.Line(
                        Shapes.Line(50 + x * 0.06f, 26, 50 + x * 1.05f, 78 - Math.Abs(x) * 0.2f), 0.9f,
                        new SKColor(0xFF7A5A28).Faded(0.6f));
                field.Body("M42 36Q50 41 58 36L62 42Q50 49 38 42Z", cloth, 2);
                break;
            case CapKind.Scholar:
                field.Body(Shapes.Oval(new(4, 58, 96, 84)), dark with { Shine = 0.25f }, 5);
                field.Body("M31 20Q50 12 69 20L73 66Q50 76 27 66Z", dark with { Shine = 0.25f }, 7);
                field.Body("M28 56Q50 66 72 56L73 66Q50 76 27 66Z", cloth, 2);
                break;
            case CapKind.Band:
                field.Body("M70 44Q92 50 96 84L86 78L82 90Q80 62 66 54Z", cloth, 3);
                field.Body("M8 42Q50 22 92 42L90 62Q50 44 10 62Z", cloth, 4);
                field.Body("M34 32Q50 27 66 32L64 52Q50 47 36 52Z", look.Metal, 3);
                break;
            case CapKind.Helmet:
                field.Body("M20 56Q22 46 50 46Q78 46 80 56L88 88Q70 92 66 74Q50 66 34 74Q30 92 12 88Z", cloth, 4);
                field.Body("M24 60Q22 26 50 22Q78 26 76 60Q50 50 24 60Z", look.Metal, 8);
                field.Body("M46 24L50 6L54 24Z", Material.Gold, 2.5f);
                break;
            case CapKind.Mask:
                Mask(field, look);
                return;
            case CapKind.Crown:
                field.Body("M20 66Q20 26 50 24Q80 26 80 66Z", cloth, 7);
                field.Body(
                    "M16 78L10 34L30 52L36 22L50 46L64 22L70 52L90 34L84 78Q50 88 16 78Z",
                    look.Rank > 3 ? Material.Gold : look.Metal, 4);
                foreach (var x in new[] { 30, 50, 70 })
                    field.Body(Shapes.Circle(x, 71, 4), Material.Gem(look.Accent), 3);
                break;
        }
        field.Body(
            Shapes.Star(50, kind == CapKind.Crown ? 58 : 44, 4 + look.Shape, 6, 4.6f),
            Material.Gem(look.Accent.Tuned(150, 1.2f, 1.2f)), 3);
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

    /// <summary>Soft dark lines where cloth falls into folds.</summary>
    static void Folds(Sketch field, SKColor cloth, string notation) =>
        field.Canvas.DrawPath(Shapes.Path(notation), SoftPen(2.6f, cloth.Darker(0.75f).Faded(0.4f), 1.1f));
}
