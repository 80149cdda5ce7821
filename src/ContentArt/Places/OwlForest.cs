using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A dark forest of high firs with shining mushrooms, and owls of stone that look down the roads.</summary>
sealed class OwlForest(int number = 18, int seed = 127, Weather? weather = null)
    : Outland(number, seed, Usual, new(-8, 4), [new(-62, 32), new(-122, 16), new(-184, -2)],
    [new(54, -26), new(116, 6), new(182, 12)], [new(-26, 66), new(12, 128), new(-6, 192)])
{
    static readonly Color
        moss = new(0.34f, 0.45f, 0.38f), needles = new(0.38f, 0.43f, 0.37f), fern = new(0.44f, 0.52f, 0.38f),
        earth = new(0.42f, 0.43f, 0.42f), paving = new(0.62f, 0.68f, 0.70f),
        rock = new(0.40f, 0.44f, 0.52f), amber = new(1, 0.66f, 0.26f), pale = new(0.42f, 0.95f, 0.80f), moon = new(0.62f, 0.76f, 1);

    static readonly Vector2[] clearings = [new(-110, 92), new(96, 102), new(-84, -96), new(92, -92), new(4, -150), new(-168, 30), new(168, -40),
        new(-236, 0), new(236, 0), new(0, 236)];

    /// <summary>Degrees from the great owl's part of the road to the players who arrive, at whom it looks.</summary>
    const float ToGuests = 15;

    protected override Sight[] Sights => [new("Great owl", 108, -28, Scale: 1.1f, Turn: ToGuests + GreatOwl.Glance, IsFramed: false),
        new("Green elder", 88, 20, IsFramed: false), new("Green elder", 88, 14, Turn: -8, IsFramed: false)];

    protected override Mere[] Meres => [new(70, -23, 21, 17), new(52, 26, 16, 13), new(54, -22, 18, 15)];

    protected override bool HasLotus => false;

    /// <summary>The colour of smoke: pale smoke would stand between the trees like a wall.</summary>
    protected override string SmokeColor => "5E66B4";

    readonly Weather weather = weather ?? Weather.Moonlight;

    protected override Paints Paints => Paints.Dusk;

    protected override Vector3 SunTurn => weather.SunTurn;

    protected override string SkyMaterial => weather.SkyMaterial;

    protected override Color Earth => earth;

    /// <summary>The mean colour of grass. In blue light, grass as grey as its ground would look like ash.</summary>
    protected override Color Blades => new(0.65f, 0.62f, 0.54f);

    protected override float Paving => 0;

    protected override float Verges => 0.7f;

    protected override float Moss => 0.9f;

    /// <summary>The animals before a portal: old stags that face the players.</summary>
    protected override IEnumerable<(string Animal, float Ahead, float Aside, float Turn)> Herd =>
    [
        ("Watching 1", 33, -10.6f, 62), ("Watching 2", 36, -13.6f, 20), ("Grazing 2", 41, -12, 130), ("Watching 1", 37, 9.4f, 292),
        ("Grazing 2", 40, 12, 80), ("Grazing 1", 47, -17, 215), ("Grazing 2", 60, -18, 140),
    ];

    protected override (MeshSketch Mesh, Vector3 Size) Shelter =>
        (House.Cottage(6.4f, 4.6f).Add(House.Windows(6.4f, 4.6f, 0.4f, 2.6f)), new(6.4f, 4, 4.6f));

    protected override Color[] Drifts { get; } = [new(0.50f, 0.92f, 1), new(0.66f, 0.60f, 1)];

    /// <summary>The light below the crowns, dark enough that every lamp counts. It is brighter where players arrive.</summary>
    protected override Color SkyLight(Vector3 point) =>
        Color.Lerp(new(0.74f, 0.74f, 0.74f), new(1, 0.96f, 0.90f), Welcome(new(point.X, point.Z), 110));

    protected override float Floor(Vector2 point) => GateHeight + 2.4f * noise.Cloud(point.X / 40, point.Y / 40, 3);

    protected override float Dig(Vector2 point, float height) => height;

    /// <summary>The scale of the rocks around the land, with a gap for the moon.</summary>
    protected override float MountainSize(Vector2 point) => point.X > 0 && MathF.Abs(point.Y + 0.08f * point.X) < 90 ? 0 : 0.85f;

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, new(0.34f, 0.40f, 0.74f));

    /// <summary>Metres by which the ground's triangles may be off: more than elsewhere, since grass and trees hide them.</summary>
    protected override float Tolerance(Vector2 point) => Ease.Mix(1, 2, Ease.Step(2, 9, toRoad.At(point))) * base.Tolerance(point);

    /// <summary>Metres to the nearest clearing, below 0 in it.</summary>
    float ToClearing(Vector2 point) =>
        clearings.Min(clearing => Vector2.Distance(point, clearing)) - 26 + 8 * noise.Cloud(point.X / 18, point.Y / 18, 2);

    protected override void Furnish()
    {
        AddOwls();
        PaveWithStones(Flagstones.Fieldstones, paving, sunk: 0.010f);
        place.Model("Wayside mushrooms", Grotto.Mushrooms(2, 1, around: 16).Scale(2)
            .Add(Grotto.Mushrooms(3, 1).Scale(1.45f).Move(1.1f, 0, 0.4f))
            .Add(Grotto.Mushrooms(5, 1).Scale(1.1f).Move(-0.8f, 0, 0.7f))).WithoutShadow();
        Light("Wayside mushrooms", new(pale, 1.5f, 12, 2.8f), new Vector3(0, 1.5f, 0));
        Line("Wayside mushrooms", 29, 1.3f, share: 0.45f);
        AddFurniture("Stone lantern");
        Light("Stone lantern", new(amber, 1.6f, 12, 1.1f), new Vector3(0, 1.35f, 0));
        foreach (var aside in new[] { -5.2f, 5.2f }) Across("Stone lantern", 31, 1, aside);
        var (lantern, flame) = PaperLanterns.Post();
        AddPost("Lantern", lantern, 0.4f, 3);
        Light("Lantern", new(amber, 3.4f, 19, 0), flame);
        foreach (var (i, ahead) in new[] { 3f, 16, 47, 62, 80 }.Index()) Across("Lantern", ahead, 1, i % 2 == 0 ? -4.7f : 4.7f);
        AddPlants();
        if (weather == Weather.Moonlight) Light("Watching 1", new(pale, 0.8f, 9, 2.6f), new Vector3(0, 1.7f, 0.3f));
        AddGlimmer("Fireflies", "Firefly", "B0F0E0", size: "0.05 0.11");
        foreach (var spot in clearings.Concat([Middle, new(-214, 0), new(214, 0), new(0, 214)]))
            place.Put("Fireflies", land.On(spot) + new Vector3(0, 2, 0));
        AddGlimmer("Glowworms", "Firefly", "FFE27C", size: "0.06 0.11");
        foreach (var road in roads) place.Put("Glowworms", land.On(Spot(road, 32, 0).At) + new Vector3(0, 1.2f, 0));
        if (weather == Weather.Moonlight) AddMoonbeams();
        LayMistBelowTrees();
        AddLight(weather);
    }

    /// <summary>Gaps between the crowns for the moonlight, in metres ahead of a portal and to the left, with their size.</summary>
    static readonly (float Ahead, float Aside, float Size)[] gaps =
        [(30, 17, 0.9f), (37, 25, 1.1f), (52, 21, 1.2f), (34, -19, 1), (44, -30, 1.2f), (58, -40, 1.3f), (70, 30, 1.3f)];

    void AddMoonbeams()
    {
        var shaft = new MeshSketch().Quad(new(-2.2f, -5, 0), new(2.2f, -5, 0), new(2.2f, 27, 0), new(-2.2f, 27, 0))
            .Bend(static at => at with { X = at.X * (1 - 0.02f * at.Y) + 0.42f * at.Y });
        place.Model("Moonbeam", shaft.Cover(beam).Paint(moon.WithAlpha(0.20f))).WithoutShadow();
        foreach (var road in roads)
            foreach (var (ahead, aside, size) in gaps)
            {
                var (at, yaw) = Spot(road, ahead, aside);
                place.Put("Moonbeam", land.On(at), aside > 0 ? yaw : yaw + 180, size);              // all come from above the road
            }
    }

    /// <summary>Adds banks of mist between the trunks, one behind the other in the view down a road.</summary>
    void LayMistBelowTrees()
    {
        foreach (var road in roads)
            for (var ahead = 94f; ahead < 200; ahead += 11)
            {
                var size = 6 + 0.05f * ahead + 4 * chance.NextSingle();
                var along = road.Length - ahead;
                var way = Vector2.Normalize(road.At(along + 1) - road.At(along - 1));
                var side = (chance.Next(2) * 2 - 1) * (14 + 0.45f * ahead * chance.NextSingle());
                var at = road.At(along) + new Vector2(way.Y, -way.X) * side;
                LayMist(at, land.At(at) + 0.30f * size, size, chance);
            }
    }

    protected override void Build()
    {
        base.Build();
        LightOwls();
        LightRoots();
        SpillLights();
        LetOwlBreathe();
    }

    /// <summary>Mist behind the great owl's tree, which stands out from it: its middle and its height in metres.</summary>
    static readonly (float X, float Y, float Z, float Size)[] behind =
        [(-21, 2.5f, 2, 6), (22, 3, 1, 6), (-13, 6, -15, 9), (12, 5, -16, 9), (-27, 8, -12, 9), (28, 9, -10, 9)];

    /// <summary>Adds the great owl's breath, and moonlight around its wings.</summary>
    void LetOwlBreathe()
    {
        place.Layout("Breath", $"""
            <ParticleSystem Turn="34 0 0" Rate="2.4" StartsFull="True" Radius="0.2" Angle="9" Life="3 4.6"
                Speed="1.6 2.6" Drag="0.3" Unrest="0.3" Size="1.8 2.6" ParticleSystem.Turn="0 360" Spin="-16 16" StartColor="D4E0FFFF">
              {ComesAndGoes(0.2f, "58")}
              {Grows(0.4f, 2.4f)}
            </ParticleSystem>
            """);
        foreach (var owl in place.Things.Where(static thing => thing.Model == "Great owl").ToList())
        {
            var stands = Place.PlaceOf(owl);
            place.Put("Breath", Vector3.Transform(GreatOwl.Beak, stands), owl.Turn.Y - GreatOwl.Glance);
            foreach (var (x, y, z, size) in behind)
                if (Vector3.Transform(new(x, y, z), stands) is var at) LayMist(new(at.X, at.Z), at.Y, size, chance);
            AddHalo(Vector3.Transform(GreatOwl.Beak with { Z = -5 }, stands), 30, new(0.42f, 0.58f, 1, 0.16f));
        }
    }

    /// <summary>
    /// Bakes the light into the great owls: that of the moon along their edges and through their wings, that of their eyes on their faces, and that
    /// of the lanterns on the wood.
    /// </summary>
    void LightOwls()
    {
        if (!Color.TryParse(weather.Sun, out var moonlight) || !Color.TryParse(weather.Above, out var above)
            || !Color.TryParse(weather.Below, out var below)) return;
        var owl = place.Models["Great owl"].Mesh!;
        var (eyes, lanterns) = (GreatOwl.Eyes.ToArray(), DeadGiant.Lights.ToArray());
        var face = (eyes[0] + eyes[1]) / 2;
        var corners = owl.Corners;
        for (var i = 0; i < corners.Length; i++)
        {
            var isWood = owl.Surfaces[i / 3] == DeadGiant.Bark;
            if (!isWood && owl.Surfaces[i / 3] != Rock.Surface) continue;
            ref var corner = ref corners[i];
            var (at, normal) = (corner.Position / GreatOwl.Size, corner.Normal);
            var (toEye, toLantern) = (eyes.Min(eye => Vector3.Distance(at, eye)),
                lanterns.Min(lantern => Vector3.Distance(at * GreatOwl.Size, lantern)));
            var fire = 0.8f * Ease.Step(1.1f, 0, at.Y) * Math.Max(0, normal.Z) + 0.9f * Ease.Step(0.34f, 0.08f, toEye)
                + 1.2f * Ease.Step(6, 1, toLantern);
            var light = Color.Lerp(Color.Lerp(below, above, 0.5f + 0.5f * normal.Y), new(1, 0.62f, 0.30f), Math.Min(0.7f * fire, 1));
            var edge = Math.Max(Ease.Step(0.35f, -0.1f, normal.Z), Ease.Step(0.5f, 0.95f, normal.Y)) * Ease.Step(0.1f, 0.6f, at.Y);
            if (!isWood) corner.TexCoord = StuffStrips.Plain;
            var off = at - face;
            // The body stands before the moon.
            var front = Ease.Mix(1, 1.7f, Math.Max(Ease.Step(0.75f, 0.45f, off.Length()), Ease.Step(-1.3f, -1.5f, off.Y)));
            var through = 0.8f * Ease.Step(0.42f, 0.75f, MathF.Abs(off.X)) * Ease.Step(-1.45f, -1.2f, off.Y) * Ease.Step(2.3f, 0.5f,
                MathF.Abs(off.X));
            var plumage = Color.Lerp(corner.Color * light * new Color(front, front, front),
                Color.Lerp(corner.Color, new(0.70f, 0.82f, 1), 0.35f) * moonlight, through);
            corner.Color = Color.Lerp(plumage, Color.Lerp(corner.Color, Color.White, 0.9f) * moonlight, edge);
        }
        owl.Cover(static surface => surface == Rock.Surface ? Grotto.Shining
            : surface == DeadGiant.Bark ? surface with { Name = "Moonlit wood", Shader = "Unlit" } : surface);
    }

    /// <summary>Colours the ground around shining things.</summary>
    void SpillLights()
    {
        foreach (var thing in place.Things.ToList())
        {
            var at = new Vector2(thing.At.X, thing.At.Z);
            if (thing.Model == "Wayside mushrooms") SpillLight(at, 6, pale.WithAlpha(0.62f));
            else if (thing.Model.StartsWith("Mushrooms") && toRoad.At(at) < 40) SpillLight(at, 1.7f * thing.Scale, pale.WithAlpha(0.34f));
            else if (thing.Model.StartsWith("Grazing") || thing.Model.StartsWith("Watching")) SpillLight(at, 2.8f, moon.WithAlpha(0.36f));
            else if (thing.Model == "Stone lantern") SpillLight(at, 4.2f, amber.WithAlpha(0.5f));
            else if (thing.Model == "Lantern" && Welcome(at, 24) == 0) SpillLight(at, 4.8f, amber.WithAlpha(0.5f));
            else if (thing.Model == "Campfire") SpillLight(at, 5.5f, amber.WithAlpha(0.5f));
            else if (thing.Model.StartsWith("Fir ") && toRoad.At(at) < 34)                    // the moon shines between the crowns
                SpillLight(at + new Vector2(4.5f, 3), 2.6f + 2.2f * thing.Scale, moon.WithAlpha(0.34f));
        }
    }

    /// <summary>Adds the owls: two look down the roads, and the greatest one sits where the roads meet.</summary>
    void AddOwls()
    {
        place.Model("Owl", Idol.Owl(420).Occlude(1.5f, 0.5f)).WithBox(Solid.Obstacle, new(0, 1.5f, 0), new(1.8f, 4, 1.8f));
        Light("Owl", new(amber, 0.35f, 8, 0.3f), Idol.OwlEyes);
        foreach (var aside in new[] { -6.6f, 6.6f }) Across("Owl", 42, 1.5f, aside);
        Shine("Owl", Middle + new Vector2(13, 15), 225, 4.2f);
    }

    /// <summary>Adds lanterns between the roots of the great owl's tree.</summary>
    void LightRoots()
    {
        foreach (var owl in place.Things.Where(static thing => thing.Model == "Great owl").ToList())
            foreach (var (x, z) in new[] { (-12.5f, 9f), (-5.5f, 14.5f), (3.5f, 15.5f), (11.5f, 10.5f) })
            {
                var at = Vector3.Transform(new(x, 0, z), Place.PlaceOf(owl));
                Shine("Stone lantern", new(at.X, at.Z), owl.Turn.Y, 1.9f);
            }
    }

    /// <summary>
    /// Giant firs on both sides of the players who arrive, each with young ones at its foot: metres ahead of a portal and to the left, and their
    /// size. Nobody comes near the last ones.
    /// </summary>
    static readonly (float Ahead, float Aside, float Size)[] giants =
    [
        (41, 18, 1.50f), (47, -26, 1.70f), (60, 33, 1.75f), (64, -43, 1.60f), (82, 29, 1.45f), (86, -60, 1.80f), (94, 52, 1.70f),
    ];

    void AddGiants()
    {
        foreach (var (road, sight) in roads.Zip(Sights))                         // one tree frames each view
            Stand("Giant 1", Spot(road, 15, sight.Aside > 0 ? -11.5f : 11.5f).At, 60, 0.8f, name: "Wood of giants");
        foreach (var road in roads)
            foreach (var (ahead, aside, size) in giants)
            {
                var (at, _) = Spot(road, ahead, aside);
                if (!IsFree(at, 3)) continue;
                Stand(ahead < 60 ? $"Giant {chance.Next(2) + 1}" : "Far giant", at, chance.Next(360), size, name: "Wood of giants");
                for (var young = 0; young < 3; young++)
                {
                    var (sin, cos) = MathF.SinCos(young * 2.1f + ahead);
                    var beside = at + new Vector2(sin, cos) * (4.5f + 2 * young);
                    if (IsFree(beside, 3)) Stand($"Far Fir {young + 1}", beside, 0, 0.28f + 0.12f * young, name: "Wood of giants");
                }
            }
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 3; kind++)
        {
            AddTree($"Fir {kind}", new Spruce(kind).Near(13 + 3 * kind, isGiant: false), 1);
            place.Model($"Mushrooms {kind}", Grotto.Mushrooms(kind, Math.Min(kind, 2))).WithoutShadow();
            Light($"Mushrooms {kind}", new(pale, 0.9f, 6, 0), new Vector3(0, 0.7f, 0));
        }
        for (var kind = 1; kind <= 2; kind++) AddTree($"Giant {kind}", new Spruce(kind + 7).Near(22, isGiant: true), 1);
        AddTree("Far giant", Spruce.Far(22, sheets: 3), 1);
        AddTree("Dead tree 1", new Tree(54).Charred(8), 0.6f);
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        place.Model("Ferns", Meadow.Tufts(6, Leaf.Bamboo, 8, 0.75f)).WithoutShadow();
        Plant("Fir", 3, 10.1f, point => ToClearing(point) < 0 ? 0 : 0.35f + 0.5f * Groves(point),
            static kind => Spruce.Far(13 + 3 * kind));
        AddGiants();
        Plant("Dead tree", 1, 44, point => Welcome(point, 110) > 0 ? 0 : 0.4f);
        AddBoulders();
        land.Scatter(21, chance, point => IsFree(point, 1) && ToClearing(point) is > -9 and < 9 ? 0.28f : 0.03f,
            point => Shine($"Mushrooms {chance.Next(3) + 1}", point, chance.Next(360), 1.2f + 2.4f * chance.NextSingle() * chance.NextSingle()));
        Sow("Grass", 6.4f, point => ToClearing(point) < 0 ? 2 * Meadows(point) : 0.6f * Meadows(point));
        Sow("Ferns", 8, point => ToClearing(point) < -3 ? 0.1f : Meadows(point));
        land.Scatter(3.1f, chance, point => IsFree(point, 0.5f) && toRoad.At(point) < 5 ? 0.34f * Welcome(point, 95) : 0,
            point => Lay("Ferns", point, chance));
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 26, point.Y / 26 + 50, 4);
        var color = Color.Lerp(moss, needles, Math.Clamp(0.35f + 1.6f * patches + 0.5f * small, 0, 1) * Ease.Step(-6, 5, ToClearing(point)));
        color = Color.Lerp(color, fern, 0.8f * Ease.Step(0, -9, ToClearing(point) + 4 * small));
        return Color.Lerp(color, rock, Ease.Step(0.16f, 0.34f, 1 - land.Normal(point).Y + small * 0.05f)).WithAlpha(0);
    }
}
