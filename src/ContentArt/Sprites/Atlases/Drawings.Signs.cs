/*
 * Draws banners, seals, medals, castles, sockets and other signs as vector shapes on the sketch
 * that is handed in. The public methods don't call one another: a row's number or detail picks the
 * variant, and its colour, where a method reads it, replaces a default. Path strings are written
 * on a small grid and scaled to the sketch, while most other sizes are shares of its width and
 * height. Paint lies in the order of the calls, so shadows and glows go before the bodies that
 * cover them, and emblems and hollow shading after. JewelColors is shared with Jewel, so both must
 * agree on its order.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Banners, seals, medals, ribbons and plates for a tribe, a rank or a message.</summary>
static partial class Drawings
{
    /// <summary>A dark band behind a message, fading out to both sides.</summary>
    public static void Band(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Night.Deep;
        // The ends keep the band's own hue at no opacity, so the fade runs into nothing without
        // passing through another colour. The list is symmetric around its strongest stop, 0.74.
        SKColor[] fade = [color.Faded(0), color.Faded(0.58f), color.Faded(0.74f), color.Faded(0.58f), color.Faded(0)];
        sketch.FillAlong(Shapes.Box(sketch.Area), new(1, 0), fade);
    }

    /// <summary>A round seal as a ground for a mark.</summary>
    public static void Seal(Sketch sketch, SpriteRow row)
    {
        // Half the width is the centre on both axes and the unit for the radii, so the seal
        // expects a square sketch.
        var x = sketch.Width / 2;
        var color = row.Color ?? Palette.Wood;
        // The circle fills the notches between the 16 points: at a width of 64 the points reach
        // 30.5 from the centre, the notches would drop to 28.8, and the circle stops them at 29.4.
        var rim = Shapes.Star(x, x, 16, x - 1.5f, x * 0.9f).And(Shapes.Circle(x, x, x * 0.92f));
        sketch.Shadow(rim, 1, 0, 1, Palette.Ink.Faded(0.6f));
        sketch.Body(rim, Material.Brass, x * 0.1f, 1);
        var face = Shapes.Circle(x, x, x * 0.8f);
        sketch.FillAround(
            face, new(x * 0.8f, x * 0.65f), x * 1.3f, color.Lighter(0.15f), color.Darker(0.15f), color.Darker(0.65f));
        sketch.Hollow(face, x * 0.07f, 0, x * 0.05f, Palette.Ink.Faded(0.8f));
    }

    /// <summary>A tribe's banner on its pole.</summary>
    public static void Flag(Sketch sketch, SpriteRow row)
    {
        var (w, h, color) = (sketch.Width, sketch.Height, row.Color ?? Palette.Wood);
        // Drawn on a grid of 100 by 100 and stretched to the sketch. Its left edge at 14 meets the
        // pole's right edge at 0.14 of the width, so moving one means moving the other.
        var cloth = Shapes.Path("M14 14Q38 8 58 15Q76 21 92 14L86 36L94 62Q74 70 56 63Q36 56 14 64Z")
            .Scaled(w / 100, h / 100);
        var pole = Shapes.Box(new(w * 0.08f, h * 0.1f, w * 0.14f, h * 0.97f), w * 0.02f);
        sketch.Shadow(cloth.And(pole), 1, 0.5f, 1.2f, Palette.Ink.Faded(0.6f));
        sketch.Body(cloth, Material.Cloth(color), w * 0.04f, 0.6f);
        // Folds and trim are clipped to the cloth. The strokes for the folds run from top to
        // bottom of the grid and would otherwise show above and below it.
        sketch.Inside(cloth, () =>
        {
            foreach (var fold in new[] { 0.3f, 0.56f, 0.78f })
                sketch.Canvas.DrawPath(
                    Shapes.Path("M0 0Q6 40 0 80").Scaled(w / 100, h / 100).Moved(w * fold, 0),
                    SoftPen(w * 0.07f, color.Darker(0.7f).Faded(0.45f), w * 0.03f));
            sketch.Line(cloth, w * 0.05f, Palette.LightBrass.Faded(0.8f));
        });
        // Numbers 1 to 4 carry an emblem, which is counted from 0; with another number the cloth
        // stays plain. The emblem's box takes both sides from the width, which keeps it square on
        // a sketch of any proportion.
        if (row.Number is >= 1 and <= 4)
            sketch.Body(
                Emblem(row.Number - 1, SKRect.Create(w * 0.35f, h * 0.2f, w * 0.32f, w * 0.32f)),
                Material.Metal(Palette.LightBrass), 1.2f, 0.8f, 0.3f);
        // The pole comes after the cloth so that it covers the shading at the seam. The knob sits
        // at 0.11 of the width, midway between the pole's edges at 0.08 and 0.14.
        sketch.Body(pole, Material.Wood(Palette.Wood), w * 0.03f);
        sketch.Body(Shapes.Circle(w * 0.11f, h * 0.08f, w * 0.045f), Material.Brass, 2);
    }

    /// <summary>A tribe's emblem without a ground.</summary>
    public static void Influence(Sketch sketch, SpriteRow row)
    {
        // The number is forced into 1 to 4 and then counted from 0, so 0 draws the first tribe and
        // 9 the fourth. The same index picks emblem and colour, which keeps the two in step.
        var tribe = Math.Clamp(row.Number, 1, 4) - 1;
        var x = sketch.Width / 2;
        var emblem = Emblem(tribe, sketch.Area.Inset(x * 0.16f));
        sketch.Glow(emblem, x * 0.08f, TribeColors[tribe].Lighter(0.1f).Faded(0.9f));
        sketch.Body(emblem, Material.Metal(Palette.LightBrass), x * 0.06f, 1, 0.8f);
    }

    /// <summary>
    /// A soft spot of light that is brightest in the middle and reaches no opacity at the rim, so
    /// no edge shows where the sprite ends.
    /// </summary>
    public static void Light(Sketch sketch, SpriteRow row)
    {
        var (x, color) = (sketch.Width / 2, row.Color ?? Palette.LightBrass);
        // Squeezes the circle into an oval that fills the sketch: at 200 by 100 a circle of radius
        // 100 around (100, 100) is halved in height and ends up around (100, 50), 50 high to
        // either side.
        sketch.Canvas.Scale(1, sketch.Height / sketch.Width);
        sketch.FillAround(
            Shapes.Circle(x, x, x), new(x, x), x, color.Lighter(0.6f).Faded(0.85f), color.Lighter(0.15f).Faded(0.45f),
            color.Faded(0.15f), color.Faded(0));
    }

    /// <summary>
    /// The mark of a guild, white so that the game can lay the guild's own colour over it. The first half of the numbers are plain, the second half
    /// cut out of a disc.
    /// </summary>
    public static void GuildMark(Sketch sketch, SpriteRow row)
    {
        // Numbers count from 1, as 0 would give the index -1 and throw. With 25 names, 5 and 30
        // both find "Star", but 30 is above the length and gets the wider margin, to leave room
        // for the disc.
        var mark = Symbols.Find(
            GuildMarks[(row.Number - 1) % GuildMarks.Length],
            sketch.Area.Inset(sketch.Width * (row.Number > GuildMarks.Length ? 0.2f : 0.1f)));
        // On a square sketch the mark's box reaches 0.3 of the width from the centre, and its
        // corners about 0.42. That is less than the disc's 0.46, so a cut mark doesn't break
        // through the rim.
        var shape = row.Number > GuildMarks.Length
            ? Shapes.Circle(sketch.Width / 2, sketch.Height / 2, sketch.Width * 0.46f).Without(mark) : mark;
        sketch.Shadow(shape, 1.2f, 0.5f, 1.2f, Palette.Ink.Faded(0.6f));
        sketch.Body(shape, new(new(0xFFF4F4F4), 0.25f, 10, 0), sketch.Width * 0.05f, 0.8f, 0.6f);
    }

    /// <summary>
    /// The place in this list is the mark's number, and its length is where the cut marks begin.
    /// Inserting a name renumbers those behind it, and even one added at the end turns number 26
    /// from a cut mark into a plain one.
    /// </summary>
    static readonly string[] GuildMarks =
    [
        "Lotus", "Sword", "Flame", "Wave", "Star", "TwinBlades", "Sun", "Paw", "Blossom", "Crown", "Moon", "Shield",
            "Bolt",
        "Mountain", "Skull", "Taiji", "Leaf", "Spear", "Eye", "Fist", "Bell", "GreatSabre", "Heart", "Lute", "Flag",
    ];

    /// <summary>
    /// A framed view of a tribe's castle: sky, mountains, pavilions, wall, gate and banners,
    /// painted from far to near. A higher number also means more pavilions.
    /// </summary>
    public static void Castle(Sketch sketch, SpriteRow row)
    {
        var (w, h) = (sketch.Width, sketch.Height);
        var color = TribeColors[Math.Clamp(row.Number, 1, 3) - 1];
        var frame = Shapes.Box(sketch.Area.Inset(2), 5);
        sketch.Body(frame, Material.Brass, 2);
        var view = Shapes.Box(sketch.Area.Inset(4.5f), 3);
        sketch.FillDown(view, color.Tuned(0, 0.25f).Mixed(new(0xFFC8D0CC), 0.7f), new(0xFFF1E3C6));
        sketch.Inside(view, () =>
        {
            var far = new SKColor(0xFF7F919A).Mixed(color, 0.12f);
            for (var i = 0; i < 5; i++)
            {
                // The remainders scatter the mountains without a random generator, so a number
                // gives the same view each time. For number 1 the first mountain is shifted by 37
                // % 10 = 7 hundredths to 0.09 of the width, the second by 90 % 10 = 0 and stays at
                // 0.26.
                var x = w * (0.02f + 0.24f * i + (row.Number * 37 + i * 53) % 10 * 0.01f);
                // Peaks lie between 0.16 and about 0.39 of the height, in the same scattered
                // manner: number 1 starts with 29 % 30 = 29 steps of 0.008, which makes a low one.
                var top = h * (0.16f + (row.Number * 29 + i * 41) % 30 * 0.008f);
                SKPoint[] way = [new(x, h * 0.85f), new(x + w * 0.02f, (top + h * 0.85f) / 2), new(x + w * 0.03f, top)];
                sketch.FillDown(Shapes.Brush(way, w * 0.36f, w * 0.2f, w * 0.02f), far, far.Lighter(0.6f).Faded(0.4f));
            }
            // The large pavilion is there for any number; the left one joins from 2 and the right
            // one from 3. They use the number as it is, whereas the colour above uses the clamped
            // one.
            Scenery.Pavilion(sketch, w * 0.5f, h * 0.66f, h * 0.62f);
            if (row.Number > 1) Scenery.Pavilion(sketch, w * 0.2f, h * 0.7f, h * 0.32f);
            if (row.Number > 2) Scenery.Pavilion(sketch, w * 0.8f, h * 0.7f, h * 0.32f);
            // The battlements alternate between 62 and 66 on the grid. The wall is painted after
            // the pavilions, so it hides whatever of them reaches below its top, and before the
            // gate and the banners that lie on it.
            var wall = Shapes.Path(
                "M0 66H6V62H12V66H18V62H24V66H30V62H36V66H42V62H58V66H64V62H70V66H76V62H82V66H88V62H94V66H100V100H0Z")
                .Scaled(w / 100, h / 100);
            sketch.Body(wall, new(new(0xFF8C8474), 0.1f, 8, 0.09f), 2.5f, 0.6f);
            sketch.Fill(Shapes.Path("M41 100V82Q50 68 59 82V100Z").Scaled(w / 100, h / 100), new(0xFF3A2418));
            foreach (var x in new[] { 0.3f, 0.7f })
                sketch.Body(
                    Shapes.Path("M-5 0H5V18L0 14L-5 18Z").Scaled(w / 130, h / 90).Moved(w * x, h * 0.7f),
                    Material.Cloth(color), 1.5f);
        });
        // Shaded outside the clipped block and after it, so that the frame's shadow falls on the
        // finished scene.
        sketch.Hollow(view, 2.5f, 0.5f, 1, Palette.Ink.Faded(0.7f));
    }

    /// <summary>The cushion for an egg; a "lit" one shines.</summary>
    public static void Cushion(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Palette.Vermilion;
        // From here on drawing happens on a grid of 100 by 40. The scale stays on the canvas that
        // both sketches share, so later shapes must go through the field and not through the
        // sketch.
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 40);
        var field = new Sketch(sketch.Canvas, 100, 40);
        var shape = Shapes.Path("M12 14Q50 6 88 14Q95 21 90 31Q50 37 10 31Q5 21 12 14Z");
        if (row.Detail == "lit") field.Glow(shape, 3, new(0xFFFFDF8A));
        field.Body(shape, Material.Cloth(color), 5, 0.8f);
        field.Body(Shapes.Oval(new(24, 10, 76, 24)), Material.Cloth(color.Darker(0.3f)), 4, 0.7f, 0.2f);
        field.BrassLine(Shapes.Path("M9 24Q50 32 91 24"), 1.2f);
        foreach (var x in new[] { 9f, 91 }) field.Body(Shapes.Circle(x, 28, 3), Material.Gold, 2);
    }

    /// <summary>
    /// A rough splinter with 6 to 8 corners: number 4 leaves 1 when divided by 3 and gets 7. Radii
    /// between 26 and 46 around (50, 50) keep the corners within the field.
    /// </summary>
    public static void Shard(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        // Seeded by the number, so a shard keeps its shape from one run to the next.
        var chance = new Random(row.Number + 5);
        // The array fixes the corners once. Left as a lazy query, another pass over it would draw
        // new numbers from the generator and give a different outline.
        var corners = Enumerable.Range(0, 6 + row.Number % 3).Select(i =>
        {
            var angle = i * MathF.PI * 2 / (6 + row.Number % 3);
            var radius = 26 + 20 * chance.NextSingle();
            return new SKPoint(50 + radius * MathF.Cos(angle), 50 + radius * MathF.Sin(angle));
        }).ToArray();
        field.Body(
            Shapes.Build(path => path.AddPoly(corners, true)), new(row.Color ?? Palette.Paper, 0.45f, 12, 0.03f), 7);
    }

    /// <summary>A medal with its rank.</summary>
    public static void Medal(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        var metal = Material.Metal(row.Color ?? Material.Gold.Color);
        // The ribbon ends at 1.1 of half the width, while the disc begins at 0.48, so the disc has
        // to be painted later to cover the lower ends.
        var ribbon = Shapes.Path("M-13 -18H-3L3 2H-7ZM13 -18H3L-3 2H7Z").Scaled(x / 20, x / 20).Moved(x, x);
        sketch.Body(ribbon, Material.Cloth(Palette.Vermilion.Darker(0.15f)), 1.5f, 0.6f);
        var disc = Shapes.Star(x, x * 1.22f, 14, x * 0.74f, x * 0.68f);
        sketch.Body(disc, metal, x * 0.12f, 1);
        sketch.Line(Shapes.Circle(x, x * 1.22f, x * 0.54f), 0.7f, metal.Color.Darker(0.6f).Faded(0.7f));
        // The box for the figures is centred on the disc, at 0.88 + 0.34 = 1.22 of half the width.
        // Long numbers have to share this same box.
        var rank = Lettering.Fit(
            row.Number.ToString(), SKRect.Create(x * 0.6f, x * 0.88f, x * 0.8f, x * 0.68f), Engine.FontStyle.Bold);
        // A pale copy slightly lower, then the dark figures on top: the thin bright edge that
        // remains below them makes the rank look engraved.
        sketch.Fill(rank.Moved(0, 0.6f), SKColors.White.Faded(0.4f));
        sketch.Fill(rank, metal.Color.Darker(0.78f));
    }

    /// <summary>A ribbon across the corner of a shop's offer.</summary>
    public static void Ribbon(Sketch sketch, SpriteRow row)
    {
        var (w, h, color) = (sketch.Width, sketch.Height, row.Color ?? Palette.Vermilion);
        // The folded ends go first. They start at 68 and the band reaches down to 74, so the band
        // hides where they begin.
        sketch.Fill(Shapes.Path("M3 68L12 95V68ZM97 68L88 95V68Z").Scaled(w / 100, h / 100), color.Darker(0.65f));
        var band = Shapes.Path("M1 8H99L94 40L99 74H1L6 40Z").Scaled(w / 100, h / 100);
        sketch.Body(band, Material.Cloth(color) with { Shine = 0.2f }, 2.5f, 0.6f);
        sketch.Line(Shapes.Path("M6 18H94M6 64H94").Scaled(w / 100, h / 100), 0.7f, Palette.LightBrass.Faded(0.8f));
    }

    /// <summary>The rod of a banner, upright.</summary>
    public static void ScrollRod(Sketch sketch, SpriteRow row)
    {
        var (x, h) = (sketch.Width / 2, sketch.Height);
        // Breadths and the caps are in fixed units, so a taller sketch only lengthens the rod. The
        // widest rings need 18 units of width.
        sketch.Shadow(Shapes.Box(new(x - 7, 8, x + 7, h - 8), 4), 2, 0, 1, SKColors.Black.Faded(0.8f));
        sketch.Body(Shapes.Box(new(x - 7, 11, x + 7, h - 11), 5), Material.Gem(Night.Ground) with { Shine = 0.5f }, 6);
        // One set of ornaments serves both ends: the second value turns the offsets around, so a
        // ring 12 below the top is matched by one 12 above the bottom.
        foreach (var (end, inwards) in new[] { (0f, 1), (h, -1) })
        {
            sketch.Body(Shapes.Star(x, end + 6 * inwards, 4, 6, 3), Material.Gold, 2);
            foreach (var (y, breadth) in new[] { (12, 9), (17, 8), (25, 8) })
                sketch.Body(Shapes.Box(SKRect.Create(x - breadth, end + y * inwards - 1.5f, breadth * 2, 3), 1.5f), Material.Gold, 1.5f);
        }
    }

    /// <summary>Half of the banner between two rods, from its middle on.</summary>
    public static void ScrollSilk(Sketch sketch, SpriteRow row)
    {
        const float edge = 3, mount = 13, step = 12;
        var (w, h) = (sketch.Width, sketch.Height);
        var tint = row.Color ?? Night.Ground;
        sketch.FillDown(Shapes.Box(new(0, edge, w, h - edge)), tint.Lighter(0.08f), tint, tint, tint.Darker(0.3f));
        sketch.FillAlong(Shapes.Box(new(0, mount, w, h - mount)), new(1, 0), new(0xFFFBEFC8), new(0xFFF0D798), new(0xFFD9B062), new(0xFFB68A40));
        // The shape sticks out 8 on either side, which puts the shading of its side edges outside
        // the sketch. Only top and bottom are shaded, and no seam shows where the silk meets its
        // neighbour.
        sketch.Hollow(Shapes.Box(new(-8, mount, w + 8, h - mount)), 3, 0, 1.5f, new SKColor(0xFF6A4410).Faded(0.7f));
        foreach (var y in new[] { edge, mount, h - mount, h - edge }) sketch.BrassLine(Shapes.Line(-2, y, w + 2, y), 1.4f);
        // The meander sits in the strips between edge and mount, which are 10 high: 2 of margin
        // above a pattern of 6. It repeats every 12, so a width that isn't a multiple of 12 cuts
        // the last one.
        foreach (var y in new[] { edge + 2, h - mount + 2 })
            for (var x = 0f; x < w; x += step)
                sketch.Line(Shapes.Path("M1 6V0H9V6H4.5V3H6").Moved(x, y), 0.8f, Palette.LightBrass.Faded(0.75f));
    }

    /// <summary>The quality of the connection: three bars or three arcs, of which the number lights up.</summary>
    public static void Signal(Sketch sketch, SpriteRow row)
    {
        // The number counts down from the best connection: 1 lights three in green, 2 two in
        // amber, 3 one in red. With 4 nothing is lit, and just the dot of the waves stays red.
        var lit = 4 - row.Number;
        var color = new SKColor(lit switch { 3 => 0xFF8FC46A, 2 => 0xFFE0B04A, _ => 0xFFD8553A });
        var (x, h) = (sketch.Width / 2, sketch.Height);
        if (row.Detail == "waves") sketch.Fill(Shapes.Circle(x, h * 0.82f, h * 0.09f), color);
        for (var i = 1; i <= 3; i++)
        {
            var shade = i <= lit ? color : Palette.Paper.Faded(0.25f);
            if (row.Detail != "waves")
            {
                // Bars stand on a common foot at 0.9 of the height and grow by a quarter each: the
                // first starts at 0.65, the third at 0.15.
                var (left, top) = (sketch.Width * (0.27f * i - 0.13f), h * (0.9f - 0.25f * i));
                var bar = Shapes.Box(new(left, top, left + sketch.Width * 0.17f, h * 0.9f), 1);
                sketch.Shadow(bar, 0.6f, 0.3f, 0.6f, Palette.Ink);
                sketch.FillDown(bar, shade.Lighter(0.2f), shade);
                continue;
            }
            var radius = h * (0.06f + 0.19f * i);
            // Angles run clockwise from the right, so 90 degrees from 225 on give the quarter that
            // faces up, centred on the dot.
            var arc = Shapes.Build(
                path => path.AddArc(SKRect.Create(x - radius, h * 0.82f - radius, radius * 2, radius * 2), 225, 90));
            // The dark stroke is a little broader than the coloured one above it and remains
            // visible as an outline.
            sketch.Line(arc, h * 0.1f, Palette.Ink.Faded(0.5f), SKStrokeCap.Butt);
            sketch.Line(arc, h * 0.08f, shade, SKStrokeCap.Butt);
        }
    }

    /// <summary>A large numeral for counting down.</summary>
    public static void Numeral(Sketch sketch, SpriteRow row)
    {
        // The margin leaves room for the glow around the digit.
        var digit = Lettering.Fit(row.Number.ToString(), sketch.Area.Inset(sketch.Height * 0.08f));
        sketch.Glow(digit, sketch.Height * 0.03f, Palette.Vermilion);
        sketch.Body(digit, Material.Gold, sketch.Height * 0.05f, 1, 1.5f);
    }

    /// <summary>A broad brush stroke as a ground for writing.</summary>
    public static void BrushStroke(Sketch sketch, SpriteRow row)
    {
        var (w, h, color) = (sketch.Width, sketch.Height, row.Color ?? Palette.Ink);
        var chance = row.Chance();
        for (var i = 0; i < 70; i++)
        {
            var y = h * (0.2f + 0.6f * chance.NextSingle());
            // 0 at the middle of the height, at most 0.6 for the outermost strokes. It scales the
            // random shortening, so middle strokes run from 0.02 to 0.98 of the width, while outer
            // ones may start as late as 0.116 and end as early as 0.8. That gives the ragged ends.
            var off = Math.Abs(y / h - 0.5f) * 2;
            var left = w * (0.02f + 0.16f * off * chance.NextSingle());
            var right = w * (0.98f - 0.3f * off * chance.NextSingle());
            sketch.Stroke(
                color.Lighter(0.08f * chance.NextSingle()).Faded(0.8f), h * 0.03f, h * 0.085f, 0.5f,
                new(left, y + h * 0.05f), new(w * 0.3f, y - h * 0.03f),
                new(w * 0.7f, y + h * 0.02f), new(right, y - h * 0.06f));
        }
    }

    /// <summary>The socket of a jewel, in the colour that it takes.</summary>
    public static void Socket(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        // Counted from 1 and clamped to the list, so 0 takes the first colour and a number beyond
        // the end the last.
        var color = JewelColors[Math.Clamp(row.Number, 1, JewelColors.Length) - 1];
        sketch.Body(Shapes.Circle(x, x, x - 1.5f), Material.Metal(color.Mixed(Palette.Brass, 0.45f)), x * 0.2f, 1);
        var hole = Shapes.Circle(x, x, x * 0.7f);
        sketch.FillAround(hole, new(x, x * 1.2f), x, color.Darker(0.35f), color.Darker(0.7f), color.Darker(0.88f));
        sketch.Hollow(hole, x * 0.15f, 0, x * 0.1f, Palette.Ink);
        // With equal inner and outer radii the three-pointed star becomes a regular hexagon.
        sketch.Line(Shapes.Star(x, x, 3, x * 0.4f, x * 0.4f), 0.9f, color.Lighter(0.2f).Faded(0.7f));
    }

    /// <summary>
    /// Socket and Jewel both look up their colour here by number less one. The order is thus part
    /// of the numbering: moving an entry recolours jewels and sockets together.
    /// </summary>
    static readonly SKColor[] JewelColors =
    [
        new(0xFFC62828), new(0xFF8E3BC0), new(0xFF2E9E4F), new(0xFFE0A02E), new(0xFF38B6A0), new(0xFF4A4A55),
        new(0xFF2F62D0), new(0xFFB56AD8), new(0xFFE8E2D0), new(0xFFE88AA0), new(0xFF2A2233),
    ];
}
