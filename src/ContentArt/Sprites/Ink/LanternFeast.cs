/*
 * Paints the lights of a night scene: Moon adds to a disc that is already there, Drift fills an
 * area of water, and Rise follows a way through the air. Lanterns are drawn in units of their own,
 * about 100 to the given size, with the foot near the origin and the top at negative y; the canvas
 * is moved and scaled for each and restored afterwards. Drift and Rise seed their chance with the
 * count, so the same call gives the same picture, and HasRoom drops lanterns that would crowd
 * others.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>A night for those who are remembered: some lanterns drift on the water, others rise towards the moon.</summary>
static class LanternFeast
{
    static readonly SKColor Ink = new(0xFF141B1F);
    static readonly SKColor Flame = new(0xFFFFA04A);

    /// <summary>
    /// Drift picks among these with equal chance. A new kind must stand on the origin in the same
    /// units, and it also changes which kinds the existing seeds pick.
    /// </summary>
    static readonly Action<Sketch>[] kinds = [Lotus, Drum, Shrine];

    /// <summary>They come out of the distance in a stream that winds towards the painter; far ones are small.</summary>
    public static void Drift(Sketch sketch, SKRect area, float size, int count)
    {
        var (chance, places) = (new Random(count), new List<SKRect>());
        for (var i = 0; i < count; i++)
        {
            // Goes from far to near, so closer lanterns are painted over farther ones. With 90 of
            // them it runs from 0.006 to 0.994.
            var near = (i + 0.5f) / count;
            // The sine winds the middle of the stream, and chance strays from it by 0.04 of the
            // width far away and by up to 0.40 close by.
            var aside = 0.5f + 0.30f * MathF.Sin(near * 5.2f + 0.9f) + (0.04f + 0.36f * near) * (chance.NextSingle() * 2 - 1);
            // The square crowds the far ones at the upper edge: at near = 0.5 a lantern lies a
            // quarter of the way down and has 0.37 of the size, before chance has its part.
            // Dividing by 100 turns the size into a scale for the lantern's own units.
            var (x, y, scale) = (area.Left + area.Width * aside, area.Top + area.Height * (near * near + 0.05f * chance.NextSingle()), size * (0.16f + 0.84f * near * near) * (0.8f + 0.4f * chance.NextSingle()) / 100);
            // Must come before Save, or a skipped lantern would leave the canvas with an unmatched
            // state.
            if (!HasRoom(places, x, y, 100 * scale)) continue;
            sketch.Canvas.Save();
            sketch.Canvas.Translate(x, y);
            sketch.Canvas.Scale(scale);
            sketch.Glow(Shapes.Circle(0, -40, 90), 60, Flame.Faded(0.34f));
            sketch.Glow(Shapes.Oval(new(-95, 2, 95, 60)), 22, Flame.Faded(0.30f));
            for (var ripple = 0; ripple < 12; ripple++)
            {
                // Bars of light 6 units high, one every 12 units down. They get narrower and fade
                // from 0.62 to 0.07; with more than 13 of them the opacity would fall below 0.
                var (half, middle) = (30 - 1.6f * ripple + 9 * chance.NextSingle(), 10 * (chance.NextSingle() - 0.5f));
                sketch.Glow(Shapes.Oval(new(middle - half, 10 + ripple * 12, middle + half, 16 + ripple * 12)), 2, new SKColor(0xFFFFBE70).Faded(0.62f - 0.05f * ripple));
            }
            // Drawn once for both the mirror image and the lantern, so that they match.
            var (turn, lantern) = (18 * (chance.NextSingle() - 0.5f), kinds[chance.Next(kinds.Length)]);
            // The layer fades the image as a whole; fading its shapes one by one would let them
            // show through each other.
            sketch.Canvas.SaveLayer(new SKPaint { Color = SKColors.White.Faded(0.3f), ImageFilter = SKImageFilter.CreateBlur(1.5f, 4) });       // its mirror image
            sketch.Canvas.Translate(0, 16);
            // The turn below acts on the lantern first and the flip after it, so the image leans
            // as a reflection does. Without a turn, a top at -80 lands at 16 + 0.9 * 80 = 88 under
            // the water line.
            sketch.Canvas.Scale(1, -0.9f);
            sketch.Canvas.RotateDegrees(turn);
            lantern(sketch);
            sketch.Canvas.Restore();
            sketch.Canvas.RotateDegrees(turn);
            lantern(sketch);
            sketch.Canvas.Restore();
        }
    }

    /// <summary>Whether nothing lies there yet; if so, that is taken.</summary>
    static bool HasRoom(List<SKRect> places, float x, float y, float size)
    {
        // As wide as the size and 0.8 of it high, mostly above the foot. A refused place is not
        // remembered and blocks nobody.
        var place = new SKRect(x - size * 0.5f, y - size * 0.7f, x + size * 0.5f, y + size * 0.1f);
        if (places.Exists(place.IntersectsWith)) return false;
        places.Add(place);
        return true;
    }

    /// <summary>Petals of paper around a flame.</summary>
    static void Lotus(Sketch sketch)
    {
        sketch.Fill("M-46 0Q0 -14 46 0Q30 12 0 12Q-30 12 -46 0Z", new(0xFF24343A));
        // Ordered from back to front: the tall petals first, the short ones last, so that these
        // cover the roots of the others.
        foreach (var (turn, tall) in new[] { (-52f, 0.9f), (52, 0.9f), (-30, 1), (30, 1), (0, 1.06f), (-76, 0.8f), (76, 0.8f), (-44, 0.72f), (44, 0.72f), (-16, 0.76f), (16, 0.76f) })
        {
            // Stretched before it is turned, so it grows along its own length; its root stays at
            // the origin.
            var petal = Shapes.Path("M0 0Q-21 -30 0 -68Q21 -30 0 0Z").Scaled(1, tall).Turned(turn, 0, 0);
            sketch.FillDown(petal, new(0xFFF08070), new(0xFFFFC48A), new(0xFFFFF4CC));
            sketch.Line(petal, 0.9f, new SKColor(0xFFA83C30).Faded(0.6f));
        }
        sketch.Glow(Shapes.Circle(0, -20, 12), 9, new(0xFFFFFBE4));
    }

    /// <summary>Round paper on hoops.</summary>
    static void Drum(Sketch sketch)
    {
        var paper = Shapes.Path("M-22 -2Q-44 -42 -20 -82H20Q44 -42 22 -2Z");
        sketch.Fill("M-40 -2H40L30 11H-30Z", Ink);
        sketch.FillDown(paper, new(0xFFC8402A), new(0xFFF4833A), new(0xFFFFD88A), new(0xFFFFB860));
        sketch.Glow(Shapes.Oval(new(-13, -50, 13, -12)), 9, new SKColor(0xFFFFF6D0).Faded(0.9f));
        // The hoops reach beyond the paper on both sides and are cut off at its bulging edge.
        sketch.Inside(paper, () => sketch.Line("M-40 -66Q0 -60 40 -66M-40 -50Q0 -43 40 -50M-40 -34Q0 -27 40 -34M-40 -18Q0 -12 40 -18", 1.2f, new SKColor(0xFF8C2A1C).Faded(0.6f)));
        sketch.Fill("M-22 -86H22V-80H-22ZM-24 -4H24V2H-24Z", new(0xFF3A1C16));
    }

    /// <summary>A small house of paper between four posts, with a moon painted on it.</summary>
    static void Shrine(Sketch sketch)
    {
        sketch.Fill("M-44 -2H44L34 11H-34Z", Ink);
        sketch.FillDown(Shapes.Path("M-28 -68H28V-2H-28Z"), new(0xFFF09A50), new(0xFFFFDC98), new(0xFFFFF2CC));
        // A crescent: a circle without a smaller one that is shifted to the upper right.
        sketch.Fill(Shapes.Circle(0, -38, 12).Without(Shapes.Circle(5, -41, 10)), new SKColor(0xFFC8502A).Faded(0.8f));
        sketch.Line("M-28 -68V0M28 -68V0M-28 -14H28", 3, new(0xFF4A2418));
        sketch.Fill("M-42 -64Q-22 -70 -12 -86H12Q22 -70 42 -64Q20 -66 0 -66Q-20 -66 -42 -64Z", new(0xFF2A1814));
    }

    /// <summary>Its seas and its halo.</summary>
    public static void Moon(Sketch sketch, float x, float y, float radius)
    {
        var pale = new SKColor(0xFFE8EEE6);
        // Both halos leave out the disc itself, which this method does not paint.
        sketch.Glow(Shapes.Circle(x, y, radius * 2.4f).Without(Shapes.Circle(x, y, radius)), radius * 0.7f, pale.Faded(0.16f));
        sketch.Glow(Shapes.Circle(x, y, radius * 1.12f).Without(Shapes.Circle(x, y, radius)), radius * 0.08f, pale.Faded(0.5f));
        sketch.Inside(Shapes.Circle(x, y, radius), () =>
        {
            // Middles and half extents in shares of the radius: the first sea reaches from -0.68
            // to 0 across.
            foreach (var (across, down, wide, high) in new[] { (-0.34f, -0.30f, 0.34f, 0.26f), (0.05f, -0.42f, 0.24f, 0.17f), (0.34f, -0.16f, 0.26f, 0.20f), (-0.45f, 0.12f, 0.26f, 0.30f), (0.14f, 0.16f, 0.16f, 0.12f), (0.46f, 0.22f, 0.14f, 0.18f), (-0.12f, 0.52f, 0.18f, 0.08f) })
                sketch.Glow(Shapes.Oval(new(x + radius * (across - wide), y + radius * (down - high), x + radius * (across + wide), y + radius * (down + high))), radius * 0.09f, new SKColor(0xFF8E9A96).Faded(0.42f));
            // The circle is a little larger than the moon and shifted to the upper left. Its line
            // therefore falls inside at the lower right alone, where it shades the rim.
            sketch.Canvas.DrawPath(Shapes.Circle(x - radius * 0.12f, y - radius * 0.1f, radius * 1.06f), Sketch.Pen(radius * 0.16f, new SKColor(0xFF7E8C94).Faded(0.25f)));
        });
    }

    /// <summary>They rise in a long bow, and grow smaller the higher they are.</summary>
    public static void Rise(Sketch sketch, float size, int count, params SKPoint[] way)
    {
        var (chance, places) = (new Random(count), new List<SKRect>());
        for (var i = 0; i < count; i++)
        {
            // The power below 1 leaves wide gaps at the bottom and narrows them upwards: half of
            // the count is reached at 0.57 of the way.
            var high = MathF.Pow((float)i / count, 0.8f);
            // Half-way up, a lantern has 0.10 + 0.90 * 0.22 = 0.30 of the size. The stray of 0.07
            // of the picture's height does not shrink with it.
            var (at, scale, loose) = (Shapes.Along(way, high), size * (0.10f + 0.90f * MathF.Pow(1 - high, 2.2f)) / 100, sketch.Height * 0.07f);
            var (x, y) = (at.X + loose * (chance.NextSingle() * 2 - 1), at.Y + loose * (chance.NextSingle() * 2 - 1));
            // These lanterns are 102 units high; 150 claims 105 above the foot, where 100 would
            // claim 70.
            if (!HasRoom(places, x, y, 150 * scale)) continue;
            sketch.Canvas.Save();
            sketch.Canvas.Translate(x, y);
            sketch.Canvas.Scale(scale);
            sketch.Canvas.RotateDegrees(16 * (chance.NextSingle() - 0.5f));
            sketch.Glow(Shapes.Circle(0, -40, 70), 55, Flame.Faded(0.4f));
            var paper = Shapes.Path("M-36 -66Q-34 -100 0 -102Q34 -100 36 -66L25 0H-25Z");
            sketch.FillDown(paper, new(0xFFD8602C), new(0xFFF49448), new(0xFFFFD890), new(0xFFFFF6D4));
            sketch.Line("M-12 -101L-8 0M12 -101L8 0", 1.2f, new SKColor(0xFFB04A24).Faded(0.5f));
            // The dark opening lies over the lower edge of the paper, and the flame is painted
            // into it afterwards.
            sketch.Fill(Shapes.Oval(new(-25, -5, 25, 5)), new(0xFF8A3A1C));
            sketch.Glow(Shapes.Oval(new(-12, -14, 12, 2)), 4, new(0xFFFFFBE4));
            sketch.Canvas.Restore();
        }
    }
}
