using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Stones that were broken to fit each other and sunk into a road, three metres of them along z. Whatever piece follows continues the pattern.
/// </summary>
static class Flagstones
{
    const int Columns = 5, Rows = 4;

    /// <summary>Metres of a piece.</summary>
    public const float Length = 3;

    /// <summary>How wide the road is in metres, and how far stones are moved out of their row, as a share of it.</summary>
    const float Width = 4.4f, Stray = 0.40f;

    static readonly Surface Surface = new("Flagstone") { Shader = "Flagstone", Texture = "Rock.tile.png" };

    static readonly Color worn = new(1, 0.985f, 0.95f), mossy = new(0.60f, 0.60f, 0.48f);

    /// <param name="isWhole">Whether the stones have worn edges, as seen from near.</param>
    public static MeshSketch Lay(int seed, Color tint, bool isWhole = true)
    {
        var (chance, seam, road) = (new Random(seed), new Random(0), new MeshSketch());
        var middles = new Vector2[Rows, Columns];
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                var random = row is 0 or Rows - 1 ? seam : chance;               // neighbours must fit across the seam
                middles[row, column] = new((column + 0.5f + (row % 2 == 0 ? 0.2f : -0.2f) + Stray * (random.NextSingle() * 2 - 1)) / Columns * Width - Width / 2,
                    (row + 0.5f + Stray * (random.NextSingle() * 2 - 1)) / Rows * Length - Length / 2);
            }
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
                if (column is > 0 and < Columns - 1 || chance.NextSingle() < (isWhole ? 0.62f : 0.25f)) AddStone(road, Outline(middles, row, column, isWhole ? 7 : 4), chance, tint, isWhole);
        return road;
    }

    /// <summary>What is nearer to a stone's middle than to any other.</summary>
    /// <param name="corners">Of a stone that stands alone.</param>
    static List<Vector2> Outline(Vector2[,] middles, int row, int column, int corners)
    {
        var middle = middles[row, column];
        List<Vector2> outline = [];
        for (var corner = 0; corner < corners; corner++)                               // where no neighbour cuts it, a stone is rounded
        {
            var (sin, cos) = MathF.SinCos(-corner * MathF.Tau / corners - column);
            outline.Add(middle + new Vector2(cos, sin) * (0.56f + 0.1f * MathF.Sin(corner * 2.1f + column + row)));
        }
        for (var up = -1; up <= 1; up++)
            for (var aside = -1; aside <= 1; aside++)
            {
                if ((up, aside) == (0, 0) || column + aside is < 0 or >= Columns) continue;
                var pieces = (int)MathF.Floor((float)(row + up) / Rows);
                var other = middles[row + up - pieces * Rows, column + aside] + new Vector2(0, pieces * Length);
                outline = Cut(outline, (middle + other) / 2, other - middle);
            }
        return outline;
    }

    /// <summary>Keeps what lies before a line.</summary>
    static List<Vector2> Cut(List<Vector2> outline, Vector2 at, Vector2 away)
    {
        var left = new List<Vector2>();
        for (var i = 0; i < outline.Count; i++)
        {
            var (here, next) = (outline[i], outline[(i + 1) % outline.Count]);
            var (before, after) = (Vector2.Dot(here - at, away), Vector2.Dot(next - at, away));
            if (before <= 0) left.Add(here);
            if (before < 0 != after < 0) left.Add(Vector2.Lerp(here, next, before / (before - after)));
        }
        return left;
    }

    /// <summary>
    /// A stone's top, and around it what feet have rounded, down into the earth. Its colours' opacity tells how far a place is from
    /// its edge, 1 half a metre away: the window draws from that how it is worn and broken.
    /// </summary>
    static void AddStone(MeshSketch road, List<Vector2> outline, Random chance, Color tint, bool isWhole)
    {
        const float Rounded = 0.1f, Sunk = 0.012f;
        var middle = outline.Aggregate(Vector2.Add) / outline.Count;
        var tilt = new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * 0.05f;
        var (high, tone) = (0.04f + 0.03f * chance.NextSingle(), 0.66f + 0.32f * chance.NextSingle());
        var (warm, damp) = (chance.NextSingle() * 0.07f, new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f));
        var stone = new MeshSketch();
        var edge = isWhole ? Rounded : 0.03f;
        for (var i = 0; i < outline.Count; i++)
        {
            var (here, next) = (outline[i], outline[(i + 1) % outline.Count]);
            if (isWhole) stone.Triangle(At(middle, middle, 0), At(here, middle, edge), At(next, middle, edge))
                .Quad(At(here, middle, 0), At(next, middle, 0), At(next, middle, edge), At(here, middle, edge));
            else if (i > 0) stone.Triangle(At(outline[0], middle, edge), At(here, middle, edge), At(next, middle, edge));
        }
        road.Add(stone.Cover(Surface));

        Corner At(Vector2 point, Vector2 middle, float inside)
        {
            var (isEdge, length) = (point != middle && inside == 0, Vector2.Distance(point, middle));
            var place = point == middle ? middle : Vector2.Lerp(point, middle, Math.Min((inside + 0.008f) / Math.Max(length, 0.1f), 0.8f));
            var outward = point == middle ? Vector2.Zero : (point - middle) / Math.Max(length, 0.1f) * (isEdge ? 0.9f : 0.12f);
            var color = Color.Lerp(new(worn.R * tone, worn.G * (tone - warm / 2), worn.B * (tone - warm)), mossy,
                isEdge ? 0.8f : Math.Clamp(2.2f * Vector2.Dot(place - middle, damp), 0, 0.7f));
            return new(new(place.X, isEdge ? -Sunk : high + Vector2.Dot(place - middle, tilt), place.Y))
            {
                Normal = Vector3.Normalize(new(outward.X - tilt.X * 2, 1, outward.Y - tilt.Y * 2)), TexCoord = place / 3,
                Color = (color * tint).WithAlpha(point == middle ? 2 * Math.Min(length + 0.34f, 0.5f) : isEdge ? 0 : 2 * Rounded),
            };
        }
    }
}
