/*
 * Hangs the lanterns of the moor over floors, roads, bridges, willow and water. AddLanterns leads:
 * it registers a model, gives it its lights through Light, and then hangs copies by name, so a
 * name must be registered before Garland, AddPosts or HangPost uses it. HangRope makes its models
 * on demand and finds them again in place.Models. AddFloats and AddShimmer both draw from the
 * shared chance, so their order and number of draws decide where things land.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The lanterns of Lanternfall.</summary>
sealed partial class Moor
{
    static readonly Color flame = new(1, 0.60f, 0.24f);

    void AddLanterns()
    {
        // Garland needs the mast at once. It is made for a rope 5 above the boards, and Rope
        // scales it by height / 5.
        AddPost("Mast", MeshSketch.Box(0.13f, 6.4f, 0.13f).Move(0, 2.2f, 0).Of(Stuff.Wood, new(0.72f, 0.56f, 0.48f)), 0.3f, 5);
        foreach (var deck in decks) Garland(deck);

        var (post, glow) = PaperLanterns.Post();
        AddPost("Lantern post", post, 0.3f, 3);
        Light("Lantern post", new(flame, 1.2f, 10, 1.4f), glow);
        AddPost("Way lantern", PaperLanterns.Post(isPlain: true).Mesh, 0.3f, 3);
        // Takes the glow of the first post, so both posts must carry their lantern at the same
        // place.
        Light("Way lantern", new(flame, 1.2f, 10, 1.4f), glow);
        foreach (var road in Roads) AddPosts(road);
        foreach (var side in new[] { -1, 1 })
            foreach (var z in new[] { 51.2f, 70, 103 })
                HangPost(new(side * 5.6f, Boards, z), side > 0 ? West : East);

        foreach (var (x, z, yaw) in new[] { (-78f, 79f, North), (-62, 85, South), (62, 79, North), (78, 85, South) })
            HangPost(new(x, Boards, z), yaw);

        foreach (var (name, isNear) in new[] { ("Rack", false), ("Bridge rack", true) })
        {
            var (rack, lights) = PaperLanterns.Rack(5, 2, isNear);
            place.Model(name, rack).WithBox(Solid.Obstacle, new(0, 2, 0), new(6.3f, 5, 0.5f));
            Light(name, new(flame, 0.7f, 10, 0), lights);
        }
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var z in new[] { 128f, 135 }) Hang("Rack", new(side * 22, Boards, z), side > 0 ? West : East);
            Hang("Bridge rack", new(side * 6.9f, Boards, 35), North);
            AddPool(new(side * 6.9f, Boards, 36), 3.4f, flame.WithAlpha(0.5f));
            Hang("Rack", new(side * 15, Boards, 153), South);
        }

        // The count makes the name, so two entries of inWillow with the same count would claim one
        // model name.
        foreach (var (high, count, radius, depth) in inWillow)
        {
            var (cluster, hanging) = PaperLanterns.Cluster(count, radius, depth);
            var name = $"Cluster of {count}";
            place.Model(name, cluster).WithoutShadow();
            Light(name, new(flame, 0.4f, 12, 1.3f), hanging);
            Hang(name, new(0, Boards + high, 82));
        }
        AddHalo(new(0, Boards + 8.6f, 82), 13, new(1, 0.56f, 0.24f, 0.16f));
        AddFloats();
        AddShimmer();
    }

    /// <summary>The lanterns in the willow: metres over the boards, their number, and the radius and the height in which they hang.</summary>
    static readonly (float High, int Count, float Radius, float Depth)[] inWillow = [(8.7f, 22, 6.5f, 2.4f), (12.6f, 17, 5.6f, 2.6f)];

    /// <summary>Adds streaks of light on the water before the lanterns of the floors.</summary>
    void AddShimmer()
    {
        // The streaks of all floors go into one mesh in world coordinates, which is why it is put
        // without a position.
        var shimmer = new MeshSketch();
        foreach (var deck in decks)
            for (var side = 0; side < 4; side++)
            {
                var outwards = side switch { 0 => new Vector2(-1, 0), 1 => new(0, 1), 2 => new(1, 0), _ => new(0, -1) };
                var aside = new Vector2(outwards.Y, -outwards.X);
                var (half, middle) = (new Vector2(deck.East - deck.West, deck.North - deck.South) / 2,
                    new Vector2(deck.West + deck.East, deck.South + deck.North) / 2);
                // Half the size of the floor across and along this side: for a floor 20 wide and
                // 30 long, the west side has reach 10 and wide 15.
                var (reach, wide) = (MathF.Abs(Vector2.Dot(half, outwards)), MathF.Abs(Vector2.Dot(half, aside)));
                for (var along = -wide + 1; along < wide; along += 2.4f)
                {
                    var from = middle + outwards * (reach + 0.4f) + aside * along;
                    // Streaks are 2.5 to 6.5 long and, with the next draw, 1 to 2.2 wide.
                    var to = from + outwards * (2.5f + 4 * chance.NextSingle());
                    var across = aside * (0.5f + 0.6f * chance.NextSingle());
                    shimmer.Quad(At(from - across), At(to - across), At(to + across), At(from + across));
                }
            }
        place.Model("Shimmer", shimmer.Cover(beam).Paint(flame.WithAlpha(0.5f)).Mirror()).WithoutShadow();
        place.Put("Shimmer");

        // Slightly above the water, so that the two surfaces do not flicker through each other.
        static Vector3 At(Vector2 point) => new(point.X, Water + 0.04f, point.Y);
    }

    /// <summary>Hangs ropes with lanterns from mast to mast around a floor.</summary>
    void Garland(Area deck)
    {
        const float Inside = 0.6f;
        // The order west-south, west-north, east-north, east-south makes the even sides run along
        // z and the odd ones along x, which IsHung relies on.
        Vector2[] corners =
        [
            new(deck.West + Inside, deck.South + Inside), new(deck.West + Inside, deck.North - Inside),
            new(deck.East - Inside, deck.North - Inside), new(deck.East - Inside, deck.South + Inside),
        ];
        for (var side = 0; side < 4; side++)
        {
            var (from, to) = (corners[side], corners[(side + 1) % 4]);
            // A side of 50 gives 2 * 2 + 1 = 5 pieces of 10; one below 12 gives a single piece.
            var pieces = (int)MathF.Round(Vector2.Distance(from, to) / 24) * 2 + 1;      // an odd number, so that no mast stands before a bridge
            // A rope brings its first mast, and the next rope begins there with its own. The
            // second mast is added just where the next piece of the side stays empty, or two would
            // stand in one spot.
            for (var piece = 0; piece < pieces; piece++)
                if (IsHung(piece)) Rope(Vector2.Lerp(from, to, (float)piece / pieces), Vector2.Lerp(from, to, (piece + 1f) / pieces), 5,
                    hasSecondMast: piece + 1 < pieces && !IsHung(piece + 1));

            // The middle of a side stays free for the view to the gates and the moon.
            bool IsHung(int piece) => side % 2 == 0 || deck != court && MathF.Abs(Vector2.Lerp(from, to, (piece + 0.5f) / pieces).X) > 5;
        }
    }

    void Rope(Vector2 from, Vector2 to, float height, bool hasSecondMast = true)
    {
        Build("Mast", from, scale: height / 5);
        if (hasSecondMast) Build("Mast", to, scale: height / 5);
        HangRope(from, to, height);
    }

    /// <summary>Hangs a rope between two points.</summary>
    void HangRope(Vector2 from, Vector2 to, float height)
    {
        // Rounding to 0.1 lets ropes of nearly equal length share a model; each end is off by
        // 0.025 at most. The height is not part of the name, as it is added on hanging.
        var length = MathF.Round(Vector2.Distance(from, to), 1);
        var name = $"Lanterns {length:0.#}";
        if (!place.Models.ContainsKey(name))
        {
            // A rope of 10 gets a slack of 0.7 and (int)(10 / 2.2) = 4 lanterns.
            var (rope, lights) = PaperLanterns.Rope(length, length * 0.07f, (int)(length / 2.2f));
            place.Model(name, rope).WithoutShadow();
            Light(name, new(flame, 0.6f, 8, 1), lights);
        }
        var (middle, way) = ((from + to) / 2, to - from);
        // The rope lies along the x axis of its model, while a yaw of 0 looks along z, hence the
        // 90 added.
        Hang(name, new(middle.X, Boards + height, middle.Y), MathF.Atan2(way.X, way.Y) * 180 / MathF.PI + 90);
    }

    /// <summary>Adds lantern posts in turn on both sides of a road.</summary>
    void AddPosts(Way road)
    {
        const float Every = 19;
        foreach (var (i, (point, yaw)) in road.Beside(Every, road.Width / 2 - 0.35f, 8, road.Length - 20).Index())
        {
            // Of each four spots the first and last stay, 0, 3, 4, 7 and so on, which changes
            // sides from pair to pair. Spots within 3 of a floor are left out, as floors have
            // their own lanterns.
            if (i % 4 is 1 or 2 || Array.Exists(decks, deck => deck.Distance(point) < 3)) continue;
            // Uses the same limit as OverWater, so a post stands on the boards where there are
            // boards, and on the ground elsewhere.
            Hang("Way lantern", new(point.X, toWet.At(point) < ShoreEnd ? BoardsAt(point) : land.At(point), point.Y), yaw);
        }
    }

    /// <summary>Adds a lantern with its light on the boards below it.</summary>
    void HangPost(Vector3 at, float yaw)
    {
        Hang("Lantern post", at, yaw);
        // The pool lies 0.95 before the post, in the direction it faces: a yaw of 90 moves it
        // along +x.
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        AddPool(at + new Vector3(sin, 0, cos) * 0.95f, 3.4f, flame.WithAlpha(0.32f));
    }

    /// <summary>The lights that drift beside the first bridge, on both sides alike.</summary>
    static readonly (float X, float Z)[] nearFloats =
        [(8.6f, 45), (12, 41.5f), (15.5f, 45.5f), (19, 40), (23.5f, 44), (14, 34), (18, 29), (25, 35), (13.5f, 24),
            (21, 20), (30, 27), (16, 12), (28, 14)];

    /// <summary>Lights on the boards beside the bridges, ready to be set afloat.</summary>
    static readonly (float X, float Z)[] ashore = [(-5.1f, 52.6f), (5.1f, 52.6f), (-5.4f, 95.4f), (5.4f, 108), (-5.4f, 108)];

    /// <summary>The places of small lights around the moon in the square, and along the way from there to the willow.</summary>
    static IEnumerable<Vector2> Lining()
    {
        const float Around = 4.95f;
        for (var i = -4; i <= 4; i++)
            foreach (var side in new[] { -1, 1 })
            {
                // Nine steps from -62 to 62 degrees on each side leave the ring open towards both
                // ends of z. The last lights stand about 2.3 from the middle line, close to the
                // 2.15 of the rows that follow.
                var (sin, cos) = MathF.SinCos(i * 15.5f * MathF.PI / 180);
                yield return SquareMoon + new Vector2(side * cos, sin) * Around;
            }
        // Six pairs, from 65.4 to 73.9.
        for (var z = 65.4f; z < 74; z += 1.7f)
            foreach (var side in new[] { -1, 1 }) yield return new(side * 2.15f, z);
    }

    /// <summary>The size of a small lotus light against a great one.</summary>
    const float LittleLotus = 0.23f;

    /// <summary>Adds lights that drift over the lake.</summary>
    void AddFloats()
    {
        var (raft, glow) = PaperLanterns.Float();
        place.Model("Float", raft).WithoutShadow();
        Light("Float", new(flame, 0.8f, 6, 0.9f), glow);
        foreach (var (x, z) in ashore)
        {
            // Three lights of falling size make a group, and the sign of x mirrors it, so that it
            // spreads away from the middle. The yaw differs with the size.
            foreach (var (aside, along, size) in new[] { (0, 0, 1.2f), (0.62f, 0.34f, 0.85f), (0.10f, 0.72f, 0.62f) })
                Hang("Float", new(x + MathF.Sign(x) * aside, Boards + 0.02f, z + along), 50 * size, size);
            AddPool(new(x, Boards, z), 3.4f, flame.WithAlpha(0.30f));
        }
        var (lotus, heart) = PaperLanterns.Lotus();
        place.Model("Little lotus", lotus.Scale(LittleLotus)).WithoutShadow();
        // The mesh was scaled itself, so the points of its lights must shrink by the same factor,
        // or they would hang outside the flower.
        Light("Little lotus", new(new(1, 0.56f, 0.42f), 0.8f, 6, 0.9f), [.. heart.Select(static at => at * LittleLotus)]);
        foreach (var (i, spot) in Lining().Index())
        {
            var isLotus = i * 7 % 5 < 2;                                        // two of five are lotus flowers
            // Spots 0, 3, 5 and 8 are flowers. The floats between them take sizes of 0.5, 0.59,
            // 0.68 or 0.77 in turn of i % 4.
            Hang(isLotus ? "Little lotus" : "Float", new(spot.X, Boards + 0.02f, spot.Y), spot.X * 40, isLotus ? 1 : 0.5f + 0.09f * (i * 5 % 4));
            AddPool(new(spot.X, Boards, spot.Y), 1.7f, flame.WithAlpha(0.20f));
        }
        foreach (var (x, z, yaw) in boats) Hang("Float", new(x, Water + 0.3f, z), yaw);
        foreach (var (x, z, yaw) in bridges)
            foreach (var along in bridgeLamps)
                foreach (var aside in new[] { -1, 1 })
                {
                    // The lamps are given as parts of half the bridge, from its middle. Their
                    // height follows the arch: at 0.5 it has 1 - 0.25 = 0.75 of the rise. A yaw of
                    // North means that the bridge runs along z, otherwise the two offsets change
                    // places.
                    var (far, wide) = (along * BridgeLength / 2, aside * (BridgeWidth / 2 + 0.15f));
                    Hang("Float", new(x + (yaw == North ? wide : far), Boards + 1.25f + BridgeRise * (1 - along * along),
                        z + (yaw == North ? far : wide)));
                }
        foreach (var (x, z) in nearFloats)
            foreach (var side in new[] { -1, 1 })
            {
                // Both sides are moved by 0.8 in the same direction: 8.6 gives 9.4 and -7.8.
                Hang("Float", new(side * x + 0.8f, Water, z), x * 40);
                AddPool(new(side * x + 0.8f, Water, z), 1.9f, flame.WithAlpha(0.6f));
            }
        // Free lights need 6 of water to the shore, 3 to the floors and more than 2 to a road, so
        // that none drifts into boards or land.
        land.Scatter(9, chance, point => lake.Distance(point) < -6 && !decks.Any(deck => deck.Distance(point) < 3)
            && toRoad.At(point) > 2 ? 0.42f : 0, point => Hang("Float", new(point.X, Water, point.Y), chance.Next(90)));
    }
}
