using System.Xml.Linq;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// Who works, rests and trades in the three home towns without being anybody in particular. Each zone's bundle gets them as
/// the asset "Life", which the game adds to the zone: so no place must be built anew when people change.
/// </summary>
public sealed class TownLife : Recipe
{
    /// <summary>Somebody at a spot.</summary>
    /// <param name="Above">Metres over the town's ground.</param>
    readonly record struct Post(string Who, float X, float Z, float Yaw, float Above = 0)
    {
        /// <summary>By how many seconds those who keep time with each other are ahead of others who do the same elsewhere.</summary>
        public float Lead { get; init; }

        /// <summary>The same, some metres ahead and to the right.</summary>
        public Post Moved(float ahead, float aside, float turn = 0)
        {
            var (sin, cos) = MathF.SinCos(Yaw * MathF.PI / 180);
            return this with { X = X + sin * ahead + cos * aside, Z = Z + cos * ahead - sin * aside, Yaw = Yaw + turn };
        }
    }

    /// <param name="Height">Of the ground on which all of them stand.</param>
    /// <param name="Rounds">Ways that porters and others go around and around.</param>
    /// <param name="Hens">Where a flock looks for food.</param>
    sealed record Town(string Bundle, int Tribe, float Height, Post[] People, Vector2[][] Rounds, Vector2[] Hens)
    {
        /// <summary>Where cranes stand in the water.</summary>
        public Post[] Cranes { get; init; } = [];

        /// <summary>The point that three more circle around, measured from the town's ground.</summary>
        public required Vector3 Flock { get; init; }

        /// <summary>Where flocks of doves look for crumbs, and the way on which they begin their flight.</summary>
        public Post[] Doves { get; init; } = [];

        /// <summary>Whether candles burn in the dragon that people carry.</summary>
        public bool HasLitDragon { get; init; }

        /// <summary>Around what a dragon of fire winds, measured from the town's ground.</summary>
        public Vector3? Dragon { get; init; }

        /// <summary>Whose ways lead through the town, or around in it.</summary>
        public Walk[] Walks { get; init; } = [];
    }

    /// <summary>People on one way, who follow each other with the same distance or, when they are children, at each other's heels.</summary>
    /// <param name="IsClosed">Whether it leads around. Else it begins and ends where nobody sees it.</param>
    sealed record Walk(string[] People, bool IsClosed, float Speed, params Vector2[] Way)
    {
        /// <summary>Of their steps: whoever strolls makes fewer of them.</summary>
        public float Pace => Math.Min(1, Speed / Trades.Walking);

        /// <summary>The share of the way between two of them.</summary>
        public float Apart { get; init; } = 1f / People.Length;

        /// <summary>The share of the way that lies behind the first of them in the beginning.</summary>
        public float Start { get; init; }

        /// <summary>By how many seconds each of them is ahead in the own motion: nobody keeps step.</summary>
        public Func<int, float> Lead { get; init; } = static place => 0.37f * place;

        /// <summary>How high the way lies above the town's ground, where it leads over a bridge.</summary>
        public Func<Vector2, float>? Height { get; init; }
    }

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

    /// <summary>Who never walks alone, with somebody at the left: metres to the right, and ahead.</summary>
    static readonly Dictionary<string, (string Who, float Aside, float Ahead)> company = new()
    {
        ["Shopper"] = ("Toddler", -0.52f, 0.05f), ["Lady"] = ("Gentleman", -0.62f, -0.12f),
        ["Fine lady"] = ("Gentleman", -0.62f, 0.10f),
    };

    /// <summary>Metres per second of people at a feast.</summary>
    const float Strolling = 1.12f;

    /// <summary>Lanternfall's first bridge: its middle, and how far and high its arch reaches.</summary>
    const float Bridge = 44, HalfBridge = 8, BridgeRise = 1.5f;

    static float OnBridge(float along) => BridgeRise * Math.Max(0, 1 - (along - Bridge) * (along - Bridge) / (HalfBridge * HalfBridge));

    /// <summary>Those who stand on the bridge, with their backs to its rail.</summary>
    static Post[] OnArch(params Post[] people) => [.. people.Select(static post => post with { Above = OnBridge(post.Z) })];

    /// <summary>
    /// From the square over the bridge to the gate of the moon and back, beside the carpet. Whoever arrives in town sees some of them climb
    /// the bridge before him; those who bring the lights of the shrine to the lake come towards him when he is on the bridge himself.
    /// </summary>
    static Walk[] Crossing()
    {
        const float arrived = 11 * Strolling;
        Vector2[] way = [.. OverBridge(1.5f, 53, 21), .. OverBridge(-1.5f, 21, 53)];
        var whole = Round.Length(way, isClosed: true);
        return
        [
            Group(3, 2.2f, "Fine lady", "Shopper", "Lantern maid", "Gardener"),
            Group(14.5f, 5.4f, "Gardener", "Fine lady", "Porter", "Shopper", "Confectioner"),
            Group(42.5f, 2.1f, "Lantern bearer", "Lantern page", "Lantern maid", "Lantern bearer"),
        ];

        Walk Group(float last, float apart, params string[] people) => new(people, IsClosed: true, Strolling, way)
        {
            Height = static spot => OnBridge(spot.Y), Apart = apart / whole, Start = (last - arrived + whole) / whole,
        };
    }

    /// <summary>So many spots that the way follows the arch.</summary>
    static IEnumerable<Vector2> OverBridge(float x, float from, float to) =>
        [new(x, from), .. Enumerable.Range(0, 9).Select(i => new Vector2(x, from < to ? 36 + 2 * i : 52 - 2 * i)), new(x, to)];

    /// <summary>Two who chase each other.</summary>
    static Walk Children(params Vector2[] way) => Chase(["Boy", "Girl"], way);

    static Walk Chase(string[] who, Vector2[] way) => new(who, IsClosed: true, Trades.Scampering * Child.Size, way) { Apart = 0.09f };

    /// <summary>A dragon on poles that chases its pearl.</summary>
    static Walk[] DragonDance(params Vector2[] way)
    {
        const int partsForDancer = 3;
        const float handsAhead = 0.31f, pearlAhead = 1.7f;
        var metre = 1 / Round.Length(way, isClosed: true);
        var part = PoleDragon.Spacing * metre;
        return
        [
            new(PoleDragon.Parts, IsClosed: true, Trades.Prancing, way) { Apart = part, Start = part, Lead = static _ => 0 },
            new(["Dragon dancer", "Strong dancer", "Quick dancer", "Old dancer", "Dragon dancer", "Strong dancer"],
                IsClosed: true, Trades.Prancing, way)
            {
                Apart = partsForDancer * part, Start = part - handsAhead * metre, Lead = static place => PoleDragon.Lead(place * partsForDancer),
            },
            new(["Pearl dancer"], IsClosed: true, Trades.Prancing, way) { Start = PoleDragon.Parts.Length * part + pearlAhead * metre },
        ];
    }

    /// <summary>Flags first, then maids with all that there is to eat.</summary>
    static Walk Parade(params Vector2[] way) =>
        new(["Maid", "Maid", "Maid", "Maid", "Standard bearer", "Standard bearer"], IsClosed: true, 1.4f,
            way) { Apart = 1.5f / Round.Length(way, isClosed: true) };

    /// <summary>Two in one skin.</summary>
    static Post[] AsLion(string lion, float x, float z, float yaw)
    {
        var middle = new Post(lion, x, z, yaw);
        return [middle.Moved(DanceLion.Length / 2, 0), middle.Moved(-DanceLion.Length / 2, 0) with { Who = lion + "'s back" }];
    }

    /// <summary>Three who put their heads together.</summary>
    static Post[] AtGossip(float x, float z, float yaw)
    {
        var middle = new Post("Whisperer", x, z, yaw);
        return [middle.Moved(-0.42f, 0.1f), middle.Moved(0.18f, -0.42f, 110) with { Who = "Giggler" },
            middle.Moved(0.38f, 0.30f, 215) with { Who = "Gossip" }];
    }

    /// <summary>Who stand together before a feast: no two groups near each other are the same.</summary>
    static (string Left, string Right)[] Revellers =>
        [("Cheerer", "Waver"), ("Toper", "Housewife"), ("Cheerer", "Scholar"), ("Wayfarer", "Waver"), ("Housewife", "Day labourer")];

    /// <summary>Who have stopped beside a father with his child.</summary>
    static (string Left, string Right)[] Passers =>
        [("Gazer", "Guide"), ("Housewife", "Wayfarer"), ("Gazer", "Day labourer"), ("Scholar", "Guide"), ("Gazer", "Toper")];

    /// <summary>One of several, by the place in town.</summary>
    static T Among<T>(T[] all, float x, float z) => all[(int)MathF.Abs(x * 2.3f + z * 1.1f) % all.Length];

    /// <summary>Three whom nothing holds still when a dragon passes.</summary>
    static Post[] AtFeast(float x, float z, float yaw)
    {
        var (left, right) = Among(Revellers, x, z);
        var middle = new Post(left, x, z, yaw);
        return [middle.Moved(0.1f, -0.55f, 34), middle.Moved(-0.25f, 0.45f, -30) with { Who = right },
            middle.Moved(0.85f, 0.1f, 12) with { Who = "Small cheerer" }];
    }

    /// <summary>Two who have eyes only for each other and for the lights.</summary>
    static Post[] AtHeart(float x, float z, float yaw)
    {
        var he = InTime("Suitor", x, z, yaw);
        return [he, he.Moved(-0.02f, -0.41f, 6) with { Who = "Sweetheart" }];
    }

    /// <summary>One who has had some wine, and the friend around whose neck he has an arm.</summary>
    static Post[] AtWine(float x, float z, float yaw)
    {
        var drunkard = InTime("Reveller", x, z, yaw);
        return [drunkard, drunkard.Moved(0.02f, -0.43f) with { Who = "Companion" }];
    }

    /// <summary>A child drags her aunt to where there is something to see.</summary>
    static Post[] AtHaste(float x, float z, float yaw)
    {
        var aunt = InTime("Aunt", x, z, yaw);
        return [aunt, aunt.Moved(0.60f, 0.30f) with { Who = "Tugging child" }];
    }

    /// <summary>Nobody who does the same elsewhere in town is at the same moment of it.</summary>
    static Post InTime(string who, float x, float z, float yaw) => new(who, x, z,
        yaw) { Lead = MathF.Round(MathF.Abs(x * 1.3f + z * 0.7f) % 5 + 0.2f, 1) };

    /// <summary>A family that has stopped to see something, the smallest on her father's neck.</summary>
    static Post[] AtSight(float x, float z, float yaw)
    {
        const float neck = 1.12f;
        var (father, (left, right)) = (new Post("Father", x, z, yaw), Among(Passers, x, z));
        return [father, father.Moved(-0.05f, 0) with { Who = "Rider", Above = neck }, father.Moved(0.36f, 0.76f, -12) with { Who = right },
            father.Moved(0.24f, -0.68f, 34) with { Who = left }];
    }

    /// <summary>Who sells what lies on a mat before her, and somebody who cannot choose.</summary>
    static Post[] AtFruit(float x, float z, float yaw)
    {
        var mat = new Post("Fruit seller", x, z, yaw);
        return [mat.Moved(-1.3f, -0.2f), mat.Moved(1.35f, 0.45f, 190) with { Who = "Chooser" }];
    }

    /// <summary>Whoever sells, somebody who finds it too dear, and his wife who finds that he is right.</summary>
    static Post[] AtBargain(float x, float z, float yaw)
    {
        var stall = new Post("Haggler", x, z, yaw);
        return [AtStall(x, z, yaw), stall.Moved(1.78f, 1.58f, 155), stall.Moved(1.95f, 2.32f, 195) with { Who = "Giggler" }];
    }

    /// <summary>A child that has picked flowers for her aunt, and somebody who waves to those who pass.</summary>
    static Post[] AtWelcome(float x, float z, float yaw)
    {
        var hostess = new Post("Hostess", x, z, yaw);
        return [hostess with { Yaw = yaw + 50 }, hostess.Moved(0.50f, 0.72f, -100) with { Who = "Flower girl" },
            hostess.Moved(-0.85f, -0.20f, 6) with { Who = "Waver" }];
    }

    /// <summary>Three who whirl ribbons.</summary>
    static Post[] AtRibbons(float x, float z, float yaw, float above = 0)
    {
        var middle = new Post("Ribbon dancer", x, z, yaw, above);
        return [middle.Moved(0.6f, -2.4f), middle.Moved(0.6f, 2.4f, 120), middle.Moved(-1, -0.9f, 240)];
    }

    /// <summary>Three with fans, and a flute for them.</summary>
    static Post[] AtDance(float x, float z, float yaw)
    {
        var middle = new Post("Dancer", x, z, yaw);
        return [middle.Moved(0.8f, 0), middle.Moved(-0.3f, -1.3f, 20), middle.Moved(-0.3f, 1.3f, -20),
            middle.Moved(-1.3f, 0) with { Who = "Flutist" }];
    }

    /// <summary>Three with fans on a stage, a drum behind them, and before it all who stopped to see them.</summary>
    static Post[] OnShow(float x, float z, float yaw, float above)
    {
        var stage = new Post("Dancer", x, z, yaw, above);
        var crowd = stage with { Above = 0 };
        return [stage.Moved(1.2f, 0), stage.Moved(0, -1.3f, 20), stage.Moved(0, 1.3f, -20), stage.Moved(-1.6f, 1) with { Who = "Flutist" },
            stage.Moved(-1.5f, -0.9f) with { Who = "Musician" },
            crowd.Moved(3.3f, -1.9f, 170) with { Who = "Listener" }, crowd.Moved(3.4f, -1, 176) with { Who = "Small listener" },
            crowd.Moved(3.2f, 0.2f, 184) with { Who = "Listener" },
            crowd.Moved(4, 1.3f, 196) with { Who = "Talker" }, crowd.Moved(4.1f, -2.7f, 160) with { Who = "Onlooker" },
            crowd.Moved(3.5f, 2.3f, 205) with { Who = "Guest" }];
    }

    static Post[] AtCookshop(float x, float z, float yaw)
    {
        var shop = new Post("Cook", x, z, yaw);
        return [shop.Moved(-0.55f, -0.1f), shop.Moved(1.05f, 0.15f, 180) with { Who = "Guest" }];
    }

    /// <summary>Beside the goods: behind them the awning would hide whoever sells.</summary>
    static Post AtStall(float x, float z, float yaw) => new Post("Hawker", x, z, yaw).Moved(0.9f, 2, -25);

    /// <summary>Behind the counter of a house that looks to the south.</summary>
    static Post InShop(float x, float z) => new("Hawker", x, z, 180, 0.16f);

    static Post AtAnvil(float x, float z, float yaw) => new Post("Hammerer", x, z, yaw).Moved(-0.72f, 0);

    static Post OnBench(string who, float x, float z, float yaw) => new Post(who, x, z, yaw, 0.05f).Moved(0, 0.4f);

    /// <summary>Two of three stools are taken.</summary>
    static Post[] AtTable(float x, float z, float yaw) =>
    [
        new Post("Tea drinker", x, z, yaw - 28.6f).Moved(1.12f, 0, 180),
        new Post("Teller", x, z, yaw - 148.6f).Moved(1.12f, 0, 180),
    ];

    /// <summary>Two play, two others cannot keep out of it.</summary>
    static Post[] AtGame(float x, float z, float yaw)
    {
        var board = new Post("Player", x, z, yaw);
        return [board.Moved(-0.78f, 0), board.Moved(0.78f, 0, 180) with { Who = "Other player" },
            board.Moved(0.2f, -1.05f, 80) with { Who = "Onlooker" },
            board.Moved(1.2f, -1.1f, 120) with { Who = "Talker" }];
    }

    /// <summary>A musician with children at her feet, and somebody who stopped on the way.</summary>
    static Post[] AtMusic(float x, float z, float yaw)
    {
        var musician = new Post("Musician", x, z, yaw);
        return [musician, musician.Moved(1.35f, 0.75f, 205) with { Who = "Listener" },
            musician.Moved(1.5f, -0.35f, 170) with { Who = "Small listener" },
            musician.Moved(0.8f, -1.35f, 130) with { Who = "Listener" }];
    }

    /// <summary>Two cross wooden swords, others have come to see it.</summary>
    static Post[] AtBout(float x, float z, float yaw)
    {
        var middle = new Post("Pupil", x, z, yaw);
        return [middle.Moved(-0.95f, 0), middle.Moved(0.95f, 0, 180) with { Who = "Elder pupil" },
            middle.Moved(0.3f, 1.9f, 255) with { Who = "Onlooker" },
            middle.Moved(-0.9f, 1.8f, 290) with { Who = "Listener" }, middle.Moved(1.3f, 1.6f, 240) with { Who = "Talker" }];
    }

    static Post[] OnStage(float x, float z, float above) =>
        [new Post("Pupil", x, z, 70, above).Moved(-1.15f, 0), new Post("Elder pupil", x, z, 250, above).Moved(-1.15f, 0)];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        var motions = Villager.All.AsParallel()
            .Select(static who => (who.Name, Clip: new MotionDrawer(who.Build).Draw(who.Name, who.Act))).ToList();

        var models = Villager.All.AsParallel().Where(static who => who.IsDressedAlike).ToDictionary(static who => who,
            static who => who.Model(tribe: 1));
        Parallel.ForEach(towns, town =>
        {
            output.Add(town.Bundle, PeopleModels.Picture, FolkFaces.Paint(town.Tribe, isPrinted: true));
            var walkers = WalkersOf(town).Select(static walker => walker.Who).ToHashSet();
            var names = town.People.Select(static post => post.Who).Concat(walkers)
                .Concat(company.Where(pair => walkers.Contains(pair.Key)).Select(static pair => pair.Value.Who)).ToHashSet();
            Parallel.ForEach(Villager.All.Where(who => names.Contains(who.Name)),
                who => output.Add(town.Bundle, who.Name + ".prefab.glb", models.GetValueOrDefault(who) ?? who.Model(town.Tribe)));
            Parallel.ForEach(LooksOf(town).Where(static look => look.Name != look.Plays).Distinct(),
                who => output.Add(town.Bundle, who.Name + ".prefab.glb", who.Model(town.Tribe)));
            foreach (var (name, clip) in motions.Where(motion => names.Contains(motion.Name))) output.Add(town.Bundle, name + ".anim.glb",
                clip);
            foreach (var (name, mesh, phase) in PoleDragon.Kinds(Dyes.Of(town.Tribe)))
            {
                output.Add(town.Bundle, name + ".prefab.glb", PoleDragon.Model(name, mesh, town.HasLitDragon));
                output.Add(town.Bundle, name + ".anim.xml", PoleDragon.Clip(phase));
            }
            foreach (var (i, feathers) in new Color[] { new(0.72f, 0.42f, 0.22f), new(0.92f, 0.88f, 0.80f),
                new(0.36f, 0.26f, 0.22f) }.Index())
            {
                output.Add(town.Bundle, $"Hen {i + 1}.prefab.glb", Hen.Model(feathers));
                output.Add(town.Bundle, $"Hen {i + 1}.anim.xml", Hen.Clip(Hen.Rounds[i]));
            }
            foreach (var (walk, _, name, start, _) in WalkersOf(town))
            {
                var (places, turns) = Round.Walk(walk.Way, walk.IsClosed, walk.Speed, start, walk.Height);
                output.Add(town.Bundle, name + ".anim.xml", Round.Clip(("Place", "At", places), ("Place", "Turn", turns)));
            }
            if (town.Doves.Length > 0)
                foreach (var (i, feathers) in doves.Index())
                {
                    output.Add(town.Bundle, $"Dove {i + 1}.prefab.glb", Dove.Model(feathers));
                    output.Add(town.Bundle, $"Dove {i + 1}.anim.xml", Dove.Clip(Dove.Starts[i]));
                }
            AddCranes(output, town.Bundle);
            output.Add(town.Bundle, "Life.xml", Scene(town).ToString());
        });
    }

    static readonly Color[] doves = [new(0.93f, 0.92f, 0.90f), new(0.66f, 0.68f, 0.74f), new(0.78f, 0.66f, 0.58f), new(0.50f, 0.53f, 0.60f)];

    /// <summary>Everybody who is on his way, with the name of his clip and how far he has come in the beginning.</summary>
    static IEnumerable<(Walk Walk, string Who, string Name, float Start, float Lead)> WalkersOf(Town town)
    {
        var walks = town.Rounds.Select(static round => new Walk(["Porter", "Fine lady", "Sack bearer", "Gardener"], IsClosed: true, Strolling, round))
            .Concat(town.Walks);
        return walks.SelectMany((walk, way) =>
            walk.People.Select((who, i) => (walk, who, $"Round {way + 1} {i + 1}", (walk.Start + i * walk.Apart) % 1,
            walk.Lead(i))));
    }

    static void AddCranes(ContentOutput output, string bundle)
    {
        output.Add(bundle, "Crane.prefab.glb", Crane.Standing());
        output.Add(bundle, "Crane.anim.xml", Crane.Watch);
        output.Add(bundle, "Flying crane.prefab.glb", Crane.Flying());
        output.Add(bundle, "Flying crane.anim.xml", Crane.Flight);
        output.Add(bundle, "Circle.anim.xml", Round.Clip(("", "Turn", "0: 0 0 0, 64: 0 360 0")));
    }

    static XElement Scene(Town town)
    {
        var life = new XElement("Object", new XAttribute("Name", "Life"), new XAttribute("At", Text(0, town.Height, 0)));
        foreach (var (i, (post, look)) in town.People.Zip(LooksOf(town)).Index())
            life.Add(Copy(look.Name, look.Plays, [.. At(post.X, post.Above, post.Z, post.Yaw), BuildOf(post, look, i), .. TimeOf(post, i)]));
        foreach (var (walk, who, name, _, lead) in WalkersOf(town))
        {
            var place = new XElement("Object", new XAttribute("Name", "Place"), Walker(who, walk, lead));
            if (company.TryGetValue(who, out var friend)) place.Add(Walker(friend.Who, walk, lead, At(friend.Aside, 0, friend.Ahead, 0)));
            life.Add(new XElement("Object", new XAttribute("Name", "Round"), new XAttribute("With", "ClipPlayer"),
                new XAttribute("ClipPlayer.Clips", name + ".anim"), new XAttribute("ClipPlayer.PlaysWhenShown", true), place));
        }
        foreach (var flock in town.Doves)
            for (var i = 0; i < 11; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                life.Add(Copy($"Dove {i % doves.Length + 1}",
                    At(flock.X + sin * 0.42f * MathF.Sqrt(i), flock.Above, flock.Z + cos * 0.42f * MathF.Sqrt(i), flock.Yaw + i * 17 % 40 - 20)));
            }
        foreach (var (x, z) in town.Hens.Select(static flock => (flock.X, flock.Y)))
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                life.Add(Copy($"Hen {i % 3 + 1}", At(x + sin * (1 + 0.7f * i), 0, z + cos * (1 + 0.7f * i), i * 77)));
            }
        foreach (var crane in town.Cranes) life.Add(Copy(crane.Who, At(crane.X, crane.Above, crane.Z, crane.Yaw)));
        life.Add(new XElement("Object", new XAttribute("Name", "Flock"),
            new XAttribute("At", Text(town.Flock.X, town.Flock.Y, town.Flock.Z)), new XAttribute("With", "ClipPlayer"),
            new XAttribute("ClipPlayer.Clips", "Circle.anim"), new XAttribute("ClipPlayer.PlaysWhenShown", true),
            new[] { (0f, 0f, 62f), (-3.5f, 1.2f, 65), (-6, 0.4f, 59) }
                .Select(static spot => Copy("Flying crane", At(spot.Item1, spot.Item2, spot.Item3, 90)))));
        if (town.Dragon is { } middle) life.Add(Circling(middle));
        return life;
    }

    /// <summary>Who stands at each post: of those who do the same, each of three is somebody else.</summary>
    static IEnumerable<Villager> LooksOf(Town town)
    {
        var seen = new Dictionary<string, int>();
        return town.People.Select(post =>
        {
            var who = Villager.All.First(one => one.Name == post.Who);
            for (var other = seen[post.Who] = seen.GetValueOrDefault(post.Who, -1) + 1; other % 3 > 0; other--) who = who.Neighbour ?? who;
            return who;
        });
    }

    /// <summary>Nobody whose hands are free is as tall or as stout as the next one.</summary>
    static XAttribute BuildOf(Post post, Villager look, int place)
    {
        if (!IsFree(post)) return SizeOf(post.Who);
        var (tall, stout) = (look.Size * (0.92f + place * 0.067f % 0.15f), 0.93f + place * 0.071f % 0.19f);
        return new("Scale", Text(tall * stout, tall, tall * stout));
    }

    /// <summary>A dragon that lies in coils around an axis, and winds on.</summary>
    static XElement Circling(Vector3 middle) =>
        new("Object", new XAttribute("Name", "Fire dragon"), new XAttribute("At", Text(middle.X, middle.Y, middle.Z)),
            new XElement("Object", new XAttribute("With", "ClipPlayer"), new XAttribute("ClipPlayer.Clips", "Circle.anim"),
                new XAttribute("ClipPlayer.Pace", 2), new XAttribute("ClipPlayer.PlaysWhenShown", true),
                new XElement("Object", new XAttribute("Copy", "Effects/ForgeDragon")),
                new XElement("PassingLight", new XAttribute("Color", "FF7A30"), new XAttribute("Reach", 36),
                    new XAttribute("Seconds", 0))));

    /// <summary>Who keeps time with nobody is in the middle of something else than others of his kind, and takes his own time for it.</summary>
    static XAttribute[] TimeOf(Post post, int place) =>
        post.Lead > 0 ? [new("ClipPlayer.Lead", post.Lead)]
            : IsFree(post) ? [new("ClipPlayer.Lead", place * 1.7f % 7 + 0.1f), new("ClipPlayer.Pace", 0.86f + place * 0.07f % 0.28f)] : [];

    /// <summary>Whether his hands meet nobody else's.</summary>
    static bool IsFree(Post post) =>
        post.Who is "Sweeper" or "Talker" or "Hawker" or "Greeter" or "Teller" or "Tea drinker" or "Onlooker" or "Listener" or "Giggler"
            or "Whisperer" or "Guide" or "Gazer" or "Gossip" or "Cheerer" or "Waver" or "Small cheerer" or "Haggler" or "Grandfather"
            or "Sleeper" or "Chooser" or "Toper" or "Scholar" or "Wayfarer" or "Housewife" or "Day labourer";

    static XAttribute SizeOf(string who) =>
        new("Scale", FormattableString.Invariant($"{Villager.All.FirstOrDefault(one => one.Name == who)?.Size ?? 1:0.###}"));

    static XElement Walker(string who, Walk walk, float lead, params XAttribute[] beside) =>
        Copy(who, [SizeOf(who), new("ClipPlayer.Lead", FormattableString.Invariant($"{lead:0.##}")), new("ClipPlayer.Pace", walk.Pace), .. beside]);

    /// <summary>A model that plays the clip of its name.</summary>
    static XElement Copy(string model, params XAttribute[] place) => Copy(model, model, place);

    static XElement Copy(string model, string motion, params XAttribute[] place) =>
        new("Object", new XAttribute("Copy", model), new XAttribute("Name", model),
            new XAttribute("ClipPlayer.Clips", motion + ".anim"), place);

    static XAttribute[] At(float x, float y, float z, float yaw) => [new("At", Text(x, y, z)), new("Turn", Text(0, yaw, 0))];

    static string Text(float x, float y, float z) => FormattableString.Invariant($"{x:0.##} {y:0.##} {z:0.##}");
}
