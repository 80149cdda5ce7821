/*
 * Paints icons of food and plants: a bowl, a seed, a fruit, a wine jar, a dried fish and a sheaf
 * of hay. Each method takes the accent colour of the row's look, gets a field from Item and builds
 * the picture from back to front, so later shapes hide the roots and ends of earlier ones. Marks
 * that would run over an outline are clipped with Inside. Soft highlights and creases are strokes
 * made by SoftPen.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Food that grows or is cooked, and needs no bottle.</summary>
static partial class Drawings
{
    /// <summary>
    /// Shared by the foot, bowl and rim. It is made from literals alone, so it doesn't depend on
    /// the order in which static fields are set up.
    /// </summary>
    static readonly Material porcelain = new(new(0xFFE6E2D4), 0.55f, 18, 0);

    /// <summary>Tea, broth or water in a bowl; a "hot" one steams.</summary>
    public static void Bowl(Sketch sketch, SpriteRow row)
    {
        var color = ItemLook.Of(row).Accent;
        var field = Item(sketch);
        // The three wisps are drawn before the rim, which covers their lower ends at y 34.
        if (row.Detail == "hot")
            foreach (var x in new[] { 34f, 52, 68 })
                field.Canvas.DrawPath(Shapes.Path("M0 30Q-8 22 0 15Q7 8 0 1").Moved(x, 4), SoftPen(4, SKColors.White.Faded(0.6f), 1.6f));
        field.Body("M34 86H66L63 96H37Z", porcelain, 3);
        var bowl = Shapes.Path("M5 46Q10 82 34 89H66Q90 82 95 46Z");
        field.Body(bowl, porcelain, 14);
        field.Inside(bowl, () =>
        {
            // Both bands start and end beyond the walls; the clip cuts them to the bowl's outline.
            field.Line("M4 60Q50 88 96 60", 4.5f, color.Darker(0.15f));
            field.Line("M8 70Q50 96 92 70", 1.2f, color.Darker(0.15f));
        });
        // The rim closes the open top, and the smaller oval of the drink leaves it visible as a
        // ring.
        field.Body(Shapes.Oval(new(5, 32, 95, 60)), porcelain, 4);
        var drink = Shapes.Oval(new(12, 36, 88, 57));
        field.Body(drink, Material.Gem(color), 6, 0.7f, 0.4f);
        field.Inside(drink, () => field.Canvas.DrawPath(Shapes.Path("M22 44Q36 37 56 39"), SoftPen(3, SKColors.White.Faded(0.7f), 0.8f)));
    }

    public static void Seed(Sketch sketch, SpriteRow row)
    {
        var color = ItemLook.Of(row).Accent;
        var field = Item(sketch);
        field.Glow(Shapes.Circle(50, 68, 26), 9, color.Lighter(0.35f).Faded(0.8f));
        field.Line("M50 48Q46 30 52 16", 4.5f, new(0xFF4E7A34));
        field.Body("M51 22Q58 0 88 6Q82 28 51 22Z", new(new(0xFF7DB04A), 0.3f), 5);
        field.Body("M49 34Q40 14 14 22Q22 42 49 34Z", new(new(0xFF6AA042), 0.3f), 5);
        // The seed comes after the shoot and covers its foot, which starts at y 48, below the
        // seed's top.
        field.Body("M52 42Q84 46 82 70Q78 96 50 97Q22 96 18 70Q18 48 52 42Z", new(color, 0.75f, 16, 0.05f), 18);
        field.Canvas.DrawPath(Shapes.Path("M52 46Q44 70 50 94"), SoftPen(2.2f, color.Darker(0.6f).Faded(0.7f), 0.6f));
        field.Canvas.DrawPath(Shapes.Path("M30 62Q27 72 32 82"), SoftPen(4.5f, SKColors.White.Faded(0.7f), 1));
    }

    public static void Fruit(Sketch sketch, SpriteRow row)
    {
        var color = ItemLook.Of(row).Accent;
        var field = Item(sketch);
        field.Line("M52 26Q50 14 58 6", 4.5f, new(0xFF6A4526));
        field.Body("M54 22Q64 0 94 10Q84 32 54 22Z", new(new(0xFF6FA544), 0.3f), 5);
        field.Line("M58 21Q72 14 88 12", 1.1f, new(0xFF3E6A28));
        var fruit = Shapes.Path("M50 28Q72 14 89 34Q102 66 72 88Q58 94 50 98Q42 94 28 88Q-2 66 11 34Q28 14 50 28Z");
        field.Body(fruit, new(color.Lighter(0.08f), 0.45f, 12, 0.02f), 24);
        field.Inside(fruit, () =>
        {
            // The blush fades to clear at its radius of 34, so it shows no border of its own
            // within the fruit.
            field.FillAround(Shapes.Circle(66, 44, 34), new(66, 44), 34, color.Tuned(20, 0.7f, 1.5f).Lighter(0.3f).Faded(0.55f), color.Faded(0));
            field.Canvas.DrawPath(Shapes.Path("M50 28Q36 56 50 95"), SoftPen(2.6f, color.Darker(0.6f).Faded(0.75f), 0.8f));
            field.Canvas.DrawPath(Shapes.Path("M24 38Q17 50 26 64"), SoftPen(5, SKColors.White.Faded(0.65f), 1.4f));
        });
    }

    public static void WineJar(Sketch sketch, SpriteRow row)
    {
        var color = ItemLook.Of(row).Accent;
        var field = Item(sketch);
        field.Body("M34 24H66V32Q92 42 90 68Q86 96 66 97H34Q14 96 10 68Q8 42 34 32Z", new(new(0xFF7A4A2E), 0.5f, 16, 0.05f), 18);
        field.Body("M26 22L20 34Q34 28 50 36Q66 28 80 34L74 22Z", Material.Cloth(color.Darker(0.1f)), 4);
        field.Body("M28 10Q50 0 72 10L75 23Q50 30 25 23Z", Material.Cloth(color), 6);
        field.Line("M25 23Q50 31 75 23", 2.6f, Palette.LightBrass);
        field.Body("M50 44L70 64L50 84L30 64Z", Material.Paper(color.Mixed(Palette.Vermilion, 0.5f)), 2, 0.6f);
        // The first diamond repeats the label's outline 5 units further in; the other strokes lie
        // within it.
        field.Line("M50 49L65 64L50 79L35 64ZM44 60H56M50 55V72M43 68H57", 1.8f, Palette.LightBrass);
    }

    /// <summary>A fish that was split, salted and dried, on its string.</summary>
    public static void DriedFish(Sketch sketch, SpriteRow row)
    {
        var color = ItemLook.Of(row).Accent;
        var field = Item(sketch);
        field.Canvas.RotateDegrees(-38, 50, 50);
        // Drawn level, the fish with its string and tail reaches from about x -14 to 108. Shrunk
        // about the middle its tail ends at 101, and the turn lays its length along the diagonal,
        // where there is more room.
        field.Canvas.Scale(0.88f, 0.88f, 50, 50);
        field.Line("M6 50Q-8 34 -14 44Q-16 56 6 52", 2.4f, Palette.Vermilion);
        field.Body("M78 50Q94 34 108 28Q102 50 108 72Q94 66 78 50Z", new(color.Darker(0.2f), 0.25f, 10, 0.12f), 4);
        field.Body("M38 31Q52 14 66 33ZM44 68Q56 82 62 66Z", new(color.Darker(0.25f), 0.2f, 10, 0.1f), 3);
        var fish = Shapes.Path("M-4 51Q14 27 44 28Q70 31 84 50Q70 69 44 72Q14 74 -4 51Z");
        field.Body(fish, new(color, 0.35f, 14, 0.08f), 13);
        field.Inside(fish, () =>
        {
            // The ribs stand 9 apart, from x 34 to 70, each 0.6 lower than the one before.
            for (var rib = 0; rib < 5; rib++)
                field.Line(Shapes.Path("M0 0Q7 9 2 20").Moved(34 + rib * 9, 42 + rib * 0.6f), 2.2f, color.Darker(0.6f).Faded(0.75f));
            field.Line("M26 40Q54 34 84 50", 1.8f, color.Darker(0.6f).Faded(0.7f));
            field.Line("M23 24Q32 50 22 76", 2.6f, color.Darker(0.55f));
        });
        field.Fill(Shapes.Circle(11, 46, 4.6f), Palette.Paper);
        field.Fill(Shapes.Circle(11, 46, 2.6f), Palette.Ink);
    }

    /// <summary>A sheaf of hay with clover in it.</summary>
    public static void Hay(Sketch sketch, SpriteRow row)
    {
        var (color, chance) = (ItemLook.Of(row).Accent, row.Chance());
        var field = Item(sketch);
        field.Canvas.RotateDegrees(24, 50, 50);
        field.Canvas.Scale(0.93f, 0.93f, 50, 50);
        field.Body("M40 56Q26 34 14 12Q32 4 50 3Q70 4 86 12Q74 34 60 56Q66 76 78 94Q50 102 22 94Q34 76 40 56Z",
            new(color.Darker(0.3f), 0.1f, 8, 0.1f), 10);
        for (var blade = 0; blade < 46; blade++)
        {
            // top places a blade from left (-1) to right (1), and aside lets its foot stray. With
            // top = 1 and aside = 0.5 it runs from x 89 through 59 at the waist to 80. Each blade
            // takes four numbers from chance, so another draw in between would change the blades
            // after it.
            var (top, aside) = (chance.NextSingle() * 2 - 1, chance.NextSingle() * 2 - 1);
            SKPoint[] way = [new(50 + top * 39, 2 + 14 * chance.NextSingle()), new(50 + top * 9, 57), new(50 + (top + aside * 0.4f) * 25, 97)];
            field.Fill(Shapes.Brush(way, 1.2f, 3, 1.4f), color.Mixed(blade % 3 == 0 ? SKColors.White : Palette.Ink, 0.32f * chance.NextSingle()));
        }
        foreach (var (x, y) in new[] { (30f, 16f), (54f, 9f), (70f, 22f) })
            field.Body(Shapes.Star(x, y, 7, 7.5f, 5.5f), new(new(0xFFD87AA0), 0.2f, 10, 0.08f), 4);
        // The band goes over the waist at y 57, where the blades crowd within 9 units of the
        // middle.
        field.Body("M36 50Q50 56 64 50L65 61Q50 67 35 61Z", Material.Cloth(Palette.Vermilion), 4);
        field.Body("M52 58Q62 66 60 80L55 76L51 82Q52 68 46 60Z", Material.Cloth(Palette.Vermilion.Darker(0.1f)), 2.5f);
    }
}
