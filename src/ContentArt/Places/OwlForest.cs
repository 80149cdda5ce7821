using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The forest that nobody has felled: firs so high that the moon finds only the clearings, mushrooms that shine below them, and owls of
/// stone whose eyes follow the roads.
/// </summary>
sealed class OwlForest() : Outland(18, seed: 127, Usual, new(-8, 4), [new(-62, 32), new(-122, 4), new(-184, -12)],
    [new(54, -26), new(116, 6), new(182, 12)], [new(-26, 66), new(12, 128), new(-6, 192)])
{
    static readonly Color
        moss = new(0.34f, 0.45f, 0.38f), needles = new(0.42f, 0.37f, 0.33f), fern = new(0.44f, 0.52f, 0.38f), earth = new(0.46f, 0.42f, 0.40f),
        rock = new(0.40f, 0.44f, 0.52f), amber = new(1, 0.66f, 0.26f), pale = new(0.42f, 0.95f, 0.80f), moon = new(0.62f, 0.76f, 1);

    static readonly Vector2[] clearings = [new(-110, 92), new(96, 102), new(-84, -96), new(92, -92), new(4, -150), new(-168, 30), new(168, -40), new(-236, 0), new(236, 0), new(0, 236)];

    protected override Sight[] Sights => [new("Great owl", 88, -11, Turn: 6), new("Green elder", 88, 20), new("Great owl", 82, -18, Turn: 10)];

    protected override Vector3 SunTurn => new(40, 128, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="4C60A0" Tint="8CA8E8"/>""";

    protected override Color Earth => earth;

    protected override float Paving => 0;

    protected override float Verges => 0.7f;

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (House.Cottage(6.4f, 4.6f).Add(House.Windows(6.4f, 4.6f, 0.4f, 2.6f)), new(6.4f, 4, 4.6f));

    protected override float Floor(Vector2 point) => GateHeight + 2.4f * noise.Cloud(point.X / 40, point.Y / 40, 3);

    protected override float Dig(Vector2 point, float height) => height;

    protected override MeshSketch Mountain(int kind) => Rock.Mountain(kind * 3 + 2, 92, 38);

    /// <summary>Metres to the nearest clearing, below 0 in it.</summary>
    float ToClearing(Vector2 point) => clearings.Min(clearing => Vector2.Distance(point, clearing)) - 26 + 8 * noise.Cloud(point.X / 18, point.Y / 18, 2);

    protected override void Furnish()
    {
        AddOwls();
        for (var kind = 1; kind <= 2; kind++)
        {
            place.Model($"Slabs {kind}", Trail.Slabs(kind, new(0.50f, 0.56f, 0.58f))).WithoutShadow();
            place.Model($"Roots {kind}", Trail.Roots(kind)).WithoutShadow();
        }
        Pave("Slabs", 2, 3.2f, share: 0.8f);
        Pave("Roots", 2, 13, share: 0.7f);
        place.Model("Wayside mushrooms", Grotto.Mushrooms(2, 2).Scale(1.9f).Paint(static corner => Color.Lerp(corner.Color, pale, 0.4f))).WithoutShadow();
        Light("Wayside mushrooms", new(pale, 1.3f, 11, 1.7f), new Vector3(0, 1.2f, 0));
        Line("Wayside mushrooms", 27, 1.3f, share: 0.75f);
        AddPlants();
        AddGlimmer("Fireflies", "Firefly", "B0F0E0", size: "0.14 0.3");
        foreach (var spot in clearings.Concat([Middle, new(-214, 0), new(214, 0), new(0, 214)])) place.Put("Fireflies", land.On(spot) + new Vector3(0, 2, 0));
        AddMoonlight();
        AddLight(sun: "C4D4FF", sky: "8294CC", ground: "566A80", mist: (28, 380), mistColor: "6C86BC");
    }

    /// <summary>It falls between the crowns in broad beams.</summary>
    void AddMoonlight()
    {
        var shaft = new MeshSketch();
        foreach (var (x, z) in new[] { (1f, 0f), (0.5f, 0.87f), (-0.5f, 0.87f) })
        {
            var (side, foot, top) = (new Vector3(x, 0, z) * 3.2f, new Vector3(0, -1, 0), new Vector3(-9, 24, 4));
            shaft.Quad(new Corner(foot - side) { TexCoord = new(0, 0.5f), Color = moon.WithAlpha(0.03f) }, new Corner(foot + side) { TexCoord = new(1, 0.5f), Color = moon.WithAlpha(0.03f) },
                new Corner(top + side * 0.6f) { TexCoord = new(1, 0.5f), Color = moon.WithAlpha(0.13f) }, new Corner(top - side * 0.6f) { TexCoord = new(0, 0.5f), Color = moon.WithAlpha(0.13f) });
        }
        place.Model("Moonlight", shaft.Cover(beam)).WithoutShadow();
        foreach (var (i, ahead) in new[] { 26f, 44, 66, 88 }.Index()) Across("Moonlight", ahead, 1 + 0.2f * i, i % 2 == 0 ? 15 : -19);
    }

    /// <summary>Two look at whoever comes down a road; the greatest one sits where the roads meet.</summary>
    void AddOwls()
    {
        place.Model("Owl", Idol.Owl().Occlude(1.5f, 0.5f)).WithBox(Solid.Obstacle, new(0, 1.5f, 0), new(1.8f, 4, 1.8f));
        Light("Owl", new(amber, 0.35f, 8, 0.3f), Idol.OwlEyes);
        foreach (var ahead in new[] { 42, 118 })
            foreach (var aside in new[] { -6.6f, 6.6f }) Across("Owl", ahead, 1.5f, aside);
        Shine("Owl", Middle + new Vector2(13, 15), 225, 4.2f);
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 3; kind++)
        {
            AddTree($"Fir {kind}", new Tree(kind).Fir(13 + 3 * kind), 1);
            place.Model($"Mushrooms {kind}", Grotto.Mushrooms(kind, 1 + kind)).WithoutShadow();
            Light($"Mushrooms {kind}", new(pale, 0.8f, 6, 0.8f), new Vector3(0, 0.7f, 0));
        }
        AddTree("Dead tree 1", new Tree(54).Charred(8), 0.6f);
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        place.Model("Ferns", Meadow.Tufts(6, Leaf.Bamboo, 8, 0.75f)).WithoutShadow();
        Plant("Fir", 3, 10.8f, point => ToClearing(point) < 0 ? 0 : 0.35f + 0.5f * Groves(point));
        Plant("Dead tree", 1, 44, static _ => 0.4f);
        AddBoulders();
        land.Scatter(21, chance, point => IsFree(point, 1) && ToClearing(point) is > -9 and < 9 ? 0.42f : 0.04f,
            point => Shine($"Mushrooms {chance.Next(3) + 1}", point, chance.Next(360), 1.2f + 2.4f * chance.NextSingle() * chance.NextSingle()));
        Sow("Grass", 6.4f, point => ToClearing(point) < 0 ? 2 * Meadows(point) : 0.6f * Meadows(point));
        Sow("Ferns", 8, point => ToClearing(point) < -3 ? 0.1f : Meadows(point));
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 26, point.Y / 26 + 50, 4);
        var color = Color.Lerp(moss, needles, Math.Clamp(0.35f + 1.6f * patches + 0.5f * small, 0, 1) * Ease.Step(-6, 5, ToClearing(point)));
        color = Color.Lerp(color, fern, 0.8f * Ease.Step(0, -9, ToClearing(point) + 4 * small));
        return Color.Lerp(color, rock, Ease.Step(0.16f, 0.34f, 1 - land.Normal(point).Y + small * 0.05f)).WithAlpha(0);
    }
}
