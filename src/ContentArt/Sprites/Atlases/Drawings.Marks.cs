/*
 * Paints the small pictures of the interface: symbols, slots, crests, coins, badges, marks and the
 * map's ring and view. A colour in the row replaces the default in those methods that read it.
 * Crest, coin, marks and map pictures use half the width, x, for both centre coordinates, so they
 * expect a square sketch. Slot adds ornament by grade and returns early once a grade has all its
 * parts. Emblem and the private Symbol also serve the drawings of goods.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Symbols, slots, crests, coins: small pictures that say something.</summary>
static partial class Drawings
{
    /// <summary>Emblems of the three tribes and of the vagabonds.</summary>
    static readonly string[] TribeEmblems = ["Lotus", "Moon", "Flame", "Traveller"];

    /// <summary>
    /// Crest reads this and TribeEmblems with the same index, so their order and length must agree.
    /// </summary>
    static readonly SKColor[] TribeColors = [new(0xFF0A62E6), new(0xFF6414E8), new(0xFF9A0A0A), new(0xFF7A6A58)];

    /// <summary>
    /// The index is the grade, 0 to 8; Slot caps higher numbers at the last entry.
    /// </summary>
    static readonly SKColor[] GradeColors =
    [
        new(0xFF3A4A5A), new(0xFF5B8099), new(0xFF4F9A2C), new(0xFFC08A22), new(0xFFC22BAE),
        new(0xFF2F79C9), new(0xFFC9402A), new(0xFF2BA79A), new(0xFFE8C25A),
    ];

    public static void Symbol(Sketch sketch, SpriteRow row) =>
        Symbol(sketch, row, sketch.Area.Inset(2), row.Color ?? Palette.Paper.Lighter(0.3f));

    /// <summary>
    /// Shared by the public Symbol and by scroll, ticket and token. The row supplies the shape for
    /// the given area; the shadow goes first so that the fill lies over it.
    /// </summary>
    static void Symbol(Sketch sketch, SpriteRow row, SKRect area, SKColor color)
    {
        var symbol = row.Symbol(area);
        sketch.Shadow(symbol, 0.8f, 0.3f, 1, Palette.Ink.Faded(0.7f));
        sketch.FillDown(symbol, color.Lighter(0.5f), color.Lighter(0.1f), color.Mixed(Palette.Brass, 0.35f));
    }

    /// <summary>The hollow for an item. The number is its grade: 0 is empty, 1 plain, 8 the most ornate.</summary>
    public static void Slot(Sketch sketch, SpriteRow row)
    {
        // A number of 12 counts as 8. It must not be negative, since the grade serves as an index.
        var grade = Math.Min(row.Number, GradeColors.Length - 1);
        var color = row.Color ?? GradeColors[grade];
        // Arms are tried in order, so the one for less than 6 decides grades 3 to 5. Grade 0
        // matches it too, but returns before any metal is painted.
        var metal = Material.Metal(grade switch
        {
            1 => new(0xFF7890A2),
            2 => new(0xFF8A6E48),
            < 6 => Palette.Brass,
            _ => new(0xFFD2A24A),
        });
        var field = Shapes.Box(sketch.Area.Inset(4), 3.5f);
        var (x, y) = (sketch.Width / 2, sketch.Height / 2);
        if (grade == 0)
        {
            var cell = Shapes.Box(sketch.Area.Inset(1.5f), 4);
            sketch.FillAround(cell, new(x, y * 0.8f), x * 1.5f, new(0xFF233F52), new(0xFF14242F), new(0xFF0C1620));
            sketch.Hollow(cell, 3, 0, 1.5f, SKColors.Black.Faded(0.6f));
            sketch.Line(cell, 0.9f, Palette.Brass.Faded(0.7f));
            Corners(sketch, () => sketch.BrassLine(Shapes.Path("M1.5 12V5.5Q1.5 1.5 5.5 1.5H12M5 9V5H9"), 1));
            return;
        }

        var glow = color.Tuned(0, 1.05f, 0.86f);                         // rises from below; the upper corners stay dark, so that things stand out
        // The centre lies low and the radius is wide. In a sketch of 64 by 64 they are 32, 56 and
        // 60.8; the hollow's upper corners are about 59 away and so get nearly the last, darkest
        // colour.
        sketch.FillAround(
            field, new(x, y * 1.75f), x * 1.9f, glow.Lighter(0.22f), Night.Raised.Mixed(glow, 0.74f), Night.Ground.Mixed(glow, 0.42f),
            Night.Deep.Mixed(glow, 0.18f));
        sketch.Hollow(field, 3, 1, 2, Palette.Ink.Faded(0.85f));
        // Cutting the hollow out of the painted region keeps the metal body, which is a full box,
        // from covering the glow.
        sketch.Inside(Shapes.Box(sketch.Area.Inset(0.5f), 6).Without(field), () =>
            sketch.Body(Shapes.Box(sketch.Area.Inset(1), 6), metal with { Shine = 0.5f }, 3, 0.9f));
        sketch.Line(field, 0.8f, Palette.Ink.Faded(0.8f));
        if (grade < 2) return;

        sketch.Inside(field, () => sketch.Canvas.DrawPath(field, SoftPen(4, color.Tuned(0, 1, 1.1f).Faded(0.6f), 2)));
        sketch.Line(Shapes.Box(sketch.Area.Inset(4.4f), 3), 0.8f, color.Lighter(0.3f));
        Corners(sketch, () =>
        {
            // The fittings grow along the edge, to 12, 17, 20 and 23 units; grades from 5 up share
            // the largest.
            var fitting = Shapes.Path(grade switch
            {
                2 => "M1 5Q1 1 5 1H12L1 12Z",
                3 => "M1 5Q1 1 5 1H17Q15 5 10 5Q5 5 5 10Q5 15 1 17Z",
                4 => "M1 5Q1 1 5 1H20Q18 5 13 4.5Q12 8 8 8Q8 12 4.5 13Q5 18 1 20Z",
                _ => "M1 5Q1 1 5 1H23Q22 5 17 5Q15 8.5 12 7Q11 11 7 12Q8.5 15 5 17Q5 22 1 23Z",
            });
            sketch.Body(fitting, metal, 1.8f, 1, 0.4f);
            if (grade >= 4)
                sketch.Body(Shapes.Circle(5, 5, 2), Material.Gem(color.Tuned(0, 1.1f, 1.2f)), 1.5f, 1, 0.4f);
        });
        if (grade < 5) return;

        // The ornament is drawn at the middle of the top edge and turned about the centre, so it
        // meets the other sides only if width and height are equal. Grades 7 and 8 have the same
        // parts and differ only by their default colour.
        foreach (var turn in new[] { 0, 90, 180, 270 })
        {
            sketch.Body(
                Shapes.Path("M-8 1H8Q5 2 3.5 5L0 7L-3.5 5Q-5 2 -8 1Z").Moved(x, 0).Turned(turn, x, y), metal, 1.5f, 1,
                0.4f);
            if (grade >= 7)
                sketch.Body(
                    Shapes.Circle(x, 3.4f, 1.6f).Turned(turn, x, y), Material.Gem(color.Tuned(0, 1.1f, 1.2f)), 1.5f, 1,
                    0.3f);
        }
    }

    /// <summary>An empty place in a bag, so quiet that one sees the items beside it.</summary>
    public static void BareCell(Sketch sketch, SpriteRow row)
    {
        sketch.Fill(Shapes.Box(sketch.Area.Inset(1), 4), new SKColor(0xFF2A4A60).Faded(0.12f));
        Corners(sketch, () => sketch.Line("M1.5 9V4.5Q1.5 1.5 4.5 1.5H9", 0.9f, Palette.LightBrass.Faded(0.28f)));
    }

    /// <summary>Light around the slot, row or button that is chosen.</summary>
    public static void Selection(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? new SKColor(0xFFFFD27A);
        var frame = Shapes.Box(sketch.Area.Inset(5), 4);
        sketch.Canvas.DrawPath(frame, SoftPen(5, color.Faded(0.9f), 2));
        sketch.Line(frame, 1.6f, color.Lighter(0.55f));
    }

    public static void Crest(Sketch sketch, SpriteRow row)
    {
        // Turns numbers 1 to 4 into indexes 0 to 3; anything lower becomes the lotus, anything
        // higher the traveller.
        var tribe = Math.Clamp(row.Number, 1, 4) - 1;
        var x = sketch.Width / 2;
        var rim = Shapes.Circle(x, x, x - 2);
        var face = Shapes.Circle(x, x, x * 0.84f);
        var color = row.Color ?? TribeColors[tribe];
        sketch.Shadow(rim, 1, 0, 1, Palette.Ink.Faded(0.6f));
        sketch.Body(rim, Material.Brass, x * 0.12f, 1);
        sketch.FillAround(face, new(x * 0.8f, x * 0.65f), x * 1.3f, color.Lighter(0.2f), color, color.Darker(0.6f));
        sketch.Hollow(face, x * 0.07f, 0, x * 0.05f, Palette.Ink.Faded(0.8f));
        var emblem = Emblem(tribe, Shapes.Circle(x, x, x * 0.62f).TightBounds);
        sketch.Shadow(emblem, 1, 0.4f, 1, Palette.Ink.Faded(0.7f));
        sketch.Body(emblem, Material.Metal(Palette.LightBrass), x * 0.06f, 0.9f, 0.3f);
    }

    /// <summary>
    /// Takes an index from 0 to 3 and throws outside it, so callers bring their numbers into range
    /// first: Crest clamps, Potion and Book use remainders.
    /// </summary>
    static SKPath Emblem(int tribe, SKRect area) => Symbols.Find(TribeEmblems[tribe], area);

    public static void Coin(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        var hole = Shapes.Box(new(x * 0.76f, x * 0.76f, x * 1.24f, x * 1.24f));
        var coin = Shapes.Circle(x, x, x - 2).Without(hole);
        var metal = Material.Metal(row.Color ?? Material.Gold.Color);
        sketch.Shadow(coin, 0.8f, 0.3f, 1, Palette.Ink.Faded(0.7f));
        sketch.Body(coin, metal, x * 0.14f, 1);
        sketch.Line(Shapes.Circle(x, x, x * 0.76f), x * 0.05f, metal.Color.Darker(0.55f).Faded(0.7f));
        foreach (var turn in new[] { 0, 90, 180, 270 })
            sketch.Fill(
                Shapes.Box(new(x * 0.9f, x * 0.34f, x * 1.1f, x * 0.6f), x * 0.03f).Turned(turn, x, x),
                metal.Color.Darker(0.5f).Faded(0.65f));
    }

    /// <summary>A small plate with pointed ends, for a level or a number.</summary>
    public static void Badge(Sketch sketch, SpriteRow row)
    {
        // Here w and h are the right and lower edges, not sizes. A sketch of 60 by 20 gives 58.5,
        // 18.5 and slopes that end 7.2 from the left.
        var (w, h, point) = (sketch.Width - 1.5f, sketch.Height - 1.5f, sketch.Height * 0.36f);
        var plate = Shapes.Build(path => path.AddPoly(
            [new(1.5f, sketch.Height / 2), new(point, 1.5f), new(w - point, 1.5f), new(w, sketch.Height / 2), new(w - point, h),
                new(point, h)], close: true));
        sketch.Shadow(plate, 1, 0, 0.8f, SKColors.Black.Faded(0.7f));
        sketch.FillDown(plate, Night.Raised.Lighter(0.08f), Night.Deep);
        sketch.Line(plate, 1, Palette.LightBrass);
    }

    /// <summary>The mark of a task.</summary>
    public static void QuestMark(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        var setting = Shapes.Star(x, x, 4, x - 1.5f, x * 0.5f);
        sketch.Glow(setting, 2, Palette.Vermilion.Faded(0.8f));
        sketch.Body(setting, Material.Gold, x * 0.2f, 1, 0.5f);
        // Two points with equal inner and outer radius make four even corners, a square gem
        // standing on its tip.
        sketch.Body(Shapes.Star(x, x, 2, x * 0.5f, x * 0.5f), Material.Gem(Palette.LightVermilion), x * 0.2f, 1, 0.6f);
    }

    /// <summary>The mark of something new.</summary>
    public static void NewMark(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        var seal = Shapes.Star(x, x, 12, x - 1.5f, x * 0.78f);
        sketch.Shadow(seal, 0.8f, 0, 0.8f, Palette.Ink.Faded(0.7f));
        sketch.Body(seal, new(Palette.Vermilion, 0.4f), x * 0.2f, 0.8f);
        // The letter is drawn around 0, 0 and must be scaled before it is moved, or the scaling
        // would shift its centre too. At a width of 26 the factor is 1.
        var letter = Shapes.Path("M-4.6 6V-6H-1.4L2 1.2V-6H4.6V6H1.6L-2 -1.4V6Z").Scaled(x / 13, x / 13).Moved(x, x);
        sketch.Fill(letter, SKColors.White);
    }

    /// <summary>The part of a map that somebody in its middle sees, who looks down.</summary>
    public static void ViewCone(Sketch sketch, SpriteRow row)
    {
        var (x, color) = (sketch.Width / 2, row.Color ?? SKColors.White);
        // The sides run 34 across and 34 down from the centre, so the view is 90 degrees wide. The
        // light fades out at radius x, just beyond the curved far edge.
        sketch.FillAround(Shapes.Path("M50 50L16 84Q50 114 84 84Z").Scaled(x / 50, x / 50), new(x, x), x, color.Faded(0.9f), color.Faded(0));
    }

    /// <summary>The brass ring around the round map, with a mark for north.</summary>
    public static void MapFrame(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        var ring = Shapes.Circle(x, x, x - 3).Without(Shapes.Circle(x, x, x - 11));
        var gold = Material.Gold with { Color = new(0xFFC99A48) };
        sketch.Shadow(ring, 2, 0, 1, Palette.Ink.Faded(0.7f));
        sketch.FillDown(ring, Night.Raised, Night.Deep);
        sketch.Body(Shapes.Circle(x, x, x - 2.4f).Without(Shapes.Circle(x, x, x - 5)), gold, 1.8f, 1, 0.4f);
        sketch.Body(Shapes.Circle(x, x, x - 9).Without(Shapes.Circle(x, x, x - 11.4f)), gold, 1.6f, 1, 0.4f);
        // Starts at 15 because the pointer for north takes the place at 0. The other quarters get
        // a star, the remaining twenty steps a dot, all at height 7, midway between the ring's
        // edges at 3 and 11.
        for (var turn = 15; turn < 360; turn += 15)
            if (turn % 90 == 0) sketch.Body(Shapes.Path("M0 -6Q2 -2 9 0Q2 2 0 6Q-2 2 -9 0Q-2 -2 0 -6Z").Moved(x, 7)
                .Turned(turn, x, x), Material.Gold, 2, 1, 0.5f);
            else sketch.Fill(Shapes.Circle(x, 7, 0.8f).Turned(turn, x, x), Palette.LightBrass.Faded(0.8f));
        sketch.Body(
            Shapes.Path("M0 -1L5.5 12L0 9.5L-5.5 12Z").Moved(x, 2), new(Palette.LightVermilion, 0.5f), 2, 1, 0.6f);
    }
}
