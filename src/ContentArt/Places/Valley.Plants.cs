/*
 * Plants the valley: AddPlants makes the models, sets the trees and petals that have fixed places,
 * then scatters the rest by density functions that give a share from 0 to 1 for a point. Most of
 * those ask IsFree first, which reads the fields filled by MeasureRoads, so that must have run
 * before. Weeds and Reeds leave it out, because they belong on ground that IsFree refuses. Draws
 * come from one seeded Random, so the valley is the same each time, but the order of the steps is
 * part of the result.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Trees, grass and stones.</summary>
sealed partial class Valley
{
    /// <summary>
    /// Shared by the planting steps: one draw more or less shifts every later plant. AddMountains
    /// uses a Random of its own, so changes there leave the plants in place.
    /// </summary>
    readonly Random chance = new(7);

    /// <summary>
    /// Hands the shared chance to the land, so scattering continues the same sequence as the fixed
    /// trees before it.
    /// </summary>
    void Scatter(float spacing, Func<Vector2, float> density, Action<Vector2> plant) =>
        land.Scatter(spacing, chance, density, plant);

    void AddPlants()
    {
        // Has to come first, since the steps below refer to these models by name.
        AddPlantModels();
        Stand("Blossom 1", Vector2.Zero, scale: 1.5f, sunk: -0.4f, name: "Wood of the square");
        foreach (var shade in shades) Stand($"Blossom {chance.Next(2) + 1}", shade, chance.Next(360), 1.1f, sunk: -0.3f,
            name: "Wood of the square");
        foreach (var shade in shades)
            for (var i = 0; i < 16; i++)
            {
                // Steps of 2.4 radians, about 137.5 degrees, spread the 16 tufts round the tree
                // without lining them up. They lie 2.9 to 4.9 m out, within the 5 m or so that
                // Paving leaves unpaved around each shade.
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                Lay(i % 3 == 0 ? "Flowers" : "Grass", shade + new Vector2(sin, cos) * (2.9f + 2 * chance.NextSingle()), chance);
            }
        foreach (var (i, tree) in welcomes.Index()) Stand($"Blossom {i % 2 + 1}", tree, 70 * i, 1.05f, sunk: -0.1f, name: "Wood of the square");
        AddFallenPetals();
        // The lotuses lie 0.01 above the fountain's water so that the two surfaces don't coincide.
        // Their x also serves to vary the turn: 96, -88 and 24 degrees.
        foreach (var (x, z, scale) in new[] { (1.2f, 0.5f, 0.55f), (-1.1f, 0.7f, 0.6f), (0.3f, 1.45f, 0.5f) })
            place.Put("Lotus", land.On(pool) + new Vector3(x, Fountain.WaterLevel + 0.01f, z), 80 * x, scale);
        foreach (var (point, _) in hallRoad.Beside(11, 11.5f, 52, 118)) Grow("Blossom", 2, point, 0.9f, 1.15f);
        foreach (var (x, z) in new[] { (49.5f, -125.5f), (37, -122), (44, -190), (26, -205), (-40, -112), (20, -118) })
            Grow("Blossom", 2, new(x, z), 0.95f, 1.25f);
        AddPetals();
        foreach (var (x, z) in new[] { (10f, -140f), (14, -172), (-62, -120), (17, -214), (-90, -186), (-14, -118) })
            Grow("Willow", 2, new(x, z), 0.95f, 1.2f);

        // Wild is exactly 0 until ToPeace passes 0, so the detailed pines stand up to that border
        // and the far models beyond it. The leaf trees below are chosen alike.
        Scatter(15.4f, point => IsFree(point, 3) ? Wood(point) : 0,
            point => Grow(Wild(point) == 0 ? "Pine" : "Far pine", 3, point, 0.75f, 1.35f));
        Scatter(14.2f, point => IsFree(point, 3) ? Grove(point) : 0,
            point => Grow(Wild(point) == 0 ? "Leaf tree" : "Far leaf tree", 3, point, 0.8f, 1.25f));
        Scatter(4.8f, point => IsFree(point, 2) ? Bamboo(point) : 0, point => Grow("Bamboo", 2, point, 0.8f, 1.2f));
        Scatter(32, point => IsFree(point, 2) && Vector2.Distance(point, meadow) > 30 ? 0.32f : 0,
            point => StandBoulders(point, 2, chance, IsFree));
        // About one patch in three has flowers. The margin of 0.3 m lets grass come much closer to
        // roads and walls than trees may.
        Scatter(9.2f, point => IsFree(point, 0.3f) ? Grass(point) : 0,
            point => Lay(chance.Next(3) == 0 ? "Flowers" : "Grass", point, chance));
        Scatter(7.2f, point => IsFree(point, 0.3f) ? Herbs(point) : 0, point => Lay("Clover", point, chance));
        // Within 5 m of an earth road the density is 0.22. Free ground further off falls through
        // to the second test and gets 0.02, provided it keeps 1 m from what is built.
        Scatter(11.4f, point => IsFree(point, 0) && toEarth.At(point) < 5 ? 0.22f : IsFree(point, 1) ? 0.02f : 0, point =>
            Lay("Stones", point, chance));
        AddCrops();
        Scatter(2, Weeds, point => Lay("Weeds", point, chance));
        Scatter(3.4f, Reeds, point => Lay("Reeds", point, chance));
        // AddLotus takes the lake's height without looking at the land, so both centres have to
        // lie over the lake.
        Scatter(5, point => Bump(point, new(-62, -182), 20) + Bump(point, new(-44, -140), 14), AddLotus);
    }

    /// <summary>Metres from one row of crops to the next.</summary>
    const float Furrow = 1.8f;

    /// <summary>
    /// Fields take turns by their index: even ones get barley, odd ones cabbage. Both models are
    /// squeezed to a fifth along z, so that each plant forms a strip along its row.
    /// </summary>
    void AddCrops()
    {
        place.Model("Cabbage", Meadow.Tufts(8, Leaf.Foliage, 3, 0.5f).Scale(0.5f, 1, 0.2f)).WithoutShadow();
        place.Model("Barley", Meadow.Tufts(9, Leaf.Reed, 4, 0.95f).Scale(0.75f, 1, 0.2f)).WithoutShadow();
        foreach (var (i, field) in fields.Index())
        {
            Stand("Dummy", new(field.West + 7, field.South + 5.4f), 160);
            // Starts at the first multiple of Furrow at least 0.8 m inside the field, to meet the
            // ridges that Ground paints: a southern edge at 11 gives 11.8 / 1.8 = 6.56, rounded up
            // to 7, so z = 12.6. Only x is jittered, which keeps plants on their ridge.
            for (var z = MathF.Ceiling((field.South + 0.8f) / Furrow) * Furrow; z < field.North - 0.8f; z += Furrow)
                for (var x = field.West + 1; x < field.East - 1; x += 2.2f)
                    Stand(i % 2 == 0 ? "Barley" : "Cabbage", new(x + 0.6f * chance.NextSingle(), z), 8 * chance.NextSingle(),
                        0.8f + 0.4f * chance.NextSingle());
        }
    }

    /// <summary>Adds fallen petals under the trees, and in drifts where the wind leaves them.</summary>
    void AddFallenPetals()
    {
        place.Model("Fallen petals", Meadow.Petals(4, 70, 1.7f)).WithoutShadow();
        foreach (var tree in new[] { welcomes[0], Vector2.Zero })
            for (var i = 0; i < 7; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                // Petals form a ring of 4.6 m round the tree at the origin, but a spiral from 1.6
                // to 4.9 m round the welcoming tree. The last offset shifts both patterns to one
                // side, as a drift.
                Stand("Fallen petals", tree + new Vector2(sin, cos) * (tree == Vector2.Zero ? 4.6f : 1.6f + 0.55f * i) + new Vector2(0.9f, 0.5f),
                    50 * i, 0.8f + 0.1f * (i % 4));
            }
        foreach (var (x, z) in new[] { (5.4f, 26.2f), (6.5f, 25.3f), (3.8f, 27.6f), (-1.6f, 23.4f), (-3.4f, 29.6f), (2.9f, 33.4f), (-2.6f, 34.8f),
            (4.6f, 21.8f), (3.6f, 37.5f), (-2.8f, 19.4f), (4.2f, 18.6f), (-5.4f, 21.2f), (6.8f, 20.6f) })
            Stand("Fallen petals", new(x, z), x * 40, 0.9f);
    }

    /// <summary>Adds petals in the wind.</summary>
    void AddPetals()
    {
        // The emitter starts full, so petals are in the air from the first moment. The quarter
        // turn given when it is placed lays its 34 by 26 box flat, 6 m above the ground.
        place.Layout("Petals", """
            <ParticleSystem Material="Petal.mat" Rate="9" StartsFull="True" Shape="Box" BoxSize="34 26 1" Life="9 13"
                Speed="0.3 0.6" Unrest="0.7" Facing="Tumbling" Size="0.06 0.10" Spin="-160 160" StartColor="FFB4C6FF"/>
            """);
        foreach (var (x, z) in new[] { (0f, 0f), (2, 31), (0, 60), (46, -134), (95, 0), (130, 0) })
            place.Put("Petals", land.On(new(x, z)) + new Vector3(0, 6, 0), new Vector3(90, 0, 0));
        ThrowPetals(TownHeight, new(-4.4f, 50), new(4.6f, 52.4f), new(-4.8f, 57.6f), new(4.8f, 60.4f));
        place.Layout("Gust of petals", """
            <ParticleSystem Material="Petal.mat" Rate="5" Burst="70" Duration="6.5" Shape="Box" BoxSize="9 3.4 5" Life="4.5 7"
                Speed="2 4.2" Unrest="1.1" Gravity="0.012" Facing="Tumbling" Size="0.05 0.09" Spin="-320 320" StartColor="FFB0C4FF"/>
            """);
        foreach (var (x, z) in new[] { (-9f, 16f), (-7, -12) })
            place.Put("Gust of petals", land.On(new(x, z)) + new Vector3(0, 2.4f, 0), new Vector3(-6, 70, 0));
    }

    /// <summary>
    /// Grow builds names from a kind and a number counted from 1, so the numbers here must cover
    /// the count its callers pass: three for pines and leaf trees, two for blossoms, willows and
    /// bamboo.
    /// </summary>
    void AddPlantModels()
    {
        for (var kind = 1; kind <= 3; kind++)
        {
            AddTree($"Pine {kind}", new Tree(kind).Pine(8.5f + kind), 0.8f);
            // Takes the same seed and height as the near pine, so the two models of a kind
            // correspond. The far leaf tree is likewise derived from the near one's crown.
            AddTree($"Far pine {kind}", new Tree(kind).Pine(8.5f + kind, isFar: true), 0.8f);
            var tint = kind == 3 ? new(1, 0.93f, 0.74f) : Color.White;
            var crown = new Tree(kind + 10).Round(Leaf.Foliage, 6.5f + kind, 6 + kind * 0.5f, tint);
            AddTree($"Leaf tree {kind}", crown, 0.7f);
            AddTree($"Far leaf tree {kind}", Tree.Afar(crown, one: 3), 0.7f);
        }
        for (var kind = 1; kind <= 2; kind++)
        {
            AddTree($"Blossom {kind}", new Tree(kind + 20).Cherry(5.6f, 6.4f), 0.6f);
            // Looks the model up by name, so it must follow the AddTree that makes it.
            place.Models[$"Blossom {kind}"].WithCanopy();                        // they stand where people talk
            AddTree($"Willow {kind}", new Tree(kind + 30).Willow(8.5f), 0.8f);
            AddTree($"Bamboo {kind}", new Tree(kind + 40).Bamboo(7.5f), 1.2f);
            place.Model($"Boulder {kind}", Rock.Boulder(kind))
                .WithBox(Solid.Obstacle, new(0, 0.4f, 0), new(1.5f, 1.5f, 1.5f));
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 10, 0.5f)).WithoutShadow();
        place.Model("Flowers", Meadow.Tufts(2, Leaf.Flowers, 8, 0.5f)).WithoutShadow();
        place.Model("Clover", Meadow.Tufts(5, Leaf.Clover, 11, 0.32f)).WithoutShadow();
        place.Model("Stones", Rock.Stones(3)).WithoutShadow();
        place.Model("Weeds", Meadow.Tufts(4, Leaf.Grass, 5, 0.26f).Scale(0.45f, 1, 0.45f)).WithoutShadow();
        place.Model("Reeds", Meadow.Tufts(3, Leaf.Reed, 5, 1.7f)).WithoutShadow();
        place.Model("Lotus", Meadow.Lotus()).WithoutShadow();
    }

    /// <summary>
    /// Plants one of several kinds of a tree. The game hides everything called a tree 100 metres away; trees that make the view from afar are called
    /// wood.
    /// </summary>
    void Grow(string tree, int kinds, Vector2 point, float smallest, float largest) =>
        Stand($"{tree} {chance.Next(kinds) + 1}", point, chance.Next(360),
            smallest + (largest - smallest) * chance.NextSingle(),
            name: tree is "Bamboo" or "Leaf tree" or "Far leaf tree" ? $"Tree {tree}" : $"Wood {tree}");

    void AddLotus(Vector2 point)
    {
        // Scale is drawn before the turn; folding it into the call below would swap the two draws
        // and change the lotuses.
        var scale = 0.8f + 0.6f * chance.NextSingle();
        place.Put("Lotus", new(point.X, LakeHeight + 0.03f, point.Y), chance.Next(360), scale);
    }

    /// <summary>Whether nothing is built, paved or flooded within some metres.</summary>
    bool IsFree(Vector2 point, float distance) =>
        toPaving.At(point) > distance && toEarth.At(point) > distance * 0.6f
        && land.At(point) > Water(point).Surface + 0.5f && land.Normal(point).Y > 0.8f
        && Vector2.Distance(point, pagodaHill) > 10 && fields.All(field => field.Distance(point) > distance)
        && houses.All(house => Vector2.Distance(point, new(house.X, house.Z)) > 7 + distance)
        && wall.All(piece => ToLine(point, piece.From, piece.To) > 2 + distance);

    /// <summary>Metres to a line that runs along x or z.</summary>
    static float ToLine(Vector2 point, Vector2 from, Vector2 to)
    {
        // Sorting the corners lets a line be given from either end. The area has no width, so from
        // (5, 0) to (5, 10) the point (8, 4) is 3 m away. A slanting line would be measured to the
        // box around it.
        var (low, high) = (Vector2.Min(from, to), Vector2.Max(from, to));
        return new Area(low.X, high.X, low.Y, high.Y).Distance(point);
    }

    /// <summary>
    /// Rises from 0 to 1 over the first 25 m. Callers compare it with exactly 0 to choose between
    /// near and far models.
    /// </summary>
    static float Wild(Vector2 point) => Ease.Step(0, 25, ToPeace(point));

    /// <summary>How many pines grow at a point, from 0 to 1: woods on the outer hills, single ones elsewhere.</summary>
    float Wood(Vector2 point) =>
        Wild(point) * Math.Clamp(0.55f + 0.9f * noise.Cloud(point.X / 50, point.Y / 50 + 9, 2), 0.1f, 0.75f)
        + 0.5f * Bump(point, pagodaHill, 44) + 0.5f * Ease.Step(-225, -258, point.Y) + Garden(point) * 0.05f;

    /// <summary>
    /// Leaf trees stand thinly, at 0.15, in the wild and in groves within the garden, where noise
    /// of 0.4 gives 0.33. Noise below about -0.07 leaves clearings.
    /// </summary>
    float Grove(Vector2 point)
    {
        var groves = Math.Clamp(0.7f * noise.Cloud(point.X / 40 + 7, point.Y / 40, 2) + 0.05f, 0, 0.5f);
        return Wild(point) * 0.15f + Garden(point) * groves;
    }

    /// <summary>
    /// The three centres lie at least 168 m apart, far more than the size of any stand, so the sum
    /// doesn't pile them up.
    /// </summary>
    static float Bamboo(Vector2 point) =>
        0.75f * Bump(point, new(-156, -20), 34) + 0.75f * Bump(point, new(156, 112), 30)
        + 0.6f * Bump(point, new(-70, 124), 22);

    /// <summary>How much a point belongs to the open land inside the walls, without the meadow, from 0 to 1.</summary>
    static float Garden(Vector2 point) =>
        Ease.Step(0, -8, town.Distance(point)) * Ease.Step(46, 60, Vector2.Distance(point, meadow));

    /// <summary>How much grass grows at a point, from 0 to 1: most on the meadow and around the lake, patches elsewhere.</summary>
    float Grass(Vector2 point)
    {
        // Taking the greatest instead of a sum keeps the density within 1 where meadow, lake and
        // garden meet. The floor of 0.1 leaves a little grass anywhere: garden ground far from
        // both, with noise 0, gets 0.4 * 0.6 = 0.24.
        var thick = Math.Max(Bump(point, meadow, 95), Math.Max(0.8f * Bump(point, lake, 95), 0.1f + 0.3f * Garden(point)));
        return thick * Math.Clamp(0.6f + 0.9f * noise.Cloud(point.X / 12, point.Y / 12 + 80, 2), 0.2f, 1);
    }

    /// <summary>How much clover grows at a point, from 0 to 1: in drifts, where the ground is painted dark.</summary>
    float Herbs(Vector2 point) =>
        Math.Max(Garden(point), Bump(point, meadow, 75)) * 0.7f * Ease.Step(0.12f, 0.4f, noise.Cloud(point.X / 15 + 70, point.Y / 15, 3));

    /// <summary>
    /// How many weeds grow at a point, from 0 to 1: at walls, around things on the square, and along its edge, where nobody treads.
    /// </summary>
    float Weeds(Vector2 point)
    {
        // The local wall is the distance to the nearest house and hides the town wall that IsFree
        // reads.
        var (wall, inside) = (toHouse.At(point), -toPaving.At(point));
        // And binds before or: the strip within 5 m of x = 0 stays clear, and so does the one
        // along z = 0, but only on its eastern side. (8, 2) gets no weeds, while (-8, 2) goes on
        // to the tests below.
        if (MathF.Abs(point.X) < 5 || MathF.Abs(point.Y) < 5 && point.X > 5) return 0;
        var atWall = wall is > 0.3f and < 2 ? 0.4f : 0;
        // This is the noise that Ground calls small, so weeds come up where the pavement is
        // painted mossy and overgrown.
        var atEdge = inside is > -0.5f and < 2.5f ? 0.35f * Ease.Step(-0.1f, 0.5f, noise.Cloud(point.X / 7, point.Y / 7 + 20, 3))
            : 0;
        return Math.Max(atWall, atEdge);
    }

    float Reeds(Vector2 point)
    {
        // Positive under water. Reeds stand from 0.25 m above the waterline to 0.45 m below it,
        // and only where the noise is positive, which breaks the shore into clumps.
        var depth = Water(point).Surface - land.At(point);
        return depth is > -0.25f and < 0.45f
            ? Math.Clamp(noise.Cloud(point.X / 14 + 4, point.Y / 14, 2) * 1.5f, 0, 0.7f) : 0;
    }
}
