/*
 * Dresses the land before the castle in three separate steps: AddField for camp, battlefield and
 * causeway, AddMountains for the horizon and AddPlants for trees, stones and grass. Some things
 * stand at fixed places; the rest go through Scatter, which sets the density to 0 wherever IsFree
 * says no. Kinds, turns and sizes come from the shared chance, so adding or reordering draws
 * changes what follows. Models are numbered from 1, which is why a random kind is Next(2) + 1.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The land before the castle: the attackers' camp, the field, mountains and plants.</summary>
sealed partial class Castle
{
    void AddField()
    {
        place.Model("Tent", Camp.Tent(4.4f, red).Occlude(1.5f, 0.4f))
            .WithBox(Solid.Building, new(0, 2, 0), new(6.8f, 5, 6.8f));
        place.Model("Small tent", Camp.Tent(2.8f, ochre).Occlude(1.5f, 0.4f))
            .WithBox(Solid.Building, new(0, 1.5f, 0), new(4.4f, 4, 4.4f));
        place.Model("Stakes", Camp.Stakes()).WithBox(Solid.Obstacle, new(0, 0.8f, 0), new(4, 1.8f, 1.2f));

        for (var i = 0; i < 20; i++)
        {
            // Twenty spots, 18 degrees apart and beginning at 9, form a ring whose radius varies
            // by up to 2. The yaw below repeats the angle and adds 180, so tents face the middle:
            // the first stands at 9 and is turned 189.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 20);
            var point = camp + new Vector2(sin, cos) * (CampRadius - 8 - i % 3);
            if (campWay.Nearest(point, 20).Distance < 9 || campRoad.Distance(point) < 3) continue;
            Stand(i % 4 == 1 ? "Tent" : "Small tent", point, i * 18 + 9 + 180);
        }
        // The remainder keeps the sign of x, so yaws here are negative: -100 gives -200.
        foreach (var (x, z) in new[] { (-100f, -360f), (-92, -392), (-60, -398), (-52, -372) })
            Stand("Tent", new(x, z), 20 * x % 360);
        foreach (var (x, z) in new[] { (-80f, -366f), (-66, -384), (-84, -384) }) Stand("Brazier", new(x, z));
        foreach (var (x, z) in new[] { (-70f, -356f), (-62, -352), (-88, -372), (-40, -334), (-54, -334) })
            Stand("Banner", new(x, z), South);

        LineWays();

        // Things that the last siege has left.
        AddFurniture("Cart", "Firewood");
        for (var kind = 1; kind <= 2; kind++) place.Model($"Arrows {kind}", Camp.Arrows(kind)).WithoutShadow();
        Scatter(7, point => field.Distance(point) < -4 && point.Y > -190 ? 0.25f : 0,
            point => Stand($"Arrows {chance.Next(2) + 1}", point, chance.Next(360)));
        // A roll of nearly 90 degrees lays the cart on its side, and the lift of 0.7 keeps it from
        // sinking halfway into the ground.
        foreach (var (x, z, yaw, roll) in new[] { (-34f, -150f, 40f, 78f), (46, -164, 200, -74), (-78, -128, 120, 80), (88, -138, 300, 76) })
            place.Put("Cart", land.On(new(x, z)) + new Vector3(0, 0.7f, 0), new Vector3(0, yaw, roll));
        // Sunk by 0.4 and tilted, with lean and yaw derived from x so that no two look alike: -22
        // leans by 12 degrees, 70 by 23.
        foreach (var (x, z) in new[] { (-22f, -134f), (30, -146), (-58, -170), (70, -152), (14, -182) })
            place.Put("Banner", land.On(new(x, z)) - new Vector3(0, 0.4f, 0), new Vector3(16 + x % 9, x * 9 % 360, 12));

        // Eight on each side, from x 20 to 107.5. The sines bend the row by up to 5 and the yaw by
        // up to 14 degrees; side inside the sine keeps the halves from mirroring each other.
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 8; i++)
                Stand("Stakes", new(side * (20 + i * 12.5f), -112 - 5 * MathF.Sin(i * 1.9f + side)),
                    14 * MathF.Sin(i * 2.7f) + South);

        for (var kind = 1; kind <= 2; kind++)
        {
            AddPost($"Mantlet {kind}", Siegecraft.Mantlet(kind), 2.4f, 2.4f);
            place.Model($"Spoils {kind}", Siegecraft.Spoils(kind)).WithoutShadow();
        }
        foreach (var (i, (x, z, yaw)) in mantlets.Index()) Stand($"Mantlet {i % 2 + 1}", new(x, z), yaw);
        AddCauseway();
        AddPuddles();
        var heaps = 0;
        Scatter(12, point => field.Distance(point) < -6 && point.Y > -165 ? 0.4f : 0, point =>
        {
            // Both draws come before the test, so spots that stay empty use up as many numbers as
            // those that get a heap.
            var (kind, yaw) = (chance.Next(2) + 1, chance.Next(360));
            if (heaps++ % 2 == 0) Stand($"Spoils {kind}", point, yaw);                  // the storm lays more of them where it is fought
        });
    }

    /// <summary>Adds banners on both sides of the ways from the camp to each gate.</summary>
    void LineWays()
    {
        const float apart = 24, beside = 4.6f, room = 5;
        foreach (var way in new[] { campWay, westWay, eastWay, wardWay })
            for (var along = apart; along < way.Length - apart / 2; along += apart)
            {
                var (at, ahead) = (way.At(along), Vector2.Normalize(way.At(along + 1) - way.At(along - 1)));
                foreach (var side in new[] { -1, 1 })
                {
                    // (ahead.Y, -ahead.X) points to the right of the way: heading north, (0, 1),
                    // it gives (1, 0), east. The banner stands 4.6 beyond the way's edge.
                    var point = at + new Vector2(ahead.Y, -ahead.X) * side * (way.Width / 2 + beside);
                    // Keeps banners out of the river and the camp. The tests on mouth and gates
                    // compare z alone, so they clear a strip across the whole width of the land,
                    // 10 to each side of a gate.
                    if (toRiver.At(point) > room && Vector2.Distance(point, camp) > CampRadius && MathF.Abs(point.Y - mouth.Y) > room
                        && site.Gates.All(gate => MathF.Abs(point.Y - gate.Z) > 2 * room))
                        Stand("Banner", point, MathF.Atan2(ahead.X, ahead.Y) * 180 / MathF.PI + South);
                }
            }
    }

    /// <summary>Adds the broken kerbs of the causeway, and stakes in the trenches beside it.</summary>
    void AddCauseway()
    {
        const int kinds = 3;
        // Both the size of the model and the step of the loop, so that neighbouring kerbs meet.
        const float length = 3.9f;
        var trodden = new Vector2(HalfCauseway, -132);                       // where riders and carts leave the way
        for (var kind = 1; kind <= kinds; kind++) place.Model($"Kerb {kind}", Siegecraft.Kerb(length, kind).Occlude(0.5f, 0.4f));
        foreach (var side in new[] { -1, 1 })
        {
            // Draws of 0 to 2 leave a gap, three in ten. The others, 3 to 9, also choose the
            // model: 3, 6 and 9 give Kerb 1, 4 and 7 give Kerb 2, 5 and 8 give Kerb 3.
            for (var z = CausewaySouth + 4; z < CausewayNorth + 6; z += length)
                if (chance.Next(10) is > 2 and var kind)
                {
                    var (at, yaw) = (new Vector2(side * (HalfCauseway - 0.2f), z), side * 90 + chance.Next(-4, 5));
                    if (Vector2.Distance(at, trodden) > 6) Stand($"Kerb {kind % kinds + 1}", at, yaw);
                }
            // Negating both x and yaw mirrors the stakes to the other trench.
            foreach (var (x, z, yaw) in new[] { (21.4f, -138.8f, 190f), (28, -137, 172), (14, -158, 165), (24, -163, 200),
                (33, -160, 176) }) Stand("Stakes", new(side * x, z), side * yaw);
        }
    }

    /// <summary>Adds puddles where slabs of the causeway are missing; they mirror the burning gate.</summary>
    void AddPuddles() => AddPuddles(new(-6, 6, -158, -114), height: 0.035f, point =>
        Ease.Step(0.16f, 0.30f, noise.Cloud(point.X / 5 + 31, point.Y / 8 + 4, 3)) * Ease.Step(0, 1, 5.6f - MathF.Abs(point.X))
            * Ease.Step(-157.6f, -156, point.Y) * Ease.Step(-114.4f, -116, point.Y));

    /// <summary>The places of mantlets, as cover for archers, on both sides of the way to the gate.</summary>
    static readonly (float X, float Z, float Yaw)[] mantlets =
    [
        (-16, -122, 6), (-23, -118, -8), (-31, -124, 4), (-43, -119, 12), (-56, -125, -6), (17, -119, -6), (25, -123, 8),
            (34, -118, -4), (48, -124, -14),
    ];

    void AddMountains()
    {
        Color evening = new(1, 0.78f, 0.64f);
        for (var kind = 0; kind < RangePainter.Kinds; kind++) place.Model($"Mountain {kind + 1}", RangePainter.Stand(kind, evening)).WithoutShadow();
        // highest behind the hall
        AddRanges("Mountain", RangePainter.Kinds, chance, static point => 1.1f + 0.3f * Ease.Step(100, 300, point.Y));
    }

    /// <summary>The places of trees to the east of the middle; the west is alike.</summary>
    static readonly (float X, float Z)[]
        blossoms =
        [
            (20, 104), (28, 92), (30, 68), (40, 60), (36, 110), (74, 74), (14, 66), (46, 168), (36, 166), (28, 190),
        ],
        pines = [(36, -4), (60, -10), (86, -24), (54, 30), (110, -40), (112, 40), (46, 216), (24, 232)];

    /// <summary>
    /// Expects two models named after the tree with 1 and 2. Sizes run from 0.8 to 1.2.
    /// </summary>
    void Grow(string tree, Vector2 point) => Stand($"{tree} {chance.Next(2) + 1}", point, chance.Next(360),
        0.8f + 0.4f * chance.NextSingle(), name: $"Tree {tree}");

    /// <summary>
    /// Plants something on a net of spots, each with a chance from 0 to 1, but not on ways, in water or on cliffs.
    /// </summary>
    void Scatter(float spacing, Func<Vector2, float> density, Action<Vector2> plant) =>
        land.Scatter(spacing, chance, point => IsFree(point) ? density(point) : 0, plant);

    /// <summary>
    /// A normal with Y of 0.78 belongs to a slope of about 39 degrees; steeper ground stays bare.
    /// </summary>
    bool IsFree(Vector2 point) =>
        toWay.At(point) > 1.2f && toRiver.At(point) > 1.5f && land.Normal(point).Y > 0.78f;

    void AddPlants()
    {
        for (var kind = 1; kind <= 2; kind++)
        {
            AddTree($"Pine {kind}", new Tree(kind).Pine(8.5f + kind), 0.8f);
            place.Model($"High pine {kind}", new Tree(kind).Pine(8.5f + kind)).WithoutShadow();
            AddTree($"Blossom {kind}", new Tree(kind + 20).Round(Leaf.Blossom, 5.6f, 6.4f, Color.White), 0.6f);
            place.Model($"Boulder {kind}", Rock.Boulder(kind))
                .WithBox(Solid.Obstacle, new(0, 0.4f, 0), new(1.5f, 1.5f, 1.5f));
        }
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        // These go straight to Grow and past IsFree, so both a spot and its mirror image have to
        // be clear of ways and water.
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var (x, z) in blossoms) Grow("Blossom", new(side * x, z));
            foreach (var (x, z) in pines) Grow("Pine", new(side * x, z));
        }

        // Nobody comes near the trees on the cliffs, so they stop nobody and throw no shadow. They are seen from everywhere.
        Scatter(9, point => ToOpen(point) is > 2 and < 45 ? 0.45f : 0, point =>
            Stand($"High pine {chance.Next(2) + 1}", point, chance.Next(360), 0.7f + 0.5f * chance.NextSingle(),
                name: "Wood"));
        // ToOpen is negative inside the open land, so this is a strip 3 wide along its edge,
        // broken for 18 to each side of the outer wall.
        Scatter(9, point => ToOpen(point) is > -3 and < 0 && MathF.Abs(point.Y - OuterWall) > 18 ? 0.55f : 0,
            point => Grow("Pine", point));
        Scatter(26, point => ToOpen(point) is < -4 and > -22 && point.Y < -150 ? 0.5f : 0, point =>
            Stand($"Boulder {chance.Next(2) + 1}", point, chance.Next(360), 0.7f + 0.9f * chance.NextSingle(),
                sunk: 0.2f));
        // Density starts at 0.25 where the noise is 0 and meets its cap of 0.8 at a noise of 0.5.
        // Trampled then thins it, down to nothing at 1, and paved ground keeps a margin of 1.
        Scatter(4.9f, point => ToOpen(point) < 0 && point.Y < HallWall - 10
            && paved.Min(area => area.Distance(point)) > 1
            ? Math.Clamp(0.25f + 1.1f * noise.Cloud(point.X / 13, point.Y / 13 + 80, 2), 0, 0.8f) * (1 - Trampled(point)) : 0, point =>
            Stand("Grass", point, chance.Next(360), 0.7f + 0.6f * chance.NextSingle()));
    }
}
