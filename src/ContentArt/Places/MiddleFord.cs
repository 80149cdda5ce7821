/*
 * Shapes, furnishes and paints an outland centred on the origin, on top of what Outland provides.
 * Dig, WaterHeight, the planting weights and Soil take their distance from the lake from ToShore,
 * so slope, water, trees and sand follow one noisy shoreline. Furnish fills place: its helpers
 * register a model or layout under a name and then put it by that name. DragonAt is shared by
 * AddAltar, which stands the dragons, and Breath, which writes their fire as markup, so flames and
 * mouths stay together.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The land where the roads of all tribes meet: a shallow lake, and in its middle the stone of a sleeping dragon. Whoever takes that place holds the
/// ford.
/// </summary>
sealed class MiddleFord() : Outland(11, seed: 71, Usual, Vector2.Zero, [new(-60, -8), new(-130, 14)], [new(60, 8), new(130, -14)],
    [new(-8, 60), new(14, 130)], [new(8, -60), new(-14, -130)])
{
    /// <summary>
    /// Island is a radius around the origin. Dig keeps the ground flat as far as Island - 8 = 16,
    /// just beyond the pillars at 15, so a smaller island would put them on the slope.
    /// </summary>
    const float Water = 4.9f, Island = 24;

    const int Dragons = 4;

    static readonly Color
        grass = new(0.50f, 0.54f, 0.40f), dryGrass = new(0.66f, 0.60f, 0.44f), earth = new(0.60f, 0.53f, 0.44f), sand = new(0.72f, 0.67f, 0.56f),
        mud = new(0.36f, 0.37f, 0.33f), rock = new(0.56f, 0.55f, 0.55f), slabs = new(0.60f, 0.58f, 0.56f);

    protected override float Rise => 0;

    protected override bool HasHerds => false;

    protected override Vector3 SunTurn => new(34, 20, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="FFE9D068" Tint="E8C0D8"/>""";

    protected override Color Earth => earth;

    protected override float Paving => 0.7f;

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (Camp.Tent(3, new(0.50f, 0.42f, 0.62f)), new(5, 4, 5));

    protected override string[] Belongings => ["Rack", "Stores", "Firewood", "Drum"];

    protected override float Floor(Vector2 point) => GateHeight + 1.3f * noise.Cloud(point.X / 60, point.Y / 60, 3);

    /// <summary>Metres to the shore of the ring of water, below 0 in it.</summary>
    float ToShore(Vector2 point)
    {
        // Noise moves the distance, so both shores wander. The larger of the two differences is
        // below 0 just between 24 and 96: at 60 it is -36, at 100 it is 4, and at 10 on the island
        // it is 14.
        var away = point.Length() + 9 * noise.Cloud(point.X / 34, point.Y / 34, 3);
        return Math.Max(Island - away, away - 96);
    }

    /// <summary>The ground of the lake, knee-deep but for a few pools, with dams for the roads.</summary>
    protected override float Dig(Vector2 point, float height)
    {
        var (shore, road) = (ToShore(point), toRoad.At(point));
        // The bed lies at 4.55, 0.35 under the water. Noise above 0 digs the pools and noise below
        // 0 is cut off, so nothing rises above that level.
        var bed = Water - 0.35f - 1.5f * Math.Max(0, noise.Cloud(point.X / 26, point.Y / 26 + 9, 2));
        // The bank runs from the bed, 4 inside the shore, up to the untouched ground 9 outside it.
        var dug = Ease.Mix(bed, height, Ease.Step(-4, 9, shore));
        // This uses the true distance, without noise. The weight reaches 1 exactly at the radius
        // where the condition ends, so no step shows there. Breath needs the flat middle, as it
        // sets its flames at the height of the centre.
        if (point.Length() < Island) dug = Ease.Mix(GateHeight + 0.6f, dug, Ease.Step(Island - 8, Island, point.Length()));
        // Dams come last, so that they also cross the pools: on a road the ground is at least 0.5
        // above the water, and this lift fades out over 4 beside it. Higher ground stays as it is.
        return Ease.Mix(Math.Max(dug, Water + 0.5f), dug, Ease.Step(0, 4, road));
    }

    /// <summary>
    /// The water goes on to 12, past the 9 where the bank of Dig ends, so its cut edge lies outside
    /// the slope. Negative infinity stands for no water.
    /// </summary>
    protected override float WaterHeight(Vector2 point) => ToShore(point) < 12 ? Water : float.NegativeInfinity;

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, new(1, 0.94f, 0.90f)).Scale(1.5f);

    protected override void Furnish()
    {
        AddWater();
        AddAltar();
        AddBanners();
        // The model comes first, since Across refers to it by name.
        AddArchModel();
        Across("Arch", ahead: 36);
        AddPlants();
        AddDrift("FFE4EA");
        AddLight(sun: "E4BC98", sky: "9498AC", ground: "6C665E", mist: (65, 950), mistColor: "EEDCD4");
    }

    void AddAltar()
    {
        // Low enough that whoever fights behind it is seen.
        place.Model("Dragon stone", Ruin.Lotus(6).Scale(0.42f).Add(Megalith.Stone(8, 5.5f)).Occlude(2, 0.6f))
            .WithBox(Solid.Building, new(0, 2, 0), new(2.6f, 6, 2.6f)).WithBox(Solid.Building, new(0, 0.4f, 0), new(4.8f, 1.8f, 4.8f));
        place.Put("Dragon stone", land.On(Vector2.Zero));
        // The box reaches from -1 to 11, a little into the ground. The dragon has no box of its
        // own and stands at the same spot.
        place.Model("Pillar", Ruin.Pillar(11)).WithBox(Solid.Building, new(0, 5, 0), new(3.4f, 12, 3.4f));
        place.Model("Dragon", Ruin.Dragon());
        for (var i = 0; i < Dragons; i++)
        {
            var (at, yaw) = DragonAt(i);
            Stand("Pillar", at);
            Stand("Dragon", at, yaw);
        }

        // Effects of the battle for the place, from the first sign to the end. People fight around the stone and must see each other: what burns
        // stands in the lotus, where nobody does, and the dragons breathe over all heads.
        place.Layout("Battle", $"""
            <YongpokjinObjectManager>
              {Effect("", Crown("6A3CF0", "B48CFF", rate: 16, size: "0.8 1.4"))}
              {Effect("_Start", Crown("FF8A1C", "FFD070", rate: 90, size: "2 3.4", seconds: 1.5f))}
              {Effect("_Loop", Crown("FF4A10", "FFA040", rate: 46, size: "1.5 2.7"), Breath("FF5A14", "FFB050"))}
              {Effect("_End", Crown("2C8CF0", "A0E4FF", rate: 70, size: "1.8 3", seconds: 5), Breath("2C8CF0", "A0E4FF", seconds: 5))}
            </YongpokjinObjectManager>
            """);
        // The effects share the origin of the stone, so their positions are measured from its
        // foot.
        place.Put("Battle", land.On(Vector2.Zero));
    }

    /// <summary>Where a dragon winds around its pillar, and how it is turned to look at the stone.</summary>
    static (Vector2 At, float Yaw) DragonAt(int number)
    {
        // The half step gives 45, 135, 225 and 315 degrees, between the roads, which leave roughly
        // along the axes. Dragon 0 stands at about (10.6, 10.6) and turns by 225, back towards the
        // centre. Another count may put a pillar on a road.
        var turn = (number + 0.5f) * 360 / Dragons;
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        return (new Vector2(sin, cos) * 15, turn + 180);
    }

    /// <summary>
    /// Each stage is an object of its own that starts inactive, so it shows nothing until it is
    /// activated by its name.
    /// </summary>
    static string Effect(string name, params string[] parts) =>
        $"""<Object Name="Eff_Yongpokjin{name}" Active="False">{string.Concat(parts)}</Object>""";

    /// <summary>Flames around the stone, between the petals of its lotus.</summary>
    /// <param name="seconds">How long they are born; 0 for as long as they are shown.</param>
    static string Crown(string color, string heart, int rate, string size, float seconds = 0) => FormattableString.Invariant($"""
        <ParticleSystem Material="Effects/Flame.mat" Pictures="4" Rate="{rate}" {Lasts(seconds)} At="0 0.7 0" Shape="Ring" Radius="2"
            Speed="0 0.3" Gravity="-0.45" Life="0.7 1.25" Size="{size}" Facing="Flight" Stretch="0.6" StartColor="{color}FF">
          {ComesAndGoes(0.3f, "FF")}
        </ParticleSystem>
        <ParticleSystem Material="Effects/FlameGlow.mat" Pictures="4" Rate="{rate / 2}" {Lasts(seconds)} At="0 0.7 0" Shape="Ring"
            Radius="1.8" Speed="0 0.2" Gravity="-0.4" Life="0.5 0.9" Size="{size}" Facing="Flight" Stretch="0.6" StartColor="{heart}FF">
          {ComesAndGoes(0.3f, "D0")}
        </ParticleSystem>
        <ParticleSystem Material="Effects/SparkGlow.mat" Rate="{rate / 3}" {Lasts(seconds)} At="0 1 0" Shape="Ring" Radius="2.2"
            Speed="0 0.6" Gravity="-0.12" Unrest="1.2" Life="1.5 3" Size="0.05 0.12" StartColor="{heart}FF">
          {ComesAndGoes(0.2f, "FF")}
        </ParticleSystem>
        """);

    /// <summary>The fire that all dragons breathe from their pillars down at the stone.</summary>
    static string Breath(string color, string heart, float seconds = 0) => string.Concat(Enumerable.Range(0, Dragons).Select(number =>
    {
        var (at, yaw) = DragonAt(number);
        // Invariant text keeps the decimal point in the numbers whatever the culture. The outer
        // object takes the place and turn of the dragon, the inner one sits at its mouth, 8.2 up
        // and 3.1 forward. From there the foot of the stone is about 14.5 away and 34 degrees
        // down, and the fastest, longest-lived flames fly 16 * 0.9 = 14.4.
        return FormattableString.Invariant($"""
            <Object At="{at.X} 0 {at.Y}" Turn="0 {yaw} 0"><Object At="-1.35 8.2 3.1" Turn="34 8 0">
              <ParticleSystem Material="Effects/Flame.mat" Pictures="4" Rate="80" {Lasts(seconds)} Radius="0.15" Angle="4"
                  Speed="13 16" Life="0.75 0.9" Size="1 1.8" Facing="Flight" Stretch="0.14" StartColor="{color}FF">
                {ComesAndGoes(0.5f, "FF")}
                {Grows(0.35f, 1.4f)}
              </ParticleSystem>
              <ParticleSystem Material="Effects/FlameGlow.mat" Pictures="4" Rate="44" {Lasts(seconds)} Radius="0.08" Angle="2"
                  Speed="14 16" Life="0.4 0.65" Size="0.5 0.8" Facing="Flight" Stretch="0.12" StartColor="{heart}FF">
                {ComesAndGoes(0.4f, "F0")}
              </ParticleSystem>
            </Object></Object>
            """);
    }));

    /// <summary>
    /// At 0 the attributes are left out and the system keeps its default; 1.5 gives a single run
    /// with Duration="1.5".
    /// </summary>
    static string Lasts(float seconds) => seconds == 0 ? "" : FormattableString.Invariant($"IsLooping=\"False\" Duration=\"{seconds}\"");

    /// <summary>Adds banners along each road, in the colours of the tribe to which it leads.</summary>
    void AddBanners()
    {
        // Colours belong to roads by index, so their order must follow that of the roads, and
        // there must be no fewer of them.
        Color[] tribes = [new(0.20f, 0.42f, 0.75f), new(0.72f, 0.24f, 0.20f), new(0.50f, 0.34f, 0.74f), new(0.30f, 0.55f, 0.32f)];
        for (var i = 0; i < roads.Length; i++)
        {
            AddBanner($"Banner {i + 1}", tribes[i]);
            // Banners begin at 110 along the road, after the lanterns, which end at 100.
            foreach (var (point, yaw) in roads[i].Beside(36, roads[i].Width / 2 + 1.4f, 110, roads[i].Length - 40))
                Stand($"Banner {i + 1}", point, yaw);
        }
        AddFurniture("Stone lantern");
        foreach (var road in roads)
            foreach (var (point, yaw) in road.Beside(24, road.Width / 2 + 0.6f, 28, 100)) Stand("Stone lantern", point, yaw);
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 2; kind++)
        {
            AddTree($"Willow {kind}", new Tree(kind + 30).Willow(8.5f), 0.8f);
            AddTree($"Pine {kind}", new Tree(kind).Pine(9 + kind), 0.8f);
            AddTree($"Blossom {kind}", new Tree(kind + 20).Round(Leaf.Blossom, 5.6f, 6.4f, Color.White), 0.6f);
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        // The belts follow each other away from the shore: willows from 3 to 22, blossoms from 22
        // to 60, pines from 30 on, there mixed with the blossoms. The 2 matches the kinds numbered
        // above.
        Plant("Willow", 2, 17, point => ToShore(point) is > 3 and < 22 ? 0.4f : 0);
        Plant("Blossom", 2, 22, point => ToShore(point) is > 22 and < 60 ? 0.3f : 0);
        Plant("Pine", 2, 14, point => ToShore(point) < 30 ? 0 : 0.7f * Groves(point));
        AddBoulders();
        Sow("Grass", 4.2f, Meadows);
        AddReeds(2, 4);
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var height = land.At(point);
        var patches = noise.Cloud(point.X / 34, point.Y / 34 + 50, 4);
        var color = Color.Lerp(grass, dryGrass, Math.Clamp(0.3f + patches * 1.6f + small * 0.3f, 0, 1));
        // Rock begins where the ground leans by about 28 degrees (1 - 0.88) and covers it from
        // about 46 (1 - 0.70). Later layers are laid over it.
        color = Color.Lerp(color, rock, Ease.Step(0.12f, 0.30f, 1 - land.Normal(point).Y + small * 0.05f));
        if (ToShore(point) < 14)
        {
            // The steps run backwards: sand is full up to 0.3 above the water and gone at 0.9, and
            // mud grows from the waterline to 1 below it. The test for the shore keeps both off
            // low ground elsewhere.
            color = Color.Lerp(color, sand, Ease.Step(0.9f, 0.3f, height - Water + small * 0.4f));
            color = Color.Lerp(color, mud, Ease.Step(0, -1, height - Water));
        }
        // The slabs end raggedly between 11 and 13, while the alpha falls from 1 at 12 to 0 at 13
        // without the small noise.
        return Color.Lerp(color, slabs, Ease.Step(13, 11, point.Length() + small)).WithAlpha(Ease.Step(13, 12, point.Length()));
    }
}
