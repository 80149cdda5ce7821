/*
 * Shapes terraced hills around four summits and furnishes them with waterfalls, ponds, tea and
 * trees, by overriding what Outland asks for. Level is the common measure: Dig turns it into
 * steps, IsTea picks the fields on them, and AddPlants and Soil use both, so that plants and
 * colours keep to the terraces. The two falls in rock and great give their place to the streams,
 * the rock models, the mist and the spray. Furnish registers models before it places them by name
 * and draws its random numbers from chance in a fixed order.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Terraces above the river land with rows of tea and cherry trees. In their middle stands the rock from which all streams fall; every road leads
/// towards it.
/// </summary>
sealed class CraneHeights() : Outland(20, seed: 151, Usual, new(-6, 14), [new(-66, -10), new(-128, 18), new(-184, 4)],
    [new(60, 38), new(120, 8), new(184, -6)], [new(18, 74), new(-16, 132), new(4, 192)])
{
    /// <summary>
    /// The height of one terrace in metres. Level goes up to 5, so a summit stands 5 * 1.7 = 8.5 m
    /// above the floor.
    /// </summary>
    const float Step = 1.7f;

    /// <summary>Metres from one row of tea to the next.</summary>
    const float Row = 3;

    static readonly Vector2[] summits = [new(-104, 106), new(108, 104), new(-150, -126), new(84, -98)];

    static readonly Color
        grass = new(0.46f, 0.55f, 0.32f), fresh = new(0.55f, 0.63f, 0.37f), soil = new(0.52f, 0.43f, 0.33f), wall = new(0.60f, 0.64f, 0.66f),
        earth = new(0.64f, 0.55f, 0.43f), underwood = new(0.30f, 0.36f, 0.24f);

    protected override Sight[] Sights =>
        [new("Blossoming elder", 62, 30, IsFramed: false), new("Blossoming elder", 84, -22), new("Blossoming elder", 88, -17)];

    /// <summary>
    /// The first one must stay the western pond: Pond and AddPondPavilion take their place from
    /// Meres[0] together with roads[0].
    /// </summary>
    protected override Mere[] Meres => [new(52, -22, 20, 15), new(54, 27, 16, 12), new(56, -25, 17, 14)];

    /// <summary>A rock with a waterfall: its place, the direction in which the water falls, and its size.</summary>
    readonly record struct Falls(Vector2 At, float Yaw, float Size)
    {
        /// <summary>A spot in the pool below the fall.</summary>
        public Vector2 In(float ahead, float aside = 0) => Before(At, Yaw, Size * ahead, Size * aside);
    }

    /// <summary>The rock in the middle of the land, and the greatest one, which is seen from the western gate.</summary>
    static readonly Falls rock = new(new(6, -48), 35, 0.62f), great = new(new(-78, -86), 288, 0.96f);

    /// <summary>The places of lesser rocks behind the great one, with their size.</summary>
    static readonly (Vector2 At, float Size)[] peaks = [(new(46, -88), 0.9f), (new(-22, -98), 0.72f), (new(92, -58), 0.6f), (new(10, -128), 1.05f)];

    /// <summary>
    /// Starting points come from Falls.In, which multiplies by the rock's size, so water stays at
    /// the foot when a rock is moved or scaled: rock.In(42) lies 42 * 0.62 = 26 m before it.
    /// </summary>
    protected override Way[] Streams =>
    [
        new(9, great.In(38), new(-142, -62), new(-164, -50), new(-180, -28)),
        new(9, new(32, -30), new(48, -42), new(84, -36), new(112, -50), new(150, -50), new(186, -34)),
        new(26, great.In(40, -18), great.In(43, 18)),                                          // pools below the falls
        new(19, rock.In(38, -30), rock.In(42), rock.In(38, 30)),
    ];

    /// <summary>The sun's direction, for the view from the western gate: from behind and from the right, so that rocks and roofs are lit.</summary>
    protected override Vector3 SunTurn => new(31, 36, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="C0E4FF90" Tint="B4C8F0"/>""";

    protected override Color Earth => earth;

    protected override float Paving => 0.1f;

    protected override float Verges => 0.75f;

    protected override float Moss => 0.9f;

    protected override float Blooms => 0.85f;

    /// <summary>Metres by which the ground's triangles may be off: few where players arrive, or stones would stand out of the road.</summary>
    protected override float Tolerance(Vector2 point) =>
        base.Tolerance(point) * (toRoad.At(point) > 0 ? 1.9f : Welcome(point, 30) > 0 ? 0.2f : 1.1f);

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (House.Shop(6.4f, 4.6f, new(0.90f, 0.36f, 0.26f)), new(6.4f, 4, 4.6f));

    protected override string[] Belongings => ["Stores", "Fruit", "Firewood", "Bench"];

    protected override float Floor(Vector2 point) => GateHeight + 0.8f * noise.Cloud(point.X / 60, point.Y / 60, 3);

    /// <summary>The number of terraces below a point.</summary>
    float Level(Vector2 point) =>
        5 * summits.Max(summit => 1 - Ease.Step(6, 66, Vector2.Distance(point, summit) + 9 * noise.Cloud(point.X / 26, point.Y / 26, 2)));

    protected override float Dig(Vector2 point, float height)
    {
        // Level is 5 within about 6 m of a summit and 0 beyond about 66 m. It takes the greatest
        // value among the summits, so hills that meet do not pile up.
        var level = Level(point);
        // A terrace is flat up to 0.72 of a level and climbs over the rest: 2.5 gives 2 * 1.7 =
        // 3.4 m. The climb ends just where the next level begins, so there is no jump.
        var terraces = Step * (MathF.Floor(level) + Ease.Step(0.72f, 1, level % 1));
        // Terraces flatten towards the roads and are gone 1 m from the edge, so that a road never
        // has to climb a step.
        return height + terraces * Ease.Step(1, 12, toRoad.At(point));
    }

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, Color.White);

    protected override float MountainSize(Vector2 point) => 1.35f;

    protected override void Furnish()
    {
        place.Model("Pavilion", Landmark.Pavilion(4.2f).Occlude(2, 0.5f)).WithHexagon(Solid.Ground, 4.6f, 0.5f, 2);
        AddArchModel();
        // The var pattern matches whatever Spot returns and serves to name both parts, so each
        // road gets its arch.
        foreach (var road in roads)
            if (Spot(road, ToArch, 0) is var (at, yaw)) StandLitArch(at, yaw);
        AddPondPavilion();
        AddPeople();
        AddCranes();
        place.Model("Pagoda", Landmark.Pagoda(5).Occlude(3, 0.55f)).WithBox(Solid.Building, new(0, 6, 0), new(10, 16, 10));
        // The first summit carries the pagoda and the others pavilions. Negating both coordinates
        // turns each front towards the middle of the map.
        foreach (var (i, summit) in summits.Index())
            Stand(i == 0 ? "Pagoda" : "Pavilion", summit, MathF.Atan2(-summit.X, -summit.Y) * 180 / MathF.PI);
        AddRocks();
        AddFurniture("Stone lantern");
        foreach (var road in roads)
            foreach (var (point, yaw) in road.OnEitherSide(30, road.Width / 2 + 1, 24, road.Length - 40))
                Stand("Stone lantern", point, yaw);
        PaveWithStones(Flagstones.Fieldstones, new(0.74f, 0.77f, 0.80f), near: 36, sunk: -0.012f);
        AddPost("Rope posts", Trail.RopePosts(), 0.3f, 1.2f);
        Line("Rope posts", 4, 0.8f, share: 0.14f);
        AddPlants();
        AddDrift("FFD8E2", rate: 14);
        place.Model("Fallen petals", Meadow.Petals(4, 9, 1.1f, isNear: true).Move(0, 0.035f, 0)).WithoutShadow();
        land.Scatter(2.1f, chance, point => toRoad.At(point) < 1 && noise.At(point.X / 5 + 40, point.Y / 5) > -0.1f ? 0.7f * Welcome(point, 44) : 0,
            point => Lay("Fallen petals", point, chance));
        place.Layout("Petal fall", """
            <ParticleSystem Material="Petal.mat" Rate="26" StartsFull="True" Shape="Box" BoxSize="25 25 2" Life="9 14"
                Speed="0.9 1.5" Unrest="0.9" Facing="Tumbling" Size="0.26 0.42" Spin="-160 160" StartColor="FFC4D6FF"/>
            """);
        // Petals start 13 m above the ground of each sight. The quarter turn about X points the
        // flat box of the emitter downwards.
        foreach (var spot in SightSpots) place.Put("Petal fall", land.On(spot) + new Vector3(0, 13, 0), new Vector3(90, 0, 0));
        AddLight(sun: "FFDCA6", sky: "8E9AC2", ground: "847868", mist: (100, 1150), mistColor: "F8E8E4");
    }

    /// <summary>Metres from a portal to the arch over its road.</summary>
    const float ToArch = 47;

    /// <summary>The middle of the western pond.</summary>
    Vector2 Pond => Spot(roads[0], Meres[0].Ahead, Meres[0].Aside).At;

    /// <summary>Adds a pavilion in the pond, with a red bridge to either shore, and people who cross them.</summary>
    void AddPondPavilion()
    {
        // ToBridge is the distance from the pond's middle to the middle of a bridge: 3.4 + 0.8 +
        // 6.25 = 10.45 m. A bridge thus reaches from 4.2 m, just within the pavilion's base of 4.4
        // m, to 16.7 m.
        const float Radius = 3.4f, Floor = 0.45f, Length = 12.5f, Width = 2.4f, Rise = 1.7f, ToBridge = Radius + 0.8f + Length / 2;
        // Only the direction of the road is taken here. Everything is then lined up at right
        // angles to it, so bridges and pavilion share one axis.
        var (_, yaw) = Spot(roads[0], Meres[0].Ahead, 0);
        var (surface, across) = (WaterHeight(Pond) + 0.1f, yaw + 90);
        place.Model("Pond pavilion", Landmark.Pavilion(Radius, isPassage: true).Occlude(2, 0.5f)).WithHexagon(Solid.Ground, Radius + 1, Floor, 2);
        place.Put("Pond pavilion", new(Pond.X, surface, Pond.Y), across + 30);
        place.Model("Carp bridge", CarpBridge.Make(Length, Width, Rise).Occlude(1.5f, 0.5f)).WithArch(Length, Width, Rise);
        // The two signs put the same bridge on either side of the pavilion. Its foot is raised by
        // Floor so that it meets the pavilion's floor without a step.
        foreach (var side in new[] { -1, 1 })
        {
            var at = Before(Pond, across, side * ToBridge);
            place.Put("Carp bridge", new(at.X, surface + Floor, at.Y), across);
        }
        var (ahead, aside) = (Meres[0].Ahead, Meres[0].Aside);
        // Twenty-one points from one bridge to the other, up to 10.45 + 5.5 = 15.95 m from the
        // middle, which is still on the planks. The eleventh lies in the pavilion's middle.
        Vector2[] there = [.. Enumerable.Range(0, 21).Select(i => new Vector2(ahead - 0.55f, aside + (i / 10f - 1) * (ToBridge + Length * 0.44f)))];
        // The way back is the same line in reverse, moved by 1.1 m. The lanes run 0.55 m to either
        // side of the axis, within the bridge's width of 2.4 m.
        Lead([.. there, .. there.Reverse().Select(static spot => spot + new Vector2(1.1f, 0))], begun: 0.30f, apart: 5.5f,
            ["Lady", "Gardener", "Lady", "Confectioner", "Lady"], Walking, height: point =>
            {
                // Share is 0 in a bridge's middle and -1 or 1 at its ends, so walkers rise by the
                // full 1.7 m at the top and by 0.75 of it halfway to an end. In the pavilion it is
                // below -1, and Max keeps them on the floor. Rise and Length must be those given
                // to the bridge.
                var share = (Vector2.Distance(point, Pond) - ToBridge) / (Length / 2);
                return surface + Floor + Rise * Math.Max(0, 1 - share * share);
            });
    }

    static string Walking(string who, int place) => Model(who, who, 0.37f * place);

    /// <summary>
    /// Adds people who carry tea and blossoms to the town and back. Their way is so far from the western portal that nobody walks into a fight there.
    /// </summary>
    void AddPeople() => Lead([new(27, -2.1f), new(45, -1.5f), new(84, -1.8f), new(84, 1.8f), new(45, 1.5f), new(27, 2.1f)],
        begun: 0.06f, apart: 8, ["Lady", "Gardener", "Porter", "Lady", "Gardener", "Confectioner", "Porter", "Lady"], Walking);

    /// <summary>Adds cranes along the pond's shore.</summary>
    void AddCranes()
    {
        var surface = WaterHeight(Pond);
        place.Layout("Wading crane", $"<Object>{Model("Crane", "Crane", 0)}</Object>");
        // Searches outwards in nine directions, 41 degrees apart, in steps of 0.4 m. The first
        // spot with water up to 0.5 m deep gets a crane that stands on the bed, and a direction
        // without one stays empty.
        for (var i = 0; i < 9; i++)
        {
            var yaw = 180 + i * 41;
            for (var away = 6f; away < 30; away += 0.4f)
                if (Before(Pond, yaw, away) is var spot && surface - land.At(spot) is > 0 and < 0.5f)
                {
                    place.Put("Wading crane", land.On(spot), yaw + 90 + 50 * i, 1.6f);
                    break;
                }
        }
    }

    void AddRocks()
    {
        var pool = WaterHeight(rock.In(40));                                     // all water stands equally high
        // The great rock gets about four times the triangles of the lesser one, which is built
        // smaller and would not show them.
        AddCraneRock("Great crane rock", triangles: 9000);
        AddCraneRock("Crane rock", triangles: 2300);
        // Three clouds follow the water down: each lies lower, farther out and denser than the one
        // before. Their places are in the rock's own coordinates, and the layout is put at the
        // same foot, turn and size as the rock.
        place.Layout("Mist of the falls", $"""
            <Object>
              {Mist("4 36 17", "12 2 2", rate: 7, size: "3 7", opacity: "24")}
              {Mist("3 15 30", "22 2 2", rate: 9, size: "4 8", opacity: "28")}
              {Mist("3 1 39", "34 8 1", rate: 13, size: "6 14", opacity: "34")}
            </Object>
            """);
        place.Model("Rainbow", Wonder.Rainbow(21, beam)).WithoutShadow();
        foreach (var falls in new[] { rock, great })
        {
            // The foot is sunk by the height of the rock's own pool times its size, so that the
            // modelled pool meets the level of the water around it.
            var (foot, front) = (new Vector3(falls.At.X, pool - CraneRock.Pool * falls.Size, falls.At.Y), falls.In(36));
            // Compares by value, as Falls is a record struct. Changing the list above to other
            // rocks would give all but great the coarser model.
            place.Put(falls == great ? "Great crane rock" : "Crane rock", foot, falls.Yaw, falls.Size, "Mountain of cranes");
            place.Put("Mist of the falls", foot, falls.Yaw, falls.Size);
            place.Put("Rainbow", new(front.X, pool - 2, front.Y), falls.Yaw, falls.Size);
        }
        place.Model("Peak", Rock.Mountain(11, 50, 24, triangles: 620).Occlude(6, 0.45f))
            .WithBox(Solid.Building, new(0, 10, 0), new(34, 30, 34));
        // Turning by 100 degrees per peak shows the one shared mesh from four different sides, and
        // sinking it by 2 hides its lower edge in uneven ground.
        foreach (var (i, (at, size)) in peaks.Index()) Stand("Peak", at, i * 100, size, sunk: 2, name: "Mountain");
        place.Layout("Spray", $"""
            <ParticleSystem Turn="-90 0 0" Rate="7" StartsFull="True" Radius="16" Angle="24" Life="6 10" Speed="0.5 1.2" Size="9 18" Unrest="0.3" ParticleSystem.Turn="0 360" StartColor="FFF6F4FF">
              {ComesAndGoes(0.4f, "50")}
            </ParticleSystem>
            """);
        foreach (var falls in new[] { rock, great }) place.Put("Spray", land.On(falls.In(36)));

        // Mist, for wherever water strikes.
        static string Mist(string at, string wide, int rate, string size, string opacity) => $"""
            <ParticleSystem At="{at}" Turn="-90 0 0" Rate="{rate}" StartsFull="True" Shape="Box" BoxSize="{wide}" Life="3 5"
                Speed="0.5 1.6" Size="{size}" ParticleSystem.Turn="0 360" Spin="-9 9" StartColor="F4FAFFFF">
              {ComesAndGoes(0.3f, opacity)}
            </ParticleSystem>
            """;
    }

    void AddPlants()
    {
        AddTree("Blossom 1", new Tree(21).Round(Leaf.Blossom, 5.5f, 6.9f, Color.White), 0.6f);
        AddTree("Blossom 2", new Tree(22).Cherry(7.4f, 9.4f), 0.6f);                       // boughs that reach far out
        AddTree("Blossom 3", new Tree(23).Round(Leaf.Blossom, 8.6f, 5.2f, new(1, 0.80f, 0.86f)), 0.6f);
        AddTree("Blossom 4", new Tree(24).Round(Leaf.Foliage, 8.2f, 6.6f, new(0.96f, 1, 0.80f)), 0.6f);     // spring has not reached all of them
        AddTree("Willow 1", new Tree(27).Willow(8.5f, 0.9f), 0.7f);
        for (var kind = 1; kind <= 2; kind++)
        {
            AddTree($"Pine {kind}", new Tree(kind).Pine(9 + kind), 0.8f);
            AddTree($"Bamboo {kind}", new Tree(kind + 40).Bamboo(7.5f), 1.2f);
            // Tufts are squeezed to 0.4 in depth, which makes a bush that is long along the row
            // and narrow across it.
            place.Model($"Tea {kind}", Meadow.Tufts(kind + 8, Leaf.Foliage, 4, 0.95f).Scale(1, 1, 0.4f)).WithoutShadow();
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        place.Model("Flowers", Meadow.Tufts(2, Leaf.Flowers, 7, 0.62f)).WithoutShadow();
        // Picks only kinds 1 to 3 for the roadside, so the green Blossom 4 stands in the woods
        // alone.
        foreach (var road in roads)
            foreach (var (point, yaw) in road.Beside(19, road.Width / 2 + 4.5f, 30, road.Length - 112))
                if (IsFree(point, 2)) Stand($"Blossom {chance.Next(3) + 1}", point, yaw, 0.9f + 0.3f * chance.NextSingle(), name: "Wood of the road");
        // Woods grow on the low land, below 0.3 of a level. Higher up only a few scattered trees
        // are left, at 0.02, so that the terraces stay open.
        Plant("Blossom", 4, 11.5f, point => Level(point) < 0.3f ? 0.42f * Woods(point) : 0.02f,
            kind => Tree.Afar(place.Models[$"Blossom {kind}"].Mesh!, one: 8, wood: 0.25f));
        Plant("Willow", 1, 13, point => land.At(point) < WaterHeight(point) + 1.3f ? 0.4f : 0);
        Plant("Pine", 2, 11.5f, point => Level(point) < 0.1f ? 0.36f * Woods(point) : 0,
            kind => Tree.Afar(place.Models[$"Pine {kind}"].Mesh!, wood: 0.25f));
        place.Model("Undergrowth", new Tree(71).Bushes()).WithoutShadow();
        land.Scatter(4.6f, chance, point => IsFree(point, 1) ? 0.7f * Woods(point) * Welcome(point, 170) : 0,
            point => Lay("Undergrowth", point, chance, 1.2f));
        // Two groves, each full within 12 m of its middle and gone at 30 m. They are too far apart
        // to overlap, so the sum stays at or below 0.8.
        Plant("Bamboo", 2, 5.5f, point => 0.8f * (1 - Ease.Step(12, 30, Vector2.Distance(point, new(150, 20))))
            + 0.8f * (1 - Ease.Step(12, 30, Vector2.Distance(point, new(-10, -120)))));
        AddBoulders();
        place.Model("Shore stones", Rock.Stones(8).Scale(1.5f, 2.6f, 1.5f)).WithoutShadow();
        // A narrow band along the water, from 0.3 m below its surface to 0.35 m above.
        land.Scatter(1.9f, chance, point => land.At(point) - WaterHeight(point) is > -0.3f and < 0.35f ? 0.5f * Welcome(point, 120) : 0,
            point => Lay("Shore stones", point, chance, 0.5f + 0.8f * chance.NextSingle()));
        // Bushes stand exactly on lines that are Row apart, with no random shift. Soil draws its
        // stripes from the same start, land.Min.Y + 60, so a change here has to be made there too.
        // IsTea takes only fractions of a level from 0.1 to 0.6, which stay clear of the climb at
        // 0.72.
        for (var z = land.Min.Y + 60; z < land.Max.Y - 60; z += Row)
            for (var x = land.Min.X + 60; x < land.Max.X - 60; x += 3)
                if (IsTea(new(x, z)) && IsFree(new(x, z), 2.5f))
                    Stand($"Tea {chance.Next(2) + 1}", new(x, z), 6 * chance.NextSingle(), 0.9f + 0.25f * chance.NextSingle());
        // Leaves tea fields free of wild grass and flowers, so that the rows remain visible.
        Sow("Grass", 7.4f, point => IsTea(point) ? 0 : Meadows(point));
        Sow("Flowers", 8.5f, point => IsTea(point) ? 0 : Meadows(point));
    }

    /// <summary>How much wood is at a point, from 0 to 1, with open meadows between.</summary>
    float Woods(Vector2 point) => Ease.Step(0.06f, 0.18f, noise.Cloud(point.X / 44 + 7, point.Y / 44, 2));

    /// <summary>Whether tea grows at a point: on the lower terraces, but for a way around each.</summary>
    bool IsTea(Vector2 point) =>
        Level(point) is > 1.05f and < 4 and var level && level % 1 is > 0.1f and < 0.6f && noise.Cloud(point.X / 36 + 30, point.Y / 36, 2) > -0.1f;

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 34, point.Y / 34 + 50, 4);
        var color = Color.Lerp(grass, fresh, Math.Clamp(0.4f + patches * 1.4f + small * 0.4f, 0, 1));
        // Darkens the ground below the woods and fades out between 0.1 and 0.3 of a level, where
        // AddPlants stops setting pines and dense blossoms.
        color = Color.Lerp(color, underwood, 0.7f * Woods(point) * Ease.Step(0.3f, 0.1f, Level(point)));
        // The cosine is -1 on a row of tea, which leaves the grass as it is, and 1 midway between
        // two rows, where soil covers 70 %.
        if (IsTea(point)) color = Color.Lerp(color, soil, 0.35f + 0.35f * MathF.Cos((point.Y - land.Min.Y - 60) * MathF.Tau / Row + MathF.PI));
        // Applied last, so steep ground turns to stone whatever grows there: from a slope of about
        // 26 degrees on, and fully at about 41. This is what makes the climbs between terraces
        // look like walls.
        return Color.Lerp(color, wall, Ease.Step(0.10f, 0.24f, 1 - land.Normal(point).Y + small * 0.03f)).WithAlpha(0);
    }
}
