/*
 * Draws a box as a lacquered chest or, for shape 1, as a silk bundle, in a state picked by
 * row.Detail. Box pairs ChestBody with ChestLid and Bundle with Knot, lower part first, because
 * the lock and the silk tails hang over it. All parts share the same field coordinates, so a lid
 * drawn alone keeps its place relative to a body drawn alone. Front, rim and mouth meet at y 50 to
 * 53; move them together.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Lacquered chests with fittings of brass, and gifts wrapped in silk. They open at half their height.</summary>
static partial class Drawings
{
    /// <summary>A box in one of its states: closed, only its "body", open and full of light, or only its "lid".</summary>
    public static void Box(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        var isWrapped = look.Shape == 1;
        // Any Detail but "lid" draws the lower part, and any but "body" goes on to the upper one,
        // so an unknown word gives a closed box.
        if (row.Detail != "lid")
        {
            if (isWrapped) Bundle(field, look.Accent, row);
            else ChestBody(field, Lacquered(look.Accent), row);
            if (row.Detail == "body") Gleaming(field);
        }
        if (row.Detail == "body") return;
        if (isWrapped) Knot(field, look.Accent);
        else ChestLid(field, Lacquered(look.Accent), look.Shape);
    }

    /// <summary>
    /// Body and lid both take their lacquer from here with the same accent, so that the two match
    /// even as separate sprites.
    /// </summary>
    static Material Lacquered(SKColor color) => new(color.Tuned(0, 1.15f, 0.8f).Mixed(new(0xFF2A0E0A), 0.38f), 0.45f, 22, 0.02f);

    /// <summary>
    /// Needs the finished body under it. The light spreads from (50, 49) and its last colour is
    /// faded to 0.15, which lets the ink show at the ends of the mouth.
    /// </summary>
    static void Gleaming(Sketch field)
    {
        var mouth = Shapes.Path("M7 53L17 42H83L93 53Z");
        field.Fill(mouth, Palette.Ink);
        field.FillAround(mouth, new(50, 49), 44, new(0xFFFFF6D8), new(0xFFFFC860), new SKColor(0xFFFFA030).Faded(0.15f));
        field.BrassLine(mouth, 1.4f);
    }

    static void ChestBody(Sketch field, Material lacquer, SpriteRow row)
    {
        // The feet start at y 84 and go first, so that the front, which ends at y 89, covers their
        // tops.
        foreach (var x in new[] { 9f, 77 }) field.Body(Shapes.Path("M0 84H14L11 96H3Z").Moved(x, 0), Material.Brass, 2.5f);
        var front = Shapes.Box(new(6, 50, 94, 89), 2);
        field.Body(front, lacquer, 4, 0.8f, 1);
        field.Inside(front, () =>
        {
            field.FillDown(front, lacquer.Color.Lighter(0.25f).Faded(0.35f), lacquer.Color.Faded(0), Palette.Ink.Faded(0.45f));
            // The remainder gives emblems 1 to 3 for numbers from 0 up: number 4 gives 4 % 3 + 1 =
            // 2. Bundle counts the same way.
            foreach (var x in new[] { 14f, 66 })
                field.Fill(Emblem(row.Number % 3 + 1, new(x, 58, x + 20, 78)), Palette.LightBrass.Faded(0.85f));
        });
        field.BrassLine(Shapes.Box(new(10, 54, 90, 85), 1), 0.9f);
        // A way of -1 mirrors the fitting before it is moved, so one path covers x 5 to 21 on the
        // left and 79 to 95 on the right.
        foreach (var (x, way) in new[] { (5f, 1), (95f, -1) })
            field.Body(Shapes.Path("M0 90V74Q7 76 8 82Q14 83 16 90Z").Scaled(way, 1, 0, 0).Moved(x, 0), Material.Gold, 2, 1, 0.5f);
    }

    /// <summary>The lid of a chest by its shape: vaulted, like a roof or flat.</summary>
    static void ChestLid(Sketch field, Material lacquer, int shape)
    {
        var top = Shapes.Path(shape switch
        {
            0 => "M6 41Q8 14 30 12H70Q92 14 94 41Z",
            2 => "M1 42Q14 34 22 15H78Q86 34 99 42Z",
            _ => "M6 41L18 21H82L94 41Z",
        });
        field.Body(top, lacquer with { Color = lacquer.Color.Lighter(0.12f) }, 6, 0.9f, 1);
        field.Inside(top, () =>
        {
            // The straps lean inwards: x 22 at y 44 becomes 50 - 28 * 0.8 = 27.6 at y 8. The dark
            // lines are 2 wider than the brass ones laid over them, which leaves a border of 1 on
            // each side.
            foreach (var x in new[] { 22f, 78 })
                field.Line(Shapes.Line(50 + (x - 50) * 0.8f, 8, x, 44), 5, Palette.DarkBrass);
            foreach (var x in new[] { 22f, 78 })
                field.BrassLine(Shapes.Line(50 + (x - 50) * 0.8f, 8, x, 44), 3);
            field.Canvas.DrawPath(Shapes.Path("M30 22H70"), SoftPen(3.5f, SKColors.White.Faded(0.35f), 1.6f));
        });
        var rim = Shapes.Box(shape == 2 ? new(1, 40, 99, 53) : new(4, 40, 96, 53), 2);
        field.Body(rim, lacquer, 3, 0.9f, 1);
        field.BrassLine(Shapes.Path("M5 42H95M5 51.5H95"), 1.5f);
        field.Body(Shapes.Star(50, 53, 8, 15, 13), Material.Gold, 3, 1, 0.8f);
        field.Body(Shapes.Circle(50, 53, 8.5f), Material.Brass, 2.4f, 1, 0.4f);
        field.Body(Shapes.Box(new(44.5f, 55, 55.5f, 70), 2.5f), Material.Steel, 2.4f, 1, 0.7f);
        field.Fill(Shapes.Box(new(49, 60, 51, 66), 1), Palette.Ink);
    }

    /// <summary>Silk drawn up around something square.</summary>
    static void Bundle(Sketch field, SKColor color, SpriteRow row)
    {
        var silk = new Material(color.Tuned(0, 0.9f, 0.86f), 0.22f, 8, 0.03f);
        var bundle = Shapes.Path("M9 54Q24 41 50 40Q76 41 91 54Q95 74 89 92Q50 99 11 92Q5 74 9 54Z");
        field.Body(bundle, silk, 10, 1, 1);
        field.Inside(bundle, () =>
        {
            foreach (var fold in new[] { "M50 40Q34 56 9 66", "M50 40Q42 66 24 94", "M50 40Q60 66 78 94", "M50 40Q68 56 92 66" })
            {
                // Each crease is a dark stroke with a thinner light one 2.5 further left and 1.5
                // higher, as if lit from the upper left.
                field.Canvas.DrawPath(Shapes.Path(fold), SoftPen(4, silk.Color.Darker(0.65f).Faded(0.55f), 1.6f));
                field.Canvas.DrawPath(Shapes.Path(fold).Moved(-2.5f, -1.5f), SoftPen(1.8f, silk.Color.Lighter(0.5f).Faded(0.6f), 0.8f));
            }
            field.BrassLine(Shapes.Path("M4 85Q50 93 96 85"), 1.8f);
        });
        field.Fill(Emblem(row.Number % 3 + 1, new(39, 60, 61, 82)), Palette.LightBrass.Faded(0.9f));
    }

    /// <summary>
    /// Tails, loops and creases come before the middle piece, which hides their inner ends and then
    /// carries the bead.
    /// </summary>
    static void Knot(Sketch field, SKColor color)
    {
        var silk = new Material(color.Tuned(0, 0.85f, 1), 0.25f, 8, 0.02f);
        field.Body("M46 40Q34 50 20 66L31 68Q42 56 53 44Z", silk, 4, 1, 0.8f);
        field.Body("M54 40Q66 50 80 66L69 68Q58 56 47 44Z", silk, 4, 1, 0.8f);
        field.Body("M48 40Q20 46 8 30Q10 12 27 14Q42 20 50 36Z", silk, 7, 1.1f, 0.8f);
        field.Body("M52 40Q80 46 92 30Q90 12 73 14Q58 20 50 36Z", silk, 7, 1.1f, 0.8f);
        foreach (var fold in new[] { "M47 36Q32 30 17 28", "M53 36Q68 30 83 28" })
            field.Canvas.DrawPath(Shapes.Path(fold), SoftPen(2.4f, silk.Color.Darker(0.65f).Faded(0.6f), 0.9f));
        field.Body(Shapes.Box(new(41, 30, 59, 46), 6), silk with { Color = silk.Color.Lighter(0.08f) }, 5, 1.1f, 0.8f);
        field.Body(Shapes.Circle(50, 38, 4.5f), new(new(0xFF6FB08C), 0.8f, 20), 3);
    }
}
