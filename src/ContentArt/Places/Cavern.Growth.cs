/*
 * Scatters rocks, mushrooms and crystals over the cavern and plants a garden around the middle of
 * roots. AlongWalls proposes random points near the rock's edge and Around gives a fixed spiral;
 * IsFree then rejects points that would block a way, the entrance or the exit. The steps share one
 * random sequence, so their order is part of the result.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Stones, mushrooms, crystals, and a garden where a tree found the light.</summary>
sealed partial class Cavern
{
    static readonly Color glimmer = new(0.42f, 0.80f, 0.66f);

    /// <summary>
    /// The fixed seed repeats the same draws on each build. One draw more or less shifts all later
    /// ones, so a small change to the rocks also rearranges mushrooms, crystals and garden.
    /// </summary>
    readonly Random chance = new(3);

    void AddGrowth()
    {
        AddRocks();
        AddMushrooms();
        AddCrystals();
        AddGarden();
    }

    float Between(float low, float high) => low + (high - low) * chance.NextSingle();

    /// <summary>Points along the foot of the walls.</summary>
    /// <param name="inside">Metres that the points lie in the rock.</param>
    IEnumerable<Vector2> AlongWalls(float spacing, float inside)
    {
        // The points come lazily, so the draws made here alternate with those in the caller's loop
        // body. Calling ToList on the result would change the scenery.
        for (var x = min.X + 8; x < max.X - 8; x += spacing)
            for (var z = min.Y + 8; z < max.Y - 8; z += spacing)
            {
                // Both draws happen before the tests, so each grid cell uses up two of them even
                // when its point is dropped.
                var point = new Vector2(x + Between(0, spacing), z + Between(0, spacing));
                // Keeps a band 1.4 m wide: an inside of 0.8 accepts points from 0.1 to 1.5 m deep
                // in the rock, and -1 accepts floor from 0.3 to 1.7 m before it.
                var isThere = MathF.Abs(toRock.At(point) - inside) < 0.7f;
                if (isThere && Pillars.Distance(point) > 5 && ToRiver(point) > 3) yield return point;
            }
    }

    /// <summary>Points that are spread evenly over a ring.</summary>
    static IEnumerable<Vector2> Around(Vector2 middle, int count, float inner, float outer)
    {
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MeshSketch.GoldenAngle);
            // Mixing the squares of the radii gives each point the same share of area; mixing the
            // radii themselves would crowd the inner edge. For 13 points from 15 to 23, the middle
            // one has share 0.5 and lies at the root of (225 + 529) / 2, about 19.4.
            var away = MathF.Sqrt(Ease.Mix(inner * inner, outer * outer, (i + 0.5f) / count));
            yield return middle + new Vector2(sin, cos) * away;
        }
    }

    /// <summary>Whether something with a radius may stand at a point without closing a way.</summary>
    static bool IsFree(Vector2 point, float radius) =>
        Array.TrueForAll(Ways, way => way.Nearest(point, 20).Distance > way.Width / 2 + radius)
        && Vector2.Distance(point, Entrance) > 12 && Vector2.Distance(point, Exit) > 14;

    void AddRocks()
    {
        for (var kind = 1; kind <= 3; kind++)
        {
            var crag = Rock.Crag(kind * 4, 24, 3.2f).Paint(static corner =>
                Color.Lerp(new(0.88f, 0.89f, 0.85f), new(0.20f, 0.24f, 0.26f), corner.Position.Y / 22));
            place.Model($"Crag {kind}", crag).WithBox(Solid.Obstacle, new(0, 3, 0), new(4.6f, 8, 4.6f));
            place.Model($"Boulder {kind}", Rock.Boulder(kind))
                .WithBox(Solid.Obstacle, new(0, 0.4f, 0), new(1.7f, 1.4f, 1.7f));
        }
        // Crags take their height from Floor, not from the land, because the land at these points
        // already climbs the wall. One metre less sinks their feet into the ground.
        foreach (var point in AlongWalls(5, 0.8f))
            if (IsFree(point, 3))
                place.Put($"Crag {chance.Next(3) + 1}", new(point.X, Floor(point) - 1, point.Y), chance.Next(360),
                    Between(0.55f, 1.25f));
        // Boulders lie on the open side of the edge and need no margin beside a way, whereas crags
        // keep 3 m.
        foreach (var point in AlongWalls(4.2f, -0.6f))
            if (IsFree(point, 0)) Stand($"Boulder {chance.Next(3) + 1}", point, chance.Next(360), Between(0.5f, 1.6f));
    }

    void AddMushrooms()
    {
        for (var kind = 1; kind <= 2; kind++)
        {
            place.Model($"Mushrooms {kind}", Grotto.Mushrooms(kind * 3, 5));
            Light($"Mushrooms {kind}", new(glimmer, 1.2f, 8, 0.9f), new Vector3(0, 0.8f, 0));
        }
        place.Model("Giant mushrooms", Grotto.Mushrooms(8, 4).Scale(6).Occlude(3, 0.4f))
            .WithBox(Solid.Obstacle, new(0, 2, 0), new(1, 5, 1));
        Light("Giant mushrooms", new(glimmer, 1.5f, 17, 4), new Vector3(0, 4.4f, 0));

        // These two have fixed places and skip IsFree; the ring below is tested.
        foreach (var side in new[] { -1, 1 }) Shine("Giant mushrooms", new(side * 15.5f, -99), side * 70, 0.8f);
        foreach (var point in Around(grotto.Middle, 13, 15, 23))
            if (IsFree(point, 2)) Shine("Giant mushrooms", point, chance.Next(360), Between(0.7f, 1.3f));
        // Near the grotto each free point gets mushrooms, elsewhere about one in three. The last
        // test draws only if the earlier ones leave the matter open, so reordering them changes
        // the sequence.
        foreach (var point in AlongWalls(4.5f, -1))
            if (IsFree(point, 0) && crystals.Distance(point) > 6 && (grotto.Distance(point) < 4 || chance.Next(3) == 0))
                Shine($"Mushrooms {chance.Next(2) + 1}", point, chance.Next(360), Between(0.8f, 1.6f));
    }

    void AddCrystals()
    {
        for (var kind = 1; kind <= 2; kind++)
        {
            place.Model($"Crystals {kind}", Grotto.Crystals(kind * 5, 9).Scale(2.4f))
                .WithBox(Solid.Obstacle, new(0, 1, 0), new(1.6f, 3, 1.6f));
            Light($"Crystals {kind}", new(new(0.50f, 0.62f, 0.86f), 1.2f, 12, 2.4f), new Vector3(0, 1.6f, 0));
        }
        Shine("Crystals 1", crystals.Middle, 40, 2.4f);
        foreach (var point in Around(crystals.Middle, 14, 14, 24))
            if (IsFree(point, 1)) Shine($"Crystals {chance.Next(2) + 1}", point, chance.Next(360), Between(0.7f, 1.7f));
    }

    void AddGarden()
    {
        AddTree("Blossom", new Tree(21).Round(Leaf.Blossom, 7, 8, Color.White), 0.9f);
        Stand("Blossom", roots.Middle, scale: 1.7f, name: "Tree");
        // The term i * 7 % 5 runs through 0, 2, 4, 1, 3, so successive lanterns hang 0, 0.9, 1.8,
        // 0.45 and 1.35 m above the lowest height of 3.6 m.
        foreach (var (i, point) in Around(roots.Middle, 9, 2.2f, 6).Index())
            Hang("Paper lantern", new(point.X, land.At(point) + 3.6f + i * 7 % 5 * 0.45f, point.Y));
        place.Layout("Petals", """
            <ParticleSystem Material="Petal.mat" Rate="7" StartsFull="True" Shape="Box" BoxSize="16 16 1" Life="9 13"
                Speed="0.3 0.6" Unrest="0.5" Facing="Tumbling" Size="0.07 0.12" Spin="-160 160"/>
            """);
        // The quarter turn about x lays the 16 by 16 box flat above the tree.
        place.Put("Petals", land.On(roots.Middle) + new Vector3(0, 8, 0), new Vector3(90, 0, 0));

        place.Model("Grass", Meadow.Tufts(1, Leaf.Grass, 9, 0.62f)).WithoutShadow();
        place.Model("Flowers", Meadow.Tufts(4, Leaf.Flowers, 8, 0.5f)).WithoutShadow();
        foreach (var (i, point) in Around(roots.Middle, 46, 1, 12.5f).Index())
            Stand(i % 4 == 0 ? "Flowers" : "Grass", point, chance.Next(360));

        // Roots of the trees above.
        place.Model("Roots", Grotto.Roots(2, 11));
        // Vault gives the height here, so the roots start at the ceiling and not at the floor.
        foreach (var point in Around(roots.Middle, 26, 14, 25))
            place.Put("Roots", new(point.X, Vault(point), point.Y), chance.Next(360), Between(0.8f, 1.2f));
    }
}
