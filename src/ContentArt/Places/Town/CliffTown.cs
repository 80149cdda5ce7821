using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// A piece of a canyon's wall in which people live: terraces and towers of red rock with rooms, houses and stairs. Its front is +z, its foot lies at
/// 0.
/// </summary>
sealed class CliffTown
{
    /// <summary>The number of different pieces.</summary>
    public const int Kinds = 3;

    /// <summary>Metres from one floor of rooms to the next.</summary>
    const float Storey = 4.3f;

    static readonly Color
        hard = new(0.98f, 0.80f, 0.70f), soft = new(0.62f, 0.42f, 0.38f), hewn = new(0.96f, 0.74f, 0.60f), lamp = new(1, 0.74f, 0.42f);

    /// <summary>The towers of each piece: their place, height, radius, length in widths, and outline.</summary>
    static readonly (Vector2 At, float High, float Wide, float Longer, (float, float)[] Outline)[][] towers =
    [
        [
            (new(0, -8), 58, 17, 1.5f, Outcrop.Table), (new(-24, 2), 41, 12, 1.2f, Outcrop.Table),
            (new(19, 5), 28, 13, 1.3f, Outcrop.Table), (new(2, 12), 16, 13, 2, Outcrop.Table),
            (new(-9, 4), 50, 6, 1, Outcrop.Pillar), (new(31, -5), 47, 8, 1, Outcrop.Pillar),
        ],
        [
            (new(-10, -8), 49, 15, 1.5f, Outcrop.Table), (new(21, -2), 66, 11, 1, Outcrop.Pillar),
            (new(-28, 5), 25, 12, 1.2f, Outcrop.Table), (new(6, 9), 32, 11, 1.4f, Outcrop.Table),
            (new(-6, 14), 14, 13, 1.9f, Outcrop.Table), (new(30, 10), 20, 8, 1, Outcrop.Table),
        ],
        [
            (new(6, -10), 43, 17, 1.6f, Outcrop.Table), (new(-19, -1), 54, 9, 1.1f, Outcrop.Pillar),
            (new(24, 4), 35, 11, 1.2f, Outcrop.Table), (new(-4, 8), 24, 12, 1.7f, Outcrop.Table),
            (new(-30, 8), 18, 10, 1.2f, Outcrop.Table), (new(14, 15), 12, 10, 1.6f, Outcrop.Table),
        ],
    ];

    readonly MeshSketch rock, town = new();
    readonly Random chance;
    readonly Noise noise;

    CliffTown(int kind)
    {
        (chance, noise) = (new(kind + 40), new(kind + 40));
        var outcrop = new Outcrop(kind * 5 + 3, 66, 5.2f);
        foreach (var (at, high, wide, longer, outline) in towers[kind])
            outcrop.Add(at, high, wide, outline, longer, turn: chance.Next(-12, 12), isFlat: true);
        rock = outcrop.Make(2300, 1.15f, hard, soft).Occlude(9, 0.52f);
    }

    public static MeshSketch Make(int kind)
    {
        var piece = new CliffTown(kind);
        piece.AddHouses();
        piece.AddStairs();
        piece.AddRooms();
        piece.AddBridges();
        piece.AddTrees();
        return piece.rock.Paint(LitFromBelow).Add(piece.town);
    }

    /// <summary>The colour of a corner with the light of the town's forges on it, weaker higher up.</summary>
    static Color LitFromBelow(Corner corner) =>
        Color.Lerp(corner.Color, corner.Color * new Color(1.5f, 0.84f, 0.56f), 0.8f * Ease.Step(19, 2, corner.Position.Y));

    /// <summary>A point on the rock's surface as seen from the front; null where it is not upright enough to build against.</summary>
    Vector3? Wall(float x, float y) => Seen(new(x, y), static at => new(at.X, at.Y), static at => at.Z) is var (z, normal)
        && normal is { Z: > 0.5f, Y: < 0.4f } ? new(x, y, z) : null;

    /// <summary>The height of the rock at a spot.</summary>
    float Top(float x, float z) => Seen(new(x, z), static at => new(at.X, at.Z), static at => at.Y)?.Depth ?? 0;

    /// <summary>The foremost surface behind a point of a picture.</summary>
    (float Depth, Vector3 Normal)? Seen(Vector2 point, Func<Vector3, Vector2> picture, Func<Vector3, float> towardsEye)
    {
        (float Depth, Vector3 Normal)? seen = null;
        var corners = rock.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (corners[i].Position, corners[i + 1].Position, corners[i + 2].Position);
            var (toB, toC, to) = (picture(b) - picture(a), picture(c) - picture(a), point - picture(a));
            var area = Cross(toB, toC);
            if (MathF.Abs(area) < 1e-4f) continue;
            var (shareB, shareC) = (Cross(to, toC) / area, Cross(toB, to) / area);
            if (shareB < 0 || shareC < 0 || shareB + shareC > 1) continue;
            var depth = towardsEye(a) + shareB * (towardsEye(b) - towardsEye(a)) + shareC * (towardsEye(c) - towardsEye(a));
            if (seen is null || depth > seen.Value.Depth) seen = (depth, Vector3.Cross(b - a, c - a).Normalized());
        }
        return seen;

        static float Cross(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;
    }

    /// <summary>Adds houses of timber on every ledge that is wide enough.</summary>
    void AddHouses()
    {
        const float Wide = 6.2f, Deep = 3.4f;
        var taken = new List<Vector3>();
        for (var x = -36f; x <= 36; x += 2.5f)
            for (var z = 26f; z > -14; z -= 1.5f)
            {
                var y = Top(x, z);
                if (y < 9 || taken.Exists(other => Vector3.Distance(other, new(x, y, z)) < 9.5f)) continue;
                var isLevel = true;
                foreach (var aside in new[] { -0.42f, 0, 0.42f })
                    foreach (var ahead in new[] { -0.5f, 0.5f }) isLevel &= MathF.Abs(Top(x + aside * Wide, z + ahead * Deep) - y) < 1;
                if (!isLevel) continue;
                taken.Add(new(x, y, z));
                town.Add(Dwelling(Wide, Deep, storeys: 1 + taken.Count % 2).Turn(Vector3.UnitY, chance.Next(-14, 14)).Move(x, y - 0.6f, z));
            }
    }

    /// <summary>A house of timber and paper, without the parts that are not seen from below.</summary>
    public static MeshSketch Dwelling(float wide, float deep, int storeys)
    {
        const float High = 3, Eaves = 1.1f;
        var house = MeshSketch.Box(wide + 0.8f, 2, deep + 0.8f).Move(0, -0.6f, 0).Of(Stuff.Masonry);
        for (var storey = 0; storey < storeys; storey++)
        {
            var (half, floor) = (new Vector2(wide - 0.9f * storey, deep - 0.7f * storey) / 2, 0.4f + storey * (High + 0.5f));
            house.Add(House.Walls(2 * half.X, 2 * half.Y, floor, High))
                .Add(House.Windows(2 * half.X, 2 * half.Y, floor, High));
            var rise = storey == storeys - 1 ? 2.1f : 0.7f;
            var top = storey == storeys - 1 ? 0.1f - half.Y : -0.4f;
            house.Add(MeshSketch.Loft([Edge(half, Eaves, -0.2f, 0.5f), Edge(half, 0.15f, 0.45f, 0), Edge(half, top, rise, 0)])
                .Smooth(30).Of(Stuff.Tiles).Move(0, floor + High, 0));
        }
        return house;

        // The roof's outline at a distance from the walls, counter-clockwise from above; its corners are bent up.
        static Vector3[] Edge(Vector2 half, float out_, float y, float raised)
        {
            var (x, z) = (half.X + out_, half.Y + out_);
            return [new(-x, y + raised, z), new(0, y, z), new(x, y + raised, z), new(x, y + raised, -z), new(0, y, -z),
                new(-x, y + raised, -z)];
        }
    }

    /// <summary>Adds trees on the ledges.</summary>
    void AddTrees()
    {
        var woods = new MeshSketch();
        for (var i = 0; i < rock.TriangleCount * 3; i += 3)
        {
            var middle = (rock.Corners[i].Position + rock.Corners[i + 1].Position + rock.Corners[i + 2].Position) / 3;
            if (rock.Corners[i].Normal.Y > 0.8f && middle.Y > 10 && chance.NextSingle() < 0.16f)
                Rock.AddGrove(woods, middle, 0.34f + 0.22f * chance.NextSingle(), chance);
        }
        town.Add(woods.Wear(Leaf.Grove));
    }

    /// <summary>Adds stairs along the walls, with lanterns.</summary>
    void AddStairs()
    {
        foreach (var (from, way) in new[] { (-27f, 1), (19f, -1) })
        {
            var (x, y) = (from, 3f + 11 * chance.NextSingle());
            for (var step = 0; step < 30; step++, x += way * 0.72f, y += 0.46f)
            {
                if (Wall(x, y) is not { } at || Wall(x, y + 2.2f) is null) continue;
                town.Add(MeshSketch.Box(0.74f, 1.1f, 2.4f).Move(at + new Vector3(0, -0.55f, 0.1f)).Of(Stuff.Plaster, hewn));
                if (step % 4 == 2) AddLamp(at + new Vector3(0, 1.1f, 1.2f), 0.4f);
            }
        }
    }

    /// <summary>Adds bridges of ropes and boards from tower to tower, with a lantern in the middle.</summary>
    void AddBridges()
    {
        const int Boards = 9;
        foreach (var y in new[] { 21f, 33, 44 })
        {
            Vector3? last = null;
            for (var x = -38f; x < 38; x += 0.8f)
            {
                if (Wall(x, y) is not { } next) continue;
                if (last is { } from && next.X - from.X is > 4 and < 17 && MathF.Abs(next.Z - from.Z) < 9) Hang(from, next);
                last = next;
            }
        }

        void Hang(Vector3 from, Vector3 to)
        {
            var bridge = new MeshSketch();
            for (var i = 0; i < Boards; i++)
                foreach (var (low, high) in new[] { (-0.2f, 0.12f), (0.95f, 1.1f) })
                    bridge.Quad(At(i, low), At(i + 1, low), At(i + 1, high), At(i, high));
            town.Add(bridge.Flat().Of(Stuff.Wood).Line());
            AddLamp(At(Boards / 2f, -1), 0.6f);

            Vector3 At(float board, float high) =>
                Vector3.Lerp(from, to, board / Boards) + new Vector3(0, high - 1.4f * MathF.Sin(board / Boards * MathF.PI), -0.6f);
        }
    }

    void AddLamp(Vector3 at, float size) =>
        town.Add(MeshSketch.Box(size, 1.4f * size, size).Move(at).Of(Stuff.Plain, lamp).Cover(Grotto.Shining));

    /// <summary>Adds rooms in storeys behind the walls, where these are even enough.</summary>
    void AddRooms()
    {
        for (var y = 9.6f; y < 58; y += Storey)
            for (var x = -40f; x < 40; x += 3.5f + 0.9f * chance.NextSingle())
            {
                if (noise.At(x / 9, y / 7) + 0.5f * chance.NextSingle() < 0.05f) continue;
                const float Half = 1.3f, High = 3.1f;
                if (Wall(x - Half, y) is not { } left || Wall(x + Half, y) is not { } right) continue;
                if (Wall(x, y + High) is not { } top || Wall(x, y) is not { } foot) continue;
                var turn = MathF.Atan2(left.Z - right.Z, 2 * Half);
                var ahead = Math.Max((left.Z + right.Z) / 2, Math.Max(top.Z, foot.Z));
                if (MathF.Abs(turn) > 0.8f || ahead - Math.Min(top.Z, foot.Z) > 1.3f) continue;
                town.Add(Room(1.0f + 0.4f * chance.NextSingle(), chance.Next(4)).Turn(Vector3.UnitY, turn * 180 / MathF.PI)
                    .Move(x, y, ahead + 0.05f));
            }
    }

    /// <summary>The front of a room: an arch with a lattice before its lamp; some kinds have a roof over it or a balcony.</summary>
    static MeshSketch Room(float half, int kind)
    {
        const int Bends = 4;
        const float Upright = 1.6f, Frame = 0.34f, Out = 0.30f;
        var (pane, frame) = (new MeshSketch(), new MeshSketch());
        for (var i = 0; i <= Bends + 1; i++)
        {
            var (from, to) = (Edge(i), Edge(i + 1));
            pane.Triangle(Lit(new(0, 0.6f)), Lit(from), Lit(to));
            var (outerFrom, outerTo) = (Outer(from), Outer(to));
            frame.Quad(new Vector3(from, Out), new Vector3(outerFrom, Out), new Vector3(outerTo, Out), new Vector3(to, Out));
        }
        var light = 0.74f + 0.10f * kind;
        var room = frame.Flat().Of(Stuff.Plaster, hewn)
            .Add(pane.Flat().Cover(Grotto.Shining).Paint(new Color(light, 0.80f * light, 0.54f * light)));
        if (kind == 0)
            room.Add(MeshSketch.Box(2 * half + 1.5f, 0.14f, 1.7f).Turn(Vector3.UnitX, 24).Move(0, Upright + half + 0.75f, 0.5f)
                .Of(Stuff.Tiles));
        if (kind == 1)
            room.Add(MeshSketch.Box(2 * half + 1.3f, 0.2f, 1.7f).Move(0, -0.05f, 0.5f).Of(Stuff.Wood))
                .Add(MeshSketch.Box(2 * half + 1.3f, 0.12f, 0.12f).Move(0, 0.95f, 1.25f).Of(Stuff.Lacquer))
                .Add(MeshSketch.Box(2 * half + 1.3f, 0.12f, 0.12f).Move(0, 0.5f, 1.25f).Of(Stuff.Lacquer));
        return room;

        // A point around the opening, counter-clockwise from its right foot to its left one.
        Vector2 Edge(int i)
        {
            if (i == 0) return new(half, 0);
            if (i == Bends + 2) return new(-half, 0);
            var (sin, cos) = MathF.SinCos((i - 1) * MathF.PI / Bends);
            return new(cos * half, Upright + sin * half);
        }

        static Vector2 Outer(Vector2 edge) => edge.Y <= Upright ? edge + new Vector2(MathF.Sign(edge.X) * Frame, 0)
            : edge + Vector2.Normalize(edge - new Vector2(0, Upright)) * Frame;

        Corner Lit(Vector2 at) => new(new(at, 0.04f))
        {
            TexCoord = StuffStrips.Spot(Stuff.Wall, 1 + 0.56f * at.X / half, 0.39f + 0.35f * at.Y / (Upright + half)),
        };
    }
}
