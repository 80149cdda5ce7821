using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>
/// Makes a shape simpler for those who see it from afar: corners move onto others that lie so near that nobody can tell them apart. So posts, rails
/// and folds vanish that are thin enough, and large surfaces stay as they are.
/// </summary>
/// <param name="finer">What is made simpler.</param>
/// <param name="tolerance">Metres by which corners may move.</param>
sealed class DistantShape(MeshShape finer, float tolerance)
{
    /// <summary>A place where corners meet, with the bones that move it.</summary>
    /// <param name="Other">Another one in the same cell; -1 for none.</param>
    readonly record struct Spot(Vector3 Position, uint Bones, uint Weights, int Other);

    readonly List<Spot> spots = [];

    /// <summary>The latest spot in each cell of a grid. A cell is as wide as the tolerance, so that those in reach lie in it or beside it.</summary>
    readonly Dictionary<(int X, int Y, int Z), int> cells = [];

    readonly List<MeshCorner> corners = [];

    /// <summary>The spot and the new corner of each corner of the finer shape.</summary>
    readonly int[] spotOf = new int[finer.Corners.Length], cornerOf = new int[finer.Corners.Length];

    public static MeshShape Of(MeshShape finer, float tolerance)
    {
        var shape = new DistantShape(finer, tolerance);
        shape.FindSpots();
        shape.JoinCorners();
        return shape.Connect();
    }

    void FindSpots()
    {
        var known = new Dictionary<(Vector3, int Bone), int>();
        for (var i = 0; i < spotOf.Length; i++)
        {
            ref readonly var corner = ref finer.Corners[i];
            ref var spot = ref CollectionsMarshal.GetValueRefOrAddDefault(known, (corner.Position, corner.BoneAt(0)), out var isKnown);
            if (!isKnown) spot = SpotFor(corner);
            spotOf[i] = spot;
        }
    }

    /// <summary>The nearest spot in reach that moves with the same bone, or a new one.</summary>
    int SpotFor(in MeshCorner corner)
    {
        var cell = corner.Position / tolerance;
        var (x, y, z) = ((int)MathF.Floor(cell.X), (int)MathF.Floor(cell.Y), (int)MathF.Floor(cell.Z));
        var (nearest, least) = (-1, tolerance * tolerance);
        for (var i = 0; i < 27; i++)
        {
            if (!cells.TryGetValue((x + i % 3 - 1, y + i / 3 % 3 - 1, z + i / 9 - 1), out var spot)) continue;
            for (; spot >= 0; spot = spots[spot].Other)
            {
                if ((byte)spots[spot].Bones != corner.BoneAt(0)) continue;
                var away = Vector3.DistanceSquared(spots[spot].Position, corner.Position);
                if (away < least) (nearest, least) = (spot, away);
            }
        }
        if (nearest >= 0) return nearest;
        spots.Add(new(corner.Position, corner.Bones, corner.Weights, cells.GetValueOrDefault((x, y, z), -1)));
        return cells[(x, y, z)] = spots.Count - 1;
    }

    /// <summary>Makes one of corners at one spot, unless they show another part of the picture, are lit in another way or face another one.</summary>
    void JoinCorners()
    {
        var known = new Dictionary<(int Spot, int Across, int Down, uint Light, uint Color, uint Normal), int>();
        for (var i = 0; i < cornerOf.Length; i++)
        {
            var (corner, spot) = (finer.Corners[i], spots[spotOf[i]]);
            var look = (spotOf[i], (int)(corner.TexCoord.X * 32), (int)(corner.TexCoord.Y * 32), corner.LightCoord, corner.Color & 0xC0C0C0C0,
                corner.Normal + 0x202020 & 0xC0C0C0);
            ref var joined = ref CollectionsMarshal.GetValueRefOrAddDefault(known, look, out var isKnown);
            if (!isKnown)
            {
                joined = corners.Count;
                corners.Add(corner with { Position = spot.Position, Bones = spot.Bones, Weights = spot.Weights });
            }
            cornerOf[i] = joined;
        }
    }

    /// <summary>Leaves out triangles of which two corners have met.</summary>
    MeshShape Connect()
    {
        var (triangles, parts) = (new List<int>(), new (int Start, int Count)[Math.Max(finer.Parts.Length, 1)]);
        for (var part = 0; part < parts.Length; part++)
        {
            var start = triangles.Count;
            var all = finer.TrianglesOf(part);
            for (var i = 0; i < all.Length; i += 3)
            {
                var (a, b, c) = (all[i], all[i + 1], all[i + 2]);
                if (spotOf[a] != spotOf[b] && spotOf[b] != spotOf[c] && spotOf[c] != spotOf[a])
                    triangles.AddRange(cornerOf[a], cornerOf[b], cornerOf[c]);
            }
            parts[part] = (start, triangles.Count - start);
        }
        return new() { Corners = [.. corners], Triangles = [.. triangles], Parts = parts };
    }
}
