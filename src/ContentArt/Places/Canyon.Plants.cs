/*
 * Sets up the rock around and within the land, and scatters trees, boulders, grass, stones and
 * reeds over it. AddRocks places numbered mountain models made by Table, while AddPlants registers
 * its models first and then scatters them by density functions, where 0 means that nothing grows.
 * Those functions read the land's height and the fields for roads, river and open ground, so
 * ShapeLand must come first. Both methods draw from the same chance, so an added or removed draw
 * shifts whatever is placed after it.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Rock, trees and dry grass.</summary>
sealed partial class Canyon
{
    /// <summary>
    /// Towers of rock between the roads. They are placed for the view out of the town, where they stand behind each other on both sides of the gate.
    /// </summary>
    static readonly (float X, float Z, float Size)[] buttes =
        [(96, -66, 0.36f), (-52, -62, 0.38f), (-60, -190, 0.78f), (-96, -250, 0.8f), (-34, -248, 0.42f)];

    void AddRocks()
    {
        const int Kinds = 5;
        place.Model("Border").WithBorder(land, Cliffs);
        place.Put("Border");
        for (var kind = 0; kind < Kinds; kind++)
            place.Model($"Mountain {kind + 1}", Table(kind).Occlude(12, 0.4f, 24)).WithoutShadow();
        Surround("Mountain", Kinds, beyond: 30, spacing: 70, chance, point => 0.85f * Low(point));
        Surround("Mountain", Kinds, beyond: 120, spacing: 96, chance, point => 1.5f * Low(point));

        for (var i = 0; i < 20; i++)                                             // broken rock at the foot of the wall beyond the river
        {
            // Even numbers go to the left and odd ones to the right. The division is in whole
            // numbers, so pairs share a step: 4 and 5 both start at 17 + 2 * 10.5 = 38 m.
            var x = (i % 2 * 2 - 1) * (17 + i / 2 * 10.5f + 3 * chance.NextSingle());
            // Walks in half metres until the ground stands 5 m above the plain, which is the foot
            // of the wall. If no such place comes before -90, this column gets no rock.
            for (var z = -12f; z > -90; z -= 0.5f)
            {
                if (land.At(new(x, z)) < PlainHeight + 5) continue;
                place.Put($"Mountain {i * 3 % Kinds + 1}", new(x, PlainHeight - 3, z - 2.5f), i * 67, 0.13f + 0.07f * chance.NextSingle());
                break;
            }
        }
        // The x coordinate also picks the model and the turn: 96 gives Mountain 2 and -52 gives
        // Mountain 3. Moving a tower sideways can therefore change its shape.
        foreach (var (x, z, size) in buttes) place.Put($"Mountain {(int)MathF.Abs(x) % Kinds + 1}", new(x, PlainHeight - 6, z), x * 7, size);

        // The factor for a mountain's size: 0 around the volcano and behind the town, 0.36
        // straight ahead of the square, and 1 from about 50 degrees aside. The lower limit of 1 m
        // keeps the division from zero or negative distances.
        static float Low(Vector2 point) =>
            Vector2.Distance(point, new(volcano.X, volcano.Z)) < 170 || point.Y > Square.Y && MathF.Abs(point.X) < 230 ? 0
            : Ease.Mix(0.36f, 1, Ease.Step(0.75f, 1.2f, MathF.Abs(point.X) / Math.Max(Square.Y - point.Y, 1)));
    }

    /// <summary>A table of rock, from which towers have split off.</summary>
    static MeshSketch Table(int kind)
    {
        // Gives heights of 62, 80, 98, 71 and 89 m for the kinds 0 to 4, so that neighbouring
        // numbers differ clearly.
        var high = 62 + 9 * (kind * 2 % 5);
        return new Outcrop(kind * 3 + 4, high, 11)
            .Add(default, high, 30 - 2 * kind, kind % 2 == 0 ? Outcrop.Table : Outcrop.Pillar, longer: 1.1f + 0.3f * (kind % 3),
                turn: 50 * kind)
            .Add(new(24, 9), 0.62f * high, 16, Outcrop.Table)
            .Add(new(-22, -14), 0.46f * high, 18, Outcrop.Table)
            .Make(300, 2, new(0.88f, 0.68f, 0.60f), new(0.58f, 0.38f, 0.36f));
    }

    void AddPlants()
    {
        // Grow picks a number from 1 to 3, so Pine, Maple and Charred each need these three kinds.
        for (var kind = 1; kind <= 3; kind++)
        {
            place.Model($"Pine {kind}", new Tree(kind + 3).Pine(7.5f + kind)).WithoutShadow();   // out of reach
            var crown = new Tree(kind + 12).Round(Leaf.Foliage, 5.6f + kind, 5.6f + kind * 0.5f, Color.White);
            AddTree($"Maple {kind}", crown, 0.7f);
            AddTree($"Charred {kind}", new Tree(kind + 50).Charred(5 + kind), 0.6f);
            place.Model($"Boulder {kind}", Rock.Boulder(kind).Paint(Bleach))
                .WithBox(Solid.Obstacle, new(0, 0.4f, 0), new(1.5f, 1.5f, 1.5f));
        }
        AddTree("Ginkgo 1", new Tree(24).Cherry(8.4f, 7), 0.8f);
        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.50f)).WithoutShadow();
        place.Model("Stones", Rock.Stones(4).Paint(Bleach)).WithoutShadow();
        place.Model("Reeds", Meadow.Tufts(3, Leaf.Reed, 5, 1.7f)).WithoutShadow();

        foreach (var x in new[] { -28, 28 }) Stand("Ginkgo 1", new(x, 166), scale: 0.9f, name: "Wood of the square");
        (float X, float Z)[] maples =
            [(-52, 140), (52, 138), (-50, 164), (52, 168), (-84, 132), (80, 168), (-34, 196), (34, 196)];
        foreach (var (x, z) in maples)
            Grow("Maple", new(x, z), 0.85f, 1.1f);

        land.Scatter(12, chance, point => IsFree(point, 3) ? Grove(point) : 0,
            point => Grow("Maple", point, 0.75f, 1.25f));
        // Maples stop at the edge of the ashes and charred trees begin 4 m within it, which leaves
        // a bare strip between them.
        land.Scatter(14, chance, point => IsFree(point, 3) && ashes.Distance(point) < -4 ? 0.4f : 0,
            point => Grow("Charred", point, 0.7f, 1.3f));
        // IsFree cannot serve here, because it asks for open ground and pines stand on the rock
        // beyond it.
        land.Scatter(13, chance, OnTheRock, point => Grow("Pine", point, 0.5f, 1.25f));
        land.Scatter(26, chance, point => IsFree(point, 2) ? 0.5f : 0, point => StandBoulders(point, 3, chance, IsFree));
        land.Scatter(6.2f, chance, point => IsFree(point, 0.5f) ? Grass(point) : 0, point => Lay("Grass", point, chance));
        land.Scatter(9, chance, point => IsFree(point, 0.2f) ? toRoad.At(point) < 5 ? 0.4f : 0.1f : 0, point =>
            Lay("Stones", point, chance));
        // IsFree would rule out reeds, as it wants the ground at least 0.5 m above the water.
        land.Scatter(3.4f, chance, Reeds, point => Lay("Reeds", point, chance));
    }

    /// <summary>The colour of stones, which are pale above and red below; no moss grows in this land.</summary>
    static Color Bleach(Corner corner) =>
        Color.Lerp(new(0.66f, 0.62f, 0.62f), Color.White, 0.5f + 0.5f * corner.Normal.Y);

    /// <summary>
    /// Draws the kind, a turn in whole degrees and a size between the two limits, in this order.
    /// The name begins with "Wood" for pines and for trees within the bay, and with "Tree"
    /// elsewhere.
    /// </summary>
    void Grow(string tree, Vector2 point, float smallest, float largest) =>
        Stand($"{tree} {chance.Next(3) + 1}", point, chance.Next(360),
            smallest + (largest - smallest) * chance.NextSingle(),
            name: tree == "Pine" || ToBay(point) < 0 ? $"Wood {tree}" : $"Tree {tree}");

    /// <summary>Whether a place has neither building, way, water nor rock within some metres.</summary>
    bool IsFree(Vector2 point, float distance) =>
        ToOpen(point) < -distance && ToBay(point) > distance && toRoad.At(point) > distance * 0.6f
        && land.At(point) > WaterHeight(point) + 0.5f && land.Normal(point).Y > 0.8f
        && Array.TrueForAll(kilns, kiln => Vector2.Distance(point, new(kiln.X, kiln.Z)) > 9 + distance);

    /// <summary>How many maples grow on a place, from 0 to 1: many on the plain, none in the ashes.</summary>
    float Grove(Vector2 point) => ashes.Distance(point) < 0 ? 0
        : Math.Clamp(0.18f + 0.9f * noise.Cloud(point.X / 36 + 7, point.Y / 36, 2), 0.04f, 0.6f);

    /// <summary>How many pines grow on a place: along ledges and the edges of the tables.</summary>
    float OnTheRock(Vector2 point)
    {
        var away = ToOpen(point);
        // The limit on the normal admits slopes up to about 32 degrees, which selects ledges and
        // tops and leaves out the walls between them.
        return away is > 6 and < 36 && land.Normal(point).Y > 0.85f && ToBay(point) > 16
            ? 0.75f * Ease.Step(0.05f, 0.4f, noise.Cloud(point.X / 30 + 40, point.Y / 30, 2)) : 0;
    }

    /// <summary>
    /// Where the noise is 0 the density is 0.75 * 0.4 = 0.3; it reaches 0 in the hollows of the
    /// noise and 0.75 at its peaks.
    /// </summary>
    float Grass(Vector2 point) => ashes.Distance(point) < 6 ? 0.03f
        : 0.75f * Math.Clamp(0.4f + 0.9f * noise.Cloud(point.X / 12, point.Y / 12 + 80, 2), 0, 1);

    float Reeds(Vector2 point)
    {
        // Positive under water. Reeds stand from 0.25 m above the river's level to 0.45 m below
        // it, and where the noise is negative none grow.
        var depth = RiverHeight - land.At(point);
        return toRiver.At(point) < 6 && toRoad.At(point) > 2 && depth is > -0.25f and < 0.45f
            ? Math.Clamp(noise.Cloud(point.X / 14 + 4, point.Y / 14, 2) * 1.5f, 0, 0.7f) : 0;
    }
}
