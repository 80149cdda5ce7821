/*
 * Describes one moor to its base class: the constructor passes a fixed layout, the overrides give
 * colours, light and ground heights, and Furnish sets out what stands and grows there. The table
 * of barrows ties ground and furniture together, since Dig raises a mound at each entry and
 * AddStones puts a gate, a fire and a ring of stones around the same spot. Models are named by
 * strings, so a name must be spelt alike where it is made and where it is placed.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>High moor at dusk with heather, old barrows and standing stones. A guardian as high as a tower stands at a pool.</summary>
sealed class VioletMoor() : Outland(21, seed: 163, Usual, new(10, -4), [new(-54, 24), new(-118, -8), new(-182, 6)],
    [new(72, 20), new(130, -10), new(184, -4)], [new(-12, 64), new(22, 128), new(-2, 192)])
{
    /// <summary>The barrows, with the direction of the way into each in degrees.</summary>
    static readonly (Vector2 At, float Yaw)[] barrows = [(new(-92, 84), 130), (new(104, 92), 215), (new(-78, -98), 40), (new(82, -100), 320),
        (new(-168, -58), 70)];

    static readonly Color
        heather = new(0.50f, 0.38f, 0.52f), bloom = new(0.64f, 0.42f, 0.68f), grass = new(0.46f, 0.50f, 0.40f), peat = new(0.34f, 0.31f, 0.30f),
        earth = new(0.52f, 0.45f, 0.44f), rock = new(0.48f, 0.48f, 0.54f), flame = new(1, 0.62f, 0.34f);

    protected override Sight[] Sights =>
        [new("Guardian", 100, -27, 1.5f, 14), new("Guardian", 92, 16, 0.94f, -8), new("Guardian", 92, -16, 0.94f, 8)];

    /// <summary>The pond before the guardian of the western road, which mirrors him.</summary>
    protected override Mere[] Meres => [new(56, -26, 24, 16)];

    protected override float Blooms => 1.3f;

    protected override Color[] Drifts { get; } = [new(0.90f, 0.58f, 1), new(0.72f, 0.52f, 1), new(1, 0.62f, 0.92f)];

    /// <summary>
    /// Must match the tree that AddPlants makes under this name.
    /// </summary>
    protected override string Frame => "Old lilac";

    protected override Paints Paints => Paints.Dusk;

    protected override Vector3 SunTurn => new(16, 235, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="B090C890" Tint="FFA890"/>""";

    protected override Color Earth => earth;

    protected override float Paving => 0.1f;

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (Camp.Tent(3, new(0.48f, 0.32f, 0.56f)), new(5, 4, 5));

    protected override float Floor(Vector2 point) => GateHeight + 2.8f * noise.Cloud(point.X / 48, point.Y / 48, 3);

    /// <summary>
    /// Raises the ground in spite of its name: 4.2 m at a barrow's middle, sinking to nothing
    /// between 4 and 17 m from it. The highest mound counts, not the sum, so barrows set close
    /// together would not pile up.
    /// </summary>
    protected override float Dig(Vector2 point, float height) =>
        height + barrows.Max(barrow => 4.2f * (1 - Ease.Step(4, 17, Vector2.Distance(point, barrow.At))));

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, new(0.94f, 0.76f, 0.74f)).Scale(1.5f);

    protected override void Furnish()
    {
        PaveWithStones(Flagstones.Fieldstones, new(0.74f, 0.70f, 0.80f), share: 0.9f);
        AddStones();
        AddPost("Wayside stone", Megalith.Stone(8, 1.7f), 0.8f, 1.7f);
        Line("Wayside stone", 8.5f, 0.6f, share: 0.85f);
        AddPlants();
        AddDrift("D8A8E0", size: "0.05 0.09");
        AddLight(sun: "F4C8A0", sky: "8C90AC", ground: "686460", mist: (50, 860), mistColor: "BCA0BC");
    }

    void AddStones()
    {
        AddStoneGateModel();
        AddStandingStoneModels();
        AddPost("Brazier", Camp.Brazier(), 0.9f, 1.6f);
        Light("Brazier", new(flame, 1.2f, 14, 1.2f), new Vector3(0, 1.6f, 0));
        Across("Stone gate", ahead: 128, scale: 1.9f);
        foreach (var aside in new[] { -6.2f, 6.2f }) Across("Brazier", ahead: 33, aside: aside);
        foreach (var (at, yaw) in barrows)
        {
            // Yaw 0 looks along +y and 90 along +x. For the first barrow, yaw 130 gives about
            // (0.77, -0.64), so its gate stands at about (-82, 75.6), on the mound's slope.
            var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
            Stand("Stone gate", at + new Vector2(sin, cos) * 13, yaw, 1.1f);
            // The second vector is square to the way in, which puts the fire 4 m to one side of
            // it, just past the mound's foot at 17 m.
            Shine("Brazier", at + new Vector2(sin, cos) * 17 + new Vector2(cos, -sin) * 4);
            Stand("Standing stone 3", at, yaw + 30, 1.3f);
            Ring(at, 22, 9, 1);
        }
        Ring(Middle, 17, 10, 1.5f);

        void Ring(Vector2 middle, float radius, int stones, float scale)
        {
            for (var i = 0; i < stones; i++)
            {
                // The half step keeps stones off the direction of +y: nine stand 40 degrees apart,
                // the first at 20.
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / stones);
                var spot = middle + new Vector2(sin, cos) * radius;
                // Stones on or close to a road are left out, so a ring may have gaps and fewer
                // stones than asked for. The three models take turns.
                if (toRoad.At(spot) > 1.5f) Stand($"Standing stone {i % 3 + 1}", spot, i * 360f / stones, scale);
            }
        }
    }

    void AddPlants()
    {
        AddTree("Old lilac", new Tree(37).Spreading(11.5f, 14, Leaf.Blossom, new(0.82f, 0.66f, 1), new(1, 0.72f, 0.96f)), 0.7f);
        // Two kinds of each; the count given to Plant and the draw for heather below rely on it.
        for (var kind = 1; kind <= 2; kind++)
        {
            AddTree($"Pine {kind}", new Tree(kind + 3).Pine(7.5f + kind), 0.7f);
            place.Model($"Heather {kind}", Meadow.Tufts(kind + 5, Leaf.Flowers, 7,
                0.54f).Paint(static corner => corner.Color * new Color(0.98f, 0.70f, 0.98f))).WithoutShadow();
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        Plant("Pine", 2, 20, point => 0.5f * Groves(point));
        AddBoulders();
        // Heather is thickest near the roads and thins to 30 percent from 12 to 42 m away. The
        // kind is drawn from the same chance as the spots, so another draw here would shift what
        // follows.
        land.Scatter(4.0f, chance, point => IsFree(point, 0.4f) ? 1.5f * Meadows(point) * Ease.Mix(1, 0.3f, Ease.Step(12, 42, toRoad.At(point))) : 0,
            point => Lay($"Heather {chance.Next(2) + 1}", point, chance));
        Sow("Grass", 7.2f, Meadows);
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 28, point.Y / 28 + 50, 4);
        // Heather prevails where patches is near 0; at 0.3, with small at 0, the colour is 54
        // percent of the way to bloom, and at -0.3 as far to grass.
        var color = Color.Lerp(heather, patches > 0 ? bloom : grass, Math.Clamp(MathF.Abs(patches) * 1.8f + small * 0.3f, 0, 1));
        // Low patches favour peat, so it shows mostly among the grass.
        color = Color.Lerp(color, peat, Ease.Step(0.25f, 0.6f, small - patches));
        // Rock comes last to cover the other colours on steep ground, from a slope of about 33
        // degrees and fully at about 49.
        return Color.Lerp(color, rock, Ease.Step(0.16f, 0.34f, 1 - land.Normal(point).Y + small * 0.05f)).WithAlpha(0);
    }
}
