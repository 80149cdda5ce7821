/*
 * Paints the two faces of a card, a burst of rays, and a cabinet in pieces: body, roof, drawer
 * front and sliding door. Both card faces start with CardFrame and paint a smaller field onto it,
 * so the metal stays visible as a rim. Overall shapes follow the sketch's width and height, while
 * insets and corner pieces have fixed measures. Corner ornaments are drawn for the upper left only
 * and handed to Corners, which mirrors them.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Cards with two faces, and a cabinet with drawers and a door, out of which finds come.</summary>
static partial class Drawings
{
    /// <summary>
    /// Both arms reach 40 units from the corner. The second half repeats the first with x and y
    /// swapped, so a change to one arm needs the same in the other.
    /// </summary>
    const string CornerFitting = "M1 8Q1 1 8 1L40 1C40 5 36 8 31 7.5C27 7 26 10 22.5 11C18 12.4 14.5 9.5 12 12" +
        "C9.5 14.5 12.4 18 11 22.5C10 26 7 27 7.5 31C8 36 5 40 1 40Z";

    /// <summary>The back of a card; a "great" one has a star.</summary>
    public static void CardBack(Sketch sketch, SpriteRow row)
    {
        var (x, y, color, isGreat) = (sketch.Width / 2, sketch.Height / 2, row.Color ?? Palette.Vermilion, row.Detail == "great");
        var metal = isGreat ? Material.Gold : Material.Brass;
        CardFrame(sketch, metal);
        var field = Shapes.Box(sketch.Area.Inset(9), 5);
        sketch.FillAround(field, new(x, y), y * 1.15f, color.Lighter(0.1f), color.Darker(0.12f), color.Darker(0.72f));
        sketch.Inside(field, () =>
        {
            const float size = 9;
            // Rows of arches lie 9 apart and the centres in a row 18 apart, so the outer rings of
            // radius 9 touch. Odd rows start at -9 and fill the gaps. Both loops run up to one
            // size past the edge, because arches centred outside still reach in.
            for (var line = 0; line * size < sketch.Height + size; line++)
                for (var place = -(line % 2); place * size < sketch.Width + size; place += 2)
                    foreach (var ring in new[] { 1f, 0.66f, 0.33f })
                        sketch.Line(Arch(place * size, line * size, size * ring), 0.5f, Palette.LightBrass.Faded(0.2f));
        });
        sketch.Hollow(field, 5, 1, 2, Palette.Ink.Faded(0.85f));
        sketch.BrassLine(Shapes.Box(sketch.Area.Inset(14), 3), 0.9f);

        var seal = Shapes.Circle(x, y, x * 0.52f);
        sketch.Shadow(seal, 4, 0, 2, Palette.Ink.Faded(0.8f));
        sketch.Body(seal, metal, 3.5f);
        sketch.FillAround(Shapes.Circle(x, y, x * 0.44f), new(x * 0.9f, y * 0.94f), x * 0.6f, color.Lighter(0.14f),
            color.Darker(0.25f), color.Darker(0.6f));
        // Both emblems are measured from x to suit the coloured disc of radius 0.44 x: 0.38 x for
        // the star, the box around a circle of 0.34 x for the lotus.
        var emblem = isGreat ? Shapes.Star(x, y, 8, x * 0.38f, x * 0.17f) : Symbols.Find("Lotus", Shapes.Circle(x, y, x * 0.34f).TightBounds);
        if (isGreat) sketch.Glow(emblem, 5, new SKColor(0xFFFFE9A8));
        sketch.Body(emblem, isGreat ? Material.Metal(new(0xFFFFE2A0)) : Material.Metal(Palette.LightBrass), 3, 1, 0.4f);
        if (isGreat) Facets(sketch, Shapes.Circle(x, y, x * 0.11f), color.Lighter(0.35f));
        Corners(sketch, () =>
        {
            sketch.Body(isGreat ? "M9 14Q9 9 14 9H40Q38 15 30 15Q27 24 21 22Q24 27 15 30Q15 38 9 40Z"
                : "M9 14Q9 9 14 9H28Q26 15 20 15Q15 15 15 20Q15 26 9 28Z", metal, 2);
            if (isGreat) sketch.Body(Shapes.Circle(16, 16, 3), Material.Gem(color.Lighter(0.3f)), 2, 1, 0.4f);
        });
    }

    /// <summary>
    /// The upper half of a circle: angles run clockwise from the right, so a sweep of 180 from 180
    /// leads from the left end over the top.
    /// </summary>
    static SKPath Arch(float x, float y, float radius) =>
        Shapes.Build(path => path.AddArc(new(x - radius, y - radius, x + radius, y + radius), 180, 180));

    /// <summary>The face of a card, on which the find lies.</summary>
    public static void CardFace(Sketch sketch, SpriteRow row)
    {
        var (x, y, color) = (sketch.Width / 2, sketch.Height / 2, row.Color ?? Palette.Paper);
        CardFrame(sketch, row.Detail == "great" ? Material.Gold : Material.Brass);
        var field = Shapes.Box(sketch.Area.Inset(8), 5);
        sketch.Body(field, Material.Paper(color), 2, 0.3f, 0.5f);
        // The middle stop is clear, so the paper shows unchanged between the light near the upper
        // middle and the shade further out.
        sketch.FillAround(field, new(x, y * 0.8f), y * 1.2f, SKColors.White.Faded(0.45f), SKColors.White.Faded(0), color.Darker(0.5f).Faded(0.45f));
        sketch.Line(Shapes.Box(sketch.Area.Inset(13), 2), 0.9f, new SKColor(0xFF8A6A3A).Faded(0.9f));
        sketch.Line(Shapes.Box(sketch.Area.Inset(15.5f), 1), 0.4f, new SKColor(0xFF8A6A3A).Faded(0.7f));
    }

    /// <summary>
    /// Lays the metal plate of both faces, inset by 3. The fields that cover it start at 9 on the
    /// back and at 8 on the face, which leaves rims of 6 and 5.
    /// </summary>
    static void CardFrame(Sketch sketch, Material metal)
    {
        var card = Shapes.Box(sketch.Area.Inset(3), 9);
        sketch.Shadow(card, 1.5f, 0, 1, Palette.Ink.Faded(0.75f));
        sketch.Body(card, metal, 3);
    }

    /// <summary>
    /// Expects a square sketch, since x serves as both coordinates of the centre. The beams stand
    /// 25.7 degrees apart and are less than 22 degrees wide, so gaps remain between them.
    /// </summary>
    public static void Rays(Sketch sketch, SpriteRow row)
    {
        const int count = 14;
        var (x, color, chance) = (sketch.Width / 2, row.Color ?? SKColors.White, row.Chance());
        for (var i = 0; i < count; i++)
        {
            var (angle, half, length) = (360f * i / count, 4 + 7 * chance.NextSingle(), x * (0.72f + 0.28f * chance.NextSingle()));
            var width = length * MathF.Tan(half * MathF.PI / 180);
            // The beam is turned while its tip lies at the origin and moved afterwards; the other
            // order would swing it away from the centre. Invariant keeps out the decimal comma of
            // some cultures, which would split a number in the path.
            var beam = Shapes.Path(FormattableString.Invariant($"M0 0L{-width} {-length}H{width}Z")).Turned(angle, 0, 0).Moved(x, x);
            sketch.FillAround(beam, new(x, x), length, color.Faded(0.75f), color.Faded(0.3f), color.Faded(0));
        }
        sketch.FillAround(Shapes.Circle(x, x, x * 0.6f), new(x, x), x * 0.6f, color.Faded(0.9f), color.Faded(0.3f), color.Faded(0));
    }

    public static void Cabinet(Sketch sketch, SpriteRow row)
    {
        var wood = Material.Wood(row.Color ?? new(0xFF7A3A22)) with { Shine = 0.4f };
        var inside = Shapes.Box(sketch.Area.Inset(20), 2);
        sketch.Shadow(Shapes.Box(sketch.Area.Inset(4), 6), 3, 0, 2, Palette.Ink.Faded(0.8f));
        sketch.Body(Shapes.Box(sketch.Area.Inset(3), 6), wood, 6, 0.9f);
        sketch.FillDown(inside, wood.Color.Darker(0.8f), wood.Color.Darker(0.9f));
        sketch.Hollow(inside, 8, 3, 5, Palette.Ink);
        sketch.BrassLine(inside, 1.2f);
        sketch.BrassLine(Shapes.Box(sketch.Area.Inset(9), 4), 0.8f);
        Corners(sketch, () =>
        {
            sketch.Shadow(Shapes.Path(CornerFitting), 2, 1.5f, 2, Palette.Ink.Faded(0.7f));
            // Scaled by 1.15 and moved by 2, a fitting reaches 48 units from the corner, so on a
            // sketch less than 96 wide or high they would run into each other.
            sketch.Body(Shapes.Path(CornerFitting).Scaled(1.15f, 1.15f).Moved(2, 2), Material.Gold, 2.5f, 0.9f);
        });
    }

    public static void CabinetRoof(Sketch sketch, SpriteRow row)
    {
        var (w, h) = (sketch.Width, sketch.Height);
        var color = row.Color ?? new(0xFF7A3A22);
        var roof = Shapes.Path(FormattableString.Invariant(
            $"M3 {h * 0.5f}Q{w * 0.09f} {h * 0.78f} {w * 0.2f} {h * 0.42f}Q{w * 0.26f} {h * 0.2f} {w * 0.34f} {h * 0.16f}H{w * 0.66f}Q{w * 0.74f} {h * 0.2f} {w * 0.8f} {h * 0.42f}Q{w * 0.91f} {h * 0.78f} {w - 3} {h * 0.5f}L{w * 0.94f} {h * 0.95f}H{w * 0.06f}Z"));
        sketch.Shadow(roof, 3, 0, 3, Palette.Ink.Faded(0.8f));
        sketch.Body(roof, Material.Wood(color.Darker(0.25f)) with { Shine = 0.4f }, 5, 0.9f);
        sketch.Inside(roof, () =>
        {
            for (var i = 0; i <= 24; i++)
            {
                // share runs from -0.5 to 0.5 and is squeezed to 0.34 of that at the top. The
                // first groove thus leads from 0.33 w down to 0, the middle one runs straight
                // down, and the last mirrors the first.
                var share = i / 24f - 0.5f;
                sketch.Line(Shapes.Line(w * (0.5f + share * 0.34f), h * 0.14f, w * (0.5f + share), h), 1.6f, Palette.Ink.Faded(0.35f));
                sketch.Line(Shapes.Line(w * (0.5f + share * 0.34f) + 1.6f, h * 0.14f, w * (0.5f + share) + 1.6f, h), 0.7f,
                    SKColors.White.Faded(0.14f));
            }
        });
        // The gold bars come after the grooves and hide their ends.
        sketch.Body(Shapes.Box(new(w * 0.32f, h * 0.09f, w * 0.68f, h * 0.2f), 3), Material.Gold, 3);
        sketch.Body(Shapes.Box(new(w * 0.06f, h * 0.88f, w * 0.94f, h * 0.97f), 2), Material.Gold, 3);
        sketch.Body(Shapes.Circle(w / 2, h * 0.42f, h * 0.22f), Material.Gold, 4);
        Facets(sketch, Shapes.Circle(w / 2, h * 0.42f, h * 0.14f), color.Tuned(0, 1.2f, 1.8f));
    }

    /// <summary>The front of a drawer with its ring.</summary>
    public static void Drawer(Sketch sketch, SpriteRow row)
    {
        var (x, h, wood) = (sketch.Width / 2, sketch.Height, Material.Wood(row.Color ?? new(0xFF8A4A2A)) with { Shine = 0.35f });
        var front = Shapes.Box(sketch.Area.Inset(2), 4);
        sketch.Shadow(front, 1.5f, 0, 1, Palette.Ink.Faded(0.8f));
        sketch.Body(front, wood, 4, 0.9f);
        var field = Shapes.Box(sketch.Area.Inset(14), 3);
        sketch.Body(field, wood with { Color = wood.Color.Darker(0.2f) }, 5, 0.7f);
        sketch.BrassLine(field, 0.9f);
        Corners(sketch, () => sketch.Body("M3 8Q3 3 8 3H22Q20 9 14 9Q9 9 9 14Q9 20 3 22Z", Material.Gold, 2));
        sketch.Body(Shapes.Box(new(x - 13, h - 26, x + 13, h - 19), 3), Material.Gold, 2);
        // Measured from the lower edge like the plate above: the ends start at h - 21, within the
        // plate's h - 26 to h - 19, so the ring seems to hang from it.
        sketch.Line(Shapes.Path(FormattableString.Invariant($"M{x - 9} {h - 21}Q{x - 9} {h - 9} {x} {h - 9}Q{x + 9} {h - 9} {x + 9} {h - 21}")), 2.6f,
            Palette.LightBrass);
    }

    /// <summary>One half of a sliding door, with a lattice; "right" has its handle on the other side.</summary>
    public static void SlidingDoor(Sketch sketch, SpriteRow row)
    {
        var (w, h, wood) = (sketch.Width, sketch.Height, Material.Wood(row.Color ?? new(0xFF9A4A26)) with { Shine = 0.4f });
        // Mirrors all that follows, so the handle drawn from w - 12 to w - 4 comes to lie 4 to 12
        // from the left. The rest of the method can work for one side alone.
        if (row.Detail == "right") sketch.Canvas.Scale(-1, 1, w / 2, 0);
        sketch.Body(Shapes.Box(new(0, 0, w, h)), wood, 4, 0.9f);
        var window = Shapes.Box(new(11, 14, w - 15, h * 0.62f), 2);
        sketch.FillDown(window, new(0xFFF6DDA0), new(0xFFD9A55A));
        sketch.Hollow(window, 4, 1, 2, Palette.Ink.Faded(0.6f));
        sketch.Inside(window, () =>
        {
            // w - 26 is the width of the window, which spans 11 to w - 15. With w = 126 the three
            // bars stand at 36, 61 and 86. These figures repeat the window's box and must change
            // with it.
            for (var i = 1; i < 4; i++)
                sketch.Line(Shapes.Line(11 + (w - 26) * i / 4, 14, 11 + (w - 26) * i / 4, h * 0.62f), 2.2f, wood.Color.Darker(0.45f));
            for (var i = 1; i < 6; i++)
                sketch.Line(Shapes.Line(11, 14 + (h * 0.62f - 14) * i / 6, w - 15, 14 + (h * 0.62f - 14) * i / 6), 2.2f, wood.Color.Darker(0.45f));
        });
        sketch.BrassLine(window, 1.2f);
        var panel = Shapes.Box(new(11, h * 0.68f, w - 15, h - 13), 2);
        sketch.Body(panel, wood with { Color = wood.Color.Darker(0.15f) }, 4, 0.7f);
        sketch.BrassLine(panel, 0.9f);
        sketch.Body(Shapes.Box(new(w - 12, h * 0.42f, w - 4, h * 0.58f), 4), Material.Gold, 3);
    }
}
