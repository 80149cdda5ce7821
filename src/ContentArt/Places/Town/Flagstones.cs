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

    /// <summary>How wide the road is in metres, how far stones are moved out of their row, as a share of it, and how far apart they lie.</summary>
    const float Width = 4.4f, Stray = 0.40f, Joint = 0.07f;

    static readonly Surface Surface = new("Flagstone") { Shader = "Flagstone", Texture = "Rock.tile.png" };

    /// <param name="isWhole">Whether the stones have worn edges, as seen from near.</param>
    /// <param name="left">The share of those in its middle that nobody has carried off and no sand has covered.</param>
    public static MeshSketch Lay(int seed, Color tint, bool isWhole = true, float left = 1)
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
            {
                var share = left * (column is > 0 and < Columns - 1 ? 1 : isWhole ? 0.62f : 0.25f);
                if (share == 1 || chance.NextSingle() < share) AddStone(road, Outline(middles, row, column, isWhole ? 7 : 4), chance, tint, isWhole);
            }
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
                outline = Cut(outline, (middle + other - Joint * Vector2.Normalize(other - middle)) / 2, other - middle);
            }
        return [.. outline.Where((corner, i) => Vector2.Distance(corner, outline[(i + 1) % outline.Count]) > Joint)];        // broken corners are blunt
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
    /// A stone's flat top and its steep sides, down into the turf. Its colours' opacity tells how far a place is from its edge,
    /// 1 half a metre away: the window draws from that where it is chipped and mossy.
    /// </summary>
    static void AddStone(MeshSketch road, List<Vector2> outline, Random chance, Color tint, bool isWhole)
    {
        const float Slant = 0.045f, Sunk = 0.03f;
        var middle = outline.Aggregate(Vector2.Add) / outline.Count;
        var worn = 0.04f + 0.16f * chance.NextSingle() * chance.NextSingle();                        // turf has grown over the edges of some
        outline = [.. outline.Select(corner => Vector2.Lerp(corner, middle, worn * (0.6f + 0.8f * chance.NextSingle())))];
        var reach = outline.Average(corner => Vector2.Distance(corner, middle));
        var tilt = new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * 0.035f;
        var (high, tone, warm) = (0.010f + 0.018f * chance.NextSingle(), 0.70f + 0.30f * chance.NextSingle(), 0.09f * chance.NextSingle());
        var color = new Color(tone, tone * (1 - warm / 2), tone * (1 - warm)) * tint;
        var stone = new MeshSketch();
        for (var i = 0; i < outline.Count; i++)
        {
            var (here, next) = (outline[i], outline[(i + 1) % outline.Count]);
            if (isWhole) stone.Triangle(Top(middle), Top(here), Top(next)).Quad(Foot(here), Foot(next), Side(next), Side(here));
            else if (i > 0) stone.Triangle(Top(outline[0]), Top(here), Top(next));
        }
        road.Add(stone.Cover(Surface));

        Corner Top(Vector2 point)
        {
            var inside = point == middle ? 0.8f * reach : isWhole ? Slant : 0.15f;
            var place = point == middle ? middle : Vector2.Lerp(point, middle, Slant / reach);
            return At(place, high + Vector2.Dot(place - middle, tilt), new(-tilt.X, 1, -tilt.Y), inside);
        }

        Corner Side(Vector2 point) => Top(point) with { Normal = Outwards(point) };

        Corner Foot(Vector2 point) => At(point, -Sunk, Outwards(point), 0);

        Vector3 Outwards(Vector2 point) => Vector3.Normalize(new(point.X - middle.X, 0.4f * reach, point.Y - middle.Y));

        Corner At(Vector2 place, float height, Vector3 normal, float inside) =>
            new(new(place.X, height, place.Y)) { Normal = Vector3.Normalize(normal), TexCoord = place / 3, Color = color.WithAlpha(Math.Min(2 * inside, 1)) };
    }
}
