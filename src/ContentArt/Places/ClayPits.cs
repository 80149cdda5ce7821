/*
 * Shapes, colours and furnishes an open land of dug pits and a terraced hill by overriding what
 * Outland asks for. Floor gives rolling ground, Dig cuts the pits and raises the hill, and Soil
 * colours the ground by the same pits and hill, so these have to change together. Furnish
 * registers models under a name and places them by it, and Build then adds fires and guests to the
 * great sages that were placed. The steps share the road distance in toRoad and the random numbers
 * in chance, where one more draw shifts those that follow.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The land before Cinderhold: red earth that was dug step by step, kilns, and an unfinished sage of clay.</summary>
class ClayPits(int number = 10, int seed = 57) : Outland(number, seed, Usual, new(0, 12), [new(-50, 30), new(-106, 33), new(-180, 8)],
    [new(58, -4), new(110, 14), new(178, -8)], [new(-18, 74), new(14, 132), new(-4, 194)])
{
    /// <summary>The pits where clay was dug, with their radius in metres.</summary>
    static readonly (Vector2 Middle, float Radius)[] pits =
        [(new(-104, 94), 52), (new(112, 104), 46), (new(-72, -134), 48), (new(92, -104), 54), (new(-172, -70), 26), (new(176, 60), 24)];

    /// <summary>The hill beside the western road with steps for fields and houses: its middle and its radius.</summary>
    static readonly (Vector2 Middle, float Radius) hill = (new(-44, -50), 42);

    static readonly Color
        dust = new(0.72f, 0.56f, 0.42f), redEarth = new(0.62f, 0.40f, 0.31f), clay = new(0.52f, 0.33f, 0.26f), pale = new(0.80f, 0.66f, 0.52f),
        dryGrass = new(0.58f, 0.53f, 0.36f), trodden = new(0.77f, 0.64f, 0.50f), millet = new(0.84f, 0.66f, 0.30f), greens = new(0.48f, 0.56f, 0.27f);

    /// <summary>
    /// The great things in sight of the gates. The western road bends around the sage, so that he is in the middle of the view from its gate.
    /// </summary>
    protected override Sight[] Sights =>
        [new("Great sage", 99, -67.5f, Turn: 39, IsFramed: false), new("Great kiln", 92, 19), new("Great kiln", 92, -19)];

    /// <summary>The pond before the sage, which mirrors him.</summary>
    protected override Mere[] Meres => [new(44, -24, 22, 15)];

    protected override float Blooms => 1;

    /// <summary>The colours of flowers: red lilies.</summary>
    protected override Color[] Drifts { get; } = [new(1, 0.34f, 0.26f), new(1, 0.56f, 0.30f), new(1, 0.36f, 0.34f)];

    /// <summary>Metres by which the ground's triangles may be off: few on the roads, whose stones would sink into them otherwise.</summary>
    protected override float Tolerance(Vector2 point) => base.Tolerance(point) * (UpHill(point) > 0 ? 1.1f : toRoad.At(point) < 0 && Welcome(point,
        80) > 0 ? 0.3f : 1.5f);

    protected override Color Blades => dryBlades;

    protected override Paints Paints => Paints.Ember;

    protected override Vector3 SunTurn => new(38, 58, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="FFE2C268" Tint="E8A0A0"/>""";

    protected override Color Earth => trodden;

    protected override float Paving => 0;

    protected override float Moss => 0.55f;

    protected override string SmokeColor => "8B7B72";

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (Camp.Tent(3, new(0.74f, 0.36f, 0.20f)), new(5, 4, 5));

    protected override string[] Belongings => ["Cart", "Pots", "Firewood", "Goods"];

    /// <summary>
    /// Lets the ground roll gently around GateHeight: dividing by 60 stretches the noise over tens
    /// of metres, and 1.4 is its strength in metres.
    /// </summary>
    protected override float Floor(Vector2 point) => GateHeight + 1.4f * noise.Cloud(point.X / 60, point.Y / 60, 3);

    /// <summary>The ground of the pits, with steps that are low enough to walk.</summary>
    protected override float Dig(Vector2 point, float height)
    {
        // Depth is the most that one pit goes down, in metres, and Steps the number of ledges on
        // the way. All pits lower the same height in turn, so where two overlap their depths add
        // up.
        const float Depth = 5, Steps = 4;
        foreach (var (middle, radius) in pits)
        {
            // Share is 1 in the pit's middle and falls to 0 at its rim. Noise moves the rim in or
            // out by 18 % of the radius per unit, so that pits are not round. At 0 or below the
            // point lies outside.
            var share = 1 - Vector2.Distance(point, middle) / (radius * (1 + 0.18f * noise.Cloud(point.X / 22, point.Y / 22, 2)));
            if (share <= 0) continue;
            // The factor 1.5 brings the steps to an end two thirds of the way in, which leaves a
            // level bottom. A share of 0.5 gives 0.5 * 1.5 * 4 = 3, thus step 3 with no rest and
            // 3/4 of the full depth.
            var (step, rest) = (MathF.Floor(share * 1.5f * Steps), share * 1.5f * Steps % 1);
            // A ledge is level for its first 45 % and then slopes to the next, so the ground has
            // no jumps. The cap of 1 keeps the bottom level. Small pits are shallower: a radius of
            // 24 gives 4.8 m, while 26 and more reach the full 5.
            var dug = Math.Min((step + Ease.Step(0.45f, 1, rest)) / Steps, 1) * Math.Min(Depth, radius / 5);
            // Digging fades out towards the roads, from its full depth at 9 m to nothing at the
            // road's edge, so that a pit never cuts a road.
            height -= dug * Ease.Step(0, 9, toRoad.At(point));
        }
        // Counts terraces from 0 to 8. The slope takes the first 35 % of each and the field the
        // rest, so 2.5 gives 2 + 1 = 3 terraces, or 4.5 m. Off the hill the count is 0 and adds
        // nothing.
        var up = Terraces * UpHill(point);
        return height + TerraceHeight * (MathF.Floor(up) + Ease.Step(0, 0.35f, up % 1));
    }

    /// <summary>
    /// Together they make the hill 8 * 1.5 = 12 m high. Soil counts with the same Terraces, so its
    /// bands of fields follow a change here.
    /// </summary>
    const float Terraces = 8, TerraceHeight = 1.5f;

    /// <summary>How far up the hill a point is, from 0 at its foot to 1 on its flat top.</summary>
    static float UpHill(Vector2 point) =>
        Math.Clamp(1.25f * (1 - Vector2.Distance(point, hill.Middle) / (hill.Radius * (1 + 0.22f * relief.Cloud(point.X / 30, point.Y / 30, 2)))),
            0, 1);

    /// <summary>
    /// Static because UpHill is, and with a fixed seed, so the hill keeps its outline whatever seed
    /// the constructor gets.
    /// </summary>
    static readonly Noise relief = new(57);

    protected override MeshSketch Mountain(int kind) => RangePainter.Stand(kind, new(1, 0.62f, 0.46f)).Scale(1.5f);

    /// <summary>
    /// Virtual, so that a derived land can keep the whole of Furnish and still have a light and
    /// mist of its own.
    /// </summary>
    protected virtual void AddWeather() => AddLight(sun: "FFC690", sky: "9A8E98", ground: "80604E", mist: (70, 1500), mistColor: "F0CCB0");

    protected override int ButtressKinds => 2;

    /// <summary>
    /// The kind changes the number passed to Sandstone and takes 4 off the third part's height for
    /// each kind, so the buttresses differ in outline.
    /// </summary>
    protected override MeshSketch Buttress(int kind) => new Sandstone(kind * 13 + 4, ButtressHeight, 2.7f)
        .Add(0, -1, ButtressHeight, 4.2f, taper: 0.30f, wall: 3.6f).Add(7.6f, 1.2f, 0.46f * ButtressHeight, 3, taper: 0.3f)
        .Add(-7.4f, 0.6f, 0.90f * ButtressHeight - 4 * kind, 3.2f, taper: 0.42f).Make(700, 0.5f)
        .Paint(static corner => corner.Color * new Color(0.96f, 0.84f, 0.78f));

    /// <summary>Adds a small sage below the cliffs, beside the way home, with lights before it.</summary>
    void AddWaysideSage()
    {
        AddFurniture("Stone lantern");
        Light("Stone lantern", new(new(1, 0.50f, 0.18f), 0.8f, 9, 0.95f), new Vector3(0, 1.35f, 0));
        // Counted like the pilgrims' way, ahead of the portal and to the left: -4 lies behind the
        // portal and -21 to the right of the road.
        var (sage, _) = Spot(roads[0], -4, -21);
        var (yaw, steps) = (TowardsPortal(sage), 3);
        place.Model("Wayside sage", Ruin.SageBody(800).Add(Ruin.SageHead(500)).Scale(6).Occlude(2, 0.65f))
            .WithBox(Solid.Building, new(0, 3, 0), new(7, 7, 6));
        Stand("Wayside sage", sage, yaw, sunk: 0.3f);
        // Up to three pairs of lanterns lead away from the sage, 5.5, 8.1 and 10.7 m before it and
        // 2.6 m to either side. One that would stand on the road or within 0.6 m of it is left
        // out.
        for (var step = 0; step < steps; step++)
            foreach (var aside in new[] { -2.6f, 2.6f })
                if (Before(sage, yaw, 5.5f + 2.6f * step, aside) is var at && toRoad.At(at) > 0.6f) Shine("Stone lantern", at, yaw);
        // Four more flank the way behind the portal, wider apart farther back: at -14 they stand
        // 13 * 0.8 = 10.4 m aside, at -8 only 13 * 0.5 = 6.5 m.
        foreach (var aside in new[] { -13f, 13 })
            foreach (var ahead in new[] { -14f, -8 })
                Shine("Stone lantern", Spot(roads[0], ahead, aside * (ahead < -9 ? 0.8f : 0.5f)).At);

        // Aims at the middle of the road 3 m ahead of the portal. Atan2 gets X before Y and so
        // measures from the Y axis: a way of (0, 5) gives 0 degrees, (5, 0) gives 90.
        float TowardsPortal(Vector2 at) => Spot(roads[0], 3, 0).At - at is var way ? MathF.Atan2(way.X, way.Y) * 180 / MathF.PI : 0;
    }

    protected override void Furnish()
    {
        AddSage();
        AddKilns();
        for (var kind = 1; kind <= 3; kind++)                                    // what is left of an old paving lies before the gates
            place.Model($"Stones {kind}", Flagstones.Lay(Flagstones.Fieldstones, kind, new(0.86f, 0.90f, 0.94f), left: 0.6f)).WithoutShadow();
        Pave("Stones", 3, Flagstones.Length, share: 0.85f, reach: 26);
        AddPost("Fence", Trail.Fence(Stuff.Wood, new(1, 0.84f, 0.70f)), 0.3f, 1);
        Line("Fence", 4.2f, 1.4f, share: 0.35f);
        AddPlants();
        AddVillage();
        AddWaysideSage();
        AddDrift("F0702C", size: "0.1 0.19", rate: 20);
        AddWeather();
        // Sights can be overridden. Where the sage is not the first of them, pilgrims would have
        // no goal, as their way and TowardsSage are made for the first sight.
        if (Sights[0].Model == "Great sage") AddPilgrims();
    }

    /// <summary>The pilgrims' way around the pond to the sage's stairs and back, in metres ahead of the portal and to the left.</summary>
    static readonly Vector2[] pilgrimage =
        [new(13, -2.6f), new(30, -2.2f), new(52, -2), new(70, -5), new(80, -18), new(82, -38), new(78, -16), new(66, 0), new(50, 2.4f),
            new(30, 2.6f), new(13, 2.4f)];

    /// <summary>Adds the pilgrims on their way, and those who stand before the sage.</summary>
    void AddPilgrims()
    {
        // The number that grows by 0.31 per walker gives the two Monks, and likewise the two Old
        // monks, different values.
        Lead(pilgrimage, begun: 0.11f, apart: 2.9f, ["Monk", "Widow", "Old monk", "Farmer", "Nun", "Lady", "Monk", "Old monk"],
            static (who, i) => Model(who, who, 0.31f * i));
        // Each layout is registered once and then placed by name, both in the next loop and in
        // Build, which sets the same two figures around the great sages.
        foreach (var who in new[] { "Worshipper", "Scholar" }) place.Layout(who, $"<Object>{Model(who, who, 0)}</Object>");
        foreach (var (who, ahead, aside) in new[] { ("Worshipper", 21.5f, -10f), ("Scholar", 22.5f, -11.6f), ("Worshipper", 27, -12.5f) })
            if (Spot(roads[0], ahead, aside) is var (at, _)) Stand(who, at, TowardsSage(at));
    }

    /// <summary>
    /// Gives the yaw in degrees from a point to the target of the first view, so views must not be
    /// empty by the time this is called.
    /// </summary>
    float TowardsSage(Vector2 at)
    {
        var way = views[0].To - at;
        return MathF.Atan2(way.X, way.Y) * 180 / MathF.PI;
    }

    protected override void Build()
    {
        // Has to run first, because the loop below searches the things that are already placed.
        base.Build();
        AddFlames(radius: 1.5f, "Great flames");
        // ToList takes a copy, since the loop puts more things into the same place, and a list
        // that changes while it is enumerated throws.
        foreach (var sage in place.Things.Where(static thing => thing.Model == "Great sage").ToList())
        {
            // Fires and guests are given in the sage's own coordinates. Transforming them by his
            // matrix keeps them with him when he is moved or turned, and the 2 is added before
            // that, along his own height.
            foreach (var fire in GreatSage.Fires) place.Put("Great flames", Vector3.Transform(fire + new Vector3(0, 2, 0), Place.PlaceOf(sage)));
            // Guests 1, 4, 7 and so on are scholars. The sine turns each up to 25 degrees to
            // either side so that they do not stand in line: guest 1 gets 180 + 25 * sin(2), about
            // 203 degrees, on top of the sage's turn.
            foreach (var (i, guest) in GreatSage.Guests.Index())
                place.Put(i % 3 == 1 ? "Scholar" : "Worshipper", Vector3.Transform(guest, Place.PlaceOf(sage)), sage.Turn.Y + 180 + 25
                    * MathF.Sin(i * 2));
        }
    }

    void AddSage()
    {
        // The order matters: the figure is scaled and raised first, and the lotus is added
        // afterwards at its own size. Texture coordinates mix X and Z so that the pattern runs
        // over faces of either direction. Green covers at most 80 % and needs faces that look
        // upwards: with noise at 0, a level top gets all of it and an upright side none.
        var sage = Ruin.SageBody().Add(Ruin.SageHead()).Scale(9).Move(0, 1.9f, 0).Add(Ruin.Lotus(5))
            .Texture(static corner => new((corner.Position.X + 0.8f * corner.Position.Z) / 8, -corner.Position.Y / 7)).Cover(Rock.Surface)
            .Paint(corner => Color.Lerp(Color.Lerp(new(0.82f, 0.72f, 0.68f), new(1, 1, 0.96f), 0.5f + 0.5f * corner.Normal.Y),
                new(0.52f, 0.66f, 0.40f),
                Ease.Step(0.5f, 0.9f, corner.Normal.Y
                    + 0.7f * noise.At(corner.Position.X * 0.9f, corner.Position.Z * 0.9f + corner.Position.Y * 0.4f)) * 0.8f)).Occlude(2, 0.65f);
        // The box is given by its centre and its full size, so it reaches from 1 m below the
        // sage's foot to 9 m above it.
        place.Model("Sage", sage).WithBox(Solid.Building, new(0, 4, 0), new(10.6f, 10, 10.6f));
        place.Model("Scaffold", Timberwork.Galleries(9, 3.4f, 3).Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 4, 0), new(9, 9, 3.4f));
        Stand("Sage", Middle + new Vector2(0, -20), North);
        Stand("Scaffold", Middle + new Vector2(0, -29.5f), North);
    }

    void AddKilns()
    {
        place.Model("Kiln", Furnace.Kiln().Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0), new(5.6f, 6, 6.4f));
        // The fire's light sits at the kiln's front, just within the box, which ends at 6.4 / 2 =
        // 3.2 m.
        Light("Kiln", new(new(1, 0.5f, 0.2f), 1.2f, 10, 1.3f), new Vector3(0, 0.9f, 3.1f));
        AddPost("Pots", Furnace.Pots(), 3, 1.4f);
        AddFurniture("Goods");
        foreach (var (pit, radius) in pits)
            for (var i = 0; i < 3; i++)
            {
                // The radius also serves as an angle in radians, which starts the three kilns of
                // each pit in a different direction. They follow each other by 0.55, about 32
                // degrees.
                var (sin, cos) = MathF.SinCos(radius + i * 0.55f);
                var outwards = new Vector2(sin, cos);
                // Lies beyond the uneven rim, which Dig moves by 18 % per unit of noise: for a
                // radius of 52 it is 62.4 + 7 = 69.4 m from the middle.
                var spot = pit + outwards * (radius * 1.2f + 7);
                // Drops spots that are taken or less than 8 m inside the edge of Open, so a pit
                // can end up with fewer than three kilns.
                if (!IsFree(spot, 5) || Open.Distance(spot) > -8) continue;
                // Negating both parts turns the kiln's front, where its light is, back towards the
                // pit.
                Shine("Kiln", spot, MathF.Atan2(-sin, -cos) * 180 / MathF.PI);
                AddSmoke(spot, 5.4f);
                // The first kiln gets pots and the second goods, 7 m back towards the pit and 3 m
                // sideways, as (cos, -sin) is at right angles to outwards. The third gets nothing.
                if (i < 2) Stand(i == 1 ? "Goods" : "Pots", spot - outwards * 7 + new Vector2(cos, -sin) * 3, chance.Next(360));
            }
    }

    void AddPlants()
    {
        for (var kind = 1; kind <= 3; kind++)
        {
            AddTree($"Maple {kind}", new Tree(kind + 12).Round(Leaf.Foliage, 5.6f + kind, 5.6f + kind * 0.5f, Color.White), 0.7f);
            AddTree($"Pine {kind}", new Tree(kind + 3).Pine(7.5f + kind), 0.7f);
        }
        AddTree("Old maple", new Tree(37).Spreading(11.5f, 14, Leaf.Blossom, new(1, 0.62f, 0.50f), new(1, 0.44f, 0.34f), isFine: true), 0.7f);
        foreach (var road in roads) Stand("Old maple", Spot(road, 26, 9.5f).At, 60, name: "Tree maple");
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        // Keeps the groves 3 m away from pits and off the hill, whose trees AddVillage sets. The
        // distant form is made from the mesh of the same kind, so the maples have to be registered
        // before.
        Plant("Maple", 3, 17.5f, point => ToPit(point) < 3 || UpHill(point) > 0 ? 0 : Groves(point),
            kind => Tree.Afar(place.Models[$"Maple {kind}"].Mesh!, one: 6));
        Plant("Pine", 3, 19, point => ToPit(point) < 3 || UpHill(point) > 0 ? 0 : 0.6f * Groves(point));
        AddBoulders(static corner => Color.Lerp(new(0.66f, 0.60f, 0.58f), Color.White, 0.5f + 0.5f * corner.Normal.Y));
        Sow("Grass", 6.4f, point => ToPit(point) < 2 ? 0 : Meadows(point));
        place.Model("Lilies", Meadow.Drift(9, 6, 0.72f, new(0.74f, 0.62f, 0.38f), new(1, 0.24f, 0.20f))).WithoutShadow();
        // Lilies need free ground near the arrival and a patch where the noise is above 0. The
        // offset of 20 reads another part of the noise than the fallen leaves do with 90, so the
        // two patterns differ.
        land.Scatter(1.7f, chance, point => IsFree(point, 0.5f)
            ? 0.5f * Welcome(point, 36) * Ease.Step(0, 0.14f, noise.Cloud(point.X / 7 + 20, point.Y / 7, 2)) : 0,
            point => Lay("Lilies", point, chance));
        AddFallenLeaves();
    }

    /// <summary>Adds houses and trees on the steps of the hill, and a pagoda that is seen from the gates.</summary>
    void AddVillage()
    {
        AddHouse("Cottage", House.Cottage(6.4f, 4.6f).Add(House.Windows(6.4f, 4.6f, 0.4f, 2.6f)), new(6.4f, 4, 4.6f));
        place.Model("Pagoda", Landmark.Pagoda(5, hasLight: true).Occlude(3, 0.55f)).WithBox(Solid.Building, new(0, 6, 0), new(10, 16, 10));
        Stand("Pagoda", hill.Middle, 270, 1.15f);
        Stand("Pagoda", new(-34, 3), 270, 1.3f);                                 // where the road bends, right before whoever comes down it
        // Turning by the golden angle while the distance grows with the square root spreads the
        // spots evenly. Starting at 2 keeps the middle clear for the pagoda: the first spot is
        // about 8 m out, the last about 38 m.
        for (var i = 2; i < 46; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MeshSketch.GoldenAngle);
            var at = hill.Middle + new Vector2(sin, cos) * (0.92f * hill.Radius * MathF.Sqrt(i / 46f));
            if (toRoad.At(at) < 5) continue;
            // Spots 9, 18, 27, 36 and 45 are for cottages. Of the others, multiples of 3 take Far
            // Pine 1, a remainder of 2 takes Far Maple 3, and a remainder of 1 stays empty.
            if (i % 9 == 0) Stand("Cottage", at, 270 + 30 * MathF.Sin(i), 1.1f);
            else if (i % 3 != 1) Stand($"Far {(i % 3 == 0 ? "Pine" : "Maple")} {i % 3 + 1}", at, 50 * i, 0.7f + 0.25f * cos * cos,
                name: "Wood on the hill");
            if (i % 12 == 0) AddSmoke(at, 4);
        }
    }

    /// <summary>Adds fallen maple leaves where players arrive.</summary>
    void AddFallenLeaves()
    {
        place.Model("Fallen leaves", Household.Fallen(0.9f, 12, new(0.86f, 0.24f, 0.10f), new(0.94f, 0.50f, 0.16f), new(0.70f, 0.16f, 0.10f),
            new(0.96f, 0.70f, 0.28f)).Scale(2, 1, 2)).WithoutShadow();
        // No leaves lie within 1 m of a pit or lower than 0.3 m above the water, where they would
        // sink into it.
        land.Scatter(2.7f, chance, point => ToPit(point) < 1 || land.At(point) < WaterHeight(point) + 0.3f ? 0
            : 0.75f * Welcome(point, 34) * Ease.Step(-0.15f, 0.25f, noise.Cloud(point.X / 8 + 90, point.Y / 8, 2)), point => Lay("Fallen leaves",
                point, chance));
    }

    /// <summary>
    /// Below 0 inside a pit, -52 in the middle of the one with radius 52. It uses the plain circles
    /// without the noise of Dig, so callers allow some metres of margin.
    /// </summary>
    static float ToPit(Vector2 point) => pits.Min(pit => Vector2.Distance(point, pit.Middle) - pit.Radius);

    protected override Color Soil(Vector2 point, float small)
    {
        var height = land.At(point);
        var patches = noise.Cloud(point.X / 34, point.Y / 34 + 50, 4);
        // The sign of the noise picks grass or red earth and its size the strength. Near 0 both
        // are close to dust, so no hard seam shows between them.
        var color = Color.Lerp(dust, patches > 0 ? dryGrass : redEarth, Math.Clamp(Math.Abs(patches) * 1.9f + small * 0.4f, 0, 1));
        // Layers of clay follow the height, one pair of dark and pale about every 2 * pi / 2.6 =
        // 2.4 m. They show in the pits and fade out by 3 m beyond the rim.
        var bed = MathF.Sin((height + 0.4f * small) * 2.6f);
        color = Color.Lerp(color, Color.Lerp(clay, pale, 0.5f + 0.5f * bed), Ease.Step(3, -2, ToPit(point) + 3 * small));
        // Fields change colour from terrace to terrace in turns of three: at 4.6 the fourth gives
        // 4 % 3 = 1, thus greens. Clay covers the first 30 to 40 % of each, which matches the
        // slopes that Dig makes there.
        var up = Terraces * UpHill(point);
        if (up > 0) color = Color.Lerp((int)(up + 0.4f * small) % 3 == 1 ? greens : (int)up % 3 == 2 ? dryGrass : millet, clay, Ease.Step(0.40f,
            0.30f, up % 1));
        // Comes last so that steep ground is red earth whatever was chosen before: it begins at a
        // slope of about 28 degrees and reaches 80 % at about 46.
        color = Color.Lerp(color, redEarth, 0.8f * Ease.Step(0.12f, 0.3f, 1 - land.Normal(point).Y + small * 0.04f));
        return color.WithAlpha(0);
    }
}
