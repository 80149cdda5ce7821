/*
 * Draws weapons and a few other items, such as a gauntlet, a lute and a hammer, into a field of
 * 100 by 100. Drawings.All finds the public methods by reflection under their own names, so
 * renaming one changes what a sprite must ask for, while the helpers have to stay private. A
 * drawing reads ItemLook for shape, metal and accent where items vary, and opens the field with
 * Item, often through Slanted. Parts are then painted from back to front, so the order of calls
 * decides what covers a joint. Sprites are drawn in parallel, so a drawing must keep no state
 * between calls.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Weapons, from the lower left to the upper right of a field of 100 by 100.</summary>
static partial class Drawings
{
    public static void Sword(Sketch sketch, SpriteRow row)
    {
        // Number 7 without a colour of its own gives shape 3 (7 % 4), rank 1 ((7 - 1) / 4) and the
        // dye at index 7.
        var look = ItemLook.Of(row);
        Slanted(sketch, row, field =>
        {
            // Shape runs from 0 to 3, so the last arm stands for 3. Each outline has its point at
            // y -14 and its foot at y 68, where the hilt begins; a new one must keep both.
            var blade = Shapes.Path(look.Shape switch
            {
                0 => "M50 -14L55 -3V68H45V-3Z",
                1 => "M50 -14Q57 -4 55.5 12L54.5 68H45.5L44.5 12Q43 -4 50 -14Z",
                2 => "M50 -14L56 2L53.5 14L55.5 26V68H44.5V26L46.5 14L44 2Z",
                _ => "M50 -14Q55 -6 54 4Q52.5 20 56 36Q55 54 54 68H46Q45 54 44 36Q47.5 20 46 4Q45 -6 50 -14Z",
            });
            Blade(field, blade, look);
            field.Line("M50 2V62", 1.1f, look.Metal.Color.Darker(0.5f).Faded(0.7f));
            // Comes after the blade, because the guard has to cover the blade's foot at y 68.
            Hilt(field, look, 68, 96);
        });
    }

    public static void Saber(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        Slanted(sketch, row, field =>
        {
            // The points lean to the right of the middle line, between x 58 and 64, but the feet
            // stay near x 45 to 55 so that the same hilt fits.
            var blade = Shapes.Path(look.Shape switch
            {
                0 => "M60 -12Q59 26 55 68H45Q47 36 46 18Q48 0 60 -12Z",
                1 => "M62 -10L60 4Q61 34 55 68H45Q46 40 43 22Q46 2 62 -10Z",
                2 => "M58 -14Q63 20 55 68H46Q49 30 45 8L51 6L49 -2Z",
                _ => "M64 -8Q57 8 59 24Q60 44 55 68H45Q44 44 42 28Q43 6 64 -8Z",
            });
            Blade(field, blade, look);
            field.Line("M56 2Q56 34 52 64", 1, look.Metal.Color.Darker(0.5f).Faded(0.6f));
            Hilt(field, look, 68, 96);
        });
    }

    /// <summary>A blade as broad as a hand, with rings in its back.</summary>
    public static void GreatBlade(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        Slanted(sketch, row, field =>
        {
            // Even shapes get three rings and odd ones four, at y 10, 24, 38 and 52. They come
            // before the blade, which then hides their right side and makes them seem to pass
            // through its back.
            for (var i = 0; i < 3 + look.Shape % 2; i++)
                field.BrassLine(Shapes.Circle(38, 10 + i * 14, 4), 1.8f);
            var blade = Shapes.Path(look.Shape switch
            {
                0 => "M66 -10L68 8Q66 40 57 68H41L38 4Q50 -2 66 -10Z",
                1 => "M62 -12Q74 14 58 68H42L38 2L48 -4Z",
                2 => "M70 -6L62 4L68 14L61 24L66 36Q62 54 57 68H41L38 0Q54 0 70 -6Z",
                _ => "M56 -12Q72 0 66 28Q64 50 58 68H42L39 6Z",
            });
            Blade(field, blade, look);
            field.Line("M46 8V60", 2.2f, look.Accent.Faded(0.75f));
            Hilt(field, look, 68, 98);
        });
    }

    public static void Spear(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        Slanted(sketch, row, field =>
        {
            // The shaft starts at y 18 and the head ends at y 22, so the head, drawn later,
            // overlaps the wood and leaves no gap.
            Shaft(field, look, 18, 116);
            Blade(field, Shapes.Path(look.Shape switch
            {
                0 => "M50 -18Q59 0 55 16L52 22H48L45 16Q41 0 50 -18Z",
                1 => "M50 -18L57 4L53 8L60 14L52 22H48L40 14L47 8L43 4Z",
                2 => "M50 -18L54 4Q64 2 64 -6Q68 10 53 18L52 22H48L47 18Q32 10 36 -6Q36 2 46 4Z",
                _ => "M50 -18Q54 -10 52 -2Q57 4 54 12L52 22H48L46 12Q43 4 48 -2Q46 -10 50 -18Z",
            }), look);
            // At y 25 the plume's brass collar reaches from 22 to 26 and so closes the lower end
            // of the head.
            Plume(field, 50, 25, look.Accent);
        });
    }

    /// <summary>A curved blade on a long shaft.</summary>
    public static void PoleBlade(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        Slanted(sketch, row, field =>
        {
            Shaft(field, look, 30, 116);
            Blade(field, Shapes.Path(look.Shape switch
            {
                0 => "M62 -14Q70 10 54 34H46Q45 24 40 18L46 14Q44 0 62 -14Z",
                1 => "M54 -16Q76 0 66 18Q60 28 54 34H46L44 22L38 12L46 10Q44 -6 54 -16Z",
                2 => "M66 -10Q62 0 66 10Q64 26 54 34H46Q46 26 41 22L46 18L40 8L47 8Q50 -6 66 -10Z",
                _ => "M58 -16Q68 6 58 22L54 34H46L42 26Q36 14 42 4L48 10Q48 -6 58 -16Z",
            }), look);
            // The collar from y 32 to 38 hides the seam at y 34, where the four blades end.
            field.Body(Shapes.Box(new(44, 32, 56, 38), 2), Material.Brass, 2);
            Plume(field, 50, 40, look.Accent);
        });
    }

    /// <summary>Two short halberds, crossed.</summary>
    public static void TwinHalberds(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        foreach (var side in new[] { -1, 1 })
        {
            // Saved and restored for each side, or the second halberd would inherit the mirroring
            // and the turn of the first. The pass with -1 puts its head at the upper left; the
            // pass with 1 comes later and lies on top.
            field.Canvas.Save();
            field.Canvas.Scale(side, 1, 50, 50);
            field.Canvas.RotateDegrees(38, 50, 50);
            Shaft(field, look, 8, 104);
            Blade(field, Shapes.Path(look.Shape switch
            {
                0 => "M50 -8L55 8L53 12Q64 10 68 0Q72 20 53 26H47V12L45 8Z",
                1 => "M50 -8L54 6H53Q62 4 62 -2Q74 14 62 30Q62 24 53 24H47V6H46Z",
                2 => "M50 -8L55 10H70L64 17L70 24H53V28H47V10H45Z",
                _ => "M50 -8Q56 2 53 10Q66 4 70 12Q60 14 60 20Q58 26 53 26H47V10Q44 2 50 -8Z",
            }), look);
            field.Body(Shapes.Box(new(46, 26, 54, 31), 1), new Material(look.Accent, 0.4f), 2);
            field.Canvas.Restore();
        }
    }

    public static void Gauntlet(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        // The glove has a tilt of its own and doesn't use Slanted. Nothing restores the canvas
        // here, so whatever is drawn later in this method is tilted too.
        field.Canvas.RotateDegrees(24, 50, 50);
        field.Canvas.Scale(0.9f, 0.9f, 50, 56);
        var leather = Material.Leather(look.Accent.Darker(0.25f));
        field.Body("M34 97L27 62Q50 54 73 62L66 97Q50 102 34 97Z", leather, 6);
        field.Body("M68 56Q84 50 82 35Q79 28 72 33Q72 42 65 47Z", leather, 4);
        field.Body("M30 62Q27 42 33 31H67Q74 42 70 62Q50 54 30 62Z", leather, 5);
        for (var i = 0; i < 4; i++)
        {
            // Fingers start at x 32, 41.2, 50.4 and 59.6, with 0.6 between them. The distance from
            // 1.5 puts the outer two at y 17.4 and the inner two at 15.8, as on a hand.
            field.Body(
                Shapes.Box(SKRect.Create(32 + i * 9.2f, 15 + Math.Abs(i - 1.5f) * 1.6f, 8.6f, 19), 4), leather, 3.5f);
            // Only shape 1 has claws: their base at y 16 sits on the fingertips and their points
            // reach y 1.
            if (look.Shape == 1)
                field.Body(Shapes.Path("M0 4L3.6 -11L7.2 4Z").Moved(32.6f + i * 9.2f, 12), look.Metal, 2);
        }
        var plate = Shapes.Path(look.Shape switch
        {
            0 => "M33 34H67L64 52Q50 47 36 52Z",
            1 => "M32 32H68L66 40H34ZM34 43H66L63 53Q50 48 37 53Z",
            2 => "M50 30L68 36L62 54L50 48L38 54L32 36Z",
            _ => "M32 30Q50 38 68 30L64 42L66 54Q50 46 34 54L36 42Z",
        });
        field.Body(plate, look.Metal, 2.5f);
        field.Body(
            "M27.5 64Q50 56 72.5 64L71.5 70Q50 62 28.5 70ZM33 90Q50 95 67 90L66 97Q50 102 34 97Z", look.Metal, 2);
        field.Body(Shapes.Star(50, 79, look.Shape + 3, 6.5f, 5), Material.Gem(look.Accent.Tuned(160, 1.1f, 1.2f)), 3);
    }

    public static void Lute(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        Slanted(sketch, row, field =>
        {
            var wood = Material.Wood(look.Accent.Mixed(new(0xFF7A4524), 0.4f));
            field.Body("M46 -10Q50 -16 54 -10L55 44H45Z", Material.Wood(new(0xFF4A2C1C)), 3);
            // Pegs alternate, even ones left of the neck and odd ones right, each 5 lower than the
            // last: four pegs for the four strings below.
            for (var i = 0; i < 4; i++)
                field.Body(
                    Shapes.Box(new(i % 2 == 0 ? 37 : 54, -7 + i * 5, i % 2 == 0 ? 46 : 63, -4 + i * 5), 1.5f),
                    look.Metal, 1.5f);
            field.Body("M45 38Q44 52 32 62Q20 78 30 94Q40 106 50 106Q60 106 70 94Q80 78 68 62Q56 52 55 38Z", wood, 7);
            var rose = look.Shape switch
            {
                0 => Shapes.Circle(50, 74, 6),
                1 => Shapes.Star(50, 74, 6, 8, 5),
                2 => Shapes.Pair("M41 70Q46 78 41 84Q37 77 41 70Z"),
                _ => Shapes.Star(50, 74, 4, 9, 4),
            };
            field.Fill(rose, wood.Color.Darker(0.75f));
            field.Line(rose, 0.8f, Palette.LightBrass);
            field.Body(Shapes.Box(new(38, 91, 62, 95), 1.5f), look.Metal, 1.5f);
            // Strings start at x 46.4, 48.8, 51.2 and 53.6 and spread by 1.7 from the middle, so
            // the outer ones end at about 43.9 and 56.1 on the bridge. They come last to run over
            // the rose and the bridge.
            for (var x = 46.4f; x < 54; x += 2.4f)
                field.Line(Shapes.Line(x, -4, 50 + (x - 50) * 1.7f, 92), 0.5f, new(0xFFF3E8CC));
        });
    }

    /// <summary>A gem that a ring of claws holds on a short handle, with prayer beads.</summary>
    public static void VajraOrb(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        Slanted(sketch, row, field =>
        {
            field.Glow(Shapes.Circle(50, 20, 20), 5, look.Accent.Lighter(0.3f).Faded(0.6f));
            field.Body(Shapes.Circle(50, 20, 14), Material.Gem(look.Accent), 12);
            // One claw is drawn for the right and mirrored about x 50 for the left. Both come
            // after the gem, so that they grip it from the front.
            for (var side = -1; side <= 1; side += 2)
            {
                var claw = Shapes.Path(
                    look.Shape % 2 == 0 ? "M50 44Q70 40 71 18Q70 4 53 -8Q62 10 62 20Q62 34 50 38Z"
                    : "M50 44Q72 42 73 20L66 -2L62 10Q66 32 50 38Z");
                field.Body(claw.Scaled(side, 1, 50, 0), look.Metal, 3);
            }
            field.Body("M44 42H56L54 50L57 56L53 62H47L43 56L46 50Z", look.Metal, 3);
            field.Body(Shapes.Box(new(46, 60, 54, 94), 3), Material.Wood(new(0xFF5A3420)), 3);
            field.Body(Shapes.Star(50, 98, 4 + look.Shape, 7, 5), look.Metal, 3);
        });
        // Slanted has undone its turn by now, but the field and the shadow layer from Item are
        // still open. This sketch therefore draws upright in the same field; another call of Item
        // would shrink it again.
        var beads = new Sketch(sketch.Canvas, 100, 100);
        for (var i = 0; i < 11; i++)
        {
            // Angles run from -20 to 150 degrees in steps of 17. As y grows downwards, the string
            // hangs from the right, around the bottom, to the lower left. At a radius of 26 the
            // beads lie about 7.7 apart, a little more than their width of 6.8.
            var angle = (i * 17 - 20) * MathF.PI / 180;
            beads.Body(
                Shapes.Circle(42 + 26 * MathF.Cos(angle), 64 + 26 * MathF.Sin(angle), 3.4f),
                new Material(look.Accent.Darker(0.2f), 0.7f, 20), 3, 1, 0.5f);
        }
    }

    /// <summary>Draws an upright weapon so that its point is at the upper right. The best ones shine.</summary>
    static void Slanted(Sketch sketch, SpriteRow row, Action<Sketch> draw)
    {
        var field = Item(sketch);
        // Above 16 means rank 4 and higher in ItemLook: 16 gives (16 - 1) / 4 = 3, and 17 gives 4.
        // The light is laid down before the weapon and before the turn, so it stays behind it.
        if (row.Number % 100 > 16)
            field.FillAround(
                Shapes.Circle(50, 50, 48), new(50, 50), 48, ItemLook.Of(row).Accent.Lighter(0.35f).Faded(0.55f),
                ItemLook.Of(row).Accent.Faded(0));
        field.Canvas.Save();
        // A point is first shrunk about (50, 52), then turned clockwise. A sword's tip at (50,
        // -14) moves to y -10 and lands near (92, 8). The diagonal is longer than a side, which is
        // why upright weapons may use y from about -18 to 116.
        field.Canvas.RotateDegrees(45, 50, 50);
        field.Canvas.Scale(0.94f, 0.94f, 50, 52);
        draw(field);
        field.Canvas.Restore();
    }

    static void Blade(Sketch field, SKPath blade, ItemLook look)
    {
        field.Body(
            blade, look.Metal with { Color = look.Metal.Color.Mixed(look.Accent, 0.12f).Lighter(0.12f) }, 4, 1, 0.9f);
        // From rank 5, that is number 21 of a hundred, the edge glows in the accent colour. The
        // pen follows the outline, and Inside keeps the light on the blade.
        if (look.Rank > 4)
            field.Inside(
                blade, () => field.Canvas.DrawPath(blade, SoftPen(2, look.Accent.Lighter(0.3f).Faded(0.7f), 1)));
    }

    /// <summary>
    /// Top is where the blade ends and bottom where the grip ends; the pommel reaches about 7.5
    /// further. Guard, gem and pommel follow the grip because they cover its ends.
    /// </summary>
    static void Hilt(Sketch field, ItemLook look, float top, float bottom)
    {
        var grip = Shapes.Box(new(46, top + 2, 54, bottom), 2);
        field.Body(grip, Material.Leather(look.Accent.Darker(0.35f)), 3);
        field.Inside(grip, () =>
        {
            // For a grip from 68 to 96 this winds five bands, at y 74 to 94. They run from x 45 to
            // 55, wider than the grip, so that Inside can cut them off flush.
            for (var y = top + 6; y < bottom; y += 5)
                field.Line(Shapes.Line(45, y + 3, 55, y - 2), 1.1f, look.Accent.Lighter(0.35f).Faded(0.7f));
        });
        field.Body(Shapes.Path(look.Shape switch
        {
            0 => "M34 -3Q50 3 66 -3L64 5Q50 9 36 5Z",
            1 => "M38 -3H62V4H38Z",
            2 => "M32 2Q40 -7 50 -2Q60 -7 68 2Q60 8 50 5Q40 8 32 2Z",
            _ => "M50 -6L64 -2L60 3L64 8L50 5L36 8L40 3L36 -2Z",
        }).Moved(0, top), look.Metal with { Color = Palette.Brass.Mixed(look.Metal.Color, 0.35f) }, 2.5f);
        field.Body(Shapes.Circle(50, top + 1.5f, 3), Material.Gem(look.Accent), 2.5f);
        field.Body(Shapes.Circle(50, bottom + 2.5f, 5), Material.Brass, 3);
    }

    static void Shaft(Sketch field, ItemLook look, float top, float bottom)
    {
        field.Body(
            Shapes.Box(new(47.4f, top, 52.6f, bottom), 2), Material.Wood(look.Accent.Mixed(new(0xFF5A3420), 0.65f)),
            2.5f);
        // Two metal bands, one a little above the middle and one near the foot: a shaft from 18 to
        // 116 has them at 62.1 and 108.
        foreach (var y in new[] { top + (bottom - top) * 0.45f, bottom - 8 })
            field.Body(Shapes.Box(new(46.6f, y, 53.4f, y + 4), 1), look.Metal, 1.5f);
    }

    /// <summary>A tuft of horsehair below a spear's head.</summary>
    static void Plume(Sketch field, float x, float y, SKColor color)
    {
        // Nine hairs fan out from the middle one, which keeps the plain colour and hangs lowest,
        // 19 below y against 15 for the outermost. Left hairs grow lighter and right ones darker,
        // by up to 0.24, which makes the tuft look round.
        for (var i = -4; i <= 4; i++)
            field.Stroke(
                color.Mixed(i < 0 ? SKColors.White : Palette.Ink, Math.Abs(i) * 0.06f), 2, 3, 0.6f,
                new(x + i * 0.5f, y), new(x + i * 2.1f, y + 8), new(x + i * 2.6f, y + 19 - Math.Abs(i)));
        // Comes last to cover the roots of the hairs.
        field.Body(Shapes.Box(new(x - 4, y - 3, x + 4, y + 1), 1.5f), Material.Brass, 1.5f);
    }

    /// <summary>
    /// Items are drawn on a field of 100 by 100, whatever their size, and throw one soft shadow together.
    /// </summary>
    /// <summary>The smith's own tool, upright; its face is on the left.</summary>
    public static void SmithHammer(Sketch sketch, SpriteRow row)
    {
        // Upright and without ItemLook, so the row's number and colour change nothing here.
        var field = Item(sketch);
        field.Body(Shapes.Path("M46 8H55L56 60Q58 80 57 98Q50 101 44 98Q43 80 45 60Z"), Material.Wood(new(0xFF7A4E2A)), 4);
        field.Body(Shapes.Path("M20 16H66Q80 18 92 30Q82 36 66 40H20Z"), Material.Iron, 6);
        field.Body(Shapes.Path("M10 13Q8 28 10 43H22V13Z"), Material.Steel, 3);
        field.Body(Shapes.Path("M41 14H60V42H41Z"), Material.Brass, 3);
    }

    /// <summary>
    /// Call this once for a sprite, before anything is drawn, and draw on the sketch it returns:
    /// the canvas keeps both scalings, and a second call would add them again.
    /// </summary>
    static Sketch Item(Sketch sketch)
    {
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 100);
        // Leaves a border of about 3.5 on each side, so the shadow has room inside the sprite.
        sketch.Canvas.Scale(0.93f, 0.93f, 50, 49);
        // The layer stays open on purpose. SpriteSheet.Draw closes it with RestoreToCount(1), and
        // only then do the parts and their common shadow reach the picture.
        sketch.Canvas.SaveLayer(
            new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(
            0.8f, 1.8f, 1.6f, 1.6f, Palette.Ink.Faded(0.75f)) });
        return new(sketch.Canvas, 100, 100);
    }
}
