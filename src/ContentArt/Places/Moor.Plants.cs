/*
 * Dresses the moor beyond the town: hills and mountains at the rim, a stone circle, and plants and
 * boulders scattered over the land. Each group first adds its models by name and then places them,
 * mostly through Scatter, which gets one function for the density at a point and another that
 * places something there. The densities read land, toWet and toRoad, so ShapeLand has to run
 * first. Placement shares the random source chance, so one more draw or another order changes
 * whatever is placed afterwards.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Trees, heather and reeds, old stones, and the rock around everything.</summary>
sealed partial class Moor
{
    /// <summary>
    /// The middle of the stone ring. IsFree keeps 18 metres around it clear, which covers the
    /// ring's radius of 15.
    /// </summary>
    static readonly Vector2 circle = new(-194, 62);

    void AddRim()
    {
        const int Kinds = RangePainter.Kinds;
        // The border takes the same Cliffs that ShapeLand adds to the ground, so both leave the
        // ways out open.
        place.Model("Border").WithBorder(land, Cliffs);
        place.Put("Border");
        AddFarGates((0, -262, North), (-264, 20.5f, East), (264, 10.8f, West));
        for (var kind = 0; kind < Kinds; kind++)
        {
            // Numbered from 1, up to the count that Surround receives together with the bare name.
            var name = $"Mountain {kind + 1}";
            place.Model(name, InEvening(name, RangePainter.Stand(kind, Color.White))).WithoutShadow();
        }
        AddHills("Near hills", beyond: 6, height: 20, seed: 4,
            static up => Color.Lerp(new(0.44f, 0.52f, 0.44f), new(0.66f, 0.68f, 0.70f), up), LowBelowMoon);
        AddHills("Far hills", beyond: 80, height: 46, seed: 8,
            static up => Color.Lerp(new(0.46f, 0.52f, 0.48f), new(0.62f, 0.66f, 0.68f), up), LowBelowMoon);
        // Noise decides both whether a mountain stands here and its size: at 0.2 the size is 0.9 +
        // 0.1 = 1, at -0.05 or less it is 0. The second factor shrinks it to as little as 0.3
        // towards the moon.
        Surround("Mountain", Kinds, beyond: 50, spacing: 88, chance,
            point => noise.Cloud(point.X / 130 + 2, point.Y / 130, 2) is var size and > -0.05f
                ? (0.9f + 0.5f * size) * Ease.Mix(0.3f, 1, AsideOfMoon(point)) : 0);
    }

    static float LowBelowMoon(Vector2 point) => Ease.Mix(0.25f, 1, AsideOfMoon(point));

    void AddStones()
    {
        AddStoneGateModel();
        AddStandingStoneModels();
        const int Around = 14;
        for (var i = 0; i < Around; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
            // Of the 14 places, 0, 5 and 10 get gates; the others cycle through the three standing
            // stones. Position and yaw use the same angle, so each stone turns with its place in
            // the ring.
            var model = i % 5 == 0 ? "Stone gate" : $"Standing stone {i % 3 + 1}";
            Stand(model, circle + new Vector2(sin, cos) * 15, i * 360f / Around, 0.9f + 0.3f * chance.NextSingle());
        }
        land.Scatter(34, chance, point => IsFree(point, 4) && heath.Distance(point) < 10 ? 0.6f : 0,
            point => Stand($"Standing stone {chance.Next(3) + 1}", point, chance.Next(360), 0.6f + 0.7f * chance.NextSingle()));
    }

    void AddPlants()
    {
        // The kinds made here, three firs and two willows, must match the counts passed to Grow
        // below, which picks a number up to that count.
        for (var kind = 1; kind <= 3; kind++) AddTree($"Fir {kind}", new Tree(kind).Fir(11 + 2 * kind));
        for (var kind = 1; kind <= 2; kind++)
        {
            AddTree($"Willow {kind}", new Tree(kind + 30).Willow(8.5f, kind * 2.6f - 4));
            var name = $"Boulder {kind}";
            place.Model(name, InEvening(name, Rock.Boulder(kind)))
                .WithBox(Solid.Obstacle, new(0, 0.4f, 0), new(1.5f, 1.5f, 1.5f));
        }
        AddLow("Grass", Meadow.Tufts(1, Leaf.Grass, 10, 0.48f), Color.White);
        AddLow("Heather", Meadow.Tufts(2, Leaf.Flowers, 9, 0.5f), new(1, 0.68f, 1));
        AddLow("Reeds", Meadow.Tufts(3, Leaf.Reed, 6, 2.1f), Color.White);
        AddLow("Lotus", Meadow.Lotus(), Color.White);

        // This willow has its light painted in already. It is entered in inEvening by hand and
        // added through the overload with a number, as the shorter one would pass the mesh through
        // InEvening.
        inEvening.Add("Old willow");
        AddTree("Old willow", LanternWillow(), 0.8f);
        Build("Old willow", new(0, 82), scale: WillowScale, name: "Wood of the square");
        land.Scatter(17.6f, chance, point => IsFree(point, 3) ? Woods(point) : 0, point => Grow("Fir", 3, point, 0.7f, 1.35f));
        land.Scatter(19, chance, point => IsFree(point, 3) && toWet.At(point) is > 1 and < 24 ? 0.5f : 0,
            point => Grow("Willow", 2, point, 0.85f, 1.25f));
        land.Scatter(31, chance, point => IsFree(point, 2) ? 0.4f : 0,
            point => Stand($"Boulder {chance.Next(2) + 1}", point, chance.Next(360), 0.7f + chance.NextSingle(), sunk: 0.2f));
        // Within 4 metres of the heath growth is denser, and 70 percent of it is heather;
        // elsewhere 12 percent is heather and the rest grass.
        land.Scatter(6.4f, chance, point => IsFree(point, 0.4f) && ToOpen(point) < 12 ? heath.Distance(point) < 4 ? 0.32f : 0.18f : 0,
            point => Lay(chance.NextSingle() < (heath.Distance(point) < 4 ? 0.7f : 0.12f) ? "Heather" : "Grass", point, chance));
        land.Scatter(4.4f, chance, Reeds, point => Lay("Reeds", point, chance));
        // IsFree demands dry land, so the lotus has its own test: ground more than 0.3 below the
        // water, over 3 metres from the shore, clear of roads and decks. It is put at the water's
        // height instead of on the ground.
        land.Scatter(6, chance, point => land.At(point) < Water - 0.3f && toWet.At(point) < -3 && toRoad.At(point) > 1.5f
            && !decks.Any(deck => deck.Distance(point) < 2) ? 0.5f * Ease.Step(0, 0.5f, noise.Cloud(point.X / 22, point.Y / 22, 2)) : 0,
            point => place.Put("Lotus", new(point.X, Water + 0.03f, point.Y), chance.Next(360), 0.8f + 0.6f * chance.NextSingle()));
    }

    /// <summary>
    /// Used both to place the willow and to light it; the two must agree, or the gold would miss
    /// the lanterns.
    /// </summary>
    const float WillowScale = 1.9f;

    /// <summary>The willow of the square, lit by its lanterns from within and by the moon from above.</summary>
    static MeshSketch LanternWillow()
    {
        const float Reach = 7;
        var toMoon = Vector3.Normalize(new(0.1f, 0.62f, -0.78f));
        Vector3[] lights = [.. inWillow.SelectMany(static hung =>
            PaperLanterns.Cluster(hung.Count, hung.Radius, hung.Depth).Lights.Select(light => light + new Vector3(0, hung.High, 0)))];
        Color shade = new(0.14f, 0.18f, 0.34f), moonlit = new(0.48f, 0.58f, 0.86f), gold = new(1, 0.78f, 0.36f);
        return OldWillow.Make(8.5f, 1.2f).Lit((at, normal) =>
        {
            // Corners are scaled up to the size at which the tree stands, as the lights are given
            // in that size. A light's share falls with the square: at 3.5 metres, half the reach,
            // it is 0.25, which mixes in 0.19 of gold. Shares add up across lanterns.
            var warmth = lights.Sum(light => MathF.Pow(Math.Max(0, 1 - Vector3.Distance(light, at * WillowScale) / Reach), 2));
            var color = Color.Lerp(shade, moonlit, Ease.Step(-0.1f, 0.95f, Vector3.Dot(normal, toMoon)));
            return Color.Lerp(color, gold, Math.Min(0.75f * warmth, 1));
        });
    }

    /// <summary>
    /// Calls the overload with a number, not itself.
    /// </summary>
    void AddTree(string name, MeshSketch mesh) => AddTree(name, InEvening(name, mesh), 0.8f);

    void AddLow(string name, MeshSketch mesh, Color tint) =>
        place.Model(name, InEvening(name, mesh, tint)).WithoutShadow();

    /// <summary>
    /// Plants one of several kinds of a tree. The game hides everything called a tree 100 metres away; trees that make the view from afar are called
    /// wood.
    /// </summary>
    void Grow(string tree, int kinds, Vector2 point, float smallest, float largest) =>
        Stand($"{tree} {chance.Next(kinds) + 1}", point, chance.Next(360),
            smallest + (largest - smallest) * chance.NextSingle(), name: chance.Next(4) == 0 ? $"Tree {tree}" : $"Wood {tree}");

    /// <summary>Whether nothing is built, trodden or flooded within some metres.</summary>
    bool IsFree(Vector2 point, float distance) =>
        toRoad.At(point) > distance && land.At(point) > Water + 0.15f && land.Normal(point).Y > 0.8f
        && !farHouses.Any(house => Vector2.Distance(point, new(house.X, house.Z)) < 9 + distance)
        && !decks.Any(deck => deck.Distance(point) < 8) && Vector2.Distance(point, circle) > 18;

    /// <summary>How many trees grow at a point, from 0 to 1: many on the hills, single ones in the open.</summary>
    float Woods(Vector2 point) => ToOpen(point) < 8 ? toWet.At(point) > 0 ? 0.035f * AsideOfMoon(point) : 0
        : Ease.Mix(0.1f, 1, AsideOfMoon(point)) * Ease.Step(12, 30, ToOpen(point))
        * Math.Clamp(0.7f + 0.6f * noise.Cloud(point.X / 45, point.Y / 45 + 9, 2), 0.2f, 0.9f);

    float Reeds(Vector2 point)
    {
        // Positive under water. Reeds stand from 0.25 above the waterline to 0.7 below it, and
        // noise under about -0.17 leaves gaps between them.
        var depth = Water - land.At(point);
        return depth is > -0.25f and < 0.7f && toRoad.At(point) > 0.8f
            ? Math.Clamp(0.2f + 1.2f * noise.Cloud(point.X / 14 + 4, point.Y / 14, 2), 0, 0.5f) : 0;
    }
}
