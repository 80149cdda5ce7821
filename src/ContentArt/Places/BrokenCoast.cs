using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The coast where all peoples land on their way to the far countries. The tide runs between banks of sand, dams carry the roads, and wrecks lie
/// about; it is evening after a storm.
/// </summary>
sealed class BrokenCoast() : Outland(15, seed: 97, Usual, new(8, 12), [new(-64, 26), new(-134, 2), new(-190, 8)],
    [new(74, -14), new(140, 16), new(190, 4)],
    [new(20, 76), new(-18, 138), new(-6, 190)], [new(-16, -62), new(20, -130), new(4, -190)])
{
    const float Water = 4.5f;

    /// <summary>The place of the vagabonds' landing.</summary>
    static readonly Vector2 landing = new(56, 52);

    static readonly Color
        sand = new(0.82f, 0.76f, 0.64f), wetSand = new(0.54f, 0.50f, 0.45f), dune = new(0.74f, 0.72f, 0.58f), heath = new(0.54f, 0.60f, 0.52f),
        earth = new(0.66f, 0.59f, 0.50f), rock = new(0.48f, 0.50f, 0.56f), flame = new(1, 0.66f, 0.32f);

    /// <summary>The place of the lighthouse, on an islet of its own.</summary>
    static readonly Vector2 light = new(-26, -10);

    /// <summary>The colours of flowers: thrift, the only one on the dunes.</summary>
    protected override Color[] Drifts { get; } = [new(1, 0.52f, 0.66f), new(1, 0.74f, 0.80f)];

    protected override float Blooms => 0.9f;

    protected override float Verges => 0.8f;

    /// <summary>How much grass grows on a place of the dunes, with bare sand between.</summary>
    protected override float Sward(Vector2 point) => Ease.Step(-0.16f, 0.10f, noise.Cloud(point.X / 15 + 60, point.Y / 15 + 20, 3));

    protected override float Rise => 0;

    protected override bool HasHerds => false;

    protected override Vector3 SunTurn => new(19, 48, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="F4B89880" Tint="8094CC"/>""";

    protected override Color Earth => earth;

    protected override float Paving => 0.45f;

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (Camp.Tent(3, new(0.26f, 0.42f, 0.56f)), new(5, 4, 5));

    protected override string[] Belongings => ["Drying fish", "Stores", "Firewood", "Goods"];

    protected override float Floor(Vector2 point) => GateHeight + 1.5f * noise.Cloud(point.X / 44, point.Y / 44, 3);

    /// <summary>Metres to the shore, below 0 in the water: the tide has made its own ways.</summary>
    float ToShore(Vector2 point) =>
        46 * (MathF.Abs(noise.Cloud(point.X / 120 + 3, point.Y / 120 + 11, 2)) - 0.10f) + 3 * noise.Cloud(point.X / 16, point.Y / 16, 2);

    protected override float Dig(Vector2 point, float height)
    {
        var shore = ToShore(point);
        var dug = Ease.Mix(Math.Min(height, Water - 0.8f), height, Ease.Step(-2, 5, shore));
        dug = Ease.Mix(Math.Max(dug, Water + 0.6f), dug, Ease.Step(0, 5, toRoad.At(point)));
        return Ease.Mix(GateHeight, dug, Ease.Step(9, 22,
            Math.Min(Vector2.Distance(point, landing), Math.Min(Vector2.Distance(point, light) + 2, ToGate(point)))));
    }

    /// <summary>Metres to the nearest portal at the end of a road, which must be dry.</summary>
    static float ToGate(Vector2 point) =>
        Math.Min(Vector2.Distance(point, new(MathF.CopySign(244, point.X), 0)), Vector2.Distance(point, new(0, MathF.CopySign(244, point.Y))));

    protected override float WaterHeight(Vector2 point) => ToShore(point) < 30 ? Water : float.NegativeInfinity;

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, Color.White).Scale(1.5f);

    protected override void Furnish()
    {
        AddWater();
        AddWrecks();
        AddPlants();
        AddLight(sun: "FFC48C", sky: "8098D0", ground: "7C6C6C", mist: (70, 950), mistColor: "E4C4BC");
    }

    /// <summary>Adds the lighthouse, whales' ribs over the roads, and wrecks.</summary>
    void AddWrecks()
    {
        AddPost("Lighthouse", Seashore.Lighthouse(), 6, 14);
        Light("Lighthouse", new(new(1, 0.78f, 0.45f), 1.3f, 26, 4), Seashore.Fire);
        Shine("Lighthouse", light, 225, 1.8f);
        var ribs = place.Model("Ribs", Seashore.Ribs().Occlude(2, 0.4f));
        foreach (var x in new[] { -4.9f, 4.9f }) ribs.WithBox(Solid.Obstacle, new(x, 2, 0), new(0.9f, 6, 10));
        Across("Ribs", ahead: 38);
        place.Model("Wreck", Seashore.Wreck().Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0.5f), new(7, 6, 14));
        foreach (var (x, z, yaw) in new[] { (-84f, 62f, 30f), (96, -62, 200), (-70, -92, 110), (112, 88, 300) })
            Stand("Wreck", new(x, z), yaw, sunk: 0.5f);
        // the greatest ones lie in sight of those who arrive, across from where people rest
        foreach (var (i, road) in roads.Index())
        {
            var side = i % 2 == 0 ? -1 : 1;
            var (at, yaw) = Spot(road, 62, side * 25);
            Stand("Wreck", at, yaw - side * 60, 2, sunk: 2.4f);
        }
        place.Model("Boat", Furniture.Boat().Occlude(1, 0.5f));
        place.Model("Stilt house", Stilts.House(7, 5.5f, 3).Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0), new(7, 5, 5.5f));
        land.Scatter(34, chance, point => ToShore(point) is > -4 and < 1 && toRoad.At(point) > 6 ? 0.7f : 0,
            point => place.Put("Boat", new(point.X, Water + 0.05f, point.Y), chance.Next(360), 1.3f));
        foreach (var (x, z, yaw) in new[] { (24f, 30f, 200f), (-14, 34, 140), (30, -22, 320) })                 // above the tide
            place.Put("Stilt house", new(x, Math.Max(land.At(new(x, z)), Water) + 0.9f, z), yaw);
        AddFurniture("Stone lantern");
        Light("Stone lantern", new(flame, 1.3f, 12, 1.5f), new Vector3(0, 1.35f, 0));
        foreach (var road in roads)
            foreach (var (point, yaw) in road.Beside(24, road.Width / 2 + 0.8f, 26, road.Length - 40)) Shine("Stone lantern", point, yaw);
        AddPost("Rope posts", Trail.RopePosts(), 0.3f, 1.2f);
        Line("Rope posts", 4, 0.8f, share: 0.4f);
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 2; kind++) AddTree($"Pine {kind}", new Tree(kind + 12).Pine(7 + kind), 0.8f);
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        Plant("Pine", 2, 14, point => ToShore(point) < 6 ? 0 : 0.8f * Groves(point));
        AddBoulders();
        Sow("Grass", 4.4f, point => ToShore(point) < 3 ? 0 : Meadows(point));
        AddReeds(1.8f, 5);
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var (height, shore) = (land.At(point), ToShore(point));
        var patches = noise.Cloud(point.X / 30, point.Y / 30 + 50, 4);
        var color = Color.Lerp(sand, Color.Lerp(dune, heath, Math.Clamp(0.5f + 1.4f * patches, 0, 1)),
            Ease.Step(2, 8, shore + 3 * small) * (0.25f + 0.75f * Sward(point)));
        color = Color.Lerp(color, rock, Ease.Step(0.14f, 0.32f, 1 - land.Normal(point).Y + small * 0.05f));
        if (shore < 8) color = Color.Lerp(color, wetSand, Ease.Step(0.5f, -0.5f, height - Water + small * 0.3f));
        return color.WithAlpha(0);
    }
}
