/*
 * Shapes, colours and fills a marsh by overriding what Outland leaves to its descendants. Floor
 * gives gentle ground and Dig sinks pools into it, while Wetness decides where land is bog; the
 * water, the soil's colour and the plants ask the same function, so they agree about the shores.
 * Furnish then registers models and places them by name. Scattering draws from the shared random
 * numbers in chance, so a change in the order or number of draws moves what is scattered later.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The land before Lanternfall: black pools between cushions of peat, causeways with lanterns, and a circle of old stones around a willow.
/// </summary>
class LanternMarsh(int number = 9, int seed = 43) : Outland(number, seed, Usual, new(-10, -6), [new(-64, -30), new(-118, 10), new(-180, -12)],
    [new(46, -34), new(104, -14), new(176, 16)], [new(-30, 62), new(20, 124), new(-8, 190)])
{
    /// <summary>
    /// Height of the pools' surface; the bog, the causeways, the floating lights and the peat's
    /// colour are measured from it.
    /// </summary>
    const float Water = 4.7f;

    static readonly Color
        grass = new(0.36f, 0.44f, 0.36f), sedge = new(0.52f, 0.50f, 0.38f), peat = new(0.25f, 0.22f, 0.22f), gravel = new(0.46f, 0.43f, 0.41f),
        rock = new(0.42f, 0.45f, 0.52f), flame = new(1, 0.62f, 0.26f), wisp = new(0.45f, 0.85f, 0.75f);

    protected override Sight[] Sights => [new("Great willow", 80, -15), new("Great willow", 88, 18), new("Great willow", 88, -18)];

    protected override Paints Paints => Paints.Dusk;

    protected override Vector3 SunTurn => new(17, 205, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="5A66A868" Tint="B8A0E8"/>""";

    protected override Color Earth => gravel;

    protected override float Paving => 0;

    /// <summary>
    /// The size repeats the cottage's width and depth, 6.4 by 4.6, so change them together.
    /// </summary>
    protected override (MeshSketch Mesh, Vector3 Size) Shelter =>
        (House.Cottage(6.4f, 4.6f).Add(House.Windows(6.4f, 4.6f, 0.4f, 2.6f)), new(6.4f, 4, 4.6f));

    protected override float Floor(Vector2 point) => GateHeight + 0.6f * noise.Cloud(point.X / 50, point.Y / 50, 3);

    /// <summary>How wet a point is, from 0 to 1. The edges of the land and the stones' hill are dry.</summary>
    float Wetness(Vector2 point) => Ease.Step(-12, -44, Open.Distance(point) + 16 * noise.Cloud(point.X / 30, point.Y / 30 + 5, 2))
        * Ease.Step(20, 34, Vector2.Distance(point, Middle));

    /// <summary>
    /// The incoming height survives where Wetness is 0, and gives way fully to the bog where it is
    /// 1.
    /// </summary>
    protected override float Dig(Vector2 point, float height)
    {
        // Noise of 0 gives 4.8, just above the water; -1 would give 2.8, which the next step
        // raises to 3.3, so that cushions sink at most 1.4 below the surface.
        var cushions = Water + 0.1f + 2 * noise.Cloud(point.X / 17, point.Y / 17 + 40, 2);
        var bog = Ease.Mix(height, Math.Max(cushions, Water - 1.4f), Wetness(point));
        // On the road the ground is held at 5.4 or higher, which makes a causeway through the
        // pools; the lift fades out over 4.5 metres beside it.
        return Ease.Mix(Math.Max(bog, Water + 0.7f), bog, Ease.Step(0, 4.5f, toRoad.At(point)));
    }

    /// <summary>
    /// Minus infinity lies below any ground, so a hollow in dry land stays dry even where it is
    /// deeper than the pools' surface.
    /// </summary>
    protected override float WaterHeight(Vector2 point) => Wetness(point) > 0 ? Water : float.NegativeInfinity;

    protected override Color WaterTint(Vector2 point) => new(0.34f, 0.34f, 0.46f);

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, new(0.46f, 0.46f, 0.74f)).Scale(1.5f);

    protected virtual void AddWeather() => AddLight(sun: "A89CC4", sky: "8890BE", ground: "5C5E7C", mist: (45, 780), mistColor: "7C84B4");

    protected override void Furnish()
    {
        AddWater();
        AddStones();
        AddLanterns();
        for (var kind = 1; kind <= 3; kind++) place.Model($"Boards {kind}", Trail.Boards(kind * 3, pale: 0.84f)).WithoutShadow();
        Pave("Boards", 3, 3, share: 0.96f);
        AddPlants();
        AddAir();
        AddWeather();
    }

    void AddStones()
    {
        const int Around = 11;
        AddStoneGateModel();
        AddStandingStoneModels();
        for (var i = 0; i < Around; i++)
        {
            // Sine goes to X and cosine to Z, so the angle counts from north towards east and the
            // same angle in degrees turns the stone.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
            // A radius of 17 keeps the ring within the 20 metres around Middle where Wetness is 0.
            var spot = Middle + new Vector2(sin, cos) * 17;
            // Stones on or right beside a road are left out, which opens the ring for travellers.
            if (toRoad.At(spot) > 1) Stand($"Standing stone {i % 3 + 1}", spot, i * 360f / Around, 1.1f);
        }
        // Two points two metres apart give the road's direction; one towards +X yields a yaw of
        // 90. The "is var" test only names that difference.
        foreach (var road in roads)
            foreach (var along in new[] { 78f, 156 })
                if (road.At(along + 1) - road.At(along - 1) is var way)
                    Stand("Stone gate", road.At(along), MathF.Atan2(way.X, way.Y) * 180 / MathF.PI, 1.7f);
        land.Scatter(38, chance, point => IsFree(point, 4) ? 0.5f : 0,
            point => Stand($"Standing stone {chance.Next(3) + 1}", point, chance.Next(360), 0.5f + 0.6f * chance.NextSingle()));
    }

    void AddLanterns()
    {
        var (post, glow) = PaperLanterns.Post();
        AddPost("Lantern post", post, 0.3f, 3);
        Light("Lantern post", new(flame, 1.7f, 15, 1.9f), glow);
        foreach (var road in roads)
            foreach (var (point, yaw) in road.OnEitherSide(17, road.Width / 2 - 0.2f, 22, road.Length - 34))
                Shine("Lantern post", point, yaw);

        foreach (var road in roads)                                              // without these lamps the ground before the portals would be black
            foreach (var ahead in new[] { 6, 18 })
                lamps.Add(land.On(Spot(road, ahead, 0).At) + new Vector3(0, 3.4f, 0), flame, 17);
        foreach (var animal in new[] { "Grazing 1", "Grazing 2", "Watching 1", "Watching 2" })
            Light(animal, new(flame, 1.3f, 9, 0), new Vector3(0.8f, 2.2f, 1));

        var (raft, light) = PaperLanterns.Float();
        place.Model("Float", raft).WithoutShadow();
        Light("Float", new(wisp, 0.9f, 7, 1.1f), light);
        // Only water deeper than 0.4 qualifies: ground at 4.2 does, ground at 4.5 does not. Floats
        // hang at the water's height, not at that of the ground beneath.
        land.Scatter(21, chance, point => land.At(point) < Water - 0.4f && Wetness(point) > 0.5f && toRoad.At(point) > 3 ? 0.45f : 0,
            point => Hang("Float", new(point.X, Water, point.Y), chance.Next(90)));

        var (rack, lit) = PaperLanterns.Rack(3, 2);
        AddPost("Rack of lanterns", rack, 3, 3);
        Light("Rack of lanterns", new(flame, 0.9f, 12, 1), lit);
        foreach (var aside in new[] { -7, 7 }) Across("Rack of lanterns", ahead: 30, aside: aside);

        AddTree("Old willow", new Tree(32).Willow(8.5f, 1.2f), 1);
        // MapPicture draws things whose names begin with "Wood" or "Tree" as tree crowns.
        Stand("Old willow", Middle + new Vector2(6, 7), scale: 1.9f, name: "Wood of the stones");
        var (cluster, hanging) = PaperLanterns.Cluster(16, 5.5f, 3);
        place.Model("Cluster", cluster).WithoutShadow();
        Light("Cluster", new(flame, 0.8f, 15, 1.1f), hanging);
        // Uses the willow's own offset, so the two must move together to keep the lanterns in its
        // crown.
        Hang("Cluster", land.On(Middle + new Vector2(6, 7)) + new Vector3(0, 8, 0));

        var (lanterns, shining) = PaperLanterns.Cluster(36, 9, 8);
        // Lifts both the lantern meshes and their light spots; with different shifts the glow
        // would leave the lanterns.
        var up = new Vector3(0, 11, 0);
        place.Model("Great willow", new Tree(32).Willow(21, 2.4f).Add(lanterns.Move(up))).WithBox(Solid.Building, new(0, 5, 0), new(4, 14, 4));
        Light("Great willow", new(flame, 0.8f, 17, 1.5f), [.. shining.Select(spot => spot + up)]);
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 3; kind++)
        {
            AddTree($"Dead tree {kind}", new Tree(kind + 50).Charred(5 + kind), 0.6f);
            AddTree($"Fir {kind}", new Spruce(kind).Near(11 + 2 * kind, isGiant: false), 0.8f);
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        // Dead trees favour the bog, and firs grow only where wetness is at most 0.1.
        Plant("Dead tree", 3, 16, point => Wetness(point) > 0.3f ? 0.45f : 0.05f);
        // The far shape takes the same 13, 15 or 17 as the near one, so a fir keeps its size with
        // distance.
        Plant("Fir", 3, 12, point => Wetness(point) > 0.1f ? 0 : Groves(point),
            static kind => Spruce.Far(11 + 2 * kind));
        AddBoulders();
        Sow("Grass", 5.0f, Meadows);
        AddReeds(2.4f, 4.2f);
    }

    void AddAir()
    {
        AddGlimmer("Fireflies", "Firefly", "C8F5A0");
        for (var i = 0; i < 9; i++)
        {
            // Steps of 2.4 radians, about 137 degrees, spread the nine swarms in a spiral from 28
            // to 140 metres around the origin.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            place.Put("Fireflies", land.On(new Vector2(sin, cos) * (28 + 14 * i)) + new Vector3(0, 2, 0));
        }
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 30, point.Y / 30 + 50, 4);
        var color = Color.Lerp(grass, sedge, Math.Clamp(0.4f - patches + 0.6f * small, 0, 1));
        // Rock begins to show at slopes of about 31 degrees and covers fully from about 47, since
        // 1 minus the normal's Y is 0.14 and 0.32 there; small shifts this a little.
        color = Color.Lerp(color, rock, Ease.Step(0.14f, 0.32f, 1 - land.Normal(point).Y + small * 0.05f));
        // Peat comes last and so covers rock too. It is full at the waterline and below, gone half
        // a metre above it, and absent where Wetness is 0.
        color = Color.Lerp(color, peat, Ease.Step(0.5f, 0, land.At(point) - Water + small * 0.2f) * Ease.Step(0, 0.2f, Wetness(point)));
        return color.WithAlpha(0);
    }
}
