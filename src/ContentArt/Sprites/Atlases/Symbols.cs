/*
 * Builds the outlines of signs by name, from path notation that is joined with And and cut with
 * Without. All maps each name to a function; Find runs it and stretches the result from the field
 * of 32 by 32 to the area asked for. The entries lean on helpers: Area fills a notation, Line
 * turns a stroke into an outline, and Ring, Person and Gear are ready parts. Drawn, Weapon,
 * Crossed and Turned take notation on a field of 100 by 100 but return it in the field of 32, so
 * whatever is added or cut afterwards uses the smaller units.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Plain signs for buttons and marks, each one outline on a field of 32 by 32.</summary>
static class Symbols
{
    /// <summary>
    /// Functions instead of finished paths let one sign use another: Gauntlet looks up Fist when it
    /// is called, while during this initializer All is still null. The steps of an entry run from
    /// left to right and their order shows: Camera cuts a circle of radius 5.5 from its body and
    /// then adds one of 3, which leaves a lens inside a gap; the other way round the lens would be
    /// cut away too. A name written twice raises no error, as the later entry replaces the earlier
    /// one.
    /// </summary>
    static readonly Dictionary<string, Func<SKPath>> All = new()
    {
        ["Arrow"] = () => Line("M12 7L21 16L12 25", 3.4f),
        ["Auto"] = () =>
            Line("M7.5 13A9.5 9.5 0 0 1 24 10.5M24.5 19A9.5 9.5 0 0 1 8 21.5")
            .And(Area("M26.5 5V13.5H18ZM5.5 27V18.5H14ZM13.5 11.5L21 16L13.5 20.5Z")),
        ["Back"] = () => Line("M26 16H9", 3.2f).And(Line("M15 8L7 16L15 24", 3.2f)),
        ["Bag"] = () =>
            Area("M8 12H24L27 26Q27 28 25 28H7Q5 28 5 26Z").And(Line("M11 13V9A5 5 0 0 1 21 9V13", 2.4f))
            .Without(Line("M12 17Q16 21 20 17", 1.8f)),
        ["Bell"] = () =>
            Area("M16 4Q24 5 24 14Q24 20 27 23H5Q8 20 8 14Q8 5 16 4ZM12.5 25H19.5Q19 28.5 16 28.5Q13 28.5 12.5 25Z"),
        ["Boot"] = () => Area("M9 3H19.5V17.5L26 20.5Q29 22 28.5 27.5H9Z").Without(Line("M9 8.3H19.5M9 24H28.5", 1.5f)),
        ["Book"] = () =>
            Area("M4 7Q10 5 15.2 8V26Q10 23 4 25ZM28 7Q22 5 16.8 8V26Q22 23 28 25Z")
            .Without(Line("M7 12Q10 11 12.5 12M7 16Q10 15 12.5 16M25 12Q22 11 19.5 12M25 16Q22 15 19.5 16", 1.4f)),
        ["Calendar"] = () =>
            Area("M5 7H27V27H5Z").And(Line("M10 4V9M22 4V9", 2.6f)).Without(Area("M8 13H24V24H8Z"))
            .And(Area("M11 16H15V20H11Z")),
        ["Camera"] = () =>
            Area("M4 10H10L12 7H20L22 10H28V25H4Z").Without(Shapes.Circle(16, 17, 5.5f)).And(Shapes.Circle(16, 17, 3)),
        ["Chat"] = () =>
            Area("M5 6H27Q29 6 29 8V20Q29 22 27 22H15L8 28V22H5Q3 22 3 20V8Q3 6 5 6Z")
            .Without(Shapes.Circle(10, 14, 1.8f)).Without(Shapes.Circle(16, 14, 1.8f))
            .Without(Shapes.Circle(22, 14, 1.8f)),
        ["Charm"] = () =>
            Line("M16 1.5V5M16 5L21 10L16 15L11 10Z", 2).And(Shapes.Circle(16, 17.5f, 2.6f)).And(Area("M13 20.5H19L20.5 31H11.5Z"))
                .Without(Line("M14.8 23L14.3 31M17.2 23L17.7 31", 1)),
        ["Clock"] = () => Ring(16, 16, 12, 9.4f).And(Line("M16 10V16.5L20.5 19", 2.4f)),
        ["Cloak"] = () =>
            Area("M11.5 3Q16 6.5 20.5 3L24.5 7Q25 18 29 26Q22.5 29.5 16 27.5Q9.5 29.5 3 26Q7 18 7.5 7Z")
            .Without(Line("M12.5 12Q12 20 9.5 27M19.5 12Q20 20 22.5 27M11.5 7.5Q16 10 20.5 7.5", 1.5f)),
        ["Close"] = () => Line("M9 9L23 23M23 9L9 23", 3.4f),
        ["Costume"] = () =>
            Area("M12 3L16 6.5L20 3L29.5 12L25.5 16L21 12.5V14H11V12.5L6.5 16L2.5 12ZM11 15.5H21L27.5 29Q16 31.5 4.5 29Z")
                .Without(Line("M16 7L18.5 13M13 18L10.5 28M19 18L21.5 28", 1.4f)),
        ["Crown"] = () => Area("M5 25L3 10L10.5 15.5L16 6L21.5 15.5L29 10L27 25Z").Without(Area("M7 21H25V22.6H7Z")),
        ["Door"] = () =>
            Area("M7 4H25V28H7Z").Without(Area("M10 7H15.3V28H10ZM16.7 7H22V28H16.7Z"))
            .And(Area("M11.5 9H15.3V28H11.5ZM16.7 9H20.5V28H16.7Z").Without(Shapes.Circle(14, 19, 1))
            .Without(Shapes.Circle(18, 19, 1))),
        ["Edit"] = () => Area("M21 4L28 11L13 26L4 28L6 19Z").Without(Line("M18 8L24 14", 1.8f)),
        ["Exit"] = () => Line("M17 5H7V27H17", 2.8f).And(Line("M13 16H27M21.5 9.5L28 16L21.5 22.5", 2.8f)),
        ["Eye"] = () =>
            Area("M2 16Q9 6.5 16 6.5Q23 6.5 30 16Q23 25.5 16 25.5Q9 25.5 2 16Z").Without(Shapes.Circle(16, 16, 6.5f))
            .And(Shapes.Circle(16, 16, 3.5f)),
        ["Fist"] = () =>
            Area("M7 12Q7 9 10 9H23Q27 9 27 14V19Q27 25 21 26V28H10V25Q6 22 6 17Z")
            .Without(Line("M12 9V15M17 9V15M22 9V15M8 16H19Q21 19 18 20H14", 1.4f)),
        ["Flag"] = () =>
            Line("M7 4V29", 2.8f).And(Area("M8 5Q14 2.5 19 5.5Q23 7.5 28 5.5V18Q23 20 19 18Q14 15.5 8 18Z")),
        ["Friends"] = () => Person(11, 17, 1).And(Person(22, 18, 0.82f).Without(Person(11, 17, 1.22f))),
        ["Gauntlet"] = () => All!["Fist"]().Scaled(0.72f, 0.72f, 16, 16),
        ["Gear"] = Gear,
        ["Gift"] = () =>
            Area("M5 14H15V28H5ZM17 14H27V28H17ZM3.5 8.5H15V12.5H3.5ZM17 8.5H28.5V12.5H17Z")
            .And(Line("M16 8Q9 8 9.5 4.5Q12 2 16 8Q20 2 22.5 4.5Q23 8 16 8", 1.9f)),
        ["Hammer"] = () => Area("M9 5H21Q25 5.5 27 10H21V13H9Z").And(Area("M13 14.5H17.5L18 29H12.5Z")),
        ["Hand"] = () =>
            Line("M11 16V8M15 15V5.5M19 15V6.5M23 16V9.5", 3)
            .And(Area("M9.5 14H24.5V20Q24 28 16 28Q11 28 8 23L4 16.5Q6.5 14 9.5 18Z")),
        ["Hat"] = () => Area("M8.5 19Q8.5 6.5 16 6Q23.5 6.5 23.5 19Q16 21.5 8.5 19Z")
            .And(Area("M2 20.5Q6 19 7.5 20Q16 24 24.5 20Q26 19 30 20.5Q26 27 16 27Q6 27 2 20.5Z")),
        ["Heart"] = () =>
            Area("M16 28Q3 18.5 3.5 11Q4.5 4.5 10.5 4.5Q14.5 5 16 9Q17.5 5 21.5 4.5Q27.5 4.5 28.5 11Q29 18.5 16 28Z"),
        ["Help"] = () =>
            Line("M10.5 11Q10.5 5.5 16 5.5Q21.5 5.5 21.5 10.5Q21.5 13.5 18.5 15.3Q16 17 16 20", 3.4f)
            .And(Shapes.Circle(16, 26, 2.1f)),
        ["Home"] = () =>
            Area("M2 13Q10 10.5 16 4Q22 10.5 30 13L28.5 15.5Q25 15 24.5 15V25H27V28H5V25H7.5V15Q7 15 3.5 15.5Z")
            .Without(Area("M13 17H19V25H13Z")),
        ["Horseshoe"] = () => Line("M9.5 5.5Q2.5 26 16 26.5Q29.5 26 22.5 5.5", 5)
            .Without(Shapes.Circle(8, 11.5f, 1.1f)).Without(Shapes.Circle(8.3f, 18, 1.1f)).Without(Shapes.Circle(24, 11.5f, 1.1f))
            .Without(Shapes.Circle(23.7f, 18, 1.1f)),
        ["Info"] = () => Shapes.Circle(16, 7, 2.4f).And(Area("M11.5 12.5H18V24H21V27H11V24H14V15.5H11.5Z")),
        ["Jump"] = () => Area("M16 3L27 14H20.5V20H11.5V14H5Z").And(Line("M6 25.5Q16 21 26 25.5", 2.8f)),
        ["Lock"] = () =>
            Line("M10.5 15V10.5A5.5 5.5 0 0 1 21.5 10.5V15", 3).And(Area("M7 14H25V28H7Z"))
            .Without(Shapes.Circle(16, 19.5f, 2)).Without(Area("M15.1 20H16.9V24.5H15.1Z")),
        ["Mail"] = () => Area("M3 8L16 18L29 8V25H3Z").And(Area("M4.5 6H27.5L16 15Z")),
        ["Map"] = () => Area("M3 8L11 5V24.5L3 27.5ZM12.4 5L19.6 8V27.5L12.4 24.5ZM21 8L29 5V24.5L21 27.5Z"),
        ["Market"] = () =>
            Area("M4 5H28L30 12Q30 15.5 27 15.5Q24.3 15.5 23.5 13Q22.5 15.5 19.8 15.5Q17 15.5 16 13" +
            "Q15 15.5 12.2 15.5Q9.5 15.5 8.5 13Q7.7 15.5 5 15.5Q2 15.5 2 12ZM5 17.5H27V28H5Z")
            .Without(Area("M9 20H15V25H9ZM18 20H23V28H18Z")),
        ["Mask"] = () =>
            Area("M5 6Q16 1.5 27 6Q28.5 20 16 30Q3.5 20 5 6Z")
                .Without(Area("M8 12Q11.5 9.5 14 13.5Q10.5 15 8 12ZM24 12Q20.5 9.5 18 13.5Q21.5 15 24 12ZM11.5 20.5Q16 23 20.5 20.5Q16 26.5 11.5 20.5Z")),
        ["Menu"] = () => Line("M6 9H26M6 16H26M6 23H26", 3.2f),
        ["Minus"] = () => Line("M7.5 16H24.5", 3.6f),
        ["Mute"] = () => Area("M4 12H9L16 6V26L9 20H4Z").And(Line("M20.5 12.5L27.5 19.5M27.5 12.5L20.5 19.5", 2.6f)),
        ["Necklace"] = () => Line("M6.5 4Q7 18.5 16 19Q25 18.5 25.5 4", 2.2f).And(Area("M16 17L21 23L16 30L11 23Z")),
        ["Party"] = () =>
            Person(16, 15, 1).And(Person(6.8f, 18, 0.72f).Without(Person(16, 15, 1.2f)))
            .And(Person(25.2f, 18, 0.72f).Without(Person(16, 15, 1.2f))),
        ["Pause"] = () => Area("M8 6H13.5V26H8ZM18.5 6H24V26H18.5Z"),
        ["Paw"] = () =>
            Area("M16 15Q23 16 24.5 22Q25 27.5 20 27Q16 25.5 12 27Q7 27.5 7.5 22Q9 16 16 15Z")
            .And(Shapes.Oval(new(8.8f, 4, 14.2f, 12))).And(Shapes.Oval(new(17.8f, 4, 23.2f, 12)))
            .And(Shapes.Oval(new(2.8f, 10, 8, 17))).And(Shapes.Oval(new(24, 10, 29.2f, 17))),
        ["Person"] = () => Person(16, 16, 1.25f),
        ["Play"] = () => Area("M9 5L26 16L9 27Z"),
        ["Plus"] = () => Line("M16 7.5V24.5M7.5 16H24.5", 3.6f),
        ["Pointer"] = () => Area("M30 16L4 28L10 16L4 4Z"),
        ["Point"] = () => Shapes.Circle(16, 16, 12),
        ["Potion"] = () =>
            Area("M12.5 3H19.5V6.5H18.5V12Q26 15.5 26 21.5Q26 28.5 16 28.5Q6 28.5 6 21.5Q6 15.5 13.5 12V6.5H12.5Z")
            .Without(Area("M9.5 19.5Q13 17.5 16 19.5Q19 21.5 22.5 19.5Q22 16.5 17.5 14.5H14.5Q10 16.5 9.5 19.5Z")),
        ["Ranking"] = () =>
            Area("M11.5 10H20.5V28H11.5ZM2.5 17H10V28H2.5ZM22 20H29.5V28H22Z").And(Shapes.Star(16, 5, 5, 4.2f, 1.8f)),
        ["Refresh"] = () => Line("M25 19A9.6 9.6 0 1 1 23.5 9.8", 3).And(Area("M27 4V14H17Z")),
        ["Ring"] = () => Ring(16, 20, 9.5f, 6.6f).And(Area("M11.5 3.5H20.5L23.5 7.5L16 14L8.5 7.5Z")),
        ["Robe"] = () => Area("M11 4L16 8.5L21 4L30 11L25.5 17L22.5 15L24 28H8L9.5 15L6.5 17L2 11Z").Without(Line("M16 9L18.5 18M8.8 19H23.2", 1.6f)),
        ["Run"] = () =>
            Area("M13 5H22L21 15Q23 18 28 19Q30 20 29 25H12Q11 17 13 5Z").And(Line("M2.5 9H9M1.5 15H8M2.5 21H8", 2.2f)),
        ["Scales"] = () =>
            Line("M16 5V27M10 27H22M6 9H26", 2.4f)
            .And(Area("M2 19L6 10L10 19Q10 23 6 23Q2 23 2 19ZM22 19L26 10L30 19Q30 23 26 23Q22 23 22 19Z"))
            .Without(Area("M4.6 18.4L6 14L7.4 18.4ZM24.6 18.4L26 14L27.4 18.4Z")),
        ["Scroll"] = () =>
            Area("M7 8H25V24H7Z").And(Shapes.Box(new(4, 4, 28, 9), 2.5f)).And(Shapes.Box(new(4, 23, 28, 28), 2.5f))
            .Without(Line("M11 13H21M11 16.2H21M11 19.4H17", 1.5f)),
        ["Search"] = () => Ring(13.5f, 13.5f, 9.5f, 6.6f).And(Line("M21 21L27 27", 4)),
        ["Shield"] = () =>
            Area("M16 3Q21 6.5 27.5 6.5Q28.5 21.5 16 29Q3.5 21.5 4.5 6.5Q11 6.5 16 3Z")
            .Without(Area("M16 7.2Q19.5 9.7 24 10Q23.7 20 16 25Z")),
        ["Shop"] = () =>
            Area("M12 10Q16 12 20 10Q27 15.5 27 22Q27 28.5 16 28.5Q5 28.5 5 22Q5 15.5 12 10Z" +
            "M11 4Q13.5 6 16 4Q18.5 6 21 4L19.8 8.3Q16 10 12.2 8.3Z").Without(Shapes.Circle(16, 19.5f, 4.6f))
            .And(Shapes.Circle(16, 19.5f, 3.2f).Without(Area("M14.8 18.3H17.2V20.7H14.8Z"))),
        ["Skull"] = () =>
            Area("M16 3Q27.5 3.5 27.5 14.5Q27.5 19.5 23.5 21.5V27.5H8.5V21.5Q4.5 19.5 4.5 14.5Q4.5 3.5 16 3Z")
            .Without(Shapes.Circle(11, 14.5f, 3.2f)).Without(Shapes.Circle(21, 14.5f, 3.2f))
            .Without(Area(
            "M16 17.5L18 21.5H14ZM12.6 24H13.9V27.5H12.6ZM15.4 24H16.6V27.5H15.4ZM18.1 24H19.4V27.5H18.1Z")),
        ["Sound"] = () =>
            Area("M4 12H9L16 6V26L9 20H4Z").And(Line("M20 12Q22.3 16 20 20M24 8.5Q28.5 16 24 23.5", 2.5f)),
        ["Star"] = () => Shapes.Star(16, 17, 5, 13.5f, 5.8f),
        ["Target"] = () =>
            Ring(16, 16, 10, 7.5f).And(Line("M16 2.5V9M16 23V29.5M2.5 16H9M23 16H29.5", 2.5f))
            .And(Shapes.Circle(16, 16, 2)),
        ["Trash"] = () =>
            Area("M7 11H25L23.5 28.5H8.5ZM4.5 6.5H12V4H20V6.5H27.5V9.5H4.5Z")
            .Without(Line("M12.5 14.5L13 25M19.5 14.5L19 25", 1.7f)),
        ["Unlock"] = () =>
            Line("M10.5 15V9.5A5.5 5.5 0 0 1 21 7.5", 3).And(Area("M7 14H25V28H7Z"))
            .Without(Shapes.Circle(16, 19.5f, 2)).Without(Area("M15.1 20H16.9V24.5H15.1Z")),
        ["Wings"] = () =>
            Area("M14.5 25Q11 24 10.5 20Q6 20 5.5 15.5Q1.5 14 1.5 5Q8 10 14.5 12ZM17.5 25Q21 24 21.5 20Q26 20 26.5 15.5Q30.5 14 30.5 5Q24 10 17.5 12Z"),

        ["Lotus"] = () =>
            Drawn("M50 14Q62 30 50 58Q38 30 50 14ZM26 26Q45 32 48 60Q27 52 26 26ZM74 26Q55 32 52 60Q73 52 74 26Z" +
            "M10 44Q32 42 46 64Q22 68 10 44ZM90 44Q68 42 54 64Q78 68 90 44ZM22 72Q50 62 78 72Q50 92 22 72Z"),
        ["Moon"] = () =>
            Before(Drawn("M58 12A38 38 0 1 0 88 58A30 30 0 1 1 58 12Z"),
                Drawn("M66 22L72 30L46 74L34 86L38 70Z").And(Drawn("M28 62L46 74L43 79L25 67Z"))),
        ["Flame"] = () =>
            Drawn("M52 8Q58 26 72 40Q86 56 76 74Q68 90 50 92Q32 90 24 74Q17 56 31 42Q33 52 40 54Q36 28 52 8Z")
            .Without(Drawn("M52 46Q48 58 41 66Q35 78 50 84Q65 80 61 66Q54 60 52 46Z")),
        ["Traveller"] = () =>
            Drawn("M50 16Q64 36 92 48Q70 56 50 56Q30 56 8 48Q36 36 50 16Z" +
            "M18 64Q40 72 62 64Q78 60 84 68Q72 66 62 71Q38 80 18 64Z" +
            "M28 78Q46 86 66 78Q60 90 44 88Q34 86 28 78Z"),
        ["Blossom"] = () => Turned(5, "M50 48Q34 30 50 8Q66 30 50 48Z").Without(Shapes.Circle(16, 16, 2.6f)),
        ["Bolt"] = () => Drawn("M58 4L22 56H46L38 96L78 40H54Z"),
        ["Leaf"] = () => Drawn("M14 88Q10 30 86 10Q88 76 34 78Z").Without(Line("M5 27L24 8", 1.6f)),
        ["Mountain"] = () =>
            Drawn("M4 84L34 28L48 54L62 16L96 84Z").Without(Line("M8 17L11 20L14 17M16.5 12L20 16L23.5 12", 1.5f)),
        ["Sun"] = () => Turned(12, "M46 22L50 4L54 22Z").And(Shapes.Circle(16, 16, 7.6f)),
        ["Taiji"] = () =>
            Shapes.Circle(16, 16, 13.5f)
            .Without(Drawn("M50 10.5A39.5 39.5 0 0 1 50 89.5A19.7 19.7 0 0 1 50 50A19.7 19.7 0 0 0 50 10.5Z")
            .Without(Shapes.Circle(16, 22.4f, 2.3f))).Without(Shapes.Circle(16, 9.6f, 2.3f))
            .And(Ring(16, 16, 14.4f, 13)),
        ["Wave"] = () => Drawn("M6 80Q4 30 44 18Q78 12 84 40Q84 58 66 56Q72 44 60 38Q40 36 40 58Q44 76 94 74L92 86H8Z"),

        ["Sword"] = () => Weapon("M50 6L55 14V62H64V68H54V88H46V68H36V62H45V14Z", 40),
        ["Saber"] = () => Weapon("M58 6Q62 38 56 62H64V68H54V88H46V68H38V62H46Q48 34 44 20Q48 12 58 6Z", 40),
        ["TwinBlades"] = () => Crossed("M58 6Q62 38 56 62H64V68H54V88H46V68H38V62H46Q48 34 44 20Q48 12 58 6Z"),
        ["GreatSabre"] = () => Weapon("M66 -4Q68 38 56 70H63V75H55V100H47V75H40V70H47Q55 38 57 6Q61 -2 66 -4Z", 40),
        ["Lute"] = () =>
            Weapon("M47 4H53V38Q54 46 62 52Q74 64 68 80Q60 92 50 92Q40 92 32 80Q26 64 38 52Q46 46 47 38Z", 38)
            .Without(Shapes.Circle(11.6f, 21.4f, 2)),
        ["PoleBlade"] = () => Weapon("M58 2Q72 18 58 34L53 42V96H47V42L42 30L48 28Q44 12 58 2Z", 40),
        ["Spear"] = () => Weapon("M50 0L58 20L53 32V98H47V32L42 20Z", 42),
        ["Zither"] = () => Weapon("M38 0Q50 -4 62 0L64 94Q50 100 36 94Z", 40)
            .Without(Weapon("M43 10H45.5V86H43ZM48.8 10H51.2V86H48.8ZM54.5 10H57V86H54.5Z", 40)),
    };

    /// <summary>
    /// Lets a caller ask first, since Find throws a KeyNotFoundException for a name that is not in
    /// All. Case counts: "arrow" is not found where "Arrow" is.
    /// </summary>
    public static bool Has(string name) => All.ContainsKey(name);

    /// <summary>
    /// Width and height are scaled each on its own, so an area that is not square stretches the
    /// sign. For an area 64 wide and 48 high at 10, 20 the factors are 2 and 1.5, and the middle of
    /// the field, 16, 16, lands at 42, 44. Scaling has to come before moving, or the offset would
    /// be multiplied as well. Each call builds the outline again with its joins and cuts.
    /// </summary>
    public static SKPath Find(string name, SKRect area) =>
        All[name]().Scaled(area.Width / 32, area.Height / 32).Moved(area.Left, area.Top);

    static SKPath Area(string notation)
    {
        var path = Shapes.Path(notation);
        // With winding, contours that overlap and run the same way stay filled where they meet,
        // while even-odd would leave a hole there. Contours that run opposite ways still cancel
        // out where they overlap, so a mirrored copy within one string must not lie over its
        // partner. Holes are cut with Without, which does not depend on direction.
        path.FillType = SKPathFillType.Winding;
        return path;
    }

    /// <summary>An outline drawn on a field of 100 by 100.</summary>
    static SKPath Drawn(string notation) => Area(notation).Scaled(0.32f, 0.32f);

    /// <summary>
    /// The turn is in degrees around the middle of the field, and the enlargement keeps that middle
    /// in place. A slanted weapon may be longer than the field: the sword runs from 6 to 88, which
    /// is 26.2 units after Drawn and 32.8 after scaling, yet at 40 degrees its length takes only
    /// about 25 in height. Parts that belong together need the same turn, as the body of Zither and
    /// the slots cut from it. The hole of Lute is given in the finished field, so it has to be
    /// moved by hand if the turn changes.
    /// </summary>
    static SKPath Weapon(string notation, float turn) =>
        Drawn(notation).Turned(turn, 16, 16).Scaled(1.25f, 1.25f, 16, 16);

    static SKPath Crossed(string notation)
    {
        // The blade from 6 to 88 comes to 30.2 units here, against 32.8 in Weapon.
        var weapon = Drawn(notation).Turned(40, 16, 16).Scaled(1.15f, 1.15f, 16, 16);
        // A width factor of -1 around 16 mirrors the weapon: x becomes 32 - x, so 20 goes to 12.
        // The first weapon is still needed for the join, so the mirrored one has to be a path of
        // its own. Both become one outline, without the gap that Before would leave where they
        // cross.
        return weapon.And(weapon.Scaled(-1, 1, 16, 16));
    }

    /// <summary>One outline before another, with a gap around it.</summary>
    static SKPath Before(SKPath behind, SKPath shape) =>
        behind.Without(shape.And(Sketch.Pen(2.4f, SKColors.Black).GetFillPath(shape) ?? shape)).And(shape);

    /// <summary>A part drawn several times around the middle.</summary>
    static SKPath Turned(int times, string notation) => Enumerable.Range(0, times)
        .Select(i => Drawn(notation).Turned(360f * i / times, 16, 16))
        .Aggregate((all, part) => all.And(part));

    /// <summary>
    /// GetFillPath gives the outline around the stroke, because And and Without work on areas and a
    /// bare line has none. Half of the thickness falls on each side: Minus runs along y 16 with 3.6
    /// and covers 14.2 to 17.8. The colour of the pen has no effect, as only the shape is used.
    /// When no outline comes back, an empty path takes its place, so the sign loses this part
    /// without an error. Coordinates and thickness are in the field of 32 even beside a Drawn
    /// shape, as in Leaf.
    /// </summary>
    static SKPath Line(string notation, float thickness = 2.6f) =>
        Sketch.Pen(thickness, SKColors.Black).GetFillPath(Shapes.Path(notation)) ?? new SKPath();

    /// <summary>
    /// The band lies inside the outer radius and is outer minus inner wide: 12 and 9.4 in Clock
    /// give 2.6, the default thickness of Line. Inner has to be the smaller one, or nothing is
    /// left.
    /// </summary>
    static SKPath Ring(float x, float y, float outer, float inner) =>
        Shapes.Circle(x, y, outer).Without(Shapes.Circle(x, y, inner));

    /// <summary>
    /// Head and shoulders are drawn around 0, 0, from -9.9 at the top to 9.6 at the bottom, with a
    /// gap of 1.5 between them. Size is applied before the move, so x and y stay the point around
    /// which the figure grows: size 1.25 at 16, 16 reaches from about 3.6 to 28. Friends and Party
    /// rely on this when they cut a larger copy of the front figure, 1.22 or 1.2 instead of 1, out
    /// of the one behind, which leaves an even-looking gap.
    /// </summary>
    static SKPath Person(float x, float y, float size) =>
        Shapes.Circle(0, -5.5f, 4.4f).And(Area("M-8.4 9.6Q-8.6 0.4 0 0.4Q8.6 0.4 8.4 9.6Z")).Scaled(size, size)
            .Moved(x, y);

    static SKPath Gear()
    {
        // The disc reaches 9.4 from the middle, beyond the feet of the teeth at 8.5, so that both
        // overlap and join without a seam.
        var gear = Shapes.Circle(16, 16, 9.4f);
        // Steps of 45 degrees give eight teeth, from 0 to 315; 360 would repeat the first. The
        // notation holds the tooth that points up, from y 7.5 to 3, which is 8.5 to 13 from the
        // middle. Another step has to divide 360, or the last gap would differ from the others.
        for (var turn = 0; turn < 360; turn += 45)
            gear = gear.And(Area("M13.6 7.5L14.3 3H17.7L18.4 7.5Z").Turned(turn, 16, 16));
        // The hole leaves a rim 5.2 wide, between 4.2 and 9.4.
        return gear.Without(Shapes.Circle(16, 16, 4.2f));
    }
}
