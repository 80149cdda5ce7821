/*
 * Builds a long moor with a round camp at its middle and a guarded gate at its west and east ends.
 * Middle and Camp rule the layout: Floor stays level around the fire, ToTrodden wears paths
 * between the rings of tents, and InCamp keeps pines and standing stones out. Furnish adds the
 * camp, flags, plants and light, while AddGates defines the gates as one layout and places it.
 * Models are found by name, so each must be registered before something stands, plants or copies
 * it.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The home of those who belong to no tribe: tents around a great fire on a long moor, and at each end of the moor a gate that guards hold.
/// </summary>
sealed partial class Driftmoor() : Outland(12, seed: 83, new(500, 190), new(0, -6), [new(-90, 14), new(-190, -12), new(-320, 10)],
    [new(90, -18), new(200, 12), new(330, -8)], [new(-10, 40), new(6, 90)])
{
    /// <summary>Metres from the middle to the two gates.</summary>
    const float GateLine = 461.5f;

    /// <summary>Metres of the radius in which people live.</summary>
    const float Camp = 74;

    static readonly Color
        heath = new(0.50f, 0.47f, 0.40f), grass = new(0.44f, 0.50f, 0.36f), heather = new(0.50f, 0.40f, 0.45f), earth = new(0.42f, 0.40f, 0.37f),
        rock = new(0.52f, 0.52f, 0.52f), ember = new(1, 0.58f, 0.28f);

    protected override int PictureSize => 1728;

    /// <summary>
    /// The gates stand 923 metres apart, so the width must stay above that to take in both.
    /// </summary>
    protected override float MapWidth => 1000;

    protected override float Rise => 0;

    protected override bool HasHerds => false;

    protected override Vector3 SunTurn => new(22, 250, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="E6E0FF68" Tint="FFC8A0"/>""";

    protected override Color Earth => earth;

    /// <summary>Metres to the nearest trodden ground: the roads, the fire, and two paths from tent to tent.</summary>
    protected override float ToTrodden(Vector2 point)
    {
        // The noise makes the edges of fire ground and paths waver, so that they are no perfect
        // circles.
        var (away, uneven) = (Vector2.Distance(point, Middle), noise.Cloud(point.X / 9, point.Y / 9 + 70, 2));
        // Each path is 3 metres wide, and the result is negative on it: at 39 metres from the fire
        // with even noise, 1 - 1.5 gives -0.5. The noise enters with opposite signs, so one path
        // swings inwards where the other swings outwards. Their radii, 38 and 54, lie midway
        // between the tent rings of AddCamp.
        var toPath = Math.Min(MathF.Abs(away - 38 + 5 * uneven), MathF.Abs(away - 54 - 5 * uneven)) - 1.5f;
        return Math.Min(toRoad.At(point), Math.Min(away - 12 + 4 * uneven, toPath));
    }

    /// <summary>
    /// The ground within 16 metres of the fire counts as a place of arrival too, beside those of
    /// the base.
    /// </summary>
    protected override float ToArrival(Vector2 point) => Math.Min(base.ToArrival(point), Vector2.Distance(point, Middle) - 16);

    /// <summary>
    /// The constant Camp hides the class of that name in here, so the class needs its longer name.
    /// </summary>
    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (ContentArt.Places.Camp.Tent(3, new(0.62f, 0.34f, 0.26f)), new(5, 4, 5));

    /// <summary>
    /// The ground is level up to 54 metres from the fire, where most tents stand, and has its full
    /// swell from 124. At 89, halfway, half of the 2.6 is left.
    /// </summary>
    protected override float Floor(Vector2 point) =>
        GateHeight + 2.6f * noise.Cloud(point.X / 50, point.Y / 50, 3) * Ease.Step(Camp - 20, Camp + 50, Vector2.Distance(point, Middle));

    protected override float Dig(Vector2 point, float height) => height;

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, new(1, 0.87f, 0.78f)).Scale(1.5f);

    protected override void Furnish()
    {
        AddCamp();
        AddFlags();
        AddPlants();
        AddLight(sun: "DCA880", sky: "8E90A8", ground: "66605C", mist: (78, 1080), mistColor: "DCC8C4");
    }

    /// <summary>Adds the gates, in the west and in the east, where they can fall. In the north the land just ends.</summary>
    protected override void AddGates((float X, float Z, float Yaw)[] ends)
    {
        // The ends come in the order of the roads, west, east and north, so the third is the
        // north. The other two get the guarded gates below.
        AddFarGates(ends[2]);
        place.Model("Guard gate", Landmark.Gate(isShut: true).Occlude(2, 0.5f)).AsGate(isShut: true);
        place.Model("Fallen gate", Works.Rubble(12, 7, 3, 5).Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 1, 0), new(12, 4, 7));
        // Both models must already be registered under the names that the layout copies. The
        // broken one starts inactive, so a gate is whole at first.
        place.Layout("Gates", $"""
            <VegabondTownGuardDoorManager>
              {Gate("Left", -GateLine, East)}
              {Gate("Right", GateLine, West)}
            </VegabondTownGuardDoorManager>
            """);
        place.Put("Gates");

        // Invariant formatting writes 461.5 with a point in every culture; a decimal comma would
        // spoil the position.
        static string Gate(string name, float x, float yaw) => FormattableString.Invariant($"""
            <Object Name="{name}" At="{x} {GateHeight} 0" Turn="0 {yaw} 0">
              <Object Copy="Guard gate" Name="Whole"/>
              <Object Copy="Fallen gate" Name="Broken" Active="False"/>
            </Object>
            """);
    }

    /// <summary>
    /// Each cloth gives one tent and one rug, numbered from 1. The belongings name rugs up to 3, so
    /// at least three cloths are needed.
    /// </summary>
    static readonly Color[] cloths = [new(0.62f, 0.34f, 0.26f), new(0.34f, 0.46f, 0.36f), new(0.72f, 0.58f, 0.36f), new(0.40f, 0.40f, 0.52f)];

    void AddCamp()
    {
        // The fire and the ship come first, as AddShip also registers the boat that the belongings
        // use further down.
        AddGreatFire();
        AddShip();
        for (var i = 0; i < cloths.Length; i++)
        {
            place.Model($"Tent {i + 1}", ContentArt.Places.Camp.Tent(3.4f, cloths[i]).Occlude(1.5f, 0.5f)).WithBox(Solid.Building, new(0, 1.5f, 0),
                new(5.6f, 4, 5.6f));
            place.Model($"Rug {i + 1}", Household.Rug(cloths[i], new(0.30f, 0.24f, 0.24f))).WithoutShadow();
        }
        // The counts grow with the radius, so tents stand about 21 metres apart along each ring:
        // 30 times a full turn, divided by 9, is 20.9.
        foreach (var (radius, count) in new[] { (30f, 9), (46, 14), (62, 19) })
            for (var i = 0; i < count; i++)
            {
                // Adding a seventh of the radius turns each ring by a different part of a step, so
                // that tents do not line up in rows from the fire.
                var (sin, cos) = MathF.SinCos((i + radius / 7) * MathF.Tau / count);
                var spot = Middle + new Vector2(sin, cos) * radius;
                // A tent too near a road or the ship is dropped, not moved. Dropped tents draw no
                // random numbers, so moving a road or the ship can change the look of all later
                // tents. The yaw turns each one towards the fire.
                if (toRoad.At(spot) > 4.5f && Vector2.Distance(spot, ship) > 14)
                    Stand($"Tent {chance.Next(cloths.Length) + 1}", spot, MathF.Atan2(-sin, -cos) * 180 / MathF.PI,
                        0.9f + 0.3f * chance.NextSingle());
            }
        AddPost("Tea table", Household.TeaTable(new(0.86f, 0.46f, 0.30f)), 1.4f, 2.5f);
        AddFurniture("Goods", "Rack", "Drum", "Dummy", "Well", "Firewood", "Haystack", "Stores", "Cart", "Bench");
        // Things within a metre of a road are left out without notice, so check the roads after
        // moving any.
        foreach (var (model, x, z, yaw) in belongings)
            if (toRoad.At(Middle + new Vector2(x, z)) > 1) Stand(model, Middle + new Vector2(x, z), yaw);
        // The groups of people use the same offsets as some rugs and the tea table, so move both
        // together.
        AddCompany();
        place.Model("Stakes", ContentArt.Places.Camp.Stakes()).WithBox(Solid.Obstacle, new(0, 0.7f, 0), new(3, 1.6f, 1.4f));
        // Stakes stand 36 metres inside each gate, every 11 metres. Only the one at 0 is skipped,
        // which leaves the road open and eight on each side.
        foreach (var side in new[] { -1, 1 })
            for (var z = -44; z <= 44; z += 11)
                if (Math.Abs(z) > 8) Stand("Stakes", new(side * (GateLine - 36), z), East);
    }

    /// <summary>Adds the great fire, so large that it is seen from both gates' roads.</summary>
    void AddGreatFire()
    {
        // Coals is the height in the unscaled brazier, so the flames sit at 3 metres. The box and
        // the light's height are in final metres and do not follow Size.
        const float Size = 2, Coals = 1.5f;
        place.Model("Brazier", ContentArt.Places.Camp.Brazier().Scale(Size)).WithBox(Solid.Obstacle, new(0, 1, 0), new(1.8f, 3, 1.8f));
        Light("Brazier", new(ember, 1, 26, 3), new Vector3(0, 3.6f, 0));
        Shine("Brazier", Middle);
        AddFlames(radius: 0.4f * Size, "Great fire");
        place.Put("Great fire", land.On(Middle) + new Vector3(0, Coals * Size, 0));
    }

    /// <summary>Adds ropes with flags over the roads.</summary>
    void AddFlags()
    {
        Color[] colors = [new(0.74f, 0.30f, 0.22f), new(0.90f, 0.74f, 0.36f), new(0.30f, 0.50f, 0.42f), new(0.86f, 0.82f, 0.72f),
            new(0.34f, 0.40f, 0.62f)];
        // Ropes hang at 26, 47, 68 and 89; the next would be at 110, which the limit shuts out.
        foreach (var road in roads)
            for (var along = 26f; along < 110; along += 21)
            {
                // The direction comes from points a metre before and behind, so the rope hangs
                // square to the road in bends too. For a road to the north, aside points 6 metres
                // east.
                var way = Vector2.Normalize(road.At(along + 1) - road.At(along - 1));
                var aside = new Vector2(way.Y, -way.X) * 6;
                HangFlags(road.At(along) - aside, road.At(along) + aside, 6.2f, colors);
            }
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 2; kind++) AddTree($"Pine {kind}", new Tree(kind + 3).Pine(7.5f + kind), 0.7f);
        AddStandingStoneModels(kinds: 2);
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        place.Model("Heather", Meadow.Tufts(2, Leaf.Flowers, 9, 0.55f)).WithoutShadow();
        Plant("Pine", 2, 16, point => InCamp(point) ? 0 : 0.6f * Groves(point));
        Plant("Standing stone", 2, 46, point => InCamp(point) ? 0 : 0.5f);
        AddBoulders();
        Sow("Grass", 6, Meadows);
        Sow("Heather", 7, Meadows);
    }

    /// <summary>
    /// The radius of 74 leaves 12 metres beyond the outermost ring of tents.
    /// </summary>
    bool InCamp(Vector2 point) => Vector2.Distance(point, Middle) < Camp;

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 30, point.Y / 30 + 50, 4);
        var color = Color.Lerp(heath, patches > 0 ? heather : grass, Math.Clamp(Math.Abs(patches) * 1.7f + small * 0.4f, 0, 0.9f));
        // Rock goes over the patches last, from a slope of about 31 degrees and fully from about
        // 47.
        color = Color.Lerp(color, rock, Ease.Step(0.14f, 0.32f, 1 - land.Normal(point).Y + small * 0.05f));
        return color.WithAlpha(0);
    }
}
