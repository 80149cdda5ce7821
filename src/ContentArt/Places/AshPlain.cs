/*
 * Shapes, colours and furnishes an outland around pools and a stream of molten rock. ToLava, the
 * distance to that rock with noise on its edge, ties the parts together: Dig sinks the ground by
 * it, Barred closes it off, Soil darkens and lights it, and the plants keep away by it. Furnish
 * registers models and layouts by name before it places them, and the molten surfaces hang at the
 * fixed height Lava instead of following the dug ground.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The land below a burning mountain: black ash, pools of molten rock and dead trees. Smiths fetch their fire here.</summary>
sealed class AshPlain(int number = 19, int seed = 139, Weather? weather = null)
    : Outland(number, seed, Usual, new(4, -8), [new(-64, -26), new(-126, 6), new(-184, -8)],
    [new(64, 12), new(124, -12), new(184, 8)], [new(22, 58), new(-12, 126), new(6, 192)])
{
    /// <summary>Pools of molten rock, with their radius in metres.</summary>
    static readonly (Vector2 Middle, float Radius)[] pools =
        [(new(-70, 62), 17), (new(-140, 78), 13), (new(92, 84), 19), (new(-86, -98), 20), (new(70, -92), 15), (new(150, -72), 17),
            (new(-2, -126), 13), (new(-26, 26), 9)];

    /// <summary>The stream of molten rock from the mountain.</summary>
    static readonly Way stream = new(13, new(-26, 26), new(-62, 36), new(-92, 31), new(-118, 44), new(-146, 37), new(-168, 50));

    /// <summary>The place of the burning mountain, beyond the land.</summary>
    static readonly Vector3 mountain = new(480, -4, 112);

    /// <summary>
    /// The height of the molten surface. Dig puts the bed 1 below it and the crust 0.4 above it, so
    /// change these together.
    /// </summary>
    const float Lava = GateHeight - 1;

    static readonly Color
        ash = new(0.33f, 0.32f, 0.33f), cinder = new(0.20f, 0.19f, 0.20f), pale = new(0.52f, 0.50f, 0.48f), rust = new(0.42f, 0.30f, 0.25f),
        trodden = new(0.50f, 0.46f, 0.43f), glow = new(1, 0.46f, 0.14f), flame = new(1, 0.60f, 0.28f);

    protected override Sight[] Sights => [new("Slain dragon", 62, -13, IsFramed: false), new("Blade", 84, 16), new("Blade", 84, -16)];

    protected override Color Blades => dryBlades;

    protected override int PictureSize => 1152;

    /// <summary>
    /// In this initialiser the name means the constructor's parameter, in the members below the
    /// field. A null weather thus becomes AshenDay before SunTurn or SkyMaterial can read it.
    /// </summary>
    readonly Weather weather = weather ?? Weather.AshenDay;

    protected override Paints Paints => Paints.Ember;

    protected override Vector3 SunTurn => weather.SunTurn;

    protected override string SkyMaterial => weather.SkyMaterial;

    protected override Color Earth => trodden;

    protected override float Blooms => 0;

    protected override float Verges => 0.35f;

    protected override float Paving => 0;

    protected override Color StoneTint => new(0.42f, 0.44f, 0.48f);

    protected override string SmokeColor => "5C5250";

    protected override (MeshSketch Mesh, Vector3 Size) Shelter => (Camp.Tent(3, new(0.62f, 0.24f, 0.16f)), new(5, 4, 5));

    protected override string[] Belongings => ["Cart", "Stores", "Firewood", "Rack"];

    protected override float Floor(Vector2 point) => GateHeight + 1.8f * noise.Cloud(point.X / 46, point.Y / 46, 3);

    /// <summary>Metres to the nearest molten rock, below 0 in it.</summary>
    float ToLava(Vector2 point) =>
        Math.Min(pools.Min(pool => Vector2.Distance(point, pool.Middle) - pool.Radius), Way.ToEdge(point, stream))
            + 3 * noise.Cloud(point.X / 12, point.Y / 12, 2);

    /// <summary>
    /// Min throws on an empty sequence, so SightSpots needs at least one place before Soil runs.
    /// </summary>
    float ToBlade(Vector2 point) => SightSpots.Min(spot => Vector2.Distance(point, spot));

    /// <summary>The ground with a low crust around each pool, by which people see the fire from afar.</summary>
    protected override float Dig(Vector2 point, float height)
    {
        // Two blends, read from the outside in: from 26 metres the land keeps its height, from
        // there to 3 it eases to the crust at Lava + 0.4, and from 2 to -1.5 it drops to the bed
        // at Lava - 1.
        var away = ToLava(point);
        var rim = Ease.Mix(Lava + 0.4f, height, Ease.Step(3, 26, away));
        return Ease.Mix(Lava - 1, rim, Ease.Step(-1.5f, 2, away));
    }

    /// <summary>
    /// Begins at 2 metres, just where Dig starts to drop from the crust, and grows inwards: 0 at a
    /// distance of 2 or more, 5 at 3 metres inside.
    /// </summary>
    protected override float Barred(Vector2 point) => Math.Max(0, 2 - ToLava(point));

    protected override MeshSketch Mountain(int kind) =>
        Rock.Mountain(kind * 3 + 2, 88, 38).Paint(static corner => corner.Color * new Color(0.46f, 0.37f, 0.38f));

    /// <summary>
    /// Leaves out the common mountains within 260 metres of the burning one, which Furnish adds
    /// itself. A Vector2's Y holds the world's Z here.
    /// </summary>
    protected override float MountainSize(Vector2 point) => Vector2.Distance(point, new(mountain.X, mountain.Z)) < 260 ? 0 : 0.85f;

    protected override void Furnish()
    {
        AddLava();
        AddStream();
        AddBurningMountain(mountain, 235, 250);
        AddForges();
        PaveWithStones(Flagstones.Plates, new(0.62f, 0.54f, 0.50f), share: 0.9f, sunk: 0.04f);
        AddPlants();
        place.Layout("Embers", """
            <ParticleSystem Turn="-90 0 0" Rate="14" StartsFull="True" Shape="Box" BoxSize="40 40 0.3" Life="3 6"
                Speed="0.5 1.5" Unrest="1" Size="0.04 0.09" StartColor="FF9C52FF"/>
            """);
        // The ground in a pool is dug to GateHeight - 2, below the molten surface at GateHeight -
        // 1, so the height is set by hand to keep the embers above it.
        foreach (var spot in pools.Select(static pool => pool.Middle).Concat([new(-214, 0), new(214, 0), new(0, 214)]))
            place.Put("Embers", land.On(spot) with { Y = GateHeight });
        foreach (var spot in SightSpots)                                         // the ground still glows around the blades
        {
            SpillLight(spot, 10, glow.WithAlpha(0.6f));
            place.Put("Embers", land.On(spot));
        }
        AddLight(weather);
    }

    protected override void Build()
    {
        base.Build();
        LightDragon(weather);
    }

    void AddLava()
    {
        foreach (var (i, (middle, radius)) in pools.Index())
        {
            // The plate reaches 4 metres past the radius because noise moves the real edge in and
            // out; the raised crust covers the margin. A radius of 17 gives a plate 42 wide.
            var size = radius + 4;
            // Adding the pool's middle shifts the pattern by its place, so that the pools do not
            // all show the same piece of it.
            place.Model($"Lava {i + 1}", MeshSketch.Plate(2 * size,
                2 * size).Texture(corner => new((corner.Position.X + middle.X) / 16, (corner.Position.Z + middle.Y) / 16))
                .Cover(Volcano.Lava)).WithoutShadow();
            Light($"Lava {i + 1}", new(glow, 1.5f, radius + 16, 0.5f * radius), new Vector3(0, 1.2f, 0));
            // Hung at Lava, since the land here is the bed, a metre lower.
            Hang($"Lava {i + 1}", new(middle.X, Lava, middle.Y));
            AddSmoke(middle, 0.5f);
        }
    }

    void AddStream()
    {
        var (molten, spots) = (new MeshSketch(), stream.Every(7).ToArray());
        // Neighbouring quads ask Bank for the same two corners, so the ribbon has no gaps at
        // bends. The loop stops one short because each quad needs a next spot.
        for (var i = 0; i + 1 < spots.Length; i++) molten.Quad(Bank(i, -1), Bank(i + 1, -1), Bank(i + 1, 1), Bank(i, 1));
        // The texture is taken from world positions before Mirror flips the mesh; models are made
        // as seen in a mirror, and these points are given in world coordinates.
        place.Model("Lava stream", molten.Flat().Texture(static corner => new(corner.Position.X / 16,
            corner.Position.Z / 16)).Cover(Volcano.Lava).Mirror()).WithoutShadow();
        place.Put("Lava stream");
        foreach (var spot in stream.Every(16)) lamps.Add(new(spot.X, Lava + 1.5f, spot.Y), new(1.3f * glow.R, 1.3f * glow.G, 1.3f * glow.B), 22);

        Vector3 Bank(int number, int side)
        {
            // The direction runs from the spot before to the spot after, which evens out bends. At
            // both ends the index is clamped, so the one neighbour there decides.
            var along = Vector2.Normalize(spots[Math.Min(number + 1, spots.Length - 1)] - spots[Math.Max(number - 1, 0)]);
            // Like the pools' plates, the ribbon goes 4 metres beyond the edge on each side, under
            // the crust.
            var at = spots[number] + new Vector2(along.Y, -along.X) * (side * (stream.Width / 2 + 4));
            return new(at.X, Lava, at.Y);
        }
    }

    void AddForges()
    {
        place.Model("Kiln", Furnace.Kiln().Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0), new(5.6f, 6, 6.4f));
        Light("Kiln", new(new(1, 0.5f, 0.2f), 1.2f, 10, 1.3f), new Vector3(0, 0.9f, 3.1f));
        foreach (var (middle, radius) in pools)
        {
            var outwards = Vector2.Normalize(Middle - middle);
            // On the pool's side towards Middle, 11 metres past its radius: the pool of radius 9
            // gets its kiln 20 from its centre.
            var spot = middle + outwards * (radius + 11);
            // A pool without free room there gets no kiln, so there may be fewer kilns than pools.
            if (!IsFree(spot, 4)) continue;
            // With X first, Atan2 measures the turn from the Z axis: outwards (1, 0) gives 90
            // degrees.
            Shine("Kiln", spot, MathF.Atan2(outwards.X, outwards.Y) * 180 / MathF.PI);
            AddSmoke(spot, 5.4f);
        }
        AddPost("Beacon", Furnace.Beacon(), 1.5f, 4);
        Light("Beacon", new(flame, 2.2f, 16, 2.2f), new Vector3(0, 3.4f, 0));
        AddFlames(radius: 0.95f, "Beacon flames");
        foreach (var road in roads)
            foreach (var (ahead, aside) in new[] { (20f, 6.6f), (20, -8.8f), (38, 6), (38, -6) })
            {
                var (at, yaw) = Spot(road, ahead, aside);
                Shine("Beacon", at, yaw);
                // The flames are a thing of their own and must be put at each beacon separately,
                // raised to its top.
                place.Put("Beacon flames", land.On(at) + new Vector3(0, 3.1f, 0));
                SpillLight(at, 10, flame.WithAlpha(0.6f));
            }
        AddFlameBanner("Banner", new(0.24f, 0.065f, 0.05f));
        foreach (var road in roads)
            foreach (var (point, yaw) in road.Beside(44, road.Width / 2 + 1.4f, 30, road.Length - 40)) Stand("Banner", point, yaw);
    }

    void AddPlants()
    {
        // The names end in 1 to 3, and the Plant calls below pass the same 3; change the bound and
        // those counts together.
        for (var kind = 1; kind <= 3; kind++)
        {
            AddTree($"Dead tree {kind}", new Tree(kind + 50).Charred(6 + kind), 0.6f);
            place.Model($"Needle {kind}", Megalith.Stone(kind * 5,
                4 + 1.5f * kind).Paint(static corner => Color.Lerp(cinder, ash, 0.5f + 0.5f * corner.Normal.Y)).Occlude(2, 0.5f))
                .WithBox(Solid.Obstacle, new(0, 2, 0), new(1.6f, 5, 1.2f));
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.6f)).WithoutShadow();
        Plant("Dead tree", 3, 14, point => ToLava(point) < 3 ? 0 : 0.6f * Groves(point));
        // Needles crowd on the slope of the crust, the same 3 to 26 metres as in Dig: 0.6 at 10
        // metres, 0.15 at 40. Where Welcome is above 0 there are none.
        Plant("Needle", 3, 22, point => Welcome(point, 130) > 0 ? 0 : ToLava(point) is > 3 and < 26 ? 0.6f : 0.15f);
        AddBoulders(static corner => Color.Lerp(cinder, pale, 0.5f + 0.5f * corner.Normal.Y));
        Sow("Grass", 6, point => ToLava(point) < 8 ? 0 : 0.7f * Meadows(point));
    }

    protected override Color Soil(Vector2 point, float small)
    {
        var patches = noise.Cloud(point.X / 32, point.Y / 32 + 50, 4);
        // The sign of the noise picks pale or cinder and its size the amount, so near 0, where the
        // choice flips, little but ash shows. With small at 0, patches of 0.4 give 0.72 of pale,
        // and -0.4 as much cinder.
        var color = Color.Lerp(ash, patches > 0 ? pale : cinder, Math.Clamp(MathF.Abs(patches) * 1.8f + 0.3f * small, 0, 1));
        color = Color.Lerp(color, rust, Ease.Step(0.2f, 0.6f, small + patches));
        color = Color.Lerp(color, cinder, Ease.Step(7, 1, ToLava(point) + 2 * small));
        // The absolute value is near 0 only along the lines where the noise changes sign, which
        // makes thin cracks: full glow below 0.015, none above 0.05. They show within 6 metres of
        // molten rock or 66 of a sight, and are laid on after the dark crust so that it does not
        // cover them.
        var veins = MathF.Abs(noise.Cloud(point.X / 9 + 20, point.Y / 9, 2));
        color = Color.Lerp(color, glow, Ease.Step(0.05f, 0.015f, veins) * Math.Max(Ease.Step(6, 1, ToLava(point)),
            Ease.Step(66, 20, ToBlade(point))));
        // Comes last, so that steep ground is dark even over glowing cracks. The value is 0 on
        // flat land; apart from the noise, cinder begins at 0.16, a slope of about 33 degrees, and
        // is full at 0.34, about 49.
        return Color.Lerp(color, cinder, Ease.Step(0.16f, 0.34f, 1 - land.Normal(point).Y + small * 0.05f)).WithAlpha(0);
    }
}
