/*
 * Builds a snowy stretch of country on top of Outland: the overrides hand the base its numbers,
 * colours and ground heights, while Furnish makes the models and places them. Models are
 * registered in place under a name and put down later by that name, so making comes before
 * placing. Build then lays snow on the finished meshes, and so has to run after the base has made
 * them. Ground height and colour read the same lakes and road distances, which keeps ice, snow
 * banks and paint in line with each other. Scattering draws on the shared random source chance, so
 * the order of calls decides where things land.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>High country under snow: pines, frozen lakes, and an open one with a red gate in it before a temple.</summary>
sealed class SilverPines(int number = 17, int seed = 113, Weather? weather = null)
    : Outland(number, seed, Usual, new(6, 10), [new(-58, 28), new(-124, 2), new(-182, 12)],
    [new(70, -10), new(128, 16), new(184, 2)], [new(-14, 72), new(16, 134), new(2, 192)], [new(20, -60), new(-10, -126), new(2, -190)])
{
    /// <summary>
    /// The height of the frozen lakes. Dig levels the ground to it and Soil paints ice only just
    /// above it, so both follow when it changes.
    /// </summary>
    const float Ice = 5;

    static readonly Vector2 hill = new(56, 66);

    /// <summary>
    /// Dig, Soil and AddPlants know these ovals only through ToLake, so moving one moves its
    /// hollow, its ice and the trees around it together.
    /// </summary>
    static readonly Oval[] lakes = [new(new(-92, -92), new(54, 40)), new(new(112, -96), new(34, 42)), new(new(-108, 104), new(30, 36))];

    static readonly Color
        snow = new(0.70f, 0.74f, 0.80f), shade = new(0.54f, 0.62f, 0.74f), heath = new(0.50f, 0.50f, 0.42f), slush = new(0.54f, 0.57f, 0.63f),
        ice = new(0.62f, 0.76f, 0.85f), deepIce = new(0.38f, 0.55f, 0.68f), rock = new(0.50f, 0.53f, 0.58f), flame = new(1, 0.52f, 0.20f);

    protected override Sight[] Sights =>
        [new("Sky temple", 130, -91, Turn: 47, IsFramed: false), new("Perch", 104, 27), new("Frozen fall", 124, -29, Turn: 12),
            new("Perch", 104, 27)];

    /// <summary>
    /// AddTempleLake repeats these numbers by hand: its lights spread around 54 and -39 by up to 38
    /// and 25, just inside 40 and 26. Its gate, at 64 and -28, must stay in the water too.
    /// </summary>
    protected override Mere[] Meres => [new(54, -39, 40, 26)];

    protected override bool HasLotus => false;

    protected override Color Blades => frostedBlades;

    protected override bool HasFields => false;

    /// <summary>
    /// The initializer reads the constructor's parameter, while methods see this field, which is
    /// not null. Field initializers run before the base constructor, so SunTurn and SkyMaterial can
    /// be asked for from the start.
    /// </summary>
    readonly Weather weather = weather ?? Weather.SnowyDay;

    protected override Paints Paints => Paints.Snowy;

    protected override Vector3 SunTurn => weather.SunTurn;

    protected override string SkyMaterial => weather.SkyMaterial;

    protected override Color Earth => slush;

    protected override float Paving => 0.1f;

    protected override float Blooms => 0;

    protected override float Tufts => 0.25f;

    protected override float Verges => 0.3f;

    /// <summary>How much grass grows at a point, from 0 to 1: last summer's, where the wind has blown the snow away.</summary>
    protected override float Sward(Vector2 point) => Ease.Step(0.12f, 0.26f, noise.Cloud(point.X / 11 + 60, point.Y / 11 + 20, 3));

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (House.Cottage(6.4f, 4.6f), new(6.4f, 4, 4.6f));

    /// <summary>
    /// The hill adds its full 7 metres up to 8 metres from its middle and nothing beyond 40, on top
    /// of gentle noise around GateHeight.
    /// </summary>
    protected override float Floor(Vector2 point) =>
        GateHeight + 2 * noise.Cloud(point.X / 54, point.Y / 54, 3) + 7 * (1 - Ease.Step(8, 40, Vector2.Distance(point, hill)));

    /// <summary>
    /// Distance to the nearest lake. Min throws on an empty array, so one lake at least must
    /// remain.
    /// </summary>
    static float ToLake(Vector2 point) => lakes.Min(lake => lake.Distance(point));

    /// <summary>
    /// Blends from Ice to the snowed-on height. The share is 0 on a lake, whose shore the noise
    /// makes ragged, but rises to 1 within 4 metres of a road, so a road that crosses a lake is not
    /// pulled down to the ice. Heaps only add height, and fade out towards the road, where Trodden
    /// takes over.
    /// </summary>
    protected override float Dig(Vector2 point, float height) =>
        Ease.Mix(Ice, height + 1.7f * Math.Max(Heaped(point), 0) * Ease.Step(1, 7, toRoad.At(point)) * Welcome(point,
            100) + Trodden(point) * Ease.Step(0, 0.2f, Welcome(point, 100)),
            Math.Max(Ease.Step(0, 9, ToLake(point) + 5 * noise.Cloud(point.X / 22, point.Y / 22, 3)), Ease.Step(4, 0, toRoad.At(point))));

    /// <summary>
    /// Metres by which the snow on a road is lower in the middle, where feet have pressed it down, and higher on both sides, where it was heaped up.
    /// </summary>
    float Trodden(Vector2 point)
    {
        // Distance from the road's edge, negative on the road itself, made uneven so that the
        // banks don't run as straight lines.
        var (edge, uneven) = (toRoad.At(point) + 0.9f * noise.Cloud(point.X / 5, point.Y / 5 + 40, 2), noise.Cloud(point.X / 3.4f + 70,
            point.Y / 3.4f, 2));
        // The first term is the bank, the second the trodden middle. With uneven at 0, an edge of
        // -0.5 gives 0.36 * 0.8, about 0.29 up; an edge of -3 has no bank and gives 0.28 down.
        return 0.36f * Ease.Step(-2.2f, -0.9f, edge) * Ease.Step(2.6f, 0, edge) * (0.8f + uneven) - 0.28f * Ease.Step(-1.2f, -2.2f, edge);
    }

    /// <summary>Metres by which the ground's triangles may be off: few before the portals, where players see each drift.</summary>
    protected override float Tolerance(Vector2 point) => base.Tolerance(point) * (Welcome(point, 50) > 0 ? 0.5f : 1.25f);

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, weather.Peaks).Scale(1.25f);

    protected override void Build()
    {
        // The covers below look up models that Furnish makes, such as the capped stones, so this
        // call must come first.
        base.Build();
        // Names this place doesn't have are skipped. The result of Cover is dropped, since it adds
        // the snow to the mesh it is given. The depth also sets the smallest face that gets snow:
        // at 0.5, a triangle under 0.125 square metres stays bare, so small models need small
        // depths.
        foreach (var (name, deep) in new[]
        {
            ("Arch", 0.20f), ("Pagoda", 0.24f), ("Shelter", 0.24f), ("Far gate", 0.24f), ("Stone lantern", 0.09f),
            ("Sky temple", 0.5f), ("Perch", 0.3f), ("Firewood", 0.10f), ("Stores", 0.08f),
        })
            if (place.Models.TryGetValue(name, out var model)) Snowfall.Cover(model.Mesh!, deep, StuffStrips.Surface);
        // These names are looked up without a test, so the count must match Kinds in
        // AddTuftsInSnow.
        for (var kind = 1; kind <= 3; kind++) Snowfall.Cover(place.Models[$"Capped stone {kind}"].Mesh!, 0.28f, Rock.Surface);
        // Goes by parts of names: a renamed stone would lose its snow. Capped stones match neither
        // test and so aren't covered twice.
        foreach (var (name, stone) in place.Models)
            if (name.Contains("boulder", StringComparison.OrdinalIgnoreCase) || name.StartsWith("Buried stone "))
                Snowfall.Cover(stone.Mesh!, 0.13f, Rock.Surface);
    }

    protected override int ButtressKinds => 3;

    protected override float[] ButtressTurns => [-112, -36, 35, 57, 82, 106];

    /// <summary>
    /// The kind changes the seed and the outline: from kind 1 to kind 3 the side table gains 2
    /// metres and the pillar loses 6. The white paint also reaches upward faces that Cover leaves
    /// out as too small or sheltered.
    /// </summary>
    protected override MeshSketch Buttress(int kind) => Snowfall.Cover(new Outcrop(kind * 7 + 2, ButtressHeight, 2.3f)
        .Add(new(0, -2), ButtressHeight, 6, Outcrop.Table, longer: 1.2f).Add(new(7.4f, 1), 0.44f * ButtressHeight + kind, 4, Outcrop.Table)
        .Add(new(-7, 0.4f), 0.84f * ButtressHeight - 3 * kind, 4.2f, Outcrop.Pillar).Add(new(0.6f, 4.2f), 0.24f * ButtressHeight, 4, Outcrop.Table,
            1.3f)
        .Make(800, 0.55f, new(0.80f, 0.84f, 0.94f), new(0.52f, 0.57f, 0.70f))
        .Paint(static corner => Color.Lerp(corner.Color, Color.White, Ease.Step(0.40f, 0.65f, corner.Normal.Y))), 0.45f, Rock.Surface);

    /// <summary>Adds a frozen waterfall beside the first gate, with lights that lead up to it.</summary>
    void AddFrozenStream()
    {
        place.Model("Frozen stream", Wonder.FrozenFall().Scale(0.74f).Occlude(3, 0.5f)).WithBox(Solid.Building, new(0, 8, -7), new(36, 22, 16));
        // Without a foot of a cliff there is neither waterfall nor lanterns, and the rest of the
        // place is built as usual.
        if (FootOfCliff(-70) is not var (fall, yaw, _)) return;
        place.Put("Frozen stream", fall + new Vector3(0, 0.4f, 0), yaw);
        var foot = new Vector2(fall.X, fall.Z);
        // Four pairs, 10 to 22.6 metres from the foot of the fall; a lantern that would stand on
        // the road or within 0.8 metres of it is left out.
        for (var step = 0; step < 4; step++)
            foreach (var aside in new[] { -4.2f, 4.2f })
                if (Before(foot, yaw, 10 + 4.2f * step, aside) is var at && toRoad.At(at) > 0.8f) Shine("Stone lantern", at, yaw);
    }

    protected override void Furnish()
    {
        place.Model("Pagoda", Landmark.Pagoda(6).Occlude(3, 0.55f)).WithBox(Solid.Building, new(0, 6, 0), new(10, 16, 10));
        Stand("Pagoda", hill, 215);
        AddArchModel();
        Across("Arch", ahead: 150);
        AddFurniture("Stone lantern");
        Light("Stone lantern", new(flame, 1.3f, 12, 1.5f), new Vector3(0, 1.35f, 0));
        foreach (var road in roads)
            foreach (var (point, yaw) in road.OnEitherSide(11, road.Width / 2 + 0.8f, 24, road.Length - 54))
            {
                Shine("Stone lantern", point, yaw);
                if (Welcome(point, 90) > 0) SpillLight(point, 5.5f, flame.WithAlpha(0.42f));
            }
        AddFrozenStream();
        // These steps draw from chance one after another. Adding a draw or swapping two calls
        // shifts what is scattered later.
        AddPlants();
        AddBuriedStones();
        AddTuftsInSnow();
        AddDrift("FFFFFF", size: "0.07 0.14", rate: 60, material: "Snow");
        var (from, temple, _) = views[0];
        AddTempleLake(from, temple);
        AddLight(weather);
        // Only the frosty night gets what follows; things for all weathers belong above this line.
        if (weather != Weather.FrostyNight) return;
        LetLanternsRise(from, temple);
        place.Model("Aurora", Aurora.Make(toward: 112).Mirror()).WithoutShadow();
        place.Put("Aurora");
    }

    /// <summary>Adds the temple's lake, with planks that lead through a gate, and floating lights.</summary>
    void AddTempleLake(Vector2 from, Vector2 temple)
    {
        var toViewer = Vector2.Normalize(from - temple);
        // Degrees from the z axis towards x: a viewer straight along x, at (1, 0), gives 90.
        var yaw = MathF.Atan2(toViewer.X, toViewer.Y) * 180 / MathF.PI;
        foreach (var aside in new[] { -26, 0, 26 }) SpillLight(Before(temple, yaw, 36, aside), 22, flame.WithAlpha(0.5f));
        var gate = Spot(roads[0], 64, -28).At;
        Stand("Arch", gate, yaw, 1.6f);
        place.Model("Pier", Trail.Pier()).WithoutShadow();
        // Planks run both ways from the gate until the land stands 0.3 metres above the water, or
        // for 60 metres at most. The way back starts at 3, so that the plank in the gate isn't
        // laid twice.
        foreach (var way in new[] { -1, 1 })
            for (var ahead = way < 0 ? 3f : 0; ahead < 60 && Before(gate, yaw, way * ahead) is var at
                && land.At(at) < WaterHeight(at) + 0.3f; ahead += 3)
                place.Put("Pier", new(at.X, WaterHeight(at) + 0.45f, at.Y), yaw);
        var (raft, glow) = PaperLanterns.Float();
        place.Model("Float", raft.Scale(1.6f)).WithoutShadow();
        // The glow points are scaled by the same 1.6 as the raft, or the lights would leave their
        // lanterns.
        Light("Float", new(flame, 0.9f, 9, 2), [.. glow.Select(static light => light * 1.6f)]);
        for (var i = 0; i < 46; i++)
        {
            // Golden-angle turns with the root of the share spread the lights evenly over the
            // oval: number 23 of 46 lies at 0.71 of its radius, not at half.
            var (sin, cos) = MathF.SinCos(i * MeshSketch.GoldenAngle);
            var (at, _) = Spot(roads[0], 54 + 38 * cos * MathF.Sqrt(i / 46f), -39 + 25 * sin * MathF.Sqrt(i / 46f));
            // Distance from the line of planks, as a cross product with toViewer, which has length
            // 1. With toViewer (0, 1), a point 5 to the side of the gate gives 5 however far ahead
            // it is, and is kept.
            var toPier = MathF.Abs((at.X - gate.X) * toViewer.Y - (at.Y - gate.Y) * toViewer.X);
            if (toPier > 4 && WaterHeight(at) is var surface && land.At(at) < surface - 0.5f)
                Hang("Float", new(at.X, surface, at.Y), chance.Next(360));
        }
        // Six banks lie from -65 to 65 metres aside, at 40, 45 and 50 metres in turn, so that they
        // don't form a straight wall.
        for (var bank = 0; bank < 6; bank++)
            if (Before(temple, yaw, 40 + 5 * (bank % 3), 26 * (bank - 2.5f)) is var at)
                place.Put($"Mist {bank % MistKinds + 1}", land.On(at) + new Vector3(0, 3, 0), yaw, 12 + 4 * (bank % 2));
    }

    /// <summary>Adds lanterns that rise over the temple's lake into the sky.</summary>
    void LetLanternsRise(Vector2 from, Vector2 temple)
    {
        // The share runs from the viewer at 0 to the temple at 1; Lerp goes on past 1, so 1.35
        // lies behind the temple.
        foreach (var (name, share, up, box, rate, size) in new[]
        {
            ("Lanterns over the lake", 0.30f, 13, "50 50 18", 0.8f, "0.9 1.4"),
            ("Lanterns before the temple", 0.72f, 34, "120 120 60", 2.6f, "1.6 2.6"),
            ("Lanterns behind the temple", 1.35f, 78, "240 240 100", 4, "2.6 4.4"),
        })
        {
            // Invariant formatting keeps the rate as 0.8 where the system's language would write a
            // comma.
            place.Layout(name, FormattableString.Invariant($"""
                <ParticleSystem Material="Lantern.mat" Turn="-90 0 0" Rate="{rate}" StartsFull="True" Shape="Box" BoxSize="{box}" Life="40 60"
                    Speed="0.3 0.7" Unrest="0.25" Size="{size}"/>
                """));
            place.Put(name, land.On(Vector2.Lerp(from, temple, share)) + new Vector3(0, up, 0));
        }
    }

    /// <summary>Adds stones that are half free, by which one sees how deep the snow is.</summary>
    void AddBuriedStones()
    {
        const int Kinds = 3;
        for (var kind = 1; kind <= Kinds; kind++)
            place.Model($"Buried stone {kind}", Rock.Block(kind + 50, chips: 2, isNear: true).Paint(UnderSnow)).WithoutShadow();
        // Two random factors multiplied favour small stones: sizes run from 0.2 to 0.6 but average
        // 0.3.
        land.Scatter(5.2f, chance, point => IsFree(point, 0.3f) ? 0.6f * Welcome(point, 66)
            * Ease.Step(0, 0.25f, noise.Cloud(point.X / 14, point.Y / 14 + 70, 2)) : 0,
            point => Stand($"Buried stone {chance.Next(Kinds) + 1}", point, chance.Next(360),
                0.2f + 0.4f * chance.NextSingle() * chance.NextSingle(), sunk: 0.08f));
    }

    /// <summary>Stones under thick caps of snow where players arrive: metres ahead of a portal and to the left, and their size.</summary>
    static readonly (float Ahead, float Aside, float Size)[] cappedStones =
    [
        (6.6f, 3.9f, 0.32f), (7.1f, -4.1f, 0.28f), (10.5f, 5.2f, 0.42f), (12.4f, 6.6f, 0.80f), (14, -6.8f, 0.72f),
        (11.4f, -5.0f, 0.36f), (19, 5.6f, 0.60f), (21, -5.8f, 0.50f), (3, 6.4f, 0.66f), (1.4f, -6, 0.52f), (27, 6.4f, 0.85f),
    ];

    /// <summary>Adds tussocks of dry grass where players arrive, at the foot of stones and in drifts between them.</summary>
    void AddTuftsInSnow()
    {
        const int Kinds = 3;
        for (var kind = 1; kind <= Kinds; kind++)
        {
            place.Model($"Tussock {kind}", Meadow.Tussock(kind, 16 + 8 * kind, 0.66f)).WithoutShadow();
            place.Model($"Capped stone {kind}", Rock.Block(kind + 50, chips: 2, isNear: true).Paint(UnderSnow));
        }
        foreach (var road in roads)
        {
            var isFirst = road == roads[0];                                      // the road on which most players arrive
            // Other roads take only the first five stones, so the order of the list matters.
            foreach (var (i, (ahead, aside, size)) in cappedStones.Take(isFirst ? cappedStones.Length : 5).Index())
            {
                var (at, yaw) = Spot(road, ahead, aside);
                Stand($"Capped stone {i % Kinds + 1}", at, yaw + 67 * i, size, sunk: 0.1f);
                // Tufts keep to the foot of the stone: a size of 0.80 puts them 1.35 metres from
                // its middle.
                for (var tuft = 0; tuft < 3; tuft++)
                    if (MathF.SinCos(tuft * 1.5f + i) is var (sin, cos))
                        Lay($"Tussock {tuft + 1}", at + new Vector2(sin, cos) * (0.35f + 1.25f * size), chance, 0.65f + 0.6f * chance.NextSingle());
            }
            // A spiral around a point 8 metres ahead, from 4 metres out to 16.5 on the first road.
            // Points deeper than 1.2 metres inside the road are dropped, which keeps the trodden
            // middle free.
            for (var i = 0; i < (isFirst ? 26 : 10); i++)
                if (MathF.SinCos(i * MeshSketch.GoldenAngle) is var (sin, cos)
                    && Spot(road, 8 + (4 + 0.5f * i) * cos, (4 + 0.5f * i) * sin).At is var at && toRoad.At(at) > -1.2f)
                    Lay($"Tussock {i % Kinds + 1}", at, chance, 0.55f + 0.7f * chance.NextSingle());
        }
    }

    static Color UnderSnow(Corner corner) => Color.Lerp(rock, Color.White, Ease.Step(0.35f, 0.75f, corner.Normal.Y));

    /// <summary>
    /// The colour of a corner under fresh snow, which lies on faces that look up: on boughs, and on the upper leaves of each spray.
    /// </summary>
    Color InFreshSnow(Corner corner)
    {
        // Corners without a LightCoord count as wood, so leaves must carry one.
        var isWood = corner.LightCoord == default;
        var shaken = noise.Cloud(corner.Position.X / 2.6f + 60, corner.Position.Z / 2.6f + corner.Position.Y, 2);
        // On leaves only the upper half of the picture takes snow, 0.75 at most. A face straight
        // up with shaken at 0.5 comes to 0.6, halfway between the limits, so about 0.38.
        var covered = isWood ? Ease.Step(0.20f, 0.55f, corner.Normal.Y)
            : 0.75f * Ease.Step(0.50f, 0.52f, corner.LightCoord.Y) * Ease.Step(0.40f, 0.80f, corner.Normal.Y - 0.8f * shaken);
        return Color.Lerp(isWood ? corner.Color * new Color(0.44f, 0.35f, 0.36f) : corner.Color, new(1.06f, 1.08f, 1.12f, corner.Color.A), covered);
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 3; kind++)
        {
            AddTree($"Fir {kind}", new Spruce(kind).Near(9 + 2.5f * kind, isGiant: false), 0.8f);
            AddTree($"Pine {kind}", new Tree(kind + 5).Pine(7.5f + kind), 0.8f);
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.55f)).WithoutShadow();
        AddTree("Plum", new Tree(37).Spreading(10.5f, 13, Leaf.Blossom, new(0.88f, 0.11f, 0.16f), new(1.12f, 0.30f, 0.26f),
            isFine: true).Paint(InFreshSnow), 0.7f);
        place.Model("Fallen petals", Meadow.Petals(6, 18, 1.2f, isNear: true)
            .Paint(static corner => corner.Color * new Color(0.86f, 0.20f, 0.28f)).Move(0, 0.045f, 0)).WithoutShadow();
        // A source of its own, so that the number of petals can change without moving anything
        // drawn from chance.
        var wind = new Random(3);
        foreach (var road in roads)
        {
            Stand("Plum", Spot(road, 11, -17).At, 40, name: "Tree plum");
            // The middle of the spiral drifts from 16 metres aside to under 5 while its radius
            // grows, so petals lie thick by the tree and thin by the road.
            for (var i = 0; i < 26; i++)                                         // the wind has carried some as far as the road
                if (MathF.SinCos(i * MeshSketch.GoldenAngle) is var (sin, cos))
                    Lay("Fallen petals", Spot(road, 9.5f - 0.12f * i + 0.28f * i * cos, -16 + 0.45f * i + 0.22f * i * sin).At, wind);
        }
        foreach (var road in roads)                                              // young ones stand beside the road already
            foreach (var (ahead, aside, size) in new[] { (9f, 8.4f, 0.16f), (17, 9.5f, 0.26f), (24, 7.4f, 0.14f), (30, 10, 0.24f) })
                Stand("Fir 1", Spot(road, ahead, aside).At, 70 * ahead, size);
        // The far shape takes the same size formula as the near one above; if they differ, a tree
        // changes size with distance.
        Plant("Fir", 3, 10, point => ToLake(point) < 5 ? 0 : Groves(point), static kind => Spruce.Far(9 + 2.5f * kind));
        Plant("Pine", 3, 17, point => ToLake(point) is > 3 and < 30 ? 0.4f : 0.12f);
        AddBoulders(UnderSnow, glade: 46);
        Sow("Grass", 6.6f, point => ToLake(point) < 4 ? 0 : 0.8f * Meadows(point));
        land.Scatter(2.2f, chance, point => IsFree(point, 0.2f) ? 0.55f * Welcome(point, 60)
            * Ease.Step(0.05f, 0.3f, noise.Cloud(point.X / 9, point.Y / 9 + 20, 2)) : 0,
            point => Lay("Grass", point, chance, 0.9f));
    }

    /// <summary>How high the wind has heaped the snow at a point, from about -1 to 1.</summary>
    float Heaped(Vector2 point) => noise.Cloud(point.X / 9 + point.Y / 26, point.Y / 17 + 50, 3);

    /// <summary>The height of waves on the snow, about -1 to 1; they lie across the wind and are as long as a man.</summary>
    float Rippled(Vector2 point) => noise.Cloud(point.X / 2.2f + point.Y / 7, point.Y / 5 + 90, 2);

    /// <summary>The colour of snow: a meadow's yellow and green light and shade become white and blue.</summary>
    protected override Color Ground(Vector2 point)
    {
        var ground = base.Ground(point);
        // Only brightness and alpha survive from the base colour. A brightness of 0.3 is below
        // 0.42 and takes the full blue tint, about (0.24, 0.29, 0.38).
        var bright = 0.30f * ground.R + 0.59f * ground.G + 0.11f * ground.B;
        var lit = Ease.Step(0.42f, 0.72f, bright);
        return new Color(Ease.Mix(0.80f, 0.97f, lit), Ease.Mix(0.95f, 1, lit), Ease.Mix(1.26f, 1.09f, lit)) * new Color(bright, bright, bright,
            ground.A);
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var (sin, cos) = MathF.SinCos(SunTurn.Y * MathF.PI / 180);
        var (drifts, light) = (Heaped(point), new Vector2(sin, cos) * 0.9f);
        // Compares the heaps 0.9 metres to either side along the sun's direction. Level snow is
        // 0.42 shade; a difference of 0.12 makes it pure snow, one of -0.17 pure shade.
        var color = Color.Lerp(snow, shade, Math.Clamp(0.42f - 3.4f * (Heaped(point + light) - Heaped(point - light)), 0, 1));
        var ripples = Rippled(point + light / 3) - Rippled(point - light / 3);
        color = Color.Lerp(color, ripples > 0 ? Color.White : shade, Math.Min(0.8f * MathF.Abs(ripples), 0.25f));
        color = Color.Lerp(color, heath, 0.3f * Ease.Step(0.30f, 0.55f, small + 0.4f * noise.Cloud(point.X / 40, point.Y / 40 + 9, 2)));
        // Needs both low ground and a lake nearby, so that a hollow elsewhere isn't painted as
        // ice. It is full at 0.08 above Ice and gone at 0.35.
        var frozen = Ease.Step(Ice + 0.35f, Ice + 0.08f, land.At(point)) * Ease.Step(8, 2, ToLake(point));
        if (frozen > 0)
        {
            // Noise changes sign along thin curves, so its absolute value near 0 draws lines; the
            // lesser of two patterns makes them cross.
            var cracks = Math.Min(MathF.Abs(noise.Cloud(point.X / 19, point.Y / 19 + 30, 2)),
                MathF.Abs(noise.Cloud(point.X / 11 + 40, point.Y / 11, 2)));
            var surface = Color.Lerp(ice, deepIce, Math.Clamp(0.5f + 0.9f * drifts, 0, 1));
            color = Color.Lerp(color, Color.Lerp(surface, snow, Math.Max(Ease.Step(0.035f, 0.01f, cracks), Ease.Step(0.15f, 0.5f, small))), frozen);
        }
        // Comes last, so that rock shows through snow and ice alike, from slopes of about 37
        // degrees and fully from 52.
        return Color.Lerp(color, rock, Ease.Step(0.20f, 0.38f, 1 - land.Normal(point).Y + small * 0.05f)).WithAlpha(0);
    }
}
