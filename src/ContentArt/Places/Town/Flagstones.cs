using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Stones that are fitted to each other and sunk into a road, in pieces of three metres along z. All pieces continue the same pattern.
/// </summary>
static class Flagstones
{
    /// <summary>The measures of a land's flagstones.</summary>
    /// <param name="Columns">The number of stones side by side.</param>
    /// <param name="Rows">The number of rows in a piece.</param>
    /// <param name="Shift">The share of a column by which rows are moved against each other.</param>
    /// <param name="Stray">The share of a row by which stones are moved out of it.</param>
    /// <param name="Reach">Metres from the middle to the edge of a stone that stands alone.</param>
    /// <param name="Broken">The share of stones that carts have broken in two.</param>
    public sealed record Cut(int Columns, int Rows, float Shift, float Stray, float Reach, float Broken);

    /// <summary>Stones from the fields, plates that split off beds of sandstone, and stones that masons have cut.</summary>
    public static readonly Cut
        Fieldstones = new(5, 4, 0.4f, 0.40f, 0.56f, 0.08f), Plates = new(3, 3, 0.4f, 0.42f, 0.86f, 0.55f),
        Dressed = new(3, 4, 0, 0.13f, 1.1f, 0.25f);

    /// <summary>Metres of a piece along the road.</summary>
    public const float Length = 3;

    /// <summary>Metres of the road's width and of the joint between stones, and the share by which some press their neighbours aside.</summary>
    const float Width = 4.4f, Joint = 0.07f, Press = 0.22f;

    static readonly Surface Surface = new("Flagstone") { Shader = "Flagstone", Texture = "Rock.tile.png" };

    /// <param name="isWhole">Whether the stones have worn edges, as seen from near.</param>
    /// <param name="left">The share of stones in the middle that are still there and free of sand.</param>
    public static MeshSketch Lay(Cut cut, int seed, Color tint, bool isWhole = true, float left = 1)
    {
        var (chance, seam, road) = (new Random(seed), new Random(0), new MeshSketch());
        var middles = new Vector3[cut.Rows, cut.Columns];                        // with how far each presses its neighbours aside
        for (var row = 0; row < cut.Rows; row++)
            for (var column = 0; column < cut.Columns; column++)
            {
                var random = row == 0 || row == cut.Rows - 1 ? seam : chance;               // neighbours must fit across the seam
                middles[row, column] = new(
                    (column + 0.5f + (row % 2 - 0.5f) * -cut.Shift + cut.Stray * (random.NextSingle() * 2 - 1)) / cut.Columns * Width - Width / 2,
                    (row + 0.5f + cut.Stray * (random.NextSingle() * 2 - 1)) / cut.Rows * Length - Length / 2, Press * random.NextSingle());
            }
        for (var row = 0; row < cut.Rows; row++)
            for (var column = 0; column < cut.Columns; column++)
            {
                var share = left * (column > 0 && column < cut.Columns - 1 ? 1 : isWhole ? 0.62f : 0.25f);
                if (share < 1 && chance.NextSingle() >= share) continue;
                var outline = Outline(cut, middles, row, column, isWhole ? 7 : 4);
                if (!isWhole || chance.NextSingle() >= cut.Broken)
                {
                    AddStone(road, outline, chance, tint, isWhole);
                    continue;
                }
                var (middle, across) = (outline.Aggregate(Vector2.Add) / outline.Count, chance.NextSingle() * MathF.Tau);
                var away = new Vector2(MathF.Cos(across), MathF.Sin(across));
                foreach (var side in new[] { away, -away })
                    if (Blunt(Before(outline, middle + 0.1f * cut.Reach * away, side)) is { Count: > 2 } half)
                        AddStone(road, half, chance, tint, isWhole);
            }
        return road;
    }

    /// <summary>The outline of a stone: all that is nearer to its middle than to any other.</summary>
    /// <param name="corners">The number of corners of a stone that stands alone.</param>
    static List<Vector2> Outline(Cut cut, Vector3[,] middles, int row, int column, int corners)
    {
        var (middle, press) = (new Vector2(middles[row, column].X, middles[row, column].Y), middles[row, column].Z);
        List<Vector2> outline = [];
        for (var corner = 0; corner < corners; corner++)                               // where no neighbour cuts it, a stone is rounded
        {
            var (sin, cos) = MathF.SinCos(-corner * MathF.Tau / corners - column);
            outline.Add(middle + new Vector2(cos, sin) * cut.Reach * (1 + 0.17f * MathF.Sin(corner * 2.1f + column + row)));
        }
        for (var up = -1; up <= 1; up++)
            for (var aside = -1; aside <= 1; aside++)
            {
                if ((up, aside) == (0, 0) || column + aside < 0 || column + aside >= cut.Columns) continue;
                var pieces = (int)MathF.Floor((float)(row + up) / cut.Rows);
                var neighbour = middles[row + up - pieces * cut.Rows, column + aside];
                var other = new Vector2(neighbour.X, neighbour.Y + pieces * Length);
                outline = Before(outline, (middle + other + (press - neighbour.Z - Joint) * Vector2.Normalize(other - middle)) / 2, other - middle);
            }
        return Blunt(outline);
    }

    /// <summary>Takes sharp corners off an outline, since they break first.</summary>
    static List<Vector2> Blunt(List<Vector2> outline) =>
        [.. outline.Where((corner, i) => Vector2.Distance(corner, outline[(i + 1) % outline.Count]) > Joint)];

    /// <summary>The part of an outline that lies before a line.</summary>
    static List<Vector2> Before(List<Vector2> outline, Vector2 at, Vector2 away)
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
    /// Adds a stone's flat top and its steep sides, down into the turf. Its colours' opacity tells how far a place is from its edge, 1 half a metre
    /// away: the shader draws from that where it is chipped and mossy.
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
            new(new(place.X, height, place.Y))
                { Normal = Vector3.Normalize(normal), TexCoord = place / 3, Color = color.WithAlpha(Math.Min(2 * inside, 1)) };
    }
}
