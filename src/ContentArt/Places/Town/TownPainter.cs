/*
 * Draws the picture that StuffStrips.Spot looks into, one strip below the other, and returns it as
 * PNG. The public Paint sets up the canvas for a strip, so that the private Paint and the methods
 * it picks can draw in metres from the strip's upper left corner, with y growing downwards. What
 * passes the strip's border is cut off. The picture repeats sideways, so painters keep shapes
 * inside the ends, repeat them or let them be cut in half there. Later shapes cover earlier ones,
 * so the order of calls matters.
 */
using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>Paints the materials of houses. Every strip begins on the right where it ends on the left.</summary>
sealed class TownPainter(TownColors colors)
{
    /// <summary>The pixels along each one of a strip: where people live, one sees walls from near.</summary>
    public int Fineness { get; init; } = 1;

    const float PixelsPerMetre = StuffStrips.PictureSize / StuffStrips.Width;

    readonly SKColor slate = colors.Tile, lightSlate = colors.LightTile, plaster = colors.Plaster, stone = colors.Stone,
        timber = colors.Timber, lacquer = colors.Lacquer, paper = colors.Paper;

    public byte[] Paint()
    {
        var size = StuffStrips.PictureSize * Fineness;
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        foreach (var stuff in Enum.GetValues<Stuff>())
        {
            var (top, rows, metres) = stuff.Place();
            // The order matters: after Fineness the clip and the shift are still in Place's pixel
            // rows, and just then the scale turns to metres. Restore undoes it all, or the next
            // strip would be shifted and scaled on top.
            surface.Canvas.Save();
            surface.Canvas.Scale(Fineness);
            surface.Canvas.ClipRect(new(0, top, StuffStrips.PictureSize, top + rows));
            surface.Canvas.Translate(0, top);
            // Heights have a scale of their own: 128 pixels a metre sideways, but 256 / 3.2 = 80
            // upwards for tiles and 32 / 3 for plaster.
            surface.Canvas.Scale(PixelsPerMetre, rows / metres);
            // A seed for each material gives the same picture at each call, and more draws in one
            // strip leave the others as they are.
            Paint(stuff, new Sketch(surface.Canvas, StuffStrips.Width, metres), new Random((int)stuff));
            surface.Canvas.Restore();
        }
        using var picture = surface.Snapshot();
        return picture.ToPng();
    }

    void Paint(Stuff stuff, Sketch sketch, Random chance)
    {
        switch (stuff)
        {
            case Stuff.Tiles: Tiles(sketch, chance); break;
            case Stuff.Wall: Wall(sketch, chance); break;
            case Stuff.Masonry: Masonry(sketch, chance); break;
            case Stuff.Wood: Planks(sketch, chance, timber); break;
            case Stuff.Lacquer: Planks(sketch, chance, lacquer); break;
            case Stuff.Frieze: Frieze(sketch); break;
            case Stuff.Plaster: Wash(sketch, chance, plaster, 0.05f); break;
            case Stuff.Cloth: Wash(sketch, chance, new(0xFFF2EBDC), 0.08f); break;
            case Stuff.Plain: sketch.Fill(Shapes.Box(sketch.Area), SKColors.White); break;
        }
    }

    /// <summary>Paints patches of a slightly other shade; none crosses the ends.</summary>
    void Wash(Sketch sketch, Random chance, SKColor color, float strength)
    {
        sketch.Fill(Shapes.Box(sketch.Area), color);
        for (var i = 0; i < 160; i++)
        {
            var (wide, high) = (0.2f + 0.8f * chance.NextSingle(), sketch.Height * (0.1f + 0.3f * chance.NextSingle()));
            // x leaves room for the whole width, while y may pass the upper and lower border,
            // where the clip cuts.
            var (x, y) = (chance.NextSingle() * (sketch.Width - wide), chance.NextSingle() * sketch.Height - high / 2);
            var shade = chance.Next(2) == 0 ? color.Darker(strength) : color.Lighter(strength);
            sketch.Glow(Shapes.Oval(new(x, y, x + wide, y + high)), 0.06f, shade.Faded(0.5f));
        }
    }

    /// <summary>Round tiles in columns that run from the ridge to the eaves.</summary>
    void Tiles(Sketch sketch, Random chance)
    {
        // 32 columns on 8 m are 0.25 m each, a whole number of them, so the last one meets the
        // first without a seam.
        const int Columns = 32;
        const float Wide = StuffStrips.Width / Columns, High = 0.32f;
        // The dark ground stays visible between columns: a tile fills 0.2 to 0.8 of its column,
        // which leaves 0.1 m.
        sketch.Fill(Shapes.Box(sketch.Area), slate.Darker(0.42f));
        for (var column = 0; column < Columns; column++)
        {
            var x = column * Wide;
            for (var y = -High; y < sketch.Height; y += High)
            {
                var shade = slate.Mixed(lightSlate, 0.25f * chance.NextSingle())
                    .Tuned(0, 1, 0.92f + 0.16f * chance.NextSingle());
                var tile = Shapes.Box(new(x + Wide * 0.2f, y, x + Wide * 0.8f, y + High), 0.04f);
                // Dark at both sides and light left of the middle, which makes the flat box look
                // round.
                sketch.FillAlong(tile, new(1, 0), shade.Darker(0.35f), shade.Lighter(0.28f), shade, shade.Darker(0.5f));
                sketch.Fill(Shapes.Box(new(x + Wide * 0.2f, y + High - 0.035f, x + Wide * 0.8f, y + High)),
                    slate.Darker(0.65f).Faded(0.8f));
            }
        }
        foreach (var column in Enumerable.Range(0, Columns))
            sketch.Fill(Shapes.Circle((column + 0.5f) * Wide, sketch.Height - 0.08f, 0.07f), lightSlate);
    }

    /// <summary>Four bays of a house front: window, plain wall, door, window.</summary>
    void Wall(Sketch sketch, Random chance)
    {
        const float Bay = 2, Post = 0.13f;
        Wash(sketch, chance, plaster, 0.06f);
        var dirt = stone.Darker(0.3f).Faded(0.35f);
        sketch.FillDown(Shapes.Box(new(0, 2.3f, sketch.Width, 3)), dirt.Faded(0), dirt);
        Window(sketch, new(0.42f, 0.75f, 1.58f, 1.85f), isRound: false);
        Window(sketch, new(3 * Bay + 0.42f, 0.75f, 3 * Bay + 1.58f, 1.85f), isRound: true);
        // The beams come before the door, which covers the lowest one, and before the posts, which
        // cover their crossings.
        foreach (var y in new[] { 0.16f, 0.52f, 2.12f }) Beam(sketch, new(0, y, sketch.Width, y + 0.11f));
        Door(sketch, 2 * Bay + 0.35f, 2 * Bay + 1.65f);
        // Five posts for four bays: the first and the last lie on the border and are cut in half,
        // and the halves make one post where the picture repeats.
        for (var post = 0; post <= 4; post++) Beam(sketch, new(post * Bay - Post, 0, post * Bay + Post, 3));
        Beam(sketch, new(0, 2.86f, sketch.Width, 3));
    }

    void Beam(Sketch sketch, SKRect area)
    {
        sketch.Fill(Shapes.Box(area.Inset(-0.025f)), Palette.Ink.Faded(0.3f));
        // The shading runs over the short side, so a beam is light above and dark below, a post
        // light on the left and dark on the right.
        var across = area.Width > area.Height ? new SKPoint(0, 1) : new SKPoint(1, 0);
        sketch.FillAlong(Shapes.Box(area), across, timber.Lighter(0.14f), timber, timber.Darker(0.3f));
    }

    /// <summary>
    /// Paints paper with the shadows of plants on it, brightest in its middle. Its lattice is dense along the edges and leaves the picture free, or a
    /// ring of wood surrounds it.
    /// </summary>
    void Window(Sketch sketch, SKRect area, bool isRound)
    {
        var (x, y, pane) = (area.MidX, area.MidY, Shapes.Box(area));
        sketch.Fill(Shapes.Box(area.Inset(-0.09f)), timber.Darker(0.15f));
        // 0.78 m is almost the way from the middle to a corner of a 1.16 by 1.10 m pane (0.80 m),
        // so the darkest shade lands in the corners.
        sketch.FillAround(pane, new(x, y), 0.78f,
            paper.Lighter(0.35f), paper, paper.Darker(0.16f).Mixed(timber, 0.12f), paper.Mixed(timber, 0.38f));
        // Clips to the pane, as both plants begin outside of it.
        sketch.Inside(pane, () =>
        {
            var shade = paper.Mixed(timber, 0.62f).Faded(0.75f);
            if (isRound) Bamboo(sketch, area, shade);
            else Bough(sketch, area, shade);
        });

        const float Thick = 0.034f, Thin = 0.018f, Ring = 0.46f;
        if (isRound)
        {
            sketch.Fill(pane.Without(Shapes.Circle(x, y, Ring)), paper.Mixed(timber, 0.30f).Faded(0.7f));
            foreach (var share in new[] { 0, 0.075f, 0.15f, 0.85f, 0.925f, 1 })
            {
                Upright(share, Thin);
                Across(share, Thin);
            }
            sketch.Line(Shapes.Circle(x, y, Ring), 1.7f * Thick, timber.Darker(0.1f));
            return;
        }
        // Just for the window without a ring, as the round one has returned. The thin bars leave
        // 0.16 to 0.84 sideways and 0.18 to 0.74 down open, crossed by one thick bar each way.
        foreach (var share in new[] { 0.08f, 0.16f, 0.84f, 0.92f }) Upright(share, Thin);
        foreach (var share in new[] { 0.09f, 0.18f, 0.74f, 0.82f, 0.90f }) Across(share, Thin);
        Upright(0.5f, Thick);
        Across(0.66f, Thick);

        void Upright(float share, float thickness) => sketch.Line(
            Shapes.Line(area.Left + share * area.Width, area.Top, area.Left + share * area.Width, area.Bottom), thickness, timber);

        void Across(float share, float thickness) => sketch.Line(
            Shapes.Line(area.Left, area.Top + share * area.Height, area.Right, area.Top + share * area.Height), thickness, timber);
    }

    /// <summary>A plum tree's bough with blossoms.</summary>
    static void Bough(Sketch sketch, SKRect area, SKColor shade)
    {
        SKPoint At(float x, float y) => new(area.Left + x * area.Width, area.Top + y * area.Height);
        sketch.Fill(Shapes.Brush([At(1.05f, 0.72f), At(0.72f, 0.50f), At(0.48f, 0.46f), At(0.20f, 0.26f)], 0.06f, 0.035f, 0.01f), shade);
        sketch.Fill(Shapes.Brush([At(0.62f, 0.49f), At(0.46f, 0.30f), At(0.42f, 0.16f)], 0.026f, 0.016f, 0.008f), shade);
        foreach (var blossom in new[] { At(0.24f, 0.30f), At(0.36f, 0.36f), At(0.43f, 0.20f), At(0.50f, 0.33f), At(0.60f, 0.42f),
            At(0.72f, 0.44f), At(0.56f, 0.55f), At(0.31f, 0.24f) })
            sketch.Fill(Shapes.Star(blossom.X, blossom.Y, 5, 0.048f, 0.028f, blossom.X * 300), shade);
    }

    static void Bamboo(Sketch sketch, SKRect area, SKColor shade)
    {
        SKPoint At(float x, float y) => new(area.Left + x * area.Width, area.Top + y * area.Height);
        foreach (var (x, lean) in new[] { (0.34f, 0.05f), (0.58f, -0.04f) })
            sketch.Fill(Shapes.Brush([At(x, 1.05f), At(x + lean, 0.5f), At(x + 2.5f * lean, -0.05f)], 0.04f, 0.032f, 0.02f), shade);
        for (var leaf = 0; leaf < 16; leaf++)
        {
            // leaf * 5 % 16 takes each value from 0 to 15 once, as 5 and 16 have no common factor,
            // so following leaves lie far apart: 0, 5, 10, 15. leaf % 2 picks the stem.
            var (x, y) = (0.36f + 0.26f * (leaf % 2) + 0.03f * (leaf % 3), 0.12f + 0.72f * (leaf * 5 % 16) / 16);
            // Two leaves to the right, then two to the left, so both stems get leaves on both
            // sides.
            var side = leaf % 4 < 2 ? 1 : -1;
            SKPoint[] way = [At(x, y), At(x + side * 0.1f, y + 0.05f), At(x + side * 0.2f, y + 0.15f)];
            sketch.Fill(Shapes.Brush(way, 0.006f, 0.045f, 0.004f), shade);
        }
    }

    void Lattice(Sketch sketch, SKRect area, int columns, int rows)
    {
        sketch.Fill(Shapes.Box(area.Inset(-0.09f)), timber.Darker(0.15f));
        sketch.FillDown(Shapes.Box(area), paper, paper.Darker(0.12f));
        for (var column = 1; column < columns; column++)
            sketch.Line(Shapes.Path(Format($"M{area.Left + area.Width * column / columns} {area.Top}V{area.Bottom}")),
                0.035f, timber);
        for (var row = 1; row < rows; row++)
            sketch.Line(Shapes.Path(Format($"M{area.Left} {area.Top + area.Height * row / rows}H{area.Right}")),
                0.035f, timber);
    }

    /// <summary>
    /// Path data needs a point in its numbers; in a culture with a decimal comma the plain string
    /// would split a number in two.
    /// </summary>
    static string Format(FormattableString text) => FormattableString.Invariant(text);

    void Door(Sketch sketch, float left, float right)
    {
        var middle = (left + right) / 2;
        sketch.Fill(Shapes.Box(new(left - 0.1f, 0.62f, right + 0.1f, 2.9f)), timber.Darker(0.35f));
        foreach (var (from, to) in new[] { (left, middle - 0.02f), (middle + 0.02f, right) })
        {
            sketch.FillAlong(Shapes.Box(new(from, 0.72f, to, 2.86f)), new(1, 0), timber.Mixed(lacquer, 0.5f),
                timber.Mixed(lacquer, 0.35f).Darker(0.15f));
            Lattice(sketch, new(from + 0.12f, 0.9f, to - 0.12f, 1.75f), 3, 5);
            sketch.Line(Shapes.Box(new(from + 0.1f, 1.95f, to - 0.1f, 2.7f)), 0.03f, timber.Darker(0.4f));
        }
        // Last, so the knobs lie over the lattice's frame, 0.09 m to either side of the seam.
        sketch.Fill(Shapes.Circle(middle - 0.09f, 1.86f, 0.035f), Palette.Brass);
        sketch.Fill(Shapes.Circle(middle + 0.09f, 1.86f, 0.035f), Palette.Brass);
    }

    /// <summary>Hewn blocks of different length in six courses.</summary>
    void Masonry(Sketch sketch, Random chance)
    {
        // The six heights add up to 2.4, the metres Place gives for masonry; another sum would
        // leave a bare band or cut the last course.
        ReadOnlySpan<float> courses = [0.46f, 0.30f, 0.42f, 0.34f, 0.50f, 0.38f];            // as high as the quarry gave them
        var y = 0f;
        sketch.Fill(Shapes.Box(sketch.Area), stone.Darker(0.45f));
        for (var row = 0; row < courses.Length; row++)
        {
            var high = courses[row];
            // Even courses begin at -0.7 and odd ones at -0.35, so their upright joints don't line
            // up at the start.
            var start = row % 2 * 0.35f - 0.7f;
            var x = start;
            while (x < start + StuffStrips.Width - 0.01f)
            {
                var (wide, isSplit) = (0.36f + 0.80f * chance.NextSingle(), chance.Next(7) == 0);
                // Takes in a rest that would be too narrow: with 1.2 m left, a block of 0.8 m
                // would leave 0.4 and so grows to 1.2.
                if (start + StuffStrips.Width - x - wide < 0.55f) wide = start + StuffStrips.Width - x;
                var shade = stone.Tuned(chance.Next(-8, 8), 0.8f + 0.4f * chance.NextSingle(),
                    0.78f + 0.32f * chance.NextSingle());
                // Drawn before the copies, so both show the same crack, and also for whole blocks,
                // so isSplit doesn't shift the draws that follow.
                var (crack, blunt) = (0.2f + 0.6f * chance.NextSingle(), 0.03f + 0.07f * chance.NextSingle());
                // A block that crosses the end is painted again at the beginning.
                foreach (var again in new[] { 0, StuffStrips.Width })
                {
                    // The copy 8 m on fills the end that a course begun at -0.7 leaves open from
                    // 7.3. The inset leaves a dark joint of 0.03 m.
                    var area = new SKRect(x + again, y, x + again + wide, y + high).Inset(0.015f);
                    sketch.FillDown(Shapes.Box(area, blunt), shade.Lighter(0.12f), shade, shade.Darker(0.14f));
                    if (!isSplit) continue;
                    var at = area.Left + crack * area.Width;
                    SKPoint[] way = [new(at, area.Top), new(at + 0.05f, area.MidY), new(at - 0.03f, area.Bottom)];
                    sketch.Fill(Shapes.Brush(way, 0.022f, 0.010f, 0.016f), stone.Darker(0.50f));
                }
                x += wide;
            }
            y += high;
        }
    }

    void Planks(Sketch sketch, Random chance, SKColor color)
    {
        sketch.FillDown(Shapes.Box(sketch.Area), color.Lighter(0.10f), color, color.Darker(0.18f));
        for (var i = 0; i < 130; i++)
        {
            var (length, y) = (0.5f + 1.8f * chance.NextSingle(), chance.NextSingle() * sketch.Height);
            // Keeps the whole grain line inside, so none is cut at the end.
            var x = chance.NextSingle() * (sketch.Width - length);
            SKPoint[] way = [new(x, y), new(x + length / 2, y + 0.015f), new(x + length, y)];
            sketch.Fill(Shapes.Brush(way, 0.003f, 0.016f, 0.003f), color.Darker(0.45f).Faded(0.45f));
        }
    }

    /// <summary>The painted beam under the eaves of a rich house.</summary>
    void Frieze(Sketch sketch)
    {
        var (jade, gold) = (new SKColor(0xFF4E7A70), Palette.LightBrass.Darker(0.1f));
        sketch.FillDown(Shapes.Box(sketch.Area), jade.Lighter(0.08f), jade.Darker(0.2f));
        for (var bay = 0; bay < 8; bay++)
        {
            var x = bay + 0.5f;
            // Constant text, so it needs no Format. The field's middle is at x = 0 and y = 0.25,
            // half the strip's height, and Moved sets it in its bay.
            var field = Shapes.Path("M-0.42 0.25L-0.26 0.08H0.26L0.42 0.25L0.26 0.42H-0.26Z").Moved(x, 0);
            sketch.Fill(field, lacquer);
            sketch.Line(field, 0.025f, gold);
            sketch.Fill(Shapes.Star(x, 0.25f, 6, 0.11f, 0.05f), gold);
            sketch.Fill(Shapes.Box(new(bay - 0.02f, 0, bay + 0.02f, 0.5f)), gold);
        }
        foreach (var y in new[] { 0.03f, 0.47f })
            sketch.Fill(Shapes.Box(new(0, y - 0.02f, sketch.Width, y + 0.02f)), gold);
    }
}
