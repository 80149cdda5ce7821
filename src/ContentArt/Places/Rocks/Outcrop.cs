using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Rock that has split along flat faces into towers, in hard and soft beds, with debris at its foot. All towers of one outcrop have the same beds.
/// </summary>
sealed class Outcrop
{
    /// <summary>The outlines of towers: how far they reach at some shares of their height.</summary>
    public static readonly (float Up, float Reach)[]
        Table = [(0, 1.06f), (0.62f, 0.96f), (0.64f, 0.86f), (0.84f, 0.80f), (0.86f, 0.70f), (1, 0.66f)],
        Spire = [(0, 1.12f), (0.34f, 0.86f), (0.36f, 0.74f), (0.72f, 0.52f), (0.74f, 0.44f), (1, 0.26f)],
        Pillar = [(0, 1.10f), (0.30f, 0.94f), (0.80f, 0.84f), (0.82f, 0.70f), (1, 0.52f)];

    /// <summary>A layer of rock, from the top of the one below it up to its own.</summary>
    readonly record struct Bed(float Top, float Reach, float Tone);

    const int Shifts = 17;

    readonly Random chance;
    readonly Noise noise;
    readonly float wear;
    readonly List<Bed> beds = [];
    readonly float[,] shifts;
    readonly List<Func<Vector3, int, float>> towers = [];
    readonly List<Func<Vector3, float>> hollows = [];
    Bounds bounds = Bounds.Empty;

    /// <param name="height">Metres up to which there are beds.</param>
    /// <param name="thick">The mean metres of a hard bed.</param>
    public Outcrop(int seed, float height, float thick)
    {
        (chance, noise, wear) = (new(seed), new(seed), 0.5f * thick);
        for (var top = -0.2f * height - thick; top < height;)
        {
            // High walls without a joint stand between groups of thin beds.
            if (chance.Next(5) < 3) beds.Add(new(top += thick * Between(1.8f, 3.4f), 1 + Between(0, 0.03f), Between(0.94f, 1.06f)));
            for (var i = chance.Next(1, 4); i > 0; i--)
                beds.Add(new(top += thick * Between(0.25f, 0.7f), 0.98f + Between(-0.05f, 0.03f), Between(0.80f, 1.12f)));
            beds.Add(new(top += thick * Between(0.14f, 0.30f), Between(0.84f, 0.90f), Between(0.74f, 0.90f)));
        }
        shifts = new float[beds.Count, Shifts];
        for (var bed = 0; bed < beds.Count; bed++)
            for (var i = 0; i < Shifts; i++) shifts[bed, i] = Between(-1, 1);
    }

    float Between(float low, float high) => low + (high - low) * chance.NextSingle();

    int BedAt(float height)
    {
        var (low, high) = (0, beds.Count - 1);
        while (low < high)
            if (beds[(low + high) / 2].Top > height) high = (low + high) / 2;
            else low = (low + high) / 2 + 1;
        return low;
    }

    /// <summary>Adds a tower at a spot.</summary>
    /// <param name="longer">The tower's length in widths, along x before it is turned.</param>
    /// <param name="lean">Metres by which its top stands aside.</param>
    /// <param name="isFlat">Whether one could build on its top; other tops are uneven.</param>
    public Outcrop Add(Vector2 at, float height, float radius, (float Up, float Reach)[] outline, float longer = 1, float turn = 0,
        Vector2 lean = default, bool isFlat = false)
    {
        const int Faces = 8, Clefts = 9;
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        var first = Between(0, 1);
        var faces = Enumerable.Range(0, Faces)
            .Select(i => (Out: Way((i + first + Between(-0.26f, 0.26f)) / Faces), Away: Between(0.80f, 1.02f))).ToArray();
        var clefts = Enumerable.Range(0, Clefts)
            .Select(i => (Out: Way((i + Between(-0.3f, 0.3f)) / Clefts + first), Wide: radius * Between(0.04f, 0.16f),
                Deep: Between(0.10f, 0.40f))).ToArray();
        var drops = Enumerable.Range(0, 4).Select(_ => isFlat ? 0 : Between(0, 0.13f)).ToArray();
        var scree = Math.Min(0.10f * height, 3);                                // metres up to which debris lies against it
        var reach = (radius * 1.3f + 2.1f * scree + 1) * Math.Max(longer, 1) + lean.Length();
        bounds = bounds.With(new Bounds(new(at.X - reach, -1.5f - 0.14f * height, at.Y - reach),
            new(at.X + reach, height + 0.5f, at.Y + reach)));
        towers.Add((point, bed) =>
        {
            var up = Math.Clamp(point.Y / height, 0, 1);
            var off = new Vector2(point.X, point.Z) - at - lean * (up * up);
            off = new((off.X * cos + off.Y * sin) / longer, off.Y * cos - off.X * sin);
            var most = radius * ReachAt(outline, up);
            var depth = point.Y - height * (1 - drops[(off.X > 0 ? 1 : 0) + (off.Y > 0.2f * radius ? 2 : 0)]);
            if (off.Length() > 1.5f * radius + 3 * scree) return Math.Max(depth, off.Length() - radius);
            var wall = -most;
            for (var i = 0; i < Faces; i++)
            {
                var away = faces[i].Away * most * beds[bed].Reach * (1 + 0.03f * shifts[bed, i]);
                wall = Carving.Shared(wall, Vector2.Dot(faces[i].Out, off) - away, 0.30f * most);
            }
            depth = Math.Max(depth, wall + 0.09f * most * Undercut(point.Y, bed));
            for (var i = 0; i < Clefts; i++)
            {
                var (into, across) = (Vector2.Dot(clefts[i].Out, off) - most * (1 - clefts[i].Deep),
                    clefts[i].Out.X * off.Y - clefts[i].Out.Y * off.X);
                var open = clefts[i].Wide * Math.Min(into / (most * clefts[i].Deep), 1) * (1 + 0.5f * shifts[bed, i + Faces]);
                depth = Math.Max(depth, Math.Min(into, open - MathF.Abs(across)));
            }
            var debris = 1.4f * Math.Min(scree - point.Y, scree + 0.5f) * (1 + 0.5f * noise.At(point.X / 2.2f, point.Z / 2.2f));
            return Math.Min(depth, 0.6f * (off.Length() - 1.02f * radius - debris));
        });
        return this;

        static Vector2 Way(float share) => MathF.SinCos(share * MathF.Tau) is var (sin, cos) ? new(sin, cos) : default;
    }

    /// <summary>Takes a hewn hollow out of the rock.</summary>
    /// <param name="depth">The hollow's depth at a point, as in <see cref="Carving"/>.</param>
    public Outcrop Hollow(Func<Vector3, float> depth)
    {
        hollows.Add(depth);
        return this;
    }

    /// <summary>How far a height is worn back in its bed, from 0 to 1 at the foot, so that the bed hangs over.</summary>
    float Undercut(float height, int bed)
    {
        var foot = bed > 0 ? beds[bed - 1].Top : height;
        var left = Math.Clamp((beds[bed].Top - height) / Math.Max(beds[bed].Top - foot, 0.1f), 0, 1);
        return left * left * left;
    }

    static float ReachAt((float Up, float Reach)[] outline, float up)
    {
        for (var i = 1; i < outline.Length; i++)
            if (up <= outline[i].Up)
                return Ease.Mix(outline[i - 1].Reach, outline[i].Reach, (up - outline[i - 1].Up) / (outline[i].Up - outline[i - 1].Up));
        return outline[^1].Reach;
    }

    /// <param name="cell">Metres of a cube's side, as in <see cref="Carving"/>.</param>
    /// <param name="hard">The colour of hard beds, and <paramref name="soft"/> that of soft ones.</param>
    public MeshSketch Make(int triangles, float cell, Color hard, Color soft)
    {
        var rock = new Carving(Depth, bounds, cell).Skin(triangles, edgeAngle: 24);
        var picture = Math.Max(18, bounds.Size.Y / 3);               // metres that the picture covers: nobody sees the grain of a mountain
        Project(rock, picture);
        return rock.Cover(Rock.Surface).Paint(corner =>
        {
            var bed = beds[BedAt(corner.Position.Y - 0.2f * corner.Normal.Y)];
            var color = Color.Lerp(soft, hard, Ease.Step(0.90f, 0.96f, bed.Reach));
            return new(color.R * bed.Tone, color.G * bed.Tone, color.B * bed.Tone);
        });
    }

    /// <summary>Lays the picture against each face from the nearest of eight sides, so that it is nowhere drawn out and its beds meet.</summary>
    /// <param name="size">Metres that the picture covers.</param>
    public static void Project(MeshSketch rock, float size)
    {
        for (var i = 0; i < rock.Corners.Length; i += 3)
        {
            var face = rock.Corners.Slice(i, 3);
            var outwards = Vector3.Cross(face[1].Position - face[0].Position, face[2].Position - face[0].Position);
            var (sin, cos) = MathF.SinCos(MathF.Round(MathF.Atan2(outwards.X, outwards.Z) * 4 / MathF.PI) * MathF.PI / 4);
            foreach (ref var corner in face)
                corner.TexCoord = new Vector2(corner.Position.X * cos - corner.Position.Z * sin, -corner.Position.Y) / size;
        }
    }

    /// <summary>
    /// Metres from a point to the rock's surface, below 0 inside. Beds sag and faces bend a little, as nothing in rock is straight.
    /// </summary>
    float Depth(Vector3 point)
    {
        var hewn = hollows.Count == 0 ? float.NegativeInfinity : -hollows.Min(hollow => hollow(point));
        point += wear * new Vector3(noise.At(point.Y / 9 + 3, point.Z / 10), 0.8f * noise.At(point.X / 14, point.Z / 14 + 7),
            noise.At(point.X / 10 + 9, point.Y / 9));
        var (bed, depth) = (BedAt(point.Y), float.PositiveInfinity);
        foreach (var tower in towers) depth = Math.Min(depth, tower(point, bed));
        return Math.Max(depth, hewn);
    }
}
