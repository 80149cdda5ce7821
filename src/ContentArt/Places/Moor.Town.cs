using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Lanternfall: a square under a willow, a market, a shrine and a gate, each on a floor of its own.</summary>
sealed partial class Moor
{
    /// <summary>The houses on posts in the water: the place where their porch touches a floor, and the direction of their front.</summary>
    static readonly (float X, float Z, float Yaw)[] stiltHouses =
    [
        (-84, 104, South), (-70, 104, South), (-56, 104, South), (-84, 58, North), (-70, 58, North), (-56, 58, North),
        (-94, 66, East), (-94, 98, East),
        (84, 104, South), (70, 104, South), (56, 104, South), (84, 58, North), (70, 58, North), (56, 58, North),
        (94, 66, West), (94, 98, West),
    ];

    static readonly (string Model, float X, float Z, float Yaw)[] houses =
    [
        ("Inn", -23, 103, South), ("Inn", 23, 103, South),
        ("Shop Amber", -84, 72, East), ("Shop Violet", -84, 92, East), ("Inn", 84, 71, West), ("Inn", 84, 93, West),
        ("Shop Amber", 62, 96, South), ("Shop Violet", 62, 66, North),
    ];

    static readonly (string Model, float X, float Z, float Yaw)[] stalls =
    [
        ("Fish stall", -72, 70, 0), ("Fruit stall", -66, 70, 0), ("Silk stall", -60, 70, 0), ("Blades stall", -54, 70, 0),
        ("Pots stall", -72, 94, 180), ("Spices stall", -66, 94, 180), ("Masks stall", -60, 94, 180), ("Parasols stall", -54, 94, 180),

        // Around the dancers
        ("Fruit stall", -17, 70, 60), ("Fish stall", 17, 70, 300), ("Masks stall", 11.4f, 71.2f, 264),
        ("Parasols stall", 11.2f, 66.6f, 274), ("Lanterns stall", -12.6f, 61.4f, 70),
    ];

    /// <summary>Things that people need where they work, eat and rest.</summary>
    static readonly (string Model, float X, float Z, float Yaw)[] belongings =
    [
        // On the square
        ("Stores", -6.5f, 52, 20), ("Tea violet", 13, 54.5f, 0),
        ("Tea amber", 7.4f, 69.8f, 40),
        ("Bench", 3.4f, 85.4f, 45), ("Bench", -3.4f, 85.4f, 315), ("Bench", 3.4f, 78.6f, 135), ("Bench", -3.4f, 78.6f, 225),
        ("Tea amber", -18.5f, 80, 30), ("Tea violet", 18, 89, 10), ("Stores", 5.9f, 98.4f, 250),
        ("Stores", -28, 88, 90), ("Drum", 10.2f, 82.8f, 235), ("Bench", 5.4f, 93.4f, West),
        ("Firewood", 30, 100, 270),

        ("Rug violet", 13, 54.5f, 0), ("Rug amber", 7.4f, 69.8f, 90), ("Rug violet", -18.5f, 80, 30),
        ("Rug amber", 18, 89, 10), ("Rug amber", -5.2f, 54.6f, 0), ("Tea violet", -5.4f, 54.4f, 90), ("Rug violet", 6.3f, 55.4f, 320),

        // On the other floors
        ("Rug violet", 72, 76, 0), ("Rug amber", 77, 84, 50), ("Rug violet", 70, 88, 90), ("Rug amber", -76, 82, 0),
        ("Rug violet", -52, 82, 90),
        ("Cart", -80, 84, 60), ("Stores", -63, 63, 0),
        ("Tea amber", 72, 76, 0), ("Tea violet", 77, 84, 50), ("Tea amber", 70, 88, 90), ("Bench", 56, 76, 90),
        ("Bench", 56, 88, 90), ("Firewood", 88, 82, 270),
        ("Bench", -9, 141, 90), ("Bench", 9, 141, 270), ("Stores", -8.5f, 16, 40),
        ("Stores", 8.5f, 16, 320),
    ];

    /// <summary>The houses on the far bank, with lit windows, by which one sees where the lake ends.</summary>
    static readonly (string Model, float X, float Z)[] farHouses =
    [
        ("Silk house", -33, -8), ("Shop Amber", -44, -6), ("Inn", -58, -1), ("Shop Violet", -72, 5),
        ("Shop Violet", 33, -7), ("Wine house", 46, -6), ("Shop Amber", 60, 0), ("Inn", 74, 6), ("Pagoda", -19.5f, -24), ("Pagoda", 31, -34),
    ];

    void AddFarBank()
    {
        foreach (var (model, x, z) in farHouses)
        {
            if (Shines(model)) Shine(model, new(x, z), North);
            else Stand(model, new(x, z), North);
            foreach (var side in new[] { -5.5f, 5.5f }) Hang("Way lantern", land.On(new(x + side, z + 6.5f)), North);
        }
    }

    /// <summary>The place of the dancers' stage, near the way through the town that everybody takes.</summary>
    static readonly Vector2 dancers = new(-7.8f, 69.6f);

    /// <summary>The middle of the moon that is let into the square.</summary>
    static readonly Vector2 SquareMoon = Square - new Vector2(0, 1.6f);

    /// <summary>The end of the carpet at the square. It leads from there to the high way's gate.</summary>
    static readonly Vector2 CarpetBegins = new(0.5f, 88.2f);

    void AddTown()
    {
        AddHouseModels();
        foreach (var (model, x, z, yaw) in houses) Build(model, new(x, z), yaw);
        foreach (var (model, x, z, yaw) in stalls) Hang(model, new(x, Boards, z), yaw);
        AddStage(5);
        Build("Stage", dancers);
        foreach (var (x, z, yaw) in stiltHouses) Build("Stilt house", Before(new(x, z), yaw, -5.8f), yaw);
        foreach (var (model, x, z, yaw) in belongings) Build(model, new(x, z), yaw);
        AddFloor("Moon of the people", MoonFloor.Lay().Move(SquareMoon.X, Boards, SquareMoon.Y));
        AddPuddles();
        AddSquare();
        AddShrine();
        AddBridges();
        AddLanterns();
        AddStreet();
        AddFarBank();
    }

    /// <summary>Puts a model onto the boards.</summary>
    void Build(string model, Vector2 point, float yaw = 0, float scale = 1, string? name = null) =>
        place.Put(model, new(point.X, Boards, point.Y), yaw, scale, name);

    void AddHouseModels()
    {
        Color violet = new(0.58f, 0.44f, 0.78f), amber = new(0.86f, 0.62f, 0.36f);
        AddHouse("Inn", House.Inn(10, 8).Add(House.Windows(10, 8, 0.5f, 3)).Add(House.Windows(8.4f, 6.4f, 3.5f, 3.6f)),
            new(10, 8, 8));
        AddHouse("Shop Violet", House.Shop(8, 6, violet).Add(House.Windows(8, 6, 0.4f, 3)), new(8, 6, 6), House.AwningReach);
        AddHouse("Shop Amber", House.Shop(8, 6, amber).Add(House.Windows(8, 6, 0.4f, 3)), new(8, 6, 6), House.AwningReach);
        place.Model("Pagoda", Landmark.Pagoda(4, hasLight: true).Scale(0.82f).Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 6, 0),
            new(8.4f, 13, 8.4f));
        place.Model("Stilt house", Stilts.House(8, 6, 4).WithoutHidden().Occlude(2, 0.5f))
            .WithBox(Solid.Building, new(0, 2, 0), new(8, 5, 6)).WithBox(Solid.Ground, new(0, -0.5f, 1), new(9.4f, 1, 9.4f));
        AddNightStalls(violet, amber, new(0.78f, 0.28f, 0.30f), new(0.26f, 0.52f, 0.56f));
        AddBanner("Banner", new Color(0.50f, 0.34f, 0.74f) * evening);
        AddFurniture("Goods", "Lion", "Censer", "Cart", "Stores", "Firewood", "Bench", "Drum");
        // Darker, as the lanterns beside it light it up.
        place.Models["Bench"].Mesh!.Paint(static corner => corner.Color * new Color(0.55f, 0.50f, 0.52f));
        AddPost("Tea violet", Household.TeaTable(violet), 1.2f, 0.7f);
        place.Model("Rug violet", Household.Rug(violet, new(0.90f, 0.76f, 0.50f))).WithoutShadow();
        place.Model("Rug amber", Household.Rug(amber, new(0.42f, 0.30f, 0.56f))).WithoutShadow();
        AddPost("Tea amber", Household.TeaTable(amber), 1.2f, 0.7f);
        place.Model("Boat", InEvening("Boat", Furniture.Boat().Occlude(1, 0.5f), new(2, 1.55f, 1.1f)));
    }

    /// <summary>The boats between the floors, each with a light in it.</summary>
    static readonly (float X, float Z, float Yaw)[] boats = [(-39, 56, 8), (39, 98, 190), (-44, 27, 60), (52, 40, 250), (-70, 34, 120)];

    void AddSquare()
    {
        place.Model("Planter", Furniture.TreeBed(3.4f).Occlude(1, 0.5f))
            .WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(6.2f, 1.2f, 6.2f));
        Build("Planter", new(0, 82));
        foreach (var (x, z) in new[] { (-17f, 52f), (17, 52), (-9, 108), (9, 108), (-31, 76), (31, 76) })
            Build("Banner", new(x, z), x < 0 ? East : West);
        foreach (var (x, z, yaw) in new[] { (-78f, 76f, 20f), (-48, 66, 100), (-50, 97, 240), (-15.3f, 58, 170), (27, 60, 80) })
            Build("Goods", new(x, z), yaw);
        foreach (var (x, z, yaw) in boats) place.Put("Boat", new(x, Water - 0.05f, z), yaw);
    }

    void AddShrine()
    {
        place.Model("Shrine", House.Hall(22, 9).Add(House.Windows(21, 8, 1.2f, 5)).Occlude(3, 0.55f))
            .WithBox(Solid.Building, new(0, 5, 0), new(21, 13, 8))
            .WithBox(Solid.Ground, new(0, 0.2f, 0), new(27, 2, 14))
            .WithRamp(Solid.Ground, new(0, 0, 8.7f), new(0, 1.2f, 7), 9);
        Build("Shrine", new(0, 149), South);
        AddArchModel();
        Build("Arch", new(0, 126), South);
        AddMoonGate();
        Build("Censer", new(0, 135));
        foreach (var side in new[] { -1, 1 }) Build("Lion", new(side * 6.5f, 139), South);
    }

    /// <summary>
    /// Adds the gate beyond the first bridge, over which players see the moon when they arrive. It is the brightest of all that the lanterns light.
    /// </summary>
    void AddMoonGate()
    {
        const float Size = 0.87f;
        var (lanterns, lights) = PaperLanterns.ForGate(aside: 4.15f, low: 4, high: 5.2f);
        var gate = place.Model("Moon gate", Landmark.Arch().Occlude(1.5f,
            0.5f).Paint(static corner => corner.Color * (corner.Position.Y > 6.9f
                ? new(0.90f, 0.84f, 1) : Color.Lerp(new(1, 0.70f, 0.62f), new(1.5f, 1.06f, 0.76f), Ease.Step(1, 4.5f, corner.Position.Y)))).Add(lanterns));
        foreach (var x in new[] { -5.6f, -2.7f, 2.7f, 5.6f }) gate.WithBox(Solid.Obstacle, new(x, 3, 0), new(0.6f, 7, 0.6f));
        Light("Moon gate", new(new(1, 0.66f, 0.30f), 0.8f, 16, 1.1f), lights);
        Hang("Moon gate", new(0, Boards, 18), North, Size);
        AddHalo(new(0, Boards + 3.4f, 15.5f), 10, new(1, 0.50f, 0.22f, 0.07f));
        foreach (var (x, z, radius) in new[] { (-3.6f, 20f, 5f), (3.6f, 20, 5), (0, 21.5f, 6.5f), (0, 27, 5.5f), (0, 33, 4.4f) })
            AddPool(new(x, Boards, z), radius, flame.WithAlpha(0.36f));
    }

    /// <summary>The bridges between the floors, by their middle.</summary>
    static readonly (float X, float Z, float Yaw)[] bridges = [(0, 44, North), (0, 117, North), (-39, BridgeRow, East), (39, BridgeRow, East)];

    const float BridgeLength = 16, BridgeWidth = 7, BridgeRise = 1.5f;

    /// <summary>The places of lights on both rails of a bridge, from one end at -1 to the other at 1.</summary>
    static readonly float[] bridgeLamps = [-1, -0.4f, 0.4f, 1];

    /// <summary>The z at which the carpet over the first bridge ends in the square.</summary>
    const float RunnerEnds = 53.6f;

    /// <summary>Adds the bridges, high enough for a boat with its lantern.</summary>
    void AddBridges()
    {
        const float Let = 0.03f;                                                 // into the floors
        place.Model("Bridge", InEvening("Bridge", Landmark.Bridge(BridgeLength, BridgeWidth, BridgeRise, sunk: 0.16f).Occlude(2, 0.5f),
            new(1.7f, 1.35f, 1.05f))
            .Add(Landmark.ArchedBoards(BridgeLength, BridgeWidth, BridgeRise, [.. bridgeLamps.Select(static along => along * BridgeLength / 2)],
                flame))).WithArch(BridgeLength, BridgeWidth, BridgeRise);
        foreach (var (x, z, yaw) in bridges) place.Put("Bridge", new(x, Boards - Let, z), yaw);

        // From the square over the first bridge to the gate of the moon
        AddFloor("Runner", Carpet.Stretch(20.4f, RunnerEnds, static z => Boards + Math.Max(0.014f, ArchAt(z - bridges[0].Z) - Let - 0.006f)));

        static float ArchAt(float along) => BridgeRise * (1 - 4 * along * along / (BridgeLength * BridgeLength));
    }
}
