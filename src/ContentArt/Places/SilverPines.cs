using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// High country where the snow stays: pines under rime, a lake that froze long ago, and red gates that show the way to a pagoda when it
/// snows.
/// </summary>
sealed class SilverPines(int number = 17, int seed = 113, Weather? weather = null) : Outland(number, seed, Usual, new(6, 10), [new(-58, 28), new(-124, 2), new(-182, 12)],
    [new(70, -10), new(128, 16), new(184, 2)], [new(-14, 72), new(16, 134), new(2, 192)], [new(20, -60), new(-10, -126), new(2, -190)])
{
    const float Ice = 5;

    static readonly Vector2 hill = new(56, 66);

    static readonly Oval[] lakes = [new(new(-92, -92), new(54, 40)), new(new(112, -96), new(34, 42)), new(new(-108, 104), new(30, 36))];

    static readonly Color
        snow = new(0.70f, 0.74f, 0.80f), shade = new(0.54f, 0.62f, 0.74f), heath = new(0.50f, 0.50f, 0.42f), slush = new(0.54f, 0.57f, 0.63f),
        ice = new(0.62f, 0.76f, 0.85f), deepIce = new(0.38f, 0.55f, 0.68f), rock = new(0.50f, 0.53f, 0.58f);

    protected override Sight[] Sights => [new("Sky temple", 130, -91, Turn: 47, IsFramed: false), new("Perch", 104, 27), new("Frozen fall", 124, -29, Turn: 12), new("Perch", 104, 27)];

    protected override Color Blades => frostedBlades;

    protected override bool HasFields => false;

    readonly Weather weather = weather ?? Weather.SnowyDay;

    protected override Paints Paints => Paints.Snowy;

    protected override Vector3 SunTurn => weather.SunTurn;

    protected override string SkyMaterial => weather.SkyMaterial;

    protected override Color Earth => slush;

    protected override float Paving => 0.1f;

    protected override float Blooms => 0;

    protected override float Tufts => 0.25f;

    protected override float Verges => 0.2f;

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (House.Cottage(6.4f, 4.6f), new(6.4f, 4, 4.6f));

    protected override float Floor(Vector2 point) =>
        GateHeight + 2 * noise.Cloud(point.X / 54, point.Y / 54, 3) + 7 * (1 - Ease.Step(8, 40, Vector2.Distance(point, hill)));

    static float ToLake(Vector2 point) => lakes.Min(lake => lake.Distance(point));

    protected override float Dig(Vector2 point, float height) =>
        Ease.Mix(Ice, height, Math.Max(Ease.Step(0, 9, ToLake(point) + 5 * noise.Cloud(point.X / 22, point.Y / 22, 3)), Ease.Step(4, 0, toRoad.At(point))));

    protected override MeshSketch Mountain(int kind) => Rock.Mountain(kind * 3 + 5, 104, 38, triangles: 240, isSnowy: true);

    protected override void Furnish()
    {
        place.Model("Pagoda", Landmark.Pagoda(6).Occlude(3, 0.55f)).WithBox(Solid.Building, new(0, 6, 0), new(10, 16, 10));
        Stand("Pagoda", hill, 215);
        AddArchModel();
        Across("Arch", ahead: 150);
        for (var kind = 1; kind <= 3; kind++) place.Model($"Tracks {kind}", Trail.Tracks(kind)).WithoutShadow();
        Pave("Tracks", 3, 3, reach: 70);
        AddPost("Snow pole", Trail.SnowPole(), 0.3f, 2.9f);
        Line("Snow pole", 17, 0.4f);
        place.Models["Snow pole"].WithoutShadow();                               // the moon would draw lines across the road
        AddDriftedSnow();
        AddFurniture("Stone lantern");
        Light("Stone lantern", new(new(1, 0.72f, 0.42f), 0.8f, 9, 0.9f), new Vector3(0, 1.35f, 0));
        foreach (var road in roads)
            foreach (var (point, yaw) in road.OnEitherSide(13, road.Width / 2 + 0.8f, 24, road.Length - 36))
            {
                Shine("Stone lantern", point, yaw);
                if (Welcome(point, 90) > 0) SpillLight(point, 4.5f, new(1, 0.66f, 0.34f, 0.34f));
            }
        AddPlants();
        AddDrift("FFFFFF", size: "0.07 0.14", rate: 60, material: "Snow");
        foreach (var (from, temple, _) in views.Take(1)) SpillLight(temple + 34 * Vector2.Normalize(from - temple), 30, new(1, 0.60f, 0.28f, 0.40f));
        AddLight(weather);
        if (weather != Weather.FrostyNight) return;
        place.Model("Aurora", Aurora.Make(toward: 96).Mirror()).WithoutShadow();
        place.Put("Aurora");
    }

    /// <summary>Before the portals it lies in heaps beside the road, with young firs between them, and glitters.</summary>
    void AddDriftedSnow()
    {
        const int Kinds = 3;
        for (var kind = 1; kind <= Kinds; kind++) place.Model($"Snowdrift {kind}", Trail.Snowdrift(kind)).WithoutShadow();
        land.Scatter(3.1f, chance, point => IsFree(point, 0.6f) ? 0.5f * Welcome(point, 44) * Ease.Step(20, 3, toRoad.At(point)) : 0,
            point => Lay($"Snowdrift {chance.Next(Kinds) + 1}", point, chance, 0.7f + 0.7f * chance.NextSingle()));
        place.Layout("Glitter", """
            <ParticleSystem Material="Effects/SparkGlow.mat" Rate="90" StartsFull="True" Shape="Box" BoxSize="34 0.1 34" Life="0.5 1.2" Speed="0 0" Size="0.03 0.08" StartColor="DCF0FFFF"/>
            """);
        foreach (var road in roads)
        {
            var (at, _) = Spot(road, 14, 0);
            place.Put("Glitter", land.On(at) + new Vector3(0, 0.15f, 0));
        }
        AddBuriedStones();
    }

    /// <summary>Stones and dry grass that the wind has left half free: without them one would not see how deep the snow is.</summary>
    void AddBuriedStones()
    {
        const int Kinds = 3;
        for (var kind = 1; kind <= Kinds; kind++)
            place.Model($"Buried stone {kind}", Rock.Boulder(kind + 50)
                .Paint(static corner => Color.Lerp(rock, Color.White, Ease.Step(0.25f, 0.55f, corner.Normal.Y)))).WithoutShadow();
        land.Scatter(5.2f, chance, point => IsFree(point, 0.3f) ? 0.6f * Welcome(point, 66)
            * Ease.Step(0, 0.25f, noise.Cloud(point.X / 14, point.Y / 14 + 70, 2)) : 0,
            point => Stand($"Buried stone {chance.Next(Kinds) + 1}", point, chance.Next(360),
                0.2f + 0.6f * chance.NextSingle() * chance.NextSingle(), sunk: 0.08f));
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 3; kind++)
        {
            AddTree($"Fir {kind}", new Spruce(kind).Near(9 + 2.5f * kind, isGiant: false), 0.8f);
            AddTree($"Pine {kind}", new Tree(kind + 5).Pine(7.5f + kind), 0.8f);
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.55f)).WithoutShadow();
        foreach (var road in roads)                                              // young ones stand beside the road already
            foreach (var (ahead, aside, size) in new[] { (9f, 8.4f, 0.16f), (13, -7.6f, 0.20f), (17, 9.5f, 0.26f), (21, -10, 0.17f), (24, 7.4f, 0.14f), (30, -8.5f, 0.24f) })
                Stand("Fir 1", Spot(road, ahead, aside).At, 70 * ahead, size);
        Plant("Fir", 3, 10, point => ToLake(point) < 5 ? 0 : Groves(point), static kind => Spruce.Far(9 + 2.5f * kind));
        Plant("Pine", 3, 17, point => ToLake(point) is > 3 and < 30 ? 0.4f : 0.12f);
        AddBoulders();
        Sow("Grass", 6, point => ToLake(point) < 4 ? 0 : 0.8f * Meadows(point));
        land.Scatter(2.2f, chance, point => IsFree(point, 0.2f) ? 0.55f * Welcome(point, 60)
            * Ease.Step(0.05f, 0.3f, noise.Cloud(point.X / 9, point.Y / 9 + 20, 2)) : 0,
            point => Lay("Grass", point, chance, 0.9f));
    }

    /// <summary>Where the wind has laid snow into drifts, from about -1 to 1.</summary>
    float Heaped(Vector2 point) => noise.Cloud(point.X / 9 + point.Y / 26, point.Y / 17 + 50, 3);

    /// <summary>The waves across the wind on its surface, which are as long as a man.</summary>
    float Rippled(Vector2 point) => noise.Cloud(point.X / 2.2f + point.Y / 7, point.Y / 5 + 90, 2);

    protected override Color Soil(Vector2 point, float small)
    {
        var (sin, cos) = MathF.SinCos(SunTurn.Y * MathF.PI / 180);
        var (drifts, light) = (Heaped(point), new Vector2(sin, cos) * 0.9f);
        var color = Color.Lerp(snow, shade, Math.Clamp(0.42f - 3.4f * (Heaped(point + light) - Heaped(point - light)), 0, 1));
        var ripples = Rippled(point + light / 3) - Rippled(point - light / 3);
        color = Color.Lerp(color, ripples > 0 ? Color.White : shade, Math.Min(1.5f * MathF.Abs(ripples), 0.5f));
        color = Color.Lerp(color, heath, 0.3f * Ease.Step(0.30f, 0.55f, small + 0.4f * noise.Cloud(point.X / 40, point.Y / 40 + 9, 2)));
        var frozen = Ease.Step(Ice + 0.35f, Ice + 0.08f, land.At(point)) * Ease.Step(8, 2, ToLake(point));
        if (frozen > 0)
        {
            var cracks = Math.Min(MathF.Abs(noise.Cloud(point.X / 19, point.Y / 19 + 30, 2)), MathF.Abs(noise.Cloud(point.X / 11 + 40, point.Y / 11, 2)));
            var surface = Color.Lerp(ice, deepIce, Math.Clamp(0.5f + 0.9f * drifts, 0, 1));
            color = Color.Lerp(color, Color.Lerp(surface, snow, Math.Max(Ease.Step(0.035f, 0.01f, cracks), Ease.Step(0.15f, 0.5f, small))), frozen);
        }
        return Color.Lerp(color, rock, Ease.Step(0.20f, 0.38f, 1 - land.Normal(point).Y + small * 0.05f)).WithAlpha(0);
    }
}
