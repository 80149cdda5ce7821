using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Red rock in hard and soft beds: hard ones stand out, soft ones lie back. All towers of one rock have the same beds.</summary>
sealed class Sandstone
{
    /// <param name="Top">Metres up to its top, from that of the bed below.</param>
    /// <param name="Out">Metres by which it stands out, below 0 if it is soft.</param>
    readonly record struct Bed(float Top, float Out, Color Shade);

    /// <param name="Taper">The share of its radius that is gone at its top.</param>
    readonly record struct Tower(Vector2 At, float High, float Radius, float Taper, float Wall, float Lean);

    static readonly Color
        dust = new(1, 1, 0.92f), scree = new(0.96f, 0.94f, 0.86f);

    static readonly Color[]
        hard = [new(1, 0.90f, 0.82f), new(0.97f, 0.80f, 0.70f), new(1, 1, 0.94f), new(0.92f, 0.74f, 0.64f)],
        soft = [new(0.72f, 0.46f, 0.42f), new(0.80f, 0.54f, 0.46f)];

    readonly Noise noise;
    readonly float thick;
    readonly List<Bed> beds = [];
    readonly List<Tower> towers = [];
    readonly List<(Vector2 Middle, Vector2 Half)> arches = [];
    Bounds bounds = Bounds.Empty;

    /// <param name="height">Metres up to which there are beds.</param>
    /// <param name="thick">The mean metres of a hard bed.</param>
    public Sandstone(int seed, float height, float thick)
    {
        (noise, this.thick) = (new(seed), thick);
        var chance = new Random(seed);
        for (var top = -2 * thick; top < 1.2f * height;)
        {
            beds.Add(new(top += thick * (0.55f + 0.95f * chance.NextSingle()), thick * (0.04f + 0.10f * chance.NextSingle()),
                hard[chance.Next(hard.Length)]));
            beds.Add(new(top += thick * (0.14f + 0.18f * chance.NextSingle()), -thick * (0.05f + 0.17f * MathF.Pow(chance.NextSingle(), 2)),
                soft[chance.Next(soft.Length)]));
        }
    }

    /// <param name="wall">Metres by which the tower goes on along x to both sides.</param>
    /// <param name="lean">Metres by which the tower's top stands aside.</param>
    public Sandstone Add(float x, float z, float high, float radius, float taper = 0.25f, float wall = 0, float lean = 0)
    {
        towers.Add(new(new(x, z), high, radius, taper, wall, lean));
        var reach = new Vector3(wall + 1.1f * radius + 2 * thick + MathF.Abs(lean), 0, 1.1f * radius + 2 * thick);
        bounds = bounds.With(new Bounds(new Vector3(x, -0.3f * thick - 1, z) - reach, new Vector3(x, 1.15f * high + thick, z) + reach));
        return this;
    }

    /// <summary>Takes an arch out of the rock along z.</summary>
    /// <param name="half">Metres of half the arch's width and height.</param>
    public Sandstone Arch(Vector2 middle, Vector2 half)
    {
        arches.Add((middle, half));
        return this;
    }

    /// <param name="cell">Metres of a cube's side, as in <see cref="Carving"/>.</param>
    public MeshSketch Make(int triangles, float cell)
    {
        var rock = new Carving(Depth, bounds, cell).Skin(triangles, edgeAngle: 48);
        Outcrop.Project(rock, Math.Max(18, bounds.Size.Y / 3));
        return rock.Cover(Rock.Sandstone).Paint(corner =>
        {
            var (at, up) = (corner.Position - 0.1f * thick * corner.Normal, corner.Normal.Y);
            var shade = Color.Lerp(beds[BedAt(Level(at))].Shade, dust, 0.8f * Ease.Step(0.55f, 0.9f, up));
            return Color.Lerp(shade, scree, Ease.Step(0.35f * thick, -0.2f * thick, at.Y) * Ease.Step(0.1f, 0.5f, up));
        });
    }

    /// <summary>The height of a place among the beds, which sag a little.</summary>
    float Level(Vector3 at) => at.Y + 0.55f * thick * noise.At(at.X / (7 * thick), at.Z / (7 * thick) + 30);

    int BedAt(float level)
    {
        var (low, high) = (0, beds.Count - 1);
        while (low < high)
            if (beds[(low + high) / 2].Top > level) high = (low + high) / 2;
            else low = (low + high) / 2 + 1;
        return low;
    }

    float Depth(Vector3 point)
    {
        var (level, bend) = (Level(point), 0.5f * thick);
        var at = new Vector2(point.X + bend * noise.At(point.Y / (4 * thick), 3), point.Z + bend * noise.At(point.Y / (4 * thick), 11));
        var bed = BedAt(level);
        var (depth, away) = (float.PositiveInfinity, float.PositiveInfinity);
        foreach (var tower in towers)
        {
            depth = Carving.Joined(depth, DepthIn(tower, at, point.Y, beds[bed].Top), 0.6f * thick);
            away = Math.Min(away, ToSide(tower, at, 0));
        }
        if (depth > 3 * thick && away > 3 * thick) return depth;

        var stands = StandsOut(bed, level);
        var clefts = 1.1f * thick * MathF.Abs(noise.At(at.X / (3.4f * thick), at.Y / (3.4f * thick)))
            + 0.30f * thick * MathF.Abs(noise.At(at.X / (1.2f * thick) + 9, at.Y / (1.2f * thick) + 0.3f * bed));
        depth += 0.30f * thick - clefts - stands;
        var heap = 0.75f + 0.35f * noise.At(at.X / (1.4f * thick), at.Y / (1.4f * thick));
        var debris = 0.78f * (point.Y - heap * thick + 0.66f * away);
        depth = Carving.Joined(depth, debris, 0.2f * thick);
        foreach (var (middle, half) in arches)
        {
            var off = (new Vector2(point.X, point.Y) - middle) / half;
            var open = half.X * (1 + 0.10f * noise.At(off.Y * 2, point.Z / thick) - off.Length());
            depth = Carving.Shared(depth, open - 0.7f * stands, 0.3f * thick);
        }
        return depth;
    }

    /// <summary>
    /// Metres by which the rock stands out at a level of a bed: hard beds are round and undercut, soft ones lie deepest below the hard one above
    /// them.
    /// </summary>
    float StandsOut(int bed, float level)
    {
        var foot = bed > 0 ? beds[bed - 1].Top : level;
        var up = Math.Clamp((level - foot) / Math.Max(beds[bed].Top - foot, 0.01f), 0, 1);
        if (beds[bed].Out < 0) return beds[bed].Out * Ease.Step(0, 0.55f, up);
        var edge = 2 * up - 1.1f;
        return beds[bed].Out * (1 - edge * edge * edge * edge) - 0.04f * thick * Ease.Step(0.35f, 0, up);
    }

    static float ToSide(in Tower tower, Vector2 at, float up)
    {
        var off = at - tower.At - new Vector2(tower.Lean * up * up, 0);
        return new Vector2(Math.Max(MathF.Abs(off.X) - tower.Wall, 0), off.Y).Length() - tower.Radius * (1 - tower.Taper * up);
    }

    /// <param name="step">The top of the bed: towers become thinner only from one to the next.</param>
    float DepthIn(in Tower tower, Vector2 at, float height, float step)
    {
        var wall = ToSide(tower, at, Math.Clamp(Ease.Mix(height, step, 0.7f) / tower.High, 0, 1));
        var top = height - tower.High * (1 + 0.10f * noise.At(at.X / (2.6f * thick) + 40, at.Y / (2.6f * thick)));
        return Carving.Shared(wall, top, 0.35f * thick);
    }
}
