namespace Vantor.ContentArt.Folk;

/// <summary>Groups of people: what two or more do beside each other, and who walks with whom.</summary>
public sealed partial class TownLife
{
    /// <summary>Metres per second of people at a feast.</summary>
    const float Strolling = 1.12f;

    /// <summary>Lanternfall's first bridge, in metres: its middle, and how far and high its arch reaches.</summary>
    const float Bridge = 44, HalfBridge = 8, BridgeRise = 1.5f;

    static float OnBridge(float along) => BridgeRise * Math.Max(0, 1 - (along - Bridge) * (along - Bridge) / (HalfBridge * HalfBridge));

    /// <summary>Puts people on the bridge's arch, at their height.</summary>
    static Post[] OnArch(params Post[] people) => [.. people.Select(static post => post with { Above = OnBridge(post.Z) })];

    /// <summary>
    /// Walks from the square over the bridge to the gate of the moon and back, beside the carpet. Players who arrive see some of them climb the
    /// bridge.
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

    /// <summary>The spots of a way over the bridge, so many that it follows the arch.</summary>
    static IEnumerable<Vector2> OverBridge(float x, float from, float to) =>
        [new(x, from), .. Enumerable.Range(0, 9).Select(i => new Vector2(x, from < to ? 36 + 2 * i : 52 - 2 * i)), new(x, to)];

    /// <summary>Two children who chase each other.</summary>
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

    /// <summary>A parade of flags, and of maids with food.</summary>
    static Walk Parade(params Vector2[] way) =>
        new(["Maid", "Maid", "Maid", "Maid", "Standard bearer", "Standard bearer"], IsClosed: true, 1.4f,
            way) { Apart = 1.5f / Round.Length(way, isClosed: true) };

    /// <summary>The two dancers in one lion's skin.</summary>
    static Post[] AsLion(string lion, float x, float z, float yaw)
    {
        var middle = new Post(lion, x, z, yaw);
        return [middle.Moved(DanceLion.Length / 2, 0), middle.Moved(-DanceLion.Length / 2, 0) with { Who = lion + "'s back" }];
    }

    static Post[] AtGossip(float x, float z, float yaw)
    {
        var middle = new Post("Whisperer", x, z, yaw);
        return [middle.Moved(-0.42f, 0.1f), middle.Moved(0.18f, -0.42f, 110) with { Who = "Giggler" },
            middle.Moved(0.38f, 0.30f, 215) with { Who = "Gossip" }];
    }

    /// <summary>Pairs who stand together before a feast, so that groups near each other differ.</summary>
    static (string Left, string Right)[] Revellers =>
        [("Cheerer", "Waver"), ("Toper", "Housewife"), ("Cheerer", "Scholar"), ("Wayfarer", "Waver"), ("Housewife", "Day labourer")];

    /// <summary>Pairs who have stopped beside a father with his child.</summary>
    static (string Left, string Right)[] Passers =>
        [("Gazer", "Guide"), ("Housewife", "Wayfarer"), ("Gazer", "Day labourer"), ("Scholar", "Guide"), ("Gazer", "Toper")];

    /// <summary>One of several, chosen by the place in town.</summary>
    static T Among<T>(T[] all, float x, float z) => all[(int)MathF.Abs(x * 2.3f + z * 1.1f) % all.Length];

    /// <summary>Three who cheer when a dragon passes.</summary>
    static Post[] AtFeast(float x, float z, float yaw)
    {
        var (left, right) = Among(Revellers, x, z);
        var middle = new Post(left, x, z, yaw);
        return [middle.Moved(0.1f, -0.55f, 34), middle.Moved(-0.25f, 0.45f, -30) with { Who = right },
            middle.Moved(0.85f, 0.1f, 12) with { Who = "Small cheerer" }];
    }

    /// <summary>A couple that looks at the lights.</summary>
    static Post[] AtHeart(float x, float z, float yaw)
    {
        var he = InTime("Suitor", x, z, yaw);
        return [he, he.Moved(-0.02f, -0.41f, 6) with { Who = "Sweetheart" }];
    }

    /// <summary>Somebody who has had some wine, and the friend who holds him up.</summary>
    static Post[] AtWine(float x, float z, float yaw)
    {
        var drunkard = InTime("Reveller", x, z, yaw);
        return [drunkard, drunkard.Moved(0.02f, -0.43f) with { Who = "Companion" }];
    }

    /// <summary>A child that drags her aunt along.</summary>
    static Post[] AtHaste(float x, float z, float yaw)
    {
        var aunt = InTime("Aunt", x, z, yaw);
        return [aunt, aunt.Moved(0.60f, 0.30f) with { Who = "Tugging child" }];
    }

    /// <summary>A post with a lead in time of its own, so that groups of the same kind are at different moments of their motion.</summary>
    static Post InTime(string who, float x, float z, float yaw) => new(who, x, z,
        yaw) { Lead = MathF.Round(MathF.Abs(x * 1.3f + z * 0.7f) % 5 + 0.2f, 1) };

    /// <summary>A family that has stopped to see something, with the smallest on her father's neck.</summary>
    static Post[] AtSight(float x, float z, float yaw)
    {
        const float neck = 1.12f;
        var (father, (left, right)) = (new Post("Father", x, z, yaw), Among(Passers, x, z));
        return [father, father.Moved(-0.05f, 0) with { Who = "Rider", Above = neck }, father.Moved(0.36f, 0.76f, -12) with { Who = right },
            father.Moved(0.24f, -0.68f, 34) with { Who = left }];
    }

    /// <summary>A woman who sells fruit on a mat, and somebody who chooses.</summary>
    static Post[] AtFruit(float x, float z, float yaw)
    {
        var mat = new Post("Fruit seller", x, z, yaw);
        return [mat.Moved(-1.3f, -0.2f), mat.Moved(1.35f, 0.45f, 190) with { Who = "Chooser" }];
    }

    /// <summary>A seller, a man who haggles, and his wife.</summary>
    static Post[] AtBargain(float x, float z, float yaw)
    {
        var stall = new Post("Haggler", x, z, yaw);
        return [AtStall(x, z, yaw), stall.Moved(1.78f, 1.58f, 155), stall.Moved(1.95f, 2.32f, 195) with { Who = "Giggler" }];
    }

    /// <summary>A child that gives flowers to her aunt, and somebody who waves to passers-by.</summary>
    static Post[] AtWelcome(float x, float z, float yaw)
    {
        var hostess = new Post("Hostess", x, z, yaw);
        return [hostess with { Yaw = yaw + 50 }, hostess.Moved(0.50f, 0.72f, -100) with { Who = "Flower girl" },
            hostess.Moved(-0.85f, -0.20f, 6) with { Who = "Waver" }];
    }

    static Post[] AtRibbons(float x, float z, float yaw, float above = 0)
    {
        var middle = new Post("Ribbon dancer", x, z, yaw, above);
        return [middle.Moved(0.6f, -2.4f), middle.Moved(0.6f, 2.4f, 120), middle.Moved(-1, -0.9f, 240)];
    }

    /// <summary>Three who dance with fans, and a flute for them.</summary>
    static Post[] AtDance(float x, float z, float yaw)
    {
        var middle = new Post("Dancer", x, z, yaw);
        return [middle.Moved(0.8f, 0), middle.Moved(-0.3f, -1.3f, 20), middle.Moved(-0.3f, 1.3f, -20),
            middle.Moved(-1.3f, 0) with { Who = "Flutist" }];
    }

    /// <summary>Three who dance on a stage, a drum behind them, and those who watch.</summary>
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

    /// <summary>A seller beside his goods: behind them the awning would hide him.</summary>
    static Post AtStall(float x, float z, float yaw) => new Post("Hawker", x, z, yaw).Moved(0.9f, 2, -25);

    /// <summary>A seller behind the counter of a house that looks to the south.</summary>
    static Post InShop(float x, float z) => new("Hawker", x, z, 180, 0.16f);

    static Post AtAnvil(float x, float z, float yaw) => new Post("Hammerer", x, z, yaw).Moved(-0.72f, 0);

    static Post OnBench(string who, float x, float z, float yaw) => new Post(who, x, z, yaw, 0.05f).Moved(0, 0.4f);

    /// <summary>Two people on the three stools of a table.</summary>
    static Post[] AtTable(float x, float z, float yaw) =>
    [
        new Post("Tea drinker", x, z, yaw - 28.6f).Moved(1.12f, 0, 180),
        new Post("Teller", x, z, yaw - 148.6f).Moved(1.12f, 0, 180),
    ];

    /// <summary>Two who play, and two who watch.</summary>
    static Post[] AtGame(float x, float z, float yaw)
    {
        var board = new Post("Player", x, z, yaw);
        return [board.Moved(-0.78f, 0), board.Moved(0.78f, 0, 180) with { Who = "Other player" },
            board.Moved(0.2f, -1.05f, 80) with { Who = "Onlooker" },
            board.Moved(1.2f, -1.1f, 120) with { Who = "Talker" }];
    }

    /// <summary>A musician with children at her feet, and somebody who has stopped.</summary>
    static Post[] AtMusic(float x, float z, float yaw)
    {
        var musician = new Post("Musician", x, z, yaw);
        return [musician, musician.Moved(1.35f, 0.75f, 205) with { Who = "Listener" },
            musician.Moved(1.5f, -0.35f, 170) with { Who = "Small listener" },
            musician.Moved(0.8f, -1.35f, 130) with { Who = "Listener" }];
    }

    /// <summary>Two who fence with wooden swords, and those who watch.</summary>
    static Post[] AtBout(float x, float z, float yaw)
    {
        var middle = new Post("Pupil", x, z, yaw);
        return [middle.Moved(-0.95f, 0), middle.Moved(0.95f, 0, 180) with { Who = "Elder pupil" },
            middle.Moved(0.3f, 1.9f, 255) with { Who = "Onlooker" },
            middle.Moved(-0.9f, 1.8f, 290) with { Who = "Listener" }, middle.Moved(1.3f, 1.6f, 240) with { Who = "Talker" }];
    }

    static Post[] OnStage(float x, float z, float above) =>
        [new Post("Pupil", x, z, 70, above).Moved(-1.15f, 0), new Post("Elder pupil", x, z, 250, above).Moved(-1.15f, 0)];
}
