/*
 * Paints the grounds and trims of a user interface: windows, frames, cards, paper, ink strokes,
 * tabs, veils, lines and shadows, and the stone and light around a hero. Each public method draws
 * one sprite into the sketch and takes colour, detail, state, borders or chance from the row where
 * it needs them. Plates are typically layered as shadow, fill, brass outline and ornaments. The
 * helpers at the end carry shared steps; Corners and SoftPen also serve the class's other
 * drawings, so a change there shows in cards, cabinets and food.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Grounds for other widgets: windows, panels, cards, rows, tabs and lines.</summary>
static partial class Drawings
{
    public static void Window(Sketch sketch, SpriteRow row)
    {
        var outer = Shapes.Box(sketch.Area.Inset(4), 4);
        sketch.Shadow(outer, 2, 0, 0.8f, SKColors.Black.Faded(0.8f));
        sketch.FillDown(outer, new(0xFF1E3244), new(0xFF14212E), Night.Ground, Night.Deep);
        // A stroke of 16 along the outline, clipped to its inner half, leaves a blurred lighter
        // edge about 8 wide inside the window.
        sketch.Inside(outer, () => sketch.Canvas.DrawPath(outer, SoftPen(16, Night.Raised.Faded(0.75f), 7)));
        sketch.BrassLine(outer, 1.3f);
        sketch.Line(Shapes.Box(sketch.Area.Inset(8.5f), 2), 0.6f, Palette.LightBrass.Faded(0.3f));
        Corners(sketch, () =>
        {
            sketch.Glow(Shapes.Circle(7, 7, 12), 8, Palette.Brass.Faded(0.22f));
            sketch.BrassLine(Shapes.Path("M4 40V8Q4 4 8 4H40"), 2.2f);
            sketch.BrassLine(Shapes.Path("M8.5 33V8.5H33M8.5 22H15.5V15.5H22V8.5"), 1);
            sketch.Body(Shapes.Star(4.6f, 4.6f, 4, 4.4f, 2.2f), Material.Gold, 1.5f, 1, 0.5f);
        });
    }

    public static void PictureFrame(Sketch sketch, SpriteRow row)
    {
        var (outer, inner) = (Shapes.Box(sketch.Area.Inset(3), 3), Shapes.Box(sketch.Area.Inset(7.5f), 2));
        // This dark stroke reaches further in than the gold ring, which spans insets 3 to 7.5, and
        // so shades the border of the opening. The rest of the middle stays unpainted.
        sketch.Inside(outer, () => sketch.Canvas.DrawPath(outer, SoftPen(14, new SKColor(0xFF120A10).Faded(0.4f), 4)));
        sketch.Body(outer.Without(inner), Material.Gold with { Color = new(0xFFC99A48) }, 2.6f, 1, 0.6f);
        sketch.Line(Shapes.Box(sketch.Area.Inset(5.7f), 2), 0.7f, new SKColor(0xFF3A2712).Faded(0.7f));
        Corners(sketch, () =>
        {
            sketch.Body("M2 2H36Q32 8 24 8Q29 12 24 15Q19 16 18 11Q11 11 11 18Q16 19 15 24Q12 29 8 24Q8 32 2 36Z", Material.Gold, 2.2f, 1, 0.6f);
            sketch.Body(Shapes.Circle(9, 9, 3), Material.Gem(Palette.LightVermilion), 2, 1, 0.5f);
        });
    }

    /// <summary>The round stone on which a hero stands, seen from a little above.</summary>
    public static void Dais(Sketch sketch, SpriteRow row)
    {
        const float margin = 12, thickness = 13;                         // room for its shadow; the stone's thickness
        var (x, light) = (sketch.Width / 2, new SKColor(0xFFFFE6B0));
        // A sketch of 224 by 137 gives radius 100, flat 0.5 and top 62. The face then spans y 12
        // to 112 and the foot 25 to 125, which leaves the margin of 12 above and below. flat is
        // positive only if the height exceeds 37 and the width 24.
        var radius = x - margin;
        var flat = (sketch.Height / 2 - margin - thickness / 2) / radius;
        var top = sketch.Height / 2 - thickness / 2;
        var (face, foot) = (Ring(1, 0), Ring(1, thickness));
        var stone = face.And(foot).And(Shapes.Box(new(x - radius, top, x + radius, top + thickness)));

        sketch.Shadow(stone, 6, 0, 5, SKColors.Black.Faded(0.8f));
        sketch.FillAlong(stone, new(1, 0), new(0xFF0C1420), new(0xFF2C4258), new(0xFF6E86A0), new(0xFF2C4258), new(0xFF0C1420));
        // Clipped to below the foot's middle, so the front edge gets a brass line and the hidden
        // back doesn't.
        sketch.Inside(Shapes.Box(new(0, top + thickness, sketch.Width, sketch.Height)), () => sketch.BrassLine(foot, 1.4f));
        sketch.Canvas.Save();
        // Squashes the canvas about the face's centre, so circle and petals can be laid out as if
        // seen from straight above. Restore must come before the rings below, because Ring applies
        // flat itself and they would be flattened twice.
        sketch.Canvas.Scale(1, flat, 0, top);
        sketch.FillAround(Shapes.Circle(x, top, radius), new(x, top), radius,
            new(0xFFE8DCC0), new(0xFF9AA8B4), new(0xFF4C6580), new(0xFF2A4058), new(0xFF1C2C40));
        for (var turn = 0; turn < 360; turn += 30)
        {
            // The petal is drawn for a radius of 1 and spans 0.5 to 0.86, between the brass rings
            // at 0.46 and 0.92. Twelve of them stand 30 degrees apart.
            var petal = Shapes.Path("M0 -0.86Q0.15 -0.7 0 -0.5Q-0.15 -0.7 0 -0.86Z").Scaled(radius, radius).Moved(x, top).Turned(turn, x, top);
            sketch.Fill(petal, light.Faded(0.32f));
            sketch.Line(petal, 1.6f, Palette.LightBrass);
        }
        sketch.Canvas.Restore();
        sketch.Glow(face.Without(Ring(0.97f, 0)), 3, light.Faded(0.8f));
        sketch.BrassLine(face, 2);
        foreach (var size in new[] { 0.92f, 0.46f }) sketch.Line(Ring(size, 0), 1, Palette.LightBrass);

        SKPath Ring(float size, float lower) => Shapes.Oval(
            new(x - radius * size, top + lower - radius * size * flat, x + radius * size, top + lower + radius * size * flat));
    }

    /// <summary>Beams of light behind a hero.</summary>
    public static void Glory(Sketch sketch, SpriteRow row)
    {
        const int beams = 34;
        var (x, color, chance) = (sketch.Width / 2, row.Color ?? Palette.LightBrass, row.Chance());
        // The beams collect in a layer, which is blurred once as a whole when Restore draws it.
        sketch.Canvas.SaveLayer(new SKPaint { ImageFilter = SKImageFilter.CreateBlur(2.5f, 2.5f) });
        for (var i = 0; i < beams; i++)
        {
            // Beams stand 10.6 degrees apart and are pushed on by up to 0.8 of a step, so their
            // order stays but neighbours may overlap. breadth is half the width at the far end, as
            // a share of reach.
            var (turn, breadth, reach) = (360f / beams * (i + (float)chance.NextDouble() * 0.8f), 0.025f + 0.06f * (float)chance.NextDouble(),
                x * (0.7f + 0.3f * (float)chance.NextDouble()));
            var beam = Shapes.Path($"M0 0L{-breadth * reach:0.##} {-reach:0.##}H{breadth * reach:0.##}Z").Moved(x, x).Turned(turn, x, x);
            sketch.FillAround(beam, new(x, x), reach, color.Lighter(0.5f).Faded(0.34f), color.Faded(0.24f), color.Faded(0.1f), color.Faded(0));
        }
        sketch.Canvas.Restore();
    }

    /// <summary>The plate that carries a window's title.</summary>
    public static void TitlePlate(Sketch sketch, SpriteRow row)
    {
        var plate = Plaque(sketch.Area.Inset(2), sketch.Height * 0.3f);
        sketch.Shadow(plate, 2, 0, 1, Palette.Ink.Faded(0.6f));
        sketch.FillDown(plate, new(0xFF6E5630), new(0xFF3C3A34), Night.Raised, Night.Ground);
        sketch.BrassLine(plate, 1.3f);
        sketch.Line(Plaque(sketch.Area.Inset(5.5f), sketch.Height * 0.28f), 0.6f, Palette.LightBrass.Faded(0.5f));
        foreach (var x in new[] { 22, sketch.Width - 22 }) sketch.Body(Shapes.Star(x, sketch.Height / 2, 4, 5.5f, 2), Material.Gold, 1.5f, 1, 0.4f);
    }

    /// <summary>A hollow in a window that groups widgets.</summary>
    public static void Panel(Sketch sketch, SpriteRow row)
    {
        var field = Shapes.Box(sketch.Area.Inset(1), 4);
        sketch.Fill(field, (row.Color ?? Night.Deep.Darker(0.3f)).Faded(0.55f));
        sketch.Hollow(field, 3, 0, 1.5f, SKColors.Black.Faded(0.6f));
        sketch.Line(field, 0.7f, Palette.LightBrass.Faded(0.3f));
    }

    /// <summary>A plate of ink in thin gold, for widgets over the world or a painting, and for the most important ones of a window.</summary>
    public static void Card(Sketch sketch, SpriteRow row)
    {
        var plate = Shapes.Box(sketch.Area.Inset(4), 3);
        sketch.Shadow(plate, 2.5f, 0, 1, SKColors.Black.Faded(0.7f));
        sketch.FillDown(plate, Night.Raised.Mixed(Night.Ground, 0.35f).Faded(0.92f), Night.Ground.Faded(0.93f), Night.Deep.Faded(0.95f));
        sketch.BrassLine(plate, 1.2f);
        sketch.Line(Shapes.Box(sketch.Area.Inset(8.5f), 1.5f), 0.6f, Palette.LightBrass.Faded(0.32f));
        Corners(sketch, () =>
        {
            sketch.BrassLine(Shapes.Path("M4 24V7Q4 4 7 4H24"), 2);
            sketch.Body(Shapes.Star(8.5f, 8.5f, 4, 4, 2), Material.Gold, 1.2f, 1, 0.4f);
        });
    }

    /// <summary>A slip of pale paper with torn edges, which let some of the land through.</summary>
    public static void PaperSheet(Sketch sketch, SpriteRow row)
    {
        var (w, h, chance, paper) = (sketch.Width, sketch.Height, row.Chance(), new SKColor(0xFFEFE6D4));
        // The outer sheet takes its numbers from chance before the inner one and the fibres, so
        // swapping the two changes the whole paper. The inner one starts 2 further in, which
        // leaves a half-clear fringe of varying width.
        var (outer, sheet) = (Torn(5, 1.6f), Torn(7, 2));
        sketch.Shadow(outer, 5, 0, 2, SKColors.Black.Faded(0.45f));
        sketch.Fill(outer, paper.Faded(0.5f));
        sketch.FillDown(sheet, paper.Lighter(0.3f).Faded(0.95f), paper.Faded(0.93f), paper.Darker(0.05f).Faded(0.90f));
        for (var fibre = 0; fibre < 70; fibre++)
        {
            // A fibre starts left of w - 34 and is at most 20 long, so it stays 14 clear of the
            // right edge.
            var (x, y, turn) = (14 + (w - 48) * chance.NextSingle(), 14 + (h - 28) * chance.NextSingle(), 9 * (chance.NextSingle() - 0.5f));
            sketch.Line(Shapes.Line(x, y, x + 6 + 14 * chance.NextSingle(), y + turn), 0.5f,
                (fibre % 2 == 0 ? paper.Darker(0.4f) : paper.Lighter(0.6f)).Faded(0.20f));
        }

        SKPath Torn(float inset, float rough) => Shapes.Build(path =>
        {
            const float Step = 5;
            var (right, bottom) = (w - inset, h - inset);
            // Walks clockwise round the sheet in steps of 5. This corner alone is an exact point;
            // the other three are cut off between the last step of one side and the first of the
            // next.
            path.MoveTo(inset, inset);
            for (var x = inset + Step; x < right; x += Step) path.LineTo(x, inset + Stray());
            for (var y = inset + Step; y < bottom; y += Step) path.LineTo(right + Stray(), y);
            for (var x = right - Step; x > inset; x -= Step) path.LineTo(x, bottom + Stray());
            for (var y = bottom - Step; y > inset; y -= Step) path.LineTo(inset + Stray(), y);
            path.Close();

            // Up to half of rough to either side, doubled in about one case of five. With rough =
            // 2 a point strays by up to 1, at times by up to 2.
            float Stray() => rough * (chance.NextSingle() - 0.5f) * (chance.Next(5) == 0 ? 2 : 1);
        });
    }

    /// <summary>One stroke of a broad brush, for light letters on paper: a line to type in, or a button.</summary>
    public static void InkStroke(Sketch sketch, SpriteRow row)
    {
        var (w, h, ink, chance) = (sketch.Width, sketch.Height, Pressable(row.Color ?? new(0xFF1A2026), row.State), row.Chance());
        Calligraphy.Draw(sketch,
            [new(w * 0.02f, h * 0.52f), new(w * 0.3f, h * 0.47f), new(w * 0.7f, h * 0.53f), new(w * 0.99f, h * 0.46f)],
            [h * 0.8f, h * 0.86f, h * 0.82f, h * 0.66f], 0.9f, ink, 3);
        for (var tuft = 0; tuft < 9; tuft++)                       // wet tufts between its dry hairs run out one after the other
        {
            // The nine tufts start at heights from 0.18 h to 0.82 h, and chance ends each between
            // 0.84 w and 0.97 w.
            var (y, end) = (h * (0.18f + 0.08f * tuft), w * (0.84f + 0.13f * chance.NextSingle()));
            Calligraphy.Draw(sketch,
                [new(w * 0.025f, y), new(w * 0.3f, y - h * 0.04f), new(end * 0.75f, y + h * 0.01f), new(end, y - h * 0.04f)],
                [h * 0.12f, h * 0.14f, h * 0.13f, h * 0.03f], -0.6f, ink, tuft);
        }
    }

    public static void Tooltip(Sketch sketch, SpriteRow row)
    {
        var plate = Shapes.Box(sketch.Area.Inset(3), 3);
        sketch.Shadow(plate, 1.5f, 0, 1, SKColors.Black.Faded(0.8f));
        sketch.FillDown(plate, Night.Raised, Night.Ground);
        sketch.BrassLine(plate, 1);
    }

    /// <summary>A row of a list; its colour tells whether it is chosen.</summary>
    public static void ListRow(Sketch sketch, SpriteRow row)
    {
        var plate = Shapes.Box(sketch.Area.Inset(1), 3);
        var color = row.Color ?? Night.Raised;
        sketch.FillDown(plate, color.Lighter(0.05f), color.Mixed(Night.Deep, 0.4f));
        sketch.Line(plate, 0.7f, Palette.LightBrass.Faded(row.Detail == "framed" ? 0.95f : 0.22f));
    }

    /// <summary>A tab that stands on the page below it.</summary>
    public static void Tab(Sketch sketch, SpriteRow row)
    {
        var chosen = row.Detail == "chosen";
        // The plate reaches 10 below the sketch, so its lower line and its lower corners, rounded
        // by 6, fall outside and the tab looks open towards the page.
        var plate = Shapes.Box(new(1, 2, sketch.Width - 1, sketch.Height + 10), 6);
        if (!chosen)
        {
            sketch.FillDown(plate, Night.Raised.Faded(0.75f), Night.Deep.Faded(0.6f));
            sketch.Line(plate, 0.7f, Palette.LightBrass.Faded(0.25f));
            return;
        }
        sketch.FillDown(plate, new(0xFF8A6A34), new(0xFF4A4032), Night.Raised, Night.Ground);
        sketch.BrassLine(plate, 1.2f);
    }

    /// <summary>
    /// Dark ink behind letters over the world, or dense enough to hide the letters of a window below. It thins out towards its ends, as far as its
    /// borders reach.
    /// </summary>
    public static void Veil(Sketch sketch, SpriteRow row)
    {
        var (area, ink) = (Shapes.Box(sketch.Area), (row.Color ?? Night.Deep).Faded(row.Detail == "dense" ? 0.95f : 0.74f));
        // The layer holds the ink alone. Without it, the DstIn passes of Thin would also thin out
        // what the canvas already holds.
        sketch.Canvas.SaveLayer();
        sketch.Fill(area, ink);
        Thin(new(1, 0), row.Borders.Left / sketch.Width, row.Borders.Right / sketch.Width);
        Thin(new(0, 1), row.Borders.Top / sketch.Height, row.Borders.Bottom / sketch.Height);
        sketch.Canvas.Restore();

        void Thin(SKPoint way, float first, float last)
        {
            var (none, half, all) = (SKColors.Black.Faded(0), SKColors.Black.Faded(0.55f), SKColors.Black);
            var end = new SKPoint(way.X * sketch.Width, way.Y * sketch.Height);
            // DstIn keeps the ink in proportion to the gradient's opacity, so the two passes
            // multiply in the corners. With a border of 20 on a width of 100 the ink is clear at
            // 0, about half there at 9 and full from 20. A border of 0 leaves that side without a
            // fade. The stops rise only while two opposite borders together don't exceed the size.
            var shader = SKShader.CreateLinearGradient(default, end, [none, half, all, all, half, none],
                [0, first * 0.45f, first, 1 - last, 1 - last * 0.45f, 1], SKShaderTileMode.Clamp);
            sketch.Canvas.DrawPath(area, new SKPaint { Shader = shader, IsDither = true, BlendMode = SKBlendMode.DstIn });
        }
    }

    /// <summary>A strip of dark glass for letters over the world, which thins out towards its ends, as far as its borders reach.</summary>
    public static void Strip(Sketch sketch, SpriteRow row)
    {
        // first and last are both places along the width, unlike in Thin, where last is a share
        // counted from the far end. Borders of 50 on a width of 200 give 0.25 and 0.75.
        var (w, h, first, last) = (sketch.Width, sketch.Height, row.Borders.Left / sketch.Width, 1 - row.Borders.Right / sketch.Width);
        Along(new(0, 1, w, h - 1), Night.Deep, 0.76f);
        foreach (var y in new[] { 0.5f, h - 1.8f }) Along(new(0, y, w, y + 1.3f), Palette.LightBrass, 0.95f);

        // Ground and brass lines share these stops and differ only in strength, so they fade
        // together. Halfway through its fade the right end keeps 0.55, the left 0.7.
        void Along(SKRect area, SKColor color, float strength) => sketch.Canvas.DrawRect(area, new SKPaint
        {
            IsDither = true,
            Shader = SKShader.CreateLinearGradient(
                default, new(w, 0), Array.ConvertAll<float, SKColor>([0, 0.7f, 1, 1, 0.55f, 0], share => color.Faded(strength * share)),
                [0, first * 0.5f, first, last, last + (1 - last) * 0.5f, 1], SKShaderTileMode.Clamp),
        });
    }

    /// <summary>Light that rises from a gold line, under a chosen widget.</summary>
    public static void Gleam(Sketch sketch, SpriteRow row)
    {
        var (x, h, color) = (sketch.Width / 2, sketch.Height, row.Color ?? Palette.LightBrass);
        sketch.Canvas.Save();
        // Flattens the circle about the lower edge. At 200 by 40 its radius of 100 becomes 40
        // high, so the light just reaches the top, and the lower half falls outside.
        sketch.Canvas.Scale(1, h / x, 0, h);
        sketch.FillAround(Shapes.Circle(x, h, x), new(x, h), x, color.Faded(0.62f), color.Faded(0.22f), color.Faded(0));
        sketch.Canvas.Restore();
        SKColor[] line = [color.Faded(0), color.Lighter(0.35f), color.Lighter(0.55f), color.Lighter(0.35f), color.Faded(0)];
        sketch.FillAlong(Shapes.Box(new(0, h - 2, sketch.Width, h - 0.4f)), new(1, 0), line);
    }

    /// <summary>A line that fades towards its ends, a "trailing" one only to the right; "knot" ties one in its middle.</summary>
    public static void Divider(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Palette.Brass;
        var across = sketch.Width > sketch.Height;
        var (x, y) = (sketch.Width / 2, sketch.Height / 2);
        var line = Shapes.Box(
            across ? new(0, y - 0.5f, sketch.Width, y + 0.5f) : new(x - 0.5f, 0, x + 0.5f, sketch.Height));
        // A trailing line starts at full strength and loses it along its length, downwards if the
        // line is upright. A square sketch counts as upright.
        SKColor[] fade = row.Detail == "trailing" ? [color, color.Faded(0.7f), color.Faded(0)] : [color.Faded(0), color, color, color.Faded(0)];
        sketch.FillAlong(line, across ? new(1, 0) : new(0, 1), fade);
        if (row.Detail != "knot") return;

        var knot = Shapes.Star(x, y, 2, 5, 3).And(Shapes.Star(x - 8, y, 2, 2.5f, 1.5f))
            .And(Shapes.Star(x + 8, y, 2, 2.5f, 1.5f));
        sketch.Body(knot, Material.Metal(color), 1.5f);
    }

    public static void Solid(Sketch sketch, SpriteRow row) =>
        sketch.Fill(Shapes.Box(sketch.Area), row.Color ?? SKColors.White);

    /// <summary>The shadow of windows and popups.</summary>
    public static void SoftShadow(Sketch sketch, SpriteRow row)
    {
        // The left border sets all four sides. A border of 30 gives a softness of 10: the box
        // starts at 20, which leaves room for the blur, and its corners, rounded by 10, end at 30,
        // so the curve lies within the border.
        var softness = row.Borders.Left / 3f;
        sketch.Shadow(
            Shapes.Box(sketch.Area.Inset(softness * 2), softness), softness, 0, 0, SKColors.Black.Faded(0.8f));
    }

    /// <summary>Darkness that rises from the lower edge, for light letters on any picture.</summary>
    public static void Shade(Sketch sketch, SpriteRow row)
    {
        // Listed from top to bottom. The steps are small at both ends, so the darkness begins
        // without a visible edge and levels out at the foot.
        float[] rise = [0, 0.06f, 0.22f, 0.45f, 0.66f, 0.8f, 0.86f, 0.88f];
        sketch.FillDown(Shapes.Box(sketch.Area), Array.ConvertAll(rise, static opacity => Night.Deep.Faded(opacity)));
    }

    /// <summary>A rectangle whose corners are cut out in quarter circles.</summary>
    static SKPath Plaque(SKRect area, float notch)
    {
        var box = Shapes.Box(area);
        // Each pass cuts from the result of the last. A notch must stay under half the shorter
        // side, or neighbouring circles meet.
        foreach (var (x, y) in new[] { (area.Left, area.Top), (area.Right, area.Top), (area.Left, area.Bottom), (area.Right, area.Bottom) })
            box = box.Without(Shapes.Circle(x, y, notch));
        return box;
    }

    /// <summary>Draws the same in each corner, mirrored.</summary>
    static void Corners(Sketch sketch, Action draw)
    {
        // draw paints for the upper left corner, and a scale of -1 about the middle flips it to
        // the others. It runs four times, so random numbers taken inside it would make the corners
        // differ.
        foreach (var (x, y) in new[] { (1, 1), (-1, 1), (1, -1), (-1, -1) })
        {
            sketch.Canvas.Save();
            sketch.Canvas.Scale(x, y, sketch.Width / 2, sketch.Height / 2);
            draw();
            sketch.Canvas.Restore();
        }
    }

    /// <summary>
    /// softness is the sigma of the blur, so the stroke spreads past its thickness on both sides;
    /// callers clip it with Inside where it must not leave a shape.
    /// </summary>
    static SKPaint SoftPen(float thickness, SKColor color, float softness)
    {
        var pen = Sketch.Pen(thickness, color);
        pen.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
        return pen;
    }
}
