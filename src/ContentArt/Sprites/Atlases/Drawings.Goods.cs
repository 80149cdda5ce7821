/*
 * Paints usable goods, from potions to a smith's hammer, in a public method for each kind. Every
 * method gets its drawing field from Item and works in coordinates about 100 units across with the
 * centre at 50, 50. Parts go down from back to front, so the order of statements decides what
 * covers what. A canvas rotation holds for whatever is painted after it, unless it is turned back.
 * Most methods take colour or variant from ItemLook, while row.Number, row.Position and row.Detail
 * choose further shapes and signs.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Goods that are drunk, read, opened or spent.</summary>
static partial class Drawings
{
    /// <summary>A bottle of medicine, whose colour tells its effect.</summary>
    public static void Potion(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        // The remainder picks the outline: number 6 gives the high shoulders, 7 the pear. Each
        // neck starts at 22 or 24, where the collar and cloth painted later cover its upper edge.
        var bottle = Shapes.Path((row.Number % 4) switch
        {
            0 => "M41 24H59Q58 36 66 41Q86 52 86 70Q84 92 66 96H34Q16 92 14 70Q14 52 34 41Q42 36 41 24Z",                      // round
            // gourd
            1 => "M42 22H58Q58 28 64 32Q74 40 70 50Q67 56 68 57Q86 64 86 79Q84 95 66 96H34Q16 95 14 79Q14 64 32 57Q33 56 30 50Q26 40 36 32Q42 28 42 22Z",
            2 => "M41 22H59Q58 36 70 42Q80 48 78 62L70 90Q68 96 62 96H38Q32 96 30 90L22 62Q20 48 30 42Q42 36 41 22Z",            // high shoulders
            _ => "M42 22H58Q56 46 70 62Q82 74 80 86Q78 96 66 96H34Q22 96 20 86Q18 74 30 62Q44 46 42 22Z",                       // pear
        });
        var glaze = look.Accent.Tuned(0, 0.95f, 0.92f);
        field.Body(bottle, new(glaze, 0.55f, 20, 0.03f), 20, 1.1f, 1);
        field.Inside(bottle, () =>
        {
            // Both ends are the same dark glaze and differ only in opacity, so the shade deepens
            // towards the foot without a visible upper edge.
            field.FillDown(Shapes.Box(new(0, 84, 100, 97)), glaze.Darker(0.6f).Faded(0), glaze.Darker(0.6f).Faded(0.8f));
            field.BrassLine(Shapes.Path("M0 89Q50 95 100 89"), 2);
            field.Canvas.DrawPath(Shapes.Path("M27 66Q24 76 30 85"), SoftPen(3, SKColors.White.Faded(0.6f), 1.1f));
        });
        // Gives index 1 to 3 for numbers of zero or more, so the lotus at index 0 does not occur.
        // With four bottles and three emblems, a pairing returns after twelve numbers: 6 and 18
        // both join high shoulders and moon.
        field.Body(Emblem(row.Number % 3 + 1, new(38, 59, 66, 87)), Material.Metal(Palette.LightBrass), 1.6f, 0.8f, 0.5f);
        field.Body("M35 12Q50 2 65 12L61 25H39Z", Material.Cloth(new SKColor(0xFFD8C49A).Mixed(look.Accent, 0.15f)), 5, 1.1f, 0.8f);
        // The collar spans 23 to 29 and must follow the cloth, which ends at 25, so that it hides
        // where cloth and neck meet.
        field.Body(Shapes.Box(new(37, 23, 63, 29), 3), Material.Gold, 2.4f, 1, 0.6f);
        field.Line("M60 28Q72 34 70 46", 2, Palette.LightBrass);
        field.Body("M67 45H73L75 59H65Z", Material.Cloth(Palette.Vermilion), 2);
    }

    /// <summary>
    /// Four pills on a dish in the row's accent; its shape only decides whether they sparkle.
    /// </summary>
    public static void Pills(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Body(Shapes.Oval(new(6, 52, 94, 90)), new(new(0xFFE4E0D0), 0.5f, 16, 0), 6);
        field.Body(Shapes.Oval(new(16, 56, 84, 80)), new(new(0xFFBFC4BC), 0.2f, 16, 0), 5, 1, 0.3f);
        // Ordered from top to bottom, so nearer pills overlap those behind. The first two centres
        // are about 21 apart, less than two radii of 13, so another order would change which lies
        // on top.
        foreach (var (x, y) in new[] { (50f, 46f), (34f, 60f), (66f, 60f), (50f, 66f) })
            field.Body(Shapes.Circle(x, y, 13), new(look.Accent, 0.8f, 18, 0.03f), 10);
        if (look.Shape > 1) Sparkle(field, 58, 36, 10);
    }

    /// <summary>A rolled scroll; the symbol in the detail tells its effect.</summary>
    public static void RolledScroll(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        // The scroll is laid out level and tilted as a whole. The opposite turn about the same
        // point further down lets seal and symbol stand upright, so both angles must change
        // together.
        field.Canvas.RotateDegrees(-38, 50, 50);
        field.Body(Shapes.Box(new(-2, 42, 102, 58), 4), Material.Wood(new(0xFF5A3420)), 5);
        foreach (var x in new[] { -2f, 94 }) field.Body(Shapes.Box(new(x, 39, x + 8, 61), 4), Material.Brass, 4);
        field.Body(
            Shapes.Box(new(10, 32, 90, 68), 8),
            Material.Paper(Palette.Paper.Mixed(look.Accent, 0.35f)) with { Shine = 0.1f }, 15);
        foreach (var x in new[] { 12f, 76 })
            field.Body(Shapes.Box(new(x, 32, x + 12, 68), 2), Material.Cloth(look.Accent), 3, 0.6f, 0.2f);
        // Reaches 1.5 past the paper above and below, so the ribbon looks wrapped around the roll,
        // not laid on it.
        field.Body(Shapes.Box(new(42, 30.5f, 58, 69.5f), 3), Material.Cloth(look.Accent.Darker(0.1f)), 8);
        field.Canvas.RotateDegrees(38, 50, 50);
        field.Body(Shapes.Star(50, 50, 10, 16, 14), new(Palette.Vermilion, 0.45f), 4);
        if (row.Detail != "") Symbol(field, row, new(40, 40, 60, 60), Palette.Paper);
    }

    /// <summary>
    /// A paper charm with brush strokes. Frame and writing belong to the tilted paper, so the
    /// rotation is not undone.
    /// </summary>
    public static void Talisman(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Canvas.RotateDegrees(8, 50, 50);
        field.Body(
            "M28 4H72L70 50L73 96H27L30 50Z",
            Material.Paper(new SKColor(0xFFE6C25E).Mixed(look.Accent.Lighter(0.25f), 0.45f)), 2.5f, 0.5f);
        var ink = Palette.Vermilion.Mixed(look.Accent, 0.35f).Darker(0.15f);
        field.Line("M33 9H67V91H33Z", 1.4f, ink);
        // Shapes 0 to 2 have their own writing and any other value takes the last. Each M in a
        // path lifts the brush.
        field.Line(Shapes.Path(look.Shape switch
        {
            0 => "M40 18H60M50 14V30M40 26H60M42 38Q58 34 56 44Q44 50 44 56Q58 56 58 64M42 74Q50 68 58 74Q50 84 42 74",
            1 => "M42 16L58 16L42 30H58M50 34V50M40 42H60M42 56H58V68H42ZM50 68V84M42 78L50 84L58 78",
            2 => "M50 14L40 26H60L50 14M50 26V40M42 34H58M40 48Q50 40 60 48Q50 56 40 48M44 62H56M42 70H58M46 70" +
                "L42 84M54 70L58 84",
            _ => "M40 16H60M44 16V28H56V16M50 28V40M40 34H60M56 44Q42 46 44 54Q58 54 56 62Q42 64 44 72Q58 72 54 84",
        }), 2.6f, ink);
    }

    /// <summary>A book with a symbol on its cover; without one it bears a tribe's emblem.</summary>
    public static void Book(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Canvas.RotateDegrees(-10, 50, 50);
        field.Body("M24 12H84L86 92H26Z", Material.Paper(Palette.DarkPaper), 2);
        // Draws four page edges, at 80, 81.6, 83.2 and 84.8, each leaning two units to the right
        // like the side of the block beneath.
        for (var x = 80f; x < 86; x += 1.6f)
            field.Line(Shapes.Line(x, 14, x + 2, 90), 0.5f, new SKColor(0xFF8A6A3A).Faded(0.7f));
        field.Body(Shapes.Box(new(16, 8, 79, 90), 2), Material.Cloth(look.Accent.Darker(0.18f)), 4, 0.8f);
        foreach (var y in new[] { 18f, 34, 50, 66, 82 })
            field.Line(Shapes.Line(16, y, 26, y), 1.5f, Palette.Paper);
        field.Line(Shapes.Line(26, 9, 26, 89), 1.5f, Palette.Paper);
        field.Body(Shapes.Box(new(34, 16, 54, 62), 1), Material.Paper(Palette.Paper), 1.5f, 0.4f);
        var title = row.Position % 2 == 0
            ? "M39 24H49M44 21V33M39 29H49M40 40L48 48M48 40L40 48M39 55H49"
            : "M40 22H48V30H40ZM44 30V38M39 34H49M44 42L39 50M44 42L49 50M44 46V57";
        field.Line(title, 2, Palette.PaperInk);
        // An empty detail falls back on one of all four emblems: number 6 gives index 2, the
        // flame. The number must not be negative, since the remainder serves as an index.
        var cover = row.Detail == ""
            ? Emblem(row.Number % 4, new(54, 62, 76, 84))
            : row.Symbol(new(46, 56, 78, 88));
        field.Body(cover, Material.Metal(Palette.LightBrass), 1.5f, 0.8f, 0.3f);
    }

    /// <summary>An egg; "hatching" is about to break, "plain" has no kind yet.</summary>
    public static void Egg(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        // The plain detail is tested first and outranks the number, so a plain 2501 is pale, not
        // brown. Other numbers take the accent.
        SKColor color = row.Detail == "plain" ? new(0xFFD9CDB4) : row.Number switch
        {
            2501 => new(0xFFA87048),                 // brown, golden and white, as they are called
            2502 => new(0xFFE8B040),
            2503 => new(0xFFE8E4F0),
            _ => look.Accent.Lighter(0.12f),
        };
        var egg = Shapes.Path("M50 8Q68 8 79 42Q88 76 68 90Q50 98 32 90Q12 76 21 42Q32 8 50 8Z");
        // The halo must precede the egg, which covers its bright middle. It fades to nothing at
        // radius 50, the circle's edge, so no rim shows.
        if (row.Detail == "hatching")
            field.FillAround(
                Shapes.Circle(50, 52, 50), new(50, 52), 50, new SKColor(0xFFFFE9A8).Faded(0.95f),
                new SKColor(0xFFFFC860).Faded(0));
        field.Body(egg, new(color, 0.45f, 12, 0.03f), 24, 1, 0.8f);
        field.Inside(egg, () =>
        {
            // Leaves only this callback, not Egg itself, so a plain egg goes without both pattern
            // and gleam.
            if (row.Detail == "plain") return;

            var mark = color.Tuned(30, 1.2f, 0.72f).Faded(0.8f);
            // The remainder picks spots, zigzags or tongues: 2502 leaves 0 and gets spots, 2503
            // leaves 1 and gets zigzags, 2501 leaves 2 and gets tongues.
            switch (row.Number % 3)
            {
                case 0:
                    foreach (var (x, y, size) in new[] { (36f, 34f, 7f), (60f, 28f, 5f), (68f, 52f, 9f),
                    (40f, 58f, 10f), (28f, 76f, 6f), (58f, 78f, 8f) })
                        field.Fill(Shapes.Circle(x, y, size), mark);
                    break;
                case 1:
                    for (var y = 26; y < 92; y += 20)
                        field.Line(Shapes.Path("M8 0L20 9L32 0L44 9L56 0L68 9L80 0L92 9").Moved(0, y), 5, mark);
                    break;
                default:
                    foreach (var x in new[] { 20f, 46, 72 })
                        field.Fill(
                            Shapes.Path("M0 0Q14 10 6 26Q2 18 -6 16Q-8 6 0 0Z").Scaled(1.2f, 1.2f)
                            .Moved(x + 4, 26 + x * 0.3f), mark);
                    break;
            }
            field.FillAround(
                Shapes.Oval(new(28, 16, 54, 48)), new(41, 30), 18, SKColors.White.Faded(0.5f), SKColors.White.Faded(0));
        });
        if (row.Detail != "hatching") return;
        var crack = Shapes.Path("M18 52L30 46L38 58L50 44L60 56L70 46L82 54");
        // The broad pale stroke goes under the thin dark one, so a bright seam stays on both
        // sides, as if light came through.
        field.Line(crack, 5, new SKColor(0xFFFFF2C0));
        field.Line(crack, 1.4f, Palette.Ink.Faded(0.75f));
    }

    /// <summary>A recipe's plan: paper with a drawing on it.</summary>
    public static void Recipe(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Canvas.RotateDegrees(-6, 50, 50);
        field.Body("M16 14H84V88H16Z", Material.Paper(Palette.Paper.Mixed(look.Accent, 0.3f)), 2, 0.5f);
        foreach (var y in new[] { 6f, 84 })
            field.Body(Shapes.Box(new(10, y, 90, y + 12), 6), Material.Paper(Palette.DarkPaper), 6, 0.9f);
        foreach (var y in new[] { 8f, 86 })
            foreach (var x in new[] { 4f, 90 })
                field.Body(Shapes.Box(new(x, y, x + 6, y + 8), 2), Material.Wood(new(0xFF5A3420)), 3);
        // The remainder selects the drawing, so 13 gives index 5, the star. Adding or removing a
        // name changes the divisor and with it the drawing of many recipes; each name must be one
        // that Symbols.Find knows.
        string[] pictures = ["Sword", "Shield", "Potion", "Gear", "Crown", "Star", "Hammer", "Paw"];
        var picture = Symbols.Find(pictures[row.Number % pictures.Length], new(28, 24, 72, 68));
        field.Line(picture, 1.6f, look.Accent.Darker(0.45f));
        field.Fill(picture, look.Accent.Faded(0.4f));
        field.Line("M26 73H74M30 78H62", 1.5f, Palette.PaperInk.Faded(0.6f));
    }

    /// <summary>An entry ticket with a torn edge and a symbol.</summary>
    public static void Ticket(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Canvas.RotateDegrees(-14, 50, 50);
        // Each arc spans 12 units with a radius of 6, hence a half circle. Sweep flag 0 bends it
        // inwards, to 88 on the right and 12 on the left; 1 would make it bulge out.
        var paper = Shapes.Path("M6 28H94V44A6 6 0 0 0 94 56V74H6V56A6 6 0 0 0 6 44Z");
        field.Body(paper, Material.Paper(look.Accent.Lighter(0.1f)), 2.5f, 0.5f);
        field.Line("M12 33H88V69H12Z", 1, Palette.Paper.Faded(0.85f));
        field.Line("M67 30V72", 1.2f, Palette.Ink.Faded(0.4f));
        field.Body(Shapes.Star(78, 51, 8, 8, 6.5f), new(Palette.Vermilion, 0.3f), 2);
        Symbol(field, row, new(23, 34, 57, 68), Palette.Paper);
    }

    /// <summary>A wooden tally with a symbol burnt into it.</summary>
    public static void Token(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Line("M50 20Q38 4 50 4Q62 4 50 20", 2.4f, look.Accent);
        // The round tally is a single arc that ends at 49.9 instead of 50, because an arc whose
        // ends coincide draws nothing. Shapes other than 0 to 2 take the last outline.
        var tally = Shapes.Path(look.Shape switch
        {
            0 => "M34 14H66Q82 22 80 40L76 78Q64 84 50 96Q36 84 24 78L20 40Q18 22 34 14Z",
            1 => "M50 10A40 42 0 1 1 49.9 10Z",
            2 => "M30 12H70L84 26V78L70 92H30L16 78V26Z",
            _ => "M50 8L86 30V72L50 96L14 72V30Z",
        });
        field.Body(tally, Material.Brass, 4);
        // Shrinks the same outline about 50, 53, so brass stays visible as a rim. The last
        // outline's top moves from 8 to 53 - 45 * 0.8 = 17.
        field.Body(tally.Scaled(0.8f, 0.8f, 50, 53), Material.Wood(look.Accent.Mixed(new(0xFF5A3420), 0.25f)), 3);
        Symbol(field, row, new(33, 34, 67, 68), Palette.LightBrass);
    }

    /// <summary>The kettle for recipes.</summary>
    public static void Kettle(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        var bronze = Material.Metal(new(0xFF8A6238));
        // Each foot is shifted sideways by lean, so the outer legs splay: the left one is centred
        // on 24 at the top and 19 below. They go first because the belly hides their upper ends.
        foreach (var (x, lean) in new[] { (24f, -5f), (50f, 0f), (76f, 5f) })
            field.Body(Shapes.Path($"M{x - 6} 70L{x + lean - 5} 93Q{x + lean} 98 {x + lean + 5} 93L{x + 6} 70Z"), bronze, 5);
        foreach (var x in new[] { 7f, 93 })
            field.Body(Shapes.Oval(new(x - 7, 34, x + 7, 54)).Without(Shapes.Oval(new(x - 3, 39, x + 3, 49))), Material.Brass, 3);
        field.Body("M9 38Q6 80 50 84Q94 80 91 38Z", bronze, 18, 1.1f, 1);
        field.Inside(Shapes.Path("M9 38Q6 80 50 84Q94 80 91 38Z"), () =>
        {
            foreach (var y in new[] { 50f, 71 }) field.BrassLine(Shapes.Path($"M4 {y}Q50 {y + 8} 96 {y}"), 1.6f);
        });
        field.Body(Emblem(1, new(40, 55, 60, 75)), Material.Brass, 2, 0.9f, 0.6f);
        field.Body(Shapes.Oval(new(5, 26, 95, 50)), bronze with { Color = new(0xFFA87C48) }, 5, 1, 1);
        var broth = Shapes.Oval(new(13, 30, 87, 46));
        field.FillAround(broth, new(46, 37), 42, new(0xFFFFD98A), new(0xFFE07A2A), new(0xFF6A2A12));
        field.Hollow(broth, 2, 0, 2, Palette.Ink.Faded(0.8f));
        foreach (var (x, y, size) in new[] { (34f, 38f, 4f), (58f, 35f, 3f), (66f, 41f, 4.5f), (47f, 42f, 2.5f) })
            field.Body(Shapes.Circle(x, y, size), new(new(0xFFF0A040), 0.9f, 16), size);
    }

    /// <summary>A brush, for a new name.</summary>
    public static void WritingBrush(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        field.Canvas.RotateDegrees(45, 50, 50);
        // The brush is drawn upright and is longer than the field. Scaled about height 46, its
        // span of -14 to 112 becomes roughly -6 to 103, which fits the diagonal it is turned onto.
        field.Canvas.Scale(0.86f, 0.86f, 50, 46);
        field.Body(Shapes.Box(new(45, -14, 55, 66), 3), Material.Wood(new(0xFFA87A42)), 4);
        field.Body(Shapes.Box(new(44, 56, 56, 70), 2), Material.Brass, 3);
        field.Body("M43 70H57Q62 88 50 112Q38 88 43 70Z", new(new(0xFF2A2422), 0.3f, 10, 0.1f), 6);
        field.Line("M50 -14Q40 -24 50 -18Q60 -24 50 -14", 2, ItemLook.Of(row).Accent);
    }

    /// <summary>A mirror, for a new look.</summary>
    public static void Mirror(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Body(Shapes.Box(new(45, 66, 55, 98), 4), Material.Wood(new(0xFF5A3420)), 4);
        field.Body(Shapes.Star(50, 40, 8, 37, 33), Material.Brass, 5);
        field.FillLit(Shapes.Circle(50, 40, 26), new(0xFFF4FAF8), new(0xFF9EB7BC), new(0xFF5E7B86), new(0xFFBFD2D2));
        field.Line(Shapes.Circle(50, 40, 26), 1.4f, Palette.Ink.Faded(0.6f));
        field.Fill(
            Shapes.Path("M32 46L54 18L62 22L36 56Z").Within(Shapes.Circle(50, 40, 25)), SKColors.White.Faded(0.5f));
        field.Body(Shapes.Circle(50, 72, 5), Material.Gem(look.Accent), 3);
    }

    /// <summary>A small stone figure that calls a creature or a machine of war.</summary>
    public static void Figure(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Body("M14 74H86L92 94H8Z", Material.Wood(look.Accent.Mixed(new(0xFF5A3420), 0.3f)), 4);
        field.Body("M20 68H80V76H20Z", Material.Brass, 3);
        // The area reaches to 72, four units below the brass plate's upper edge, so that the
        // figure can stand on the plate instead of floating above it.
        var figure = row.Symbol(new(18, 8, 82, 72));
        field.Body(figure, new(look.Accent.Mixed(new(0xFF8E938C), 0.25f), 0.5f, 14, 0.08f), 5);
    }

    /// <summary>A smith's hammer, upright; its face is on the left.</summary>
    public static void SmithHammer(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        field.Body(Shapes.Path("M46 8H55L56 60Q58 80 57 98Q50 101 44 98Q43 80 45 60Z"), Material.Wood(new(0xFF7A4E2A)), 4);
        field.Body(Shapes.Path("M20 16H66Q80 18 92 30Q82 36 66 40H20Z"), Material.Iron, 6);
        field.Body(Shapes.Path("M10 13Q8 28 10 43H22V13Z"), Material.Steel, 3);
        // The sleeve reaches two units past the head above and below and hides where the handle
        // passes through.
        field.Body(Shapes.Path("M41 14H60V42H41Z"), Material.Brass, 3);
    }
}
