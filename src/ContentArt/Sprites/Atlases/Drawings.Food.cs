using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Food that grows or is cooked, and needs no bottle.</summary>
static partial class Drawings
{
    static readonly Material porcelain = new(new(0xFFE6E2D4), 0.55f, 18, 0);

    /// <summary>Tea, broth or water in a bowl; a "hot" one steams.</summary>
    public static void Bowl(Sketch sketch, SpriteRow row)
    {
        var color = ItemLook.Of(row).Accent;
        var field = Item(sketch);
        if (row.Detail == "hot")
            foreach (var x in new[] { 34f, 52, 68 })
                field.Canvas.DrawPath(Shapes.Path("M0 30Q-8 22 0 15Q7 8 0 1").Moved(x, 4), SoftPen(4, SKColors.White.Faded(0.6f), 1.6f));
        field.Body("M34 86H66L63 96H37Z", porcelain, 3);
        var bowl = Shapes.Path("M5 46Q10 82 34 89H66Q90 82 95 46Z");
        field.Body(bowl, porcelain, 14);
        field.Inside(bowl, () =>
        {
            field.Line("M4 60Q50 88 96 60", 4.5f, color.Darker(0.15f));
            field.Line("M8 70Q50 96 92 70", 1.2f, color.Darker(0.15f));
        });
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
        field.Line("M50 49L65 64L50 79L35 64ZM44 60H56M50 55V72M43 68H57", 1.8f, Palette.LightBrass);
    }
}
