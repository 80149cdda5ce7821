/*
 * Shapes and furnishes an autumn steppe by overriding the hooks of Outland. Ridge ties the map
 * together: Floor lifts the ground by it, Soil turns the crests to slate, standing stones keep to
 * its heights and maples thin out as it grows. Furnish registers models under names and places
 * them by those names, so in each Add method a model has to come before its use. Build lights the
 * dragon only after the base has built.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>High steppe in autumn between ridges of slate. A dragon's bones lie across its western road, and ribs over the others.</summary>
sealed class DragonSpine() : Outland(34, seed: 263, Usual, new(4, -8), [new(-64, -26), new(-126, 6), new(-184, -8)],
    [new(58, 26), new(118, -10), new(182, 14)], [new(-24, 52), new(14, 120), new(-8, 190)])
{
    static readonly Color
        steppe = new(0.80f, 0.62f, 0.36f), rust = new(0.68f, 0.51f, 0.34f), pale = new(0.84f, 0.74f, 0.53f), slate = new(0.50f, 0.46f, 0.40f),
        gravel = new(0.57f, 0.53f, 0.47f);

    static readonly Color[] wishes = [new(0.86f, 0.26f, 0.22f), new(0.95f, 0.93f, 0.88f), new(0.20f, 0.42f, 0.70f), new(0.96f, 0.76f, 0.26f),
        new(0.24f, 0.54f, 0.40f)];

    protected override Sight[] Sights => [new("Slain dragon", 62, -13, IsFramed: false), new("Blade", 84, 16), new("Blade", 84, -16)];

    protected override Color Blades => dryBlades;

    protected override Paints Paints => Paints.Ember;

    protected override int PictureSize => 1024;

    protected override float Tufts => 0.55f;

    /// <summary>
    /// Sun, sky, AddLight and LightDragon have to name the same weather, or the light would not fit
    /// the sky.
    /// </summary>
    protected override Vector3 SunTurn => Weather.WindyNoon.SunTurn;

    protected override string SkyMaterial => Weather.WindyNoon.SkyMaterial;

    protected override Color Earth => gravel;

    protected override float Paving => 0.2f;

    protected override float Blooms => 0.2f;

    protected override float Verges => 0.7f;

    /// <summary>
    /// The array is made once for each map; with an arrow instead, every read would build a new
    /// one.
    /// </summary>
    protected override Color[] Drifts { get; } = [new(0.90f, 0.62f, 0.44f), new(0.96f, 0.90f, 0.78f)];

    protected override Color StoneTint => new(0.62f, 0.68f, 0.82f);

    protected override bool HasFields => false;

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (Camp.Tent(3, new(0.20f, 0.42f, 0.62f)), new(5, 4, 5));

    /// <summary>The ground: ridges of slate from south to north, and level ground around the dragon.</summary>
    protected override float Floor(Vector2 point) => GateHeight + 5.5f * Ridge(point) + 0.8f * noise.Cloud(point.X / 40, point.Y / 40, 3);

    /// <summary>How high a point is on a ridge, from 0 to 1 at the top.</summary>
    float Ridge(Vector2 point) => Ease.Step(42, 80, roads[0].Nearest(point, 90).Distance)
        * Ease.Step(0.16f, 0, MathF.Abs(noise.Cloud(point.X / 62 + point.Y / 210 + 5, point.Y / 190, 2)));

    /// <summary>
    /// Hands the height back unchanged, so this step takes nothing from what Floor made.
    /// </summary>
    protected override float Dig(Vector2 point, float height) => height;

    /// <summary>
    /// The tint keeps 0.80 of the blue but only 0.56 of the red, which cools the rock.
    /// </summary>
    protected override MeshSketch Mountain(int kind) =>
        Rock.Mountain(kind * 3 + 2, 88, 38).Paint(static corner => corner.Color * new Color(0.56f, 0.62f, 0.80f));

    protected override void Furnish()
    {
        AddSpines();
        AddFlags();
        AddPlants();
        AddLight(Weather.WindyNoon);
    }

    protected override void Build()
    {
        base.Build();
        LightDragon(Weather.WindyNoon);
    }

    /// <summary>Adds ribs over the roads without a skull, and standing stones along the ridges.</summary>
    void AddSpines()
    {
        var ribs = place.Model("Ribs", Seashore.Ribs().Occlude(2, 0.4f));
        // Only the two sides are solid: boxes 0.9 wide at 4.9 leave 8.9 metres free between them,
        // before scaling, so that the road stays open.
        foreach (var x in new[] { -4.9f, 4.9f }) ribs.WithBox(Solid.Obstacle, new(x, 2, 0), new(0.9f, 6, 10));
        // The first road is left out because the dragon lies there. The ribs shrink with distance:
        // scale 1.08 at 34 and about 1.02 at 47.
        foreach (var road in roads[1..])
            foreach (var ahead in new[] { 34f, 47 })
                if (Spot(road, ahead, 0) is var (at, yaw)) Stand("Ribs", at, yaw + 180, 1.25f - ahead / 200);
        const int Kinds = 3;
        AddStandingStoneModels(Kinds);
        for (var kind = 1; kind <= Kinds; kind++)
            place.Models[$"Standing stone {kind}"].Mesh!.Paint(static corner => corner.Color * new Color(0.50f, 0.64f, 0.96f));
        Plant("Standing stone", Kinds, 9, point => Ridge(point) > 0.7f ? 0.55f : 0);
    }

    /// <summary>Adds ropes with flags.</summary>
    void AddFlags()
    {
        foreach (var road in roads)
            foreach (var along in new[] { 18f, 24, 96, 132 })
            {
                // The second end hangs 4 further along the road, so each rope crosses at a slant,
                // from 18 to 22 for the first.
                var ((left, _), (right, _)) = (Spot(road, along, 7.4f), Spot(road, along + 4, -7.4f));
                HangFlags(left, right, 6.4f, wishes);
            }
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 3; kind++)
            AddTree($"Maple {kind}", new Tree(kind + 12).Round(Leaf.Foliage, 5.6f + kind, 5.6f + kind * 0.5f, Color.White), 0.7f);
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        // No maple grows on a crest, where Ridge is 1. The far shape is made from the mesh that
        // AddTree registered under the same numbered name.
        Plant("Maple", 3, 21, point => 0.7f * Groves(point) * (1 - Ridge(point)), kind => Tree.Afar(place.Models[$"Maple {kind}"].Mesh!, one: 6));
        // Faces that look up take the gravel colour, those that look down slate, and upright ones
        // an even mix.
        AddBoulders(static corner => Color.Lerp(slate, gravel, 0.5f + 0.5f * corner.Normal.Y));
        Sow("Grass", 5, Meadows);
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 30, point.Y / 30 + 50, 4);
        // The sign of the noise picks rust or pale and its size the strength: with small at 0, 0.3
        // gives 0.48 of rust and -0.3 as much pale. The limit of 0.9 lets some steppe show through
        // everywhere.
        var color = Color.Lerp(steppe, patches > 0 ? rust : pale, Math.Clamp(MathF.Abs(patches) * 1.6f + 0.3f * small, 0, 0.9f));
        color = Color.Lerp(color, slate, Ease.Step(0.62f, 0.95f, Ridge(point) + 0.25f * small));
        // One minus the upward part of the normal measures steepness: slate begins at 0.10, about
        // 26 degrees, and covers all from 0.26, about 42 degrees. It comes last so that it also
        // covers the patches on steep ground.
        return Color.Lerp(color, slate, Ease.Step(0.10f, 0.26f, 1 - land.Normal(point).Y + small * 0.05f)).WithAlpha(0);
    }
}
