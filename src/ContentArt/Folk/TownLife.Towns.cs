/*
 * Lays out three towns in one static table: people who stand in place, lists of spots, and extras
 * such as doves and walks. Helpers in the class's other file turn a centre and a yaw into posts;
 * those that return several are spread into the flat list, those that return one stand bare. The
 * walk helpers are used alike. The table is built once, when the class initialises. Static fields
 * in different files of a partial class have no fixed order of initialisation, so the helpers must
 * not read such fields; Revellers and Passers are computed properties and can be read at that
 * moment.
 */
namespace Vantor.ContentArt.Folk;

/// <summary>The people of each town and their places.</summary>
public sealed partial class TownLife
{
    /// <summary>
    /// Coordinates do more than place people, for some helpers also derive who appears, and when,
    /// from them. AtFeast at (8.5, 67.5) gives 8.5 * 2.3 + 67.5 * 1.1 = 93.8, cut to 93, and 93 % 5
    /// picks pair 3, Wayfarer and Waver; with z at 67.7 the sum is 94.02 and the pair becomes
    /// Housewife and Day labourer. AtHeart at (-7.4, 61.4) likewise gets a lead of 3.6. Check
    /// neighbouring groups again after a small move. Yaw is in degrees, and 180 looks towards
    /// falling z, as the family at (0, 79.4) does to face the dragon's loop around (0, 67).
    /// </summary>
    static readonly Town[] towns =
    [
        new("z001", 1, 6,
        [
            .. AtGame(6.6f, 25.9f, 90), .. AtMusic(-6.9f, 26.2f, 125), new("Sweeper", 22, 3, 40), AtAnvil(34, 20.5f, 250),
            .. AtCookshop(-5, 31.2f, 150),

            // Around the pond, and on the lotus in it
            .. AsLion("Red lion", -7.9f, 21.6f, 118), .. AsLion("Golden lion", -6.7f, 23.5f, 150), new("Cymbalist", -9.6f, 28.2f, 140),
            new Post("Drummer", -11.2f, 32, 60).Moved(1.12f, 0, 180), .. AtSight(-9.7f, 24.7f, 140), .. AtWelcome(7.5f, 23, 238),
            .. AtRibbons(0, 23.9f, 180, 0.08f),

            // On both sides of the street, where the dragon dances
            .. AtSight(7.6f, 60.4f, 275), .. AtHaste(6.5f, 66.2f, 250), .. AtFeast(8.5f, 67.5f, 266),
            new("Grandfather", 7.9f, 71.9f, 250), .. AtHeart(-7.4f, 61.4f, 85), .. AtFeast(-7, 57.6f, 80),
            .. AtWine(-6.9f, 66.4f, 100), .. AtGossip(6.9f, 56.4f, 300),
            .. AtTable(-6.6f, 72, 20), .. AtTable(6.4f, 69.4f, 0), .. AtGossip(-6.8f, 79, 60), new Post("Drummer", -2, 68, 160).Moved(1.12f, 0, 180),
            .. AtSight(6.5f, 73.4f, 238), .. AtFeast(5.3f, 77.2f, 212), .. AtFeast(-5.7f, 75.4f, 125), .. AtSight(-4.7f, 78.4f, 155),
            .. AtSight(0, 79.4f, 180), .. AtHeart(4.9f, 81, 200), .. AtFruit(0.1f, 68.8f, 200),
            new("Sleeper", -6.5f, 82.6f, 80), new("Sleeper", -8, 69.2f, 75),

            .. AtBargain(-7.4f, 41.6f, 172), .. AtBargain(8.2f, 42, 190), .. AtBargain(-15.6f, 36, 154), AtStall(17.4f, 37.4f, 206),
            AtStall(-16, 15, 135), AtStall(17, 14, 235), InShop(-12.2f, 42.0f), InShop(14.4f, 42.0f),
            InShop(-22.2f, 42.3f),
            .. AtDance(-14.5f, -7, 60), .. AtRibbons(16.4f, 1.6f, 260), .. AtTable(-19.5f, 30, 20), .. AtTable(18, 34, 0),
            .. AtTable(-33, -29, 0), OnBench("Teller", 3.4f, 3.4f, 45), OnBench("Tea drinker", -3.4f, 3.4f, 315),
            OnBench("Tea drinker", 20.5f, 21, 270), .. OnStage(24, -25, 0.45f),
        ],
        [
            [new(2.8f, 76.5f), new(3.4f, 104), new(-3.4f, 104), new(-2.8f, 76.5f)],
            [new(14.5f, 20.5f), new(27, 9), new(33, 6), new(30, -9), new(12, -9), new(11, 8)],
        ], [new(-21, 24.5f), new(28, -14)])
        {
            // The dragon's loop runs around the fruit seller and the drummer near its middle, so
            // they must stay inside it and the onlookers outside. DragonDance and Parade divide
            // metres by the length of the way, so their gaps stay the same when spots move; the
            // loop must stay longer than the dragon and its pearl together, or the pearl meets the
            // tail. Children keep a fixed share of 0.09 instead: the first loop here is about 20
            // metres long, which puts them a little under 1.9 metres apart, and a longer loop
            // widens that. Closed ways do not repeat their first spot, since Bend joins the ends.
            Flock = new(-10, 15, 60),
            Doves = [new("Dove", 6.4f, 16.4f, 10, 0.03f), new("Dove", -3.5f, -15, 330)],
            Walks =
            [
                .. DragonDance(new(0, 60.6f), new(-3.4f, 62.4f), new(-4.4f, 67), new(-3.4f, 71.6f), new(0, 73.6f), new(3.4f, 71.6f), new(4.4f, 67),
                    new(3.4f, 62.4f)),
                new(["Lady", "Sack bearer", "Confectioner", "Lady", "Porter", "Gardener"], IsClosed: false, Strolling, new(36, 56), new(34, 38),
                    new(27, 31), new(24, 34),
                    new(18, 34.6f), new(10, 38), new(5.4f, 41), new(4.2f, 46), new(5.8f, 52), new(6, 60), new(2.4f, 71), new(-10, 69.6f),
                    new(-24, 69.4f)),
                Children(new(10, -3.4f), new(14, -3), new(16.6f, -6), new(14, -9), new(10, -8)),
                Children(new(-6.6f, 86.4f), new(-4.8f, 86), new(-4.2f, 87.4f), new(-4.8f, 88.8f), new(-6.4f, 89)),
                Children(new(2.6f, 32), new(5.2f, 32.2f), new(5.4f, 34.6f), new(2.8f, 34.8f)),
                Parade(new(-1.9f, 36.4f), new(-1.9f, 44.2f), new(-4.4f, 44.2f), new(-4.4f, 36.4f)),
            ],
            Cranes = [new("Crane", 16, -168, 250, -2.15f), new("Crane", 14.6f, -171, 200, -2.25f),
                new("Crane", -2, -137, 160, -2.15f), new("Crane", -20, -131.5f, 120, -2.2f), new("Crane", 13, -182, 300, -2.2f)],
        },

        new("z006", 3, 12,
        [
            AtAnvil(6.2f, 109.4f, 120), new("Sweeper", -13, 121, 250), .. AtGame(-8.8f, 117, 270), .. AtBout(8.8f, 116.8f, 50),
                .. AtRibbons(0, 110.8f, 0),
            .. AtWine(-8.4f, 102, 30), new("Sweeper", -24, 158, 60), new Post("Drummer", 10.4f, 113.2f, 300).Moved(1.12f, 0, 180),
            new Post("Drummer", -11.4f, 116.4f, 60).Moved(1.12f, 0, 180),
            .. AtHaste(-1.9f, 107.2f, 20), .. AtHeart(2.4f, 107.4f, 340),
            AtStall(-16.6f, 133, 95), AtStall(-16, 147.6f, 125), AtStall(16.6f, 134.4f, 265),
            AtAnvil(9.6f, 134, 230), AtAnvil(-9.6f, 134, 130), new("Talker", -5.4f, 138.6f, 20), new("Onlooker", -6.2f, 139.6f, 30),
            new("Sweeper", 4.6f, 141, 20),
            .. AtTable(-15, 151, 0), .. AtTable(-13, 164, 70), OnBench("Tea drinker", 10.2f, 143.6f, 135),
            OnBench("Teller", -10.2f, 143.6f, 225), .. OnStage(18.5f, 157, 0.45f),

            new("Sleeper", -12.6f, 109.6f, 110),

            // Between the great forge and the stairs to the hall
            .. AtRibbons(0, 170.6f, 0), .. AtSight(6.8f, 173, 250), .. AtGossip(8.4f, 166, 300), .. AtTable(17, 168, 20),
        ],
        [
            [new(-1.4f, 96.5f), new(-1.4f, 104.4f), new(1.4f, 104.4f), new(1.4f, 96.5f)],
            [new(5.6f, 126.4f), new(5.6f, 136.6f), new(-5.6f, 136.6f), new(-5.6f, 126.4f)],
        ], [new(-16, 114), new(-24, 111)])
        {
            Flock = new(6, 10, 20),
            Dragon = new(0, 21, 149),
            Doves = [new("Dove", 7.2f, 120.2f, 185)],
            Walks = [Children(new(9.4f, 120.4f), new(13, 120), new(15, 122.6f), new(12.6f, 124.6f), new(9.6f, 123.4f))],
        },

        new("z007", 2, 4.5f,
        [
            new("Sweeper", -10, 62.5f, 60), .. AtTable(-5.4f, 54.4f, 90), .. AtMusic(6.9f, 54.6f, 320), .. AtGossip(4.9f, 51, 20),
            .. AtSight(7.5f, 51.8f, 5), .. AtFeast(-8.2f, 51.9f, 20), .. AtBout(-10.4f, 59, 60), .. AtWine(4.8f, 62.8f, 200),
            .. AtRibbons(11.4f, 58, 300),

            // On the bridge from its top on, for below it whoever runs up would pass them too closely, and before the gate of the moon
            .. OnArch([.. AtHeart(-2.75f, 43.7f, 62), .. AtSight(-2.8f, 41, 70), .. AtHeart(2.85f, 38, 300), .. AtHaste(-2.8f, 37.8f, 40)]),
            .. AtSight(-3.5f, 29.2f, 48), .. AtHaste(-3.1f, 24.6f, 150), .. AtFeast(3.5f, 33.6f, 320),
            new("Waver", 3.4f, 30.2f, 320), new("Grandfather", 3.2f, 29.1f, 345), .. AtHeart(3.5f, 26, 300),
            new("Sweeper", 22, 80, 300),
            .. OnShow(-7.8f, 69.6f, 90, 0.45f), AtStall(11.4f, 71.2f, 264), AtStall(11.2f, 66.6f, 274), AtStall(-12.6f, 61.4f, 70),
            .. AtCookshop(6.8f, 73.8f, 262), .. AtCookshop(6.6f, 65.8f, 278), .. AtTable(7.4f, 69.8f, 40),
            AtStall(-17, 70, 60), AtStall(17, 70, 300),
            .. AtTable(13, 54.5f, 0), OnBench("Tea drinker", 3.4f, 78.6f, 135),
            OnBench("Teller", -3.4f, 78.6f, 225),

            // Where the dragon passes by
            .. AtHaste(9.4f, 75.4f, 250),

            // Before the teahouses
            .. AtCookshop(-4.5f, 89.6f, 90), new("Hawker", -5.6f, 95.2f, 70), .. AtGossip(-4.2f, 97.6f, 40),
            .. AsLion("Red lion", -2.5f, 93.2f, 24), .. AsLion("Golden lion", 2.7f, 92.2f, 338), new("Cymbalist", 4.6f, 90.2f, 340),
                .. AtSight(4.4f, 96.4f, 210),
            OnBench("Tea drinker", 5.4f, 93.4f, 270), new Post("Drummer", 10.2f, 82.8f, 235).Moved(1.12f, 0, 180),
            new("Flutist", 11.8f, 80.6f, 250),
        ],
        [
            [new(-21.4f, 75.8f), new(-13.8f, 75.4f), new(-4.2f, 73.6f), new(-4, 64.6f), new(-9, 64), new(-20.4f, 65)],
        ], [new(-25, 100)])
        {
            // Sixteen spots, 22.5 degrees apart, make the dragon's ring of radius 7.4 around (0,
            // 82): i = 0 gives (0, 89.4) and i = 4 gives (7.4, 82). The var pattern only names
            // sine and cosine inside the expression; it matches each time, so default is not
            // reached. Neighbouring spots lie about 2.9 apart, so Bend caps its rounding at 0.48
            // of each leg and the ring comes out almost smooth. Crossing keeps its walkers at x
            // 1.5 and -1.5, just beyond the carpet's half width of 1.25, which is why the groups
            // on the bridge are centred further out, at about 2.8.
            HasLitDragon = true,
            Flock = new(-8, 9, -24),
            Walks =
            [
                .. DragonDance([.. Enumerable.Range(0, 16)
                    .Select(static i => MathF.SinCos(i * MathF.PI / 8) is var (sin, cos) ? new Vector2(7.4f * sin, 82 + 7.4f * cos) : default)]),
                new(["Lady", "Lantern bearer", "Gardener", "Porter"], IsClosed: true, Strolling, new(-3.3f, 87), new(-3.5f, 103.4f),
                    new(-16.8f, 103.4f), new(-17, 85.2f), new(-5, 85)),
                new(["Lantern bearer", "Porter", "Shopper"], IsClosed: true, Strolling, new(3.4f, 99.4f), new(3.2f, 87), new(5, 85.4f),
                    new(16.8f, 85.6f), new(17, 99.6f)),
                Children(new(-9.4f, 53.6f), new(-9.2f, 55.6f), new(-11.2f, 56.4f), new(-14, 55.8f), new(-14.2f, 53.8f), new(-11.6f, 52.8f)),
                .. Crossing(),
            ],
        },
    ];
}
