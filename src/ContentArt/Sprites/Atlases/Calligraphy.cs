/*
 * Draws words as bundles of thin lines. Write finds the scale, sets the letters side by side and
 * passes their strokes to Draw. Draw asks Cut for the middle and edge of the brush at 91 places,
 * then leads each hair along them at its own distance from the middle and lifts it where noise and
 * dryness leave too little ink. Write counts its seeds from 0, so a word gets the same ones
 * whenever it is written; BattleFigures writes its figures twice, the second time as their rim.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Letters as a wide brush writes them: each of its hairs leaves a line, which breaks where the ink runs out.</summary>
static class Calligraphy
{
    /// <summary>A stroke as <see cref="Draw"/> takes it, in a letter 100 high.</summary>
    readonly record struct Stroke(SKPoint[] Way, float[] Widths, float Dryness);

    /// <summary>
    /// Width is how far the next letter moves on, not a limit: the tail of R runs to 136 in a width
    /// of 96. Points and widths are spread separately over the stroke, so their counts may differ.
    /// A letter without an entry makes Write throw.
    /// </summary>
    static readonly Dictionary<char, (float Width, Stroke[] Strokes)> letters = new()
    {
        ['V'] = (76,
        [
            new([new(-3, -2), new(7, 18), new(22, 58), new(35, 99)], [9, 25, 22, 18, 10], 0.55f),
            new([new(34, 98), new(48, 60), new(62, 22), new(90, -14)], [9, 9, 8, 7, 1], 0.9f),
        ]),
        ['A'] = (86,
        [
            new([new(48, -8), new(40, 28), new(22, 72), new(-14, 108)], [8, 14, 15, 10, 1], 0.85f),
            new([new(40, 6), new(50, 36), new(62, 76), new(86, 99)], [6, 13, 21, 26, 2], 0.7f),
            new([new(10, 70), new(34, 62), new(64, 64)], [5, 9, 7, 3], 0.9f),
        ]),
        ['N'] = (86,
        [
            new([new(8, 0), new(11, 40), new(6, 108)], [15, 18, 15, 12, 2], 0.75f),
            new([new(0, 2), new(20, 16), new(50, 68), new(71, 98)], [5, 20, 21, 18, 8], 0.6f),
            new([new(72, 98), new(70, 50), new(78, -16)], [7, 9, 12, 10, 2], 0.9f),
        ]),
        ['T'] = (78,
        [
            new([new(-4, 17), new(14, 10), new(52, 9), new(98, -6)], [10, 23, 14, 16, 2], 1),
            new([new(41, 10), new(44, 50), new(37, 110)], [10, 18, 20, 14, 1], 0.8f),
        ]),
        ['O'] = (98,
        [
            new([new(46, 0), new(14, 18), new(3, 56), new(22, 92), new(56, 97), new(87, 70), new(89, 32), new(66, 6), new(32, 8)],
                [9, 21, 26, 24, 20, 16, 15, 12, 3], 1.15f),
        ]),
        ['R'] = (96,
        [
            new([new(11, -2), new(14, 46), new(8, 110)], [14, 20, 18, 14, 2], 0.8f),
            new([new(-2, 10), new(30, -3), new(62, 9), new(55, 40), new(16, 55)], [6, 14, 18, 16, 3], 0.8f),
            new([new(24, 51), new(46, 72), new(74, 96), new(136, 100)], [6, 15, 23, 18, 1], 1),
        ]),
        ['0'] = (66,
        [
            new([new(32, 0), new(8, 24), new(5, 66), new(26, 98), new(52, 84), new(60, 44), new(50, 10), new(28, 2)],
                [12, 23, 28, 24, 22, 22, 21, 10], 0.4f),
        ]),
        ['1'] = (44,
        [
            new([new(2, 26), new(16, 16), new(32, 0)], [5, 13, 17], 0.3f),
            new([new(30, -2), new(28, 50), new(23, 104)], [17, 28, 26, 23, 6], 0.4f),
        ]),
        ['2'] = (64,
        [
            new([new(6, 24), new(20, 2), new(48, 6), new(48, 36), new(26, 68), new(4, 92)], [11, 22, 26, 24, 18, 13], 0.3f),
            new([new(0, 93), new(24, 86), new(44, 94), new(70, 84)], [15, 24, 22, 5], 0.5f),
        ]),
        ['3'] = (62,
        [
            new([new(6, 14), new(30, -1), new(50, 14), new(40, 36), new(20, 46)], [10, 21, 24, 20, 11], 0.3f),
            new([new(22, 46), new(50, 52), new(54, 78), new(32, 99), new(-2, 90)], [12, 23, 28, 22, 5], 0.5f),
        ]),
        ['4'] = (68,
        [
            new([new(36, -4), new(22, 34), new(4, 64)], [11, 22, 17], 0.3f),
            new([new(0, 68), new(30, 66), new(72, 58)], [16, 22, 7], 0.4f),
            new([new(48, 34), new(47, 64), new(40, 108)], [16, 28, 26, 6], 0.5f),
        ]),
        ['5'] = (62,
        [
            new([new(18, 4), new(14, 24), new(8, 46)], [17, 21, 15], 0.3f),
            new([new(12, 5), new(36, 6), new(66, -5)], [15, 23, 6], 0.5f),
            new([new(8, 46), new(36, 36), new(56, 56), new(46, 86), new(20, 100), new(-4, 92)], [11, 21, 28, 27, 17, 5], 0.5f),
        ]),
        ['6'] = (64,
        [
            new([new(50, -4), new(22, 20), new(5, 58), new(12, 90), new(36, 99), new(56, 80), new(46, 54), new(24, 52), new(10, 68)],
                [6, 21, 28, 27, 24, 22, 18, 13, 6], 0.4f),
        ]),
        ['7'] = (62,
        [
            new([new(0, 12), new(28, 9), new(60, 3)], [11, 24, 18], 0.3f),
            new([new(58, 4), new(40, 42), new(22, 106)], [16, 23, 28, 11], 0.5f),
        ]),
        ['8'] = (62,
        [
            new([new(50, 18), new(30, -1), new(9, 16), new(24, 42), new(50, 64), new(45, 93), new(20, 98), new(6, 76), new(24, 52),
                new(48, 30), new(50, 14)],
                [13, 21, 22, 24, 27, 24, 22, 20, 17, 13], 0.3f),
        ]),
        ['9'] = (62,
        [
            new([new(52, 22), new(32, 0), new(9, 16), new(10, 44), new(32, 52), new(52, 30)], [12, 21, 24, 22, 16, 11], 0.3f),
            new([new(54, 8), new(50, 50), new(28, 106)], [16, 24, 23, 5], 0.5f),
        ]),
    };

    /// <summary>Writes a word that fills the area as far as its shape allows, in its middle.</summary>
    public static void Write(Sketch sketch, string word, SKRect area, SKColor ink)
    {
        var all = word.Sum(static letter => letters[letter].Width);
        // The tighter side decides: in an area of 56 by 88, a 0 of width 66 gets 0.85 from the
        // width, a 1 of width 44 gets 0.88 from the height.
        var scale = Math.Min(area.Height / 100, area.Width / all);
        var (x, y, seed) = (area.MidX - all * scale / 2, area.MidY - 50 * scale, 0);
        foreach (var letter in word)
        {
            foreach (var (way, widths, dryness) in letters[letter].Strokes)
                Draw(sketch, [.. way.Select(point => new SKPoint(x + point.X * scale, y + point.Y * scale))],
                    [.. widths.Select(width => width * scale)], dryness, ink, seed++);
            x += letters[letter].Width * scale;
        }
    }

    /// <summary>Draws one stroke.</summary>
    /// <param name="way">The points through which the brush goes.</param>
    /// <param name="widths">The breadth of the brush at the beginning, then at equal steps of the way.</param>
    /// <param name="dryness">The share of the ink that is gone at the end; below 0 the brush leaves no gaps.</param>
    public static void Draw(Sketch sketch, SKPoint[] way, float[] widths, float dryness, SKColor ink, int seed)
    {
        const int Steps = 90;
        const float Hair = 0.42f;                                        // from one to the next
        // Each hair takes three numbers from chance; one more call would change the look of the
        // hairs after it.
        var (noise, chance) = (new Noise(seed), new Random(seed));
        var spine = Enumerable.Range(0, Steps + 1).Select(step => Cut(way, widths, (float)step / Steps)).ToArray();
        // The widest place sets the count: 28 gives 66 and thus 67 lines, which crowd together
        // where the brush narrows. It has to be at least one Hair wide, as the count is a divisor
        // below.
        var (hairs, length) = ((int)(widths.Max() / Hair), way.Zip(way.Skip(1), SKPoint.Distance).Sum());
        for (var hair = 0; hair <= hairs; hair++)
        {
            var across = 2f * hair / hairs - 1;
            // Grows from 0 for the middle hair to half the breadth at the edges, like a half
            // circle. With a breadth of 28 on a way of 106, the outer hairs start 0.13 of the way
            // later, about 12 steps.
            var tip = widths[1] / length * (1 - MathF.Sqrt(1 - across * across)) / 2;            // the brush is set down on its point
            // At dryness 1 a hair may end as early as step 75; with a negative dryness they run to
            // the end.
            var (first, last) = (Steps * (tip + 0.012f * chance.NextSingle()), Steps * (1 - 0.16f * Math.Max(dryness, 0) * chance.NextSingle()));
            var line = Shapes.Build(path =>
            {
                var isDown = false;
                for (var step = (int)first; step <= last; step++)
                {
                    var (share, (at, side)) = ((float)step / Steps, spine[step]);
                    // Without noise, dryness 1 sinks from 0.88 to 0.26 and so falls below the
                    // limit of 0.42 on its way. The first cloud changes slowly and makes patches
                    // across neighbouring hairs, the second is finer.
                    var wetness = 1 - dryness * (0.12f + 0.62f * share)
                        + 0.8f * noise.Cloud(across * hairs * 0.05f, share * 1.6f, 2)
                        + 0.75f * noise.Cloud(across * hairs * 0.3f + 50, share * 3.5f, 2);
                    var place = new SKPoint(at.X + side.X * across, at.Y + side.Y * across);
                    if (isDown) path.LineTo(place);
                    else path.MoveTo(place);
                    // Decides about the line to the next step, not the one just drawn: after a dry
                    // step comes a MoveTo, which leaves the gap.
                    isDown = wetness > 0.42f;
                }
            });
            // The lines are wider than the distance between them, so they close into one surface
            // where none is lifted.
            sketch.Line(line, Hair * 1.9f, ink.Lighter(0.10f * chance.NextSingle()));
        }
    }

    /// <returns>The middle of the brush at a share of its way, and the way from there to its edge.</returns>
    static (SKPoint At, SKPoint Side) Cut(SKPoint[] way, float[] widths, float share)
    {
        // Where both points coincide the side comes out as zero, and the floor below keeps the
        // division finite.
        var (here, next) = (Shapes.Along(way, share), Shapes.Along(way, share + 0.005f));
        var place = share * (widths.Length - 1);
        // Keeps a pair of widths at the very end: with five, share 1 gives place 4 but from 3, and
        // so the last width. At share 0.6, widths of 14 and 16 give 14.8.
        var from = Math.Min((int)place, widths.Length - 2);
        var half = (widths[from] + (widths[from + 1] - widths[from]) * (place - from)) / 2 / Math.Max(0.0001f, SKPoint.Distance(here, next));
        return (here, new((here.Y - next.Y) * half, (next.X - here.X) * half));
    }
}
