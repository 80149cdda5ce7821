/*
 * Draws the charms that hang on belts, each on a cord from the top of its field. Charm draws the
 * cord, then calls the entry of the charms table that row.Position selects, and that method adds
 * its own shapes to the same field. Within a charm the order of calls is the order of layers:
 * caps, beads and engraved lines come after the body they lie on. Several charms end in a Tassel,
 * which gets its place, length and colour from them.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Charms that people wear on their belts.</summary>
static partial class Drawings
{
    /// <summary>
    /// The red shared by the cord, the silk knot, several tassels and the claw's gem; a change here
    /// recolours them all.
    /// </summary>
    static readonly SKColor Silk = new(0xFFC03A2C);

    /// <summary>The drawings of charms in the order of their numbers, each below its cord.</summary>
    static readonly Action<Sketch>[] charms =
        [SilkKnot, JadeDrop, SpiritBell, TigerClaw, FoxTail, LuckyCoin, PineCharm, FishOfPlenty, IronKey, LittleGourd, IvoryFan, StarLantern];

    /// <summary>
    /// Position is a plain index into the table: 0 is SilkKnot and 11 is StarLantern, and anything
    /// outside that range throws. Reordering the table therefore gives existing rows other
    /// pictures.
    /// </summary>
    public static void Charm(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        // A dark line under a thinner light one leaves an edge of 0.8 on each side. The cord goes
        // first, so that a charm reaching above y 14 covers its end.
        field.Line("M50 0V14", 3.6f, Silk.Darker(0.35f));
        field.Line("M50 0V14", 2, Silk.Lighter(0.15f));
        charms[row.Position](field);
    }

    static void SilkKnot(Sketch field)
    {
        // One loop, hole included, is turned around (50, 34) to make four. The lowest ends at y
        // 58, just where the tassel is tied, and the star drawn next covers the place where they
        // meet.
        foreach (var turn in new[] { 0, 90, 180, 270 })
            field.Body(Shapes.Path("M50 33Q38 22 50 10Q62 22 50 33Z").Without(Shapes.Oval(new(47.4f, 17, 52.6f, 25)))
                .Turned(turn, 50, 34), new(Silk, 0.3f), 3.5f);
        field.Body(Shapes.Star(50, 34, 4, 10, 7), new(Silk.Lighter(0.12f), 0.3f), 3);
        Tassel(field, 50, 58, 38, Silk);
    }

    static void JadeDrop(Sketch field)
    {
        field.Body(Shapes.Circle(50, 20, 6), Material.Gold, 3);
        field.Body("M50 24Q62 44 68 58Q72 78 50 82Q28 78 32 58Q38 44 50 24Z", Material.Gem(new(0xFF58B07C)), 12);
        field.Line("M42 66Q50 54 58 66Q50 74 42 66M50 46V56", 1.6f, new SKColor(0xFF1E5A3C).Faded(0.7f));
        Tassel(field, 50, 84, 15, new(0xFF2E7C5C));
    }

    static void SpiritBell(Sketch field)
    {
        field.Body(Shapes.Circle(50, 18, 7).Without(Shapes.Circle(50, 18, 3.4f)), Material.Gold, 2.5f);
        field.Body("M50 22Q70 24 72 50Q73 64 80 72H20Q27 64 28 50Q30 24 50 22Z", Material.Gold, 11);
        field.Line("M27 56Q50 62 73 56M24 65Q50 71 76 65", 1.8f, new SKColor(0xFF6A4416).Faded(0.8f));
        // The ball spans y 70 to 86 and is drawn after the bell, so it overlaps the lower edge at
        // y 72.
        field.Body(Shapes.Circle(50, 78, 8), Material.Brass, 5);
        field.Line("M39 34Q35 42 35 50", 3, SKColors.White.Faded(0.5f));
    }

    static void TigerClaw(Sketch field)
    {
        field.Body("M40 30Q70 34 72 62Q72 84 44 96Q56 76 48 60Q42 50 34 44Z", new(new(0xFFEFE2C4), 0.7f, 26), 9);
        field.Body("M30 22Q50 10 70 26Q74 38 66 42Q48 34 32 48Q24 38 30 22Z", Material.Gold, 5);
        field.Body(Shapes.Circle(50, 29, 5), Material.Gem(Silk), 3);
    }

    static void FoxTail(Sketch field)
    {
        field.Body("M44 22Q24 40 26 62Q30 88 62 98Q56 90 60 84Q80 70 72 46Q66 30 56 22Z", new(new(0xFFD8742E), 0.1f, 6, 0.05f), 10);
        // The pale tip repeats the end of the tail's outline through (62, 98) and (60, 84); if one
        // path changes there, the other has to follow.
        field.Body("M33 76Q40 92 62 98Q56 90 60 84Q64 80 67 75Q58 82 53 74Q48 84 42 76Q38 82 33 76Z", new(new(0xFFF6ECDC), 0.1f, 6, 0.04f), 5);
        field.Line("M46 34Q36 48 38 66M54 34Q50 50 54 68M60 42Q64 54 62 66", 1.6f, new SKColor(0xFF7E3612).Faded(0.5f));
        field.Body(Shapes.Box(new(41, 13, 59, 25), 3), Material.Gold, 3);
    }

    static void LuckyCoin(Sketch field)
    {
        // The square is cut out of the outline itself, so the relief also runs around the hole,
        // and the ground shows through it.
        var coin = Shapes.Circle(50, 46, 30).Without(Shapes.Box(new(42, 38, 58, 54)));
        field.Body(coin, Material.Brass, 4);
        field.Line(Shapes.Circle(50, 46, 25), 1.8f, new SKColor(0xFF5A3C16).Faded(0.8f));
        field.Line("M50 25V33M46 29H54M50 59V67M45 63Q50 59 55 63M28 46H37M32 41V51M63 42H72M63 50H72", 2.2f, new SKColor(0xFF5A3C16).Faded(0.85f));
        Tassel(field, 50, 78, 20, Silk);
    }

    static void PineCharm(Sketch field)
    {
        field.Body(Shapes.Box(new(30, 16, 70, 82), 5), Material.Wood(new(0xFFB07C48)), 5);
        field.Line(Shapes.Box(new(35, 21, 65, 77), 3), 1.4f, new SKColor(0xFF5A3216).Faded(0.7f));
        field.Line("M50 72Q46 60 52 50Q56 42 50 34", 3, new(0xFF3E2614));
        foreach (var (x, y, width) in new[] { (50f, 32f, 12f), (42, 46, 10), (58, 54, 10) })
            field.Body(Shapes.Oval(new(x - width, y - 5, x + width, y + 5)), new(new(0xFF2E6A46), 0.15f, 8, 0.08f), 4);
        Tassel(field, 50, 84, 15, new(0xFF2E6A46));
    }

    static void FishOfPlenty(Sketch field)
    {
        field.Body("M50 74Q36 84 30 98Q44 92 50 94Q56 92 70 98Q64 84 50 74Z", new(new(0xFFE89A3C), 0.5f), 4);
        field.Body("M31 44Q20 52 22 62Q30 60 36 56ZM69 44Q80 52 78 62Q70 60 64 56Z", new(new(0xFFE89A3C), 0.5f), 3);
        field.Body("M50 14Q70 26 67 50Q64 70 50 80Q36 70 33 50Q30 26 50 14Z", new(new(0xFFD8482C), 0.6f, 22), 10);
        // Odd rows start half a step further right, so that the scales interlock: row 0 has them
        // at x 38, 46, 54 and 62, row 1 at 42, 50 and 58.
        for (var row = 0; row < 4; row++)
            for (var x = 38 + row % 2 * 4; x < 64; x += 8)
                field.Line(Shapes.Path("M-4 0Q0 5 4 0").Moved(x, 42 + row * 7), 1.4f, new SKColor(0xFFFFD08A).Faded(0.8f));
        foreach (var x in new[] { 42, 58 }) field.Fill(Shapes.Circle(x, 29, 3.4f), SKColors.White);
        foreach (var x in new[] { 42, 58 }) field.Fill(Shapes.Circle(x, 29.6f, 2), Palette.Ink);
    }

    static void IronKey(Sketch field)
    {
        // The hole is cut from the ring before shaft and bit are joined to it. As a single outline
        // the key gets one relief without seams; the brass collar then covers the joint at y 42.
        field.Body(Shapes.Circle(50, 28, 16).Without(Shapes.Circle(50, 28, 8.5f)).And(Shapes.Box(new(46, 42, 54, 92), 2))
            .And(Shapes.Path("M54 74H68V80H62V84H68V92H54Z")), Material.Iron, 4);
        field.Body(Shapes.Box(new(42, 42, 58, 49), 2), Material.Brass, 2.5f);
    }

    static void LittleGourd(Sketch field)
    {
        field.Body("M50 18Q64 20 63 34Q62 42 58 47Q76 54 75 72Q72 92 50 92Q28 92 25 72Q24 54 42 47Q38 42 37 34Q36 20 50 18Z",
            new(new(0xFFD89A44), 0.5f, 22, 0.04f), 14);
        // The lighter cord lies 1 higher than the dark one, which is left showing mostly below it
        // as shade.
        field.Line("M37 47Q50 53 63 47", 5, Silk.Darker(0.2f));
        field.Line("M37 46Q50 52 63 46", 2.4f, Silk.Lighter(0.2f));
        field.Body("M46 10H54L56 20H44Z", Material.Wood(new(0xFF6A4222)), 2.5f);
        field.Line("M34 66Q33 76 40 83", 3.4f, SKColors.White.Faded(0.4f));
    }

    static void IvoryFan(Sketch field)
    {
        // Turns everything drawn from here on upside down: y becomes 102 - y, so the rivet at y 86
        // lands at y 16, near the end of the cord. The cord has to be drawn before this.
        field.Canvas.RotateDegrees(180, 50, 51);
        // Nine ribs stand 13 degrees apart, from -52 to 52, each narrowed to 0.62 of its width
        // before it is turned around the rivet.
        for (var rib = -4; rib <= 4; rib++)
            field.Body(Shapes.Path("M46 88L38 28Q50 23 62 28L54 88Z").Scaled(0.62f, 1, 50, 0).Turned(rib * 13, 50, 86),
                new(new(0xFFF2E6CE), 0.4f, 18), 2.5f);
        field.Line("M14 52Q50 12 86 52", 1.6f, new SKColor(0xFFB08A54).Faded(0.8f));
        field.Body(Shapes.Circle(50, 86, 5), Material.Gold, 3);
    }

    static void StarLantern(Sketch field)
    {
        // This wide glow belongs behind the star, while the small one after it lies on top, as the
        // flame seen through the paper.
        field.Glow(Shapes.Circle(50, 48, 30), 9, new SKColor(0xFFFFB040).Faded(0.7f));
        field.Body(Shapes.Star(50, 48, 5, 36, 17), new(new(0xFFF8B848), 0.35f), 9);
        field.Glow(Shapes.Circle(50, 48, 10), 5, new(0xFFFFF6CC));
        // The seams step by 72 degrees, a fifth of a turn, and stop at y 13, one short of the
        // star's reach of 36 from y 48.
        for (var point = 0; point < 5; point++)
            field.Line(Shapes.Line(50, 48, 50, 13).Turned(point * 72, 50, 48), 1.4f, new SKColor(0xFF9A4A18).Faded(0.7f));
        Tassel(field, 50, 80, 18, Silk);
    }

    /// <summary>
    /// Eleven threads spread to 1.6 times their distance at the lower end, so the outermost end 8
    /// to either side of x. Left ones are mixed with white and right ones with ink, up to 0.3,
    /// while the middle one keeps the pure colour. The gold cap goes last to hide where they start.
    /// The threads end at y + length, which the charms here keep between 96 and 99.
    /// </summary>
    static void Tassel(Sketch field, float x, float y, float length, SKColor color)
    {
        for (var thread = -5; thread <= 5; thread++)
            field.Fill(Shapes.Brush([new(x + thread, y), new(x + thread * 1.4f, y + length * 0.5f), new(x + thread * 1.6f, y + length)], 2, 2.4f, 1),
                color.Mixed(thread < 0 ? SKColors.White : Palette.Ink, Math.Abs(thread) * 0.06f));
        field.Body(Shapes.Box(new(x - 7, y - 4, x + 7, y + 3), 2.5f), Material.Gold, 2.5f);
    }
}
