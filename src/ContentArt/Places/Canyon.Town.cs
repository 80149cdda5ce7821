/*
 * Builds the town from tables of hand-set spots, which its methods turn into named models and
 * placements. AddTown leads and calls AddHouseModels first, since later steps place those models
 * by name; then come houses, stalls, wall, terrace, forge, shrine and the houses in the rock.
 * AddGreatForge is called from AddWorks instead. Positions are pairs of x and z, with z growing to
 * the north, and yaw is in degrees. AddTerraces draws from the seeded chance that the zone shares,
 * so the order of steps shapes the result.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Cinderhold: its wall, the square with the market, the forge, the shrine, and the hall above them.</summary>
sealed partial class Canyon
{
    /// <summary>
    /// These stand above the table of townhouses because static fields are set in the order of the
    /// text; further down, the table would read both colours before they have a value.
    /// </summary>
    static readonly Color crimson = new(0.62f, 0.12f, 0.09f), ochre = new(0.84f, 0.60f, 0.34f);

    /// <summary>
    /// The names are the keys by which the table of houses picks a model, and AddHouseModels
    /// registers them in a loop, so rename one in both tables.
    /// </summary>
    static readonly (string Name, Townhouse House)[] townhouses =
    [
        ("Armourers' house", new(9, 7, 2, new(1, 0.92f, 0.84f), crimson, 8, Ware.Blades)),
        ("Smiths' tower", new(9, 7, 3, new(0.94f, 0.84f, 0.80f), teal, 5, Ware.Blades, Crown.Tower)),
        ("Potters' house", new(7.6f, 6.4f, 2, new(1, 0.88f, 0.76f), ochre, 11, Ware.Pots, Crown.Gable)),
        ("Spice house", new(8.4f, 6.4f, 1, new(0.98f, 0.90f, 0.80f), new(0.86f, 0.46f, 0.16f), 14, Ware.Spices)),
    ];

    /// <summary>The houses: the middle of their plot and the direction of their door.</summary>
    static readonly (string Model, float X, float Z, float Yaw)[] houses =
    [
        // Around the square
        ("Smiths' tower", -24.4f, 122.6f, East), ("Armourers' house", -24, 132.8f, East), ("Spice house", -23.8f, 143, East),
        ("Potters' house", 24, 122.6f, West), ("Spice house", 23.8f, 132.6f, West), ("Armourers' house", 24, 142.8f, West),
        ("Galleries", -40, 122, East), ("Galleries", -38, 136, East), ("Galleries", -38, 160, East),
        ("Galleries", 40, 122, West), ("Galleries", 38, 136, West), ("Galleries", 38, 160, West),
        ("Potters' house", -24, 178, South), ("Smiths' tower", 24, 178, South), ("Galleries", -36, 179, South),
        ("Galleries", 36, 179, South),

        // Along the wall
        ("Cottage", -22, 109, East), ("Cottage", 22, 109, West),
        ("Cottage", -60, 110, North), ("Cottage", 60, 110, North),
        ("Cottage", -74, 114, East), ("Cottage", 74, 114, West),

        // Below the cliff
        ("Galleries", -62, 128, East), ("Cottage", -60, 176, South), ("Galleries", -72, 190, 150),
        ("Galleries", 62, 126, West), ("Cottage", 62, 178, South), ("Galleries", 73, 190, 210),
    ];

    /// <summary>
    /// A yaw mirrored from west to east is 360 less itself: 95 on the west answers to 265 on the
    /// east, and 125 to 235.
    /// </summary>
    static readonly (string Model, float X, float Z, float Yaw)[] stalls =
    [
        ("Blades stall", -16.6f, 133, 95), ("Pots stall", -16, 147.6f, 125), ("Masks stall", 16.6f, 134.4f, 265),
        ("Fruit stall", 16, 147.6f, 235),
    ];

    /// <summary>Things that people need where they work, eat and rest.</summary>
    static readonly (string Model, float X, float Z, float Yaw)[] belongings =
    [
        // Between the gate and the square
        ("Rack", 10.4f, 107.5f, 340), ("Firewood", -12, 111, 260), ("Cart", 15, 108, 205),
        ("Well", -15, 118, 90), ("Game", -8.8f, 117, 0), ("Rug", -8.8f, 117, 0), ("Rug", 8.8f, 116.8f, 320),
        ("Drum", 10.4f, 113.2f, 300), ("Drum", -11.4f, 116.4f, 60), ("Stores", -12, 103.5f, 40), ("Stores", 16.5f, 113, 280),

        // On the square
        ("Bench", 10.4f, 158, 45), ("Bench", -10.4f, 158, 315), ("Bench", 10.2f, 143.6f, 135), ("Bench", -10.2f, 143.6f, 225),
        ("Stage", 18.5f, 157, 0), ("Rack", 25, 158, 270), ("Drum", 24.5f, 163.5f, 225), ("Dummy", 12, 161.5f, 160),
        ("Dummy", 14.5f, 163.5f, 170),
        ("Tea red", -15, 151, 0), ("Tea ochre", -19.5f, 154, 40), ("Tea red", -13, 164, 70),
        ("Cart", -24, 166, 60), ("Stores", 9, 170, 200), ("Firewood", -9.6f, 171, 100), ("Tea ochre", 17, 168, 20),

        // A caravan before the gate
        ("Tent", -26, 84, 60), ("Tent", -35, 76, 40), ("Tent", 27, 83, 300), ("Cart", -19, 79, 20), ("Cart", -30, 89, 100),
        ("Cart", 20, 89.5f, 250), ("Cart", 19, 77, 160),
        ("Stores", -22.5f, 88.5f, 60), ("Stores", 22.5f, 77, 300), ("Firewood", 32, 77, 260), 
        ("Tea ochre", -27, 78, 0),

        // Below the cliff
        ("Firewood", 58.8f, 134.6f, 200), ("Stores", 59, 141, 90),
        ("Bench", -60, 142, 90), ("Bench", -60, 158, 90),
    ];

    static readonly Vector2 forge = new(66, 150), shrine = new(-74, 150);

    void AddTown()
    {
        AddHouseModels();
        Settle(houses);
        Settle(stalls);
        Furnish(belongings);
        // The flags cross the square in the gaps of the western row of houses: 127.7 is halfway
        // between the plots at 122.6 and 132.8, and 137.9 halfway between 132.8 and 143.
        HangFlags(new(-20.2f, 127.7f), new(20.2f, 127.7f), 8, crimson, teal, ochre, pale);
        HangFlags(new(-20.2f, 137.9f), new(20.2f, 137.9f), 8, crimson, teal, ochre, pale);
        AddOverlook();
        foreach (var (x, z) in new[] { (-23, 79.5f), (24, 79) }) Burn(new(x, z));
        AddTownWall();
        AddTerrace();
        AddForge();
        AddShrine();
        AddCliffTown();
        AddTerraces();

        foreach (var z in new[] { 116.4f, 129.4f, 139.6f, 166 })
            foreach (var side in new[] { -1, 1 })
                Shine("Lantern", new(side * 18.3f, z), side < 0 ? East : West);
        // The main road crosses the river, so points with 9 or less in toRiver are left out;
        // lanterns would otherwise stand at the crossing.
        foreach (var (point, yaw) in mainRoad.Beside(24, 7.6f, 36, 380))
            if (toRiver.At(point) > 9) Shine("Lantern", point, yaw);
        foreach (var (point, yaw) in mainRoad.Beside(8, 9.4f, 44, 76)) Stand("Banner", point, yaw);
        foreach (var (x, z) in new[] { (30.5f, 128f), (30.5f, 166), (17, 172.5f) })
        {
            Stand("Banner", new(-x, z), East);
            Stand("Banner", new(x, z), West);
        }
    }

    void AddHouseModels()
    {
        // Width and depth have to agree in the mesh, in the lamps from Lit and in the box, which
        // takes width, height, depth: 8 and 6 become (8, 5, 6).
        AddHouse("Cottage", Lit(House.Cottage(8, 6), 8, 6, 1), new(8, 5, 6));
        foreach (var (name, house) in townhouses) AddTownhouse(name, house, new(fire, 1, 9, 0.9f));
        AddHouse("Galleries", Lit(Timberwork.Galleries(9, 6, 3), 9, 6, 3), new(9, 10, 6), Timberwork.GalleryReach);
        AddStalls(crimson, ochre, teal);
        AddBanner("Banner", crimson);
        AddFurniture("Lantern", "Goods", "Censer", "Well", "Cart", "Stores", "Firewood", "Bench",
            "Dummy", "Rack", "Drum");
        AddSmithy();
        AddStage(7);
        place.Model("Tent", Camp.Tent(2.6f, teal).Occlude(1.5f, 0.5f)).WithBox(Solid.Building, new(0, 1.5f, 0),
            new(4.2f, 4, 4.2f));
        AddPost("Pots", Furnace.Pots(), 3, 1.4f);
        place.Model("Rug", Household.Rug(new(0.20f, 0.40f, 0.40f), new(0.62f, 0.44f, 0.27f))).WithoutShadow();
        AddPost("Game", Household.GameBoard(), 0.7f, 0.4f);
        AddPost("Tea red", Household.TeaTable(crimson), 1.2f, 0.7f);
        AddPost("Tea ochre", Household.TeaTable(ochre), 1.2f, 0.7f);
        AddPost("Brazier", Camp.Brazier(), 1, 1.6f);
        Light("Lantern", new(new(1, 0.72f, 0.42f), 0.5f, 8, 1.1f), new Vector3(0, 2.78f, 0.65f));
        Light("Brazier", new(new(1, 0.55f, 0.26f), 1.1f, 12, 1.5f), new Vector3(0, 1.7f, 0));
    }

    /// <summary>Adds the wall that closes the bay on both sides of the overlook.</summary>
    void AddTownWall()
    {
        AddWallModels();
        place.Model("Covered wall", Timberwork.CoveredWall().Occlude(2, 0.5f))
            .WithBox(Solid.Building, new(0, 2.4f, 0), new(Landmark.WallLength, 15, 2.6f));
        foreach (var side in new[] { -1, 1 })
        {
            // The end with the greater x comes first on both sides, so both stretches run from
            // east to west and turn the same face to the plain.
            var (east, west) = side > 0 ? (93f, OpenEdge + 2) : (-OpenEdge - 2, -93f);
            StandWall(new(east, WallLine), new(west, WallLine), "Covered wall");
            foreach (var x in new[] { 36, 66 }) Stand("Tower", new(side * x, WallLine));
        }
        place.Model("Hanging", Fortress.Hanging(crimson)).WithoutShadow();
        foreach (var (x, away) in new[] { (-36f, 3.9f), (36, 3.9f), (-66, 3.9f), (66, 3.9f) })
            place.Put("Hanging", new(x, TownHeight + 6.4f, WallLine - away), South, 0.9f);
        // The cottages at x 22 and -22, z 109, are turned sideways, so their width of 8 runs along
        // z and ends at 113. The cloths hang 0.08 beyond that, just clear of the wall.
        foreach (var x in new[] { -23.5f, -20.5f, 20.5f, 23.5f })                // on the houses beside whoever looks out
            place.Put("Hanging", new(x, TownHeight + 3.05f, 113.08f), North, 0.4f);
    }

    /// <summary>Adds the clan's hall on its terrace.</summary>
    void AddTerrace()
    {
        StandHall(new(0, 208), South);
        AddStairs(new(0, terrace.South), South, TownHeight, HallHeight);
        foreach (var side in new[] { -1, 1 })
        {
            // The front wall stays open between x -8 and 8, where the stairs come up.
            var (right, left) = side > 0 ? (49, 8) : (-8, -49);
            StandWall(new(right, terrace.South - 1.2f), new(left, terrace.South - 1.2f));
            // Followed from its first end, a wall has the outside on its left: the eastern side
            // runs from north to south, the western from south to north. Swapping the ends would
            // turn its face inwards.
            StandWall(new(side * 49, side > 0 ? terrace.North + 6 : terrace.South - 1),
                new(side * 49, side > 0 ? terrace.South - 1 : terrace.North + 6));
            Shine("Beacon", new(side * 9, terrace.South + 3));
            place.Put("Flames", land.On(new(side * 9, terrace.South + 3)) + new Vector3(0, 3.1f, 0));
            Stand("Banner", new(side * 19, 194), South);
            Stand("Banner", new(side * 25, 196), South);
            Burn(new(side * 6.4f, terrace.South + 2));
            Stand("Censer", new(side * 14, 195), South);
        }
        place.Model("Sill", Sill(terrace.East - terrace.West)).WithoutShadow();
        // The two rows are 2.4 deep together, so from their middle at 187.8 they cover z 186.6 to
        // 189, across the terrace's edge at 187.
        place.Put("Sill", new(0, HallHeight, terrace.South + 0.8f));
    }

    /// <summary>
    /// Lays two rows of slabs around the origin. Its own Random with a fixed seed gives the same
    /// slabs each time and leaves the zone's shared chance untouched.
    /// </summary>
    static MeshSketch Sill(float length)
    {
        const float Deep = 1.2f, Gap = 0.025f;
        var (sill, chance) = (new MeshSketch(), new Random(41));
        foreach (var row in new[] { -1, 1 })
            for (var from = -length / 2; from < length / 2;)
            {
                // A slab is 1.9 to 3.1 long. The loop tests only where one begins, so the last may
                // reach past the given length.
                var to = from + 1.9f + 1.2f * chance.NextSingle();
                var shade = 0.40f + 0.16f * chance.NextSingle();
                sill.Add(MeshSketch.Box(to - from - Gap, 0.4f, Deep - Gap).Move((from + to) / 2, -0.13f, row * Deep / 2)
                    .Of(Stuff.Plaster, new(shade, shade * 0.97f, shade)));
                // The gap is taken from the box and not from this step, so a joint of 0.025 stays
                // between neighbours.
                from = to;
            }
        return sill;
    }

    /// <summary>Adds the great forge in the middle of the square.</summary>
    void AddGreatForge()
    {
        // Great smoke is laid out in AddFireGate, so AddWorks calls that first. Boxes, posts and
        // lights are in the model's own measure, while offsets of the effects placed around it are
        // multiplied by Size here.
        const float Size = 1.25f;
        var middle = new Vector2(0, 149);
        place.Model("Great forge", GreatForge.Make(crimson)).BeforeCamera()
            .WithBox(Solid.Building, new(0, 6, 0), new(2 * GreatForge.SillAway, 14, GreatForge.MouthWidth))
            .WithBox(Solid.Building, new(0, 6, 0), new(GreatForge.MouthWidth, 14, 2 * GreatForge.SillAway))
            .WithPosts(GreatForge.PostWidth, GreatForge.Posts);
        Light("Great forge", new(fire, 1.7f, 17, 2.6f), [.. GreatForge.Mouths]);
        Shine("Great forge", middle, South, Size);
        var foot = land.On(middle);
        AddFlames(radius: 1.9f, "Forge fire");
        place.Put("Forge fire", foot + GreatForge.Hearth * Size, scale: Size);
        place.Put("Great smoke", foot + GreatForge.Hearth * Size + new Vector3(0, 6, 0), scale: 2.4f);
        AddHalo(foot + GreatForge.Hearth * Size + new Vector3(0, 2, 0), 12, fire.WithAlpha(0.5f));
        foreach (var mouth in GreatForge.Mouths)
        {
            // Y is cleared before scaling, so the pool lies level with the foot, at 1.875 times
            // the mouth's unscaled distance.
            AddPool(foot + mouth with { Y = 0 } * (1.5f * Size), 7, fire.WithAlpha(0.6f));
            // Y is replaced after scaling, so sparks start 0.6 above the foot whatever Size is.
            place.Put("Sparks", foot + (mouth * Size) with { Y = 0.6f });
        }
        foreach (var side in new[] { -1, 1 }) AddOpenSmithy(new(side * 9.6f, 134), side > 0 ? 230 : 130);
    }

    void AddForge()
    {
        place.Model("Forge", Furnace.Forge().Occlude(3, 0.5f))
            .WithBox(Solid.Building, new(0, 4, -2.6f), new(10, 10, 3.4f))
            .WithBox(Solid.Obstacle, new(0, 0.5f, 2), new(1.2f, 1.4f, 0.8f))
            .WithBox(Solid.Obstacle, new(-3.2f, 0.3f, 0.6f), new(2.2f, 1, 0.9f))
            .WithPosts(0.4f, Furnace.ForgePosts);
        Light("Forge", new(new(1, 0.5f, 0.2f), 1.5f, 15, 2.2f), new Vector3(0, 1.5f, -0.6f));
        Shine("Forge", forge, West);
        // The forge faces west, so its back, at -2.6 on the model's own z, lies at +2.6 on the
        // world's x. These offsets don't turn with the model; a new yaw needs new offsets.
        AddSmoke(forge + new Vector2(2.6f, 0), 11.4f);
        Stand("Rack", forge + new Vector2(-5.5f, 6.5f), 250);
        Stand("Goods", forge + new Vector2(-4, -7.5f), 290);
    }

    /// <summary>Adds the statue of the founder in the rock above the roofs.</summary>
    void AddShrine()
    {
        // Body and head are scaled and raised before the lotus joins, so the lotus keeps its own
        // size. Paint then covers both and blends by the normal: 1 for faces that look up, 0.5 for
        // upright ones, 0 for those that look down.
        var founder = Ruin.SageBody().Add(Ruin.SageHead()).Scale(9).Move(0, 1.9f, 0).Add(Ruin.Lotus(5)).Of(Stuff.Plain)
            .Paint(static corner =>
                Color.Lerp(new(0.55f, 0.36f, 0.29f), new(0.80f, 0.62f, 0.49f), 0.5f + 0.5f * corner.Normal.Y))
            .Occlude(2, 0.7f);
        place.Model("Founder", founder).WithBox(Solid.Building, new(0, 4, 0), new(10.6f, 10, 10.6f));
        Stand("Founder", shrine, East);
        Stand("Censer", shrine + new Vector2(11, 0), East);
        foreach (var side in new[] { -1, 1 }) Shine("Brazier", shrine + new Vector2(8.5f, side * 5));
        AddArchModel();
        Stand("Arch", shrine + new Vector2(22, 0), East);
    }

    /// <summary>Adds lamps behind each floor of a house with galleries.</summary>
    static MeshSketch Lit(MeshSketch house, float width, float depth, int storeys)
    {
        // Three storeys begin at 0.4, 3.3 and 6.2. Add changes the given mesh itself, and that
        // same mesh is returned.
        for (var storey = 0; storey < storeys; storey++) house.Add(House.Windows(width, depth, 0.4f + storey * 2.9f, 2.9f));
        return house;
    }

    /// <summary>
    /// The walls of the bay: degrees from the north, and their size. Behind the forge they are low, so that its fire and the dragon have the sky to
    /// themselves.
    /// </summary>
    static readonly (float Degrees, float Size)[] walls = [(-84, 1.3f), (-50, 1.5f), (-25, 0.96f), (1, 0.55f), (26, 0.86f), (50, 1.4f),
        (84, 1.3f)];

    /// <summary>Adds houses on the ledges of the rock around the town.</summary>
    void AddCliffTown()
    {
        for (var kind = 0; kind < CliffTown.Kinds; kind++) place.Model($"Cliff town {kind + 1}", CliffTown.Make(kind)).WithoutShadow();
        foreach (var (i, (degrees, size)) in walls.Index())
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // From 60 outwards, the next line steps by one until ToBay reaches 27 times the size,
            // so larger pieces stand farther back: 14.85 for size 0.55, 40.5 for size 1.5.
            var (outwards, away) = (new Vector2(sin, cos), 60f);
            while (ToBay(bay.Middle + outwards * away) < 27 * size) away++;
            var at = bay.Middle + outwards * away;
            place.Put($"Cliff town {i % CliffTown.Kinds + 1}", new(at.X, TownHeight - 1, at.Y), degrees + 180, size);
            foreach (var aside in new[] { -15, 14 })                             // forges below light the rock
            {
                // Moves back towards the bay, then sideways along (cos, -sin), which is at right
                // angles to outwards. At size 1.5 that is 31.5 back and 22.5 or 21 aside.
                var glow = at - outwards * (21 * size) + new Vector2(cos, -sin) * (aside * size);
                AddHalo(new(glow.X, TownHeight + 13 * size, glow.Y), 20 * size, fire.WithAlpha(0.5f));
            }
        }
    }

    /// <summary>Adds houses with lit windows on every ledge across the river that faces the town.</summary>
    void AddTerraces()
    {
        AddHouse("Far house", CliffTown.Dwelling(7.5f, 4.4f, storeys: 1), new(7.5f, 5, 4.4f));
        AddHouse("Far inn", CliffTown.Dwelling(8, 5, storeys: 2), new(8, 8, 5));
        // For each x, walks south in steps of 0.5 until the ground reaches the ledge, 20.2 or 35.2
        // high. Where the noise is above -0.1 the next x follows after 8.6 to 11.6; elsewhere 16
        // leaves a gap.
        foreach (var ledge in new[] { 15.2f, 30.2f })
            for (var x = -150f; x <= 150; x += noise.At(x / 21, ledge) > -0.1f ? 8.6f + 3 * chance.NextSingle() : 16)
                for (var z = -22f; z > -150; z -= 0.5f)
                {
                    if (land.At(new(x, z)) < PlainHeight + ledge) continue;
                    // The house stands 2.8 behind the edge. If the ground there is more than 2.4
                    // off the ledge's height, this x gets no house; either way the search ends at
                    // the first edge found.
                    var spot = new Vector2(x, z - 2.8f);
                    if (MathF.Abs(land.At(spot) - PlainHeight - ledge) > 2.4f) break;
                    // One in three is an inn, on average, turned up to 10 degrees from north. A
                    // draw added or removed here shifts the later draws from chance.
                    Stand(chance.Next(3) == 0 ? "Far inn" : "Far house", spot, North + 20 * (chance.NextSingle() - 0.5f), 1.15f, sunk: 0.3f);
                    AddHalo(land.On(spot + new Vector2(0, 3.6f)) + new Vector3(0, 2.6f, 0), 5.5f, fire.WithAlpha(0.34f));
                    break;
                }
    }
}
