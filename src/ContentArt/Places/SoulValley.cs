/*
 * Shapes one landscape by overriding the hooks of Outland, with no state of its own beyond
 * constant tables. Floor gives the gentle base height, and Dig then carves pools, roads and the
 * den's level ground into it. ToShore is the common measure: Dig, WaterHeight, Soil and the
 * planting rules all derive from it, so a change there moves water, mud and trees together.
 * Furnish adds the things that stand on the land, and they read the heights back through land.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The land of the animals' souls: a green bowl in the morning mist with still pools and rings of old stones. In its middle stairs lead down to the
/// den of the greatest.
/// </summary>
sealed class SoulValley() : Outland(14, seed: 83, Usual, new(0, -10), [new(-70, -30), new(-140, -12), new(-190, 4)],
    [new(66, 20), new(136, 8), new(190, -6)],
    [new(-22, 64), new(16, 130), new(4, 190)], [new(24, -70), new(-14, -136), new(-4, -190)])
{
    const float Water = 4.6f;

    /// <summary>The place where stairs lead down to the den.</summary>
    static readonly Vector2 den = new(34, 62);

    /// <summary>
    /// Middles of the pools. ToShore, the stone rings and the lights all read this list, so a new
    /// entry is dug, filled, ringed and lit without further code.
    /// </summary>
    static readonly Vector2[] pools = [new(-92, 74), new(96, 92), new(-104, -100), new(92, -84)];

    static readonly Color
        grass = new(0.45f, 0.52f, 0.36f), moss = new(0.36f, 0.44f, 0.34f), clover = new(0.58f, 0.60f, 0.44f), earth = new(0.50f, 0.48f, 0.42f),
        mud = new(0.30f, 0.36f, 0.32f), rock = new(0.48f, 0.54f, 0.56f);

    protected override float Rise => 0;

    protected override float Blooms => 0.5f;

    protected override bool HasHerds => false;

    protected override Vector3 SunTurn => new(28, 250, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="D8F0E468" Tint="C8E0F0"/>""";

    protected override Color Earth => earth;

    protected override float Paving => 0.1f;

    /// <summary>
    /// The size repeats the cottage's 6.4 by 4.6, so the two have to change together.
    /// </summary>
    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (House.Cottage(6.4f, 4.6f), new(6.4f, 4, 4.6f));

    protected override string[] Belongings => ["Haystack", "Stores", "Firewood", "Bench"];

    protected override float Floor(Vector2 point) => GateHeight + 1.6f * noise.Cloud(point.X / 52, point.Y / 52, 3);

    /// <summary>Metres to the shore of the nearest pool, below 0 in it.</summary>
    float ToShore(Vector2 point) => pools.Min(pool => Vector2.Distance(point, pool)) - 30 + 8 * noise.Cloud(point.X / 22, point.Y / 22, 3);

    /// <summary>
    /// The order matters, as each step overrides the one before: pools first, then roads through
    /// them, then the den.
    /// </summary>
    protected override float Dig(Vector2 point, float height)
    {
        var shore = ToShore(point);
        // Pool beds lie at 3.5 or lower and blend into the old height between 4 m inside the shore
        // and 12 m outside. Ground of height 7 that is 4 m outside is halfway, at 5.25.
        var dug = Ease.Mix(Math.Min(height, Water - 1.1f), height, Ease.Step(-4, 12, shore));
        // Keeps roads dry: on the road the ground is at least 5.2, and this lift fades out over 5
        // m to the side.
        dug = Ease.Mix(Math.Max(dug, Water + 0.6f), dug, Ease.Step(0, 5, toRoad.At(point)));
        // Within 9 m of the den the ground is level at GateHeight, which the dragons need, as they
        // stand 7.8 m from its middle.
        return Ease.Mix(GateHeight, dug, Ease.Step(9, 22, Vector2.Distance(point, den)));
    }

    /// <summary>
    /// The water reaches 30 m past the shore, so that its rim ends under the rising bank. Elsewhere
    /// negative infinity lets comparisons with the ground come out as dry.
    /// </summary>
    protected override float WaterHeight(Vector2 point) => ToShore(point) < 30 ? Water : float.NegativeInfinity;

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, new(0.90f, 1, 0.96f)).Scale(1.5f);

    protected override void Furnish()
    {
        PaveWithStones(Flagstones.Fieldstones, new(0.74f, 0.78f, 0.74f), share: 0.7f);
        AddWater();
        AddStones();
        AddSouls();
        AddPlants();
        AddDrift("FFDCE6");
        AddLight(sun: "E4D8BC", sky: "98ACB4", ground: "686C60", mist: (39, 730), mistColor: "D4EAE2");
    }

    /// <summary>Adds two rings of stones around the way down, and one at each pool.</summary>
    void AddStones()
    {
        for (var kind = 1; kind <= 3; kind++)
            place.Model($"Stone {kind}", Megalith.Stone(kind * 7, 3 + kind).Occlude(1.5f, 0.5f)).WithBox(Solid.Building, new(0, 2, 0),
                new(1.8f, 5, 1.8f));
        place.Model("Soul dragon", Ruin.Dragon());
        Ring(den, 13, 9, 3);
        foreach (var pool in pools) Ring(pool, 38, 11, 2);
        foreach (var x in new[] { -6, 6 }) Stand("Soul dragon", den + new Vector2(x, 5), 180);

        void Ring(Vector2 middle, float radius, int stones, int kinds)
        {
            for (var i = 0; i < stones; i++)
            {
                // The half step leaves a gap towards +z: nine stones stand at 20, 60 and so on to
                // 340 degrees.
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / stones);
                var point = middle + new Vector2(sin, cos) * radius;
                // Leaves out stones on a road or in water deeper than 0.8 m. The number in the
                // name runs from 1 to kinds, so kinds may not exceed the three models made above.
                if (toRoad.At(point) > 1.5f && land.At(point) > WaterHeight(point) - 0.8f) Stand($"Stone {i % kinds + 1}", point, i * 77, sunk: 0.3f);
            }
        }
    }

    /// <summary>Adds the oldest tree of the valley, stones over the roads, and wandering lights.</summary>
    void AddSouls()
    {
        AddTree("Soul tree", new Tree(27).Round(Leaf.Blossom, 7, 8, Color.White), 1.2f);
        Stand("Soul tree", Middle + new Vector2(15, 17), scale: 2.3f, sunk: 0.3f, name: "Wood of souls");
        AddStoneGateModel();
        Across("Stone gate", ahead: 36, scale: 1.9f);
        AddGlimmer("Souls", "Soul", "A8E8FF", life: "6 10", speed: "0.2 0.7", size: "0.16 0.42");
        // The lights float 2 m above GateHeight whatever the ground does, so those over pools
        // don't sink to the bed.
        foreach (var spot in pools.Concat([Middle, den, new(-214, 0), new(214, 0), new(0, 214), new(0, -214)]))
            place.Put("Souls", land.On(spot) with { Y = GateHeight + 2 });
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 2; kind++)
        {
            AddTree($"Blossom {kind}", new Tree(kind + 24).Round(Leaf.Blossom, 5.6f, 6.4f, Color.White), 0.6f);
            AddTree($"Willow {kind}", new Tree(kind + 34).Willow(8.5f), 0.8f);
            AddTree($"Pine {kind}", new Tree(kind + 6).Pine(9 + kind), 0.8f);
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 8, 0.62f)).WithoutShadow();
        place.Model("Flowers", Meadow.Tufts(2, Leaf.Flowers, 7, 0.62f)).WithoutShadow();
        // The belts overlap: willows at 3 to 18 m from the shore, blossoms at 14 to 54, pines from
        // 44 on. None of them grows in a pool.
        Plant("Willow", 2, 15, point => ToShore(point) is > 3 and < 18 ? 0.5f : 0);
        Plant("Blossom", 2, 17, point => ToShore(point) is > 14 and < 54 ? 0.42f : 0);
        Plant("Pine", 2, 13, point => ToShore(point) < 44 ? 0 : Groves(point));
        AddBoulders();
        Sow("Grass", 4.62f, Meadows);
        Sow("Flowers", 8, Meadows);
        AddReeds(1.9f, 4);
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var height = land.At(point);
        var patches = noise.Cloud(point.X / 30, point.Y / 30 + 50, 4);
        // The sign of the noise picks clover or moss and its size the strength, so plain grass
        // lies between the two. With small at 0, a value of 0.4 gives 0.68 clover.
        var color = Color.Lerp(grass, patches > 0 ? clover : moss, Math.Min(Math.Abs(patches) * 1.7f + small * 0.3f, 1));
        // Rock begins at slopes of about 28 degrees and covers all from about 46.
        color = Color.Lerp(color, rock, Ease.Step(0.12f, 0.30f, 1 - land.Normal(point).Y + small * 0.05f));
        // The limits run downwards, so mud grows as the ground sinks from 0.5 m above the water to
        // 0.6 m below. It comes last and hides rock on steep banks.
        if (ToShore(point) < 12) color = Color.Lerp(color, mud, Ease.Step(0.5f, -0.6f, height - Water + small * 0.4f));
        return color.WithAlpha(0);
    }
}
