/*
 * Builds the outline for a skill's sprite from the name in its row. Find picks the name, looks it
 * up among the figures here and otherwise turns to the common symbols. The figures are put
 * together from small helpers for areas, circles, brush strokes and repeated parts, which And,
 * Without and Within join, cut and limit. The result is a bare path in a field of 100 by 100;
 * colour and size are left to the caller.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The figures after which attacks are named, on a field of 100 by 100. One knows them at the size of a thumb.</summary>
static class SkillFigures
{
    /// <summary>
    /// The values are functions, so a path is built only when a sprite asks for it, and each call
    /// builds its own. The order of steps within a figure matters, since what is added after a cut
    /// remains: the owl loses two circles of radius 14 for its eyes, then gets pupils of radius 7
    /// back. In "Scales" each scale first cuts a circle of 26 and then adds one of 23, which leaves
    /// a gap of 3 around it and lets later scales lie over earlier ones.
    /// </summary>
    static readonly Dictionary<string, Func<SKPath>> All = new()
    {
        ["Bat"] = () =>
            Area("M50 42L43 28L45 44Q30 20 2 30Q13 40 14 58Q25 50 33 62Q41 57 50 78Q59 57 67 62Q75 50 86 58Q87 40 98 30Q70 20 55 44L57 28Z"),
        ["Chord"] = () => Strokes(4, 5, i => [new(14 + i * 7, 88), new(30 + i * 13, 54 - i * 4), new(62 + i * 9, 10 + i * 9)]),
        ["Claws"] = () => Strokes(3, 13, i => [new(34 + i * 22, 8 + i * 4), new(22 + i * 23, 46), new(6 + i * 22, 90 - i * 4)]),
        ["Cloud"] = () => Circle(30, 54, 17).And(Circle(52, 40, 22)).And(Circle(72, 54, 16)).And(Shapes.Box(new(8, 52, 94, 70), 9))
            .And(Shapes.Box(new(24, 76, 74, 84), 4))
            .Without(Spiral(52, 46, 12)),
        ["Comet"] = () => Shapes.Star(68, 30, 5, 25, 11, 12)
            .And(Strokes(3, 9, i => [new(52 - i * 3, 36 + i * 8), new(34 - i * 4, 54 + i * 10), new(4 + i * 12, 76 + i * 8)])),
        ["Crane"] = () => Area("M52 60Q44 36 10 18Q8 30 20 40Q10 40 4 36Q10 56 34 62Q42 66 48 67Q40 78 26 94Q44 86 56 69Q66 62 69 48Q72 36 82 28L98 27Q88 17 76 20Q64 27 60 46Q64 22 54 2Q43 16 47 38Z"),
        ["Crescent"] = () => Area("M16 14A46 46 0 1 0 92 62A42 42 0 0 1 16 14Z"),
        ["Crossing"] = () => Strokes(2, 17, i => [new(i == 0 ? 8 : 92, 86), new(i == 0 ? 40 : 60, 40), new(i == 0 ? 90 : 10, 10)]),
        ["Drop"] = () => Area("M50 6Q80 46 80 62A30 30 0 1 1 20 62Q20 46 50 6Z").Without(Brush(9, new(6, 84), new(46, 58), new(96, 34))),
        ["Eclipse"] = () => Shapes.Star(50, 50, 14, 48, 34).Without(Circle(54, 47, 26)),
        ["Feather"] = () => Area("M90 6Q96 52 56 76L46 72L48 81Q36 88 24 86L10 96L18 78Q16 64 22 54L30 58L28 44Q46 14 90 6Z")
            .Without(Brush(4, new(14, 92), new(44, 56), new(76, 22))),
        ["Fists"] = () => Symbol("Fist", 2, 6, 50).And(Symbol("Fist", 48, 2, 46)).And(Symbol("Fist", 26, 46, 52)),
        ["Fire Ring"] = () => Around(8, Symbol("Flame", 36, -2, 28)),
        ["Flames"] = () => Symbol("Flame", -2, 32, 50).And(Symbol("Flame", 50, 34, 50)).And(Symbol("Flame", 18, 2, 66)),
        ["Gate"] = () => Area("M4 18Q50 12 96 18L90 32H10ZM18 42H82V50H18ZM22 30H33V94H22ZM67 30H78V94H67Z"),
        ["Jade"] = () => Circle(50, 50, 43).Without(Circle(50, 50, 17)).Without(Spiral(50, 50, 30)),
        ["Kiln"] = () => Area("M8 94V48A42 42 0 0 1 92 48V94H76V50A26 26 0 0 0 24 50V94Z").And(Symbol("Flame", 27, 46, 46)),
        ["Lake Moon"] = () => Circle(50, 32, 25)
            .And(Strokes(3, 8, i => [new(8 + i * 10, 68 + i * 12), new(50, 65 + i * 12), new(92 - i * 10, 68 + i * 12)])),
        ["Needle"] = () => Area("M82 4Q66 46 22 88L6 96L13 80Q52 36 82 4Z").And(Brush(7, new(40, 90), new(72, 62), new(92, 26)))
            .And(Brush(7, new(8, 58), new(36, 28), new(68, 6))),
        ["Note"] = () => Area("M40 14L84 4V66H75V26L49 32V78H40Z").And(Shapes.Oval(new(20, 64, 49, 88))).And(Shapes.Oval(new(55, 54, 84, 78))),
        ["Owl"] = () => Area("M14 6Q30 18 50 18Q70 18 86 6Q96 58 50 96Q4 58 14 6Z").Without(Circle(33, 42, 14)).Without(Circle(67, 42, 14))
            .And(Circle(33, 42, 7)).And(Circle(67, 42, 7))
            .Without(Area("M44 58H56L50 72Z")),
        ["Ox"] = () => Area("M10 12Q14 40 36 40H64Q86 40 90 12Q102 48 72 56L64 86Q50 98 36 86L28 56Q-2 48 10 12Z")
            .Without(Circle(40, 60, 4)).Without(Circle(60, 60, 4)),
        ["Pagoda"] = () =>
            Area("M50 2L60 18Q70 26 82 27L78 34H70V44Q82 52 92 53L88 61H78V72H98V94H58V76H42V94H2V72H22V61H12L8 53Q18 52 30 44V34H22L18 27Q30 26 40 18Z"),
        ["Palm"] = () => Symbol("Hand", 2, 2, 96),
        ["Rain"] = () => Strokes(7, 7,
            i => [new(20 + i * 13, 6 + i * 29 % 40), new(14 + i * 13, 28 + i * 29 % 40), new(6 + i * 13, 52 + i * 29 % 40)]),
        ["River"] = () => Strokes(3, 11, i => [new(62 + i * 13, 4), new(16 + i * 17, 34), new(70 + i * 10, 60), new(12 + i * 26, 96)]),
        ["Rock"] = () => Area("M8 90L4 56L24 22L46 8L40 34L50 50L38 68L44 90ZM54 90L50 70L62 50L53 34L60 10L82 26L97 60L90 90Z"),
        ["Scales"] = () => new[] { (28, 66), (72, 66), (50, 40), (6, 40), (94, 40), (28, 14),
            (72, 14) }.Aggregate(new SKPath(), static (all, place) =>
            all.Without(Circle(place.Item1, place.Item2, 26)).And(Circle(place.Item1, place.Item2, 23))).Within(Circle(50, 48, 46)),
        ["Serpent"] = () => Brush(16, new(8, 84), new(42, 92), new(58, 66), new(28, 46), new(48, 18), new(74, 26))
            .And(Area("M62 14Q86 8 96 32L80 42Q66 40 62 14Z")),
        ["Stars"] = () => new[] { (12, 20, 10), (32, 28, 9), (48, 42, 9), (62, 56, 10), (60, 82, 9), (88, 84, 10), (90, 58, 13) }
            .Aggregate(Sketch.Pen(2.5f, SKColors.Black)
                .GetFillPath(Shapes.Path("M12 20L32 28L48 42L62 56L60 82L88 84L90 58L62 56"))!, static (all, star) =>
                all.And(Shapes.Star(star.Item1, star.Item2, 4, star.Item3 * 1.3f, star.Item3 * 0.5f))),
        ["Sunset"] = () => Area("M18 58A32 32 0 0 1 82 58Z")
            .And(Strokes(3, 8, i => [new(4 + i * 11, 69 + i * 11), new(50, 66 + i * 11), new(96 - i * 11, 69 + i * 11)]))
            .And(new[] { -72, -36, 0, 36, 72 }.Aggregate(new SKPath(),
                static (all, turn) => all.And(Area("M46 18L50 0L54 18Z").Turned(turn, 50, 58)))),
        ["Swallow"] = () => Area("M2 28Q32 26 47 42Q60 18 98 6Q84 38 64 56L96 92Q68 80 55 68Q50 82 32 98Q38 78 39 62Q22 50 2 28Z"),
        ["Swords"] = () => new[] { (18, 4), (42, 22), (66, 2), (88, 26) }.Aggregate(new SKPath(), static (all, place) =>
            all.And(Area("M-2.5 0H2.5V12H10V17H5V58L0 70L-5 58V17H-10V12H-2.5Z").Moved(place.Item1, place.Item2))),
        ["Thread"] = () => Brush(10, new(4, 62), new(34, 84), new(68, 48), new(48, 14), new(26, 42), new(58, 80), new(96, 50)),
        ["Tree"] = () => Area("M44 96Q49 66 46 52L26 36L29 31L47 43L48 12H53L54 38L72 22L76 27L55 50Q54 70 62 96Z").And(Circle(24, 28, 15))
            .And(Circle(50, 13, 13)).And(Circle(77, 22, 16)),
        ["Whirl"] = () => Around(3, Brush(19, new(50, 46), new(72, 30), new(62, 4))).And(Around(3, Brush(8, new(60, 58), new(92, 52), new(92, 22)))),
        ["Willow"] = () => Strokes(6, 7, i => [new(50, 6), new(50 + (i - 2.5f) * 24, 18), new(50 + (i - 2.5f) * 18, 94 - Math.Abs(i - 2.5f) * 12)]),
        ["Wolf"] = () => Area("M12 2L34 26H66L88 2L92 48L70 66L60 94H40L30 66L8 48Z")
            .Without(Area("M22 44L42 54L30 58ZM78 44L58 54L70 58ZM43 82H57L50 90Z")),
    };

    /// <summary>The figure of a row: one of these, or a symbol.</summary>
    public static SKPath Find(SpriteRow row)
    {
        // A row for many sprites lists its figures with slashes, and the position selects one: in
        // "Bat/Owl/Palm", position 1 is "Owl". A list shorter than the row's sprites gives null
        // here, and so an error that names the source.
        var name = row.Detail.Split('/')
            .ElementAtOrDefault(row.Position) ?? throw new ContentError($"{row.Source}: the sprite {row.Name} has no figure");
        // Figures win over symbols of the same name. The copy of the row holds just the selected
        // name, because SpriteRow.Symbol reads the whole detail. That way also allows a direction,
        // as in "Arrow left", and complains about unknown names; a figure's name has to match
        // exactly.
        return All.TryGetValue(name, out var figure) ? figure() : (row with { Detail = name }).Symbol(new(0, 0, 100, 100));
    }

    /// <summary>
    /// Places a symbol in a square with its upper left corner at x and y. It skips the directions
    /// and the error message of SpriteRow.Symbol, so the names used above must exist.
    /// </summary>
    static SKPath Symbol(string name, float x, float y, float size) => Symbols.Find(name, SKRect.Create(x, y, size, size));

    static SKPath Area(string notation)
    {
        var path = Shapes.Path(notation);
        // With this rule, pieces of one notation that run the same way round stay filled where
        // they overlap. The beam of "Gate" crosses both posts, and an even-odd rule would punch
        // holes there.
        path.FillType = SKPathFillType.Winding;
        return path;
    }

    static SKPath Circle(float x, float y, float radius) => Shapes.Circle(x, y, radius);

    /// <summary>
    /// Passes a fifth, the whole and a tenth of the thickness as the three widths: 3.2, 16 and 1.6
    /// for the body of "Serpent".
    /// </summary>
    static SKPath Brush(float thickness, params SKPoint[] way) => Shapes.Brush(way, thickness * 0.2f, thickness, thickness * 0.1f);

    /// <summary>
    /// Asks for the points of each stroke by its index from 0 and joins the strokes into one path.
    /// For "Crossing", index 0 starts at (8, 86) and index 1 mirrors it from (92, 86).
    /// </summary>
    static SKPath Strokes(int count, float thickness, Func<int, SKPoint[]> way) =>
        Enumerable.Range(0, count).Aggregate(new SKPath(), (all, i) => all.And(Brush(thickness, way(i))));

    /// <summary>
    /// The part must already stand in its first place, since copies are turned about the middle of
    /// the field, (50, 50). Eight flames stand 45 degrees apart, three whirls 120. The float in
    /// 360f keeps the angle exact for counts that don't divide 360.
    /// </summary>
    static SKPath Around(int count, SKPath part) =>
        Enumerable.Range(0, count).Aggregate(new SKPath(), (all, i) => all.And(part.Turned(360f * i / count, 50, 50)));

    /// <summary>
    /// Nine points move outwards from the centre in even steps, each 0.95 radians further round,
    /// which makes about 1.2 turns. Size is the distance of the last point: for "Jade", with 30,
    /// the steps are 3.75 and the brush is 8.4 thick. The figures above use it to cut.
    /// </summary>
    static SKPath Spiral(float x, float y, float size) =>
        Brush(size * 0.28f, [.. Enumerable.Range(0, 9)
            .Select(i => new SKPoint(x + size * i / 8 * MathF.Cos(i * 0.95f), y + size * i / 8 * MathF.Sin(i * 0.95f)))]);
}
