/*
 * Holds the scenes as data: a Vista names its hour, camera, crags, props and what flies before
 * them, and VistaPainter turns that into a picture. Title makes a new scene for the hour it is
 * given; the others are fields, made once. Range puts two lower peaks beside a main one and is
 * spread into the crag lists. Places are metres from the painter, x to the right and z ahead, so a
 * thing appears at 0.5 + x / z * Lens of the width. Disc places sun or moon in the sky, Light
 * shades things, and neither follows from the other.
 */
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt;

/// <summary>The places that are painted.</summary>
static class Vistas
{
    /// <summary>
    /// Stands for a height still to be found: VistaPainter.Grounded replaces it with that of the
    /// land at x and z. The test there has to be float.IsNaN, as NaN equals nothing, not even
    /// itself. A plain number in its place is a height above the water, which suits what floats or
    /// is built over it.
    /// </summary>
    const float Ground = float.NaN;

    /// <summary>A high mountain with two shoulders.</summary>
    static Crag[] Range(float x, float z, float high, float wide) =>
    [
        new(Outline.Peak, x, z, high, wide), new(Outline.Peak, x - 0.52f * wide, z - 0.15f * wide, high * 0.72f, wide * 0.75f),
        new(Outline.Peak, x + 0.60f * wide, z + 0.1f * wide, high * 0.80f, wide * 0.70f),
    ];

    /// <summary>The game's own picture: two who wait for the sun, which rises behind a letter of the game's name.</summary>
    public static Vista Title(Daylight hour) => new(hour, Eye: 30, Horizon: 0.60f, Lens: 0.85f, Disc: new(0.555f, 0.238f, 0.098f),
        Light: new(-0.7f, 0.45f, -0.35f), Fog: new(75, 0.0028f),
    [
        new(Outline.Ledge, 9.6f, 9, 10, 8.6f, Foot: 19.7f), new(Outline.Ledge, -10, 9.5f, 10, 8.6f, Foot: 18.8f),
        new(Outline.Tower, -560, 950, 430, 100, 0.3f), new(Outline.Tower, -430, 1000, 330, 75, 0.4f),
        new(Outline.Tower, -620, 1250, 560, 110), new(Outline.Tower, -330, 1350, 300, 75, -0.3f),
        new(Outline.Tower, 560, 950, 470, 100, -0.3f), new(Outline.Tower, 430, 1100, 350, 80, -0.4f),
        new(Outline.Tower, 650, 1300, 600, 130), new(Outline.Tower, 370, 1500, 280, 80, 0.3f),
        new(Outline.Hill, 235, 640, 46, 95), .. Range(-800, 5200, 900, 1100), .. Range(900, 5600, 1000, 1300),
        .. Range(100, 6000, 620, 1200),
    ], Sight: 6000)
    {
        SnowLine = 350,
        Props =
        [
            new Building(static () => Landmark.Pagoda(5), new(225, Ground, 630), 20, 2.3f),
            new Building(static () => new Tree(3).Pine(7), new(-8.4f, Ground, 15.5f)),
            new Person(1, 1, 25, 11, "A_010", 0.72f, new(3.1f, Ground, 7.8f), -20, 0.45f),
            new Person(3, 2, 25, 3, "A_010", 1, new(-3.3f, Ground, 8.2f), 20, 0.5f),
        ],
        Air = static sketch => Scenery.Cranes(sketch, sketch.Width * 0.76f, sketch.Height * 0.19f, sketch.Height * 0.018f, 7, 5),
    };

    /// <summary>
    /// The ledge's Foot of 19.2 and height of 10 add up to 29.2, a little under Eye at 30, so the
    /// person and the trees beside him are seen from close by; whoever raises Eye has to raise Foot
    /// too. The pagoda shares x and z with a hill and takes its height from the land there. It
    /// appears at 0.5 + 60 / 620 * 0.85 = 0.58 of the width, and the boat, much nearer, at 0.59.
    /// The boat's height is a fixed 0, the water.
    /// </summary>
    public static readonly Vista Lake = new(Hours.Morning, Eye: 30, Horizon: 0.60f, Lens: 0.85f, Disc: new(0.40f, 0.24f, 0.045f),
        Light: new(-0.8f, 0.5f, -0.25f), Fog: new(70, 0.0030f),
    [
        new(Outline.Ledge, -9.4f, 9, 10, 9, Foot: 19.2f),
        new(Outline.Tower, -470, 1000, 330, 80, 0.3f), new(Outline.Tower, -370, 1150, 430, 85, -0.3f),
        new(Outline.Tower, -610, 1250, 470, 110, 0.2f),
        new(Outline.Tower, 345, 950, 300, 62, 0.4f), new(Outline.Tower, 435, 1020, 430, 80, -0.2f),
        new(Outline.Tower, 590, 1060, 330, 100, 0.3f), new(Outline.Tower, 700, 1350, 560, 130),
        new(Outline.Hill, 60, 620, 34, 80), new(Outline.Hill, -240, 900, 70, 130), new(Outline.Hill, 400, 700, 50, 110),
        new(Outline.Tower, 40, 2000, 380, 90, 0.3f), new(Outline.Tower, 190, 2200, 500, 110, -0.3f),
        new(Outline.Tower, -330, 2100, 460, 100, 0.3f), new(Outline.Tower, -180, 2500, 340, 100),
        .. Range(-1500, 5600, 1500, 1500), .. Range(500, 6200, 1900, 1700), .. Range(2300, 5800, 1500, 1500),
    ], Sight: 7000)
    {
        SnowLine = 700,
        Props =
        [
            new Building(static () => Landmark.Pagoda(7), new(60, Ground, 620), 20, 1.9f),
            new Building(static () => new Tree(3).Pine(7), new(-8.2f, Ground, 15)),
            new Building(static () => PleasureBoat.Make().Mesh, new(24, 0, 230), 60),
            new Building(static () => new Tree(2).Bushes(), new(-6.4f, Ground, 17)),
            new Building(static () => new Tree(5).Bushes(), new(-7.4f, Ground, 11)),
            new Person(1, 1, 25, 11, "A_010", 1, new(-2.6f, Ground, 7.8f), 20, 0.5f),
        ],
        Air = static sketch => Scenery.Cranes(sketch, sketch.Width * 0.52f, sketch.Height * 0.30f, sketch.Height * 0.016f, 6,
            3),
    };

    /// <summary>
    /// Seen from above most of the mist: Fog has a height of 400 m and ends at 1.7 * 400 = 680 m at
    /// the latest, while Eye is 620. Towers of 690 and 860 m rise out of it. The hall at x 215, z
    /// 895 belongs to the ledge at 215, 900, whose Foot and height give 590; the near ledge gives
    /// 619.3, so its Foot has to move with Eye. Light has a z above 0 and so comes from ahead,
    /// which leaves the sides turned to the viewer darker.
    /// </summary>
    public static readonly Vista Clouds = new(Hours.Sunrise, Eye: 620, Horizon: 0.50f, Lens: 0.9f, Disc: new(0.33f, 0.36f, 0.06f),
        Light: new(-0.8f, 0.36f, 0.1f), Fog: new(400, 0.009f),
    [
        new(Outline.Ledge, 9.4f, 9, 10, 9, Foot: 609.3f),
        new(Outline.Tower, 330, 800, 690, 80, 0.2f), new(Outline.Tower, 430, 930, 860, 110, -0.2f),
        new(Outline.Ledge, 215, 900, 190, 62, Foot: 400), new(Outline.Tower, 600, 1000, 700, 130),
        new(Outline.Tower, -520, 1000, 640, 90, 0.4f), new(Outline.Tower, -640, 1250, 830, 120, 0.2f),
        new(Outline.Tower, -380, 1300, 560, 70, -0.4f),
        new(Outline.Tower, -60, 1900, 560, 100, 0.4f), new(Outline.Tower, 120, 2300, 700, 120, -0.4f),
        new(Outline.Tower, -420, 2600, 660, 140),
        .. Range(-1600, 5200, 1500, 1500), .. Range(900, 5600, 1900, 1700), .. Range(2700, 5200, 1400, 1500),
    ], Sight: 9000)
    {
        SnowLine = 850,
        Props =
        [
            new Building(static () => House.Hall(16, 11), new(215, Ground, 895), 195, 3.4f),
            new Building(static () => new Tree(9).Pine(6), new(7.4f, Ground, 14)),
            new Person(1, 2, 25, 11, "A_010", 0.72f, new(2.9f, Ground, 7.6f), -15, -0.5f),
        ],
        Air = static sketch => Scenery.Cranes(sketch, sketch.Width * 0.42f, sketch.Height * 0.24f, sketch.Height * 0.02f, 7,
            5),
    };

    /// <summary>
    /// Person and jetty have fixed heights, 6.9 and 6.2 m, because no crag of the list lies beneath
    /// them; whoever moves one has to move the other. The boat lies on the water at 0. Houses and
    /// pagoda use Ground, so changing the two low hills at the right moves them as well. SnowLine
    /// is not set and stays at the largest float, so height alone brings no snow. Houses is also
    /// part of the key under which PropStore keeps its pictures, so this vista does not get those
    /// of the valley.
    /// </summary>
    public static readonly Vista Lanterns = new(Hours.Night, Eye: 9, Horizon: 0.58f, Lens: 0.85f, Disc: new(0.62f, 0.22f, 0.075f),
        Light: new(0.5f, 0.6f, -0.5f), Fog: new(60, 0.0020f),
    [
        new(Outline.Hill, 62, 130, 9, 50), new(Outline.Hill, 130, 190, 16, 70),
        new(Outline.Tower, -420, 900, 380, 90, 0.3f), new(Outline.Tower, -560, 1000, 500, 120),
        new(Outline.Tower, -250, 1300, 300, 80, -0.3f),
        new(Outline.Tower, 480, 1200, 420, 110), new(Outline.Tower, 640, 1200, 560, 120), new(Outline.Tower, 150, 2200, 380, 110, 0.3f),
        new(Outline.Tower, 20, 2400, 300, 120),
        .. Range(-700, 5200, 1300, 1400), .. Range(1500, 5600, 1500, 1700),
    ], Sight: 7000)
    {
        Houses = TownColors.Moor,
        Props =
        [
            new Building(static () => new Townhouse(9, 8, 3, new(0.9f, 0.7f, 0.7f), new(0.7f, 0.2f, 0.3f), 3, Ware.Masks, Crown.Tower).Make().Mesh,
                new(38, Ground, 92), 200),
            new Building(static () => new Townhouse(10, 8, 2, new(0.9f, 0.7f, 0.7f), new(0.4f, 0.2f, 0.5f), 5, Ware.Masks).Make().Mesh, new(52, Ground,
                98), 190),
            new Building(static () => new Townhouse(9, 8, 2, new(0.9f, 0.7f, 0.7f), new(0.7f, 0.2f, 0.3f), 7, Ware.Masks, Crown.Gable).Make().Mesh, new(68, Ground,
                108), 185),
            new Building(static () => Landmark.Pagoda(5, hasLight: true), new(78, Ground, 165), 20, 1.3f),
            new Building(static () => PleasureBoat.Make().Mesh, new(-2, 0, 85), 70),
            new Building(static () => Landmark.Jetty(14, 3), new(-3.5f, 6.2f, 9), 0),
            new Person(2, 2, 25, 11, "A_002", 0, new(-3.1f, 6.9f, 8.2f), 12, 0.8f),
        ],
        Air = static sketch =>
        {
            // Places below are shares of the canvas and not pixels, so they fit a painting of any
            // size.
            var (width, height) = (sketch.Width, sketch.Height);
            // Has the same three numbers as this vista's Disc, so that this moon comes to lie on
            // the one that Sky has painted; they have to be changed together. Paint draws Air
            // last, after the people.
            LanternFeast.Moon(sketch, width * 0.62f, height * 0.22f, height * 0.075f);
            // The heights 0.66 and 0.86 lie below Horizon at 0.58, where the lake is. The widths
            // begin at 0.36, to the right of the person, who appears at 0.5 - 3.1 / 8.2 * 0.85 =
            // 0.18.
            LanternFeast.Drift(sketch, new(width * 0.36f, height * 0.66f, width * 0.98f, height * 0.86f), height * 0.07f, 110);
            // Heights count from the top, so the four points climb: from 0.54, just over the
            // horizon, to 0.06, while they move from 0.36 to 0.56 of the width.
            LanternFeast.Rise(sketch, height * 0.10f, 40, new(width * 0.36f, height * 0.54f), new(width * 0.38f, height * 0.34f),
                new(width * 0.47f, height * 0.20f), new(width * 0.56f, height * 0.06f));
        },
    };

    /// <summary>
    /// IsDry makes Plain paint sand where others have a lake, and no mirrored pictures of the props
    /// are drawn. Woods is 0 for bare rock. Air is not set, so Paint skips it, and without a
    /// SnowLine no peak turns white by its height. Donjon and watchtower use Ground close to the
    /// middle of the mesa at 260, 620, so moving that mesa changes how high they stand. The ledge
    /// adds up to 118.8, under Eye at 120, and carries the person at 0.24 of the width, left of the
    /// disc at 0.30.
    /// </summary>
    public static readonly Vista Canyon = new(Hours.Blaze, Eye: 120, Horizon: 0.56f, Lens: 0.85f, Disc: new(0.30f, 0.40f, 0.07f),
        Light: new(-0.85f, 0.35f, 0.15f), Fog: new(90, 0.0030f),
    [
        new(Outline.Ledge, -9.2f, 9, 10, 9, Foot: 108.8f),
        new(Outline.Mesa, 260, 620, 190, 95), new(Outline.Mesa, 480, 760, 300, 140), new(Outline.Mesa, 120, 1100, 150, 120),
        new(Outline.Mesa, -420, 700, 260, 110), new(Outline.Mesa, -620, 1000, 360, 160), new(Outline.Tower, -260, 900, 190, 40),
        new(Outline.Tower, -190, 1000, 150, 34),
        new(Outline.Mesa, -300, 2200, 320, 260), new(Outline.Mesa, 700, 2300, 420, 300), .. Range(350, 5200, 1500, 1700),
        .. Range(-1900, 5600, 1100, 1500),
    ], Woods: 0, Sight: 6000)
    {
        Houses = TownColors.Canyon, IsAutumn = true, IsDry = true,
        Props =
        [
            new Building(static () => Fortress.Donjon(), new(250, Ground, 600), 25, 2),
            new Building(static () => Fortress.Watchtower(8, 2), new(310, Ground, 610), 25, 1.8f),
            new Building(static () => new Tree(4).Charred(7), new(-7.6f, Ground, 15)),
            new Person(3, 1, 25, 14, "A_010", 0.72f, new(-2.4f, Ground, 7.8f), 15, 0.5f),
        ],
    };

    /// <summary>
    /// The bridge has a fixed height of 1.5 m, while pavilion and trees take theirs from the land:
    /// the pavilion and the trees at x -42 and -24 from the hill at -34, 85, those at 62 and 80
    /// from the hill at 70, 190. These have to move together. IsAutumn picks another plant picture
    /// in PropStore, kept apart from that of other seasons. Snow sets in around 750 m and is
    /// complete around 970 m. The near ledge adds up to 11.3, under Eye at 12.
    /// </summary>
    public static readonly Vista Maples = new(Hours.Dusk, Eye: 12, Horizon: 0.56f, Lens: 0.85f, Disc: new(0.40f, 0.28f, 0.085f),
        Light: new(-0.75f, 0.4f, -0.1f), Fog: new(60, 0.0028f),
    [
        new(Outline.Ledge, 9.4f, 9, 10, 9, Foot: 1.3f), new(Outline.Hill, -34, 85, 9, 22), new(Outline.Hill, 70, 190, 18, 60),
        new(Outline.Hill, -120, 260, 26, 90),
        new(Outline.Tower, 420, 1000, 400, 90, -0.3f), new(Outline.Tower, 530, 1100, 520, 110),
        new(Outline.Tower, -520, 1100, 420, 100, 0.3f), new(Outline.Tower, -400, 1300, 300, 75),
        new(Outline.Tower, 60, 2000, 260, 90, 0.3f), .. Range(-900, 5600, 1100, 1300), .. Range(900, 6000, 1300, 1500),
    ], Sight: 6500)
    {
        Houses = TownColors.Moor, IsAutumn = true, SnowLine = 750,
        Props =
        [
            new Building(static () => Landmark.Pavilion(4), new(-31, Ground, 80), 30, 1.5f),
            new Building(static () => Landmark.Bridge(34, 3, 3), new(-8, 1.5f, 78), 90),
            new Building(static () => new Tree(4).Round(Leaf.Foliage, 9, 9, new(1, 1, 1)), new(7.6f, Ground, 14)),
            new Building(static () => new Tree(6).Round(Leaf.Foliage, 11, 11, new(1, 1, 1)), new(-42, Ground, 90)),
            new Building(static () => new Tree(7).Round(Leaf.Foliage, 10, 10, new(1, 0.9f, 0.7f)), new(-24, Ground, 92)),
            new Building(static () => new Tree(8).Round(Leaf.Foliage, 14, 14, new(1, 0.8f, 0.7f)), new(62, Ground, 170)),
            new Building(static () => new Tree(9).Round(Leaf.Foliage, 13, 13, new(1, 1, 0.9f)), new(80, Ground, 175)),
            new Person(2, 1, 25, 5, "A_010", 1, new(2.9f, Ground, 7.8f), -15, -0.6f),
        ],
        Air = static sketch => Drifting.Leaves(sketch, 90),
    };

    /// <summary>
    /// The two people stand on a ledge straight ahead, on both sides of the disc at 0.47: one at
    /// 0.5 - 0.9 / 10.6 * 0.85 = 0.43 of the width, the other at 0.59. Moving Disc or either of
    /// them breaks this frame. The disc's radius, 0.15 of the height, is the largest of these
    /// scenes. Donjon and pagodas share the mesa at -190, 420 and get their heights from it. Woods
    /// is 0 as in Canyon, but IsDry is not set, so a lake mirrors them.
    /// </summary>
    public static readonly Vista Furnace = new(Hours.Embers, Eye: 40, Horizon: 0.60f, Lens: 0.85f, Disc: new(0.47f, 0.30f, 0.15f),
        Light: new(0.5f, 0.4f, 0.25f), Fog: new(70, 0.0030f),
    [
        new(Outline.Ledge, 0.5f, 13, 10, 5, Foot: 29.2f), new(Outline.Mesa, -190, 420, 90, 90),
        new(Outline.Tower, 420, 800, 330, 70, 0.4f), new(Outline.Tower, 500, 900, 450, 90, -0.2f),
        new(Outline.Tower, -470, 900, 420, 90, 0.4f), new(Outline.Tower, -600, 1000, 520, 110),
        new(Outline.Tower, -120, 1500, 230, 60, 0.4f), new(Outline.Tower, 60, 1700, 300, 70, -0.4f),
        .. Range(1500, 4200, 1250, 1200), .. Range(-1500, 4800, 1000, 1100),
    ], Woods: 0, Sight: 6500)
    {
        Houses = TownColors.Canyon, IsAutumn = true,
        Props =
        [
            new Building(static () => Fortress.Donjon(), new(-185, Ground, 400), 25, 1.6f),
            new Building(static () => Landmark.Pagoda(5, hasLight: true), new(-130, Ground, 410), 20, 1.4f),
            new Building(static () => Landmark.Pagoda(4, hasLight: true), new(-232, Ground, 400), 20, 1.2f),
            new Person(3, 2, 25, 14, "A_002", 0, new(-0.9f, Ground, 10.6f), 10, -1.2f),
            new Person(3, 1, 25, 5, "A_002", 0.3f, new(1.2f, Ground, 11), -12, -1.2f),
        ],
        Air = static sketch => Drifting.Sparks(sketch, 160),
    };

    /// <summary>
    /// No SnowLine is set, so snow on the land comes from the hour's Snow alone, which also decides
    /// whether PropStore covers roofs and plants. Pavilion and three firs stand around the hill at
    /// 26, 60, the other three firs around the one at -60, 130; as they use Ground, they follow
    /// when a hill is made higher but not when it is moved. The near ledge adds up to 13.3, under
    /// Eye at 14, and carries the person at 0.5 - 2.9 / 7.8 * 0.85 = 0.18 of the width.
    /// </summary>
    public static readonly Vista Snow = new(Hours.Winter, Eye: 14, Horizon: 0.58f, Lens: 0.85f, Disc: new(0.36f, 0.22f, 0.045f),
        Light: new(-0.7f, 0.55f, -0.2f), Fog: new(80, 0.0028f),
    [
        new(Outline.Hill, 26, 60, 11, 30), new(Outline.Ledge, -9.4f, 9, 10, 9, Foot: 3.3f), new(Outline.Hill, -60, 130, 16, 50),
        new(Outline.Tower, 330, 900, 420, 90, 0.3f), new(Outline.Tower, 450, 1000, 560, 120),
        new(Outline.Tower, -450, 1100, 380, 100, 0.3f),
        new(Outline.Tower, 60, 1900, 300, 90, 0.3f), .. Range(-600, 3400, 1100, 1000), .. Range(700, 4200, 1500, 1300),
        .. Range(-2000, 4600, 1300, 1300),
    ], Sight: 7000)
    {
        Props =
        [
            new Building(static () => Landmark.Pavilion(4), new(18, Ground, 48), 30, 1.3f),
            new Building(static () => new Tree(4).Fir(16), new(30, Ground, 55)),
            new Building(static () => new Tree(5).Fir(13), new(25, Ground, 62)),
            new Building(static () => new Tree(6).Fir(18), new(36, Ground, 64)),
            new Building(static () => new Tree(7).Fir(16), new(-50, Ground, 110)),
            new Building(static () => new Tree(8).Fir(20), new(-58, Ground, 118)),
            new Building(static () => new Tree(9).Fir(15), new(-42, Ground, 116)),
            new Person(3, 2, 25, 9, "A_010", 1, new(-2.9f, Ground, 7.8f), 20),
        ],
        Air = static sketch => Scenery.Snowfall(sketch, 1100, 5),
    };

    /// <summary>Far mountains over a calm lake: widgets and texts stand out before them.</summary>
    public static readonly Vista Calm = new(Hours.Dawn, Eye: 60, Horizon: 0.58f, Lens: 0.85f, Disc: default, Light: new(-0.7f, 0.45f,
        -0.35f), Fog: new(150, 0.0030f),
    [
        new(Outline.Tower, -900, 2600, 420, 130, 0.3f), new(Outline.Tower, -640, 2900, 520, 140),
        new(Outline.Tower, 980, 2700, 480, 140, -0.3f), new(Outline.Tower, 700, 3100, 560, 150),
        .. Range(-300, 6500, 900, 1300), .. Range(1700, 7000, 1100, 1500),
    ], Sight: 5200);

    /// <summary>Behind somebody who shows himself on a rock high over the mist; an upright picture.</summary>
    public static readonly Vista Summit = new(Hours.Sunrise, Eye: 620, Horizon: 0.56f, Lens: 1.25f, Disc: new(0.70f, 0.27f, 0.105f),
        Light: new(-0.7f, 0.42f, -0.2f), Fog: new(420, 0.006f),
    [
        new(Outline.Ledge, 0, 9.5f, 10, 5.2f, Foot: 609.6f),
        new(Outline.Tower, -260, 900, 760, 80, 0.3f), new(Outline.Tower, -330, 1100, 860, 90),
        new(Outline.Tower, 300, 950, 660, 70, -0.3f), new(Outline.Tower, 150, 1500, 640, 80, 0.4f), new(Outline.Tower, -90, 1900, 620, 90),
        .. Range(-700, 5200, 1500, 1400), .. Range(1100, 5600, 1300, 1300),
    ], Sight: 8000)
    {
        SnowLine = 850,
        Props = [new Building(static () => new Tree(3).Pine(5), new(-3.4f, Ground, 11))],
        Air = static sketch => Scenery.Cranes(sketch, sketch.Width * 0.58f, sketch.Height * 0.14f, sketch.Height * 0.013f, 7,
            5),
    };
}
