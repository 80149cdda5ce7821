/*
 * Builds a square, level yard behind walls, with one gate on each side and wild ground up to a
 * ring of cliffs. Build shapes the land first, because later steps put things at height 0 or read
 * its slopes, and then adds walls, doors, yard and surroundings. The table of gates drives all
 * that exists once per people: banners, barriers, doors and the colours of the star. Away and
 * ToPath measure the square rings and the paths for both the shape and the colour of the ground,
 * so the two agree.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// A walled court where the peoples fight for points. Each has a gate of its own, which lets nobody else pass and is shut until the battle begins.
/// </summary>
sealed class Court() : Zone(2, new(-64), new(64))
{
    /// <summary>
    /// Half the side of the yard in metres, which is also the distance of each wall from the
    /// middle.
    /// </summary>
    const float Wall = 31;

    static readonly Area yard = new(-Wall, Wall, -Wall, Wall);

    /// <summary>The gates: their side, the layer of those who may pass, and the colour of their banners.</summary>
    static readonly (Vector2 Side, float Yaw, int Barrier, Color Banner)[] gates =
    [
        (new(0, 1), North, 18, new(0.26f, 0.46f, 0.72f)), (new(1, 0), East, 19, new(0.48f, 0.34f, 0.66f)),
        (new(0, -1), South, 20, new(0.62f, 0.20f, 0.18f)), (new(-1, 0), West, 21, new(0.50f, 0.44f, 0.37f)),
    ];

    readonly Noise noise = new(31);

    protected override float MapWidth => 150;

    /// <summary>
    /// Fine triangles, 0.04 m off at most, reach 14 m beyond the walls. From there the tolerance
    /// grows to 0.44 m at 22 m beyond.
    /// </summary>
    protected override float Tolerance(Vector2 point) => 0.04f + 0.4f * Ease.Step(Wall + 14, Wall + 22, Away(point));

    /// <summary>
    /// The larger of the two distances, so that points of equal value form a square like the walls:
    /// (31, 5) gives 31.
    /// </summary>
    static float Away(Vector2 point) => Math.Max(MathF.Abs(point.X), MathF.Abs(point.Y));

    /// <summary>Metres from the nearest of the paths that lead from the gates to the rocks.</summary>
    static float ToPath(Vector2 point) => Math.Min(MathF.Abs(point.X), MathF.Abs(point.Y)) - 3.5f;

    protected override Color Ground(Vector2 point)
    {
        var patches = noise.Cloud(point.X / 9, point.Y / 9, 4);
        // From 1 in the yard to 0 outside, over 20 cm at its edge. It is mixed in last, so slabs
        // cover grass, path and rock, and it is also returned as alpha.
        var paved = Ease.Step(0.1f, -0.1f, yard.Distance(point));
        var color = Color.Lerp(new(0.42f, 0.49f, 0.35f), new(0.58f, 0.58f, 0.42f), 0.5f + patches);
        color = Color.Lerp(color, new(0.63f, 0.56f, 0.44f), Ease.Step(0.6f, -0.4f, ToPath(point) + patches));
        color = Color.Lerp(color, new(0.56f, 0.57f, 0.55f), Ease.Step(0.12f, 0.3f, 1 - land.Normal(point).Y));
        var slabs = Color.Lerp(new(0.62f, 0.60f, 0.55f), new(0.52f, 0.53f, 0.46f), Math.Min(patches * 1.4f, 0.6f));
        return Color.Lerp(color, slabs, paved).WithAlpha(paved);
    }

    protected override void Build()
    {
        land.Shape((point, _) =>
        {
            // Rough ground starts 3 m beyond the wall and is full at 16 m. The second factor holds
            // it at 0 on the paths, so the ways out of the gates stay level.
            var wild = Ease.Step(Wall + 3, Wall + 16, Away(point)) * Ease.Step(0, 6, ToPath(point));
            // Cliffs begin about 53 m from the middle, moved by noise, and are full at 61 m. They
            // ignore the paths, so the way out of each gate ends at rock.
            var cliff = Ease.Step(64 - 11 - 4 * noise.Cloud(point.X / 12, point.Y / 12 + 9, 3), 64 - 3, Away(point));
            return wild * (1.5f + 2 * noise.Cloud(point.X / 18, point.Y / 18, 3))
                + cliff * (22 + 9 * noise.Cloud(point.X / 16, point.Y / 16, 3));
        });
        AddWalls();
        AddDoors();
        AddYard();
        AddSurroundings();
        AddLight(sun: "E0C49A", sky: "8C98AA", ground: "6B665C", mist: (50, 420));
    }

    void AddWalls()
    {
        AddWallModels();
        foreach (var (side, yaw, barrier, cloth) in gates)
        {
            // The side turned by a right angle, (0, 1) to (1, 0), so one set of offsets serves all
            // four walls.
            var along = new Vector2(side.Y, -side.X);
            place.Put("Gate", OnFloor(side * Wall), yaw);
            foreach (var aside in new[] { -25, -15, 15, 25 })
                place.Put("Wall", OnFloor(side * Wall + along * aside), yaw);
            // One tower per side is enough: each stands at the end of its own wall, and the four
            // sides together fill the four corners.
            place.Put("Tower", OnFloor(side * Wall + along * Wall));

            AddBanner($"Banner {barrier}", cloth);
            foreach (var aside in new[] { -6.5f, 6.5f })
                foreach (var depth in new[] { Wall - 6, Wall + 7 })
                    place.Put($"Banner {barrier}", OnFloor(side * depth + along * aside), yaw + 180);
            // Has a box but no mesh, so it blocks without being seen. It is 0.5 m wider than the
            // opening to leave no gap beside it, and its layer decides who passes.
            place.Model($"Barrier {barrier}").WithBox(barrier, new(0, 3, 0), new(Landmark.GateOpening + 0.5f, 8, 0.5f));
            place.Put($"Barrier {barrier}", OnFloor(side * Wall), yaw);
        }
    }

    void AddDoors()
    {
        AddDoorModel();
        // Doors carry the number of their barrier in their name. They are written into one layout
        // that is placed without an offset, so their positions are those of the yard itself.
        var doors = gates.Select(static gate => Door($"Door {gate.Barrier}", OnFloor(gate.Side * Wall), gate.Yaw));
        place.Layout("Battle", $"<CombatObjectManager><Object Name=\"AnimsParent\">{string.Concat(doors)}</Object></CombatObjectManager>");
        place.Put("Battle");
    }

    /// <summary>
    /// Map points have Y where the world has Z. Height 0 fits because the land is level inside the
    /// walls.
    /// </summary>
    static Vector3 OnFloor(Vector2 point) => new(point.X, 0, point.Y);

    /// <summary>Adds the stage in the middle, and things that fighters practise with.</summary>
    void AddYard()
    {
        // The box ends at -0.3 + 1.5 / 2 = 0.45 m, the height at which the star is laid on the
        // stage below.
        place.Model("Stage", Furniture.Stage(14).Occlude(1.5f, 0.5f))
            .WithBox(Solid.Ground, new(0, -0.3f, 0), new(14.4f, 1.5f, 14.4f));
        place.Put("Stage");
        place.Model("Star of the peoples", Mosaic.Star(5.6f, new(0.30f, 0.28f, 0.30f), [.. gates.Select(static gate => gate.Banner)]))
            .WithoutShadow();
        place.Put("Star of the peoples", new(0, 0.45f, 0));
        AddFurniture("Drum", "Rack", "Dummy", "Lion", "Lantern");
        AddTree("Pine 1", new Tree(4).Pine(9), 0.8f);
        AddTree("Blossom 1", new Tree(23).Round(Leaf.Blossom, 5.6f, 6.4f, Color.White), 0.6f);
        place.Model("Planter", Furniture.TreeBed(2.6f).Occlude(1, 0.5f))
            .WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(4.6f, 1.2f, 4.6f));

        // Each pair of signs stands for one quarter of the yard, so one set of distances furnishes
        // all four alike.
        foreach (var (x, z) in new[] { (1, 1), (1, -1), (-1, -1), (-1, 1) })
        {
            // Points back to the middle: for (1, 1) it is -135 degrees.
            var turn = MathF.Atan2(-x, -z) * 180 / MathF.PI;
            place.Put("Lion", OnFloor(new(x * 9.5f, z * 9.5f)), turn);
            place.Put("Lantern", OnFloor(new(x * 6.5f, z * 24)), z > 0 ? South : North);
            place.Put("Lantern", OnFloor(new(x * 24, z * 6.5f)), x > 0 ? West : East);
            place.Put("Planter", OnFloor(new(x * 21, z * 21)));
            // Equal signs mean one diagonal and unequal ones the other, so pines and blossoms face
            // their own kind across the yard.
            var (tree, scale) = x == z ? ("Pine 1", 0.8f) : ("Blossom 1", 0.95f);
            place.Put(tree, new(x * 21, 0.5f, z * 21), turn, scale, name: "Tree");
            place.Put("Rack", OnFloor(new(x * 13, z * 26)), z > 0 ? South : North);
            place.Put("Drum", OnFloor(new(x * 26.5f, z * 14)), x > 0 ? West : East);
            for (var i = 0; i < 3; i++)
                place.Put("Dummy", OnFloor(new(x * (13 + i * 2.2f), z * (13.5f - i * 1.2f))), turn);
        }
    }

    void AddSurroundings()
    {
        // A generator of its own with a fixed seed, so the surroundings come out the same at each
        // build.
        var chance = new Random(2);
        for (var kind = 1; kind <= 3; kind++)
            place.Model($"Mountain {kind}", Rock.Mountain(kind * 5, 70, 20).Occlude(12, 0.4f, 24)).WithoutShadow();
        // Mountains stand about 14 degrees apart, in turn 84 and 118 m out with up to 8 m more.
        // Those of the outer ring are 0.4 larger and fill the gaps of the inner one.
        for (var i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f * chance.NextSingle()) * MathF.Tau / 26);
            var away = 84 + i % 2 * 34 + 8 * chance.NextSingle();
            place.Put($"Mountain {chance.Next(3) + 1}", new(sin * away, -4, cos * away), chance.Next(360),
                0.7f + 0.7f * chance.NextSingle() + i % 2 * 0.4f);
        }

        AddTree("Bamboo 1", new Tree(41).Bamboo(7.5f), 1.2f);
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        for (var i = 0; i < 340; i++)
        {
            var point = new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * 108;
            // Leaves clear the first 6 m beyond the walls, the paths with 3 m beside them, and
            // slopes steeper than about 32 degrees. Of the 340 tries only the rest become plants.
            if (Away(point) < Wall + 6 || ToPath(point) < 3 || land.Normal(point).Y < 0.85f) continue;
            // Pine 1 is registered by AddYard, which therefore has to run before this method.
            if (i % 3 == 0) Stand("Grass", point, chance.Next(360));
            else Stand(i % 3 == 1 ? "Bamboo 1" : "Pine 1", point, chance.Next(360),
                0.7f + 0.4f * chance.NextSingle(), name: "Tree");
        }
    }
}
