/*
 * Shapes and furnishes a river land by overriding the hooks of Outland for ground, water, soil
 * colour and furniture. ToShore is the shared measure: Dig, WaterHeight, Soil and the planting
 * rules read it, so moving the river or lagoon moves banks, water, sand and willows together. The
 * stilt houses and boats have fixed coordinates and do not follow. southWay is measured apart from
 * toRoad, so rules about ways must take in both.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The land before Cranewater: a broad river between banks of reed, fishermen on stilts, and a pagoda.</summary>
class ReedBanks(int number = 8, int seed = 31) : Outland(number, seed, Usual, new(14, 34), [new(-58, 44), new(-120, 18), new(-178, 14)],
    [new(72, 18), new(132, 34), new(186, 10)], [new(26, 92), new(-8, 150), new(6, 196)])
{
    /// <summary>
    /// Height of the water's surface in the same measure as the ground; flats, houses, boats, lotus
    /// and soil colours are all set relative to it.
    /// </summary>
    const float Water = 4.4f;

    static readonly Color
        grass = new(0.48f, 0.55f, 0.34f), straw = new(0.68f, 0.64f, 0.42f), moss = new(0.35f, 0.45f, 0.33f), earth = new(0.64f, 0.56f, 0.44f),
        sand = new(0.74f, 0.69f, 0.55f), mud = new(0.33f, 0.36f, 0.29f), rock = new(0.56f, 0.57f, 0.55f);

    /// <summary>
    /// The way crosses the river near (14, -60) and ends about 39 m from the lagoon's middle, so
    /// some 5 m outside its 34 m radius before noise bends the shore.
    /// </summary>
    static readonly Way
        river = new(19, new(-275, -96), new(-190, -84), new(-120, -44), new(-46, -40), new(20, -66), new(88, -58), new(150, -90), new(214, -74),
            new(275, -92)),
        southWay = new(5, new(14, 34), new(22, 0), new(14, -60), new(-12, -112), new(-70, -146), new(-96, -150));

    static readonly Vector2 lagoon = new(-104, -112), hill = new(-100, 96);

    protected override Sight[] Sights => [new("Perch", 104, -27), new("Green elder", 98, 24), new("Green elder", 92, -24)];

    protected override Vector3 SunTurn => new(24, 105, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="FFF2DC68" Tint="BCCCEC"/>""";

    protected override Color Earth => earth;

    protected override float Paving => 0.1f;

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (House.Cottage(6.4f, 4.6f), new(6.4f, 4, 4.6f));

    protected override string[] Belongings => ["Drying fish", "Stores", "Firewood", "Bench"];

    protected override float ToTrodden(Vector2 point) => Math.Min(toRoad.At(point), Way.ToEdge(point, southWay));

    /// <summary>
    /// The last term lifts a hill of 9 m, full within 6 m of its middle and gone at 46 m, on which
    /// Furnish sets the pagoda.
    /// </summary>
    protected override float Floor(Vector2 point) =>
        GateHeight + 1.7f * noise.Cloud(point.X / 60, point.Y / 60, 3) + 9 * (1 - Ease.Step(6, 46, Vector2.Distance(point, hill)));

    /// <summary>Metres to the shore of river and lagoon, below 0 in them.</summary>
    float ToShore(Vector2 point) =>
        Math.Min(Way.ToEdge(point, river), Vector2.Distance(point, lagoon) - 34) + 5 * noise.Cloud(point.X / 24, point.Y / 24, 3);

    /// <summary>The ground of the river and of wide flats along it, half flooded; ways stay dry.</summary>
    protected override float Dig(Vector2 point, float height)
    {
        // Both distances fall below 0 inside: shore in the water, road on a way.
        var (shore, road) = (ToShore(point), Math.Min(toRoad.At(point), Way.ToEdge(point, southWay)));
        // The flats lie around 4.7, and sink under the water at 4.4 wherever the noise falls below
        // about -0.33, which leaves pools among dry patches.
        var flat = Water + 0.3f + 0.9f * noise.Cloud(point.X / 13, point.Y / 13 + 40, 2);
        // Flats reach 6 m inland, then rise to the untouched ground by 34 m.
        var bank = Ease.Mix(flat, height, Ease.Step(6, 34, shore));
        // On a way the ground is at least 0.8 above the water, and this lift fades out 6 m beside
        // it: a flat at 4.0 becomes 5.2 on the road.
        bank = Ease.Mix(Math.Max(Water + 0.8f, bank), bank, Ease.Step(0, 6, road));
        // The bed comes last so that it also cuts through the raised way, where the bridge
        // crosses. From 5 m inside the shore the ground is 2.4 at most; the slope ends 1.5 m
        // outside it.
        return Ease.Mix(Math.Min(bank, Water - 2), bank, Ease.Step(-5, 1.5f, shore));
    }

    /// <summary>
    /// The 40 m reach past the 34 m at which Dig ends the flats, so their pools get water too.
    /// Negative infinity lies below any ground, so hollows farther inland stay dry.
    /// </summary>
    protected override float WaterHeight(Vector2 point) => ToShore(point) < 40 ? Water : float.NegativeInfinity;

    protected override bool IsBridged(Vector2 point) => Way.ToEdge(point, southWay) < 0;

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, new(1, 0.96f, 0.88f)).Scale(1.5f);

    /// <summary>
    /// Furnish calls this last, and a derived land can override it to change the light without
    /// touching the layout.
    /// </summary>
    protected virtual void AddWeather() => AddLight(sun: "E8C898", sky: "909CA8", ground: "6E6A58", mist: (58, 950), mistColor: "F4E8D2");

    /// <summary>
    /// Each model is registered under its name before anything is placed by that name, so keep that
    /// order when adding more.
    /// </summary>
    protected override void Furnish()
    {
        AddWater();
        AddBridge("Bridge", southWay, river, 34, 6, 2.6f);
        place.Model("Pagoda", Landmark.Pagoda(5).Occlude(3, 0.55f)).WithBox(Solid.Building, new(0, 6, 0), new(10, 16, 10));
        Stand("Pagoda", hill, South);
        place.Model("Pavilion", Landmark.Pavilion(4.2f).Occlude(2, 0.5f)).WithHexagon(Solid.Ground, 4.6f, 0.5f, 2);
        Stand("Pavilion", Middle + new Vector2(0, 15), South);
        AddFishers();
        AddFurniture("Stone lantern");
        foreach (var road in roads)
            foreach (var (point, yaw) in road.OnEitherSide(34, road.Width / 2 + 1, 20, road.Length - 40))
                Stand("Stone lantern", point, yaw);
        AddPlants();
        PaveWithStones(Flagstones.Fieldstones, new(0.90f, 0.87f, 0.78f), share: 0.85f);
        AddPost("Fence", Trail.Fence(Stuff.Wood, new(0.94f, 0.86f, 0.74f)), 0.3f, 1);
        Line("Fence", 4.2f, 1.2f, share: 0.5f);
        AddDrift("F6F6E8", size: "0.04 0.08");
        AddWeather();
    }

    void AddFishers()
    {
        place.Model("Stilt house", Stilts.House(7, 5.5f, 3).Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0), new(7, 5, 5.5f));
        place.Model("Jetty", Landmark.Jetty(12, 2.6f).Occlude(1, 0.5f)).WithBox(Solid.Ground, new(0, 0.4f, 0), new(2.6f, 0.3f, 12));
        place.Model("Boat", Furniture.Boat().Occlude(1, 0.5f));
        // Heights come from Water and not from the ground, because the ground here may be river
        // bed. The first three stand 28 to 31 m from the lagoon's middle, just inside its rim.
        foreach (var (x, z, yaw) in new[] { (-128f, -92f, 130f), (-84, -92, 215), (-126, -130, 50), (100, -36, 180), (124, -48, 190) })
            place.Put("Stilt house", new(x, Water + 1.5f, z), yaw);
        // Hulls sit 0.05 below the surface. The first three float on the lagoon, the others along
        // the river.
        foreach (var (x, z, yaw) in new[] { (-104f, -104f, 30f), (-92, -120, 100), (-112, -124, 250), (60, -62, 80), (170, -84, 110),
            (-60, -42, 70) })
            place.Put("Boat", new(x, Water - 0.05f, z), yaw);
    }

    void AddPlants()
    {
        // The kind also serves in the seed, offset by 30 or 40 so that the three sorts do not
        // share one.
        for (var kind = 1; kind <= 2; kind++)
        {
            AddTree($"Willow {kind}", new Tree(kind + 30).Willow(8.5f), 0.8f);
            AddTree($"Bamboo {kind}", new Tree(kind + 40).Bamboo(7.5f), 1.2f);
            AddTree($"Pine {kind}", new Tree(kind).Pine(9 + kind), 0.8f);
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        place.Model("Flowers", Meadow.Tufts(2, Leaf.Flowers, 7, 0.62f)).WithoutShadow();
        place.Model("Lotus", Meadow.Lotus()).WithoutShadow();
        // Willows keep to a belt 3 to 40 m from the shore and are rare elsewhere; pines below
        // start only where that belt ends.
        Plant("Willow", 2, 16.5f, point => ToShore(point) is > 3 and < 40 ? 0.42f : 0.02f);
        // Two bamboo groves, dense within 16 and 8 m of their middles and gone at 34 and 24 m. The
        // middles are about 163 m apart, so the terms never overlap and the sum stays within 0.8.
        Plant("Bamboo", 2, 5, point => 0.8f * (1 - Ease.Step(16, 34, Vector2.Distance(point, new(120, 110))))
            + 0.7f * (1 - Ease.Step(8, 24, Vector2.Distance(point, new(-40, 140)))));
        Plant("Pine", 2, 13, point => ToShore(point) < 40 ? 0 : Groves(point));
        AddBoulders();
        Sow("Grass", 5.6f, Meadows);
        Sow("Flowers", 9, Meadows);
        AddReeds(2.2f, 3.1f);
        // Lotus needs ground more than 0.5 below the surface, which keeps it off the shallow rim,
        // and is put on the water rather than on the bed.
        land.Scatter(6, chance, point => Vector2.Distance(point, lagoon) < 30 && land.At(point) < Water - 0.5f ? 0.4f : 0,
            point => place.Put("Lotus", new(point.X, Water + 0.03f, point.Y), chance.Next(360), 0.8f + 0.6f * chance.NextSingle()));
    }

    /// <summary>
    /// Colours are laid over one another, so the order decides what wins: mud covers sand, sand
    /// covers rock, rock covers grass.
    /// </summary>
    protected override Color Soil(Vector2 point, float small)
    {
        var height = land.At(point);
        var patches = noise.Cloud(point.X / 34, point.Y / 34 + 50, 4);
        // The sign of the noise picks straw or moss and its size the amount, so little of either
        // shows where the sign turns. With patches 0.5 and small 0, straw takes 0.8.
        var color = Color.Lerp(grass, patches > 0 ? straw : moss, Math.Min(Math.Abs(patches) * 1.6f + small * 0.3f, 1));
        // 1 minus the normal's Y grows with steepness: rock begins at about 28 degrees and is full
        // at about 46.
        color = Color.Lerp(color, rock, Ease.Step(0.12f, 0.30f, 1 - land.Normal(point).Y + small * 0.05f));
        // Sand is full up to 0.4 above the water and gone at 1. The second factor fades it between
        // 40 and 60 m from the shore, so low ground inland stays green.
        color = Color.Lerp(color, sand, Ease.Step(1, 0.4f, height - Water + small * 0.5f) * Ease.Step(60, 40, ToShore(point)));
        // Mud starts just above the waterline and is full 1 m below it, so the deep bed is all
        // mud.
        color = Color.Lerp(color, mud, Ease.Step(0.1f, -1, height - Water));
        return color.WithAlpha(0);
    }
}
