/*
 * Draws jewellery, gems and stones on the field that Item lays over the sketch, with shapes placed
 * around (50, 50). Except for Jewel and Shards, which go by the row's number and colour, the
 * methods take metal, accent, shape and rank from ItemLook. They build an item from back to front:
 * halo, metal or rock, then stones. GemShape supplies outlines, Facets turns an outline into a cut
 * gem, and Sparkle adds a gleam on top.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Rings, necklaces, jewels and stones.</summary>
static partial class Drawings
{
    /// <summary>
    /// A band with a stone on top. The setting is painted after the band and hides its upper arc.
    /// </summary>
    public static void Ring(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        // The inner oval is cut out, so whatever lies behind the ring stays visible through it.
        // The band is 10 thick at the sides and 8 at the bottom.
        var band = Shapes.Oval(new(18, 34, 82, 96)).Without(Shapes.Oval(new(28, 44, 72, 88)));
        field.Body(band, look.Metal with { Color = look.Metal.Color.Mixed(Palette.Brass, 0.3f) }, 5, 1.1f, 1);
        if (look.Rank > 2) field.Body(Shapes.Pair("M62 40Q78 42 82 58L74 56Q72 48 60 46Z"), look.Metal, 2.5f);
        // Setting and stone share shape and centre, with radii 20 and 16, which leaves a metal rim
        // about 4 wide around the stone.
        var setting = GemShape(look.Shape, 50, 30, 20);
        field.Body(setting, look.Metal, 3, 1, 1);
        Facets(field, GemShape(look.Shape, 50, 30, 16), look.Accent);
    }

    /// <summary>
    /// Beads on a hanging arc with a pendant at its lowest point; ranks above 3 add two smaller
    /// stones beside it.
    /// </summary>
    public static void Necklace(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        const int Beads = 19;
        for (var i = 0; i < Beads; i++)
        {
            // Runs from 0.06 to 0.94 of a half turn, so the arc stops short of level ends. Bead 9
            // is at exactly half and hangs lowest, at (50, 60), where the pendant overlaps it.
            var angle = MathF.PI * (0.06f + 0.88f * i / (Beads - 1));
            var (x, y) = (50 - 40 * MathF.Cos(angle), 8 + 52 * MathF.Sin(angle));
            // Even shapes have a pearl at every third bead, odd ones at every second. Both
            // patterns begin and end with a pearl, since the last index, 18, divides by 3 and by
            // 2.
            var isPearl = look.Shape % 2 == 0 ? i % 3 == 0 : i % 2 == 0;
            field.Body(
                Shapes.Circle(x, y, isPearl ? 4.2f : 2.8f),
                isPearl ? new(look.Accent.Lighter(0.15f), 0.8f, 18) : look.Metal, 3, 1, 0.6f);
        }
        var pendant = GemShape(look.Shape, 50, 74, 17);
        field.Body(pendant, look.Metal with { Color = look.Metal.Color.Mixed(Palette.Brass, 0.4f) }, 3, 1, 1);
        Facets(field, GemShape(look.Shape, 50, 74, 13), look.Accent);
        if (look.Rank > 3)
            foreach (var x in new[] { 30, 70 })
                Facets(field, GemShape(look.Shape + 1, x, 62, 6), look.Accent.Tuned(60));
    }

    /// <summary>A jewel for sockets. The hundreds of its number are its colour, the rest the fineness of its cut.</summary>
    public static void Jewel(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        // Digits above the ten thousands are ignored: 305 and 10305 both give colour 3, the third
        // in the list, and step 5. A colour in the row takes precedence.
        var color = row.Color ?? JewelColors[Math.Clamp(row.Number / 100 % 100, 1, JewelColors.Length) - 1];
        // A number ending in 00 counts as the coarsest cut, and endings above 8 as the finest. The
        // size grows with it from 26.2 to 41.6.
        var step = Math.Clamp(row.Number % 100, 1, 8);
        var size = 24 + step * 2.2f;
        if (step > 4)
            field.FillAround(
                Shapes.Circle(50, 50, 49), new(50, 50), 49, color.Lighter(0.4f).Faded(0.25f + step * 0.06f),
                color.Faded(0));
        // Step 1 is an uneven rough stone and step 2 a lozenge. From 3 on the outline has twice as
        // many corners as the step, and from 5 the inner radius comes close to the outer, so finer
        // cuts look rounder. Odd steps are turned by 20 degrees.
        var cut = step switch
        {
            1 => Shapes.Path("M-20 -8L-6 -20L14 -18L22 2L10 20L-14 18Z").Scaled(size / 22, size / 22).Moved(50, 50),
            2 => Shapes.Star(50, 50, 2, size, size * 0.75f),
            _ => Shapes.Star(50, 50, step, size, size * (step < 5 ? 0.82f : 0.94f), step % 2 * 20),
        };
        Facets(field, cut, color);
        // Steps 6, 7 and 8 get one, two and three sparkles, alternately high and low and each
        // smaller than the last. Below 6 the loop doesn't run.
        for (var i = 0; i < step - 5; i++) Sparkle(field, 26 + i * 24, 26 + i % 2 * 46, 9 - i);
    }

    /// <summary>The shards of a jewel. The game gives them its colour.</summary>
    public static void Shards(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        // The splinter is drawn around the origin, so it must be scaled before it is moved, and
        // then turns about its own place. The row must have a colour here; without one, reading
        // the value throws.
        foreach (var (x, y, size, turn) in new[] { (30f, 66f, 0.9f, 12f), (52f, 46f, 1.1f, 70f), (72f, 68f, 0.8f, 140f),
            (50f, 78f, 0.7f, 200f), (24f, 38f, 0.45f, 30f), (78f, 36f, 0.5f, 95f), (50f, 18f, 0.35f, 250f),
            (88f, 84f, 0.3f, 20f), (12f, 86f, 0.3f, 60f) })
            Facets(field, Shapes.Path("M-16 8L-4 -18L12 -10L18 12Z").Scaled(size, size).Moved(x, y).Turned(turn, x, y), row.Color!.Value);
    }

    /// <summary>A stone that improves equipment: "crystal", "polished" or, without a detail, ore.</summary>
    public static void Stone(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        switch (row.Detail)
        {
            case "crystal":
                // Listed from back to front, with the tallest last. The path has its foot at 0 and
                // its tip at -1, so the scale is directly half the width and the height, and the
                // turn leans the crystal about its foot.
                foreach (var (x, y, height, width, turn) in new[] { (30f, 80f, 44f, 15f, -24f),
                    (70f, 82f, 40f, 14f, 26f), (42f, 84f, 62f, 18f, -8f), (58f, 86f, 74f, 20f, 9f) })
                    Facets(field,
                        Shapes.Path("M0 0L-1 -0.2L-0.9 -0.78L0 -1L0.9 -0.74L1 -0.16Z").Scaled(width / 2, height)
                        .Moved(x, y).Turned(turn, x, y), look.Accent);
                // The rock comes last to cover the feet of the crystals.
                field.Body("M12 82L26 74L40 80L54 76L72 78L88 84L80 94H22Z", new(new(0xFF6A625C), 0.15f, 8, 0.1f), 5);
                break;
            case "polished":
                var pebble = Shapes.Path(look.Shape switch
                {
                    0 => "M20 60Q14 36 36 24Q62 12 80 34Q94 58 74 78Q44 94 20 60Z",
                    1 => "M50 10Q82 14 86 50Q82 86 50 90Q18 86 14 50Q18 14 50 10Z",
                    2 => "M50 8Q66 34 90 50Q66 66 50 92Q34 66 10 50Q34 34 50 8Z",
                    _ => "M26 18H74L90 50L74 82H26L10 50Z",
                });
                field.Glow(pebble, 4, look.Accent.Lighter(0.3f).Faded(0.5f));
                field.Body(pebble, new(look.Accent, 0.9f, 18, 0.05f), 16);
                field.Body(
                    Emblem(row.Number % 4, new(34, 34, 66, 66)), Material.Metal(Palette.LightBrass), 2, 0.8f, 0.4f);
                break;
            // Also taken for a detail that isn't one of the two above.
            default:
                field.Body(
                    "M14 66L20 38L42 18L70 22L88 46L82 76L56 90L28 86Z", new(new(0xFF77706A), 0.2f, 8, 0.12f), 9);
                // The turn is taken from the position, 108 degrees at x = 36 and 186 at 62, so
                // that the grains of ore don't look alike.
                foreach (var (x, y, size) in new[] { (36f, 42f, 13f), (62f, 38f, 10f), (56f, 66f, 15f),
                    (34f, 68f, 8f) })
                    Facets(field, Shapes.Star(x, y, 3, size, size * 0.7f, x * 3), look.Accent);
                break;
        }
        if (row.Number % 2 == 1) Sparkle(field, 70, 26, 11);
    }

    /// <summary>
    /// A glowing ball with three wisps inside. Shape 0 has no star; higher shapes have one with 3
    /// points more than their number.
    /// </summary>
    public static void Orb(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.FillAround(
            Shapes.Circle(50, 50, 49), new(50, 50), 49, look.Accent.Lighter(0.5f).Faded(0.8f), look.Accent.Faded(0));
        field.Body(Shapes.Circle(50, 50, 33), Material.Gem(look.Accent), 26);
        // The wisps run nearly across the field and are clipped to the ball. The pale oval follows
        // them, as a reflection on the surface above.
        field.Inside(Shapes.Circle(50, 50, 33), () =>
        {
            for (var i = 0; i < 3; i++)
                field.Canvas.DrawPath(
                    Shapes.Path("M14 62Q34 40 52 56Q70 72 90 44").Moved(0, i * 10 - 12),
                    SoftPen(3, look.Accent.Lighter(0.6f).Faded(0.5f), 1.4f));
            field.FillAround(
                Shapes.Oval(new(28, 22, 56, 42)), new(42, 32), 15, SKColors.White.Faded(0.85f),
                SKColors.White.Faded(0));
        });
        if (look.Shape > 0) field.Body(Shapes.Star(54, 56, 3 + look.Shape, 11, 5.5f), Material.Gold, 2, 1, 0.4f);
    }

    /// <summary>
    /// The outline of a gem with the size as its radius: circle, octagon, drop or hexagon. Shapes
    /// repeat after four, so callers may pass one more than a valid shape without checking.
    /// </summary>
    static SKPath GemShape(int shape, float x, float y, float size) => (shape % 4) switch
    {
        0 => Shapes.Circle(x, y, size),
        1 => Shapes.Star(x, y, 4, size * 1.02f, size * 0.98f, 22.5f),
        2 => Shapes.Path("M0 -1.1Q1.05 -0.1 0.75 0.5Q0.4 1.05 0 1.05Q-0.4 1.05 -0.75 0.5Q-1.05 -0.1 0 -1.1Z")
            .Scaled(size, size).Moved(x, y),
        _ => Shapes.Star(x, y, 3, size * 1.05f, size, 30),
    };

    /// <summary>A cut gem: a flat table in the middle, bright and dark faces around it.</summary>
    static void Facets(Sketch field, SKPath outline, SKColor color)
    {
        // Drawn first, so that the fill covers the inner half of the line and only a thin dark rim
        // remains.
        field.Line(outline, 1.6f, color.Darker(0.8f));
        field.FillLit(outline, color.Lighter(0.35f), color, color.Darker(0.45f));
        var bounds = outline.TightBounds;
        field.Inside(outline, () =>
        {
            // Twelve wedges of 30 degrees around the middle. Their length of 99 goes past the
            // outline of any gem on the field, and the clip trims them to it.
            for (var i = 0; i < 12; i++)
            {
                var (from, to) = (i * MathF.PI / 6, (i + 1) * MathF.PI / 6);
                // Wedges towards the upper left are lightest, and the alternating 0.14 sets
                // neighbours apart. The first wedge comes to -0.31 + 0.14 = -0.17 and is darkened,
                // the one opposite to 0.31 + 0.14 = 0.45 and is lightened.
                var light = -MathF.Cos(from - 0.9f) * 0.5f + (i % 2 == 0 ? 0.14f : -0.14f);
                var face = Shapes.Build(path => path.AddPoly(
                    [new(bounds.MidX, bounds.MidY),
                        new(bounds.MidX + 99 * MathF.Cos(from), bounds.MidY + 99 * MathF.Sin(from)),
                        new(bounds.MidX + 99 * MathF.Cos(to), bounds.MidY + 99 * MathF.Sin(to))], true));
                field.Fill(face, light > 0 ? SKColors.White.Faded(light) : Palette.Ink.Faded(-light));
            }
        });
        // The table is the outline at 56 percent about the same centre, and covers the point where
        // the wedges meet.
        var table = outline.Scaled(0.56f, 0.56f, bounds.MidX, bounds.MidY);
        field.FillLit(table, color.Lighter(0.6f), color.Lighter(0.12f), color.Darker(0.18f));
        field.Line(table, 0.6f, SKColors.White.Faded(0.55f));
        var (width, height) = (bounds.Width * 0.18f, bounds.Height * 0.12f);
        var glint = SKRect.Create(bounds.MidX - width * 1.1f, bounds.MidY - height * 1.8f, width, height);
        field.Fill(Shapes.Oval(glint), SKColors.White.Faded(0.8f));
    }

    /// <summary>
    /// A white star with four thin rays: at size 11 they reach 11 from the centre and narrow to
    /// about 1.5 between them. Call it after the gem, or the gem hides it.
    /// </summary>
    static void Sparkle(Sketch field, float x, float y, float size)
    {
        field.Glow(Shapes.Circle(x, y, size * 0.3f), size * 0.25f, SKColors.White.Faded(0.7f));
        field.Fill(Shapes.Star(x, y, 4, size, size * 0.14f), SKColors.White);
    }
}
