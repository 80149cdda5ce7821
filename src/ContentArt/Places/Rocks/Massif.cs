using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A mountain that is one piece of rock: its pillars run into each other, with clefts and ledges as rain has cut them.</summary>
sealed class Massif(int seed)
{
    /// <param name="Crown">Metres by which the top falls for each metre from its middle.</param>
    readonly record struct Pillar(Vector2 At, float High, float Radius, float Crown, Vector2 Lean);

    /// <summary>The mean metres from one ledge to the next, and the metres over which neighbouring pillars run into each other.</summary>
    const float Bed = 7, Joint = 3.5f;

    static readonly Color
        pale = new(1, 0.95f, 0.85f), grey = new(0.80f, 0.81f, 0.81f), moss = new(0.42f, 0.56f, 0.26f), shrubs = new(0.66f, 0.78f, 0.62f);

    /// <summary>The colour of stone between snow, beside which it looks darker.</summary>
    static readonly Color frosted = new(0.66f, 0.72f, 0.84f);

    readonly Noise noise = new(seed);
    readonly List<Pillar> pillars = [];
    readonly List<(Vector3 At, Vector3 Half)> caves = [];
    Bounds bounds = Bounds.Empty;

    /// <summary>Adds a pillar to the mountain.</summary>
    /// <param name="crown">Metres by which the top falls for each metre from its middle; 0 for one on which one could build.</param>
    /// <param name="lean">Metres by which the top stands aside.</param>
    public Massif Add(float x, float z, float high, float radius, float crown, float lean = 0)
    {
        pillars.Add(new(new(x, z), high, radius, crown, new(lean, 0)));
        var reach = 1.5f * radius + 5 + MathF.Abs(lean);
        bounds = bounds.With(new Bounds(new(x - reach, -4, z - reach), new(x + reach, high + 4, z + reach)));
        return this;
    }

    /// <summary>Takes a hollow out of the mountain, as water does.</summary>
    public Massif Hollow(Vector3 at, Vector3 half)
    {
        caves.Add((at, half));
        return this;
    }

    /// <param name="cell">Metres of a cube's side, as in <see cref="Carving"/>.</param>
    public MeshSketch Make(int triangles, float cell)
    {
        var rock = new Carving(Depth, bounds, cell).Skin(triangles, edgeAngle: triangles < 600 ? 64 : 42).Cover(Rock.Limestone);
        Outcrop.Project(rock, size: 26);
        return rock;
    }

    float Depth(Vector3 point)
    {
        var at = new Vector2(point.X + 2.2f * noise.At(point.Y / 21, 3), point.Z + 2.2f * noise.At(point.Y / 21, 11));
        var depth = float.PositiveInfinity;
        foreach (var pillar in pillars) depth = Carving.Joined(depth, DepthIn(pillar, at, point.Y), Joint);
        if (depth > 9) return depth;

        var ribs = 4.2f * MathF.Abs(noise.At(at.X / 11, at.Y / 11)) + 2.2f * MathF.Abs(noise.At(at.X / 4.6f + 9, at.Y / 4.6f));
        var worn = 0.7f * noise.At(at.X / 4.4f + 0.31f * point.Y, at.Y / 4.4f - 0.27f * point.Y);
        depth += 1.8f - ribs - worn - Ledge(at, point.Y);
        foreach (var (middle, half) in caves)
        {
            var inside = 1 + 0.25f * noise.At(at.X / 3, point.Y / 3) - ((point - middle) / half).Length();
            depth = Math.Max(depth, inside * Math.Min(half.X, half.Y));
        }
        return depth;
    }

    /// <summary>Metres by which rock stands out at a height: beds hang over at their upper edge, and the next one lies back.</summary>
    float Ledge(Vector2 at, float height)
    {
        var beds = (height + 4 * noise.At(at.X / 24, at.Y / 24)) / Bed;
        var number = MathF.Floor(beds);
        var (up, clear) = (beds - number, Ease.Step(-0.15f, 0.35f, noise.At(at.X / 15 + 7 * number, at.Y / 15)));
        return clear * (2.2f * up * up - 0.6f);
    }

    static float DepthIn(in Pillar pillar, Vector2 at, float height)
    {
        var up = Math.Clamp(height / pillar.High, 0, 1);
        var away = (at - pillar.At - pillar.Lean * (up * up)).Length();
        var foot = 1 - up;
        var wall = away - pillar.Radius * (1 - 0.22f * up + 0.5f * foot * foot * foot * foot);
        var top = (height - pillar.High + pillar.Crown * away) / MathF.Sqrt(1 + pillar.Crown * pillar.Crown);
        return Carving.Shared(wall, top, Joint);
    }

    /// <summary>Adds moss on ledges and below them, and pines.</summary>
    /// <param name="dense">How much grows there, up to 1.</param>
    /// <param name="isSnowy">Whether snow lies there instead of moss.</param>
    public static MeshSketch Overgrow(MeshSketch rock, float dense, bool isSnowy = false)
    {
        var (noise, chance, woods) = (new Noise(8), new Random(8), new MeshSketch());
        MeshSketch[] pines = [.. Enumerable.Range(1, 3).Select(static kind => new Tree(kind).Pine(6.5f, isFar: true))];
        var faces = rock.TriangleCount * 3;
        var bare = Ease.Mix(0.02f, 0.30f, dense);                               // from afar, all plants on steep slopes look like moss
        for (var i = 0; i < faces; i += 3)
        {
            var (a, b, c) = (rock.Corners[i], rock.Corners[i + 1], rock.Corners[i + 2]);
            var middle = (a.Position + b.Position + c.Position) / 3;
            var cross = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            var (area, steep) = (cross.Length() / 2, 1 - Vector3.Normalize(cross).Y);
            if (middle.Y < 4 || steep > 0.75f) continue;
            var outwards = Vector3.Normalize(cross * new Vector3(1, 0, 1) + new Vector3(0, 0.01f, 0.01f));
            if (chance.NextSingle() < 0.016f * dense * area * (1 - steep))
                woods.Add(pines[chance.Next(3)].Copy().Scale(0.42f + 0.45f * chance.NextSingle()).Turn(Vector3.UnitY, chance.Next(360))
                    .Move(middle));
            else if (!isSnowy && chance.NextSingle() < 0.10f * dense * area)
                woods.Add(new Tree(i).Thicket(middle, outwards, (1.1f + 1.6f * chance.NextSingle()) * (1.5f - 0.5f * dense)));
        }
        woods.Paint(static corner => corner.Color * shrubs);
        return rock.Paint(corner =>
        {
            var at = corner.Position;
            var stone = Color.Lerp(grey, pale, Math.Clamp(0.5f + 0.9f * noise.Cloud((at.X + at.Z) / 17, at.Y / 30, 2), 0, 1));
            var green = Ease.Step(bare, bare + 0.32f, corner.Normal.Y + 0.30f * noise.At(at.X / 5 + 9, (at.Z + at.Y) / 5))
                + 0.5f * Ease.Step(14, 3, at.Y);
            return isSnowy ? Color.Lerp(stone * frosted, Color.White,
                Ease.Step(0.08f, 0.42f, corner.Normal.Y + 0.34f * noise.At(at.X / 6 + 9, at.Y / 9))) : Color.Lerp(stone, moss, Math.Min(green, 1));
        }).Add(woods);
    }
}
