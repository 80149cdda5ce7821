/*
 * Describes one desert place to its base class, partly as values and functions of position
 * (height, soil colour, density of grass) and partly through Furnish, which fills the place.
 * Furnish and its helpers register models under names, and then stand, lay or scatter them by
 * these names. ToRiver and toRoad tie the parts together: ground, colours and plants all read
 * them, so the bed, its gravel and its growth stay in line. The helpers also share the generator
 * chance, so one more draw in an early helper changes what later ones get.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A desert of red rock: needles and tables, a dry river between them, and ropes with flags.</summary>
sealed partial class RedCanyon() : Outland(22, seed: 179, Usual, new(-4, -10), [new(-58, -30), new(-120, 10), new(-184, -4)],
    [new(62, 14), new(126, -14), new(184, 6)], [new(-22, 60), new(14, 130), new(-4, 192)])
{
    /// <summary>
    /// The third road's points pass from (-22, 60) to (14, 130) and so cross this line; Dig keeps
    /// the ground up there.
    /// </summary>
    static readonly Way river = new(15, new(-275, 96), new(-190, 74), new(-118, 56), new(-60, 62), new(30, 96), new(96, 62), new(150, 74),
        new(275, 110));

    /// <summary>Tables of rock that one walks around, with their size.</summary>
    static readonly (Vector2 At, float Size)[] tables =
        [(new(-84, 108), 1), (new(76, 128), 1.2f), (new(-90, -84), 1.3f), (new(70, -84), 0.9f), (new(140, -78), 1.2f), (new(-150, -90), 0.8f),
            (new(2, -110), 0.8f), (new(150, 30), 0.7f)];

    static readonly Color
        sand = new(0.68f, 0.55f, 0.43f), red = new(0.58f, 0.40f, 0.32f), pale = new(0.80f, 0.69f, 0.56f), scrub = new(0.50f, 0.46f, 0.35f),
        gravel = new(0.72f, 0.62f, 0.54f), trodden = new(0.74f, 0.63f, 0.51f);

    static readonly Color[] flags = [new(0.78f, 0.28f, 0.20f), new(0.92f, 0.76f, 0.40f), new(0.28f, 0.52f, 0.54f), new(0.92f, 0.88f, 0.78f)];

    protected override Sight[] Sights => [new("Span", 80, 0), new("Span", 84, 0), new("Span", 84, 0)];

    protected override Color Blades => dryBlades;

    protected override Paints Paints => Paints.Ember;

    protected override Vector3 SunTurn => new(43, 36, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="D8C4F08C" Tint="F08C78"/>""";

    protected override Color Earth => trodden;

    protected override float Paving => 0;

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (Camp.Tent(3, new(0.28f, 0.50f, 0.52f)), new(5, 4, 5));

    /// <summary>
    /// The name has to match the tree that AddPlants registers.
    /// </summary>
    protected override string Frame => "Old maple";

    /// <summary>Metres by which the ground's triangles may be off: few on the roads, whose slabs would sink into the sand otherwise.</summary>
    protected override float Tolerance(Vector2 point) => base.Tolerance(point) * (toRoad.At(point) < 0 && Welcome(point, 120) > 0 ? 0.2f : 1.75f);

    /// <summary>How densely flowers grow along the roads: many, as in the weeks after rain.</summary>
    protected override float Blooms => 0.75f;

    protected override Color[] Drifts { get; } = [new(1, 0.62f, 0.26f), new(0.76f, 0.52f, 1), new(1, 0.90f, 0.42f)];

    /// <summary>How much grass grows at a point, from 0 to 1: in patches, with sand and rubble between them.</summary>
    protected override float Sward(Vector2 point) => Ease.Step(-0.16f, 0.04f, noise.Cloud(point.X / 13 + 60, point.Y / 13 + 20, 3));

    protected override string[] Belongings => ["Cart", "Goods", "Firewood", "Stores"];

    /// <summary>
    /// Dividing the point by 50 stretches the noise into broad swells around the height of the
    /// gates.
    /// </summary>
    protected override float Floor(Vector2 point) => GateHeight + 1.8f * noise.Cloud(point.X / 50, point.Y / 50, 3);

    /// <summary>
    /// Metres to the river's edge, negative within the bed. The noise shifts the edge by a scale of
    /// 4 m, so that the banks wander instead of following the smooth line.
    /// </summary>
    float ToRiver(Vector2 point) => Way.ToEdge(point, river) + 4 * noise.Cloud(point.X / 20, point.Y / 20, 2);

    /// <summary>The ground of the dry river, low enough to walk through.</summary>
    protected override float Dig(Vector2 point, float height)
    {
        // The first step runs backwards, from 0 at 5 m outside the bank to 1 at 4 m inside it. The
        // second is 0 on a road and 1 from 10 m beside it, so the full 2.4 m are dug only away
        // from roads, and a road crosses the river on level ground.
        var bed = height - 2.4f * Ease.Step(5, -4, ToRiver(point)) * Ease.Step(0, 10, toRoad.At(point));
        // Each table stands on a low mound: 0.8 m high up to 10 times its size, gone at 20 times,
        // thus 12 m and 24 m for size 1.2. Max takes the strongest mound, so that neighbours don't
        // add up.
        return bed + 0.8f * tables.Max(table => 1 - Ease.Step(10 * table.Size, 20 * table.Size, Vector2.Distance(point, table.At)));
    }

    protected override MeshSketch Mountain(int kind) => Mountain(kind, triangles: 900);

    /// <summary>
    /// The same kind gives the same towers as in Mountain, only with fewer triangles, so near and
    /// far shapes agree.
    /// </summary>
    protected override MeshSketch FarMountain(int kind) => Mountain(kind, triangles: 280);

    static MeshSketch Mountain(int kind, int triangles)
    {
        // The remainder mixes the heights: kinds 0 to 4 give 50, 72, 94, 61 and 83. The side
        // towers below are shares of this height and keep their proportions.
        var high = 50 + 11 * (kind * 2 % 5);
        return new Sandstone(kind * 3 + 2, high, 9)
            .Add(0, 0, high, 24 - 2 * kind, taper: 0.3f + 0.06f * kind, wall: 7 * (kind % 3))
            .Add(29, 9, 0.62f * high, 14, wall: 5).Add(-27, -12, 0.46f * high, 16, wall: 4).Add(-8, 27, 0.80f * high, 9, taper: 0.5f)
            .Make(triangles, 1.8f);
    }

    protected override int ButtressKinds => 3;

    /// <summary>
    /// With a rising kind one side tower grows by 2 and the other shrinks by 3, which sets the
    /// outlines apart beyond what the seed does.
    /// </summary>
    protected override MeshSketch Buttress(int kind) => new Sandstone(kind * 11 + 1, ButtressHeight, 2.7f)
        .Add(0, -1, ButtressHeight, 4.2f, taper: 0.34f, wall: 3.4f).Add(7.6f, 1.2f, 0.40f * ButtressHeight + 2 * kind, 3, taper: 0.3f)
        .Add(-7.4f, 0.6f, 0.86f * ButtressHeight - 3 * kind, 3.2f, taper: 0.42f).Make(950, 0.5f);

    /// <summary>Adds an old watchtower at the gate, where traders hang their cloths, and ropes over the way.</summary>
    void AddOldPost()
    {
        place.Model("Old tower", Fortress.Watchtower(6, 1).Occlude(2, 0.5f))
            .WithBox(Solid.Building, new(0, 4, 0), new(Fortress.WatchSize, 12, Fortress.WatchSize));
        // A negative distance ahead lies behind the portal, and a negative one aside lies to the
        // right. Only the position is taken from the spot, so the 70 degrees don't follow the
        // road, unlike the turns below.
        Stand("Old tower", Spot(roads[0], -3, -23).At, 70, 0.9f, sunk: 0.8f);
        // The first row is written wholly in floats and so gives the array its type, to which the
        // whole numbers in the other rows convert.
        foreach (var (model, ahead, aside, turn, size) in new[]
        {
            ("Awning", -4f, -13.5f, 120f, 0.85f), ("Goods", 1, -12.5f, 20, 1),
            ("Standard 1", -14, -10.5f, 180, 1.4f), ("Standard 1", -14, 10.5f, 180, 1.4f), ("Standard 2", -9, -14.5f, 150, 1.2f),
            ("Standard 2", -9, 14.5f, 210, 1.2f), ("Tent", -3, 17, 250, 0.9f), ("Goods", 1, 14, 70, 1),
        })
            if (Spot(roads[0], ahead, aside) is var (at, yaw)) Stand(model, at, yaw + turn, size);
        HangFlags(Spot(roads[0], -8, -12).At, Spot(roads[0], -8, 12).At, 9, flags);
    }

    protected override void Furnish()
    {
        AddRocks();
        AddPost("Cairn", Trail.Cairn(4), 1.2f, 1.8f);
        Line("Cairn", 64, 1.4f, share: 0.6f);
        AddPlants();
        AddCaravan();
        // Has to follow AddCaravan, which registers the awning, tent, goods and standards that
        // this call stands up again.
        AddOldPost();
        PaveNearGates();
        AddDrift("E8A060", size: "0.08 0.14");
        AddLight(sun: "FFC084", sky: "948CB4", ground: "8C6458", mist: (70, 900), mistColor: "FCC8A0");
    }

    void AddRocks()
    {
        for (var kind = 1; kind <= 3; kind++)
            place.Model($"Table {kind}", Table(kind).Occlude(3, 0.5f)).WithHexagon(Solid.Building, 10, 16, 3);
        for (var kind = 1; kind <= 4; kind++)
        {
            // Kinds 1 to 4 are 6.6, 10.2, 13.8 and 17.4 high and 1.85 to 2.9 wide. AddNeedles
            // relies on the highest number being the greatest needle.
            var (high, wide) = (3 + 3.6f * kind, 1.5f + 0.35f * kind);
            place.Model($"Needle {kind}", new Sandstone(kind * 5, high, 1.5f)
                .Add(0, 0, high, wide, taper: kind % 2 == 0 ? 0.55f : 0.35f, lean: 0.3f * kind).Make(70 + 25 * kind, 0.3f).Occlude(2, 0.5f))
                .WithBox(Solid.Building, new(0, 3, 0), new(1.7f * wide, 9, 1.7f * wide));
        }
        place.Model("Scrub", new Tree(71).Bushes()).WithoutShadow();
        for (var kind = 1; kind <= 2; kind++) place.Model($"Rubble {kind}", Rock.Rubble(kind, new(0.96f, 0.78f, 0.66f))).WithoutShadow();
        foreach (var (i, (at, size)) in tables.Index())
        {
            // The index runs through the three kinds in turn, and 70 degrees more each time keep
            // tables of one kind from looking alike.
            Stand($"Table {i % 3 + 1}", at, i * 70, size, sunk: 0.6f);
            // Five steps of 1.26 radians make about one full turn, so the rubble rings the foot of
            // the table at 11 to 14 times its size. The pattern in the condition always matches
            // and only names the two values.
            for (var patch = 0; patch < 5; patch++)
                if (MathF.SinCos(patch * 1.26f + i) is var (sin, cos))
                    Lay($"Rubble {patch % 2 + 1}", at + new Vector2(sin, cos) * size * (11 + 3 * chance.NextSingle()), chance,
                        0.7f + 0.6f * chance.NextSingle());
        }
        foreach (var spot in SightSpots)
            for (var patch = 0; patch < 20; patch++)
            {
                // Steps of 2.4 radians, close to the golden angle, with a radius growing from 9 to
                // 28 m, spread the patches in a spiral without visible rows.
                var (sin, cos) = MathF.SinCos(patch * 2.4f);
                var at = spot + new Vector2(sin, cos) * (9 + patch);
                if (toRoad.At(at) > 1.5f) Lay(patch % 3 == 0 ? "Scrub" : $"Rubble {patch % 2 + 1}", at, chance, 0.5f + 0.8f * chance.NextSingle());
            }
        // Needles keep off the mounds that Dig raises, hence the same 20 times the size. The 10 m
        // of free ground cover a whole family, whose last needle stands 9.7 m out.
        land.Scatter(64, chance, point => IsFree(point, 10) && !IsKeptFree(point)
            && tables.All(table => Vector2.Distance(point, table.At) > 20 * table.Size) ? 0.7f : 0, AddNeedles);
        // A road 200 m long gets ropes at 40 and 86 m; one of 120 m or less gets none.
        foreach (var road in roads)
            for (var along = 40f; along < road.Length - 80; along += 46)
            {
                // The points a metre before and behind give the road's direction; its
                // perpendicular then sets the rope's ends 13 m apart.
                var way = Vector2.Normalize(road.At(along + 1) - road.At(along - 1));
                var aside = new Vector2(way.Y, -way.X) * 6.5f;
                HangFlags(road.At(along) - aside, road.At(along) + aside, 6.4f, flags);
            }
    }

    /// <summary>A table of rock from which towers have split off.</summary>
    static MeshSketch Table(int kind)
    {
        // Kinds 1 to 3 are 20, 25 and 30 high, while the main tower narrows from 7.2 to 6, so
        // higher tables are also slimmer.
        var high = 15 + 5 * kind;
        return new Sandstone(kind * 7, high, 2.6f)
            .Add(0, 0, high, 7.8f - 0.6f * kind, taper: 0.3f, wall: 2).Add(10.5f, 2, 0.72f * high, 3.6f, taper: 0.4f)
            .Add(-9, 4.5f, 0.44f * high, 4.6f, wall: 1).Add(-3, -9, 0.86f * high, 3, taper: 0.5f, lean: 1)
            .Make(1050, 0.45f);
    }

    /// <summary>
    /// Adds needles of rock as a family: a high one, and lesser ones beside it. Where players arrive a table stands instead, as needles are too plain
    /// for that.
    /// </summary>
    void AddNeedles(Vector2 point)
    {
        if (Welcome(point, 100) > 0)
        {
            Stand($"Table {chance.Next(3) + 1}", point, chance.Next(360), 0.5f, sunk: 0.5f);
            return;
        }
        var turn = chance.NextSingle() * MathF.Tau;
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * 2.2f);
            // The first needle stands in the middle, the others at 5.5, 7.6 and 9.7 m, each 2.2
            // radians further round.
            var at = point + new Vector2(sin, cos) * (i == 0 ? 0 : 3.4f + 2.1f * i);
            // Skips only this needle; the rest of the family is still tried, even if the high one
            // found no room.
            if (!IsFree(at, 3) || Array.Exists(place.Free, spot => Vector2.Distance(spot, at) < 6)) continue;
            Stand($"Needle {4 - i}", at, chance.Next(360), 0.8f + 0.55f * chance.NextSingle(), sunk: 0.5f);
            // Only the two greatest needles get rubble. The offset is at right angles to the
            // direction from the middle, so it lies beside the needle.
            if (i < 2) Lay($"Rubble {i + 1}", at + new Vector2(cos, -sin) * (3.2f - 0.4f * i), chance, 0.9f - 0.12f * i);
        }
    }

    /// <summary>Adds worn slabs through the arches, with sand between them.</summary>
    void PaveNearGates()
    {
        const int Kinds = 4;
        Color tint = new(0.74f, 0.84f, 0.96f);
        for (var kind = 1; kind <= Kinds; kind++)
            place.Model($"Slabs {kind}", Flagstones.Lay(Flagstones.Plates, kind, tint, left: 0.88f)).WithoutShadow();
        // The seed after the last near kind gives the far slabs a pattern of their own.
        place.Model("Far slabs", Flagstones.Lay(Flagstones.Plates, Kinds + 1, tint, isWhole: false, left: 0.92f)).WithoutShadow();
        Pave("Slabs", Kinds, Flagstones.Length, 1, "Far slabs", near: 38, sunk: -0.025f, reach: 104);
    }

    void AddPlants()
    {
        AddTree("Old maple", new Tree(37).Spreading(11.5f, 14, Leaf.Blossom, Color.White, new(1, 0.66f, 0.40f)), 0.7f);
        AddTree("Maple 1", new Tree(31).Round(Leaf.Foliage, 8.4f, 8.2f, Color.White), 0.7f);
        AddTree("Maple 2", new Tree(32).Round(Leaf.Blossom, 7, 7.6f, Color.White), 0.7f);            // golden in autumn
        // Maples stay out of the river bed. The far version is made from the registered mesh, so
        // both AddTree calls must come first, and the count of 2 must match their names.
        Plant("Maple", 2, 19, point => ToRiver(point) > 0 ? 0.10f + 0.6f * Groves(point) : 0,
            kind => Tree.Afar(place.Models[$"Maple {kind}"].Mesh!, one: 8));
        for (var kind = 1; kind <= 2; kind++) AddTree($"Pine {kind}", new Tree(kind + 3).Pine(6 + kind), 0.7f);
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        // Pines gather within 16 m of the bank; elsewhere, the bed included, they follow the
        // groves thinly.
        Plant("Pine", 2, 23, point => ToRiver(point) is > 0 and < 16 ? 0.5f : 0.2f * Groves(point));
        // Faces that look up stay white, those that look down take the full tint, and upright ones
        // get half of it.
        AddBoulders(static corner => Color.Lerp(new(0.70f, 0.60f, 0.56f), Color.White, 0.5f + 0.5f * corner.Normal.Y));
        AddDebris();
        Sow("Grass", 5.5f, point => ToRiver(point) is > -3 and < 12 ? 1.1f * Meadows(point) : 0.6f * Meadows(point));
    }

    /// <summary>Adds rubble, thorns and pebbles on the bald ground before the portals.</summary>
    void AddDebris()
    {
        place.Model("Pebbles", Rock.Stones(9).Scale(0.45f).Paint(static corner => corner.Color * new Color(0.80f, 0.74f, 0.70f))).WithoutShadow();
        land.Scatter(1.5f, chance,
            point => toRoad.At(point) is > -3.2f and < 2 && noise.At(point.X / 4, point.Y / 4 + 9) > 0 ? 0.25f * Welcome(point, 46) : 0,
            point => Lay("Pebbles", point, chance));
        // Debris fills the gaps that Sward leaves in the grass. The product of two draws favours
        // small pieces: sizes run from 0.18 to 0.58 but average 0.28.
        land.Scatter(4.4f, chance, point => IsFree(point, 0.8f) ? 0.2f * (1 - Sward(point)) * Welcome(point, 62) : 0,
            point => Lay(chance.Next(3) == 0 ? "Scrub" : $"Rubble {chance.Next(2) + 1}", point, chance,
                0.18f + 0.4f * chance.NextSingle() * chance.NextSingle()));
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 32, point.Y / 32 + 50, 4);
        // The sign of the noise chooses red or scrub and its size the strength, so both fade to
        // plain sand at zero and no seam shows. With patches at 0.3 and small at 0, the colour
        // goes 0.51 of the way to red.
        var color = Color.Lerp(sand, patches > 0 ? red : scrub, Math.Clamp(MathF.Abs(patches) * 1.7f + small * 0.3f, 0, 1));
        color = Color.Lerp(color, Color.Lerp(pale, red, Math.Clamp(0.5f + 1.6f * small, 0, 1)), 0.75f * (1 - Sward(point)));
        // Laid over the patches, gravel begins 1 m outside the bank and is full 3 m inside; the
        // small noise frays this edge.
        color = Color.Lerp(color, gravel, Ease.Step(1, -3, ToRiver(point) + 2 * small));
        // The bands depend on height, so they run level around a slope like layers of rock and
        // repeat about every 1.26 m; the small noise bends them.
        var beds = MathF.Sin((land.At(point) + 0.4f * small) * 5);
        // Comes last so that steep ground covers the other colours: the bands begin where the
        // normal's Y falls below 0.95, about 18 degrees, and are full at 0.8, about 37 degrees.
        return Color.Lerp(color, Color.Lerp(red, pale, 0.5f + 0.5f * beds), Ease.Step(0.05f, 0.2f, 1 - land.Normal(point).Y)).WithAlpha(0);
    }
}
