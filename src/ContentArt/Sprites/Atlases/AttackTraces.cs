/*
 * Yields the paths of an attack from two separate choices. Sweeps turns the number of the attack
 * into curved movements, some of them copies that Around rotates about the middle of the field. Of
 * hands each movement to Water, Dusk or Ember, the last for any people but 1 and 2. These place
 * strokes and ornaments along it with At and Aside, at distances that follow its Thickness.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The traces of attacks on a field of 100 by 100, for each people in its own hand.</summary>
static class AttackTraces
{
    /// <summary>One movement of the weapon: from a point over a second one, which bends it, to the third.</summary>
    readonly record struct Sweep(SKPoint From, SKPoint Over, SKPoint To, float Thickness)
    {
        /// <summary>
        /// A quadratic Bézier curve: at 0.5 it weighs From, Over and To by 0.25, 0.5 and 0.25, so
        /// it bends towards Over without reaching it. Shares outside 0 to 1 run on past the ends,
        /// which Aside and Water use.
        /// </summary>
        public SKPoint At(float share)
        {
            var rest = 1 - share;
            return new(rest * rest * From.X + 2 * rest * share * Over.X + share * share * To.X,
                rest * rest * From.Y + 2 * rest * share * Over.Y + share * share * To.Y);
        }

        /// <summary>The direction to the left of the way, one unit long.</summary>
        public SKPoint Aside(float share)
        {
            // The floor of 0.001 keeps a sweep without length from dividing by zero. As y points
            // down, a way to the right gives (0, -1), which is up.
            var (before, after) = (At(share - 0.02f), At(share + 0.02f));
            var length = Math.Max(SKPoint.Distance(before, after), 0.001f);
            return new((after.Y - before.Y) / length, (before.X - after.X) / length);
        }

        public SKPath Brush(float first, float middle, float last, float aside = 0)
        {
            // A lambda in a struct cannot capture this, hence the copy.
            var sweep = this;
            return Shapes.Brush([.. Enumerable.Range(0, 6).Select(step => sweep.At(step / 5f) + Times(sweep.Aside(step / 5f), aside))],
                first, middle, last);
        }
    }

    /// <param name="step">The number of the attack among a weapon's ten, from 0.</param>
    public static IEnumerable<SKPath> Of(int people, int step) => Sweeps(step).SelectMany(sweep => people switch
    {
        1 => Water(sweep),
        2 => Dusk(sweep),
        _ => Ember(sweep),
    });

    static IEnumerable<SKPath> Water(Sweep sweep)
    {
        yield return sweep.Brush(1, sweep.Thickness, 2);
        yield return sweep.Brush(0.5f, sweep.Thickness * 0.25f, 0.5f, aside: sweep.Thickness * 0.95f);
        // The drop at 1.06 lies past the end of the stroke.
        foreach (var (share, aside, size) in new[] { (0.95f, 0.9f, 0.26f), (0.80f, 1.35f, 0.18f), (1.06f, 0.2f, 0.2f) })
            if (sweep.At(share) + Times(sweep.Aside(share), sweep.Thickness * aside) is var drop)
                yield return Shapes.Circle(drop.X, drop.Y, sweep.Thickness * size);
    }

    static IEnumerable<SKPath> Dusk(Sweep sweep)
    {
        yield return sweep.Brush(0.5f, sweep.Thickness * 0.45f, 0.5f, aside: sweep.Thickness * 0.45f);
        yield return sweep.Brush(0.5f, sweep.Thickness * 0.45f, 0.5f, aside: -sweep.Thickness * 0.45f);
        // The petal is drawn around the origin, 10 high, so it has to be scaled and turned before
        // it is moved to its place.
        foreach (var (share, aside, turn) in new[] { (0.88f, 1.5f, 40f), (0.35f, -1.5f, -30f) })
            if (sweep.At(share) + Times(sweep.Aside(share), sweep.Thickness * aside) is var petal)
                yield return Shapes.Path("M0 -5Q4.5 -1 0 5Q-4.5 -1 0 -5Z").Scaled(sweep.Thickness / 10, sweep.Thickness / 10)
                    .Turned(turn, 0, 0).Moved(petal.X, petal.Y);
    }

    static IEnumerable<SKPath> Ember(Sweep sweep)
    {
        var fire = sweep.Brush(0.5f, sweep.Thickness * 0.75f, 0.5f);
        // Aims at 13 units between flames, within limits: a sweep 98 long gets 0.16 and five
        // flames, one 28 long gets 0.4 and two.
        var apart = Math.Clamp(13 / SKPoint.Distance(sweep.From, sweep.To), 0.16f, 0.4f);
        for (var share = apart; share < 0.95f; share += apart)
        {
            // The tip lies 0.16 of the way behind the root, so flames lean back against the
            // movement, and it reaches further out the later they stand.
            var (root, tip) = (sweep.At(share), sweep.At(share - 0.16f) + Times(sweep.Aside(share), sweep.Thickness * (1.1f + 0.5f * share)));
            var bow = sweep.At(share + 0.03f) + Times(sweep.Aside(share), sweep.Thickness * 0.7f);
            fire = fire.And(Shapes.Brush([root, bow, tip], sweep.Thickness * 0.7f, sweep.Thickness * 0.45f, 0));
        }
        return [fire];
    }

    /// <summary>
    /// Numbers other than 0 to 8 take the last case. In case 5 the remainder staggers the heights:
    /// x of 14, 30 and 46 begins at 8, 24 and 16.
    /// </summary>
    static IEnumerable<Sweep> Sweeps(int step) => step switch
    {
        0 => [new(new(12, 80), new(18, 14), new(90, 20), 12)],
        1 => [new(new(10, 76), new(30, 20), new(90, 22), 9), new(new(90, 78), new(70, 20), new(10, 22), 9)],
        2 => [new(new(16, 62), new(4, 20), new(46, 14), 7), new(new(54, 12), new(96, 14), new(88, 50), 7),
            new(new(84, 62), new(72, 96), new(34, 86), 7)],
        3 => Around(3, new(new(56, 44), new(66, 8), new(94, 34), 9)),
        4 => Around(8, new(new(50, 34), new(51, 20), new(50, 6), 6)),
        5 => from x in new[] { 14f, 30, 46, 62, 78 } select new Sweep(new(x + 10, 6 + x * 7 % 24), new(x + 6, 40), new(x - 6, 66 + x * 7 % 24), 6),
        6 => from size in new[] { 18f, 28, 38 } select new Sweep(new(50 - size, 50 + size * 0.5f), new(50 - size * 0.5f, 50 - size * 1.5f),
            new(50 + size, 50 - size * 0.4f), 6),
        7 => Around(5, new(new(50, 46), new(58, 14), new(86, 20), 8)),
        8 => [new(new(6, 90), new(20, 60), new(46, 56), 10), new(new(34, 70), new(40, 36), new(72, 40), 10),
            new(new(58, 52), new(66, 16), new(96, 8), 10)],
        _ => [.. Around(10, new(new(50, 30), new(55, 16), new(52, 4), 6)), .. Around(4, new(new(28, 50), new(28, 28), new(50, 28), 5))],
    };

    static IEnumerable<Sweep> Around(int count, Sweep first) => Enumerable.Range(0, count).Select(i =>
    {
        // Copy 0 keeps its place; with a count of 3 the others turn by 120 and 240 degrees.
        var turn = SKMatrix.CreateRotationDegrees(360f * i / count, 50, 50);
        return first with { From = turn.MapPoint(first.From), Over = turn.MapPoint(first.Over), To = turn.MapPoint(first.To) };
    });

    static SKPoint Times(SKPoint point, float by) => new(point.X * by, point.Y * by);
}
