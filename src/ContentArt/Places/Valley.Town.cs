/*
 * Builds the town: its houses, square, pond, pool, hall, bridges and lake pavilion. Tables name a
 * model with its x, z and yaw, and the methods first register models under those names in place,
 * then stand copies of them. LevelPlots belongs to the shaping of the land and is called from
 * ShapeLand, while AddTown runs the rest and needs the finished ground, because things are set by
 * their x and z on land. A name in a table must match a registered one letter for letter.
 * AddHouseModels therefore comes before whatever stands a house, banner, lion or pagoda.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The houses and streets of Cranewater, and the things in them.</summary>
sealed partial class Valley
{
    /// <summary>Houses with a shop, which stand around the square and along the street to the north gate.</summary>
    static readonly (string Name, Townhouse House)[] townhouses =
    [
        ("Silk house", new(8.2f, 7, 2, new(1, 0.98f, 0.94f), new(0.70f, 0.28f, 0.24f), 3, Ware.Silk, Crown.Tower)),
        ("Fishers' house", new(10, 7, 2, new(1, 0.94f, 0.84f), new(0.32f, 0.42f, 0.56f), 8, Ware.Fish)),
        ("Fruit house", new(6.8f, 6.4f, 1, new(0.96f, 0.90f, 0.80f), new(0.82f, 0.62f, 0.36f), 5, Ware.Fruit, Crown.Gable)),
        ("Parasol house", new(8, 6.4f, 1, new(0.92f, 0.96f, 0.96f), new(0.36f, 0.52f, 0.46f), 12, Ware.Parasols)),
        ("Armourers' house", new(7.6f, 6.6f, 2, new(0.98f, 0.90f, 0.84f), new(0.56f, 0.26f, 0.30f), 9, Ware.Blades, Crown.Gable)),
    ];

    /// <summary>The houses: the middle of their plot and the direction of their door.</summary>
    static readonly (string Model, float X, float Z, float Yaw)[] houses =
    [
        // Around the square
        ("Fishers' house", -23.4f, 45, South), ("Fruit house", -13, 44.4f, South), ("Parasol house", 13.4f, 44.4f, South),
        ("Silk house", 25, 45, South),
        ("Shop Green", 44, 15, West), ("Inn", 46, 27, West), ("Shop Red", 44, -15, West), ("Cottage", 44, -27, West),
        ("Inn", -45, 20, East), ("Shop Red", -44, 32, East), ("Shop Green", -44, -12, East), ("Inn", -46, -25, East),
        ("Cottage", -27, -44, North), ("Shop Green", 3, -44, North), ("Inn", 38, -45, North),

        // Wall to wall along the street to the north gate, but for an alley
        ("Armourers' house", -13.6f, 55, East), ("Fruit house", -13.3f, 62.9f, East), ("Fishers' house", -13.6f, 78.4f, East),
        ("Inn", -15, 88.6f, East), ("Inn", -15, 99, East),
        ("Silk house", 13.6f, 55.6f, West), ("Parasol house", 13.3f, 64.4f, West), ("Armourers' house", 13.6f, 72.9f, West),
        ("Shop Green", 14, 81, West), ("Shop Red", 14, 90, West),
        ("Cottage", -15, 111, East), ("Cottage", 15, 122, West), ("Cottage", -15, 124, East),

        // Behind the square
        ("Cottage", -40, 62, South), ("Cottage", -56, 50, East), ("Cottage", 40, 64, South), ("Cottage", 60, 46, West),
        ("Cottage", 62, 24, North), ("Cottage", 64, -22, South), ("Cottage", 62, -44, North),
        ("Cottage", 82, 26, North), ("Cottage", -62, -24, East), ("Cottage", -52, -48, North),

        // Farms by the river and in the south
        ("Cottage", -84, -18, West), ("Cottage", -88, -52, West), ("Cottage", -150, 96, South),
        ("Cottage", -146, -104, East), ("Cottage", 122, -142, North), ("Cottage", 140, -150, West),
        ("Cottage", 116, -84, South),
    ];

    /// <summary>The places of boxes and jars beside shops.</summary>
    static readonly (float X, float Z, float Yaw)[] goods =
        [(-16.5f, 38.5f, 20), (38, 20.5f, 100), (-38.5f, -18.5f, 240), (9, -38, 170), (-9.5f, 82, 90), (9.5f, 96, 40)];

    /// <summary>Things that people need where they work, eat and rest.</summary>
    static readonly (string Model, float X, float Z, float Yaw)[] belongings =
    [
        // On the square
        ("Well", 16.4f, 31.4f, 200), ("Cart", 20, 29.4f, 215), ("Drum", -11.2f, 32, 60), ("Game", 6.6f, 25.9f, 0), ("Rug", 6.6f, 25.9f, 0),
        ("Rug", -6.2f, 26.4f, 35), ("Cookshop", -5, 31.2f, 150),
        ("Cart", -29, -14, 40), ("Smithy", 34, 20.5f, 250),
        ("Stores", -30, 26, 120), ("Stores", 23.5f, -8, 280), ("Firewood", 38.5f, 21.5f, 270),
        ("Tea red", -19.5f, 30, 20), ("Tea ochre", -20.5f, 35.2f, 80), ("Tea ochre", 18, 34, 0), ("Tea red", 23, 32, 50),
        ("Tea blue", -36, 13, 30), ("Tea red", -33, -29, 0), ("Tea ochre", -31, -23, 70),
        ("Bench", 3.4f, 3.4f, 45), ("Bench", -3.4f, 3.4f, 315), ("Bench", 3.4f, -3.4f, 135), ("Bench", -3.4f, -3.4f, 225),
        ("Bench", -19.4f, 21, 90), ("Bench", 20.5f, 21, 270), ("Bench", -25, -19.5f, 0),
        ("Stage", 24, -25, 0), ("Rack", 31.5f, -24, 270), ("Drum", 31.5f, -28, 300), ("Dummy", 16, -23, 60),
        ("Dummy", 15, -27, 80),

        // Along the street to the north gate
        ("Stores", 8.8f, 53, 270), ("Bench", -8.8f, 57, 90),
        ("Drum", -2, 68, 160), ("Melon cart", -1.5f, 65, 150), ("Fruit", 0.1f, 68.8f, 200),
        ("Tub", -9.2f, 67.5f, 0), ("Tea red", -6.6f, 72, 20), ("Tea ochre", 6.4f, 69.4f, 0),
        ("Stores", 9.2f, 70, 270), ("Cart", -8, 84, 10), ("Bench", 8.8f, 83, 270), ("Stores", -9, 100, 90),
        ("Tub", 8.6f, 104, 0),
        ("Bench", 8.8f, 115, 270), ("Cart", 8.8f, 130, 190),

        // On the hay meadow
        ("Haystack", -44, 78, 0), ("Haystack", -40, 82, 0), ("Haystack", 66, 70, 0), ("Haystack", 70, 74, 0),
        ("Haystack", -130, 104, 0), ("Haystack", -128, 109, 0),
        ("Haystack", 126, -126, 0), ("Haystack", 129, -131, 0), ("Haystack", 60, -72, 0),

        // On the way up to the hall
        ("Tub", 40, 8.4f, 0), ("Tub", 40, -8.4f, 0), ("Bench", 70, 9, 180), ("Bench", 70, -9, 0), ("Bench", 98, 9, 180),
        ("Bench", 98, -9, 0),
    ];

    /// <summary>
    /// Pond, rills, puddles, blossoms and jet take their places from these two points or were laid
    /// out around them. Rills and puddles follow when lotus moves, but the fallen blossoms have
    /// fixed coordinates and stay behind.
    /// </summary>
    static readonly Vector2 pool = new(8.8f, 30.6f), lotus = new(0, 22.6f);

    /// <summary>The places of trees that shade the corners of the square, and the edge of the place where players arrive.</summary>
    static readonly Vector2[] shades = [new(-25, 21), new(26, 21), new(-25, -25), new(-11, 12.6f)];

    /// <summary>
    /// The places of trees in small beds in the view of players who arrive: one behind the pool, the others along the street beyond the arch.
    /// </summary>
    static readonly Vector2[] welcomes = [new(13.2f, 32.4f), new(-8.4f, 49), new(8.4f, 61), new(-8.4f, 74.5f), new(8.4f, 76.5f), new(-8.4f, 93),
        new(8.4f, 109)];

    /// <summary>
    /// The yaw turns each stall towards the people who pass it. The names are looked up only when
    /// AddSquare settles the table, so AddStalls must have run by then.
    /// </summary>
    static readonly (string Model, float X, float Z, float Yaw)[] stalls =
    [
        // On both sides of the way to the arch
        ("Lanterns stall", -7.4f, 41.6f, 172), ("Silk stall", 8.2f, 42, 190), ("Fruit stall", -15.6f, 36, 154),
        ("Masks stall", 17.4f, 37.4f, 206),

        // On the square
        ("Fish stall", -16, 15, 135), ("Pots stall", -14, 24.6f, 110), ("Spices stall", 10, 20, 200),
        ("Parasols stall", 17, 14, 235), ("Silk stall", 20, -12, 290), ("Fish stall", -20, -10, 60),
        ("Silk stall", -8.5f, -22, 20), ("Blades stall", 8.5f, -21, 340),
    ];

    /// <summary>The colour of fresh limewash, so bright that it shines in the shade of the eaves, too.</summary>
    static readonly Color limewash = new(1.35f, 1.36f, 1.40f);

    static readonly Color azure = new(0.36f, 0.50f, 0.70f);

    /// <summary>
    /// Gives each house a flat plot of 12 by 12 metres at the height that the land has in its
    /// middle, with a soft edge of 7 metres. The house at (-13, 44.4) gets x from -19 to -7 and z
    /// from 38.4 to 50.4. Plots of close neighbours overlap, so the order of the table counts.
    /// ShapeLand levels the roads afterwards, so that a street wins over the edge of a plot.
    /// </summary>
    void LevelPlots()
    {
        foreach (var (_, x, z, _) in houses)
            land.Level(new Area(x - 6, x + 6, z - 6, z + 6), land.At(new(x, z)), edge: 7);
    }

    /// <summary>
    /// The models come first, since the calls after them stand copies by name. AddHall relies on
    /// this too, for the pagoda, lions, censer and banners.
    /// </summary>
    void AddTown()
    {
        AddHouseModels();
        Settle(houses);
        AddSquare();
        AddHall();
        AddBridges();
        AddPavilion();

        foreach (var (point, yaw) in northRoad.Beside(17, 7.2f, 34, 118)) Stand("Lantern", point, yaw);
        foreach (var (point, yaw) in hallRoad.Beside(17, 8.2f, 20, 122)) Stand("Lantern", point, yaw);
        foreach (var (point, yaw) in lakePath.Beside(22, 3.2f, 60, 260)) Stand("Stone lantern", point, yaw);
        foreach (var (x, z, yaw) in goods) Stand("Goods", new(x, z), yaw);
        Furnish(belongings);
        AddSmokeModel("C8C2B8");
        // Only inns smoke, and each takes its smoke from its own row in the table, so an inn that
        // is added or moved there needs no change here.
        foreach (var house in houses)
            if (house.Model == "Inn") AddSmoke(new(house.X, house.Z), 9.6f);
        Color[] spring = [azure, new(0.93f, 0.90f, 0.82f), new(0.80f, 0.36f, 0.28f), new(0.88f, 0.70f, 0.36f)];
        // The rope reaches from x = -9.8 to 9.8, which is the width between the house fronts on
        // both sides of the street.
        place.Model("Lantern rope", LanternRope(19.6f)).WithoutShadow();
        // A negative sunk lifts the rope: its ends hang 6.9 metres above the ground and its
        // middle, which sags by 1.1, at 5.8.
        foreach (var z in new[] { 60f, 68.6f, 77 }) Stand("Lantern rope", new(0, z), sunk: -6.9f);
        HangFlags(new(-30, 14), new(-30, -14), 5, spring);
        // The far end lies 0.6 metres further along z, so the lines cross the square slightly
        // askew.
        foreach (var (x, z) in new[] { (10.6f, -28f), (13.4f, 4.6f) }) HangFlags(new(-x, z), new(x, z + 0.6f), 7.4f, spring);
    }

    /// <summary>A rope of red lanterns from house to house, high above the dancers.</summary>
    static MeshSketch LanternRope(float length)
    {
        // Lantern i hangs at the share (i + 0.5) / 6, from 1/12 to 11/12, so none touches a house
        // at the rope's ends.
        const int Lanterns = 6;
        // Nine points from share 0 to 1 make the curve. Rope and lanterns both use At, which keeps
        // the lanterns on the rope when the sag changes. Wood is set before the lanterns are
        // added, so it covers the rope alone.
        var rope = MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(static i => i / 8f).Select(At)], static _ => new(0.025f), 3,
            hasEnds: false).Of(Stuff.Wood);
        // Sizes run 1.3, 1.5, 1.7 and then repeat. The result of Add is dropped here, so the loop
        // counts on Add changing rope itself.
        for (var i = 0; i < Lanterns; i++) rope.Add(Household.GateLantern().Scale(1.3f + 0.2f * (i % 3)).Move(At((i + 0.5f) / Lanterns)));
        return rope;

        // A parabola stands in for the hanging curve: share * (1 - share) is 0 at both ends and
        // 0.25 in the middle, where the rope is lowest at -4.4 * 0.25 = -1.1 metres.
        Vector3 At(float share) => new((share - 0.5f) * length, -4.4f * share * (1 - share), 0);
    }

    /// <summary>
    /// Registers the models that the tables name, without standing any of them. A new name in
    /// houses or belongings needs its model here first.
    /// </summary>
    void AddHouseModels()
    {
        AddHouse("Cottage", House.Cottage(8, 6), new(8, 5, 6));
        // The box reaches from 0.5 metres below the floor to 12.5 above it, so no gap opens
        // beneath it on the sloping hill.
        place.Model("Pagoda", Landmark.Pagoda(5).Occlude(3, 0.5f)).WithBox(Solid.Building, new(0, 6, 0), new(10, 13, 10));
        AddHouse("Inn", House.Inn(10, 8), new(10, 8, 8));
        AddHouse("Shop Red", House.Shop(8, 6, new(0.74f, 0.42f, 0.32f)), new(8, 6, 6), House.AwningReach);
        // The with expression makes a copy, so the shared table keeps its own colours. The product
        // may exceed 1: the silk house's red channel becomes 1 * 1.35.
        foreach (var (name, house) in townhouses)
            AddTownhouse(name, house with { IsByDay = true, Walls = house.Walls * limewash }, default);
        AddHouse("Shop Green", House.Shop(8, 6, new(0.52f, 0.60f, 0.44f)), new(8, 6, 6), House.AwningReach);
        AddFurniture("Lantern", "Stone lantern", "Goods", "Lion", "Censer", "Well", "Cart", "Stores",
            "Firewood", "Haystack", "Bench", "Dummy", "Rack", "Drum", "Fruit");
        AddPost("Melon cart", MelonCart.Make(), 1.3f, 1);
        AddBanner("Banner", azure);
        // The rug gets neither post nor box, so that the game board can stand on the same spot,
        // (6.6, 25.9).
        place.Model("Rug", Household.Rug(new(0.34f, 0.44f, 0.60f), new(0.70f, 0.62f, 0.48f))).WithoutShadow();
        AddPost("Game", Household.GameBoard(), 0.7f, 0.4f);
        AddPost("Tea red", Household.TeaTable(new(0.60f, 0.40f, 0.36f)), 1.2f, 0.7f);
        AddPost("Tea ochre", Household.TeaTable(new(0.86f, 0.79f, 0.66f)), 1.2f, 0.7f);
        AddPost("Tea blue", Household.TeaTable(azure), 1.2f, 0.7f);
        AddSmithy();
        AddStage(8);
        AddCookshop(azure);
        AddPost("Tub", Household.Tub(new Tree(61).Dwarf(Leaf.Blossom, 1.6f), azure), 0.8f, 0.8f);
        AddStalls(new(0.72f, 0.34f, 0.28f), new(0.36f, 0.47f, 0.58f), new(0.82f, 0.64f, 0.38f), new(0.42f, 0.55f, 0.47f));
    }

    /// <summary>The z of the arch over the street to the north: so far from the square that players see all of it when they arrive.</summary>
    const float GateRow = 46;

    /// <summary>
    /// Planter and arch are registered just before their first use, so these lines can't be moved
    /// freely. The banners and stalls need AddHouseModels to have run.
    /// </summary>
    void AddSquare()
    {
        // One model serves three sizes: full size in the middle of the square, 0.7 for the shade
        // trees and 0.34 for the small beds along the street.
        place.Model("Planter", Furniture.TreeBed(3.4f).Occlude(1, 0.5f))
            .WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(6.2f, 1.2f, 6.2f));
        Stand("Planter", Vector2.Zero);
        Settle(stalls);
        foreach (var shade in shades) Stand("Planter", shade, scale: 0.7f);
        foreach (var tree in welcomes) Stand("Planter", tree, scale: 0.34f);
        AddPond();
        AddRills();
        AddPuddles();
        place.Model("Crane floor", CraneFloor.Lay()).WithoutShadow();
        Stand("Crane floor", new(0, 58.6f), South);
        AddFallenBlossoms();
        AddBurntPaper();
        (float X, float Z)[] banners =
            [(31, 10), (31, -10), (-31, 9), (-31, -7), (7, -31), (21, -31), (-7.4f, 97), (7.4f, 97), (-7.4f, 112), (7.4f, 112), (-7.4f, 127),
                (7.4f, 127)];
        // The sign of x chooses the direction, so a banner faces the middle line of the square or
        // street. One at x = 0 would face west.
        foreach (var (x, z) in banners) Stand("Banner", new(x, z), x < 0 ? East : West);

        AddArchModel();
        // The arch shares GateRow with the puddles, which change their pattern at this z, so both
        // move together.
        StandLitArch(new(0, GateRow), South);
        Stand("Arch", new(36, 0), West);
        AddPool();
    }

    /// <summary>Adds fallen blossoms around the pond, along the way to the arch and in the beds of the trees.</summary>
    void AddFallenBlossoms()
    {
        Color[] blossoms = [new(0.92f, 0.62f, 0.69f), new(0.88f, 0.52f, 0.61f), new(0.94f, 0.72f, 0.76f)];
        // Scaling comes before the move, so the lift stays a full 0.03 metres, enough to keep the
        // petals from flickering against the ground. The scale of 0.5 halves the spread from 4.8
        // to 2.4.
        place.Model("Fallen blossoms", Household.Fallen(4.8f, 42, blossoms).Scale(0.5f).Move(0, 0.03f, 0)).WithoutShadow();
        foreach (var (x, z, yaw) in new[] { (-9.6f, 18.2f, 0f), (9.8f, 21.4f, 80), (-7.4f, 28.8f, 140), (8.6f, 15.4f, 200),
            (6.8f, 30.4f, 290), (-3.6f, 31.6f, 30), (1.4f, 33.4f, 110),
            (11.4f, 29.2f, 10), (-7.6f, 21.8f, 70), (-5.6f, 4.8f, 50), (5.2f, -5.4f, 170), (-4.6f, -6.2f, 240), (-2.4f, 11.8f, 20),
                (0.8f, -12.4f, 100),
            (5.6f, 58.6f, 60), (4.2f, 55, 210), (-5.4f, 51.8f, 130) })
            Stand("Fallen blossoms", new(x, z), yaw);
        // Three layers share the middle bed, raised by half a metre to lie on its soil. Their
        // different turns and sizes hide that they are the same model.
        foreach (var (yaw, size) in new[] { (0, 1.1f), (75, 1), (160, 0.8f) }) Stand("Fallen blossoms", Vector2.Zero, yaw, size, sunk: -0.5f);
    }

    /// <summary>Adds the burnt paper of crackers where the dragon dances.</summary>
    void AddBurntPaper()
    {
        Color[] papers = [new(0.86f, 0.10f, 0.09f), new(0.70f, 0.08f, 0.08f), new(0.94f, 0.22f, 0.14f), new(0.94f, 0.68f, 0.24f)];
        // Built like the fallen blossoms: half scale first, then the lift, which keeps the paper
        // just above the street.
        place.Model("Burnt paper", Household.Fallen(5.2f, 130, papers).Scale(0.5f).Move(0, 0.03f, 0)).WithoutShadow();
        foreach (var (x, z, yaw) in new[] { (0.4f, 63.4f, 0f), (2.9f, 65.2f, 70), (-3.4f, 63, 130), (-0.2f, 66.4f, 200),
            (3, 69.2f, 250), (-3.6f, 66.6f, 310), (0.8f, 71.6f, 40), (-2.6f, 72.6f, 160), (0.4f, 60, 100), (4.8f, 61.4f, 20) })
            Stand("Burnt paper", new(x, z), yaw);
    }

    /// <summary>Adds the pond with the people's lotus, on which players arrive.</summary>
    void AddPond()
    {
        // The stones themselves are solid ground, so people walk on their real shape and not on a
        // box.
        place.Model("Lotus pond", LotusPond.Stones()).WithoutShadow().AsSolid(Solid.Ground);
        Stand("Lotus pond", lotus);
        // Pond, rills and pool give their water the same sorting order of -1, so change them
        // together.
        place.Model("Lotus pond water", LotusPond.Water(new("Pond") { Shader = "Pond", IsSeeThrough = true })).WithoutShadow()
            .Attributes["MeshRenderer.SortingOrder"] = "-1";
        Stand("Lotus pond water", lotus);
        place.Model("Pond blossoms", LotusPond.Blossoms()).WithoutShadow();
        Stand("Pond blossoms", lotus);
        // The shoals differ in number and speed: Carps gets 7 and then 9, and the pace is 0.75 and
        // then 1.1, so they don't circle as one.
        for (var shoal = 1; shoal <= 2; shoal++)
        {
            place.Model($"Carps {shoal}", LotusPond.Carps(shoal, 5 + 2 * shoal));
            // The layout copies the carps by name, so their model must be registered under the
            // same number before it.
            place.Layout($"Shoal {shoal}", $"""
                <Object With="ClipPlayer" ClipPlayer.Clips="Circle.anim" ClipPlayer.Pace="{0.4f + 0.35f * shoal}" ClipPlayer.PlaysWhenShown="True">
                  <Object Copy="Carps {shoal}"/>
                </Object>
                """);
            Stand($"Shoal {shoal}", lotus);
        }

        place.Model("Lotus leaves", LotusPond.Leaves());
        place.Model("Lotus flower", LotusPond.Flower());
        // Each pair is a direction in degrees around the middle of the pond and a distance from it
        // in metres.
        foreach (var (turn, away) in new[] { (34f, 4.9f), (66, 3.9f), (98, 4.8f), (128, 4.2f), (154, 4.9f), (207, 4.8f), (236, 4),
            (262, 4.9f), (300, 4.6f), (330, 4.1f) })
        {
            Float("Lotus leaves", turn, away, 1);
            // The remainder picks which leaves get a flower: here those at 128, 207, 236 and 300.
            // The flower at 207 floats at 211 degrees, 4.38 metres out, with the size 0.9 + 2 *
            // 0.07 = 1.04.
            if (turn % 4 != 2) Float("Lotus flower", turn + 4, away - 0.42f, 0.9f + turn % 5 * 0.07f);
        }

        // Multiplying by 7 spreads the yaws without random numbers, so each build looks alike: a
        // turn of 207 gives 1449 degrees, which is 9. The water level is added to the ground's
        // height at the plant's own point.
        void Float(string plant, float turn, float away, float size) =>
            place.Put(plant, land.On(Before(lotus, turn, away)) + new Vector3(0, LotusPond.WaterLevel, 0), turn * 7, size);
    }

    /// <summary>Adds two shallow channels beside the way from the pond to the arch.</summary>
    void AddRills()
    {
        const float Length = 9.6f, Aside = 2.15f;
        place.Model("Rill", Rill.Straight(Length)).WithoutShadow();
        place.Model("Rill water", Rill.StraightWater(Length, waterSurface)).WithoutShadow().Attributes["MeshRenderer.SortingOrder"] = "-1";
        foreach (var side in new[] { -1, 1 })
        {
            // The near end reaches 0.3 metres into the pond's kerb, which leaves no gap, and half
            // the length leads from there to the middle. A longer rill thus grows only towards the
            // arch.
            var middle = new Vector2(side * Aside, lotus.Y + LotusPond.Kerb - 0.3f + Length / 2);
            Stand("Rill", middle);
            Stand("Rill water", middle);
        }
    }

    /// <summary>The puddles in the street, with their reach in metres.</summary>
    static readonly (Vector2 Middle, float Reach)[] hollows =
        [(new(-4.4f, 70.2f), 0.9f), (new(2.4f, 74), 1.2f), (new(4.9f, 61.4f), 0.9f), (new(-5, 56.4f), 1), (new(3.6f, 51.2f), 1.1f)];

    /// <summary>Adds puddles of last night's rain: many before the arch, which they mirror, and few in the sunny street.</summary>
    void AddPuddles() => AddPuddles(new(-9, 9, 16, 86), TownHeight + 0.062f, point =>
    {
        // Beyond the arch only the listed hollows are wet, and the strongest one counts where they
        // overlap. Without noise, a point is dry from 0.9 metres outside the reach and fully wet
        // from 0.9 metres inside it. The noise shifts that edge and makes it ragged.
        if (point.Y > GateRow)
            return hollows.Max(hollow =>
                Ease.Step(0.9f, -0.9f, Vector2.Distance(point, hollow.Middle) - hollow.Reach
                    + 0.9f * noise.Cloud(point.X / 1.6f, point.Y / 1.6f, 2)));
        // Before the arch a point must pass four tests, whose shares are multiplied, so a single 0
        // keeps it dry.
        var toLotus = Vector2.Distance(point, lotus);
        // The offset of 11 reads another part of the noise than the hills do, so puddles don't
        // repeat their pattern.
        var drops = noise.Cloud(point.X / 4.2f + 11, point.Y / 4.2f, 3);
        // The tests are patches of noise, the distance from the pond's apron, the width of the way
        // and the distance from the arch. High drops narrow the way: at 0.5 the water fades
        // between 2.4 and 3.8 metres from the middle, not between 3.4 and 4.8. The last test
        // reaches 0 at GateRow, where the hollows take over.
        return Ease.Step(-0.12f, 0.14f, drops) * Ease.Step(LotusPond.Apron, LotusPond.Apron + 1, toLotus)
            * Ease.Step(4.8f, 3.4f, MathF.Abs(point.X) + 2 * drops) * Ease.Step(GateRow, GateRow - 4, point.Y);
    }, static point => point.Y > GateRow);

    /// <summary>Adds the pool with the town's crane, which players see first.</summary>
    void AddPool()
    {
        const float Radius = 2.5f;
        // Three crossed boxes come close to a round pool: 5 by 3, 3 by 5 and 4.25 by 4.25 metres.
        // The corners of the square one stick out furthest, about 3 metres from the middle against
        // a radius of 2.5.
        place.Model("Pool", Fountain.Pool(Radius).Occlude(1, 0.5f))
            .WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(2 * Radius, 1.2f, 1.2f * Radius)).WithBox(Solid.Obstacle, new(0, 0.3f, 0),
                new(1.2f * Radius, 1.2f, 2 * Radius))
            .WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(1.7f * Radius, 1.2f, 1.7f * Radius));
        var water = place.Model("Pool water", Fountain.Water(Radius, waterSurface)).WithoutShadow();
        water.Attributes["MeshRenderer.SortingOrder"] = "-1";
        // The rings lie where the drops land. At 3.1 metres a second and 58 degrees upwards, a
        // drop falls 2.36 metres in about a second and gets some 1.7 metres forward. Change speed,
        // angle or life, and the place of the rings must follow.
        place.Layout("Jet", """
            <Object>
              <ParticleSystem Name="Leap" Turn="-58 0 0" Rate="70" StartsFull="True" Radius="0.01" Angle="4" Life="0.95 1.05" Speed="2.9 3.3" Gravity="1"
                  Size="0.05 0.09" Facing="Flight" Stretch="0.05" StartColor="EEF6F8D0"/>
              <ParticleSystem Name="Rings" At="0 -2.36 1.7" Rate="3" StartsFull="True" Shape="Box" BoxSize="0.4 0.02 0.4" Life="1.2 1.6" Speed="0 0"
                  Size="0.9 1.3" StartColor="FFFFFFFF">
                <ParticleSystem.ColorOverLife>
                  <ColorKey At="0" Color="FFFFFF50"/>
                  <ColorKey At="1" Color="FFFFFF00"/>
                </ParticleSystem.ColorOverLife>
              </ParticleSystem>
            </Object>
            """);
        // Pool and jet need the same yaw of 200, or the water would leave the beak sideways.
        Stand("Pool", pool, 200);
        Stand("Pool water", pool);
        // The second last thing is the pool, because only its water was added after it. Standing
        // anything else in between would move the jet to the wrong thing. The pool's place turns
        // the beak's point from model space into the valley's.
        place.Put("Jet", Vector3.Transform(Fountain.Beak, Place.PlaceOf(place.Things[^2])), 200);
    }

    /// <summary>Adds the clan's hall above the town, with its court and stairs.</summary>
    void AddHall()
    {
        StandHall(new(206, 0), West);
        // The stairs start at the height to which ShapeLand levels the ground before them and end
        // at that of the court, so they fit while both use the same constants.
        AddStairs(new(160, 0), West, TownHeight, HallHeight);

        foreach (var (x, z, yaw) in new[] { (163f, 9.5f, West), (163, -9.5f, West), (189, 8, West), (189, -8, West) })
            Stand("Lion", new(x, z), yaw);
        foreach (var z in new[] { -36f, -24, 24, 36 }) Stand("Banner", new(168, z), West);
        foreach (var z in new[] { -30f, -18, 18, 30 }) Stand("Lantern", new(182, z), West);
        Stand("Censer", new(178, 0), West);
        // Sunk by 0.3 metres, so that the floor's edge doesn't hover where the hill falls away.
        Stand("Pagoda", pagodaHill, 20, sunk: 0.3f);
    }

    /// <summary>
    /// The bridges get the road they carry and the same river from which Water digs the bed, so no
    /// crossing point is written here.
    /// </summary>
    void AddBridges()
    {
        AddBridge("Bridge", westRoad, river, 26, 7, 2.4f);
        AddBridge("Footbridge", lakePath, river, 20, 3.2f, 1.5f);
    }

    /// <summary>Adds the pavilion on the lake, at the end of a jetty that turns three times.</summary>
    void AddPavilion()
    {
        // Pavilion and jetty are put at heights counted from the lake, not from the ground, which
        // here is the lake's bed.
        const float Deck = LakeHeight + 0.75f;
        place.Model("Pavilion", Landmark.Pavilion(4.6f).Occlude(2, 0.5f)).WithHexagon(Solid.Ground, 5.6f, 0.45f, 3);
        // The pavilion's floor is 0.45 metres high, so its base goes that much below the deck and
        // people step over without an edge.
        place.Put("Pavilion", new(island.X, Deck - 0.45f, island.Y), 90);

        Vector2[] turns = [new(24, -154), new(14, -152), new(8, -163), new(-8.2f, -164.6f)];
        for (var i = 0; i + 1 < turns.Length; i++)
        {
            var (from, to) = (turns[i], turns[i + 1]);
            var length = Vector2.Distance(from, to);
            var name = $"Jetty {i + 1}";
            // The box is a metre longer than the planks, half a metre at each end, which closes
            // the gaps where stretches meet at an angle. Its top lies at 0, level with the deck.
            place.Model(name, Landmark.Jetty(length, 2.4f).Occlude(1, 0.4f))
                .WithBox(Solid.Ground, new(0, -0.4f, 0), new(2.4f, 0.8f, length + 1));
            var middle = (from + to) / 2;
            // The jetty's model runs along z, so the yaw is measured from z towards x, with x as
            // the first argument. The first stretch goes by (-10, 2), which gives about -79
            // degrees.
            place.Put(name, new(middle.X, Deck, middle.Y), MathF.Atan2(to.X - from.X, to.Y - from.Y) * 180 / MathF.PI);
        }
        place.Model("Boat", Furniture.Boat().Occlude(1, 0.5f));
        // The boats lie 0.05 metres below the lake's surface, so their hulls dip in.
        place.Put("Boat", new(4, LakeHeight - 0.05f, -180), 40);
        place.Put("Boat", new(-52, LakeHeight - 0.05f, -146), 250);
    }
}
